export { PLAN_LENGTH_RANGE } from '@/text/constants/plans';

/** The id of the week that the app adds after a plan's last one. */
export const PLAN_COMPLETED = 'PLAN_COMPLETED';

/** Runs a week of a couch-to-5K plan, unless the runner has chosen a number. */
export const C25K_MAX_RUNS_PER_WEEK = 3;

/** Minutes of a strength session, unless the runner has chosen. */
export const DEFAULT_STRENGTH_TIME_AVAILABLE = '45';

/** More than anyone runs in a week: a damaged recording must not fill the screen with digits. */
export const MAX_WEEKLY_MILEAGE = 99999;

export const BASELINE_PLAN_ID = 'PRE_MARATHON_BASELINE_PLAN';
