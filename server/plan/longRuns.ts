import { clamp, toHalf } from './numbers.ts';
import type { Reached } from './types.ts';

/** What a goal asks of the longest run in training. */
interface Demand {
  /** With less, nobody should stand at the start. Holds even for those who need more than `hours` for it. */
  leastKm: number;
  idealKm: number;
  /** Runners who begin near the ideal still go on, up to here. */
  mostKm: number;
  hours: number;
}

const DEMANDS: [raceKm: number, Demand][] = [
  [0, { leastKm: 0, idealKm: 0, mostKm: 24, hours: 2 }],
  [5, { leastKm: 5, idealKm: 10, mostKm: 22, hours: 1.75 }],
  [10, { leastKm: 8, idealKm: 14, mostKm: 25, hours: 2 }],
  [21, { leastKm: 16, idealKm: 20, mostKm: 28, hours: 2.75 }],
  [42, { leastKm: 26, idealKm: 32, mostKm: 34, hours: 3.5 }],
  [50, { leastKm: 28, idealKm: 36, mostKm: 36, hours: 4 }],
  [100, { leastKm: 36, idealKm: 44, mostKm: 44, hours: 6 }],
  [250, { leastKm: 45, idealKm: 55, mostKm: 55, hours: 7 }],
];

export const SHORTEST_LONG_KM = 3;
const CUT_BACK_EVERY = 4;

/** Goals between two rows of the table lie between their demands. */
export function demandOf(raceKm: number): Demand {
  const above = DEMANDS.findIndex(([km]) => km > raceKm);
  if (above < 0) return DEMANDS.at(-1)![1];
  const [[lowKm, low], [highKm, high]] = [DEMANDS[above - 1]!, DEMANDS[above]!];
  const between = (key: keyof Demand) => low[key] + ((high[key] - low[key]) * (raceKm - lowKm)) / (highKm - lowKm);
  return {
    leastKm: toHalf(between('leastKm')),
    idealKm: between('idealKm'),
    mostKm: between('mostKm'),
    hours: between('hours'),
  };
}

/** The most by which a long run may pass the longest so far: 15 %, but 1 to 3 km; 12 % once that is more. */
export const safeStep = (longKm: number) => toHalf(clamp(0.15 * longKm, 1, Math.max(3, 0.12 * longKm)));

/** Shares of the peak that the last weeks keep, the race week last. */
export function taperOf(raceKm: number): number[] {
  if (raceKm === 0) return [];
  if (raceKm <= 12) return [0.5];
  return raceKm <= 30 ? [0.6, 0.5] : [0.8, 0.6, 0.5];
}

/**
 * Every fourth week is a lighter one, counted from the last easy week, or from the runner's first. The last one before
 * the taper is the peak, and never easy.
 */
export const isCutBack = (week: number, loadWeeks: number, restedIn = 0) =>
  week > restedIn && (week - restedIn) % CUT_BACK_EVERY === 0 && week < loadWeeks;

/** How often the load can rise: in every week after the first but the cut-backs. */
export function growthSteps(loadWeeks: number, firstWeek: number, restedIn = 0): number {
  const cutBacks =
    Math.floor((loadWeeks - 1 - restedIn) / CUT_BACK_EVERY) - Math.floor((firstWeek - restedIn) / CUT_BACK_EVERY);
  return Math.max(0, loadWeeks - firstWeek - cutBacks);
}

/** Whether safe steps lead from a week's long run to the least that the goal asks for, before the taper begins. */
export function getsThere(
  longKm: number,
  raceKm: number,
  weeks: number,
  fromWeek = 1,
  goalKm = demandOf(raceKm).leastKm,
): boolean {
  const loadWeeks = weeks - taperOf(raceKm).length;
  let km = longKm;
  for (let week = fromWeek + 1; week <= loadWeeks; week++) if (!isCutBack(week, loadWeeks)) km += safeStep(km);
  return km >= goalKm;
}

/** The same for a runner who may be on the way already. */
export const stillGetsThere = (firstLongKm: number, raceKm: number, weeks: number, reached?: Reached) =>
  getsThere(firstLongKm, raceKm, weeks) && (!reached || getsThere(reached.longKm, raceKm, weeks, reached.week));

/** The shortest long run, in whole km, from which a plan of this length gets there. */
export function shortestStart(raceKm: number, weeks: number, goalKm = demandOf(raceKm).leastKm): number {
  let km = SHORTEST_LONG_KM;
  while (!getsThere(km, raceKm, weeks, 1, goalKm) && km < goalKm) km++;
  return km;
}
