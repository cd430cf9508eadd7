import type { ActivityLap } from '@/running/recording/model';
import type { FlattenedStep } from '@/running/workout/steps';

import { filterSmartWaypoints, type Sample } from './waypoints';

type Step = FlattenedStep | null | undefined;

const NOWHERE = { latitude: 0, longitude: 0 };

const EMPTY_LAP: ActivityLap = {
  startTimestamp: 0,
  distance: 0,
  movingTime: 0,
  totalTime: 0,
  averageSpeed: 0,
  startCoordinate: NOWHERE,
  endCoordinate: NOWHERE,
};

export const speedOver = (distance: number, time: number): number => (time ? distance / (time / 1000) : 0);

export function generateLapFromWaypoints(waypoints: readonly Sample[], totalTime: number, step: Step): ActivityLap {
  const kept = filterSmartWaypoints(waypoints);
  const [first, last] = [kept[0], kept.at(-1)];
  if (!first || !last) return EMPTY_LAP;
  const distance = last.distance - first.distance;
  const movingTime = Math.min(Math.abs(last.movingTime - first.movingTime), totalTime);
  return generateDumbTreadmillLap(
    first.timestamp,
    movingTime,
    totalTime,
    distance,
    speedOver(distance, movingTime),
    step,
  );
}

export function generateDumbTreadmillLap(
  startTimestamp: number,
  lapMovingTime: number,
  lapTotalTime: number,
  distance: number,
  averageSpeed: number,
  step: Step,
): ActivityLap {
  const movingTime = Math.round(lapMovingTime);
  const totalTime = Math.max(movingTime, lapTotalTime);
  const lap = { ...EMPTY_LAP, startTimestamp, movingTime, totalTime, distance, averageSpeed };
  return step?.intensity ? { ...lap, lapIntensity: step.intensity } : lap;
}

export function generateSummaryDataFromLaps(laps: readonly ActivityLap[]) {
  const sum = (name: 'distance' | 'movingTime' | 'totalTime') => laps.reduce((total, lap) => total + lap[name], 0);
  const [distance, movingTime] = [sum('distance'), sum('movingTime')];
  return {
    movingTime: Math.round(movingTime),
    distance,
    averageSpeed: speedOver(distance, movingTime),
    totalTime: sum('totalTime'),
  };
}
