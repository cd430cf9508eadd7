import { useEffect, useEffectEvent, useState } from 'react';

import { clock } from '@/platform/clock';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';

import { Burst } from './Burst';

interface AppConfettiCannonProps {
  startConfetti: boolean;
  onConfettiFinish?: () => void;
  /** Milliseconds until the last pieces are down. */
  fallSpeed?: number;
}

/** One burst of confetti from the top left corner. */
export function AppConfettiCannon({ startConfetti, onConfettiFinish, fallSpeed = 3000 }: AppConfettiCannonProps) {
  const [hasFinished, setHasFinished] = useState(false);
  const isReduced = useReducedMotion();
  const isRunning = startConfetti && !hasFinished;
  const finish = useEffectEvent(() => {
    onConfettiFinish?.();
    setHasFinished(true);
  });

  useEffect(() => {
    if (!isRunning) return;
    const timer = clock.setTimeout(finish, fallSpeed);
    return () => clock.clearTimeout(timer);
  }, [isRunning, fallSpeed]);

  return isRunning && !isReduced ? <Burst fallSpeed={fallSpeed} /> : null;
}
