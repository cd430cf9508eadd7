import { ActivityType, DurationType } from '@/api/enums';
import { clock } from '@/platform/clock';
import { isAndroid } from '@/platform/device';
import { TIMER_INTERVAL_ANDROID, TIMER_INTERVAL_IOS } from '@/running/recording/constants';
import { getRunDayFromActivityRecord } from '@/running/recording/metadata';
import { ActivityEventType, ActivityStatus, type RecordedActivity } from '@/running/recording/model';
import { flattenWorkoutSteps } from '@/running/workout/steps';
import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import { getActivityType, isRecorderBusy } from '@/services/recordingStatus';
import { getStringFromMkkvStorage, MkkvStorage, USER_ID } from '@/services/store';
import { getDefaultUom, METERS_PER_SECOND_MAP } from '@/text/units';

import type { BLECommandType, DeviceListenerEventType } from '../../ble/protocol';
import type { TreadmillReport } from '../../ble/treadmillData';
import type { BLE, BLEDevice } from '../../ble/types';
import { createFeedback } from '../../cues/feedback';
import { createBaseActivityData, startActivity } from '../../engine/createActivity';
import { createRunLog } from '../../engine/runLog';
import { createSave, type SavingServices } from '../../engine/save';
import { backUpForOwner } from '../../engine/saveActivity';
import { hasStarted, isUnderWay, LONGEST_ABSENCE_MS } from '../../engine/status';
import { createStopwatch } from '../../engine/stopwatch';
import { clearStoredRecording } from '../../engine/storedRecording';
import { createLiveActivity } from '../../liveActivity/liveActivity';
import { updateRunNotification } from '../../liveActivity/notification';
import type { RecordProfile } from '../../settings/recordSettings';
import { CUSTOMER_WORKOUT } from '../testWorkout';
import { createBackgroundService } from './backgroundService';
import { createTreadmillControl } from './control';
import { createDeadline } from './deadline';
import { getTreadmillIncline } from './inclines';
import { NOTHING_RECORDED } from './nothingRecorded';
import { currentStep, type TreadmillRun } from './run';
import { createSession, finalWaypoints, type Session } from './session';
import { createTreadmillSnapshot, type TreadmillSnapshot } from './snapshot';
import type { ActivityChanges, TreadmillOperations, TreadmillSetup, TreadmillState } from './types';

const { INACTIVE, WAITING_START, ACTIVE, PAUSED, FINISHED } = ActivityStatus;

/** Some machines say that they have stopped as they start. */
const STOP_COUNTS_AFTER_MS = 5000;
/** A belt that was paused at the console needs this long to move again. */
const BELT_RESTART_MS = 5000;
/** A belt that has stopped is getting slower by now. */
const STOP_SHOWS_WITHIN_MS = 3000;

const isOutdoorRecording = () => isRecorderBusy() && getActivityType() === ActivityType.Run;

const belongsToAnother = ({ owner }: TreadmillRun) => !!owner && owner !== getStringFromMkkvStorage(USER_ID);

export interface TreadmillServices extends SavingServices {
  ble: BLE;
  /** The state may have changed. */
  onChange(): void;
}

export type TreadmillRecorder = ReturnType<typeof createTreadmillRecorder>;

/**
 * Records one indoor run at a time, and takes up the one that a kill interrupted as it is created. It answers the
 * machine's console, safety key and lost link itself, whatever is on the screen. Every command passes `allows`.
 */
