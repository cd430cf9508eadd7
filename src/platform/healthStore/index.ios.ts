import {
  ActivitySummaryTypeIdentifier,
  AuthorizationRequestStatus,
  configureBackgroundTypes,
  getRequestStatusForAuthorization,
  isHealthDataAvailableAsync,
  queryQuantitySamples,
  queryWorkoutSamples,
  queryWorkoutSamplesWithAnchor,
  requestAuthorization,
  saveWorkoutSample,
  subscribeToChanges,
  UpdateFrequency,
  WorkoutActivityType,
  WorkoutRouteTypeIdentifier,
  WorkoutTypeIdentifier,
} from '@kingstinct/react-native-healthkit';

import type { HealthAccess, HealthRequestStatus, HealthStore, SampledHealthData } from './types';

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

/** Else each phone would answer in the units that its owner reads. */
const UNITS = {
  heartRate: 'count/min',
  distanceWalkingRunning: 'm',
  stepCount: 'count',
  runningStrideLength: 'm',
  runningGroundContactTime: 'ms',
  runningVerticalOscillation: 'cm',
  runningPower: 'W',
  runningSpeed: 'm/s',
} as const satisfies Record<SampledHealthData, string>;

const BATCH = 50;

const toSpan = ({ startDate, endDate }: { startDate: Date; endDate: Date }) => ({
  start: startDate.getTime(),
  end: endDate.getTime(),
});

const toRequest = ({ read, write }: HealthAccess) => ({
  toRead: read.map((type) => IDENTIFIERS[type]),
  toShare: write.map((type) => IDENTIFIERS[type]),
});

let delivery: Promise<boolean> | undefined;

/**
 * The library then watches from the app's launch on, before any JavaScript runs, and the system lets it work for a
 * while. Only once: asked again, it would forget who listens.
 */
const deliver = () => (delivery ??= configureBackgroundTypes([WorkoutTypeIdentifier], UpdateFrequency.immediate));

export const healthStore: HealthStore = {
  isAvailable: isHealthDataAvailableAsync,
  async deliverWorkouts() {
    await deliver();
  },
  requestStatus: async (access) => STATUSES[await getRequestStatusForAuthorization(toRequest(access))],
  async ask(access) {
    await requestAuthorization(toRequest(access));
  },
  onWorkouts(listener) {
    let isOver = false;
    let stop = () => {};
    const begin = () => {
      if (isOver) return;
      const subscription = subscribeToChanges(WorkoutTypeIdentifier, () => listener());
      stop = () => void subscription.remove();
      listener();
    };
    deliver().then(begin, begin);
    return () => {
      isOver = true;
      stop();
    };
  },
  async workoutsSince(place) {
    const { workouts, newAnchor } = await queryWorkoutSamplesWithAnchor({
      limit: BATCH,
      ...('anchor' in place ? place : { filter: { date: { startDate: new Date(place.start) } } }),
    });
    return {
      anchor: newAnchor,
      workouts: workouts.map((workout) => ({
        id: workout.uuid,
        ...toSpan(workout),
        isRun: workout.workoutActivityType === WorkoutActivityType.running,
        source: workout.sourceRevision.source.bundleIdentifier,
      })),
    };
  },
  async readWorkout(id) {
    const [workout] = await queryWorkoutSamples({ limit: 1, filter: { uuids: [id] } });
    if (!workout) return null;
    const { totalEnergyBurned, metadata, device, activities, events } = workout;
    return {
      id,
      ...toSpan(workout),
      source: workout.sourceRevision.source.bundleIdentifier,
      energy: totalEnergyBurned?.quantity,
      metadata,
      deviceName: device?.name,
      activities: activities?.map((activity) => ({
        ...toSpan(activity),
        id: activity.uuid,
        duration: activity.duration,
      })),
      events: events?.map((event) => ({ ...toSpan(event), type: event.type })),
      async routes() {
        const routes = await workout.getWorkoutRoutes();
        return routes.map(({ locations }) =>
          locations.map(({ date, latitude, longitude, altitude }) => ({
            timestamp: date.getTime(),
            latitude,
            longitude,
            altitude,
          })),
        );
      },
    };
  },
  async samples(type, { start, end }) {
    const found = await queryQuantitySamples(IDENTIFIERS[type], {
      limit: 0,
      unit: UNITS[type],
      ascending: true,
      filter: { date: { startDate: new Date(start), endDate: new Date(end) } },
    });
    return found.map((sample) => ({
      ...toSpan(sample),
      value: sample.quantity,
      source: sample.sourceRevision.source.bundleIdentifier,
    }));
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
