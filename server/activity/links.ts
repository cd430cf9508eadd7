import type { RunnerContext } from '../context.ts';
import { completeWorkout } from '../workout/changes.ts';
import { isOneOff, workouts } from '../workout/workouts.ts';
import { activitiesOf, type Activity, changeActivity, findActivity, rows } from './activities.ts';

/** The activities that belong to a workout; the link is the activity's fact. */
export function activitiesOfWorkout(context: RunnerContext, workout: string): Activity[] {
  const byWorkout = context.store.compute(`links ${context.runner}`, () =>
    Map.groupBy(activitiesOf(context), ({ workoutId }) => workoutId),
  );
  return byWorkout.get(workout) ?? [];
}

export function linkActivity(context: RunnerContext, id: string, workout: string | null): Activity {
  const former = findActivity(context, id)?.workoutId;
  const activity = changeActivity(context, id, { workoutId: workout });
  for (const each of [former, workout]) tickOneOff(context, each);
  return activity;
}

/** A one-off workout is done while a run is linked to it. For the days of a plan the app asks for that by itself. */
export function tickOneOff(context: RunnerContext, workout: string | null | undefined) {
  if (workout && isOneOff(workout) && workouts(context).get(workout)?.runner === context.runner) {
    // An upload that is still on its way counts.
    const isDone = rows(context)
      .ofRunner(context.runner)
      .some(({ workoutId }) => workoutId === workout);
    completeWorkout(context, workout, isDone);
  }
}

export function unlinkWorkout(context: RunnerContext, workout: string) {
  for (const { id } of activitiesOfWorkout(context, workout)) linkActivity(context, id, null);
}

export function unlinkPlan(context: RunnerContext, order: string) {
  const linked = activitiesOf(context).filter(({ workoutId }) => workoutId?.startsWith(`${order}_`));
  for (const { id } of linked) linkActivity(context, id, null);
}
