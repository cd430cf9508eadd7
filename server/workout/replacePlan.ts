import { addDays, type CalendarDay, mondayOf } from '../../src/services/calendarDay.ts';
import { type LooseRun, looseRunsOf } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { isDemanding, type PlannedDay, type PlannedWeek, type Recipe, sparesLegs } from '../plan/index.ts';
import { titleKey } from './changes.ts';
import { type DatedRun, isRun, type Place, placeRuns } from './placeRuns.ts';
import {
  isOpen,
  plannedWorkout,
  type PlanWeek,
  weekdayOfWorkout,
  weekId,
  weeks,
  type Workout,
  workouts,
} from './workouts.ts';

interface NewPlan {
  order: string;
  planned: PlannedWeek[];
  /** Weeks before this one stay as they are; counts from 1. */
  from: number;
  today: CalendarDay;
  /** First free number for new workouts. */
  count: number;
  /** The runner has the same days as before for this kind of workout, so what was moved by hand stays where it is. */
  keepsDays(type: Recipe['type']): boolean;
  /** The same runner on the same days: each workout stays the one that it was, and only what it holds may change. */
  keepsIds?: boolean;
  /** Workouts that recorded activities belong to. */
  isLinked(workout: Workout): boolean;
}

/** Puts a plan in the place of the former one, keeping earlier weeks and finished workouts. Answers the next number. */
export function replacePlan(context: RunnerContext, plan: NewPlan): number {
  const { order, planned, from, today, count, keepsDays, keepsIds, isLinked } = plan;
  const former = workouts(context).ofParent(order);
  const formerWeeks = weeks(context).ofParent(order);
  const times = new Map(former.filter((each) => each.timeIsDefault).map((each) => [titleKey(each), each.time]));
  const isDone = (workout: Workout) => workout.completed || (workout.recipe.type !== 'REST' && isLinked(workout));
  const runDays = new Set(former.filter((workout) => isDone(workout) && isRun(workout)).map(({ date }) => date));
  const looseRuns = looseRunsOf(context).filter(({ day, km }) => !runDays.has(day) && km >= SHORTEST_LOOSE_KM);
  const mondayOfWeek = (all: readonly Pick<PlanWeek, 'index' | 'monday'>[], index: number) =>
    all.find((week) => week.index === index)?.monday;
  const keepsWeek = (index: number) => mondayOfWeek(planned, index) === mondayOfWeek(formerWeeks, index);
  const wasRun = (workout: Workout) =>
    isDone(workout) || (keepsWeek(workout.week) && looseRuns.some((run) => standsFor(run, workout)));
  // Of a workout that was moved to another week, both weeks count: nothing else stands for it, and nothing twice.
  const isKept = (workout: Workout) =>
    workout.week < from || workout.firstWeek < from || workout.skipped || wasRun(workout);
  const lately = [
    ...former
      .filter(wasRun)
      .filter(isRun)
      .map(({ date, recipe }) => ({ date: date!, recipe })),
    ...looseRuns.map((run) => asPlanned(run, formerWeeks)),
  ].filter(({ date }) => date > addDays(today, -7));

  for (const week of formerWeeks) if (week.index >= from) weeks(context).remove(week.id);
  for (const workout of former) if (!isKept(workout)) workouts(context).remove(workout.id);

  const ifKept =
    (fits: Fits): Fits =>
    (workout, day) =>
      keepsDays(day.recipe.type) && fits(workout, day);

  const plannedRuns = planned.flatMap(({ days }) => days.filter(isRun));
  let next = count;
  for (const week of planned.filter(({ index }) => index >= from)) {
    weeks(context).put(weekRow(context, order, week, formerWeeks));
    const ofWeek = former.filter(({ firstWeek }) => firstWeek === week.index);
    const done = ofWeek.filter(isKept);
    const replaced = new Set(match(done, week.days, [isSameSession, isSameTitle, isAny]).keys());
    const left = week.days.filter((day) => !replaced.has(day));
    const isSameWeek = keepsWeek(week.index);
    const open = isSameWeek ? ofWeek.filter((workout) => !isKept(workout)) : [];
    const before = match(open, left, [isSameDay, ifKept(isSameTitle), ifKept(isAny)]);

    const free = [...replaced].filter(({ date }) => date >= today && done.every((workout) => workout.date !== date));
    const hasBegun = isSameWeek || done.length > 0;
    const newRuns = left.filter(isRun).filter((day) => hasBegun && !(keepsDays('RUN') && before.has(day)));
    const isOver = (day: CalendarDay) =>
      day < today || [...done.filter(isRun), ...lately].some(({ date }) => date === day);
    const keptDays = new Set(keepsDays('RUN') ? open.filter(isRun).map((workout) => workout.date) : []);
    const places = placeRuns({
      runs: newRuns,
      free: [...replaced].filter(isRun).filter(({ date }) => !keptDays.has(date)),
      done: lately,
      planned: plannedRuns,
      isOver,
    });
    const lost = newRuns.filter((day) => isSameWeek && !places.has(day));
    // What was missed stays so on its own day, unless there is a better one for it.
    const isMissed = (workout: Workout) =>
      isRun(workout) &&
      workout.date! < today &&
      newRuns.every((day) => before.get(day) !== workout || !places.has(day));
    for (const workout of open.filter(isMissed).slice(0, lost.length)) workouts(context).put(workout);

    for (const day of left) {
      const own = before.get(day);
      const keepsDay = own !== undefined && keepsDays(day.recipe.type);
      const isOther = day.recipe.type !== 'RUN' && day.recipe.type !== 'REST';
      // Whoever takes up a workout on a Thursday hasn't missed Monday's.
      const isTooLate = isOther ? !own && day.date < today : lost.some((run) => run === day);
      if (isTooLate && week.days.find(({ date }) => date === day.date) !== day) continue;
      const isGone =
        day.date < today ||
        (isRun(day)
          ? isOver(day.date)
          : done.some(({ date, recipe }) => date === day.date && recipe.type === day.recipe.type));
      const kept = keepsDay && {
        ...day,
        ...(isGone && { weekday: own.firstWeekday, date: own.date! }),
        ...(own.isFitted && { recipe: own.recipe, isFitted: true }),
      };
      const place: Place = isTooLate
        ? { ...day, recipe: { type: 'REST' } }
        : kept || places.get(day) || (isOther && isGone ? anotherPlace(day, free) : day);
      const workout = plannedWorkout(context.runner, order, week.index, next++, place);
      const time = times.get(titleKey(workout));
      workouts(context).put({
        ...workout,
        ...(keepsIds && own && { id: own.id }),
        changedAt: context.now(),
        ...(place.isFitted && { isFitted: true }),
        ...(time && { time, timeIsDefault: true }),
        ...chosen(own),
        ...(keepsDay && isMoved(own) && { date: own.date, week: own.week }),
      });
    }
  }
  spareMovedRuns(context, order, from);
  return next;
}

