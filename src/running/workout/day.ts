import { type ActivityType, LockedTypeV3, RunType, WarmCoolType } from '@/api/enums';
import type { UpdateWorkoutMutation, WarmCoolRoutineFragment } from '@/api/generated/types';
import { isActiveDay } from '@/text/calendar';

export { isActiveDay };

type Maybe<T> = T | null | undefined;

export const WorkoutType = { Run: 'RUN', Strength: 'STRENGTH', Mobility: 'MOBILITY', Pilates: 'PILATES' } as const;
export type WorkoutType = (typeof WorkoutType)[keyof typeof WorkoutType];

/** Told by the title field that the day carries; nothing for a rest day. */
export function getWorkoutDayType(day: object): WorkoutType | undefined {
  if ('runTitle' in day) return WorkoutType.Run;
  if ('strengthTitle' in day) return WorkoutType.Strength;
  if ('mobilityTitle' in day) return WorkoutType.Mobility;
  return 'pilatesTitle' in day ? WorkoutType.Pilates : undefined;
}

const DAY_TYPES = { RUN: 'Day', STRENGTH: 'DayStrength', MOBILITY: 'DayMobility', PILATES: 'DayPilates' } as const;

/** The `__typename` of the workouts that such an activity may be of. */
export const dayTypeOf = (activity: ActivityType) =>
  activity in DAY_TYPES ? DAY_TYPES[activity as WorkoutType] : DAY_TYPES.RUN;

/** The `__typename` for an optimistic answer; "Day" for a rest day too. */
export const getDayType = (day: object) => DAY_TYPES[getWorkoutDayType(day) ?? WorkoutType.Run];

/** Of a plan's days, only a run is called "Day". */
export function isRunDay<T extends object>(day: T | null | undefined): day is Extract<T, { __typename: 'Day' }> {
  return !!day && 'runTitle' in day && '__typename' in day && day.__typename === 'Day';
}

const INTERVAL_TYPES: readonly unknown[] = [RunType.Intervals, RunType.TaperIntervals, RunType.Tempo];

export const isIntervalWorkout = (day: Maybe<object>): boolean =>
  !!day && 'runType' in day && INTERVAL_TYPES.includes(day.runType);

/** Both count from 1, unlike the plan's `activeWeekIndex`. */
interface PlacedDay {
  id?: string;
  weekIndex?: Maybe<number>;
  originalWeekIndex?: Maybe<number>;
  isInstant?: Maybe<boolean>;
}

export const getWeekIndexFromDay = (day: Maybe<PlacedDay>): number | undefined =>
  day && isActiveDay(day) ? (day.weekIndex ?? undefined) : undefined;

/** Whether the runner has moved a workout of the plan to another week. */
export function shouldDisplayWeekOverrideBadge(day: PlacedDay): boolean {
  const { weekIndex, originalWeekIndex, isInstant } = day;
  return isActiveDay(day) && !isInstant && !!weekIndex && !!originalWeekIndex && weekIndex !== originalWeekIndex;
}

/** An id keeps the week that the day was first planned in: "<order>_plan_week_2_EASY_RUN_0". */
export function decodeDayId(id: string) {
  const [orderId = '', plan = '', week = '', index = ''] = id.split('_');
  return { orderId, weekIndex: parseInt(index, 10), weekId: [orderId, plan, week, index].join('_') };
}

interface CompletionLimits {
  locked?: Maybe<{ lockedType?: Maybe<LockedTypeV3> }>;
  userLimits?: Maybe<{ workoutsCompleted?: Maybe<boolean> }>;
}

/** Whether ticks are out of the runner's reach: the account's limit is used up, or the week can only be looked at. */
export function isWeekCompletionDisabled({ locked, userLimits }: CompletionLimits): boolean {
  if (userLimits?.workoutsCompleted) return true;
  return locked?.lockedType === LockedTypeV3.FutureWeekViewable || locked?.lockedType === LockedTypeV3.NotActiveWeek;
}

interface TickedDay {
  completed?: Maybe<boolean>;
  skipped?: Maybe<boolean>;
}

interface TickedWeek<T> extends TickedDay {
  days?: Maybe<readonly T[]>;
}

/** The week's days as the server will answer once the week's tick has been pressed. */
export function getOptimisticDaysForWeekUpdate<T extends object>(week: TickedWeek<T>): T[] {
  return (week.days ?? []).map((day) => (isActiveDay(day) ? { ...day, ...tick(week, day) } : day));
}

function tick(week: TickedDay, day: TickedDay): TickedDay {
  if (week.skipped) return { skipped: false };
  if (week.completed) return { completed: false, skipped: false };
  return { completed: !day.skipped };
}

/** The day that ends the week: only days of rest come after it. */
export const isLastWorkout = ({ id }: { id: string }, { days }: { days?: Maybe<readonly { id: string }[]> }): boolean =>
  days?.findLast(isActiveDay)?.id === id;

interface DayWithRoutines<Routine> extends TickedDay {
  id: string;
  warmUpRoutine?: Maybe<Routine>;
  coolDownRoutine?: Maybe<Routine>;
}

type UpdatedDay = DayWithRoutines<WarmCoolRoutineFragment>;

/** What the server will answer to the day's tick. Taking the tick off a run also reopens its routines. */
export function getOptimisticWorkoutResponse(day: UpdatedDay): UpdateWorkoutMutation {
  const after = (routine: UpdatedDay['warmUpRoutine']) =>
    routine && { ...routine, completed: day.completed ? false : routine.completed };
  return answerWith({
    ...day,
    completed: !day.completed,
    warmUpRoutine: after(day.warmUpRoutine),
    coolDownRoutine: after(day.coolDownRoutine),
  });
}

/** What the server will answer to skipping or unskipping the day. */
export const getOptimisticSkipResponse = (day: UpdatedDay): UpdateWorkoutMutation =>
  answerWith({ ...day, skipped: !day.skipped });

function answerWith(day: UpdatedDay): UpdateWorkoutMutation {
  const { id, completed = null, skipped = null, warmUpRoutine = null, coolDownRoutine = null } = day;
  if (!getWorkoutDayType(day)) return { updateWorkoutV2: { __typename: 'Rest', id } };
  const __typename = getDayType(day);
  return {
    updateWorkoutV2:
      __typename === 'Day'
        ? { __typename, id, completed, skipped, warmUpRoutine, coolDownRoutine }
        : { __typename, id, completed, skipped },
  };
}

type RoutinesOfDay = DayWithRoutines<{ completed?: Maybe<boolean> }>;

export function isWarmCoolRoutinesCompleted(day: RoutinesOfDay) {
  const { warmUpRoutine, coolDownRoutine } = day;
  const isRun: boolean = isRunDay(day);
  return { warmUp: isRun && !!warmUpRoutine?.completed, coolDown: isRun && !!coolDownRoutine?.completed };
}

/** The routine that is due: the warm-up until it or the run is done. Only runs have routines. */
export function determineActiveWarmCoolRoutineType(day: RoutinesOfDay): WarmCoolType | undefined {
  const due = day.completed || day.warmUpRoutine?.completed ? WarmCoolType.CoolDown : WarmCoolType.WarmUp;
  return isRunDay(day) ? due : undefined;
}
