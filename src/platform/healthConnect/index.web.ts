import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { HealthConnect, HealthConnectAvailability } from './types';

export type * from './types';

interface HealthConnectState {
  availability: HealthConnectAvailability;
  canStart: boolean;
  /** The record types that the runner ticks when asked. */
  allows: 'all' | 'some' | 'none';
  /** Those that the app may read now. */
  readable: string[];
}

declare module '../simulator' {
  interface SimulatedDevice {
    healthConnect: SimulatedState<HealthConnectState>;
  }
}

const state = simulateState<HealthConnectState>('health-connect', {
  availability: 'available',
  canStart: true,
  allows: 'all',
  readable: [],
});

export const healthConnect: HealthConnect = {
  availability: async () => state.get().availability,
  start: async () => state.get().canStart,
  granted: async () => state.get().readable.map((recordType) => ({ recordType, accessType: 'read' })),
  async ask(permissions) {
    await recordCall('healthConnect', 'ask', permissions);
    const types = permissions.map(({ recordType }) => recordType);
    state.set({ readable: types.slice(0, { all: types.length, some: 3, none: 0 }[state.get().allows]) });
  },
  async revoke() {
    await recordCall('healthConnect', 'revoke');
    state.set({ readable: [] });
  },
};

simulatedDevice.healthConnect = state;
