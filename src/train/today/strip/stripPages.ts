import { addDays, type CalendarDay, calendarDay, mondayOf, weeksBetween } from '@/services/calendarDay';

import type { MarkedDates } from './marks';

export interface DayRange {
  first: CalendarDay;
  last: CalendarDay;
}

/** To either side of today, where no plan sets the limits. */
const DAYS_WITHOUT_PLAN = 2 * 365;

/** The days that can be chosen: today, the plan, and what lies between them. */
export function selectableRange(markedDates: MarkedDates, today: CalendarDay): DayRange {
  if (!markedDates.size) return { first: addDays(today, -DAYS_WITHOUT_PLAN), last: addDays(today, DAYS_WITHOUT_PLAN) };
  const days = [...markedDates.keys(), today].sort();
  return { first: days[0]!, last: days.at(-1)! };
}

export const nearestWithin = (day: CalendarDay, { first, last }: DayRange): CalendarDay =>
  day < first ? first : day > last ? last : day;

/** How a range of days is cut into pages. */
export interface StripPages {
  pageOf(day: CalendarDay): number;
  /** Of the page's rows. */
  mondaysOf(page: number): CalendarDay[];
}

export const weekPages = (first: CalendarDay): StripPages => ({
  pageOf: (day) => weeksBetween(first, day),
  mondaysOf: (page) => [addDays(mondayOf(first), 7 * page)],
});

export function monthPages(first: CalendarDay): StripPages {
  const monthsTo = (day: CalendarDay) => 12 * Number(day.slice(0, 4)) + Number(day.slice(5, 7)) - 1;
  const startOf = (months: number) => calendarDay(Math.floor(months / 12), (months % 12) + 1, 1);
  return {
    pageOf: (day) => monthsTo(day) - monthsTo(first),
    mondaysOf(page) {
      const start = startOf(monthsTo(first) + page);
      const end = addDays(startOf(monthsTo(first) + page + 1), -1);
      return Array.from({ length: weeksBetween(start, end) + 1 }, (_, row) => addDays(mondayOf(start), 7 * row));
    },
  };
}
