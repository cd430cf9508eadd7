import { startActivityAsync } from 'expo-intent-launcher';
import { addPushTokenListener, getDevicePushTokenAsync, unregisterForNotificationsAsync } from 'expo-notifications';

import { device } from '../device';
import { messages } from './common';
import type { Notifications } from './types';

export type { MessageData, Notifications, PushTokens } from './types';

export const notifications: Notifications = {
  ...messages,
  async allowQuietly() {},
  register: async () => ({ registration: String((await getDevicePushTokenAsync()).data) }),
  unregister: unregisterForNotificationsAsync,
  onToken(listener) {
    const subscription = addPushTokenListener(({ data }) => listener(String(data)));
    return () => subscription.remove();
  },
  // The manifest says so, since the library that could is for iOS alone: see react-native.config.js.
  async countDeliveries() {},
  async openSettings() {
    await startActivityAsync('android.settings.APP_NOTIFICATION_SETTINGS', {
      extra: { 'android.provider.extra.APP_PACKAGE': device.bundleId },
    });
  },
};
