import type { ViewStyle } from 'react-native';
import { type AnimatedStyle, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { FadeType, getOpacityWithScroll } from '@/ui/TrainPlanHeaderCard/fade';

export interface FadeStyles {
  fadeInOpacity: AnimatedStyle<ViewStyle>;
  fadeOutOpacity: AnimatedStyle<ViewStyle>;
}

/** Two styles that cross while the page is scrolled from `start` to `end`. */
export function useFadeOpacity(scrollY: SharedValue<number>, start: number, end: number): FadeStyles {
  return {
    fadeInOpacity: useAnimatedStyle(() => ({ opacity: getOpacityWithScroll(scrollY, start, end, FadeType.in) })),
    fadeOutOpacity: useAnimatedStyle(() => ({ opacity: getOpacityWithScroll(scrollY, start, end, FadeType.out) })),
  };
}
