import { isAndroid } from '@/platform/device';
import { type Fix, location } from '@/platform/location';
import { type Permission, permissions } from '@/platform/permissions';
import { logger } from '@/services/logger';

import { formatLocation, type FormattedLocation } from './location';

export const LOC_WHEN_USE_PERMISSION: Permission = 'locationInUse';
/** On Android the run's notification keeps the app "in use". */
export const LOC_ALWAYS_PERMISSION: Permission = isAndroid() ? 'locationInUse' : 'locationAlways';
export const MOTION_PERMISSION: Permission = 'motion';

const isGranted = async (permission: Permission) => (await permissions.check(permission)) === 'granted';

export const checkLocationPermissions = async (): Promise<boolean> =>
  (await isGranted(LOC_WHEN_USE_PERMISSION)) || isGranted(LOC_ALWAYS_PERMISSION);

/** Whether a recorder may open without the permission screen. Fails when the phone's check does. */
export async function checkGeolocationPermissions(): Promise<boolean> {
  const motion = await permissions.check(MOTION_PERMISSION);
  return (await checkLocationPermissions()) && (motion === 'granted' || motion === 'unavailable');
}

export async function requestLocationPermissions(): Promise<boolean> {
  try {
    return (await checkLocationPermissions()) || (await permissions.ask(LOC_WHEN_USE_PERMISSION)) === 'granted';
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

export async function getCurrentLocation(): Promise<FormattedLocation | null> {
  const fix = await getCurrentFix('background');
  return fix && formatLocation(fix);
}
