import { View } from 'react-native';

import type { GetWorkoutsSummariesQuery, UnitOfMeasurementV2 } from '@/api';
import { ActivitySummaryCard, getCreatedOnWithOffset } from '@/running/activity/ActivitySummaryCard';
import { isRunInstantMetadata } from '@/running/recording/metadata';
import { strings } from '@/text';
import { msDurationToTime } from '@/text/durations';
import { convertMeters, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { LoadingDots } from '@/ui/LoadingDots';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';
import { useBottomInset } from '@/ui/useBottomInset';

import { activitiesWorkoutsTabTestIDs } from '../testIDs';
import type { ListedOrder } from '../types';
import { type ActivityRow, getLinkedPlanAndRace, type MonthSubtitleRow, type MonthTitleRow } from './rows';

const texts = strings.activitiesHomeScreen;

export function ActivitiesListMonthTitleItem({ date, distance, unit }: MonthTitleRow & { unit: UnitOfMeasurementV2 }) {
  const styles = useStyles();
  return (
    <View style={styles.title}>
      <AppText type="titleSm" role="heading" style={styles.shrinks}>
        {date}
      </AppText>
      {typeof distance === 'number' && (
        <AppText type="titleSm">
          {texts.distanceInUnits(convertMeters(distance, unit, 1), RECORD_UNIT_MAP_SHORT[unit])}
        </AppText>
      )}
    </View>
  );
}

export function ActivitiesListMonthSubtitleItem({ numberOfActivities, time }: MonthSubtitleRow) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  return (
    <View accessible style={styles.subtitle}>
      {typeof numberOfActivities === 'number' && (
        <AppText color={shuttleGrey.text}>{texts.numberOfActivities(numberOfActivities)}</AppText>
      )}
      {typeof time === 'number' && <AppText color={shuttleGrey.text}>{msDurationToTime(time)}</AppText>}
    </View>
  );
}

interface ActivitiesListActivityItemProps extends ActivityRow {
  unit: UnitOfMeasurementV2;
  orders?: GetWorkoutsSummariesQuery['getAllOrders'];
  onPressActivity(id: string, plan?: NonNullable<ListedOrder['plan']>, race?: NonNullable<ListedOrder['race']>): void;
}

export function ActivitiesListActivityItem({
  activity,
  endsMonth,
  unit,
  orders,
  onPressActivity,
}: ActivitiesListActivityItemProps) {
  const styles = useStyles();
  const { linkedPlan, linkedRace } = getLinkedPlanAndRace(activity, orders);
  return (
    <ActivitySummaryCard
      testID={activitiesWorkoutsTabTestIDs.activitySummaryCard}
      style={[styles.card, endsMonth && styles.last]}
      activity={activity}
      unit={unit}
      pbs={activity.pbs}
      createdOnWithOffset={getCreatedOnWithOffset(activity)}
      isInstant={isRunInstantMetadata(activity.instantWorkoutMetadata)}
      linkedPlan={linkedPlan}
      linkedRace={linkedRace}
      onPress={onPressActivity}
    />
  );
}

export function ActivitiesEndOfListMessage({ hasMore }: { hasMore: boolean }) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  const marginBottom = useBottomInset();
  return (
    <View style={[styles.end, { marginBottom }]}>
      {hasMore ? <LoadingDots /> : <AppText color={shuttleGrey.text}>{texts.noMoreActivities}</AppText>}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  title: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: SPACING.s8,
    paddingHorizontal: SPACING.s16,
    paddingTop: SPACING.s12,
    paddingBottom: SPACING.s4,
    backgroundColor: colors.background,
  },
  shrinks: { flexShrink: 1 },
  subtitle: { flexDirection: 'row', gap: SPACING.s12, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s4 },
  // Cards bring eight more points for their shadow.
  card: { paddingHorizontal: SPACING.s8 },
  last: { paddingBottom: SPACING.s16 },
  end: { alignItems: 'center', padding: SPACING.s16 },
}));
