import { browser } from '@/platform/browser';
import { buildConfig } from '@/platform/buildConfig';
import { clock } from '@/platform/clock';
import { marketing } from '@/platform/marketing';
import { type MessageData, notifications } from '@/platform/notifications';
import { system } from '@/platform/system';
import { guarded } from '@/services/guarded';
import {
  GARMIN_DEEP_LINK,
  ITERABLE_CLICK_DEEP_LINK,
  openLink,
  prefixes,
  routeOwnLinks,
  withoutQuery,
} from '@/services/links';
import { logger } from '@/services/logger';
import { isActivityInProgress } from '@/services/recordingStatus';

import { iterableConfig } from '../iterableConfig';

const LOOK_UP_LIMIT_MS = 2000;
const CLICK_LINK_LIMIT_MS = 10_000;
/** The navigation has to stand before a link can move it. */
const MARKETING_DELAY_MS = 100;

type Listener = (url: string) => void;

const note = (origin: string, url: string) => logger.info(`Link from ${origin}: ${withoutQuery(url)}`);

const isClickLink = (url: string) => url.startsWith(ITERABLE_CLICK_DEEP_LINK);

const followClickLink = (url: string) =>
  guarded('Following a marketing link', CLICK_LINK_LIMIT_MS, () => marketing.followClickLink(url));

/** The marketing service hands over the links of its own messages, which carry a field of this name. */
function linkOf({ link, url, itbl }: MessageData): string | undefined {
  if (itbl) return undefined;
  return [link, url].find((value): value is string => typeof value === 'string' && value !== '');
}

/** Opens a link that isn't the app's own outside of it, and tells whether it did. */
export function openAsThirdPartyLinkIfValid(url: string | null | undefined): boolean {
  if (!url) {
    logger.info('Empty link');
    return false;
  }
  if (prefixes.some((prefix) => url.startsWith(prefix))) return false;
  void openLink(url);
  return true;
}

/** A referred plan's link names no screen of its own. */
function toPlanReferral(url: string): string {
  const [address = '', query = ''] = url.split(/\?(.*)/s, 2);
  const joinPath = address.indexOf(`/${buildConfig('AF_ROUTE_JOIN')}/`);
  if (joinPath < 0 || !/(^|&)plan=/.test(query)) return url;
  return `${address.slice(0, joinPath)}/planReferral?${query}`;
}

/** The link that launched the app: a pressed message's, else the system's. */
export async function getInitialURL(): Promise<string | null> {
  const message = await guarded('Reading the launch message', LOOK_UP_LIMIT_MS, notifications.launchMessage);
  const messageLink = message && linkOf(message);
  if (messageLink) {
    note('the launch message', messageLink);
    return openAsThirdPartyLinkIfValid(messageLink) ? null : messageLink;
  }

  const url = (await guarded('Reading the launch link', LOOK_UP_LIMIT_MS, system.launchLink)) ?? null;
  if (url) note('the launch', url);
  if (!url || !isClickLink(url)) return url && toPlanReferral(url);
  clock.setTimeout(() => void followClickLink(url), MARKETING_DELAY_MS);
  return null;
}

/** Every way in which a link reaches the running app. During a run only those of marketing messages are followed. */
export function subscribe(listener: Listener): () => void {
  function follow(url: string) {
    if (url.includes(GARMIN_DEEP_LINK)) browser.close();
    if (!isActivityInProgress()) listener(toPlanReferral(url));
  }

  const stopLinks = system.onLink(async (url) => {
    note('the system', url);
    if (isClickLink(url)) await followClickLink(url);
    else follow(url);
  });
  const stopOwnLinks = routeOwnLinks(follow);

  iterableConfig.onLink = (url) => {
    note('a marketing message', url);
    if (!openAsThirdPartyLinkIfValid(url)) clock.setTimeout(() => listener(url), MARKETING_DELAY_MS);
  };

  const stopPresses = notifications.onPressed((data) => {
    // Else the next window would follow it again.
    void notifications.launchMessage();
    const url = linkOf(data);
    if (!url) return;
    note('a pressed notification', url);
    if (!isActivityInProgress() && !openAsThirdPartyLinkIfValid(url)) listener(url);
  });

  return () => {
    stopLinks();
    stopOwnLinks();
    stopPresses();
  };
}
