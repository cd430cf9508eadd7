import { isAndroid } from '@/platform/device';
import { type Fix, location } from '@/platform/location';
import { type Permission, permissions } from '@/platform/permissions';
import { logger } from '@/services/logger';

import type { Coordinate } from './model';

export const LOC_WHEN_USE_PERMISSION: Permission = 'locationInUse';
/** On Android the run's notification keeps the app "in use". */
export const LOC_ALWAYS_PERMISSION: Permission = isAndroid() ? 'locationInUse' : 'locationAlways';
export const MOTION_PERMISSION: Permission = 'motion';

/** A rough position tells where the runner is. No run can be measured with it. */
type Precision = 'exact' | 'rough';

async function isGranted(permission: Permission, precision: Precision) {
  const outcome = await permissions.check(permission);
  return outcome === 'granted' || (precision === 'rough' && outcome === 'limited');
}

export const checkLocationPermissions = async (precision: Precision = 'exact'): Promise<boolean> =>
  (await isGranted(LOC_WHEN_USE_PERMISSION, precision)) || isGranted(LOC_ALWAYS_PERMISSION, precision);

/** Whether a recorder may open without the permission screen. Fails when the phone's check does. */
export async function checkGeolocationPermissions(): Promise<boolean> {
  const motion = await permissions.check(MOTION_PERMISSION);
  return (await checkLocationPermissions()) && (motion === 'granted' || motion === 'unavailable');
}

export async function requestLocationPermissions(precision?: Precision): Promise<boolean> {
  try {
    if (await checkLocationPermissions(precision)) return true;
    await permissions.ask(LOC_WHEN_USE_PERMISSION);
    // Phones answer a rough position like a refusal.
    return await checkLocationPermissions(precision);
  } catch {
    return false;
  }
}

export async function androidTurnOnLocation(): Promise<void> {
  try {
    await location.switchOn();
  } catch {
    logger.info('Android location enable denied');
  }
}

/** One fresh fix, or null. The source only names the log line: one receiver serves both. */
export async function getCurrentFix(source: 'background' | 'community'): Promise<Fix | null> {
  try {
    const fix = await location.current();
    if (!fix) throw new Error('No location found');
    return fix;
  } catch (error) {
    logger.warn(`Error getting current location (${source})`, error);
    return null;
  }
}

const toHundredth = (degrees: number) => Math.round(degrees * 100) / 100;

/** A position to about a kilometre: it tells the weather and the town, but not the door. */
export const toRoughPlace = ({ latitude, longitude }: Coordinate): Coordinate => ({
  latitude: toHundredth(latitude),
  longitude: toHundredth(longitude),
});

export async function getRoughPlace(): Promise<Coordinate | null> {
  const fix = await getCurrentFix('background');
  return fix && toRoughPlace(fix);
}
