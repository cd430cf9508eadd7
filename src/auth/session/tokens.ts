import { clock } from '@/platform/clock';
import { identity } from '@/platform/identity';
import { logger } from '@/services/logger';

import { decodeJWT } from './decodeJWT';

export type Tokens = ReturnType<typeof createTokens>;

/** Callers that come while it runs share its answer. */
function shared<T>(run: () => Promise<T>): () => Promise<T> {
  let running: Promise<T> | undefined;
  return () =>
    (running ??= run().finally(() => {
      running = undefined;
    }));
}

/**
 * The tokens of one stay: from a sign-in, or the app's start, to the sign-out. Once closed it gives none, whatever is
 * still on its way: a late request must not go out in the next runner's name, nor a late answer become their token.
 */
export function createTokens(onRefused: () => void) {
  let idToken: string | null = null;
  let isClosed = false;

  async function refresh(force: boolean) {
    const fresh = await identity.freshToken({ force });
    if (isClosed) return;
    if (fresh) idToken = fresh;
    else onRefused();
  }
  const refreshExpired = shared(() => refresh(false));
  const refreshNow = shared(() => refresh(true));

  /** As it is on the phone, expired or not; null when there is none, or a damaged one. Fails while the vault is shut. */
  async function storedIdToken(): Promise<string | null> {
    if (!idToken) {
      const stored = await identity.storedToken('idToken');
      // A refresh may have been faster.
      idToken ??= stored;
    }
    try {
      if (idToken) decodeJWT(idToken);
    } catch (error) {
      idToken = null;
      logger.error('The identity token is damaged', error);
    }
    return isClosed ? null : idToken;
  }

  return {
    storedIdToken,

    async getIdToken(): Promise<string | null> {
      const stored = await storedIdToken().catch((error: unknown) => {
        logger.error('The identity token could not be read', error);
      });
      const { exp } = stored ? decodeJWT(stored) : {};
      if (exp && exp * 1000 < clock.now()) {
        // The server decides what to do with the old one.
        await refreshExpired().catch((error: unknown) => logger.info('The identity token was not refreshed', error));
      }
      return isClosed ? null : idToken;
    },

    async getRefreshToken(): Promise<string | null> {
      try {
        const stored = await identity.storedToken('refreshToken');
        return isClosed ? null : stored;
      } catch (error) {
        logger.error('The refresh token could not be read', error);
        return null;
      }
    },

    forceRefreshToken: refreshNow,

    isClosed: () => isClosed,
    close() {
      isClosed = true;
    },
  };
}
