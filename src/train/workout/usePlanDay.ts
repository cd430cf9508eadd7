import { useFragment } from '@apollo/client/react';

import {
  currentWorkoutsOf,
  type FullPlanDayFragment,
  FullPlanDayFragmentDoc,
  NamedOperations,
  useAppClient,
} from '@/api';
import { type PlanOptions, usePlan } from '@/running/plan/data/usePlan';

export type FullPlanDay = FullPlanDayFragment;

/**
 * `usePlan`, and one day in full with the week that it is in now. When the plan is rebuilt meanwhile, it is the day that
 * took the old one's place. Neither is there when the plan has no such day.
 */
export function usePlanDay(dayId: string, options?: PlanOptions) {
  const plan = usePlan(options);
  const weeks = plan.data?.getActiveOrderV2?.plan?.weeks ?? [];
  const listed = currentWorkoutsOf(useAppClient()).pick(
    weeks.flatMap(({ days }) => days ?? []),
    dayId,
  );
  const week = listed && weeks.find(({ days }) => days?.includes(listed));
  const full = useFragment({
    fragment: FullPlanDayFragmentDoc,
    fragmentName: NamedOperations.Fragment.FullPlanDay,
    from: listed ? { __typename: listed.__typename, id: listed.id } : null,
  });
  const known: FullPlanDay | undefined = listed && full.complete ? full.data : undefined;
  // The plan also shows as done what only this phone knows of.
  const isDoneHere = known && 'completed' in known && !known.completed && 'completed' in listed! && !!listed.completed;
  const day = isDoneHere ? { ...known, completed: true, skipped: false } : known;
  return { ...plan, week, day };
}
