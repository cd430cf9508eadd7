import { createListeners } from '../listeners';
import { withinTime } from '../patience';
import { isPassword, revoke } from './calls';
import { createTokenStore, type TokenStore } from './tokenStore';
import type { Identity, IdentitySettings, SocialSignInEvent } from './types';

const ANSWER_LIMIT_MS = 20_000;
/** A sign-out holds up the next sign-in. */
const SIGN_OUT_LIMIT_MS = 3000;

/** The text that screens know a lost connection by; the SDK and each browser have their own. */
export const noAnswer = (cause?: unknown) => new Error('Network error', { cause });

/** A request that stalls would leave the runner at a button that never answers. */
async function answered<T>(work: Promise<T>, limitMs = ANSWER_LIMIT_MS): Promise<T> {
  try {
    return await withinTime(limitMs, work, noAnswer);
  } catch (error) {
    throw (error as Error).name === 'NetworkError' ? noAnswer(error) : error;
  }
}

/** Where a browser differs from a phone. */
interface Differences {
  /** The address at which a provider's page hands its answer over, in place of this link into the app. */
  returnLink?(link: string): string;
  /** What to report when the SDK can't be loaded. */
  loadFailure?(error: unknown): unknown;
}

/**
 * The SDK is loaded with the first call that needs it: reading a stored token, which every start of the app does,
 * isn't one.
 */
export function createIdentity({
  returnLink = (link) => link,
  loadFailure = (error) => error,
}: Differences = {}): Identity {
  let settings: IdentitySettings | undefined;
  let tokens: TokenStore | undefined;
  let client: Promise<Awaited<ReturnType<typeof loadClient>>> | undefined;
  const socialSignIns = createListeners<[SocialSignInEvent]>();

  async function loadClient() {
    if (!settings || !tokens) throw new Error('Identity is used before it is configured');
    const { createClient } = await import('./client').catch((error: unknown) => {
      client = undefined;
      throw loadFailure(error);
    });
    const links = { signInLink: returnLink(settings.signInLink), signOutLink: returnLink(settings.signOutLink) };
    return createClient({ ...settings, ...links }, tokens, socialSignIns.tell);
  }

  const loaded = () => (client ??= loadClient());

  return {
    configure(next) {
      settings = next;
      tokens = createTokenStore(next.clientId);
      client = undefined;
    },
    signUp: async (account) => answered((await loaded()).signUp(account)),
    signIn: async (username, password) => answered((await loaded()).signIn(username, password)),
    keepSignedIn: async () => (await loaded()).keepSignedIn(),
    async signInSocial(provider, isWanted) {
      const { signInSocial } = await loaded();
      let onPageGone = () => {};
      const pageGone = new Promise<void>((resolve) => {
        onPageGone = resolve;
      });
      const signedIn = signInSocial(provider, isWanted, onPageGone);
      // The runner may take their time on the provider's page; what follows is a request like any other.
      await Promise.race([signedIn, pageGone]);
      await answered(signedIn);
    },
    onSocialSignIn(listener) {
      // Somebody is about to sign in.
      loaded().catch(() => {});
      return socialSignIns.add(listener);
    },
    storedToken: async (kind) => tokens?.read(kind) ?? null,
    freshToken: async (options) => answered((await loaded()).freshToken(options)),
    setFirstName: async (name) => answered((await loaded()).setFirstName(name)),
    async signOut() {
      const refreshToken = await tokens?.clear();
      if (settings && refreshToken) await answered(revoke(settings, refreshToken), SIGN_OUT_LIMIT_MS);
    },
    requestPasswordReset: async (username) => answered((await loaded()).requestPasswordReset(username)),
    async confirmPasswordReset(username, code, newPassword) {
      const { confirmPasswordReset } = await loaded();
      try {
        await answered(confirmPasswordReset(username, code, newPassword));
      } catch (error) {
        // A code can be used once, and the SDK repeats by itself what got no answer: the password may be changed.
        const isUsed = (error as Error).name === 'ExpiredCodeException';
        const isChanged = () => answered(isPassword(settings!, username, newPassword)).catch(() => false);
        if (!isUsed || !(await isChanged())) throw error;
      }
    },
  };
}
