import { device } from '@/platform/device';
import { identity } from '@/platform/identity';
import { createListeners } from '@/platform/listeners';
import { AuthState } from '@/services/authRef';
import { guarded } from '@/services/guarded';
import { isTraining } from '@/services/isTraining';
import { isVersionAbove } from '@/services/isVersionAbove';
import { logger } from '@/services/logger';
import { isInSession } from '@/services/navigation';
import { onDemand } from '@/services/onDemand';
import { isActivityInProgress } from '@/services/recordingStatus';
import {
  deleteFromMkkvStorage,
  getBooleanFromMkkvStorage,
  getStringFromMkkvStorage,
  isTrainingUnsent,
  setBooleanToMkkvStorage,
  setStringToMkkvStorage,
  SIGN_OUT_PENDING,
  USER_ID,
  WHATS_NEW_KEY,
} from '@/services/store';
import { isWorkUnsaved, keepLeftWork, sessionEnd } from '@/services/unsavedWork';
import { endedSession } from '@/text/table/endedSession';
import { Toast } from '@/ui/Toast';

import { isAuthError, isTaken } from '../awsAuthErrors';
import { clearSession } from './clearSession';
import { decodeJWT } from './decodeJWT';
import { createTokens } from './tokens';
import type { AuthOperations, SessionServices } from './types';
import type * as UserContext from './userContext';

export type { SessionServices } from './types';

const ANSWER_LIMIT_MS = 5000;
/** Nobody expects to be signed out. */
const NOTICE_MS = 10_000;

/** The welcome screen does without it. */
const userContext = onDemand(() => import('./userContext'));
const setUpUserContext: typeof UserContext.setUpUserContext = async (...context) =>
  (await userContext.load()).setUpUserContext(...context);

const userNameOf = (email: string) => email.trim().toLowerCase();

export type Session = ReturnType<typeof createSession>;

/** A runner's things are on the phone: nobody else may come in before they are cleared up. */
const isOccupied = () => !!getStringFromMkkvStorage(USER_ID);

