import { LockedTypeV3, type UpdateWeekWorkoutsMutation, useUpdateWeekWorkoutsMutation } from '@/api';
import type { PlanWeek } from '@/running/plan/data/usePlan';
import { getOptimisticDaysForWeekUpdate } from '@/running/workout/day';
import { celebrate, tellOfFailure } from '@/running/workout/tickFeedback';
import { logger } from '@/services/logger';
import { strings } from '@/text';

/**
 * Gives the function that completes a whole week, opens it again or unskips it, and answers whether the server agreed.
 * The runner sees the change at once; a refusal takes it back.
 */
export function useWeekUpdate(): (week: PlanWeek) => Promise<boolean> {
  const [updateWeekWorkouts] = useUpdateWeekWorkoutsMutation({
    // The next week's lock and the plan's current week come with the whole plan only.
    refetchQueries: ['GetWeekDetail', 'GetAppleWatchWorkouts'],
  });

  return async (week) => {
    const input = { weekId: week.id, completed: !week.completed };
    if (!week.completed && !week.skipped) celebrate(strings.feedback.week(week.weekIndex ?? 0));
    try {
      const { data } = await updateWeekWorkouts({
        variables: { input },
        optimisticResponse: { updateWeekWorkoutsV2: expectedWeek(week) },
      });
      if (isAccepted(data)) return true;
      tellOfFailure();
    } catch (error) {
      logger.info(`Error updating workouts for weeks, weekId: ${input.weekId} completed: ${input.completed}`, error);
      tellOfFailure(error);
    }
    return false;
  };
}

const isAccepted = (answer: UpdateWeekWorkoutsMutation | undefined) =>
  answer?.updateWeekWorkoutsV2?.__typename === 'Week';

function expectedWeek(week: PlanWeek) {
  return {
    __typename: 'Week',
    id: week.id,
    completed: !week.skipped && !week.completed,
    skipped: false,
    days: getOptimisticDaysForWeekUpdate(week),
    lockedV3: { __typename: 'LockedV3', isLocked: false, lockedType: LockedTypeV3.NotLocked, unlockedInDays: null },
  } as UpdateWeekWorkoutsMutation['updateWeekWorkoutsV2'];
}
