import { StyleSheet, View } from 'react-native';

import { AppText, type TextType } from '@/ui/AppText';
import { SPACING, useThemeColors } from '@/ui/theme';
import { useIsSmallScreen } from '@/ui/useIsSmallScreen';

import { FigureLine } from '../../components/RecordMetric';

const SIZES = {
  xs: { value: 'titleMd', unit: 'titleSm', caption: 'titleXs' },
  sm: { value: 'titleLg', unit: 'titleMd', caption: 'titleXs' },
  md: { value: 'title3xl', unit: 'titleLg', caption: 'titleXs' },
  lg: { value: 'title4xl', unit: 'unitLg', caption: 'titleSm' },
} satisfies Record<string, Record<string, TextType>>;

interface RecordLapLabelProps {
  labelValue: string;
  labelText: string;
  size: keyof typeof SIZES;
  unit?: string;
}

export function RecordLapLabel({ labelValue, labelText, size, unit }: RecordLapLabelProps) {
  const colors = useThemeColors();
  const isSmallScreen = useIsSmallScreen();
  const fitted = size === 'lg' && isSmallScreen ? 'md' : size;
  const types = SIZES[fitted];
  const isZero = labelValue === '0.00' || labelValue === '0';
  return (
    <View accessible style={styles.label}>
      <FigureLine value={isZero ? '-' : labelValue} unit={isZero && unit ? ' ' : unit} types={types} />
      <AppText
        type={types.caption}
        color={colors.shuttleGrey.text}
        textTransform="uppercase"
        numberOfLines={1}
        allowFontScaling={false}
        style={fitted === 'lg' && styles.pulledUp}
      >
        {labelText}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, alignItems: 'center' },
  pulledUp: { marginTop: -SPACING.s8 },
});
