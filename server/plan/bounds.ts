import { addDays, type CalendarDay, mondayOf } from '../../src/services/calendarDay.ts';
import type { Ability, TrainingMode } from './types.ts';
import { startingVolume } from './volume.ts';

/** What the questionnaire offers and what a running plan may be changed to. */
export interface Range<T> {
  min: T;
  max: T;
}

const MOST_WEEKS = 26;
const MOST_WEEKLY_KM = 100;
const MOST_LONG_KM = 30;

/** Fewest and most runs a week for each level that the plan engine builds for. */
const RUNS_OF_ABILITY: [Ability, Range<number>][] = [
  ['BEGINNER', { min: 2, max: 4 }],
  ['INTERMEDIATE', { min: 2, max: 5 }],
  ['ADVANCED', { min: 2, max: 6 }],
  ['ELITE', { min: 2, max: 7 }],
  ['ELITE_PLUS', { min: 2, max: 7 }],
];

export function allowedWeeks(raceKm: number): Range<number> {
  const min = raceKm <= 8 ? 6 : raceKm <= 15 ? 8 : raceKm <= 30 ? 10 : raceKm <= 45 ? 12 : 14;
  return { min, max: MOST_WEEKS };
}

/** Mondays from which the plan still fits before the race. */
export function allowedStartDates(raceKm: number, raceDate: CalendarDay): Range<CalendarDay> {
  const raceWeek = mondayOf(raceDate);
  const { min, max } = allowedWeeks(raceKm);
  return { min: addDays(raceWeek, -7 * (max - 1)), max: addDays(raceWeek, -7 * (min - 1)) };
}

/** Never empty: two runs a week suit everybody. */
export function allowedAbilities(runsPerWeek: number): Ability[] {
  const runs = Math.min(7, Math.max(2, runsPerWeek || 3));
  return RUNS_OF_ABILITY.filter(([, { min, max }]) => runs >= min && runs <= max).map(([ability]) => ability);
}

export function defaultMileages(answers: { ability: Ability; runsPerWeek: number; mode: TrainingMode }) {
  const { weeklyKm, longestKm } = startingVolume({ ...answers, weeklyKm: null, longestKm: null });
  const around = (value: number, most: number) => {
    const middle = Math.min(most, Math.round(value));
    return {
      min: answers.ability === 'BEGINNER' ? 0 : Math.round(middle / 2),
      max: Math.min(most, 2 * middle),
      default: middle,
    };
  };
  return { totalWeekly: around(weeklyKm, MOST_WEEKLY_KM), longRun: around(longestKm, MOST_LONG_KM) };
}
