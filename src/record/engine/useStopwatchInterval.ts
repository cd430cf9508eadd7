import { useEffect, useEffectEvent } from 'react';

import { createInterval } from './stopwatch';

/** Calls the latest callback at this period, for as long as there is one. */
export function useStopwatchInterval(callback: () => void, period: number | null | undefined): void {
  const onTick = useEffectEvent(callback);
  useEffect(() => {
    const setPeriod = createInterval(() => onTick());
    setPeriod(period);
    return () => setPeriod(0);
  }, [period]);
}
