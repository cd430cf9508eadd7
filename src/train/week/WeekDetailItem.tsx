import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Coach, type UnitOfMeasurementV2 } from '@/api/enums';
import { ChatBubble } from '@/running/coaches/ChatBubble';
import type { PlanData, PlanWeek } from '@/running/plan/data/usePlan';
import { isActiveDay, isLastWorkout, isWeekCompletionDisabled } from '@/running/workout/day';
import { WorkoutOverviewCard } from '@/running/workout/overviewCard/WorkoutOverviewCard';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';

import { NumOfWorkoutsCompletedProgressBar } from '../plan/progress/NumOfWorkoutsCompletedProgressBar';
import { PlanOptionsCard } from '../plan/summary/PlanOptionsCard';
import { trainWeekDetailScreenTestIDs } from '../plan/testIDs';
import { weekLinks, type WeekNavigation } from './weekLinks';

interface WeekDetailItemProps {
  week: PlanWeek;
  /** Counted from 0. */
  activeWeekIndex: number;
  userLimits?: NonNullable<PlanData['userProfile']>['limits'];
  planId?: string | null;
  planLength?: number | null;
  name?: string | null;
  unitOfMeasurement?: UnitOfMeasurementV2 | null;
  navigation: WeekNavigation;
  skipLoading: boolean;
  /** Runs `open`, or tells why the week can't be looked into. */
  whenViewable: (week: PlanWeek, open: () => void) => void;
  onWeekLocked: (week: PlanWeek) => void;
  onPressSkipToWeek: (weekId: string) => void;
  onPressUnskipWeek: (week: PlanWeek) => void;
  onPressCompleteWeek: (week: PlanWeek) => void;
}

const texts = strings.trainWeekDetailScreen;

/** One week of the plan: its progress, the coach's words, its workouts and what can be done with it. */
export const WeekDetailItem = memo(function WeekDetailItem({
  week,
  activeWeekIndex,
  userLimits,
  planId,
  planLength,
  name,
  unitOfMeasurement,
  navigation,
  skipLoading,
  whenViewable,
  onWeekLocked,
  onPressSkipToWeek,
  onPressUnskipWeek,
  onPressCompleteWeek,
}: WeekDetailItemProps) {
  const hasToday = useFeatureFlags().evaluate({ flag: FeatureFlag.TODAY_SCREEN });
  const { openDay, ...planLinks } = weekLinks(navigation, week.weekIndex ?? 0);
  const weeksAhead = (week.weekIndex ?? 0) - (activeWeekIndex + 1);
  const workouts = week.days?.filter(isActiveDay) ?? [];
  const isOneLeft = workouts.filter(({ completed, skipped }) => !completed && !skipped).length === 1;

  // Every tick makes a new week. Handlers that held it would redraw all its cards.
  const latestWeek = useRef(week);
  useEffect(() => void (latestWeek.current = week), [week]);
  const onPressViewRun = (dayId: string, _isRace: boolean, date?: string) =>
    whenViewable(latestWeek.current, () => openDay(dayId, date));
  const explainLock = () => onWeekLocked(latestWeek.current);

  return (
    <View style={styles.page}>
      {week.days && (
        <View style={styles.inset}>
          <NumOfWorkoutsCompletedProgressBar
            totalDistance={week.totalDistance}
            days={week.days}
            uom={unitOfMeasurement}
          />
        </View>
      )}
      {!hasToday && (
        <View style={styles.options}>
          <PlanOptionsCard {...planLinks} />
        </View>
      )}
      {weeksAhead > 0 && (
        <AppButton
          type="secondary"
          loading={skipLoading}
          onPress={() => onPressSkipToWeek(week.id)}
          containerStyle={styles.button}
        >
          {texts.skipToWeek}
        </AppButton>
      )}
      {weeksAhead === -1 && week.skipped && (
        <AppButton
          type="secondary"
          loading={skipLoading}
          onPress={() => onPressUnskipWeek(week)}
          containerStyle={styles.button}
        >
          {texts.unskipWeek}
        </AppButton>
      )}
      {!hasToday && <ScrollSeparator style={styles.button} />}
      {!!week.weeklyComment && (
        <View style={{ marginTop: hasToday ? SPACING.s20 : SPACING.s16 }}>
          <ChatBubble
            preview
            text={week.weeklyComment}
            coach={week.weeklyCommentCoach ?? Coach.Zuvo}
            weeklyArticle={week.weeklyArticle}
          />
        </View>
      )}
      <View style={styles.cards}>
        {workouts.map((day) => (
          <WorkoutOverviewCard
            key={day.id}
            day={day}
            navigation={navigation}
            planId={planId}
            planLength={planLength}
            name={name}
            unitOfMeasurement={unitOfMeasurement}
            disableCompletion={isWeekCompletionDisabled({ locked: week.lockedV3, userLimits })}
            uncompletedWorkouts={isOneLeft ? 1 : undefined}
            isFinalWorkoutOfWeek={isLastWorkout(day, week)}
            onPressViewRun={onPressViewRun}
            onWeekLocked={explainLock}
          />
        ))}
      </View>
      {weeksAhead === 0 && !week.completed && !week.skipped && (
        <AppButton
          type="secondary"
          testID={trainWeekDetailScreenTestIDs.completeWeekButton}
          onPress={() => onPressCompleteWeek(week)}
          containerStyle={styles.button}
        >
          {texts.completeWeek}
        </AppButton>
      )}
    </View>
  );
});

/** The cards' shadows bring the other half of the margin. */
const styles = StyleSheet.create({
  page: { paddingHorizontal: SPACING.s8, paddingVertical: SPACING.s16 },
  inset: { paddingHorizontal: SPACING.s8 },
  options: { marginTop: SPACING.s8 },
  button: { marginHorizontal: SPACING.s8, marginTop: SPACING.s12 },
  cards: { marginTop: SPACING.s8 },
});
