import type { StepV2 } from '@/api/generated/types';

export const START = Date.parse('2026-03-02T12:30:00Z');

const step = (more: Partial<StepV2>): StepV2 => ({ id: 'step', type: 'WorkoutStep', intensity: 'ACTIVE', ...more });

export const metres = (length: number) =>
  step({
    durationType: 'DISTANCE',
    durationValueType: 'KILOMETER',
    durationValue: length / 1000,
    description: `${length}m`,
  });
export const rest = (seconds: number) =>
  step({ intensity: 'REST', durationType: 'TIME', durationValue: seconds, description: `${seconds}s rest` });
export const openWarmUp = () => step({ intensity: 'WARMUP', durationType: 'OPEN', description: 'Warm up' });
export const repeat = (repeatValue: number, ...steps: StepV2[]) =>
  step({ type: 'WorkoutRepeatStep', repeatValue, steps });

export const sum = <Item>(items: readonly Item[], pick: (item: Item) => number) =>
  items.reduce((total, item) => total + pick(item), 0);

/** Lets every promise that can settle do so. */
export async function drain() {
  for (let turn = 0; turn < 30; turn++) await undefined;
}
