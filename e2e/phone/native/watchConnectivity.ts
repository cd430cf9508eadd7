import { turboModule } from '../support/nativeHalf';

/** `watch.emit('WatchPairStatusChanged', { paired: true })` */
export const watch = turboModule('WatchConnectivity', {
  getIsPaired: async () => false,
  getIsWatchAppInstalled: async () => false,
  getReachability: async () => false,
});
