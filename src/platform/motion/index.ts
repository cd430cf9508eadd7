import { Accelerometer } from 'expo-sensors';
import { Platform } from 'react-native';

import { type Motion, STANDARD_GRAVITY } from './types';

export type { Motion, MotionSample } from './types';

/** The library gives g and seconds on both systems. */
const UNIT = Platform.OS === 'android' ? STANDARD_GRAVITY : 1;

export const motion: Motion = {
  watch(periodMs, listener, onError) {
    Accelerometer.isAvailableAsync().then(
      (isAvailable) => isAvailable || onError?.(new Error('The phone has no accelerometer')),
      (error: unknown) => onError?.(error),
    );
    Accelerometer.setUpdateInterval(periodMs);
    const subscription = Accelerometer.addListener(({ x, y, z, timestamp }) =>
      listener({ x: x * UNIT, y: y * UNIT, z: z * UNIT, timestamp: timestamp * 1000 }),
    );
    return () => subscription.remove();
  },
};