export function createTreadmillRecorder(services: TreadmillServices, firstProfile?: RecordProfile) {
  const { ble } = services;
  let run: TreadmillRun | undefined;
  let session: Session | undefined;
  let snapshot: TreadmillSnapshot | undefined;

  let profile = firstProfile;
  let device: BLEDevice | null = null;
  /** Of the runner's last run, for the next one that names none. */
  let freeRunSpeed: number | undefined;
  let isAttended = false;
  /** At its console, or for all that a new link tells. A speed could set the belt going, so it is started first. */
  let isDevicePaused = false;
  /** The belt may stand under an active run, as after a stop too early to end it: it is told nothing until it runs. */
  let doubt: { at: number; speed?: number; runsOn?: boolean } | undefined;
  let restarting: Promise<boolean> | undefined;
  let isDeviceLost = false;
  let isStopping = false;

  const unit = () => profile?.unitOfMeasurementV2 ?? getDefaultUom();
  const tickPeriod = isAndroid() ? TIMER_INTERVAL_ANDROID : TIMER_INTERVAL_IOS;
  const runLog = createRunLog();
  const log = runLog.write;
  const stopwatch = createStopwatch({ interval: tickPeriod, onTick: tick });
  // Here the belt sets off, not the runner.
  const feedback = createFeedback(() => profile && { ...profile, startOnMotion: false });
  const control = createTreadmillControl({ ble, device: () => device, allows });
  const backgroundService = createBackgroundService(log);
  const delayedResume = createDeadline();
  const liveActivity = createLiveActivity(
    () => {
      const state = read();
      return {
        ...state,
        runTitle: run?.activity.plannedWorkoutMetadata?.day.runTitle,
        distance: state.totalDistance,
        movingTime: state.elapsedMovingTime,
        averageSpeed: state.avgSpeed ?? 0,
        lapDistance: state.lapDistance ?? 0,
        lapAverageSpeed: state.avgLapSpeed ?? 0,
        isAutoPaused: false,
        unit: unit(),
      };
    },
    { showsSpeed: true },
  );

  /** The belt may always be stopped. It gets targets only under an active run, and nothing else once the key is out. */
  function allows(command: BLECommandType): boolean {
    if (command === 'STOP') return true;
    if (!run || run.isSafetyKeyPulled || run.status === FINISHED) return false;
    return command === 'START' ? !isOutdoorRecording() : run.status === ACTIVE && !isDevicePaused && !doubt;
  }

  /** The run matters more than any cue. */
  function cue(give: () => string) {
    const text = attempt('ROT: A cue', give);
    if (text) log(`TTS: ${text}`);
  }

  function read(): TreadmillState {
    const idle = { ...NOTHING_RECORDED, device, isDeviceLost, isStopping };
    if (!run || !session) return idle;
    const step = currentStep(run);
    const { startTimestamp, elapsedMovingTime, lapMovingTime } = stopwatch.times;
    return {
      ...idle,
      ...(hasStarted(run.status) && { ...session.figures(), startTimestamp, elapsedMovingTime, lapMovingTime }),
      laps: run.laps,
      activity: run.activity,
      activityStatus: run.status,
      activityEvents: run.events,
      currentStepIndex: run.currentStepIndex,
      flatSteps: run.flatSteps,
      totalDistance: run.distance,
      totalDistanceCalculated: run.waypoints.at(-1)?.distance ?? null,
      lapDurationType: step ? (step.durationType ?? null) : DurationType.Open,
      paceTarget: step ? (step.treadSpeedMPS ?? 0) : run.freeRunSpeed,
      currentPace: run.currentPace,
      inclineTarget: step ? (device && step.treadIncline ? getTreadmillIncline(device.name) : 0) : null,
      treadmillNotCompatible: !!run.treadmillNotCompatible,
      usesEstimates: run.usesEstimates ?? !session.isMeasured(),
      isSafetyKeyPulled: !!run.isSafetyKeyPulled,
    };
  }

  /** Ends every change: the store, the notification and the screens follow the run. */
  function commit() {
    const movingTime = stopwatch.tick();
    if (run) run.beltHeadsFor = run.status === ACTIVE ? control.headsFor() : undefined;
    if (run && run.status !== INACTIVE) (snapshot ??= createTreadmillSnapshot()).write(run, stopwatch, runLog);
    if (run?.status === ACTIVE) {
      updateRunNotification({ movingTime, distance: run.distance, unit: unit(), step: currentStep(run) });
    }
    services.onChange();
  }

  function tick() {
    delayedResume.check();
    control.checkClock();
    if (run?.status === ACTIVE) session?.advance();
    commit();
  }

  function hold(next: Omit<TreadmillRun, 'flatSteps'>): TreadmillRun {
    const day = getRunDayFromActivityRecord(next.activity);
    run = { ...next, flatSteps: flattenWorkoutSteps(day?.treadmill?.stepsV2 ?? [], true) };
    session = createSession(run, { ble, device: () => device, control, stopwatch, feedback, log, cue });
    feedback.configure({ workoutRunType: day?.runType });
    return run;
  }

  async function initialiseWorkout({ plannedWorkoutMetadata, instantWorkoutMetadata }: TreadmillSetup) {
    if (hasStarted(run?.status) || isOutdoorRecording()) {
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
      // No plan has that day.
      activity: plannedWorkoutMetadata === CUSTOMER_WORKOUT ? { ...activity, workoutId: '' } : activity,
      status: INACTIVE,
      owner: getStringFromMkkvStorage(USER_ID),
      currentStepIndex: 0,
      distance: 0,
      movingTime: 0,
      countedUntil: 0,
      lapStart: { distance: 0, movingTime: 0, timestamp: clock.now() },
      freeRunSpeed: assumedSpeed || freeRunSpeed || METERS_PER_SECOND_MAP[unit()],
      currentPace: 0,
      waypoints: [],
      laps: [],
      events: [],
    });
    session?.takeUpStep();
    log('ROT: initialiseWorkout() finished.');
    commit();
    return 'ready';
  }

  const mayStart = () => !!run && !hasStarted(run.status) && !run.isSafetyKeyPulled && !isOutdoorRecording();

  async function startDevice() {
    const isStarted = await control.start();
    if (isStarted) isDevicePaused = false;
    return isStarted;
  }

  async function prepStart() {
    if (run?.status !== INACTIVE || !mayStart()) return;
    cue(() => feedback.prepStart());
    run.status = WAITING_START;
    commit();
    await liveActivity.configure();
  }

  function endWaiting() {
    if (run?.status !== WAITING_START) return;
    run.status = INACTIVE;
    doubt = undefined;
    clearStore();
    void liveActivity.end();
    commit();
  }

  async function start() {
    if (!run || !mayStart()) return;
    log('ROT: start() called.');
    const startTimestamp = clock.now();
    const step = currentStep(run);
    run.activity = startActivity(run.activity, startTimestamp);
    run.lapStart = { ...run.lapStart, timestamp: startTimestamp };
    run.status = ACTIVE;
    run.isSmart = !!device || isDeviceLost;
    cue(() => feedback.start(step));
    void backgroundService.start();
    stopwatch.start({ startTime: startTimestamp });
    log('ROT: start() successful.');
    if (isDevicePaused || isDeviceLost) return pause();
    session?.sendDueTargets();
    commit();
  }

  async function pause() {
    delayedResume.clear();
    if (run?.status !== ACTIVE) return;
    log('ROT: pause() called.');
    // Slowing a belt down can't wait for certainty.
    if (doubt?.runsOn) doubt = undefined;
    const slowed = control.pause();
    session?.pause();
    cue(() => feedback.pause());
    commit();
    await slowed;
  }

  /** The belt moves, or nothing drives it. */
  function resumeNow() {
    delayedResume.clear();
    isDevicePaused = false;
    doubt = undefined;
    if (device) isDeviceLost = false;
    // A run that a kill interrupted is active already.
    session?.sendDueTargets();
    if (run?.status === PAUSED && !run.isSafetyKeyPulled) {
      log('ROT: resume() called.');
      run.isSmart = !!device;
      session?.resume();
      cue(() => feedback.resume());
    }
    commit();
  }

  /** Whether the belt moves now, and nothing has happened to the run while the machine was asked. */
  async function restartBelt(): Promise<boolean> {
    const asked = { run, device };
    // A second press shares the first one's command.
    const isStarted = await (restarting ??= control.start());
    restarting = undefined;
    const wasRunning = !isStarted && ble.read().error?.name === 'BLERunningError';
    if (wasRunning) ble.clearError();
    return (isStarted || wasRunning) && asked.run === run && asked.device === device;
  }

  async function resume() {
    if (run?.status !== PAUSED) return;
    if (!device || !(isDevicePaused || doubt)) return resumeNow();
    const { events } = run;
    // The machine's own word that it has started resumes the run sooner.
    if ((await restartBelt()) && run.events === events) delayedResume.set(BELT_RESTART_MS, resumeNow);
  }

  async function resumeWithDevice() {
    if (!isUnderWay(run?.status)) return;
    const [events, asked] = [run?.events, device];
    if ((await restartBelt()) && run?.events === events) resumeNow();
    // Unless that one is lost as well by now.
    if (device === asked) acknowledgeLoss();
  }

  function acknowledgeLoss() {
    isDeviceLost = false;
    // No Resume is left to press in a run that is active, as after a kill.
    if (run?.status === ACTIVE && isDevicePaused) [isDevicePaused, doubt] = [false, { at: clock.now() }];
    if (run && isUnderWay(run.status)) run.isSmart = !!device;
    commit();
  }

  function finish(finishing: TreadmillRun): RecordedActivity {
    session?.finish(backgroundService.lastCoordinate());
    finishing.isSmart = false;
    const logs = [...runLog.lines(), ...ble.logs(), ...ble.rawLogs()];
    return (finishing.activity = { ...finishing.activity, logs });
  }

  async function stop() {
    log('ROT: stop() called.');
    const stopping = run;
    if (!stopping) return null;
    if (stopping.status === FINISHED) {
      stopping.isSafetyKeyPulled = false;
      commit();
      return stopping.activity;
    }

    // The belt comes first, whatever may go wrong with the record.
    const stopped = control.stop();
    delayedResume.clear();
    stopping.isSafetyKeyPulled = isDeviceLost = isDevicePaused = false;
    if (!isUnderWay(stopping.status)) {
      endWaiting();
      commit();
      await stopped;
      return null;
    }

    isStopping = true;
    const activity = finish(stopping);
    cue(() => feedback.stop(stopwatch.times.elapsedMovingTime));
    commit();
    await stopped;
    isStopping = false;
    commit();
    await Promise.all([backgroundService.stop('ROT stop()'), liveActivity.end()]);
    return activity;
  }

  const save = createSave({
    prefix: 'ROT',
    services,
    log,
    run: () => run,
    discard: discardActivity,
  });

  function updateActivity({ name, description, privateNote, workoutId, newLaps, summary }: ActivityChanges) {
    log('ROT: updateActivity() called');
    if (!run) return;
    const { activity } = run;
    run.activity = {
      ...activity,
      name: name ?? activity.name,
      description: description ?? activity.description,
      privateNote: privateNote ?? activity.privateNote,
      workoutId: workoutId ?? activity.workoutId,
      laps: newLaps ?? activity.laps,
      summary: { ...activity.summary, ...summary },
    };
    commit();
  }

  function clearStore() {
    snapshot = undefined;
    attempt('ROT: Clearing the stored run', clearStoredRecording);
  }

  /** The two recorders share the store, the cues' memory and the lock screen: an outdoor run keeps all three. */
  function forget(caller = '') {
    log(`ROT: Starting activity discard. Called from ${caller}`);
    if (isUnderWay(run?.status)) void control.stop();
    if (!isOutdoorRecording()) {
      clearStore();
      feedback.discard();
      void liveActivity.end();
    }
    delayedResume.clear();
    stopwatch.reset();
    freeRunSpeed = run?.freeRunSpeed ?? freeRunSpeed;
    run = session = undefined;
    isDevicePaused = isDeviceLost = false;
    doubt = undefined;
    runLog.replace([]);
    log('ROT: Completed activity discard.');
  }

  async function discardActivity(caller?: string, stopLocation = false) {
    forget(caller);
    commit();
    if (stopLocation) await stopBackgroundGeolocation('discard()');
  }

  /** A run under way, of either kind, needs it. */
  async function stopBackgroundGeolocation(caller: string) {
    if (!isUnderWay(run?.status) && !isOutdoorRecording()) await backgroundService.stop(caller);
  }

  function setDevice(next: BLEDevice | null) {
    // A link that comes about after the runner has set off without it must not move the belt.
    if (next && run && run.status !== INACTIVE && !run.isSmart) return;
    session?.changeDevice();
    device = next;
    isDevicePaused = !!next && isUnderWay(run?.status);
    doubt = undefined;
    if (run && isUnderWay(run.status) && !isDeviceLost) run.isSmart = !!next;
    if (next && isUnderWay(run?.status)) ble.addListeningDevice(next);
    commit();
  }

  function onReport(report: TreadmillReport) {
    if (!device) return;
    control.follow(report);
    session?.takeReport(report);
    if (report.speed !== undefined) watchDoubtfulBelt(report.speed);
    if (isUnderWay(run?.status)) tick();
  }

  function watchDoubtfulBelt(speed: number) {
    if (!doubt) return;
    doubt.runsOn = speed > 0 && speed >= (doubt.speed ?? Infinity);
    doubt.speed = speed;
    if (!doubt.runsOn || clock.now() - doubt.at < STOP_SHOWS_WITHIN_MS) return;
    doubt = undefined;
    session?.sendDueTargets();
  }

  function onConsoleStop(stopped: TreadmillRun) {
    if (isUnderWay(stopped.status) && stopwatch.now() - stopwatch.times.startTimestamp > STOP_COUNTS_AFTER_MS) {
      logger.info('ROT: treadmill stopped.');
      void stop();
    } else if (isUnderWay(stopped.status) || stopped.status === WAITING_START) {
      doubt = { at: clock.now() };
      stopped.areTargetsDue = true;
    }
  }

  function onSafetyKey() {
    // A machine may tell of its stop first, and of the cause a moment later.
    if (!run || (run.status === FINISHED && !isStopping) || (run.status === INACTIVE && !isAttended)) return;
    log('ROT: Safety key pulled.');
    run.isSafetyKeyPulled = true;
    endWaiting();
    void pause();
    commit();
  }

  function onConsole(event: DeviceListenerEventType) {
    // Also from a machine that no longer measures the run: the runner is still on it.
    if (event === 'SafetyKeyPulled') return onSafetyKey();
    if (!device || !run || run.isSafetyKeyPulled) return;

    if (event === 'DevicePaused') {
      isDevicePaused = true;
      if (run.status === ACTIVE) logger.info('ROT: treadmill paused.');
      void pause();
    } else if (event === 'DeviceStarted') {
      logger.info('ROT: treadmill started/resumed.');
      resumeNow();
      if (run.status !== INACTIVE || !isAttended) return;
      ble.addListeningDevice(device);
      void prepStart();
    } else if (event === 'DeviceStopped') {
      onConsoleStop(run);
    }
  }

  function onDisconnected(lost: BLEDevice) {
    if (lost.id !== device?.id) return;
    isDeviceLost = run?.status === WAITING_START || isUnderWay(run?.status);
    setDevice(null);
    // A countdown ends here, in a pause that the runner can resume in either way.
    void (run?.status === WAITING_START ? start() : pause());
  }

  /** Its runner has signed out. The run ends here and waits among their backups, where nobody else sees it. */
  function setAside(theirs: TreadmillRun) {
    const end = () => void discardActivity('sign-out', true);
    if (theirs.status !== INACTIVE && theirs.status !== FINISHED) void control.stop();
    if (!hasStarted(theirs.status) || !theirs.distance) return end();
    backUpForOwner(theirs.status === FINISHED ? theirs.activity : finish(theirs), theirs.owner, end, 'ROT');
  }

  /** Says whether a run is back. */
  function restoreActivity(): boolean {
    snapshot = createTreadmillSnapshot();
    const stored = snapshot.read();
    if (!stored) return false;
    const { times, logs } = stored;
    runLog.replace(logs);
    log('ROT: Found activity. Attempting to restore.');
    const back = hold(stored.run);
    log(`ROT: restoring activity status: ${back.status}.`);
    log(`ROT: restoring ${back.laps.length} laps.`);
    if (back.events.length) log(`ROT: restoring ${back.events.length} events.`);
    if (logs.length) log(`ROT: restoring ${logs.length} logs.`);
    if (back.flatSteps.length) log(`ROT: restoring current step index: ${back.currentStepIndex}.`);
    log('ROT: restoring timer.');

    const lastAlive = times.startTimestamp + times.latestTotalTime;
    if (back.status === ACTIVE && clock.now() - lastAlive > LONGEST_ABSENCE_MS) {
      back.status = PAUSED;
      back.events = [...back.events, [lastAlive, ActivityEventType.PAUSE]];
      times.pauseTimestamp = lastAlive;
    }

    // A run that doesn't go on has not lasted until now.
    const goesOn = isUnderWay(back.status) && !belongsToAnother(back);
    const asOf = goesOn ? undefined : lastAlive;
    stopwatch.restore({ ...times, activityStatus: goesOn ? back.status : FINISHED }, asOf);
    if (back.status === FINISHED) back.activity = { ...back.activity, waypoints: finalWaypoints(back), logs };
    if (!goesOn) return true;

    back.beltSpeed = back.beltHeadsFor ?? back.beltSpeed;
    if (back.isSmart) back.currentPace = back.beltSpeed || back.currentPace;
    void backgroundService.start();
    liveActivity.restartSoon();
    return true;
  }

  function checkOwner() {
    if (run && belongsToAnother(run)) setAside(run);
    if (!getStringFromMkkvStorage(USER_ID)) freeRunSpeed = undefined;
  }

  const subscriptions = [
    ble.onReport(onReport),
    ble.registerDeviceStatusListener(onConsole),
    ble.onDisconnected(onDisconnected),
    MkkvStorage.onChange((key) => key === USER_ID && checkOwner()),
  ];

  const operations: TreadmillOperations = {
    setDevice,
    initialiseWorkout,
    startDevice,
    prepStart,
    cancelStart() {
      if (run?.status === WAITING_START) void stop();
    },
    start,
    pause,
    resume,
    resumeWithDevice,
    acknowledgeLoss,
    lap() {
      if (run?.status !== ACTIVE) return;
      session?.lap();
      commit();
    },
    stop,
    save,
    discardActivity,
    updateActivity,
    async adjustDeviceSetting(setting, increase, amount) {
      if (!isUnderWay(run?.status)) return;
      if (setting !== 'SPEED') return control.adjustDeviceIncline(increase, amount);
      const adjusted = session?.adjustSpeed(increase, amount, unit());
      commit();
      await adjusted;
    },
    async reconfigureStep(configureIncline) {
      session?.reconfigureStep(configureIncline);
      commit();
    },
    setAttended(value) {
      isAttended = value;
    },
    startBackgroundGeolocation: backgroundService.start,
    stopBackgroundGeolocation,
    updateTimerInBackground() {
      if (isUnderWay(run?.status)) tick();
    },
    setTimerInterval: stopwatch.setTimerInterval,
    setAudioCuesEnabled: feedback.setEnabled,
    refreshLiveActivity: async () => liveActivity.refresh(),
    rotLog: (message, extra) => log(message, extra === undefined ? undefined : extra || String(extra)),
  };

  if (getActivityType() === ActivityType.IndoorRun) {
    if (attempt('ROT: restoreActivity()', restoreActivity)) checkOwner();
    else void discardActivity('restoreActivity()');
  }

  return {
    operations,
    read,

    /** The runner's settings, whenever they change. */
    setProfile(next: RecordProfile) {
      profile = next;
    },

    /** The run stays stored, for the next recorder to take up. */
    release() {
      subscriptions.forEach((unsubscribe) => unsubscribe());
      stopwatch.stop();
      delayedResume.clear();
      control.release();
      backgroundService.release();
      liveActivity.release();
      run = session = undefined;
    },
  };
}
