import { Intensity } from '@/api/enums';
import type { ActivityLap } from '@/running/recording/model';
import {
  type FlattenedStep,
  stepDistanceInMeters,
  stepIsDistanceStep,
  stepIsOpenWarmupStep,
  stepIsTimeStep,
  stepsContainActiveDistance,
} from '@/running/workout/steps';

import {
  calculateCompleteDistanceSteps,
  calculateRemainingDistanceSteps,
  checkIfWorkoutHalfway,
} from '../engine/progress';
import { HalfwayFeedbackType } from './cues';
import type { CueMemory } from './memory';

const SHORTEST_METRES = 400;
const SHORTEST_MS = 30_000;

interface Progress {
  currentStepIndex: number;
  /** A distance or time step. */
  currentStep: FlattenedStep;
  flatSteps: readonly FlattenedStep[];
  laps: readonly ActivityLap[];
  /** In the measure of `stepLength`. */
  currentLapDuration: number;
}

/** Milliseconds of a time step, metres of any other. */
export const stepLength = (step: FlattenedStep): number =>
  stepIsTimeStep(step) ? step.durationValue! * 1000 : stepDistanceInMeters(step);

/** Nobody knows how long an open warm-up will be, nor then where the middle lies. */
const computeShouldCheckWorkoutHalfway = (flatSteps: readonly FlattenedStep[]) =>
  !stepIsOpenWarmupStep(flatSteps[0]) && stepsContainActiveDistance(flatSteps);

/** Finds the middle of each step, and of the workout. */
export function createHalfwayWatch(memory: CueMemory) {
  /** Worked out once a lap. */
  let distances: { previousLapsCountableDistance: number; remainingCountableStepsDistance: number } | undefined;

  function passesWorkoutHalfway({ currentStepIndex, currentStep, flatSteps, laps, currentLapDuration }: Progress) {
    if (memory.get().gaveWorkoutHalfway) return false;
    if (!distances && !computeShouldCheckWorkoutHalfway(flatSteps)) {
      memory.set({ gaveWorkoutHalfway: true });
      return false;
    }
    distances ??= {
      previousLapsCountableDistance: calculateCompleteDistanceSteps(laps),
      remainingCountableStepsDistance: calculateRemainingDistanceSteps(flatSteps, currentStepIndex),
    };
    const passes = checkIfWorkoutHalfway({ currentStep, flatSteps, lapDistance: currentLapDuration, ...distances });
    if (passes) memory.set({ gaveWorkoutHalfway: true });
    return passes;
  }

  function passesMidway({ currentStep, currentLapDuration }: Progress) {
    const length = stepLength(currentStep);
    const shortest = stepIsDistanceStep(currentStep) ? SHORTEST_METRES : SHORTEST_MS;
    const passes = !memory.get().gaveMidway && length >= shortest && currentLapDuration > length / 2;
    if (passes) memory.set({ gaveMidway: true });
    return passes;
  }

  return {
    beginLap() {
      distances = undefined;
      memory.set({ gaveMidway: false });
    },
    /** The middles that have just been passed, as `feedbackHalfway` takes them. */
    advance(progress: Progress): { type?: HalfwayFeedbackType; halfWayValue?: number } | undefined {
      const ofWorkout = passesWorkoutHalfway(progress);
      if (!passesMidway(progress)) return ofWorkout ? { type: HalfwayFeedbackType.Workout } : undefined;
      const { currentStep } = progress;
      const isRest = !stepIsDistanceStep(currentStep) && currentStep.intensity === Intensity.Rest;
      const halfWayValue = isRest ? stepLength(currentStep) / 2000 : undefined;
      if (ofWorkout) return { halfWayValue };
      return { type: isRest ? HalfwayFeedbackType.Rest : HalfwayFeedbackType.Step, halfWayValue };
    },
  };
}
