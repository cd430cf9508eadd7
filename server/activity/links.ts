import type { RunnerContext } from '../context.ts';
import { activitiesOf, type Activity, changeActivity } from './activities.ts';

/** The activities that belong to a workout; the link is the activity's fact. */
export function activitiesOfWorkout(context: RunnerContext, workout: string): Activity[] {
  const byWorkout = context.store.compute(`links ${context.runner}`, () =>
    Map.groupBy(activitiesOf(context), ({ workoutId }) => workoutId),
  );
  return byWorkout.get(workout) ?? [];
}

/** Linking alone doesn't complete a workout. */
export const linkActivity = (context: RunnerContext, id: string, workout: string | null) =>
  changeActivity(context, id, { workoutId: workout });

export function unlinkWorkout(context: RunnerContext, workout: string) {
  for (const { id } of activitiesOfWorkout(context, workout)) linkActivity(context, id, null);
}

export function unlinkPlan(context: RunnerContext, order: string) {
  const linked = activitiesOf(context).filter(({ workoutId }) => workoutId?.startsWith(`${order}_`));
  for (const { id } of linked) linkActivity(context, id, null);
}
