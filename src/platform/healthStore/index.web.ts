import { isIOS } from '../device';
import { recordCall, simulatedDevice, type SimulatedState, simulateState } from '../simulator';
import type { HealthAccess, HealthStore } from './types';

export type * from './types';

interface HealthState {
  /** What the runner has been asked about, as "read workout" or "write workout". */
  asked: string[];
  /** What the runner answers. */
  allowsWriting: boolean;
  savedWorkouts: number;
}

declare module '../simulator' {
  interface SimulatedDevice {
    healthStore: SimulatedState<HealthState>;
  }
}

const state = simulateState<HealthState>('health-store', { asked: [], allowsWriting: true, savedWorkouts: 0 });

const unasked = ({ read, write }: HealthAccess) =>
  [...read.map((type) => `read ${type}`), ...write.map((type) => `write ${type}`)].filter(
    (question) => !state.get().asked.includes(question),
  );

export const healthStore: HealthStore = {
  isAvailable: async () => isIOS(),
  deliverWorkouts: () => recordCall('healthStore', 'deliverWorkouts'),
  async requestStatus(access) {
    if (!isIOS()) return 'unknown';
    return unasked(access).length ? 'shouldRequest' : 'unnecessary';
  },
  async ask(access) {
    await recordCall('healthStore', 'ask', access);
    state.set({ asked: [...state.get().asked, ...unasked(access)] });
  },
  async saveWorkout(workout) {
    const { asked, allowsWriting, savedWorkouts } = state.get();
    if (!allowsWriting || !asked.includes('write workout')) throw new Error('Not authorized');
    await recordCall('healthStore', 'saveWorkout', workout);
    state.set({ savedWorkouts: savedWorkouts + 1 });
    const id = `health-workout-${savedWorkouts + 1}`;
    return { id, saveRoute: (points) => recordCall('healthStore', 'saveRoute', id, points) };
  },
};

simulatedDevice.healthStore = state;
