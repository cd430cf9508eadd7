import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { SPACING } from '@/ui/theme';

import { ANIMATION_DURATION } from '.';
import { useReducedMotion } from './useReducedMotion';

interface FadeInDownProps {
  /** Milliseconds before it begins, so that neighbours follow each other. */
  delay?: number;
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const RISE = { from: { opacity: 0, transform: [{ translateY: SPACING.s24 }] } };

/** Lets its content rise into place when it first appears. */
export function FadeInDown({ delay = 0, duration = ANIMATION_DURATION.dur500, style, children }: FadeInDownProps) {
  const isReduced = useReducedMotion();
  const entry = {
    animationName: RISE,
    animationDelay: delay,
    animationDuration: duration,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'backwards',
  } as const;
  return <Animated.View style={[!isReduced && entry, style]}>{children}</Animated.View>;
}
