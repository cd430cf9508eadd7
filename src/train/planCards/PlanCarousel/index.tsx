import { type ReactNode, useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  runOnJS,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';

import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { PageDots } from '@/ui/PageDots';
import { SPACING, useThemeColors } from '@/ui/theme';

import { PlanCard, type PlanCardProps } from '../PlanCard';
import { PlanCarouselSkeletonCard } from './PlanCarouselSkeletonCard';

interface PlanCarouselProps {
  data: PlanCardProps[];
  /** The card shown first. */
  index: number;
  /** Told of each card that the runner stops at. */
  setIndex?: (index: number) => void;
  hideDots?: boolean;
}

/** Plans to choose from, side by side. */
export function PlanCarousel({ data, ...swiped }: PlanCarouselProps) {
  if (data.length === 0) return <PlanCarouselSkeletonCard />;
  if (data.length > 1) return <SwipedCards data={data} {...swiped} />;
  return (
    <View style={styles.single}>
      <PlanCard {...data[0]} />
    </View>
  );
}

function SwipedCards({ data, index, setIndex, hideDots }: PlanCarouselProps) {
  const { width } = useWindowDimensions();
  const { shuttleGrey } = useThemeColors();
  const pages = useAnimatedRef<Animated.ScrollView>();
  const offset = useSharedValue(index * width);
  const onScroll = useAnimatedScrollHandler((event) => offset.set(event.contentOffset.x));
  /** Where the runner stopped last. */
  const current = useRef(index);

  const settle = (page: number) => {
    if (page === current.current) return;
    current.current = page;
    setIndex?.(page);
  };
  useAnimatedReaction(
    () => offset.get() / width,
    (position) => {
      const page = Math.round(position);
      if (Math.abs(position - page) < SETTLED) runOnJS(settle)(page);
    },
  );

  return (
    <View style={styles.fill}>
      <Animated.ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={onScroll}
        // Also after the phone was turned.
        onLayout={() => pages.current?.scrollTo({ x: current.current * width, animated: false })}
        style={styles.fill}
      >
        {data.map((plan, page) => (
          <Page key={plan.id ?? page} page={page} width={width} offset={offset} isLast={page === data.length - 1}>
            <PlanCard {...plan} />
          </Page>
        ))}
      </Animated.ScrollView>
      {!hideDots && (
        <PageDots count={data.length} pageWidth={width} offset={offset} color={shuttleGrey.text} style={styles.dots} />
      )}
    </View>
  );
}

interface PageProps {
  page: number;
  width: number;
  offset: SharedValue<number>;
  isLast: boolean;
  children: ReactNode;
}

/** The neighbours of the current card are smaller and look in from the edges. */
function Page({ page, width, offset, isLast, children }: PageProps) {
  const place = useAnimatedStyle(() => {
    const distance = Math.max(-1, Math.min(1, page - offset.get() / width));
    return {
      transform: [
        { translateX: -NEIGHBOUR_OFFSET * distance },
        { scale: 1 - (1 - NEIGHBOUR_SCALE) * Math.abs(distance) },
      ],
    };
  });
  return <Animated.View style={[styles.page, { width }, isLast && styles.lastPage, place]}>{children}</Animated.View>;
}

const NEIGHBOUR_SCALE = 0.9;
const NEIGHBOUR_OFFSET = 48;
/** Scrolling may end a fraction of a point beside the page. */
const SETTLED = 0.01;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  single: { flex: 1, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s24 },
  page: { height: '100%', paddingHorizontal: SPACING.s20 },
  lastPage: { paddingRight: SPACING.s28 },
  dots: { marginTop: SPACING.s12 },
});
