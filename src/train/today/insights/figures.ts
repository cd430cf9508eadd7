import type { PlanWeek } from '@/running/plan/data/usePlan';
import { getWorkoutDayType, type WorkoutType } from '@/running/workout/day';
import { type CalendarDay, daysBetween, parseDay, weeksBetween } from '@/services/calendarDay';

import { findPlanWeekMonday } from '../../week/weekDates';
import { workoutsOf } from '../planOnDay';

export interface WorkoutCount {
  total: number;
  complete: number;
}

/** Of one kind, or of all. Skipped and locked workouts count among the total. */
export function countWorkouts(weeks: readonly PlanWeek[], kind?: WorkoutType): WorkoutCount {
  const workouts = weeks.flatMap(workoutsOf).filter((day) => !kind || getWorkoutDayType(day) === kind);
  return { total: workouts.length, complete: workouts.filter(({ completed }) => completed).length };
}

/**
 * The plan's week in the calendar, or the active one once it has begun with a first workout. There is none before the
 * plan's first Monday, nor after its last Sunday.
 */
export function presentWeek(weeks: readonly PlanWeek[], activeWeekIndex: number, today: CalendarDay) {
  const active = weeks[activeWeekIndex];
  const monday = active && findPlanWeekMonday(weeks, active);
  const weeksAhead = monday ? weeksBetween(today, monday) : 0;
  const hasBegun = workoutsOf(active).some(({ completed }) => completed);
  return weeksAhead > 0 && hasBegun ? active : weeks[activeWeekIndex - weeksAhead];
}

/** One on the day before the race, and nothing once it is over. */
export function daysUntilRace(raceDate: string | null | undefined, today: CalendarDay): number | undefined {
  const raceDay = parseDay(raceDate);
  return raceDay && raceDay >= today ? daysBetween(today, raceDay) : undefined;
}
