import { nitroModule } from '../support/nativeHalf';

const SHOULD_REQUEST = 1;

export const healthKit = nitroModule('CoreModule', {
  isHealthDataAvailableAsync: async () => true,
  getRequestStatusForAuthorization: async () => SHOULD_REQUEST,
  requestAuthorization: async () => true,
});

export const healthKitWorkouts = nitroModule('WorkoutsModule', {
  saveWorkoutSample: async () => ({ uuid: 'health-workout', saveWorkoutRoute: async () => true }),
});
