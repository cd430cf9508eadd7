import { turboModule, whenErased } from '../support/nativeHalf';

let user: string | null = null;
whenErased(() => (user = null));

/** On iOS the start answers whether there was anybody to fetch messages for. */
export const iterable = turboModule('RNIterableAPI', {
  initializeWithApiKey: async () => process.env.EXPO_OS === 'android' || user !== null,
  setUserId: (id) => void (user = id),
});
