import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { clock } from '@/platform/clock';
import { useOnReconnect } from '@/services/hooks/useOnReconnect';
import { logger } from '@/services/logger';
import { useIsConnected } from '@/services/useIsConnected';

const PAGE = 15;
/** Types are filtered on the phone: in small pages a rare one would take over a hundred requests to find. */
const FILTERED_PAGE = 200;
const FEWEST_ROWS = 5;
/** A list that stays at its end must not ask in a circle while the server fails. */
const PAUSE_AFTER_FAILURE_MS = 1000;

interface Paging {
  nextToken: string | null | undefined;
  rowCount: number;
  isFilteredByType: boolean;
  fetchPage(next: { nextToken: string; limit: number }): Promise<unknown>;
}

/**
 * Loads further pages while the list is nearly empty, or a page has added nothing to see. A list tells of its end only
 * once, so a page that has failed is asked for again when the phone is back online or the runner touches the list.
 */
export function usePaging({ nextToken, rowCount, isFilteredByType, fetchPage }: Paging) {
  const isConnected = useIsConnected();
  const [failure, setFailure] = useState<{ token: string; time: number }>();
  const hasFailed = !!failure && failure.token === nextToken;
  const asked = useRef<string>(undefined);

  const loadMore = () => {
    if (!nextToken || asked.current === nextToken) return;
    if (hasFailed && clock.now() - failure.time < PAUSE_AFTER_FAILURE_MS) return;
    asked.current = nextToken;
    setFailure(undefined);
    void fetchPage({ nextToken, limit: isFilteredByType ? FILTERED_PAGE : PAGE })
      .catch((error: unknown) => {
        logger.info('Could not load more activities', error);
        setFailure({ token: nextToken, time: clock.now() });
      })
      .then(() => {
        if (asked.current === nextToken) asked.current = undefined;
      });
  };

  const lastCount = useRef(0);
  const fill = useEffectEvent(() => {
    if (rowCount < FEWEST_ROWS || (isFilteredByType && rowCount === lastCount.current)) loadMore();
    lastCount.current = rowCount;
  });
  useEffect(() => fill(), [nextToken, rowCount, isFilteredByType]);

  const retry = () => {
    if (hasFailed) loadMore();
  };
  useOnReconnect(retry);

  return { loadMore, hasFailed, retry, onTouchStart: isConnected ? retry : undefined };
}
