import { useRef } from 'react';

import { logger } from '../logger';
import { useIsConnected } from '../useIsConnected';
import { useOnReconnect } from './useOnReconnect';

const noteFailure = (error: unknown) => logger.info('Could not load the next page', error);

/**
 * Loads a list's next page; spread it into the list. A list tells of its end only once, so after a failure the page is
 * asked for again when the phone is back online or the runner touches the list. None is asked for while it is on its way.
 */
export function useNextPage<Position extends string | number>(
  /** Its cursor or offset; nothing at the list's end. */
  next: Position | null | undefined | false,
  fetchPage: (next: Position) => Promise<unknown>,
  tellOfFailure: (error: unknown, asked: Position) => void = noteFailure,
) {
  const isConnected = useIsConnected();
  const asked = useRef<Position>(undefined);
  const hasFailed = useRef(false);

  const load = () => {
    if (!next || asked.current === next) return;
    asked.current = next;
    hasFailed.current = false;
    fetchPage(next)
      .catch((error: unknown) => {
        hasFailed.current = true;
        tellOfFailure(error, next);
      })
      // A refreshed list may end at the same cursor again.
      .finally(() => {
        if (asked.current === next) asked.current = undefined;
      });
  };
  const retry = () => {
    if (hasFailed.current) load();
  };
  useOnReconnect(retry);
  return { onEndReached: load, onTouchStart: isConnected ? retry : undefined };
}
