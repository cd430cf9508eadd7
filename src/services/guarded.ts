import { clock } from '@/platform/clock';

import { logger } from './logger';

/**
 * Runs one step with an outside service. A failure or a service that never answers is logged and goes no further,
 * so neither can hold up what comes after it. Resolves to undefined then.
 */
export async function guarded<T>(name: string, limitMs: number, step: () => Promise<T> | T): Promise<T | undefined> {
  let timer: number | undefined;
  try {
    const limit = new Promise<never>((_, reject) => {
      timer = clock.setTimeout(() => reject(new Error(`Timeout after ${limitMs} ms`)), limitMs);
    });
    return await Promise.race([step(), limit]);
  } catch (error) {
    logger.error(`${name} failed`, error);
    return undefined;
  } finally {
    clock.clearTimeout(timer);
  }
}

/** The same for a step that answers at once. */
export function attempt<T>(name: string, step: () => T): T | undefined {
  try {
    return step();
  } catch (error) {
    logger.error(`${name} failed`, error);
    return undefined;
  }
}
