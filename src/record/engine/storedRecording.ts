import { ActivityStatus } from '@/running/recording/model';
import {
  deleteFromMkkvStorage,
  RECORD_ACTIVE_LAP_DETAILS,
  RECORD_ACTIVITY,
  RECORD_ACTIVITY_STATUS,
  RECORD_CHECKPOINT,
  RECORD_CURRENT_STEP_INDEX,
  RECORD_EVENTS,
  RECORD_LAP_SPLIT_START_WAYPOINT,
  RECORD_LAPS,
  RECORD_LOGS,
  RECORD_PAUSE_START_TIME,
  RECORD_ROT_LIVE_LAP_DETAILS_ROT,
  RECORD_SMART_TREADMILL_WORKOUT,
  RECORD_UNIT,
  RECORD_WAYPOINTS,
  setStringToMkkvStorage,
  type StoreKey,
} from '@/services/store';

import { clearJournal } from '../location/journal';
import { createStoredList } from './storedList';

/** Of either recorder. The status goes first: with it the recording is over, whatever a kill leaves of the rest. */
export function clearStoredRecording(): void {
  const endRecording = () => setStringToMkkvStorage(RECORD_ACTIVITY_STATUS, ActivityStatus.INACTIVE);
  endRecording();
  createStoredList(RECORD_WAYPOINTS, 'waypoints', () => true).clear();
  clearJournal();
  const keys: StoreKey[] = [
    RECORD_SMART_TREADMILL_WORKOUT,
    RECORD_LAPS,
    RECORD_ACTIVE_LAP_DETAILS,
    RECORD_ROT_LIVE_LAP_DETAILS_ROT,
    RECORD_EVENTS,
    RECORD_LOGS,
    RECORD_UNIT,
    RECORD_CURRENT_STEP_INDEX,
    RECORD_LAP_SPLIT_START_WAYPOINT,
    RECORD_PAUSE_START_TIME,
    RECORD_CHECKPOINT,
    RECORD_ACTIVITY,
  ];
  keys.forEach(deleteFromMkkvStorage);
  // A full phone may have had no room for it before.
  endRecording();
}
