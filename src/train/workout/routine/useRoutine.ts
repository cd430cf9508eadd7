import { useRef } from 'react';

import { PlanChangedError, useGetWarmCoolRoutineQuery, useUpdateWarmCoolRoutineMutation, WarmCoolType } from '@/api';
import { sharing } from '@/platform/sharing';
import { isRunDay } from '@/running/workout/day';
import { tellOfFailure } from '@/running/workout/tickFeedback';
import { logger } from '@/services/logger';
import { strings } from '@/text';

/** The warm-up or cool-down of a planned or one-off run. */
export function useRoutine(dayId: string, routineType: WarmCoolType) {
  const { data } = useGetWarmCoolRoutineQuery({ variables: { workoutId: dayId }, fetchPolicy: 'cache-first' });
  const [updateRoutine] = useUpdateWarmCoolRoutineMutation();
  const isFinishing = useRef(false);

  const loaded = data?.getWorkout;
  const day = isRunDay(loaded) ? loaded : undefined;
  const field = routineType === WarmCoolType.WarmUp ? 'warmUpRoutine' : 'coolDownRoutine';
  const routine = day?.[field];

  const share = () => {
    if (!routine?.videoId || !routine.type) return;
    const { shareLink, shareMessage } = strings.warmCoolRoutineScreen;
    sharing
      .shareLink({ url: shareLink(routine.videoId), message: shareMessage(routine.type) })
      .catch((error: unknown) => logger.info('Error sharing warm/cool routine: ', error));
  };

  /** Answers whether the runner is done here; after a failed request they can try again. */
  const finish = async (): Promise<boolean> => {
    if (!day) {
      logger.error('No day found for warm/cool routine');
      tellOfFailure();
      return true;
    }
    if (isFinishing.current) return false;
    isFinishing.current = true;
    const failure = await updateRoutine({
      variables: { input: { workoutId: day.id, completed: true, routineType } },
      optimisticResponse: { updateWarmCoolRoutine: { ...day, [field]: routine && { ...routine, completed: true } } },
    }).then(
      () => undefined,
      (error: unknown) => ({ error }),
    );
    isFinishing.current = false;
    if (!failure) return true;
    logger.info('Error completing warm/cool routine', failure.error);
    tellOfFailure(failure.error);
    return failure.error instanceof PlanChangedError;
  };

  return {
    videoId: routine?.videoId,
    exercises: [...(routine?.exercises ?? [])].sort((a, b) => (a.order ?? 0) - (b.order ?? 0)),
    share,
    finish,
  };
}
