import { ApolloLink, type Reference } from '@apollo/client';
import { tap } from 'rxjs';

import { logger } from '@/services/logger';
import { getStringFromMkkvStorage, MkkvStorage, USER_ID } from '@/services/store';

import type { AppCache } from '../cache';

/**
 * A sign-out that was cut short leaves the last runner's data. The next runner's id gives it away: the one that a
 * sign-in stores, before any screen shows, or that of the first profile to arrive.
 */
export function forgetFormerRunner(cache: AppCache) {
  function runnerIs(id: string) {
    const known = cache.lookUpStored('ROOT_QUERY')?.userProfile as Reference | null | undefined;
    if (!known || known.__ref === cache.identify({ __typename: 'User', id })) return;
    logger.warn('Dropping the cache of another user');
    void cache.reset();
  }

  return {
    link: new ApolloLink((operation, forward) =>
      forward(operation).pipe(
        tap(({ data }) => {
          const id = data?.userProfile?.id;
          if (id) runnerIs(id);
        }),
      ),
    ),
    watchSignIn: () =>
      MkkvStorage.onChange((key) => {
        const id = key === USER_ID && getStringFromMkkvStorage(USER_ID);
        if (id) runnerIs(id);
      }),
  };
}
