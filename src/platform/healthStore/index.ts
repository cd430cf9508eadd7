import type { HealthStore } from './types';

export type * from './types';

export const healthStore: HealthStore = {
  isAvailable: async () => false,
  async deliverWorkouts() {},
  requestStatus: async () => 'unknown',
  async ask() {},
  saveWorkout: async () => null,
};
