import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { spoken } from '@/text/spoken';
import { Center } from '@/ui/Center';
import { Icon } from '@/ui/Icon';
import { ANIMATION_DURATION } from '@/ui/motion';
import { COLORS_V2, SPACING } from '@/ui/theme';

interface AppLoadingCircleProps {
  color?: string;
  size?: number;
  lineWidth?: number;
  /** Milliseconds until the ring is closed. */
  loadingTime?: number;
  /** Leaves the ring open at the top, by this much on either side. */
  gapPercentage?: number;
  icon?: ReactNode;
}

const Ring = Animated.createAnimatedComponent(Circle);

/** A ring that draws itself once around an icon. */
export function AppLoadingCircle({
  color = COLORS_V2.primary.white,
  size = SPACING.s100,
  lineWidth = SPACING.s8,
  loadingTime = ANIMATION_DURATION.dur2000,
  gapPercentage = 0,
  icon,
}: AppLoadingCircleProps) {
  const gap = Math.min(1, Math.max(0, gapPercentage / 100));
  const radius = (size - lineWidth) / 2;
  const length = 2 * Math.PI * radius;
  const arc = Math.max(0, 1 - 2 * gap) * length;
  const left = useSharedValue(arc);

  // What changes later doesn't start it again.
  const draw = useEffectEvent(() => left.set(withTiming(0, { duration: loadingTime })));
  useEffect(() => draw(), []);

  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: left.get() }));
  return (
    <View accessible role="progressbar" aria-label={spoken.loading} style={{ width: size, height: size }}>
      <Svg width={size} height={size} aria-hidden>
        <Ring
          cx={size / 2}
          cy={size / 2}
          r={radius}
          fill="none"
          stroke={color}
          strokeWidth={lineWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeDasharray={[arc, length]}
          animatedProps={animatedProps}
          transform={`rotate(${360 * gap - 90} ${size / 2} ${size / 2})`}
        />
      </Svg>
      <Center style={StyleSheet.absoluteFill}>
        {icon === undefined ? <Icon name="run" size={size * 0.4} color={color} /> : icon}
      </Center>
    </View>
  );
}
