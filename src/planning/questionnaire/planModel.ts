import { Ability, RaceTerrain, TrainingMode } from '@/api/enums';
import { PLAN_LENGTH_RANGE } from '@/text/constants/plans';

/** The races that the newer engine builds plans for, in metres. */
export const MIN_V2_MODEL_PLAN_DISTANCE = 5000;
export const MAX_V2_MODEL_PLAN_DISTANCE = 50000;

/** For a race of which these aren't known. */
export const DEFAULT_V2_RACE_PARAMS = { distance: 5000, elevationProfile: RaceTerrain.Flat } as const;

export const ADVANCED_OPTIONS_DEFAULT_VALUES = {
  ability: Ability.Intermediate,
  runsPerWeek: 3,
  trainingMode: TrainingMode.Optimal,
  terrain: RaceTerrain.Flat,
} as const;

/** In weeks. */
export const V2_PLAN_LENGTH_RANGE = { ...PLAN_LENGTH_RANGE, default: 16 } as const;
