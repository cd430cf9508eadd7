import { ActivityStatus } from '@/running/recording/model';
import { logger } from '@/services/logger';

import type { DeviceListenerEventType } from '../../ble/protocol';
import type { TreadmillReport } from '../../ble/treadmillData';
import type { BLEDevice } from '../../ble/types';
import type { Life } from '../../engine/life';
import { isUnderWay } from '../../engine/status';
import { ANSWERS_WITHIN_MS, type Belt, BELT_START_MS, REPORTS_WITHIN_MS } from './belt';
import type { TreadmillRun } from './run';
import type { Session } from './session';
import type { Turns } from './turns';

const { INACTIVE, WAITING_START, ACTIVE, PAUSED, FINISHED } = ActivityStatus;

/** Some machines say that they have stopped as they start. */
const STOP_COUNTS_AFTER_MS = 5000;

/** The run's answers to its machine: to the reports, the console's keys, the safety key, and the link that comes or goes. */
export function listenToMachine(life: Life<TreadmillRun, Session>, belt: Belt, turns: Turns, tick: () => void) {
  const { ble, control } = belt;
  const { log, cue, feedback, stopwatch, commit } = life;
  let isAttended = false;

  function setDevice(next: BLEDevice | null) {
    const { run, session } = life;
    // A link that comes about after the runner has set off without it must not move the belt.
    if (next && run && run.status !== INACTIVE && !run.isSmart) return;
    session?.changeDevice();
    belt.device = next;
    belt.isPaused = !!next && isUnderWay(run?.status);
    belt.isHalted = false;
    if (next) control.forget(BELT_START_MS);
    if (run && isUnderWay(run.status) && !belt.isLost) run.isSmart = !!next;
    if (next && run?.status === PAUSED) belt.pauseUnlessResumed(belt.isLost ? ANSWERS_WITHIN_MS : REPORTS_WITHIN_MS);
    if (next && isUnderWay(run?.status)) ble.addListeningDevice(next);
    commit();
  }

  function onDisconnected(lost: BLEDevice) {
    if (lost.id !== belt.device?.id) return;
    const isWaiting = life.run?.status === WAITING_START;
    belt.isLost = isWaiting || isUnderWay(life.run?.status);
    setDevice(null);
    // A countdown ends here, in a pause that the runner can resume in either way.
    void (isWaiting ? turns.start() : turns.pause());
    if (belt.isLost && control.moves()) cue(feedback.lostMachine);
  }

  function onReport(report: TreadmillReport) {
    if (!belt.isOurs()) return;
    const stood = control.stands();
    control.follow(report);
    // Some machines never say that they start.
    if (stood && !control.stands() && life.run?.status === ACTIVE) turns.onBeltStarted();
    life.session?.takeReport(report);
    life.session?.drive();
    if (isUnderWay(life.run?.status)) tick();
  }

  function onStop(run: TreadmillRun) {
    if (belt.isHalted) return;
    const isLate = stopwatch.now() - stopwatch.times.startTimestamp > STOP_COUNTS_AFTER_MS;
    if (!isUnderWay(run.status) || !isLate) return control.waits(STOP_COUNTS_AFTER_MS);
    logger.info('ROT: treadmill stopped.');
    void turns.stop();
  }

  function onSafetyKey() {
    const { run } = life;
    // A machine may tell of its stop first, and of the cause a moment later.
    if (!run || (run.status === FINISHED && !belt.isStopping) || (run.status === INACTIVE && !isAttended)) return;
    log('ROT: Safety key pulled.');
    run.isSafetyKeyPulled = true;
    turns.endWaiting();
    void turns.pause();
    commit();
  }

  function onConsole(event: DeviceListenerEventType) {
    // Also from a machine that no longer measures the run: the runner is still on it.
    if (event === 'SafetyKeyPulled') return onSafetyKey();
    const { run } = life;
    if (!belt.device || !run || run.isSafetyKeyPulled || !(belt.isOurs() || belt.isStarting())) return;

    if (event === 'DevicePaused') {
      life.session?.noteSpeed();
      control.rests();
      belt.isPaused = true;
      if (run.status === ACTIVE) logger.info('ROT: treadmill paused.');
      void turns.pause();
    } else if (event === 'DeviceStarted') {
      logger.info('ROT: treadmill started/resumed.');
      turns.onBeltStarted();
      if (run.status !== INACTIVE || !isAttended) return;
      ble.addListeningDevice(belt.device);
      void turns.prepStart();
    } else if (event === 'DeviceStopped') {
      onStop(run);
    }
  }

  const subscriptions = [
    ble.onReport(onReport),
    ble.registerDeviceStatusListener(onConsole),
    ble.onTargetSpeed((kmh) => belt.isOurs() && control.hearTarget(kmh)),
    ble.onDisconnected(onDisconnected),
  ];

  return {
    setDevice,
    setAttended(value: boolean) {
      isAttended = value;
    },
    release: () => subscriptions.forEach((unsubscribe) => unsubscribe()),
  };
}
