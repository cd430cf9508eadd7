import { type ActivityLap, type Waypoint, WaypointType } from '@/running/recording/model';

import type { Stopwatch } from '../../engine/stopwatch';
import { averageSpeedOf, positionOf, type Run } from './run';
import { SLOWEST_WALK, SPEED_WINDOW_MS } from './speedWindow';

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

/** Where the runner was between two fixes, by time. */
function createWayBetween(before: Waypoint | undefined, from: Waypoint, to: Waypoint, lapEnd: Waypoint | undefined) {
  const way = to.distance - from.distance;
  const speedTo = (start: Waypoint, end: Waypoint) =>
    end.movingTime > start.movingTime
      ? (1000 * (end.distance - start.distance)) / (end.movingTime - start.movingTime)
      : 0;
  // Whoever stood in a rest has set off with the step after it.
  const stood = speedTo(from, to) < SLOWEST_WALK || (!!before && speedTo(before, from) < SLOWEST_WALK);
  const setOff = stood && lapEnd && speedTo({ ...lapEnd, distance: from.distance }, to) <= FASTEST_LIKELY;
  const start = setOff ? lapEnd.movingTime : from.movingTime;
  return (movingTime: number) =>
    movingTime > start ? from.distance + (way * (movingTime - start)) / (to.movingTime - start) : from.distance;
}

/**
 * A timed step ends without a fix, and fixes may be held up. So the waypoints after the last fix only repeat it, until
 * the next one tells how far the runner was by then. Says whether that fix is older than some of them: it has its place
 * among them then.
 */
export function placeFix(run: Run, fix: Waypoint): boolean {
  const { waypoints, activeLapDetails, repeatsFrom } = run;
  run.repeatsFrom = undefined;
  if (!repeatsFrom || !activeLapDetails) return false;
  const lastFix = waypoints[repeatsFrom - 1]!;
  const repeats = waypoints.splice(repeatsFrom);
  const isEarlier = ({ timestamp }: Waypoint) => timestamp <= fix.timestamp;
  const earlier = repeats.filter(isEarlier);
  const later = repeats.slice(earlier.length);
  const lapEnd = earlier.findLast(({ lapIndex }) => lapIndex < run.laps.length);
  const distanceAt = createWayBetween(waypoints[repeatsFrom - 2], lastFix, fix, lapEnd);

  const place = (waypoint: Waypoint): Waypoint => {
    const { timestamp, movingTime, stepIndex, lapIndex, type } = waypoint;
    return isEarlier(waypoint)
      ? { ...waypoint, distance: distanceAt(movingTime) }
      : { ...fix, timestamp, movingTime, stepIndex, lapIndex, type };
  };
  waypoints.push(...earlier.map(place));
  if (later.length) {
    const { stepIndex, lapIndex } = later[0]!;
    waypoints.push({ ...fix, stepIndex, lapIndex }, ...later.map(place));
    run.repeatsFrom = waypoints.length - later.length;
  }

  const laps = [...run.laps];
  for (const { lapIndex, distance: end, speed, elevation } of waypoints.slice(repeatsFrom)) {
    const lap = laps[lapIndex];
    if (!lap) continue;
    const distance = laps.slice(0, lapIndex).reduce((left, earlierLap) => left - earlierLap.distance, end);
    laps[lapIndex] = {
      ...lap,
      distance,
      averageSpeed: averageSpeedOf(distance, lap.movingTime),
      maxSpeed: Math.max(speed, lap.maxSpeed ?? speed),
      maxElevation: Math.max(elevation, lap.maxElevation ?? elevation),
      minElevation: Math.min(elevation, lap.minElevation ?? elevation),
    };
  }
  run.laps = laps;
  const { lapStartWaypoint } = activeLapDetails;
  if (lapStartWaypoint.timestamp > lastFix.timestamp) {
    run.activeLapDetails = { ...activeLapDetails, lapStartWaypoint: place(lapStartWaypoint) };
  }
  return later.length > 0;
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
