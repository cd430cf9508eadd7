import type { SharedValue } from 'react-native-reanimated';

export const FadeType = { in: 'in', out: 'out' } as const;
export type FadeType = (typeof FadeType)[keyof typeof FadeType];

/** How visible something is at an offset: gone at the end, or with `inverse` there only then. */
export function getFadeWithScroll(start: number, end: number, offset: number, inverse = false): number {
  'worklet';
  const progress = offset < start ? 0 : offset >= end ? 1 : (offset - start) / (end - start);
  return inverse ? progress : 1 - progress;
}

/** The same for animated styles, which follow the page as it is scrolled. */
export function getOpacityWithScroll(
  scrollY: SharedValue<number>,
  start: number,
  end: number,
  fadeType: FadeType,
): number {
  'worklet';
  return getFadeWithScroll(start, end, scrollY.get(), fadeType === 'in');
}

/** For animated styles: 3 at `start` and 1 from `end` on. It keeps growing while the page is pulled down further. */
export function getScaleWithScroll(scrollY: SharedValue<number>, start: number, end: number): number {
  'worklet';
  return Math.max(1, 1 + (2 * (end - scrollY.get())) / (end - start));
}
