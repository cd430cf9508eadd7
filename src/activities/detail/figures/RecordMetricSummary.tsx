import { StyleSheet, View } from 'react-native';

import { type Activity, ActivityType, type Maybe, TreadmillType, type UnitOfMeasurementV2 } from '@/api';
import { strings } from '@/text';
import { convertMeters, convertMsToDigitDisplay, convertSpeedToPace, elevationValue } from '@/text/units';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, SPACING, useThemeColors } from '@/ui/theme';

import { activitySummaryScreenTestIDs as testIDs } from '../testIDs';
import { RecordSummaryMetric, type RecordSummaryMetricProps } from './RecordSummaryMetric';

interface RecordMetricSummaryProps {
  activity?: Maybe<Pick<Activity, 'type' | 'treadmillType' | 'summary'>>;
  uom: UnitOfMeasurementV2;
  unitShort: string;
}

/** An activity's headline figures, three to a line. One that it lacks leaves no gap. */
export function RecordMetricSummary(props: RecordMetricSummaryProps) {
  const { background } = useThemeColors();
  return (
    <View style={[styles.grid, { backgroundColor: background }]}>
      {cellsOf(props).map((cell) => (
        <RecordSummaryMetric key={cell.label} {...cell} style={styles.cell} />
      ))}
    </View>
  );
}

function cellsOf({ activity, uom, unitShort }: RecordMetricSummaryProps): RecordSummaryMetricProps[] {
  const summary = activity?.summary ?? {};
  const texts = strings.recordActivity;
  const { blue } = COLORS_V2.secondary;
  // Such a treadmill tells nothing: the runner set the speed, and the phone kept the time.
  const estimatedMetric = activity?.type === ActivityType.IndoorRun && activity.treadmillType === TreadmillType.Dumb;
  const cell = (value: Maybe<number> | undefined, describe: (value: number) => RecordSummaryMetricProps) =>
    typeof value === 'number' ? [describe(value)] : [];
  const whole = (label: string) => (value: number) => ({ label, text: String(Math.round(value)) });

  return [
    ...cell(summary.distance, (meters) => ({
      label: texts.distance,
      text: convertMeters(meters, uom),
      unit: ` ${unitShort}`,
      estimatedMetric,
      testID: testIDs.distanceMetric,
    })),
    ...cell(summary.movingTime, (ms) => ({
      label: texts.time,
      text: convertMsToDigitDisplay(ms),
      testID: testIDs.timeMetric,
    })),
    ...cell(summary.averageSpeed, (speed) => ({
      label: texts.averagePaceShort,
      text: convertSpeedToPace({ speed, toUnit: uom, truncate: true }),
      unit: ` /${unitShort}`,
      estimatedMetric,
      testID: testIDs.paceMetric,
    })),
    ...cell(summary.elevationGain, (meters) => ({
      label: strings.activitySummary.elevationGain,
      text: elevationValue(meters, uom) + strings.activitySummary.elevationUnits(uom),
      textColor: blue,
      icon: <Icon name="elevation" size={13} color={blue} />,
    })),
    ...cell(summary.averageHeartRate, whole(texts.averageHRShort)),
    ...cell(summary.averageCadence, whole(texts.cadence)),
    ...cell(summary.calories, whole(texts.calories)),
  ];
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: SPACING.s8 },
  cell: { width: '33.33%', paddingVertical: SPACING.s12 },
});
