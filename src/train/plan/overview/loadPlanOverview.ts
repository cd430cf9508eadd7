import type { ApolloClient } from '@apollo/client';

import { GetPlanOverviewDocument } from '@/api';

/**
 * Asks the server for the whole plan and puts it into the cache. The client's own way would read the answer back, which
 * for a long plan takes longer than drawing it.
 */
export async function loadPlanOverview(client: ApolloClient): Promise<void> {
  const { data } = await client.query({ query: GetPlanOverviewDocument, fetchPolicy: 'no-cache' });
  if (data) client.writeQuery({ query: GetPlanOverviewDocument, data });
}
