import type { CalendarDay } from '@/services/calendarDay';
import { onToday } from '@/services/hooks/useToday';
import { logger } from '@/services/logger';
import { onDemand } from '@/services/onDemand';
import { shownChanges } from '@/services/outbox/waiting';
import { CACHE_PURGED, getBooleanFromMkkvStorage, setBooleanToMkkvStorage } from '@/services/store';
import { today } from '@/services/today';

import { AppCache } from '../cache';
import { openBegunWeeks } from '../cache/begunWeeks';
import { type CachePersistence, persistCache } from '../cache/persistence';
import { AppClient } from './AppClient';
import { authorisationLink } from './authorisation';
import { breadcrumbLink } from './breadcrumbs';
import { forgetFormerRunner } from './formerRunner';
import { createLateLink, isOneOf, WORKOUT_CHANGES } from './lateLinks';
import { networkLink } from './network';
import { retryOnceOnline } from './retry';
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

/** It tells when a change was made on a plan that another device has rebuilt. */
export function createAppClient(tellOfNewPlan = () => {}) {
  const cache = new AppCache();
  cache.unsent = shownChanges;
  const persistence = persistCache(cache);
  let openedOn: CalendarDay | undefined;
  const openWeeks = () => {
    // Once a day: what the server has answered since holds.
    if (openedOn !== today()) openBegunWeeks(cache, (openedOn = today()));
  };
  restoreOrPurge({ ...persistence, restore: () => (persistence.restore(), openWeeks()) });
  const formerRunner = forgetFormerRunner(cache);

  const currentWorkouts = onDemand(async () =>
    (await import('./currentWorkouts')).createCurrentWorkoutsLink(
      cache,
      () => {
        void client.refreshPlan();
        return client.loadPlan();
      },
      tellOfNewPlan,
    ),
  );

  const client: AppClient = new AppClient(
    cache,
    [
      formerRunner.link,
      authorisationLink,
      // What is sent once more keeps its place in the line.
      createSerialisingLink(),
      createLateLink((operation) => isOneOf(WORKOUT_CHANGES, operation), currentWorkouts.load),
      breadcrumbLink,
    ],
    networkLink,
  );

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

  /** Until the returned function is called. */
  function start() {
    const ends = [persistence.start(), onToday(openWeeks), formerRunner.watchSignIn(), retryOnceOnline(client)];
    return () => ends.forEach((end) => end());
  }

  return { client, clearCache, start };
}
