import { advertising } from '@/platform/advertising';
import { appAnalytics } from '@/platform/appAnalytics';
import { trackingConsent } from '@/platform/trackingConsent';

import { isIOS } from '../environment';
import { guarded } from '../guarded';
import { logger } from '../logger';
import { startAttribution } from './attributionStart';

const ANSWER_LIMIT_MS = 10_000;
/** The runner has to read the prompt; a later answer counts from the next start on. */
const PROMPT_LIMIT_MS = 120_000;

async function requestTrackingPermission(): Promise<boolean> {
  const answer = await guarded('Asking for tracking', PROMPT_LIMIT_MS, trackingConsent.ask);
  return answer === 'granted' || answer === 'unavailable';
}

/** Only iOS has such a prompt; elsewhere tracking counts as allowed. */
async function checkTrackingPermissions(): Promise<boolean> {
  if (!isIOS()) return true;
  const isAllowed = await requestTrackingPermission();
  const isOn = await guarded('Advertiser tracking', ANSWER_LIMIT_MS, () => advertising.allowTracking(isAllowed));
  if (isOn === undefined) void guarded('Advertiser tracking', ANSWER_LIMIT_MS, () => advertising.allowTracking(false));
  await guarded('Starting the advertising service', ANSWER_LIMIT_MS, advertising.start);
  return Boolean(isOn);
}

/** Settles the consent and starts the services that depend on it. Nothing waits for this, and it never fails. */
export async function initTracking(): Promise<void> {
  const isTrackingAllowed = await checkTrackingPermissions();
  logger.info(`Tracking consent: ${isTrackingAllowed}`);
  await Promise.all([
    guarded('Starting attribution', PROMPT_LIMIT_MS, () => startAttribution(isTrackingAllowed)),
    guarded('App analytics consent', ANSWER_LIMIT_MS, () => appAnalytics.setConsent(isTrackingAllowed)),
  ]);
}
