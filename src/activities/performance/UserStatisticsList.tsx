/*
 * Lists the runner's totals, one row each, through a local helper that takes the statistic's key
 * and looks up its name and test identifier by it. The helper also settles how a value is written
 * and whether a line follows it. Distances arrive in metres and are converted to the runner's unit
 * just before they are written.
 */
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
/**
 * The keys of the texts define which statistics exist, so a new text won't compile until it has a
 * test identifier below.
 */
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

/**
 * Null means that the total isn't known, which differs from 0.
 */
type Total = number | null;

interface UserStatisticsListProps {
  unit: UnitOfMeasurementV2;
  totalDistance: Total;
  numRuns: Total;
  totalTime: Total;
  longestRun: Total;
  numRunWorkoutsComplete: Total;
  numStrengthWorkoutsComplete: Total;
  numMobilityWorkoutsComplete: Total;
  numPilatesWorkoutsComplete: Total;
}

const count = (value: number) => formatLongNumber(String(value));

/** The runner's totals of all time; one that isn't known has no row. */
export function UserStatisticsList({ unit, ...totals }: UserStatisticsListProps) {
  const styles = useStyles();
  const { burntSienna } = useThemeColors();
  // One flag governs both the mobility and the pilates row.
  const hasClasses = useFeatureFlags().evaluate({ flag: FeatureFlag.MOBILITY_PILATES });
  const unitShort = RECORD_UNIT_MAP_SHORT[unit];
  // Used for the total distance, where decimals would only distract; the longest run keeps one.
  const whole = (meters: number) => formatLongNumber(convertMeters(meters, unit, 0));

  // Only null leaves the row out: a runner without strength workouts still gets a row with 0.
  // Unless told otherwise, a total is written as a plain count and has a line below it.
  const row = (
    statistic: Statistic,
    icon: IconName,
    total: Total,
    write: (total: number) => string = count,
    separator = true,
  ) =>
    total !== null && (
      <UserStatisticsListCard
        icon={<Icon name={icon} color={burntSienna} />}
        name={names[statistic]}
        value={write(total)}
        separator={separator}
        testID={userStatisticsListTestIDs[statistic]}
      />
    );

  // The order here is the order on the screen. Pilates comes last and so goes without a separator;
  // a row added after it would need that changed.
  return (
    <View style={styles.list}>
      {row('totalDistance', 'route', totals.totalDistance, (meters) =>
        strings.activitiesHomeScreen.distanceInUnits(whole(meters), unitShort),
      )}
      {row('numRuns', 'activity', totals.numRuns)}
      {row('totalTime', 'stopwatch', totals.totalTime, msDurationToTime)}
      {row('longestRun', 'distance', totals.longestRun, (meters) => convertMeters(meters, unit, 1) + unitShort)}
      {row('runWorkoutsComplete', 'run', totals.numRunWorkoutsComplete)}
      {row('strengthWorkoutsComplete', 'strength', totals.numStrengthWorkoutsComplete)}
      {hasClasses && row('mobilityWorkoutsComplete', 'mobility', totals.numMobilityWorkoutsComplete)}
      {hasClasses && row('pilatesWorkoutsComplete', 'pilates', totals.numPilatesWorkoutsComplete, count, false)}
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

/**
 * Being accessible as a whole, the row is read out as one element instead of name and value apart.
 */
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

/**
 * The separator is a border of the texts and not of the row, so it starts beside the icon rather
 * than under it.
 */
const useStyles = makeStyles((colors) => ({
  list: { marginHorizontal: SPACING.s8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s16 },
  texts: { flex: 1, gap: SPACING.s4, paddingVertical: SPACING.s8 },
  separated: { borderBottomWidth: 1, borderColor: colors.porcelain.border },
}));
