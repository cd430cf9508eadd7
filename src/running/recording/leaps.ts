import { convertSpeedToMetersPerSecond } from '@/text/units';

import { FASTEST_BELT } from './constants';
import type { RecordedActivity, TreadmillWaypoint } from './model';

const FASTEST_MPS = convertSpeedToMetersPerSecond(FASTEST_BELT, 'KILOMETERS');
/** A machine's counter moves in steps as large as this, in metres. */
const COUNTER_STEP = 25;

/** Whether a belt can have moved its counter so far in this time. */
export const isPossibleWay = (metres: number, ms: number): boolean =>
  metres <= COUNTER_STEP + (FASTEST_MPS * ms) / 1000;
const speedOver = (metres: number, ms: number) => (ms > 0 ? metres / (ms / 1000) : 0);

/**
 * An earlier version took a treadmill's damaged reports for true. The server refuses the thousands of kilometres that they
 * added, so a run that still waits on the phone is sent without them.
 */
export function withoutLeaps(run: RecordedActivity): RecordedActivity {
  const { type, summary } = run;
  if (type !== 'INDOOR_RUN' || !run.waypoints.length || isPossibleWay(summary.distance, summary.totalTime)) return run;

  let before = { distance: 0, timestamp: summary.startTimestamp, speed: 0 };
  let leapt = 0;
  const waypoints = (run.waypoints as TreadmillWaypoint[]).map((point) => {
    const way = point.distance - before.distance;
    const passed = point.timestamp - before.timestamp;
    const isLeap = !isPossibleWay(way, passed);
    if (isLeap) leapt += way - (before.speed * passed) / 1000;
    const speed = isLeap ? before.speed : point.speed;
    before = { ...point, speed };
    const movingTime = Math.min(point.movingTime, point.timestamp - summary.startTimestamp);
    return { ...point, speed, movingTime, distance: point.distance - leapt };
  });

  const distanceAt = (moment: number) => waypoints.findLast(({ timestamp }) => timestamp <= moment)?.distance ?? 0;
  const laps = run.laps.map((lap) => {
    const { startTimestamp, totalTime, movingTime } = lap;
    if (isPossibleWay(lap.distance, totalTime)) return lap;
    const distance = distanceAt(startTimestamp + totalTime) - distanceAt(startTimestamp);
    return { ...lap, distance, averageSpeed: speedOver(distance, movingTime) };
  });
  const distance = laps.reduce((sum, lap) => sum + lap.distance, 0);
  return {
    ...run,
    waypoints,
    laps,
    summary: { ...summary, distance, averageSpeed: speedOver(distance, summary.movingTime) },
  };
}
