import { useRef } from 'react';

import { logger } from '@/services/logger';

/** Asks for the page behind a cursor one at a time. After a failure the next approach to the list's end asks again. */
export function usePageOnce(fetchPage: (cursor: string) => Promise<unknown>) {
  const asked = useRef<string>(undefined);
  return (cursor: string | null | undefined) => {
    if (!cursor || asked.current === cursor) return;
    asked.current = cursor;
    fetchPage(cursor).catch((error: unknown) => {
      asked.current = undefined;
      logger.info('Could not load more comments', error);
    });
  };
}
