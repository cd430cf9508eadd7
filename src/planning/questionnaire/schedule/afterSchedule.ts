import type { GetPlansHasRaceQuery } from '@/api';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import type { OnboardingParams, OnboardingParamsV1 } from '@/running/questions/answers';
import { ROUTE_PLAN_START_DATE_ONBOARDING, ROUTE_WHEN_RACE_DAY, type RouteTarget } from '@/services/routes';

import { type KnownUnits, unitsOrPlanReady, unitsOrPlanReadyV1 } from '../nextStep';
import type { OnboardingDefaults } from '../useOnboardingDefaults';

const NO_RACE = { raceId: undefined, raceName: undefined, raceDate: undefined };

/**
 * What follows the long-run day of a catalogue plan. Couch to 5K has its race on a Saturday, and doesn't ask. A plan that
 * ends without a race isn't for the one that the runner came with: it may only lead up to it.
 */
export function afterScheduleV1(
  answers: OnboardingParamsV1,
  plans: GetPlansHasRaceQuery['plansV3'],
  units: KnownUnits,
): RouteTarget {
  const plan = plans?.find((each) => each?.id === answers.planId);
  if (isC25KPlan(plan?.id)) return unitsOrPlanReadyV1({ ...answers, ...NO_RACE, raceDay: 'SATURDAY' }, units);
  if (!plan?.hasRace) return unitsOrPlanReadyV1({ ...answers, ...NO_RACE, raceDay: undefined }, units);
  const race = { raceDay: undefined, raceDistName: plan.raceDistName ?? '', planLength: plan.planLength ?? 0 };
  return { route: ROUTE_WHEN_RACE_DAY, params: { ...answers, ...race } };
}

/**
 * What follows the long-run day and the question about notifications. A friend's plan answers the remaining questions,
 * but the week stays as the runner has laid it out. One that is over brings no dates.
 */
export function afterSchedule(
  answers: OnboardingParams,
  { defaultUOM }: Pick<OnboardingDefaults, 'defaultUOM'>,
): RouteTarget {
  const { sharePlan, runsPerWeek, daysAvailable, longRunDay } = answers;
  if (!sharePlan) return { route: ROUTE_PLAN_START_DATE_ONBOARDING, params: answers };
  const copy = { ...answers, ...sharePlan, runsPerWeek, daysAvailable, longRunDay };
  if (!sharePlan.startDate) return { route: ROUTE_PLAN_START_DATE_ONBOARDING, params: copy };
  return unitsOrPlanReady(copy, { shouldAskForUOM: !defaultUOM, defaultUOM });
}
