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

/** The calendar's week if it is finished, until the active one begins: by the calendar or by a first workout. */
export function presentWeek(weeks: readonly PlanWeek[], activeWeekIndex: number, today: CalendarDay) {
  const active = weeks[activeWeekIndex];
  if (!active || workoutsOf(active).some(({ completed }) => completed)) return active;
  const monday = findPlanWeekMonday(weeks, active);
  const present = monday && weeks[activeWeekIndex - weeksBetween(today, monday)];
  return present?.completed ? present : active;
}

/** The full days until the race: none on the day before. Nothing once it is over. */
export function daysUntilRace(raceDate: string | null | undefined, today: CalendarDay): number | undefined {
  const raceDay = parseDay(raceDate);
  return raceDay && raceDay >= today ? Math.max(0, daysBetween(today, raceDay) - 1) : undefined;
}
