import { type ComponentProps, createContext, use, useEffect, useState } from 'react';
import Animated, { cubicBezier, LinearTransition } from 'react-native-reanimated';

import { clock } from '@/platform/clock';
import { ANIMATION_DELAY, ANIMATION_DURATION } from '@/ui/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SPACING } from '@/ui/theme';

import { ItemType, type Row } from './rows';

const ENTRY = {
  animationName: { from: { opacity: 0, transform: [{ translateY: -SPACING.s24 }] } },
  animationDelay: ANIMATION_DELAY.dly300,
  animationDuration: ANIMATION_DURATION.dur300,
  animationTimingFunction: cubicBezier(0.5, 1, 0.89, 1),
  animationFillMode: 'backwards',
} as const;
const SLIDE = LinearTransition.delay(ANIMATION_DELAY.dly100).duration(ANIMATION_DURATION.dur500);
/** Outlasts both, also for rows that are drawn a little late. */
const MOTION_MS = 1000;

interface Motion {
  /** Whether the rows that were there slide to their new places. */
  slides: boolean;
  rows: readonly Row[];
}

/** Nothing most of the time: then a row that appears or moves is one that is being scrolled to. */
export const RowMotion = createContext<Motion | undefined>(undefined);

/** For a moment after the first rows, or one activity, came or went. A further page also moves the list's end. */
export function useRowMotion(rows: readonly Row[], count: number, listEnd: string): Motion | undefined {
  const isReduced = useReducedMotion();
  const [seen, setSeen] = useState({ count, listEnd, moves: true, slides: false });
  if (seen.count !== count || seen.listEnd !== listEnd) {
    const slides = seen.listEnd === listEnd;
    setSeen({ count, listEnd, moves: slides || !seen.count, slides });
  }
  useEffect(() => {
    if (!seen.moves) return;
    const timer = clock.setTimeout(() => setSeen({ ...seen, moves: false }), MOTION_MS);
    return () => clock.clearTimeout(timer);
  }, [seen]);
  return seen.moves && !isReduced ? { slides: seen.slides, rows } : undefined;
}

/** Holds a row where the list places it. */
export function MovingCell({ index, style, ...props }: ComponentProps<typeof Animated.View> & { index: number }) {
  const motion = use(RowMotion);
  const [enters, setEnters] = useState(motion?.rows[index]?.type === ItemType.ActivityItem);
  if (enters && !motion) setEnters(false);
  return (
    <Animated.View {...props} style={enters ? [style, ENTRY] : style} layout={motion?.slides ? SLIDE : undefined} />
  );
}
