import { Children, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';

import { spoken } from '@/text/spoken';
import { AppTouchable } from '@/ui/AppTouchable';
import { NATIVELY } from '@/ui/motion/light';
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { PageDots } from '@/ui/PageDots';
import { SPACING, useThemeColors } from '@/ui/theme';

import { useSwipedPages } from './useSwipedPages';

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

const SPRING = { stiffness: 260, damping: 32, overshootClamping: true, ...NATIVELY };

const glide = (position: Animated.Value, toValue: number) => Animated.spring(position, { toValue, ...SPRING });

/** Pages side by side, swiped one at a time; the neighbours are smaller and look in from the edges. */
export function Carousel({ children, width, index, setIndex, hideDots }: CarouselProps) {
  const { shuttleGrey } = useThemeColors();
  const pages = Children.toArray(children);
  const last = pages.length - 1;
  const { current, position, goTo, swipe } = useSwipedPages({ last, width, index, setIndex, glide });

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
