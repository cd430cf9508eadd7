import { clock } from '@/platform/clock';
import { ActivityStatus } from '@/running/recording/model';
import { logger } from '@/services/logger';

import type { BLECommandType } from '../../ble/protocol';
import type { BLE, BLEDevice } from '../../ble/types';
import type { Life } from '../../engine/life';
import { isOutdoorRecording, isUnderWay } from '../../engine/status';
import { createTreadmillControl } from './control';
import { createDeadline } from './deadline';
import type { TreadmillRun } from './run';

/** A belt that stood needs this long to move, and whoever stands on it to walk. */
export const BELT_START_MS = 5000;
/** So long may the screen say "Paused" over a belt that runs on. */
export const ANSWERS_WITHIN_MS = 10_000;
/** What somebody has made of the belt meanwhile has to be heard before it is slowed. */
export const REPORTS_WITHIN_MS = 3000;
/** A belt that has stopped is getting slower by now. */
const STOP_SHOWS_WITHIN_MS = 3000;

interface BeltState {
  device: BLEDevice | null;
  /** The link ended during the run, and the runner hasn't said yet how to go on. */
  isLost: boolean;
  /** At its console, or for all that a new link tells. A speed could set the belt going, so it is started first. */
  isPaused: boolean;
  /** Somebody has started it at its console after a long pause: without a press in the app it gets no faster. */
  isInHand: boolean;
  /** The belt may stand under an active run, as after a stop too early to end it: it is told nothing until it runs. */
  doubt?: { at: number; speed?: number; runsOn?: boolean };
  /** The run is finished, but the machine hasn't answered its STOP yet. */
  isStopping: boolean;
}

export type Belt = ReturnType<typeof createBelt>;

/** What the recorder knows of the machine under the runner, and its way to command it. */
export function createBelt(life: Life<TreadmillRun, { settle(): void }>, ble: BLE) {
  const belt: BeltState = { device: null, isLost: false, isPaused: false, isInHand: false, isStopping: false };
  const control = createTreadmillControl({ ble, device: () => (isOurs() ? belt.device : null), allows, maySlow });
  const delayedResume = createDeadline();
  const settling = createDeadline();
  const unanswered = createDeadline();
  let restarting: Promise<boolean> | undefined;

  /** Somebody else may be running on a machine that was connected in place of a lost one. */
  function isOurs(): boolean {
    const { run } = life;
    return !!belt.device && (!isUnderWay(run?.status) || belt.device.id === run?.machine?.id);
  }

  function maySlow(isSeenToRun: boolean): boolean {
    const { run } = life;
    if (!run || run.isSafetyKeyPulled || !isUnderWay(run.status)) return false;
    return isSeenToRun || (!belt.isPaused && !belt.doubt);
  }

  /** A belt gets targets only under an active run, and nothing but STOP once the key is out. */
  function allows(command: BLECommandType): boolean {
    const { run } = life;
    if (!run || run.isSafetyKeyPulled || run.status === ActivityStatus.FINISHED) return false;
    if (command === 'START') return !isOutdoorRecording();
    return run.status === ActivityStatus.ACTIVE && !belt.isPaused && !belt.doubt;
  }

  async function start(): Promise<boolean> {
    const { device } = belt;
    const { run } = life;
    if (!device || !run || !allows('START')) return false;
    logger.info('ROT: Starting treadmill activity.');
    const isStarted = await ble.send(device, 'START');
    if (!isStarted) return false;
    // The runner may have taken a neighbour's machine for their own.
    if (isUnderWay(run.status) && run.machine?.id !== device.id) {
      belt.isInHand = true;
      control.forget();
    }
    if (life.run === run) run.machine = device;
    settle();
    return true;
  }

  /** Until then it keeps the speed at which it starts. */
  function settle() {
    control.settle();
    settling.set(BELT_START_MS, () => {
      life.session?.settle();
      life.commit();
    });
  }

  return Object.assign(belt, {
    ble,
    control,
    delayedResume,
    isOurs,
    settle,
    isSettling: settling.isSet,
    isStarting: () => !!restarting,
    /** Its link is new, and the run paused. */
    isUnanswered: unanswered.isSet,

    async start(): Promise<boolean> {
      const isStarted = await start();
      if (isStarted) belt.isPaused = false;
      return isStarted;
    },

    /** Whether the belt moves now, and nothing has happened to the run while the machine was asked. */
    async restart(): Promise<boolean> {
      const [run, device] = [life.run, belt.device];
      // A second press shares the first one's command.
      const isStarted = await (restarting ??= start());
      restarting = undefined;
      const wasRunning = !isStarted && ble.read().error?.name === 'BLERunningError';
      if (wasRunning && device && !isOurs()) {
        // The runner chooses again.
        await ble.disconnect(device);
        return false;
      }
      if (wasRunning) ble.clearError();
      return (isStarted || wasRunning) && life.run === run && belt.device === device;
    },

    /**
     * Slows the belt down for a pause. One that the runner has let go can't be started again from here, so it stops; if
     * its link is gone, the runner is warned.
     */
    async pause(): Promise<void> {
      const { run } = life;
      if (belt.device) await control.pause();
      else if (run?.machine && !run.isSmart) await ble.send(run.machine, 'STOP');
    },

    /** Under a run that is paused. The runner may be asked first whether it goes on, but perhaps nobody answers. */
    pauseUnlessResumed(withinMs: number) {
      unanswered.set(withinMs, () => void (life.run?.status === ActivityStatus.PAUSED && control.pause()));
      if (!withinMs) unanswered.check();
    },

    /** Also one that the runner has let go. */
    async stop(): Promise<void> {
      control.release();
      const machine = life.run?.machine;
      if (!machine) return;
      logger.info('ROT: Stopping treadmill activity.');
      await ble.send(machine, 'STOP');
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
      settling.check();
      unanswered.check();
      control.checkClock();
    },

    /** The next run begins with a clean slate, though on the same machine. */
    forget() {
      delayedResume.clear();
      settling.clear();
      unanswered.clear();
      belt.isPaused = belt.isLost = belt.isInHand = false;
      belt.doubt = undefined;
    },

    release() {
      delayedResume.clear();
      settling.clear();
      unanswered.clear();
      control.release();
    },
  });
}
