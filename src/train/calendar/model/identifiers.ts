/** Weeks, days and cards go by plain texts, which the UI thread can compare while a card is dragged. */
import type { DaysOfWeek } from '@/api/enums';
import { addDays, type CalendarDay, mondayOf, startOfDay } from '@/services/calendarDay';
import { getDateOfDayFromWeek } from '@/text/calendar';

/** The moment at which a day's week begins on this device: "2024-01-14T23:00:00.000Z" in Berlin. */
export const weekStartOf = (day: CalendarDay): string => startOfDay(mondayOf(day)).toISOString();

/** Midnight of a week's day on this device. */
export const dateInWeek = (weekStart: string, day: DaysOfWeek): Date => getDateOfDayFromWeek(new Date(weekStart), day);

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
