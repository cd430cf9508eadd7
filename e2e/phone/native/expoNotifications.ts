import { expoModule } from '../support/nativeHalf';

let lastPress: object | null = null;

const emitter = expoModule('ExpoNotificationsEmitter', {
  getLastNotificationResponse: () => lastPress,
  clearLastNotificationResponse: () => void (lastPress = null),
  emit: () => {},
});

/** The runner presses a notification with this data, which may start the app. */
export function pressNotification(data: object): void {
  const request = { identifier: 'message', content: { data }, trigger: null };
  lastPress = { actionIdentifier: 'expo.modules.notifications.actions.DEFAULT', notification: { date: 0, request } };
  emitter.emit('onDidReceiveNotificationResponse', lastPress);
}

export const badge = expoModule('ExpoBadgeModule');
export const shownNotifications = expoModule('ExpoNotificationPresenter');
expoModule('ExpoNotificationChannelManager');
expoModule('ExpoNotificationChannelGroupManager');

const allowed = async () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' });

expoModule('ExpoNotificationPermissionsModule', {
  getPermissionsAsync: allowed,
  requestPermissionsAsync: allowed,
});
export const pushTokens = expoModule('ExpoPushTokenManager', { getDevicePushTokenAsync: async () => 'push-token' });
