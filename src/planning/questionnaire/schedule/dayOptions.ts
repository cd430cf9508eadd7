import type { DaysOfWeek } from '@/api/enums';
import { strings } from '@/text';
import { DAYS_OF_WEEK_MAP, WEEKDAYS } from '@/text/constants/days';
import type { AppRadioOption } from '@/ui/AppRadioGroup';

export const createHowManyDaysOptions = (counts: readonly number[]): AppRadioOption<number>[] =>
  counts.map((value) => ({ value, label: strings.howManyDays.optionLabel(value), testID: String(value) }));

export const createDaysAvailableOptions = (): AppRadioOption<DaysOfWeek>[] =>
  WEEKDAYS.map((value) => ({ value, label: `${DAYS_OF_WEEK_MAP[value]}s`, testID: value.toLowerCase() }));

/** The run days; the whole week for a plan that names none. */
export const createLongRunDayOptions = (daysAvailable: readonly DaysOfWeek[]) =>
  createDaysAvailableOptions().filter(({ value }) => !daysAvailable.length || daysAvailable.includes(value));

export const determineInitialLongRunDay = (previous: DaysOfWeek | undefined, daysAvailable: readonly DaysOfWeek[]) =>
  previous && daysAvailable.includes(previous) ? previous : undefined;
