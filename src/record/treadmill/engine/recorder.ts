import { ActivityType } from '@/api/enums';
import { clock } from '@/platform/clock';
import { getRunDayFromActivityRecord } from '@/running/recording/metadata';
import { ActivityStatus } from '@/running/recording/model';
import { flattenWorkoutSteps } from '@/running/workout/steps';
import { attempt } from '@/services/guarded';
import { getActivityType } from '@/services/recordingStatus';
import { getStringFromMkkvStorage, MkkvStorage, USER_ID } from '@/services/store';
import { METERS_PER_SECOND_MAP } from '@/text/units';

import type { BLE } from '../../ble/types';
import { createBaseActivityData } from '../../engine/createActivity';
import { createLife, type Life, type RecorderServices } from '../../engine/life';
import { belongsToAnother, newRecording } from '../../engine/recording';
import { createSave } from '../../engine/save';
import { backUpForOwner } from '../../engine/saveActivity';
import { hasStarted, isOutdoorRecording, isUnderWay, LONGEST_ABSENCE_MS } from '../../engine/status';
import type { RecordProfile } from '../../settings/recordSettings';
import { CUSTOMER_WORKOUT } from '../testWorkout';
import { createBackgroundService } from './backgroundService';
import { createBelt } from './belt';
import { listenToMachine } from './console';
import type { TreadmillRun } from './run';
import { createSession, finalWaypoints, type Session } from './session';
import { createTreadmillSnapshot } from './snapshot';
import { liveFiguresOf, stateOf } from './state';
import { createTurns } from './turns';
import type { TreadmillOperations, TreadmillSetup } from './types';

const { INACTIVE, WAITING_START, ACTIVE, FINISHED } = ActivityStatus;

/** A press so soon was meant for the step that has just ended by itself. */
const SHORTEST_LAP_MS = 2000;

export interface TreadmillServices extends RecorderServices {
  ble: BLE;
}

export type TreadmillRecorder = ReturnType<typeof createTreadmillRecorder>;

/** Here the belt sets off, not the runner. */
const forTreadmill = (profile: RecordProfile): RecordProfile => profile && { ...profile, startOnMotion: false };

/**
 * Records one indoor run at a time, and takes up the one that a kill interrupted as it is created. It answers the
 * machine's console, safety key and lost link itself, whatever is on the screen.
 */
