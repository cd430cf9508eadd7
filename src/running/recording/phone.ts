import { clock } from '@/platform/clock';
import { device, isAndroid, isIOS } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { power } from '@/platform/power';
import { openLink } from '@/services/links/openLink';
import { logger } from '@/services/logger';
import { getNumberFromMkkvStorage, setNumberToMkkvStorage } from '@/services/store';
import { ONE_HOUR_MS, ONE_MIN_MS } from '@/text/time';

export const getDeviceName = (): string => `${device.maker} ${device.model}`;

/** From 0 to 1; -1 when the phone doesn't tell. */
export const getBatteryLevel = (): number => power.batteryLevel();

export const getActivityAppVersion = (): string => `v${device.version} (${device.buildNumber})`;

/** In ms, positive east of Greenwich. */
export const getTZOffset = (date: Date): number => 0 - date.getTimezoneOffset() * ONE_MIN_MS;

/** Such phones are known to lose their position during a run. */
export function checkIsOldAndroidDevice(): boolean {
  if (!isAndroid()) return false;
  try {
    const hasLittleMemory = !!device.totalMemory && device.totalMemory < 1e9;
    return parseFloat(device.systemVersion) < 9 || device.apiLevel < 29 || hasLittleMemory;
  } catch (error) {
    logger.error('Error checking if device is old android', error);
    return false;
  }
}

/** Whether to warn that the phone may save battery at the run's cost. Who has just seen the settings isn't told again. */
export async function isBatteryOptimizationOn(): Promise<boolean> {
  try {
    if (!isAndroid()) return await power.isLowPowerMode();
    if (await power.isExemptFromSaving()) return false;
    const shownAt = getNumberFromMkkvStorage('BATTERY_SETTINGS_SHOWN_AT');
    return shownAt === undefined || clock.now() - shownAt > ONE_HOUR_MS;
  } catch (error) {
    logger.warn('Could not tell whether the phone saves battery', error);
    return false;
  }
}

export function openBatteryOptimizationSettings(): void {
  if (isIOS()) return void openLink('App-prefs:BATTERY_USAGE', 'App-prefs:');
  setNumberToMkkvStorage('BATTERY_SETTINGS_SHOWN_AT', clock.now());
  permissions.openSettings().catch((error: unknown) => logger.warn('Could not open the settings', error));
}
