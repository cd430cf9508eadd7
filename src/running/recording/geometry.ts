import { isAndroid } from '@/platform/device';

import type { Coordinate } from './model';

export const EARTH_RADIUS = 6_371_008.8;
export const RADIANS = Math.PI / 180;
const STANDARD_GRAVITY = 9.80665;

/** Along the great circle; 0 when either place is unknown. */
export function getMetersBetweenCoordinates(
  from: Coordinate | null | undefined,
  to: Coordinate | null | undefined,
): number {
  if (!from || !to) return 0;
  const north = Math.sin(((to.latitude - from.latitude) * RADIANS) / 2);
  const east = Math.sin(((to.longitude - from.longitude) * RADIANS) / 2);
  const haversine = north ** 2 + Math.cos(from.latitude * RADIANS) * Math.cos(to.latitude * RADIANS) * east ** 2;
  return 2 * EARTH_RADIUS * Math.asin(Math.min(1, Math.sqrt(haversine)));
}

/** In g, without gravity: about 0 for a phone at rest. Android's sensor counts in m/s², that of iOS in g. */
export function calculateAccelerationMagnitude(x: number, y: number, z: number): number {
  return Math.hypot(x, y, z) / (isAndroid() ? STANDARD_GRAVITY : 1) - 1;
}

/** In g per second, between the last two samples. */
export function calculateJerk(accelerations: readonly number[], times: readonly number[]): number {
  if (accelerations.length < 2 || times.length < 2) return 0;
  const change = accelerations.at(-1)! - accelerations.at(-2)!;
  const seconds = (times.at(-1)! - times.at(-2)!) / 1000;
  return change && seconds ? change / seconds : 0;
}
