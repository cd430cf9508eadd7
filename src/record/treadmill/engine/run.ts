import type { TreadmillWaypoint } from '@/running/recording/model';

import type { BLEDevice } from '../../ble/types';
import type { Progress, Recording } from '../../engine/recording';
import type { ChosenSpeeds } from './chosenSpeeds';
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
  /** What the belt of an active run has been told, until it gets there. */
  beltHeadsFor?: number;
  /** No machine has been told the current step yet. */
  areTargetsDue?: boolean;
  /** The one that it was told last. */
  toldStepIndex?: number;
  /** The next step's incline has been set already. */
  isInclinePrepared?: boolean;
  /** The one that this run drives, or has driven. */
  machine?: BLEDevice;
  /** The runner has, or had and wants back, a machine. */
  isSmart?: boolean;
  chosenSpeeds?: ChosenSpeeds;
  /** What these were before somebody worked the console of a belt that waits for the run to go on. */
  untouched?: Pick<TreadmillProgress, 'beltSpeed' | 'chosenSpeeds'>;
  treadmillNotCompatible?: boolean;
  isSafetyKeyPulled?: boolean;
  /** Once finished. */
  usesEstimates?: boolean;
}

export interface TreadmillRun extends TreadmillProgress, Recording {
  /** Only grows. */
  waypoints: TreadmillWaypoint[];
}
