import type { ChangedObject } from '@/api/cache';

import { attempt } from '../guarded';
import { getObjectFromMkkvStorage, getStringFromMkkvStorage, setObjectToMkkvStorage, USER_ID } from '../store';

export type KindName =
  | 'units'
  | 'workoutSettings'
  | 'recordSettings'
  | 'activityEdit'
  | 'workoutNote'
  | 'exerciseNote'
  | 'entry'
  | 'session';

/** What a runner has made or changed, until the server has it. */
export interface Waiting<Payload extends object = object> {
  kind: KindName;
  /** Of the changes of one thing, one waits. */
  about: string;
  owner?: string;
  payload: Payload;
  /** How screens show it from the start, also after a restart. */
  shown?: readonly ChangedObject[];
  /** What they showed before it, for when it is given up. */
  former?: readonly ChangedObject[];
  /** Of its last change. */
  since: number;
  /** It waited already when that one joined it. */
  isJoined?: boolean;
  /** Its runner has gone on without an answer. */
  isLate?: boolean;
  /** When the server first refused it. */
  refusedAt?: number;
}

// The app's start needs what stands here. The code that sends it comes later.

export const runner = () => getStringFromMkkvStorage(USER_ID);
const all = () => getObjectFromMkkvStorage('OUTBOX') ?? [];

export const isSame = (one: Pick<Waiting, 'kind' | 'about' | 'owner'>) => (other: Waiting) =>
  other.kind === one.kind && other.about === one.about && other.owner === one.owner;

export const find = <Payload extends object>(entry: Pick<Waiting<Payload>, 'kind' | 'about' | 'owner'>) =>
  all().find(isSame(entry)) as Waiting<Payload> | undefined;

/** In its place, or behind the others. */
export function put(entry: Waiting) {
  const entries = all();
  const place = entries.findIndex(isSame(entry));
  if (place < 0) entries.push(entry);
  else entries[place] = entry;
  setObjectToMkkvStorage('OUTBOX', entries);
  return entry;
}

/** The signed-in runner's, oldest first. */
export const waiting = (...kinds: KindName[]): Waiting[] =>
  all().filter(({ kind, owner }) => owner === runner() && (!kinds.length || kinds.includes(kind)));

/** Over all that the server says. */
export const shownChanges = (): ChangedObject[] => waiting().flatMap(({ shown }) => shown ?? []);

export function removeWhere(isMeant: (entry: Waiting) => boolean): void {
  const others = all().filter((entry) => !isMeant(entry));
  attempt('Removing changes', () => setObjectToMkkvStorage('OUTBOX', others));
}

/** Its runner has given up what these changes are about. */
export const drop = (about: string): void => removeWhere((entry) => entry.about === about && entry.owner === runner());
