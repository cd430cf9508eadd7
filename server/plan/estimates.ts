import { demandOf } from './longRuns.ts';
import { sum } from './numbers.ts';
import { canHold, type Effort, effortOfRun, paceSecondsPerKm, walkMps } from './paces.ts';
import type { RunRecipe } from './types.ts';
import { WALKING_ENDS, withWalks } from './walkRuns.ts';

export const REST_SECONDS = 90;
export const SET_REST_SECONDS = 180;
export const WALK_BREAK_SECONDS = 60;
export const STRIDE_METRES = 100;

/** With a longest run below this share of what a race asks for, nobody can tell how it will go: 21 km for a marathon. */
const TELLING_SHARE = 0.8;

export const canForetell = (longestKm: number, raceKm: number) => longestKm >= TELLING_SHARE * demandOf(raceKm).leastKm;

/** Into how many parts a stretch falls, with walks between, for a runner who can't keep its effort up for so long. */
export function partsOf(km: number, effort: Effort, fiveKSeconds: number): number {
  if (effort === 'RACE') return 1;
  if (effort === 'EASY') {
    if (canHold(fiveKSeconds, 'STEADY')) return 1;
    return canHold(fiveKSeconds, 'TEMPO') ? Math.max(1, Math.floor(km)) : Math.ceil(2 * km);
  }
  // About a quarter of an hour at most for those who walk on easy runs, and less where the effort is too much for them.
  if (canHold(fiveKSeconds, effort)) return canHold(fiveKSeconds, 'STEADY') ? 1 : Math.ceil(km / 1.5);
  return Math.ceil(2 * km);
}

/** The part of a run that is faster than the rest of it. */
function fasterPart({ run, repeats, tempoKm, steadyKm, marathonKm, strides = 0 }: RunRecipe): [km: number, Effort] {
  if (tempoKm) return [tempoKm, 'TEMPO'];
  if (steadyKm) return [steadyKm, 'STEADY'];
  if (marathonKm) return [marathonKm, 'MARATHON'];
  if (!repeats) return [(strides * STRIDE_METRES) / 1000, 'STRIDES'];
  return [(repeats.sets * repeats.repeats * repeats.metres) / 1000, run === 'HILLS' ? 'HILLS' : 'INTERVALS'];
}

/** Seconds on the move for a runner who meets every target. */
export function runningSeconds(recipe: RunRecipe, fiveKSeconds: number): number {
  const pace = (effort: Effort) => paceSecondsPerKm(fiveKSeconds, effort, recipe.km);
  const [fasterKm, effort] = fasterPart(recipe);
  const isSpeedRun = recipe.run !== 'LONG_RUN' && Boolean(recipe.tempoKm ?? recipe.repeats);
  // Whoever runs and walks in turn warms up walking.
  const easy = isSpeedRun && !canHold(fiveKSeconds, 'TEMPO') ? 1000 / walkMps(fiveKSeconds) : pace('EASY');
  return fasterKm * pace(effort) + (recipe.km - fasterKm) * (effortOfRun(recipe.run) === 'RACE' ? pace('RACE') : easy);
}

export function restSeconds(recipe: RunRecipe, fiveKSeconds: number): number {
  const { repeats, strides = 0, walkBreaks = 0 } = recipe;
  if (!repeats) {
    const [fasterKm, effort] = fasterPart(recipe);
    const fasterWalks = fasterKm > 0 && !strides ? partsOf(fasterKm, effort, fiveKSeconds) - 1 : 0;
    // A tempo has a warm-up and a cool-down instead.
    const isMixed = fasterKm > 0 && !recipe.tempoKm;
    const easyWalks = isMixed ? partsOf(recipe.km - fasterKm, 'EASY', fiveKSeconds) - 1 : 0;
    return (strides + walkBreaks + fasterWalks + easyWalks) * WALK_BREAK_SECONDS;
  }
  return repeats.sets * (repeats.repeats * REST_SECONDS + (repeats.sets > 1 ? SET_REST_SECONDS : 0));
}

/** How long the run takes, as a faster and a slower number of seconds. */
export function runDuration(recipe: RunRecipe, fiveKSeconds: number): [number, number] {
  if (recipe.walkRun) {
    const { repeats, runSeconds, walkSeconds } = recipe.walkRun;
    const seconds = WALKING_ENDS + repeats * runSeconds + (repeats - 1) * walkSeconds;
    return [seconds, seconds];
  }
  const seconds = runningSeconds(recipe, fiveKSeconds) + restSeconds(recipe, fiveKSeconds);
  return [Math.round((seconds * 0.95) / 60) * 60, Math.round((seconds * 1.05) / 60) * 60];
}

/** In easy running, with the walks that the runner needs. */
export function easySecondsPerKm(fiveKSeconds: number): number {
  if (canHold(fiveKSeconds, 'STEADY')) return paceSecondsPerKm(fiveKSeconds, 'EASY');
  const run = withWalks({ type: 'RUN', run: 'EASY_RUN', km: 10 }, fiveKSeconds);
  return sum(runDuration(run, fiveKSeconds)) / 2 / run.km;
}

/** "35m - 40m", "1h 5m - 1h 15m", or one value when both round to the same. */
export function durationRangeText([fast, slow]: [number, number]): string {
  const text = (seconds: number) => {
    const minutes = Math.round(seconds / 60);
    const hours = Math.floor(minutes / 60);
    return hours > 0 ? `${hours}h${minutes % 60 > 0 ? ` ${minutes % 60}m` : ''}` : `${minutes}m`;
  };
  return text(fast) === text(slow) ? text(fast) : `${text(fast)} - ${text(slow)}`;
}
