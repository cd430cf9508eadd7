import { type ComponentProps, createContext, use, useEffect, useState } from 'react';
import Animated, { LinearTransition } from 'react-native-reanimated';

import { clock } from '@/platform/clock';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';

const SLIDE = LinearTransition.delay(ANIMATION_DELAY.dly100).duration(ANIMATION_DURATION.dur500);
const SLIDE_MS = ANIMATION_DELAY.dly100 + ANIMATION_DURATION.dur500;

/** Whether rows slide to their new places. At all other times a row that moves is one that is being recycled. */
export const RowsSlide = createContext(false);

/** True for a moment when an activity has come or gone. A further page or another range also moves the list's end. */
export function useRowsSlide(count: number, listEnd: string): boolean {
  const isReduced = useReducedMotion();
  const [seen, setSeen] = useState({ count, listEnd, slides: false });
  if (seen.count !== count || seen.listEnd !== listEnd) {
    setSeen({ count, listEnd, slides: seen.listEnd === listEnd });
  }
  useEffect(() => {
    if (!seen.slides) return;
    const timer = clock.setTimeout(() => setSeen({ ...seen, slides: false }), SLIDE_MS);
    return () => clock.clearTimeout(timer);
  }, [seen]);
  return seen.slides && !isReduced;
}

/** Holds a row where the list places it. */
export function SlidingCell({ index: _, ...props }: ComponentProps<typeof Animated.View> & { index: number }) {
  return <Animated.View {...props} layout={use(RowsSlide) ? SLIDE : undefined} />;
}
