import { useSyncExternalStore } from 'react';

import {
  getLiveActivityIdFromMkkvStorage,
  getStringFromMkkvStorage,
  MkkvStorage,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
} from '@/services/store';

const KEYS: string[] = [RECORD_ACTIVITY, RECORD_ACTIVITY_STATUS];

/** The id of a finished run whose runner has yet to press Save. It is backed up, too, but no upload has failed. */
const readRunToSave = () =>
  getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) === 'finished' ? getLiveActivityIdFromMkkvStorage() : null;

export const useRunToSave = () =>
  useSyncExternalStore((onChange) => MkkvStorage.onChange((key) => KEYS.includes(key) && onChange()), readRunToSave);
