import type { SharedValue } from 'react-native-reanimated';

export const FadeType = { in: 'in', out: 'out' } as const;
export type FadeType = (typeof FadeType)[keyof typeof FadeType];

/** For animated styles: how visible something is while the page is scrolled from `start` to `end`. */
export function getOpacityWithScroll(
  scrollY: SharedValue<number>,
  start: number,
  end: number,
  fadeType: FadeType,
): number {
  'worklet';
  const progress = end > start ? (scrollY.get() - start) / (end - start) : scrollY.get() < end ? 0 : 1;
  const clamped = Math.min(1, Math.max(0, progress));
  return fadeType === 'out' ? 1 - clamped : clamped;
}

/** For animated styles: 3 at `start` and 1 from `end` on. It keeps growing while the page is pulled down further. */
export function getScaleWithScroll(scrollY: SharedValue<number>, start: number, end: number): number {
  'worklet';
  return Math.max(1, 1 + (2 * (end - scrollY.get())) / (end - start));
}
