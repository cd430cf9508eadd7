import { NEVER } from '@/text/units/duration';

import type { TreadmillState } from './types';

export const NOTHING_RECORDED: TreadmillState = {
  isRestored: true,
  device: null,
  laps: [],
  activity: null,
  activityStatus: 'inactive',
  currentStepIndex: 0,
  flatSteps: [],
  totalDistance: 0,
  totalDistanceCalculated: null,
  lapCompletePercentage: 0,
  lapDistance: null,
  lapRemainingDistance: null,
  lapRemainingTime: null,
  lapDurationType: null,
  avgLapSpeed: null,
  avgSpeed: null,
  paceTarget: 0,
  currentPace: 0,
  inclineTarget: null,
  elapsedMovingTime: 0,
  lapMovingTime: 0,
  activityEvents: [],
  startTimestamp: NEVER,
  treadmillNotCompatible: false,
  usesEstimates: true,
  isSafetyKeyPulled: false,
  isDeviceLost: false,
  isStopping: false,
};