/** The one owner of who is signed in. */
export function createSession(services: SessionServices) {
  const { analytics, updateFeatureFlagUser, getMinimumAppVersion, clearCache } = services;
  const listeners = createListeners();
  let authState: AuthState | undefined;
  let tokens = createTokens(leaveWhenRefused);
  let cleanUp: Promise<void> | undefined;
  /** The sign-in that the runner waits for. The next one takes its place, and so does leaving its screen. */
  let awaited = {};
  /** Of whoever signed in last. */
  let arrived: typeof tokens | undefined;
  /** Nobody knows yet whose they are: right after its start, a phone may keep its vault shut. */
  let unread: typeof tokens | undefined = tokens;

  function setAuthState(next: AuthState) {
    // The server no longer understands this version of the app, whoever uses it.
    if (authState === AuthState.FORCE_UPDATE) return;
    // The plan was ordered before the sign-out.
    if (authState === AuthState.UNAUTHORIZED && next === AuthState.INTRODUCTION) return;
    // The introduction shows the app as it is: what is new in this version is no news after it.
    if (next === AuthState.INTRODUCTION) setStringToMkkvStorage(WHATS_NEW_KEY, device.version);
    authState = next;
    listeners.tell();
  }

  /** What was asked for the last runner's tokens is answered with none. */
  function startAnew() {
    tokens.close();
    sessionEnd.leave = undefined;
    tokens = createTokens(leaveWhenRefused);
    return tokens;
  }

  /** Whatever the runner is at goes on with the old token; the next request after it comes back here. */
  function leaveWhenRefused() {
    logger.warn('The identity service ended the session');
    if (isTraining() || isWorkUnsaved()) sessionEnd.leave = askToSignIn;
    else askToSignIn();
  }

  function askToSignIn() {
    if (keepLeftWork() || sessionEnd.leave || isTrainingUnsent())
      Toast.show({ text1: endedSession, visibilityTime: NOTICE_MS });
    sessionEnd.leave = undefined;
    void signOut();
  }

  /** To be called at every return, too: it looks until the phone has opened its vault. */
  async function checkAuthState() {
    const stay = tokens;
    if (stay !== unread) return;
    if (getBooleanFromMkkvStorage(SIGN_OUT_PENDING)) return void signOut();
    try {
      // An expired token counts too: offline it can't be renewed, and the start shouldn't wait for that.
      const token = await stay.storedIdToken();
      // On iPhones the start may count as a return to the app too, which begins a second check.
      if (stay.isClosed() || stay !== unread) return;
      unread = undefined;
      // A phone that was set up from a backup has everything but the tokens.
      if (!token) return isOccupied() ? askToSignIn() : setAuthState(AuthState.UNAUTHORIZED);
      const { preferred_username: userID } = decodeJWT(token);
      await guarded('Fetching the runner’s experiments', ANSWER_LIMIT_MS, () => updateFeatureFlagUser({ userID }));
      if (stay.isClosed()) return;
      setAuthState(AuthState.AUTHENTICATED);
      await setUpUserContext(services, stay);
    } catch (error) {
      logger.error('The start-up check failed', error);
      if (!authState) setAuthState(AuthState.UNAUTHORIZED);
    }
  }

  /** Begins a sign-in, and gives what tells whether it is still wanted. */
  function beginSignIn() {
    const mine = {};
    awaited = mine;
    return () => awaited === mine;
  }

  /** Lets in who has just signed in. */
  async function arrive() {
    const mine = awaited;
    await (isOccupied() ? signOut() : cleanUp);
    tokens.close();
    await identity.keepSignedIn();
    arrived = startAnew();
    if (awaited !== mine) await signOut();
    return arrived;
  }

  async function signIn(
    { username, password, signUserIn = true }: Parameters<AuthOperations['signIn']>[0],
    isWanted = beginSignIn(),
  ): Promise<boolean> {
    try {
      await cleanUp;
      if (!(await identity.signIn(userNameOf(username), password))) throw new Error('User is not signed in');
    } catch (error) {
      const isExpected = isAuthError(error, 'emailPassword') || isAuthError(error, 'network');
      logger[isExpected ? 'info' : 'error']('Error signing in', error);
      throw error;
    }
    if (!isWanted()) return false;
    const stay = await arrive();
    await setUpUserContext(services, stay, { cacheFetchPolicy: 'network-only' });
    if (stay.isClosed()) return false;
    if (signUserIn) setAuthState(AuthState.AUTHENTICATED);
    analytics.track('User Logged In', { method: 'password' });
    return true;
  }

  async function signOut() {
    setAuthState(AuthState.UNAUTHORIZED);
    cleanUp ??= leave().finally(() => {
      cleanUp = undefined;
    });
    await cleanUp;
    return true;
  }

  async function leave() {
    setBooleanToMkkvStorage(SIGN_OUT_PENDING, true);
    tokens.close();
    await clearSession(services);
    await guarded('Clearing the cache', ANSWER_LIMIT_MS, clearCache);
    startAnew();
    deleteFromMkkvStorage(SIGN_OUT_PENDING);
  }

  return {
    subscribe: listeners.add,
    authState: () => authState,
    checkAuthState,

    operations: {
      setAuthState,
      async authenticateUser({ state }) {
        if (state) setAuthState(state);
      },
      signIn: (credentials) => signIn(credentials),

      async signUp({ username: email, password, name }) {
        const isWanted = beginSignIn();
        const username = userNameOf(email);
        let taken: unknown;
        try {
          await cleanUp;
          await identity.signUp({ username, password, attributes: { email: username, name, given_name: name } });
        } catch (error) {
          if (!isTaken(error)) throw error;
          taken = error;
        }
        if (!isWanted()) return false;
        try {
          return await signIn({ username, password, signUserIn: false }, isWanted);
        } catch (error) {
          // Only the password tells an address of somebody else from an account whose making the phone never heard of.
          throw taken && !isAuthError(error, 'network') ? taken : error;
        }
      },

      async signInSocial({ type }) {
        const isWanted = beginSignIn();
        analytics.track('User Started Social Log In', { method: type });
        await cleanUp;
        if (isWanted()) await identity.signInSocial(type, isWanted);
      },

      giveUpSignIn() {
        if (authState !== AuthState.UNAUTHORIZED) return;
        awaited = {};
        if (arrived === tokens) void signOut();
      },

      async finishSocialSignIn(type) {
        const stay = await arrive();
        const { email, displayName } = await setUpUserContext(services, stay, { cacheFetchPolicy: 'network-only' });
        if (!stay.isClosed()) analytics.track('User Logged In', { method: type });
        return { email, name: displayName };
      },

      async forgottenPassword(email) {
        try {
          await identity.requestPasswordReset(userNameOf(email));
        } catch (error) {
          logger.error('Error requesting a password reset', error);
          throw error;
        }
      },

      signOut,
      getIdToken: () => tokens.getIdToken(),
      getRefreshToken: () => tokens.getRefreshToken(),
      forceRefreshToken: () => tokens.forceRefreshToken(),

      async checkForceAppUpdate() {
        try {
          const minimum = await getMinimumAppVersion();
          if (!minimum || !isVersionAbove(minimum, device.version)) return false;
          if (isActivityInProgress() || isInSession()) return false;
          setAuthState(AuthState.FORCE_UPDATE);
          return true;
        } catch (error) {
          logger.error('The minimum app version is unknown', error);
          return false;
        }
      },
    } satisfies AuthOperations,
  };
}
