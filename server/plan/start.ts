import { demandOf, safeStep, SHORTEST_LONG_KM, shortestStart } from './longRuns.ts';
import { clamp, downToHalf } from './numbers.ts';
import { MODE_FACTORS } from './paces.ts';
import type { Ability, PlanAnswers } from './types.ts';
import { MOST_WALK_RUNS, RETURN_WALK_WEEKS, walkRunOfReturn } from './walkRuns.ts';

/** What runners of a level usually cover, in an average run and in their longest, and how far all of them can run. */
const USUAL: Record<Ability, { runKm: number; longestKm: number; sureKm: number }> = {
  NEW_TO_RUNNING: { runKm: 3, longestKm: 3, sureKm: 3 },
  RETURNING_TO_RUNNING: { runKm: 4, longestKm: 4, sureKm: 4 },
  BEGINNER: { runKm: 5, longestKm: 6, sureKm: 6 },
  INTERMEDIATE: { runKm: 7, longestKm: 10, sureKm: 7 },
  ADVANCED: { runKm: 9, longestKm: 14, sureKm: 11 },
  ELITE: { runKm: 11, longestKm: 17, sureKm: 13 },
  ELITE_PLUS: { runKm: 13, longestKm: 20, sureKm: 15 },
};

export const SHORTEST_RUN_KM = 2;
export const MOST_FIRST_LONG_KM = 30;

/** The other runs of a week as shares of its long run. */
const OTHER_SHARE = { least: 0.3, modest: 0.4, ample: 0.75 };
/** A catalogue plan may count on a fitter start than the level's usual one, by this much at most. */
const FIT_START = 1.5;

export type Runner = Pick<PlanAnswers, 'ability' | 'mode' | 'runsPerWeek' | 'weeklyKm' | 'longestKm' | 'firstWeek'>;

const weekAround = (longKm: number, runsPerWeek: number, share: number) => longKm * (1 + share * (runsPerWeek - 1));

/** The smallest week that has room for this long run beside the other runs. */
export const smallestWeek = (longKm: number, runsPerWeek: number) =>
  Math.max(weekAround(longKm, runsPerWeek, OTHER_SHARE.least), longKm + SHORTEST_RUN_KM * (runsPerWeek - 1));

/** The first week's distance and long run: as told, or else what fits the other answer and the runner's level. */
export function startingVolume(runner: Omit<Runner, 'firstWeek'>, usualLongKm = USUAL[runner.ability].longestKm) {
  const { runsPerWeek } = runner;
  const around = (longKm: number, share: number) => weekAround(longKm, runsPerWeek, share);

  let { weeklyKm, longestKm } = runner;
  if (weeklyKm === null) {
    longestKm ??= usualLongKm;
    const usual = USUAL[runner.ability].runKm * MODE_FACTORS[runner.mode] * runsPerWeek;
    const least = Math.max(around(longestKm, OTHER_SHARE.modest), smallestWeek(longestKm, runsPerWeek));
    weeklyKm = Math.ceil(Math.max(least, Math.min(usual, around(longestKm, OTHER_SHARE.ample))) - 1e-9);
  }
  longestKm ??= Math.max(usualLongKm, Math.min(MOST_FIRST_LONG_KM, weeklyKm / around(1, OTHER_SHARE.ample)));

  // Where the two answers disagree, the smaller one holds.
  const room = Math.min(weeklyKm / around(1, OTHER_SHARE.least), weeklyKm - SHORTEST_RUN_KM * (runsPerWeek - 1));
  return { weeklyKm, longestKm: Math.max(SHORTEST_LONG_KM, downToHalf(Math.min(longestKm, room))) };
}

export const usualLongKm = (ability: Ability) => USUAL[ability].longestKm;

/** Where a runner's load starts to grow. */
export function startOfRunner(answers: PlanAnswers, weeks: number) {
  const { raceKm, runsPerWeek, returns, fiveKSeconds } = answers;
  if (returns) {
    // No more than the last week of walk-runs.
    const { km } = walkRunOfReturn(RETURN_WALK_WEEKS, fiveKSeconds);
    return startingVolume({ ...answers, weeklyKm: km * Math.min(runsPerWeek, MOST_WALK_RUNS), longestKm: km });
  }
  return startOfPlan(answers, raceKm, weeks);
}

/** What a runner has done in the last weeks: in an average one, in the fullest, in the longest run and in a usual one. */
export interface Habits {
  weeklyKm: number;
  bestWeekKm: number;
  longestKm: number;
  usualKm: number;
}

/**
 * The same for a runner whose last weeks are known: as usual for the level, as far as that lies within what they have
 * run. Who changes from a long goal to a short one doesn't need all of it.
 */
export function startFromHabits(runner: Runner, raceKm: number, weeks: number, habits: Habits) {
  const usual = startOfPlan(runner, raceKm, weeks);
  const demand = demandOf(raceKm);
  // Distances are told in whole kilometres.
  const nextLongKm = Math.floor(habits.longestKm + safeStep(habits.longestKm));
  const ownLongKm = clamp(usual.longestKm, habits.longestKm, nextLongKm);
  const enoughKm = Math.max(usual.longestKm, (demand.idealKm + demand.mostKm) / 2);
  const longestKm = Math.min(ownLongKm, enoughKm, MOST_FIRST_LONG_KM);
  const needed = Math.min(1, longestKm / habits.longestKm);
  const ownWeeklyKm = clamp(usual.weeklyKm, needed * habits.weeklyKm, needed * habits.bestWeekKm);
  // Whoever runs less often than before doesn't run further each time.
  const { runsPerWeek } = runner;
  const sameRunsKm = longestKm + (runsPerWeek - 1) * (habits.usualKm + safeStep(habits.usualKm));
  const mostKm = Math.min(weekAround(longestKm, runsPerWeek, OTHER_SHARE.ample), sameRunsKm);
  return { longestKm, weeklyKm: Math.min(ownWeeklyKm, Math.max(mostKm, smallestWeek(longestKm, runsPerWeek))) };
}

/** The first week of a plan whose goal and length are settled. */
export function startOfPlan(runner: Runner, raceKm: number, weeks: number) {
  // Whoever joins a plan on its way hasn't done the weeks before, and isn't counted on to be fit for them.
  const { longestKm: usualKm, sureKm } = USUAL[runner.ability];
  if (runner.firstWeek > 1) return startingVolume(runner, sureKm);
  const neededKm = shortestStart(raceKm, weeks);
  // Many run less than what is usual for their level, so no more than the goal needs.
  const enoughKm = clamp(shortestStart(raceKm, weeks, demandOf(raceKm).idealKm), sureKm, usualKm);
  // Catalogue plans have a fixed length and don't ask what one runs, so the demanding ones begin further up.
  const assumedKm = Math.max(enoughKm, Math.min(neededKm, FIT_START * usualKm));
  const { weeklyKm, longestKm } = startingVolume(runner, assumedKm);
  // More runs in the same week crowd the long one, but not out of what the goal needs and the runner can do.
  const possibleKm = startingVolume({ ...runner, runsPerWeek: 2 }, assumedKm).longestKm;
  return { weeklyKm, longestKm: Math.max(longestKm, Math.min(neededKm, possibleKm)) };
}
