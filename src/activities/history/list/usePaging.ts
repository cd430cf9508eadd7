import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { clock } from '@/platform/clock';
import { useNextPage } from '@/services/hooks/useNextPage';
import { logger } from '@/services/logger';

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

/** Loads further pages at the list's end, and while it is nearly empty or a page has added nothing to see. */
export function usePaging({ nextToken, rowCount, isFilteredByType, fetchPage }: Paging) {
  const [failure, setFailure] = useState<{ token: string; time: number }>();
  const hasFailed = !!failure && failure.token === nextToken;

  const { onEndReached, onTouchStart } = useNextPage(
    nextToken,
    (token) => {
      setFailure(undefined);
      return fetchPage({ nextToken: token, limit: isFilteredByType ? FILTERED_PAGE : PAGE });
    },
    (error, token) => {
      logger.info('Could not load more activities', error);
      setFailure({ token, time: clock.now() });
    },
  );
  const loadMore = () => {
    if (!hasFailed || clock.now() - failure.time >= PAUSE_AFTER_FAILURE_MS) onEndReached();
  };

  const lastCount = useRef(0);
  const fill = useEffectEvent(() => {
    if (rowCount < FEWEST_ROWS || (isFilteredByType && rowCount === lastCount.current)) loadMore();
    lastCount.current = rowCount;
  });
  useEffect(() => fill(), [nextToken, rowCount, isFilteredByType]);

  return { hasFailed, loadMore, onTouchStart };
}
