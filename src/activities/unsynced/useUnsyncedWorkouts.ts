import { useSyncExternalStore } from 'react';

import { GetRecordActivityUserInfoDocument, useAppClient } from '@/api';
import { usePendingActivitySelector } from '@/record/PendingActivityProvider';
import type { RecordedActivity } from '@/running/recording/model';
import { useCompleteWorkout } from '@/running/recording/useCompleteWorkout';
import { deleteUnsyncedWorkout, useUnsyncedWorkoutList } from '@/running/saving/unsyncedWorkouts';
import { useAnalytics } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';

import { onPassState, type PassOptions, readPassState, runUploadPass } from './uploadPass';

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

  function arrive(run: RecordedActivity) {
    // Its workout and the history wait for the run saved last, as if it had got through at once.
    setPendingActivity((last) => (last?.activityId === run.id ? { ...last, status: 'success' } : last));
    return catchUp(run);
  }

  return {
    unsyncedWorkouts,
    isSyncing,
    delivered,
    uploadUnsyncedWorkouts: (options?: PassOptions) =>
      runUploadPass({ getUserId, getAuthToken, track, completeWorkout: arrive }, options),
    deleteUnsyncedWorkout,
  };
}
