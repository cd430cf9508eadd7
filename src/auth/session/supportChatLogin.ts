import { supportChat } from '@/platform/supportChat';
import { logger } from '@/services/logger';

import type { Tokens } from './tokens';
import type { FetchPolicy, SessionServices } from './types';
import type { CurrentUserDetails } from './userContext';

const ALREADY_LOGGED_IN = 'We already have a registered user';

type ChatUser = Pick<CurrentUserDetails, 'email' | 'userId'>;

async function intercomLogin(
  { getIntercomHash }: SessionServices,
  tokens: Tokens,
  { email, userId }: ChatUser,
  fetchPolicy: FetchPolicy,
): Promise<void> {
  // Offline there is none; a chat that already has its user then refuses the login and keeps them.
  const hash = await getIntercomHash(fetchPolicy).catch((error: unknown) => {
    logger.info('The support chat gets no hash', error);
  });
  // The chat would greet the next runner by this one's name.
  if (tokens.isClosed()) return;
  if (!hash || !userId) return supportChat.logInUnidentified();
  await supportChat.setUserHash(hash);
  await supportChat.logIn({ email, userId });
}

/** Never fails. A chat that still holds somebody else is logged out and tried once more. */
export async function logInSupportChat(...login: Parameters<typeof intercomLogin>): Promise<void> {
  try {
    await intercomLogin(...login);
  } catch (error) {
    if (!(error instanceof Error) || error.message.includes(ALREADY_LOGGED_IN)) return;
    try {
      await supportChat.logOut();
      await intercomLogin(...login);
    } catch (again) {
      logger.error('The support chat login failed', again);
    }
  }
}
