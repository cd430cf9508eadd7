import { useEffect, useState } from 'react';

import { clock } from '@/platform/clock';

export const CountdownTimerStatus = { READY: 'ready', RUNNING: 'running', FINISHED: 'finished' } as const;
export type CountdownTimerStatus = (typeof CountdownTimerStatus)[keyof typeof CountdownTimerStatus];

const SECOND = 1000;
/** Far beyond every choice: whatever the server names, a run starts. */
const MOST_SECONDS = 60;

const secondsUntil = (end: number) => Math.max(0, Math.ceil((end - clock.now()) / SECOND));

/** Counts whole seconds down by the wall clock, so that a late tick or a missing one doesn't put it behind. */
export function useCountdownTimer(wanted: number) {
  const seconds = Math.min(wanted, MOST_SECONDS);
  const [value, setValue] = useState(seconds);
  const [end, setEnd] = useState<number>();
  const { READY, RUNNING, FINISHED } = CountdownTimerStatus;
  const status: CountdownTimerStatus = end === undefined ? READY : value > 0 ? RUNNING : FINISHED;

  useEffect(() => {
    if (end === undefined) return;
    // Each tick aims at the next whole second: a steady interval drifts, and then skips a number.
    const wait = () => clock.setTimeout(tick, Math.max(0, (end - clock.now()) % SECOND || SECOND));
    const tick = () => {
      const left = secondsUntil(end);
      setValue(left);
      if (left > 0) timer = wait();
    };
    let timer = wait();
    return () => clock.clearTimeout(timer);
  }, [end]);

  return {
    value,
    status,
    start() {
      setValue(seconds);
      setEnd(clock.now() + seconds * SECOND);
    },
    reset() {
      setValue(seconds);
      setEnd(undefined);
    },
    /** For the owner's background tick: the timers of an app in the background may not fire. */
    updateTime() {
      if (end !== undefined) setValue(secondsUntil(end));
    },
  };
}
