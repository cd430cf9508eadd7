import { useSyncExternalStore } from 'react';

import {
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  MkkvStorage,
  OPEN_SESSION,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
} from './store';

const IN_PROGRESS = ['active', 'waiting', 'paused', 'finished'];

/** A run is set up, recorded or not yet saved. Its countdown doesn't count: nothing would be lost yet. */
export const isActivityInProgress = (): boolean =>
  IN_PROGRESS.includes(getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) ?? '');

/** The recorder does anything at all, its countdown included: nothing may be refreshed under it. */
export const isRecorderBusy = (): boolean =>
  (getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) || 'inactive') !== 'inactive';

/** Between start and finish: only such a run goes on without screens, and is taken up again. */
export const isRunUnderWay = (): boolean =>
  ['active', 'paused'].includes(getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) ?? '');

/** A strength session or a class is under way, or was when the app ended. */
export const isSessionStored = (): boolean => !!getObjectFromMkkvStorage(OPEN_SESSION);

/** Tells which recorder owns the stored recording. */
export const getActivityType = () => getObjectFromMkkvStorage(RECORD_ACTIVITY)?.type;

export const isActivityPaused = (): boolean => getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) === 'paused';

const onStatusChange = (listener: () => void) =>
  MkkvStorage.onChange((key) => {
    if (key === RECORD_ACTIVITY_STATUS) listener();
  });

export const useIsActivityInProgress = (): boolean => useSyncExternalStore(onStatusChange, isActivityInProgress);
