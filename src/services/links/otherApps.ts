import { buildConfig } from '@/platform/buildConfig';
import { isIOS } from '@/platform/device';
import { supportChat } from '@/platform/supportChat';

import { openLink } from './openLink';

const appStorePage = `apps.apple.com/app/id${buildConfig('IOS_APP_ID')}`;

export const APP_STORE_DEEP_LINK = `itms-apps://${appStorePage}`;
export const APP_STORE_URL_LINK = `https://${appStorePage}`;
export const PLAY_STORE_LINK = `https://play.google.com/store/apps/details?id=${buildConfig('APP_ID')}`;

/** The page where the runner gets the newest version. */
export const openAppUpdate = (): Promise<void> =>
  isIOS() ? openLink(APP_STORE_DEEP_LINK, APP_STORE_URL_LINK) : openLink(PLAY_STORE_LINK);

const WRITE_REVIEW = '?action=write-review';

/** The store's page where the runner writes a review. */
export function reviewAppStore(): void {
  if (isIOS()) void openLink(APP_STORE_DEEP_LINK + WRITE_REVIEW, APP_STORE_URL_LINK + WRITE_REVIEW);
  else void openLink(PLAY_STORE_LINK);
}

export const openInstagramLink = (userName: string): Promise<void> =>
  openLink(`instagram://user?username=${userName}`, `https://www.instagram.com/${userName}/`);

export const openFacebookLink = (userName: string, pageId: string): Promise<void> =>
  openLink(`fb://page/?id=${pageId}`, `https://www.facebook.com/${userName}/`);

/** Takes the web address of a playlist or of a podcast's show. */
export function openSpotifyPlaylist(webLink: string): Promise<void> {
  const id = webLink.slice(webLink.lastIndexOf('/') + 1);
  const kind = webLink.includes('/show/') ? 'show' : 'playlist';
  return openLink(`spotify://${kind}/${id}`, webLink);
}

export const openWatchApp = (): Promise<void> => openLink('itms-watchs://');

/** An empty message to the support team. */
export const openContactUsLink = (): void => void supportChat.openComposer();
