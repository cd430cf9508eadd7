/** The kinds of data that the store asks the runner about. */
export type HealthDataType =
  | 'heartRate'
  | 'distanceWalkingRunning'
  | 'stepCount'
  | 'runningStrideLength'
  | 'runningGroundContactTime'
  | 'runningVerticalOscillation'
  | 'runningPower'
  | 'runningSpeed'
  | 'activeEnergyBurned'
  | 'activitySummary'
  | 'workout'
  | 'workoutRoute';

export type WritableHealthDataType = Exclude<HealthDataType, 'activitySummary'>;

export interface HealthAccess {
  read: readonly HealthDataType[];
  write: readonly WritableHealthDataType[];
}

/** The store tells whether the runner was asked, never what they answered. */
export type HealthRequestStatus = 'unknown' | 'shouldRequest' | 'unnecessary';

export type HealthWorkoutType = 'running' | 'functionalStrengthTraining' | 'flexibility' | 'pilates';

export interface HealthWorkout {
  type: HealthWorkoutType;
  /** Milliseconds since the epoch. */
  start: number;
  end: number;
  /** Metres. */
  distance?: number;
  metadata?: { HKIndoorWorkout: 0 | 1 };
}

/** What isn't known is -1. */
export interface HealthRoutePoint {
  timestamp: number;
  latitude: number;
  longitude: number;
  altitude: number;
  speed: number;
  course: number;
  horizontalAccuracy: number;
  verticalAccuracy: number;
}

export interface SavedHealthWorkout {
  id: string;
  saveRoute(points: readonly HealthRoutePoint[]): Promise<void>;
}

/** Apple's store of health data, which watches and other apps save workouts to. */
export interface HealthStore {
  isAvailable(): Promise<boolean>;
  /** From now on the system wakes the app as soon as a workout is saved. */
  deliverWorkouts(): Promise<void>;
  requestStatus(access: HealthAccess): Promise<HealthRequestStatus>;
  /** Shows the system's sheet for the kinds that the runner hasn't been asked about. */
  ask(access: HealthAccess): Promise<void>;
  /** Fails with "Not authorized" when the runner has refused. */
  saveWorkout(workout: HealthWorkout): Promise<SavedHealthWorkout | null>;
}
