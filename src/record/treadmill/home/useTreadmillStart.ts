import { useEffect, useRef } from 'react';

import { ActivityStatus } from '@/running/recording/model';
import { logger } from '@/services/logger';

import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';
import { FREE_RUN, useDaySetup } from '../../useDaySetup';
import type { TreadmillSetup } from '../engine/types';
import { CUSTOMER_WORKOUT } from '../testWorkout';

/** Sets the screen's day up and starts it. `onRefused` is told when an outdoor recording is in the way. */
export function useTreadmillStart(params: { dayId?: string } | undefined, onRefused: () => void) {
  const { hasDevice, initialiseWorkout, discardActivity, startDevice, prepStart, stop, ...recorder } =
    useRecordTreadmillActivity((recorder) => ({
      isRestored: recorder.isRestored,
      isInactive: recorder.activityStatus === ActivityStatus.INACTIVE,
      activity: recorder.activity,
      hasDevice: !!recorder.device,
      initialiseWorkout: recorder.initialiseWorkout,
      discardActivity: recorder.discardActivity,
      startDevice: recorder.startDevice,
      prepStart: recorder.prepStart,
      stop: recorder.stop,
    }));
  const isStarting = useRef(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);

  const setUp = (setup: TreadmillSetup) =>
    initialiseWorkout(setup).then(
      (answer) => answer === 'refused' && onRefused(),
      (error: unknown) => logger.error('ROD TM: Error initialising workout', error),
    );

  const { refetch, ...day } = useDaySetup(params, {
    ...recorder,
    surface: 'treadmill',
    prepare: ({ metadata }) => void setUp(metadata),
  });

  function choose(setup: TreadmillSetup) {
    day.forgetDay();
    return setUp(setup);
  }

  async function start() {
    // A second START would find the machine running, and fail.
    if (isStarting.current) return;
    isStarting.current = true;
    const isStarted = await startDevice();
    isStarting.current = false;
    if (!isStarted && hasDevice) return;
    // The runner may have left while the machine was asked.
    await (isOpen.current ? prepStart() : stop());
  }

  return {
    ...day,
    start: () => void start(),
    // Set up first: the machine's word that it has started begins the countdown.
    startTest: () => void choose({ ...FREE_RUN, plannedWorkoutMetadata: CUSTOMER_WORKOUT }).then(start),
    clearWorkout: () => void choose(FREE_RUN),
    /** The plan has changed: the day is set up anew. */
    reload() {
      void discardActivity('RecordTreadmillHomeScreen plan upgrade');
      refetch().catch((error: unknown) => logger.info('Could not load the upgraded day', error));
    },
  };
}
