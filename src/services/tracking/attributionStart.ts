import { productAnalytics } from '@/platform/analytics';
import { attribution, type AttributionDeepLink } from '@/platform/attribution';
import { buildConfig } from '@/platform/buildConfig';
import { crashReports } from '@/platform/crashReports';

import { guarded } from '../guarded';
import { DEEP_LINK_VALUE_INTERNAL, handleOneLinkDeepLinking } from '../links';
import { logger } from '../logger';

const ANSWER_LIMIT_MS = 10_000;
const TRACKING_PROMPT_SECONDS = 20;

let isStarted = false;
let runnerId: string | undefined;

const customerId = async () => runnerId ?? (await productAnalytics.distinctId());

/** Install data then counts for this runner, or with null for nobody. Before the service has started, the id waits for it. */
export async function setAttributionUser(id: string | null): Promise<void> {
  runnerId = id ?? undefined;
  if (isStarted) await attribution.setCustomerId(await customerId());
}

function receiveLink(link: AttributionDeepLink) {
  if (link.data?.deep_link_value === DEEP_LINK_VALUE_INTERNAL) {
    logger.info('Internal attribution link', link);
    crashReports.message('Internal Deep Link');
  }
  if (link.deepLinkStatus === 'FOUND') handleOneLinkDeepLinking(link);
}

/** To be called before anything else is done with the service: it reports the install's link only once. */
export const receiveAttributionLinks = (): (() => void) => attribution.onDeepLink(receiveLink);

/** The order matters: what is sent before consent and customer id are known can't be corrected later. */
export async function startAttribution(isTrackingAllowed: boolean): Promise<void> {
  const step = <T>(name: string, run: () => Promise<T>) => guarded(`Attribution: ${name}`, ANSWER_LIMIT_MS, run);

  attribution.setConsent({ dataUsage: isTrackingAllowed, adsPersonalisation: isTrackingAllowed });
  await step('initialising', () =>
    attribution.initialise({
      developerKey: buildConfig('AF_DEV_KEY') ?? '',
      appleId: buildConfig('AF_IOS_APP_ID') ?? '',
      waitForTrackingAnswerSeconds: TRACKING_PROMPT_SECONDS,
    }),
  );
  const domain = buildConfig('WEB_DOMAIN');
  void step('link domains', () =>
    attribution.setLinkDomains([
      `${buildConfig('AF_DEEPLINK_JOIN')}.${domain}`,
      `${buildConfig('AF_DEEPLINK_CLUB')}.${domain}`,
    ]),
  );
  await step('customer id', async () => attribution.setCustomerId(await customerId()));
  attribution.start();
  isStarted = true;
}
