import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  runOnJS,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppScreen } from '@/ui/AppScreen';
import { getCurrentScrollBreakPoint } from '@/ui/motion';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { PlanIntroFixedHeader, useFixedHeaderHeight } from '@/ui/PlanIntroFixedHeader';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';
import { PICTURE_HEIGHT, TrainPlanHeaderCard } from '@/ui/TrainPlanHeaderCard';

type Card = Pick<ComponentProps<typeof TrainPlanHeaderCard>, 'title' | 'planImage' | 'planIcon' | 'titleActionButton'>;

interface PlanPicturePageProps extends Card {
  onPressBack: () => void;
  /** Kept free under the content. */
  bottomRoom: number;
  children: ReactNode;
}

/** Scrolls under the plan's picture, whose title a bar at the top takes over. */
export function PlanPicturePage({ onPressBack, bottomRoom, children, ...card }: PlanPicturePageProps) {
  const { background } = useThemeColors();
  const { top } = useSafeAreaInsets();
  const { fixedHeaderHeight, onLayoutFixedHeader } = useFixedHeaderHeight();
  const fadeEnd = PICTURE_HEIGHT - top;
  const fadeStart = fadeEnd - fixedHeaderHeight;

  const scrollY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => scrollY.set(event.contentOffset.y));
  // 0 over the picture, 1 while the title changes places, 2 below.
  const [breakPoint, setBreakPoint] = useState(0);
  useAnimatedReaction(
    () => getCurrentScrollBreakPoint(scrollY.get(), [fadeStart, fadeEnd]),
    (next, last) => {
      if (next !== last) runOnJS(setBreakPoint)(next);
    },
  );

  return (
    <AppScreen isFocusAware statusBarOverride={breakPoint === 0 ? 'light-content' : undefined}>
      <View style={styles.bar}>
        <PlanIntroFixedHeader
          title={card.title}
          onPressBack={onPressBack}
          scrollY={scrollY}
          fadeStart={fadeStart}
          fadeEnd={fadeEnd}
          backgroundColor={background}
          transparentBackground={breakPoint < 2}
          onLayout={onLayoutFixedHeader}
        />
        {breakPoint === 2 && <ScrollSeparator />}
      </View>
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={SCROLL_EVENT_THROTTLE}
        contentContainerStyle={{ paddingBottom: bottomRoom }}
      >
        <TrainPlanHeaderCard {...card} scrollY={scrollY} fadeEnd={fadeEnd - SPACING.s12} backgroundColor={background} />
        <View style={styles.content}>{children}</View>
      </Animated.ScrollView>
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  content: { gap: SPACING.s24, paddingHorizontal: SPACING.s16 },
});
