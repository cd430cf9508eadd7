import type { DaysOfWeek, GetTrainingCalendarQuery } from '@/api';
import type { PlanWeek } from '@/running/plan/data/usePlan';
import { isActiveDay } from '@/running/workout/day';
import { parseDay } from '@/services/calendarDay';
import { dateToDaysOfWeek } from '@/text/calendar';
import { WEEKDAYS } from '@/text/constants/days';

import type { ScheduledWorkout } from '../../workout/schedule/scheduledWorkout';

type Maybe<T> = T | null | undefined;

/** A planned or one-off workout, as the calendar's request or the plan's has it. */
export interface CalendarWorkout extends ScheduledWorkout {
  __typename: string;
  day?: Maybe<DaysOfWeek>;
  date?: Maybe<string>;
  scheduleDate?: Maybe<string>;
  weekIndex?: Maybe<number>;
  originalWeekIndex?: Maybe<number>;
  linkedActivitiesV2?: Maybe<readonly object[]>;
}

type Listed<List> = NonNullable<NonNullable<List> extends readonly (infer Entry)[] ? Entry : never>;

export type RecordedActivity = Listed<NonNullable<GetTrainingCalendarQuery['getAllActivitiesByDate']>['activities']>;
export type OrderInfo = Listed<GetTrainingCalendarQuery['getAllOrders']>;

export interface CalendarActivity extends RecordedActivity {
  /** The plan that it was recorded for. */
  linkedPlan?: OrderInfo['plan'];
}

/** The weekday that the plan names, or else that of the date. */
export function weekdayOfWorkout({ day, date }: Pick<CalendarWorkout, 'day' | 'date'>): DaysOfWeek | undefined {
  const dated = parseDay(date);
  return WEEKDAYS.find((each) => each === day) ?? (dated ? dateToDaysOfWeek(dated) : undefined);
}

/** Only open workouts move: neither a finger nor a drop takes a finished one from its day. */
export const isOpenWorkout = ({ completed, skipped }: CalendarWorkout): boolean => !completed && !skipped;

const canSwap = (workout: CalendarWorkout) => isOpenWorkout(workout) && !workout.isInstant;

/** The one of a day's workouts that gives way to a dropped one. One-off workouts are only ever added. */
export const findCounterpart = (workouts: readonly CalendarWorkout[], dropped: CalendarWorkout) =>
  canSwap(dropped) ? workouts.find((other) => canSwap(other) && other.__typename === dropped.__typename) : undefined;

/** Whatever a reset of this week puts back: what stands in it, and what has left it. */
export const workoutsToReset = (weeks: readonly PlanWeek[], index: number) =>
  weeks
    .flatMap(({ days }) => days?.filter(isActiveDay) ?? [])
    .filter(({ weekIndex, originalWeekIndex }) => weekIndex === index || originalWeekIndex === index);

/** All that the UI thread is handed of a card: whatever it reads is copied to it at every change. */
export interface CardOutline {
  id: string;
  kind: string;
  canSwap: boolean;
  /** The plan week that it was first given. */
  homeWeek?: number;
}

export const outlineOf = (workout: CalendarWorkout): CardOutline => ({
  id: workout.id,
  kind: workout.__typename,
  canSwap: canSwap(workout),
  homeWeek: workout.originalWeekIndex ?? undefined,
});
