import { type Permission as AndroidPermission, PermissionsAndroid } from 'react-native';

import type { Permission, PermissionOutcome, Permissions } from './types';

export type { Permission, PermissionOutcome, Permissions } from './types';

const ANDROID_NAMES: Partial<Record<Permission, AndroidPermission>> = {
  camera: 'android.permission.CAMERA',
  notifications: 'android.permission.POST_NOTIFICATIONS',
  readImages: 'android.permission.READ_MEDIA_IMAGES',
  readStorage: 'android.permission.READ_EXTERNAL_STORAGE',
  writeStorage: 'android.permission.WRITE_EXTERNAL_STORAGE',
};

const OUTCOMES = { granted: 'granted', denied: 'denied', never_ask_again: 'blocked' } as const;

export const permissions: Permissions = {
  async ask(permission): Promise<PermissionOutcome> {
    const name = ANDROID_NAMES[permission];
    return name ? OUTCOMES[await PermissionsAndroid.request(name)] : 'unavailable';
  },
};
