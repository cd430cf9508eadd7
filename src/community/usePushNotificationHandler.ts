import { type NotificationSettings, useUpdateNotificationSettingsMutation } from '@/api';
import { permissions } from '@/platform/permissions';
import { logger } from '@/services/logger';
import { EVERY_PUSH_MESSAGE, NotificationSource } from '@/text/constants/notifications';

import { useNotificationsSelector } from './NotificationsProvider';

interface Runner {
  userId?: string;
  notificationSettings?: Partial<Pick<NotificationSettings, 'emailMarketing'>> | null;
}

/** Asks the system for leave to notify, and with it switches on every kind of push message. E-mail stays as it is. */
export function usePushNotificationHandler({ userId, notificationSettings }: Runner) {
  const onRegisterRemoteNotifications = useNotificationsSelector((value) => value.onRegisterRemoteNotifications);
  const [updateSettings] = useUpdateNotificationSettingsMutation();

  /** Rejects when the phone can't be registered. Nobody has to wait for the settings to reach the server. */
  const requestPushNotificationPermission = async () => {
    await onRegisterRemoteNotifications();
    if ((await permissions.check('notifications')) !== 'granted') return;

    updateSettings({
      variables: { input: { ...EVERY_PUSH_MESSAGE, source: NotificationSource.ONBOARDING } },
      optimisticResponse: userId
        ? {
            updateNotificationSettings: {
              __typename: 'User',
              id: userId,
              notificationSettings: {
                __typename: 'NotificationSettings',
                emailMarketing: notificationSettings?.emailMarketing ?? null,
                ...EVERY_PUSH_MESSAGE,
              },
            },
          }
        : undefined,
    }).catch((error: unknown) => logger.error('Error requesting push notification permission:', error));
  };

  return { requestPushNotificationPermission };
}
