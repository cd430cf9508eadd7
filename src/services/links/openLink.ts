import { system } from '@/platform/system';

import { logger } from '../logger';

/** The part that may be logged: a query can carry a token or an address. */
export const withoutQuery = (url: string): string => url.split('?', 1)[0]!;

/** Opens an address in whatever app the system gives it to, else the fallback. Never fails towards its caller. */
export async function openLink(url: string, fallback?: string): Promise<void> {
  try {
    const target = (await system.canOpen(url)) || !fallback ? url : fallback;
    logger.info(`Opening ${withoutQuery(target)}`);
    await system.open(target);
  } catch {
    if (fallback) await openFallback(fallback);
  }
}

async function openFallback(fallback: string) {
  try {
    logger.info(`Opening the fallback ${withoutQuery(fallback)}`);
    await system.open(fallback);
  } catch (error) {
    logger.info(`Opening the fallback ${withoutQuery(fallback)} failed`, error);
  }
}
