import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type UpdateWorkoutInput, type UpdateWorkoutMutation, useUpdateWorkoutMutation } from '@/api';
import { getOptimisticSkipResponse, getOptimisticWorkoutResponse } from '@/running/workout/day';
import { onceRunIsOver, tellOfFailure } from '@/running/workout/tickFeedback';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_CONGRATULATIONS, ROUTE_PLAN_MILESTONE, ROUTE_SECURE_ONBOARDING_STACK_ROOT } from '@/services/routes';

import { cheer } from './cheer';
import type { DescribedDay } from './describeDay';

const isAccepted = (answer: UpdateWorkoutMutation | undefined) =>
  !!answer?.updateWorkoutV2 && 'completed' in answer.updateWorkoutV2;

/** Completes and skips a workout. The runner sees it at once; a refusal takes it back. */
export function useCompletion(workout: DescribedDay, explainDisabled: () => void) {
  const navigation = useNavigation();
  const [updateWorkout] = useUpdateWorkoutMutation({ refetchQueries: ['GetWeekDetail', 'GetAppleWatchWorkouts'] });
  const { day, isLocked, isCompleted, isSkipped, isRaceDay, isFinalWeek } = workout;

  // A refused tick is doubted until it has left the screen.
  const [doubt, setDoubt] = useState<'unanswered' | 'refused'>();
  if (doubt === 'refused' && !isCompleted) setDoubt(undefined);
  useMilestone(workout, isCompleted && !doubt);

  /** Answers whether the server has agreed; the runner knows already if not. */
  const send = async (change: Omit<UpdateWorkoutInput, 'id'>, optimisticResponse: UpdateWorkoutMutation) => {
    try {
      const { data } = await updateWorkout({ variables: { input: { id: day.id, ...change } }, optimisticResponse });
      if (isAccepted(data)) return true;
      tellOfFailure();
    } catch (error) {
      logger.info('Error updating workout', error);
      tellOfFailure(error);
    }
    return false;
  };

  const toggleCompleted = async () => {
    if (isLocked) return explainDisabled();
    const completed = !isCompleted;
    if (completed) {
      cheer(workout, true);
      setDoubt('unanswered');
    }
    const wasAccepted = await send({ completed }, getOptimisticWorkoutResponse(day));
    if (completed) setDoubt(wasAccepted ? undefined : 'refused');
    if (!wasAccepted) return;
    if (completed && isRaceDay && !isFinalWeek) {
      onceRunIsOver(navigation, () =>
        navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: ROUTE_CONGRATULATIONS }),
      );
    }
  };

  const toggleSkipped = async () => {
    if (isLocked) return;
    await send({ skipped: !isSkipped }, getOptimisticSkipResponse(day));
  };

  return { toggleCompleted, toggleSkipped };
}

/** Also for a workout that a recorder has completed: the milestone then waits until the runner is back here. */
function useMilestone({ milestone, isCompleted }: DescribedDay, isSurelyCompleted: boolean) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const [wasCompletedAtOpening] = useState(isCompleted);
  const isDue = !!milestone && isSurelyCompleted && !wasCompletedAtOpening;
  const wasShown = useRef(false);
  const show = useEffectEvent(() => milestone && navigateTo(navigation, ROUTE_PLAN_MILESTONE, milestone));

  useEffect(() => {
    if (!isDue) wasShown.current = false;
    if (!isDue || !isFocused || wasShown.current) return;
    wasShown.current = true;
    show();
  }, [isDue, isFocused]);
}
