/** Margins, paddings, sizes and corner radii come from this scale, alone or as the sum of two steps. */
export const SPACING = {
  s1: 1,
  s2: 2,
  s4: 4,
  s6: 6,
  s8: 8,
  s9: 9,
  s10: 10,
  s12: 12,
  s16: 16,
  s20: 20,
  s22: 22,
  s24: 24,
  s28: 28,
  s32: 32,
  s36: 36,
  s40: 40,
  s42: 42,
  s44: 44,
  s48: 48,
  s52: 52,
  s56: 56,
  s60: 60,
  s64: 64,
  s68: 68,
  s72: 72,
  s80: 80,
  s88: 88,
  s90: 90,
  s92: 92,
  s96: 96,
  s100: 100,
} as const;

export const Z_INDEX = { modal: 1000, front: 999, middle: 500, back: -999 } as const;

const slop = (size: number) => ({ top: size, left: size, right: size, bottom: size });

/** How far beyond its edges a control still answers to touch. */
export const HIT_SLOP = { s4: slop(4), s8: slop(8), s12: slop(12), s16: slop(16) };

/** The least that a finger hits surely. */
export const FINGER = 44;

/** Rounds any control into a circle or a pill. */
export const CIRCLE_BORDER_RADIUS = 1000;

/** Sides of the badges of plans and of personal bests, in points. */
export const BADGE_SIZES = {
  xxsmall: 32,
  xsmall: 36,
  small: 56,
  smallMedium: 64,
  medium: 72,
  large: 100,
  xlarge: 140,
  xxlarge: 200,
} as const;
export type BadgeSize = keyof typeof BADGE_SIZES;
