import { AndroidHaptics, performAndroidHapticsAsync } from 'expo-haptics';

import { device } from '../device';
import type { HapticKind, Haptics } from './types';
import { vibrate } from './vibrate';

export type { HapticKind, Haptics } from './types';

const ANDROID_11 = 30;

/** These effects follow the system's setting for touch feedback and become a vibration on simple motors. */
const EFFECTS: Record<HapticKind, AndroidHaptics> = {
  light: AndroidHaptics.Keyboard_Tap,
  medium: AndroidHaptics.Virtual_Key,
  heavy: device.apiLevel >= ANDROID_11 ? AndroidHaptics.Confirm : AndroidHaptics.Long_Press,
  selection: AndroidHaptics.Clock_Tick,
  longPress: AndroidHaptics.Long_Press,
};

export const haptics: Haptics = {
  play: (kind) => performAndroidHapticsAsync(EFFECTS[kind]),
  vibrate,
};
