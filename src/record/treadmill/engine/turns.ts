import { ActivityStatus, type RecordedActivity } from '@/running/recording/model';

import type { Life } from '../../engine/life';
import { hasStarted, isOutdoorRecording, isUnderWay } from '../../engine/status';
import type { createBackgroundService } from './backgroundService';
import { type Belt, BELT_START_MS } from './belt';
import type { TreadmillRun } from './run';
import { LONG_PAUSE_MS, type Session } from './session';

const { INACTIVE, WAITING_START, ACTIVE, PAUSED, FINISHED } = ActivityStatus;

export type Turns = ReturnType<typeof createTurns>;

/** Takes a treadmill run from the wait for its start to its end, and the belt with it. */
export function createTurns(
  life: Life<TreadmillRun, Session>,
  belt: Belt,
  backgroundService: ReturnType<typeof createBackgroundService>,
) {
  const { log, cue, stopwatch, feedback, liveActivity, commit } = life;
  const { ble, control, delayedResume } = belt;

  const mayStart = (run: TreadmillRun) => !hasStarted(run.status) && !run.isSafetyKeyPulled && !isOutdoorRecording();

  async function prepStart() {
    const { run } = life;
    if (run?.status !== INACTIVE || !mayStart(run)) return;
    cue(feedback.prepStart);
    run.status = WAITING_START;
    if (belt.device) run.machine = belt.device;
    commit();
    await liveActivity.configure();
  }

  function endWaiting() {
    if (life.run?.status !== WAITING_START) return;
    life.cancelStart(life.run);
  }

  async function start() {
    const { run } = life;
    if (!run || !mayStart(run)) return;
    log('ROT: start() called.');
    life.start(run);
    run.lapStart = { ...run.lapStart, timestamp: stopwatch.times.startTimestamp };
    run.isSmart = !!belt.device || belt.isLost;
    if (belt.device) run.machine = belt.device;
    void backgroundService.start();
    log('ROT: start() successful.');
    life.session?.start();
    if (belt.isPaused || belt.isLost) return pause();
    commit();
  }

  async function pause() {
    delayedResume.clear();
    if (life.run?.status !== ACTIVE) return;
    log('ROT: pause() called.');
    life.session?.noteSpeed();
    const slowed = belt.pause();
    life.session?.pause();
    commit();
    await slowed;
  }

  /** The belt moves, or nothing drives it. `isAsked`: whoever stands on it wants to run on. */
  function resumeNow(isAsked = true) {
    const { run, session } = life;
    delayedResume.clear();
    belt.isPaused = belt.isHalted = false;
    if (belt.device) belt.isLost = false;
    // A run that a kill interrupted is active already.
    if (run && isUnderWay(run.status) && !run.isSafetyKeyPulled) {
      log('ROT: resume() called.');
      run.isSmart = !!belt.device;
      session?.resume(isAsked && !belt.isNew);
      belt.isNew = false;
    }
    commit();
  }

  /** By a press in the app or at its console. */
  function onBeltStarted() {
    const { run } = life;
    const hasStood = belt.isPaused || control.stands();
    const isByApp = belt.isStarting() || delayedResume.isSet();
    // It may say so late, when the runner has paused again.
    if (run?.status === PAUSED && !hasStood && !isByApp) return;
    // The belt may have stood since then, also under an active run.
    const [since] = run?.events.at(-1) ?? [stopwatch.times.startTimestamp];
    const isAsked = isByApp || stopwatch.now() - since <= LONG_PAUSE_MS;
    (isAsked ? control.starts : control.forget)(BELT_START_MS);
    resumeNow(isAsked);
  }

  async function resume() {
    const { run } = life;
    if (run?.status !== PAUSED) return;
    if (!belt.device || !(belt.isPaused || control.stands())) return resumeNow();
    const { events } = run;
    if (!(await belt.restart()) || run.events !== events) return;
    // The machine's own word that it has started resumes the run sooner.
    if (control.moves()) resumeNow();
    else if (!delayedResume.isSet()) delayedResume.set(BELT_START_MS, resumeNow);
  }

  async function resumeWithDevice() {
    const { run } = life;
    if (!run || !isUnderWay(run.status)) return;
    const [events, asked] = [run.events, belt.device];
    if ((await belt.restart()) && run.events === events) resumeNow();
    // Unless that one is lost as well by now.
    if (belt.device === asked) acknowledgeLoss();
  }

  function acknowledgeLoss() {
    const { run } = life;
    belt.isLost = false;
    // Somebody else's machine, or one that was never started.
    if (run?.status === ACTIVE && !belt.isOurs()) belt.device = null;
    // No Resume is left to press in a run that is active, as after a kill.
    if (run?.status === ACTIVE) {
      life.session?.resume(false);
      belt.isPaused = false;
    }
    if (run && isUnderWay(run.status)) run.isSmart = !!belt.device;
    // The screen says "Paused", and the belt may run as it did when its link was lost.
    if (run?.status === PAUSED && belt.device) belt.pauseUnlessResumed(0);
    commit();
  }

  function finish(run: TreadmillRun): RecordedActivity {
    life.session?.finish(backgroundService.lastPlace());
    run.isSmart = false;
    const logs = [...life.runLog.lines(), ...ble.logs(), ...ble.rawLogs()];
    return (run.activity = { ...run.activity, logs });
  }

  async function stop() {
    log('ROT: stop() called.');
    const { run } = life;
    if (!run) return null;
    if (run.status === FINISHED) {
      run.isSafetyKeyPulled = false;
      commit();
      return run.activity;
    }

    // The belt comes first, whatever may go wrong with the record.
    const stopped = belt.stop();
    delayedResume.clear();
    run.isSafetyKeyPulled = belt.isLost = belt.isPaused = false;
    if (!isUnderWay(run.status)) {
      endWaiting();
      commit();
      await stopped;
      return null;
    }

    belt.isStopping = true;
    const activity = finish(run);
    cue(() => feedback.stop(stopwatch.times.elapsedMovingTime));
    commit();
    await stopped;
    belt.isStopping = false;
    commit();
    await Promise.all([backgroundService.stop('ROT stop()'), liveActivity.end()]);
    return activity;
  }

  return {
    prepStart,
    endWaiting,
    start,
    pause,
    onBeltStarted,
    resume,
    resumeWithDevice,
    acknowledgeLoss,
    finish,
    stop,
  };
}
