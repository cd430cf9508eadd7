import type { CalendarDay } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import type { PlannedDay, PlannedWeek } from '../plan/index.ts';
import { titleKey } from './changes.ts';
import { plannedWorkout, type PlanWeek, weekId, weeks, type Workout, workouts } from './workouts.ts';

interface NewPlan {
  order: string;
  planned: PlannedWeek[];
  /** Weeks before this one stay as they are; counts from 1. */
  from: number;
  today: CalendarDay;
  /** First free number for new workouts. */
  count: number;
  /** Workouts that recorded activities belong to. */
  isLinked(workout: Workout): boolean;
}

/** Puts a plan in the place of the former one, keeping earlier weeks and finished workouts. Answers the next number. */
export function replacePlan(context: RunnerContext, { order, planned, from, today, count, isLinked }: NewPlan): number {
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
    for (const day of daysLeft(week.days, done, today)) {
      const workout = plannedWorkout(context.runner, order, week.index, next++, day);
      const time = times.get(titleKey(workout));
      workouts(context).put(time ? { ...workout, time, timeIsDefault: true } : workout);
    }
  }
  return next;
}

/** What is still to be done. A workout whose new day has gone by takes a later one that a finished workout leaves free. */
function daysLeft(days: PlannedDay[], done: Workout[], today: CalendarDay): PlannedDay[] {
  const replaced = placesTakenBy(done, days);
  const free = [...replaced].filter(({ date }) => date >= today && done.every((workout) => workout.date !== date));
  return days
    .filter((day) => !replaced.has(day))
    .map((day) => {
      const place = free.findIndex(({ recipe }) => day.date < today && recipe.type === day.recipe.type);
      return place < 0 ? day : { ...free.splice(place, 1)[0]!, recipe: day.recipe };
    });
}

/** A finished workout takes the place of a new one: the same session if there is one, else one of its sort. */
function placesTakenBy(done: Workout[], days: PlannedDay[]): Set<PlannedDay> {
  const taken = new Set<PlannedDay>();
  for (const workout of done) {
    const free = days.filter((day) => !taken.has(day) && day.recipe.type === workout.recipe.type);
    const place = free.find(({ recipe }) => titleKey({ recipe }) === titleKey(workout)) ?? free[0];
    if (place) taken.add(place);
  }
  return taken;
}

function weekRow(
  { runner }: RunnerContext,
  order: string,
  { index, monday, kind, level }: PlannedWeek,
  former: readonly PlanWeek[],
): PlanWeek {
  const skipped = former.find((week) => week.index === index)?.skipped ?? false;
  return { id: weekId(order, index), runner, parent: order, index, monday, kind, level, skipped };
}
