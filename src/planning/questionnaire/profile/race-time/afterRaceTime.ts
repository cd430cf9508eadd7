import type { OnboardingParams, OnboardingParamsV1 } from '@/running/questions/answers';
import {
  ROUTE_DAYS_AVAILABLE_ONBOARDING,
  ROUTE_HOW_MANY_DAYS,
  ROUTE_HOW_MANY_DAYS_ONBOARDING,
  ROUTE_WHAT_DAYS,
  type RouteTarget,
} from '@/services/routes';

import { calculateInitialDays, DEFAULT_DAYS, getNumberOfDays } from '../../schedule/getNumberOfDays';

/** A friend's plan skips the question of how often to run; the number must still suit this runner. */
export function afterRaceTime(answers: OnboardingParams): RouteTarget {
  const { sharePlan } = answers;
  if (!sharePlan) return { route: ROUTE_HOW_MANY_DAYS_ONBOARDING, params: answers };
  const runsPerWeek = calculateInitialDays(sharePlan.runsPerWeek, getNumberOfDays({ ability: sharePlan.ability }));
  return { route: ROUTE_DAYS_AVAILABLE_ONBOARDING, params: { ...answers, runsPerWeek } };
}

/** The same for a plan of the catalogue, where the runner's own habit goes before the friend's. */
export function afterRaceTimeV1(answers: OnboardingParamsV1, ownRunsPerWeek?: number): RouteTarget | undefined {
  const { sharePlan, planId } = answers;
  if (!sharePlan) return answers.ability && planId ? { route: ROUTE_HOW_MANY_DAYS, params: answers } : undefined;
  const { ability } = sharePlan;
  const wanted = ownRunsPerWeek || sharePlan.runsPerWeek || DEFAULT_DAYS;
  const runsPerWeek = calculateInitialDays(wanted, getNumberOfDays({ planId, ability }));
  return { route: ROUTE_WHAT_DAYS, params: { ...answers, ability, runsPerWeek } };
}
