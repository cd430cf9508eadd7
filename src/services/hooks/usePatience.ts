import { useEffect, useState } from 'react';

import { clock } from '@/platform/clock';

import { logger } from '../logger';

const PATIENCE_MS = 60_000;

/** True for a while after each new thing to wait for. */
export function usePatience(awaited: string | undefined): boolean {
  const [givenUp, setGivenUp] = useState<string>();
  useEffect(() => {
    if (!awaited) return;
    const timer = clock.setTimeout(() => {
      logger.info('Stop polling');
      setGivenUp(awaited);
    }, PATIENCE_MS);
    return () => clock.clearTimeout(timer);
  }, [awaited]);
  return !!awaited && awaited !== givenUp;
}
