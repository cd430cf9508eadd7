import { weekdayOf } from '../../src/services/calendarDay.ts';
import { BREAK_DAYS, leftAfter, shareAfterRace } from './breaks.ts';
import { easySecondsPerKm } from './estimates.ts';
import { demandOf, growthSteps, isCutBack, safeStep, stillGetsThere, taperOf } from './longRuns.ts';
import { clamp, downToHalf, toHalf } from './numbers.ts';
import { MODE_FACTORS } from './paces.ts';
import { SHORTEST_RUN_KM, startingVolume, startOfRunner, usualLongKm } from './start.ts';
import type { Back, Level, PlanAnswers, Reached, WeekKind } from './types.ts';
import { RETURN_WALK_WEEKS } from './walkRuns.ts';

const CUT_BACK_FACTOR = 0.8;
/** So a break leads to no more than the lighter week that stood there, however short it was. */
const LIGHTER_COMEBACK = CUT_BACK_FACTOR / leftAfter(BREAK_DAYS);
const EASING_FACTOR = 0.7;
/** What a runner who needs no more for the goal still adds: with each step, and over the whole plan. */
const GAIN = { perStep: 0.03, most: 0.25 };
/** How fast a week may grow; a little faster while the long run is leaving the other runs behind. */
const WEEKLY_GROWTH = { usual: 0.1, catchingUp: 0.15, leastKm: 1 };
/** An average other run as a share of the long run. */
const OTHER_SHARE = { wanted: 0.35, most: 0.9 };
/** Short runs should come closer to the long one than that share; long ones need not keep up with it. */
const OTHER_KM = { short: 5, shortShare: 0.6, most: 12 };
/** Growth of the long run with each step, on average, for distance that the goal doesn't strictly need. */
const UNHURRIED = 1.13;
/** A recovery plan leads from this share of a usual week to that one. */
const RECOVERY = { from: 0.4, to: 0.85, firstRuns: 3 };
const [THURSDAY, SATURDAY] = [3, 5];

export interface WeekLoad {
  kind: WeekKind;
  /** Soon after a break or a race, nothing is fast. */
  isEasy?: boolean;
  longKm: number;
  /** The other runs: how many, and their distance together. */
  otherRuns: number;
  otherKm: number;
  /** From 0 in the first week to 1 at the peak. */
  progress: number;
  level: Level;
}

type FullWeek = Omit<WeekLoad, 'kind' | 'isEasy' | 'level'>;

/** Beyond 50 km no single run can prepare for the race: a second long one joins it, on tired legs. */
export const hasSecondLongRun = ({ raceKm, runsPerWeek }: PlanAnswers) => raceKm > 50 && runsPerWeek > 2;
export const lacksSecondLongRun = ({ raceKm, runsPerWeek }: PlanAnswers) => raceKm > 50 && runsPerWeek <= 2;

export const longestOtherKm = (longKm: number) => Math.max(SHORTEST_RUN_KM, downToHalf(OTHER_SHARE.most * longKm));

