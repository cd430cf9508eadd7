import type { ActivityType } from '@/api/enums';
import { DAYS_OF_WEEK_MAP, WEEKDAYS } from '@/text/constants/days';
import { getWorkoutDayLabel } from '@/text/dayParts';
import { activityTitle } from '@/text/table/activityTitle';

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
