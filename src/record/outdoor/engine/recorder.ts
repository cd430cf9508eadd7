import { clock } from '@/platform/clock';
import { isAndroid } from '@/platform/device';
import { motion, type MotionSample } from '@/platform/motion';
import { TIMER_INTERVAL_ANDROID, TIMER_INTERVAL_IOS } from '@/running/recording/constants';
import { type FormattedLocation, getGeolocationAccuracyStatus, GPS_ACCURACY } from '@/running/recording/location';
import { getRunDayFromActivityRecord } from '@/running/recording/metadata';
import { ActivityStatus, type RecordedActivity } from '@/running/recording/model';
import { getBatteryLevel } from '@/running/recording/phone';
import { flattenWorkoutSteps } from '@/running/workout/steps';
import { attempt } from '@/services/guarded';
import { logger } from '@/services/logger';
import { getActivityType, isRecorderBusy } from '@/services/recordingStatus';
import {
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  MkkvStorage,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
  USER_ID,
} from '@/services/store';
import { getDefaultUom } from '@/text/units';

import { createFeedback } from '../../cues/feedback';
import { createBaseActivityData, startActivity } from '../../engine/createActivity';
import { createRunLog } from '../../engine/runLog';
import { createSave, type SavingServices } from '../../engine/save';
import { backUpForOwner } from '../../engine/saveActivity';
import { hasStarted, isUnderWay } from '../../engine/status';
import { createStopwatch } from '../../engine/stopwatch';
import { clearStoredRecording } from '../../engine/storedRecording';
import { createLiveActivity } from '../../liveActivity/liveActivity';
import { updateRunNotification } from '../../liveActivity/notification';
import { clearJournal, readJournal } from '../../location/journal';
import { createLossWatch } from '../../location/lossWatch';
import { createTracking } from '../../location/tracking';
import { type RecordProfile, recordSettingsOf } from '../../settings/recordSettings';
import { finaliseDataBeforeSave } from './finalise';
import { createIntake, type Intake } from './intake';
import { createMotionWindow, decideByMotion, MOTION_PERIOD_MS, needsMotion, type Received } from './motionCheck';
import { currentStep, type Run } from './run';
import { createSnapshot, type Snapshot } from './snapshot';
import { createRoute, figuresOf } from './state';
import type { OutdoorOperations, OutdoorState, WorkoutSetup } from './types';

const { INACTIVE, WAITING_START, WAITING_COUNTDOWN, ACTIVE, PAUSED, FINISHED } = ActivityStatus;

const isTreadmillRecording = () =>
  hasStarted(getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS)) &&
  getObjectFromMkkvStorage(RECORD_ACTIVITY)?.type === 'INDOOR_RUN';

const belongsToAnother = ({ owner }: Run) => !!owner && owner !== getStringFromMkkvStorage(USER_ID);

const unitOf = (profile: RecordProfile) => profile?.unitOfMeasurementV2 ?? getDefaultUom();

export interface RecorderServices extends SavingServices {
  /** Whether a block of several active steps counts as a set. */
  usesSets(): boolean;
  /** The state may have changed. */
  onChange(): void;
}

export type OutdoorRecorder = ReturnType<typeof createOutdoorRecorder>;

/**
 * Records one outdoor run at a time, and takes up the one that a kill interrupted as it is created. Every operation
 * changes the run and stores it before it waits for anything, so no answer that comes late can undo a later press.
 */
