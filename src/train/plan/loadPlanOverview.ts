import type { ApolloClient } from '@apollo/client';

import { GetPlanOverviewDocument, PlanOverviewFragmentDoc } from '@/api';

/**
 * Asks the server for the runner's plan and keeps what is shown of it. Most of the answer describes every step of every
 * workout, which screens load with the week they show: storing and reading it all would stop a phone for a second.
 */
export async function loadPlanOverview(client: ApolloClient): Promise<void> {
  const { data } = await client.query({ query: GetPlanOverviewDocument, fetchPolicy: 'no-cache' });
  if (data) client.writeFragment({ id: 'ROOT_QUERY', fragment: PlanOverviewFragmentDoc, data });
}
