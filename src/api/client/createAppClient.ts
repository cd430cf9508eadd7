import { ApolloClient, ApolloLink, type Reference } from '@apollo/client';
import { tap } from 'rxjs';

import { logger } from '@/services/logger';
import { CACHE_PURGED, getBooleanFromMkkvStorage, setBooleanToMkkvStorage } from '@/services/store';

import { AppCache } from '../cache';
import { type CachePersistence, persistCache } from '../cache/persistence';
import { authorisationLink, reauthorisationLink } from './authorisation';
import { breadcrumbLink } from './breadcrumbs';
import { networkLink } from './network';
import { createSerialisingLink } from './serialising';

/** Snapshots written before the flag existed hold what no snapshot may hold now. */
function restoreOrPurge({ restore, purge }: CachePersistence) {
  const isPurged = getBooleanFromMkkvStorage(CACHE_PURGED);
  logger.info(isPurged ? 'Loading cache from storage' : 'Purging cache');
  try {
    if (isPurged) return restore();
    purge();
    setBooleanToMkkvStorage(CACHE_PURGED, true);
  } catch (error) {
    // The app can ask the server for everything, but without its client it shows nothing at all.
    logger.error('Error restoring cache', error);
    purge();
  }
}

/** A sign-out that was cut short leaves the last runner's data; the next runner's profile gives it away. */
function otherRunnerLink(cache: AppCache, { purge }: CachePersistence) {
  const forgetOthers = (id: string) => {
    const known = cache.extract().ROOT_QUERY?.userProfile as unknown as Reference | null | undefined;
    if (!known || known.__ref === cache.identify({ __typename: 'User', id })) return;
    logger.warn('Dropping the cache of another user');
    purge();
    void cache.reset();
  };
  return new ApolloLink((operation, forward) =>
    forward(operation).pipe(
      tap(({ data }) => {
        const id = data?.userProfile?.id;
        if (id) forgetOthers(id);
      }),
    ),
  );
}

export function createAppClient() {
  const cache = new AppCache();
  const persistence = persistCache(cache);
  restoreOrPurge(persistence);

  const client = new ApolloClient({
    cache,
    link: ApolloLink.from([
      otherRunnerLink(cache, persistence),
      authorisationLink,
      reauthorisationLink,
      breadcrumbLink,
      createSerialisingLink(),
      networkLink,
    ]),
  });
  client.onClearStore(async () => persistence.purge());

  /**
   * The stored part goes first: the app may be killed at any moment after a sign-out.
   * The client isn't stopped, since the providers that stay mounted could never use their queries again.
   */
  async function clearCache() {
    try {
      persistence.purge();
      await client.clearStore();
      logger.info('Cache purged');
    } catch (error) {
      logger.error('Error clearing store', error);
    }
  }

  return { client, clearCache, keepSnapshot: persistence.start };
}
