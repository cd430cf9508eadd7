import type { DaysOfWeek } from '@/api/enums';
import { WEEKDAYS } from '@/text/constants/days';

import { type Rearrangement, type SetRearrangements, updateRearrangements } from './rearrangements';
import { type CalendarWorkout, findCounterpart, weekdayOfWorkout } from './workouts';

export const byWeekday = <Value>(valueOf: (day: DaysOfWeek) => Value) =>
  Object.fromEntries(WEEKDAYS.map((day) => [day, valueOf(day)])) as Record<DaysOfWeek, Value>;

/** The workouts of one week. */
export type DaysMap<Entry = CalendarWorkout> = Record<DaysOfWeek, Entry[]>;

export function createDaysMap(workouts: readonly CalendarWorkout[], rearrangements: readonly Rearrangement[]): DaysMap {
  const dayOf = (workout: CalendarWorkout) =>
    rearrangements.find(({ id }) => id === workout.id)?.dayOverride ?? weekdayOfWorkout(workout);
  return byWeekday((day) => workouts.filter((workout) => dayOf(workout) === day));
}

interface Drop {
  currentMap: DaysMap;
  workout: CalendarWorkout;
  oldDay: DaysOfWeek;
  newDay: DaysOfWeek;
  setRearrangements: SetRearrangements;
}

/** Records a move, or a swap with a workout of the same kind: the next map follows from the records. */
export function updateDaysMap({ currentMap, workout, oldDay, newDay, setRearrangements }: Drop): void {
  const duplicateWorkoutId = findCounterpart(currentMap[newDay], workout)?.id;
  setRearrangements((prev) =>
    updateRearrangements({ prev, workoutId: workout.id, oldDay, newDay, duplicateWorkoutId }),
  );
}
