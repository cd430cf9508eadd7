import type { Reference } from '@apollo/client';
import { useSyncExternalStore } from 'react';

import type { AppCache } from '@/api/cache';
import type { RecordType } from '@/api/enums';
import { createListeners } from '@/platform/listeners';
import type { FinishedActivity } from '@/running/workout/finishedActivity';
import { logger } from '@/services/logger';
import { drop, type Waiting, waiting } from '@/services/outbox/waiting';
import {
  APPLE_HEALTH_WORKOUTS,
  type BackedUpWorkout,
  BACKUP_OWNERS,
  deleteWorkoutFromMkkvStorage,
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
  /** Of a session that the server has, and whose workout is still to be ticked off. */
  activityId?: string;
}

const DAYS = ['Day', 'DayStrength', 'DayMobility', 'DayPilates'];

const LISTS: string[] = [RECORD_WORKOUTS, APPLE_HEALTH_WORKOUTS];
/** They decide whose backups count. */
const OWNERSHIP: string[] = [BACKUP_OWNERS, USER_ID];

function outlineActivity({ kind, about: id, payload }: Waiting): UnsyncedWorkout {
  const { input, workout, activityId } = payload as FinishedActivity;
  const start = 'createdOn' in input ? input.createdOn : input.startTime;
  const recordType = kind === 'entry' ? 'MANUAL' : 'PHONE';
  return { id, name: input.name ?? undefined, recordType, start, workoutId: workout?.id, activityId };
}

function outline(entry: BackedUpWorkout): UnsyncedWorkout {
  const { id, name, recordType } = entry;
  if (!('summary' in entry)) return { id, name, recordType, start: entry.startTimestamp };
  return { id, name, recordType, start: entry.summary?.startTimestamp, workoutId: entry.workoutId };
}

/** A stored run can be megabytes of text: the lists are parsed once after a change, for all readers. */
let runs: UnsyncedWorkout[] | undefined;
let outlines: UnsyncedWorkout[] | undefined;
const readers = createListeners();

MkkvStorage.onChange((key) => {
  if (LISTS.includes(key)) logger.debug('Unsynced workouts in Mkkv storage updated.');
  else if (key !== 'OUTBOX' && !OWNERSHIP.includes(key)) return;
  if (key !== 'OUTBOX') runs = undefined;
  outlines = undefined;
  readers.tell();
});

/** The signed-in runner's, phone recordings first. */
export function readUnsyncedWorkouts(): readonly UnsyncedWorkout[] {
  const activities = () => waiting('session', 'entry').filter(({ isLate }) => isLate);
  runs ??= getWorkoutsFromMkkvStorage().map(outline);
  return (outlines ??= [...runs, ...activities().map(outlineActivity)]);
}

export function deleteUnsyncedWorkout(id: string): void {
  deleteWorkoutFromMkkvStorage(id);
  drop(id);
}

let server: Pick<AppCache, 'lookUpStored'> | undefined;

/** Until the returned function is called. */
export function watchListed(cache: AppCache): () => void {
  server = cache;
  readers.tell();
  return cache.onChange(readers.tell);
}

type Listable = Pick<UnsyncedWorkout, 'id' | 'activityId' | 'start' | 'workoutId'>;

/** The server gives a session's activity an id of its own. Nothing else began in the same millisecond. */
function isOnItsWorkout({ start, workoutId }: Omit<Listable, 'id'>): boolean {
  const days = DAYS.map((type) => server?.lookUpStored(`${type}:${workoutId}`));
  const linked = days.flatMap((day) => (day?.linkedActivitiesV2 as Reference[] | null | undefined) ?? []);
  return linked.some(({ __ref }) => server?.lookUpStored(__ref)?.createdOn === start);
}

/**
 * Whether the server has listed it, perhaps merged into another source's recording. Then only the answer to its upload
 * was lost: the next pass sends it again and forgets it, and until then nobody need hear of a failure.
 */
export const isListed = ({ id, activityId = id, ...session }: Listable): boolean =>
  ['Activity', 'DuplicateActivityInfo'].some((type) => server?.lookUpStored(`${type}:${activityId}`)) ||
  isOnItsWorkout(session);

let unsent: readonly UnsyncedWorkout[] = [];

function readUnsent() {
  const now = readUnsyncedWorkouts().filter((each) => !isListed(each));
  const isSame = now.length === unsent.length && now.every((each, index) => each === unsent[index]);
  return isSame ? unsent : (unsent = now);
}

/** Without those that the server lists. */
export const useUnsyncedWorkoutList = () => useSyncExternalStore(readers.add, readUnsent);

/** A run that waits for Save may yet be discarded. */
function useWorkoutsOf(kept: readonly UnsyncedWorkout[]): readonly string[] {
  const runToSave = useRunToSave();
  return kept.flatMap(({ id, workoutId }) => (workoutId && id !== runToSave ? [workoutId] : []));
}

/** The workouts that are done, as only this phone knows. */
export const useWorkoutsDoneHere = () => useWorkoutsOf(useSyncExternalStore(readers.add, readUnsyncedWorkouts));

/** Those of them whose run or session the server doesn't list. */
export const useWorkoutsUnsentHere = () => useWorkoutsOf(useUnsyncedWorkoutList());

/** For what doesn't come from `usePlan`, which shows them so by itself. */
export const withDoneHere = <Workout extends { id: string }>(
  workouts: readonly Workout[],
  doneHere: readonly string[],
) => workouts.map((workout) => (doneHere.includes(workout.id) ? { ...workout, completed: true } : workout));
