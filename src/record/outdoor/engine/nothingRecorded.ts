import type { OutdoorState } from './types';

export const NOTHING_RECORDED: OutdoorState = {
  isRestored: false,
  activityStatus: 'inactive',
  activity: null,
  gpsEnabled: false,
  locationLoss: null,
  movingTime: 0,
  distance: 0,
  averageSpeed: 0,
  currentSpeed: 0,
  lapMovingTime: 0,
  lapDistance: 0,
  lapAverageSpeed: 0,
  laps: [],
  flatSteps: [],
  currentStepIndex: 0,
  isAutoPaused: false,
  lapCompletePercentage: 0,
  currentGpsAccuracy: 'MEDIUM',
};
