import type { AppClient } from '@/api/client/AppClient';
import { SaveDevicePushTokenDocument } from '@/api/generated/account';
import { clock } from '@/platform/clock';
import { isIOS } from '@/platform/device';
import { notifications } from '@/platform/notifications';
import { permissions } from '@/platform/permissions';
import { supportChat } from '@/platform/supportChat';
import { logger } from '@/services/logger';
import { requestAndroidNotificationPermissions } from '@/services/permissions';

/** Without a connection iOS gives neither a token nor an error. A registration that takes longer goes on by itself. */
const LONGEST_WAIT_MS = 2000;

async function isAllowed(): Promise<boolean> {
  return isIOS() ? (await permissions.ask('notifications')) === 'granted' : requestAndroidNotificationPermissions();
}

/** Asks whether the app may send notifications, and if so tells the backend and the support chat how to reach the phone. */
export async function registerForPushMessages(client: AppClient): Promise<void> {
  if (!(await isAllowed())) return logger.info('notification permission not enabled');
  await new Promise<void>((resolve, reject) => {
    const timer = clock.setTimeout(resolve, LONGEST_WAIT_MS);
    void sendToken(client)
      .then(resolve, reject)
      .finally(() => clock.clearTimeout(timer));
  });
}

async function sendToken(client: AppClient): Promise<void> {
  logger.info('Generating device push tokens');
  const token = await notifications.register();
  await supportChat
    .registerDevice(token)
    .catch((error: unknown) => logger.info('The support chat took no push token', error));

  try {
    const input = isIOS() ? { iosToken: token } : { androidToken: token };
    await client.mutate({ mutation: SaveDevicePushTokenDocument, variables: { input } });
    logger.info('Successfully refreshed tokens');
  } catch (error) {
    logger.info('Error refreshing token: ', error);
  }
}
