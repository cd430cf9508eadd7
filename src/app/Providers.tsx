import { ApolloProvider } from '@apollo/client/react';
import type { ReactNode } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { useAppGraphQLClient } from '@/api/client';
import { AuthProvider } from '@/auth/AuthProvider';
import { CommunityFeedSortingProvider } from '@/community/CommunityFeedSortingProvider';
import { CreatePostControllerProvider } from '@/community/CreatePostControllerProvider';
import { NotificationCentreProvider } from '@/community/NotificationCentreProvider';
import { NotificationsProvider } from '@/community/NotificationsProvider';
import { AppleWatchProvider } from '@/connections/AppleWatchProvider';
import { HealthConnectProvider } from '@/connections/HealthConnectProvider';
import { BLEProvider } from '@/record/BLEProvider';
import { PendingActivityProvider } from '@/record/PendingActivityProvider';
import { RecordActivityProvider } from '@/record/RecordActivityProvider';
import { RecordTreadmillActivityProvider } from '@/record/RecordTreadmillActivityProvider';
import { AnalyticsProvider } from '@/services/analytics/AnalyticsProvider';
import { FeatureFlagsProvider } from '@/services/flags/FeatureFlagsProvider';
import { feedback } from '@/text/table/feedback';
import { Toast } from '@/ui/Toast';
import { ToastHost } from '@/ui/Toast/ToastHost';

import { RootHosts } from './RootHosts';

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
                    <CreatePostControllerProvider>
                      <CommunityFeedSortingProvider>{children}</CommunityFeedSortingProvider>
                    </CreatePostControllerProvider>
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

const tellOfNewPlan = () => Toast.show({ text1: feedback.planRebuilt });

/** Every shared service: around the one navigator, and around what a component test shows. */
export function Providers({ children }: { children: ReactNode }) {
  const { client, clearCache } = useAppGraphQLClient(tellOfNewPlan);

  return (
    <FeatureFlagsProvider>
      <AnalyticsProvider>
        <ApolloProvider client={client}>
          <RootHosts>
            <AuthProvider clearCache={clearCache}>
              <FeatureProviders>
                <SafeAreaProvider>
                  <ToastHost>{children}</ToastHost>
                </SafeAreaProvider>
              </FeatureProviders>
            </AuthProvider>
          </RootHosts>
        </ApolloProvider>
      </AnalyticsProvider>
    </FeatureFlagsProvider>
  );
}