const isMoved = (workout: Workout) =>
  workout.week !== workout.firstWeek || weekdayOfWorkout(workout) !== workout.firstWeekday;

/** Runs that were moved by hand stand where the plan expects none: legs are spared around them all the same. */
function spareMovedRuns(context: RunnerContext, order: string, from: number) {
  const all = workouts(context).ofParent(order);
  const tiring = new Map(
    all.flatMap(({ date, recipe }) => (recipe.type === 'RUN' && isDemanding(recipe) ? [[date, recipe]] : [])),
  );
  for (const workout of all) {
    const { id, recipe, date, week } = workout;
    if (recipe.type !== 'STRENGTH' || recipe.focus === 'UPPER_AND_CORE' || week < from || !isOpen(workout)) continue;
    if (!sparesLegs((offset) => tiring.get(addDays(date!, offset)))) continue;
    workouts(context).change(id, { recipe: { ...recipe, focus: 'FULL_BODY', lightLegs: true } });
  }
}

/** What the runner has set on a workout, which goes over to the one that takes its place. */
function chosen(former: Workout | undefined): Partial<Workout> {
  if (!former) return {};
  const { note, time, timeIsDefault, speedTarget, warmedUp, cooledDown } = former;
  return {
    ...(note && { note }),
    ...(time !== undefined && !timeIsDefault && { time, timeIsDefault }),
    ...(speedTarget && { speedTarget }),
    ...(warmedUp && { warmedUp }),
    ...(cooledDown && { cooledDown }),
  };
}

type Fits = (workout: Workout, day: PlannedDay) => boolean;

const isAny: Fits = () => true;
const isSameDay: Fits = (workout, day) => workout.firstWeekday === day.weekday;
const isSameTitle: Fits = (workout, day) => titleKey(workout) === titleKey(day);
const isSameSession: Fits = (workout, day) =>
  isSameDay(workout, day) && (workout.isFitted === true || isSameTitle(workout, day));

/** The new days that former workouts of the same sort stand for: those that fit best go first. */
function match(former: Workout[], days: PlannedDay[], ways: Fits[]): Map<PlannedDay, Workout> {
  const matched = new Map<PlannedDay, Workout>();
  const left = new Set(former);
  for (const fits of ways) {
    for (const workout of left) {
      const day = days.find(
        (each) => !matched.has(each) && each.recipe.type === workout.recipe.type && fits(workout, each),
      );
      if (!day) continue;
      matched.set(day, workout);
      left.delete(workout);
    }
  }
  return matched;
}

/** For a workout whose day is gone: a later one that a finished workout leaves free, if there is any. */
function anotherPlace(day: PlannedDay, free: PlannedDay[]): PlannedDay {
  const index = free.findIndex(({ recipe }) => recipe.type === day.recipe.type);
  return index < 0 ? day : { ...free.splice(index, 1)[0]!, recipe: day.recipe };
}

/** A shorter one was a warm-up. */
const SHORTEST_LOOSE_KM = 2;

/** Watches record on their own: a run of about that length on its day was that workout. */
const standsFor = ({ day, km }: LooseRun, { date, recipe }: Workout) =>
  date === day && recipe.type === 'RUN' && km > 0.7 * recipe.km;

/** Any other run counts as a long one if it was as long as that of its week. */
function asPlanned({ day, km }: LooseRun, planWeeks: readonly PlanWeek[]): DatedRun {
  const longKm = planWeeks.find(({ monday }) => monday === mondayOf(day))?.level.longKm ?? Infinity;
  return { date: day, recipe: { type: 'RUN', run: km > 0.85 * longKm ? 'LONG_RUN' : 'EASY_RUN', km } };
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
