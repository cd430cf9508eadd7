import type { PlanWeek } from '@/running/plan/data/usePlan';
import { findWeekIndexForDate } from '@/running/plan/rules/days';
import { isActiveDay } from '@/running/workout/day';
import type { PlannedWorkout } from '@/running/workout/overviewCard/types';
import { type CalendarDay, parseDay } from '@/services/calendarDay';

export const workoutsOf = (week: PlanWeek | undefined): PlannedWorkout[] => week?.days?.filter(isActiveDay) ?? [];

export const scheduledDayOf = (workout: PlannedWorkout | undefined) => parseDay(workout?.scheduleDate);

/** The plan's workouts and its two ends. Workouts can be moved, so their order says nothing of their days. */
export function outlineOf(weeks: readonly PlanWeek[]) {
  const activeDays = weeks.flatMap(workoutsOf);
  const dates = activeDays.flatMap((workout) => scheduledDayOf(workout) ?? []).sort();
  return { weeks, activeDays, firstDate: dates[0], lastDate: dates.at(-1) };
}

/** What the plan holds for one day. Outside the plan the week's index, counted from 0, is -1. */
export function planOnDay({ weeks, activeDays, firstDate, lastDate }: ReturnType<typeof outlineOf>, day: CalendarDay) {
  const weeksIn = findWeekIndexForDate(day, firstDate, lastDate);
  // All workouts may have been moved out of the first week.
  const selectedWeekIndex = weeksIn < 0 ? -1 : weeksIn + weeks.findIndex((week) => workoutsOf(week).length > 0);
  return {
    selectedWeekIndex,
    selectedWeek: weeks[selectedWeekIndex],
    selectedDays: activeDays.filter((workout) => scheduledDayOf(workout) === day),
    isBeforePlan: !!firstDate && day < firstDate,
    isAfterPlan: !!lastDate && day > lastDate,
  };
}
