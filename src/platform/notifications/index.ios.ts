import {
  deleteToken,
  experimentalSetDeliveryMetricsExportedToBigQueryEnabled,
  getMessaging,
  getToken,
  onTokenRefresh,
} from '@react-native-firebase/messaging';
import { getDevicePushTokenAsync, requestPermissionsAsync, unregisterForNotificationsAsync } from 'expo-notifications';
import { Linking } from 'react-native';

import { messages } from './common';
import type { Notifications } from './types';

export type { MessageData, Notifications, PushTokens } from './types';

export const notifications: Notifications = {
  ...messages,
  async allowQuietly() {
    await requestPermissionsAsync({
      ios: { allowAlert: true, allowBadge: true, allowSound: true, allowProvisional: true },
    });
  },
  async register() {
    // In this order: the push service gives its token for that of the system.
    const apns = String((await getDevicePushTokenAsync()).data);
    return { apns, registration: await getToken(getMessaging()).catch(() => undefined) };
  },
  async unregister() {
    await Promise.all([deleteToken(getMessaging()), unregisterForNotificationsAsync()]);
  },
  onToken: (listener) => onTokenRefresh(getMessaging(), listener),
  countDeliveries: () => experimentalSetDeliveryMetricsExportedToBigQueryEnabled(getMessaging(), true),
  async openSettings() {
    await Linking.openURL('app-settings:root=NOTIFICATIONS_ID');
  },
};
