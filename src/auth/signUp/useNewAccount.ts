import { useNavigation } from '@react-navigation/native';

import { useGetUserActiveOrderLazyQuery } from '@/api';
import { useAnalytics } from '@/services/analytics';
import { useAuthSelector } from '@/services/authContext';
import { AuthState, type SocialProvider } from '@/services/authRef';
import { logger } from '@/services/logger';
import {
  clearMkkvStorageOnSignOut,
  getStringFromMkkvStorage,
  ONBOARDING_SIGN_UP_METHOD,
  setStringToMkkvStorage,
  USER_ID,
} from '@/services/store';

export type SignUpMethod = 'email' | SocialProvider;

/** What an earlier runner left on this phone; a referral stored before the sign-up stays. */
function forgetEarlierRunner() {
  const userId = getStringFromMkkvStorage(USER_ID);
  clearMkkvStorageOnSignOut({ clearAll: false });
  // Already the new runner's: it says whose the runs are that couldn't be sent yet.
  if (userId) setStringToMkkvStorage(USER_ID, userId);
}

/** Takes a signed-in new account on: to its plan if it has one, else to the questionnaire. */
export function useNewAccount() {
  const authenticateUser = useAuthSelector((auth) => auth.authenticateUser);
  const navigation = useNavigation();
  const { track, flush } = useAnalytics();
  const [getUserActiveOrder] = useGetUserActiveOrderLazyQuery();

  async function hasActiveOrder(): Promise<boolean> {
    const answer = await getUserActiveOrder().catch((error: unknown) =>
      logger.error('Failed to get user active order info', error),
    );
    return !!answer?.data?.userProfile?.activeOrder;
  }

  return async function goOn(method: SignUpMethod): Promise<void> {
    const hasPlan = await hasActiveOrder();
    // Who has gone back has given the account up, and somebody else may be signing in.
    if (!navigation.isFocused()) return;
    if (hasPlan) {
      logger.info('User has an active order, so authenticating them');
      return authenticateUser({ state: AuthState.AUTHENTICATED });
    }
    logger.info('User has no active order, so going to onboarding');
    try {
      forgetEarlierRunner();
      setStringToMkkvStorage(ONBOARDING_SIGN_UP_METHOD, method);
      track('User Signed Up', { method }, true);
      flush();
    } catch (error) {
      // The account exists: its runner must not be left on the form.
      logger.error('Failed to create new user', error);
    }
    return authenticateUser({ state: AuthState.ONBOARDING });
  };
}
