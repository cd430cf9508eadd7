import { clock } from '@/platform/clock';
import { hasBestsRow } from '@/running/activity/ActivitySummaryCard';
import { filterActivitiesByType } from '@/running/activity/kinds';
import { type CalendarDay, calendarDay } from '@/services/calendarDay';
import { shallowEqual } from '@/services/shallowEqual';
import { formatAppDateTimeStringUTC, LocalisedDateStyle } from '@/text/dates';

import type { Filters } from '../filters/filters';
import type { ListedActivity, ListedOrder, MonthSummary } from '../types';

type Maybe<T> = T | null | undefined;

export const ItemType = { MonthTitle: 0, MonthSubtitle: 1, ActivityItem: 2 } as const;

export interface MonthTitleRow {
  type: typeof ItemType.MonthTitle;
  /** "December 2026" */
  date: string;
  distance?: Maybe<number>;
}

export interface MonthSubtitleRow {
  type: typeof ItemType.MonthSubtitle;
  date: CalendarDay;
  numberOfActivities?: Maybe<number>;
  time?: Maybe<number>;
}

export interface ActivityRow {
  type: typeof ItemType.ActivityItem;
  activity: ListedActivity;
  /** Another month follows. */
  endsMonth?: boolean;
}

export type Row = MonthTitleRow | MonthSubtitleRow | ActivityRow;

/** By each month's first day, in the order in which the months occur. */
type MonthLookup = Map<CalendarDay, { activities: ListedActivity[]; monthlySummaryData?: MonthSummary }>;

/** As the server names a month: its number from 0, and its year. */
export function generateMonthlySummaryKey(createdOn: number): string {
  const date = new Date(createdOn);
  return `${date.getMonth()}_${date.getFullYear()}`;
}

/** Months follow the phone's calendar, wherever an activity took place. */
export function createActivitiesByMonthLookup(
  activities: Maybe<readonly Maybe<ListedActivity>[]>,
  summaries: Maybe<readonly MonthSummary[]>,
): MonthLookup {
  const summaryOf = new Map(summaries?.map((summary) => [summary.key, summary]));
  const months: MonthLookup = new Map();
  // This runs over years of activities at every page, so the calendar is only asked where a month ends.
  const now = clock.now();
  let current = { from: 0, until: 0, activities: [] as ListedActivity[] };

  for (const activity of activities ?? []) {
    if (!activity) continue;
    // One without a date, or from days to come, stands with the newest.
    const createdOn = Math.min(activity.createdOn || Infinity, now);
    if (createdOn < current.from || createdOn >= current.until) {
      const date = new Date(createdOn);
      const [year, month] = [date.getFullYear(), date.getMonth()];
      const key = calendarDay(year, month + 1, 1);
      const entry = months.get(key) ?? {
        activities: [],
        monthlySummaryData: summaryOf.get(generateMonthlySummaryKey(createdOn)),
      };
      months.set(key, entry);
      current = { from: +new Date(year, month), until: +new Date(year, month + 1), activities: entry.activities };
    }
    current.activities.push(activity);
  }
  return months;
}

/** The server's totals count every kind of workout, so they are left out under a filter by type. */
export function generateListItemsAndIndices(months: MonthLookup, workoutTypes: Filters['Workout Type']) {
  const types = workoutTypes.map(({ value }) => value);
  const items: Row[] = [];
  const stickyHeaderIndices: number[] = [];

  for (const [month, { activities, monthlySummaryData }] of months) {
    const shown = types.length ? filterActivitiesByType(activities, types) : activities;
    if (!shown.length) continue;
    const totals = types.length ? undefined : monthlySummaryData;
    const previous = items.at(-1);
    if (previous?.type === ItemType.ActivityItem) previous.endsMonth = true;

    stickyHeaderIndices.push(items.length);
    items.push(
      {
        type: ItemType.MonthTitle,
        date: formatAppDateTimeStringUTC(month, LocalisedDateStyle.MONTH_FULL_YEAR),
        distance: totals?.distance,
      },
      { type: ItemType.MonthSubtitle, date: month, numberOfActivities: totals?.activityCount, time: totals?.time },
      ...shown.map((activity) => ({ type: ItemType.ActivityItem, activity })),
    );
  }
  return { items, stickyHeaderIndices };
}

/** Rows that say what they said last stay the same objects: only the others are drawn anew. */
export const keepRows = (rows: readonly Row[], last: readonly Row[]): readonly Row[] =>
  rows.map((row, index) => (shallowEqual(row, last[index]) ? last[index]! : row));

/**
 * Rows of one kind are equally high, so the list knows where they lie before it draws them, and needn't place them again
 * afterwards.
 */
export function kindOfRow(row: Row): number {
  if (row.type !== ItemType.ActivityItem) return row.type;
  return row.type + (row.endsMonth ? 1 : 0) + (hasBestsRow(row.activity.pbs) ? 2 : 0);
}

/** Without the position, so that a new run at the top leaves every other row what it is. */
export function keyOfRow(row: Row): string {
  if (row.type === ItemType.ActivityItem) return `ActivityItem_${row.activity.id}`;
  return `${row.type === ItemType.MonthTitle ? 'monthTitle' : 'monthSubTitle'}_${row.date}`;
}

/** A planned workout's id begins with that of its order. */
export function getLinkedPlanAndRace({ workoutId }: ListedActivity, orders: Maybe<readonly Maybe<ListedOrder>[]>) {
  const order = workoutId ? orders?.find((each) => each?.id === workoutId.split('_')[0]) : undefined;
  return { linkedPlan: order?.plan, linkedRace: order?.race };
}
