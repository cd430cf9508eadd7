import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { strings } from '@/text';
import { AppText, type TextType } from '@/ui/AppText';
import { readPaces } from '@/ui/AppText/readPaces';
import { SPACING, useThemeColors } from '@/ui/theme';

export interface RecordSummaryMetricProps {
  label: string;
  labelColor?: string;
  labelType?: TextType;
  labelStyle?: StyleProp<TextStyle>;
  text: string;
  /** Both are the unit's too. */
  textColor?: string;
  textType?: TextType;
  textStyle?: StyleProp<TextStyle>;
  icon?: ReactNode;
  unit?: string;
  estimatedMetric?: boolean;
  disableFontScaling?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** One headline figure under its label. */
export function RecordSummaryMetric({
  label,
  labelColor,
  labelType = 'labelLg',
  labelStyle,
  text,
  textColor,
  textType,
  textStyle,
  icon,
  unit,
  estimatedMetric,
  disableFontScaling,
  style,
  testID,
}: RecordSummaryMetricProps) {
  const { shuttleGrey } = useThemeColors();
  const allowFontScaling = !disableFontScaling;
  const fitted = { numberOfLines: 1, adjustsFontSizeToFit: true, allowFontScaling };
  return (
    <View accessible testID={testID} style={[styles.cell, style]}>
      <AppText
        {...fitted}
        type={labelType}
        color={labelColor ?? shuttleGrey.text}
        textTransform="uppercase"
        maxFontSizeMultiplier={1}
        style={labelStyle}
      >
        {label}
      </AppText>
      <View style={styles.figure}>
        {icon}
        <AppText
          {...fitted}
          {...readPaces(text + (unit ?? ''))}
          type={textType ?? 'titleLg'}
          color={textColor}
          style={[styles.value, textStyle]}
        >
          {text}
          {!!unit && (
            <AppText
              type={textType ?? 'titleMd'}
              color={textColor}
              textTransform="uppercase"
              allowFontScaling={allowFontScaling}
              style={textStyle}
            >
              {unit}
            </AppText>
          )}
        </AppText>
      </View>
      {estimatedMetric && (
        <AppText type="bodyXs" color={shuttleGrey.text} allowFontScaling={allowFontScaling}>
          {strings.recordActivity.save.metrics.estimated}
        </AppText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { alignItems: 'center' },
  figure: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4, maxWidth: '100%' },
  value: { flexShrink: 1 },
});