export function createOutdoorRecorder(services: RecorderServices, firstProfile?: RecordProfile) {
  let run: Run | undefined;
  let intake: Intake | undefined;
  let snapshot: Snapshot | undefined;
  let waitingSetup: ((goesOn: boolean) => void) | undefined;

  let profile = firstProfile;
  let settings = recordSettingsOf(profile);
  let recordUnit = unitOf(profile);
  let useGeolocationV2: boolean | null = null;
  let gpsEnabled = false;
  let latestLocation: Received | undefined;
  let stopMotion: (() => void) | undefined;

  const tickPeriod = isAndroid() ? TIMER_INTERVAL_ANDROID : TIMER_INTERVAL_IOS;
  const runLog = createRunLog();
  const log = runLog.write;
  const route = createRoute();
  const motionWindow = createMotionWindow();
  const stopwatch = createStopwatch({ interval: tickPeriod, onTick: tick });
  const feedback = createFeedback(() => profile);
  const liveActivity = createLiveActivity(() => ({
    ...read(),
    runTitle: getRunDayFromActivityRecord(run?.activity)?.runTitle,
    unit: recordUnit,
  }));
  const tracking = createTracking({
    useGeolocationV2: () => useGeolocationV2,
    log,
    onLocation,
    onGpsEnabled(isOn) {
      gpsEnabled = isOn;
      services.onChange();
    },
  });

  const lossWatch = createLossWatch((loss) => {
    log('ROD: Location', loss ?? 'back');
    if (run?.status === ACTIVE) cue(() => feedback.locationChange(loss));
    services.onChange();
  });

  /** The run matters more than any cue. */
  function cue(give: () => string) {
    const text = attempt('ROD: A cue', give);
    if (text) log(`TTS: ${text}`);
  }

  const read = (): OutdoorState => ({
    ...figuresOf(run, intake, stopwatch, lossWatch.loss()),
    isRestored: true,
    gpsEnabled,
    currentGpsAccuracy: latestLocation
      ? getGeolocationAccuracyStatus(latestLocation.fix.coords.accuracy ?? -1)
      : GPS_ACCURACY.MEDIUM,
  });

  /** Ends every change: the store, the sensor, the notification and the screens follow the run. */
  function commit() {
    stopwatch.tick();
    if (run && run.status !== INACTIVE) (snapshot ??= createSnapshot()).write(run, stopwatch, runLog, recordUnit);

    if (run && needsMotion(run, settings)) {
      stopMotion ??= motion.watch(MOTION_PERIOD_MS, onMotion, (error) =>
        logger.info('The accelerometer failed', error),
      );
    } else {
      stopSensing();
    }

    if (run?.status === ACTIVE) {
      const { movingTime, distance } = read();
      updateRunNotification({ movingTime, distance, unit: recordUnit, step: currentStep(run) });
    }
    services.onChange();
  }

  function stopSensing() {
    stopMotion?.();
    stopMotion = undefined;
    motionWindow.clear();
  }

  function tick() {
    if (isUnderWay(run?.status)) intake?.checkClock();
    // In a pause only to see that it is back.
    if (run?.status === ACTIVE || (run?.status === PAUSED && lossWatch.loss())) lossWatch.check();
    commit();
  }

  function onLocation(fix: FormattedLocation) {
    latestLocation = { fix, at: clock.now() };
    // More fixes of the same batch may follow, so one that counts is judged by its own time and not by the clock.
    if (intake?.addWaypointToActivity(fix)) {
      lossWatch.hearFix();
      commit();
    } else {
      tick();
    }
  }

  function onMotion(sample: MotionSample) {
    const jerkAverage = motionWindow.add(sample);
    if (!run || jerkAverage === undefined) return;
    const decision = decideByMotion(run, settings, jerkAverage, latestLocation);
    if (!decision) return;
    motionWindow.clear();
    log(`ROD: ${decision} triggered`, { jerkAverage, recentLocationSpeed: latestLocation?.fix.coords.speed ?? 0 });
    if (decision === 'start-on-motion') return void start();
    if (decision === 'auto-resume') return void resume();
    pause();
  }

  function hold(next: Omit<Run, 'flatSteps'>): Run {
    const day = getRunDayFromActivityRecord(next.activity);
    run = { ...next, flatSteps: flattenWorkoutSteps(day?.outdoor?.stepsV2 ?? [], services.usesSets(), true) };
    feedback.configure({ workoutRunType: day?.runType });
    return run;
  }

  function beginIntake(of: Run): Intake {
    const askForFix = () => void tracking.addNewLocation();
    return (intake = createIntake(of, { stopwatch, feedback, log, cue, askForFix }));
  }

  async function setupWorkout({ plannedWorkoutMetadata, instantWorkoutMetadata, recordUnit: unit }: WorkoutSetup) {
    if (useGeolocationV2 === null) {
      log('ROD: setupWorkout() called before useGeolocationV2 has been set');
      waitingSetup?.(false);
      if (!(await new Promise((resolve) => (waitingSetup = resolve)))) return 'refused';
    }
    if (hasStarted(run?.status) || isTreadmillRecording()) {
      log('ROD: setupWorkout() refused - a recording is in progress');
      return 'refused';
    }

    services.setPendingActivity(null);
    forget('setupWorkout()');
    const activity = createBaseActivityData({
      activityType: 'RUN',
      workoutMetadata: plannedWorkoutMetadata,
      instantWorkoutMetadata,
      useGeolocationV2,
    });
    const owner = getStringFromMkkvStorage(USER_ID);
    hold({ activity, owner, status: INACTIVE, currentStepIndex: 0, waypoints: [], laps: [], events: [] });
    recordUnit = unit ?? recordUnit;
    void tracking.start('setupWorkout');
    log('ROD: setupWorkout() complete');
    commit();
    return 'ready';
  }

  /** The run that is set up, if it may start. */
  function runToStart(operation: string): Run | undefined {
    if (!run) logger.error(`ROD: ${operation}() error activity is empty`);
    if (!run || hasStarted(run.status) || isTreadmillRecording()) return undefined;
    log(`ROD: ${operation}() called`);
    run.owner ??= getStringFromMkkvStorage(USER_ID);
    return run;
  }

  async function waitForStart(operation: string, status: ActivityStatus) {
    const waiting = runToStart(operation);
    if (!waiting) return;
    waiting.status = status;
    cue(() => feedback.prepStart());
    commit();
    await tracking.start(operation);
  }

  function cancelStartOnMotion() {
    if (run?.status !== WAITING_START && run?.status !== WAITING_COUNTDOWN) return;
    run.status = INACTIVE;
    log('ROD: cancelStart() called - cancel from startOnMotion');
    void liveActivity.end();
    clearStore();
    commit();
  }

  async function start() {
    const starting = runToStart('start');
    if (!starting) return;
    log('ROD: User setting on start: ', {
      settingsAudioStartStop: settings.rodAudioStartStop,
      settingsAudioSplits: settings.rodAudioSplits,
      settingsAudioPace: settings.rodAudioPace,
      settingsFreeRunAudioSplitDistance: settings.freeRunAudioSplitDistance,
      settingsStartOnMotion: settings.startOnMotion,
      settingsAutoPause: settings.autoPause,
    });
    log('ROD: Geolocation Library Version - ', useGeolocationV2 ? 'v2' : 'v1');

    const startTimestamp = clock.now();
    starting.activity = startActivity(starting.activity, startTimestamp);
    starting.status = ACTIVE;
    stopwatch.start({ startTime: startTimestamp });
    beginIntake(starting);
    cue(() => feedback.start(currentStep(starting)));
    commit();
    void tracking.addNewLocation();
    await tracking.start('start');
    if (run === starting) log('ROD: start() success');
  }

  function pause(manual = false) {
    log(`ROD: pause() called (${manual ? 'manual' : 'auto'})`);
    if (!run || !isUnderWay(run.status)) return;
    // Also when the run has just paused by itself: it must not resume by itself then.
    run.isManuallyPaused ||= manual;
    if (run.status === ACTIVE) {
      run.isAutoPaused = !manual;
      intake?.pause(manual);
      cue(() => feedback.pause());
    }
    commit();
  }

  async function resume(manual = false) {
    log(`ROD: resume() called (${manual ? 'manual' : 'auto'})`);
    if (run?.status !== PAUSED) return;
    motionWindow.clear();
    intake?.resume(manual);
    cue(() => feedback.resume());
    commit();
    await tracking.start('resume');
  }

  function finish(finishing: Run): RecordedActivity {
    if (finishing.status !== FINISHED) intake?.settleMark();
    stopwatch.tick();
    stopwatch.stop();
    finishing.status = FINISHED;
    return (finishing.activity = finaliseDataBeforeSave(finishing, stopwatch, runLog));
  }

  async function stop() {
    log('ROD: stop() called');
    if (!run) {
      await discard('stop()', true);
      return logger.error('ROD: stop() error activity is empty');
    }
    if (run.status === FINISHED || isTreadmillRecording()) return;
    void liveActivity.end();
    finish(run);
    cue(() => feedback.stop(read().movingTime));
    commit();
    await tracking.stop('stop()');
    services.track('ROD: Stop Function Invoked');
  }

  function logBatteryUse() {
    const [atStart, now] = [run?.activity.batteryLevel?.start, getBatteryLevel()];
    if (atStart && now) log('ROD: Battery Level Change', { value: atStart - now });
  }

  const save = createSave({ prefix: 'ROD', services, log, run: () => run, discard });

  function clearStore() {
    snapshot = undefined;
    attempt('ROD: Clearing the stored run', clearStoredRecording);
  }

  /** The two recorders share the store, the cues' memory and the lock screen: a treadmill run keeps all three. */
  function forget(tag: string) {
    log(`ROD: discard() called from ${tag}`);
    if (!isTreadmillRecording()) {
      clearStore();
      feedback.discard();
      void liveActivity.end();
    }
    stopwatch.reset();
    stopwatch.setTimerInterval(tickPeriod);
    lossWatch.reset();
    run = intake = latestLocation = undefined;
    runLog.replace([]);
    log('ROD: discard() end');
  }

  async function discard(tag: string, stopTracking = false) {
    waitingSetup?.(false);
    forget(tag);
    commit();
    if (stopTracking) await stopGeolocationTracking('discard()');
  }

  /** A treadmill run needs it too, and so does its countdown: behind other apps Android wouldn't start it again. */
  async function stopGeolocationTracking(tag: string) {
    const isTreadmillBusy = isRecorderBusy() && getActivityType() === 'INDOOR_RUN';
    if (!isTreadmillBusy) await tracking.stop(tag);
  }

  /** Its runner has signed out. The run ends here and waits among their backups, where nobody else sees it. */
  function setAside(theirs: Run) {
    const activity = theirs.status === FINISHED ? theirs.activity : finish(theirs);
    const end = () => void discard('sign-out', true);
    if (theirs.waypoints.length) backUpForOwner(activity, theirs.owner, end, 'ROD');
    else end();
  }

  /** Says whether a run is back. */
  function restoreActivity(): boolean {
    snapshot = createSnapshot();
    const stored = getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) === INACTIVE ? undefined : snapshot.read();
    if (!stored || !hasStarted(stored.run.status)) return false;
    log('ROD: restoreActivity() activity found, starting restore');
    runLog.replace(stored.logs);
    recordUnit = stored.unit ?? recordUnit;
    const back = hold(stored.run);

    // A run that doesn't go on has not lasted until now.
    const goesOn = isUnderWay(back.status) && !belongsToAnother(back);
    const { times } = stored;
    const lastAlive = times.startTimestamp + times.latestTotalTime;
    stopwatch.restore({ ...times, activityStatus: goesOn ? back.status : FINISHED }, goesOn ? undefined : lastAlive);
    const { catchUp } = beginIntake(back);
    if (goesOn) feedback.silently(() => catchUp(readJournal(), lastAlive));
    if (!back.waypoints.length) return false;

    if (back.status === FINISHED && back.activity.laps.length) {
      back.activity = { ...back.activity, waypoints: back.waypoints, logs: stored.logs };
    } else if (!goesOn) {
      back.mark = undefined;
      finish(back);
    } else {
      intake?.restartCountdown();
    }
    log('ROD: restoreActivity() restore complete');
    return true;
  }

  function openSource(isV2: boolean) {
    useGeolocationV2 = isV2;
    void tracking.setup();
    if (isUnderWay(run?.status)) void tracking.start('restoreActivity');
    else if (!isTreadmillRecording()) void tracking.stop('restoreActivity()');
    waitingSetup?.(true);
  }

  function launch() {
    const stored = getObjectFromMkkvStorage(RECORD_ACTIVITY);
    if (stored?.type !== 'INDOOR_RUN' && (stored || isRecorderBusy())) {
      if (!attempt('ROD: restoreActivity()', restoreActivity)) forget('restoreActivity');
      else if (run && belongsToAnother(run)) setAside(run);
      commit();
      // Only now are its fixes in the snapshot.
      clearJournal();
    }
    if (isUnderWay(run?.status)) liveActivity.restartSoon();
    if (stored || run) openSource(stored?.gpsVersion === 'v2');
    else if (!isAndroid()) openSource(false);
  }

  const stopWatchingRunner = MkkvStorage.onChange((key) => {
    if (key === USER_ID && run && belongsToAnother(run)) setAside(run);
  });

  const operations: OutdoorOperations = {
    setupWorkout,
    startOnMotion: () => waitForStart('startOnMotion', WAITING_START),
    cancelStartOnMotion,
    startOnTimer: () => waitForStart('startOnTimer', WAITING_COUNTDOWN),
    start,
    stop,
    stopGeolocationTracking,
    startGeolocationTracking: tracking.start,
    pause,
    resume,
    lap(manual) {
      intake?.lap(manual);
      commit();
    },
    save(syncStrava, userId) {
      logBatteryUse();
      return save(syncStrava, userId);
    },
    discard,
    updateActivity({ name, description, privateNote, workoutId }) {
      log('ROD: updateActivity() called');
      if (!run) return logger.error('ROD: updateActivity() error activity is empty');
      const { activity } = run;
      run.activity = {
        ...activity,
        name: name ?? activity.name,
        description: description ?? activity.description,
        privateNote: privateNote ?? activity.privateNote,
        workoutId: workoutId ?? activity.workoutId,
      };
      commit();
    },
    updateTimerBackground() {
      if (run?.status === ACTIVE) tick();
    },
    async configureLiveActivity() {
      await tracking.showService();
      await liveActivity.configure();
    },
    refreshLiveActivity: async () => liveActivity.refresh(),
    setTimerInterval: stopwatch.setTimerInterval,
    rodLog: log,
  };

  launch();

  return {
    operations,
    read,
    readRoute: () => route(run?.waypoints),

    /** The runner's settings, whenever they change. */
    setProfile(next: RecordProfile) {
      if (unitOf(next) !== unitOf(profile) && (run?.status ?? INACTIVE) === INACTIVE) recordUnit = unitOf(next);
      profile = next;
      settings = recordSettingsOf(next);
      commit();
    },

    /** Android's choice between its two sources of fixes. The first answer holds, and a stored run's comes first. */
    decideSource(isV2: boolean) {
      if (useGeolocationV2 === null) openSource(isV2);
    },

    /** The run stays stored, for the next recorder to take up. */
    release() {
      waitingSetup?.(false);
      stopWatchingRunner();
      stopSensing();
      stopwatch.stop();
      tracking.release();
      liveActivity.release();
      run = intake = undefined;
    },
  };
}
