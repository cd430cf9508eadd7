import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { NATIVELY } from '@/ui/motion/light';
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
  const pages = useRef<{ scrollTo(to: { x: number; animated: boolean }): void }>(null);
  /** Where the runner stopped last. */
  const current = useRef(index);
  const [offset] = useState(() => new Animated.Value(index * width));

  const settle = useEffectEvent((x: number) => {
    const page = Math.round(x / width);
    if (Math.abs(x - page * width) > 1 || page === current.current) return;
    current.current = page;
    setIndex?.(page);
  });
  useEffect(() => {
    const listener = offset.addListener(({ value }) => settle(value));
    return () => offset.removeListener(listener);
  }, [offset]);

  return (
    <View style={styles.fill}>
      <Animated.ScrollView
        ref={pages as never}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], NATIVELY)}
        // Also after the phone was turned.
        onLayout={() => pages.current?.scrollTo({ x: current.current * width, animated: false })}
        style={styles.fill}
      >
        {data.map((plan, page) => (
          <Animated.View
            key={plan.id ?? page}
            style={[
              styles.page,
              { width },
              page === data.length - 1 && styles.lastPage,
              besideOthers(offset, page, width),
            ]}
          >
            <PlanCard {...plan} />
          </Animated.View>
        ))}
      </Animated.ScrollView>
      {!hideDots && (
        <PageDots count={data.length} pageWidth={width} offset={offset} color={shuttleGrey.text} style={styles.dots} />
      )}
    </View>
  );
}

const NEIGHBOUR_SCALE = 0.9;
const NEIGHBOUR_OFFSET = 48;

/** The neighbours of the current card are smaller and look in from the edges. */
function besideOthers(offset: Animated.Value, page: number, width: number) {
  const between = (outputRange: [number, number, number]) =>
    offset.interpolate({
      inputRange: [page - 1, page, page + 1].map((each) => each * width),
      outputRange,
      extrapolate: 'clamp',
    });
  return {
    transform: [
      { translateX: between([-NEIGHBOUR_OFFSET, 0, NEIGHBOUR_OFFSET]) },
      { scale: between([NEIGHBOUR_SCALE, 1, NEIGHBOUR_SCALE]) },
    ],
  };
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  single: { flex: 1, paddingHorizontal: SPACING.s16, paddingBottom: SPACING.s24 },
  page: { height: '100%', paddingHorizontal: SPACING.s20 },
  lastPage: { paddingRight: SPACING.s28 },
  dots: { marginTop: SPACING.s12 },
});
