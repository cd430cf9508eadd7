import { ApolloProvider } from '@apollo/client/react';
import { type ReactNode, useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { ManualActivityProvider } from '@/activities/ManualActivityProvider';
import { useAppGraphQLClient } from '@/api/client';
import { AuthProvider } from '@/auth/AuthProvider';
import { CommunityFeedSortingProvider } from '@/community/CommunityFeedSortingProvider';
import { CreatePostControllerProvider } from '@/community/CreatePostControllerProvider';
import { NotificationCentreProvider } from '@/community/NotificationCentreProvider';
import { NotificationsProvider } from '@/community/NotificationsProvider';
import { AppleWatchProvider } from '@/connections/AppleWatchProvider';
import { HealthConnectProvider } from '@/connections/HealthConnectProvider';
import { browser } from '@/platform/browser';
import { BLEProvider } from '@/record/BLEProvider';
import { PendingActivityProvider } from '@/record/PendingActivityProvider';
import { RecordActivityProvider } from '@/record/RecordActivityProvider';
import { RecordTreadmillActivityProvider } from '@/record/RecordTreadmillActivityProvider';
import { AnalyticsProvider } from '@/services/analytics/AnalyticsProvider';
import { FeatureFlagsProvider } from '@/services/flags/FeatureFlagsProvider';
import { attempt, guarded } from '@/services/guarded';
import { initTracking, receiveAttributionLinks } from '@/services/tracking';
import { ToastHost } from '@/ui/Toast/ToastHost';

import { AppNavigator } from './AppNavigator';
import { linking } from './linking';
import { RootHosts } from './RootHosts';
import { setupBackgroundObservers } from './setupBackgroundObservers';
import { installUpdates } from './updates';

/** Most social sign-ins go there. */
const LIKELY_PAGE = 'https://accounts.google.com';
const WARM_UP_LIMIT_MS = 10_000;

/** Nothing on the screen waits for these, and none can stop another. */
function useDeviceServices() {
  useEffect(() => {
    void setupBackgroundObservers();
    const stopLinks = attempt('Attribution links', receiveAttributionLinks);
    void initTracking();
    void guarded('Warming up the browser', WARM_UP_LIMIT_MS, () => browser.warmUp(LIKELY_PAGE));
    const stopUpdates = installUpdates();
    return () => {
      stopLinks?.();
      stopUpdates();
    };
  }, []);
}

/** Each provider may use those around it, so their order is fixed. */
function FeatureProviders({ children }: { children: ReactNode }) {
  return (
    <NotificationsProvider>
      <NotificationCentreProvider>
        <AppleWatchProvider>
          <PendingActivityProvider>
            <RecordActivityProvider>
              <HealthConnectProvider>
                <BLEProvider>
                  <RecordTreadmillActivityProvider>
                    <ManualActivityProvider>
                      <CreatePostControllerProvider>
                        <CommunityFeedSortingProvider>{children}</CommunityFeedSortingProvider>
                      </CreatePostControllerProvider>
                    </ManualActivityProvider>
                  </RecordTreadmillActivityProvider>
                </BLEProvider>
              </HealthConnectProvider>
            </RecordActivityProvider>
          </PendingActivityProvider>
        </AppleWatchProvider>
      </NotificationCentreProvider>
    </NotificationsProvider>
  );
}

/** The root: every shared service, around the one navigator. */
export function App() {
  const { client, clearCache } = useAppGraphQLClient();
  useDeviceServices();

  return (
    <FeatureFlagsProvider>
      <AnalyticsProvider>
        <ApolloProvider client={client}>
          <RootHosts>
            <AuthProvider clearCache={clearCache}>
              <FeatureProviders>
                <SafeAreaProvider>
                  <ToastHost>
                    <AppNavigator linking={linking} />
                  </ToastHost>
                </SafeAreaProvider>
              </FeatureProviders>
            </AuthProvider>
          </RootHosts>
        </ApolloProvider>
      </AnalyticsProvider>
    </FeatureFlagsProvider>
  );
}
