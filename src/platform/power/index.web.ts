import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { Power } from './types';

export type { Power } from './types';

interface PowerState {
  batteryLevel: number;
  isLowPowerMode: boolean;
  isExemptFromSaving: boolean;
}

declare module '../simulator' {
  interface SimulatedDevice {
    power: SimulatedState<PowerState>;
  }
}

const state = simulateState<PowerState>('power', {
  batteryLevel: 0.85,
  isLowPowerMode: false,
  isExemptFromSaving: true,
});

async function ask(fact: 'isLowPowerMode' | 'isExemptFromSaving') {
  await recordCall('power', fact);
  return state.get()[fact];
}

export const power: Power = {
  batteryLevel: () => state.get().batteryLevel,
  isLowPowerMode: () => ask('isLowPowerMode'),
  isExemptFromSaving: () => ask('isExemptFromSaving'),
};

simulatedDevice.power = state;
