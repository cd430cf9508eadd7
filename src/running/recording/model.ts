import type { ActivityType, DurationType, Intensity, RecordType, SpeedDesc } from '@/api/enums';

import type { PlannedWorkoutMetadata, RecordedInstantMetadata } from './metadata';

// A record is stored and uploaded as it stands here, so these names and units are a wire format.
// Times are ms since the epoch, durations ms, distances and elevations metres, speeds m/s.

export const ActivityStatus = {
  WAITING_START: 'waiting',
  WAITING_COUNTDOWN: 'countdown',
  ACTIVE: 'active',
  PAUSED: 'paused',
  /** Stopped, and waiting to be saved or discarded. */
  FINISHED: 'finished',
  INACTIVE: 'inactive',
} as const;
export type ActivityStatus = (typeof ActivityStatus)[keyof typeof ActivityStatus];

export const WaypointType = {
  START: 'start',
  END: 'end',
  PAUSE: 'pause',
  AUTO_PAUSE: 'auto-pause',
  RESUME: 'resume',
  AUTO_RESUME: 'auto-resume',
  /** Computed: where a distance lap was complete, somewhere between two fixes. */
  LAP_END: 'lap-end',
} as const;
export type WaypointType = (typeof WaypointType)[keyof typeof WaypointType];

export const PendingActivityStatus = {
  NOT_STARTED: 'not_started',
  STARTED: 'started',
  SUCCESS: 'success',
  FAILURE: 'failure',
} as const;
export type PendingActivityStatus = (typeof PendingActivityStatus)[keyof typeof PendingActivityStatus];

export const RecordOption = { OUTDOOR: 'OUTDOOR', INDOOR: 'INDOOR' } as const;
export type RecordOption = (typeof RecordOption)[keyof typeof RecordOption];

export const ActivityEventType = { PAUSE: 0, RESUME: 1 } as const;
export type ActivityEventType = (typeof ActivityEventType)[keyof typeof ActivityEventType];

export type ActivityEvent = [timestamp: number, type: ActivityEventType];

export interface Coordinate {
  latitude: number;
  longitude: number;
}

/** What the samples of both recorders have. */
export interface ActivitySample extends Coordinate {
  timestamp: number;
  movingTime: number;
  /** From the start of the run. */
  distance: number;
  speed: number;
  elevation: number;
}

export interface Waypoint extends ActivitySample {
  stepIndex: number;
  /** How many laps were complete before it. */
  lapIndex: number;
  /** The fix's own speed; `speed` is smoothed. */
  rawSpeed?: number;
  accuracy: number;
  elevationAccuracy?: number;
  type?: WaypointType;
}

/** Its position is 0, 0. */
export interface TreadmillWaypoint extends ActivitySample {
  power: number;
  heartRate: number;
}

export interface ActivityLap {
  startTimestamp: number;
  startCoordinate: Coordinate;
  endCoordinate: Coordinate;
  distance: number;
  movingTime: number;
  totalTime: number;
  averageSpeed: number;
  maxSpeed?: number;
  maxElevation?: number;
  minElevation?: number;
  /** Of the step that the lap covered. */
  lapIntensity?: Intensity;
  lapDurationType?: DurationType;
  lapSpeedDesc?: SpeedDesc;
}

/** The outdoor lap in progress, as of its last waypoint. */
export interface ActiveLapDetails {
  lapStartWaypoint: Waypoint;
  movingTime: number;
  totalTime: number;
  maxSpeed: number;
  maxElevation: number;
  minElevation: number;
}

export interface RecordedActivitySummary {
  startTimestamp: number;
  /** Absent on a treadmill when the phone never knew where it was. */
  startCoordinate?: Coordinate;
  endCoordinate: Coordinate;
  movingTime: number;
  totalTime: number;
  distance: number;
  averageSpeed: number;
  maxSpeed: number;
  maxElevation: number;
  minElevation: number;
}

export type RecordedActivityType = Extract<ActivityType, 'RUN' | 'INDOOR_RUN'>;

export interface RecordedActivity {
  id: string;
  /** Absent for a day without a title, until the run is saved. */
  name?: string;
  description: string;
  privateNote: string;
  address: string;
  type: RecordedActivityType;
  recordType: RecordType;
  deviceName: string;
  externalId: string;
  /** The planned or instant day that the run completes; empty for a free run. */
  workoutId: string;
  /** Positive east of Greenwich. */
  tzOffset: number;
  plannedWorkoutMetadata?: PlannedWorkoutMetadata | null;
  instantWorkoutMetadata?: RecordedInstantMetadata;
  summary: RecordedActivitySummary;
  waypoints: Waypoint[] | TreadmillWaypoint[];
  laps: ActivityLap[];
  events: ActivityEvent[];
  logs: string[];
  appVersion: string;
  /** -1 where it isn't known. */
  batteryLevel: { start: number; end: number };
  /** Which source of locations recorded it. */
  gpsVersion: 'v1' | 'v2';
  averageGpsAccuracy?: number;
  syncStrava?: boolean;
}

/** How the upload of the run saved last stands. */
export interface PendingActivity {
  status: PendingActivityStatus;
  activityId: string;
  workoutId: string;
}
