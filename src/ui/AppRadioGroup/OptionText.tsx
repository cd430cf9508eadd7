/*
 * Renders the text side of an option row: an icon, then a column with the small upper line, the
 * label and the info line. A disabled option gets a grey label and, if given, a suffix in the same
 * line. The upper line can carry a fading bar that shows the option's strength.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { AppText } from '@/ui/AppText';
import { COLORS_V2, hexWithOpacity, SPACING, Themes, useTheme, useThemeColors } from '@/ui/theme';

import type { AppRadioOption } from './types';

interface OptionTextProps {
  option: AppRadioOption<unknown>;
  /** Given for options that can't be chosen. */
  disabledText?: string;
  themeOverride?: Themes;
}

export function OptionText({ option, disabledText, themeOverride }: OptionTextProps) {
  const colors = useThemeColors(themeOverride);
  const grey = colors.shuttleGrey.text;
  // Without a label the icon and the other lines are left out as well. The empty view still takes
  // the free width, which keeps the row's button at its edge.
  if (!option.label) return <View style={styles.texts} />;
  // `disabledText` carries two facts: undefined means the option can be chosen, while an empty
  // string means disabled with nothing to add. That is why the colour is decided by comparing with
  // undefined and the suffix by whether there is any text.
  return (
    <View style={styles.texts}>
      {option.icon && <View style={styles.icon}>{option.icon}</View>}
      <View style={styles.lines}>
        {option.upperInfo && (
          <UpperInfo text={option.upperInfo} strength={option.gradientWidthPercentage} themeOverride={themeOverride} />
        )}
        <AppText type={option.labelTextType ?? 'bodyMd'} color={disabledText === undefined ? colors.codBlack : grey}>
          {option.label}
          {!!disabledText && (
            <AppText type="bodyMd" color={grey}>
              {disabledText}
            </AppText>
          )}
        </AppText>
        {option.info && (
          <AppText type={option.infoTextType ?? 'bodyXs'} color={option.infoColor ?? grey} style={styles.info}>
            {option.info}
          </AppText>
        )}
      </View>
    </View>
  );
}

interface UpperInfoProps {
  text: string;
  strength?: number;
  themeOverride?: Themes;
}

function UpperInfo({ text, strength, themeOverride }: UpperInfoProps) {
  const theme = useTheme(themeOverride);
  const { burntSienna } = COLORS_V2.primary;
  // The bar appears in the light theme only, and not for a strength of 0 or undefined. A strength
  // of 90 asks for 72% of the line; the bar may shrink but the text may not, so a long text takes
  // its room from the bar.
  return (
    <View style={styles.upperLine}>
      <AppText type="labelBoldSm" color={COLORS_V2[theme].shuttleGrey.text} style={styles.upperInfo}>
        {text}
      </AppText>
      {theme === Themes.light && !!strength && (
        <LinearGradient
          colors={[burntSienna, hexWithOpacity(burntSienna, 0)]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={[styles.strength, { width: `${0.8 * strength}%` }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: SPACING.s10 },
  lines: { flex: 1 },
  info: { marginTop: SPACING.s4 },
  upperInfo: { flexShrink: 0 },
  upperLine: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  strength: { height: SPACING.s2, marginLeft: SPACING.s8, flexShrink: 1 },
});
