import { ActivityStatus, type RecordedActivity, type Waypoint } from '@/running/recording/model';
import {
  getNumberFromMkkvStorage,
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  MkkvStorage,
  RECORD_ACTIVE_LAP_DETAILS,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
  RECORD_CHECKPOINT,
  RECORD_CURRENT_STEP_INDEX,
  RECORD_EVENTS,
  RECORD_LAPS,
  RECORD_LOGS,
  RECORD_PAUSE_START_TIME,
  RECORD_UNIT,
  RECORD_WAYPOINTS,
  setObjectToMkkvStorage,
} from '@/services/store';
import { ONE_MIN_MS } from '@/text/time';
import { getDefaultUom } from '@/text/units';

import { createBaseActivityData, startActivity } from '../../engine/createActivity';
import type { RunLog } from '../../engine/runLog';
import type { Stopwatch, StopwatchRecord } from '../../engine/stopwatch';
import { createStoredList } from '../../engine/storedList';
import { createStoreKeeper } from '../../engine/storeKeeper';
import type { Run, RunProgress } from './run';

/**
 * Written after the lists that it counts. The app can be killed between any two writes: what the lists then hold beyond
 * these counts is dropped, so a run never comes back with a lap that is closed in one key and open in another.
 */
export interface Checkpoint {
  activityId: string;
  progress: RunProgress;
  times: StopwatchRecord;
  counts: { waypoints: number; laps: number; events: number };
}

const isWaypoint = (value: unknown) => {
  const { timestamp, movingTime, distance, latitude, longitude } = (value ?? {}) as Waypoint;
  return Number.isFinite(timestamp + movingTime + distance + latitude + longitude);
};

/** The stored copy of one run. Writing it costs as much in the last hour as in the first. */
export function createSnapshot() {
  const waypointList = createStoredList<Waypoint>(RECORD_WAYPOINTS, 'waypoints', isWaypoint);
  let waypointsStored = 0;
  /** Of these, how many will never change. */
  let waypointsSettled = 0;
  const { keep, keepNumber, keepLog, tryWriting } = createStoreKeeper('ROD');

  function writeRun(run: Run, stopwatch: Stopwatch) {
    const { activity, flatSteps: _, unit, waypoints, laps, events, ...progress } = run;
    const { activeLapDetails, status } = progress;

    // A finished record has its waypoints and its log too, but is stored anew at every letter that the runner types.
    keep(RECORD_ACTIVITY, [activity], () =>
      setObjectToMkkvStorage(RECORD_ACTIVITY, { ...activity, waypoints: [], logs: [] }),
    );
    keep(RECORD_UNIT, [unit], () => MkkvStorage.set(RECORD_UNIT, unit));
    keep(RECORD_LAPS, [laps], () => setObjectToMkkvStorage(RECORD_LAPS, { laps }));
    keep(RECORD_EVENTS, [events], () => setObjectToMkkvStorage(RECORD_EVENTS, { events }));
    keep(RECORD_WAYPOINTS, [waypoints.length], () => {
      waypointList.append(waypoints.slice(waypointsSettled), waypointsStored - waypointsSettled);
      waypointsStored = waypoints.length;
      waypointsSettled = run.repeatsFrom ?? waypoints.length;
    });

    const counts = { waypoints: waypoints.length, laps: laps.length, events: events.length };
    // The times also tell until when the app lived, though no fix came.
    const minute = Math.floor(stopwatch.times.elapsedTotalTime / ONE_MIN_MS);
    keep(RECORD_CHECKPOINT, [minute, ...Object.values(counts), ...Object.values(progress)], () =>
      setObjectToMkkvStorage(RECORD_CHECKPOINT, {
        activityId: activity.id,
        progress,
        times: stopwatch.record(),
        counts,
      }),
    );

    keep(RECORD_ACTIVITY_STATUS, [status], () => MkkvStorage.set(RECORD_ACTIVITY_STATUS, status));
    keep(RECORD_ACTIVE_LAP_DETAILS, [activeLapDetails], () => {
      if (activeLapDetails) setObjectToMkkvStorage(RECORD_ACTIVE_LAP_DETAILS, { activeLapDetails });
    });
    keepNumber(RECORD_CURRENT_STEP_INDEX, run.currentStepIndex);
    keepNumber(RECORD_PAUSE_START_TIME, stopwatch.times.pauseStartTimestamp);
  }

  return {
    /** Stores what has changed. */
    write(run: Run, stopwatch: Stopwatch, log: RunLog) {
      tryWriting(() => {
        writeRun(run, stopwatch);
        keepLog(log, run.status);
      });
    },

    /** As much of the stored run as can be read; nothing when no run had started. Writing goes on from there. */
    read() {
      if (getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) === ActivityStatus.INACTIVE) return undefined;
      const checkpoint = getObjectFromMkkvStorage(RECORD_CHECKPOINT);
      const { counts } = checkpoint ?? {};
      const waypoints = waypointList.read(counts?.waypoints);
      waypointsStored = waypoints.length;
      const laps = getObjectFromMkkvStorage(RECORD_LAPS)?.laps.slice(0, counts?.laps).filter(Boolean) ?? [];
      const events = getObjectFromMkkvStorage(RECORD_EVENTS)?.events.slice(0, counts?.events) ?? [];
      const logs = getObjectFromMkkvStorage(RECORD_LOGS)?.logs ?? [];
      const startTimestamp = checkpoint?.times.startTimestamp ?? waypoints[0]?.timestamp;
      if (startTimestamp === undefined) return undefined;

      const activity = readActivity(checkpoint?.activityId, startTimestamp);
      const { progress, times } = checkpoint ?? pieceTogether(activity, waypoints, laps.length);
      if (waypoints.length !== counts?.waypoints) progress.repeatsFrom = undefined;
      waypointsSettled = progress.repeatsFrom ?? waypoints.length;
      // When the last blocks are lost, the lap in progress still knows a later place than they do.
      const lapStart = progress.activeLapDetails?.lapStartWaypoint;
      if (lapStart && lapStart.distance > (waypoints.at(-1)?.distance ?? -1)) waypoints.push(lapStart);

      const unit = getStringFromMkkvStorage(RECORD_UNIT) ?? getDefaultUom();
      return { run: { ...progress, activity, unit, waypoints, laps, events }, times, logs };
    },
  };
}

