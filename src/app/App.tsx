import { useEffect } from 'react';

import { browser } from '@/platform/browser';
import { buildConfig } from '@/platform/buildConfig';
import { initBackgroundGeolocation } from '@/record/location/sources';
import { attempt, guarded } from '@/services/guarded';
import { useIsOpened } from '@/services/hooks/useIsOpened';
import { onDemand } from '@/services/onDemand';
import { initTracking, receiveAttributionLinks } from '@/services/tracking';

import { AppNavigator } from './AppNavigator';
import { linking } from './linking';
import { Providers } from './Providers';
import { RootBoundary } from './RootBoundary';
import { setupBackgroundObservers } from './setupBackgroundObservers';
import { installUpdates } from './updates';

const WARM_UP_LIMIT_MS = 10_000;

const leftovers = onDemand(() => import('@/record/leftovers'));

/** Nothing on the screen waits for these, and none can stop another. */
function useDeviceServices(isOpened: boolean) {
  useEffect(() => {
    void setupBackgroundObservers();
    const stopLinks = attempt('Attribution links', receiveAttributionLinks);
    void initBackgroundGeolocation();
    const stopUpdates = installUpdates();
    return () => {
      stopLinks?.();
      stopUpdates();
    };
  }, []);

  useEffect(() => {
    if (!isOpened) return;
    void leftovers.load().then(({ endLeftovers }) => endLeftovers());
    void initTracking();
    // Most social sign-ins go there.
    const likelyPage = buildConfig('GOOGLE_SIGN_IN_URL');
    if (likelyPage) void guarded('Warming up the browser', WARM_UP_LIMIT_MS, () => browser.warmUp(likelyPage));
  }, [isOpened]);
}

/**
 * The root. The API client is made inside the boundary, so that a new try starts with a new cache. The recorder and the
 * import from Apple Health work before anybody opens the app; the screens come with the runner.
 */
export function App() {
  const isOpened = useIsOpened();
  useDeviceServices(isOpened);
  return (
    <RootBoundary>
      <Providers>{isOpened && <AppNavigator linking={linking} />}</Providers>
    </RootBoundary>
  );
}
