import { notifications } from '@/platform/notifications';
import { deleteFromMkkvStorage, PUSH_TOKENS_LEFT, setBooleanToMkkvStorage } from '@/services/store';

/** The next runner on this phone must get none of this one's messages. Without a connection it is done before they register. */
export async function forgetPushTokens(): Promise<void> {
  setBooleanToMkkvStorage(PUSH_TOKENS_LEFT, true);
  await notifications.unregister();
  deleteFromMkkvStorage(PUSH_TOKENS_LEFT);
}
