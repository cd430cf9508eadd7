import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';

const MAX_HOURS: Partial<Record<EstimatedRaceTimeTypeV2, number>> = { FIVE_K: 1, TEN_K: 2, HALF: 4, MARATHON: 9 };

/** The hours in the longest time that a runner can give for a distance. */
export const getMaxHourForRaceType = (type: EstimatedRaceTimeTypeV2): number => MAX_HOURS[type] ?? 0;
