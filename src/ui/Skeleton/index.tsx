import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { ANIMATION_DURATION } from '@/ui/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { hexWithOpacity, SPACING, type Themes, useThemeColors } from '@/ui/theme';

interface SkeletonProps {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  themeOverride?: Themes;
}

const PULSE = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
  animationDuration: ANIMATION_DURATION.dur800,
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;

/** A pulsing bar in the place of something that is still loading. */
export function Skeleton({
  width = '100%',
  height = SPACING.s16,
  borderRadius = SPACING.s8,
  style,
  themeOverride,
}: SkeletonProps) {
  const colors = useThemeColors(themeOverride);
  const isReduced = useReducedMotion();
  const backgroundColor = hexWithOpacity(colors.shuttleGrey.text, 0.25);
  return (
    <Animated.View aria-hidden style={[{ width, height, borderRadius, backgroundColor }, !isReduced && PULSE, style]} />
  );
}
