import type { DaysOfWeek } from '@/api/enums';
import { DAYS_OF_WEEK_SORT_ORDER } from '@/text/constants/days';

/** A new list from Monday to Sunday, without empty entries. */
export const sortDaysOfWeek = (days: readonly (DaysOfWeek | '' | null | undefined)[]): DaysOfWeek[] =>
  days
    .filter((day): day is DaysOfWeek => !!day)
    .sort((a, b) => DAYS_OF_WEEK_SORT_ORDER.indexOf(a) - DAYS_OF_WEEK_SORT_ORDER.indexOf(b));
