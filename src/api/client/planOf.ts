import type { AppCache } from '../cache';
import { watchPlan } from '../cache/watchPlan';
import type { AppClient } from './AppClient';

const plans = new WeakMap<AppClient, ReturnType<typeof watchPlan>>();

/** What `usePlan` reads. Apart from the client, which is there before the first screen and would bring the plan's request. */
export function planOf(client: AppClient) {
  const plan = plans.get(client) ?? watchPlan(client.cache as AppCache);
  plans.set(client, plan);
  return plan;
}
