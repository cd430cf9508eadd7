import { sum } from './numbers.ts';
import type { Weekday } from './types.ts';

/** Days between two weekdays, the short way round the week. */
const gap = (a: Weekday, b: Weekday) => Math.min((a - b + 7) % 7, (b - a + 7) % 7);

export const gapsOf = (days: Weekday[]) => days.flatMap((day, i) => days.slice(i + 1).map((other) => gap(day, other)));

/** Among equals the later one, which makes Saturday the neighbour of Sunday. */
export const nearestDay = (days: Weekday[], to: Weekday): Weekday | undefined =>
  days.toSorted((a, b) => gap(a, to) - gap(b, to) || b - a)[0];

/** Every way to choose so many of them. */
export function* choose(days: Weekday[], count: number, from = 0): Generator<Weekday[]> {
  if (count === 0) yield [];
  for (let i = from; i <= days.length - count && count > 0; i++) {
    for (const rest of choose(days, count - 1, i + 1)) yield [days[i]!, ...rest];
  }
}

/** The choice whose closest neighbours lie farthest apart; among equals the one with most room overall. */
function mostSpread(candidates: Weekday[], count: number, fixed: Weekday[]): Weekday[] {
  let best: Weekday[] = [];
  let bestScore = -1;
  for (const chosen of choose(candidates, Math.min(count, candidates.length))) {
    const gaps = gapsOf([...fixed, ...chosen]);
    const score = Math.min(7, ...gaps) * 100 + sum(gaps);
    if (score > bestScore) [best, bestScore] = [chosen, score];
  }
  return best;
}

interface RunDays {
  hard: Weekday[];
  easy: Weekday[];
}

/**
 * Spreads the runs beside the long run (or race) over the chosen days, the hard ones farthest from it. Next to it every run
 * is easy, also where no other day is free.
 */
export function spreadRuns(chosen: Weekday[], mainDay: Weekday, runs: number, hardRuns: number): RunDays {
  const free = [...new Set(chosen)].filter((day) => day !== mainDay).sort();
  const days = mostSpread(free, runs, [mainDay]);
  const apart = days.filter((day) => gap(day, mainDay) > 1);
  let hard = mostSpread(apart, hardRuns, [mainDay]);
  // A second hard run needs an easy day on both sides.
  if (hard.length > 1 && Math.min(...gapsOf([mainDay, ...hard])) < 2) hard = mostSpread(apart, 1, [mainDay]);
  return { hard, easy: days.filter((day) => !hard.includes(day)) };
}
