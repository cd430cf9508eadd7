import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';

import { ANIMATION_DURATION } from '@/ui/motion';
import { Looping } from '@/ui/motion/Looping';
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
  const backgroundColor = hexWithOpacity(colors.shuttleGrey.text, 0.25);
  return <Looping aria-hidden animation={PULSE} style={[{ width, height, borderRadius, backgroundColor }, style]} />;
}
