import { withinTime } from '@/platform/patience';

import { logger } from './logger';

/**
 * Runs one step with an outside service. A failure or a service that never answers is logged and goes no further,
 * so neither can hold up what comes after it. Resolves to undefined then.
 */
export async function guarded<T>(name: string, limitMs: number, step: () => Promise<T> | T): Promise<T | undefined> {
  try {
    return await withinTime(limitMs, Promise.resolve(step()));
  } catch (error) {
    logger.error(`${name} failed`, error);
    return undefined;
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
