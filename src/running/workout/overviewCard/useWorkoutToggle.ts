import { NavigationContext } from '@react-navigation/native';
import { use, useRef } from 'react';

import { knownRoutines, useAppClient, useUpdateInstantWorkoutMutation, useUpdateWorkoutMutation } from '@/api';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_CONGRATULATIONS, ROUTE_PLAN_MILESTONE, ROUTE_SECURE_ONBOARDING_STACK_ROOT } from '@/services/routes';
import { strings } from '@/text';
import { randomPhrase } from '@/ui/feedback';

import { getOptimisticWorkoutResponse } from '../day';
import { celebrate, onceRunIsOver, tellOfFailure } from '../tickFeedback';
import { isRace } from './describeWorkout';
import type { WorkoutOverviewCardProps } from './types';

/** Ticks a workout off, or opens it again. The runner sees it at once; a refusal takes it back. */
export function useWorkoutToggle(card: WorkoutOverviewCardProps): () => Promise<void> {
  const client = useAppClient();
  const [updateWorkout] = useUpdateWorkoutMutation({ refetchQueries: ['GetAppleWatchWorkouts', 'GetWeekDetail'] });
  const [updateInstantWorkout] = useUpdateInstantWorkoutMutation({
    refetchQueries: ['GetAppleWatchWorkouts', 'GetInstantWorkoutSummaries'],
  });
  const { day, onWeekLocked } = card;
  const completed = !day.completed;
  const screen = use(NavigationContext);
  const isStillTicked = useRef(false);

  const send = async () => {
    const variables = { input: { id: day.id, completed } };
    if ('isInstant' in day && day.isInstant) {
      await updateInstantWorkout({ variables, optimisticResponse: { updateInstantWorkout: { ...day, completed } } });
      return;
    }
    const expected = getOptimisticWorkoutResponse({ ...day, ...knownRoutines(client, day.id) });
    const { data } = await updateWorkout({ variables, optimisticResponse: expected });
    if (data?.updateWorkoutV2?.__typename !== day.__typename) tellOfFailure();
    else if (completed) onceRunIsOver(screen, () => isStillTicked.current && openCelebration(card));
  };

  return async () => {
    if (day.lockedV3?.isLocked) {
      if (day.lockedV3.lockedType) onWeekLocked?.();
      return;
    }
    isStillTicked.current = completed;
    if (completed) celebrate(praiseFor(card));
    await send().catch((error: unknown) => {
      logger.info('Error updating workout', error);
      tellOfFailure(error);
    });
  };
}

function praiseFor({ day, name, uncompletedWorkouts }: WorkoutOverviewCardProps): string {
  const { feedback } = strings;
  if (uncompletedWorkouts === 1 && day.weekIndex) return feedback.week(day.weekIndex);
  return feedback.day(name, randomPhrase(feedback.phrases)!);
}

/** Half the plan, the whole plan and a race each have a screen of their own. */
function openCelebration(card: WorkoutOverviewCardProps) {
  const { day, navigation, planLength, isFinalWorkoutOfWeek } = card;
  if (!navigation) return;
  // Its own one: Sunday's run may be ticked on Monday.
  const week = day.weekIndex ?? 0;
  const isFinalWeek = week > 1 && week === planLength;
  const isPlanHalfway = week > 1 && week === Math.ceil((planLength ?? 0) / 2);

  if (isFinalWorkoutOfWeek && (isPlanHalfway || isFinalWeek)) {
    navigateTo(navigation, ROUTE_PLAN_MILESTONE, { isPlanHalfway });
  }
  if (isRace(day) && !isFinalWeek) {
    navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen: ROUTE_CONGRATULATIONS });
  }
}
