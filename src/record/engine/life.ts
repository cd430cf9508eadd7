import { clock } from '@/platform/clock';
import { isAndroid } from '@/platform/device';
import { TIMER_INTERVAL_ANDROID, TIMER_INTERVAL_IOS } from '@/running/recording/constants';
import {
  ActivityEventType,
  type ActivityLap,
  ActivityStatus,
  type PendingActivity,
  type RecordedActivity,
  type RecordedActivitySummary,
} from '@/running/recording/model';
import type { UploadServices } from '@/running/recording/upload';
import type { ActivityTexts } from '@/running/saving/useSaveInputs';
import { appState } from '@/services/appState';
import { attempt } from '@/services/guarded';
import { getDefaultUom } from '@/text/units';

import { createFeedback } from '../cues/feedback';
import { createLiveActivity, type LiveFigures } from '../liveActivity/liveActivity';
import { updateRunNotification } from '../liveActivity/notification';
import type { RecordProfile } from '../settings/recordSettings';
import { startActivity } from './createActivity';
import { belongsToAnother, currentStep, type Recording } from './recording';
import { createRunLog, type RunLog } from './runLog';
import { hasStarted, isUnderWay } from './status';
import { createStopwatch, type Stopwatch, type StopwatchRecord } from './stopwatch';
import { clearStoredRecording } from './storedRecording';

const { INACTIVE, ACTIVE, PAUSED, FINISHED } = ActivityStatus;

export interface RecorderServices extends UploadServices {
  setPendingActivity(pending: PendingActivity | null): void;
  /** The state may have changed. */
  onChange(): void;
}

interface Snapshot<Run> {
  /** Stores what has changed. */
  write(run: Run, stopwatch: Stopwatch, log: RunLog): void;
  /** Nothing when no run had started. Writing goes on from there. */
  read(): { run: Omit<Run, 'flatSteps'>; times: StopwatchRecord; logs: string[] } | undefined;
}

/** What each recorder does in its own way. */
interface Recorder<Run> {
  prefix: 'ROD' | 'ROT';
  services: RecorderServices;
  profile: RecordProfile;
  createSnapshot(): Snapshot<Run>;
  /** The run as the lock screen and the notification show it. */
  figures(): LiveFigures;
  /** At each of the stopwatch's own ticks. */
  onTick(): void;
  /** At every change. */
  beforeStoring?(): void;
}

/** What is left out stays as it is. */
export interface ActivityChanges extends Partial<ActivityTexts & Pick<RecordedActivity, 'workoutId'>> {
  newLaps?: ActivityLap[];
  summary?: Partial<RecordedActivitySummary>;
}

/** A paired watch shows the card also while the app is in front. */
const CARD_PERIOD_MS = 10_000;

interface Current<Run, Session> {
  run?: Run;
  /** Takes the run through its steps. */
  session?: Session;
  profile: RecordProfile;
}

export type Life<Run extends Recording, Session = unknown> = ReturnType<typeof createLife<Run, Session>>;

/**
 * What both recorders do alike: they hold one run at a time, with its clock, its log and its cues, and store it so that
 * it survives a kill. Every operation of theirs changes the run and commits before it waits for anything, so no answer
 * that comes late can undo a later press.
 */
