import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import {
  deleteFromMkkvStorage,
  FEEDBACK_GIVEN_HALFWAY,
  FEEDBACK_GIVEN_NEARLY_DONE,
  FEEDBACK_GIVEN_WORKOUT_HALFWAY,
  FEEDBACK_LAP_SPLIT_COUNT,
  FEEDBACK_PREVIOUS_LAP_MOVING_TIME,
  getBooleanFromMkkvStorage,
  getNumberFromMkkvStorage,
  getObjectFromMkkvStorage,
  MkkvStorage,
  RECORD_ACTIVITY,
} from '@/services/store';

const FRESH = {
  gaveWorkoutHalfway: false,
  gaveMidway: false,
  gaveNearlyThere: false,
  nextSplit: 1,
  /** The recording's moving time at the last split, or at the lap's start. */
  timeAtSplit: 0,
};

type Remembered = typeof FRESH;

const STORED = {
  gaveWorkoutHalfway: { key: FEEDBACK_GIVEN_WORKOUT_HALFWAY, label: 'workout halfway feedback' },
  gaveMidway: { key: FEEDBACK_GIVEN_HALFWAY, label: 'lap halfway feedback' },
  gaveNearlyThere: { key: FEEDBACK_GIVEN_NEARLY_DONE, label: 'lap nearly done feedback' },
  nextSplit: { key: FEEDBACK_LAP_SPLIT_COUNT, label: 'lap split count' },
  timeAtSplit: { key: FEEDBACK_PREVIOUS_LAP_MOVING_TIME, label: 'previous lap moving time' },
} as const;

function restore(): Remembered {
  if (!getObjectFromMkkvStorage(RECORD_ACTIVITY)) return FRESH;
  logger.info('FEEDBACK: restoring activity feedback data.');
  return {
    gaveWorkoutHalfway: getBooleanFromMkkvStorage(STORED.gaveWorkoutHalfway.key) ?? FRESH.gaveWorkoutHalfway,
    gaveMidway: getBooleanFromMkkvStorage(STORED.gaveMidway.key) ?? FRESH.gaveMidway,
    gaveNearlyThere: getBooleanFromMkkvStorage(STORED.gaveNearlyThere.key) ?? FRESH.gaveNearlyThere,
    nextSplit: getNumberFromMkkvStorage(STORED.nextSplit.key) ?? FRESH.nextSplit,
    timeAtSplit: getNumberFromMkkvStorage(STORED.timeAtSplit.key) ?? FRESH.timeAtSplit,
  };
}

export type CueMemory = ReturnType<typeof createCueMemory>;

/** What has been said already. It outlives the app, so that a restored run doesn't say it again. */
export function createCueMemory() {
  let values = restore();
  return {
    get: (): Readonly<Remembered> => values,
    set(change: Partial<Remembered>) {
      for (const [name, value] of Object.entries(change) as [keyof Remembered, boolean | number][]) {
        if (value === values[name]) continue;
        attempt('FEEDBACK: Storing what was said', () => MkkvStorage.set(STORED[name].key, value));
        logger.debug(`FEEDBACK: persisting ${STORED[name].label}: ${value}.`);
      }
      values = { ...values, ...change };
    },
    discard() {
      values = FRESH;
      Object.values(STORED).forEach(({ key }) => deleteFromMkkvStorage(key));
    },
  };
}
