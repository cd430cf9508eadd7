import { createSelectorContext } from '@/services/selectorContext';

import { COLORS_V2, type ThemeColors, Themes } from './colors';

export interface ThemeValue {
  theme: Themes;
  /** Takes "light", "dark" or "system". */
  updateTheme(preference: string): void;
}

/** An area that looks the same in both themes gets a fixed value: `<ThemeContext value={FIXED_THEME.dark}>`. */
export const [ThemeContext, useAppThemeSelector] = createSelectorContext<ThemeValue>('Theme', {
  theme: Themes.light,
  updateTheme() {},
});

export const FIXED_THEME: Record<Themes, ThemeValue> = {
  light: { theme: Themes.light, updateTheme() {} },
  dark: { theme: Themes.dark, updateTheme() {} },
};

const selectTheme = (value: ThemeValue) => value.theme;

export function useTheme(themeOverride?: Themes): Themes {
  const theme = useAppThemeSelector(selectTheme);
  return themeOverride ?? theme;
}

export function useThemeColors(themeOverride?: Themes): ThemeColors {
  return COLORS_V2[useTheme(themeOverride)];
}
