import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppText, type AppTextProps, type TextType } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

/** A formatted value, or an element that draws one as bare text and so can change without redrawing anything else. */
export type Figure = string | ReactElement;

/** How the recording screens write a value and its unit. */
export const FIGURE = { textTransform: 'uppercase', numberOfLines: 1, maxFontSizeMultiplier: 1.1 } as const;

const SIZES = {
  small: { value: 'titleLg', unit: 'titleMd', caption: 'labelBoldSm' },
  medium: { value: 'titleXl', unit: 'titleLg', caption: 'titleXs' },
  large: { value: 'titleXxl', unit: 'titleXl', caption: 'titleXs' },
  xlarge: { value: 'title3xl', unit: 'titleXxl', caption: 'titleXs' },
  xxlarge: { value: 'title4xl', unit: 'title3xl', caption: 'titleXs' },
} satisfies Record<string, Record<string, TextType>>;

interface ValueProps {
  label: string;
  text: Figure;
  unit?: string;
  labelOnTop?: boolean;
  size?: keyof typeof SIZES;
  textTestID?: string;
}

interface RecordMetricProps extends ValueProps {
  /** A second value in the same unit, under the first: the lap's under the run's. */
  secondaryLabel?: string;
  secondaryText?: Figure;
  hideSecondary?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A value with its unit and caption. */
export function RecordMetric({
  secondaryLabel,
  secondaryText,
  hideSecondary,
  style,
  testID,
  textTestID,
  ...value
}: RecordMetricProps) {
  return (
    <View style={[styles.metric, style]} testID={testID}>
      <Value {...value} textTestID={textTestID} />
      {!hideSecondary && !!secondaryText && !!secondaryLabel && (
        <Value {...value} label={secondaryLabel} text={secondaryText} />
      )}
    </View>
  );
}

function Value({ label, text, unit, labelOnTop, size = 'small', textTestID }: ValueProps) {
  const types = SIZES[size];
  const caption = <Caption type={types.caption}>{label}</Caption>;
  return (
    <View accessible>
      {labelOnTop && caption}
      <FigureLine
        value={text}
        unit={unit}
        types={types}
        style={labelOnTop && styles.onBottomEdge}
        valueTestID={textTestID}
      />
      {!labelOnTop && caption}
    </View>
  );
}

interface FigureLineProps {
  value: Figure;
  unit?: string;
  types: { value: TextType; unit: TextType };
  color?: string;
  style?: StyleProp<ViewStyle>;
  valueTestID?: string;
}

/** Where a value and its unit don't fit side by side, the value shrinks. */
export function FigureLine({ value, unit, types, color, style, valueTestID }: FigureLineProps) {
  return (
    <View style={[styles.line, style]}>
      <AppText
        {...FIGURE}
        adjustsFontSizeToFit
        type={types.value}
        color={color}
        usesTabularNums
        style={styles.shrinks}
        testID={valueTestID}
      >
        {value}
      </AppText>
      {!!unit && (
        <AppText {...FIGURE} type={types.unit} color={color} style={styles.whole}>
          {unit}
        </AppText>
      )}
    </View>
  );
}

/** The small grey capitals that name a value or a step. */
export function Caption({ style, ...textProps }: AppTextProps) {
  const colors = useThemeColors();
  const isSmallScreen = useIsSmallScreen();
  return (
    <AppText
      type="labelBoldSm"
      color={colors.shuttleGrey.text}
      numberOfLines={1}
      allowFontScaling={!isSmallScreen}
      maxFontSizeMultiplier={1.4}
      {...textProps}
      style={[styles.caption, style]}
    />
  );
}

const styles = StyleSheet.create({
  metric: { gap: SPACING.s12 },
  line: { flexDirection: 'row', justifyContent: 'center', alignItems: 'baseline' },
  onBottomEdge: { alignItems: 'flex-end' },
  shrinks: { flexShrink: 1 },
  whole: { flexShrink: 0 },
  caption: { textAlign: 'center', textTransform: 'uppercase', letterSpacing: 1 },
});
