import type { Reference, StoreObject } from '@apollo/client';
import type { FragmentDefinitionNode } from 'graphql';

import { addDays, type CalendarDay, mondayOf, parseDay, weekdayOf } from '@/services/calendarDay';
import { attempt } from '@/services/guarded';

import { PlanOverviewFragmentDoc } from '../generated/fragments';
import type { PlanOverviewFragment } from '../generated/types';
import type { AppCache } from '.';
import { quickRead } from './quickRead';

export interface CachedPlan {
  /** While parts are missing the last whole plan stays, but never for another runner. */
  data?: PlanOverviewFragment;
  isWhole: boolean;
}

type Week = NonNullable<NonNullable<NonNullable<PlanOverviewFragment['getActiveOrderV2']>['plan']>['weeks']>[number];

const distanceOf = ({ days }: Week) =>
  days?.reduce((sum, day) => sum + (('distance' in day && day.distance) || 0), 0) || null;

type Day = NonNullable<Week['days']>[number];

const isPlaced = (day: Day) =>
  !('scheduleDate' in day) || ![day.weekIndex, day.day, day.date, day.scheduleDate].includes(null);

const WEEKDAYS = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'] as const;

const ownDateOf = (day: Day) => ('scheduleDate' in day ? parseDay(day.date ?? day.scheduleDate) : null);

/** The Monday on which the plan begins, as its first dated workout tells it. */
function firstMondayOf(weeks: readonly Week[], startDate: string | null): CalendarDay | null {
  for (const [index, { weekIndex, days }] of weeks.entries()) {
    const date = days?.map(ownDateOf).find(Boolean);
    if (date) return addDays(mondayOf(date), -7 * ((weekIndex ?? index + 1) - 1));
  }
  const start = parseDay(startDate);
  return start && mondayOf(start);
}

/** Every screen finds a workout by another of these. */
function placed(day: Day, weekIndex: number, firstMonday: CalendarDay | null): Day {
  if (!('scheduleDate' in day) || isPlaced(day)) return day;
  const weekday = WEEKDAYS.findIndex((name) => name === day.day);
  const ownWeek = day.weekIndex ?? weekIndex;
  const dateOfWeekday = firstMonday && weekday >= 0 ? addDays(firstMonday, 7 * (ownWeek - 1) + weekday) : null;
  const date = day.date ?? day.scheduleDate ?? dateOfWeekday;
  const calendarDay = parseDay(date);
  return {
    ...day,
    weekIndex: ownWeek,
    day: day.day ?? (calendarDay ? WEEKDAYS[weekdayOf(calendarDay)]! : null),
    date,
    scheduleDate: day.scheduleDate ?? date,
  };
}

const isFull = ({ weekIndex, totalDistance, days }: Week) =>
  weekIndex !== null && totalDistance !== null && (days?.every(isPlaced) ?? true);

/** What the server leaves out of places and figures, as the rest of the plan tells it. */
function withoutGaps(data: PlanOverviewFragment): PlanOverviewFragment {
  const { getActiveOrderV2: order } = data;
  const { plan, planV2 } = order ?? {};
  if (!order || !plan?.weeks?.length) return data;
  if (plan.weeks.every(isFull) && planV2?.planLength !== null) return data;
  const firstMonday = firstMondayOf(plan.weeks, order.startDate);
  const weeks = plan.weeks.map((week, index) => {
    if (isFull(week)) return week;
    const weekIndex = week.weekIndex ?? index + 1;
    const days = week.days?.map((day) => placed(day, weekIndex, firstMonday)) ?? null;
    return { ...week, weekIndex, days, totalDistance: week.totalDistance ?? distanceOf(week) };
  });
  return {
    ...data,
    getActiveOrderV2: {
      ...order,
      plan: { ...plan, weeks },
      planV2: planV2 ? { ...planV2, planLength: planV2.planLength ?? weeks.length } : null,
    },
  };
}

/** Its figures are in the unit in which they came. The runner may have chosen another without a signal since. */
function inOwnUnit(data: PlanOverviewFragment): PlanOverviewFragment {
  const { userProfile, getActiveOrderV2: order } = data;
  if (!userProfile || !order?.uomV2 || order.uomV2 === userProfile.unitOfMeasurementV2) return data;
  return { ...data, userProfile: { ...userProfile, unitOfMeasurementV2: order.uomV2 } };
}

/** The plan as the cache holds it. All screens share one reading, which is made when the first of them needs it. */
export function watchPlan(cache: AppCache) {
  let plan: CachedPlan = { isWhole: false };
  let stored: CachedPlan['data'];
  let filled: CachedPlan['data'];
  let isCurrent = false;
  cache.onChange(() => (isCurrent = false));

  function read(): CachedPlan {
    const { selectionSet } = PlanOverviewFragmentDoc.definitions[0] as FragmentDefinitionNode;
    const root: StoreObject = { ...cache.lookUpShown('ROOT_QUERY'), __typename: 'Query' };
    const whole = quickRead(cache.lookUpShown, selectionSet, root, stored) as CachedPlan['data'];
    if (whole) {
      // A stored plan may have the shape of another version. What reads it fails in its own screen.
      if (whole !== stored)
        filled = attempt('Filling the gaps of a plan', () => inOwnUnit(withoutGaps(whole))) ?? whole;
      stored = whole;
      return { data: filled, isWhole: true };
    }
    const runner = root.userProfile as Reference | null | undefined;
    const last = plan.data?.userProfile;
    return { data: last && runner?.__ref === cache.identify(last) ? plan.data : undefined, isWhole: false };
  }

  return {
    subscribe: (listener: () => void) => cache.onChange(listener),
    current(): CachedPlan {
      if (!isCurrent) {
        const next = read();
        if (next.data !== plan.data || next.isWhole !== plan.isWhole) plan = next;
        isCurrent = true;
      }
      return plan;
    },
  };
}
