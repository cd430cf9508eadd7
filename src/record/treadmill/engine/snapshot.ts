import { ActivityStatus, type TreadmillWaypoint } from '@/running/recording/model';
import {
  getObjectFromMkkvStorage,
  getStringFromMkkvStorage,
  MkkvStorage,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
  RECORD_CURRENT_STEP_INDEX,
  RECORD_EVENTS,
  RECORD_LAPS,
  RECORD_LOGS,
  RECORD_PAUSE_START_TIME,
  RECORD_ROT_LIVE_LAP_DETAILS_ROT,
  RECORD_SMART_TREADMILL_WORKOUT,
  RECORD_WAYPOINTS,
  setObjectToMkkvStorage,
} from '@/services/store';

import type { RunLog } from '../../engine/runLog';
import { hasStarted } from '../../engine/status';
import type { Stopwatch, StopwatchRecord } from '../../engine/stopwatch';
import { createStoredList } from '../../engine/storedList';
import { createStoreKeeper } from '../../engine/storeKeeper';
import type { TreadmillProgress, TreadmillRun } from './run';

/** Written after the lists that it counts: what a kill leaves in them beyond these counts is dropped. */
export interface TreadmillLapDetails {
  progress: TreadmillProgress;
  times: StopwatchRecord;
  counts: { waypoints: number; laps: number; events: number };
}

function isWaypoint(value: unknown) {
  const { timestamp, movingTime, distance } = (value ?? {}) as TreadmillWaypoint;
  return Number.isFinite(timestamp + movingTime + distance);
}

/** The stored copy of one run. Writing it costs as much in the last hour as in the first. */
export function createTreadmillSnapshot() {
  const { keep, keepNumber, keepLog, tryWriting } = createStoreKeeper('ROT');
  const waypointList = createStoredList<TreadmillWaypoint>(RECORD_WAYPOINTS, 'waypoints', isWaypoint);
  let waypointsStored = 0;

  function writeRun(run: TreadmillRun, stopwatch: Stopwatch) {
    const { activity, flatSteps: _, waypoints, laps, events, ...progress } = run;
    const { status, isSmart = false } = progress;

    // A finished record has its waypoints and its log too, but is stored anew at every letter that the runner types.
    keep(RECORD_ACTIVITY, [activity], () =>
      setObjectToMkkvStorage(RECORD_ACTIVITY, { ...activity, waypoints: [], logs: [] }),
    );
    keep(RECORD_LAPS, [laps], () => setObjectToMkkvStorage(RECORD_LAPS, { laps }));
    keep(RECORD_EVENTS, [events], () => setObjectToMkkvStorage(RECORD_EVENTS, { events }));
    if (waypoints.length > waypointsStored) waypointList.append(waypoints.slice(waypointsStored));
    waypointsStored = waypoints.length;

    if (hasStarted(status)) {
      const counts = { waypoints: waypoints.length, laps: laps.length, events: events.length };
      keep(RECORD_ROT_LIVE_LAP_DETAILS_ROT, [...Object.values(counts), ...Object.values(progress)], () =>
        setObjectToMkkvStorage(RECORD_ROT_LIVE_LAP_DETAILS_ROT, {
          activeLapDetails: { progress, times: stopwatch.record(), counts },
        }),
      );
    }

    keep(RECORD_ACTIVITY_STATUS, [status], () => MkkvStorage.set(RECORD_ACTIVITY_STATUS, status));
    keep(RECORD_SMART_TREADMILL_WORKOUT, [isSmart], () => MkkvStorage.set(RECORD_SMART_TREADMILL_WORKOUT, isSmart));
    keepNumber(RECORD_CURRENT_STEP_INDEX, run.currentStepIndex);
    keepNumber(RECORD_PAUSE_START_TIME, stopwatch.times.pauseStartTimestamp);
  }

  return {
    /** Stores what has changed. */
    write(run: TreadmillRun, stopwatch: Stopwatch, log: RunLog) {
      const { logs } = run.activity;
      tryWriting(() => {
        writeRun(run, stopwatch);
        // A finished run's own log has the machine's lines too.
        keepLog(run.status === ActivityStatus.FINISHED ? { lines: () => logs, revision: () => 0 } : log, run.status);
      });
    },

    /** Nothing when no run had started. Writing goes on from there. */
    read() {
      const activity = getObjectFromMkkvStorage(RECORD_ACTIVITY);
      const { progress, times, counts } =
        getObjectFromMkkvStorage(RECORD_ROT_LIVE_LAP_DETAILS_ROT)?.activeLapDetails ?? {};
      const wasDiscarded = getStringFromMkkvStorage(RECORD_ACTIVITY_STATUS) === ActivityStatus.INACTIVE;
      if (!activity || !progress || !times || !counts || wasDiscarded) return undefined;

      const waypoints = waypointList.read(counts.waypoints);
      waypointsStored = waypoints.length;
      const laps = getObjectFromMkkvStorage(RECORD_LAPS)?.laps.slice(0, counts.laps) ?? [];
      const events = getObjectFromMkkvStorage(RECORD_EVENTS)?.events.slice(0, counts.events) ?? [];
      const logs = getObjectFromMkkvStorage(RECORD_LOGS)?.logs ?? [];
      return { run: { ...progress, activity, waypoints, laps, events }, times, logs };
    },
  };
}
