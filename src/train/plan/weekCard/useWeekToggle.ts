import { useState } from 'react';

import { LockedTypeV3, type UpdateWeekWorkoutsMutation, useUpdateWeekWorkoutsMutation } from '@/api';
import { isRaceWeek } from '@/running/plan/rules/weeks';
import { getOptimisticDaysForWeekUpdate } from '@/running/workout/day';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_CONGRATULATIONS, ROUTE_PLAN_MILESTONE, ROUTE_SECURE_ONBOARDING_STACK_ROOT } from '@/services/routes';
import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { NOTIFICATION_SOUND, triggerFeedback } from '@/ui/feedback';
import { Toast, type ToastRequest } from '@/ui/Toast';

import type { WeekOverviewCardProps } from './WeekOverviewCard';

const TOAST_MS = 1500;

function showToast(request: ToastRequest) {
  Toast.hide();
  Toast.show({ visibilityTime: TOAST_MS, ...request });
}

/** Completes a whole week, or opens it again. The runner sees it at once; a refusal takes it back. */
export function useWeekToggle({
  week,
  setActiveWeekIndex,
  onWeekLocked,
  navigation,
  planLengthWeeks,
}: WeekOverviewCardProps) {
  const isConnected = useIsConnected();
  const [updateWeekWorkouts] = useUpdateWeekWorkoutsMutation({
    // The next week's lock and the plan's current week come with the whole plan only.
    refetchQueries: ['GetWeekDetail', 'GetAppleWatchWorkouts'],
  });

  const { id: weekId, weekIndex } = week;
  // By its id, since a list lends the card to another week once this one is out of sight.
  const [updatingWeek, setUpdatingWeek] = useState<string>();
  const isUpdating = updatingWeek === weekId;
  const number = weekIndex ?? 0;
  const isCompleting = !week.completed && !week.skipped;
  const completed = !week.completed;

  const celebrate = () => {
    const isLastWeek = number === planLengthWeeks;
    const isPlanHalfway = number === Math.ceil(planLengthWeeks / 2);
    if (isPlanHalfway || isLastWeek) navigateTo(navigation, ROUTE_PLAN_MILESTONE, { isPlanHalfway });
    if (isRaceWeek(week) && !isLastWeek) {
      navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: ROUTE_CONGRATULATIONS });
    }
  };

  const takeBack = () => {
    setActiveWeekIndex(undefined);
    showToast({ type: 'error', text1: strings.common.error });
  };

  const send = async () => {
    const { data } = await updateWeekWorkouts({
      variables: { input: { weekId, completed } },
      optimisticResponse: { updateWeekWorkoutsV2: expectedWeek(week) },
    });
    if (data?.updateWeekWorkoutsV2?.__typename !== 'Week') return takeBack();
    if (isCompleting) celebrate();
  };

  const toggleWeek = async () => {
    if (isUpdating) return;
    if (!isConnected) return showToast({ text1: strings.weekOverviewCard.noInternet });
    if (week.lockedV3?.isLocked) return onWeekLocked();

    if (isCompleting) {
      void triggerFeedback({ sound: NOTIFICATION_SOUND });
      showToast({ text1: strings.feedback.week(number) });
    }
    setActiveWeekIndex(isCompleting ? number : number - 1);
    setUpdatingWeek(weekId);
    try {
      await send();
    } catch (error) {
      logger.info(`Error updating workouts for weeks, weekId: ${weekId} completed: ${completed}`, error);
      takeBack();
    }
    setUpdatingWeek(undefined);
  };

  return { toggleWeek, isUpdating };
}

function expectedWeek(week: WeekOverviewCardProps['week']) {
  return {
    __typename: 'Week',
    id: week.id,
    completed: week.skipped ? false : !week.completed,
    skipped: false,
    days: getOptimisticDaysForWeekUpdate(week),
    lockedV3: { __typename: 'LockedV3', isLocked: false, lockedType: LockedTypeV3.NotLocked, unlockedInDays: null },
  } as UpdateWeekWorkoutsMutation['updateWeekWorkoutsV2'];
}
