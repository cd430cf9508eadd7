import { addDays, type CalendarDay, dayOf } from '@/services/calendarDay';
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
