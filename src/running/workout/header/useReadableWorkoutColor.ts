import { COLORS_V2, Themes, useTheme } from '@/ui/theme';

/** Strength and hills: no text can be read in these colours on the dark theme's background. */
const LOST_ON_BLACK: string[] = [COLORS_V2.primary.darkGrey, COLORS_V2.secondary.hills];

/** For a text in its workout's colour. */
export const useReadableWorkoutColor = (color: string): string =>
  useTheme() === Themes.dark && LOST_ON_BLACK.includes(color) ? COLORS_V2.dark.codBlack : color;