export function createLife<Run extends Recording, Session>(recorder: Recorder<Run>) {
  const { prefix, services, profile } = recorder;
  const life: Current<Run, Session> = { profile };
  const tickPeriod = isAndroid() ? TIMER_INTERVAL_ANDROID : TIMER_INTERVAL_IOS;
  const runLog = createRunLog();
  const log = runLog.write;
  const stopwatch = createStopwatch({ interval: tickPeriod, onTick: recorder.onTick });
  const feedback = createFeedback(() => life.profile);
  const readLive = () => ({ ...recorder.figures(), countsFrom: stopwatch.countsFrom() });
  const liveActivity = createLiveActivity(readLive, prefix);
  let drawnFor = '';
  let snapshot: Snapshot<Run> | undefined;

  /** The run matters more than any cue. */
  function cue(give: () => string) {
    const text = attempt(`${prefix}: A cue`, give);
    if (text) log(`TTS: ${text}`);
  }

  /** Ends every change: the store, the notification and the screens follow the run. */
  function commit() {
    stopwatch.tick();
    recorder.beforeStoring?.();
    const { run } = life;
    if (run && run.status !== INACTIVE) (snapshot ??= recorder.createSnapshot()).write(run, stopwatch, runLog);
    if (run?.status === ACTIVE) updateRunNotification(() => ({ ...recorder.figures(), step: currentStep(run) }));
    // The record screen draws the card more often, but only behind other apps. A pause shows at once.
    const drawing = `${stopwatch.countsFrom()?.lap} ${Math.floor(clock.now() / CARD_PERIOD_MS)}`;
    if (drawing !== drawnFor) liveActivity.refresh();
    drawnFor = drawing;
    services.onChange();
  }

  const stopWatchingApp = appState.subscribe(({ state, previous }) => {
    // The first picture shows the time of the return, not that of the last tick behind other apps.
    if (previous === 'background') commit();
    // The lock screen comes into view.
    if (state !== 'active') liveActivity.refresh();
  });

  function clear() {
    snapshot = undefined;
    attempt(`${prefix}: Clearing the stored run`, clearStoredRecording);
    void liveActivity.end();
  }

  return Object.assign(life, {
    prefix,
    services,
    runLog,
    log,
    stopwatch,
    feedback,
    liveActivity,
    cue,
    commit,
    unit: () => life.profile?.unitOfMeasurementV2 ?? getDefaultUom(),

    start(run: Run) {
      const startTimestamp = clock.now();
      run.activity = startActivity(run.activity, startTimestamp);
      run.status = ACTIVE;
      stopwatch.start({ startTime: startTimestamp });
      cue(() => feedback.start(currentStep(run)));
    },

    pause(run: Run, moment = stopwatch.now()) {
      stopwatch.pause(moment);
      run.status = PAUSED;
      run.events = [...run.events, [moment, ActivityEventType.PAUSE]];
      cue(feedback.pause);
    },

    resume(run: Run, moment = stopwatch.now()) {
      stopwatch.resume(moment);
      run.status = ACTIVE;
      run.events = [...run.events, [moment, ActivityEventType.RESUME]];
      cue(feedback.resume);
    },

    /** The run stays set up. */
    cancelStart(run: Run) {
      run.status = INACTIVE;
      clear();
      commit();
    },

    /** Takes up the run that a kill interrupted. One that doesn't go on has not lasted until now. */
    restore(hold: (stored: Omit<Run, 'flatSteps'>) => Run) {
      snapshot = recorder.createSnapshot();
      const stored = snapshot.read();
      if (!stored || !hasStarted(stored.run.status)) return undefined;
      const { times, logs } = stored;
      runLog.replace(logs);
      const run = hold(stored.run);
      const goesOn = isUnderWay(run.status) && !belongsToAnother(run);
      const lastAlive = times.startTimestamp + times.latestTotalTime;
      stopwatch.restore({ ...times, activityStatus: goesOn ? run.status : FINISHED }, goesOn ? undefined : lastAlive);
      return { run, logs, goesOn, lastAlive };
    },

    updateActivity({ newLaps, summary, ...texts }: ActivityChanges) {
      log(`${prefix}: updateActivity() called`);
      const { run } = life;
      if (!run) return;
      const { activity } = run;
      run.activity = {
        ...activity,
        ...Object.fromEntries(Object.entries(texts).filter(([, text]) => text !== undefined)),
        laps: newLaps ?? activity.laps,
        summary: { ...activity.summary, ...summary },
      };
      commit();
    },

    /** The two recorders share the store, the cues' memory and the lock screen: a run of the other one keeps all three. */
    forget({ isOtherRecording }: { isOtherRecording: boolean }) {
      if (!isOtherRecording) {
        clear();
        feedback.discard();
      }
      stopwatch.reset();
      stopwatch.setTimerInterval(tickPeriod);
      life.run = life.session = undefined;
      runLog.replace([]);
    },

    /** The run stays stored, for the next recorder to take up. */
    release() {
      stopWatchingApp();
      stopwatch.stop();
      liveActivity.release();
      life.run = life.session = undefined;
    },
  });
}
