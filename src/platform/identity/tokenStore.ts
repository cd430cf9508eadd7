import { secureStore } from '../secureStore';

const OF_USER = ['idToken', 'accessToken', 'refreshToken', 'clockDrift', 'signInDetails', 'oauthMetadata'] as const;

/** Where the SDK puts who has just signed in: nobody is on the phone before the app wants them there. */
export function createWaitingRoom() {
  const items = new Map<string, string>();
  return {
    items,
    forSdk: {
      getItem: async (key: string) => items.get(key) ?? null,
      async setItem(key: string, value: string) {
        items.set(key, value);
      },
      async removeItem(key: string) {
        items.delete(key);
      },
      clear: async () => items.clear(),
    },
  };
}

/** What the SDK knows of whoever is signed in, in the phone's vault. */
export function createTokenStore(clientId: string) {
  const prefix = `CognitoIdentityServiceProvider.${clientId}`;
  const lastUser = `${prefix}.LastAuthUser`;
  const keysOf = (user: string | null) => OF_USER.map((name) => `${prefix}.${user}.${name}`);
  let stay = { isOver: false };

  return {
    read: async (name: (typeof OF_USER)[number]) =>
      secureStore.read(`${prefix}.${await secureStore.read(lastUser)}.${name}`),

    /** Takes in who signed in last. */
    async keep(items: ReadonlyMap<string, string>) {
      const user = items.get(lastUser) ?? null;
      const kept = [...keysOf(user), lastUser];
      stay = { isOver: false };
      await Promise.all(
        [...items].filter(([key]) => kept.includes(key)).map(([key, value]) => secureStore.write(key, value)),
      );
    },

    /** Gives the refresh token that was kept. What the vault can't read any more must not keep the next runner out. */
    async clear(): Promise<string | null> {
      stay.isOver = true;
      const user = await secureStore.read(lastUser).catch(() => null);
      const refreshToken = await secureStore.read(`${prefix}.${user}.refreshToken`).catch(() => null);
      await Promise.all([...keysOf(user), lastUser].map(secureStore.delete));
      return refreshToken;
    },

    /** For renewing the tokens of whoever is signed in now. What comes after their sign-out would bring them back. */
    forSdk() {
      const mine = stay;
      return {
        getItem: secureStore.read,
        async setItem(key: string, value: string) {
          if (!mine.isOver) await secureStore.write(key, value);
        },
        /**
         * Only `clear` deletes. The SDK does when the service refuses a refresh, which may be in the middle of a run.
         */
        removeItem: async () => {},
        clear: async () => {},
      };
    },
  };
}

export type TokenStore = ReturnType<typeof createTokenStore>;
