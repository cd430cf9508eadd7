import { useEffect, useRef } from 'react';

import { clock, type TimerId } from '@/platform/clock';

/** Holds one timer, which is cancelled when the component goes away. Storing a new one doesn't cancel the old. */
export function useTimeout() {
  const timer = useRef<TimerId | null>(null);
  useEffect(
    () => () => {
      clock.clearTimeout(timer.current);
      timer.current = null;
    },
    [],
  );
  return timer;
}
