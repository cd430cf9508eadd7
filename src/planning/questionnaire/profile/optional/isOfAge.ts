import type { CalendarDay } from '@/services/calendarDay';

const YEARS = 18;

/** From the 18th birthday on. Days compare as text, so a 29 February that the year lacked does no harm. */
export const isOfAge = (dateOfBirth: CalendarDay, today: CalendarDay): boolean =>
  dateOfBirth <= `${Number(today.slice(0, 4)) - YEARS}${today.slice(4)}`;
