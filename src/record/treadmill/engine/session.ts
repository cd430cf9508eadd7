import { DurationType } from '@/api/enums';
import { getRunDayFromActivityRecord } from '@/running/recording/metadata';
import { ActivityEventType, type ActivityLap, ActivityStatus, type Coordinate } from '@/running/recording/model';
import { type FlattenedStep, stepIsLowIntensity } from '@/running/workout/steps';
import { logger } from '@/services/logger';
import { METERS_PER_SECOND_MAP } from '@/text/units';

import { FASTEST_WALK } from '../../ble/protocol';
import type { TreadmillReport } from '../../ble/treadmillData';
import type { Life } from '../../engine/life';
import { currentStep } from '../../engine/recording';
import type { Belt } from './belt';
import { chooseSpeed, speedOf } from './chosenSpeeds';
import { DEFAULT_FREE_RUN_SPEED, SPEED_ADJUSTMENT } from './control';
import { FASTEST_START } from './course';
import { averagesOf, stepProgressOf } from './figures';
import { generateDumbTreadmillLap, generateLapFromWaypoints, generateSummaryDataFromLaps, speedOver } from './laps';
import { createOdometer } from './odometer';
import type { TreadmillRun } from './run';
import { toKmh, treadmillSpeedToMPS } from './units';
import { processFinalWaypoints, type Sample } from './waypoints';

const { WAITING_START, ACTIVE, PAUSED, FINISHED } = ActivityStatus;

/** The deck needs this long to rise before a hill. */
const EARLY_INCLINE_MS = 20_000;
/** Behind other apps a timed step's end is noticed so late. It ended on time; after a longer delay the next one is whole. */
const LATEST_TICK_MS = 3000;
/** A machine that has counted nothing after this time never will, unless it is too slow for its first step of 20 m. */
const NO_DISTANCE_AFTER = { ms: 30_000, metres: 25 };

/** In a pause, or as the belt starts, it holds for the step alone. */
const isWalk = (speed: number) => toKmh(speed) < FASTEST_WALK + 0.05;

export type Session = ReturnType<typeof createSession>;

