import { DurationType, type UnitOfMeasurementV2 } from '@/api/enums';

import { currentStep } from '../../engine/recording';
import { hasStarted } from '../../engine/status';
import type { Stopwatch } from '../../engine/stopwatch';
import type { LiveFigures } from '../../liveActivity/liveActivity';
import type { Belt } from './belt';
import { getTreadmillIncline } from './inclines';
import { NOTHING_RECORDED } from './nothingRecorded';
import type { TreadmillRun } from './run';
import type { Session } from './session';
import type { TreadmillState } from './types';

/** A run as the screens show it. */
export function stateOf(
  run: TreadmillRun | undefined,
  session: Session | undefined,
  { device, isLost, isStopping }: Belt,
  { startTimestamp, elapsedMovingTime, lapMovingTime }: Stopwatch['times'],
): TreadmillState {
  const idle = { ...NOTHING_RECORDED, device, isDeviceLost: isLost, isStopping };
  if (!run || !session) return idle;
  const step = currentStep(run);
  return {
    ...idle,
    ...(hasStarted(run.status) && { ...session.figures(), startTimestamp, elapsedMovingTime, lapMovingTime }),
    laps: run.laps,
    activity: run.activity,
    activityStatus: run.status,
    activityEvents: run.events,
    currentStepIndex: run.currentStepIndex,
    flatSteps: run.flatSteps,
    totalDistance: run.distance,
    totalDistanceCalculated: run.waypoints.at(-1)?.distance ?? null,
    lapDurationType: step ? (step.durationType ?? null) : DurationType.Open,
    paceTarget: step ? (step.treadSpeedMPS ?? 0) : run.freeRunSpeed,
    currentPace: run.currentPace,
    inclineTarget: step ? (device && step.treadIncline ? getTreadmillIncline(device.name) : 0) : null,
    isInclinePrepared: !!run.isInclinePrepared,
    treadmillNotCompatible: !!run.treadmillNotCompatible,
    usesEstimates: run.usesEstimates ?? !session.isMeasured(),
    isSafetyKeyPulled: !!run.isSafetyKeyPulled,
  };
}

export const liveFiguresOf = (state: TreadmillState, unit: UnitOfMeasurementV2): LiveFigures => ({
  ...state,
  runTitle: state.activity?.plannedWorkoutMetadata?.day.runTitle,
  distance: state.totalDistance,
  movingTime: state.elapsedMovingTime,
  averageSpeed: state.avgSpeed ?? 0,
  lapDistance: state.lapDistance ?? 0,
  lapAverageSpeed: state.avgLapSpeed ?? 0,
  isAutoPaused: false,
  unit,
});
