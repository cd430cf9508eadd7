import { addDays, type CalendarDay, mondayOf, utcDayOf, weekdayOf } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import type { Weekday } from '../plan/index.ts';
import { isOneOff, isOpen, isWorkout, ownWorkout, type PlanWeek, weeks, type Workout, workouts } from './workouts.ts';

/** The week of a workout; none for one-off runs. */
const weekOf = (context: RunnerContext, workout: Workout): Readonly<PlanWeek> | undefined =>
  weeks(context)
    .ofParent(workout.parent ?? '')
    .find(({ index }) => index === workout.week);

/** Touching anything in a skipped week means that the runner wants it back. */
function unskipWeekOf(context: RunnerContext, workout: Workout) {
  const week = weekOf(context, workout);
  if (week?.skipped) weeks(context).change(week.id, { skipped: false });
}

export function completeWorkout(context: RunnerContext, id: string, completed: boolean): Workout {
  const workout = ownWorkout(context, id);
  unskipWeekOf(context, workout);
  // A workout that isn't done has no finished warm-up either.
  const routines = completed ? {} : { warmedUp: false, cooledDown: false };
  return workouts(context).change(id, { completed, skipped: false, ...routines });
}

export function skipWorkout(context: RunnerContext, id: string, skipped: boolean): Workout {
  const workout = ownWorkout(context, id);
  unskipWeekOf(context, workout);
  return workouts(context).change(id, { skipped, completed: skipped ? false : workout.completed });
}

export function completeWeek(context: RunnerContext, week: PlanWeek, completed: boolean) {
  if (week.skipped) {
    weeks(context).change(week.id, { skipped: false });
    return;
  }
  for (const workout of workoutsOfWeek(context, week).filter(isWorkout)) {
    if (!completed)
      workouts(context).change(workout.id, { completed, skipped: false, warmedUp: false, cooledDown: false });
    else if (!workout.skipped) workouts(context).change(workout.id, { completed });
  }
}

export const workoutsOfWeek = (context: RunnerContext, week: PlanWeek) =>
  workouts(context)
    .ofParent(week.parent)
    .filter((workout) => workout.week === week.index);

export interface Move {
  id: string;
  weekday: Weekday;
  /** A moment near the wanted date. */
  near?: number | null;
  week?: number | null;
}

/** Locks never stop a move; weeks that were skipped take no workouts. */
export function moveWorkout(context: RunnerContext, { id, weekday, near, week }: Move): Workout | undefined {
  const workout = ownWorkout(context, id);
  if (!isWorkout(workout)) return undefined;
  const date = near ? nearestWeekday(utcDayOf(near), weekday) : undefined;
  if (isOneOff(id)) return workouts(context).change(id, { date: date ?? addDays(mondayOf(workout.date!), weekday) });

  const monday = date && mondayOf(date);
  const isTarget = (each: PlanWeek) => (week ? each.index === week : each.monday === monday);
  const target = weeks(context).ofParent(workout.parent!).find(isTarget) ?? weekOf(context, workout);
  if (!target || target.skipped) return undefined;
  return workouts(context).change(id, { week: target.index, date: addDays(target.monday, weekday) });
}

interface Reset {
  ids: readonly string[];
  today: CalendarDay;
  isRecorded(workout: Workout): boolean;
}

/**
 * Open workouts go back to the day and the week that the plan first gave them. Whoever stands there by now goes home as
 * well: that undoes swaps, and no day gets two of a kind.
 */
export function resetWorkouts(context: RunnerContext, { ids, today, isRecorded }: Reset): Workout[] {
  const isMovable = (workout: Workout) => isOpen(workout) && !isRecorded(workout);
  // Grows while it is gone through.
  const leaving = new Set(ids);
  for (const id of leaving) {
    const workout = ownWorkout(context, id);
    const home = isMovable(workout) && homeOf(context, workout, today);
    if (!home) continue;
    const isInPlace = (other: Workout) =>
      other.id !== id && other.date === home.date && other.recipe.type === workout.recipe.type && isMovable(other);
    for (const other of workouts(context).ofParent(workout.parent!).filter(isInPlace)) {
      if (homeOf(context, other, today)) leaving.add(other.id);
      else if (Math.abs(workout.week - other.firstWeek) <= 1)
        workouts(context).change(other.id, { week: workout.week, date: workout.date });
    }
    workouts(context).change(id, home);
  }
  return [...leaving].map((id) => ownWorkout(context, id));
}

/** None in a week that is skipped, over or no longer planned: a workout that was put off would be lost there. */
function homeOf(
  context: RunnerContext,
  workout: Workout,
  today: CalendarDay,
): Pick<Workout, 'week' | 'date'> | undefined {
  const { parent, week, firstWeek, firstWeekday } = workout;
  const home = weeks(context)
    .ofParent(parent ?? '')
    .find(({ index }) => index === firstWeek);
  if (!home || home.skipped || (week !== firstWeek && addDays(home.monday, 6) < today)) return undefined;
  return { week: firstWeek, date: addDays(home.monday, firstWeekday) };
}

/** A runner's midnight lies within half a day of the date's in UTC, so the nearest such weekday is meant. */
function nearestWeekday(day: CalendarDay, weekday: Weekday): CalendarDay {
  const ahead = (weekday - weekdayOf(day) + 7) % 7;
  return addDays(day, ahead > 3 ? ahead - 7 : ahead);
}

/** Sets or removes a time of day; as a default it goes to every open workout with the same title. */
export function scheduleWorkout(
  context: RunnerContext,
  id: string,
  time: string | null,
  isDefault: boolean,
): Workout[] {
  const workout = ownWorkout(context, id);
  const isSame = (other: Workout) => other.id !== id && isOpen(other) && titleKey(other) === titleKey(workout);
  const others = isDefault
    ? workouts(context)
        .ofParent(workout.parent ?? '')
        .filter(isSame)
    : [];
  const changed = time ? others : others.filter(({ timeIsDefault }) => timeIsDefault);
  return [workout, ...changed].map((each) =>
    workouts(context).change(each.id, { time, timeIsDefault: Boolean(time) && isDefault }),
  );
}

/** Workouts with the same key carry the same title. */
export function titleKey({ recipe }: Pick<Workout, 'recipe'>): string {
  if (recipe.type === 'RUN') return recipe.run;
  return recipe.type === 'STRENGTH' ? recipe.focus : recipe.type;
}
