import { type Ability, UnitOfMeasurementV2 } from '@/api/enums';
import { navigateTo } from '@/services/navigation';
import {
  ROUTE_ABILITY_ONBOARDING,
  ROUTE_CURRENT_RACE_TIME_ONBOARDING,
  ROUTE_SECURE_ONBOARDING_STACK_ROOT,
} from '@/services/routes';

import { onPressCreatePlan } from '../rules/onPressCreatePlan';
import { isC25KPlan, V1_TO_V2_PARAMS_PLAN_MAP } from '../rules/planIds';

type NextPlan = Parameters<typeof onPressCreatePlan>[0] & {
  /** For the older plans, which can't ask for the ability where none is known. */
  defaultAbility?: Ability | null;
};

/** Opens the questionnaire with what is known of the next plan. Of the older plans, only couch to 5K needs no ability. */
export function startNextPlan({ defaultAbility, ...chosen }: NextPlan): void {
  const { planId, ability, race, navigation, isWeekDetailScreen } = chosen;
  const known = V1_TO_V2_PARAMS_PLAN_MAP(planId);
  if (!known) {
    const assumed = ability || defaultAbility;
    if (assumed || isC25KPlan(planId)) onPressCreatePlan({ ...chosen, ability: assumed });
    return;
  }
  const goal = {
    ...race,
    distanceGoal: known.distance,
    distanceGoalUnit: UnitOfMeasurementV2.Kilometers,
    terrain: race?.raceTerrain ?? known.terrain,
  };
  const screen = ability ? ROUTE_CURRENT_RACE_TIME_ONBOARDING : ROUTE_ABILITY_ONBOARDING;
  const params = ability ? { ability, ...goal } : goal;
  if (isWeekDetailScreen) navigateTo(navigation, ROUTE_SECURE_ONBOARDING_STACK_ROOT, { screen, params });
  else navigateTo(navigation, screen, params);
}
