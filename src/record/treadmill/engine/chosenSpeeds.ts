import { Intensity } from '@/api/enums';
import type { FlattenedStep } from '@/running/workout/steps';

import type { TreadmillRun } from './run';

/** In m/s. */
export interface ChosenSpeeds {
  /** By a step's description: what the runner last chose for such a step. */
  steps: Record<string, number>;
  /** The last hard step that was run slower than planned. */
  eased?: { speed: number; planned: number };
}

const HARD: readonly (Intensity | null | undefined)[] = [Intensity.Active, Intensity.Interval];

export function chooseSpeed(run: TreadmillRun, step: FlattenedStep, speed: number): void {
  const { steps, eased } = run.chosenSpeeds ?? { steps: {} };
  const planned = (HARD.includes(step.intensity) ? step.treadSpeedMPS : eased?.planned) ?? 0;
  const isEased = HARD.includes(step.intensity) ? speed < planned : !!eased && speed > eased.speed;
  run.chosenSpeeds = {
    steps: { ...steps, [step.description ?? '']: speed },
    eased: isEased ? { speed, planned } : HARD.includes(step.intensity) ? undefined : eased,
  };
}

/**
 * What a step is run at. Who has slowed down stays slow: no step is faster than the last hard one was, unless it was
 * planned to be, and then it is eased alike.
 */
export function speedOf({ chosenSpeeds }: TreadmillRun, step: FlattenedStep): number {
  const speed = chosenSpeeds?.steps[step.description ?? ''] || step.treadSpeedMPS || 0;
  const { eased } = chosenSpeeds ?? {};
  return eased ? Math.min(speed, Math.max(eased.speed, (speed * eased.speed) / eased.planned)) : speed;
}