/** One run's way through its steps: counts, ends laps, and tells the machine their targets. The recorder says when. */
export function createSession(run: TreadmillRun, life: Life<TreadmillRun>, belt: Belt) {
  const { stopwatch, feedback, log, cue } = life;
  const { ble, control } = belt;
  const { times } = stopwatch;
  const odometer = createOdometer(stopwatch);
  // The free-run speed may be that of an earlier run: good for an estimate, but never sent to a belt.
  const speedAfterSteps =
    getRunDayFromActivityRecord(run.activity)?.treadmill?.assumedSpeedAfterWorkoutComplete ?? undefined;
  let lastReport: TreadmillReport | undefined;
  /** After a pause, until the belt is told it again. */
  let dueSpeed: number | undefined;
  /** The belt is told nothing as the run goes on. */
  let isTakenUp = false;
  /** What somebody has raised a slow belt to. It gets no faster in this step, nor for a rest; what follows is run as planned. */
  let raisedTo: number | undefined;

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

  /** Nobody is to run in a rest who has walked before it. */
  function speedBefore(rest: FlattenedStep): number | undefined {
    const last = run.flatSteps[run.currentStepIndex - 1];
    const isPlanned = (last?.treadSpeedMPS ?? 0) < (rest.treadSpeedMPS ?? 0);
    const speed = raisedTo ?? (isPlanned ? 0 : speedOf(run, last));
    return speed && speed < speedOf(run, rest) ? speed : undefined;
  }

  function takeUpStep() {
    const step = currentStep(run);
    // A machine that the app has lost runs on as it was.
    const keepsSpeed = run.isSmart && !belt.device;
    if (!keepsSpeed) run.currentPace = step ? speedOf(run, step) : run.freeRunSpeed;
    run.isInclinePrepared = false;
    run.areTargetsDue = true;
    raisedTo = step && stepIsLowIntensity(step.intensity) ? speedBefore(step) : undefined;
    if (step) log('ROT: Current Step: ', step);
    else log('ROT: Steps completed.');
  }

  const isDriveDue = () => !!run.areTargetsDue || dueSpeed !== undefined;

  /** Tells the machine the step's targets, or after a pause the speed again, once the belt is ready for them. */
  function drive() {
    if (!isDriveDue() || !control.takesTargets() || belt.isSettling() || control.stands()) return;
    const { areTargetsDue = false, flatSteps } = run;
    const step = currentStep(run);
    const planned = speedOf(run, step) || (!step && flatSteps.length ? speedAfterSteps : undefined);
    const wanted = (!areTargetsDue && dueSpeed) || planned;
    const speed = wanted && Math.min(wanted, raisedTo ?? wanted);
    run.areTargetsDue = false;
    run.toldStepIndex = run.currentStepIndex;
    dueSpeed = undefined;
    if (belt.isInHand) control.lowerTo(speed ? toKmh(speed) : DEFAULT_FREE_RUN_SPEED);
    else if (areTargetsDue && !step && flatSteps.length) control.finish(speed && toKmh(speed));
    else control.configureStep({ step, withIncline: areTargetsDue, customSpeed: speed });
  }

  /** What somebody has lowered at the console stays lowered. `isSteady`: only once the belt has got there. */
  function noteSpeed(isSteady: boolean) {
    if (isSteady && !control.isSteady()) return;
    if (!isSteady) takeBack();
    const chosen = run.status === PAUSED && isSteady && control.handSpeed();
    if (chosen) takeByHand(chosen, isWalk(chosen));
    const speed = control.slowedTo();
    // Somebody runs on it, also while they are asked how to go on.
    const isRun = isSteady ? run.status === ACTIVE || belt.isLost : control.takesTargets();
    // The run may have gone on without its machine.
    const step = run.flatSteps[run.toldStepIndex ?? run.currentStepIndex];
    if (!speed || speed === speedOf(run, step)) return;
    if (isRun && !belt.isSettling() && !belt.isInHand) chooseSpeed(run, step, speed);
  }

  /** Whoever makes a belt faster hasn't lowered what the step is run at, though they may not have got there. */
  function choose(speed: number, isFaster: boolean) {
    const step = currentStep(run);
    dueSpeed = undefined;
    raisedTo = isFaster && speed < speedOf(run, step) ? speed : undefined;
    if (raisedTo === undefined) chooseSpeed(run, step, speed);
  }

  /** The speed that somebody has given the belt at its console counts, though never as more than the step is run at. */
  function takeByHand(speed: number, isFaster: boolean) {
    const step = currentStep(run);
    const { beltSpeed, chosenSpeeds } = run;
    if (run.status === PAUSED || belt.isSettling()) run.untouched ??= { beltSpeed, chosenSpeeds };
    const most = step ? Math.max(step.treadSpeedMPS ?? 0, speedOf(run, step)) : speed;
    run.beltSpeed = Math.min(speed, most);
    choose(run.beltSpeed, isFaster);
    // Whoever only tries the belt doesn't run on it.
    if (!isWalk(speed)) belt.isInHand = false;
  }

  /** Whoever has raised a waiting belt at its console, and slowed it again before the run goes on, has raised nothing. */
  function takeBack() {
    const { untouched } = run;
    const step = currentStep(run);
    const speed = speedOf(run, step);
    run.untouched = undefined;
    if (!untouched || control.getsTo(speed)) return;
    run.beltSpeed = untouched.beltSpeed && Math.min(untouched.beltSpeed, run.beltSpeed ?? Infinity);
    const { chosenSpeeds } = untouched;
    const before = speedOf({ ...run, chosenSpeeds }, step) || DEFAULT_FREE_RUN_SPEED * METERS_PER_SECOND_MAP.KILOMETERS;
    if (before < speed) run.chosenSpeeds = chosenSpeeds;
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

  function lap(late = 0) {
    log('ROT: lap() called.');
    takeReport(ble.latestReport());
    count();
    noteSpeed(false);
    const closed = closeLap(late);
    log('ROT: Recording lap: ', closed);
    run.laps = [...run.laps, closed];
    run.currentStepIndex++;
    // Beyond the steps a lap changes no target, and the belt keeps the speed that the runner gave it.
    if (run.currentStepIndex <= run.flatSteps.length) takeUpStep();
    drive();

    const { currentStepIndex: stepIndex, laps, flatSteps: steps } = run;
    cue(() =>
      feedback.stepEnd({ stepIndex, laps, steps, movingTime: times.elapsedMovingTime - late, speakSpeed: true }),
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
    takeUpStep,
    drive,
    noteSpeed,

    /** The belt that was started has run by itself until now. */
    settle() {
      if (run.status !== PAUSED) takeBack();
      const speed = control.handSpeed();
      if (speed && isDriveDue()) takeByHand(speed, belt.isInHand || isWalk(speed));
      drive();
    },

    /** The machine says which speed it was given. */
    hearTargetSpeed(kmh: number) {
      const change = control.hearTarget(kmh, belt.isSettling());
      const isRun = run.status === ACTIVE || run.status === WAITING_START || belt.isLost;
      // A pause has a speed of its own.
      const isChosen = run.status === PAUSED && (change === 'faster' || kmh > FASTEST_START);
      const speed = kmh * METERS_PER_SECOND_MAP.KILOMETERS;
      if (change && (isRun || isChosen)) takeByHand(speed, isRun ? change === 'faster' : isWalk(speed));
    },

    /** A belt that ran on without its link goes on as it is: somebody may have slowed it meanwhile, or do so now. */
    takeUpBelt() {
      // It may have stood meanwhile, and have been started just now: what has become of it shows in its own time.
      const isNew = run.status === PAUSED ? belt.isUnanswered() && control.hasPauseSpeed() : !control.isSteady();
      if (isNew || !control.hasTarget()) belt.settle();
      // A run that a kill interrupted is active, and has no pause to end.
      isTakenUp = run.status === PAUSED && !belt.isSettling() && !control.hasPauseSpeed();
    },
    takeReport,
    lap: () => lap(),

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
        cue(() =>
          feedback.stepProgressFeedback({
            currentStepIndex,
            flatSteps,
            laps,
            currentLapDuration,
            movingTime: times.elapsedMovingTime,
            isFreeRun: flatSteps.length === 0,
            allStepsComplete: flatSteps.length > 0 && laps.length >= flatSteps.length,
          }),
        );
      }
      const late = Math.max(0, -(lapRemainingTime ?? 0));
      if (lapCompletePercentage >= 100) lap(late > LATEST_TICK_MS ? 0 : late);
    },

    /** Before the machine comes, goes or is exchanged. */
    changeDevice() {
      breakOff();
      if (belt.device) run.currentPace = run.beltHeadsFor || run.beltSpeed || run.currentPace;
    },

    /** A rest must not be resumed at the speed of the sprint before it, nor the sprint at that of the rest. */
    pause() {
      breakOff();
      // In its own time the belt is as slow as it was started, which says nothing of the run.
      run.beltSpeed = belt.isInHand ? undefined : (dueSpeed ?? run.beltHeadsFor ?? run.beltSpeed);
      log('ROT: New treadmill event: ', { eventType: ActivityEventType.PAUSE });
      life.pause(run);
    },

    resume() {
      lastReport = ble.latestReport() ?? undefined;
      log('ROT: New treadmill event: ', { eventType: ActivityEventType.RESUME });
      takeBack();
      life.resume(run);
      // What was measured last may be older than what the runner has chosen since.
      const chosen = speedOf(run, currentStep(run)) || Infinity;
      dueSpeed = isTakenUp ? undefined : Math.min(run.beltSpeed ?? 0, chosen);
      isTakenUp = false;
      drive();
    },

    async adjustSpeed(increase: boolean, amount?: number) {
      // Machines go by km/h.
      const unit = belt.device ? 'KILOMETERS' : life.unit();
      const change = (increase ? 1 : -1) * (amount ?? SPEED_ADJUSTMENT) * METERS_PER_SECOND_MAP[unit];
      const step = currentStep(run);
      // "Faster" is about the speed that is still to come, "slower" about the belt as it is.
      const isLeft = !belt.isInHand && raisedTo === undefined;
      if (increase && belt.device && belt.isSettling() && isLeft && isDriveDue()) {
        takeBack();
        const planned = dueSpeed || speedOf(run, step);
        if (!planned || !control.takesTargets()) return;
        dueSpeed = planned + change;
        return chooseSpeed(run, step, dueSpeed);
      }

      const told = control.adjustDeviceSpeed(increase, amount);
      // Whoever asks a belt to be slower than it can be means its slowest speed.
      const kept = increase ? 0 : control.slowest();
      const measured = told ? told.speed * METERS_PER_SECOND_MAP.KILOMETERS : kept;
      const speed = belt.device ? measured : run.currentPace + change;
      // A sum of tenths misses 0 by a hair.
      if (speed < 1e-6) return;
      belt.isInHand = false;
      if (!belt.device) setPace(speed);
      choose(speed, increase && !!belt.device);
      if (!belt.device && !run.flatSteps.length) run.freeRunSpeed = speed;
      await told?.answer;
    },

    /** Back to the step's own incline, or to its own speed, if that is slower: a tap on a figure speeds no belt up. */
    reconfigureStep(configureIncline: boolean) {
      const step = currentStep(run);
      if (!step) return;
      if (configureIncline) return control.configureIncline(step);
      const speed = step.treadSpeedMPS ?? 0;
      if (!belt.device) return setPace(speed);
      if (speed && control.lowerTo(toKmh(speed))) chooseSpeed(run, step, speed);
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
