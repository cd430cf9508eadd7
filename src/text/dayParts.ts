import { common } from './table/common';

const { morning, lunch, afternoon, evening, night } = common.timeOfDay;

/** Names an activity by when it began: "Morning" of a "Tuesday Morning Run". */
export function getWorkoutDayLabel(date: Date): string {
  const hour = date.getHours();
  if (hour < 4 || hour >= 21) return night;
  if (hour < 11) return morning;
  if (hour < 14) return lunch;
  return hour < 18 ? afternoon : evening;
}

/** For greetings, which know no night. */
export function getTimeOfDayLabel(date: Date): string {
  const hour = date.getHours();
  if (hour < 12) return morning;
  return hour < 18 ? afternoon : evening;
}
