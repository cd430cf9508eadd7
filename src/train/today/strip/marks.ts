/*
 * Turns the plan's workouts into the coloured dots of the calendar strip, grouped by the day each
 * is scheduled on.
 */
import { MobilityPilates, RunType } from '@/api/enums';
import { getWorkoutColor } from '@/running/workout/display';
import type { PlannedWorkout } from '@/running/workout/overviewCard/types';
import type { CalendarDay } from '@/services/calendarDay';
import { COLORS_V2 } from '@/ui/theme';

import { scheduledDayOf } from '../planOnDay';

export const DEFAULT_DOT_COLOR = COLORS_V2.primary.neptune;

export interface Dot {
  /** The kind of workout. */
  key: string;
  color: string;
}

export type MarkedDates = ReadonlyMap<CalendarDay, readonly Dot[]>;

/**
 * A missing type falls back by kind: a run counts as an easy run, a strength workout as
 * 'strength'.
 */
export function getDotKey(day: PlannedWorkout): string {
  if (day.__typename === 'Day') return day.runType ?? RunType.EasyRun;
  if (day.__typename === 'DayStrength') return day.strengthType ?? 'strength';
  return day.__typename === 'DayMobility' ? MobilityPilates.Mobility : MobilityPilates.Pilates;
}

export function getDotColor(day: PlannedWorkout): string {
  // Only a type field that is present but empty counts as lacking; a workout with neither field
  // goes to `getWorkoutColor`.
  const lacksType = ('runType' in day && !day.runType) || ('strengthType' in day && !day.strengthType);
  return lacksType ? DEFAULT_DOT_COLOR : getWorkoutColor(day);
}

/** A dot for each workout that has a day. */
export function getMarkedDates(days: readonly PlannedWorkout[]): MarkedDates {
  const marks = new Map<CalendarDay, Dot[]>();
  for (const day of days) {
    const date = scheduledDayOf(day);
    // Appends to the date's earlier dots, so two workouts on one day keep their plan order.
    if (date) marks.set(date, [...(marks.get(date) ?? []), { key: getDotKey(day), color: getDotColor(day) }]);
  }
  return marks;
}
