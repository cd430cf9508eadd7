import { useSyncExternalStore } from 'react';

import type { RecordType } from '@/api/enums';
import { createListeners } from '@/platform/listeners';
import { logger } from '@/services/logger';
import {
  APPLE_HEALTH_WORKOUTS,
  type BackedUpWorkout,
  BACKUP_OWNERS,
  FINISHED_SESSIONS,
  getWorkoutsFromMkkvStorage,
  MkkvStorage,
  RECORD_WORKOUTS,
  USER_ID,
} from '@/services/store';

import { useRunToSave } from './runToSave';

/** All that is shown of a workout that waits for its upload. */
export interface UnsyncedWorkout {
  id: string;
  name?: string;
  recordType?: RecordType;
  start?: number | string;
  /** The planned or one-off workout that it was done for. */
  workoutId?: string;
}

const LISTS: string[] = [RECORD_WORKOUTS, FINISHED_SESSIONS, APPLE_HEALTH_WORKOUTS];
/** They decide whose backups count. */
const OWNERSHIP: string[] = [BACKUP_OWNERS, USER_ID];

function outline(entry: BackedUpWorkout): UnsyncedWorkout {
  if ('input' in entry) {
    const { id, input } = entry;
    const { name, createdOn: start, workoutId } = input;
    return { id, name: name ?? undefined, recordType: 'PHONE', start, workoutId: workoutId ?? undefined };
  }
  const { id, name, recordType } = entry;
  if (!('summary' in entry)) return { id, name, recordType, start: entry.startTimestamp };
  return { id, name, recordType, start: entry.summary?.startTimestamp, workoutId: entry.workoutId };
}

/** A stored run can be megabytes of text: the lists are parsed once after a change, for all readers. */
let outlines: UnsyncedWorkout[] | undefined;
const readers = createListeners();

MkkvStorage.onChange((key) => {
  if (LISTS.includes(key)) logger.debug('Unsynced workouts in Mkkv storage updated.');
  else if (!OWNERSHIP.includes(key)) return;
  outlines = undefined;
  readers.tell();
});

/** The signed-in runner's, phone recordings first. */
export const readUnsyncedWorkouts = (): readonly UnsyncedWorkout[] =>
  (outlines ??= getWorkoutsFromMkkvStorage().map(outline));

export const useUnsyncedWorkoutList = () => useSyncExternalStore(readers.add, readUnsyncedWorkouts);

/** The workouts that are done, as only this phone knows. A run that waits for Save may yet be discarded. */
export function useWorkoutsDoneHere(): readonly string[] {
  const runToSave = useRunToSave();
  return useUnsyncedWorkoutList().flatMap(({ id, workoutId }) => (workoutId && id !== runToSave ? [workoutId] : []));
}

/** For what doesn't come from `usePlan`, which shows them so by itself. */
export const withDoneHere = <Workout extends { id: string }>(
  workouts: readonly Workout[],
  doneHere: readonly string[],
) => workouts.map((workout) => (doneHere.includes(workout.id) ? { ...workout, completed: true } : workout));
