import { system } from '@/platform/system';

import { logger } from '../logger';

/** The part that may be logged: a query can carry a token or an address. */
export const withoutQuery = (url: string): string => url.split('?', 1)[0]!;

/** A calendar's address is as good as its key, and stands in the path. */
const placeOf = (url: string) => /^[^:]*:(\/\/[^/?#]*)?/.exec(url)?.[0] ?? '';

/** Opens an address in whatever app the system gives it to, else the fallback. Never fails towards its caller. */
export async function openLink(url: string, fallback?: string): Promise<void> {
  try {
    // An iPhone refuses to answer for a kind of address that the app hasn't listed, as a calendar's, but opens it.
    const target = !fallback || (await system.canOpen(url)) ? url : fallback;
    logger.info(`Opening ${placeOf(target)}`);
    await system.open(target);
  } catch {
    if (fallback) await openFallback(fallback);
  }
}

async function openFallback(fallback: string) {
  try {
    logger.info(`Opening the fallback ${placeOf(fallback)}`);
    await system.open(fallback);
  } catch (error) {
    logger.info(`Opening the fallback ${placeOf(fallback)} failed`, error);
  }
}
