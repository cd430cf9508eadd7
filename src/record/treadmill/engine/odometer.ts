import { DurationType } from '@/api/enums';
import { isPossibleWay } from '@/running/recording/leaps';

import type { TreadmillReport } from '../../ble/treadmillData';
import { currentStep } from '../../engine/recording';
import type { Stopwatch } from '../../engine/stopwatch';
import type { TreadmillRun } from './run';
import { treadmillSpeedToMPS, treadmillTimeToMilliseconds } from './units';
import { calculateDistanceDelta, generateWaypoint, type SampleBefore } from './waypoints';

/** A machine counts whole seconds, and may tell of them late. */
export const COUNTER_SLACK_MS = 3000;

/** Without a length, or a time step without a speed, says nothing that a distance could be made from. */
function canBeEstimated(run: TreadmillRun): boolean {
  const step = currentStep(run);
  if (!step || step.durationType === DurationType.Open) return true;
  return !!step.durationValue && (step.durationType !== DurationType.Time || !!step.treadSpeedMPS);
}

/**
 * Moves a run's counters on. A machine's own hold earlier runs and pauses too, and may restart at any time, so only the
 * possible differences between its reports count. `now` is always the stopwatch's moving time.
 */
export function createOdometer(stopwatch: Pick<Stopwatch, 'now'>) {
  let baseline: Pick<TreadmillReport, 'totalDistance' | 'elapsedTime'> = {};
  /** When the baseline's distance was reported first. */
  let standsSince = 0;
  /** The last sample, or where the run stood as the measuring began: a speed says nothing about the time before it. */
  let measuredFrom: SampleBefore | undefined;

  function countUntil(run: TreadmillRun, now: number, speed: number) {
    run.distance += calculateDistanceDelta(run.countedUntil, now, speed);
    run.movingTime += now - run.countedUntil;
    run.countedUntil = now;
  }

  function addWaypoint(run: TreadmillRun, report: TreadmillReport) {
    const before = run.waypoints.at(-1);
    const waypoint = generateWaypoint({
      stepDurationType: currentStep(run)?.durationType,
      prevWaypoint: measuredFrom,
      treadmillData: report,
      movingTime: run.movingTime,
      totalDistance: run.distance,
      timestamp: stopwatch.now(),
    });
    // What followed from the speed in one step may be ahead of the counter that the next one trusts.
    if (!waypoint || waypoint.distance < (before?.distance ?? 0) || waypoint.movingTime < (before?.movingTime ?? 0))
      return;
    run.waypoints.push(waypoint);
    measuredFrom = waypoint;
  }

  return {
    /** No machine measures this stretch. */
    estimate: (run: TreadmillRun, now: number) => countUntil(run, now, canBeEstimated(run) ? run.currentPace : 0),

    take(run: TreadmillRun, now: number, report: TreadmillReport) {
      const { totalDistance, elapsedTime } = report;
      const { totalDistance: distanceBefore, elapsedTime: timeBefore } = baseline;
      measuredFrom ??= { distance: run.distance, movingTime: run.movingTime, speed: 0 };

      const rise = (totalDistance ?? NaN) - (distanceBefore ?? NaN);
      // A counter that fell has restarted, and one that rose further than any belt could move it was damaged on the way.
      if (rise >= 0 && isPossibleWay(rise, now - standsSince)) {
        run.distance += rise;
      } else if (totalDistance || (totalDistance === 0 && distanceBefore)) {
        // A new baseline. The moment that leads up to it is told by the speed.
        run.distance += calculateDistanceDelta(run.countedUntil, now, treadmillSpeedToMPS(report.speed ?? 0));
      }
      const passed = now - run.countedUntil;
      const counted = timeBefore && elapsedTime ? treadmillTimeToMilliseconds(elapsedTime - timeBefore) : -1;
      run.movingTime += counted >= 0 && counted <= passed + COUNTER_SLACK_MS ? counted : passed;

      run.countedUntil = now;
      if (totalDistance !== undefined && totalDistance !== distanceBefore) standsSince = now;
      baseline = { totalDistance: totalDistance ?? distanceBefore, elapsedTime };
      addWaypoint(run, report);
    },

    /** The measuring breaks off: counts the moment since the last report. The next one is only a baseline. */
    breakOff(run: TreadmillRun, now: number) {
      countUntil(run, now, baseline.totalDistance ? (run.beltSpeed ?? 0) : 0);
      baseline = {};
      measuredFrom = undefined;
    },
  };
}
