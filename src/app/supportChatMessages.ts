import { type MessageData, notifications } from '@/platform/notifications';
import { isIOS } from '@/services/environment';
import { openLink } from '@/services/links';
import { logger } from '@/services/logger';

/** The support chat on iOS leaves it to the app to open what its messages point to. */
async function openChatMessage({ receiver, uri }: MessageData): Promise<void> {
  logger.info(`Message for ${receiver === 'intercom_sdk' ? 'the support chat' : 'the app'}`);
  if (receiver === 'intercom_sdk' && typeof uri === 'string' && uri && isIOS()) await openLink(uri);
}

/** Has to be done while the app's code loads: the system may start it for a message alone, without any screen. */
export function handleSupportChatMessages(): void {
  notifications.handleInBackground(openChatMessage);
  notifications.onReceived(openChatMessage);
}
