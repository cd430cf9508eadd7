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
  /** The runner has the same days as before, so what was moved by hand stays where it is. */
  keepsDays: boolean;
  /** Workouts that recorded activities belong to. */
  isLinked(workout: Workout): boolean;
}

/** Puts a plan in the place of the former one, keeping earlier weeks and finished workouts. Answers the next number. */
export function replacePlan(context: RunnerContext, plan: NewPlan): number {
  const { order, planned, from, today, count, keepsDays, isLinked } = plan;
  const former = workouts(context).ofParent(order);
  const formerWeeks = weeks(context).ofParent(order);
  const times = new Map(former.filter((each) => each.timeIsDefault).map((each) => [titleKey(each), each.time]));
  // Of a workout that was moved to another week, both weeks count: nothing else stands for it, and nothing twice.
  const isKept = (workout: Workout) =>
    workout.week < from ||
    workout.firstWeek < from ||
    workout.completed ||
    workout.skipped ||
    (workout.recipe.type !== 'REST' && isLinked(workout));

  for (const week of formerWeeks) if (week.index >= from) weeks(context).remove(week.id);
  for (const workout of former) if (!isKept(workout)) workouts(context).remove(workout.id);

  let next = count;
  for (const week of planned.filter(({ index }) => index >= from)) {
    weeks(context).put(weekRow(context, order, week, formerWeeks));
    const ofWeek = former.filter(({ firstWeek }) => firstWeek === week.index);
    const open = ofWeek.filter((workout) => !isKept(workout));
    const isSameWeek = formerWeeks.some(({ index, monday }) => index === week.index && monday === week.monday);
    const before = ({ weekday, recipe }: PlannedDay) =>
      isSameWeek
        ? open.find((workout) => workout.firstWeekday === weekday && workout.recipe.type === recipe.type)
        : undefined;
    const stays = (day: PlannedDay) => keepsDays && before(day) !== undefined;

    for (const day of daysLeft(week.days, ofWeek.filter(isKept), today, stays)) {
      const workout = plannedWorkout(context.runner, order, week.index, next++, day);
      const time = times.get(titleKey(workout));
      workouts(context).put({
        ...workout,
        changedAt: context.now(),
        ...(time && { time, timeIsDefault: true }),
        ...chosen(before(day), keepsDays),
      });
    }
  }
  return next;
}

/** What the runner has set on a workout, which goes over to the one that takes its place. */
function chosen(former: Workout | undefined, keepsDays: boolean): Partial<Workout> {
  if (!former) return {};
  const { note, time, timeIsDefault, speedTarget, warmedUp, cooledDown, date, week } = former;
  return {
    ...(note && { note }),
    ...(time !== undefined && !timeIsDefault && { time, timeIsDefault }),
    ...(speedTarget && { speedTarget }),
    ...(warmedUp && { warmedUp }),
    ...(cooledDown && { cooledDown }),
    ...(keepsDays && { date, week }),
  };
}

/** What is still to be done. A workout whose new day has gone by takes a later one that a finished workout leaves free. */
function daysLeft(
  days: PlannedDay[],
  done: Workout[],
  today: CalendarDay,
  stays: (day: PlannedDay) => boolean,
): PlannedDay[] {
  const replaced = placesTakenBy(done, days);
  const free = [...replaced].filter(({ date }) => date >= today && done.every((workout) => workout.date !== date));
  return days
    .filter((day) => !replaced.has(day))
    .map((day) => {
      if (day.date >= today || stays(day)) return day;
      const place = free.findIndex(({ recipe }) => recipe.type === day.recipe.type);
      return place < 0 ? day : { ...free.splice(place, 1)[0]!, recipe: day.recipe };
    });
}

/** A finished workout takes the place of a new one: its own, else one of the same session, else one of its sort. */
function placesTakenBy(done: Workout[], days: PlannedDay[]): Set<PlannedDay> {
  const taken = new Map<Workout, PlannedDay>();
  const takes = (fits: (workout: Workout, day: PlannedDay) => boolean) => {
    for (const workout of done.filter((each) => !taken.has(each))) {
      const free = days.filter((day) => ![...taken.values()].includes(day) && day.recipe.type === workout.recipe.type);
      const place = free.find((day) => fits(workout, day));
      if (place) taken.set(workout, place);
    }
  };
  const isSame = (workout: Workout, day: PlannedDay) => titleKey(day) === titleKey(workout);
  takes((workout, day) => isSame(workout, day) && workout.firstWeekday === day.weekday);
  takes(isSame);
  takes(() => true);
  return new Set(taken.values());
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
