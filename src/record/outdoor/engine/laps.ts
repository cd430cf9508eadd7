import { type ActivityLap, type Waypoint, WaypointType } from '@/running/recording/model';

import type { Stopwatch } from '../../engine/stopwatch';
import { averageSpeedOf, positionOf, type Run } from './run';
import { SPEED_WINDOW_MS } from './speedWindow';

/** In m/s. A lap that seems to begin faster holds way that was covered before it. */
const FASTEST_LIKELY = 6;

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

/**
 * Laps that ended in a tunnel have no distance, and the next would get all the way at once: a repeat done in seconds.
 * The first fix after it gives them their share, by time.
 */
export function shareWayWithEndedLaps(run: Run, fix: Pick<Waypoint, 'distance' | 'movingTime'>): void {
  const { waypoints, activeLapDetails, repeatsFrom } = run;
  if (!repeatsFrom || !activeLapDetails) return;
  const lastFix = waypoints[repeatsFrom - 1]!;
  const lapStart = activeLapDetails.lapStartWaypoint;
  const way = fix.distance - lastFix.distance;
  const likelyWay = (FASTEST_LIKELY * (fix.movingTime - lapStart.movingTime)) / 1000;
  if (lapStart.movingTime <= lastFix.movingTime || way <= likelyWay) return;

  const share = (time: number) => (time - lastFix.movingTime) / (fix.movingTime - lastFix.movingTime);
  const withShare = (waypoint: Waypoint) => ({
    ...waypoint,
    distance: lastFix.distance + way * share(Math.min(waypoint.movingTime, lapStart.movingTime)),
  });
  const laps = [...run.laps];
  for (let index = repeatsFrom; index < waypoints.length; index++) {
    const { lapIndex, distance: end } = (waypoints[index] = withShare(waypoints[index]!));
    const lap = laps[lapIndex];
    if (!lap) continue;
    const distance = laps.slice(0, lapIndex).reduce((left, earlier) => left - earlier.distance, end);
    laps[lapIndex] = { ...lap, distance, averageSpeed: averageSpeedOf(distance, lap.movingTime) };
  }
  run.laps = laps;
  run.activeLapDetails = { ...activeLapDetails, lapStartWaypoint: withShare(lapStart) };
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
