import { identity } from '@/platform/identity';
import type { AuthContextValue } from '@/services/authRef';
import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import {
  clearWorkoutsFromMkkvStorage,
  deleteFromMkkvStorage,
  deleteWorkoutFromMkkvStorage,
  getStringFromMkkvStorage,
  setBooleanToMkkvStorage,
  SIGN_OUT_PENDING,
  SIGN_UP_REPORTED_USER_ID,
  USER_ID,
} from '@/services/store';
import { delay } from '@/text/time';

type SignOut = AuthContextValue['signOut'];

/** Long enough to see that the press has worked. It doesn't end with the screen: whoever pressed wants to be out. */
export async function signOutSoon(signOut: SignOut): Promise<void> {
  await delay(250);
  await signOut();
}

/** After a deletion without an answer: a service that knows the account no more refuses its session for good. */
export const isAccountGone = (): Promise<boolean> =>
  identity.freshToken({ force: true }).then(
    (token) => token === null,
    () => false,
  );

/** Once the account is gone, nobody could upload its runs any more. These are the ids of those that waited for that. */
export async function leaveDeletedAccount(
  userId: string | undefined,
  runs: readonly string[],
  signOut: SignOut,
): Promise<void> {
  logger.info('Delete user successful');
  attempt('Dropping the waiting runs of the deleted account', () => runs.forEach(deleteWorkoutFromMkkvStorage));
  // The service may have ended the session first, and on a slow line somebody else may have signed in by now.
  if (getStringFromMkkvStorage(USER_ID) !== userId) return;
  // Should the app end before the sign-out, the next start makes up for it.
  setBooleanToMkkvStorage(SIGN_OUT_PENDING, true);
  attempt('Dropping the runs of the deleted account', clearWorkoutsFromMkkvStorage);
  deleteFromMkkvStorage(SIGN_UP_REPORTED_USER_ID);
  await delay(500);
  await signOut();
}
