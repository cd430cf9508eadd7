import type { OnboardingParams, OnboardingParamsV1, SharePlanParams } from '@/running/questions/answers';
import { getEstimatedRaceTimeTypeDistance, getEstTimeTypeOptions } from '@/running/questions/raceTime';
import {
  ROUTE_DAYS_AVAILABLE_ONBOARDING,
  ROUTE_HOW_MANY_DAYS,
  ROUTE_HOW_MANY_DAYS_ONBOARDING,
  ROUTE_WHAT_DAYS,
  type RouteTarget,
} from '@/services/routes';
import { ESTIMATED_RACE_TIME_TYPE_MAP } from '@/text/constants/profile';
import { levelWithin } from '@/text/constants/raceTimes';
import { getSecondsFromTimeString } from '@/text/time';

import { calculateInitialDays, DEFAULT_DAYS, getNumberOfDays } from '../../schedule/getNumberOfDays';
import type { OnboardingDefaults } from '../../useOnboardingDefaults';

type Known = Partial<Pick<OnboardingDefaults, 'defaultAbility' | 'defaultRunsPerWeek'>>;

/** A runner who has never told their level copies the friend's only as far as their own time allows it. */
function withOwnLevel(
  sharePlan: SharePlanParams,
  { currentRaceTime, currentRaceTimeType }: OnboardingParams,
  { defaultAbility }: Known,
): SharePlanParams {
  const type = getEstTimeTypeOptions().find((each) => ESTIMATED_RACE_TIME_TYPE_MAP(each) === currentRaceTimeType);
  if (defaultAbility || !currentRaceTime || !type) return sharePlan;
  const km = getEstimatedRaceTimeTypeDistance(type) / 1000;
  return { ...sharePlan, ability: levelWithin(sharePlan.ability, getSecondsFromTimeString(currentRaceTime), km) };
}

/** A friend's plan skips the question of how often to run; the number must still suit this runner. */
export function afterRaceTime(answers: OnboardingParams, known: Known = {}): RouteTarget {
  if (!answers.sharePlan) return { route: ROUTE_HOW_MANY_DAYS_ONBOARDING, params: answers };
  const sharePlan = withOwnLevel(answers.sharePlan, answers, known);
  const runsPerWeek = calculateInitialDays(sharePlan.runsPerWeek, getNumberOfDays({ ability: sharePlan.ability }));
  return { route: ROUTE_DAYS_AVAILABLE_ONBOARDING, params: { ...answers, sharePlan, runsPerWeek } };
}

/** The same for a plan of the catalogue, where the runner's own habit goes before the friend's. */
export function afterRaceTimeV1(answers: OnboardingParamsV1, known: Known = {}): RouteTarget | undefined {
  const { planId } = answers;
  if (!answers.sharePlan)
    return answers.ability && planId ? { route: ROUTE_HOW_MANY_DAYS, params: answers } : undefined;
  const sharePlan = withOwnLevel(answers.sharePlan, answers, known);
  const { ability } = sharePlan;
  const wanted = known.defaultRunsPerWeek || sharePlan.runsPerWeek || DEFAULT_DAYS;
  const runsPerWeek = calculateInitialDays(wanted, getNumberOfDays({ planId, ability }));
  return { route: ROUTE_WHAT_DAYS, params: { ...answers, sharePlan, ability, runsPerWeek } };
}
