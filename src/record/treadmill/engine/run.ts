import type { TreadmillWaypoint } from '@/running/recording/model';

import type { BLEDevice } from '../../ble/types';
import type { Progress, Recording } from '../../engine/recording';
import type { Sample } from './waypoints';

/** Metres, milliseconds and m/s. */
export interface TreadmillProgress extends Progress {
  /** The run's own counters: what machines have measured, and estimates for the stretches between. */
  distance: number;
  movingTime: number;
  /** The stopwatch's moving time up to which those two have been counted. */
  countedUntil: number;
  /** The last sample of the lap before. */
  lapStart: Sample;
  /** Assumed where there is no step. */
  freeRunSpeed: number;
  currentPace: number;
  /** As the machine reported it last, while the run was active. */
  beltSpeed?: number;
  /** What somebody means the belt to do while the run is active. */
  meantSpeed?: number;
  /** What the belt has been told on its way there. */
  toldSpeed?: number;
  isInclineDue?: boolean;
  /** The next step's incline has been set already. */
  isInclinePrepared?: boolean;
  /** The one that this run drives, or has driven. */
  machine?: BLEDevice;
  /** The runner has, or had and wants back, a machine. */
  isSmart?: boolean;
  /** By a step's description: what the runner last chose for such a step, or for the time without one. */
  chosenSpeeds?: Record<string, number>;
  treadmillNotCompatible?: boolean;
  isSafetyKeyPulled?: boolean;
  /** Once finished. */
  usesEstimates?: boolean;
}

export interface TreadmillRun extends TreadmillProgress, Recording {
  /** Only grows. */
  waypoints: TreadmillWaypoint[];
}
