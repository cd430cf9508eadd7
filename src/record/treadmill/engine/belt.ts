import { clock } from '@/platform/clock';
import { ActivityStatus } from '@/running/recording/model';

import type { BLECommandType } from '../../ble/protocol';
import type { BLE, BLEDevice } from '../../ble/types';
import type { Life } from '../../engine/life';
import { isOutdoorRecording } from '../../engine/status';
import { createTreadmillControl } from './control';
import { createDeadline } from './deadline';
import type { TreadmillRun } from './run';

/** A belt that has stopped is getting slower by now. */
const STOP_SHOWS_WITHIN_MS = 3000;

interface BeltState {
  device: BLEDevice | null;
  /** The link ended during the run, and the runner hasn't said yet how to go on. */
  isLost: boolean;
  /** At its console, or for all that a new link tells. A speed could set the belt going, so it is started first. */
  isPaused: boolean;
  /** The belt may stand under an active run, as after a stop too early to end it: it is told nothing until it runs. */
  doubt?: { at: number; speed?: number; runsOn?: boolean };
  /** The run is finished, but the machine hasn't answered its STOP yet. */
  isStopping: boolean;
}

export type Belt = ReturnType<typeof createBelt>;

/** What the recorder knows of the machine under the runner, and its way to command it. Every command passes `allows`. */
export function createBelt(life: Life<TreadmillRun>, ble: BLE) {
  const belt: BeltState = { device: null, isLost: false, isPaused: false, isStopping: false };
  const control = createTreadmillControl({ ble, device: () => belt.device, allows });
  const delayedResume = createDeadline();
  let restarting: Promise<boolean> | undefined;

  /** The belt may always be stopped. It gets targets only under an active run, and nothing else once the key is out. */
  function allows(command: BLECommandType): boolean {
    const { run } = life;
    if (command === 'STOP') return true;
    if (!run || run.isSafetyKeyPulled || run.status === ActivityStatus.FINISHED) return false;
    if (command === 'START') return !isOutdoorRecording();
    return run.status === ActivityStatus.ACTIVE && !belt.isPaused && !belt.doubt;
  }

  return Object.assign(belt, {
    ble,
    control,
    delayedResume,

    async start(): Promise<boolean> {
      const isStarted = await control.start();
      if (isStarted) belt.isPaused = false;
      return isStarted;
    },

    /** Whether the belt moves now, and nothing has happened to the run while the machine was asked. */
    async restart(): Promise<boolean> {
      const [run, device] = [life.run, belt.device];
      // A second press shares the first one's command.
      const isStarted = await (restarting ??= control.start());
      restarting = undefined;
      const wasRunning = !isStarted && ble.read().error?.name === 'BLERunningError';
      if (wasRunning) ble.clearError();
      return (isStarted || wasRunning) && life.run === run && belt.device === device;
    },

    /** Whether this report ends a doubt, so that the belt may get the targets that it has missed. */
    endsDoubt(speed: number): boolean {
      const { doubt } = belt;
      if (!doubt) return false;
      doubt.runsOn = speed > 0 && speed >= (doubt.speed ?? Infinity);
      doubt.speed = speed;
      if (!doubt.runsOn || clock.now() - doubt.at < STOP_SHOWS_WITHIN_MS) return false;
      belt.doubt = undefined;
      return true;
    },

    checkClock() {
      delayedResume.check();
      control.checkClock();
    },

    /** The next run begins with a clean slate, though on the same machine. */
    forget() {
      delayedResume.clear();
      belt.isPaused = belt.isLost = false;
      belt.doubt = undefined;
    },

    release() {
      delayedResume.clear();
      control.release();
    },
  });
}
