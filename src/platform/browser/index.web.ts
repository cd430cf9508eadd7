import { recordCall } from '../simulator';
import type { Browser, OAuthServiceConfig } from './types';

export type * from './types';

const CLOSED_CHECK_MS = 300;

/** Hands its address over to the window that opened it, and closes. */
const returnPage = () => `${window.location.origin}/return.html`;
const returningHere = (config: OAuthServiceConfig) => ({ ...config, redirectUrl: returnPage() });

let popUp: Window | null = null;

async function openSession(address: string, returnLink: string): Promise<string | null> {
  // Only phones receive links of the app's own kind.
  if (!returnLink.startsWith('http')) {
    const answer = await openSession(address.replace(returnLink, returnPage()), returnPage());
    return answer && answer.replace(returnPage(), returnLink);
  }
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
}

export const browser: Browser = {
  warmUp: (likelyPage) => recordCall('browser', 'warmUp', likelyPage),
  openSession,
  // The app's start needs the way back alone.
  authorise: async (config) => (await import('./authorise')).authoriseIn(openSession, returningHere(config)),
  obtainTokens: async (config, isWanted) =>
    (await import('./authorise')).obtainTokensIn(openSession, returningHere(config), isWanted),
  close: () => popUp?.close(),
};
