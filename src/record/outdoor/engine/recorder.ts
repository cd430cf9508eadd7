import { isAndroid } from '@/platform/device';
import type { FormattedLocation } from '@/running/recording/location';
import { getRunDayFromActivityRecord } from '@/running/recording/metadata';
import { ActivityStatus } from '@/running/recording/model';
import { getBatteryLevel } from '@/running/recording/phone';
import { flattenWorkoutSteps } from '@/running/workout/steps';
import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import { getActivityType, isRecorderBusy } from '@/services/recordingStatus';
import { getObjectFromMkkvStorage, MkkvStorage, RECORD_ACTIVITY, USER_ID } from '@/services/store';

import { createBaseActivityData } from '../../engine/createActivity';
import { createLife, type Life, type RecorderServices } from '../../engine/life';
import { belongsToAnother, newRecording } from '../../engine/recording';
import { createSave } from '../../engine/save';
import { backUpForOwner } from '../../engine/saveActivity';
import { hasStarted, isTreadmillRecording, isUnderWay } from '../../engine/status';
import { clearJournal, readJournal } from '../../location/journal';
import { createLossWatch } from '../../location/lossWatch';
import type { RecordProfile } from '../../settings/recordSettings';
import { type Intake, isAccurate } from './intake';
import { createMotionWatch } from './motionCheck';
import { createReceiver } from './receiver';
import type { Run } from './run';
import { createSnapshot } from './snapshot';
import { createRoute, stateOf } from './state';
import { createTurns } from './turns';
import type { OutdoorOperations, OutdoorState, WorkoutSetup } from './types';

const { INACTIVE, ACTIVE, PAUSED, FINISHED } = ActivityStatus;

export interface OutdoorServices extends RecorderServices {
  /** Whether a block of several active steps counts as a set. */
  usesSets(): boolean;
}

export type OutdoorRecorder = ReturnType<typeof createOutdoorRecorder>;

