import type { Coordinate } from '@/running/recording/model';

import { createEngineLink } from './engineLink';
import { NOTHING_RECORDED } from './nothingRecorded';
import type { Recorder } from './recorder';
import type { RecordActivityValue } from './types';

const NO_ROUTE: Coordinate[] = [];

const OPERATIONS = {
  setupWorkout: true,
  startOnMotion: true,
  cancelStartOnMotion: true,
  startOnTimer: true,
  start: true,
  stop: true,
  stopGeolocationTracking: true,
  startGeolocationTracking: true,
  pause: true,
  resume: true,
  lap: true,
  save: true,
  discard: true,
  updateActivity: true,
  updateTimerBackground: true,
  configureLiveActivity: true,
  refreshLiveActivity: true,
  setTimerInterval: true,
  rodLog: true,
} as const;

export type RecorderLink = ReturnType<typeof createRecorderLink>;

export const createRecorderLink = () =>
  createEngineLink<Recorder, RecordActivityValue>(OPERATIONS, (recorder, operations) => {
    const made = { ...(recorder?.read() ?? NOTHING_RECORDED), ...operations, coordinates: NO_ROUTE };
    return Object.defineProperty(made, 'coordinates', { get: () => recorder?.readRoute() ?? NO_ROUTE });
  });
