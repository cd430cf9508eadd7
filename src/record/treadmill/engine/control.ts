import { StepType } from '@/api/enums';
import type { FlattenedStep } from '@/running/workout/steps';
import { logger } from '@/services/logger';
import { convertSpeedToMetersPerSecond } from '@/text/units';

import { STANDS_AFTER_REPORTS } from '../../ble/beltWatch';
import { type BLECommandType, DEFAULT_SPEED_RANGE } from '../../ble/protocol';
import type { TreadmillReport } from '../../ble/treadmillData';
import type { BLE, BLEDevice } from '../../ble/types';
import { createCourse, FASTEST_START } from './course';
import { createDeadline } from './deadline';
import { getTreadmillIncline } from './inclines';
import { formatTreadmillSpeed, toKmh } from './units';

// Speeds are km/h here, and inclines tenths of a percent.
export const DEFAULT_FREE_RUN_SPEED = 4;
export const LARGE_SPEED_ADJUSTMENT = 3;
export const SPEED_ADJUSTMENT = 0.1;
export const MAX_INCLINE = 100;
const INCLINE_ADJUSTMENT = 5;
/** The belt slows down in a pause, and doesn't stop. */
const PAUSE_SPEED = 1;
const INCLINE_REPEAT_MS = 1000;
const SLOWER_REPEAT_MS = 2000;

interface Machine {
  ble: BLE;
  /** The one under this run. */
  device(): BLEDevice | null;
  /** Asked for every command, at the moment when it would be sent. */
  allows(command: BLECommandType): boolean;
  /** A belt that runs may be slowed under a pause, too. */
  maySlow(isSeenToRun: boolean): boolean;
}

interface StepTargets {
  step?: FlattenedStep;
  withIncline: boolean;
  /** In m/s, in place of the step's own. */
  customSpeed?: number;
}

/**
 * Turns the recorder's intentions into commands. Without a machine it does nothing.
 *
 * Somebody stands on the belt. It gets faster only as a press or the workout's next step says, once, and never beyond
 * what the runner meant last. Slower speeds always get through, and are repeated until the machine reports them.
 */
