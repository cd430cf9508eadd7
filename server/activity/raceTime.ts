import type { PbType } from '../../src/api/enums.ts';
import { utcDayOf } from '../../src/services/calendarDay.ts';
import { BEST_METRES } from '../../src/text/constants/raceTimes.ts';
import type { RunnerContext } from '../context.ts';
import { effortOfRun } from '../plan/index.ts';
import { completedWorkouts } from '../workout/workouts.ts';
import { type Activity, type Effort, streams } from './activities.ts';
import { fastestOver, type Progress } from './analyse.ts';

/** Empty for a run that was entered, or of which only the totals are known. */
function progressOf(context: RunnerContext, id: string): Progress[] {
  const { time = [], distance = [] } = (streams(context).get(id)?.values ?? {}) as Record<string, number[] | undefined>;
  return time.map((seconds, i) => ({ time: seconds, distance: distance[i]! }));
}

/** The share of a race's course by which people move, or seem to, while they wait at its start or stand behind the line. */
const WAITING = 0.01;
/** So much slower does a wait make the whole race, at least. */
const SLOWED = 1.03;

/**
 * The seconds that a runner took for a race's course. A stop on the way counts; what was recorded before the start and
 * after the finish doesn't. A part that is missing was run as fast as the others.
 */
export function secondsOver(context: RunnerContext, { id, summary, fastestTimes }: Activity, metres: number): number {
  const best = fastestTimes.find(({ distance }) => Math.abs(distance - metres) < 1);
  const samples = progressOf(context, id);
  const total = samples.at(-1)?.distance ?? 0;
  if (total === 0) return best ? best.time / 1000 : (summary.totalTime / 1000 / summary.distance) * metres;

  const paceOver = (length: number) => fastestOver(samples, length) / length;
  const length = Math.min(metres, total);
  const [pace, withoutWait] = [paceOver(length), paceOver(length * (1 - WAITING))];
  if (pace > withoutWait * SLOWED) return withoutWait * metres;
  return best ? best.time / 1000 : pace * metres;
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
  return [...others, { type, distance, time: Math.round(1000 * secondsOver(context, run, distance)) }];
}
