import { useEffect, useEffectEvent } from 'react';

import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import { PendingActivityStatus } from '@/running/recording/model';
import { useWorkoutsUnsentHere } from '@/running/saving/unsyncedWorkouts';
import { isActiveDay } from '@/running/workout/day';
import { usePatience } from '@/services/hooks/usePatience';
import { logger } from '@/services/logger';

import { cheer } from './cheer';
import { describeDay } from './describeDay';
import { usePlanDay } from './usePlanDay';

/** Reading a whole plan takes longer than drawing the day, and must not hold up its steps. */
const OPENING_MS = 1000;
const POLL_MS = 3000;
const POLL_AFTER_UPLOAD_MS = 1000;

/** Of a run or session that has been saved for the day, and that the server doesn't list on it yet. */
export type UploadState = 'pending' | 'failed';

interface OpenedDay {
  dayId: string;
  /** Set by whoever has just saved an activity for the day. */
  newActivityId?: string;
  /** That activity has come, and has been cheered. */
  onNewActivity(): void;
}

/** The day from the plan, which is asked for again and again while an activity is on its way to it. */
export function usePlannedDay({ dayId, newActivityId, onNewActivity }: OpenedDay) {
  const pending = usePendingActivitySelector(({ pendingActivity }) =>
    pendingActivity?.workoutId === dayId ? pendingActivity : undefined,
  );
  const setPendingActivity = usePendingActivitySelector((uploads) => uploads.setPendingActivity);
  const isUnsent = useWorkoutsUnsentHere().includes(dayId);
  const isUploaded = pending?.status === PendingActivityStatus.SUCCESS;
  const awaitedId = newActivityId ?? (isUploaded ? pending.activityId : undefined);

  // A slow upload may have used up all patience, so the server gets its own minute.
  const isPatient = usePatience(awaitedId && `${awaitedId} ${isUploaded}`);
  const interval = isUploaded ? POLL_AFTER_UPLOAD_MS : POLL_MS;
  const { data, week, day, loading, error, refetch } = usePlanDay(dayId, {
    pollInterval: isPatient ? interval : undefined,
    refreshDelay: OPENING_MS,
  });
  const described = data && week && day && describeDay(day, week, data);

  const linked = day && isActiveDay(day) ? day.linkedActivitiesV2 : undefined;
  const isListed = (activityId?: string) => !!linked?.some(({ id }) => id === activityId);

  // Forgetting what was awaited ends the polling.
  const arrive = useEffectEvent(() => {
    logger.info('Stop polling, newActivityId found');
    if (pending?.activityId === awaitedId) setPendingActivity(null);
    if (!newActivityId || !described) return;
    onNewActivity();
    cheer(described);
  });
  const hasArrived = isListed(awaitedId);
  useEffect(() => {
    if (hasArrived) arrive();
  }, [hasArrived]);

  useEffect(() => {
    if (isUploaded) logger.info('new pending activity - start polling');
  }, [isUploaded]);

  const isAwaited = pending && (!isUploaded || isPatient);
  const isOnItsWay = isAwaited && described && (isUploaded ? !isListed(pending.activityId) : isUnsent);
  // What has failed waits on the phone, until the server has it or the runner deletes it.
  const hasFailed = !pending || pending.status === PendingActivityStatus.FAILURE;
  const upload: UploadState | false | undefined = hasFailed ? isUnsent && 'failed' : isOnItsWay && 'pending';
  return {
    described,
    upload: upload || undefined,
    /** The server's plan has no such day (any more). */
    isGone: !!data && !week && !loading && !error,
    loading,
    refetch,
  };
}