/** The load of every week: three weeks up, one easier, then the taper. */
export function weeklyLoads(answers: PlanAnswers, weeks: number, reached?: Reached): WeekLoad[] {
  const { weeklyKm, longestKm: longKm } = startOfRunner(answers, weeks);
  const otherRuns = answers.runsPerWeek - 1;
  const toldOtherKm = Math.max(otherRuns * SHORTEST_RUN_KM, toHalf(weeklyKm - longKm));
  const otherKm = Math.min(toldOtherKm, otherRuns * longestOtherKm(longKm));
  let load: FullWeek = { longKm, otherRuns, otherKm, progress: 0 };
  if (answers.recovers) return recoveryLoads(heldTo(load, reached), weeks);

  const taper = fittedTaper(answers, longKm, weeks, reached).slice(-weeks);
  const loadWeeks = weeks - taper.length;
  const firstWeek = answers.firstWeek + (answers.returns ? RETURN_WALK_WEEKS : 0);
  let restedIn = answers.firstWeek - 1;
  const steps = growthSteps(loadWeeks, firstWeek, restedIn);
  const peak = peakOf(answers, longKm, toldOtherKm, steps);

  const loads: WeekLoad[] = [];
  for (let week = 1, step = 0; week <= weeks; week++) {
    if (week - 1 === reached?.week) {
      // Walk-runs make ready for what follows them, whatever a break has left.
      if (!reached.hasRaced && week >= firstWeek) load = heldTo(load, reached);
      restedIn = reached.restedIn ?? restedIn;
    }
    const weeksBack = week - (reached?.week ?? week);
    const isEasy = weeksBack > 0 && weeksBack <= (reached?.easyWeeks ?? 0);
    const isDue = isCutBack(week, loadWeeks, restedIn);
    const isLighter = isDue && !isEasy;
    if (isEasy || isLighter) restedIn = week;
    if (week > loadWeeks) {
      const kind = week === weeks ? 'RACE' : isEasy ? 'COMEBACK' : 'TAPER';
      loads.push({ ...scaled(load, taper[week - loadWeeks - 1]!, kind), isEasy });
    } else if (isEasy && reached?.hasRaced) {
      loads.push(scaled(load, shareAfterRace(reached.easyWeeks! + 1 - weeksBack), 'RECOVERY'));
    } else if (isLighter) {
      loads.push(scaled(load, CUT_BACK_FACTOR, 'CUT_BACK'));
    } else {
      if (week > firstWeek) {
        const progress = Math.min(1, ++step / steps);
        const onLine = (from: number, to: number) => toHalf(from + (to - from) * progress);
        const aim = { longKm: onLine(longKm, peak.longKm), otherKm: onLine(otherKm, peak.otherKm) };
        const beginsAnew = weeksBack === 1 && reached?.easyWeeks !== undefined;
        load = { ...(beginsAnew ? load : grown(load, aim)), progress };
      }
      loads.push(scaled(load, isDue ? LIGHTER_COMEBACK : 1, isEasy ? 'COMEBACK' : 'BUILD'));
    }
  }
  return loads;
}

/** New answers can ask for less at once; more takes the same safe steps as ever. */
function heldTo(load: FullWeek, reached: Level = load): FullWeek {
  return { ...load, longKm: Math.min(load.longKm, reached.longKm), otherKm: Math.min(load.otherKm, reached.otherKm) };
}

/**
 * What a runner tells on the way that they run is what they run now, and not what they did when the plan began. Undefined
 * if the plan asks for no more than that.
 */
export function reachedAsTold(answers: PlanAnswers, before: Reached, week: number): Back | undefined {
  const { weeklyKm, longestKm } = startingVolume(answers);
  const otherRuns = answers.runsPerWeek - 1;
  const longKm = Math.min(before.longKm, longestKm);
  const otherKm = Math.min(before.otherKm, toHalf(weeklyKm - longestKm), otherRuns * longestOtherKm(longKm));
  const easyWeeks = Math.max(0, before.week + 1 + (before.easyWeeks ?? 0) - week);
  const isLess = longKm < before.longKm || otherKm < before.otherKm;
  return isLess ? { ...before, week: week - 1, longKm, otherKm, easyWeeks } : undefined;
}

/** A race before the weekend leaves its own week few days to rest in, so the taper begins a week sooner if it can. */
function fittedTaper(
  { raceKm, endDate, longRunDay }: PlanAnswers,
  longKm: number,
  weeks: number,
  reached?: Reached,
): number[] {
  const taper = taperOf(raceKm);
  const raceDay = weekdayOf(endDate);
  if (taper.length > 0 && raceDay < THURSDAY) {
    const hasWeekToSpare = taper.length === 1 || stillGetsThere(longKm, raceKm, weeks - 1, reached);
    return [...taper.slice(hasWeekToSpare ? 0 : 1), taper.at(-1)!];
  }
  // Longer tapers have eased off by then; a single week's would follow right on the peak.
  const followsPeak = taper.length === 1 && raceDay < Math.max(SATURDAY, longRunDay);
  return followsPeak ? [EASING_FACTOR, ...taper] : taper;
}

