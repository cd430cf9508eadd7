import { useState } from 'react';
import { runOnJS, useAnimatedReaction, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

import { getCurrentScrollBreakPoint } from '.';

/** For a page whose bar changes as it is scrolled: the offset for what moves along, and the phase, which redraws the page. */
export function useScrollPhase(breakPoints: readonly number[]) {
  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset, layoutMeasurement }) => {
    // A browser reports the end of a scroll late: of a page that is covered by then, as being at its top.
    if (layoutMeasurement.height > 0) scrollY.set(contentOffset.y);
  });
  const [phase, setPhase] = useState(0);
  useAnimatedReaction(
    () => getCurrentScrollBreakPoint(scrollY.get(), breakPoints),
    (next, last) => {
      if (next !== last) runOnJS(setPhase)(next);
    },
  );
  return { scrollY, onScroll, phase };
}
