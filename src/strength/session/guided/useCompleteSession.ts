import { useEffect, useState } from 'react';

import { ActivityType, PlanChangedError, useUpdateWorkoutMutation } from '@/api';
import { clock } from '@/platform/clock';
import { showTickToast, tellOfFailure } from '@/running/workout/tickFeedback';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useTimeout } from '@/services/hooks/useTimeout';
import { logger } from '@/services/logger';
import { navigateTo } from '@/services/navigation';
import { ROUTE_STRENGTH_RESULT } from '@/services/routes';
import { strings } from '@/text';
import { goBackOrHome, type ScreenNavigation } from '@/ui/AppBackButton/goBackOrHome';

import type { OpenSession } from '../openSession';
import type { StrengthDay } from '../parts';

/** Shows the tick before the session closes. */
const CLOSING_DELAY_MS = 500;

/** The end of a session: it is saved as an activity, or, where those aren't offered yet, its day is ticked off. */
export function useCompleteSession(
  navigation: ScreenNavigation & { addListener(event: 'focus', listener: () => void): () => void },
  day: StrengthDay,
  session: Pick<OpenSession<object>, 'startTime' | 'lasted'>,
) {
  const savesActivity = useFeatureFlags().evaluate({ flag: FeatureFlag.MOBILITY_PILATES });
  const [updateWorkout] = useUpdateWorkoutMutation({ refetchQueries: ['GetWeekDetail', 'GetAppleWatchWorkouts'] });
  const [isCompleting, setIsCompleting] = useState(false);
  const closingRef = useTimeout();

  // The runner may come back from the save screen to do some more.
  useEffect(() => navigation.addListener('focus', () => setIsCompleting(false)), [navigation]);

  async function tickDay() {
    const { id } = day;
    const { data } = await updateWorkout({
      variables: { input: { id, completed: true } },
      optimisticResponse: { updateWorkoutV2: { __typename: 'DayStrength', id, completed: true, skipped: false } },
    });
    if (data?.updateWorkoutV2?.__typename !== 'DayStrength') throw new Error('updateWorkoutV2 failed');
  }

  async function complete() {
    setIsCompleting(true);
    if (savesActivity) {
      navigateTo(navigation, ROUTE_STRENGTH_RESULT, {
        workoutType: ActivityType.Strength,
        day,
        startTime: session.startTime,
        lasted: session.lasted(),
        finishedAt: clock.now(),
      });
      return;
    }
    try {
      await tickDay();
      closingRef.current = clock.setTimeout(() => {
        // The runner may have closed the session already.
        if (navigation.isFocused()) goBackOrHome(navigation);
        setIsCompleting(false);
      }, CLOSING_DELAY_MS);
    } catch (error) {
      logger.info('Could not mark strength workout as complete', error);
      if (error instanceof PlanChangedError) tellOfFailure(error);
      else showTickToast({ type: 'error', text1: strings.strengthPartsOverviewScreen.errorComplete });
      setIsCompleting(false);
    }
  }

  return { isCompleting, complete };
}
