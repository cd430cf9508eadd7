/*
 * Turns what is known about a new runner's arrival into a route with its params. The invitation is
 * first reduced to one step, which is either handed to the coach's screen to carry or unpacked
 * straight away. Both ways end in stepAfterCoach, so the destination is the same with or without
 * the coach.
 */
import {
  ROUTE_COACH_INTRODUCTION_ONBOARDING,
  ROUTE_ONBOARDING_SHARE_PLAN,
  ROUTE_RACE_OVERVIEW,
  ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING,
  ROUTE_WHATS_YOUR_GOAL,
  type RouteParams,
  type RouteTarget,
} from '@/services/routes';
import type { SharePlanDeepLinkParams } from '@/services/store';

/** What has brought a new runner to the app, as far as it is known. */
interface Invitation {
  sharedPlan?: SharePlanDeepLinkParams;
  raceId?: string | null;
  /** Of a plan that the catalogue has. */
  referredPlanId?: string;
}

/**
 * Taken from the coach route's params, so that a step can travel through that screen unchanged.
 */
type FirstStep = NonNullable<RouteParams[typeof ROUTE_COACH_INTRODUCTION_ONBOARDING]>;

function firstStep({ sharedPlan, raceId, referredPlanId }: Invitation): FirstStep {
  // The order of these checks is the precedence. A share link without its param is passed over.
  if (sharedPlan?.param)
    return { nextScreen: ROUTE_ONBOARDING_SHARE_PLAN, deep_link_sub1: sharedPlan.param, action: sharedPlan.action };
  if (raceId) return { nextScreen: ROUTE_RACE_OVERVIEW, raceIds: [raceId] };
  if (referredPlanId) return { nextScreen: ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING, planId: referredPlanId };
  return { nextScreen: ROUTE_WHATS_YOUR_GOAL };
}

/**
 * Drops nextScreen from the params. A missing step leads to the goal question.
 */
export function stepAfterCoach(step: FirstStep | undefined): RouteTarget {
  switch (step?.nextScreen) {
    case ROUTE_ONBOARDING_SHARE_PLAN:
      return { route: step.nextScreen, params: { deep_link_sub1: step.deep_link_sub1, action: step.action } };
    case ROUTE_RACE_OVERVIEW:
      return { route: step.nextScreen, params: { raceIds: step.raceIds } };
    case ROUTE_REFERRAL_PLAN_CREATE_ONBOARDING:
      return { route: step.nextScreen, params: { planId: step.planId } };
    default:
      return { route: ROUTE_WHATS_YOUR_GOAL };
  }
}

export function stepAfterWelcome(invitation: Invitation, showsCoach: boolean): RouteTarget {
  const params = firstStep(invitation);
  return showsCoach ? { route: ROUTE_COACH_INTRODUCTION_ONBOARDING, params } : stepAfterCoach(params);
}
