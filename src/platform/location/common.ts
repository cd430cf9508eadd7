import { Location as Native, LocationProfile, type Position } from 'expo-location/next';
import { AppState, Platform } from 'react-native';

import { createDelivery, createDistanceFilter, ONE_FIX_LIMIT_MS } from './delivery';
import type { Fix, Location } from './types';

/** A fix may have been on its way when it was asked for. */
const OLDEST_FRESH_MS = 5000;

export const toFix = (position: Position): Fix => ({
  time: Math.round(position.timestamp),
  latitude: position.coordinates.latitude,
  longitude: position.coordinates.longitude,
  accuracy: position.horizontalAccuracy,
  // Above the ellipsoid, like all that tracking gives. The height above the sea lies up to 100 m from it.
  altitude: position.altitude,
  altitudeAccuracy: position.verticalAccuracy,
  heading: position.heading,
  speed: position.speed,
});

const { events, deliver, fail } = createDelivery();
/** Those who have asked for one fix. */
const askers = new Set<(fix: Fix) => void>();
let hasMoved = createDistanceFilter(0);

/** Takes every fix of the tracking. They are thinned here and not by the system, so that one is at hand when asked for. */
export const receiver = {
  setDistanceFilter(metres: number) {
    hasMoved = createDistanceFilter(metres);
  },
  receive(fixes: Fix[]) {
    deliver(fixes.filter(hasMoved));
    const latest = fixes.at(-1);
    if (latest) askers.forEach((answer) => answer(latest));
  },
  fail,
};

/** What both systems do alike. */
export const common: Omit<Location, 'ready' | 'preferSystemProvider' | 'start' | 'stop' | 'switchOn'> = {
  ...events,
  /** The tracking's next fix answers too: on a locked iPhone the library's single request gets nothing for ten seconds. */
  current: () =>
    new Promise((resolve, reject) => {
      const oldest = Date.now() - OLDEST_FRESH_MS;
      const answer = (fix: Fix) => fix.time >= oldest && resolve(fix);
      askers.add(answer);
      const ask = (timeout: number) => Native.getPosition({ profile: LocationProfile.FITNESS, timeout });
      // Without a signal the library answers the last known position, however old. Android's carry the time of the
      // satellites, which a phone's clock may be ahead of: there, any but the one known before is fresh too.
      void Promise.all([ask(ONE_FIX_LIMIT_MS / 1000), Platform.OS === 'android' && ask(0)])
        .then(([position, known]) => {
          const isNew = known !== false && position?.timestamp !== known?.timestamp;
          resolve(position && (position.timestamp >= oldest || isNew) ? toFix(position) : null);
        })
        .catch(reject)
        .then(() => askers.delete(answer));
    }),
  servicesOn: async () => Native.hasLocationServicesEnabled(),
  /** The library tells of no change, but nobody reaches the switch without leaving the app or covering it. */
  onServices(listener) {
    let last = Native.hasLocationServicesEnabled();
    const check = () => {
      const areOn = Native.hasLocationServicesEnabled();
      if (areOn !== last) listener((last = areOn));
    };
    const subscriptions = [AppState.addEventListener('change', check)];
    if (Platform.OS === 'android') subscriptions.push(AppState.addEventListener('focus', check));
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};
