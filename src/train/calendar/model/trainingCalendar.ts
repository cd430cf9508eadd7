import type { DaysOfWeek } from '@/api/enums';
import { addDays, type CalendarDay, dayOf, parseDay, utcDayOf } from '@/services/calendarDay';
import { dateToDaysOfWeek } from '@/text/calendar';

import { byWeekday } from './daysMap';
import type { WeekIndexMap } from './dropzoneStatus';
import { dateInWeek, weekStartOf } from './identifiers';
import { type Rearrangement, type SetRearrangements, updateRearrangements } from './rearrangements';
import {
  type CalendarActivity,
  type CalendarWorkout,
  findCounterpart,
  type OrderInfo,
  outlineOf,
  type RecordedActivity,
  weekdayOfWorkout,
} from './workouts';

export interface CalendarCell {
  activities: CalendarActivity[];
  plannedWorkouts: CalendarWorkout[];
  instantWorkouts: CalendarWorkout[];
}

/** By week start, earliest first. A change makes a new calendar, which shares the cells that stay. */
export type CalendarWeeks = Record<string, Record<DaysOfWeek, CalendarCell>>;

/** The weeks shown on each side of the anchor's, and the step of "Load more". */
export const WEEK_LOADING_WINDOW = 2;

const DEFAULT_TRAINING_CALENDAR_WEEK = byWeekday((): CalendarCell => ({
  activities: [],
  plannedWorkouts: [],
  instantWorkouts: [],
}));

function defaultTrainingCalendar(date: CalendarDay): CalendarWeeks {
  const calendar: CalendarWeeks = {};
  for (let week = -WEEK_LOADING_WINDOW; week <= WEEK_LOADING_WINDOW; week++) {
    calendar[weekStartOf(addDays(date, 7 * week))] = DEFAULT_TRAINING_CALENDAR_WEEK;
  }
  return calendar;
}

/** A week or day that the calendar doesn't hold changes nothing. */
function withCell(
  calendar: CalendarWeeks,
  weekStart: string,
  day: DaysOfWeek,
  change: (cell: CalendarCell) => Partial<CalendarCell>,
): CalendarWeeks {
  const week = calendar[weekStart];
  if (!week?.[day]) return calendar;
  return { ...calendar, [weekStart]: { ...week, [day]: { ...week[day], ...change(week[day]) } } };
}

interface CalendarContents {
  /** A day of the middle week. */
  date: CalendarDay;
  /** Unless they are known, a workout stands for its own. */
  activities: readonly RecordedActivity[] | null | undefined;
  workouts: readonly CalendarWorkout[];
  instantWorkouts: readonly CalendarWorkout[];
  rearrangements: readonly Rearrangement[];
  orderInfo: readonly OrderInfo[];
}

