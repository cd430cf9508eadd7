import { clock } from '@/platform/clock';
import type { ActivityStatus } from '@/running/recording/model';
import { logger } from '@/services/logger';
import { shallowEqual } from '@/services/shallowEqual';
import {
  deleteFromMkkvStorage,
  MkkvStorage,
  type RECORD_CURRENT_STEP_INDEX,
  RECORD_LOGS,
  type RECORD_PAUSE_START_TIME,
  setObjectToMkkvStorage,
  type StoreKey,
} from '@/services/store';

import { FIRST_LINES, type RunLog } from './runLog';

/** A long log is large, and a minute of it is no loss. */
const LONG_LOG_PERIOD_MS = 60_000;

/** Writes the keys of one stored run, each only when it has changed. */
export function createStoreKeeper(logPrefix: string) {
  let logStoredAt = -Infinity;
  let isFailing = false;
  /** By key: what its stored value was made from. */
  const sources = new Map<StoreKey, unknown[]>();

  function keep(key: StoreKey, source: unknown[], write: () => void) {
    if (shallowEqual(sources.get(key), source)) return;
    write();
    sources.set(key, source);
  }

  return {
    keep,

    keepNumber: (key: typeof RECORD_PAUSE_START_TIME | typeof RECORD_CURRENT_STEP_INDEX, value?: number) =>
      keep(key, [value], () => (value ? MkkvStorage.set(key, value) : deleteFromMkkvStorage(key))),

    keepLog(log: Pick<RunLog, 'lines' | 'revision'>, status: ActivityStatus) {
      const [, statusThen] = sources.get(RECORD_LOGS) ?? [];
      const canWait = log.lines().length > FIRST_LINES && clock.now() - logStoredAt < LONG_LOG_PERIOD_MS;
      if (canWait && status === statusThen) return;
      keep(RECORD_LOGS, [log.revision(), status], () => {
        setObjectToMkkvStorage(RECORD_LOGS, { logs: [...log.lines()] });
        logStoredAt = clock.now();
      });
    },

    /** A full store doesn't stop the run: the next call tries again. */
    tryWriting(write: () => void) {
      try {
        write();
        isFailing = false;
      } catch (error) {
        if (!isFailing) logger.error(`${logPrefix}: the run could not be stored`, error);
        isFailing = true;
      }
    },
  };
}
