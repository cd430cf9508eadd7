import { AndroidHaptics, performAndroidHapticsAsync } from 'expo-haptics';

import type { HapticKind, Haptics } from './types';
import { vibrate } from './vibrate';

export type { HapticKind, Haptics } from './types';

/** These effects follow the system's setting for touch feedback and become a vibration on simple motors. */
const EFFECTS: Record<HapticKind, AndroidHaptics> = {
  light: AndroidHaptics.Keyboard_Tap,
  medium: AndroidHaptics.Virtual_Key,
  heavy: AndroidHaptics.Confirm,
  selection: AndroidHaptics.Clock_Tick,
  longPress: AndroidHaptics.Long_Press,
};

export const haptics: Haptics = {
  play: (kind) => performAndroidHapticsAsync(EFFECTS[kind]),
  vibrate,
};
