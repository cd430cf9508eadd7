import { DurationType } from '@/api/enums';
import { getRunDayFromActivityRecord } from '@/running/recording/metadata';
import { ActivityEventType, type ActivityLap, ActivityStatus, type Coordinate } from '@/running/recording/model';
import { type FlattenedStep, stepIsLowIntensity } from '@/running/workout/steps';
import { logger } from '@/services/logger';
import { METERS_PER_SECOND_MAP } from '@/text/units';

import type { TreadmillReport } from '../../ble/treadmillData';
import { nameSpeed } from '../../cues/sentences';
import type { Life } from '../../engine/life';
import { currentStep } from '../../engine/recording';
import { isUnderWay } from '../../engine/status';
import { type Belt, BELT_START_MS } from './belt';
import { DEFAULT_FREE_RUN_SPEED, EXPECTED_MS, PAUSE_SPEED, SPEED_ADJUSTMENT } from './control';
import { averagesOf, stepProgressOf } from './figures';
import { CRAWL, SMALL } from './governor';
import { generateDumbTreadmillLap, generateLapFromWaypoints, generateSummaryDataFromLaps, speedOver } from './laps';
import { createOdometer } from './odometer';
import type { TreadmillRun } from './run';
import { toKmh, treadmillSpeedToMPS } from './units';
import { processFinalWaypoints, type Sample } from './waypoints';

const { ACTIVE, PAUSED, FINISHED } = ActivityStatus;

/** After a longer pause somebody else may stand on the belt. */
export const LONG_PAUSE_MS = 60_000;

/** The deck needs this long to rise before a hill. */
const EARLY_INCLINE_MS = 20_000;
/** Behind other apps a timed step's end is noticed so late. It ended on time; after a longer delay the next one is whole. */
const LATEST_TICK_MS = 3000;
/** A machine that has counted nothing after this time never will, unless it is too slow for its first step of 20 m. */
const NO_DISTANCE_AFTER = { ms: 30_000, metres: 25 };
/** So long after a press that ends a step the next one makes the belt faster: nothing has announced it. */
const SAY_FIRST_MS = 3000;

export type Session = ReturnType<typeof createSession>;

