import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { COLORS_V2, type ThemeColors, type Themes } from './colors';
import { useTheme } from './themeContext';

type Sheet = Record<string, ViewStyle | TextStyle | ImageStyle>;

/**
 * A style sheet that depends on the theme, created once per theme however many components use it:
 *
 *     const useStyles = makeStyles((colors) => ({ card: { backgroundColor: colors.white } }));
 *     const styles = useStyles(themeOverride);
 */
export function makeStyles<T extends Sheet>(build: (colors: ThemeColors, theme: Themes) => T) {
  const sheets: Partial<Record<Themes, T>> = {};
  return function useStyles(themeOverride?: Themes): T {
    const theme = useTheme(themeOverride);
    return (sheets[theme] ??= StyleSheet.create(build(COLORS_V2[theme], theme)) as T);
  };
}
