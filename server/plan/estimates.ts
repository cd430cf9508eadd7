import { demandOf } from './longRuns.ts';
import { sum } from './numbers.ts';
import { canHold, type Effort, effortOfRun, paceSecondsPerKm, raceTimeRange, walkMps } from './paces.ts';
import type { RunRecipe, Terrain } from './types.ts';
import { WALKING_ENDS, withWalks } from './walkRuns.ts';

export const REST_SECONDS = 90;
export const SET_REST_SECONDS = 180;
export const WALK_BREAK_SECONDS = 60;
export const STRIDE_METRES = 100;

/** With a longest run of hardly more than half of a race, nobody can tell how it will go. Ultras can't ask for as much. */
const TELLING_SHARE = 0.55;
/** Beyond, hours are lost at rests and at night, which no training tells. */
const LONGEST_FORETOLD_KM = 100;

export const canForetell = (longestKm: number, raceKm: number): boolean =>
  raceKm <= LONGEST_FORETOLD_KM && longestKm >= Math.min(TELLING_SHARE * raceKm, 0.9 * demandOf(raceKm).leastKm);

/** Into how many parts a stretch falls, with walks between, for a runner who can't keep its effort up for so long. */
export function partsOf(km: number, effort: Effort, fiveKSeconds: number, stretchKm = Infinity): number {
  const mostKm = !canHold(fiveKSeconds, 'TEMPO') ? 0.5 : effort === 'EASY' ? stretchKm : stretchKm / 2;
  return Math.max(1, Math.ceil(km / mostKm));
}

/** Easy running before and after anything fast. */
const WARM_UP_SECONDS = 600;
const COOL_DOWN_SECONDS = 300;

const easyKmIn = (seconds: number, fiveKSeconds: number) => seconds / paceSecondsPerKm(fiveKSeconds, 'EASY');

/** What a run needs for both. */
export const leastEasyKm = (fiveKSeconds: number) => easyKmIn(WARM_UP_SECONDS + COOL_DOWN_SECONDS, fiveKSeconds);

/** Half of a run's easy part, or more of it where that is too short and leaves enough for the cool-down. */
export const warmUpKm = (easyKm: number, fiveKSeconds: number) =>
  Math.max(
    easyKm / 2,
    Math.min(easyKmIn(WARM_UP_SECONDS, fiveKSeconds), easyKm - easyKmIn(COOL_DOWN_SECONDS, fiveKSeconds)),
  );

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
  const { run, km, repeats, tempoKm, strides = 0, walkBreaks = 0, stretchKm } = recipe;
  const [fasterKm, effort] = fasterPart(recipe);
  const walksIn = (part: number, of: Effort) => partsOf(part, of, fiveKSeconds, stretchKm) - 1;
  // One more between easy running and anything quicker; after repeats there is a rest.
  const pause = stretchKm ? 1 : 0;
  let walks = strides + walkBreaks;
  if (fasterKm > 0 && !strides && !repeats) walks += walksIn(fasterKm, effort) + pause;
  if (run !== 'LONG_RUN' && (tempoKm ?? repeats)) {
    const before = warmUpKm(km - fasterKm, fiveKSeconds);
    walks += pause * (1 + walksIn(before, 'EASY') + walksIn(km - fasterKm - before, 'EASY'));
  } else if (fasterKm > 0 && !tempoKm && !repeats) walks += walksIn(km - fasterKm, 'EASY');
  const { sets = 0, repeats: count = 0 } = repeats ?? {};
  return walks * WALK_BREAK_SECONDS + sets * (count * REST_SECONDS + (sets > 1 ? SET_REST_SECONDS : 0));
}

/** How long the run takes, as a faster and a slower number of seconds. */
export function runDuration(recipe: RunRecipe, fiveKSeconds: number, terrain?: Terrain): [number, number] {
  // A race's time holds the walks.
  if (effortOfRun(recipe.run) === 'RACE') return raceTimeRange(fiveKSeconds, recipe.km, terrain);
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
