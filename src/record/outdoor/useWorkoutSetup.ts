import { useRef } from 'react';

import { ActivityStatus } from '@/running/recording/model';
import { logger } from '@/services/logger';

import { useRecordActivitySelector } from '../RecordActivityProvider';
import { useDaySetup } from '../useDaySetup';

/** Prepares the outdoor recorder for the screen's day. `onRefused` is told when a recording of another kind is in the way. */
export function useWorkoutSetup(routeDayId: string | undefined, onRefused: () => void) {
  const { hasSteps, setupWorkout, discard, ...recorder } = useRecordActivitySelector(
    ({ isRestored, activityStatus, activity, flatSteps, setupWorkout, discard }) => ({
      isRestored,
      isInactive: activityStatus === ActivityStatus.INACTIVE,
      preparedId: activity?.workoutId,
      hasSteps: flatSteps.length > 0,
      setupWorkout,
      discard,
    }),
  );
  const isLeaving = useRef(false);
  const { profile, unit, dayId, runDay, isPrepared, forgetDay } = useDaySetup(routeDayId, {
    ...recorder,
    surface: 'outdoor',
    prepare({ id, metadata }, recordUnit) {
      if (isLeaving.current) return;
      setupWorkout({ ...metadata, recordUnit }).then(
        (answer) =>
          answer === 'ready'
            ? logger.info(`ROD: Finished setting up workout for ${id ? 'Planned' : 'Free'} Run`)
            : onRefused(),
        (error: unknown) => logger.error('ROD: Error setting up workout metadata: ', error),
      );
    },
  });

  return {
    profile,
    unit,
    dayId,
    runDay,
    isReady: isPrepared && (!dayId || hasSteps),
    /** Before another screen puts a workout into the recorder. */
    expectWorkout: forgetDay,
    /** A free run is prepared in its place. */
    clearWorkout() {
      forgetDay();
      void discard('RecordActivityScreen Clear Workout()');
    },
    /** Before the screen closes. */
    abandon() {
      isLeaving.current = true;
      void discard('RecordActivityScreen back()', true);
    },
  };
}
