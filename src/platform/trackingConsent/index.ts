import { isAvailable, requestTrackingPermissionsAsync } from 'expo-tracking-transparency';
import { AppState } from 'react-native';

import type { TrackingConsent } from './types';

export type { TrackingConsent } from './types';

/** Until the app is in front, iOS shows no prompt and answers for the runner. */
function inFront(): Promise<void> {
  if (AppState.currentState === 'active') return Promise.resolve();
  return new Promise((resolve) => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
}

export const trackingConsent: TrackingConsent = {
  async ask() {
    if (!isAvailable()) return 'unavailable';
    await inFront();
    const { granted } = await requestTrackingPermissionsAsync();
    return granted ? 'granted' : 'denied';
  },
};
