import { StyleSheet, View } from 'react-native';

import { SPACING, type Themes, useThemeColors } from '@/ui/theme';

import { RecordSummaryMetric } from '../../detail/figures/RecordSummaryMetric';
import { type CardFigures, cardMetrics } from '../card/cardMetrics';

interface ShareWorkoutPassportMetricsProps extends CardFigures {
  themeOverride: Themes;
}

export function ShareWorkoutPassportMetrics({ themeOverride, ...figures }: ShareWorkoutPassportMetricsProps) {
  const { shuttleGrey, codBlack } = useThemeColors(themeOverride);
  return (
    <View style={styles.row}>
      {cardMetrics(figures).map(({ label, text, unit }) => (
        <RecordSummaryMetric
          key={label}
          label={label}
          labelColor={shuttleGrey.text}
          labelType="labelXs"
          text={text}
          textColor={codBlack}
          textType="titleXs"
          // A pace is known by its colon, and there is little room.
          unit={unit?.startsWith('/') ? undefined : unit}
          disableFontScaling
          style={styles.cell}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: SPACING.s4 },
  cell: { flexBasis: '33%', flexShrink: 1 },
});
