import { secureStore } from '../secureStore';
import type { Identity, IdentitySettings, SocialSignInEvent } from './types';

const TOKENS = ['idToken', 'accessToken', 'refreshToken'] as const;
type Token = (typeof TOKENS)[number];

/** Where the SDK keeps the tokens of whoever signed in last. */
async function tokenKeys(clientId: string): Promise<Record<Token, string>> {
  const prefix = `CognitoIdentityServiceProvider.${clientId}`;
  const user = await secureStore.read(`${prefix}.LastAuthUser`);
  return Object.fromEntries(TOKENS.map((name) => [name, `${prefix}.${user}.${name}`])) as Record<Token, string>;
}

/**
 * The SDK is loaded with the first call that needs it: reading a stored token, which every start of the app does,
 * isn't one.
 */
export function createIdentity(returnLink: (link: string) => string): Identity {
  let settings: IdentitySettings | undefined;
  let client: Promise<Awaited<ReturnType<typeof loadClient>>> | undefined;
  const listeners = new Set<(event: SocialSignInEvent) => void>();

  async function loadClient() {
    if (!settings) throw new Error('Identity is used before it is configured');
    const { createClient } = await import('./client');
    const links = { signInLink: returnLink(settings.signInLink), signOutLink: returnLink(settings.signOutLink) };
    return createClient({ ...settings, ...links }, (event) => listeners.forEach((listener) => listener(event)));
  }

  const loaded = () => (client ??= loadClient());

  return {
    configure(next) {
      settings = next;
      client = undefined;
    },
    signUp: async (account) => (await loaded()).signUp(account),
    signIn: async (username, password) => (await loaded()).signIn(username, password),
    signInSocial: async (provider) => (await loaded()).signInSocial(provider),
    onSocialSignIn(listener) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    async storedToken(kind) {
      return settings ? secureStore.read((await tokenKeys(settings.clientId))[kind]) : null;
    },
    freshToken: async (options) => (await loaded()).freshToken(options),
    async signOut() {
      const client = await loaded();
      const keys = await tokenKeys(settings!.clientId);
      await client.signOut();
      // The SDK doesn't wait until its tokens are gone, and whoever asks next would still get them.
      await Promise.all(Object.values(keys).map(secureStore.delete));
    },
    requestPasswordReset: async (username) => (await loaded()).requestPasswordReset(username),
    confirmPasswordReset: async (...args) => (await loaded()).confirmPasswordReset(...args),
  };
}
