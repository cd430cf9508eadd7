import { useEffect } from 'react';

import { useAppClient } from '@/api';
import type { AppCache } from '@/api/cache';
import { useKeptPendingActivity } from '@/record/useKeptPendingActivity';
import { useWorkoutsDoneHere, watchListed } from '@/running/saving/unsyncedWorkouts';

/**
 * Lets the plan show what only this phone knows to be done, and the phone hear which of its workouts the server lists,
 * also after a restart. Not a hook, so that the navigator isn't drawn anew.
 */
export function WorkoutsDoneHere() {
  const cache = useAppClient().cache as AppCache;
  const workoutIds = useWorkoutsDoneHere();
  useEffect(() => cache.showAsDone(workoutIds), [cache, workoutIds]);
  useEffect(() => watchListed(cache), [cache]);
  useKeptPendingActivity();
  return null;
}