/** What the server has, with the unsaved moves laid over it. A workout's activity stands in its place. */
export function createTrainingCalendar({ date, rearrangements, orderInfo, ...lists }: CalendarContents): CalendarWeeks {
  let calendar = defaultTrainingCalendar(date);
  const activities = lists.activities ?? [];
  // An activity without a date can't stand for its workout.
  const undated = new Set(activities.flatMap(({ createdOn, workoutId }) => (createdOn ? [] : workoutId)));
  const hasActivity = ({ id, linkedActivitiesV2 }: CalendarWorkout) =>
    !!lists.activities && !!linkedActivitiesV2?.length && !undated.has(id);

  function place(workout: CalendarWorkout, list: 'plannedWorkouts' | 'instantWorkouts', ownDate?: string | null) {
    const record = rearrangements.find(({ id }) => id === workout.id);
    const day = record?.scheduleOverride ? dayOf(record.scheduleOverride) : parseDay(ownDate);
    if (!day) return;
    const weekday = record?.dayOverride ?? weekdayOfWorkout({ day: workout.day, date: day })!;
    const weekIndex = list === 'plannedWorkouts' && record?.weekIndexOverride;
    const placed = weekIndex ? { ...workout, weekIndex } : workout;
    calendar = withCell(calendar, weekStartOf(day), weekday, (cell) => ({ [list]: [...cell[list], placed] }));
  }

  for (const workout of lists.workouts) {
    if (!(workout.completed && hasActivity(workout))) {
      place(workout, 'plannedWorkouts', workout.date ?? workout.scheduleDate);
    }
  }
  for (const workout of lists.instantWorkouts) {
    if (!hasActivity(workout)) place(workout, 'instantWorkouts', workout.scheduleDate);
  }
  for (const activity of activities) {
    if (!activity.createdOn) continue;
    const { createdOn, tzOffset } = activity;
    // By the clock of the place where it was recorded: after a flight home it still stands for its workout.
    const day = tzOffset == null ? dayOf(createdOn) : utcDayOf(createdOn + tzOffset);
    const orderId = activity.workoutId?.split('_')[0];
    const linked = { ...activity, linkedPlan: orderInfo.find(({ id }) => id === orderId)?.plan };
    calendar = withCell(calendar, weekStartOf(day), dateToDaysOfWeek(day), (cell) => ({
      activities: [...cell.activities, linked],
    }));
  }
  return calendar;
}

interface Drop {
  currentCalendar: CalendarWeeks;
  workout: CalendarWorkout;
  oldWeek: string;
  oldDay: DaysOfWeek;
  newWeek: string;
  newDay: DaysOfWeek;
  weekIndexMap: WeekIndexMap;
  setRearrangements: SetRearrangements;
}

/** Moves a workout to another day, or swaps it with one of its kind there, and records that. */
export function updateTrainingCalendar(drop: Drop): CalendarWeeks {
  const { currentCalendar, workout, oldWeek, oldDay, newWeek, newDay, weekIndexMap, setRearrangements } = drop;
  const target = currentCalendar[newWeek]?.[newDay];
  if (!target || !currentCalendar[oldWeek]?.[oldDay]) return currentCalendar;

  const counterpart = findCounterpart(target.plannedWorkouts, workout);
  setRearrangements((prev) =>
    updateRearrangements({
      prev,
      workoutId: workout.id,
      duplicateWorkoutId: counterpart?.id,
      oldDay,
      newDay,
      oldSchedule: dateInWeek(oldWeek, oldDay).getTime(),
      newSchedule: dateInWeek(newWeek, newDay).getTime(),
      oldWeekIndex: weekIndexMap[oldWeek],
      newWeekIndex: weekIndexMap[newWeek],
    }),
  );

  const movedTo = (week: string, day: DaysOfWeek, moved: CalendarWorkout): CalendarWorkout => ({
    ...moved,
    day,
    scheduleDate: dayOf(dateInWeek(week, day)),
    weekIndex: weekIndexMap[week],
  });
  const replace = (list: CalendarWorkout[], gone: CalendarWorkout, ...come: CalendarWorkout[]) =>
    list.flatMap((each) => (each.id === gone.id ? come : each));

  const name = workout.isInstant ? 'instantWorkouts' : 'plannedWorkouts';
  const arrived = movedTo(newWeek, newDay, workout);
  const displaced = counterpart ? [movedTo(oldWeek, oldDay, counterpart)] : [];
  const left = withCell(currentCalendar, oldWeek, oldDay, (cell) => ({
    [name]: replace(cell[name], workout, ...displaced),
  }));
  return withCell(left, newWeek, newDay, (cell) => ({
    [name]: counterpart ? replace(cell[name], counterpart, arrived) : [...cell[name], arrived],
  }));
}

/** What `getDropzoneStatus` needs of the calendar. */
export const outlineOfCalendar = (calendar: CalendarWeeks) =>
  Object.fromEntries(
    Object.entries(calendar).map(([weekStart, week]) => [
      weekStart,
      byWeekday((day) => week[day].plannedWorkouts.map(outlineOf)),
    ]),
  );
