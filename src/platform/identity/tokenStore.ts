import { secureStore } from '../secureStore';

const OF_USER = ['idToken', 'accessToken', 'refreshToken', 'clockDrift', 'signInDetails', 'oauthMetadata'] as const;

/** What the SDK keeps of whoever signed in last, in the phone's vault. */
export function createTokenStore(clientId: string) {
  const prefix = `CognitoIdentityServiceProvider.${clientId}`;
  const lastUser = `${prefix}.LastAuthUser`;
  const keysOf = (user: string | null) => OF_USER.map((name) => `${prefix}.${user}.${name}`);
  let isOpen = true;

  return {
    read: async (name: (typeof OF_USER)[number]) =>
      secureStore.read(`${prefix}.${await secureStore.read(lastUser)}.${name}`),

    open() {
      isOpen = true;
    },

    /**
     * Nothing is kept from here on, until somebody signs in: a late refresh would bring the runner back. Gives the
     * refresh token that was kept.
     */
    async clear(): Promise<string | null> {
      isOpen = false;
      const user = await secureStore.read(lastUser);
      const refreshToken = await secureStore.read(`${prefix}.${user}.refreshToken`).catch(() => null);
      await Promise.all([...keysOf(user), lastUser].map(secureStore.delete));
      return refreshToken;
    },

    forSdk: {
      getItem: secureStore.read,
      async setItem(key: string, value: string) {
        if (isOpen) await secureStore.write(key, value);
      },
      /**
       * Only `clear` deletes. The SDK does when the service refuses a refresh, which may be in the middle of a run.
       */
      removeItem: async () => {},
      clear: async () => {},
    },
  };
}

export type TokenStore = ReturnType<typeof createTokenStore>;
