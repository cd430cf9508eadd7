import { DurationType } from '@/api/enums';
import { convertDurationTypeToMeters } from '@/running/workout/steps';

import { currentStep } from '../../engine/recording';
import type { Stopwatch } from '../../engine/stopwatch';
import { speedOver } from './laps';
import type { TreadmillRun } from './run';
import type { TreadmillState } from './types';

type Times = Pick<Stopwatch['times'], 'elapsedMovingTime' | 'lapMovingTime'>;

type StepProgress = Pick<
  TreadmillState,
  'lapCompletePercentage' | 'lapDistance' | 'lapRemainingDistance' | 'lapRemainingTime'
>;

/** How far a run that has started is into its step. */
export function stepProgressOf(run: TreadmillRun, { lapMovingTime }: Times, isMeasured: boolean): StepProgress {
  const step = currentStep(run);
  const lapDistance = run.distance - run.lapStart.distance;
  const open = { lapDistance, lapCompletePercentage: 0, lapRemainingDistance: null, lapRemainingTime: null };
  if (!step?.durationValue) return open;

  if (step.durationType === DurationType.Time) {
    const length = step.durationValue * 1000;
    return {
      ...open,
      // Steadier than a machine's counter, which the lap is then made from.
      lapDistance: isMeasured && step.treadSpeedMPS ? (lapMovingTime / 1000) * step.treadSpeedMPS : lapDistance,
      lapRemainingTime: length - lapMovingTime,
      lapCompletePercentage: Math.floor((lapMovingTime * 100) / length),
    };
  }

  const length = convertDurationTypeToMeters(step);
  if (!length) return open;
  return {
    ...open,
    lapRemainingDistance: Math.floor(length - lapDistance),
    lapCompletePercentage: Math.floor((lapDistance / length) * 100),
  };
}

/** Over the machine's own time where it measures, so that they don't waver between two reports. */
export function averagesOf(run: TreadmillRun, times: Times, isMeasured: boolean) {
  const lapTime = isMeasured ? run.movingTime - run.lapStart.movingTime : times.lapMovingTime;
  return {
    avgSpeed: speedOver(run.distance, isMeasured ? run.movingTime : times.elapsedMovingTime) || null,
    avgLapSpeed: speedOver(run.distance - run.lapStart.distance, lapTime) || null,
  };
}
