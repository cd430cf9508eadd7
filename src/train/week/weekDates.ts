import { addDays, type CalendarDay, dayOf, weeksBetween } from '@/services/calendarDay';
import { findWeekStartDateFromDays } from '@/text/calendar';

interface DatedWeek {
  weekIndex?: number | null;
  days?: Parameters<typeof findWeekStartDateFromDays>[0];
}

function ownMonday({ days }: DatedWeek): CalendarDay | undefined {
  const start = findWeekStartDateFromDays(days)?.weekStartDate;
  return start && dayOf(start);
}

/** Only workouts carry dates, so a week whose workouts have all been moved away counts from another one. */
export function findPlanWeekMonday(weeks: readonly DatedWeek[], week: DatedWeek): CalendarDay | undefined {
  for (const other of [week, ...weeks]) {
    const monday = ownMonday(other);
    if (monday) return addDays(monday, 7 * ((week.weekIndex ?? 0) - (other.weekIndex ?? 0)));
  }
  return undefined;
}

/** Weeks that lie behind, counting from 0 the one that the runner is in. Skipping some brings the race no nearer. */
export function countWeeksBehind(
  weeks: readonly (DatedWeek & { skipped?: boolean | null })[],
  activeWeekIndex: number,
  today: CalendarDay,
): number {
  const active = weeks[activeWeekIndex];
  const monday = active && findPlanWeekMonday(weeks, active);
  const present = activeWeekIndex - Math.max(0, monday ? weeksBetween(today, monday) : 0);
  const hasSkipped = weeks.slice(Math.max(0, present), activeWeekIndex).some(({ skipped }) => skipped);
  return hasSkipped ? Math.max(0, present) : activeWeekIndex;
}
