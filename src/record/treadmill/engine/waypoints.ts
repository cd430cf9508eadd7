import { DurationType } from '@/api/enums';
import type { TreadmillWaypoint } from '@/running/recording/model';

import type { TreadmillReport } from '../../ble/treadmillData';
import { treadmillSpeedToMPS } from './units';

/** Where a run stood at one moment. */
export type Sample = Pick<TreadmillWaypoint, 'distance' | 'movingTime' | 'timestamp'>;

/** What the next sample follows from. */
export type SampleBefore = Pick<TreadmillWaypoint, 'distance' | 'movingTime' | 'speed'>;

export const calculateTimeDelta = (from: number, to: number, speed: number): number =>
  speed > 0 ? ((to - from) / speed) * 1000 : 0;

export const calculateDistanceDelta = (from: number, to: number, speed: number): number =>
  speed > 0 ? ((to - from) / 1000) * speed : 0;

export function calculateWaypointSpeed(
  previous: number,
  fromDistance: number,
  toDistance: number,
  fromTime: number,
  toTime: number,
): number {
  const [way, seconds] = [toDistance - fromDistance, (toTime - fromTime) / 1000];
  return way > 0 && seconds > 0 ? way / seconds : previous;
}

export const createWaypoint = (
  speed: number,
  distance: number,
  movingTime: number,
  data: TreadmillReport,
  timestamp: number,
): TreadmillWaypoint => ({
  distance,
  movingTime: Math.round(movingTime),
  speed,
  power: data.powerOutput ?? 0,
  elevation: data.positiveElevationGain ?? 0,
  heartRate: data.heartRate ?? 0,
  timestamp,
  latitude: 0,
  longitude: 0,
});

interface WaypointSource {
  stepDurationType: DurationType | null | undefined;
  prevWaypoint: SampleBefore | null | undefined;
  treadmillData: TreadmillReport;
  movingTime: number;
  totalDistance: number;
  timestamp: number;
}

/** The counter that ends the step is trusted, and the other follows from the speed. None until both have moved on. */
export function generateWaypoint(source: WaypointSource): TreadmillWaypoint | null {
  const { stepDurationType, treadmillData: data, movingTime: time, totalDistance: distance, timestamp } = source;
  const before = source.prevWaypoint ?? { distance: 0, movingTime: 0, speed: 0 };
  if (before.distance && distance === before.distance) return null;
  if (before.movingTime && time === before.movingTime) return null;

  const speed = treadmillSpeedToMPS(data.speed ?? 0);
  if (stepDurationType === DurationType.Distance) {
    const needed = before.movingTime + calculateTimeDelta(before.distance, distance, speed);
    // A belt that has all but stopped would have needed minutes for the last metres.
    return createWaypoint(speed, distance, Math.min(needed, Math.max(before.movingTime, time)), data, timestamp);
  }
  if (stepDurationType === DurationType.Time) {
    const covered = before.distance + calculateDistanceDelta(before.movingTime, time, speed);
    return createWaypoint(speed, covered, time, data, timestamp);
  }
  const measured = calculateWaypointSpeed(before.speed, before.distance, distance, before.movingTime, time);
  return createWaypoint(measured, distance, time, data, timestamp);
}

/** Without those that fall back behind an earlier one. */
export function filterSmartWaypoints<Point extends Sample>(waypoints: readonly Point[]): Point[] {
  let kept = { distance: 0, timestamp: 0 };
  return waypoints.filter((waypoint) => {
    if (waypoint.distance < kept.distance || waypoint.timestamp < kept.timestamp) return false;
    kept = waypoint;
    return true;
  });
}

/** A machine's heart rate is never saved. */
export const processFinalWaypoints = (waypoints: readonly TreadmillWaypoint[]): TreadmillWaypoint[] =>
  waypoints.map((waypoint) => ({ ...waypoint, heartRate: 0 }));
