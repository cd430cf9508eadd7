import { Location as Native, LocationProfile, LocationProvider, type PositionWatchHandle } from 'expo-location/next';

import { common, receiver, toFix } from './common';
import type { Location } from './types';

export type { Fix, Location, TrackingOptions } from './types';

let watch: PositionWatchHandle | undefined;

/** A watch, not a task: tasks need the permission for all times. It lives as long as the app's process. */
export const location: Location = {
  ...common,
  // No watch outlives its launch.
  ready: async () => {},
  preferSystemProvider: () => Native.setLocationProvider(LocationProvider.Android()),
  async start({ interval, distanceFilter }) {
    if (!watch) {
      receiver.setDistanceFilter(distanceFilter);
      watch = Native.watchPosition({
        profile: LocationProfile.FITNESS,
        onPosition: (position) => receiver.receive([toFix(position)]),
        onError: receiver.fail,
      });
      watch.withInterval(interval / 1000).restart();
    } else if (!watch.status().isSubscribed) {
      // The provider has refused it since.
      watch.restart();
    }
  },
  async stop() {
    watch?.dispose();
    watch = undefined;
  },
  async switchOn() {
    if (!(await Native.enableLocationServices())) throw new Error('Location stays switched off');
  },
};
