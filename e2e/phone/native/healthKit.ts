import { nitroModule } from '../support/nativeHalf';

const SHOULD_REQUEST = 1;

export const healthKit = nitroModule('CoreModule', {
  isHealthDataAvailableAsync: async () => true,
  getRequestStatusForAuthorization: async () => SHOULD_REQUEST,
  requestAuthorization: async () => true,
  configureBackgroundTypes: async () => true,
  subscribeToObserverQuery: () => 'workouts',
});

export const healthKitWorkouts = nitroModule('WorkoutsModule', {
  queryWorkoutSamplesWithAnchor: async () => ({ workouts: [], deletedSamples: [], newAnchor: 'anchor' }),
  queryWorkoutSamples: async () => [],
  saveWorkoutSample: async () => ({ uuid: 'health-workout', saveWorkoutRoute: async () => true }),
});

export const healthKitQuantities = nitroModule('QuantityTypeModule', { queryQuantitySamples: async () => [] });
