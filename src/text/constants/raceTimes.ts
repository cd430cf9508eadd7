import type { EstimatedRaceTimeTypeV2, PbType } from '@/api/enums';

/** The lowest and the highest time that a runner can give, in seconds. */
type Limits = readonly [lowest: number, highest: number];

/** The fastest that anybody has run, on a track, on a road or behind pacemakers. */
const WORLD_BESTS: readonly (readonly [km: number, seconds: number])[] = [
  [1, 131.9],
  [1.609344, 223.1],
  [5, 755.3],
  [10, 1571],
  [21.0975, 3402],
  [42.195, 7180],
  [100, 21_560],
];
/** For the next record. */
const BELOW_BEST = 0.995;

/** Between two distances the time grows by a power of the length, and beyond the last ones it goes on like that. */
function worldBest(km: number): number {
  const shorter = WORLD_BESTS.filter(([length]) => length < km).length;
  const next = Math.min(Math.max(1, shorter), WORLD_BESTS.length - 1);
  const [[fromKm, from], [toKm, to]] = [WORLD_BESTS[next - 1]!, WORLD_BESTS[next]!];
  return from * (km / fromKm) ** (Math.log(to / from) / Math.log(toKm / fromKm));
}

/** Over 5 km: a slow walk. */
const SLOWEST_FIVE_K = 7200;

/** Whatever lies outside was mistyped or badly measured: nobody covers the distance in that time. */
export const possibleTimes = (km: number): Limits => [
  Math.ceil(worldBest(km) * BELOW_BEST),
  Math.floor(SLOWEST_FIVE_K * (km / 5) ** 1.06),
];

export function isPossibleTime(km: number, seconds: number): boolean {
  const [lowest, highest] = possibleTimes(km);
  return seconds >= lowest && seconds <= highest;
}

export const fiveKLimits: Limits = [820, 3640];
export const tenKLimits: Limits = [1710, 7543];
export const halfLimits: Limits = [3780, 17_091];
export const marathonLimits: Limits = [7980, 35_343];

/** Between these, a plan can be built on a time. */
export const RACE_TIME_LIMITS: Partial<Record<EstimatedRaceTimeTypeV2, Limits>> = {
  FIVE_K: fiveKLimits,
  TEN_K: tenKLimits,
  HALF: halfLimits,
  MARATHON: marathonLimits,
};

/** The hours in the longest time that a runner can give for a distance. */
export const getMaxHourForRaceType = (type: EstimatedRaceTimeTypeV2): number =>
  Math.floor((RACE_TIME_LIMITS[type]?.[1] ?? 0) / 3600);

/** The length of each distance that counts as a personal best, in metres. */
export const BEST_METRES: Record<PbType, number> = {
  KM: 1000,
  MILE: 1609.344,
  TWOMI: 3218.688,
  FIVEKM: 5000,
  FIVEMI: 8046.72,
  TENKM: 10_000,
  TENMI: 16_093.44,
  HALFMARATHON: 21_097.5,
  MARATHON: 42_195,
  FIFTYKM: 50_000,
  HUNDREDKM: 100_000,
};

/** How active a runner is who has no race time to give. */
export const C25kLevel = { Low: 'LOW', Moderate: 'MODERATE', High: 'HIGH' } as const;
export type C25kLevel = (typeof C25kLevel)[keyof typeof C25kLevel];

const timeAt = (times: Record<C25kLevel, string>) => (level: C25kLevel | null | undefined) =>
  (level && times[level]) || times.MODERATE;

/** The 5 km time assumed of someone returning to running. */
export const RTR_LEVEL_TIME_MAP = timeAt({ LOW: '40:00', MODERATE: '30:00', HIGH: '28:00' });

/** The 5 km time assumed of someone new to running. */
export const NTR_LEVEL_TIME_MAP = timeAt({ LOW: '45:00', MODERATE: '35:00', HIGH: '30:00' });
