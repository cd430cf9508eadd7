import { turboModule } from '../support/nativeHalf';

export const watch = turboModule('WatchConnectivity', {
  getIsPaired: async () => false,
  getIsWatchAppInstalled: async () => false,
});
