import type { LayoutChangeEvent } from 'react-native';
import type Animated from 'react-native-reanimated';
import {
  scrollTo,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';

const SCROLL_POSITION_TOLERANCE = 30;
const DEFAULT_PROPS = { autoscrollThreshold: 30, autoscrollSpeed: 60, topEdgeThreshold: 170 };

interface EdgeState {
  /** The finger's height on the display. */
  activeCellOffset: number;
  scrollOffset: number;
  containerSize: number;
  scrollViewSize: number;
}

/** Where the next step leads; null while the finger is at no edge, or the list can't go on that way. */
function getEdgeScrollTarget({ activeCellOffset, scrollOffset, containerSize, scrollViewSize }: EdgeState) {
  'worklet';
  const { autoscrollThreshold: band, autoscrollSpeed, topEdgeThreshold } = DEFAULT_PROPS;
  const toTop = Math.max(0, activeCellOffset - topEdgeThreshold);
  const toBottom = Math.max(0, containerSize + band - activeCellOffset);
  const step = (1 - (toTop <= band ? toTop : toBottom) / band) * autoscrollSpeed;
  const end = scrollViewSize - containerSize;
  if (toTop <= band) return scrollOffset > SCROLL_POSITION_TOLERANCE ? Math.max(0, scrollOffset - step) : null;
  if (toBottom > band || scrollOffset + SCROLL_POSITION_TOLERANCE >= end) return null;
  return Math.min(scrollOffset + step, end);
}

/** What the list and its cards share on the UI thread. */
export interface ListDrag {
  scrollOffset: SharedValue<number>;
  /** The finger's height on the display; null between drags. */
  activeCellOffset: SharedValue<number | null>;
  /** Of the lifted card, from its row. */
  translationX: SharedValue<number>;
  translationY: SharedValue<number>;
}

/** Scrolls a list step by step for as long as a card is held near its upper or lower edge. */
export function useEdgeScroll() {
  const list = useAnimatedRef<Animated.ScrollView>();
  const scrollOffset = useSharedValue(0);
  const containerSize = useSharedValue(0);
  const scrollViewSize = useSharedValue(0);
  const activeCellOffset = useSharedValue<number | null>(null);
  const translationX = useSharedValue(0);
  const translationY = useSharedValue(0);
  /** Of the step under way. */
  const scrollTarget = useSharedValue<number | null>(null);
  const onScroll = useAnimatedScrollHandler((event) => scrollOffset.set(event.contentOffset.y));

  useAnimatedReaction(
    () => ({ finger: activeCellOffset.get(), offset: scrollOffset.get() }),
    ({ finger, offset }) => {
      if (finger === null) return scrollTarget.set(null);
      if (Math.abs((scrollTarget.get() ?? offset) - offset) >= SCROLL_POSITION_TOLERANCE) return;
      const target = getEdgeScrollTarget({
        activeCellOffset: finger,
        scrollOffset: offset,
        containerSize: containerSize.get(),
        scrollViewSize: scrollViewSize.get(),
      });
      if (target === null) return;
      scrollTarget.set(target);
      scrollTo(list, 0, target, true);
    },
  );

  return {
    list,
    drag: { scrollOffset, activeCellOffset, translationX, translationY } satisfies ListDrag,
    onScroll,
    onContainerLayout: ({ nativeEvent }: LayoutChangeEvent) => containerSize.set(nativeEvent.layout.height),
    onContentSizeChange: (_: number, height: number) => scrollViewSize.set(height),
  };
}
