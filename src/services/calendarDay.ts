/**
 * A day of the calendar without a time zone, as "yyyy-MM-dd". Days compare as text: "2026-03-01" < "2026-03-02".
 * Plans are made of such days; a moment becomes one only through the device's own calendar (`dayOf`), and a
 * text only through `parseDay`.
 */
export type CalendarDay = string & { readonly __calendarDay: true };

const DAY_MS = 24 * 60 * 60 * 1000;
const pad = (value: number, length: number) => String(value).padStart(length, '0');

/** Month counts from 1; days beyond the month's end roll over. */
export function calendarDay(year: number, month: number, day: number): CalendarDay {
  const moment = new Date(Date.UTC(2000, month - 1, day));
  moment.setUTCFullYear(year + moment.getUTCFullYear() - 2000, moment.getUTCMonth(), moment.getUTCDate());
  return utcDayOf(moment);
}

/** The day that the device's calendar shows at this moment. */
export function dayOf(moment: Date | number): CalendarDay {
  const date = new Date(moment);
  return `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1, 2)}-${pad(date.getDate(), 2)}` as CalendarDay;
}

const [FIRST_MS, LAST_MS] = [Date.parse('0001-01-01'), Date.parse('9999-12-31')];

/** Days have four digits for their year; the server may name an endless length, or a moment that makes no sense. */
export function utcDayOf(moment: Date | number): CalendarDay {
  return new Date(Math.min(Math.max(+moment, FIRST_MS), LAST_MS)).toISOString().slice(0, 10) as CalendarDay;
}

/** The day of a server's date, which may carry a time ("2026-03-01T00:00:00.000Z"); null when it is no date. */
export function parseDay(text: string | null | undefined): CalendarDay | null {
  const day = text?.slice(0, 10) ?? '';
  const moment = /^\d{4}-\d{2}-\d{2}$/.test(day) ? Date.parse(day) : NaN;
  // Engines take a 31 February for a day in March.
  return !Number.isNaN(moment) && utcDayOf(moment) === day ? utcDayOf(moment) : null;
}

/** For a day that is written out in the code, as in tests; anything else throws. */
export function asDay(text: string): CalendarDay {
  const day = parseDay(text);
  if (day !== text) throw new RangeError(`${text} is not a day`);
  return day;
}

const utcMs = (day: CalendarDay) => Date.parse(`${day}T00:00:00Z`);

/** The first moment of the day on the device's calendar. */
export function startOfDay(day: CalendarDay): Date {
  const [year, month, date] = day.split('-').map(Number) as [number, number, number];
  return new Date(year, month - 1, date);
}

export function addDays(day: CalendarDay, count: number): CalendarDay {
  return utcDayOf(utcMs(day) + count * DAY_MS);
}

export function daysBetween(from: CalendarDay, to: CalendarDay): number {
  return Math.round((utcMs(to) - utcMs(from)) / DAY_MS);
}

/** 0 is Monday, 6 is Sunday. */
export function weekdayOf(day: CalendarDay): number {
  return (new Date(utcMs(day)).getUTCDay() + 6) % 7;
}

export function mondayOf(day: CalendarDay): CalendarDay {
  return addDays(day, -weekdayOf(day));
}

/** Calendar weeks from one day's week to the other's; clock changes don't shift them. */
export function weeksBetween(from: CalendarDay, to: CalendarDay): number {
  return daysBetween(mondayOf(from), mondayOf(to)) / 7;
}
