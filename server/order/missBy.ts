import type { Activity, Lap } from '../activity/activities.ts';
import {
  effortOfRun,
  paceSecondsPerKm,
  type Recipe,
  restSeconds,
  runningSeconds,
  type RunRecipe,
} from '../plan/index.ts';

/** Not hills: how fast they can be run depends on the slope. */
const SPEED_RUNS = ['TEMPO', 'INTERVALS'];
export const isSpeedRun = (recipe: Recipe): recipe is RunRecipe =>
  recipe.type === 'RUN' && SPEED_RUNS.includes(recipe.run);

/** How far a lap's length may be from that of the step which it stands for. */
const SAME_LENGTH = 0.1;
/** With less of the fast part done, a run says nothing about the runner's paces. */
const LEAST_DONE = 0.5;

/** Laps that were entered by hand have no moving time. */
const secondsOf = ({ movingTime, distance, averageSpeed }: Lap) =>
  movingTime ? movingTime / 1000 : averageSpeed ? (distance ?? 0) / averageSpeed : 0;

const total = (laps: Lap[], of: (lap: Lap) => number) => laps.reduce((sum, lap) => sum + of(lap), 0);

/** The laps of the fast part, or null where they can't be told from the others. */
function fastLaps(laps: Lap[], count: number, metres: number): Lap[] | null {
  const timed = laps.filter((lap) => lap.distance && secondsOf(lap) > 0);
  if (laps.some(({ lapIntensity }) => lapIntensity)) {
    // A speed workout always begins with a warm-up, though older apps called an open one active.
    return timed.filter((lap) => lap !== laps[0] && lap.lapIntensity === 'ACTIVE');
  }

  // A watch that ends a lap with every kilometre or mile knows nothing of the steps.
  const isLike = (length: number, share: number) => (lap: Lap) => Math.abs(lap.distance! / length - 1) <= share;
  if (timed.slice(0, -1).every(isLike(timed[0]?.distance ?? 0, 0.01))) return null;
  const fitting = timed.slice(1).filter(isLike(metres, SAME_LENGTH));
  const fastest = fitting.toSorted((a, b) => secondsOf(a) / a.distance! - secondsOf(b) / b.distance!);
  return fitting.length >= count ? fastest.slice(0, count) : null;
}

/** How much slower than its target a speed workout was run, as a share of the target; null where it doesn't tell. */
export function missBy(recipe: Recipe, run: Pick<Activity, 'laps' | 'summary'>, fiveK: number): number | null {
  if (!isSpeedRun(recipe)) return null;
  const { repeats, tempoKm = 0 } = recipe;
  const [count, metres] = repeats ? [repeats.sets * repeats.repeats, repeats.metres] : [1, tempoKm * 1000];

  const laps = fastLaps(run.laps, count, metres);
  if (laps) {
    const km = total(laps, ({ distance }) => distance!) / 1000;
    if (km * 1000 < LEAST_DONE * count * metres) return null;
    return total(laps, secondsOf) / km / paceSecondsPerKm(fiveK, effortOfRun(recipe.run)) - 1;
  }

  const { distance, movingTime, totalTime } = run.summary;
  const seconds = ((movingTime || totalTime) / distance) * recipe.km;
  if (distance < LEAST_DONE * recipe.km * 1000 || !seconds) return null;
  // The clock may have run during the rests or not: anything between the two is on target.
  const withoutRests = runningSeconds(recipe, fiveK);
  if (seconds < withoutRests) return seconds / withoutRests - 1;
  return Math.max(0, seconds - withoutRests - restSeconds(recipe, fiveK)) / withoutRests;
}
