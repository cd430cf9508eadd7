import { Ability, EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { C25K_MAX_RUNS_PER_WEEK } from '@/running/plan/rules/constants';
import type { OnboardingParamsV1 } from '@/running/questions/answers';
import { ROUTE_HOW_MANY_DAYS, ROUTE_WHAT_DAYS, type RouteTarget } from '@/services/routes';
import { ESTIMATED_RACE_TIME_TYPE_MAP } from '@/text/constants/profile';
import { type C25kLevel, NTR_LEVEL_TIME_MAP, RTR_LEVEL_TIME_MAP } from '@/text/constants/raceTimes';

import { calculateInitialDays, getNumberOfDays } from '../schedule/getNumberOfDays';

export function stepAfterC25kLevel(
  answers: OnboardingParamsV1,
  level: C25kLevel,
  runsPerWeek = C25K_MAX_RUNS_PER_WEEK,
): RouteTarget {
  const { planId, isReturningToRunning, sharePlan } = answers;
  const ability = isReturningToRunning ? Ability.ReturningToRunning : Ability.NewToRunning;
  const params = {
    ...answers,
    ability,
    runsPerWeek,
    currentRaceTime: (isReturningToRunning ? RTR_LEVEL_TIME_MAP : NTR_LEVEL_TIME_MAP)(level),
    currentRaceTimeType: ESTIMATED_RACE_TIME_TYPE_MAP(EstimatedRaceTimeTypeV2.FiveK),
  };
  if (!sharePlan) return { route: ROUTE_HOW_MANY_DAYS, params };
  // A copied plan skips the question that would keep the number within what the plan allows.
  const allowedRuns = calculateInitialDays(runsPerWeek, getNumberOfDays({ planId, ability }));
  return { route: ROUTE_WHAT_DAYS, params: { ...params, runsPerWeek: allowedRuns } };
}