export function createTreadmillControl({ ble, device, allows, maySlow }: Machine) {
  const course = createCourse();
  const slowerRepeat = createDeadline();
  const inclineRepeat = createDeadline();
  let incline = 0;
  let reportedIncline = 0;
  let standstills = 0;
  /** Speeds that the machine hasn't taken yet. Reports that come before its answer are older. */
  let unanswered = 0;

  async function sendSpeed(isRepeat = false): Promise<boolean> {
    const [machine, speed] = [device(), course.to()];
    slowerRepeat.clear();
    if (!machine) return false;
    unanswered++;
    const isDone = await ble.send(machine, 'SPEED', speed, isRepeat);
    unanswered--;
    if (isDone || course.to() !== speed) return isDone;
    course.refuse();
    // The machine may be silent, and no report tell of it.
    if (course.isSlowing()) slowerRepeat.set(SLOWER_REPEAT_MS, () => repeat(false));
    return false;
  }

  function repeat(isSeenToRun: boolean) {
    if (!course.isSlowing() || !maySlow(isSeenToRun)) return;
    logger.info('ROT: The belt is not slowing down. Telling it again.');
    void sendSpeed(true);
  }

  /** Every speed passes here. A slower one that can't be sent yet is, as soon as the belt is seen to run. */
  async function setSpeed(speed: number, mustSlow = false): Promise<boolean> {
    if (!device()) return false;
    const isAllowed = allows('SPEED');
    if (isAllowed || (speed < course.slowest() && maySlow(true))) course.begin(speed, mustSlow);
    return isAllowed && sendSpeed();
  }

  /** Without a press. */
  const slowTo = (speed: number) => setSpeed(Math.min(speed, course.slowest()), true);

  async function setIncline(value: number): Promise<boolean> {
    inclineRepeat.clear();
    const machine = device();
    if (!machine || !allows('INCLINE')) return false;
    incline = value;
    return ble.send(machine, 'INCLINE', value);
  }

  const lowest = () => ble.read().deviceData?.speedRange?.min || PAUSE_SPEED;

  const configureStepIncline = () => void setIncline(getTreadmillIncline(device()?.name));

  function configureIncline(step?: FlattenedStep) {
    if (!step?.treadIncline) return void setIncline(0);
    configureStepIncline();
    // Some machines miss an incline that comes right after a speed.
    inclineRepeat.set(INCLINE_REPEAT_MS, configureStepIncline);
  }

  return {
    configureStepIncline,
    configureIncline,
    stands: () => standstills >= STANDS_AFTER_REPORTS,
    takesTargets: () => !!device() && allows('SPEED'),
    /** In m/s: the speed that the belt has been told, and hasn't reached yet. */
    headsFor: () => toMPS(course.headsFor()),
    /** In m/s: the speed to which somebody has lowered the belt at its console. */
    slowedTo: () => toMPS(course.slowedTo()),
    /** In m/s: where somebody has brought the belt at its console since it was started, or slowed for a pause. */
    handSpeed: () => toMPS(course.byHand()),
    /** In m/s. */
    getsTo: (speed: number) => course.getsTo(toKmh(speed)),
    slowest: () => toMPS(Number.isFinite(course.slowest()) ? course.slowest() : lowest())!,
    /** Another machine. */
    forget: course.stand,
    settle: course.start,
    assume: (speed: number) => course.assume(toKmh(speed)),

    /** The machine says which speed it was given: nothing, unless somebody has done that at its console. */
    hearTarget(kmh: number, isStarting: boolean) {
      const change = course.hearTarget(kmh);
      return isStarting && kmh <= FASTEST_START && !course.isHandled(kmh) ? undefined : change;
    },

    isSteady: course.isSteady,
    hasTarget: () => course.to() > 0,
    hasPauseSpeed: () => course.to() <= PAUSE_SPEED,

    async pause() {
      logger.info('ROT: Pausing treadmill activity.');
      // A speed could set a belt going that stands.
      if (standstills < STANDS_AFTER_REPORTS) await slowTo(PAUSE_SPEED);
    },

    /** The steps are done. */
    finish(speed = PAUSE_SPEED) {
      void slowTo(speed);
      void setIncline(0);
    },

    configureStep({ step, withIncline, customSpeed }: StepTargets) {
      if (!device()) return;
      logger.info('ROT: Configuring step for device.');
      if (step && step.type !== StepType.WorkoutStep) return;
      const speed = customSpeed || step?.treadSpeedMPS;
      if (speed || !step) void setSpeed(speed ? toKmh(speed) : DEFAULT_FREE_RUN_SPEED);
      if (withIncline || !step) configureIncline(step);
    },

    /** Says whether the belt had been told a faster one. */
    lowerTo(speed: number): boolean {
      if (speed >= course.aim()) return false;
      void setSpeed(speed);
      return true;
    },

    /** Gives the new speed, and when the machine has answered; null when there is none. */
    adjustDeviceSpeed(increase: boolean, amount = SPEED_ADJUSTMENT) {
      if (!device() || !maySlow(true) || (increase && !allows('SPEED')) || standstills >= STANDS_AFTER_REPORTS)
        return null;
      logger.info(`Adjusting speed for device. Increase: ${increase}`);
      const { max } = ble.read().deviceData?.speedRange ?? DEFAULT_SPEED_RANGE;
      const before = increase ? course.aim() : course.slowest();
      // Rounded, or a sum of tenths ends a hair beyond the range.
      const wished = Math.round((before + (increase ? amount : -amount)) * 100) / 100;
      const speed = increase ? wished : Math.min(before, Math.max(wished, lowest()));
      // The belt may be as slow as it can be, and on its way to a faster speed.
      if (increase ? speed > max : speed >= before && speed >= course.aim()) return null;
      if (!increase && course.isFalling()) return null;
      return { speed, answer: setSpeed(speed) };
    },

    async adjustDeviceIncline(increase: boolean, amount = INCLINE_ADJUSTMENT): Promise<void> {
      if (!device()) return;
      logger.info(`Adjusting incline for device. Increase: ${increase}`);
      const wished = Math.max(0, incline + (increase ? amount : -amount));
      if (wished !== incline && wished <= MAX_INCLINE) await setIncline(wished);
    },

    /** Adjustments start from where the machine is. */
    follow({ speed, inclination }: TreadmillReport) {
      if (inclination !== undefined) {
        // Some machines report 0 all along. Only from one that has told of a hill does it mean that the deck is flat.
        if (inclination || reportedIncline) incline = inclination;
        reportedIncline = inclination;
      }
      if (speed !== undefined) standstills = speed ? 0 : standstills + 1;
      if (standstills === STANDS_AFTER_REPORTS) course.stand();
      if (speed && course.hear(formatTreadmillSpeed(speed), unanswered > 0)) repeat(true);
    },

    checkClock() {
      inclineRepeat.check();
      slowerRepeat.check();
    },

    release() {
      inclineRepeat.clear();
      slowerRepeat.clear();
    },
  };
}

const toMPS = (kmh: number | undefined) => kmh && convertSpeedToMetersPerSecond(kmh, 'KILOMETERS');
