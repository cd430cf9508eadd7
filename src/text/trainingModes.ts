import type { TrainingMode } from '@/api/enums';

import { trainingMode } from './table/trainingMode';

const MODES: Record<TrainingMode, { title: string; descriptionShort: string }> = {
  OPTIMAL: trainingMode.optimal,
  BALANCED: trainingMode.balanced,
  LIFESTYLE: trainingMode.lifestyle,
};

/** A mode that this version of the app doesn't know counts as optimal. */
export const TRAINING_MODE_MAP = (mode: TrainingMode): string => (MODES[mode] ?? MODES.OPTIMAL).title;

export const getTrainingModeShortDescription = (mode: TrainingMode): string => MODES[mode]?.descriptionShort ?? '';
