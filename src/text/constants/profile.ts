import type { Ability, EstimatedRaceTimeTypeV2, StrengthGoal } from '@/api/enums';

type Maybe<T> = T | null | undefined;

const ABILITIES: Record<Ability, string> = {
  BEGINNER: 'Beginner',
  INTERMEDIATE: 'Intermediate',
  ADVANCED: 'Advanced',
  ELITE: 'Elite',
  ELITE_PLUS: 'Elite Plus',
  NEW_TO_RUNNING: 'New to Running',
  RETURNING_TO_RUNNING: 'Returning to Running',
};

const RACE_TIME_TYPES: Record<EstimatedRaceTimeTypeV2, string> = {
  MILE: 'Mile',
  FIVE_K: '5km',
  TEN_K: '10km',
  HALF: 'Half Marathon',
  MARATHON: 'Marathon',
};

const STRENGTH_GOALS: Record<StrengthGoal, string> = {
  RUNNING_FOCUS: 'Running Focus',
  ALL_ROUND_STRENGTH: 'All Round Strength',
};

/** The server may send values that this version of the app doesn't know: they have no name. */
const nameIn =
  <T extends string>(names: Record<T, string>) =>
  (value: Maybe<T>): string =>
    (value && names[value]) || '';

export const ABILITY_MAP = nameIn(ABILITIES);
export const ESTIMATED_RACE_TIME_TYPE_MAP = nameIn(RACE_TIME_TYPES);
export const STRENGTH_GOAL_MAP = nameIn(STRENGTH_GOALS);
