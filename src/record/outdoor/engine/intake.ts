import { LAP_MINIMUM_TIME } from '@/running/recording/constants';
import { getMetersBetweenCoordinates } from '@/running/recording/geometry';
import type { FormattedLocation } from '@/running/recording/location';
import { type ActivityLap, ActivityStatus, type Waypoint, WaypointType } from '@/running/recording/model';
import {
  stepDistanceInMeters,
  stepIsDistanceStep,
  stepIsOpenStep,
  stepIsOpenStepCountdown,
  stepIsPacedStep,
  stepIsTimeStep,
} from '@/running/workout/steps';

import type { Life } from '../../engine/life';
import { LONGEST_STRETCH_MS } from '../../engine/progress';
import { currentStep } from '../../engine/recording';
import { LONGEST_ABSENCE_MS } from '../../engine/status';
import { isTooFast, serviceConfig } from '../../location/sources';
import { lapEndPoint, lapUntil, placeFix } from './laps';
import { showsMovement } from './motionCheck';
import {
  allStepsComplete,
  averageSpeedOf,
  distanceOf,
  isFreeRun,
  lapDistanceOf,
  type Mark,
  type MarkKind,
  marksLap,
  positionOf,
  resumesByItself,
  type Run,
} from './run';
import { createSpeedWindow } from './speedWindow';

const WORST_ACCURACY = 30;
/** How long a mark waits for its fix, and after how long a silence a fix is asked for. */
const FIX_WAIT_MS = 10_000;
const LATE_LAP_MS = 10_000;
/** A fix that is so much older than a press has been held up, and tells nothing of the press's place. */
const HELD_UP_MS = 1000;
/** The part of a lap that may have been run so without spoiling its figures: a bend in it makes the way too short. */
const MOST_UNSEEN = 0.1;
/** In metres. Whoever got no further in it has stood, and the place is known after all. */
const SHORT_WAY = 25;

const WAYPOINT_TYPES: Partial<Record<MarkKind, WaypointType>> = {
  pause: WaypointType.PAUSE,
  autoPause: WaypointType.AUTO_PAUSE,
  resume: WaypointType.RESUME,
  autoResume: WaypointType.AUTO_RESUME,
};

const marksPause = (mark?: Mark) => mark?.kind === 'pause' || mark?.kind === 'autoPause';
const marksResume = (mark?: Mark) => mark?.kind === 'resume' || mark?.kind === 'autoResume';

export const isAccurate = ({ coords: { accuracy } }: FormattedLocation) =>
  !!accuracy && accuracy > 0 && accuracy <= WORST_ACCURACY;

export type Intake = ReturnType<typeof createIntake>;

/**
 * Turns fixes, marks and the passing time into a run's waypoints and laps, and walks through its steps. The answer to
 * `askForFix` comes back like any other fix, or never.
 */
