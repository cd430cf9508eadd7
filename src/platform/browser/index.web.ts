import { recordCall } from '../simulator';
import { authoriseIn } from './authorise';
import type { Browser } from './types';

export type { Authorisation, Browser, OAuthServiceConfig } from './types';

const CLOSED_CHECK_MS = 300;

let popUp: Window | null = null;

export const browser: Browser = {
  warmUp: (likelyPage) => recordCall('browser', 'warmUp', likelyPage),
  /** The return link has to lead to our own return page, which hands its address over. */
  async openSession(address, returnLink) {
    popUp = window.open(address, 'session', 'popup,width=480,height=720');
    if (!popUp) throw new Error('The browser blocked the window');
    return new Promise((resolve) => {
      const finish = (result: string | null) => {
        clearInterval(timer);
        window.removeEventListener('message', hear);
        resolve(result);
      };
      const hear = ({ origin, data }: MessageEvent) => {
        if (origin === window.location.origin && typeof data === 'string' && data.startsWith(returnLink)) finish(data);
      };
      let wasClosed = false;
      const timer = setInterval(() => {
        // A page that hands its address over closes at once; the address may arrive a moment later.
        if (wasClosed) finish(null);
        wasClosed = !!popUp?.closed;
      }, CLOSED_CHECK_MS);
      window.addEventListener('message', hear);
    });
  },
  authorise: (config) =>
    authoriseIn(browser.openSession, { ...config, redirectUrl: `${window.location.origin}/return.html` }),
  close: () => popUp?.close(),
};
