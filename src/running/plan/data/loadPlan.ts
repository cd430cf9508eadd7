import type { ApolloClient, TypedDocumentNode } from '@apollo/client';

import { GetPlanOverviewDocument, GetWeekDetailDocument, PlanOverviewFragmentDoc } from '@/api';

/** Counts the runner's changes. */
let changes = 0;

/** To be called once the server has made a change to the plan, so that no answer from before it can hide it again. */
export const planHasChanged = () => void changes++;

/** Asks again when the answer was overtaken by a change. */
async function ask<Data>(
  client: ApolloClient,
  query: TypedDocumentNode<Data, Record<string, never>>,
): Promise<Data | undefined> {
  const changesBefore = changes;
  const context = { queryDeduplication: false };
  const { data } = await client.query({ query, fetchPolicy: 'no-cache', context });
  return changes === changesBefore ? (data as Data) : ask(client, query);
}

/**
 * Asks the server for the runner's plan and keeps what is shown of it. Most of the answer describes every step of every
 * workout, which screens load with the week they show: storing and reading it all would stop a phone for a second.
 */
export async function loadPlanOverview(client: ApolloClient): Promise<void> {
  const data = await ask(client, GetPlanOverviewDocument);
  if (data) client.writeFragment({ id: 'ROOT_QUERY', fragment: PlanOverviewFragmentDoc, data });
}

/** Brings the weeks' locks and the plan's current week up to date. */
export async function loadWeeks(client: ApolloClient): Promise<void> {
  const data = await ask(client, GetWeekDetailDocument);
  if (data) client.writeQuery({ query: GetWeekDetailDocument, data });
}
