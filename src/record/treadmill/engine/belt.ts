import { ActivityStatus } from '@/running/recording/model';
import { logger } from '@/services/logger';

import { type BLECommandType, DeviceCapabilities } from '../../ble/protocol';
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

interface BeltState {
  device: BLEDevice | null;
  /** The link ended during the run, and the runner hasn't said yet how to go on. */
  isLost: boolean;
  /** At its console, or for all that a new link tells. A speed could set the belt going, so it is started first. */
  isPaused: boolean;
  /** By the app, since it didn't slow down for a pause. */
  isHalted: boolean;
  /** Somebody else's, perhaps: without a press it gets no faster than it was started. */
  isNew?: boolean;
  /** The run is finished, but the machine hasn't answered its STOP yet. */
  isStopping: boolean;
}

export type Belt = ReturnType<typeof createBelt>;

/** What the recorder knows of the machine under the runner, and its way to command it. */
export function createBelt(life: Life<TreadmillRun, { noteSpeed(): void }>, ble: BLE) {
  const belt: BeltState = { device: null, isLost: false, isPaused: false, isHalted: false, isStopping: false };
  const control = createTreadmillControl({ ble, device: driven, allows, maySlow, halt });
  const delayedResume = createDeadline();
  const unanswered = createDeadline();
  let restarting: Promise<boolean> | undefined;

  /** Somebody else may be running on a machine that was connected in place of a lost one. */
  function isOurs(): boolean {
    const { run } = life;
    return !!belt.device && (!isUnderWay(run?.status) || belt.device.id === run?.machine?.id);
  }

  /** Others are only read. */
  function driven(): BLEDevice | null {
    const isDriven = isOurs() && ble.read().deviceData?.capabilities === DeviceCapabilities.ALL;
    return isDriven ? belt.device : null;
  }

  function maySlow(): boolean {
    return !!life.run && !life.run.isSafetyKeyPulled && !belt.isHalted && isUnderWay(life.run.status);
  }

  /** The screen says "Paused", so the belt must not run on. */
  function halt(): boolean {
    if (!belt.device || life.run?.status !== ActivityStatus.PAUSED) return false;
    belt.isPaused = belt.isHalted = true;
    void ble.send(belt.device, 'STOP');
    return true;
  }

  /** A belt gets targets only under an active run, and nothing but STOP once the key is out. */
  function allows(command: BLECommandType): boolean {
    const { run } = life;
    if (!run || run.isSafetyKeyPulled || run.status === ActivityStatus.FINISHED) return false;
    if (command === 'START') return !isOutdoorRecording();
    return run.status === ActivityStatus.ACTIVE && !belt.isPaused;
  }

  async function start(): Promise<boolean> {
    const { device } = belt;
    const { run } = life;
    if (!device || !run || !allows('START')) return false;
    logger.info('ROT: Starting treadmill activity.');
    // The runner may have taken a neighbour's machine for their own.
    belt.isNew = isUnderWay(run.status) && run.machine?.id !== device.id;
    const isKnown = control.moves();
    control.starts(BELT_START_MS, isKnown);
    const isStarted = await ble.send(device, 'START');
    if (!isStarted && !isKnown) control.forget(BELT_START_MS);
    if (!isStarted) return false;
    if (life.run === run) run.machine = device;
    return true;
  }

  return Object.assign(belt, {
    ble,
    control,
    delayedResume,
    isOurs,
    isDriven: () => !!driven(),
    isStarting: () => !!restarting,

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
      // One that ignores its STOP can't be gone on with: the runner reads that it has to be stopped first.
      const goesOn = wasRunning && !belt.isHalted;
      if (goesOn) ble.clearError();
      return (isStarted || goesOn) && life.run === run && belt.device === device;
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
      unanswered.set(withinMs, () => {
        if (life.run?.status !== ActivityStatus.PAUSED) return;
        life.session?.noteSpeed();
        void control.pause();
      });
    },

    /** Also one that the runner has let go. */
    async stop(): Promise<void> {
      control.release();
      const machine = life.run?.machine;
      if (!machine) return;
      logger.info('ROT: Stopping treadmill activity.');
      await ble.send(machine, 'STOP');
    },

    checkClock() {
      delayedResume.check();
      unanswered.check();
      control.checkClock();
    },

    /** The next run begins with a clean slate, though on the same machine. */
    forget() {
      delayedResume.clear();
      unanswered.clear();
      belt.isPaused = belt.isLost = belt.isHalted = false;
    },

    release() {
      delayedResume.clear();
      unanswered.clear();
      control.release();
    },
  });
}
