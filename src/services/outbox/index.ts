import type { AppClient } from '@/api';
import type { AppCache, ChangedObject } from '@/api/cache';
import { clock } from '@/platform/clock';
import { network } from '@/platform/network';

import { appState } from '../appState';
import { attempt, guarded } from '../guarded';
import { logger } from '../logger';
import { poll } from '../poll';
import { getObjectFromMkkvStorage, getStringFromMkkvStorage, setObjectToMkkvStorage, USER_ID } from '../store';
import { sessionEnd, signInAgain } from '../unsavedWork';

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
  /** Of its last change. */
  since: number;
  /** It waited already when that one joined it. */
  isJoined?: boolean;
  /** Its runner has gone on without an answer. */
  isLate?: boolean;
}

export interface Kind<Payload extends object = object, Answer = unknown> {
  name: KindName;
  /**
   * A try may get through without an answer: what the next one has to know is noted by `amend`. That fails once the runner
   * has left, or the rest would go into somebody else's account.
   */
  send(client: AppClient, payload: Payload, amend: (changes: Partial<Payload>) => void): Promise<Answer>;
  /** Without it, the later change takes the place of the earlier one. */
  join?(earlier: Payload, later: Payload): Payload;
  /** What it changes of the cache's objects. */
  show?(payload: Payload): readonly ChangedObject[];
  /**
   * Whether it is given up after this failure: the server has named a reason for which it will never take it, or its
   * runner `isThere`, still has it on the screen and reads of the failure.
   */
  isRefused(
    error: unknown,
    waiting: Waiting<Payload> & { isThere: boolean; client: AppClient },
  ): boolean | Promise<boolean>;
  /** To a runner who isn't at it any more: their words. */
  tellRefused?(payload: Payload): void;
  /** Its runner is still at one, and may yet discard it: only their screen sends it. */
  isHeld?(): boolean;
}

/** A screen lets go of its change after this, and it is sent later. */
const PATIENCE_MS = 10_000;
const FIRST_PAUSE_MS = 10_000;
const LONGEST_PAUSE_MS = 600_000;

const runner = () => getStringFromMkkvStorage(USER_ID);
const all = () => getObjectFromMkkvStorage('OUTBOX') ?? [];

const isSame = (one: Pick<Waiting, 'kind' | 'about' | 'owner'>) => (other: Waiting) =>
  other.kind === one.kind && other.about === one.about && other.owner === one.owner;

const find = <Payload extends object>(entry: Pick<Waiting<Payload>, 'kind' | 'about' | 'owner'>) =>
  all().find(isSame(entry)) as Waiting<Payload> | undefined;

/** In its place, or behind the others. */
function put(entry: Waiting) {
  const entries = all();
  const place = entries.findIndex(isSame(entry));
  if (place < 0) entries.push(entry);
  else entries[place] = entry;
  setObjectToMkkvStorage('OUTBOX', entries);
  return entry;
}

/** As it waits now, unless a later change has joined it. */
function latest(entry: Waiting) {
  const now = find(entry);
  return now && now.since <= entry.since ? now : undefined;
}

function removeWhere(isMeant: (entry: Waiting) => boolean): void {
  const others = all().filter((entry) => !isMeant(entry));
  attempt('Removing changes', () => setObjectToMkkvStorage('OUTBOX', others));
}

/** Answers whether it waited still. */
function remove(entry: Waiting): boolean {
  if (!latest(entry)) return false;
  removeWhere(isSame(entry));
  return true;
}

/** The signed-in runner's, oldest first. */
export const waiting = (...kinds: KindName[]): Waiting[] =>
  all().filter(({ kind, owner }) => owner === runner() && (!kinds.length || kinds.includes(kind)));

/** Over all that the server says. */
export const shownChanges = (): ChangedObject[] => waiting().flatMap(({ shown }) => shown ?? []);

function join<Payload extends object>(kind: Kind<Payload>, about: string, later: Payload): Waiting<Payload> {
  const place = { kind: kind.name, about, owner: runner() };
  const earlier = find<Payload>(place);
  const payload = earlier && kind.join ? kind.join(earlier.payload, later) : later;
  // The phone's clock may have been put back.
  const since = Math.max(clock.now(), (earlier?.since ?? 0) + 1);
  return { ...place, payload, shown: kind.show?.(payload), since, isJoined: !!earlier };
}

/** Keeps it on this phone. It is sent with the next that wait. */
export function keep<Payload extends object>(kind: Kind<Payload>, about: string, payload: Payload): void {
  put(join(kind, about, payload));
}

/** Its runner has given up what these changes are about. */
export const drop = (about: string): void => removeWhere((entry) => entry.about === about && entry.owner === runner());

/** Their account is gone. */
export const dropAllOf = (owner: string | undefined): void => removeWhere((entry) => entry.owner === owner);

/** Its runner goes on without an answer. Answers whether it waits still. */
function letGo(entry: Waiting): boolean {
  const now = latest(entry);
  if (now && !now.isLate) attempt('Noting a delay', () => put({ ...now, isLate: true }));
  return !!now;
}

