import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { clock, type TimerId } from '@/platform/clock';
import { createSelectorContext } from '@/services/selectorContext';

/**
 * Whether the small animations in the cards play. They rest while the list moves or is out of sight: nobody sees them
 * then, and together they would cost every other frame.
 */
export const [CardMotion, useCardMotion] = createSelectorContext('CardMotion', true);

const STILL_AFTER_MS = 150;

/** The value for a list's cards, with the function to call whenever the list is scrolled. */
export function useListMotion() {
  const isFocused = useIsFocused();
  const [isScrolling, setIsScrolling] = useState(false);
  const timer = useRef<TimerId>(null);
  useEffect(() => () => clock.clearTimeout(timer.current), []);

  const onScrolled = () => {
    setIsScrolling(true);
    clock.clearTimeout(timer.current);
    timer.current = clock.setTimeout(() => setIsScrolling(false), STILL_AFTER_MS);
  };
  return { plays: isFocused && !isScrolling, onScrolled };
}
