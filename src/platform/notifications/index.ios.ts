import {
  deleteToken,
  experimentalSetDeliveryMetricsExportedToBigQueryEnabled,
  getMessaging,
  getToken,
  onTokenRefresh,
} from '@react-native-firebase/messaging';
import { getDevicePushTokenAsync, requestPermissionsAsync, unregisterForNotificationsAsync } from 'expo-notifications';
import { Linking } from 'react-native';

import { storage } from '../storage';
import { messages } from './common';
import type { Notifications } from './types';

export type { MessageData, Notifications, PushTokens } from './types';

const IS_SIGNED_OFF = 'pushIsSignedOff';
// Firebase signs the phone up with Apple again at every start, and the messages of a runner who has left would come back.
// Its own setting against that won't do: without one such start it can't delete a token.
if (storage.getBoolean(IS_SIGNED_OFF)) unregisterForNotificationsAsync().catch(() => {});

export const notifications: Notifications = {
  ...messages,
  async allowQuietly() {
    await requestPermissionsAsync({
      ios: { allowAlert: true, allowBadge: true, allowSound: true, allowProvisional: true },
    });
  },
  async register() {
    storage.delete(IS_SIGNED_OFF);
    // In this order: the push service gives its token for that of the system.
    const apns = String((await getDevicePushTokenAsync()).data);
    return { apns, registration: await getToken(getMessaging()).catch(() => undefined) };
  },
  async unregister() {
    await Promise.all([deleteToken(getMessaging()), unregisterForNotificationsAsync()]);
    // Not after a failure: the push service may have needed that start to be able to delete.
    storage.set(IS_SIGNED_OFF, true);
  },
  onToken: (listener) => onTokenRefresh(getMessaging(), listener),
  countDeliveries: () => experimentalSetDeliveryMetricsExportedToBigQueryEnabled(getMessaging(), true),
  async openSettings() {
    await Linking.openURL('app-settings:root=NOTIFICATIONS_ID');
  },
};
