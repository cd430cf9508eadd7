import type { ActivityType, RecordType } from '@/api/enums';
import { DAYS_OF_WEEK_MAP, WEEKDAYS } from '@/text/constants/days';
import { getWorkoutDayLabel } from '@/text/dayParts';
import { activityTitle } from '@/text/table/activityTitle';
import { connectedApps } from '@/text/table/connectedApps';

/** "Monday Morning Run" */
export function generateActivityName({
  startTimestamp,
  activityType = 'RUN',
}: {
  startTimestamp: number;
  activityType?: ActivityType | null;
}): string {
  const start = new Date(startTimestamp);
  const weekday = DAYS_OF_WEEK_MAP[WEEKDAYS[(start.getDay() + 6) % 7]!];
  return `${weekday} ${getWorkoutDayLabel(start)} ${activityTitle(activityType)}`;
}

const RECORD_TYPE_TITLES: Partial<Record<RecordType, string>> = {
  PHONE: connectedApps.phone,
  GARMIN: connectedApps.garmin,
  COROS: connectedApps.coros,
  APPLE_FITNESS: connectedApps.appleFitness,
  APPLE_WATCH: connectedApps.appleWatch,
  STRAVA: connectedApps.strava,
  FITBIT: connectedApps.fitbit,
  SUUNTO: connectedApps.suunto,
};

/** What recorded an activity; empty for one entered by hand. */
export const getRecordTypeTitle = (recordType: RecordType | null | undefined): string =>
  (recordType && RECORD_TYPE_TITLES[recordType]) || '';
