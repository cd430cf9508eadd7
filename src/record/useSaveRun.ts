import { useState } from 'react';

import { activityEdit } from '@/running/activity/activityEdit';
import { tellIfGone } from '@/running/recording/finishedWorkout';
import type { RecordedActivity } from '@/running/recording/model';
import { afterUpload } from '@/running/recording/upload';
import { useCompleteWorkout } from '@/running/recording/useCompleteWorkout';
import { attempt } from '@/services/guarded';
import { flush, keep } from '@/services/outbox';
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

/** An earlier Save may have got through without an answer, and the server keeps a run as it came first. */
const keepCorrections = ({ id, name, description, privateNote }: RecordedActivity) =>
  attempt('Keeping corrections', () => keep(activityEdit, id, { id, name, description, privateNote }));

/** Ticks the workout off, exports and uploads the run, and leaves the recorder. */
export function useSaveRun(navigation: Parameters<typeof leaveFinishedRun>[0], { save, updateActivity }: Recorder) {
  const { completeWorkout, catchUp } = useCompleteWorkout();
  const [isSaving, setIsSaving] = useState(false);

  async function saveRun(run: RecordedActivity, { userId, syncStrava, exportToAppleHealth, onSaved }: SaveOptions) {
    setIsSaving(true);
    if (run.syncStrava !== undefined) keepCorrections(run);
    const workoutId = await completeWorkout(run);
    if (workoutId !== undefined) updateActivity({ workoutId });
    await exportToAppleHealth();
    await save(syncStrava, userId);
    void afterUpload(run.id, () => catchUp(run, workoutId));
    void flush();
    onSaved?.();
    // A run that could be neither uploaded nor backed up stays here for another try.
    if (isActivityInProgress()) return setIsSaving(false);
    tellIfGone(run.workoutId, workoutId);
    leaveFinishedRun(navigation, workoutId ?? run.workoutId, run.id);
  }

  return { isSaving, saveRun };
}
