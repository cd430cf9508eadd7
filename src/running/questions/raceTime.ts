import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { ESTIMATED_RACE_TIME_TYPE_MAP } from '@/text/constants/profile';
import { RACE_TIME_LIMITS } from '@/text/constants/raceTimes';
import { getNumberString } from '@/text/numbers';
import { getTimeInSeconds, parseTimeFromSeconds } from '@/text/time';

/** Kilometres. A marathon time says little about a race up to this distance. */
export const SHOW_MARATHON_RACE_DIST_THRESHOLD = 20;

/** The distances for which a runner may give a time, by the kilometres of the plan's race. */
export function getEstTimeTypeOptions(raceDistance?: number | null): EstimatedRaceTimeTypeV2[] {
  const isShort = typeof raceDistance === 'number' && raceDistance <= SHOW_MARATHON_RACE_DIST_THRESHOLD;
  return isShort ? ['FIVE_K', 'TEN_K', 'HALF'] : ['FIVE_K', 'TEN_K', 'HALF', 'MARATHON'];
}

export const createCurrentRaceTimeOptions = (raceDistance?: number | null) =>
  getEstTimeTypeOptions(raceDistance).map((value) => ({
    value,
    label: ESTIMATED_RACE_TIME_TYPE_MAP(value),
    testID: value.toLowerCase(),
  }));

export function isTimeInRange(type: EstimatedRaceTimeTypeV2, hours: number, minutes: number, seconds: number): boolean {
  const limits = RACE_TIME_LIMITS[type];
  const total = getTimeInSeconds(hours, minutes, seconds);
  return !!limits && total >= limits[0] && total <= limits[1];
}

/** "00:13:40" */
export function getTimeFormat(totalSeconds: number): string {
  const { hours, minutes, seconds } = parseTimeFromSeconds(totalSeconds);
  return [hours, minutes, seconds].map((part) => getNumberString(part)).join(':');
}

/** The fastest and the slowest time that a plan can be built on; empty for a distance without limits. */
export const getEstimatedTimeRange = (type: EstimatedRaceTimeTypeV2): string[] =>
  RACE_TIME_LIMITS[type]?.map(getTimeFormat) ?? [];

const METRES: Record<EstimatedRaceTimeTypeV2, number> = {
  MILE: 1609.34,
  FIVE_K: 5000,
  TEN_K: 10_000,
  HALF: 21_097.5,
  MARATHON: 42_195,
};

/** Metres. */
export const getEstimatedRaceTimeTypeDistance = (type: EstimatedRaceTimeTypeV2 | null | undefined): number =>
  (type && METRES[type]) || 0;
