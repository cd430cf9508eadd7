import type { PbType } from '../../src/api/enums.ts';
import { utcDayOf } from '../../src/services/calendarDay.ts';
import { BEST_METRES } from '../../src/text/constants/raceTimes.ts';
import type { RunnerContext } from '../context.ts';
import { effortOfRun } from '../plan/index.ts';
import { completedWorkouts } from '../workout/workouts.ts';
import { type Activity, type Effort, streams } from './activities.ts';
import { fastestOver, onFoot, type Progress } from './analyse.ts';

/** Empty for a run that was entered, or of which only the totals are known. */
function progressOf(context: RunnerContext, id: string): Progress[] {
  const { time = [], distance = [] } = (streams(context).get(id)?.values ?? {}) as Record<string, number[] | undefined>;
  return onFoot(time.map((seconds, i) => ({ time: seconds, distance: distance[i]! })));
}

/** Whoever ran so much more or less of a course ran something else. */
const SAME_COURSE = 0.1;
/** Unless the rest was so much slower: a warm-up, or the way home of somebody who forgot to stop. */
const NO_RACE = 1.15;
/** The share of a course by which people move, or seem to, while they wait at its start or stand behind the line. */
const WAITING = 0.01;
/** So much slower does a wait make the whole race, at least. */
const SLOWED = 1.03;

/**
 * The seconds that a runner took for a race's course, if this run was over it. A stop on the way counts; what was
 * recorded before the start and after the finish doesn't. A part that is missing was run as fast as the others.
 */
export function secondsOver(context: RunnerContext, run: Activity, metres: number): number | undefined {
  const { id, summary, fastestTimes } = run;
  const samples = progressOf(context, id);
  const total = samples.at(-1)?.distance || summary.distance;
  if (total < metres * (1 - SAME_COURSE)) return undefined;

  const best = fastestTimes.find(({ distance }) => Math.abs(distance - metres) < 1);
  let seconds = best ? best.time / 1000 : (summary.totalTime / 1000 / total) * metres;
  if (samples.length > 0) {
    const paceOver = (length: number) => fastestOver(samples, length) / length;
    const length = Math.min(metres, total);
    const [pace, withoutWait] = [paceOver(length), paceOver(length * (1 - WAITING))];
    if (pace > withoutWait * SLOWED) seconds = withoutWait * metres;
    else if (!best) seconds = pace * metres;
  }
  if (total <= metres * (1 + SAME_COURSE)) return seconds;
  const elapsed = samples.length > 0 ? samples.at(-1)!.time - samples[0]!.time : summary.totalTime / 1000;
  return (elapsed - seconds) / (total - metres) > (NO_RACE * seconds) / metres ? seconds : undefined;
}

/** A phone may measure a course so much too short or too long. */
const MISMEASURED = 0.01;
/** Metres. Whoever runs as far as a half marathon has run one, race or not. */
const ONLY_RACED = 20_000;

/** Of a plan or by itself: linked to it, or run on its day. */
function isRace(context: RunnerContext, { runType, workoutId, createdOn, tzOffset }: Activity): boolean {
  const day = utcDayOf(createdOn + tzOffset);
  const races = completedWorkouts(context).filter(
    ({ recipe }) => recipe.type === 'RUN' && effortOfRun(recipe.run) === 'RACE',
  );
  return runType === 'RACE' || races.some(({ id, date }) => id === workoutId || date === day);
}

/** A run's best times. A race was run over its whole course, also where the phone has measured a little less. */
export function effortsOf(context: RunnerContext, run: Activity): Effort[] {
  const { fastestTimes, summary } = run;
  const lengths = Object.entries(BEST_METRES) as [PbType, number][];
  const [type, distance] = lengths.find(([, metres]) => Math.abs(summary.distance / metres - 1) < MISMEASURED) ?? [];
  if (!type || !distance || fastestTimes.length === 0) return fastestTimes;
  const others = fastestTimes.filter((effort) => effort.type !== type);
  const isWhole = others.length < fastestTimes.length || distance > ONLY_RACED || isRace(context, run);
  if (!isWhole) return fastestTimes;
  const seconds = secondsOver(context, run, distance);
  return seconds ? [...others, { type, distance, time: Math.round(1000 * seconds) }] : others;
}
