import { ActivityStatus, type RecordedActivity } from '@/running/recording/model';
import { logger } from '@/services/logger';
import { getStringFromMkkvStorage, USER_ID } from '@/services/store';

import type { Life } from '../../engine/life';
import { hasStarted, isTreadmillRecording, isUnderWay } from '../../engine/status';
import { recordSettingsOf } from '../../settings/recordSettings';
import { finaliseDataBeforeSave } from './finalise';
import { createIntake, type Intake } from './intake';
import type { Receiver } from './receiver';
import type { Run } from './run';

const { WAITING_START, WAITING_COUNTDOWN, ACTIVE, PAUSED, FINISHED } = ActivityStatus;

/** Takes an outdoor run from the wait for its start to its end. */
export function createTurns(life: Life<Run, Intake>, receiver: Receiver) {
  const { log, cue, stopwatch, feedback, liveActivity, commit } = life;

  const beginIntake = (run: Run) => (life.session = createIntake(run, life, () => void receiver.addNewLocation()));

  /** The run that is set up, if it may start. */
  function runToStart(operation: string): Run | undefined {
    const { run } = life;
    if (!run) logger.error(`ROD: ${operation}() error activity is empty`);
    if (!run || hasStarted(run.status) || isTreadmillRecording()) return undefined;
    log(`ROD: ${operation}() called`);
    run.owner ??= getStringFromMkkvStorage(USER_ID);
    return run;
  }

  async function waitForStart(operation: string, status: ActivityStatus) {
    const run = runToStart(operation);
    if (!run) return;
    run.status = status;
    cue(feedback.prepStart);
    commit();
    await receiver.start(operation);
  }

  /** Its stopwatch stands still from now on. */
  function finish(run: Run): RecordedActivity {
    if (run.status !== FINISHED) life.session?.settleMark();
    stopwatch.tick();
    stopwatch.stop();
    run.status = FINISHED;
    return (run.activity = finaliseDataBeforeSave(run, stopwatch, life.runLog));
  }

  return {
    beginIntake,
    startOnMotion: () => waitForStart('startOnMotion', WAITING_START),
    startOnTimer: () => waitForStart('startOnTimer', WAITING_COUNTDOWN),

    cancelStartOnMotion() {
      const { run } = life;
      if (run?.status !== WAITING_START && run?.status !== WAITING_COUNTDOWN) return;
      log('ROD: cancelStart() called - cancel from startOnMotion');
      life.cancelStart(run);
    },

    async start() {
      const run = runToStart('start');
      if (!run) return;
      const settings = recordSettingsOf(life.profile);
      log('ROD: User setting on start: ', {
        settingsAudioStartStop: settings.rodAudioStartStop,
        settingsAudioSplits: settings.rodAudioSplits,
        settingsAudioPace: settings.rodAudioPace,
        settingsFreeRunAudioSplitDistance: settings.freeRunAudioSplitDistance,
        settingsStartOnMotion: settings.startOnMotion,
        settingsAutoPause: settings.autoPause,
      });
      log('ROD: Geolocation Library Version - ', receiver.isV2() ? 'v2' : 'v1');
      life.start(run);
      beginIntake(run);
      commit();
      void receiver.addNewLocation();
      await receiver.start('start');
      if (life.run === run) log('ROD: start() success');
    },

    pause(manual = false) {
      log(`ROD: pause() called (${manual ? 'manual' : 'auto'})`);
      const { run } = life;
      if (!run || !isUnderWay(run.status)) return;
      // Also when the run has just paused by itself: it must not resume by itself then.
      run.isManuallyPaused ||= manual;
      if (run.status === ACTIVE) {
        run.isAutoPaused = !manual;
        life.session?.pause(manual);
      }
      commit();
    },

    async resume(manual = false) {
      log(`ROD: resume() called (${manual ? 'manual' : 'auto'})`);
      if (life.run?.status !== PAUSED) return;
      life.session?.resume(manual);
      commit();
      await receiver.start('resume');
    },

    lap() {
      life.session?.lap();
      commit();
    },

    async stop() {
      log('ROD: stop() called');
      const { run } = life;
      if (!run || !isUnderWay(run.status) || isTreadmillRecording()) return;
      void liveActivity.end();
      finish(run);
      cue(() => feedback.stop(stopwatch.times.elapsedMovingTime));
      commit();
      await receiver.stop('stop()');
      life.services.track('ROD: Stop Function Invoked');
    },

    finish,
  };
}
