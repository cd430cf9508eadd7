import type {
  Ability,
  EstimatedRaceTimeTypeV2,
  SpeedTarget,
  SpeedUomV2,
  StrengthGoal,
  UnitOfMeasurementV2,
} from '@/api/enums';

import { EQUIPMENT_NAMES } from './equipment';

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
export const EQUIPMENT_MAP = nameIn(EQUIPMENT_NAMES);
export const SPEED_TARGET_MAP = nameIn<SpeedTarget>({ PACE: 'Running Pace', RPE: 'RPE' });
export const SPEED_UOM_V2_MAP = nameIn<SpeedUomV2>({ OUTDOOR: 'Outdoor', TREADMILL: 'Treadmill' });
export const UOM_MAP_V2 = nameIn<UnitOfMeasurementV2>({ KILOMETERS: 'Kilometers', MILES: 'Miles' });
