import { addDays, mondayOf, utcDayOf } from '../../src/services/calendarDay.ts';
import { todayOf } from '../account/profiles.ts';
import { activitiesOf, type Activity, isRun, timeOf } from '../activity/activities.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { effortOfRun, fiveKSecondsAfter, type PlanAnswers, type RaceResult } from '../plan/index.ts';
import { isWorkout, weeks, workouts } from '../workout/workouts.ts';
import type { Order } from './orders.ts';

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
    if (run && timeOf(run) > 0) return { km, seconds: timeOf(run) / 1000 };
  }
  return undefined;
}
