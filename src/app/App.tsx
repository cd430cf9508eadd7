import { useEffect } from 'react';

import { browser } from '@/platform/browser';
import { buildConfig } from '@/platform/buildConfig';
import { initBackgroundGeolocation } from '@/record/location/sources';
import { attempt, guarded } from '@/services/guarded';
import { initTracking, receiveAttributionLinks } from '@/services/tracking';

import { AppNavigator } from './AppNavigator';
import { linking } from './linking';
import { Providers } from './Providers';
import { RootBoundary } from './RootBoundary';
import { setupBackgroundObservers } from './setupBackgroundObservers';
import { installUpdates } from './updates';

const WARM_UP_LIMIT_MS = 10_000;

/** Nothing on the screen waits for these, and none can stop another. */
function useDeviceServices() {
  useEffect(() => {
    void setupBackgroundObservers();
    const stopLinks = attempt('Attribution links', receiveAttributionLinks);
    void initTracking();
    void initBackgroundGeolocation();
    // Most social sign-ins go there.
    const likelyPage = buildConfig('GOOGLE_SIGN_IN_URL');
    if (likelyPage) void guarded('Warming up the browser', WARM_UP_LIMIT_MS, () => browser.warmUp(likelyPage));
    const stopUpdates = installUpdates();
    return () => {
      stopLinks?.();
      stopUpdates();
    };
  }, []);
}

/** The root. The API client is made inside the boundary, so that a new try starts with a new cache. */
export function App() {
  useDeviceServices();
  return (
    <RootBoundary>
      <Providers>
        <AppNavigator linking={linking} />
      </Providers>
    </RootBoundary>
  );
}
