import type { ErrorLike } from '@apollo/client';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';

import { planOf, type PlanOverviewFragment, useAppClient } from '@/api';
import { network } from '@/platform/network';
import { appState } from '@/services/appState';
import { useHasRendered } from '@/services/hooks/useHasRendered';
import { logger } from '@/services/logger';
import { poll } from '@/services/poll';

export type PlanData = PlanOverviewFragment;
export type PlanOrder = NonNullable<PlanData['getActiveOrderV2']>;
export type PlanWeek = NonNullable<NonNullable<PlanOrder['plan']>['weeks']>[number];
export type PlanDay = NonNullable<PlanWeek['days']>[number];

export interface PlanOptions {
  /** With "cache-first" a screen that opens asks the server only when the plan is missing or outdated. */
  fetchPolicy?: 'cache-and-network' | 'cache-first';
  /** Milliseconds from one answer to the next request, for as long as it is given. */
  pollInterval?: number;
  /** Asks the server something small, so that a poll loads the whole plan only when there is news. */
  hasNews?: () => Promise<boolean>;
  /** Milliseconds that a screen gets to draw a cached plan before the server is asked. */
  refreshDelay?: number;
}

/**
 * The runner and the active plan with all weeks and days: at once from the cache, also after a restart without the
 * network, and brought up to date after the screen's first picture. A week or day that doesn't change keeps its identity.
 */
export function usePlan({ fetchPolicy = 'cache-and-network', pollInterval, hasNews, refreshDelay }: PlanOptions = {}) {
  const client = useAppClient();
  const plan = planOf(client);
  const { data, isWhole } = useSyncExternalStore(plan.subscribe, plan.current);
  const [asksAtStart] = useState(() => isWhole && (fetchPolicy === 'cache-and-network' || client.isPlanOutdated));
  const [request, setRequest] = useState<{ loading: boolean; error?: ErrorLike }>({ loading: asksAtStart || !isWhole });

  const load = () =>
    client.loadPlan().then(
      // Polls that go well draw nothing.
      () => setRequest((last) => (last.loading || last.error ? { loading: false } : last)),
      (error: ErrorLike) => {
        logger.info('Could not load the plan', error);
        setRequest({ loading: false, error });
      },
    );
  const loadFromEffect = useEffectEvent(load);

  // Also when another query has brought a new plan, or a day's new activity, with only some of its fields.
  useEffect(() => {
    if (!isWhole) void loadFromEffect();
  }, [isWhole]);

  const isDue = useHasRendered(refreshDelay) && asksAtStart;
  useEffect(() => {
    if (isDue) void loadFromEffect();
  }, [isDue]);

  // A tab stays mounted for days, and would keep a plan whose load or refresh has failed.
  useEffect(() => {
    const catchUp = () => {
      if (client.isPlanOutdated && appState.current() === 'active' && network.state() !== 'offline')
        void loadFromEffect();
    };
    const stops = [network.onChange(catchUp), appState.subscribe(catchUp)];
    return () => stops.forEach((stop) => stop());
  }, [client]);

  const askForNews = useEffectEvent(async () => {
    if (!hasNews || !isWhole || client.isPlanOutdated || (await hasNews())) await load();
  });
  useEffect(
    () =>
      pollInterval
        ? poll(
            () => askForNews(),
            () => pollInterval,
          )
        : undefined,
    [pollInterval],
  );

  return {
    /** Once there it stays, whatever happens to later requests. */
    data,
    /** The first request, or that of `refetch`, is on its way. */
    loading: request.loading,
    /** Of the last request. */
    error: request.error,
    /** Tries again after a failure, and never rejects. After a change use the client's `refreshPlan`. */
    refetch: () => {
      setRequest({ loading: true });
      return load();
    },
  };
}
