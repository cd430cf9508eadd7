import { CombinedGraphQLErrors } from '@apollo/client';

import {
  type AppClient,
  GetEditActivityDocument,
  InstantWorkoutSummaryFragmentDoc,
  NamedOperations,
  UpdateInstantWorkoutDocument,
  useAppClient,
} from '@/api';
import { guarded } from '@/services/guarded';
import { logger } from '@/services/logger';
import { delay } from '@/text/time';

import { completeFinished, completeReplacement, isWorkoutGone, moveActivity } from './finishedWorkout';
import { isRunInstantMetadata } from './metadata';
import type { RecordedActivity } from './model';

/** A weak signal must not hold up the save. The request goes on, and still counts if it gets through. */
const LIMIT_MS = 10_000;

/** The server takes a moment over an upload. */
const ASK_EVERY_MS = 3000;
const MOST_QUESTIONS = 10;

async function completeOneOff(client: AppClient, id: string): Promise<string> {
  const day = client.readFragment({
    fragment: InstantWorkoutSummaryFragmentDoc,
    fragmentName: NamedOperations.Fragment.InstantWorkoutSummary,
    id: client.cache.identify({ __typename: 'Day', id }),
  });
  const optimisticResponse = day ? { updateInstantWorkout: { ...day, completed: true } } : undefined;
  const variables = { input: { id, completed: true } };
  try {
    await client.mutate({ mutation: UpdateInstantWorkoutDocument, variables, optimisticResponse });
    return id;
  } catch (error) {
    if (CombinedGraphQLErrors.is(error) && (await isWorkoutGone(client, id))) return '';
    throw error;
  }
}

function plannedDay({ plannedWorkoutMetadata }: RecordedActivity, id: string) {
  const { date, runType, weekIndex, originalWeekIndex, originalDay } = plannedWorkoutMetadata?.day ?? {};
  return { __typename: 'Day', id, date, runType, weekIndex, originalWeekIndex, originalDay } as const;
}

async function complete(client: AppClient, run: RecordedActivity): Promise<string> {
  const { workoutId: id, instantWorkoutMetadata } = run;
  if (!id) return '';
  if (isRunInstantMetadata(instantWorkoutMetadata)) return completeOneOff(client, id);
  return (await completeFinished(client, plannedDay(run, id))).workoutId;
}

/** Whether the server has the activity by now, which takes it a moment after the upload. */
export async function hasArrived(client: AppClient, id: string): Promise<boolean> {
  const query = { query: GetEditActivityDocument, variables: { id }, fetchPolicy: 'no-cache' } as const;
  return !!(await client.query(query)).data?.getActivity;
}

async function untilArrived(client: AppClient, id: string): Promise<void> {
  for (let asked = 0; asked < MOST_QUESTIONS && !(await hasArrived(client, id)); asked++) await delay(ASK_EVERY_MS);
}

/** Ticks off the planned or one-off workout that a run was recorded for. Neither way ever fails. */
export function useCompleteWorkout() {
  const client = useAppClient();

  /**
   * Answers where the run belongs now, since the plan may have been rebuilt elsewhere: the id of a workout, or an empty
   * one. Nothing if it didn't get through.
   */
  const completeWorkout = (run: RecordedActivity): Promise<string | undefined> =>
    guarded('Completing the workout', LIMIT_MS, () =>
      complete(client, run).catch((error: unknown) => {
        logger.info('Error updating workout: ', error);
        return undefined;
      }),
    );

  /** For a run that has been sent, with what `completeWorkout` answered before: the plan may tell another workout. */
  async function catchUp(run: RecordedActivity, sentFor?: string): Promise<void> {
    // The run's day is opening, and asks for the plan once it is drawn.
    if (sentFor) await delay(ASK_EVERY_MS);
    const completed = sentFor ?? (await completeWorkout(run));
    if (completed === undefined) return;
    await guarded('Moving the run to its workout', (MOST_QUESTIONS + 1) * ASK_EVERY_MS, async () => {
      const isPlanned = completed && !isRunInstantMetadata(run.instantWorkoutMetadata);
      const workoutId = isPlanned ? await completeReplacement(client, plannedDay(run, completed)) : completed;
      const former = sentFor ?? run.workoutId;
      if (workoutId === former) return;
      await untilArrived(client, run.id);
      await moveActivity(client, run.id, former, workoutId);
    });
  }

  return { completeWorkout, catchUp };
}
