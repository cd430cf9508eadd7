import { type AppClient, knownRoutines, UpdateWorkoutDocument } from '@/api';
import { getOptimisticWorkoutResponse, isActiveDay } from '@/running/workout/day';
import { logger } from '@/services/logger';

/**
 * Takes the tick off a planned workout that has lost its activity, deleted or unlinked: it would go on counting, with its
 * planned distance. The server leaves that to the app, as it does the tick when an activity is linked.
 */
export async function reopenWorkout(client: AppClient, workoutId: string | null | undefined): Promise<void> {
  try {
    const plan = workoutId ? await client.loadPlan() : undefined;
    const days = plan?.getActiveOrderV2?.plan?.weeks?.flatMap(({ days }) => days ?? []) ?? [];
    const day = days.filter(isActiveDay).find(({ id }) => id === workoutId);
    if (!day?.completed || day.linkedActivitiesV2?.length) return;
    await client.mutate({
      mutation: UpdateWorkoutDocument,
      variables: { input: { id: day.id, completed: false } },
      optimisticResponse: getOptimisticWorkoutResponse({ ...day, ...knownRoutines(client, day.id) }),
    });
    await client.refetch(['GetWeekDetail', 'GetAppleWatchWorkouts']);
  } catch (error) {
    logger.info('Could not reopen a workout without its activity', error);
  }
}
