import { useState } from 'react';

import { useAppClient } from '@/api';
import { tellIfGone } from '@/running/recording/finishedWorkout';
import type { RecordedActivity } from '@/running/recording/model';
import { afterUpload } from '@/running/recording/upload';
import { untilArrived, useCompleteWorkout } from '@/running/recording/useCompleteWorkout';
import { keepCorrections, sendKeptChanges } from '@/running/workout/keptChanges';
import { isActivityInProgress } from '@/services/recordingStatus';

import { leaveFinishedRun } from './leaveRecorder';

interface Recorder {
  save(syncStrava: boolean, userId: string | null | undefined): Promise<void>;
  updateActivity(changes: { workoutId: string }): void;
}

interface SaveOptions {
  userId: string | null | undefined;
  syncStrava: boolean;
  /** Must not fail. */
  exportToAppleHealth(): Promise<unknown>;
  onSaved?(): void;
}

/** Ticks the workout off, exports and uploads the run, and leaves the recorder. */
export function useSaveRun(navigation: Parameters<typeof leaveFinishedRun>[0], { save, updateActivity }: Recorder) {
  const client = useAppClient();
  const { completeWorkout, catchUp } = useCompleteWorkout();
  const [isSaving, setIsSaving] = useState(false);

  async function saveRun(run: RecordedActivity, { userId, syncStrava, exportToAppleHealth, onSaved }: SaveOptions) {
    const sendCorrections = () =>
      untilArrived(client, run.id)
        .catch(() => {})
        .then(() => sendKeptChanges(client));
    setIsSaving(true);
    const isCorrected = keepCorrections(run);
    const workoutId = await completeWorkout(run);
    if (workoutId !== undefined) updateActivity({ workoutId });
    await exportToAppleHealth();
    await save(syncStrava, userId);
    void afterUpload(run.id, () => catchUp(run, workoutId));
    if (isCorrected) void afterUpload(run.id, sendCorrections);
    onSaved?.();
    // A run that could be neither uploaded nor backed up stays here for another try.
    if (isActivityInProgress()) return setIsSaving(false);
    tellIfGone(run.workoutId, workoutId);
    leaveFinishedRun(navigation, workoutId ?? run.workoutId, run.id);
  }

  return { isSaving, saveRun };
}
