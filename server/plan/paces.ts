import type { Ability, PlanAnswers, RunKind, Terrain, TrainingMode } from './types.ts';

/** Pace of each kind of running as a multiple of the pace over 5 km. */
const PACE_FACTORS = { EASY: 1.3, STEADY: 1.18, MARATHON: 1.1365, TEMPO: 1.08, INTERVALS: 1, STRIDES: 1, HILLS: 1.05 };

/** Nobody runs more slowly than 6.4 km/h: below that, walking is easier. In seconds per km. */
const SLOWEST_RUN = 560;
export const SLOWEST_RUN_MPS = 1000 / SLOWEST_RUN;
/** Nobody walks in a rest as fast as they race, and few walk faster than 5.1 km/h. */
const WALK = { mostMps: 1.42, shareOfRace: 0.85 };

/** For the rests and walks of a run. */
export const walkMps = (fiveKSeconds: number) => Math.min(WALK.mostMps, (WALK.shareOfRace * 5000) / fiveKSeconds);

export type Effort = keyof typeof PACE_FACTORS | 'RACE';

/** How far a target band reaches on both sides, in m/s. */
export const PACE_BAND_MPS = 0.139;

/** The share by which race times fall over 16 weeks of training: the slower a runner is, the more there is to gain. */
const gainOver16Weeks = (fiveKSeconds: number) => Math.min(0.08, Math.max(0.015, 0.0000375 * (fiveKSeconds - 500)));

/** From the same time, harder training leads a little further. */
const LEVEL_FACTORS: Record<Ability, number> = {
  NEW_TO_RUNNING: 1,
  RETURNING_TO_RUNNING: 1,
  BEGINNER: 1,
  INTERMEDIATE: 1.05,
  ADVANCED: 1.1,
  ELITE: 1.15,
  ELITE_PLUS: 1.2,
};

export const MODE_FACTORS: Record<TrainingMode, number> = { OPTIMAL: 1, BALANCED: 0.9, LIFESTYLE: 0.8 };

export const ESTIMATE_DISTANCES = { MILE: 1.609344, FIVE_K: 5, TEN_K: 10, HALF: 21.0975, MARATHON: 42.195 } as const;
export type EstimateKey = keyof typeof ESTIMATE_DISTANCES;

/** The usual power law between race distances. Beyond the marathon everybody slows down far more than it says. */
function timeFactor(km: number): number {
  const { MARATHON } = ESTIMATE_DISTANCES;
  return km <= MARATHON ? km ** 1.06 : MARATHON ** 1.06 * (km / MARATHON) ** 1.25;
}

export function scaleRaceTime(seconds: number, fromKm: number, toKm: number): number {
  return seconds * (timeFactor(toKm) / timeFactor(fromKm));
}

/** Expected time over 5 km after some weeks of training. */
export function fiveKSecondsAfter(
  { ability, mode, fiveKSeconds }: Pick<PlanAnswers, 'ability' | 'mode' | 'fiveKSeconds'>,
  weeks: number,
): number {
  const gain = gainOver16Weeks(fiveKSeconds) * LEVEL_FACTORS[ability] * MODE_FACTORS[mode] * (weeks / 16);
  return fiveKSeconds * (1 - gain);
}

export interface RaceResult {
  km: number;
  seconds: number;
}

/** A plan says 21.1 km where an estimate says 21.0975. */
export const isSameDistance = (km: number, other: number) => Math.abs(km - other) < 0.05;

/** A race just run tells what to expect of its distance and of longer ones; for shorter ones it can only be good news. */
export function expectedSeconds(km: number, fiveKSeconds: number, race?: RaceResult): number {
  const trained = scaleRaceTime(fiveKSeconds, 5, km);
  if (!race) return trained;
  if (isSameDistance(km, race.km)) return race.seconds;
  const raced = scaleRaceTime(race.seconds, race.km, km);
  return km > race.km ? raced : Math.min(raced, trained);
}

export function estimatesFor(fiveKSeconds: number, race?: RaceResult): { key: EstimateKey; secs: number }[] {
  // What the next plan makes of one of these must not be slower than the race either.
  const whole = race ? Math.floor : Math.round;
  return (Object.keys(ESTIMATE_DISTANCES) as EstimateKey[]).map((key) => ({
    key,
    secs: whole(expectedSeconds(ESTIMATE_DISTANCES[key], fiveKSeconds, race)),
  }));
}

/** How a race's time compares with that of a flat one. Hills cost more than they give back, and "hilly" has no upper end. */
const TIMES_ON: Record<Terrain, [least: number, most: number]> = {
  FLAT: [0.98, 1.02],
  ROLLING: [0.99, 1.03],
  MODERATE: [1, 1.06],
  HILLY: [1.04, 1.14],
};

/** Likely times for a distance, faster first: nobody can promise a second. */
export function raceTimeRange(fiveKSeconds: number, km: number, terrain: Terrain = 'FLAT'): [number, number] {
  const flat = scaleRaceTime(fiveKSeconds, 5, km);
  const [least, most] = TIMES_ON[terrain];
  return [Math.round(flat * least), Math.round(flat * most)];
}

/** The runner's own pace while running: slower than running goes, they mix it with walks. A race's holds the walks. */
export function paceSecondsPerKm(fiveKSeconds: number, effort: Effort, raceKm = 5): number {
  if (effort === 'RACE') return scaleRaceTime(fiveKSeconds, 5, raceKm) / raceKm;
  return Math.min((fiveKSeconds / 5) * PACE_FACTORS[effort], SLOWEST_RUN);
}

/** Whether the runner can keep an effort up, or needs walks in between. */
export const canHold = (fiveKSeconds: number, effort: Exclude<Effort, 'RACE'>) =>
  (fiveKSeconds / 5) * PACE_FACTORS[effort] <= SLOWEST_RUN;

const EFFORT_OF_RUN: Record<RunKind, Effort> = {
  EASY_RUN: 'EASY',
  WALK_RUN: 'EASY',
  LONG_RUN: 'EASY',
  TEMPO: 'TEMPO',
  INTERVALS: 'INTERVALS',
  TAPER_INTERVALS: 'INTERVALS',
  HILLS: 'HILLS',
  RACE: 'RACE',
  TIME_TRIAL: 'RACE',
};

/** The effort that gives the run its name; warm-up and cool-down are easy. */
export const effortOfRun = (run: RunKind): Effort => EFFORT_OF_RUN[run];
