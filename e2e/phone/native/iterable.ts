import { turboModule } from '../support/nativeHalf';

export const iterable = turboModule('RNIterableAPI', { initializeWithApiKey: async () => true });
