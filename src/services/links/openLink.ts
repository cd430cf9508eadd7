import { Linking } from 'react-native';

import { logger } from '../logger';

const withoutQuery = (address: string) => address.split('?', 1)[0];

/** Opens an address in whatever app the system gives it to, else the fallback. Never fails towards its caller. */
export async function openLink(url: string, fallback?: string): Promise<void> {
  try {
    const target = !fallback || (await Linking.canOpenURL(url)) ? url : fallback;
    logger.info(`Opening ${withoutQuery(target)}`);
    await Linking.openURL(target);
  } catch {
    if (!fallback) return;
    logger.info(`Opening the fallback ${withoutQuery(fallback)}`);
    await Linking.openURL(fallback).catch((error: unknown) =>
      logger.info(`Opening the fallback ${withoutQuery(fallback)} failed`, error),
    );
  }
}
