import { ActivityStatus } from '@/running/recording/model';

const { ACTIVE, PAUSED, FINISHED } = ActivityStatus;

export const isUnderWay = (status: ActivityStatus | undefined) => status === ACTIVE || status === PAUSED;
/** There is something to lose. */
export const hasStarted = (status: ActivityStatus | undefined) => isUnderWay(status) || status === FINISHED;
