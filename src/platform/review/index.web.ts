import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { Review } from './types';

export type { Review } from './types';

declare module '../simulator' {
  interface SimulatedDevice {
    /** Whether the store would ask for a rating. */
    review: SimulatedState<{ isAvailable: boolean }>;
  }
}

const state = simulateState('review', { isAvailable: true });

export const review: Review = {
  isAvailable: async () => state.get().isAvailable,
  ask: () => recordCall('review', 'ask'),
};

simulatedDevice.review = state;
