import { useWindowDimensions } from 'react-native';
import {
  Extrapolation,
  interpolate,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useMeasuredHeight } from '@/ui/useMeasuredHeight';

import { USUAL_HEADER_HEIGHT } from './ActivitySummaryHeader';

/** Shares of the window's height. */
const MAP_OPENING = 0.32;
const MAP_TRAVEL = 0.6;

const MAP_COVERED_AT = 320;
const FADE_MARGIN = 20;

/** Follows the line when the page is pulled down, and rests at its end. */
function along(offset: number, from: number, to: number, first: number, last: number) {
  'worklet';
  return interpolate(offset, [from, to], [first, last], { extrapolateRight: Extrapolation.CLAMP });
}

function fade(offset: number, from: number, to: number, first: number, last: number) {
  'worklet';
  return { opacity: Math.min(1, Math.max(0, along(offset, from, to, first, last))) };
}

/** As the page scrolls, the map recedes and the title hands over to the header, without anything being redrawn. */
export function useScrollFades(hasMap: boolean) {
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [measuredHeader, onLayoutHeader] = useMeasuredHeight();
  // A page without a map stands on it, and would jump once it is measured.
  const headerHeight = measuredHeader || insets.top + USUAL_HEADER_HEIGHT;
  const [titleHeight, onLayoutTitle] = useMeasuredHeight();
  const offset = useSharedValue(0);
  /** Where the page's content begins. */
  const start = hasMap ? MAP_OPENING * height : headerHeight;
  const headerShownAt = hasMap ? start : start + titleHeight;

  return {
    start,
    headerHeight,
    titleHeight,
    onLayoutHeader,
    onLayoutTitle,
    onScroll: useAnimatedScrollHandler(({ contentOffset, layoutMeasurement }) => {
      // A browser reports a page that another screen covers as being at its top.
      if (layoutMeasurement.height > 0) offset.set(contentOffset.y);
    }),
    header: useAnimatedStyle(() => {
      const { opacity } = fade(offset.get(), start - FADE_MARGIN, headerShownAt, 0, 1);
      // Until it shows, a touch is for the map beneath.
      return { opacity, pointerEvents: opacity > 0 ? 'auto' : 'none' };
    }),
    title: useAnimatedStyle(() => fade(offset.get(), start - headerHeight, start + FADE_MARGIN, 1, 0)),
    mapCover: useAnimatedStyle(() => fade(offset.get(), 0, MAP_COVERED_AT, 0.2, 1)),
    map: useAnimatedStyle(() => ({
      transform: [
        { translateY: along(offset.get(), 0, MAP_TRAVEL * height, 0, -80) },
        { scale: along(offset.get(), 0, MAP_TRAVEL * height, 1, 0.97) },
      ],
    })),
  };
}

export type ScrollFades = ReturnType<typeof useScrollFades>;
