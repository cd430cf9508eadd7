import { Children, type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';

import { spoken } from '@/text/spoken';
import { AppTouchable } from '@/ui/AppTouchable';
import { NATIVELY } from '@/ui/motion/light';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { PageDots } from '@/ui/PageDots';
import { SPACING, useThemeColors } from '@/ui/theme';
import { TOUCH_ACTION } from '@/ui/touchAction';

interface CarouselProps {
  /** One for each page. */
  children: ReactNode;
  /** Of the carousel, and of each page. */
  width: number;
  /** The page shown first. */
  index: number;
  /** Told of each page that the runner stops at. */
  setIndex?: (index: number) => void;
  hideDots?: boolean;
}

/** Less than this sideways is a finger that scrolls the screen. A scroll view has no such setting. */
const SWIPE_START = 20;
/** A flick counts for as far as it would go in this time. */
const FLICK_SECONDS = 0.25;
const SPRING = { stiffness: 260, damping: 32, overshootClamping: true, ...NATIVELY };

const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Pages side by side, swiped one at a time; the neighbours are smaller and look in from the edges. */
export function Carousel({ children, width, index, setIndex, hideDots }: CarouselProps) {
  const { shuttleGrey } = useThemeColors();
  const isStill = useReducedMotion();
  const pages = Children.toArray(children);
  const last = pages.length - 1;
  const [chosen, setChosen] = useState(index);
  const current = within(chosen, 0, last);
  /** In pages, so that it holds at every width. */
  const [position] = useState(() => new Animated.Value(current));

  // The list may have become shorter.
  useEffect(() => position.stopAnimation((now) => now > last && position.setValue(last)), [position, last]);

  function goTo(page: number) {
    if (isStill) position.setValue(page);
    else Animated.spring(position, { toValue: page, ...SPRING }).start();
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

  return (
    <View style={styles.fill}>
      <GestureDetector gesture={swipe}>
        <View style={styles.window}>
          {pages.map((content, page) => (
            <Animated.View
              key={page}
              {...(page !== current && OUT_OF_REACH)}
              style={[StyleSheet.absoluteFill, placeOf(page, position, width)]}
            >
              {content}
            </Animated.View>
          ))}
          {current > 0 && <Edge side="left" label={spoken.previous} onPress={() => goTo(current - 1)} />}
          {current < last && <Edge side="right" label={spoken.next} onPress={() => goTo(current + 1)} />}
        </View>
      </GestureDetector>
      {!hideDots && (
        <PageDots count={pages.length} pageWidth={1} offset={position} color={shuttleGrey.text} style={styles.dots} />
      )}
    </View>
  );
}

/** Over a neighbour: the way there for whoever can't swipe. */
function Edge({ side, label, onPress }: { side: 'left' | 'right'; label: string; onPress: () => void }) {
  return (
    <View style={[styles.edge, { [side]: 0 }]}>
      <AppTouchable aria-label={label} onPress={onPress} style={styles.fill} />
    </View>
  );
}

const NEIGHBOUR_SCALE = 0.9;
const NEIGHBOUR_OFFSET = 48;

function placeOf(page: number, position: Animated.Value, width: number) {
  const inputRange = [page - 1, page, page + 1];
  const step = width - NEIGHBOUR_OFFSET;
  const translateX = position.interpolate({ inputRange, outputRange: [step, 0, -step] });
  const outputRange = [NEIGHBOUR_SCALE, 1, NEIGHBOUR_SCALE];
  return {
    transform: [{ translateX }, { scale: position.interpolate({ inputRange, outputRange, extrapolate: 'clamp' }) }],
  };
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  window: { flex: 1, overflow: 'hidden' },
  edge: { position: 'absolute', top: 0, bottom: 0, width: SPACING.s24 },
  dots: { marginTop: SPACING.s12 },
});
