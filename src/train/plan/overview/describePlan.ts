import type { PlanOrder } from '@/running/plan/data/usePlan';
import { paceOffer } from '@/running/plan/paceOffer';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import { countWeeksDone } from '@/running/plan/rules/weeks';

/** What the overview tells of the runner's plan. */
export function describePlan(order: PlanOrder) {
  const { plan, planV2, raceDate } = order;
  return {
    name: order.customPlanName || planV2?.shortPlanName,
    raceDate: raceDate ? new Date(raceDate) : undefined,
    isCompleted: plan?.completed === true,
    weeks: plan?.weeks ?? [],
    activeWeekIndex: plan?.activeWeekIndex ?? 0,
    weeksDone: countWeeksDone(plan),
    isC25K: isC25KPlan(order.planId),
    paceOffer: paceOffer(order),
  };
}
