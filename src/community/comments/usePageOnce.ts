import { useRef } from 'react';

import { logger } from '@/services/logger';

/** Asks for the page behind a cursor, unless it is on its way. A refreshed list may end at the same cursor again. */
export function usePageOnce(fetchPage: (cursor: string) => Promise<unknown>) {
  const asked = useRef<string>(undefined);
  return (cursor: string | null | undefined) => {
    if (!cursor || asked.current === cursor) return;
    asked.current = cursor;
    fetchPage(cursor)
      .catch((error: unknown) => logger.info('Could not load more comments', error))
      .finally(() => {
        if (asked.current === cursor) asked.current = undefined;
      });
  };
}
