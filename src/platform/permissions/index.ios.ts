import { requestCameraPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';

import type { PermissionOutcome, Permissions } from './types';

export type { Permission, PermissionOutcome, Permissions } from './types';

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}

function outcomeOf({ granted, canAskAgain, accessPrivileges }: Answer): PermissionOutcome {
  if (accessPrivileges === 'limited') return 'limited';
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

export const permissions: Permissions = {
  async ask(permission) {
    if (permission === 'camera') return outcomeOf(await requestCameraPermissionsAsync());
    if (permission === 'photoLibrary') return outcomeOf(await requestMediaLibraryPermissionsAsync());
    return 'unavailable';
  },
};
