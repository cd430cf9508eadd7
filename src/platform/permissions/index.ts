import { Location } from 'expo-location/next';
import { AppState, Linking, type Permission as AndroidPermission, PermissionsAndroid } from 'react-native';

import { device } from '../device';
import type { Permission, PermissionOutcome, Permissions } from './types';

export type { Permission, PermissionOutcome, Permissions } from './types';

const ANDROID_10 = 29;
const ANDROID_12 = 31;
const FINE = 'android.permission.ACCESS_FINE_LOCATION';
const COARSE = 'android.permission.ACCESS_COARSE_LOCATION';

const ANDROID_NAMES: Partial<Record<Permission, AndroidPermission>> = {
  camera: 'android.permission.CAMERA',
  locationInUse: FINE,
  motion: device.apiLevel >= ANDROID_10 ? 'android.permission.ACTIVITY_RECOGNITION' : undefined,
  readStorage: 'android.permission.READ_EXTERNAL_STORAGE',
  writeStorage: 'android.permission.WRITE_EXTERNAL_STORAGE',
};

/** Before Android 12 the position is all that it takes, and the other two would be answered as refused. */
const forBluetooth = (): AndroidPermission[] =>
  device.apiLevel >= ANDROID_12
    ? ['android.permission.BLUETOOTH_SCAN', 'android.permission.BLUETOOTH_CONNECT', FINE, COARSE]
    : [FINE, COARSE];

const OUTCOMES = { granted: 'granted', denied: 'denied', never_ask_again: 'blocked' } as const;

async function ask(permission: Permission): Promise<PermissionOutcome> {
  if (permission === 'bluetooth') {
    const answers = Object.values(await PermissionsAndroid.requestMultiple(forBluetooth()));
    return OUTCOMES[answers.find((answer) => answer !== 'granted') ?? 'granted'];
  }
  if (permission === 'notifications') {
    const { granted, canAskAgain } = await Location.requestNotificationPermissions();
    return granted ? 'granted' : canAskAgain ? 'denied' : 'blocked';
  }
  const name = ANDROID_NAMES[permission];
  if (!name) return 'unavailable';
  // Android 12 ignores a request for the exact position that comes without one for the rough.
  if (name === FINE) return OUTCOMES[(await PermissionsAndroid.requestMultiple([FINE, COARSE]))[FINE]];
  return OUTCOMES[await PermissionsAndroid.request(name)];
}

/** A window that closes takes its question with it. None is open once the app is in front again. */
const backInFront = () =>
  new Promise<void>((resolve) => {
    const watch = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      watch.remove();
      resolve();
    });
  });

let lastQuestion: Promise<unknown> = Promise.resolve();

/** Android calls a question off that comes while another is open, and either answer may get lost. */
function inTurn(question: () => Promise<PermissionOutcome>): Promise<PermissionOutcome> {
  const answer = lastQuestion.then(question);
  lastQuestion = lastQuestion.then(() => Promise.race([Promise.allSettled([answer]), backInFront()]));
  return answer;
}

/** Notifications go through a library, which also knows the switch that Android 12 and older have in its place. */
export const permissions: Permissions = {
  async check(permission) {
    if (permission === 'bluetooth') {
      const answers = await Promise.all(forBluetooth().map((name) => PermissionsAndroid.check(name)));
      return answers.every(Boolean) ? 'granted' : 'denied';
    }
    if (permission === 'notifications')
      return (await Location.getNotificationPermissions()).granted ? 'granted' : 'denied';
    const name = ANDROID_NAMES[permission];
    if (!name) return 'unavailable';
    if (await PermissionsAndroid.check(name)) return 'granted';
    return name === FINE && (await PermissionsAndroid.check(COARSE)) ? 'limited' : 'denied';
  },
  ask: (permission) => inTurn(() => ask(permission)),
  openSettings: () => Linking.openSettings(),
};
