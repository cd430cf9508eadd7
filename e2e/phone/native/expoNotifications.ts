import { expoModule } from '../support/nativeHalf';

export const notifications = expoModule('ExpoNotificationsEmitter', { getLastNotificationResponse: () => null });
export const badge = expoModule('ExpoBadgeModule');
expoModule('ExpoNotificationChannelManager');
expoModule('ExpoNotificationChannelGroupManager');
