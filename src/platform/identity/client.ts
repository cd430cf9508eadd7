import { Amplify, createAmplifyContext, type ResourcesConfig } from 'aws-amplify';
import { createUserPoolsTokenProvider } from 'aws-amplify/adapter-core';
import {
  confirmResetPassword,
  fetchAuthSession,
  resetPassword,
  signIn,
  signInWithRedirect,
  signUp,
  updateUserAttributes,
} from 'aws-amplify/auth';
import { cognitoUserPoolsTokenProvider } from 'aws-amplify/auth/cognito';
import { ConsoleLogger, Hub } from 'aws-amplify/utils';

import { browser } from '../browser';
import { revoke } from './calls';
import { reachStandIn } from './standIn';
import { createWaitingRoom, type TokenStore } from './tokenStore';
import type { Identity, IdentitySettings, SocialProvider, SocialSignInEvent } from './types';

interface Client extends Omit<Identity, 'configure' | 'onSocialSignIn' | 'storedToken' | 'signInSocial' | 'signOut'> {
  signInSocial(provider: SocialProvider, isWanted: () => boolean, onPageGone: () => void): Promise<void>;
}

// Every sign-in would warn that the service's address is a chosen one.
ConsoleLogger.LOG_LEVEL = 'ERROR';

/** Answers to a refresh after which no other refresh can succeed. */
const REFUSALS = [
  'NotAuthorizedException',
  'TokenRevokedException',
  'UserNotFoundException',
  'PasswordResetRequiredException',
  'UserNotConfirmedException',
  'RefreshTokenReuseException',
];

function resources(settings: IdentitySettings, withHostedPages: boolean): ResourcesConfig {
  const { userPoolId, clientId, endpoint, hostedDomain, scopes, signInLink, signOutLink } = settings;
  const oauth = {
    domain: hostedDomain,
    scopes,
    redirectSignIn: [signInLink],
    redirectSignOut: [signOutLink],
    responseType: 'code' as const,
  };
  return {
    Auth: {
      Cognito: {
        userPoolId,
        userPoolClientId: clientId,
        userPoolEndpoint: endpoint,
        ...(withHostedPages && { loginWith: { oauth } }),
      },
    },
  };
}

export function createClient(
  settings: IdentitySettings,
  tokens: TokenStore,
  tell: (event: SocialSignInEvent) => void,
): Client {
  const standIn = settings.endpoint?.startsWith('http:') ? reachStandIn(settings.hostedDomain) : null;

  /** The SDK with a store of its own. */
  function openSession(store: ReturnType<typeof createWaitingRoom>['forSdk']) {
    const config = resources(settings, false);
    const tokenProvider = createUserPoolsTokenProvider(config.Auth!, store);
    return createAmplifyContext(config, { Auth: { tokenProvider } });
  }

  /** Of whoever is signed in. */
  let session = openSession(tokens.forSdk());
  /**
   * Where the last one to sign in waits. The SDK can't give a sign-in up, and stores whatever answer comes: each has a
   * room to itself.
   */
  let lastRoom = createWaitingRoom();

  Amplify.configure(resources(settings, false));

  return {
    async signUp({ username, password, attributes }) {
      await signUp({ username, password, options: { userAttributes: attributes } });
    },

    async signIn(username, password) {
      const room = createWaitingRoom();
      const options = { authFlowType: 'USER_PASSWORD_AUTH' } as const;
      const { isSignedIn } = await signIn(openSession(room.forSdk), { username, password, options });
      lastRoom = room;
      return isSignedIn;
    },

    async keepSignedIn() {
      const { items } = lastRoom;
      lastRoom = createWaitingRoom();
      const leftOver = await tokens.clear();
      if (leftOver) void revoke(settings, leftOver);
      await tokens.keep(items);
      session = openSession(tokens.forSdk());
    },

    async signInSocial(provider, isWanted, onPageGone) {
      const room = createWaitingRoom();
      Amplify.configure(resources(settings, true));
      // Here the SDK knows but one store, and has gone back to its own.
      cognitoUserPoolsTokenProvider.setKeyValueStorage(room.forSdk);
      const page = globalThis.location?.href;
      let hasReturned = false;
      let isClosed = false;
      try {
        await signInWithRedirect({
          provider,
          options: {
            preferPrivateSession: true,
            async authSessionOpener(address) {
              const target = standIn?.(address) ?? address;
              const url = await browser.openSession(target, settings.signInLink, { isPrivate: true });
              hasReturned = url !== null;
              isClosed = url === null;
              onPageGone();
              return url ? { type: 'success', url } : { type: 'canceled' };
            },
          },
        });
        if (!isWanted()) return;
        lastRoom = room;
        tell({ event: 'signInWithRedirect' });
      } catch (error) {
        if (!hasReturned && !isClosed) throw error;
        if (hasReturned && isWanted()) tell({ event: 'signInWithRedirect_failure', error: error as Error });
      } finally {
        // The SDK puts its own address into the browser's history.
        if (page && hasReturned) globalThis.history?.replaceState(globalThis.history.state, '', page);
      }
    },

    async freshToken({ force = false } = {}) {
      // The SDK gives no session both when the service refused it and when the vault couldn't be read.
      let failure: unknown;
      const stopListening = Hub.listen('auth', ({ payload }) => {
        if (payload.event === 'tokenRefresh_failure') failure = payload.data?.error;
      });
      try {
        const { tokens } = await fetchAuthSession(session, { forceRefresh: force });
        if (tokens?.idToken) return tokens.idToken.toString();
      } catch (error) {
        failure ??= error;
      } finally {
        stopListening();
      }
      if (REFUSALS.includes((failure as Error | undefined)?.name ?? '')) return null;
      throw failure ?? new Error('There is no session to refresh');
    },

    async setFirstName(name) {
      await updateUserAttributes(session, { userAttributes: { given_name: name } });
    },

    async requestPasswordReset(username) {
      await resetPassword({ username });
    },

    confirmPasswordReset: (username, confirmationCode, newPassword) =>
      confirmResetPassword({ username, confirmationCode, newPassword }),
  };
}
