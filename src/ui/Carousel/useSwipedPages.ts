import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';

import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { TOUCH_ACTION } from '@/ui/touchAction';

interface SwipedPages {
  /** The index of the last page. */
  last: number;
  width: number;
  /** The page shown first. */
  index: number;
  setIndex?: (index: number) => void;
  /** How the pages get to the one that was chosen. */
  glide: (position: Animated.Value, page: number) => Animated.CompositeAnimation;
}

/** Less than this sideways is a finger that scrolls the screen. A scroll view has no such setting. */
const SWIPE_START = 20;
/** A flick counts for as far as it would go in this time. */
const FLICK_SECONDS = 0.25;

const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Where pages stand that are swiped one at a time, and the gesture that moves them. */
export function useSwipedPages({ last, width, index, setIndex, glide }: SwipedPages) {
  const isStill = useReducedMotion();
  const [chosen, setChosen] = useState(index);
  const current = within(chosen, 0, last);
  /** In pages, so that it holds at every width. */
  const [position] = useState(() => new Animated.Value(current));

  // The list may have become shorter, or longer while the pages glide.
  const settle = useEffectEvent(() => position.setValue(current));
  useEffect(() => settle(), [last]);

  function goTo(page: number) {
    if (isStill) position.setValue(page);
    else glide(position, page).start();
    setChosen(page);
    if (page !== current) setIndex?.(page);
  }

  const draggedBy = (distance: number) => within(current - within(distance / width, -1, 1), 0, last);
  const swipe = usePanGesture({
    [TOUCH_ACTION]: 'pan-y',
    activeOffsetX: [-SWIPE_START, SWIPE_START],
    // The dots and the pages are moved by React Native’s own animations.
    disableReanimated: true,
    onUpdate: ({ translationX }) => position.setValue(draggedBy(translationX)),
    onDeactivate: ({ translationX, velocityX, canceled }) =>
      goTo(canceled ? current : Math.round(draggedBy(translationX + velocityX * FLICK_SECONDS))),
  });

  return { current, position, goTo, swipe };
}
