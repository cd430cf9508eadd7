import type { AllOrdersQuery } from '@/api';

import { getPlanName } from '../getPlanName';

type Summary = NonNullable<AllOrdersQuery['getAllOrders']>[number];
type Order = Pick<Summary, 'id' | 'customPlanName' | 'runningModelVersion' | 'race'> &
  Partial<Pick<Summary, 'createdOn'>>;

export interface RecentPlan {
  order: Order;
  /** Under the name that the runner knows it by. */
  plan: NonNullable<Summary['plan']>;
}

const listed = (order: Order, plan: Summary['plan']): RecentPlan[] =>
  plan ? [{ order, plan: { ...plan, shortPlanName: getPlanName(order, plan) ?? null } }] : [];

/** The runner's plans in their three groups, each in the server's order. */
export function recentPlansOf({ getActiveOrderV2: active, getAllOrders }: AllOrdersQuery) {
  const others = (getAllOrders ?? []).filter(({ id, disabled }) => id !== active?.id && !disabled);
  const group = (isCompleted: boolean) =>
    others.filter(({ completed }) => !!completed === isCompleted).flatMap((order) => listed(order, order.plan));
  return {
    active: active ? listed(active, active.planV2)[0] : undefined,
    unfinished: group(false),
    completed: group(true),
  };
}
