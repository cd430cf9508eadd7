import type { KindName, Waiting } from '../outbox';
import {
  deleteFromMkkvStorage,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  setObjectToMkkvStorage,
} from './accessors';
import type { StoredHealthWorkout, StoredPhoneWorkout } from './forms';
import {
  APPLE_HEALTH_FOUND,
  APPLE_HEALTH_WORKOUTS,
  BACKUP_OWNERS,
  RECORD_ACTIVITY,
  RECORD_WORKOUTS,
  TOO_LARGE_WORKOUTS,
  USER_ID,
} from './keys';
import { hasId } from './shapes';

/** A run that waits for its upload. */
export type BackedUpWorkout = StoredPhoneWorkout | StoredHealthWorkout;

const SETTINGS: KindName[] = ['units', 'workoutSettings', 'recordSettings'];

const LISTS = [RECORD_WORKOUTS, APPLE_HEALTH_WORKOUTS] as const;
type BackupList = (typeof LISTS)[number];

const listOf = (entry: BackedUpWorkout): BackupList => ('summary' in entry ? RECORD_WORKOUTS : APPLE_HEALTH_WORKOUTS);

const readList = (list: BackupList): BackedUpWorkout[] => getObjectFromMkkvStorage(list)?.filter(hasId) ?? [];
const writeList = (list: BackupList, entries: BackedUpWorkout[]) => setObjectToMkkvStorage(list, entries as never);
const owners = () => getObjectFromMkkvStorage(BACKUP_OWNERS) ?? {};

/**
 * Backups outlive a sign-out, so each remembers whose it is: the next runner on this phone must neither see nor
 * upload it. Those from before owners were kept count as the current runner's.
 */
function isMine({ id }: BackedUpWorkout, owned = owners()): boolean {
  const owner = owned[id];
  return !owner || owner === getStringFromMkkvStorage(USER_ID);
}

function forgetOwners(ids: readonly string[]) {
  const owned = owners();
  const kept = Object.entries(owned).filter(([id]) => !ids.includes(id));
  if (kept.length < Object.keys(owned).length) setObjectToMkkvStorage(BACKUP_OWNERS, Object.fromEntries(kept));
}

function findAndReplaceWorkoutsInMkkvStorage(
  list: BackupList,
  entry: BackedUpWorkout,
  runner = getStringFromMkkvStorage(USER_ID),
) {
  const entries = readList(list);
  const place = entries.findIndex(({ id }) => id === entry.id);
  if (place < 0) entries.push(entry);
  else entries[place] = entry;
  writeList(list, entries);

  const owned = owners();
  if (runner && !owned[entry.id]) setObjectToMkkvStorage(BACKUP_OWNERS, { ...owned, [entry.id]: runner });
}

/** It is the signed-in runner's, unless another is named. */
export const setPhoneWorkoutToMkkvStorage = (activity: StoredPhoneWorkout, owner?: string): void =>
  findAndReplaceWorkoutsInMkkvStorage(RECORD_WORKOUTS, activity, owner);

export const setAppleHealthWorkoutToMkkvStorage = (workout: StoredHealthWorkout, owner?: string): void =>
  findAndReplaceWorkoutsInMkkvStorage(APPLE_HEALTH_WORKOUTS, workout, owner);

/** The signed-in runner's backups, phone recordings first. */
export function getWorkoutsFromMkkvStorage(): BackedUpWorkout[] {
  const owned = owners();
  return LISTS.flatMap(readList).filter((entry) => isMine(entry, owned));
}

export const getWorkoutIdsFromMmkvStorage = (): string[] => getWorkoutsFromMkkvStorage().map(({ id }) => id);

/** Something that the signed-in runner has trained, corrected or noted is only on this phone. */
export function isTrainingUnsent(): boolean {
  const runner = getStringFromMkkvStorage(USER_ID);
  const changes = getObjectFromMkkvStorage('OUTBOX') ?? [];
  const isTheirs = ({ owner, kind }: Waiting) => owner === runner && !SETTINGS.includes(kind);
  return getWorkoutsFromMkkvStorage().length > 0 || changes.some(isTheirs);
}

export const checkPhoneWorkoutIsBackedUp = (id: string): boolean =>
  readList(RECORD_WORKOUTS).some((entry) => entry.id === id);

export const isWorkoutTooLarge = (id: string): boolean => !!getObjectFromMkkvStorage(TOO_LARGE_WORKOUTS)?.includes(id);

/** Notes that the server refused it for its size. Notes on backups that have gone since are dropped on the way. */
export function markWorkoutTooLarge(id: string): void {
  const others = LISTS.flatMap(readList).filter((entry) => entry.id !== id && isWorkoutTooLarge(entry.id));
  setObjectToMkkvStorage(TOO_LARGE_WORKOUTS, [...others.map((entry) => entry.id), id]);
}

/** Whoever knows the id may delete it: an upload can end after its runner signed out. */
export function deleteWorkoutFromMkkvStorage(id: string): void {
  for (const list of LISTS) {
    const entries = readList(list);
    if (entries.length)
      writeList(
        list,
        entries.filter((entry) => entry.id !== id),
      );
  }
  forgetOwners([id]);
}

/** Puts these entries in place of all that the signed-in runner has backed up. */
export function overrideWorkoutsInMkkvStorage(entries: readonly BackedUpWorkout[]): void {
  const dropped = getWorkoutIdsFromMmkvStorage().filter((id) => !entries.some((entry) => entry.id === id));
  const others = (list: BackupList) => readList(list).filter((entry) => !isMine(entry));
  for (const list of LISTS) writeList(list, [...others(list), ...entries.filter((entry) => listOf(entry) === list)]);
  forgetOwners(dropped);
}

/** Deletes all that the signed-in runner has backed up, or that still waits in the health store for them. */
export function clearWorkoutsFromMkkvStorage(): void {
  overrideWorkoutsInMkkvStorage([]);
  for (const list of LISTS) if (!readList(list).length) deleteFromMkkvStorage(list);
  const found = getObjectFromMkkvStorage(APPLE_HEALTH_FOUND) ?? [];
  const others = found.filter(({ owner }) => owner !== getStringFromMkkvStorage(USER_ID));
  if (others.length < found.length) setObjectToMkkvStorage(APPLE_HEALTH_FOUND, others);
}

/** The recording still in progress, which is no backup yet. */
export const getLiveActivityIdFromMkkvStorage = (): string | null =>
  getObjectFromMkkvStorage(RECORD_ACTIVITY)?.id ?? null;
