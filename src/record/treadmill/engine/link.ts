import { createEngineLink } from '../../engine/engineLink';
import { NOTHING_RECORDED } from './nothingRecorded';
import type { TreadmillRecorder } from './recorder';
import type { RecordTreadmillActivityValue } from './types';

const OPERATIONS = {
  setDevice: true,
  initialiseWorkout: true,
  startDevice: true,
  prepStart: true,
  cancelStart: true,
  start: true,
  pause: true,
  resume: true,
  resumeWithDevice: true,
  acknowledgeLoss: true,
  lap: true,
  stop: true,
  save: true,
  discardActivity: true,
  updateActivity: true,
  adjustDeviceSetting: true,
  reconfigureStep: true,
  setAttended: true,
  startBackgroundGeolocation: true,
  stopBackgroundGeolocation: true,
  updateTimerInBackground: true,
  setTimerInterval: true,
  setAudioCuesEnabled: true,
  refreshLiveActivity: true,
  rotLog: true,
} as const;

export type TreadmillLink = ReturnType<typeof createTreadmillLink>;

export const createTreadmillLink = (wasInterrupted: boolean, onNeeded: () => void) =>
  createEngineLink<TreadmillRecorder, RecordTreadmillActivityValue>(
    OPERATIONS,
    (recorder, operations) => ({
      ...(recorder?.read() ?? { ...NOTHING_RECORDED, isRestored: !wasInterrupted }),
      ...operations,
    }),
    onNeeded,
  );
