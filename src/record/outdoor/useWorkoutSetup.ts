import { useEffect, useEffectEvent } from 'react';

import { ActivityStatus } from '@/running/recording/model';
import { logger } from '@/services/logger';

import { useRecordActivitySelector } from '../RecordActivityProvider';
import { useDaySetup } from '../useDaySetup';

const { INACTIVE, WAITING_COUNTDOWN } = ActivityStatus;

/**
 * Prepares the outdoor recorder for the screen's day, until the screen closes. `onRefused` is told when a recording of
 * another kind is in the way.
 */
export function useWorkoutSetup(params: { dayId?: string } | undefined, onRefused: () => void) {
  const { isCountingDown, setupWorkout, discard, ...recorder } = useRecordActivitySelector(
    ({ isRestored, activityStatus, activity, setupWorkout, discard }) => ({
      isRestored,
      isInactive: activityStatus === INACTIVE,
      isCountingDown: activityStatus === WAITING_COUNTDOWN,
      activity,
      setupWorkout,
      discard,
    }),
  );
  const { profile, unit, dayId, runDay, isReady, forgetDay } = useDaySetup(params, {
    ...recorder,
    surface: 'outdoor',
    prepare({ id, metadata }, recordUnit) {
      setupWorkout({ ...metadata, recordUnit }).then(
        (answer) =>
          answer === 'ready'
            ? logger.info(`ROD: Finished setting up workout for ${id ? 'Planned' : 'Free'} Run`)
            : onRefused(),
        (error: unknown) => logger.error('ROD: Error setting up workout metadata: ', error),
      );
    },
  });

  // A link can take the runner away too, and the GPS would stay on for a run that never starts.
  const leave = useEffectEvent(() => {
    const isBeforeStart = recorder.isRestored && (recorder.isInactive || isCountingDown);
    if (isBeforeStart) void discard('RecordActivityScreen back()', true);
  });
  useEffect(() => () => leave(), []);

  return {
    profile,
    unit,
    dayId,
    runDay,
    isReady,
    /** Before another screen puts a workout into the recorder. */
    expectWorkout: forgetDay,
    /** A free run is prepared in its place. */
    clearWorkout() {
      forgetDay();
      void discard('RecordActivityScreen Clear Workout()');
    },
  };
}
