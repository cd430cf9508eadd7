/** Waiting times before an animation starts, in milliseconds. */
export const ANIMATION_DELAY = {
  dly50: 50,
  dly100: 100,
  dly200: 200,
  dly300: 300,
  dly400: 400,
  dly500: 500,
  dly1000: 1000,
} as const;

/** Lengths of animations, in milliseconds. */
export const ANIMATION_DURATION = {
  dur50: 50,
  dur100: 100,
  dur200: 200,
  dur300: 300,
  dur400: 400,
  dur500: 500,
  dur600: 600,
  dur800: 800,
  dur2000: 2000,
  dur3000: 3000,
} as const;

export const SPRING_CONFIG = { stiffness: 200, damping: 60, mass: 0.2 } as const;

/**
 * The phase that a scroll offset is in: 0 before the first break point, 1 from there on, and so forth.
 * Keep the phase in a screen's state, not the offset, so that the screen redraws only where its header changes.
 */
export function getCurrentScrollBreakPoint(offset: number, breakPoints: readonly number[]): number {
  'worklet';
  const next = breakPoints.findIndex((breakPoint) => breakPoint > offset);
  return next === -1 ? breakPoints.length : next;
}