/** At screens that wait for the server: their runners read of a refusal there. */
const awaited = new Set<Waiting>();

/** By what is sent: two answers about one thing could cross. */
const lines = new Map<string, Promise<unknown>>();

/** Answers nothing if it waits still. Fails if it was refused, and its runner reads of that. */
function send<Payload extends object, Answer>(
  client: AppClient,
  kind: Kind<Payload, Answer>,
  entry: Waiting<Payload>,
  isKept = true,
): Promise<Answer | undefined> {
  const line = `${entry.owner} ${entry.kind} ${entry.about}`;
  const former = lines.get(line) as Promise<Answer | undefined> | undefined;

  const amend = (changes: Partial<Payload>) => {
    const kept = find<Payload>(entry);
    const payload = kept && { ...kept.payload, ...changes };
    if (payload) attempt('Noting a try', () => put({ ...kept, payload, shown: kind.show?.(payload) }));
    if (entry.owner !== runner()) throw new Error('Its runner has left');
  };

  async function sendNow() {
    await former?.catch(() => {});
    const now = isKept ? find<Payload>(entry) : entry;
    // It has gone with the former one, or its runner has left.
    if (!now || now.owner !== runner()) return former;
    try {
      const answer = await kind.send(client, now.payload, amend);
      remove(now);
      return answer;
    } catch (error) {
      logger.info('A change was not sent', error);
      if (!isKept) throw error;
      const isAwaited = () => [...awaited].some((one) => isSame(now)(one) && one.since <= now.since);
      const isRefused = await guarded('Judging a failure', PATIENCE_MS, () =>
        kind.isRefused(error, { ...now, ...find<Payload>(now), isThere: isAwaited() && !now.isJoined, client }),
      );
      // What has joined it since has a turn of its own.
      if (!isRefused || sessionEnd.leave || now.owner !== runner() || !remove(now)) return undefined;
      if (isAwaited()) throw error;
      kind.tellRefused?.(now.payload);
      return undefined;
    }
  }

  const sent = sendNow();
  lines.set(line, sent);
  void sent.catch(() => {}).then(() => lines.get(line) === sent && lines.delete(line));
  return sent;
}

/**
 * Keeps a change on this phone until the server has it, and answers what the server said; nothing if it is sent later.
 * Fails if the server refuses it: then its runner still has it on the screen.
 */
export async function add<Payload extends object, Answer>(
  client: AppClient,
  kind: Kind<Payload, Answer>,
  about: string,
  payload: Payload,
): Promise<Answer | undefined> {
  const cache = client.cache as AppCache;
  const entry = join(kind, about, payload);
  const isKept = !!attempt('Keeping a change', () => put(entry));
  const former = cache.change(entry.shown ?? []);
  awaited.add(entry);
  try {
    const sent = send(client, kind, entry, isKept);
    const patience = new Promise<undefined>((resolve) => clock.setTimeout(() => resolve(undefined), PATIENCE_MS));
    // A full phone is all the more reason to send it, and its runner has to stay for that.
    const answer = await (isKept ? Promise.race([sent, patience]) : sent);
    if (!letGo(entry)) return answer;
    trySoon();
    // The screen goes with the session, and has nothing to say any more.
    return signInAgain() ? new Promise(() => {}) : undefined;
  } catch (error) {
    cache.complete(former);
    throw error;
  } finally {
    awaited.delete(entry);
  }
}

export type Kinds = Record<KindName, () => Promise<Kind>>;

let pass = async () => {};
let trySoon = () => {};

/** Sends all that waits. Never fails. */
export const flush = (): Promise<void> => pass();

/**
 * Sends what waits: at once, with every signal, return and sign-in, and in growing pauses while the app is in front. Until
 * the returned function is called.
 */
export function start(client: AppClient, kinds: Kinds): () => void {
  let passing: Promise<void> | undefined;
  let stopTrying = () => {};

  async function sendAll() {
    for (const entry of waiting()) {
      try {
        const kind = await kinds[entry.kind]();
        if (kind.isHeld?.()) continue;
        await send(client, kind, entry);
        letGo(entry);
      } catch (error) {
        logger.info('A change was refused, or is of a later version', error);
      }
    }
  }

  pass = () =>
    (passing ??= sendAll().finally(() => {
      passing = undefined;
    }));
  trySoon = () => {
    stopTrying();
    async function tryAgain() {
      if (!waiting().length) stopTrying();
      else if (appState.current() === 'active') await pass();
    }
    stopTrying = poll(tryAgain, (count) => Math.min(FIRST_PAUSE_MS * 2 ** count, LONGEST_PAUSE_MS));
  };

  const begin = () => {
    trySoon();
    void pass();
  };
  begin();
  const stops = [
    network.onChange((state) => state !== 'offline' && begin()),
    appState.subscribe(({ state }) => state === 'active' && begin()),
  ];
  return () => {
    stops.forEach((stop) => stop());
    stopTrying();
    trySoon = () => {};
  };
}
