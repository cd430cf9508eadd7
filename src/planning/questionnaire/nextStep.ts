import type { OnboardingParams, OnboardingParamsV1 } from '@/running/questions/answers';
import {
  ROUTE_PLAN_READY_ONBOARDING,
  ROUTE_UOM_ONBOARDING,
  ROUTE_WHAT_UOM,
  ROUTE_YOUR_PLAN_IS_READY_V2,
  type RouteTarget,
} from '@/services/routes';

import type { OnboardingDefaults } from './useOnboardingDefaults';

export type KnownUnits = Pick<OnboardingDefaults, 'shouldAskForUOM' | 'defaultUOM'>;

/** The end of the questions. Only a runner who has a plan and a saved unit isn't asked for one. */
export const unitsOrPlanReady = (
  answers: OnboardingParams,
  { shouldAskForUOM, defaultUOM }: KnownUnits,
): RouteTarget =>
  shouldAskForUOM
    ? { route: ROUTE_UOM_ONBOARDING, params: answers }
    : { route: ROUTE_PLAN_READY_ONBOARDING, params: { ...answers, uom: defaultUOM } };

/** The same on the way to a plan of the catalogue. */
export const unitsOrPlanReadyV1 = (
  answers: OnboardingParamsV1,
  { shouldAskForUOM, defaultUOM = 'KILOMETERS' }: KnownUnits,
): RouteTarget =>
  shouldAskForUOM
    ? { route: ROUTE_WHAT_UOM, params: answers }
    : { route: ROUTE_YOUR_PLAN_IS_READY_V2, params: { ...answers, uom: defaultUOM } };
