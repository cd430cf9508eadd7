import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ONE_SEC_MS } from '@/text/time';
import { Looping } from '@/ui/motion/Looping';
import { COLORS_V2 } from '@/ui/theme';

interface AnimatedBorderProps {
  borderRadius?: number;
  /** How thick the border is. */
  sliderHeight?: number;
  /** Of one turn. */
  animationDuration?: number;
  pathColor?: string;
  sliderGradientColors?: readonly [string, string, ...string[]];
  innerContainerColor?: string;
  children: ReactNode;
}

const { transparent, burntSienna, neptune } = COLORS_V2.primary;
const COLORS = [burntSienna, neptune] as const;
const TURN_MS = 3 * ONE_SEC_MS;
const TURN = { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } };

/** A box around which a gradient travels: a square turns behind the content, which covers all but its rim. */
export function AnimatedBorder({
  borderRadius = 4,
  sliderHeight = 2,
  animationDuration = TURN_MS,
  pathColor = transparent,
  sliderGradientColors = COLORS,
  innerContainerColor = transparent,
  children,
}: AnimatedBorderProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [turnMs] = useState(animationDuration);
  const side = Math.hypot(width, height);
  return (
    <View
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      style={[styles.clipped, { borderRadius, padding: sliderHeight, backgroundColor: pathColor }]}
    >
      {width > 0 && height > 0 && (
        <Looping
          animation={{ animationName: TURN, animationDuration: turnMs, animationTimingFunction: 'linear' }}
          style={[styles.square, { width: side, height: side, top: (height - side) / 2, left: (width - side) / 2 }]}
        >
          <LinearGradient
            colors={sliderGradientColors}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        </Looping>
      )}
      <View style={[styles.clipped, { borderRadius: borderRadius - 2, backgroundColor: innerContainerColor }]}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' }, square: { position: 'absolute' } });
