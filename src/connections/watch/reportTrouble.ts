import { watch, type WatchTrouble } from '@/platform/watch';
import type { Analytics } from '@/services/analytics';
import { logger } from '@/services/logger';

const TROUBLES: Record<WatchTrouble, { line: string; event?: string }> = {
  context: { line: 'Error updating application context', event: 'Error updating application context' },
  activation: { line: 'Activation error', event: 'Apple Watch Activation Error' },
  inactive: {
    line: 'session-became-inactive, this usually occurs when it detects that the user has switched to a different Apple Watch',
  },
  deactivated: {
    line: 'session-did-deactivate, this occurs when the communication with the Apple Watch has ended',
  },
  contextReceived: {
    line: 'application-context-received-error error',
    event: 'application-context-received-error error',
  },
};

/** A sign-out empties the watch without knowing whether there is one. */
function isExpected(trouble: WatchTrouble) {
  const { isPaired, isAppInstalled } = watch.link();
  return trouble === 'context' && !(isPaired && isAppInstalled);
}

export function reportTrouble(trouble: WatchTrouble, error: unknown, track: Analytics['track']): void {
  if (isExpected(trouble)) return;
  const { line, event } = TROUBLES[trouble];
  logger.info(line, JSON.stringify(error));
  if (event) track(event);
}
