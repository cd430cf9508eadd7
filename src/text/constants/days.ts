/*
 * Holds the weekdays' order and English labels; a day's index in `WEEKDAYS` is its distance from
 * Monday, 0 to 6, and date arithmetic adds it.
 */
import type { DaysOfWeek } from '@/api/enums';

/** Monday first, as plans count their weeks. */
export const WEEKDAYS = [
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
  'SUNDAY',
] as const satisfies readonly DaysOfWeek[];

/**
 * `Record` makes a missing weekday a type error, so lookups need no fallback.
 */
export const DAYS_OF_WEEK_MAP: Record<DaysOfWeek, string> = {
  MONDAY: 'Monday',
  TUESDAY: 'Tuesday',
  WEDNESDAY: 'Wednesday',
  THURSDAY: 'Thursday',
  FRIDAY: 'Friday',
  SATURDAY: 'Saturday',
  SUNDAY: 'Sunday',
};

export const DAYS_OF_WEEK_SHORT_MAP: Record<DaysOfWeek, string> = {
  MONDAY: 'Mon',
  TUESDAY: 'Tue',
  WEDNESDAY: 'Wed',
  THURSDAY: 'Thu',
  FRIDAY: 'Fri',
  SATURDAY: 'Sat',
  SUNDAY: 'Sun',
};

/** The order in which days are shown. */
export const DAYS_OF_WEEK_SORT_ORDER: readonly DaysOfWeek[] = WEEKDAYS;