/** One run's way through its steps: counts, ends laps, and tells the machine their targets. The recorder says when. */
export function createSession(run: TreadmillRun, life: Life<TreadmillRun>, belt: Belt) {
  const { stopwatch, feedback, log, cue } = life;
  const { ble, control } = belt;
  const { times } = stopwatch;
  const odometer = createOdometer(stopwatch);
  // The free-run speed may be that of an earlier run: good for an estimate, but never sent to a belt.
  const speedAfterSteps =
    getRunDayFromActivityRecord(run.activity)?.treadmill?.assumedSpeedAfterWorkoutComplete ?? PAUSE_SPEED / 3.6;
  let lastReport: TreadmillReport | undefined;

  const isMeasured = () => belt.isOurs() && !run.treadmillNotCompatible;
  const sampleNow = (): Sample => ({ distance: run.distance, movingTime: run.movingTime, timestamp: stopwatch.now() });

  function takeReport(report: TreadmillReport | null) {
    if (!report || report === lastReport || !belt.device || run.status !== ACTIVE) return;
    lastReport = report;
    if (isMeasured()) odometer.take(run, stopwatch.tick(), report);
    if (report.speed === undefined) return;
    run.beltSpeed = treadmillSpeedToMPS(report.speed);
    if (run.treadmillNotCompatible && run.beltSpeed) setPace(run.beltSpeed);
  }

  /** Brings the counters up to this moment. */
  function count() {
    const now = stopwatch.tick();
    if (run.status === ACTIVE && !isMeasured()) odometer.estimate(run, now);
  }

  /** The same before a pause, a stop or a change of machine, after which no report fills the gap. */
  function breakOff() {
    takeReport(ble.latestReport());
    count();
    if (run.status === ACTIVE) odometer.breakOff(run, times.elapsedMovingTime);
  }

  function setPace(speed: number) {
    count();
    run.currentPace = speed;
  }

  const speedOf = (step: FlattenedStep | undefined): number =>
    run.chosenSpeeds?.[step?.description ?? ''] || step?.treadSpeedMPS || 0;

  const chooseSpeed = (speed: number) =>
    void (run.chosenSpeeds = { ...run.chosenSpeeds, [currentStep(run)?.description ?? '']: speed });

  function takeUpStep(isPressed = false) {
    const step = currentStep(run);
    // A machine that the app has lost runs on as it was.
    const keepsSpeed = run.isSmart && !belt.device;
    if (!keepsSpeed) run.currentPace = step ? speedOf(step) : run.freeRunSpeed;
    run.isInclinePrepared = false;
    run.isInclineDue = true;
    run.meantSpeed = speedFrom(run.currentStepIndex, isPressed);
    if (step) log('ROT: Current Step: ', step);
    else log('ROT: Steps completed.');
  }

  /** For the cues: whether the belt gets faster with the step at `index`, which then names the speed that it takes. */
  function announce(index: number, speed: number, before = 0) {
    const taken = Math.min(speed, control.fastest());
    const speedsUp = belt.isOurs() && toKmh(taken) > toKmh(before) + SMALL;
    const steps = [...run.flatSteps];
    const step = steps[index];
    if (step?.description && belt.isDriven() && (speedsUp || taken !== step.treadSpeedMPS))
      steps[index] = { ...step, description: nameSpeed(step.description, taken, life.unit()) };
    return { speedsUp, steps };
  }

  /** In m/s: what the step at `index` makes of the belt as it begins. */
  function speedFrom(index: number, isPressed = false): number {
    const [last, step, before] = [run.flatSteps[index - 1], run.flatSteps[index], run.meantSpeed ?? 0];
    if (!run.flatSteps.length) return DEFAULT_FREE_RUN_SPEED / 3.6;
    if (!step) return Math.min(before, speedAfterSteps);
    const speed = speedOf(step) || before;
    const [planned, plannedBefore] = [step.treadSpeedMPS ?? 0, last?.treadSpeedMPS ?? 0];
    // Somebody has all but stopped the belt, and it takes a press to get it going.
    const hasHalted = !isPressed && before < CRAWL / 3.6 && plannedBefore > before;
    // Nobody is to run in a rest who has walked before it.
    const isRest = stepIsLowIntensity(step.intensity) && planned <= plannedBefore;
    return hasHalted || isRest ? Math.min(before, speed) : speed;
  }

  /** Tells the machine the step's incline, once the belt is ready for it, and the speed that is due. */
  function drive() {
    void control.drive();
    if (run.status === ACTIVE && run.isInclineDue && control.takesTargets()) {
      run.isInclineDue = false;
      control.configureIncline(!!currentStep(run)?.treadIncline);
    }
  }

  /** What somebody makes of the belt counts for the run, and up to the plan for such a step later on. */
  function noteSpeed() {
    const [goal, isPaused] = [control.goal(), run.status === PAUSED || belt.isPaused];
    if (!belt.isOurs() || !isUnderWay(run.status) || !goal || (isPaused && control.hasPauseSpeed())) return;
    run.toldSpeed = control.headsFor();
    run.meantSpeed = isPaused ? Math.min(goal, run.meantSpeed ?? goal) : goal;
    const step = currentStep(run);
    if (control.isByHand()) chooseSpeed(Math.min(goal, Math.max(speedOf(step), step?.treadSpeedMPS ?? 0)));
  }

  /** `late`: the lap ended so many milliseconds ago. */
  function closeLap(late = 0): ActivityLap {
    const [start, now, step] = [run.lapStart, sampleNow(), currentStep(run)];
    const { lapStartTimestamp } = times;
    const [lapMovingTime, lapTotalTime] = [times.lapMovingTime - late, times.lapTotalTime - late];
    const wayBack = ((isMeasured() ? (run.beltSpeed ?? 0) : run.currentPace) * late) / 1000;
    const end = {
      distance: Math.max(start.distance, now.distance - wayBack),
      movingTime: Math.max(start.movingTime, now.movingTime - late),
      timestamp: now.timestamp - late,
    };
    run.lapStart = end;
    if (isMeasured()) {
      log('ROT: Creating smart treadmill lap.');
      const counted = end.movingTime - start.movingTime;
      return generateLapFromWaypoints([start, end], Math.max(lapTotalTime, counted), step);
    }

    log('ROT: Creating dumb treadmill lap.');
    const lapDistance = end.distance - start.distance;
    const lapAverageSpeed = speedOver(lapDistance, lapMovingTime);
    log('ROT: Creating dumb treadmill lap with values', {
      lapDistance,
      lapAverageSpeed,
      dumbLapStartTimestamp: lapStartTimestamp,
    });
    return generateDumbTreadmillLap(lapStartTimestamp, lapMovingTime, lapTotalTime, lapDistance, lapAverageSpeed, step);
  }

  function lap(late = 0, isPressed = false) {
    log('ROT: lap() called.');
    takeReport(ble.latestReport());
    count();
    noteSpeed();
    const closed = closeLap(late);
    log('ROT: Recording lap: ', closed);
    run.laps = [...run.laps, closed];
    run.currentStepIndex++;
    const before = run.meantSpeed;
    const isForgotten = stopwatch.now() - (run.events.at(-1)?.[0] ?? 0) < EXPECTED_MS;
    // Beyond the steps a lap changes no target, and the belt keeps the speed that the runner gave it.
    if (run.currentStepIndex <= run.flatSteps.length) {
      takeUpStep(isPressed);
      void control.aim(toKmh(run.meantSpeed!), isPressed ? SAY_FIRST_MS : 0, !isForgotten);
      const [last, step] = run.flatSteps.slice(run.currentStepIndex - 1);
      const speed = step ? speedOf(step) : speedAfterSteps;
      if (speed < (last?.treadSpeedMPS ?? 0)) control.holdTo(toKmh(speed));
    }
    drive();

    const { currentStepIndex: stepIndex, laps } = run;
    cue(() =>
      feedback.stepEnd({
        ...{ stepIndex, laps, movingTime: times.elapsedMovingTime - late, speakSpeed: true, isForgotten },
        ...announce(stepIndex, run.meantSpeed!, before),
      }),
    );
    stopwatch.lap(times.startTimestamp + times.elapsedTotalTime - late);
  }

  function prepareIncline(lapRemainingTime: number) {
    const isDue = lapRemainingTime < EARLY_INCLINE_MS && run.flatSteps[run.currentStepIndex + 1]?.treadIncline;
    const isResting = stepIsLowIntensity(currentStep(run)?.intensity);
    if (!isResting || !isDue || run.isInclinePrepared || !belt.device) return;
    log('ROT: Configuring early incline adjustment.');
    control.configureStepIncline();
    run.isInclinePrepared = true;
    cue(feedback.prepareIncline);
  }

  function checkCompatibility() {
    if (!isMeasured() || run.distance > 0 || times.lapMovingTime <= NO_DISTANCE_AFTER.ms) return;
    if (run.beltSpeed && (run.beltSpeed * times.lapMovingTime) / 1000 < NO_DISTANCE_AFTER.metres) return;
    const rawLogs = ble.rawLogs();
    const message = `ROT: No distance data received from treadmill. ${belt.device?.name}. Raw logs: ${rawLogs.join(',')}`;
    logger.error(message, undefined, { filename: 'raw_ble_logs.json', data: JSON.stringify(rawLogs) });

    run.treadmillNotCompatible = true;
    // The lap is estimated from its beginning.
    run.currentPace = run.beltSpeed || run.currentPace;
    run.movingTime = run.lapStart.movingTime;
    run.countedUntil = times.elapsedMovingTime - times.lapMovingTime;
    count();
  }

  return {
    isMeasured,
    takeUpStep: () => takeUpStep(),
    drive,
    noteSpeed,

    takeReport,
    lap: () => lap(0, true),

    figures: () => ({ ...stepProgressOf(run, times, isMeasured()), ...averagesOf(run, times, isMeasured()) }),

    /** At every tick and report of an active run. */
    advance() {
      count();
      checkCompatibility();
      const { lapDistance, lapRemainingTime, lapCompletePercentage } = stepProgressOf(run, times, isMeasured());
      const { currentStepIndex, flatSteps, laps } = run;
      const currentLapDuration =
        currentStep(run)?.durationType === DurationType.Time ? times.lapMovingTime : lapDistance;
      if (lapRemainingTime !== null) prepareIncline(lapRemainingTime);
      if (currentLapDuration) {
        const next = currentStepIndex + 1;
        const { speedsUp, steps } = announce(next, speedFrom(next), run.meantSpeed);
        cue(() =>
          feedback.stepProgressFeedback({
            currentStepIndex,
            flatSteps: steps,
            laps,
            currentLapDuration,
            movingTime: times.elapsedMovingTime,
            isFreeRun: flatSteps.length === 0,
            allStepsComplete: flatSteps.length > 0 && laps.length >= flatSteps.length,
            speedsUp,
          }),
        );
      }
      const late = Math.max(0, -(lapRemainingTime ?? 0));
      if (lapCompletePercentage >= 100) lap(late > LATEST_TICK_MS ? 0 : late);
    },

    /** Before the machine comes, goes or is exchanged. */
    changeDevice() {
      breakOff();
      noteSpeed();
      if (belt.device) run.currentPace = run.toldSpeed || run.currentPace;
    },

    /** The belt runs, or will in a moment. */
    start() {
      void control.aim(toKmh(run.meantSpeed!));
      drive();
    },

    pause() {
      breakOff();
      log('ROT: New treadmill event: ', { eventType: ActivityEventType.PAUSE });
      life.pause(run);
    },

    /** `isAsked`: by a press in the app, or soon after the pause. Otherwise the belt gets no faster. */
    resume(isAsked: boolean) {
      lastReport = ble.latestReport() ?? undefined;
      const isLong = run.status === PAUSED && stopwatch.now() - run.events.at(-1)![0] > LONG_PAUSE_MS;
      if (run.status === PAUSED) {
        log('ROT: New treadmill event: ', { eventType: ActivityEventType.RESUME });
        life.resume(run);
      }
      control.resume(toKmh(run.meantSpeed ?? 0), isLong ? BELT_START_MS : 0, isAsked);
      drive();
    },

    async adjustSpeed(increase: boolean, amount?: number) {
      if (belt.device) {
        const told = control.adjustSpeed(increase, amount);
        if (!told) return;
        run.meantSpeed = told.speed * METERS_PER_SECOND_MAP.KILOMETERS;
        chooseSpeed(run.meantSpeed);
        await told.answer;
        return;
      }
      const speed =
        run.currentPace + (increase ? 1 : -1) * (amount ?? SPEED_ADJUSTMENT) * METERS_PER_SECOND_MAP[life.unit()];
      // A sum of tenths misses 0 by a hair.
      if (speed < 1e-6) return;
      setPace(speed);
      chooseSpeed(speed);
      if (!run.flatSteps.length) run.freeRunSpeed = speed;
    },

    /** Back to the step's own incline, or to its own speed, if that is slower: a tap on a figure speeds no belt up. */
    reconfigureStep(configureIncline: boolean) {
      const step = currentStep(run);
      if (!step) return;
      if (configureIncline) return control.configureIncline(!!step.treadIncline);
      const speed = step.treadSpeedMPS ?? 0;
      if (!belt.device) return setPace(speed);
      if (!speed || speed >= control.goal()) return;
      chooseSpeed(speed);
      void control.aim(toKmh(speed));
    },

    /** Gives the record all but its log. */
    finish(startCoordinate: Coordinate | undefined) {
      log('ROT: Building final activity data.');
      breakOff();
      const finalLap = closeLap();
      log('ROT: Created final lap: ', finalLap);
      stopwatch.stop();
      log('ROT: Generating activity summary data.');
      const laps = [...run.laps, finalLap];
      const summary = { ...generateSummaryDataFromLaps(laps), ...(startCoordinate && { startCoordinate }) };
      log('ROT: Generated summary data: ', summary);

      run.status = FINISHED;
      run.usesEstimates = !isMeasured();
      run.activity = {
        ...run.activity,
        summary: { ...run.activity.summary, ...summary },
        laps: laps.filter(({ distance, movingTime }) => distance && movingTime),
        waypoints: finalWaypoints(run),
        events: run.events,
      };
    },
  };
}

export const finalWaypoints = (run: TreadmillRun) =>
  run.treadmillNotCompatible ? [] : processFinalWaypoints(run.waypoints);
