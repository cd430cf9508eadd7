import { StyleSheet, View } from 'react-native';

import { strings } from '@/text';
import { RECORD_SPEED_UNIT_MAP_SHORT, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { SPACING } from '@/ui/theme';

import { RecordMetric } from '../RecordMetric';
import { activityHeaderMetricsTestIDs as testIDs } from '../testIDs';
import type { RunFigures } from './figures';

interface MetricsRowProps extends RunFigures {
  hideLap?: boolean;
}

/** The plain header's row, with the captions on top. */
export const ActivityHeaderMetrics = (props: MetricsRowProps) => <MetricsRow {...props} labelOnTop />;

/** The row of the sheet while it is collapsed. */
export const ActivityHeaderMetricsV2 = (props: MetricsRowProps) => <MetricsRow {...props} />;

function MetricsRow({ distanceUnits, hideLap, labelOnTop, ...figures }: MetricsRowProps & { labelOnTop?: boolean }) {
  const texts = strings.recordActivity;
  const unit = RECORD_UNIT_MAP_SHORT[distanceUnits];
  const column = { labelOnTop, hideSecondary: hideLap, style: styles.column };
  return (
    <View style={[styles.row, !labelOnTop && styles.spaced]}>
      {!!figures.totalDistance && (
        <RecordMetric
          {...column}
          label={figures.estimatedDistance ? texts.estimatedDistance : texts.distance}
          text={figures.totalDistance}
          unit={unit}
          secondaryLabel={labelOnTop ? texts.lapDistance : texts.lapDistanceShort}
          secondaryText={figures.lapDistance}
          testID={testIDs.distanceMetric}
          textTestID={testIDs.distanceMetricText}
        />
      )}
      {!!figures.movingTime && (
        <RecordMetric
          {...column}
          label={texts.time}
          text={figures.movingTime}
          secondaryLabel={texts.lapTime}
          secondaryText={figures.lapMovingTime}
          testID={testIDs.timeMetric}
        />
      )}
      {!!figures.averageSpeed && (
        <RecordMetric
          {...column}
          label={figures.estimatedSpeed ? texts.estimatedAverageSpeedShort : texts.averageSpeedShort}
          text={figures.averageSpeed}
          unit={RECORD_SPEED_UNIT_MAP_SHORT[distanceUnits]}
          secondaryLabel={texts.lapSpeed}
          secondaryText={figures.lapSpeed}
          testID={testIDs.speedMetric}
        />
      )}
      {!!figures.averagePace && (
        <RecordMetric
          {...column}
          label={texts.averagePaceShort}
          text={figures.averagePace}
          unit={`/${unit}`}
          secondaryLabel={texts.lapPace}
          secondaryText={figures.lapPace}
          testID={testIDs.paceMetric}
          textTestID={testIDs.paceMetricText}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginTop: SPACING.s12 },
  spaced: { gap: SPACING.s4 },
  column: { flexGrow: 1, flexBasis: SPACING.s90 },
});
