import { expoModule } from '../support/nativeHalf';

export const storeReview = expoModule('ExpoStoreReview', {
  isAvailableAsync: async () => true,
  requestReview: async () => {},
});
