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

/** A workout in the store, with as much as a list of them tells. */
export interface ListedHealthWorkout {
  id: string;
  start: number;
  end: number;
  isRun: boolean;
  /** Bundle id of the app that saved it. */
  source: string;
}

export interface HealthSpan {
  start: number;
  end: number;
}

export interface RecordedHealthWorkout extends HealthSpan {
  id: string;
  source: string;
  /** Kilocalories. */
  energy?: number;
  metadata: { HKWorkoutBrandName?: unknown; HKIndoorWorkout?: unknown; HKTimeZone?: unknown };
  deviceName?: string;
  /** `duration` in seconds. */
  activities?: readonly (Partial<HealthSpan> & { id: string; duration?: number })[];
  events?: readonly (Partial<HealthSpan> & { type: number })[];
  /** A workout can have several. */
  routes(): Promise<
    readonly (readonly Pick<HealthRoutePoint, 'timestamp' | 'latitude' | 'longitude' | 'altitude'>[])[]
  >;
}

/** In metres, metres per second, beats per minute, watts, steps, centimetres of oscillation, milliseconds on the ground. */
export interface HealthSample extends HealthSpan {
  value: number;
  /** Watch and phone both count a run that they are on. */
  source: string;
}

export type SampledHealthData = Exclude<WritableHealthDataType, 'workout' | 'workoutRoute' | 'activeEnergyBurned'>;

/** Apple's store of health data, which watches and other apps save workouts to. */
export interface HealthStore {
  isAvailable(): Promise<boolean>;
  /** From now on the system wakes the app as soon as a workout is saved. */
  deliverWorkouts(): Promise<void>;
  requestStatus(access: HealthAccess): Promise<HealthRequestStatus>;
  /** Shows the system's sheet for the kinds that the runner hasn't been asked about. */
  ask(access: HealthAccess): Promise<void>;
  /** Hears that workouts were added or deleted; also once after it begins to listen. */
  onWorkouts(listener: () => void): () => void;
  /**
   * The next ones after an anchor, or from a moment on, and the anchor behind them. Like all that reads, it fails while
   * the phone is locked, and finds nothing that the runner doesn't let the app see.
   */
  workoutsSince(place: { anchor: string } | { start: number }): Promise<{
    workouts: ListedHealthWorkout[];
    anchor: string;
  }>;
  readWorkout(id: string): Promise<RecordedHealthWorkout | null>;
  samples(type: SampledHealthData, span: HealthSpan): Promise<HealthSample[]>;
  /** Fails with "Not authorized" when the runner has refused. */
  saveWorkout(workout: HealthWorkout): Promise<SavedHealthWorkout | null>;
}
