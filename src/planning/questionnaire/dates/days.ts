import { addDays, type CalendarDay, mondayOf, startOfDay, weeksBetween } from '@/services/calendarDay';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';

/** Both ends belong to it. */
export interface Range<T> {
  min: T;
  max: T;
}

export const addWeeks = (day: CalendarDay, weeks: number) => addDays(day, 7 * weeks);

/** The Sunday that closes a day's week. */
export const sundayOf = (day: CalendarDay) => addDays(mondayOf(day), 6);

/** From a Monday that is a week on. */
export const nextMondayAfter = (day: CalendarDay) => addWeeks(mondayOf(day), 1);

/** As `weeksBetween`, in weeks that begin on Sunday. */
export const sundayWeeksBetween = (from: CalendarDay, to: CalendarDay) =>
  weeksBetween(addDays(from, 1), addDays(to, 1));

export const isWithin = <T>(value: T, { min, max }: Range<T>) => value >= min && value <= max;

export const later = (one: CalendarDay, other: CalendarDay) => (one > other ? one : other);

/** "7 May 2025" */
export const dayText = (day: CalendarDay) => formatAppDateString(startOfDay(day), LocalisedDateStyle.DAY_MONTH_YEAR);

/** "Sunday · 30 May 2027", for above the button: the option that stands chosen at first is the last of a long list. */
export function choiceText<T>(options: { value: T; label?: string }[], choice: T, day?: CalendarDay) {
  const label = options.find(({ value }) => value === choice)?.label;
  return label && day ? `${label} · ${dayText(day)}` : label;
}

/** A range from the server, if it has both its ends. */
export const wholeRange = <T>(range: Range<T | null> | null | undefined): Range<T> | undefined =>
  range?.min == null || range.max == null ? undefined : { min: range.min, max: range.max };
