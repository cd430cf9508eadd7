import type { HealthStore } from './types';

export type { HealthStore } from './types';

export const healthStore: HealthStore = {
  isAvailable: async () => false,
  async deliverWorkouts() {},
};
