import { isReference, type StoreObject } from '@apollo/client';

import { type CalendarDay, mondayOf, parseDay, weeksBetween } from '@/services/calendarDay';

import type { LockedTypeV3 } from '../enums';
import type { AppCache } from '.';

/** The first screen waits for this file, and needs no enumerations. */
const AHEAD: readonly unknown[] = ['FUTURE_WEEK_VIEWABLE', 'FUTURE_WEEK_LOCKED'] satisfies `${LockedTypeV3}`[];
const OPEN = { isLocked: false, lockedType: 'NOT_LOCKED' satisfies `${LockedTypeV3}`, unlockedInDays: null };

/**
 * The stored plan is as old as the last signal. On a Monday morning without one, the new week is the current one all the
 * same, and its runs are open. What the server answers later holds.
 */
export function openBegunWeeks(cache: AppCache, today: CalendarDay) {
  const follow = (value: unknown) =>
    ((isReference(value) ? cache.lookUpStored(value.__ref) : value) ?? undefined) as StoreObject | undefined;
  const listed = (list: unknown): StoreObject[] =>
    Array.isArray(list) ? list.map(follow).filter((item) => !!item) : [];

  const plan = follow(follow(cache.lookUpStored('ROOT_QUERY')?.getActiveOrderV2)?.plan);
  const weeks = listed(plan?.weeks);
  if (!plan || plan.completed || weeks.length === 0) return;

  // Only workouts carry dates, and all of a week's may have been moved away.
  const mondays = weeks.map(({ days }) => listed(days).flatMap(mondayOfDay)[0]);
  const dated = mondays.findIndex((monday) => monday);
  if (dated < 0) return;
  const reached = Math.min(weeks.length - 1, dated + weeksBetween(mondays[dated]!, today));

  const changes: [string, StoreObject][] = [];
  const change = (object: StoreObject, fields: StoreObject) => changes.push([cache.identify(object)!, fields]);
  if (reached > Number(plan.activeWeekIndex ?? 0)) change(plan, { activeWeekIndex: reached });
  for (const week of weeks.slice(0, reached + 1)) {
    for (const each of [week, ...listed(week.days)]) {
      const lock = follow(each.lockedV3);
      if (lock && AHEAD.includes(lock.lockedType)) change(each, { lockedV3: { ...lock, ...OPEN } });
    }
  }
  if (changes.length > 0) cache.complete(changes);
}

function mondayOfDay({ date, scheduleDate }: StoreObject): CalendarDay[] {
  const day = parseDay(date as string | null) ?? parseDay(scheduleDate as string | null);
  return day ? [mondayOf(day)] : [];
}