function peakOf(answers: PlanAnswers, firstLongKm: number, firstOtherKm: number, steps: number): Level {
  const mode = MODE_FACTORS[answers.mode];
  const { leastKm, idealKm, mostKm, hours } = demandOf(answers.raceKm);
  const gain = 1 + mode * Math.min(GAIN.most, GAIN.perStep * steps);
  const inTimeKm = (hours * 3600) / easySecondsPerKm(answers.fiveKSeconds);
  const gainedKm = answers.returns ? usualLongKm(answers.ability) : gain * firstLongKm;
  const wantedKm = Math.max(mode * idealKm, Math.min(mostKm, gainedKm));
  const sensibleKm = Math.min(wantedKm, inTimeKm, firstLongKm * UNHURRIED ** steps);
  const longKm = toHalf(Math.max(firstLongKm, leastKm, sensibleKm));

  const eachKm = clamp(
    OTHER_SHARE.wanted * longKm,
    Math.min(OTHER_KM.short, OTHER_KM.shortShare * longKm),
    mode * OTHER_KM.most,
  );
  const otherKm = Math.max(gain * firstOtherKm, eachKm * (answers.runsPerWeek - 1));
  return { longKm, otherKm: otherKm + (hasSecondLongRun(answers) ? longKm / 4 : 0) };
}

/** A step towards the straight line from start to peak, as far as it is safe. The long run goes first, the others get what is left. */
function grown(load: FullWeek, aim: Level): FullWeek {
  // A week's only run can't grow faster than a week may.
  const weekStep = Math.max(WEEKLY_GROWTH.leastKm, downToHalf(WEEKLY_GROWTH.usual * load.longKm));
  const longStep = Math.min(load.otherRuns > 0 ? safeStep(load.longKm) : weekStep, aim.longKm - load.longKm);
  const longKm = load.longKm + longStep;

  const isBehind = load.otherKm < OTHER_SHARE.wanted * longKm * load.otherRuns;
  const growth = isBehind ? WEEKLY_GROWTH.catchingUp : WEEKLY_GROWTH.usual;
  const allowedKm = Math.max(WEEKLY_GROWTH.leastKm, growth * (load.longKm + load.otherKm));
  const otherStep = Math.min(downToHalf(allowedKm - longStep), aim.otherKm - load.otherKm);
  const otherKm = Math.min(load.otherKm + Math.max(0, otherStep), load.otherRuns * longestOtherKm(longKm));
  return { ...load, longKm, otherKm };
}

function scaled(load: FullWeek, factor: number, kind: WeekKind): WeekLoad {
  return {
    ...load,
    kind,
    level: { longKm: load.longKm, otherKm: load.otherKm },
    longKm: Math.max(SHORTEST_RUN_KM, toHalf(load.longKm * factor)),
    otherKm: Math.max(SHORTEST_RUN_KM * load.otherRuns, toHalf(load.otherKm * factor)),
  };
}

/** A taper in reverse: a few short runs first, then one more each week. */
function recoveryLoads(usual: FullWeek, weeks: number): WeekLoad[] {
  const level = { longKm: usual.longKm, otherKm: usual.otherKm };
  return Array.from({ length: weeks }, (_, i) => {
    const progress = i / Math.max(1, weeks - 1);
    const otherRuns = Math.min(usual.otherRuns, RECOVERY.firstRuns - 1 + i);
    const otherKm = (usual.otherKm * otherRuns) / Math.max(1, usual.otherRuns);
    const factor = RECOVERY.from + (RECOVERY.to - RECOVERY.from) * progress;
    return { ...scaled({ ...usual, otherRuns, otherKm, progress }, factor, 'RECOVERY'), level };
  });
}
