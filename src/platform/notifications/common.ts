import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  dismissAllNotificationsAsync,
  getLastNotificationResponse,
  type Notification,
  type NotificationTaskPayload,
  registerTaskAsync,
  setBadgeCountAsync,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';

import type { MessageData, Notifications } from './types';

const BACKGROUND_TASK = 'push-messages';

/** Other services' messages carry their fields beside those that Expo reads. */
function dataOf({ request: { content, trigger } }: Notification): MessageData {
  const sent = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  return { ...sent?.payload, ...sent?.remoteMessage?.data, ...content.data };
}

/** What both systems do alike: messages and the badge. */
export const messages: Pick<
  Notifications,
  'launchMessage' | 'onReceived' | 'onPressed' | 'handleInBackground' | 'setBadge' | 'dismissAll'
> = {
  async launchMessage() {
    const press = getLastNotificationResponse();
    // The library keeps it for as long as the process lives, in which Android may open the app several times.
    clearLastNotificationResponse();
    return press && dataOf(press.notification);
  },
  onReceived(listener) {
    const subscription = addNotificationReceivedListener((notification) => listener(dataOf(notification)));
    return () => subscription.remove();
  },
  onPressed(listener) {
    const subscription = addNotificationResponseReceivedListener(({ notification }) => listener(dataOf(notification)));
    return () => subscription.remove();
  },
  handleInBackground(handler) {
    defineTask<NotificationTaskPayload>(BACKGROUND_TASK, async ({ data }) => {
      if ('actionIdentifier' in data) await handler(dataOf(data.notification));
      else await handler({ ...data.data });
    });
    registerTaskAsync(BACKGROUND_TASK).catch(() => {});
  },
  async setBadge(count) {
    await setBadgeCountAsync(count);
  },
  dismissAll: dismissAllNotificationsAsync,
};
