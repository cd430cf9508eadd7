import { CombinedGraphQLErrors } from '@apollo/client';

import { GetEditActivityDocument } from '@/api';
import type { AppClient } from '@/api/client/AppClient';
import { activitySummary } from '@/text/table/activitySummary';

/** Fails without an answer. */
export async function isActivityGone(client: AppClient, id: string): Promise<boolean> {
  const { data } = await client.query({
    query: GetEditActivityDocument,
    variables: { id },
    fetchPolicy: 'no-cache',
  });
  return data?.getActivity === null;
}

/**
 * What to say when a change of an activity has failed. Trying again can't help with one that was deleted elsewhere: it
 * then also leaves what shows it.
 */
export async function explainFailure(
  client: AppClient,
  activityId: string,
  error: unknown,
  otherwise: string,
): Promise<string> {
  // Who got no answer to the change would get none here.
  if (!CombinedGraphQLErrors.is(error)) return otherwise;
  if (!(await isActivityGone(client, activityId).catch(() => false))) return otherwise;
  void client.refetch(['GetFullActivity', 'GetAllUnlinkedActivities', 'GetAllActivities', 'GetAllActivitiesByDate']);
  return activitySummary.gone;
}
