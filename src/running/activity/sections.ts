import { clock } from '@/platform/clock';
import { formatAppDateString, LocalisedDateStyle } from '@/text/dates';

type Maybe<T> = T | null | undefined;

interface DatedActivity {
  createdOn?: Maybe<number>;
  summary?: Maybe<{ distance?: Maybe<number>; averageSpeed?: Maybe<number> }>;
}

export interface ActivityListSection<A> {
  /** "March 2024" */
  title: string;
  data: A[];
  numberOfRuns: number;
  totalDistance: number;
  /** Not a number for a month without any speed. */
  averageSpeed: number;
}

/** Activities without a date count as the newest. */
export function sortActivitiesByDate<A extends DatedActivity>(activities: readonly Maybe<A>[], ascending = false): A[] {
  const timeOf = ({ createdOn }: A) => createdOn ?? Number.MAX_SAFE_INTEGER;
  const direction = ascending ? 1 : -1;
  return activities.filter((activity) => !!activity).sort((a, b) => direction * (timeOf(a) - timeOf(b)));
}

/** The months of the phone's calendar, newest first. */
export function createActivityListSections<A extends DatedActivity>(
  activities: readonly Maybe<A>[],
): ActivityListSection<A>[] {
  const months = new Map<string, A[]>();
  for (const activity of sortActivitiesByDate(activities)) {
    const title = formatAppDateString(activity.createdOn || clock.now(), LocalisedDateStyle.MONTH_FULL_YEAR);
    if (!months.get(title)?.push(activity)) months.set(title, [activity]);
  }
  return Array.from(months, ([title, data]) => {
    const speeds = data.map(({ summary }) => summary?.averageSpeed).filter((speed) => typeof speed === 'number');
    const totalDistance = sum(data.map(({ summary }) => summary?.distance ?? 0));
    return { title, data, numberOfRuns: data.length, totalDistance, averageSpeed: sum(speeds) / speeds.length };
  });
}

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
