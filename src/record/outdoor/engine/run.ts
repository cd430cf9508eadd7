import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { ActiveLapDetails, Coordinate, Waypoint } from '@/running/recording/model';

import type { Progress, Recording } from '../../engine/recording';

export type MarkKind = 'pause' | 'autoPause' | 'resume' | 'autoResume' | 'lapManual';

/** Something that has happened, and waits for a fix to tell where. */
export interface Mark {
  kind: MarkKind;
  time: number;
}

export const marksLap = (mark?: Mark): boolean => mark?.kind === 'lapManual';

export interface RunProgress extends Progress {
  activeLapDetails?: ActiveLapDetails;
  /** The lap's moving time when the countdown after an open step began. */
  openStepCountdownStart?: number;
  /** One at a time, and always of the lap in progress: whatever comes next settles it first. */
  mark?: Mark;
  /** Until a fix comes: the way to it was covered in a pause that counts with none of it. */
  skipsWay?: boolean;
  /** From this index on, the waypoints only repeat the last fix. The next fix may still change their distances. */
  repeatsFrom?: number;
  isManuallyPaused?: boolean;
  isAutoPaused?: boolean;
}

export interface Run extends RunProgress, Recording {
  /** Of the lock screen and the notification. */
  unit: UnitOfMeasurementV2;
  /** Grows in place: a day's run has tens of thousands. */
  waypoints: Waypoint[];
}

/** A pause that ends when the runner moves on. */
export const resumesByItself = ({ isAutoPaused, isManuallyPaused }: RunProgress): boolean =>
  !!isAutoPaused && !isManuallyPaused;

export const isFreeRun = (run: Run): boolean => !run.flatSteps.length && !run.activity.workoutId;

export const allStepsComplete = (run: Run): boolean =>
  run.flatSteps.length > 0 && run.laps.length >= run.flatSteps.length;

export const distanceOf = (run: Run): number => run.waypoints.at(-1)?.distance ?? 0;

export const lapDistanceOf = (run: Run): number =>
  distanceOf(run) - (run.activeLapDetails?.lapStartWaypoint.distance ?? 0);

export const positionOf = (place: Coordinate | undefined): Coordinate => ({
  latitude: place?.latitude ?? 0,
  longitude: place?.longitude ?? 0,
});

/** In m/s. Below this an average only tells how the position wandered. */
const SLOWEST_AVERAGE = 0.2;

export function averageSpeedOf(distance: number, movingTime: number): number {
  const speed = movingTime > 0 ? distance / (movingTime / 1000) : 0;
  return speed > SLOWEST_AVERAGE ? speed : 0;
}
