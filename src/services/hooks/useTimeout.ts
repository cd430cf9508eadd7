import { useEffect, useRef } from 'react';

import { clock, type TimerId } from '@/platform/clock';

/** Holds one timer, which is cancelled when the component goes away. Storing a new one doesn't cancel the old. */
function useTimer(cancel: (id: TimerId | null) => void) {
  const timer = useRef<TimerId | null>(null);
  useEffect(
    () => () => {
      cancel(timer.current);
      timer.current = null;
    },
    [cancel],
  );
  return timer;
}

export const useTimeout = () => useTimer(clock.clearTimeout);

export const useInterval = () => useTimer(clock.clearInterval);
