import type { AppClient } from '@/api';
import type { AppCache, ChangedObject } from '@/api/cache';
import { clock } from '@/platform/clock';
import { network } from '@/platform/network';

import { appState } from '../appState';
import { attempt, guarded } from '../guarded';
import { isTraining } from '../isTraining';
import { isUnanswered } from '../isUnanswered';
import { logger } from '../logger';
import { poll } from '../poll';
import { sessionEnd, signInAgain } from '../unsavedWork';
import { find, isSame, type KindName, put, removeWhere, runner, type Waiting, waiting } from './waiting';

export { drop, type KindName, type Waiting, waiting } from './waiting';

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
   * Whether it is given up at once: the server has named a reason for which it will never take it, or its runner
   * `isThere`, still has it on the screen and reads of the failure.
   */
  isRefused(error: unknown, { isThere }: { isThere: boolean }): boolean | Promise<boolean>;
  /** To a runner who isn't at it any more: their words. With it, what the server has refused for a day is given up. */
  tellRefused?(payload: Payload, error: unknown): void;
  /** Its runner is still at one, and may yet discard it: only their screen sends it. */
  isHeld?(): boolean;
}

/** A screen lets go of its change after this, and it is sent later. */
const PATIENCE_MS = 10_000;
const FIRST_PAUSE_MS = 10_000;
const LONGEST_PAUSE_MS = 600_000;
const REFUSED_FOR_GOOD_MS = 86_400_000;

/** As it waits now, unless a later change has joined it. */
function latest(entry: Waiting) {
  const now = find(entry);
  return now && now.since <= entry.since ? now : undefined;
}

/** Answers whether it waited still. */
function remove(entry: Waiting): boolean {
  if (!latest(entry)) return false;
  removeWhere(isSame(entry));
  return true;
}

function join<Payload extends object>(kind: Kind<Payload>, about: string, later: Payload): Waiting<Payload> {
  const place = { kind: kind.name, about, owner: runner() };
  const earlier = find<Payload>(place);
  const payload = earlier && kind.join ? kind.join(earlier.payload, later) : later;
  // The phone's clock may have been put back.
  const since = Math.max(clock.now(), (earlier?.since ?? 0) + 1);
  return { ...place, payload, shown: kind.show?.(payload), since, isJoined: !!earlier };
}

/** What was shown before it. Of what waited already, that is older than `former`. */
function beneath(entry: Waiting, former: ChangedObject[]): ChangedObject[] {
  const earlier = new Map(find(entry)?.former);
  return former.map(([id, fields]) => [id, { ...fields, ...earlier.get(id) }]);
}

/** Keeps it on this phone. It is sent with the next that wait. */
export function keep<Payload extends object>(kind: Kind<Payload>, about: string, payload: Payload): void {
  put(join(kind, about, payload));
}

/** Their account is gone. */
export const dropAllOf = (owner: string | undefined): void => removeWhere((entry) => entry.owner === owner);

/** Its runner goes on without an answer. Answers whether it waits still. */
function letGo(entry: Waiting): boolean {
  const now = latest(entry);
  if (now && !now.isLate) attempt('Noting a delay', () => put({ ...now, isLate: true }));
  return !!now;
}

/** Answers whether the server has refused it for a day. One that is changed meanwhile has a day of its own. */
function isRefusedForGood(entry: Waiting, error: unknown): boolean {
  const now = latest(entry);
  if (!now || isUnanswered(error)) return false;
  // The phone's clock may have been put back.
  const refusedAt = Math.min(now.refusedAt ?? Infinity, clock.now());
  if (refusedAt !== now.refusedAt) attempt('Noting a refusal', () => put({ ...now, refusedAt }));
  return clock.now() - refusedAt >= REFUSED_FOR_GOOD_MS;
}

/** Nobody would read it behind other apps, or in the middle of a run. */
const canBeTold = () => appState.current() === 'active' && !isTraining();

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
      const isRefused =
        (await guarded('Judging a failure', PATIENCE_MS, () =>
          kind.isRefused(error, { isThere: isAwaited() && !now.isJoined }),
        )) ||
        (kind.tellRefused && isRefusedForGood(now, error));
      if (!isRefused || sessionEnd.leave || now.owner !== runner()) return undefined;
      // What has joined it since has a turn of its own.
      if (!(isAwaited() || canBeTold()) || !remove(now)) return undefined;
      (client.cache as AppCache).complete(now.former ?? []);
      if (isAwaited()) throw error;
      kind.tellRefused?.(now.payload, error);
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
  const former = cache.change(entry.shown ?? []);
  const isKept = !!attempt('Keeping a change', () => put({ ...entry, former: beneath(entry, former) }));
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
    if (!isKept) cache.complete(former);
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
