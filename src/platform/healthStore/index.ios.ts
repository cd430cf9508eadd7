import {
  ActivitySummaryTypeIdentifier,
  AuthorizationRequestStatus,
  enableBackgroundDelivery,
  getRequestStatusForAuthorization,
  isHealthDataAvailableAsync,
  requestAuthorization,
  saveWorkoutSample,
  UpdateFrequency,
  WorkoutActivityType,
  WorkoutRouteTypeIdentifier,
  WorkoutTypeIdentifier,
} from '@kingstinct/react-native-healthkit';

import type { HealthAccess, HealthRequestStatus, HealthStore } from './types';

export type * from './types';

const IDENTIFIERS = {
  heartRate: 'HKQuantityTypeIdentifierHeartRate',
  distanceWalkingRunning: 'HKQuantityTypeIdentifierDistanceWalkingRunning',
  stepCount: 'HKQuantityTypeIdentifierStepCount',
  runningStrideLength: 'HKQuantityTypeIdentifierRunningStrideLength',
  runningGroundContactTime: 'HKQuantityTypeIdentifierRunningGroundContactTime',
  runningVerticalOscillation: 'HKQuantityTypeIdentifierRunningVerticalOscillation',
  runningPower: 'HKQuantityTypeIdentifierRunningPower',
  runningSpeed: 'HKQuantityTypeIdentifierRunningSpeed',
  activeEnergyBurned: 'HKQuantityTypeIdentifierActiveEnergyBurned',
  activitySummary: ActivitySummaryTypeIdentifier,
  workout: WorkoutTypeIdentifier,
  workoutRoute: WorkoutRouteTypeIdentifier,
} as const;

const STATUSES: Record<AuthorizationRequestStatus, HealthRequestStatus> = {
  [AuthorizationRequestStatus.unknown]: 'unknown',
  [AuthorizationRequestStatus.shouldRequest]: 'shouldRequest',
  [AuthorizationRequestStatus.unnecessary]: 'unnecessary',
};

const toRequest = ({ read, write }: HealthAccess) => ({
  toRead: read.map((type) => IDENTIFIERS[type]),
  toShare: write.map((type) => IDENTIFIERS[type]),
});

export const healthStore: HealthStore = {
  isAvailable: isHealthDataAvailableAsync,
  async deliverWorkouts() {
    await enableBackgroundDelivery(WorkoutTypeIdentifier, UpdateFrequency.immediate);
  },
  requestStatus: async (access) => STATUSES[await getRequestStatusForAuthorization(toRequest(access))],
  async ask(access) {
    await requestAuthorization(toRequest(access));
  },
  async saveWorkout({ type, start, end, distance, metadata }) {
    const totals = distance === undefined ? undefined : { distance };
    const saved = await saveWorkoutSample(
      WorkoutActivityType[type],
      [],
      new Date(start),
      new Date(end),
      totals,
      metadata,
    );
    if (!saved?.uuid) return null;
    return {
      id: saved.uuid,
      async saveRoute(points) {
        await saved.saveWorkoutRoute(
          points.map(({ timestamp, ...point }) => ({ ...point, date: new Date(timestamp) })),
        );
      },
    };
  },
};
