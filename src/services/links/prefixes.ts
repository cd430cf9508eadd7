import { buildConfig, type BuildConfigKey } from '@/platform/buildConfig';
import { device } from '@/platform/device';

const host = (subdomain: BuildConfigKey, domain: BuildConfigKey) =>
  `https://${buildConfig(subdomain)}.${buildConfig(domain)}/`;

export const JOIN_KELVO_DEEP_LINK = host('AF_DEEPLINK_JOIN', 'WEB_DOMAIN');
export const CLUB_KELVO_DEEP_LINK = host('AF_DEEPLINK_CLUB', 'WEB_DOMAIN');
/** Counts the click, then redirects: the marketing service resolves it. */
export const ITERABLE_CLICK_DEEP_LINK = `https://${buildConfig('MARKETING_CLICK_HOST')}/`;
/** Path of the link on which the Garmin authorisation returns. */
export const GARMIN_DEEP_LINK = 'garmin-success';

/** What the app's own links begin with; any other link belongs outside the app. */
export const prefixes = [
  `${device.bundleId}://`,
  JOIN_KELVO_DEEP_LINK,
  CLUB_KELVO_DEEP_LINK,
  ITERABLE_CLICK_DEEP_LINK,
  host('AF_DEEPLINK_JOIN_DOMAIN', 'SHORT_LINK_DOMAIN'),
  host('AF_DEEPLINK_CLUB_DOMAIN', 'SHORT_LINK_DOMAIN'),
];
