import type { AuthContextValue } from '@/services/authRef';
import { dropDraftsOf } from '@/services/drafts';
import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import { dropAllOf } from '@/services/outbox';
import {
  clearWorkoutsFromMkkvStorage,
  deleteFromMkkvStorage,
  deleteWorkoutFromMkkvStorage,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  getWorkoutIdsFromMmkvStorage,
  setBooleanToMkkvStorage,
  SIGN_OUT_PENDING,
  SIGN_UP_REPORTED_USER_ID,
  USER_ID,
} from '@/services/store';
import { holdWork, signInAgain } from '@/services/unsavedWork';
import { delay } from '@/text/time';

type SignOut = AuthContextValue['signOut'];

/** Long enough to see that the press has worked. It doesn't end with the screen: whoever pressed wants to be out. */
export async function signOutSoon(signOut: SignOut): Promise<void> {
  await delay(250);
  await signOut();
}

interface Deletion {
  send: () => Promise<unknown>;
  signOut: SignOut;
  onFailure: () => void;
}

export async function deleteAccount({ send, signOut, onFailure }: Deletion): Promise<void> {
  const userId = getStringFromMkkvStorage(USER_ID);
  const runs = getWorkoutIdsFromMmkvStorage();
  // The session ends with the account, and nobody is to be asked to sign in again.
  const letGo = holdWork();
  try {
    await send();
  } catch (error) {
    letGo();
    logger.warn('The account was not deleted', error);
    if (getStringFromMkkvStorage(USER_ID) === userId && !signInAgain()) onFailure();
    return;
  }
  await leaveDeletedAccount(userId, runs, signOut);
  letGo();
}

/** Once the account is gone, nobody could upload its runs any more. These are the ids of those that waited for that. */
export async function leaveDeletedAccount(
  userId: string | undefined,
  runs: readonly string[],
  signOut: SignOut,
): Promise<void> {
  logger.info('Delete user successful');
  attempt('Dropping the waiting runs of the deleted account', () => runs.forEach(deleteWorkoutFromMkkvStorage));
  dropAllOf(userId);
  dropDraftsOf(userId);
  // The service may have ended the session first, and on a slow line somebody else may have signed in by now.
  if (getStringFromMkkvStorage(USER_ID) !== userId) return;
  // Should the app end before the sign-out, the next start makes up for it.
  setBooleanToMkkvStorage(SIGN_OUT_PENDING, true);
  attempt('Dropping the runs of the deleted account', clearWorkoutsFromMkkvStorage);
  deleteFromMkkvStorage(SIGN_UP_REPORTED_USER_ID);
  // A guest's phone still has its owner.
  if (getObjectFromMkkvStorage('PHONE_RUNNERS')?.owner === userId) deleteFromMkkvStorage('PHONE_RUNNERS');
  await delay(500);
  await signOut();
}
