import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { Location } from 'expo-location/next';
import * as Notifications from 'expo-notifications';
import { Pedometer } from 'expo-sensors';
import { Linking } from 'react-native';

import type { Permission, PermissionOutcome, Permissions } from './types';

export type { Permission, PermissionOutcome, Permissions } from './types';

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
  /** Of a position. */
  accuracy?: string;
}

type Question = () => Promise<Answer>;

/** Notifications that are delivered quietly count as allowed. */
const aboutNotifications =
  (question: () => Promise<Notifications.NotificationPermissionsStatus>): Question =>
  async () => {
    const { granted, canAskAgain, ios } = await question();
    return { granted: granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL, canAskAgain };
  };

const QUESTIONS: Partial<Record<Permission, { check: Question; ask: Question }>> = {
  camera: { check: getCameraPermissionsAsync, ask: requestCameraPermissionsAsync },
  photoLibrary: { check: getMediaLibraryPermissionsAsync, ask: requestMediaLibraryPermissionsAsync },
  locationInUse: { check: Location.getForegroundPermissions, ask: Location.requestForegroundPermissions },
  locationAlways: { check: Location.getBackgroundPermissions, ask: Location.requestBackgroundPermissions },
  notifications: {
    check: aboutNotifications(Notifications.getPermissionsAsync),
    ask: aboutNotifications(Notifications.requestPermissionsAsync),
  },
  // Counting steps needs the same permission, and the same chip.
  motion: { check: Pedometer.getPermissionsAsync, ask: Pedometer.requestPermissionsAsync },
};

async function put(permission: Permission, how: 'check' | 'ask'): Promise<PermissionOutcome> {
  const question = QUESTIONS[permission]?.[how];
  if (!question || (permission === 'motion' && !(await Pedometer.isAvailableAsync()))) return 'unavailable';
  const { granted, canAskAgain, accessPrivileges, accuracy } = await question();
  if (accessPrivileges === 'limited') return 'limited';
  // A rough position is kilometres off. Asking offers the exact one; whoever declines has the settings left.
  if (granted && accuracy === 'reduced') return how === 'ask' ? 'blocked' : 'limited';
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

export const permissions: Permissions = {
  check: (permission) => put(permission, 'check'),
  ask: (permission) => put(permission, 'ask'),
  openSettings: () => Linking.openSettings(),
};
