import { CombinedGraphQLErrors } from '@apollo/client';

import {
  type AppClient,
  currentWorkoutsOf,
  GetWarmCoolRoutineDocument,
  knownRoutines,
  LinkActivityDocument,
  PlanChangedError,
  type RefetchList,
  UnlinkActivityDocument,
  UpdateWorkoutDocument,
  type UpdateWorkoutMutation,
  type WorkoutPlace,
} from '@/api';
import { logger } from '@/services/logger';
import { feedback } from '@/text/table/feedback';
import { Toast } from '@/ui/Toast';

/** The workout of the plan that an activity was recorded for. */
export interface FinishedWorkout extends WorkoutPlace {
  id: string;
  __typename: 'Day' | 'DayStrength' | 'DayMobility' | 'DayPilates';
}

interface Completion {
  /** Where the activity belongs now: the plan may have been rebuilt elsewhere. Empty if nothing is left to belong to. */
  workoutId: string;
  /** Why a locked workout can't be completed. */
  refusal?: string;
}

/** Whether the server knows no such workout, planned or one-off. */
export async function isWorkoutGone(client: AppClient, workoutId: string): Promise<boolean> {
  const variables = { workoutId };
  const { data } = await client.query({ query: GetWarmCoolRoutineDocument, variables, fetchPolicy: 'no-cache' });
  return data?.getWorkout === null;
}

/** Ticks off the workout, or the one that has taken its place. Fails only where trying again may help. */
export async function completeFinished(client: AppClient, workout: FinishedWorkout): Promise<Completion> {
  const { find } = currentWorkoutsOf(client);

  async function complete(id: string): Promise<Completion> {
    const { __typename } = workout;
    const ticked = { id, completed: true, skipped: false };
    const routines = { warmUpRoutine: null, coolDownRoutine: null, ...knownRoutines(client, id) };
    const updateWorkoutV2 = __typename === 'Day' ? { __typename, ...ticked, ...routines } : { __typename, ...ticked };
    const { data } = await client.mutate({
      mutation: UpdateWorkoutDocument,
      variables: { input: { id, completed: true } },
      optimisticResponse: { updateWorkoutV2 } satisfies UpdateWorkoutMutation,
    });
    const answer = data?.updateWorkoutV2;
    if (answer?.__typename === 'UpdateWorkoutLocked') {
      return { workoutId: find(id, workout) ?? id, refusal: answer.message ?? undefined };
    }
    return { workoutId: answer && 'id' in answer ? answer.id : id };
  }

  try {
    return await complete(workout.id);
  } catch (error) {
    if (error instanceof PlanChangedError) return { workoutId: '' };
    if (!CombinedGraphQLErrors.is(error)) throw error;
    // It may have left the plan before this start of the app, which then doesn't know it.
    if (!(await isWorkoutGone(client, workout.id))) throw error;
    await client.loadPlan();
    const current = find(workout.id, workout);
    return current && current !== workout.id ? complete(current) : { workoutId: '' };
  }
}

/**
 * The server also ticks off the workout of a plan that another one has replaced. Only the plan tells, so this follows a
 * save and never holds it up. Answers the workout that was ticked off in the end: the same if nothing took its place.
 */
export async function completeReplacement(client: AppClient, workout: FinishedWorkout): Promise<string> {
  // Without a signal, the plan that the phone has may tell too.
  await client.loadPlan().catch(() => {});
  const id = currentWorkoutsOf(client).find(workout.id, workout);
  if (!id || id === workout.id) return workout.id;
  return (await completeFinished(client, { ...workout, id })).workoutId;
}

/** The same for an activity that the server has already. */
export async function followPlan(client: AppClient, activityId: string, workout: FinishedWorkout): Promise<void> {
  try {
    await moveActivity(client, activityId, workout.id, await completeReplacement(client, workout));
  } catch (error) {
    logger.info('Could not move an activity to the present plan', error);
  }
}

/** Whoever saves an activity for a workout reads why they don't return to that. */
export function tellIfGone(formerId: string | undefined, workoutId: string | undefined): void {
  if (formerId && workoutId === '') Toast.show({ type: 'success', text1: feedback.savedWithoutWorkout });
}

const SHOWN_ON = ['GetWeekDetail', 'GetAllActivitiesByDate', 'GetFullActivity'] satisfies RefetchList;

/** Joins a stored activity to the workout where it belongs now. */
export async function moveActivity(client: AppClient, id: string, from: string, to: string): Promise<void> {
  if (from === to) return;
  if (to) {
    await client.mutate({ mutation: LinkActivityDocument, variables: { input: { id, workoutId: to } } });
  } else {
    // Then it is offered to other workouts. It is safe without that.
    await client
      .mutate({ mutation: UnlinkActivityDocument, variables: { input: { id, workoutId: from } } })
      .catch((error: unknown) => logger.info('Could not part an activity from a workout that is gone', error));
  }
  void client.refetch(SHOWN_ON);
}
