import { GetUserCommunityProfileDocument, useAppClient } from '@/api';
import { logger } from '@/services/logger';

/** The community shows a copy of the runner's name and picture at all that they wrote. Loads it anew after a change. */
export function useRefreshAuthor() {
  const client = useAppClient();
  return () =>
    void client
      .query({ query: GetUserCommunityProfileDocument, fetchPolicy: 'network-only' })
      .catch((error: unknown) => logger.info('The community shows the change later', error));
}
