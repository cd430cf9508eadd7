import { Intensity } from '@/api/enums';
import type { FlattenedStep } from '@/running/workout/steps';

import type { TreadmillRun } from './run';

/** In m/s. */
export interface ChosenSpeeds {
  /** By a step's description: what the runner last chose for such a step, or for the time without one. */
  steps: Record<string, number>;
  /** The last hard step that was run slower than planned. */
  eased?: { speed: number; planned: number };
}

const HARD: readonly (Intensity | null | undefined)[] = [Intensity.Active, Intensity.Interval];

export function chooseSpeed(run: TreadmillRun, step: FlattenedStep | undefined, speed: number): void {
  const { steps, eased } = run.chosenSpeeds ?? { steps: {} };
  const isHard = HARD.includes(step?.intensity);
  const planned = (isHard ? step?.treadSpeedMPS : eased?.planned) ?? 0;
  const isEased = isHard ? speed < planned : !!eased && speed > eased.speed;
  run.chosenSpeeds = {
    steps: { ...steps, [step?.description ?? '']: speed },
    eased: isEased ? { speed, planned } : isHard ? undefined : eased,
  };
}

/**
 * What a step is run at. Who has slowed down stays slow: no step is faster than the last hard one was, unless it was
 * planned to be, and then it is eased alike. 0 where nothing is planned or chosen.
 */
export function speedOf({ chosenSpeeds }: TreadmillRun, step: FlattenedStep | undefined): number {
  const speed = chosenSpeeds?.steps[step?.description ?? ''] || step?.treadSpeedMPS || 0;
  const { eased } = chosenSpeeds ?? {};
  return eased ? Math.min(speed, Math.max(eased.speed, (speed * eased.speed) / eased.planned)) : speed;
}
