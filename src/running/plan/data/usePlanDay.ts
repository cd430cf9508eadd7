import { useFragment } from '@apollo/client/react';

import { type FullPlanDayFragment, FullPlanDayFragmentDoc, NamedOperations } from '@/api';

import { type PlanOptions, usePlan } from './usePlan';

export type FullPlanDay = FullPlanDayFragment;

/** `usePlan`, and one day in full with the week that it is in now. Neither is there when the plan has no such day. */
export function usePlanDay(dayId: string, options?: PlanOptions) {
  const plan = usePlan(options);
  const week = plan.data?.getActiveOrderV2?.plan?.weeks?.find(({ days }) => days?.some(({ id }) => id === dayId));
  const listed = week?.days?.find(({ id }) => id === dayId);
  const full = useFragment({
    fragment: FullPlanDayFragmentDoc,
    fragmentName: NamedOperations.Fragment.FullPlanDay,
    from: listed ? { __typename: listed.__typename, id: dayId } : null,
  });
  const day: FullPlanDay | undefined = listed && full.complete ? full.data : undefined;
  return { ...plan, week, day };
}
