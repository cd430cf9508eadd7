import type { Coordinate } from '@/running/recording/model';

import { createEngineLink } from '../../engine/engineLink';
import { NOTHING_RECORDED } from './nothingRecorded';
import type { OutdoorRecorder } from './recorder';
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

export type OutdoorLink = ReturnType<typeof createOutdoorLink>;

export const createOutdoorLink = () =>
  createEngineLink<OutdoorRecorder, RecordActivityValue>(OPERATIONS, (recorder, operations) => {
    const made = { ...(recorder?.read() ?? NOTHING_RECORDED), ...operations, coordinates: NO_ROUTE };
    // Not listed among the members: whoever compares them all would make the route each time.
    return Object.defineProperty(made, 'coordinates', {
      get: () => recorder?.readRoute() ?? NO_ROUTE,
      enumerable: false,
    });
  });
