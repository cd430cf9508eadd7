import { simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { CompanionWatch } from './types';

export type { CompanionWatch } from './types';

interface WatchState {
  isPaired: boolean;
  isAppInstalled: boolean;
}

declare module '../simulator' {
  interface SimulatedDevice {
    watch: SimulatedState<WatchState>;
  }
}

const state = simulateState<WatchState>('watch', { isPaired: false, isAppInstalled: false });

export const watch: CompanionWatch = {
  isPaired: async () => state.get().isPaired,
  isAppInstalled: async () => state.get().isAppInstalled,
};

simulatedDevice.watch = state;
