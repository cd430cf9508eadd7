/*
 * Two onboarding routes share one step that says why reminders help, has the system ask for
 * permission, and moves on. The routes differ only in what follows: V1 leads to a fixed route, the
 * other to a target that afterSchedule works out from the answers and defaults. The step's page
 * state runs from the explanation to the backdrop of the prompt and back again, and the stored
 * flag decides whether that detour is made at all.
 */
import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { useGetWelcomeToClubQuery } from '@/api';
import { usePushNotificationHandler } from '@/community/usePushNotificationHandler';
import { logger } from '@/services/logger';
import { navigateTo, navigateToTarget } from '@/services/navigation';
import {
  type ROUTE_NOTIFICATIONS_ONBOARDING,
  type ROUTE_NOTIFICATIONS_ONBOARDING_V1,
  ROUTE_YOUR_PLAN_IS_READY_V2,
  type RouteParams,
} from '@/services/routes';

import { afterSchedule } from '../../schedule/afterSchedule';
import { useOnboardingDefaults } from '../../useOnboardingDefaults';
import { hasAskedForNotifications } from './asksForNotifications';
import { NativePermissionsDialogSelection, NotificationsSocialProofSelection } from './pages';

export function NotificationsOnboardingV1Screen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_NOTIFICATIONS_ONBOARDING_V1>) {
  return <NotificationsStep onDone={() => navigateTo(navigation, ROUTE_YOUR_PLAN_IS_READY_V2, params)} />;
}

export function NotificationsOnboardingScreen({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_NOTIFICATIONS_ONBOARDING>) {
  const defaults = useOnboardingDefaults();
  return <NotificationsStep onDone={() => navigateToTarget(navigation, afterSchedule(params, defaults))} />;
}

type NotificationStepPage = 'SOCIAL_PROOF' | 'NATIVE_PERMISSIONS_DIALOG';

/** Says why reminders help, then lets the system ask. Whatever the runner answers and whatever fails, it goes on. */
function NotificationsStep({ onDone }: { onDone: () => void }) {
  const navigation = useNavigation();
  const [page, setPage] = useState<NotificationStepPage>('SOCIAL_PROOF');
  // Undefined until the query has data, so the handler below may first be set up without a user
  // id.
  const profile = useGetWelcomeToClubQuery().data?.userProfile;
  const { requestPushNotificationPermission } = usePushNotificationHandler({
    userId: profile?.id,
    notificationSettings: profile?.notificationSettings,
  });

  const ask = async () => {
    // Read at the press and not when the page opens, so that a runner who comes back after
    // answering goes straight on.
    if (hasAskedForNotifications()) return onDone();
    setPage('NATIVE_PERMISSIONS_DIALOG');
    // The catch turns a failure into a log entry. Without it the lines below would not run, and
    // the runner would be stuck on the page without a button.
    await requestPushNotificationPermission().catch((error: unknown) =>
      logger.error('Error requesting push notification permission:', error),
    );
    // The second page has no button, and the runner may come back here.
    setPage('SOCIAL_PROOF');
    if (navigation.isFocused()) onDone();
  };

  return page === 'SOCIAL_PROOF' ? (
    <NotificationsSocialProofSelection onContinue={ask} />
  ) : (
    <NativePermissionsDialogSelection />
  );
}
