import { addDays, type CalendarDay, mondayOf, utcDayOf } from '../../src/services/calendarDay.ts';
import { isPossibleTime } from '../../src/text/constants/raceTimes.ts';
import { todayOf } from '../account/profiles.ts';
import { activitiesOf, type Activity, isRun, timeOf } from '../activity/activities.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import {
  effortOfRun,
  fiveKSecondsAfter,
  isPossibleRaceTime,
  type PlanAnswers,
  type RaceResult,
  scaleRaceTime,
} from '../plan/index.ts';
import { isWorkout, weeks, workouts } from '../workout/workouts.ts';
import { activeOrder, latestAnswers, type Order, planAnswers } from './orders.ts';

/** The runner's 5 km time in a week of the plan; training has made it fall since it was told. */
export function fiveKInWeek(context: RunnerContext, order: Order, answers: PlanAnswers, week: number): number {
  const missed = missedWeeks(context, order).filter((index) => index >= order.timedInWeek && index < week);
  return fiveKSecondsAfter(answers, Math.max(0, week - order.timedInWeek - missed.length));
}

const dayOf = ({ createdOn, tzOffset }: Activity) => utcDayOf(createdOn + tzOffset);

/** Nobody gets faster by weeks in which they didn't train, with the plan or without. */
function missedWeeks(context: RunnerContext, { id }: Order): number[] {
  const today = todayOf(context);
  return context.store.compute(`missed ${id} ${today}`, () => {
    const done = workouts(context)
      .ofParent(id)
      .filter((workout) => isWorkout(workout) && workout.completed);
    const trained = new Set(done.map(({ week }) => week));
    const mondays = new Set(activitiesOf(context).filter(isRun).map(dayOf).map(mondayOf));
    return weeks(context)
      .ofParent(id)
      .filter(({ monday, skipped }) => skipped || addDays(monday, 7) <= today)
      .filter(({ index, monday }) => !trained.has(index) && !mondays.has(monday))
      .map(({ index }) => index);
  });
}

/** A phone measures a course a little long or short. Whoever ran far more or less ran something else. */
const SAME_COURSE = 0.1;

/** The race at the end of the plan, if it was recorded: with the plan's workout, or by itself on the same day. */
export function raceResultOf(context: RunnerContext, { id }: Order): RaceResult | undefined {
  for (const { id: workout, recipe, completed, date } of workouts(context).ofParent(id)) {
    if (!completed || recipe.type !== 'RUN' || effortOfRun(recipe.run) !== 'RACE') continue;
    const { km } = recipe;
    const ofThatDay = activitiesOf(context).filter((activity) => dayOf(activity) === date);
    const run = [...activitiesOfWorkout(context, workout), ...ofThatDay].find(
      (activity) => isRun(activity) && Math.abs(activity.summary.distance / 1000 / km - 1) < SAME_COURSE,
    );
    if (run && isPossibleTime(km, timeOf(run) / 1000)) return { km, seconds: timeOf(run) / 1000 };
  }
  return undefined;
}

/** How much faster than in the plan's race time somebody may have become, unseen: it is also how fast they sprint. */
const ABOVE_TOLD = 1.25;
/** Nobody runs all that they record at less than half the speed of their races. */
const ABOVE_RECORDED = 2;
const RUNS_THAT_TELL = 5;
/** So many recorded runs may be wrong: positions that jumped, a way home by car. */
const WRONG_RUNS = 2;

/**
 * The fastest time over 5 km on which a workout of this runner may be built, however it came about. A time that was
 * mistyped, in the plan or for a one-off run, would drive a treadmill faster than they can run. 0 while nothing is known.
 */
export function fastestFiveK(context: RunnerContext): number {
  const today = todayOf(context);
  return context.store.compute(`fastest ${context.runner} ${today}`, () => {
    const recorded = recordedFiveK(context);
    const told = toldFiveK(context, today);
    return Math.max(recorded ? recorded / ABOVE_RECORDED : 0, told ? Math.min(told, recorded ?? told) / ABOVE_TOLD : 0);
  });
}

/** What a plan was built on says little once it is over. */
function toldFiveK(context: RunnerContext, today: CalendarDay): number | undefined {
  const order = activeOrder(context);
  if (!order) return undefined;
  const answers = latestAnswers(order);
  const { endDate, fiveKSeconds } = planAnswers({ ...order, answers });
  return endDate >= today && isPossibleRaceTime(answers.raceTime, answers.raceTimeType) ? fiveKSeconds : undefined;
}

/** By the fastest stretches of the runner's own recordings; what was entered by hand may be mistyped, too. */
function recordedFiveK(context: RunnerContext): number | undefined {
  const fastest = activitiesOf(context)
    .filter((run) => isRun(run) && run.recordType !== 'MANUAL' && run.fastestTimes.length > 0)
    .map(({ fastestTimes }) =>
      Math.min(...fastestTimes.map(({ time, distance }) => scaleRaceTime(time / 1000, distance / 1000, 5))),
    );
  return fastest.length < RUNS_THAT_TELL ? undefined : fastest.sort((a, b) => a - b)[WRONG_RUNS];
}
