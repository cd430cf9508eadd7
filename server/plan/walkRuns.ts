import { canHold, paceSecondsPerKm, walkMps } from './paces.ts';
import type { RunRecipe, WalkRun } from './types.ts';

/** Running stretches of the nine weeks, in minutes. */
const RUN_MINUTES = [1, 1.5, 2, 3, 5, 8, 12, 20, 30];
const RUNNING_PER_SESSION = [10, 12, 14, 15, 20, 24, 24, 20, 30];
const WALK_SECONDS = 90;
/** Each walk-run begins and ends with five minutes of walking. */
export const WALKING_ENDS = 600;
export const COUCH_WEEKS = RUN_MINUTES.length;
/** In a week, each with a day of rest after it. */
export const MOST_WALK_RUNS = 3;
/** After a birth or an injury the running stretches grow from 90 seconds to 12 minutes; easy runs follow. */
export const RETURN_WALK_WEEKS = 6;

export function walkRunOfReturn(week: number, fiveKSeconds: number): RunRecipe {
  const longest = canHold(fiveKSeconds, 'TEMPO') ? Infinity : mixesOf(fiveKSeconds)[0]![1] / 60;
  // For those who run and walk in turn anyway, the stretches get no longer than they will be afterwards.
  const lastWeek = RUN_MINUTES.findLastIndex((minutes) => minutes <= Math.max(longest, RUN_MINUTES[1]!));
  return walkRunOfWeek(Math.min(week, lastWeek), RETURN_WALK_WEEKS + 2, fiveKSeconds);
}

/** The session of a week; shorter plans skip the first weeks. */
export function walkRunOfWeek(week: number, weeks: number, fiveKSeconds: number): RunRecipe {
  const index = Math.min(COUCH_WEEKS - 1, Math.max(0, COUCH_WEEKS - weeks + week - 1));
  const minutes = RUN_MINUTES[index]!;
  const repeats = Math.max(1, Math.round(RUNNING_PER_SESSION[index]! / minutes));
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
 * How those run who can't keep a steady effort up for long: up to these times over 5 km, so many seconds of running and of
 * walking in turn. Everybody is a little slower with them than in a race.
 */
const MIXES: [fiveKSeconds: number, runSeconds: number, walkSeconds: number][] = [
  [2800, 300, 60],
  [2900, 120, 60],
  [3050, 60, 60],
  [3350, 60, 120],
  [Infinity, 60, 180],
];

const mixesOf = (fiveKSeconds: number) => MIXES.filter(([slowest]) => fiveKSeconds <= slowest);

/** The same distance at the runner's own pace: with a walk after each kilometre, or with more walking than that. */
export function withWalks(run: RunRecipe, fiveKSeconds: number): RunRecipe {
  const isEasy = run.run === 'EASY_RUN' || run.run === 'LONG_RUN';
  // Anything quicker in it has its walks around it.
  const hasMore = run.repeats ?? run.tempoKm ?? run.marathonKm ?? run.steadyKm ?? run.strides;
  if (!isEasy || hasMore || canHold(fiveKSeconds, 'STEADY')) return run;
  if (canHold(fiveKSeconds, 'TEMPO')) return { ...run, walkBreaks: Math.max(1, Math.floor(run.km) - 1) };
  const { type, km } = run;
  return { type, run: run.run, km, walkRun: mixOver(km, fiveKSeconds) };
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
