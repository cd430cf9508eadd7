import type { HealthStore } from './types';

export type * from './types';

export const healthStore: HealthStore = {
  isAvailable: async () => false,
  async deliverWorkouts() {},
  requestStatus: async () => 'unknown',
  async ask() {},
  onWorkouts: () => () => {},
  workoutsSince: async () => ({ workouts: [], anchor: '' }),
  readWorkout: async () => null,
  samples: async () => [],
  saveWorkout: async () => null,
};
