import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';

import { AppText } from '@/ui/AppText';
import { Center } from '@/ui/Center';
import { ANIMATION_DURATION } from '@/ui/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

interface ProgressDonutChartProps {
  percent?: number;
  /** Where the arc starts from when it is first shown. */
  initialPercent?: number;
  /** Written in the middle. */
  score?: number;
  size?: number;
  lineWidth?: number;
  /** Where the ring begins: -90 is the top, 90 the bottom. */
  startDegree?: number;
  /** Of the circle, left open at either end. */
  gapPercentage?: number;
  /** Without it the colour tells how far the arc reaches. */
  colorOverride?: string;
  /** Of the unfilled ring. */
  inactiveColor?: string;
  animationDuration?: number;
}

const Arc = Animated.createAnimatedComponent(Circle);
const DEFAULT_DURATION = 2 * ANIMATION_DURATION.dur500;
const TOP = -90;

const toShare = (percent: number) => Math.min(1, Math.max(0, percent / 100)) || 0;

/** A ring that fills clockwise. */
export function ProgressDonutChart({
  percent = 0,
  initialPercent = 0,
  score,
  size = SPACING.s100,
  lineWidth = SPACING.s8,
  startDegree = TOP,
  gapPercentage = 0,
  colorOverride,
  inactiveColor = COLORS_V2.primary.transparent,
  animationDuration = DEFAULT_DURATION,
}: ProgressDonutChartProps) {
  const { forestGreen } = useThemeColors();
  const isReduced = useReducedMotion();
  const share = toShare(percent);
  const shown = useSharedValue(toShare(initialPercent));
  useEffect(() => {
    shown.set(isReduced ? share : withTiming(share, { duration: animationDuration }));
  }, [shown, share, animationDuration, isReduced]);

  const gap = toShare(gapPercentage);
  const centre = size / 2;
  const radius = (size - lineWidth) / 2;
  const circumference = 2 * Math.PI * radius;
  const length = Math.max(0, 1 - 2 * gap) * circumference;
  const filled = useAnimatedProps(() => ({
    strokeDashoffset: (1 - shown.get()) * length,
    // The round ends of an empty arc would make a dot.
    strokeOpacity: shown.get() > 0 ? 1 : 0,
  }));

  const ring = {
    cx: centre,
    cy: centre,
    r: radius,
    fill: 'none',
    strokeWidth: lineWidth,
    strokeLinecap: 'round',
    strokeDasharray: `${length} ${2 * circumference}`,
    transform: `rotate(${startDegree + 360 * gap} ${centre} ${centre})`,
  } as const;
  const color = share < 0.5 ? COLORS_V2.secondary.red : share < 0.75 ? forestGreen : COLORS_V2.secondary.green;

  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size} aria-hidden>
        <Circle {...ring} stroke={inactiveColor} />
        <Arc {...ring} stroke={colorOverride ?? color} animatedProps={filled} />
      </Svg>
      {score !== undefined && (
        <Center style={StyleSheet.absoluteFill}>
          <AppText type="bodyLg">{Math.round(score)}</AppText>
        </Center>
      )}
    </View>
  );
}
