import type { ApolloClient } from '@apollo/client';

import { network } from '@/platform/network';
import { logger } from '@/services/logger';

/** What failed for want of a signal is asked for again once it is back, on every screen. */
export function retryOnceOnline(client: ApolloClient): () => void {
  let wasOffline = network.state() === 'offline';
  return network.onChange((state) => {
    const isBack = wasOffline && state === 'online';
    wasOffline = state === 'offline';
    if (!isBack) return;
    for (const query of client.getObservableQueries()) {
      if (!query.getCurrentResult().error) continue;
      query.refetch().catch((error: unknown) => logger.info('Could not ask again', error));
    }
  });
}
