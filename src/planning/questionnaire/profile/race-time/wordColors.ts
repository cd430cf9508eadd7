import { Parameter, ParameterStore, useFeatureFlags } from '@/services/flags';
import { COLORS_V2, type Themes, useTheme } from '@/ui/theme';

interface ColorPair<Value> {
  primaryColor: Value;
  secondaryColor: Value;
}

interface StoredColors {
  theme: Themes;
  /** Reads a parameter, whose value names a colour of the palette. */
  store: (parameter: string, defaultValue: string) => string;
  colorParams: Record<Themes, ColorPair<string>>;
  defaultColor: string;
}

/** No colour for a name that the palette lacks. */
function getColorValuesFromStore({
  theme,
  store,
  colorParams,
  defaultColor,
}: StoredColors): ColorPair<string | undefined> {
  const palette: Record<string, unknown> = COLORS_V2[theme];
  const colorOf = (parameter: string) => {
    const color = palette[store(parameter, defaultColor)];
    return typeof color === 'string' ? color : undefined;
  };
  const { primaryColor, secondaryColor } = colorParams[theme];
  return { primaryColor: colorOf(primaryColor), secondaryColor: colorOf(secondaryColor) };
}

const WORD_CURRENT = {
  light: {
    primaryColor: Parameter.WORD_CURRENT_TITLE_COLOR_TEST_LIGHT,
    secondaryColor: Parameter.WORD_CURRENT_COLOR_TEST_LIGHT,
  },
  dark: {
    primaryColor: Parameter.WORD_CURRENT_TITLE_COLOR_TEST_DARK,
    secondaryColor: Parameter.WORD_CURRENT_COLOR_TEST_DARK,
  },
};

/** An experiment stresses the word "current" in the title (primary) and in the description (secondary). */
export function useWordColors() {
  const { evaluateParameterStore } = useFeatureFlags();
  return getColorValuesFromStore({
    theme: useTheme(),
    store: (parameter, parameterDefaultValue) =>
      evaluateParameterStore({ parameterStore: ParameterStore.APP_COLORS, parameter, parameterDefaultValue }),
    colorParams: WORD_CURRENT,
    defaultColor: 'codBlack',
  });
}
