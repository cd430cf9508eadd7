import type { GetSharePlanDetailsV3Query } from '@/api';
import { type Ability, RunningModelVersion, UnitOfMeasurementV2 } from '@/api/enums';
import { isC25KPlan, isReturningPlan } from '@/running/plan/rules/planIds';
import type { SharePlanParams } from '@/running/questions/answers';
import { mondayOf, parseDay } from '@/services/calendarDay';
import {
  ROUTE_C25K_LEVEL,
  ROUTE_CURRENT_RACE_TIME_ONBOARDING,
  ROUTE_WHATS_YOUR_RACE_TIME,
  type RouteTarget,
} from '@/services/routes';
import { today } from '@/services/today';

export type SharedPlan = NonNullable<GetSharePlanDetailsV3Query['getSharePlanDetailsV3']>;

/** A plan that is over, or in its last week, can't be run together any more. */
function isOver({ orderDetails }: SharedPlan): boolean {
  const lastDay = parseDay(orderDetails?.raceDate);
  return !!lastDay && mondayOf(lastDay) <= today();
}

/** The race of a friend's plan, while there is time to train for it. */
export const raceToJoin = (shared: SharedPlan) => (isOver(shared) ? undefined : shared.race);

/** The first question about a friend's plan, with what it copies. Nothing when the plan lacks an answer that is needed. */
export function joinSharedPlan(shared: SharedPlan, ownAbility: Ability | undefined): RouteTarget | undefined {
  const { ownerName, plan, orderDetails: order } = shared;
  const race = raceToJoin(shared);
  const daysAvailable = order?.daysOfWeekRun?.filter((day) => !!day) ?? [];
  const runsPerWeek = parseInt(order?.runsPerWeek ?? '', 10);
  if (!plan?.id || !order?.runningAbility || !order.longRun || !runsPerWeek || daysAvailable.length === 0) return;

  const ability = order.runningAbility;
  const sharePlan: SharePlanParams = {
    orderId: order.orderId ?? undefined,
    orderOwnerName: ownerName ?? '',
    ability: ownAbility ?? ability,
    runsPerWeek,
    daysAvailable,
    longRunDay: order.longRun,
    raceName: race?.name ?? undefined,
    raceId: race?.id,
    raceDay: order.raceDay ?? undefined,
  };

  if (order.runningModelVersion !== RunningModelVersion.V2) {
    const planId = plan.id;
    // The question about the race day opens on the friend's.
    const raceDate = isOver(shared) ? null : parseDay(order.raceDate);
    const chosenRace = raceDate && { raceId: sharePlan.raceId, raceName: sharePlan.raceName, raceDate };
    return isC25KPlan(planId)
      ? { route: ROUTE_C25K_LEVEL, params: { planId, isReturningToRunning: isReturningPlan(planId), sharePlan } }
      : { route: ROUTE_WHATS_YOUR_RACE_TIME, params: { planId, ability, sharePlan, ...chosenRace } };
  }

  const { goalRaceDistance: distanceGoal, terrain } = order;
  const startDate = parseDay(order.planStartDate);
  const endDate = parseDay(order.raceDate);
  if (!distanceGoal || !terrain || !startDate || !endDate) return;
  const goal = { distanceGoal, distanceGoalUnit: UnitOfMeasurementV2.Kilometers, terrain };
  return {
    route: ROUTE_CURRENT_RACE_TIME_ONBOARDING,
    params: {
      ...goal,
      ability,
      sharePlan: {
        ...sharePlan,
        ...goal,
        ...(!isOver(shared) && { startDate, endDate, raceDate: endDate }),
        trainingMode: order.trainingMode ?? undefined,
      },
    },
  };
}
