import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logger } from '@/services/logger';

const PAGE = 15;
/** Types are filtered on the phone: in small pages a rare one would take over a hundred requests to find. */
const FILTERED_PAGE = 200;
const FEWEST_ROWS = 5;

interface Paging {
  nextToken: string | null | undefined;
  rowCount: number;
  isFilteredByType: boolean;
  fetchMore(options: { variables: { nextToken: string; limit: number } }): Promise<unknown>;
}

/** Loads further pages while the list is nearly empty, or a page has added nothing to see. */
export function usePaging({ nextToken, rowCount, isFilteredByType, fetchMore }: Paging) {
  const [failedAt, setFailedAt] = useState<string>();
  const asked = useRef<string>(undefined);
  const loadMore = () => {
    if (!nextToken || asked.current === nextToken) return;
    asked.current = nextToken;
    setFailedAt(undefined);
    void fetchMore({ variables: { nextToken, limit: isFilteredByType ? FILTERED_PAGE : PAGE } })
      .catch((error: unknown) => {
        logger.info('Could not load more activities', error);
        setFailedAt(nextToken);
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

  return { loadMore, hasFailed: !!nextToken && failedAt === nextToken };
}
