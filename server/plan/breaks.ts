import { clamp, toHalf } from './numbers.ts';
import type { Back, Level } from './types.ts';

/** Fewer days without a run are a part of training. */
export const BREAK_DAYS = 10;
/** Form that each whole week off costs, as a share of what was there, and what is left of it in the end. */
const LOST_PER_WEEK = 0.1;
const LEAST_LEFT = 0.3;
const MOST_EASY_WEEKS = 4;
/** Speed goes more slowly than distance: this much of the same loss. */
const SPEED_SHARE = 0.15;

/** The share of their distance that a runner has left after so many days off. */
export const leftAfter = (days: number) => clamp(1 - LOST_PER_WEEK * Math.floor(days / 7), LEAST_LEFT, 1);

/** Where a runner goes on after some days without a run. The safe steps of a plan then take about as long as the break. */
export function reachedAfterBreak({ longKm, otherKm }: Level, days: number, week: number): Back {
  const left = leftAfter(days);
  const easyWeeks = clamp(Math.round(Math.floor(days / 7) / 2), 1, MOST_EASY_WEEKS);
  return { week, longKm: toHalf(left * longKm), otherKm: toHalf(left * otherKm), easyWeeks };
}

/** So many weeks of form a break costs at most. */
export const MOST_WEEKS_LOST = Math.round((1 - LEAST_LEFT) / LOST_PER_WEEK);

/** A race time while so many weeks off aren't made up for, as a multiple of the usual one. */
export const slowerAfterBreak = (weeksLost: number) => 1 + SPEED_SHARE * LOST_PER_WEEK * weeksLost;

/** Legs need an easy day for every mile of a race. */
const KM_PER_EASY_DAY = 1.6;
/** Each easy week that is still to come takes so much off a usual one. */
const RACE_COSTS_PER_WEEK = 0.17;

/** So many weeks after a race hold nothing fast. */
export const easyWeeksAfterRace = (raceKm: number, daysSince: number) =>
  clamp(Math.round((raceKm / KM_PER_EASY_DAY - daysSince) / 7), 0, MOST_EASY_WEEKS);

/** A week on the way back from a race, as a share of a usual one: the race costs rest, and no form. */
export const shareAfterRace = (easyWeeksLeft: number) => 1 - RACE_COSTS_PER_WEEK * easyWeeksLeft;

/**
 * The week of walk-runs that is to be done after a break, instead of the next one. Each week off costs what was gained in one,
 * so after a single one the last session comes again.
 */
export const weekAfterBreak = (next: number, days: number) => Math.max(1, next - Math.floor(days / 7));
