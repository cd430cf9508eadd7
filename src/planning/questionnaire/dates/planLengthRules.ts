import { addDays, type CalendarDay, daysBetween, mondayOf } from '@/services/calendarDay';
import { strings } from '@/text';

import { addWeeks, isWithin, type Range, sundayOf } from './days';
import { forEachLength, type LengthInfoMap } from './recommendedLengths';

/** Lengths are counted from here, so that the short week of a start from Thursday on comes on top. */
export const baseDayOf = (startDate: CalendarDay) => addDays(startDate, -3);

/** The Monday of the last week of a plan of that length. */
export const endWeekOf = (baseDay: CalendarDay, weeks: number) => mondayOf(addWeeks(baseDay, weeks));

export const createLengthInfoMap = (baseDay: CalendarDay): LengthInfoMap =>
  forEachLength((weeks) => ({
    label: strings.howLongPlan.options.planLengthPlan(weeks),
    date: endWeekOf(baseDay, weeks),
  }));

/** The length of a plan that ends in that day's week. */
export const countWeeksUntil = (baseDay: CalendarDay, day: CalendarDay) =>
  Math.trunc(daysBetween(baseDay, sundayOf(day)) / 7);

export function generateEndDateError(baseDay: CalendarDay, endDate: CalendarDay, range: Range<number>) {
  const weeks = countWeeksUntil(baseDay, endDate);
  if (isWithin(weeks, range)) return undefined;
  return strings.whenRaceDay.errors.planLengthOutOfRange(range.min, range.max, weeks);
}
