import { expoModule } from '../support/nativeHalf';

/** A build that didn't come from the store can't have it ask. */
export const storeReview = expoModule('ExpoStoreReview', {
  isAvailableAsync: async () => false,
  requestReview: async () => {},
});
