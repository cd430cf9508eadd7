import { getBatteryLevelAsync, isBatteryOptimizationEnabledAsync, isLowPowerModeEnabledAsync } from 'expo-battery';
import { AppState } from 'react-native';

import type { Power } from './types';

export type { Power } from './types';

const READ_EVERY_MS = 60_000;

// The library answers later only, and Android tells of a change only when the battery runs low.
let level = -1;
const readLevel = () =>
  void getBatteryLevelAsync().then(
    (found) => (level = found),
    () => {},
  );
readLevel();
setInterval(() => AppState.currentState === 'active' && readLevel(), READ_EVERY_MS);
AppState.addEventListener('change', (state) => state === 'active' && readLevel());

export const power: Power = {
  batteryLevel: () => level,
  isLowPowerMode: isLowPowerModeEnabledAsync,
  isExemptFromSaving: async () => !(await isBatteryOptimizationEnabledAsync()),
};
