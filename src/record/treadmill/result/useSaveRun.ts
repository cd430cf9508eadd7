import { useState } from 'react';

import { tellIfGone } from '@/running/recording/finishedWorkout';
import type { RecordedActivity } from '@/running/recording/model';
import { afterUpload } from '@/running/recording/upload';
import { useCompleteWorkout } from '@/running/recording/useCompleteWorkout';
import { isActivityInProgress } from '@/services/recordingStatus';

import { leaveFinishedRun } from '../../leaveRecorder';
import { useRecordTreadmillActivity } from '../../RecordTreadmillActivityProvider';

interface SaveOptions {
  userId: string | null | undefined;
  syncStrava: boolean;
  /** Must not fail. */
  exportToAppleHealth(): Promise<unknown>;
  onSaved?(): void;
}

/** Ticks the workout off, exports and uploads the run, and leaves the recorder. */
export function useSaveRun(navigation: Parameters<typeof leaveFinishedRun>[0]) {
  const save = useRecordTreadmillActivity((recorder) => recorder.save);
  const updateActivity = useRecordTreadmillActivity((recorder) => recorder.updateActivity);
  const { completeWorkout, catchUp } = useCompleteWorkout();
  const [isSaving, setIsSaving] = useState(false);

  async function saveRun(run: RecordedActivity, { userId, syncStrava, exportToAppleHealth, onSaved }: SaveOptions) {
    setIsSaving(true);
    const workoutId = await completeWorkout(run);
    if (workoutId !== undefined) updateActivity({ workoutId });
    await exportToAppleHealth();
    await save(syncStrava, userId);
    void afterUpload(run.id, () => catchUp(run, workoutId));
    onSaved?.();
    // A run that could be neither uploaded nor backed up stays here for another try.
    if (isActivityInProgress()) return setIsSaving(false);
    tellIfGone(run.workoutId, workoutId);
    leaveFinishedRun(navigation, workoutId ?? run.workoutId, run.id);
  }

  return { isSaving, saveRun };
}
