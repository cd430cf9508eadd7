import { expoModule } from '../support/nativeHalf';

export const battery = expoModule('ExpoBattery', {
  getBatteryLevelAsync: async () => 0.8,
  isLowPowerModeEnabledAsync: async () => false,
  isBatteryOptimizationEnabledAsync: async () => false,
});
