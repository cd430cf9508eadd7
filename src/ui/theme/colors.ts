import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';

import { primary, secondary } from './palettes';
import { dark, light } from './themeColors';

export const Themes = { light: 'light', dark: 'dark' } as const;
export type Themes = (typeof Themes)[keyof typeof Themes];

/** The preference that follows the phone. */
export const SystemTheme = { system: 'system' } as const;

export const COLORS_V2 = { primary, secondary, light, dark };

/** What both themes have: the type of `COLORS_V2[theme]`. */
export type ThemeColors = typeof dark;

export const PLAN_COLORS = {
  fit: '#03F87C',
  fiveK: '#5C92FF',
  tenK: '#F4D35E',
  halfMarathon: '#52B788',
  fullMarathon: '#EE2E31',
  fiftyK: '#8FE388',
  couchToFiveK: '#F4D35E',
  postRecovery: '#8FE388',
  functionalFitness: '#9649CB',
  injuryRecovery: '#EDC9FF',
  postNatal: '#FF82A3',
  tri: '#76E7CD',
};

const { oneKm, oneMile, twoMile, fiveKm, fiveMile, tenKm, tenMile, halfMarathon, marathon, fiftyKm, hundredKm } =
  secondary;

export const PB_COLORS = {
  oneKm,
  oneMile,
  twoMile,
  fiveKm,
  fiveMile,
  tenKm,
  tenMile,
  halfMarathon,
  marathon,
  fiftyKm,
  hundredKm,
};

const RACE_TIME_COLORS: Partial<Record<EstimatedRaceTimeTypeV2, string>> = {
  FIVE_K: secondary.fiveKMuted,
  TEN_K: tenKm,
  HALF: halfMarathon,
  MARATHON: marathon,
};

export function colorForEstimatedRaceTimeTypeV2(type: EstimatedRaceTimeTypeV2): string {
  return RACE_TIME_COLORS[type] ?? oneKm;
}
