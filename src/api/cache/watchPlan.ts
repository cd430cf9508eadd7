import type { Reference, StoreObject } from '@apollo/client';
import type { FragmentDefinitionNode } from 'graphql';

import { PlanOverviewFragmentDoc } from '../generated/fragments';
import type { PlanOverviewFragment } from '../generated/types';
import type { AppCache } from '.';
import { quickRead } from './quickRead';

export interface CachedPlan {
  /** While parts are missing the last whole plan stays, but never for another runner. */
  data?: PlanOverviewFragment;
  isWhole: boolean;
}

/** A week that the server doesn't number is told by its place. */
function withWeekNumbers(data: PlanOverviewFragment): PlanOverviewFragment {
  const order = data.getActiveOrderV2;
  const weeks = order?.plan?.weeks;
  if (!weeks?.some(({ weekIndex }) => weekIndex === null)) return data;
  const numbered = weeks.map((week, index) => ({ ...week, weekIndex: week.weekIndex ?? index + 1 }));
  return { ...data, getActiveOrderV2: { ...order!, plan: { ...order!.plan!, weeks: numbered } } };
}

/** The plan as the cache holds it. All screens share one reading, which is made when the first of them needs it. */
export function watchPlan(cache: AppCache) {
  let plan: CachedPlan = { isWhole: false };
  let stored: CachedPlan['data'];
  let isCurrent = false;
  cache.onChange(() => (isCurrent = false));

  function read(): CachedPlan {
    const { selectionSet } = PlanOverviewFragmentDoc.definitions[0] as FragmentDefinitionNode;
    const root: StoreObject = { ...cache.lookUpShown('ROOT_QUERY'), __typename: 'Query' };
    const whole = quickRead(cache.lookUpShown, selectionSet, root, stored) as CachedPlan['data'];
    if (whole) {
      const data = whole === stored ? plan.data : withWeekNumbers(whole);
      stored = whole;
      return { data, isWhole: true };
    }
    const runner = root.userProfile as Reference | null | undefined;
    const last = plan.data?.userProfile;
    return { data: last && runner?.__ref === cache.identify(last) ? plan.data : undefined, isWhole: false };
  }

  return {
    subscribe: (listener: () => void) => cache.onChange(listener),
    current(): CachedPlan {
      if (!isCurrent) {
        const next = read();
        if (next.data !== plan.data || next.isWhole !== plan.isWhole) plan = next;
        isCurrent = true;
      }
      return plan;
    },
  };
}
