import { PLAN_LENGTH_RANGE } from '@/running/plan/rules/constants';
import { type CalendarDay, weekdayOf, weeksBetween } from '@/services/calendarDay';

const SATURDAY = 5;
const MOST_WEEKS_BEFORE_PLAN = 3;

/** The older plans end on a weekend. */
export const validateV1RaceDay = (day: CalendarDay): boolean => weekdayOf(day) >= SATURDAY;

/** How a race day suits a plan of fixed length, of which it can be the last day at the earliest on the second date. */
export function validateV1PlanLength(race: CalendarDay, earliest: CalendarDay) {
  const weeksBeforePlan = weeksBetween(earliest, race);
  return {
    raceDateShorterThanPlan: race < earliest,
    weeksBeforePlan,
    planStartFarAway: weeksBeforePlan > MOST_WEEKS_BEFORE_PLAN,
  };
}

/** Without a range of its own a plan may be a week shorter: it can begin in the middle of one. */
export function validateV2RaceDay(
  weeks: number,
  { min, max }: { min: number; max: number } = { min: PLAN_LENGTH_RANGE.min - 1, max: PLAN_LENGTH_RANGE.max },
): boolean {
  return weeks >= min && weeks <= max;
}
