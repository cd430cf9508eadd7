import { network } from '@/platform/network';
import { notifications } from '@/platform/notifications';
import { withReconnect } from '@/platform/reconnect';
import { appState } from '@/services/appState';
import { logger } from '@/services/logger';
import {
  deleteFromMkkvStorage,
  getBooleanFromMkkvStorage,
  PUSH_TOKENS_LEFT,
  setBooleanToMkkvStorage,
} from '@/services/store';

let running: Promise<void> | undefined;

/** The next runner on this phone must get none of this one's messages. Whoever registers waits for it. */
export function forgetPushTokens(): Promise<void> {
  setBooleanToMkkvStorage(PUSH_TOKENS_LEFT, true);
  return (running ??= withReconnect(notifications.unregister)
    .then(() => deleteFromMkkvStorage(PUSH_TOKENS_LEFT))
    .finally(() => {
      running = undefined;
    }));
}

/** The push service may have been out of reach at the sign-out. Registered tokens of the next runner stay. */
export async function forgetTokensLeft(): Promise<void> {
  if (!getBooleanFromMkkvStorage(PUSH_TOKENS_LEFT)) return;
  await forgetPushTokens();
  // Some have come since.
  await notifications.dismissAll().catch((error: unknown) => logger.info('Messages are still shown', error));
}

/** Tries at the start, on a return to the app and once the signal is back, until the returned function is called. */
export function keepForgettingTokens(): () => void {
  const tryAgain = () => {
    if (network.state() === 'offline') return;
    forgetTokensLeft().catch((error: unknown) => logger.info('The former runner’s push tokens are left', error));
  };
  tryAgain();
  const stops = [network.onChange(tryAgain), appState.subscribe(tryAgain)];
  return () => stops.forEach((stop) => stop());
}
