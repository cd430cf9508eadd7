import { useFragment } from '@apollo/client/react';
import { canonicalStringify } from '@apollo/client/utilities';

import {
  type AppClient,
  currentWorkoutsOf,
  type FullPlanDayFragment,
  FullPlanDayFragmentDoc,
  GetPlanNewsDocument,
  NamedOperations,
  useAppClient,
} from '@/api';
import { type PlanDay, type PlanOptions, usePlan } from '@/running/plan/data/usePlan';
import { logger } from '@/services/logger';

export type FullPlanDay = FullPlanDayFragment;

/** Whether the server's plan was changed elsewhere, or has other activities for this day than the phone knows of. */
async function isChanged(client: AppClient, workoutId: string): Promise<boolean> {
  const request = { query: GetPlanNewsDocument, variables: { workoutId } };
  try {
    const { data } = await client.query({ ...request, fetchPolicy: 'no-cache' });
    return canonicalStringify(data) !== canonicalStringify(client.readQuery(request));
  } catch (error) {
    logger.info('Could not ask for news of the plan', error);
    return false;
  }
}

/**
 * `usePlan`, and one day in full with the week that it is in now. When the plan is rebuilt meanwhile, it is the day that
 * took the old one's place. Neither is there when the plan has no such day.
 */
export function usePlanDay(dayId: string, options?: PlanOptions) {
  const client = useAppClient();
  const plan = usePlan({ ...options, hasNews: async () => !listed || isChanged(client, listed.id) });
  const weeks = plan.data?.getActiveOrderV2?.plan?.weeks ?? [];
  const listed: PlanDay | undefined = currentWorkoutsOf(client).pick(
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
