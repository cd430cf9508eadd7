import { addDays } from '../../src/services/calendarDay.ts';
import { activitiesOfWorkout, linkActivity } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { type Workout, workouts } from '../workout/workouts.ts';
import { fiveKInWeek } from './form.ts';
import { type Order, planAnswers } from './orders.ts';

/**
 * Saves what the runner has done when a plan's first week moves to other dates. It moves along, except for the runs of
 * a plan that is put off: those stay on their days as one-off runs, and the new first week has all its own.
 */
export function moveFinishedWork(context: RunnerContext, order: Order, movedWeeks: number) {
  for (const workout of workouts(context).ofParent(order.id)) {
    const isDone = workout.completed || activitiesOfWorkout(context, workout.id).length > 0;
    // What was skipped on the former dates is open again.
    if (!isDone) workouts(context).change(workout.id, { skipped: false });
    else if (movedWeeks > 0 && workout.recipe.type === 'RUN') makeOneOff(context, order, workout);
    else workouts(context).change(workout.id, { date: addDays(workout.date!, 7 * movedWeeks) });
  }
}

function makeOneOff(context: RunnerContext, order: Order, workout: Workout) {
  const { id } = workouts(context).put({
    ...workout,
    id: `instant_${context.newId()}`,
    parent: undefined,
    week: 0,
    firstWeek: 0,
    oneOff: {
      fiveKSeconds: fiveKInWeek(context, order, planAnswers(order), workout.week),
      focus: 'BALANCED',
      wasPlanned: true,
    },
  });
  for (const activity of activitiesOfWorkout(context, workout.id)) linkActivity(context, activity.id, id);
  workouts(context).remove(workout.id);
}
