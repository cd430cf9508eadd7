import { type ActivityLap, type Waypoint, WaypointType } from '@/running/recording/model';

import { averageSpeedOf, positionOf, type Run } from './run';
import { SPEED_WINDOW_MS } from './speedWindow';
import type { Stopwatch } from './stopwatch';

interface LapEnd {
  /** Nothing while the run has had no fix. */
  end: Waypoint | undefined;
  distance: number;
  lapMovingTime: number;
  lapTotalTime: number;
}

/** The lap in progress as it would be if it ended there. */
export function lapUntil(run: Run, stopwatch: Stopwatch, { end, distance, ...times }: LapEnd): ActivityLap {
  const details = run.activeLapDetails;
  return {
    startTimestamp: stopwatch.times.lapStartTimestamp,
    startCoordinate: positionOf(details?.lapStartWaypoint ?? end),
    endCoordinate: positionOf(end),
    distance,
    movingTime: times.lapMovingTime,
    totalTime: times.lapTotalTime,
    averageSpeed: averageSpeedOf(distance, times.lapMovingTime),
    maxSpeed: details?.maxSpeed ?? 0,
    maxElevation: details?.maxElevation ?? 0,
    minElevation: details?.minElevation ?? 0,
  };
}

/** Where a distance was complete, `over` metres before a waypoint: never before the waypoint that precedes it. */
export function lapEndPoint(previous: Waypoint, waypoint: Waypoint, over: number): Waypoint {
  const gap = Math.max(0, waypoint.movingTime - previous.movingTime);
  const way = waypoint.distance - previous.distance;
  const bySpeed = (over / waypoint.speed) * 1000;
  // The smoothed speed is tiny after a stop, and knows nothing of a long gap. Then the last stretch tells more.
  const isSpeedTelling = bySpeed <= gap && gap <= SPEED_WINDOW_MS;
  const timeOver = Math.round(isSpeedTelling ? bySpeed : gap * (over < way ? over / way : 1));
  return {
    ...waypoint,
    timestamp: waypoint.timestamp - timeOver,
    movingTime: waypoint.movingTime - timeOver,
    distance: waypoint.distance - over,
    type: WaypointType.LAP_END,
  };
}
