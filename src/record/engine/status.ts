import { ActivityStatus } from '@/running/recording/model';
import { ONE_HOUR_MS } from '@/text/time';

const { ACTIVE, PAUSED, FINISHED } = ActivityStatus;

export const isUnderWay = (status: ActivityStatus | undefined) => status === ACTIVE || status === PAUSED;
/** There is something to lose. */
export const hasStarted = (status: ActivityStatus | undefined) => isUnderWay(status) || status === FINISHED;

/** After so long with a dead app a run was forgotten, or the battery was empty: it waits, paused, as it was then. */
export const LONGEST_ABSENCE_MS = ONE_HOUR_MS;
