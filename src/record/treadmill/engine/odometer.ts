import { DurationType } from '@/api/enums';
import { isPossibleWay } from '@/running/recording/leaps';

import type { TreadmillReport } from '../../ble/treadmillData';
import { currentStep } from '../../engine/recording';
import type { Stopwatch } from '../../engine/stopwatch';
import type { TreadmillRun } from './run';
import { treadmillSpeedToMPS, treadmillTimeToMilliseconds } from './units';
import { calculateDistanceDelta, generateWaypoint, type SampleBefore } from './waypoints';

/** A machine counts whole seconds, and may tell of them late. A counter that stands for longer has fallen behind. */
const COUNTER_SLACK_MS = 3000;
/** The first report of a stretch may have been held up since before it. The next one is up to date. */
const SETTLES_WITHIN_MS = 1500;

const isPossibleTime = (counted: number, ms: number) => counted <= ms + COUNTER_SLACK_MS;

/** Without a length, or a time step without a speed, says nothing that a distance could be made from. */
function canBeEstimated(run: TreadmillRun): boolean {
  const step = currentStep(run);
  if (!step || step.durationType === DurationType.Open) return true;
  return !!step.durationValue && (step.durationType !== DurationType.Time || !!step.treadSpeedMPS);
}

/** What speed and stopwatch say of the time since the last report. */
interface Estimate {
  /** Counts where the counter can't tell. */
  moment: number;
  /** As much of it as a counter that stands may still have to tell. */
  untold: number;
}

/**
 * Follows one of a machine's counters. It may fall behind, since reports are held up and then come together, and some
 * machines count in coarse steps. So a rise is judged against the time since the counter last moved.
 */
function createCounter(isPossible: (rise: number, ms: number) => boolean) {
  let last: { value: number; at: number } | undefined;
  /** Where it stood before it fell behind. */
  let behindSince = last;
  let catchesUpUntil = 0;
  let settledAt = 0;
  let untold = 0;
  /** What the run has got already, though the counter hasn't told it yet. */
  let ahead = 0;

  function giveUpTo(amount: number) {
    const more = Math.max(0, amount - ahead);
    ahead += more;
    return more;
  }

  return {
    /** Gives what the run moves on by. */
    take(value: number | undefined, now: number, estimate: Estimate): number {
      if (value === undefined && !last) return estimate.moment;
      if (last && (value === undefined || value === last.value)) {
        untold += now < settledAt ? estimate.moment : estimate.untold;
        return now - last.at > COUNTER_SLACK_MS ? giveUpTo(untold) : 0;
      }

      const reading = { value: value ?? 0, at: now };
      const before = last ?? reading;
      const from = (now < catchesUpUntil && behindSince) || before;
      const rise = reading.value - before.value;
      // A counter that fell has restarted, and one that rose further than it can have done was damaged on the way.
      const isTrue = rise > 0 && now >= settledAt && isPossible(reading.value - from.value, now - from.at);
      const told = isTrue ? rise : untold + estimate.moment;
      const more = giveUpTo(told);
      ahead = isTrue ? ahead - told : 0;
      untold = 0;
      last = reading;
      if (!isTrue) {
        catchesUpUntil = 0;
        if (now >= settledAt) settledAt = now + SETTLES_WITHIN_MS;
      } else if (now - before.at > COUNTER_SLACK_MS) {
        behindSince = before;
        catchesUpUntil = now + COUNTER_SLACK_MS;
      }
      return more;
    },

    /** Gives what it hasn't told yet. */
    leave: () => giveUpTo(untold),
  };
}

/**
 * Moves a run's counters on. A machine's own hold earlier runs and pauses too, and may restart at any time, so only the
 * possible differences between its reports count. `now` is always the stopwatch's moving time.
 */
export function createOdometer(stopwatch: Pick<Stopwatch, 'now'>) {
  let way = createCounter(isPossibleWay);
  let time = createCounter(isPossibleTime);
  let lastReport: TreadmillReport | undefined;
  /** The way since that one. */
  let unreported = 0;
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

    /** At the end of a lap or a stretch the last report comes once more. */
    take(run: TreadmillRun, now: number, report: TreadmillReport) {
      const { totalDistance, elapsedTime, speed } = report;
      measuredFrom ??= { distance: run.distance, movingTime: run.movingTime, speed: 0 };

      const passed = now - run.countedUntil;
      const covered = calculateDistanceDelta(run.countedUntil, now, treadmillSpeedToMPS(speed ?? 0));
      const isSilent = passed > COUNTER_SLACK_MS;
      const isRepeated =
        speed === lastReport?.speed &&
        totalDistance === lastReport?.totalDistance &&
        elapsedTime === lastReport?.elapsedTime;
      run.distance += way.take(totalDistance, now, {
        // A machine that hasn't counted a metre yet may never do so.
        moment: run.distance || totalDistance ? covered : 0,
        untold: run.distance && isSilent && isRepeated ? covered : 0,
      });
      run.movingTime += time.take(elapsedTime && treadmillTimeToMilliseconds(elapsedTime), now, {
        moment: passed,
        // A machine that is paused may say nothing at all.
        untold: speed !== 0 && (!isSilent || isRepeated) ? passed : 0,
      });
      run.countedUntil = now;
      unreported = run.distance && isRepeated && !isSilent ? covered : 0;
      lastReport = report;
      addWaypoint(run, report);
    },

    /** The measuring breaks off: counts the moment since the last report. The next one is only a baseline. */
    breakOff(run: TreadmillRun, now: number) {
      run.distance += unreported;
      run.movingTime += time.leave();
      countUntil(run, now, lastReport?.totalDistance ? (run.beltSpeed ?? 0) : 0);
      way = createCounter(isPossibleWay);
      time = createCounter(isPossibleTime);
      unreported = 0;
      lastReport = measuredFrom = undefined;
    },
  };
}
