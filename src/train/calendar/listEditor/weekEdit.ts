import type { DaysOfWeek } from '@/api/enums';
import { getWorkoutDayType, WorkoutType } from '@/running/workout/day';
import { WEEKDAYS } from '@/text/constants/days';

import { type CalendarWorkout, isOpenWorkout, weekdayOfWorkout } from '../model/workouts';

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

/** Those of this week. A reset takes open workouts home, also from one week to another. */
export const placeWorkouts = (workouts: readonly EditedWorkout[], { isReset, moves }: WeekEdits, weekIndex?: number) =>
  workouts.flatMap((dayObj): WeekEditWorkout[] => {
    const type = getWorkoutDayType(dayObj);
    const { id, day, date, originalDay, originalWeekIndex } = dayObj;
    const goesHome = isReset && isOpenWorkout(dayObj);
    const dayOfWeek = moves[id] ?? weekdayOfWorkout({ day: (goesHome && originalDay) || day, date });
    const week = (goesHome && originalWeekIndex) || dayObj.weekIndex;
    return type && dayOfWeek && week === weekIndex ? [{ workoutId: id, dayObj, type, dayOfWeek }] : [];
  });

/** Each day has a row for runs, and one for every other kind that the week has. */
const kindsOf = (placed: readonly WeekEditWorkout[]): WorkoutType[] =>
  Object.values(WorkoutType).filter((kind) => kind === WorkoutType.Run || placed.some(({ type }) => type === kind));

/** Room for one workout. */
export interface Row {
  id: string;
  day: DaysOfWeek;
  kind: WorkoutType;
  /** Counts the rows of this kind on this day, from 0. */
  place: number;
}

export const rowKey = (day: DaysOfWeek, type: WorkoutType, place = 0) => `${day}_${type}${place ? `_${place}` : ''}`;

type Placement = readonly WeekEditWorkout[];

/** A day has as many rows of a kind as workouts, and keeps them when one is moved away: the others stay in their places. */
export const rowsOf = (placed: Placement, beforeMoves: Placement): Row[] =>
  WEEKDAYS.flatMap((day) =>
    kindsOf(placed).flatMap((kind) => {
      const countIn = (workouts: Placement) => workouts.filter((each) => each.dayOfWeek === day && each.type === kind);
      const length = Math.max(1, countIn(placed).length, countIn(beforeMoves).length);
      return Array.from({ length }, (_, place) => ({ id: rowKey(day, kind, place), day, kind, place }));
    }),
  );

/** The row that a workout stands in. */
export function rowIdOf(placed: Placement, { workoutId, dayOfWeek, type }: WeekEditWorkout): string {
  const alike = placed.filter((other) => other.type === type && other.dayOfWeek === dayOfWeek);
  const place = alike.findIndex((other) => other.workoutId === workoutId);
  return rowKey(dayOfWeek, type, place);
}

/** The workout that would give way to the dragged one: that in the same place, where a day has room for several. */
export const findOccupant = (placed: Placement, dragged: WeekEditWorkout, day: DaysOfWeek, place = 0) =>
  placed.filter(
    ({ workoutId, type, dayOfWeek }) => workoutId !== dragged.workoutId && type === dragged.type && dayOfWeek === day,
  )[place];

export function withDrop(
  edits: WeekEdits,
  dragged: WeekEditWorkout,
  day: DaysOfWeek,
  occupant: WeekEditWorkout | undefined,
): WeekEdits {
  if (day === dragged.dayOfWeek) return edits;
  const swapped = occupant && { [occupant.workoutId]: dragged.dayOfWeek };
  return { ...edits, moves: { ...edits.moves, ...swapped, [dragged.workoutId]: day } };
}

const RESET: WeekEdits = { isReset: true, moves: {} };

/** The same edits when nothing has strayed. */
export function withReset(edits: WeekEdits, workouts: readonly EditedWorkout[], weekIndex?: number): WeekEdits {
  const daysOf = (each: WeekEdits) => placeWorkouts(workouts, each, weekIndex).map((at) => at.workoutId + at.dayOfWeek);
  return daysOf(edits).join() === daysOf(RESET).join() ? edits : RESET;
}

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

const REACH_ABOVE = 10;

/** The row that takes a card of this kind at this height; how far aside the card is doesn't matter. */
export const findRowAt = (
  rows: readonly Row[],
  frames: Partial<Record<string, Frame>>,
  offSets: Frame,
  type: WorkoutType,
  y: number,
) =>
  rows.find(({ id, kind }) => {
    const frame = kind === type && frames[id];
    return frame && y >= frame.y - REACH_ABOVE && y < frame.y + frame.height - offSets.height / 1.5;
  });
