import { utcDayOf, weekdayOf } from '../../src/services/calendarDay.ts';
import { dayIn, profileOf, todayOf } from '../account/profiles.ts';
import { linkActivity, unlinkWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { oneOffView } from '../order/plan.ts';
import { Refusal } from '../refusal.ts';
import type { Resolvers } from '../schema.ts';
import { completeWorkout } from '../workout/changes.ts';
import { isOneOff, ownWorkout, workouts } from '../workout/workouts.ts';
import { boundsOf, suggest, suggestedWorkout } from './suggestions.ts';

function ownOneOff(context: RunnerContext, id: string) {
  const workout = ownWorkout(context, id);
  if (!isOneOff(id)) throw new Refusal(`"${id}" belongs to a plan`);
  return workout;
}

export const resolvers: Resolvers = {
  Query: {
    getInstantWorkouts: (_, { input: { startDate, endDate, workoutId } }, context) => {
      const { timeZone } = profileOf(context);
      const from = startDate ? dayIn(timeZone, startDate) : '';
      const until = endDate ? dayIn(timeZone, endDate) : '9';
      return workouts(context)
        .ofRunner(context.runner)
        .filter(({ id, date }) => isOneOff(id) && (workoutId ? id === workoutId : date! >= from && date! <= until))
        .map((workout) => oneOffView(context, workout));
    },
    getRunWorkoutRecommendations: (_, { input }, context) => {
      const all = suggest(input).map((id) => oneOffView(context, suggestedWorkout(id, context.runner)));
      // Short runs and slow runners leave several alike; the first stands for them.
      const told = all.map(({ description }) => description);
      return all.filter((_view, i) => told.indexOf(told[i]) === i).slice(0, input.recommendations ?? 10);
    },
    getWorkoutTypeMileageBounds: (_, { input }) => boundsOf(input.runType),
  },

  Mutation: {
    selectWorkoutRecommendation: (_, { input }, context) => {
      const { scheduleDate, tzOffset } = input;
      const date = scheduleDate ? utcDayOf(scheduleDate + (tzOffset ?? 0)) : todayOf(context);
      const workout = workouts(context).put({
        ...suggestedWorkout(input.workoutId, context.runner),
        id: `instant_${context.newId()}`,
        date,
        firstWeekday: weekdayOf(date),
        changedAt: context.now(),
      });
      return oneOffView(context, workout);
    },
    updateInstantWorkout: (_, { input }, context) =>
      oneOffView(context, completeWorkout(context, ownOneOff(context, input.id).id, input.completed)),
    deleteInstantWorkout: (_, { input }, context) => {
      const { id } = ownOneOff(context, input.id);
      unlinkWorkout(context, id);
      workouts(context).remove(id);
      return true;
    },
    linkInstantWorkout: (_, { input }, context) =>
      linkActivity(context, input.id, ownOneOff(context, input.workoutId).id),
    unlinkInstantWorkout: (_, { input }, context) => linkActivity(context, input.id, null),
  },
};
