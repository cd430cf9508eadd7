import { type Fix, location, type TrackingOptions } from '@/platform/location';
import { getMetersBetweenCoordinates } from '@/running/recording/geometry';
import { logger } from '@/services/logger';

/** The background service: iOS always, and Android unless a gate chooses the plain watch. */
export const serviceConfig: TrackingOptions = { interval: 1000, distanceFilter: 5 };

/** The plain watch. */
export const communityConfig: TrackingOptions = { interval: 4000, distanceFilter: 5 };

/** Metres per second. */
const FASTEST_SPEED = 20;
/** Metres. Rougher fixes never count, and say nothing about where the next should be. */
const ROUGHEST_ACCURACY = 30;

export async function initBackgroundGeolocation(): Promise<void> {
  try {
    await location.ready(serviceConfig);
    logger.info('ROD: background location is ready');
  } catch (error) {
    logger.error('ROD: background location failed to get ready', error);
  }
}

export const initCommunityGeolocation = (): void => location.preferSystemProvider();

/** No runner covers this way in this time. */
export const isTooFast = (metres: number, ms: number): boolean => metres > FASTEST_SPEED * Math.max(1, ms / 1000);

const isJump = (from: Fix, to: Fix) => isTooFast(getMetersBetweenCoordinates(from, to), to.time - from.time);

/**
 * Whether a runner can have got to this fix. One that bears out the fix before it passes too: then the runner has really
 * been carried there, or the earlier position was the wrong one.
 */
export function createJumpFilter(): (fix: Fix) => boolean {
  let passed: Fix | undefined;
  let previous: Fix | undefined;
  return (fix) => {
    if (!fix.accuracy || fix.accuracy > ROUGHEST_ACCURACY) return true;
    const passes = !passed || !previous || !isJump(passed, fix) || !isJump(previous, fix);
    previous = fix;
    if (passes) passed = fix;
    return passes;
  };
}
