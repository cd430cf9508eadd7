/*
 * Turns console buttons and Control Point commands into changes of the belt. Both ways share the
 * same inner functions, which check first, then change the belt, then tell the status and give a
 * result code; the console ignores that code. The state lives with the belt, so two objects for
 * one machine agree.
 */
import type { Bytes } from '../types';
import { beltOf, changeBelt } from './belt';
import { FEATURE, type MachineName, MODELS, SPEED_RANGE, TRAINING_STATUS } from './models';
import { littleEndian } from './packets';

export type ConsoleButton = 'start' | 'pause' | 'stop' | 'faster' | 'slower' | 'safetyKey';

export const Result = { SUCCESS: 1, NOT_SUPPORTED: 2, INVALID_PARAMETER: 3, FAILED: 4, NOT_PERMITTED: 5 } as const;

const TRAINING_CODES = { idle: 0x01, running: 0x0d, paused: 0x0e, stopped: 0x0f };
/** Says which figures it reports, and that speed and incline can be set. */
const FEATURES = [0x1d, 0x16, 0, 0, 0x03, 0, 0, 0];
const MAX_INCLINE = 150;

export interface Habits {
  /** In km/h. It rounds the speeds it is given to whole steps. */
  speedStep: number;
  /** Many machines don't say when their target speed changes. */
  tellsTarget: boolean;
}

/** One machine, worked from its console or its Control Point. It tells of every change through `tellStatus`. */
export function createTreadmill(machine: MachineName, habits: Habits, tellStatus: (status: Bytes) => void) {
  const { range, counters } = MODELS[machine];
  const [min, max] = range;

  function start() {
    const { phase, target } = beltOf(machine);
    if (phase === 'running') return Result.FAILED;
    // After a pause the counters go on; after a stop they start from 0, except on a machine that
    // shows an earlier run's.
    const countsAfresh = phase === 'stopped' && !counters;
    // A speed set while the belt stood is kept as its target; without one it starts at the lowest.
    changeBelt(machine, { phase: 'running', target: target || min, ...(countsAfresh && { metres: 0, seconds: 0 }) });
    tellStatus([0x04]);
    return Result.SUCCESS;
  }

  function halt(phase: 'paused' | 'stopped') {
    const before = beltOf(machine).phase;
    // A running belt can be paused or stopped, a paused one only stopped.
    if (before !== 'running' && !(before === 'paused' && phase === 'stopped')) return Result.FAILED;
    changeBelt(machine, { phase, target: 0 });
    tellStatus([0x02, phase === 'paused' ? 0x02 : 0x01]);
    return Result.SUCCESS;
  }

  function setSpeed(kmh: number) {
    if (kmh < min || kmh > max) return Result.INVALID_PARAMETER;
    // Counting in steps per km/h avoids stray digits: 10.07 in steps of 0.1 is 100.7, rounded to
    // 101, and 101 / 10 is 10.1.
    const stepsPerKmh = 1 / habits.speedStep;
    // Rounding can leave the range again: 22 in steps of 0.1609344 becomes 22.048, and is held at
    // 22.
    const target = Math.min(max, Math.max(min, Math.round(kmh * stepsPerKmh) / stepsPerKmh));
    changeBelt(machine, { target });
    if (habits.tellsTarget) tellStatus([0x05, ...littleEndian(Math.round(target * 100))]);
    return Result.SUCCESS;
  }

  function setIncline(incline: number) {
    if (incline > MAX_INCLINE) return Result.INVALID_PARAMETER;
    changeBelt(machine, { incline });
    tellStatus([0x06, ...littleEndian(incline)]);
    return Result.SUCCESS;
  }

  const buttons: Record<ConsoleButton, () => unknown> = {
    start,
    pause: () => halt('paused'),
    stop: () => halt('stopped'),
    // Held within the range, since `setSpeed` would otherwise refuse a press near the limit and
    // change nothing.
    faster: () => setSpeed(Math.min(max, beltOf(machine).target + 1)),
    slower: () => setSpeed(Math.max(min, beltOf(machine).target - 1)),
    safetyKey() {
      // Works in every phase and sets the speed to 0 at once, whereas `halt` lets the belt slow
      // down.
      changeBelt(machine, { phase: 'stopped', speed: 0, target: 0 });
      tellStatus([0x03]);
    },
  };

  return {
    press: (button: ConsoleButton) => void buttons[button](),
    setSpeed: (kmh: number) => void setSpeed(kmh),

    /** Gives the result code. */
    obey([opCode, low = 0, high = 0]: Bytes): number {
      // Hundredths of a km/h, low byte first: 02 1a 04 is 26 + 4 × 256 = 1050, so 10.5 km/h.
      if (opCode === 0x02) return setSpeed((low + high * 256) / 100);
      if (opCode === 0x03) return setIncline(low + high * 256);
      if (opCode === 0x07) return start();
      if (opCode === 0x08) return halt(low === 0x02 ? 'paused' : 'stopped');
      return Result.NOT_SUPPORTED;
    },

    read(characteristic: string): Bytes {
      if (characteristic === FEATURE) return FEATURES;
      if (characteristic === SPEED_RANGE) return [min * 100, max * 100, 10].flatMap((step) => littleEndian(step));
      if (characteristic !== TRAINING_STATUS) throw new Error('Reading is not permitted');
      const { phase } = beltOf(machine);
      return [0x01, TRAINING_CODES[phase], ...[...phase].map((letter) => letter.charCodeAt(0))];
    },
  };
}
