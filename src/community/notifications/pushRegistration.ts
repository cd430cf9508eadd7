import type { AppClient } from '@/api/client/AppClient';
import { SaveDevicePushTokenDocument } from '@/api/generated/account';
import { clock } from '@/platform/clock';
import { isIOS } from '@/platform/device';
import { notifications, type PushTokens } from '@/platform/notifications';
import { permissions } from '@/platform/permissions';
import { supportChat } from '@/platform/supportChat';
import { logger } from '@/services/logger';
import { requestAndroidNotificationPermissions } from '@/services/permissions';
import { PUSH_NOTIFICATION_ASKED_KEY, setBooleanToMkkvStorage } from '@/services/store';

import { forgetTokensLeft } from './forgetPushTokens';

/** Without a connection iOS gives neither a token nor an error. A registration that takes longer goes on by itself. */
const LONGEST_WAIT_MS = 2000;

async function isAllowed(): Promise<boolean> {
  return isIOS() ? (await permissions.ask('notifications')) === 'granted' : requestAndroidNotificationPermissions();
}

let running: Promise<void> | undefined;
/** The last attempt has not made the phone reachable: as a rule for want of a signal. */
let isDue = false;

/**
 * Asks whether the app may send notifications, and if so tells the backend and the support chat how to reach the phone.
 * Several ask for it as the app starts, and the runner should see one prompt.
 */
export const registerForPushMessages = (client: AppClient): Promise<void> =>
  (running ??= register(client).finally(() => {
    running = undefined;
  }));

/**
 * The runner may have allowed it in the system's settings, or signed out on another phone, which had taken this one's
 * place. Nothing tells of either: to be called on their return.
 */
export async function registerAgain(client: AppClient): Promise<void> {
  if ((await permissions.check('notifications')) === 'granted') await registerForPushMessages(client);
}

/** Once the signal is back, which comes and goes during a run. */
export async function registerIfDue(client: AppClient): Promise<void> {
  if (isDue) await registerAgain(client);
}

async function register(client: AppClient): Promise<void> {
  if (await isAllowed()) await signUpPhone(client);
  else logger.info('notification permission not enabled');
  setBooleanToMkkvStorage(PUSH_NOTIFICATION_ASKED_KEY, true);
}

const signUpPhone = (client: AppClient) =>
  new Promise<void>((resolve, reject) => {
    const timer = clock.setTimeout(resolve, LONGEST_WAIT_MS);
    void refreshDevicePushTokens(client)
      .then(resolve, reject)
      .finally(() => clock.clearTimeout(timer));
  });

/** Whoever asks for a token also hears of it as a new one. */
let savedRegistration: string | undefined;

/** Rejects when the phone gets no token; what is then done with it never fails. */
async function refreshDevicePushTokens(client: AppClient): Promise<void> {
  logger.info('Generating device push tokens');
  isDue = true;
  await forgetTokensLeft();
  const tokens = await notifications.register();
  savedRegistration = tokens.registration;
  const [isSaved] = await Promise.all([saveTokens(client, tokens), tellSupportChat(tokens)]);
  isDue = !isSaved;
}

async function tellSupportChat({ apns, registration }: PushTokens) {
  const token = isIOS() ? apns : registration;
  try {
    if (token) await supportChat.registerDevice(token);
  } catch (error) {
    logger.info('The support chat took no push token', error);
  }
}

async function saveTokens(client: AppClient, { apns, registration }: PushTokens): Promise<boolean> {
  const input = isIOS() ? { iosFcmToken: registration, iosToken: apns } : { androidToken: registration };
  try {
    // Nothing is shown before the answer: that holds the notification settings, which the runner may be changing.
    await client.mutate({ mutation: SaveDevicePushTokenDocument, variables: { input } });
    logger.info('Successfully refreshed tokens');
    return true;
  } catch (error) {
    logger.info('Error refreshing token: ', error);
    return false;
  }
}

/** Keeps the runner reachable when the push service changes the phone's token; returns how to stop. */
export const followTokens = (client: AppClient): (() => void) =>
  notifications.onToken((registration) => {
    if (registration === savedRegistration) return;
    refreshDevicePushTokens(client).catch((error: unknown) => logger.info('Error refreshing token: ', error));
  });
