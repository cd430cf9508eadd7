import type { PbType } from '../../src/api/enums.ts';
import { utcDayOf } from '../../src/services/calendarDay.ts';
import { BEST_METRES } from '../../src/text/constants/raceTimes.ts';
import type { RunnerContext } from '../context.ts';
import { effortOfRun } from '../plan/index.ts';
import { completedWorkouts } from '../workout/workouts.ts';
import { type Activity, type Effort, streams } from './activities.ts';
import { hardestOver, MISMEASURED, onFoot, type Progress } from './analyse.ts';

/** Empty for a run that was entered, or of which only the totals are known. */
function progressOf(context: RunnerContext, id: string): Progress[] {
  const { time = [], distance = [] } = (streams(context).get(id)?.values ?? {}) as Record<string, number[] | undefined>;
  return onFoot(time.map((seconds, i) => ({ time: seconds, distance: distance[i]! })));
}

/** Whoever ran so much more or less of a course ran something else. */
const SAME_COURSE = 0.1;
/** Unless the rest was so much slower: a warm-up, or the way home of somebody who forgot to stop. */
const NO_RACE = 1.05;

/**
 * The seconds that a runner took for a race's course, if this run was over it. A stop on the way counts; what was
 * recorded before the start and after the finish doesn't. A part that is missing was run as fast as the others.
 */
export function secondsOver(context: RunnerContext, run: Activity, course: number): number | undefined {
  const { id, summary, fastestTimes, isEntered } = run;
  const samples = isEntered ? [] : progressOf(context, id);
  const { time, distance: total } = samples.at(-1) ?? { time: summary.totalTime / 1000, distance: summary.distance };
  if (total < course * (1 - SAME_COURSE)) return undefined;

  const best = fastestTimes.find(({ distance }) => Math.abs(distance - course) < 1);
  const elapsed = time - (samples[0]?.time ?? 0);
  const timeOver = () => {
    const { seconds, metres } = samples.length > 0 ? hardestOver(samples, course) : { seconds: elapsed, metres: total };
    return (seconds / metres) * course;
  };
  const raceTime = best ? best.time / 1000 : timeOver();
  if (total <= course * (1 + SAME_COURSE)) return raceTime;
  return (elapsed - raceTime) / (total - course) > (NO_RACE * raceTime) / course ? raceTime : undefined;
}

/** Metres. Whoever runs as far as a half marathon, give or take what a phone errs, has run one, race or not. */
const ONLY_RACED = 20_850;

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
  if (!type || !distance || fastestTimes.length === 0 || fastestTimes.some((effort) => effort.type === type))
    return fastestTimes;
  const seconds =
    summary.distance > ONLY_RACED || isRace(context, run) ? secondsOver(context, run, distance) : undefined;
  return seconds ? [...fastestTimes, { type, distance, time: Math.round(1000 * seconds) }] : fastestTimes;
}
