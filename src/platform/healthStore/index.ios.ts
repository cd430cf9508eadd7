import {
  enableBackgroundDelivery,
  isHealthDataAvailableAsync,
  UpdateFrequency,
  WorkoutTypeIdentifier,
} from '@kingstinct/react-native-healthkit';

import type { HealthStore } from './types';

export type { HealthStore } from './types';

export const healthStore: HealthStore = {
  isAvailable: isHealthDataAvailableAsync,
  async deliverWorkouts() {
    await enableBackgroundDelivery(WorkoutTypeIdentifier, UpdateFrequency.immediate);
  },
};
