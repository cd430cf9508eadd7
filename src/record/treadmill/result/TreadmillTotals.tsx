import { StyleSheet, View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { RecordedActivitySummary } from '@/running/recording/model';
import { RecordResultMetric } from '@/running/saving/RecordResultMetric';
import { strings } from '@/text';
import {
  convertMeters,
  convertMsToDigitDisplay,
  RECORD_SPEED_UNIT_MAP_SHORT,
  RECORD_UNIT_MAP_SHORT,
} from '@/text/units';
import { SPACING, useThemeColors } from '@/ui/theme';

import { speedText } from '../panels/speedText';

interface TreadmillTotalsProps {
  summary: RecordedActivitySummary;
  unit: UnitOfMeasurementV2;
  usesEstimates: boolean;
  timeHelpArticle?: string;
  testID?: string;
}

const texts = strings.recordActivity;

export function TreadmillTotals({ summary, unit, usesEstimates, timeHelpArticle, testID }: TreadmillTotalsProps) {
  const look = { textColor: useThemeColors().codBlack, style: styles.third };
  return (
    <View style={styles.totals} testID={testID}>
      <RecordResultMetric
        {...look}
        label={texts.distance}
        text={convertMeters(summary.distance, unit)}
        unit={RECORD_UNIT_MAP_SHORT[unit]}
        estimatedMetric={usesEstimates}
      />
      <RecordResultMetric
        {...look}
        label={texts.time}
        text={convertMsToDigitDisplay(summary.movingTime)}
        helpArticle={timeHelpArticle}
      />
      <RecordResultMetric
        {...look}
        label={texts.averageSpeedShort}
        text={speedText(summary.averageSpeed, unit)}
        unit={RECORD_SPEED_UNIT_MAP_SHORT[unit]}
        estimatedMetric={usesEstimates}
      />
    </View>
  );
}

const styles = StyleSheet.create({ totals: { flexDirection: 'row', marginBottom: SPACING.s20 }, third: { flex: 1 } });
