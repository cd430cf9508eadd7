import { clamp, toHalf } from './numbers.ts';
import { canHold, effortOfRun, paceSecondsPerKm, walkMps } from './paces.ts';
import type { RunRecipe, WalkRun } from './types.ts';

/** Running stretches of the nine weeks, in minutes. */
const RUN_MINUTES = [1, 1.5, 2, 3, 5, 8, 12, 20, 30];
const RUNNING_PER_SESSION = [10, 12, 14, 15, 20, 24, 24, 20, 30];
/** From 20 minutes to half an hour would be too much at once. */
const MINUTES_BETWEEN = 25;
const WALK_SECONDS = 90;
/** Each walk-run begins and ends with five minutes of walking. */
export const WALKING_ENDS = 600;
const COUCH_WEEKS = RUN_MINUTES.length;
/** In a week, each with a day of rest after it. */
export const MOST_WALK_RUNS = 3;
/** After a birth or an injury the running stretches grow from 90 seconds to 12 minutes; easy runs follow. */
export const RETURN_WALK_WEEKS = 6;
/** What six weeks leave of a slow runner's time over 5 km. */
const FALL_BY_THEN = 0.97;
/** These still have a walk after so many minutes, in the weeks after the walk-runs. */
const MINUTES_AFTER_RETURN = [16, 21, 27, 35];

export function walkRunOfReturn(week: number, fiveKSeconds: number): RunRecipe {
  const afterwards = FALL_BY_THEN * fiveKSeconds;
  const longest = canHold(afterwards, 'TEMPO') ? Infinity : mixesOf(afterwards)[0]![1] / 60;
  // For those who run and walk in turn anyway, the stretches get no longer than they will be afterwards.
  const lastWeek = RUN_MINUTES.findLastIndex((minutes) => minutes <= Math.max(longest, RUN_MINUTES[1]!));
  return walkRunOfWeek(Math.min(week, lastWeek), RETURN_WALK_WEEKS + 2, fiveKSeconds);
}

/** On the way from the walk-runs to running on. */
export function stretchOfReturn(week: number, fiveKSeconds: number): { stretchKm?: number } {
  const minutes = MINUTES_AFTER_RETURN[week - RETURN_WALK_WEEKS - 1];
  return minutes ? { stretchKm: (minutes * 60) / paceSecondsPerKm(fiveKSeconds, 'EASY') } : {};
}

/** The session of a week; shorter plans skip the first weeks. */
export function walkRunOfWeek(week: number, weeks: number, fiveKSeconds: number): RunRecipe {
  const index = Math.min(COUCH_WEEKS - 1, Math.max(0, COUCH_WEEKS - weeks + week - 1));
  const minutes = RUN_MINUTES[index]!;
  return walkRunOf(minutes, Math.max(1, Math.round(RUNNING_PER_SESSION[index]! / minutes)), fiveKSeconds);
}

export const runBeforeLastWeek = (fiveKSeconds: number) => walkRunOf(MINUTES_BETWEEN, 1, fiveKSeconds);

function walkRunOf(minutes: number, repeats: number, fiveKSeconds: number): RunRecipe {
  const runningKm = (repeats * minutes * 60) / paceSecondsPerKm(fiveKSeconds, 'EASY');
  const walkingKm = (((repeats - 1) * WALK_SECONDS + WALKING_ENDS) * walkMps(fiveKSeconds)) / 1000;
  return {
    type: 'RUN',
    run: 'WALK_RUN',
    km: Math.round((runningKm + walkingKm) * 2) / 2,
    walkRun: { repeats, runSeconds: minutes * 60, walkSeconds: WALK_SECONDS },
  };
}

/**
 * How those run who can't keep a strong effort up for long: up to these times over 5 km, so many seconds of running and of
 * walking in turn. Everybody is a little slower with them than in a race. No step is so wide that it would hurt.
 */
const MIXES: [fiveKSeconds: number, runSeconds: number, walkSeconds: number][] = [
  [2690, 480, 60],
  [2760, 300, 60],
  [2830, 180, 60],
  [2900, 120, 60],
  [2975, 90, 60],
  [3050, 60, 60],
  [3200, 60, 90],
  [3350, 60, 120],
  [3500, 60, 150],
  [Infinity, 60, 180],
];

