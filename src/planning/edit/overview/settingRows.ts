import type { DaysOfWeek } from '@/api/enums';
import type { TrackingEvent } from '@/services/analytics';
import type { RouteTarget } from '@/services/routes';
import { DAYS_OF_WEEK_SHORT_MAP, WEEKDAYS } from '@/text/constants/days';

/** One setting of the plan: how it reads, and where it is changed. */
export interface SettingRow {
  title: string;
  infoText?: string;
  value: string;
  trackingEvent: TrackingEvent;
  testID?: string;
  /** The server takes no more changes of this kind. */
  isLimited?: boolean;
  /** Missing while the plan lacks something that the edit needs. */
  target?: RouteTarget;
}

/** Rows are listed as `condition && row`. */
export const shownRows = (rows: (SettingRow | false | null | undefined | '' | 0)[]) => rows.filter((row) => !!row);

export const knownDays = (days: readonly (DaysOfWeek | null | undefined)[] | null | undefined): DaysOfWeek[] =>
  WEEKDAYS.filter((day) => days?.includes(day));

/** " Tue, Thu": a space goes before each. */
export const daysText = (days: readonly DaysOfWeek[]) => days.map((day) => ` ${DAYS_OF_WEEK_SHORT_MAP[day]}`).join();

export const weekdayText = (day: DaysOfWeek) => daysText(knownDays([day])).trim();
