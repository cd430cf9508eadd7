import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { type AppClient, useAppClient } from '@/api';
import { useAppleWatchSelector } from '@/connections/AppleWatchProvider';
import { clock } from '@/platform/clock';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import { PendingActivityStatus } from '@/running/recording/model';
import { hasArrived } from '@/running/recording/useCompleteWorkout';
import { useRunToSave } from '@/running/saving/runToSave';
import { useOnChange } from '@/services/hooks/useOnChange';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { AFTER_FOCUS_MS } from '@/services/hooks/useOnReturn';
import { logger } from '@/services/logger';
import { poll } from '@/services/poll';
import { useIsConnected } from '@/services/useIsConnected';
import { useIsSeen } from '@/ui/motion/useIsSeen';

import { describeError } from '../unsynced/uploadPass';
import { useUnsyncedWorkouts } from '../unsynced/useUnsyncedWorkouts';
import type { History } from './useHistory';

const ASK_EVERY_MS = 2500;
const QUICK_QUESTIONS = 5;
const SLOWDOWN = 1.5;

const pauseAfter = (count: number) => ASK_EVERY_MS * SLOWDOWN ** Math.max(0, count + 1 - QUICK_QUESTIONS);

type Activities = History['list']['activities'];

/** It may have been merged into another source's recording of the same run. */
const isListed = (activities: Activities, id: string) =>
  !!activities?.some((each) => each.id === id || each.duplicateActivitiesInfo?.some((other) => other.id === id));

/** A far smaller question than the list itself. */
const hasAnyArrived = (client: AppClient, ids: readonly string[]): Promise<boolean> =>
  Promise.all(ids.map((id) => hasArrived(client, id))).then(
    (answers) => answers.some(Boolean),
    () => false,
  );

/** Sees activities into the list: the run just saved, and the workouts that were kept on the phone. */
export function useArrivals(history: History) {
  const { uploadUnsyncedWorkouts, unsyncedWorkouts, isSyncing, delivered } = useUnsyncedWorkouts();
  const isImporting = useAppleWatchSelector((watch) => watch.syncingAppleFitness);
  const { showPendingActivity, uploadingId, hasFailed } = usePendingCheck(history);
  const isAwaited = useDeliveryCheck(history, delivered);

  const uploadKeptWorkouts = () =>
    void uploadUnsyncedWorkouts().catch((error: unknown) =>
      logger.error(`Failed to upload unsynced activities (ActivitiesHomeScreen): ${describeError(error)}`),
    );

  const isFocused = useIsFocused();
  const hasProfile = !!history.profile;
  const upload = useEffectEvent(uploadKeptWorkouts);
  useEffect(() => {
    // Not only under the runner's eyes: their plan waits for it too. A phone that was put away has ended the last upload.
    const timer = clock.setTimeout(() => upload(), AFTER_FOCUS_MS);
    return () => clock.clearTimeout(timer);
  }, [isFocused, hasProfile, hasFailed]);
  useOnReconnect(uploadKeptWorkouts);
  // On a weak signal the phone was never offline.
  useOnForeground({ onForeground: uploadKeptWorkouts });

  // A run is backed up while it waits for Save or is being sent, which is no failure.
  const runToSave = useRunToSave();
  const anyUnsyncedWorkouts = unsyncedWorkouts.filter(({ id }) => id !== uploadingId && id !== runToSave).length;
  const awaitsSave = !!runToSave && runToSave !== uploadingId;
  const anyWorkoutsSyncing = isSyncing || isImporting || isAwaited;
  const showsCard = awaitsSave || showPendingActivity || anyWorkoutsSyncing || anyUnsyncedWorkouts > 0;
  return {
    showPendingActivity,
    unsyncedCard: showsCard ? { anyWorkoutsSyncing, anyUnsyncedWorkouts, awaitsSave } : undefined,
    uploadKeptWorkouts,
  };
}

/** Announces the run saved last until the server lists it. */
function usePendingCheck({ list, refetchList, refetchSummaries, clearDateFilters }: History) {
  const client = useAppClient();
  const pending = usePendingActivitySelector((state) => state.pendingActivity);
  const setPendingActivity = usePendingActivitySelector((state) => state.setPendingActivity);
  const isFocused = useIsFocused();
  const isFound = !!pending && isListed(list.activities, pending.activityId);
  const isUploading = pending?.status === PendingActivityStatus.STARTED;
  const isUploaded = pending?.status === PendingActivityStatus.SUCCESS;
  const hasFailed = pending?.status === PendingActivityStatus.FAILURE;

  const check = useEffectEvent(() => {
    if (!pending) return;
    // It would arrive outside the chosen dates.
    if (!hasFailed) clearDateFilters();
    if (isFound) {
      logger.info('Activities Tab - pending activity found');
      if (isFocused) {
        setPendingActivity(null);
        logger.info('Activities Tab Focused - pending activity can be removed');
      }
      void refetchSummaries();
    } else if (isUploaded && !list.loading) {
      void refetchList();
      logger.info('Activities Tab - refetching activities to check for pending activity');
    }
  });
  useEffect(() => check(), [pending, isFound, isFocused]);
  const awaited = isUploaded && !isFound ? pending : undefined;
  useAsking(awaited, async () => {
    if (awaited && (await hasAnyArrived(client, [awaited.activityId]))) await refetchList();
  });

  return {
    showPendingActivity: (isUploading || isUploaded) && !isFound,
    uploadingId: isUploading ? pending.activityId : undefined,
    hasFailed,
  };
}

/**
 * Waits for what an upload pass has delivered, and says whether it does. An old workout may lie beyond the first page: the
 * totals tell of it.
 */
function useDeliveryCheck({ list, refetchList, refetchSummaries }: History, delivered: readonly string[]) {
  const client = useAppClient();
  const [settled, setSettled] = useState(delivered);
  if (delivered !== settled && delivered.every((id) => isListed(list.activities, id))) setSettled(delivered);
  useAsking(delivered === settled ? undefined : delivered, async (count) => {
    if (count === QUICK_QUESTIONS) setSettled(delivered);
    if (await hasAnyArrived(client, delivered)) await Promise.all([refetchList(), refetchSummaries()]);
  });
  useOnChange(settled, () => {
    void refetchSummaries();
    // Their workouts show them too.
    void client.refreshPlan();
  });
  return delivered !== settled;
}

/**
 * The server may take long over an upload: asks for each awaited thing until it isn't awaited any more, after a few times
 * ever more seldom. Rests while nobody sees the screen, or without a signal.
 */
function useAsking(awaited: object | undefined, ask: (count: number) => Promise<void>) {
  const isSeen = useIsSeen();
  const isConnected = useIsConnected();
  const isAsking = !!awaited && isSeen && isConnected;
  const onTurn = useEffectEvent(ask);
  useEffect(() => (isAsking ? poll((count) => onTurn(count), pauseAfter) : undefined), [awaited, isAsking]);
  // What was asked without a signal may have had no answer.
  useOnReconnect(() => isAsking && ask(0));
}
