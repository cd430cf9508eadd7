import { isAvailable, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';

import type { TrackingConsent } from './types';

export type { TrackingConsent } from './types';

export const trackingConsent: TrackingConsent = {
  async ask() {
    if (!isAvailable()) return 'unavailable';
    const { granted } = await requestTrackingPermissionsAsync();
    return granted ? 'granted' : 'denied';
  },
};
