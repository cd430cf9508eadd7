import type { DaysOfWeek } from '@/api/enums';

/** Where the runner has put a workout, until it is saved. */
export interface Rearrangement {
  id: string;
  dayOverride: DaysOfWeek;
  /** Midnight of that day on this device. */
  scheduleOverride?: number;
  weekIndexOverride?: number;
}

export type SetRearrangements = (update: (prev: Rearrangement[]) => Rearrangement[]) => void;

interface Move {
  prev: readonly Rearrangement[];
  workoutId: string;
  oldDay: DaysOfWeek;
  newDay: DaysOfWeek;
  oldSchedule?: number;
  newSchedule?: number;
  oldWeekIndex?: number;
  newWeekIndex?: number;
  /** The workout that goes the other way. */
  duplicateWorkoutId?: string;
}

/** One record for each workout, in the order of their first moves. One that is moved back keeps its record. */
export function updateRearrangements({ prev, workoutId, duplicateWorkoutId, ...move }: Move): Rearrangement[] {
  const records = new Map(prev.map((record) => [record.id, record]));
  const put = (id: string, dayOverride: DaysOfWeek, scheduleOverride?: number, week?: number) =>
    records.set(id, { id, dayOverride, scheduleOverride, weekIndexOverride: week || undefined });

  put(workoutId, move.newDay, move.newSchedule, move.newWeekIndex);
  if (duplicateWorkoutId) put(duplicateWorkoutId, move.oldDay, move.oldSchedule, move.oldWeekIndex);
  return [...records.values()];
}

type Find = (id: string) => string | undefined;

/** When the plan is rebuilt under the editor, the moves go over to the workouts that took the old ones' places. */
export const carriedOver = (records: readonly Rearrangement[], find: Find): Rearrangement[] =>
  records.map((record) => {
    const id = find(record.id) ?? record.id;
    return id === record.id ? record : { ...record, id };
  });

/** A one-off workout may have been deleted since its move, and the server would refuse all moves for its sake. */
export const withoutDeleted = (records: readonly Rearrangement[], workouts: readonly { id: string }[]) =>
  records.filter((record) => workouts.some(({ id }) => id === record.id));
