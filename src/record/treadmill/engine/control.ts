import { StepType } from '@/api/enums';
import { clock } from '@/platform/clock';
import type { FlattenedStep } from '@/running/workout/steps';
import { logger } from '@/services/logger';
import { convertSpeedToMetersPerSecond } from '@/text/units';

import { type BLECommandType, DEFAULT_SPEED_RANGE } from '../../ble/protocol';
import type { TreadmillReport } from '../../ble/treadmillData';
import type { BLE, BLEDevice } from '../../ble/types';
import { createDeadline } from './deadline';
import { getTreadmillIncline } from './inclines';
import { formatTreadmillSpeed, toKmh } from './units';

// Speeds are km/h here, and inclines tenths of a percent.
export const DEFAULT_FREE_RUN_SPEED = 4;
export const LARGE_SPEED_ADJUSTMENT = 3;
export const LARGE_INCLINE_ADJUSTMENT = 10;
export const SPEED_ADJUSTMENT = 0.1;
export const MAX_INCLINE = 100;
const INCLINE_ADJUSTMENT = 5;
/** The belt slows down in a pause, and doesn't stop. */
const PAUSE_SPEED = 1;
const INCLINE_REPEAT_MS = 1000;
/** A belt that has come no nearer to the speed that it was told for this long isn't on its way there any more. */
const NEARS_WITHIN_MS = 3000;

interface Machine {
  ble: BLE;
  device(): BLEDevice | null;
  /** Asked for every command, at the moment when it would be sent. */
  allows(command: BLECommandType): boolean;
}

interface StepTargets {
  step?: FlattenedStep;
  configureIncline?: boolean;
  /** In m/s, in place of the step's own. */
  customSpeed?: number;
}

export type TreadmillControl = ReturnType<typeof createTreadmillControl>;

/** Turns the recorder's intentions into commands. Without a machine it does nothing. */
export function createTreadmillControl({ ble, device, allows }: Machine) {
  const current = { SPEED: PAUSE_SPEED, INCLINE: 0 };
  const inclineRepeat = createDeadline();
  let reportedSpeed = 0;
  let reportedIncline = 0;
  /** The speed that the belt was told last. */
  let course = { to: 0, isFaster: false, until: 0 };

  const isOnCourse = () =>
    !!reportedSpeed &&
    clock.now() < course.until &&
    (course.isFaster ? reportedSpeed < course.to : reportedSpeed > course.to);
  const isSlowing = () => !course.isFaster && isOnCourse();

  async function send(command: BLECommandType, value?: number): Promise<boolean> {
    const machine = device();
    return !!machine && allows(command) && ble.send(machine, command, value);
  }

  function set(setting: keyof typeof current, value: number) {
    if (setting === 'INCLINE') inclineRepeat.clear();
    if (device() && allows(setting)) {
      current[setting] = value;
      if (setting === 'SPEED') {
        course = { to: value, isFaster: value > reportedSpeed, until: clock.now() + NEARS_WITHIN_MS };
      }
    }
    return send(setting, value);
  }

  const configureStepIncline = () => void set('INCLINE', getTreadmillIncline(device()?.name));

  function finish(resetIncline = true, speed = PAUSE_SPEED) {
    inclineRepeat.clear();
    const slowed = set('SPEED', speed);
    if (resetIncline) void set('INCLINE', 0);
    return slowed;
  }

  return {
    start() {
      logger.info('ROT: Starting treadmill activity.');
      return send('START');
    },

    stop() {
      logger.info('ROT: Stopping treadmill activity.');
      inclineRepeat.clear();
      return send('STOP');
    },

    pause() {
      logger.info('ROT: Pausing treadmill activity.');
      return finish(false);
    },

    finish,
    configureStepIncline,
    takesTargets: () => !!device() && allows('SPEED'),
    /** In m/s: the speed that the belt has been told, and hasn't reached yet. */
    headsFor: () => (isOnCourse() ? convertSpeedToMetersPerSecond(course.to, 'KILOMETERS') : undefined),

    configureStep({ step, configureIncline = true, customSpeed }: StepTargets) {
      if (!device()) return;
      logger.info('ROT: Configuring step for device.');
      if (!step) return void finish(true, customSpeed ? toKmh(customSpeed) : DEFAULT_FREE_RUN_SPEED);
      if (step.type !== StepType.WorkoutStep) return;

      const speed = customSpeed || step.treadSpeedMPS;
      if (speed) void set('SPEED', toKmh(speed));
      if (!configureIncline) return;
      if (!step.treadIncline) return void set('INCLINE', 0);
      configureStepIncline();
      // Some machines miss an incline that comes right after a speed.
      inclineRepeat.set(INCLINE_REPEAT_MS, configureStepIncline);
    },

    /** Gives the new speed, or null when the machine can't or won't. */
    async adjustDeviceSpeed(increase: boolean, amount?: number): Promise<number | null> {
      if (!device()) return null;
      logger.info(`Adjusting speed for device. Increase: ${increase}`);
      const { min, max } = ble.read().deviceData?.speedRange ?? DEFAULT_SPEED_RANGE;
      // Rounded, or a sum of tenths ends a hair beyond the range.
      const speed = Math.round((current.SPEED + (increase ? 1 : -1) * (amount || SPEED_ADJUSTMENT)) * 100) / 100;
      return speed > min && speed <= max && (await set('SPEED', speed)) ? speed : null;
    },

    async adjustDeviceIncline(increase: boolean, amount?: number): Promise<void> {
      if (!device()) return;
      logger.info(`Adjusting incline for device. Increase: ${increase}`);
      const incline = current.INCLINE + (increase ? 1 : -1) * (amount || INCLINE_ADJUSTMENT);
      if (incline >= 0 && incline <= MAX_INCLINE) await set('INCLINE', incline);
    },

    /** Adjustments start from where the machine is, but not while it slows down: "slower" would then speed it up. */
    follow({ speed, inclination }: TreadmillReport) {
      if (inclination !== undefined) {
        // Some machines report 0 all along. Only from one that has told of a hill does it mean that the deck is flat.
        if (inclination || reportedIncline) current.INCLINE = inclination;
        reportedIncline = inclination;
      }
      if (!speed) return;
      const before = reportedSpeed;
      reportedSpeed = formatTreadmillSpeed(speed);
      if (!isSlowing()) current.SPEED = reportedSpeed;
      if (!isOnCourse()) course.until = 0;
      else if (course.isFaster ? reportedSpeed > before : reportedSpeed < before) {
        course.until = clock.now() + NEARS_WITHIN_MS;
      }
    },

    checkClock: inclineRepeat.check,
    release: inclineRepeat.clear,
  };
}
