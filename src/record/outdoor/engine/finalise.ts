import type { RecordedActivity } from '@/running/recording/model';
import { getBatteryLevel } from '@/running/recording/phone';

import type { RunLog } from '../../engine/runLog';
import type { Stopwatch } from '../../engine/stopwatch';
import { lapUntil } from './laps';
import { averageSpeedOf, lapDistanceOf, positionOf, type Run } from './run';
import { calculateAverageGpsAccuracy, calculateSummaryMetrics } from './summary';

/** The whole record of a run whose stopwatch has stopped. Without a fix there is only its time. */
export function finaliseDataBeforeSave(run: Run, stopwatch: Stopwatch, log: RunLog): RecordedActivity {
  const { activity, waypoints, events } = run;
  const { elapsedMovingTime: movingTime, elapsedTotalTime: totalTime } = stopwatch.times;
  const end = waypoints.at(-1);
  if (!end) {
    log.write('ROD: finaliseDataBeforeSave() error no waypoints or activity');
    return { ...activity, summary: { ...activity.summary, movingTime, totalTime } };
  }

  const { distance } = end;
  const laps = [...run.laps, lapUntil(run, stopwatch, { end, distance: lapDistanceOf(run), ...stopwatch.times })];
  log.write('ROD: finaliseDataBeforeSave() success', {
    distance,
    movingTime,
    totalWaypoints: waypoints.length,
    totalLaps: laps.length,
  });

  return {
    ...activity,
    summary: {
      startTimestamp: activity.summary.startTimestamp,
      startCoordinate: positionOf(waypoints[0]),
      endCoordinate: positionOf(end),
      movingTime,
      totalTime,
      distance,
      averageSpeed: averageSpeedOf(distance, movingTime),
      ...calculateSummaryMetrics(waypoints),
    },
    waypoints,
    laps,
    events,
    logs: [...log.lines()],
    averageGpsAccuracy: calculateAverageGpsAccuracy(waypoints),
    batteryLevel: { start: activity.batteryLevel?.start || 100, end: getBatteryLevel() },
  };
}
