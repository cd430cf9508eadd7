import { Amplify, type ResourcesConfig } from 'aws-amplify';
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
import { reachStandIn } from './standIn';
import type { TokenStore } from './tokenStore';
import type { Identity, IdentitySettings, SocialProvider, SocialSignInEvent } from './types';

interface Client extends Omit<Identity, 'configure' | 'onSocialSignIn' | 'storedToken' | 'signInSocial' | 'signOut'> {
  signInSocial(provider: SocialProvider, onPageGone: () => void): Promise<void>;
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

  function configure(withHostedPages: boolean) {
    Amplify.configure(resources(settings, withHostedPages));
    // The SDK went back to a store of its own.
    cognitoUserPoolsTokenProvider.setKeyValueStorage(tokens.forSdk);
  }

  configure(false);

  return {
    async signUp({ username, password, attributes }) {
      await signUp({ username, password, options: { userAttributes: attributes } });
    },

    async signIn(username, password) {
      const { isSignedIn } = await signIn({ username, password, options: { authFlowType: 'USER_PASSWORD_AUTH' } });
      return isSignedIn;
    },

    async signInSocial(provider, onPageGone) {
      configure(true);
      const page = globalThis.location?.href;
      let hasReturned = false;
      const stopListening = Hub.listen('auth', ({ payload }) => {
        if (!hasReturned) return;
        // The SDK puts its own address into the browser's history.
        if (page) globalThis.history?.replaceState(globalThis.history.state, '', page);
        if (payload.event === 'signInWithRedirect') tell({ event: payload.event });
        if (payload.event === 'signInWithRedirect_failure') {
          tell({ event: payload.event, error: payload.data.error as Error });
        }
      });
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
      } catch (error) {
        // Once the page has answered, the event tells what happened.
        if (!hasReturned && !isClosed) throw error;
      } finally {
        stopListening();
      }
    },

    async freshToken({ force = false } = {}) {
      // The SDK gives no session both when the service refused it and when the vault couldn't be read.
      let failure: unknown;
      const stopListening = Hub.listen('auth', ({ payload }) => {
        if (payload.event === 'tokenRefresh_failure') failure = payload.data?.error;
      });
      try {
        const { tokens } = await fetchAuthSession({ forceRefresh: force });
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
      await updateUserAttributes({ userAttributes: { given_name: name } });
    },

    async requestPasswordReset(username) {
      await resetPassword({ username });
    },

    confirmPasswordReset: (username, confirmationCode, newPassword) =>
      confirmResetPassword({ username, confirmationCode, newPassword }),
  };
}
