import { type CalendarDay, utcDayOf } from '../../src/services/calendarDay.ts';
import type { RunnerContext } from '../context.ts';
import { completeWorkout } from '../workout/changes.ts';
import { isOneOff, noteRecorded, workouts } from '../workout/workouts.ts';
import { activitiesOf, type Activity, changeActivity, findActivity, isRun, rows } from './activities.ts';

/** The activities that belong to a workout; the link is the activity's fact. */
export function activitiesOfWorkout(context: RunnerContext, workout: string): Activity[] {
  const byWorkout = context.store.compute(`links ${context.runner}`, () =>
    Map.groupBy(activitiesOf(context), ({ workoutId }) => workoutId),
  );
  return byWorkout.get(workout) ?? [];
}

export interface LooseRun {
  day: CalendarDay;
  km: number;
}

/** Recorded runs that belong to no workout of a plan. */
export const looseRunsOf = (context: RunnerContext): LooseRun[] =>
  activitiesOf(context)
    .filter((activity) => isRun(activity) && (!activity.workoutId || isOneOff(activity.workoutId)))
    .map(({ createdOn, tzOffset, summary }) => ({ day: utcDayOf(createdOn + tzOffset), km: summary.distance / 1000 }));

export function linkActivity(context: RunnerContext, id: string, workout: string | null): Activity {
  const former = findActivity(context, id)?.workoutId;
  const activity = changeActivity(context, id, { workoutId: workout });
  for (const each of [former, workout]) tickRecorded(context, each);
  return activity;
}

/** What has a recording is done, also where a week is still locked. Only a one-off run is open again without one. */
export function tickRecorded(context: RunnerContext, workout: string | null | undefined) {
  if (!workout || workouts(context).get(workout)?.runner !== context.runner) return;
  // An upload that is still on its way counts.
  const isRecorded = rows(context)
    .ofRunner(context.runner)
    .some(({ workoutId }) => workoutId === workout);
  if (isRecorded || isOneOff(workout)) completeWorkout(context, workout, isRecorded);
}

export function unlinkWorkout(context: RunnerContext, workout: string) {
  for (const { id } of activitiesOfWorkout(context, workout)) linkActivity(context, id, null);
}

export function unlinkPlan(context: RunnerContext, order: string) {
  const linked = activitiesOf(context).filter(({ workoutId }) => workoutId?.startsWith(`${order}_`));
  for (const { id, workoutId } of linked) {
    noteRecorded(context, workoutId!);
    linkActivity(context, id, null);
  }
}
