import { useEffect, useEffectEvent } from 'react';

import { type GetFullInstantWorkoutQuery, useGetFullInstantWorkoutQuery } from '@/api';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import { PendingActivityStatus } from '@/running/recording/model';
import { useWorkoutsDoneHere, useWorkoutsUnsentHere, withDoneHere } from '@/running/saving/unsyncedWorkouts';
import { usePatience } from '@/services/hooks/usePatience';
import { getDefaultUom } from '@/text/units';

export type InstantWorkout = NonNullable<GetFullInstantWorkoutQuery['getInstantWorkouts']>[number];

const POLL_MS = 1000;

/** A scheduled workout, which is asked for again and again while an uploaded run is on its way to it. */
export function useInstantWorkout(dayId: string) {
  const pending = usePendingActivitySelector(({ pendingActivity }) =>
    pendingActivity?.workoutId === dayId ? pendingActivity : undefined,
  );
  const setPendingActivity = usePendingActivitySelector((uploads) => uploads.setPendingActivity);
  const doneHere = useWorkoutsDoneHere();
  const isUnsent = useWorkoutsUnsentHere().includes(dayId);
  const isUploaded = pending?.status === PendingActivityStatus.SUCCESS;
  const isAwaited = usePatience(isUploaded ? pending.activityId : undefined);

  const { data, previousData, loading, refetch } = useGetFullInstantWorkoutQuery({
    variables: { input: { workoutId: dayId } },
    pollInterval: isAwaited ? POLL_MS : 0,
  });
  const known = data ?? previousData;
  const workout = withDoneHere(known?.getInstantWorkouts ?? [], doneHere).find(({ id }) => id === dayId);

  // Forgetting what was awaited ends the polling.
  const hasArrived = !!pending && !!workout?.linkedActivitiesV2?.some(({ id }) => id === pending.activityId);
  const forgetPending = useEffectEvent(() => setPendingActivity(null));
  useEffect(() => {
    if (hasArrived) forgetPending();
  }, [hasArrived]);

  // What has failed waits on the phone, until the server has it or the runner deletes it.
  const isUnderWay = pending && pending.status !== PendingActivityStatus.FAILURE;
  const failure = isUnsent ? PendingActivityStatus.FAILURE : undefined;
  return {
    workout,
    /** Deleted, maybe on another device. */
    isGone: !!data && !workout,
    uom: known?.userProfile?.unitOfMeasurementV2 ?? getDefaultUom(),
    /** Of a run that has been saved for the workout, and that the server doesn't list on it yet. */
    uploadStatus: hasArrived || (isUploaded && !isAwaited) ? undefined : isUnderWay ? pending.status : failure,
    loading,
    refetch,
  };
}
