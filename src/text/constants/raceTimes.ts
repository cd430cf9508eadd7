import type { EstimatedRaceTimeTypeV2 } from '@/api/enums';

/** The lowest and the highest time that a runner can give, in seconds. */
type Limits = readonly [lowest: number, highest: number];

export const fiveKLimits: Limits = [820, 3640];
export const tenKLimits: Limits = [1710, 7543];
export const halfLimits: Limits = [3780, 17_091];
export const marathonLimits: Limits = [7980, 35_343];

export const RACE_TIME_LIMITS: Partial<Record<EstimatedRaceTimeTypeV2, Limits>> = {
  FIVE_K: fiveKLimits,
  TEN_K: tenKLimits,
  HALF: halfLimits,
  MARATHON: marathonLimits,
};

/** The hours in the longest time that a runner can give for a distance. */
export const getMaxHourForRaceType = (type: EstimatedRaceTimeTypeV2): number =>
  Math.floor((RACE_TIME_LIMITS[type]?.[1] ?? 0) / 3600);

/** How active a runner is who has no race time to give. */
export const C25kLevel = { Low: 'LOW', Moderate: 'MODERATE', High: 'HIGH' } as const;
export type C25kLevel = (typeof C25kLevel)[keyof typeof C25kLevel];

const timeAt = (times: Record<C25kLevel, string>) => (level: C25kLevel | null | undefined) =>
  (level && times[level]) || times.MODERATE;

/** The 5 km time assumed of someone returning to running. */
export const RTR_LEVEL_TIME_MAP = timeAt({ LOW: '40:00', MODERATE: '30:00', HIGH: '28:00' });

/** The 5 km time assumed of someone new to running. */
export const NTR_LEVEL_TIME_MAP = timeAt({ LOW: '45:00', MODERATE: '35:00', HIGH: '30:00' });
