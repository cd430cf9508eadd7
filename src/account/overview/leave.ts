import type { AppClient } from '@/api';
import { findDeletedUsers } from '@/api/client/findDeletedUsers';
import type { AuthContextValue } from '@/services/authRef';
import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import {
  clearWorkoutsFromMkkvStorage,
  deleteFromMkkvStorage,
  deleteWorkoutFromMkkvStorage,
  getStringFromMkkvStorage,
  getWorkoutIdsFromMmkvStorage,
  setBooleanToMkkvStorage,
  SIGN_OUT_PENDING,
  SIGN_UP_REPORTED_USER_ID,
  USER_ID,
} from '@/services/store';
import { holdWork, signInAgain } from '@/services/unsavedWork';
import { endedSession } from '@/text/table/endedSession';
import { delay } from '@/text/time';
import { Toast } from '@/ui/Toast';

type SignOut = AuthContextValue['signOut'];

/** Long enough to see that the press has worked. It doesn't end with the screen: whoever pressed wants to be out. */
export async function signOutSoon(signOut: SignOut): Promise<void> {
  await delay(250);
  await signOut();
}

const ASK_AGAIN_MS = 3000;
/** Whoever was promised an answer may be at something else by now. */
const NOTICE_MS = 10_000;

interface Deletion {
  client: AppClient;
  send: () => Promise<unknown>;
  signOut: SignOut;
  /** Whether the account is gone will only show once the line is better. */
  onNoAnswer: () => void;
  /** Late is after `onNoAnswer`: the runner may be anywhere by then. */
  onFailure: (isLate: boolean) => void;
}

export async function deleteAccount({ client, send, signOut, onNoAnswer, onFailure }: Deletion): Promise<void> {
  const userId = getStringFromMkkvStorage(USER_ID);
  const runs = getWorkoutIdsFromMmkvStorage();
  const isStillIn = () => getStringFromMkkvStorage(USER_ID) === userId;
  let isLate = false;

  /** Only the server can tell: it refuses an old session, too. Undefined when the runner has signed out by then. */
  async function isAccountGone(): Promise<boolean | undefined> {
    while (isStillIn()) {
      try {
        return (await findDeletedUsers(client, [userId!])).length > 0;
      } catch {
        if (!isLate) onNoAnswer();
        isLate = true;
        await delay(ASK_AGAIN_MS);
      }
    }
    return undefined;
  }

  // The session ends with the account, and nobody is to be asked to sign in again.
  const letGo = holdWork();
  try {
    await send();
  } catch (error) {
    const isGone = await isAccountGone();
    if (!isGone) {
      letGo();
      logger.warn('The account was not deleted', error);
      if (isGone === false && isStillIn() && !signInAgain()) onFailure(isLate);
      return;
    }
  }
  await leaveDeletedAccount(userId, runs, signOut);
  if (isLate) Toast.show({ text1: endedSession.accountDeleted, visibilityTime: NOTICE_MS });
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
  // The service may have ended the session first, and on a slow line somebody else may have signed in by now.
  if (getStringFromMkkvStorage(USER_ID) !== userId) return;
  // Should the app end before the sign-out, the next start makes up for it.
  setBooleanToMkkvStorage(SIGN_OUT_PENDING, true);
  attempt('Dropping the runs of the deleted account', clearWorkoutsFromMkkvStorage);
  deleteFromMkkvStorage(SIGN_UP_REPORTED_USER_ID);
  await delay(500);
  await signOut();
}
