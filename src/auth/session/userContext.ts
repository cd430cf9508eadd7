import type { GetUserInfoQuery } from '@/api';
import { advertising } from '@/platform/advertising';
import { appAnalytics } from '@/platform/appAnalytics';
import { clock } from '@/platform/clock';
import { crashReports } from '@/platform/crashReports';
import { guarded } from '@/services/guarded';
import { logger } from '@/services/logger';
import { getObjectFromMkkvStorage, setObjectToMkkvStorage, setStringToMkkvStorage, USER_ID } from '@/services/store';
import { intercomUpdateUser } from '@/services/supportChat';
import { setAttributionUser } from '@/services/tracking';
import { signUpScreen } from '@/text/table/signUpScreen';

import { decodeJWT } from './decodeJWT';
import { logInSupportChat } from './supportChatLogin';
import type { Tokens } from './tokens';
import type { FetchPolicy, SessionServices } from './types';

/** A sign-in waits for both, one after the other. */
const PROFILE_LIMIT_MS = 2000;
const SERVICES_LIMIT_MS = 3000;

export interface CurrentUserDetails {
  userId: string;
  email: string;
  displayName: string;
  /** Tries features that others don't see yet. */
  kelvoLabsUser: boolean;
  /** A profile that a sign-in didn't wait for. */
  lateProfile?: Promise<GetUserInfoQuery | undefined>;
}

const isLabsUser = (info: GetUserInfoQuery | undefined) => info?.userProfile?.isKelvoLabsUser ?? false;

function displayNameOf(givenName: string | undefined): string {
  const name = givenName?.trim() || signUpScreen.defaultUsername;
  return name.charAt(0).toUpperCase() + name.slice(1);
}

/** The token says who it is; the server only adds to that, so a sign-in does without it. */
async function readCurrentUserDetails(
  services: SessionServices,
  tokens: Tokens,
  fetchPolicy: FetchPolicy,
): Promise<CurrentUserDetails> {
  const token = await tokens.getIdToken();
  if (!token) throw new Error('No tokens found');
  const claims = decodeJWT(token);
  const profile = services.getUserInfo(fetchPolicy);
  const info = await guarded('Reading the profile', PROFILE_LIMIT_MS, () => profile);
  return {
    userId: claims.preferred_username ?? info?.userProfile?.id ?? '',
    email: claims.email ?? '',
    displayName: displayNameOf(claims.given_name),
    kelvoLabsUser: isLabsUser(info),
    lateProfile: info ? undefined : profile,
  };
}

/** What else is on the phone, such as its health store, is its owner's, whoever borrows it. */
function storeRunner(id: string) {
  setStringToMkkvStorage(USER_ID, id);
  const { owner, guest } = getObjectFromMkkvStorage('PHONE_RUNNERS') ?? { owner: id };
  if (owner !== id && guest?.id === id) return;
  const runners = owner === id ? { owner } : { owner, guest: { id, since: clock.now() } };
  setObjectToMkkvStorage('PHONE_RUNNERS', runners);
}

/** Started in this order; none waits for another or can stop it. */
async function setUserIdentity(
  { analytics, updateFeatureFlagUser }: SessionServices,
  { userId, email, displayName, kelvoLabsUser }: CurrentUserDetails,
): Promise<void> {
  const tell = (service: string, step: () => unknown) =>
    guarded(`Telling ${service} who is signed in`, SERVICES_LIMIT_MS, async () => step());
  await Promise.all([
    tell('crash reporting', () => crashReports.setUser({ email, id: userId })),
    tell('advertising', () => advertising.setUser(userId)),
    tell('attribution', () => setAttributionUser(userId)),
    tell('the store', () => storeRunner(userId)),
    tell('product analytics', () => analytics.identify(userId, { email, name: displayName })),
    tell('app analytics', () => appAnalytics.setUserId(userId)),
    tell('experiments', () => updateFeatureFlagUser({ userID: userId, email, custom: { kelvoLabsUser } })),
  ]);
}

/** A slow line must not cost a runner the features that they try before others. */
async function tellOfLabs({ updateFeatureFlagUser }: SessionServices, tokens: Tokens, details: CurrentUserDetails) {
  const kelvoLabsUser = isLabsUser(await details.lateProfile?.catch(() => undefined));
  if (kelvoLabsUser && !tokens.isClosed()) {
    await updateFeatureFlagUser({ userID: details.userId, custom: { kelvoLabsUser } });
  }
}

/** Tells the outside services who is signed in. Never fails, and holds a sign-in up for 5 seconds at most. */
export async function setUpUserContext(
  services: SessionServices,
  tokens: Tokens,
  { cacheFetchPolicy }: { cacheFetchPolicy?: FetchPolicy } = {},
): Promise<{ displayName?: string; email?: string }> {
  try {
    const details = await readCurrentUserDetails(services, tokens, cacheFetchPolicy);
    if (tokens.isClosed()) return {};
    const { displayName, email } = details;
    await guarded('Setting up the outside services', SERVICES_LIMIT_MS, async () => {
      await Promise.all([
        setUserIdentity(services, details),
        logInSupportChat(services, tokens, details, cacheFetchPolicy),
      ]);
      if (!tokens.isClosed()) await intercomUpdateUser({ name: displayName, firstName: displayName });
    });
    tellOfLabs(services, tokens, details).catch((error: unknown) => logger.info('Labs features stay off', error));
    return { displayName, email };
  } catch (error) {
    if (!tokens.isClosed()) logger.error('The user context was not set up', error);
    return {};
  }
}
