import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { GPS_ACCURACY } from '@/running/recording/location';
import type { AnyInstantMetadata, PlannedWorkoutMetadata } from '@/running/recording/metadata';
import type { ActivityLap, ActivityStatus, Coordinate, RecordedActivity } from '@/running/recording/model';
import type { FlattenedStep } from '@/running/workout/steps';

import type { ActivityChanges } from '../../engine/life';
import type { LocationLoss } from '../../location/lossWatch';

/** What screens show of the recording. Lists and records keep their identity until they change. */
export interface OutdoorState {
  /** False until it is known whether a run was interrupted, and that run is back. */
  isRestored: boolean;
  activityStatus: ActivityStatus;
  /** Has its lists and its summary once the run is finished. */
  activity: RecordedActivity | null;
  gpsEnabled: boolean;
  /** Found while a run is active. Its distance stands still meanwhile. */
  locationLoss: LocationLoss | null;
  movingTime: number;
  distance: number;
  averageSpeed: number;
  currentSpeed: number;
  lapMovingTime: number;
  lapDistance: number;
  lapAverageSpeed: number;
  /** Without the lap in progress. */
  laps: ActivityLap[];
  flatSteps: FlattenedStep[];
  /** Past the end of `flatSteps` once every step is done. */
  currentStepIndex: number;
  isAutoPaused: boolean;
  lapCompletePercentage: number;
  currentGpsAccuracy: GPS_ACCURACY;
}

export interface WorkoutSetup {
  plannedWorkoutMetadata?: PlannedWorkoutMetadata | null;
  instantWorkoutMetadata?: AnyInstantMetadata | null;
  recordUnit?: UnitOfMeasurementV2 | null;
}

/** A tag names the caller in the run's log. An operation that doesn't suit the status does nothing. */
export interface OutdoorOperations {
  /** Without metadata, a free run. Refused while a recording of either kind is active, paused or finished. */
  setupWorkout(setup: WorkoutSetup): Promise<'ready' | 'refused'>;
  startOnMotion(): Promise<void>;
  cancelStartOnMotion(): void;
  /** The screen counts down, and then calls `start`. */
  startOnTimer(): Promise<void>;
  start(): Promise<void>;
  stop(): Promise<void>;
  stopGeolocationTracking(tag: string): Promise<void>;
  startGeolocationTracking(tag: string): Promise<void>;
  pause(manual?: boolean): void;
  resume(manual?: boolean): Promise<void>;
  lap(): void;
  /** Never fails. The run stays finished only when it could be neither uploaded nor backed up. */
  save(syncStrava: boolean, userId: string | null | undefined): Promise<void>;
  discard(tag: string, stopTracking?: boolean): Promise<void>;
  updateActivity(changes: ActivityChanges): void;
  /** Stands in for the stopwatch's own tick while the app is in the background. */
  updateTimerBackground(): void;
  configureLiveActivity(): Promise<void>;
  refreshLiveActivity(): Promise<void>;
  /** Milliseconds between the stopwatch's own ticks; 0 for none. */
  setTimerInterval(period: number): void;
  rodLog(message: string, detail?: unknown): void;
}

export interface RecordActivityValue extends OutdoorState, OutdoorOperations {
  /** The route so far. Made when it is read, so select it only while a map is seen. */
  readonly coordinates: Coordinate[];
}
