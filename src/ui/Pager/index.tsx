import {
  type ComponentRef,
  memo,
  type ReactNode,
  type Ref,
  useDeferredValue,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

import { clock } from '@/platform/clock';
import { useTimeout } from '@/services/hooks/useTimeout';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { OUT_OF_REACH } from '@/ui/outOfReach';

export interface PagerHandle {
  /** Only moves the pages: the caller knows where to. */
  scrollToPage(index: number, shouldAnimate: boolean): void;
}

interface PagerProps {
  count: number;
  /** Of the pager, and of each page. */
  width: number;
  /** The current one. A change of it moves nothing: see `scrollToPage`. */
  page: number;
  /** The runner has swiped to another page. */
  onSwiped: (page: number) => void;
  renderPage: (index: number) => ReactNode;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<PagerHandle>;
}

/** Browsers never report the end of a swipe: it is over once the pages have rested for this long. */
const REST_MS = 150;
const NO_PAGE = -2;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Any number of pages side by side. Only the one in sight and its neighbours exist, and they follow its first picture. */
export function Pager({ count, width, page, onSwiped, renderPage, style, ref }: PagerProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const restRef = useTimeout();
  const hasMoved = useRef(false);
  /** While the pages glide there by themselves. */
  const destination = useRef<number>(undefined);
  const isStill = useReducedMotion();
  const [firstOffset] = useState({ x: page * width, y: 0 });
  const [inSight, setInSight] = useState(page);
  const middle = useDeferredValue(inSight, NO_PAGE);

  const scrollToPage = (index: number, shouldAnimate: boolean) => {
    clock.clearTimeout(restRef.current);
    hasMoved.current = false;
    const animated = shouldAnimate && !isStill;
    destination.current = animated && index !== inSight ? index : undefined;
    scroller.current?.scrollTo({ x: index * width, animated });
  };
  useImperativeHandle(ref, () => ({
    scrollToPage(index, shouldAnimate) {
      // The page that is left goes out of reach at once, or a closing menu would bring the focus and the pager back to it.
      if (!shouldAnimate) setInSight(index);
      scrollToPage(index, shouldAnimate);
    },
  }));

  // Browsers know no first offset.
  const stay = useEffectEvent(() => scrollToPage(page, false));
  useLayoutEffect(() => stay(), [width]);

  const laidOutWidth = useRef(0);
  // Phones can't scroll to a page that isn't laid out yet. Once pages of this width have moved, it may be under a finger.
  const onContentSizeChange = () => {
    if (hasMoved.current && laidOutWidth.current === width) return;
    laidOutWidth.current = width;
    scrollToPage(page, false);
  };

  const follow = ({ nativeEvent: { contentOffset, layoutMeasurement } }: ScrollEvent, isOver: boolean) => {
    // A hidden screen has no width.
    const index = Math.round(contentOffset.x / layoutMeasurement.width);
    if (!(index >= 0 && index < count)) return;
    hasMoved.current = true;
    setInSight(index);
    clock.clearTimeout(restRef.current);
    // A busy moment on the way must not pass for a rest.
    if (destination.current !== undefined && destination.current !== index) return;
    destination.current = undefined;
    const isOnPage = Math.abs(contentOffset.x - index * layoutMeasurement.width) < layoutMeasurement.width / 20;
    if (isOnPage && isOver) onSwiped(index);
    else if (isOnPage) restRef.current = clock.setTimeout(() => onSwiped(index), REST_MS);
  };

  const takeOver = () => void (destination.current = undefined);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      pagingEnabled={!SNAPS}
      showsHorizontalScrollIndicator={false}
      contentOffset={firstOffset}
      scrollEventThrottle={SCROLL_EVENT_THROTTLE}
      onScroll={(event) => follow(event, false)}
      onMomentumScrollEnd={(event) => follow(event, true)}
      onContentSizeChange={onContentSizeChange}
      onTouchStart={takeOver}
      onScrollBeginDrag={takeOver}
      style={[SNAPS?.scroller, style]}
    >
      {Array.from({ length: count }, (_, index) => (
        <Page key={index} width={width} isInReach={index === page || index === inSight}>
          {(index === page || index === inSight || Math.abs(index - middle) <= 1) && renderPage(index)}
        </Page>
      ))}
    </ScrollView>
  );
}

interface PageProps {
  width: number;
  isInReach: boolean;
  children: ReactNode;
}

const Page = memo(function Page({ width, isInReach, children }: PageProps) {
  return (
    <View {...(!isInReach && OUT_OF_REACH)} style={[SNAPS?.page, { width }]}>
      {children}
    </View>
  );
});

/** The browser's `pagingEnabled` would wrap each page anew at every draw, and let a fling pass several. */
const SNAPS = Platform.select<{ scroller: object; page: object }>({
  web: { scroller: { scrollSnapType: 'x mandatory' }, page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } },
});
