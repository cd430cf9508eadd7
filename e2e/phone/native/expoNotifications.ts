import { expoModule } from '../support/nativeHalf';

export const notifications = expoModule('ExpoNotificationsEmitter', { getLastNotificationResponse: () => null });
export const badge = expoModule('ExpoBadgeModule');
expoModule('ExpoNotificationChannelManager');
expoModule('ExpoNotificationChannelGroupManager');

const allowed = async () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' });

export const notificationPermissions = expoModule('ExpoNotificationPermissionsModule', {
  getPermissionsAsync: allowed,
  requestPermissionsAsync: allowed,
});
export const pushTokens = expoModule('ExpoPushTokenManager', { getDevicePushTokenAsync: async () => 'push-token' });
