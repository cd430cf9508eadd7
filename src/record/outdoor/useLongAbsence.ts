import { useEffect, useRef, useState } from 'react';

import { clock } from '@/platform/clock';

import { useIsInFront } from '../components/useIsInFront';

const LONG_MS = 3000;

/** Whether the app has been behind others for longer than a glance at a message takes. */
export function useLongAbsence() {
  const isInFront = useIsInFront();
  const leftAt = useRef(Infinity);
  const [isLong, setIsLong] = useState(false);
  if (isInFront && isLong) setIsLong(false);

  useEffect(() => {
    leftAt.current = isInFront ? Infinity : clock.now();
    if (isInFront) return;
    const timer = clock.setTimeout(() => setIsLong(true), LONG_MS);
    return () => clock.clearTimeout(timer);
  }, [isInFront]);

  return {
    isLong,
    /** For the background's tick: Android's timers stand still there. */
    check() {
      if (clock.now() - leftAt.current >= LONG_MS) setIsLong(true);
    },
  };
}
