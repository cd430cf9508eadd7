import type { IncomingMessage } from 'node:http';

/** Who may call the backend. */
export interface Access {
  /** The name or address under which a real phone reaches this machine; without it, nothing else does. */
  phoneHost?: string;
  /** The origin of the app while the bundler serves it. */
  app: string;
}

const THIS_MACHINE = ['localhost', '127.0.0.1', '[::1]'];
/** What an Android emulator calls the machine that it runs on. */
const FROM_EMULATOR = '10.0.2.2';
const LOOPBACK = ['127.0.0.1', '::1', '::ffff:127.0.0.1'];

export const listenAddress = ({ phoneHost }: Access) => (phoneHost ? '0.0.0.0' : '127.0.0.1');

export interface Caller {
  /** As the caller wrote it, so that the addresses in an answer work from where they are. */
  url: URL;
  /** On this machine, and no web page but the app: may use the outbox and the levers of development. */
  isDeveloper: boolean;
}

/**
 * Nobody, for a call that must not be answered at all. Any web page can make the developer's browser call this machine:
 * its origin tells it, or, when the page has pointed a name of its own here, that name does.
 */
export function callerOf(
  { headers, socket, url: path }: IncomingMessage,
  { phoneHost, app }: Access,
): Caller | undefined {
  const names = [...THIS_MACHINE, FROM_EMULATOR, phoneHost?.toLowerCase()];
  const url = path?.startsWith('/') ? URL.parse(`http://${headers.host}${path}`) : null;
  if (!url || !names.includes(url.hostname)) return undefined;

  const { origin = url.origin } = headers;
  const isOwnPage = origin === url.origin || origin === app;
  if (!isOwnPage && ![...THIS_MACHINE, phoneHost].includes(URL.parse(origin)?.hostname ?? '')) return undefined;

  const isHere = LOOPBACK.includes(socket.remoteAddress ?? '') && THIS_MACHINE.includes(url.hostname);
  return { url, isDeveloper: isHere && isOwnPage };
}

/** Lets the calling page read the answer, with any of the app's headers: tokens, not cookies, say who is calling. */
export const crossOriginHeaders = ({ headers }: IncomingMessage): Record<string, string> =>
  headers.origin
    ? {
        'Access-Control-Allow-Origin': headers.origin,
        'Access-Control-Allow-Methods': 'GET, POST, DELETE, OPTIONS',
        'Access-Control-Allow-Headers': headers['access-control-request-headers'] ?? '*',
        'Access-Control-Max-Age': '86400',
      }
    : {};
