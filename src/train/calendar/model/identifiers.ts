/** Weeks, days and cards go by plain texts, which the UI thread can compare while a card is dragged. */
import type { DaysOfWeek } from '@/api/enums';
import { addDays, type CalendarDay, mondayOf, startOfDay } from '@/services/calendarDay';
import { getDateOfDayFromWeek } from '@/text/calendar';
import { ONE_DAY_MS } from '@/text/time';

/** The moment at which a day's week begins on this device: "2024-01-14T23:00:00.000Z" in Berlin. */
export const weekStartOf = (day: CalendarDay): string => startOfDay(mondayOf(day)).toISOString();

/**
 * Midnight of a week's day on this device. The week is told by its middle: after a flight west, the moment at which it
 * began before lies in the one before it.
 */
export const dateInWeek = (weekStart: string, day: DaysOfWeek): Date =>
  getDateOfDayFromWeek(Date.parse(weekStart) + 3.5 * ONE_DAY_MS, day);

/** From the first moment of one day to the last of another, as requests ask for it. */
export const rangeOfDays = (first: CalendarDay, last: CalendarDay) => ({
  startDate: startOfDay(first).getTime(),
  endDate: startOfDay(addDays(last, 1)).getTime() - 1,
});

export function encodeDropzoneIdentifier(weekStart: string, dayOfWeek: DaysOfWeek): string {
  'worklet';
  return `${weekStart}_${dayOfWeek}`;
}

export function decodeDropzoneIdentifier(identifier: string) {
  'worklet';
  const [weekStart = '', dayOfWeek] = identifier.split('_');
  return { weekStart, dayOfWeek: dayOfWeek as DaysOfWeek | undefined };
}

/** Names a card by the day on which it stands now. */
export function encodeWorkoutIdentifier(workoutId: string, dayOfWeek: DaysOfWeek, weekStart: string): string {
  'worklet';
  return `${encodeDropzoneIdentifier(weekStart, dayOfWeek)}_${workoutId}`;
}

export function decodeWorkoutIdentifier(identifier: string) {
  'worklet';
  const { weekStart, dayOfWeek } = decodeDropzoneIdentifier(identifier);
  return { weekStart, dayOfWeek, workoutId: identifier.split('_').slice(2).join('_') };
}

export function isCardOfDropzone(workoutIdentifier: string, dropzone: string): boolean {
  'worklet';
  return workoutIdentifier.startsWith(`${dropzone}_`);
}
