import type { AppClient } from '@/api';
import type { AppCache, ChangedObject } from '@/api/cache';
import { clock } from '@/platform/clock';
import { network } from '@/platform/network';
import { withinTime } from '@/platform/patience';

import { appState } from '../appState';
import { attempt } from '../guarded';
import { logger } from '../logger';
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
  since: number;
  /** How many have joined it. */
  changes: number;
  /** Its runner has gone on without an answer. */
  isLate?: boolean;
}

export interface Kind<Payload extends object = object, Answer = unknown> {
  name: KindName;
  /** A try may get through without an answer: what the next one has to know is noted by `amend`. */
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
  tellRefused?(client: AppClient, payload: Payload): void;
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
}

/** Unless something has joined it since. */
function remove(entry: Waiting) {
  if (find(entry)?.changes !== entry.changes) return;
  const others = all().filter((other) => !isSame(entry)(other));
  setObjectToMkkvStorage('OUTBOX', others);
}

/** The signed-in runner's, oldest first. */
export const waiting = (...kinds: KindName[]): Waiting[] =>
  all().filter(({ kind, owner }) => owner === runner() && (!kinds.length || kinds.includes(kind)));

/** Over all that the server says. */
export const shownChanges = (): ChangedObject[] => waiting().flatMap(({ shown }) => shown ?? []);

/** Keeps it on this phone. It is sent with the next that wait, unless its kind holds it back. */
export function keep<Payload extends object>(kind: Kind<Payload>, about: string, later: Payload): Waiting<Payload> {
  const place = { kind: kind.name, about, owner: runner() };
  const earlier = find<Payload>(place);
  const payload = earlier && kind.join ? kind.join(earlier.payload, later) : later;
  const changes = (earlier?.changes ?? 0) + 1;
  const entry = { ...place, payload, shown: kind.show?.(payload), since: clock.now(), changes };
  put(entry);
  return entry;
}

/** Its runner has given it up. */
export function drop(kind: KindName, about: string): void {
  const entry = find({ kind, about, owner: runner() });
  if (entry) remove(entry);
}

/** Their account is gone. */
export function dropAllOf(owner: string | undefined): void {
  const others = all().filter((entry) => entry.owner !== owner);
  setObjectToMkkvStorage('OUTBOX', others);
}

const noteDelay = (entry: Waiting) =>
  attempt('Noting a delay', () => {
    const kept = find(entry);
    if (kept && !kept.isLate) put({ ...kept, isLate: true });
  });

/** By what is sent: two answers about one thing could cross. */
const lines = new Map<string, Promise<unknown>>();

function send<Payload extends object, Answer>(client: AppClient, kind: Kind<Payload, Answer>, entry: Waiting<Payload>) {
  const amend = (changes: Partial<Payload>) => {
    const kept = find<Payload>(entry);
    if (!kept) return;
    const payload = { ...kept.payload, ...changes };
    attempt('Noting a try', () => put({ ...kept, payload, shown: kind.show?.(payload) }));
  };

  async function sendNow(former: unknown) {
    const now = find<Payload>(entry);
    // It has gone with the former one, or its runner has left.
    if (!now || now.owner !== runner()) return former as Answer | undefined;
    const answer = await kind.send(client, now.payload, amend);
    remove(now);
    return answer;
  }

  const line = `${entry.kind} ${entry.about}`;
  const sent = (lines.get(line) ?? Promise.resolve()).then(sendNow);
  const end = sent.catch(() => {});
  lines.set(line, end);
  void end.then(() => lines.get(line) === end && lines.delete(line));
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
  const isThere = !waiting(kind.name).some((other) => other.about === about);
  const entry = attempt('Keeping a change', () => keep(kind, about, payload));
  // A full phone is all the more reason to send it.
  if (!entry) return kind.send(client, payload, () => {});
  const former = cache.change(entry.shown ?? []);
  try {
    return await withinTime(PATIENCE_MS, send(client, kind, entry));
  } catch (error) {
    logger.info('A change is still to be sent', error);
    if (!sessionEnd.leave && (await kind.isRefused(error, { ...(find<Payload>(entry) ?? entry), isThere, client }))) {
      remove(entry);
      cache.complete(former);
      throw error;
    }
  }
  noteDelay(entry);
  retry();
  // The screen goes with the session, and has nothing to say any more.
  return signInAgain() ? new Promise(() => {}) : undefined;
}

export type Kinds = Record<KindName, () => Promise<Kind>>;

let pass = async () => {};
let retry = () => {};

/** Sends all that waits. Never fails. */
export const flush = (): Promise<void> => pass();

/**
 * Sends what waits: at once, with every signal, return and sign-in, and in growing pauses while the app is in front. Until
 * the returned function is called.
 */
export function start(client: AppClient, kinds: Kinds): () => void {
  let passing: Promise<void> | undefined;
  let timer: number | undefined;
  let pause = FIRST_PAUSE_MS;

  async function sendLater(entry: Waiting) {
    const kind = await kinds[entry.kind]();
    try {
      await send(client, kind, entry);
    } catch (error) {
      logger.info('A change is still to be sent', error);
      if (!(await kind.isRefused(error, { ...entry, isThere: false, client }))) return noteDelay(entry);
      remove(entry);
      kind.tellRefused?.(client, entry.payload);
    }
  }

  async function sendAll() {
    for (const entry of waiting()) await sendLater(entry).catch((error) => logger.warn('A change waits still', error));
  }

  pass = () =>
    (passing ??= sendAll().finally(() => {
      passing = undefined;
      retry();
    }));
  retry = () => {
    clock.clearTimeout(timer);
    if (!waiting().length || appState.current() !== 'active') return;
    timer = clock.setTimeout(() => {
      pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
      void pass();
    }, pause);
  };

  const begin = () => {
    pause = FIRST_PAUSE_MS;
    void pass();
  };
  begin();
  const stops = [
    network.onChange((state) => state !== 'offline' && begin()),
    appState.subscribe(({ state }) => state === 'active' && begin()),
  ];
  return () => {
    stops.forEach((stop) => stop());
    clock.clearTimeout(timer);
  };
}
