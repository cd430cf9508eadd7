import type { DaysOfWeek } from '@/api/enums';
import { clock } from '@/platform/clock';
import {
  addDays,
  type CalendarDay,
  dayOf,
  mondayOf,
  parseDay,
  startOfDay,
  utcDayOf,
  weekdayOf,
  weeksBetween,
} from '@/services/calendarDay';

import { WEEKDAYS } from './constants/days';
import { formatAppDateString, isValidDate, type Moment } from './dates';

/** A day of the calendar: a text such as "2026-03-05" as it stands, a moment as the device's calendar shows it. */
type DayLike = CalendarDay | Date | number;

const toDay = (value: DayLike): CalendarDay => (typeof value === 'string' ? value : dayOf(value));

/**
 * The UTC day of a moment, "2026-03-05": the form in which days go to the server. A day picked on the device's calendar
 * has to pass through `dateToUTCDateDay` first.
 */
export function getDateString(moment: Moment): CalendarDay | '' {
  const date = new Date(moment);
  return isValidDate(date) ? utcDayOf(date) : '';
}

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** The device's day of a moment, written with yyyy, MMM (its English name), MM and dd. */
export function getLocalDateString(date: Date | null | undefined, pattern = 'yyyy-MM-dd'): string {
  if (!isValidDate(date)) return '';
  const [yyyy, MM, dd] = dayOf(date).split('-');
  const fields: Record<string, string | undefined> = { yyyy, MMM: MONTHS[date.getMonth()], MM, dd };
  return pattern.replace(/yyyy|MMM|MM|dd/g, (field) => fields[field] ?? '');
}

/** That day on the device's calendar, at the present time of day. */
export function dateStringToLocalDate(day: CalendarDay): Date {
  const date = startOfDay(day);
  const now = new Date(clock.now());
  date.setHours(now.getHours(), now.getMinutes(), now.getSeconds());
  return date;
}

/** UTC midnight of the day that the device's calendar shows. */
export const dateToUTCDateDay = (date: Date): Date => new Date(dayOf(date));

/** Reads a server's day, stored as a UTC midnight, as that day on the device's calendar. */
export function dateToUTCDate(moment: Moment): Date {
  const date = new Date(moment);
  return new Date(
    date.getUTCFullYear(),
    date.getUTCMonth(),
    date.getUTCDate(),
    date.getUTCHours(),
    date.getUTCMinutes(),
    date.getUTCSeconds(),
    date.getUTCMilliseconds(),
  );
}

export const dateToDaysOfWeek = (date: DayLike): DaysOfWeek => WEEKDAYS[weekdayOf(toDay(date))] ?? 'MONDAY';

/** The start of a weekday in the Monday-to-Sunday week that holds the date. */
export const getDateOfDayFromWeek = (date: DayLike, day: DaysOfWeek): Date =>
  startOfDay(addDays(mondayOf(toDay(date)), WEEKDAYS.indexOf(day)));

/** Monday-to-Sunday weeks that a plan touches, its first and last included. */
export const getPlanLengthInWeeks = (end: DayLike, start: DayLike): number =>
  weeksBetween(toDay(start), toDay(end)) + 1;

/** The Saturday of a plan's last week. A plan that doesn't start on a Monday begins to count in the week after. */
export function getPotentialPlanRaceDate(start: DayLike, weeks: number): CalendarDay {
  const day = toDay(start);
  const monday = mondayOf(day);
  const weekBeforePlan = monday === day ? addDays(monday, -7) : monday;
  return addDays(weekBeforePlan, weeks * 7 + 5);
}

interface PlanDay {
  __typename?: string;
  date?: string | number | null;
  scheduleDate?: string | number | null;
}

const WORKOUT_TITLES = ['runTitle', 'strengthTitle', 'mobilityTitle', 'pilatesTitle'];

/** Whether a plan's day holds a workout; only those carry a title. */
export const isActiveDay = <Day extends object>(day: Day): day is Exclude<Day, { __typename: 'Rest' }> =>
  WORKOUT_TITLES.some((title) => title in day);

/** The week of a plan's days, told by its first workout; null when no workout has a date. */
export function findWeekStartDateFromDays(days: readonly PlanDay[] | null | undefined) {
  const first = days?.find((day) => isActiveDay(day) && (day.date || day.scheduleDate));
  const day = parseDay(getDateString(first?.date || first?.scheduleDate || NaN));
  if (!day) return null;

  const monday = mondayOf(day);
  const weekStartDate = startOfDay(monday);
  const weekEndDate = new Date(startOfDay(addDays(monday, 7)).getTime() - 1);
  const formattedDate = `${formatAppDateString(weekStartDate, 'SHORT')} - ${formatAppDateString(weekEndDate, 'SHORT')}`;
  return { weekStartDate, weekEndDate, formattedDate };
}