/**
 * Others run further before they walk: five kilometres at this time over 5 km, and half a kilometre less with every 24
 * seconds more. Training takes about two weeks for each.
 */
const STRETCH = { mostKm: 5, fiveKSeconds: 2400, secondsPerKm: 48 };
/** Nobody walks just before the end: the last stretch may be longer by this share. */
const LEFT_OVER = 0.23;

const mixesOf = (fiveKSeconds: number) => MIXES.filter(([slowest]) => fiveKSeconds <= slowest);

/**
 * The run with the walks that its runner needs. They get fewer as the time over 5 km falls; but only one that was run, and
 * not one that training lets us expect, ends them.
 */
export function withWalks(run: RunRecipe, fiveKSeconds: number, toldFiveK = fiveKSeconds): RunRecipe {
  const { type, km, byFeel, walkBreaks = 0 } = run;
  const isRace = effortOfRun(run.run) === 'RACE';
  // Anything quicker in it has its walks around it.
  const hasMore = run.repeats ?? run.tempoKm ?? run.marathonKm ?? run.steadyKm ?? run.strides;
  const isPlain = !hasMore && (isRace || run.run === 'EASY_RUN' || run.run === 'LONG_RUN');
  if (!canHold(fiveKSeconds, 'TEMPO')) {
    if (!isPlain) return run;
    const walkRun = isRace ? mixOfRace(km, fiveKSeconds) : mixOver(km, fiveKSeconds);
    return { type, run: run.run, km, walkRun, ...(byFeel && { byFeel }) };
  }
  const stretchKm = Math.min(
    run.stretchKm ?? Infinity,
    canHold(toldFiveK, 'STEADY') ? Infinity : stretchOf(fiveKSeconds),
  );
  if (stretchKm === Infinity) return run;
  const breaks = isPlain ? Math.max(walkBreaks, Math.ceil(km / stretchKm - LEFT_OVER) - 1) : 0;
  return { ...run, stretchKm, ...(breaks > 0 && { walkBreaks: breaks }) };
}

function stretchOf(seconds: number): number {
  const { mostKm, fiveKSeconds, secondsPerKm } = STRETCH;
  return toHalf(clamp(mostKm - (seconds - fiveKSeconds) / secondsPerKm, 1, mostKm));
}

function mixOver(km: number, fiveKSeconds: number): WalkRun {
  const walking = walkMps(fiveKSeconds);
  const running = 1000 / paceSecondsPerKm(fiveKSeconds, 'EASY');
  const mixes = mixesOf(fiveKSeconds).map(([, runSeconds, walkSeconds]): WalkRun => {
    const left = km * 1000 - (WALKING_ENDS - walkSeconds) * walking;
    const repeats = Math.round(left / (runSeconds * running + walkSeconds * walking));
    return { repeats: Math.max(2, repeats), runSeconds, walkSeconds };
  });
  // Short runs have shorter parts.
  return mixes.find(({ repeats }) => repeats > 2) ?? mixes.at(-1)!;
}

/** It may take longer than expected, and nobody should be left without the next walk before the finish. */
const MORE_TIME = 1.05;

/** From the start line on. */
function mixOfRace(km: number, fiveKSeconds: number): WalkRun {
  const [, runSeconds, walkSeconds] = mixesOf(fiveKSeconds)[0]!;
  const pairSeconds = runSeconds + walkSeconds;
  const practised = (1000 * runSeconds) / paceSecondsPerKm(fiveKSeconds, 'EASY') + walkSeconds * walkMps(fiveKSeconds);
  const raced = (1000 * pairSeconds) / paceSecondsPerKm(fiveKSeconds, 'RACE', km);
  const pairs = (km * 1000) / Math.max(practised, raced);
  return { repeats: Math.max(Math.ceil(pairs), Math.round(MORE_TIME * pairs)), runSeconds, walkSeconds };
}
