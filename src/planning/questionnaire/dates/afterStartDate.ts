import type { OnboardingParams } from '@/running/questions/answers';
import type { OnboardingDefaults } from '@/running/questions/useOnboardingDefaults';
import { ROUTE_HOW_LONG_PLAN_ONBOARDING, type RouteTarget } from '@/services/routes';

import { unitsOrPlanReady } from '../nextStep';

/** A race ends the plan; without one its length is asked. */
export const afterStartDate = (answers: OnboardingParams, defaults: OnboardingDefaults): RouteTarget =>
  answers.raceDate
    ? unitsOrPlanReady({ ...answers, endDate: answers.raceDate }, defaults)
    : { route: ROUTE_HOW_LONG_PLAN_ONBOARDING, params: answers };
