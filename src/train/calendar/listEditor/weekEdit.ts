import type { DaysOfWeek } from '@/api/enums';
import { getWorkoutDayType, WorkoutType } from '@/running/workout/day';
import { WEEKDAYS } from '@/text/constants/days';

import type { CalendarWorkout } from '../model/workouts';

export interface EditedWorkout extends CalendarWorkout {
  /** The day that the plan first gave it. */
  originalDay?: DaysOfWeek | null;
}

/** What the runner has changed and not yet saved. */
export interface WeekEdits {
  /** All workouts go back to their first days; the moves come after that. */
  isReset: boolean;
  moves: Partial<Record<string, DaysOfWeek>>;
}

export const NO_EDITS: WeekEdits = { isReset: false, moves: {} };

/** When the plan is rebuilt under the editor, the moves go over to the workouts that took the old ones' places. */
export const carriedOver = ({ isReset, moves }: WeekEdits, find: (id: string) => string | undefined): WeekEdits => ({
  isReset,
  moves: Object.fromEntries(Object.entries(moves).map(([id, day]) => [find(id) ?? id, day])),
});

export interface WeekEditWorkout {
  workoutId: string;
  dayObj: EditedWorkout;
  type: WorkoutType;
  /** Where it stands on the screen. */
  dayOfWeek: DaysOfWeek;
}

export const placeWorkouts = (workouts: readonly EditedWorkout[], { isReset, moves }: WeekEdits): WeekEditWorkout[] =>
  workouts.flatMap((dayObj) => {
    const type = getWorkoutDayType(dayObj);
    const dayOfWeek = moves[dayObj.id] ?? ((isReset && dayObj.originalDay) || dayObj.day);
    return type && dayOfWeek ? { workoutId: dayObj.id, dayObj, type, dayOfWeek } : [];
  });

/** Each day has a row for runs, and one for every other kind that the week has. */
export const kindsOf = (placed: readonly WeekEditWorkout[]): WorkoutType[] =>
  Object.values(WorkoutType).filter((kind) => kind === WorkoutType.Run || placed.some(({ type }) => type === kind));

/** The workout that would give way to the dragged one. */
export const findOccupant = (placed: readonly WeekEditWorkout[], dragged: WeekEditWorkout, day: DaysOfWeek) =>
  placed.find(
    ({ workoutId, type, dayOfWeek }) => workoutId !== dragged.workoutId && type === dragged.type && dayOfWeek === day,
  );

export function withDrop(
  edits: WeekEdits,
  placed: readonly WeekEditWorkout[],
  dragged: WeekEditWorkout,
  day: DaysOfWeek,
): WeekEdits {
  if (day === dragged.dayOfWeek) return edits;
  const occupant = findOccupant(placed, dragged, day);
  const swapped = occupant && { [occupant.workoutId]: dragged.dayOfWeek };
  return { ...edits, moves: { ...edits.moves, ...swapped, [dragged.workoutId]: day } };
}

export function withReset(edits: WeekEdits, placed: readonly WeekEditWorkout[]): WeekEdits {
  const hasStrayed = placed.some(({ dayObj: { originalDay }, dayOfWeek }) => originalDay && originalDay !== dayOfWeek);
  return hasStrayed ? { isReset: true, moves: {} } : edits;
}

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const rowKey = (day: DaysOfWeek, type: WorkoutType) => `${day}_${type}`;

const REACH_ABOVE = 10;

/** The day whose row of this kind takes a card at this height; how far aside the card is doesn't matter. */
export const isInsideDropZone = (rows: Partial<Record<string, Frame>>, offSets: Frame, type: WorkoutType, y: number) =>
  WEEKDAYS.find((day) => {
    const row = rows[rowKey(day, type)];
    return row && y >= row.y - REACH_ABOVE && y < row.y + row.height - offSets.height / 1.5;
  });
