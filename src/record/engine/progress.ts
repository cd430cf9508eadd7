import { DurationType } from '@/api/enums';
import type { ActivityLap } from '@/running/recording/model';
import {
  type FlattenedStep,
  stepDistanceInMeters,
  stepIsDistanceStep,
  stepIsLowIntensity,
  stepIsOpenStep,
  stepIsOpenStepCountdown,
  stepIsTimeStep,
} from '@/running/workout/steps';

interface LapProgress {
  step: FlattenedStep | null | undefined;
  elapsedMovingTime: number;
  lapMovingTime: number;
  lapDistance: number;
}

/** A whole percentage, above 100 for a lap that runs past its step. */
export function calculateLapCompletePercentage({ step, elapsedMovingTime, lapMovingTime, lapDistance }: LapProgress) {
  if (stepIsOpenStep(step) || stepIsOpenStepCountdown(step)) return 100;
  if (stepIsTimeStep(step) && elapsedMovingTime) return Math.round(lapMovingTime / (step!.durationValue! * 10));
  const length = stepDistanceInMeters(step);
  return length ? Math.round((lapDistance / length) * 100) : 0;
}

/** Metres run so far, without rests and walks. */
export const calculateCompleteDistanceSteps = (laps: readonly ActivityLap[]): number =>
  laps.reduce((sum, lap) => (stepIsLowIntensity(lap.lapIntensity, lap.lapSpeedDesc) ? sum : sum + lap.distance), 0);

/** Where the runner was in a longer gap between two reports, and when, nobody has measured. */
export const LONGEST_STRETCH_MS = 15_000;

const isCountable = (step: FlattenedStep) =>
  stepIsDistanceStep(step) && !stepIsLowIntensity(step.intensity, step.speedDesc);

/** Metres in the distance steps from this one on, without rests and walks. */
export const calculateRemainingDistanceSteps = (flatSteps: readonly FlattenedStep[], fromIndex: number): number =>
  flatSteps.slice(fromIndex).reduce((sum, step) => (isCountable(step) ? sum + stepDistanceInMeters(step) : sum), 0);

interface WorkoutProgress {
  currentStep: FlattenedStep | null | undefined;
  flatSteps: readonly FlattenedStep[];
  lapDistance: number;
  previousLapsCountableDistance: number;
  remainingCountableStepsDistance: number;
}

export function checkIfWorkoutHalfway({
  currentStep,
  flatSteps,
  lapDistance,
  previousLapsCountableDistance: completed,
  remainingCountableStepsDistance: remaining,
}: WorkoutProgress): boolean {
  if ((!completed && !remaining) || !flatSteps.length || !currentStep) return false;
  const countsLap =
    (currentStep.durationType === DurationType.Distance || stepIsOpenStep(currentStep)) &&
    !stepIsLowIntensity(currentStep.intensity, currentStep.speedDesc);
  return completed + (countsLap ? lapDistance : 0) >= (completed + remaining) / 2;
}
