import { browser } from '@/platform/browser';
import { buildConfig } from '@/platform/buildConfig';
import { device } from '@/platform/device';
import { serviceUrl } from '@/services/addresses';
import { beginGarminAuthorisation } from '@/services/garminAuthorisation';
import { followOwnLink, GARMIN_DEEP_LINK, openLink } from '@/services/links';
import { logger } from '@/services/logger';

const RETURN_LINK = `${device.bundleId}://${GARMIN_DEEP_LINK}`;

/** The backend's page that has the runner authorise at Garmin. It reads both values without decoding them. */
export function getGarminAuthUrl(userId?: string | null): string {
  const host = serviceUrl('MW_API_URL').replace(/\/graphql$/, '');
  const query = `redirectUrl=${RETURN_LINK}&userId=${userId?.replace('|', '-') ?? ''}`;
  return `${host}/garmin-${buildConfig('STAGE')}/app/connect/garmin?${query}`;
}

/** Garmin's answer comes back into the app as a link. Never fails. */
export async function openGarminAuthBrowser(userId?: string | null): Promise<void> {
  const url = getGarminAuthUrl(userId);
  logger.info('Open garmin auth', url);
  beginGarminAuthorisation();
  try {
    browser.close();
    const answer = await browser.openSession(url, RETURN_LINK, { isPrivate: true });
    if (!answer) return;
    // Without the answer: it holds the token and its secret.
    logger.info('Garmin Auth Complete');
    followOwnLink(answer);
  } catch {
    await openLink(url);
  }
}
