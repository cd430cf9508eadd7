import { useSyncExternalStore } from 'react';

import { GetRecordActivityUserInfoDocument, useAppClient } from '@/api';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import type { RecordedActivity } from '@/running/recording/model';
import { useCompleteWorkout } from '@/running/recording/useCompleteWorkout';
import { useAnalytics } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';
import { deleteWorkoutFromMkkvStorage, overrideWorkoutsInMkkvStorage } from '@/services/store';

import { useUnsyncedWorkoutList } from './unsyncedWorkouts';
import { onPassState, type PassOptions, readPassState, runUploadPass } from './uploadPass';

const deleteAllUnsyncedWorkouts = () => overrideWorkoutsInMkkvStorage([]);

/** The signed-in runner's workouts that wait on this phone, and the app's one pass that uploads them. */
export function useUnsyncedWorkouts() {
  const client = useAppClient();
  const { track } = useAnalytics();
  const getAuthToken = useAuthSelector((auth) => auth.getIdToken);
  const { catchUp } = useCompleteWorkout();
  const setPendingActivity = usePendingActivitySelector((state) => state.setPendingActivity);
  const unsyncedWorkouts = useUnsyncedWorkoutList();
  const { isSyncing, delivered } = useSyncExternalStore(onPassState, readPassState);

  const getUserId = async () =>
    (await client.query({ query: GetRecordActivityUserInfoDocument })).data?.userProfile?.id;

  /** Its workout and the history wait for the run saved last, as if it had got through at once. */
  function arrive(run: RecordedActivity) {
    setPendingActivity((last) => (last?.activityId === run.id ? { ...last, status: 'success' } : last));
    return catchUp(run);
  }

  return {
    unsyncedWorkouts,
    isSyncing,
    delivered,
    uploadUnsyncedWorkouts: (options?: PassOptions) =>
      runUploadPass({ getUserId, getAuthToken, track, completeWorkout: arrive }, options),
    deleteUnsyncedWorkout: deleteWorkoutFromMkkvStorage,
    deleteAllUnsyncedWorkouts,
  };
}
