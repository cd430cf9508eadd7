import type { RunnerContext } from '../context.ts';
import type { PlannedWeek } from '../plan/index.ts';
import { titleKey } from './changes.ts';
import { plannedWorkout, type PlanWeek, weekId, weeks, type Workout, workouts } from './workouts.ts';

interface NewPlan {
  order: string;
  planned: PlannedWeek[];
  /** Weeks before this one stay as they are; counts from 1. */
  from: number;
  /** First free number for new workouts. */
  count: number;
  /** Workouts that recorded activities belong to. */
  isLinked(workout: Workout): boolean;
}

/** Puts a plan in the place of the former one, keeping earlier weeks and finished workouts. Answers the next number. */
export function replacePlan(context: RunnerContext, { order, planned, from, count, isLinked }: NewPlan): number {
  const former = workouts(context).ofParent(order);
  const formerWeeks = weeks(context).ofParent(order);
  const times = new Map(former.filter((each) => each.timeIsDefault).map((each) => [titleKey(each), each.time]));
  const isKept = (workout: Workout) =>
    workout.week < from ||
    workout.completed ||
    workout.skipped ||
    (workout.recipe.type !== 'REST' && isLinked(workout));

  for (const week of formerWeeks) if (week.index >= from) weeks(context).remove(week.id);
  for (const workout of former) if (!isKept(workout)) workouts(context).remove(workout.id);

  let next = count;
  for (const week of planned.filter(({ index }) => index >= from)) {
    weeks(context).put(weekRow(context, order, week, formerWeeks));
    const done = former.filter((workout) => workout.week === week.index && isKept(workout));
    for (const day of week.days) {
      // A finished workout takes the place of a new one of its kind.
      const twin = done.findIndex(({ recipe }) => recipe.type === day.recipe.type);
      if (twin >= 0) {
        done.splice(twin, 1);
        continue;
      }
      const workout = plannedWorkout(context.runner, order, week.index, next++, day);
      const time = times.get(titleKey(workout));
      workouts(context).put(time ? { ...workout, time, timeIsDefault: true } : workout);
    }
  }
  return next;
}

function weekRow(
  { runner }: RunnerContext,
  order: string,
  { index, monday, kind }: PlannedWeek,
  former: readonly PlanWeek[],
): PlanWeek {
  const skipped = former.find((week) => week.index === index)?.skipped ?? false;
  return { id: weekId(order, index), runner, parent: order, index, monday, kind, skipped };
}
