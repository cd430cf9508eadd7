import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type GetRecordWorkoutStepsQuery, useGetRecordWorkoutStepsQuery } from '@/api';
import { generateWorkoutMetaData } from '@/running/recording/metadata';
import { ActivityStatus } from '@/running/recording/model';
import { getWeekIndexFromDay, isRunDay } from '@/running/workout/day';
import { isInstantWorkoutId } from '@/running/workout/instant';
import { logger } from '@/services/logger';
import { getDefaultUom } from '@/text/units';

import type { WorkoutSetup } from '../engine/types';
import { useRecordActivitySelector } from '../RecordActivityProvider';

const FREE_RUN = { plannedWorkoutMetadata: null, instantWorkoutMetadata: null };

/** What the recorder should hold for this day, and under which id. Nothing for as long as the plan isn't known. */
function workoutFor(dayId: string | undefined, data: GetRecordWorkoutStepsQuery | undefined) {
  const free = { id: '', metadata: FREE_RUN };
  if (!dayId) return free;
  // A day may be in the cache without its steps.
  const day = isRunDay(data?.getWorkout) && 'outdoor' in data.getWorkout ? data.getWorkout : undefined;
  if (day && isInstantWorkoutId(dayId)) {
    return { id: dayId, metadata: { ...FREE_RUN, instantWorkoutMetadata: { day: { ...day, isInstant: true } } } };
  }
  const order = data?.getActiveOrderV2;
  if (!order) return undefined;
  const week = order.plan?.weeks?.[(getWeekIndexFromDay(day) ?? 0) - 1];
  if (!day || !week || !order.planV2) return free;
  const plannedWorkoutMetadata = generateWorkoutMetaData({ order, plan: order.planV2, week, day });
  return { id: dayId, metadata: { ...FREE_RUN, plannedWorkoutMetadata } };
}

/**
 * Keeps the recorder prepared, until the start, for the day that the screen was opened for: whatever an earlier visit
 * left behind is replaced. `onRefused` is told when a recording of another kind is in the way.
 */
export function useWorkoutSetup(routeDayId: string | undefined, onRefused: () => void) {
  // What the cache holds is enough to start a run without the network.
  const { data } = useGetRecordWorkoutStepsQuery({
    variables: { workoutId: routeDayId },
    fetchPolicy: 'cache-and-network',
    returnPartialData: true,
  });
  const { isRestored, isInactive, preparedId, hasSteps, setupWorkout, discard } = useRecordActivitySelector(
    ({ isRestored, activityStatus, activity, flatSteps, setupWorkout, discard }) => ({
      isRestored,
      isInactive: activityStatus === ActivityStatus.INACTIVE,
      preparedId: activity?.workoutId,
      hasSteps: flatSteps.length > 0,
      setupWorkout,
      discard,
    }),
  );
  const isFocused = useIsFocused();
  const isLeaving = useRef(false);
  const [dayId, setDayId] = useState(routeDayId);
  /** The runner has had a hand in what the recorder holds, by picking, clearing or starting it. */
  const [isChosen, setIsChosen] = useState(false);
  if (!isInactive && !isChosen) setIsChosen(true);

  const profile = data?.userProfile;
  const unit = profile?.unitOfMeasurementV2 ?? getDefaultUom();
  const wanted = workoutFor(dayId, data);
  const isPrepared = preparedId !== undefined && (preparedId === (dayId ?? '') || (isChosen && !dayId));
  const isDue = isRestored && isInactive && isFocused && !isPrepared && !!wanted && preparedId !== wanted.id;

  const prepare = useEffectEvent(() => {
    if (!wanted || isLeaving.current) return;
    const setup: WorkoutSetup = { ...wanted.metadata, recordUnit: unit };
    setupWorkout(setup).then(
      (answer) =>
        answer === 'ready'
          ? logger.info(`ROD: Finished setting up workout for ${wanted.id ? 'Planned' : 'Free'} Run`)
          : onRefused(),
      (error: unknown) => logger.error('ROD: Error setting up workout metadata: ', error),
    );
  });
  useEffect(() => {
    if (isDue) prepare();
  }, [isDue, wanted?.id]);

  function forgetDay() {
    setDayId(undefined);
    setIsChosen(true);
  }

  return {
    profile,
    unit,
    dayId,
    runDay: dayId && isRunDay(data?.getWorkout) ? data.getWorkout : undefined,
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
