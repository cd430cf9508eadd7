import { getStringFromMkkvStorage, RECORD_ACTIVITY_STATUS } from './store';

const IN_PROGRESS = ['active', 'waiting', 'paused', 'finished'];

/** True from the moment a run is set up until it is saved or discarded, but not while its countdown runs. */
export const isActivityInProgress = (): boolean =>
  IN_PROGRESS.includes(getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) ?? '');