/** A run whose record is damaged goes on as a free run. */
function readActivity(id: string | undefined, startTimestamp: number): RecordedActivity {
  const stored = getObjectFromMkkvStorage(RECORD_ACTIVITY);
  if (stored?.summary?.startTimestamp) return stored;
  const fresh = createBaseActivityData({ activityType: 'RUN', workoutMetadata: null });
  return { ...startActivity(fresh, startTimestamp), id: id ?? fresh.id };
}

/** Without a checkpoint the single keys tell where the run stood at its last waypoint. */
function pieceTogether(activity: RecordedActivity, waypoints: Waypoint[], lapCount: number) {
  const last = waypoints.at(-1)!;
  const stored = getObjectFromMkkvStorage(RECORD_ACTIVE_LAP_DETAILS)?.activeLapDetails;
  const lapStart = waypoints.findLast(({ lapIndex }) => lapIndex < lapCount) ?? waypoints[0]!;
  const activeLapDetails = isWaypoint(stored?.lapStartWaypoint)
    ? stored!
    : {
        lapStartWaypoint: lapStart,
        movingTime: last.movingTime - (lapCount && lapStart.movingTime),
        totalTime: last.timestamp - lapStart.timestamp,
        maxSpeed: last.speed,
        maxElevation: last.elevation,
        minElevation: last.elevation,
      };
  const status = getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) ?? ActivityStatus.PAUSED;
  const pauseStart = getNumberFromMkkvStorage(RECORD_PAUSE_START_TIME);
  const { startTimestamp } = activity.summary;

  const progress: RunProgress = {
    status,
    activeLapDetails,
    currentStepIndex: getNumberFromMkkvStorage(RECORD_CURRENT_STEP_INDEX) ?? 0,
    // Not knowing why it was paused, it had better wait for the runner.
    isManuallyPaused: status === ActivityStatus.PAUSED,
  };
  const times: StopwatchRecord = {
    startTimestamp,
    latestMovingTime: last.movingTime,
    latestTotalTime: Math.max(last.movingTime, last.timestamp - startTimestamp),
    lapStartTimestamp: activeLapDetails.lapStartWaypoint.timestamp,
    latestLapMovingTime: activeLapDetails.movingTime,
    latestLapTotalTime: activeLapDetails.totalTime,
    // The times above hold what had passed of the pause at the last waypoint.
    pauseTimestamp: status === ActivityStatus.PAUSED ? Math.max(pauseStart ?? 0, last.timestamp) : undefined,
  };
  return { progress, times };
}