export function createTreadmillRecorder(services: TreadmillServices, profile?: RecordProfile) {
  const { ble } = services;
  const life: Life<TreadmillRun, Session> = createLife({
    prefix: 'ROT',
    services,
    profile: forTreadmill(profile),
    createSnapshot: createTreadmillSnapshot,
    figures: () => liveFiguresOf(read(), life.unit()),
    onTick: tick,
    beforeStoring() {
      if (life.run?.status === ACTIVE) life.session?.noteSpeed();
    },
  });
  const { log, stopwatch, feedback, liveActivity, commit } = life;
  const backgroundService = createBackgroundService(log);
  const belt = createBelt(life, ble);
  const turns = createTurns(life, belt, backgroundService);
  const machine = listenToMachine(life, belt, turns, tick);
  /** Of the runner's last run, for the next one that names none. */
  let freeRunSpeed: number | undefined;

  const read = () => stateOf(life.run, life.session, belt, stopwatch.times);

  function tick() {
    belt.checkClock();
    if (life.run?.status === ACTIVE) life.session?.advance();
    commit();
  }

  function hold(next: Omit<TreadmillRun, 'flatSteps'>): TreadmillRun {
    const day = getRunDayFromActivityRecord(next.activity);
    feedback.configure({ workoutRunType: day?.runType });
    const run = { ...next, flatSteps: flattenWorkoutSteps(day?.treadmill?.stepsV2 ?? [], true) };
    life.session = createSession(run, life, belt);
    return (life.run = run);
  }

  async function initialiseWorkout({ plannedWorkoutMetadata, instantWorkoutMetadata }: TreadmillSetup) {
    if (hasStarted(life.run?.status) || isOutdoorRecording()) {
      log('ROT: initialiseWorkout() refused - a recording is in progress.');
      return 'refused';
    }
    services.setPendingActivity(null);
    forget();
    ble.clearLogs();
    log('ROT: initialiseWorkout() called.');
    void backgroundService.start();

    log('ROT: Configuring initial activity data.');
    const activity = createBaseActivityData({
      activityType: ActivityType.IndoorRun,
      workoutMetadata: plannedWorkoutMetadata,
      instantWorkoutMetadata,
    });
    log('ROT: Configured base activity data.');
    const assumedSpeed = getRunDayFromActivityRecord(activity)?.treadmill?.assumedSpeedAfterWorkoutComplete;
    hold({
      ...newRecording(),
      // No plan has that day.
      activity: plannedWorkoutMetadata === CUSTOMER_WORKOUT ? { ...activity, workoutId: '' } : activity,
      distance: 0,
      movingTime: 0,
      countedUntil: 0,
      lapStart: { distance: 0, movingTime: 0, timestamp: clock.now() },
      freeRunSpeed: assumedSpeed || freeRunSpeed || METERS_PER_SECOND_MAP[life.unit()],
      currentPace: 0,
    });
    life.session?.takeUpStep();
    log('ROT: initialiseWorkout() finished.');
    commit();
    return 'ready';
  }

  function forget(caller = '') {
    log(`ROT: Starting activity discard. Called from ${caller}`);
    if (isUnderWay(life.run?.status)) void belt.stop();
    freeRunSpeed = life.run?.freeRunSpeed ?? freeRunSpeed;
    belt.forget();
    life.forget({ isOtherRecording: isOutdoorRecording() });
    log('ROT: Completed activity discard.');
  }

  async function discardActivity(caller?: string, stopLocation = false) {
    forget(caller);
    commit();
    if (stopLocation) await stopBackgroundGeolocation('discard()');
  }

  /** A run under way, of either kind, needs it. */
  async function stopBackgroundGeolocation(caller: string) {
    if (!isUnderWay(life.run?.status) && !isOutdoorRecording()) await backgroundService.stop(caller);
  }

  /** Its runner has signed out. The run ends here and waits among their backups, where nobody else sees it. */
  function setAside(run: TreadmillRun) {
    const end = () => void discardActivity('sign-out', true);
    if (run.status !== INACTIVE && run.status !== FINISHED) void belt.stop();
    if (!hasStarted(run.status) || !run.distance) return end();
    backUpForOwner(run.status === FINISHED ? run.activity : turns.finish(run), run.owner, end, 'ROT');
  }

  function checkOwner() {
    if (life.run && belongsToAnother(life.run)) setAside(life.run);
    if (!getStringFromMkkvStorage(USER_ID)) freeRunSpeed = undefined;
  }

  /** Says whether a run is back. */
  function restoreActivity(): boolean {
    const restored = life.restore(hold);
    if (!restored) return false;
    const { run, logs, goesOn, lastAlive } = restored;
    log('ROT: Found activity. Attempting to restore.');
    log(`ROT: restoring activity status: ${run.status}.`);
    log(`ROT: restoring ${run.laps.length} laps.`);
    if (run.events.length) log(`ROT: restoring ${run.events.length} events.`);
    if (logs.length) log(`ROT: restoring ${logs.length} logs.`);
    if (run.flatSteps.length) log(`ROT: restoring current step index: ${run.currentStepIndex}.`);
    log('ROT: restoring timer.');

    if (run.status === FINISHED) run.activity = { ...run.activity, waypoints: finalWaypoints(run), logs };
    if (!goesOn) return true;
    const isForgotten = run.status === ACTIVE && stopwatch.now() - lastAlive > LONGEST_ABSENCE_MS.ROT;
    if (isForgotten) feedback.silently(() => life.pause(run, lastAlive));
    if (run.isSmart) run.currentPace = run.toldSpeed || run.currentPace;
    void backgroundService.start();
    liveActivity.restartSoon();
    return true;
  }

  const { prepStart, start, pause, resume, resumeWithDevice, acknowledgeLoss, stop } = turns;
  const operations: TreadmillOperations = {
    setDevice: machine.setDevice,
    setAttended: machine.setAttended,
    initialiseWorkout,
    startDevice: belt.start,
    prepStart,
    cancelStart() {
      if (life.run?.status === WAITING_START) void stop();
    },
    start,
    pause,
    resume,
    resumeWithDevice,
    acknowledgeLoss,
    lap() {
      if (life.run?.status !== ACTIVE) return;
      stopwatch.tick();
      if (stopwatch.times.lapTotalTime < SHORTEST_LAP_MS && life.run.laps.length) return;
      life.session?.lap();
      commit();
    },
    stop,
    save: createSave(life, discardActivity),
    discardActivity,
    updateActivity: life.updateActivity,
    async adjustDeviceSetting(setting, increase, amount) {
      if (!isUnderWay(life.run?.status)) return;
      if (setting !== 'SPEED') return belt.control.adjustDeviceIncline(increase, amount);
      const answered = life.session?.adjustSpeed(increase, amount);
      commit();
      await answered;
    },
    async reconfigureStep(configureIncline) {
      life.session?.reconfigureStep(configureIncline);
      commit();
    },
    startBackgroundGeolocation: backgroundService.start,
    stopBackgroundGeolocation,
    updateTimerInBackground() {
      if (isUnderWay(life.run?.status)) tick();
    },
    setTimerInterval: stopwatch.setTimerInterval,
    setAudioCuesEnabled: feedback.setEnabled,
    refreshLiveActivity: async () => liveActivity.refresh(),
    rotLog: (message, extra) => log(message, extra === undefined ? undefined : extra || String(extra)),
  };

  if (getActivityType() === ActivityType.IndoorRun) {
    if (attempt('ROT: restoreActivity()', restoreActivity)) checkOwner();
    else void discardActivity('restoreActivity()', true);
  }
  const stopWatchingRunner = MkkvStorage.onChange((key) => key === USER_ID && checkOwner());

  return {
    operations,
    read,

    /** The runner's settings, whenever they change. */
    setProfile(next: RecordProfile) {
      life.profile = forTreadmill(next);
    },

    /** The run stays stored, for the next recorder to take up. */
    release() {
      stopWatchingRunner();
      machine.release();
      belt.release();
      backgroundService.release();
      life.release();
    },
  };
}
