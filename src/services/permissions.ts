import { device, isAndroid, isIOS } from '@/platform/device';
import { notifications } from '@/platform/notifications';
import { type Permission, permissions } from '@/platform/permissions';

import { logger } from './logger';

/** Called when only the device's settings can still allow it. */
type OnBlocked = () => void;

async function isAllowed(permission: Permission | null, onBlocked?: OnBlocked): Promise<boolean> {
  if (!permission) return true;
  try {
    const outcome = await permissions.ask(permission);
    if (outcome === 'blocked') {
      logger.info(`${device.platform} permissions blocked`);
      onBlocked?.();
    }
    return outcome === 'granted' || outcome === 'limited';
  } catch (error) {
    logger.error(`${device.platform} permissions request failed`, error);
    return false;
  }
}

/** iOS asks for the whole photo library. */
function photoPermission(onAndroid: Permission | null): Permission | null {
  if (isIOS()) return 'photoLibrary';
  return isAndroid() ? onAndroid : null;
}

/** From Android 13 on, the system's own picker hands out what the runner chooses, and needs no permission. */
export const appRequestGalleryPermissions = (onBlocked?: OnBlocked): Promise<boolean> =>
  isAllowed(photoPermission(device.apiLevel <= 32 ? 'readStorage' : null), onBlocked);

export const appRequestSaveToDevicePermissions = (onBlocked?: OnBlocked): Promise<boolean> =>
  isAllowed(photoPermission(device.apiLevel <= 28 ? 'writeStorage' : null), onBlocked);

export const appRequestCameraPermissions = (onBlocked?: OnBlocked): Promise<boolean> =>
  isAllowed(isIOS() || isAndroid() ? 'camera' : null, onBlocked);

/** Older Androids allow them without asking. */
export const requestAndroidNotificationPermissions = (): Promise<boolean> =>
  isAllowed(isAndroid() && device.apiLevel >= 33 ? 'notifications' : null);

/** Where the runner allows what the system no longer asks for. Never fails. */
export async function openNotificationSettings(): Promise<void> {
  try {
    await notifications.openSettings();
  } catch (error) {
    logger.info('unable to open device specific notification settings', error);
    await permissions.openSettings().catch((failure: unknown) => logger.info('The settings stay closed', failure));
  }
}
