import type { PbType } from '../../src/api/enums.ts';
import { utcDayOf } from '../../src/services/calendarDay.ts';
import { BEST_METRES } from '../../src/text/constants/raceTimes.ts';
import type { RunnerContext } from '../context.ts';
import { effortOfRun } from '../plan/index.ts';
import { completedWorkouts } from '../workout/workouts.ts';
import { type Activity, type Effort, streams } from './activities.ts';
import { fastestOver, hardestOver, MISMEASURED, onFoot, type Progress, ROUNDED_UP } from './analyse.ts';
import { isEntry } from './merge.ts';

/** Empty for a run that was entered, or of which only the totals are known. */
function progressOf(context: RunnerContext, id: string): Progress[] {
  const { time = [], distance = [] } = (streams(context).get(id)?.values ?? {}) as Record<string, number[] | undefined>;
  return onFoot(time.map((seconds, i) => ({ time: seconds, distance: distance[i]! })));
}

/** Metres. A plan says 42.2 km where a marathon has 42.195. */
export const courseOf = (km: number) =>
  Object.values(BEST_METRES).find((metres) => Math.abs(metres - km * 1000) < 50) ?? km * 1000;

/** Metres, half a tenth of a mile: an entry says 26.2 miles where a marathon is meant. */
const ENTERED_IN_TENTHS = 80;

const isEntered = (run: Activity) => [run, ...(run.duplicates ?? [])].some(isEntry);

/** The official seconds, if the runner has entered them, by themselves or beside a recording. */
function enteredOver(run: Activity, course: number): number | undefined {
  const { distance, totalTime } = run.summary;
  const isOver = isEntered(run) && Math.abs(distance - course) <= ENTERED_IN_TENTHS && totalTime > 0;
  return isOver ? totalTime / 1000 : undefined;
}

/** Whoever ran so much more or less of a course ran something else. */
const SAME_COURSE = 0.1;
/** Unless the rest was so much slower: a warm-up, or the way home of somebody who forgot to stop. */
const NO_RACE = 1.05;
/** So much slower than their better half are only those who gave up before the finish, and went home. */
const GAVE_UP = 1.15;

/**
 * The seconds that a runner took for a race's course, if this run was over it. A stop on the way counts; what was
 * recorded before the start and after the finish doesn't. A part that is missing was run as fast as the others.
 */
export function secondsOver(context: RunnerContext, run: Activity, course: number): number | undefined {
  const official = enteredOver(run, course);
  if (official) return official;
  const { id, summary, fastestTimes } = run;
  const samples = isEntered(run) ? [] : progressOf(context, id);
  const { time, distance: total } = samples.at(-1) ?? { time: summary.totalTime / 1000, distance: summary.distance };
  if (total < course * (1 - SAME_COURSE)) return undefined;

  const elapsed = time - (samples[0]?.time ?? 0);
  const best = fastestTimes.find(({ distance }) => Math.abs(distance - course) < 1);
  if (samples.length === 0 && best) return best.time / 1000;
  const { seconds, metres } = samples.length > 0 ? hardestOver(samples, course) : { seconds: elapsed, metres: total };
  const pace = seconds / metres;
  if (total < course * (1 - MISMEASURED) && pace > (GAVE_UP * fastestOver(samples, total / 2)) / (total / 2))
    return undefined;
  const raceTime = Math.round(1000 * pace * (total > course - ROUNDED_UP ? Math.min(course, total) : course)) / 1000;
  if (total <= course * (1 + SAME_COURSE)) return raceTime;
  return (elapsed - raceTime) / (total - course) > NO_RACE * pace ? raceTime : undefined;
}

/** The races of plans that were run, and those by themselves. */
function racesOf(context: RunnerContext) {
  return context.store.compute(`races ${context.runner}`, () =>
    completedWorkouts(context).flatMap(({ id, date, recipe }) =>
      recipe.type === 'RUN' && effortOfRun(recipe.run) === 'RACE' ? [{ id, date, course: courseOf(recipe.km) }] : [],
    ),
  );
}

/** Whether this was a race over this course: one that was planned, or one that the runner says it was. */
function isRaceOver(context: RunnerContext, run: Activity, course: number): boolean {
  const { runType, workoutId, createdOn, tzOffset, summary } = run;
  const day = utcDayOf(createdOn + tzOffset);
  const isPlanned = racesOf(context).some(
    (race) => race.course === course && (race.id === workoutId || race.date === day),
  );
  const isAsLong = Math.abs(summary.distance / course - 1) < MISMEASURED;
  return isPlanned || (runType === 'RACE' && (isAsLong || enteredOver(run, course) !== undefined));
}

/**
 * A run's best times, as they were measured. A race was run over its whole course, also where the phone has measured a
 * little less or more, and an official time counts.
 */
export function effortsOf(context: RunnerContext, run: Activity): Effort[] {
  const { fastestTimes, summary } = run;
  const lengths = Object.entries(BEST_METRES) as [PbType, number][];
  const raced = lengths.flatMap(([type, distance]): Effort[] => {
    const isWhole = summary.distance > distance * (1 - MISMEASURED) || enteredOver(run, distance);
    const seconds = isWhole && isRaceOver(context, run, distance) && secondsOver(context, run, distance);
    return seconds ? [{ type, distance, time: Math.round(1000 * seconds) }] : [];
  });
  return [...fastestTimes.filter(({ type }) => !raced.some((effort) => effort.type === type)), ...raced];
}
