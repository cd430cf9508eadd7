import { addDays, type CalendarDay, mondayOf } from '../../src/services/calendarDay.ts';
import { getsThere, SHORTEST_LONG_KM, shortestStart, stillGetsThere } from './longRuns.ts';
import {
  type Habits,
  MOST_FIRST_LONG_KM,
  type Runner,
  smallestWeek,
  startFromHabits,
  startingVolume,
  startOfPlan,
} from './start.ts';
import type { Ability, Reached } from './types.ts';

/** What the questionnaire offers and what a running plan may be changed to. */
export interface Range<T> {
  min: T;
  max: T;
}

/** Each question knows other answers; those that are missing count as the level's usual ones. */
type Known = { [Key in keyof Runner]?: Runner[Key] | null } & { raceKm: number; reached?: Reached };

export const MOST_WEEKS = 26;
const MOST_WEEKLY_KM = 100;

/** The most runs a week for each level that the plan engine builds for. */
const MOST_RUNS: [Ability, number][] = [
  ['BEGINNER', 4],
  ['INTERMEDIATE', 5],
  ['ADVANCED', 6],
  ['ELITE', 7],
  ['ELITE_PLUS', 7],
];

const runnerOf = (known: Known): Runner => ({
  ability: known.ability ?? 'INTERMEDIATE',
  mode: known.mode ?? 'OPTIMAL',
  runsPerWeek: Math.min(7, Math.max(2, known.runsPerWeek || 3)),
  weeklyKm: known.weeklyKm ?? null,
  longestKm: known.longestKm ?? null,
  firstWeek: known.firstWeek ?? 1,
});

/** Long enough for this runner's long run to grow safely to what the goal asks for. */
export function allowedWeeks(known: Known): Range<number> {
  const { raceKm, reached } = known;
  const { longestKm } = startingVolume(runnerOf(known));
  let min = raceKm <= 8 ? 6 : raceKm <= 15 ? 8 : raceKm <= 30 ? 10 : raceKm <= 45 ? 12 : 14;
  while (min < MOST_WEEKS && !stillGetsThere(longestKm, raceKm, min, reached)) min++;
  return { min, max: MOST_WEEKS };
}

/** Mondays from which the plan still fits before the race. */
export function allowedStartDates(known: Known, raceDate: CalendarDay): Range<CalendarDay> {
  const raceWeek = mondayOf(raceDate);
  const { min, max } = allowedWeeks(known);
  return { min: addDays(raceWeek, -7 * (max - 1)), max: addDays(raceWeek, -7 * (min - 1)) };
}

/** The levels that run so often and get there in the weeks given. Never empty: if none does, the weeks don't count. */
export function allowedAbilities(known: Known, weeks = MOST_WEEKS): Ability[] {
  const runner = runnerOf(known);
  const levels = MOST_RUNS.filter(([, most]) => runner.runsPerWeek <= most).map(([ability]) => ability);
  const ready = levels.filter((ability) =>
    getsThere(startingVolume({ ...runner, ability }).longestKm, known.raceKm, weeks),
  );
  return ready.length > 0 ? ready : levels;
}

/**
 * What the runner has done lately, or else the usual. From half of it to twice as much, but never so little that the weeks
 * given wouldn't do.
 */
export function defaultMileages(known: Known, weeks = MOST_WEEKS, habits?: Habits) {
  const runner = { ...runnerOf(known), weeklyKm: null, longestKm: null };
  const usual = habits
    ? startFromHabits(runner, known.raceKm, weeks, habits)
    : startOfPlan(runner, known.raceKm, weeks);
  const needed = shortestStart(known.raceKm, weeks);
  // Every plan can begin with the shortest long run, also for someone who doesn't run at all.
  const leastLongKm = needed > SHORTEST_LONG_KM ? needed : 0;
  const leastWeeklyKm = leastLongKm && Math.ceil(smallestWeek(leastLongKm, runner.runsPerWeek));

  // Whoever runs as much as is usual for the level can say so.
  const ofLevel = startingVolume(runner);
  const around = (value: number, least: number, most: number, usualKm: number) => {
    const middle = Math.min(most, Math.round(value));
    const half = runner.ability === 'BEGINNER' ? 0 : Math.round(middle / 2);
    return {
      min: Math.min(middle, Math.max(half, least)),
      max: Math.min(most, 2 * Math.max(middle, Math.round(usualKm))),
      default: middle,
    };
  };
  return {
    totalWeekly: around(usual.weeklyKm, leastWeeklyKm, MOST_WEEKLY_KM, ofLevel.weeklyKm),
    longRun: around(usual.longestKm, leastLongKm, MOST_FIRST_LONG_KM, ofLevel.longestKm),
  };
}
