import { clock } from '@/platform/clock';
import { motion, type MotionSample } from '@/platform/motion';
import { calculateAccelerationMagnitude, calculateJerk } from '@/running/recording/geometry';
import type { FormattedLocation } from '@/running/recording/location';
import { ActivityStatus } from '@/running/recording/model';
import { stepIsLowIntensity, stepIsOpenStepCountdown } from '@/running/workout/steps';
import { logger } from '@/services/logger';

import type { Life } from '../../engine/life';
import { currentStep } from '../../engine/recording';
import { recordSettingsOf } from '../../settings/recordSettings';
import { marksLap, resumesByItself, type Run } from './run';

const MOTION_PERIOD_MS = 500;
const WINDOW_LENGTH = 10;

/** Mean jerks, in g per second. */
const PAUSE_BELOW = 0.25;
const RESUME_ABOVE = 0.4;
const START_ABOVE = 0.6;

/** How fast a fix must be to show movement, in m/s, and how long it does. */
const RUNNER = { speed: 0.6, lasts: 5000 };
/** The next fix of a walker comes later, and on a steep climb none is much faster than one that stands. */
const WALKER = { speed: 0.2, lasts: 15_000 };
const FASTEST_WALK = 1.6;

interface MotionSettings {
  autoPause: boolean;
  startOnMotion: boolean;
}

/** A run that has paused itself resumes itself, also when a launch without a connection finds no settings. */
const followsMotion = (run: Run, { autoPause }: MotionSettings) => autoPause || resumesByItself(run);

const needsMotion = (run: Run, settings: MotionSettings): boolean =>
  run.status === ActivityStatus.WAITING_START ||
  (followsMotion(run, settings) && (run.status === ActivityStatus.ACTIVE || run.status === ActivityStatus.PAUSED));

/** How hard the phone has been shaken over its last ten samples. */
function createMotionWindow() {
  let jerks: number[] = [];
  let last: { magnitude: number; timestamp: number } | undefined;

  return {
    /** Gives the mean jerk, once there are enough samples. */
    add({ x, y, z, timestamp }: MotionSample): number | undefined {
      const magnitude = calculateAccelerationMagnitude(x, y, z);
      jerks.push(last ? Math.abs(calculateJerk([last.magnitude, magnitude], [last.timestamp, timestamp])) : 0);
      last = { magnitude, timestamp };
      if (jerks.length > WINDOW_LENGTH) jerks.shift();
      return jerks.length < WINDOW_LENGTH ? undefined : jerks.reduce((sum, jerk) => sum + jerk) / WINDOW_LENGTH;
    },

    /** Whoever sets off moves before the mean tells it. */
    isStirring: () => jerks.slice(-2).some((jerk) => jerk > RESUME_ABOVE),

    clear() {
      jerks = [];
      last = undefined;
    },
  };
}

export const showsMovement = (fix: FormattedLocation, { speed } = RUNNER): boolean => (fix.coords.speed ?? 0) > speed;

/** A fix with the moment at which it came. Android's carry the time of the satellites, and the phone's may differ. */
export interface Received {
  fix: FormattedLocation;
  at: number;
}

const isMoving = (latest: Received | undefined, as = RUNNER) =>
  !!latest && clock.now() - latest.at < as.lasts && showsMovement(latest.fix, as);

const isWalking = ({ waypoints }: Run) =>
  waypoints.slice(-5).reduce((sum, { rawSpeed = 0 }) => sum + rawSpeed, 0) < 5 * FASTEST_WALK;

type Decision = 'auto-pause' | 'auto-resume' | 'start-on-motion';

/** What the phone's motion asks for. A runner may stand still in a rest, and a pause by hand lasts. */
function decideByMotion(
  run: Run,
  settings: MotionSettings,
  jerkAverage: number,
  latestLocation: Received | undefined,
): Decision | undefined {
  const moves = isMoving(latestLocation);
  if (run.status === ActivityStatus.WAITING_START) {
    return settings.startOnMotion && moves && jerkAverage > START_ABOVE ? 'start-on-motion' : undefined;
  }
  const step = currentStep(run);
  if (!followsMotion(run, settings) || run.isManuallyPaused) return undefined;
  // A lap that is about to end may lead into a rest, where nothing would end the pause.
  if (stepIsLowIntensity(step?.intensity, step?.speedDesc) || marksLap(run.mark)) return undefined;
  // In a countdown the runner puts the phone away, and may stand.
  const mayPause = run.status === ActivityStatus.ACTIVE && !stepIsOpenStepCountdown(step);
  const stands = jerkAverage < PAUSE_BELOW && !isMoving(latestLocation, isWalking(run) ? WALKER : RUNNER);
  if (mayPause && stands) return 'auto-pause';
  if (run.status === ActivityStatus.PAUSED && (moves || jerkAverage > RESUME_ABOVE)) return 'auto-resume';
  return undefined;
}

/** Lets a run start, pause and resume by itself. The sensor is on only while there is something to decide. */
export function createMotionWatch(
  life: Life<Run>,
  latestFix: () => Received | undefined,
  onDecision: (decision: Decision, jerkAverage: number) => void,
  /** Before each decision. */
  onMotion: () => void,
) {
  const window = createMotionWindow();
  let stopSensing: (() => void) | undefined;
  let status: ActivityStatus | undefined;
  let stepIndex: number | undefined;

  function onSample(sample: MotionSample) {
    onMotion();
    const { run, profile } = life;
    const jerkAverage = window.add(sample);
    if (!run || jerkAverage === undefined) return;
    const decision = decideByMotion(run, recordSettingsOf(profile), jerkAverage, latestFix());
    if (!decision || (decision === 'auto-pause' && window.isStirring())) return;
    window.clear();
    onDecision(decision, jerkAverage);
  }

  function release() {
    stopSensing?.();
    stopSensing = undefined;
    window.clear();
  }

  return {
    /** After every change of the run or the settings. */
    update() {
      const { run, profile } = life;
      if (!run || !needsMotion(run, recordSettingsOf(profile))) return release();
      // How the runner moved before a pause tells nothing about its end, nor does a rest about the repeat after it.
      if (run.status !== status || run.currentStepIndex !== stepIndex) window.clear();
      [status, stepIndex] = [run.status, run.currentStepIndex];
      stopSensing ??= motion.watch(MOTION_PERIOD_MS, onSample, (error) =>
        logger.info('The accelerometer failed', error),
      );
    },
    release,
  };
}
