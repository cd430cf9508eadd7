import type { NormalizedCacheObject } from '@apollo/client';

import { clock, type TimerId } from '@/platform/clock';
import { appState } from '@/services/appState';
import { logger } from '@/services/logger';

import type { AppCache } from '.';
import { purgeSnapshot } from './purgeSnapshot';
import { appCachePersistenceMapper } from './snapshot';
import { readSnapshot, writeSnapshot } from './storedSnapshot';

const WRITE_PAUSE_MS = 1000;

export interface CachePersistence {
  restore(): void;
  purge(): void;
  /** Writes the snapshot after changes, until the returned function is called. */
  start(): () => void;
}

/** The cache replaces an object whenever it changes it, so comparing identities is enough. */
function sameEntries(a: object | undefined, b: object | undefined): boolean {
  if (!a || !b) return false;
  const entries = Object.entries(a);
  const others = b as Record<string, unknown>;
  return entries.length === Object.keys(b).length && entries.every(([key, value]) => others[key] === value);
}

function sameSnapshot(a: NormalizedCacheObject | undefined, b: NormalizedCacheObject): boolean {
  if (!a) return false;
  const { ROOT_QUERY: rootA, ...entitiesA } = a;
  const { ROOT_QUERY: rootB, ...entitiesB } = b;
  return sameEntries(rootA, rootB) && sameEntries(entitiesA, entitiesB);
}

/** Lets a signed-in runner see the plan after a restart without the network. The snapshot goes when the cache is emptied. */
export function persistCache(cache: AppCache): CachePersistence {
  let written: NormalizedCacheObject | undefined;
  let timer: TimerId | undefined;

  function purge() {
    clock.clearTimeout(timer);
    timer = written = undefined;
    purgeSnapshot();
  }

  function write() {
    clock.clearTimeout(timer);
    timer = undefined;
    try {
      const snapshot = appCachePersistenceMapper(cache.extract());
      if (sameSnapshot(written, snapshot)) return;
      writeSnapshot(snapshot, written);
      written = snapshot;
    } catch (error) {
      // Never the unfiltered cache instead: it holds the services' credentials.
      logger.error('Unable to filter cache for persistence', error);
      purge();
    }
  }

  cache.onReset = purge;

  return {
    purge,
    restore() {
      const snapshot = readSnapshot();
      if (!snapshot) return purge();
      cache.restore(snapshot);
      written = snapshot;
    },
    start() {
      // Writing means walking through the cache on the only thread, so changes wait for each other. Behind other apps
      // they can't: timers rest there, and the system may end the app first.
      const stopWatching = cache.onChange(() => {
        if (appState.current() === 'active') timer ??= clock.setTimeout(write, WRITE_PAUSE_MS);
        else write();
      });
      const unsubscribe = appState.subscribe(({ state }) => {
        if (state !== 'active' && timer !== undefined) write();
      });
      return () => {
        unsubscribe();
        stopWatching();
        clock.clearTimeout(timer);
        timer = undefined;
      };
    },
  };
}
