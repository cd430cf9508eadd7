import { Location as Native, LocationProfile, type Position } from 'expo-location/next';
import { AppState, Platform } from 'react-native';

import { ONE_FIX_LIMIT_MS } from './delivery';
import type { Fix, Location } from './types';

/** A fix may have been on its way when it was asked for. */
const OLDEST_FRESH_MS = 5000;

export const toFix = (position: Position): Fix => ({
  time: Math.round(position.timestamp),
  latitude: position.coordinates.latitude,
  longitude: position.coordinates.longitude,
  accuracy: position.horizontalAccuracy,
  // As in the fixes of each system's tracking: the two heights lie up to 100 m apart.
  altitude: Platform.OS === 'ios' ? position.mslAltitude : position.altitude,
  altitudeAccuracy: position.verticalAccuracy,
  heading: position.heading,
  speed: position.speed,
});

/** What both systems do alike. */
export const common: Pick<Location, 'current' | 'servicesOn' | 'onServices'> = {
  async current() {
    const askedAt = Date.now();
    const position = await Native.getPosition({ profile: LocationProfile.FITNESS, timeout: ONE_FIX_LIMIT_MS / 1000 });
    // Without a signal the library answers the last known position, however old.
    return position && position.timestamp >= askedAt - OLDEST_FRESH_MS ? toFix(position) : null;
  },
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
