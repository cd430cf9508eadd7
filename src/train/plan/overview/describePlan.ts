import type { PlanOverviewFragment } from '@/api';
import { AdaptivitySource, EstimatedRaceTimeTypeV2 } from '@/api/enums';
import { isC25KPlan } from '@/running/plan/rules/planIds';
import type { PaceAdaptabilityUpdateParams } from '@/services/routes';

export type ActiveOrder = NonNullable<PlanOverviewFragment['getActiveOrderV2']>;

/** What the overview tells of the runner's plan. */
export function describePlan(order: ActiveOrder) {
  const { plan, planV2, raceDate } = order;
  return {
    name: order.customPlanName || planV2?.shortPlanName,
    raceDate: raceDate ? new Date(raceDate) : undefined,
    isCompleted: plan?.completed === true,
    weeks: plan?.weeks ?? [],
    activeWeekIndex: plan?.activeWeekIndex ?? 0,
    isC25K: isC25KPlan(order.planId),
    paceOffer: paceOffer(order),
  };
}

/** The screen on which the runner takes or leaves new paces; nothing while one of its times isn't known. */
function paceOffer(order: ActiveOrder): PaceAdaptabilityUpdateParams | undefined {
  const { id: orderId, plan, adaptabilityUpdateOffer: offer, adaptabilityStatus: trainingStatus, terrain } = order;
  const times = plan?.weeks?.[plan.activeWeekIndex ?? 0]?.estCurrentRaceTimesV2;
  const previousTimeSecs = times?.find(({ key }) => key === EstimatedRaceTimeTypeV2.FiveK)?.secs ?? 0;
  const secs = previousTimeSecs + (offer?.paceShift ?? 0);
  if (!offer || !orderId || !trainingStatus || previousTimeSecs <= 0 || secs <= 0) return undefined;
  return {
    offer: { key: EstimatedRaceTimeTypeV2.FiveK, secs },
    orderId,
    updateType: AdaptivitySource.Auto,
    previousTimeSecs,
    trainingStatus,
    raceTerrain: terrain ?? undefined,
  };
}
