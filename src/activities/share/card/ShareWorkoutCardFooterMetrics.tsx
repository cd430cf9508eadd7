import { StyleSheet, View } from 'react-native';

import { FONT_WEIGHTS } from '@/ui/AppText';
import { COLORS_V2, SPACING } from '@/ui/theme';
import { ON_PICTURE } from '@/ui/theme/onPicture';

import { RecordSummaryMetric } from '../../detail/figures/RecordSummaryMetric';
import { type CardFigures, cardMetrics } from './cardMetrics';

/** Distance, time and pace along the bottom of a card. */
export function ShareWorkoutCardFooterMetrics(figures: CardFigures) {
  return (
    <View style={styles.row}>
      {cardMetrics(figures).map((metric) => (
        <RecordSummaryMetric
          key={metric.label}
          {...metric}
          disableFontScaling
          labelColor={COLORS_V2.primary.white}
          labelStyle={[styles.label, ON_PICTURE]}
          textStyle={ON_PICTURE}
          textColor={COLORS_V2.primary.white}
          style={styles.cell}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: SPACING.s4 },
  cell: { flexBasis: '33%' },
  label: { fontWeight: FONT_WEIGHTS.extraBold },
});
