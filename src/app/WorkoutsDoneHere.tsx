import { useEffect } from 'react';

import { useAppClient } from '@/api';
import type { AppCache } from '@/api/cache';
import { useWorkoutsDoneHere } from '@/running/saving/unsyncedWorkouts';

/** Lets the plan show what only this phone knows to be done. Not a hook, so that the navigator isn't drawn anew. */
export function WorkoutsDoneHere() {
  const { cache } = useAppClient();
  const workoutIds = useWorkoutsDoneHere();
  useEffect(() => (cache as AppCache).showAsDone(workoutIds), [cache, workoutIds]);
  return null;
}
