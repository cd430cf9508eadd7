import type { LiveActivityStart, LiveActivityUpdate, LiveLabels, LiveStep } from './types';

/** All that a live activity shows. */
export interface LiveCard extends Omit<LiveActivityUpdate, 'currentStepIndex' | 'currentStepProgress'> {
  title: string;
  labels: LiveLabels;
  /** Missing in a free run and after the last step. */
  step?: LiveStep;
  /** Of the step, from 0 to 1. */
  progress: number;
}

/** iOS takes 4 KB for each drawing, less than a long workout's steps: it gets the current one only. */
export function prepareCard({ title, steps, ...first }: LiveActivityStart, labels: LiveLabels) {
  const allSteps = JSON.parse(steps) as LiveStep[];
  const opening = { ...first, currentStepProgress: '0', lapSet: '', autoPaused: false };
  return ({ currentStepIndex, currentStepProgress, ...figures }: LiveActivityUpdate = opening): LiveCard => ({
    ...figures,
    title,
    labels,
    step: allSteps[Number(currentStepIndex)],
    progress: Math.min(1, Math.max(0, Number(currentStepProgress) / 100 || 0)),
  });
}
