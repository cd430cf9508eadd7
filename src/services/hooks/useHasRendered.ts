import { useEffect, useState } from 'react';

import { clock } from '@/platform/clock';

/** False at first and true from then on, so that heavy parts can follow the first picture of a screen. */
export function useHasRendered(delayMs = 0): boolean {
  const [hasRendered, setHasRendered] = useState(false);
  useEffect(() => {
    const timer = clock.setTimeout(() => setHasRendered(true), delayMs);
    return () => clock.clearTimeout(timer);
  }, [delayMs]);
  return hasRendered;
}
