import { View } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';

import type { GetWorkoutsSummariesQuery, UnitOfMeasurementV2 } from '@/api';
import { isIOS } from '@/platform/device';
import { ActivitySummaryCard, getCreatedOnWithOffset } from '@/running/activity/ActivitySummaryCard';
import { isRunInstantMetadata } from '@/running/recording/metadata';
import { strings } from '@/text';
import { msDurationToTime } from '@/text/durations';
import { convertMeters, RECORD_UNIT_MAP_SHORT } from '@/text/units';
import { AppText } from '@/ui/AppText';
import { LoadingDots } from '@/ui/LoadingDots';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { makeStyles, SPACING, useThemeColors } from '@/ui/theme';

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
    <View style={styles.subtitle}>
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
  onPressActivity(id: string, plan?: ListedOrder['plan'], race?: ListedOrder['race']): void;
}

const ENTRY = {
  animationName: { from: { opacity: 0, transform: [{ translateY: -SPACING.s24 }] } },
  animationDelay: ANIMATION_DELAY.dly300,
  animationDuration: ANIMATION_DURATION.dur300,
  animationTimingFunction: cubicBezier(0.5, 1, 0.89, 1),
  animationFillMode: 'backwards',
} as const;

export function ActivitiesListActivityItem({
  activity,
  endsMonth,
  unit,
  orders,
  onPressActivity,
}: ActivitiesListActivityItemProps) {
  const styles = useStyles();
  const moves = !useReducedMotion() && isIOS();
  const { linkedPlan, linkedRace } = getLinkedPlanAndRace(activity, orders);
  const frame = {
    testID: activitiesWorkoutsTabTestIDs.activitySummaryCard,
    style: [styles.card, endsMonth && styles.last],
  };
  const card = (
    <ActivitySummaryCard
      activity={activity}
      unit={unit}
      pbs={activity.pbs}
      createdOnWithOffset={getCreatedOnWithOffset(activity)}
      isInstant={isRunInstantMetadata(activity.instantWorkoutMetadata)}
      linkedPlan={linkedPlan}
      linkedRace={linkedRace}
      onPress={(id) => onPressActivity(id, linkedPlan, linkedRace)}
    />
  );
  return moves ? (
    <Animated.View {...frame} style={[frame.style, ENTRY]}>
      {card}
    </Animated.View>
  ) : (
    <View {...frame}>{card}</View>
  );
}

export function ActivitiesEndOfListMessage({ hasMore }: { hasMore: boolean }) {
  const styles = useStyles();
  const { shuttleGrey } = useThemeColors();
  return (
    <View style={styles.end}>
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
