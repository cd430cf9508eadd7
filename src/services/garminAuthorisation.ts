import { clock } from '@/platform/clock';

import { deleteFromMkkvStorage, GARMIN_AUTH_PENDING, getNumberFromMkkvStorage, setNumberToMkkvStorage } from './store';

const VALID_MS = 3_600_000;

/** To be called when the runner sets out for Garmin's page. Kept in the store: the system may end the app meanwhile. */
export const beginGarminAuthorisation = (): void => setNumberToMkkvStorage(GARMIN_AUTH_PENDING, clock.now());

/**
 * Whether a return link may be followed; it may only once. Anyone can write such a link, and following theirs would
 * connect the runner to a stranger's Garmin account.
 */
export function takeGarminAuthorisation(): boolean {
  const begun = getNumberFromMkkvStorage(GARMIN_AUTH_PENDING);
  deleteFromMkkvStorage(GARMIN_AUTH_PENDING);
  return begun !== undefined && clock.now() - begun < VALID_MS;
}