export function createIntake(run: Run, life: Life<Run>, askForFix: () => void) {
  const { stopwatch, feedback, log, cue } = life;
  const speeds = createSpeedWindow();
  // Of a run that is taken up again, as its last waypoint left them: in a pause no other comes.
  const figures = {
    currentSpeed: 0,
    averageSpeed: averageSpeedOf(distanceOf(run), run.waypoints.at(-1)?.movingTime ?? 0),
    lapDistance: lapDistanceOf(run),
    lapAverageSpeed: averageSpeedOf(lapDistanceOf(run), run.activeLapDetails?.movingTime ?? 0),
  };
  /** The last fix, or the last time that one was asked for. */
  let silentSince = stopwatch.now();

  /** The lap in progress began in a long gap between two fixes. */
  let beganUnseen = false;
  /** How long the other gaps in it lasted. */
  let unseenTime = 0;
  /** The last lap, without the figures that nobody measured. */
  let lapToTell: ActivityLap | undefined;

  /** The waypoints after it only repeat it. */
  const lastFix = (): Waypoint | undefined => run.waypoints[(run.repeatsFrom ?? run.waypoints.length) - 1];

  /** No new fix is older. It may well be older than the end of a timed step. */
  const recordedUntil = () =>
    Math.max(lastFix()?.timestamp ?? stopwatch.times.lapStartTimestamp, run.events.at(-1)?.[0] ?? 0);

  const timeOf = (fix: FormattedLocation) => stopwatch.momentOf(Date.parse(fix.timestamp));
  // A receiver may begin with the place where it was last switched on.
  let lastFixTime = recordedUntil() - FIX_WAIT_MS;
  let lastMoveTime = lastFixTime;
  let behindSince: number | undefined;

  /** Older than the last fix. When no others have come for a while, it is the receiver's clock that has changed. */
  function isOvertaken(time: number): boolean {
    behindSince = time < lastFixTime ? (behindSince ?? stopwatch.now()) : undefined;
    return behindSince !== undefined && stopwatch.now() - behindSince < FIX_WAIT_MS;
  }

  function shouldProcessLocation(fix: FormattedLocation): boolean {
    const { coords } = fix;
    const time = timeOf(fix);
    if (!coords || !Number.isFinite(coords.latitude) || !Number.isFinite(coords.longitude) || Number.isNaN(time)) {
      log('ROD: addWaypointToActivity() skip location - no coords or timestamp', { accuracy: coords?.accuracy });
      return false;
    }
    if (isOvertaken(time)) return false;
    if (marksLap(run.mark) || isAccurate(fix)) return true;
    log(`ROD: addWaypointToActivity() skip location - poor accuracy: ${coords.accuracy}`);
    return false;
  }

  /** Says whether the fix was taken in. */
  function addWaypointToActivity(fix: FormattedLocation): boolean {
    const now = stopwatch.now();
    const measured = timeOf(fix);
    // Where the receiver's clock disagrees with the phone's, the phone's counts: the stopwatch runs on it.
    const time = measured >= recordedUntil() && measured <= now ? measured : now;
    if (run.mark && (time - run.mark.time > FIX_WAIT_MS || run.mark.time - time > HELD_UP_MS)) settleMark();

    const isAwaited = run.status === ActivityStatus.ACTIVE || (run.status === ActivityStatus.PAUSED && run.mark);
    if (!isAwaited || !shouldProcessLocation(fix)) return false;
    lastFixTime = measured;
    endTimeSteps(time);
    const moment = Math.max(time, run.mark?.time ?? 0);
    // A poor fix is good enough to end a lap, but not to move the runner.
    if (!isAccurate(fix)) take(repeatLastWaypoint(moment), moment);
    else {
      const waypoint = waypointOf(fix, moment);
      if (placeFix(run, waypoint)) showFigures(waypoint);
      else take(waypoint, moment);
    }
    return true;
  }

  /** Applies the waiting mark without a fix, at the last waypoint. */
  function settleMark() {
    if (run.mark) take(repeatLastWaypoint(run.mark.time), run.mark.time);
  }

  const placeInRun = () => ({ stepIndex: isFreeRun(run) ? 0 : run.currentStepIndex, lapIndex: run.laps.length });

  function waypointOf(fix: FormattedLocation, moment: number): Waypoint {
    const { coords } = fix;
    const last = lastFix();
    const measured = { latitude: coords.latitude!, longitude: coords.longitude! };
    const movingTime = stopwatch.timesAt(moment).elapsedMovingTime;
    const wayTo = getMetersBetweenCoordinates(last, measured);
    // Asked for in a silence. The runner stands, and only the receiver wanders.
    const stands = !!last && wayTo < serviceConfig.distanceFilter && moment - last.timestamp >= FIX_WAIT_MS;
    const position = stands ? positionOf(last) : measured;
    // The receiver had lost itself, or has now: it takes its position up, but nobody ran there. One that only stood still
    // in a tunnel makes up for all of it at once.
    const isLeap = !!last && isTooFast(wayTo, Math.max(moment - last.timestamp, timeOf(fix) - lastMoveTime));
    if (!stands) lastMoveTime = timeOf(fix);
    const distance = (last?.distance ?? 0) + (run.skipsWay || stands || isLeap ? 0 : wayTo);
    run.skipsWay = false;
    const { lapStartTimestamp } = stopwatch.times;
    const sinceLast = last ? movingTime - last.movingTime : 0;
    const isGap = sinceLast > LONGEST_STRETCH_MS && distance - last!.distance > SHORT_WAY;
    const beginsLap = !!last && last.timestamp < lapStartTimestamp && lapStartTimestamp <= moment;
    // What was held up until a lap's first fix tells nothing of its speed, and neither does a way that may have had bends.
    if (beginsLap || isGap) speeds.clear();
    if (beginsLap) beganUnseen = isGap;
    else if (isGap) unseenTime += sinceLast;
    return {
      timestamp: last ? moment : run.activity.summary.startTimestamp,
      movingTime,
      ...position,
      distance,
      speed: speeds.getSmoothedSpeed(timeOf(fix), distance, coords.speed),
      elevation: coords.altitude ?? 0,
      ...placeInRun(),
      rawSpeed: coords.speed ?? undefined,
      accuracy: coords.accuracy!,
      elevationAccuracy: coords.altitudeAccuracy ?? undefined,
      type: (run.mark && WAYPOINT_TYPES[run.mark.kind]) ?? (last ? undefined : WaypointType.START),
    };
  }

  function repeatLastWaypoint(moment: number): Waypoint | undefined {
    const last = run.waypoints.at(-1);
    if (!last) return undefined;
    run.repeatsFrom ??= run.waypoints.length;
    const movingTime = stopwatch.timesAt(moment).elapsedMovingTime;
    return { ...last, timestamp: moment, movingTime, ...placeInRun(), type: run.mark && WAYPOINT_TYPES[run.mark.kind] };
  }

  /** Steps go on before the first fix too; there is no waypoint then. */
  function take(waypoint: Waypoint | undefined, moment: number) {
    const { mark } = run;
    run.mark = undefined;
    if (marksPause(mark)) log('ROD: addWaypointToActivity() pause event');
    if (marksResume(mark)) log('ROD: addWaypointToActivity() resume event');
    if (waypoint && !run.waypoints.length) placeEarlierLaps(waypoint);

    const [lapsBefore, stepBefore] = [run.laps.length, run.currentStepIndex];
    if (mark && marksLap(mark)) endMarkedLap(mark, waypoint, moment);
    // The stopwatch begins no lap in a pause, so this one waits for the resume.
    else if (waypoint && !marksPause(mark)) endDistanceLaps(waypoint);
    const hasEndedLap = run.laps.length > lapsBefore;

    if (waypoint) append(waypoint, moment, hasEndedLap);

    if (run.currentStepIndex > stepBefore) cueStepEnd();
    if (waypoint && !hasEndedLap && !marksPause(mark) && !marksResume(mark)) {
      cueProgress(moment);
      cuePace(waypoint);
    }
  }

  function placeEarlierLaps(first: Waypoint) {
    if (!run.laps.length) return;
    const position = positionOf(first);
    run.laps = run.laps.map((lap) => ({ ...lap, startCoordinate: position, endCoordinate: position }));
  }

  function append(waypoint: Waypoint, moment: number, beginsLap: boolean) {
    const { speed, elevation } = waypoint;
    const { lapMovingTime, lapTotalTime } = stopwatch.timesAt(moment);
    const soFar = beginsLap ? undefined : run.activeLapDetails;
    run.waypoints.push(waypoint);
    run.activeLapDetails = {
      lapStartWaypoint: run.activeLapDetails?.lapStartWaypoint ?? waypoint,
      movingTime: lapMovingTime,
      totalTime: lapTotalTime,
      maxSpeed: Math.max(speed, soFar?.maxSpeed ?? speed),
      maxElevation: Math.max(elevation, soFar?.maxElevation ?? elevation),
      minElevation: Math.min(elevation, soFar?.minElevation ?? elevation),
    };
    figures.lapDistance = beginsLap ? 0 : lapDistanceOf(run);
    figures.lapAverageSpeed = averageSpeedOf(figures.lapDistance, lapMovingTime);
    showFigures(waypoint);
  }

  function showFigures({ speed, distance, movingTime }: Waypoint) {
    figures.currentSpeed = speed;
    figures.averageSpeed = movingTime > 0 ? distance / (movingTime / 1000) : 0;
    silentSince = stopwatch.now();
  }

  const lapDistanceTo = (end: Waypoint | undefined) =>
    end && run.activeLapDetails ? end.distance - run.activeLapDetails.lapStartWaypoint.distance : 0;

  function isTooSoonForLap(moment: number): boolean {
    const isTooSoon = moment - stopwatch.times.lapStartTimestamp < LAP_MINIMUM_TIME;
    if (isTooSoon) log('ROD: addWaypointToActivity() skip lap - previous lap is less than 2 seconds old');
    return isTooSoon;
  }

  /** When the current step is over; never, unless it is a time step. */
  function stepEndsAt(): number {
    const step = currentStep(run);
    if (!stepIsTimeStep(step)) return Infinity;
    const now = stopwatch.now();
    const length =
      (stepIsOpenStepCountdown(step) ? (run.openStepCountdownStart ?? 0) : 0) + step!.durationValue! * 1000;
    return now + length - stopwatch.timesAt(now).lapMovingTime;
  }

  function endTimeSteps(until: number) {
    if (!closeTimeSteps(until)) return;
    cueStepEnd();
    askForFix();
  }

  /** Each at its moment, however late it is noticed: the excess belongs to the next step. Says whether one was over. */
  function closeTimeSteps(until: number): boolean {
    const stepBefore = run.currentStepIndex;
    // A press that waits for its fix ends the step.
    while (run.status === ActivityStatus.ACTIVE && !marksLap(run.mark) && stepEndsAt() <= until) {
      settleMark();
      const due = stepEndsAt();
      if (until - due > LATE_LAP_MS) log('ROD: checkTimeStep() time lap was more than 10 seconds late');
      log('ROD: checkTimeStep() time lap ended', { lapMovingTime: stopwatch.timesAt(due).lapMovingTime });
      const lastWaypoint = repeatLastWaypoint(due);
      const end = lastWaypoint && { ...lastWaypoint, type: WaypointType.LAP_END };
      closeLap('time', end, due);
      if (end) append(end, due, true);
    }
    return run.currentStepIndex > stepBefore;
  }

  function endMarkedLap({ time }: Mark, waypoint: Waypoint | undefined, moment: number) {
    const next = run.flatSteps[run.currentStepIndex + 1];
    if (stepIsOpenStep(currentStep(run)) && stepIsOpenStepCountdown(next)) {
      // The countdown's end closes one lap over both.
      log('ROD: addWaypointToActivity() open step ended - starting 10 second countdown');
      run.currentStepIndex++;
      run.openStepCountdownStart = stopwatch.timesAt(moment).lapMovingTime;
    } else if (!isTooSoonForLap(time)) {
      closeLap('manual', waypoint, moment);
    }
  }

  /** More than one when a gap in the fixes spans whole steps. */
  function endDistanceLaps(waypoint: Waypoint) {
    for (let step = currentStep(run); stepIsDistanceStep(step); step = currentStep(run)) {
      const length = stepDistanceInMeters(step);
      const covered = lapDistanceTo(waypoint);
      if (!length || covered < length || isTooSoonForLap(waypoint.timestamp)) return;

      const last = run.waypoints.at(-1)!;
      const end = lapEndPoint(last, waypoint, covered - length);
      log('ROD: addWaypointToActivity() distance lap ended', {
        newLapDistance: covered,
        lapDistanceOver: covered - length,
        lapTimeOver: (waypoint.timestamp - end.timestamp) / 1000,
      });
      // After a pause, the fix that told of it lies beyond the end already.
      run.waypoints.push({ ...end, distance: Math.max(end.distance, last.distance) });
      // Its distance is the step's, whatever a later fix tells.
      run.repeatsFrom = undefined;
      closeLap('distance', end, end.timestamp, { distance: length, gap: waypoint.movingTime - last.movingTime });
      // The gap may hold the rest after it, too.
      if (closeTimeSteps(waypoint.timestamp)) placeFix(run, waypoint);
      Object.assign(waypoint, placeInRun());
    }
  }

  /** `gap`: the time between the two fixes around its end, as far as they are known. */
  function closeLap(
    trigger: 'distance' | 'time' | 'manual',
    end: Waypoint | undefined,
    moment: number,
    { distance = lapDistanceTo(end), gap = 0 } = {},
  ) {
    const step = currentStep(run);
    // The countdown only follows what was run.
    const stepRun = stepIsOpenStepCountdown(step) ? run.flatSteps[run.currentStepIndex - 1] : step;
    const times = stopwatch.timesAt(moment);
    const lap: ActivityLap = {
      ...lapUntil(run, stopwatch, { end, distance, ...times }),
      lapIntensity: stepRun?.intensity ?? undefined,
      lapDurationType: step?.durationType ?? undefined,
      lapSpeedDesc: stepRun?.speedDesc ?? undefined,
    };
    const sinceLastFix = trigger === 'time' && end ? end.movingTime - lastFix()!.movingTime : 0;
    const endsUnseen = Math.max(gap, sinceLastFix) > LONGEST_STRETCH_MS;
    const isGuess = beganUnseen || endsUnseen || unseenTime > times.lapMovingTime * MOST_UNSEEN;
    lapToTell = {
      ...lap,
      movingTime: isGuess && trigger === 'distance' ? 0 : lap.movingTime,
      averageSpeed: isGuess ? 0 : averageSpeedOf(distance, times.lapMovingTime - sinceLastFix),
    };
    beganUnseen = endsUnseen;
    unseenTime = 0;
    run.laps = [...run.laps, lap];
    run.currentStepIndex++;
    run.openStepCountdownStart = undefined;
    run.activeLapDetails = end && {
      lapStartWaypoint: end,
      movingTime: 0,
      totalTime: 0,
      maxSpeed: end.speed,
      maxElevation: end.elevation,
      minElevation: end.elevation,
    };
    stopwatch.lap(moment);
    speeds.clear();
    log('ROD: addWaypointToActivity() new lap created', {
      trigger,
      completedStepDurationType: step?.durationType,
      completedStepIndex: run.currentStepIndex - 1,
      currentStepIndex: run.currentStepIndex,
    });
  }

  function cueStepEnd() {
    const { currentStepIndex: stepIndex, flatSteps: steps } = run;
    const laps = lapToTell ? [...run.laps.slice(0, -1), lapToTell] : run.laps;
    const movingTime = stopwatch.timesAt(stopwatch.times.lapStartTimestamp).elapsedMovingTime;
    cue(() => feedback.stepEnd({ stepIndex, laps, steps, movingTime, speakSpeed: false }));
  }

  function cueProgress(moment: number) {
    const { currentStepIndex, flatSteps, laps } = run;
    const { lapMovingTime, elapsedMovingTime } = stopwatch.timesAt(moment);
    cue(() =>
      feedback.stepProgressFeedback({
        currentStepIndex,
        flatSteps,
        laps,
        currentLapDuration: stepIsTimeStep(currentStep(run)) ? lapMovingTime : lapDistanceOf(run),
        movingTime: elapsedMovingTime,
        isFreeRun: isFreeRun(run),
        allStepsComplete: allStepsComplete(run),
      }),
    );
  }

  function cuePace({ speed }: Waypoint) {
    const step = currentStep(run);
    if (!step?.paces || !stepIsPacedStep(step) || !speeds.isTelling()) return;
    const { lapStartTimestamp } = stopwatch.times;
    cue(() => feedback.stepPaceFeedback({ step, smoothLapSpeed: speed, lapStartTimestamp }));
  }

  function setMark(kind: MarkKind, time = stopwatch.now()) {
    run.mark = { kind, time };
    askForFix();
  }

  function lap() {
    log('ROD: lap() called (manual)');
    endTimeSteps(stopwatch.now());
    // Asked for twice, a lap still ends once.
    if (run.status !== ActivityStatus.ACTIVE || marksLap(run.mark)) return;
    settleMark();
    setMark('lapManual');
  }

  function pause(manual: boolean, moment = stopwatch.now()) {
    endTimeSteps(moment);
    settleMark();
    life.pause(run, moment);
    setMark(manual ? 'pause' : 'autoPause', moment);
  }

  function resume(manual: boolean, moment = stopwatch.now()) {
    settleMark();
    life.resume(run, moment);
    speeds.clear();
    run.skipsWay ||= manual || run.isManuallyPaused;
    run.isManuallyPaused = run.isAutoPaused = false;
    setMark(manual ? 'resume' : 'autoResume', moment);
  }

  function checkTimeStep(now: number) {
    endTimeSteps(now);
    const step = currentStep(run);
    if (stepIsTimeStep(step) && !stepIsOpenStepCountdown(step) && now < stepEndsAt()) cueProgress(now);
  }

  return {
    /** As of the last waypoint. */
    figures: figures as Readonly<typeof figures>,
    addWaypointToActivity,
    settleMark,
    /** It is cheap to ask. */
    isStepOver: () => run.status === ActivityStatus.ACTIVE && stepEndsAt() <= stopwatch.now(),
    lap,
    pause,
    resume,

    /**
     * Fixes from the time when the app was dead. Those that the run holds already are left out, and so is all that follows
     * too long an absence: a phone that is charged again may record its way to work.
     */
    catchUp(fixes: readonly FormattedLocation[], lastAlive: number) {
      // Nobody saw when the pause ended. Its time doesn't count, and neither does the way.
      run.skipsWay ||= run.status === ActivityStatus.PAUSED;
      const isForgotten = (moment: number) => moment - lastAlive >= LONGEST_ABSENCE_MS.ROD;
      for (const fix of fixes) {
        const time = Math.min(timeOf(fix), stopwatch.now());
        if (time <= recordedUntil()) continue;
        if (isForgotten(time)) break;
        lastAlive = Math.max(lastAlive, time);
        const endsPause = resumesByItself(run) && isAccurate(fix) && showsMovement(fix);
        if (endsPause) resume(false, time);
        addWaypointToActivity(fix);
      }
      if (!isForgotten(stopwatch.now())) return;
      if (run.status === ActivityStatus.ACTIVE) pause(true, lastAlive);
      run.isManuallyPaused = true;
    },

    /** A runner who comes back to the app in a countdown gets all of it again. */
    restartCountdown() {
      if (!stepIsOpenStepCountdown(currentStep(run))) return;
      run.openStepCountdownStart = stopwatch.timesAt(stopwatch.now()).lapMovingTime;
    },

    /** Does what has fallen due. It keeps no timers, since Android fires none in the background. */
    checkClock() {
      const now = stopwatch.now();
      if (run.mark && now - run.mark.time >= FIX_WAIT_MS) settleMark();
      if (run.status !== ActivityStatus.ACTIVE) return;
      checkTimeStep(now);
      if (run.mark || now - silentSince < FIX_WAIT_MS) return;
      silentSince = now;
      askForFix();
    },
  };
}
