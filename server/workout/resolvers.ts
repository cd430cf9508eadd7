import { todayOf } from '../account/profiles.ts';
import { activitiesOfWorkout } from '../activity/links.ts';
import type { RunnerContext } from '../context.ts';
import { orders } from '../order/orders.ts';
import { oneOffView, planOf } from '../order/plan.ts';
import { weekdayNumber } from '../plan/index.ts';
import { Refusal } from '../refusal.ts';
import type { Resolvers } from '../schema.ts';
import {
  completeWeek,
  completeWorkout,
  type Move,
  moveWorkout,
  resetWorkouts,
  scheduleWorkout,
  skipWorkout,
} from './changes.ts';
import type { WorkoutView } from './views.ts';
import { exerciseNotes, isOneOff, ownWorkout, weeks, type Workout, workouts } from './workouts.ts';

/** A workout as screens see it; rest days and workouts of former plans included. */
function view(context: RunnerContext, id: string): WorkoutView {
  const workout = ownWorkout(context, id);
  if (isOneOff(id)) return oneOffView(context, workout);
  const days = planOf(context, orders(context).get(workout.parent!)!)!.weeks[workout.week - 1]!.days;
  return days.find((day) => day.id === id)!;
}

const isWorkoutView = (day: WorkoutView) => day.__typename !== 'Rest';

const viewsOf = (context: RunnerContext, changed: (Workout | undefined)[]) =>
  changed.filter((workout) => workout !== undefined).map(({ id }) => view(context, id));

function weekView(context: RunnerContext, id: string) {
  const week = weeks(context).get(id);
  if (week?.runner !== context.runner) throw new Refusal(`No week "${id}"`);
  return { week, view: planOf(context, orders(context).get(week.parent)!)!.weeks[week.index - 1]! };
}

const isRecorded = (context: RunnerContext, id: string) => activitiesOfWorkout(context, id).length > 0;

const isLocked = (state: unknown) => Boolean((state as { isLocked?: boolean } | null)?.isLocked);

const moves = (context: RunnerContext, list: (Omit<Move, 'weekday'> & { day: string })[]) =>
  viewsOf(
    context,
    list.map(({ day, ...move }) => moveWorkout(context, { ...move, weekday: weekdayNumber(day)! })),
  );

export const resolvers: Resolvers = {
  Query: {
    getWorkout: (_, { input }, context) => {
      const workout = workouts(context).get(input.workoutId ?? '');
      return workout?.runner === context.runner ? view(context, workout.id) : null;
    },
  },

  Mutation: {
    updateWorkoutV2: (_, { input: { id, completed, skipped } }, context) => {
      const day = view(context, id);
      if (!isWorkoutView(day)) return day;
      if (typeof completed === 'boolean') {
        if (isLocked(day.lockedV3) && !isRecorded(context, id))
          return { __typename: 'UpdateWorkoutLocked', message: 'This workout is locked.' };
        completeWorkout(context, id, completed);
      } else if (typeof skipped === 'boolean') skipWorkout(context, id, skipped);
      return view(context, id);
    },
    updateWorkoutNotesV2: (_, { input }, context) => {
      workouts(context).change(ownWorkout(context, input.id).id, { note: input.note ?? '' });
      return view(context, input.id);
    },
    updateWeekWorkoutsV2: (_, { input }, context) => {
      const { week, view: state } = weekView(context, input.weekId);
      if (isLocked(state.lockedV3)) return { __typename: 'UpdateWeekWorkoutLocked', message: 'This week is locked.' };
      completeWeek(context, week, input.completed);
      return { __typename: 'Week', ...weekView(context, input.weekId).view };
    },
    overrideSpeedTargetForWorkout: (_, { input }, context) => {
      workouts(context).change(ownWorkout(context, input.workoutId).id, {
        speedTarget: input.newSpeedTarget,
        changedAt: context.now(),
      });
      return true;
    },
    updateWarmCoolRoutine: (_, { input: { workoutId, routineType, completed } }, context) => {
      const { id } = ownWorkout(context, workoutId);
      workouts(context).change(id, routineType === 'WARM_UP' ? { warmedUp: completed } : { cooledDown: completed });
      return view(context, id);
    },
    updateStrengthExerciseNotes: (_, { input }, context) => {
      const note = input.note ?? '';
      const { runner } = context;
      exerciseNotes(context).put({ id: `${runner}_${input.exerciseId}`, runner, note });
      return { id: input.id, exerciseId: input.exerciseId, note };
    },
    updateWorkoutDays: (_, { input }, context) =>
      moves(
        context,
        input.workouts.map(({ id, dayOverride, scheduleOverride, weekIndexOverride }) => ({
          id,
          day: dayOverride,
          near: scheduleOverride,
          week: weekIndexOverride,
        })),
      ),
    resetWorkoutDays: (_, { input }, context) =>
      viewsOf(
        context,
        resetWorkouts(context, {
          ids: input.workouts.map(({ id }) => id),
          today: todayOf(context),
          isRecorded: ({ id }) => isRecorded(context, id),
        }),
      ),
    updateWorkoutScheduledTime: (_, { input: { id, action, scheduledTime, applyAsDefault } }, context) =>
      viewsOf(
        context,
        scheduleWorkout(context, id, action === 'ADD' ? (scheduledTime ?? null) : null, Boolean(applyAsDefault)),
      ),
    updateTrainingCalendar: (_, { input }, context) =>
      moves(context, [
        ...(input.plannedWorkouts ?? []).map(({ workoutId, dayOverride, weekIndexOverride }) => ({
          id: workoutId,
          day: dayOverride,
          week: weekIndexOverride,
        })),
        ...(input.instantWorkouts ?? []).map(({ workoutId, dayOverride, scheduleOverride }) => ({
          id: workoutId,
          day: dayOverride,
          near: scheduleOverride,
        })),
      ]),
  },
};
