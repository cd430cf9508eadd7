import type { ActivityType } from '@/api/enums';
import { DAYS_OF_WEEK_MAP, WEEKDAYS } from '@/text/constants/days';
import { getWorkoutDayLabel } from '@/text/dayParts';
import { activityTitle } from '@/text/table/activityTitle';

/** What clocks showed then, in another time zone if it is named and known. */
function localTime(timestamp: number, timeZone: unknown): Date {
  const time = new Date(timestamp);
  if (typeof timeZone !== 'string') return time;
  try {
    const fields = { year: 'numeric', month: 'numeric', day: 'numeric', hour: 'numeric', hourCycle: 'h23' } as const;
    const [month, day, year, hour] = time
      .toLocaleString('en-US', { ...fields, timeZone })
      .match(/\d+/g)!
      .map(Number);
    return new Date(year!, month! - 1, day, hour);
  } catch {
    return time;
  }
}

/** "Monday Morning Run" */
export function generateActivityName({
  startTimestamp,
  activityType = 'RUN',
  timeZone,
}: {
  startTimestamp: number;
  activityType?: ActivityType | null;
  /** Where it was recorded, if not with this phone. */
  timeZone?: unknown;
}): string {
  const start = localTime(startTimestamp, timeZone);
  const weekday = DAYS_OF_WEEK_MAP[WEEKDAYS[(start.getDay() + 6) % 7]!];
  return `${weekday} ${getWorkoutDayLabel(start)} ${activityTitle(activityType)}`;
}

/** What a name gets when it is sent to other apps, and comes back with. */
const SIGNATURE = 'with Kelvo ✅';

export const withoutSignature = (name: string) => name.replace(SIGNATURE, '');

interface NamedActivity {
  name?: string | null;
  type?: ActivityType | null;
  createdOn?: number | null;
  tzOffset?: number | null;
}

/** Not every service names what it sends: then its kind and the time of day do. */
export function nameOfActivity({ name, type, createdOn, tzOffset }: NamedActivity): string {
  if (name) return withoutSignature(name);
  if (!createdOn) return activityTitle(type);
  return generateActivityName({ startTimestamp: createdOn + (tzOffset ?? 0), activityType: type, timeZone: 'UTC' });
}
