import { MODE_FACTORS } from './paces.ts';
import type { Ability, PlanAnswers, WeekKind } from './types.ts';

/** Km that one run of a usual week has. */
const KM_PER_RUN: Record<Ability, number> = {
  NEW_TO_RUNNING: 3,
  RETURNING_TO_RUNNING: 4,
  BEGINNER: 5,
  INTERMEDIATE: 7,
  ADVANCED: 9,
  ELITE: 11,
  ELITE_PLUS: 13,
};

/** Nobody trains longer than three and a half hours at a time. */
const LONGEST_RUN_SECONDS = 12_600;
const SHORTEST_RUN_KM = 2;
const CUT_BACK_EVERY = 4;
const CUT_BACK_FACTOR = 0.8;

export interface WeekLoad {
  kind: WeekKind;
  longKm: number;
  otherKm: number;
}

type VolumeAnswers = Pick<
  PlanAnswers,
  'ability' | 'mode' | 'runsPerWeek' | 'raceKm' | 'fiveKSeconds' | 'weeklyKm' | 'longestKm'
>;

const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));
const roundRun = (km: number) => Math.max(SHORTEST_RUN_KM, Math.round(km * 2) / 2);

/** Factors of the last weeks before a race, the race week last. */
function taperFactors(raceKm: number): number[] {
  if (raceKm === 0) return [];
  if (raceKm <= 12) return [0.4];
  return raceKm <= 30 ? [0.6, 0.4] : [0.8, 0.6, 0.4];
}

/** What the runner covers in a week and in one run today, as told or as their level suggests. */
export function startingVolume(
  answers: Pick<VolumeAnswers, 'ability' | 'mode' | 'runsPerWeek' | 'weeklyKm' | 'longestKm'>,
) {
  const perRun = KM_PER_RUN[answers.ability] * MODE_FACTORS[answers.mode];
  const weeklyKm = answers.weeklyKm || perRun * answers.runsPerWeek;
  const longestKm = clamp(answers.longestKm || 1.5 * perRun, 3, Math.max(3, 0.6 * weeklyKm + 2));
  return { weeklyKm, longestKm };
}

/** Long run and length of the other runs for every week: three weeks up, one easier, then the taper. */
export function weeklyLoads(answers: VolumeAnswers, weeks: number): WeekLoad[] {
  const { weeklyKm, longestKm } = startingVolume(answers);
  const longRunPace = (answers.fiveKSeconds / 5) * 1.25;
  const goalLong = MODE_FACTORS[answers.mode] * Math.min(8 + 0.57 * answers.raceKm, LONGEST_RUN_SECONDS / longRunPace);
  const peak = Math.max(longestKm, goalLong);
  const stepKm = Math.min(2, 0.1 * weeklyKm);
  const usualOther = clamp(
    (weeklyKm - longestKm) / Math.max(1, answers.runsPerWeek - 1),
    0.4 * longestKm,
    0.8 * longestKm,
  );

  const taper = taperFactors(answers.raceKm).slice(-weeks);
  const loadWeeks = weeks - taper.length;
  const load = (step: number, factor: number, kind: WeekKind): WeekLoad => {
    const longKm = Math.min(peak, longestKm + step * stepKm);
    return { kind, longKm: roundRun(longKm * factor), otherKm: roundRun(Math.max(0.35 * longKm, usualOther) * factor) };
  };

  let step = 0;
  const result: WeekLoad[] = [];
  for (let week = 1; week <= loadWeeks; week++) {
    const isCutBack = week % CUT_BACK_EVERY === 0 && week < loadWeeks;
    if (!isCutBack && week > 1) step++;
    result.push(isCutBack ? load(step, CUT_BACK_FACTOR, 'CUT_BACK') : load(step, 1, 'BUILD'));
  }
  taper.forEach((factor, index) => result.push(load(step, factor, index === taper.length - 1 ? 'RACE' : 'TAPER')));
  return result;
}
