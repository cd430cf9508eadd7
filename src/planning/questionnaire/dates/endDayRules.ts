/*
 * Turns a plan's last week into dated end-day options and names a race distance for display.
 */
import type { UnitOfMeasurementV2 } from '@/api/enums';
import { addDays, type CalendarDay, mondayOf } from '@/services/calendarDay';
import { strings } from '@/text';
import { DAYS_OF_WEEK_MAP, WEEKDAYS } from '@/text/constants/days';
import { MILE_PER_KM } from '@/text/units';
import type { AppRadioOption } from '@/ui/AppRadioGroup';

import { dayText } from './days';

/** Weekdays count from Monday, which is 0. */
export const SUNDAY_INDEX = 6;

/** That weekday in the plan's last week. */
export const calculateEndDate = (endDate: CalendarDay, index: number) => addDays(mondayOf(endDate), index);

/**
 * The value is the offset from Monday, so a chosen one can go straight back into calculateEndDate:
 * for 2025-07-07, Saturday is 5 and gives 2025-07-12.
 */
export const createPlanEndDayOptions = (endDate: CalendarDay): AppRadioOption<number>[] =>
  WEEKDAYS.map((day, index) => ({
    value: index,
    label: DAYS_OF_WEEK_MAP[day],
    info: dayText(calculateEndDate(endDate, index)),
    testID: day.toLowerCase(),
  }));

/** "Half Marathon", or for a distance without a name "16k" or "10mi". */
export function generateTimeTrialEventString(kilometres: number, unit: UnitOfMeasurementV2 | undefined): string {
  const { fiveK, tenK, halfMarathon, fullMarathon, ultra } = strings.whatDistanceGoal.options;
  const names: Record<number, string> = { 5: fiveK, 10: tenK, 21: halfMarathon, 42: fullMarathon, 50: ultra };
  // Rounding first lets 21.097 km find the name under 21.
  const rounded = Math.round(kilometres);
  const { k, mi } = strings.common;
  // Miles are worked out from the unrounded distance, so 16.093 km becomes 10mi. An undefined unit
  // also gives miles.
  return names[rounded] ?? (unit === 'KILOMETERS' ? `${rounded}${k}` : `${Math.round(kilometres * MILE_PER_KM)}${mi}`);
}