/** Records one outdoor run at a time, and takes up the one that a kill interrupted as it is created. */
export function createOutdoorRecorder(services: OutdoorServices, profile?: RecordProfile) {
  const life: Life<Run, Intake> = createLife({
    prefix: 'ROD',
    services: { ...services, onChange },
    profile,
    createSnapshot,
    figures: () => ({
      ...read(),
      runTitle: getRunDayFromActivityRecord(life.run?.activity)?.runTitle,
      unit: life.run?.unit ?? life.unit(),
    }),
    onTick: tick,
  });
  const { log, cue, stopwatch, feedback, liveActivity, commit } = life;
  const route = createRoute();
  const receiver = createReceiver({ log, onFix, onChange: services.onChange });
  const { beginIntake, finish, ...turns } = createTurns(life, receiver);

  const lossWatch = createLossWatch(stopwatch.tick, (loss) => {
    log('ROD: Location', loss ?? 'back');
    if (life.run?.status === ACTIVE) cue(() => feedback.locationChange(loss));
    services.onChange();
  });

  const motionWatch = createMotionWatch(
    life,
    receiver.latestFix,
    (decision, jerkAverage) => {
      const recentLocationSpeed = receiver.latestFix()?.fix.coords.speed ?? 0;
      log(`ROD: ${decision} triggered`, { jerkAverage, recentLocationSpeed });
      if (decision === 'start-on-motion') void turns.start();
      else if (decision === 'auto-resume') void turns.resume();
      else turns.pause();
    },
    // Behind other apps it comes more often than Android's background clock.
    () => life.session?.isStepOver() && tick(),
  );

  const read = (): OutdoorState => ({
    ...stateOf(life.run, life.session, stopwatch, lossWatch.loss()),
    ...receiver.read(),
    isRestored: true,
  });

  function onChange() {
    services.onChange();
    motionWatch.update();
  }

  function tick() {
    const { run, session } = life;
    if (isUnderWay(run?.status)) session?.checkClock();
    // In a pause only to see that it is back.
    if (run?.status === ACTIVE || (run?.status === PAUSED && lossWatch.loss())) lossWatch.check();
    commit();
  }

  function onFix(fix: FormattedLocation) {
    if (isAccurate(fix)) lossWatch.hearFix();
    // More fixes of the same batch may follow, so one that counts is judged by its own time and not by the clock.
    if (life.session?.addWaypointToActivity(fix)) commit();
    else tick();
  }

  function hold(next: Omit<Run, 'flatSteps'>): Run {
    const day = getRunDayFromActivityRecord(next.activity);
    feedback.configure({ workoutRunType: day?.runType });
    const flatSteps = flattenWorkoutSteps(day?.outdoor?.stepsV2 ?? [], services.usesSets(), true);
    return (life.run = { ...next, flatSteps });
  }

  async function setupWorkout({ plannedWorkoutMetadata, instantWorkoutMetadata, recordUnit }: WorkoutSetup) {
    if (receiver.isV2() === null) {
      log('ROD: setupWorkout() called before useGeolocationV2 has been set');
      if (!(await receiver.whenOpen())) return 'refused';
    }
    if (hasStarted(life.run?.status) || isTreadmillRecording()) {
      log('ROD: setupWorkout() refused - a recording is in progress');
      return 'refused';
    }

    services.setPendingActivity(null);
    forget('setupWorkout()');
    const activity = createBaseActivityData({
      activityType: 'RUN',
      workoutMetadata: plannedWorkoutMetadata,
      instantWorkoutMetadata,
      useGeolocationV2: receiver.isV2(),
    });
    hold({ ...newRecording(), activity, unit: recordUnit ?? life.unit() });
    void receiver.start('setupWorkout');
    log('ROD: setupWorkout() complete');
    commit();
    return 'ready';
  }

  const save = createSave(life, discard);

  function forget(tag: string) {
    log(`ROD: discard() called from ${tag}`);
    life.forget({ isOtherRecording: isTreadmillRecording() });
    lossWatch.reset();
    receiver.forget();
    log('ROD: discard() end');
  }

  async function discard(tag: string, stopTracking = false) {
    forget(tag);
    commit();
    if (stopTracking) await stopGeolocationTracking('discard()');
  }

  /** A treadmill run needs it too, and so does its countdown: behind other apps Android wouldn't start it again. */
  async function stopGeolocationTracking(tag: string) {
    const isTreadmillBusy = isRecorderBusy() && getActivityType() === 'INDOOR_RUN';
    if (!isTreadmillBusy) await receiver.stop(tag);
  }

  /** The run of a runner who has signed out ends here and waits among their backups, where nobody else sees it. */
  function checkOwner() {
    const { run } = life;
    if (!run || !belongsToAnother(run)) return;
    const end = () => void discard('sign-out', true);
    if (!run.waypoints.length) return end();
    backUpForOwner(run.status === FINISHED ? run.activity : finish(run), run.owner, end, 'ROD');
  }

  /** Says whether a run is back. */
  function restoreActivity(): boolean {
    const restored = life.restore(hold);
    if (!restored) return false;
    logger.info('ROD: restoreActivity() activity found, starting restore');
    const { run, logs, goesOn, lastAlive } = restored;
    const intake = beginIntake(run);
    if (goesOn) feedback.silently(() => intake.catchUp(readJournal(), lastAlive));
    if (!run.waypoints.length) return false;

    if (run.status === FINISHED && run.activity.laps.length) {
      run.activity = { ...run.activity, waypoints: run.waypoints, logs };
    } else if (!goesOn) {
      run.mark = undefined;
      finish(run);
    } else {
      intake.restartCountdown();
    }
    log('ROD: restoreActivity() restore complete');
    return true;
  }

  function openReceiver(isV2: boolean) {
    receiver.open(isV2);
    if (isUnderWay(life.run?.status)) void receiver.start('restoreActivity');
    else if (!isTreadmillRecording()) void receiver.stop('restoreActivity()');
  }

  function launch() {
    const stored = getObjectFromMkkvStorage(RECORD_ACTIVITY);
    if (stored?.type !== 'INDOOR_RUN' && (stored || isRecorderBusy())) {
      if (attempt('ROD: restoreActivity()', restoreActivity)) checkOwner();
      else forget('restoreActivity');
      commit();
      // Only now are its fixes in the snapshot.
      clearJournal();
    }
    if (isUnderWay(life.run?.status)) liveActivity.restartSoon();
    if (stored || life.run) openReceiver(stored?.gpsVersion === 'v2');
    else if (!isAndroid()) openReceiver(false);
  }

  const operations: OutdoorOperations = {
    ...turns,
    setupWorkout,
    async stop() {
      if (life.run) return turns.stop();
      logger.error('ROD: stop() error activity is empty');
      await discard('stop()', true);
    },
    stopGeolocationTracking,
    startGeolocationTracking: receiver.start,
    save(syncStrava, userId) {
      const [atStart, now] = [life.run?.activity.batteryLevel?.start, getBatteryLevel()];
      if (atStart && now) log('ROD: Battery Level Change', { value: atStart - now });
      return save(syncStrava, userId);
    },
    discard,
    updateActivity(texts) {
      if (!life.run) logger.error('ROD: updateActivity() error activity is empty');
      life.updateActivity(texts);
    },
    updateTimerBackground() {
      if (life.run?.status === ACTIVE) tick();
    },
    async configureLiveActivity() {
      await receiver.showService();
      await liveActivity.configure();
    },
    refreshLiveActivity: async () => liveActivity.refresh(),
    setTimerInterval: stopwatch.setTimerInterval,
    rodLog: log,
  };

  launch();
  const stopWatchingRunner = MkkvStorage.onChange((key) => key === USER_ID && checkOwner());

  return {
    operations,
    read,
    readRoute: () => route(life.run),

    /** The runner's settings, whenever they change. */
    setProfile(next: RecordProfile) {
      const unitBefore = life.unit();
      life.profile = next;
      if (life.run?.status === INACTIVE && life.unit() !== unitBefore) life.run.unit = life.unit();
      commit();
    },

    /** Android's choice between its two sources of fixes. The first answer holds, and a stored run's comes first. */
    decideSource(isV2: boolean) {
      if (receiver.isV2() === null) openReceiver(isV2);
    },

    /** The run stays stored, for the next recorder to take up. */
    release() {
      stopWatchingRunner();
      motionWatch.release();
      receiver.release();
      life.release();
    },
  };
}
