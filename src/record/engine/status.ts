import { ActivityStatus } from '@/running/recording/model';
import { getActivityType, isRecorderBusy } from '@/services/recordingStatus';
import { getStringFromMkkvStorage, RECORD_ACTIVITY_STATUS } from '@/services/store';
import { ONE_HOUR_MS } from '@/text/time';

const { ACTIVE, PAUSED, FINISHED } = ActivityStatus;

export const isUnderWay = (status: ActivityStatus | undefined) => status === ACTIVE || status === PAUSED;
/** There is something to lose. */
export const hasStarted = (status: ActivityStatus | undefined) => isUnderWay(status) || status === FINISHED;

/** One recorder asks about the other's run, which keeps the store, the cues and the location. */
export const isTreadmillRecording = () =>
  hasStarted(getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS)) && getActivityType() === 'INDOOR_RUN';
/** From its countdown on. */
export const isOutdoorRecording = () => isRecorderBusy() && getActivityType() === 'RUN';

/**
 * After so long with a dead app a run was forgotten, or the battery was empty: it waits, paused, as it was then. On a belt
 * that is sooner, since somebody else may stand on it.
 */
export const LONGEST_ABSENCE_MS = { ROD: 6 * ONE_HOUR_MS, ROT: ONE_HOUR_MS };
