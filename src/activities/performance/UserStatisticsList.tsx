import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { UnitOfMeasurementV2 } from '@/api/enums';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { strings } from '@/text';
import { msDurationToTime } from '@/text/durations';
import { formatLongNumber } from '@/text/numbers';
import { convertMeters, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { Icon, type IconName } from '@/ui/Icon';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

const { statistics: names } = strings.achievementsHomeScreen;
type Statistic = keyof typeof names;

export const userStatisticsListTestIDs: Record<Statistic, string> = {
  totalDistance: 'total-distance',
  numRuns: 'total-activities',
  totalTime: 'total-time',
  longestRun: 'longest-run',
  runWorkoutsComplete: 'run-workouts-completed',
  strengthWorkoutsComplete: 'strength-workouts-completed',
  mobilityWorkoutsComplete: 'mobility-workouts-completed',
  pilatesWorkoutsComplete: 'pilates-workouts-completed',
};

interface UserStatisticsListProps {
  unit: UnitOfMeasurementV2;
  totalDistance: number;
  numRuns: number;
  totalTime: number;
  longestRun: number;
  numRunWorkoutsComplete: number;
  numStrengthWorkoutsComplete: number;
  numMobilityWorkoutsComplete: number;
  numPilatesWorkoutsComplete: number;
}

const count = (value: number) => formatLongNumber(String(value));

/** The runner's totals of all time. */
export function UserStatisticsList({ unit, ...totals }: UserStatisticsListProps) {
  const styles = useStyles();
  const { burntSienna } = useThemeColors();
  const hasClasses = useFeatureFlags().evaluate({ flag: FeatureFlag.MOBILITY_PILATES });
  const unitShort = RECORD_UNIT_MAP_SHORT[unit];
  const distance = formatLongNumber(convertMeters(totals.totalDistance, unit, 0));

  const row = (statistic: Statistic, icon: IconName, value: string, separator = true) => (
    <UserStatisticsListCard
      icon={<Icon name={icon} color={burntSienna} />}
      name={names[statistic]}
      value={value}
      separator={separator}
      testID={userStatisticsListTestIDs[statistic]}
    />
  );

  return (
    <View style={styles.list}>
      {row('totalDistance', 'route', strings.activitiesHomeScreen.distanceInUnits(distance, unitShort))}
      {row('numRuns', 'activity', count(totals.numRuns))}
      {row('totalTime', 'stopwatch', msDurationToTime(totals.totalTime))}
      {row('longestRun', 'distance', convertMeters(totals.longestRun, unit, 1) + unitShort)}
      {row('runWorkoutsComplete', 'run', count(totals.numRunWorkoutsComplete))}
      {row('strengthWorkoutsComplete', 'strength', count(totals.numStrengthWorkoutsComplete))}
      {hasClasses && row('mobilityWorkoutsComplete', 'mobility', count(totals.numMobilityWorkoutsComplete))}
      {hasClasses && row('pilatesWorkoutsComplete', 'pilates', count(totals.numPilatesWorkoutsComplete), false)}
    </View>
  );
}

interface UserStatisticsListCardProps {
  icon: ReactNode;
  name: string;
  value: string;
  separator: boolean;
  testID: string;
}

function UserStatisticsListCard({ icon, name, value, separator, testID }: UserStatisticsListCardProps) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  return (
    <View accessible testID={testID} style={styles.row}>
      {icon}
      <View style={[styles.texts, separator && styles.separated]}>
        <AppText type="labelLg" color={shuttleGrey.text}>
          {name.toUpperCase()}
        </AppText>
        <AppText type="titleSm">{value}</AppText>
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  list: { marginHorizontal: SPACING.s8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s16 },
  texts: { flex: 1, gap: SPACING.s4, paddingVertical: SPACING.s8 },
  separated: { borderBottomWidth: 1, borderColor: colors.porcelain.border },
}));
