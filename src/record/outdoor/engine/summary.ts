import type { Waypoint } from '@/running/recording/model';

const WORST_ELEVATION_ACCURACY = 30;

type Measured = Partial<Pick<Waypoint, 'speed' | 'elevation' | 'elevationAccuracy' | 'accuracy'>>;

/** Only elevations that the phone was sure of count. */
export function calculateSummaryMetrics(waypoints: readonly Measured[]) {
  let maxSpeed = -Infinity;
  let highest = -Infinity;
  let lowest = Infinity;
  for (const { speed, elevation, elevationAccuracy = 0 } of waypoints) {
    if (typeof speed === 'number' && speed > maxSpeed) maxSpeed = speed;
    if (elevation && elevationAccuracy > 0 && elevationAccuracy < WORST_ELEVATION_ACCURACY) {
      highest = Math.max(highest, elevation);
      lowest = Math.min(lowest, elevation);
    }
  }
  const orZero = (extreme: number) => (Number.isFinite(extreme) ? extreme : 0);
  return {
    maxSpeed: orZero(maxSpeed),
    maxElevation: Math.round(orZero(highest)),
    minElevation: Math.round(orZero(lowest)),
  };
}

export function calculateAverageGpsAccuracy(waypoints: readonly Measured[]): number | undefined {
  let sum = 0;
  let count = 0;
  for (const { accuracy } of waypoints) {
    if (!accuracy || accuracy < 0) continue;
    sum += accuracy;
    count++;
  }
  return count ? sum / count : undefined;
}
