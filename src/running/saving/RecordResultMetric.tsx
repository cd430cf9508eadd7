import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { supportChat } from '@/platform/supportChat';
import { strings } from '@/text';
import { spoken } from '@/text/spoken';
import { AppText, FONT_WEIGHTS } from '@/ui/AppText';
import { readPaces } from '@/ui/AppText/readPaces';
import { AppTouchable } from '@/ui/AppTouchable';
import { Icon } from '@/ui/Icon';
import { BUTTON_WITHIN, readAsOne } from '@/ui/readAsOne';
import { COLORS_V2, HIT_SLOP, SPACING, useThemeColors } from '@/ui/theme';

interface RecordResultMetricProps {
  label: string;
  text: string;
  unit?: string;
  textColor?: string;
  icon?: ReactNode;
  estimatedMetric?: boolean;
  /** A help-centre article about the figure. */
  helpArticle?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Three figures share a line of a small phone: larger texts would cut off a pace. */
const MOST_ENLARGED = 1.15;

/** One figure of a finished workout, or of a shoe. */
export function RecordResultMetric({
  label,
  text,
  unit,
  textColor,
  icon,
  estimatedMetric,
  helpArticle,
  style,
  testID,
}: RecordResultMetricProps) {
  const { newGrey } = useThemeColors();
  const color = textColor ?? COLORS_V2.primary.codBlack;
  const help = helpArticle && { label: spoken.about(label), run: () => void supportChat.openArticle(helpArticle) };
  return (
    <View
      {...readAsOne(...(help ? [help] : []))}
      {...readPaces(`${label}, ${text} ${unit ?? ''}`)}
      style={[styles.block, style]}
      testID={testID}
    >
      <View style={styles.row}>
        <AppText type="labelLg" color={newGrey} numberOfLines={1} adjustsFontSizeToFit style={styles.label}>
          {label}
        </AppText>
        {help && (
          <AppTouchable {...BUTTON_WITHIN} aria-label={help.label} hitSlop={HIT_SLOP.s12} onPress={help.run}>
            <Icon name="help" size={SPACING.s16} color={newGrey} />
          </AppTouchable>
        )}
      </View>
      <View style={styles.row}>
        {icon}
        <View style={styles.figure}>
          <AppText
            type="titleLg"
            color={color}
            numberOfLines={1}
            adjustsFontSizeToFit
            maxFontSizeMultiplier={MOST_ENLARGED}
            style={styles.shrinks}
          >
            {text}
          </AppText>
          {unit && (
            <AppText type="titleMd" color={color} textTransform="uppercase" maxFontSizeMultiplier={MOST_ENLARGED}>
              {unit}
            </AppText>
          )}
        </View>
      </View>
      {estimatedMetric && (
        <AppText type="labelSm" color={newGrey} style={styles.note}>
          {strings.recordActivity.save.metrics.estimated}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4, maxWidth: '100%' },
  label: { flexShrink: 1, textTransform: 'uppercase', letterSpacing: 0.4 },
  figure: { flexDirection: 'row', alignItems: 'baseline', flexShrink: 1 },
  shrinks: { flexShrink: 1 },
  note: { fontWeight: FONT_WEIGHTS.thin },
});
