import { useApolloClient, useFragment } from '@apollo/client/react';
import { useEffect, useState } from 'react';

import { type PlanOverviewFragment, PlanOverviewFragmentDoc } from '@/api';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { logger } from '@/services/logger';

import { loadPlanOverview } from './loadPlan';

/** The runner's plan from the cache, brought up to date once the screen has shown its first picture. */
export function usePlanOverview() {
  const client = useApolloClient();
  const hasRendered = useHasRendered();
  const cached = useFragment({ fragment: PlanOverviewFragmentDoc, from: 'ROOT_QUERY' });

  // While a plan is exchanged for another, parts of it are missing.
  const [complete, setComplete] = useState<PlanOverviewFragment>();
  if (cached.complete && cached.data !== complete) setComplete(cached.data);

  /** Counts the requests: the runner may try again. */
  const [attempt, setAttempt] = useState(1);
  const [failedAttempt, setFailedAttempt] = useState(0);
  useEffect(() => {
    if (!hasRendered) return;
    loadPlanOverview(client).catch((error: unknown) => {
      logger.info('Could not load the plan overview', error);
      setFailedAttempt(attempt);
    });
  }, [client, hasRendered, attempt]);

  return {
    data: hasRendered ? complete : undefined,
    hasFailed: failedAttempt === attempt,
    reload: () => setAttempt(attempt + 1),
  };
}
