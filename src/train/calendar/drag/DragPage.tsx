import { type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, {
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { SPACING } from '@/ui/theme';

import { DayMenu } from '../DayMenu';
import { DropzoneIndicator } from './DropzoneIndicator';
import { CALENDAR_WEEK_VERTICAL_MARGIN, getAutoScrollStep, type Zones } from './geometry';
import { LiftedCard } from './LiftedCard';
import type { DragValues } from './useDrag';

interface DragPageProps {
  drag: DragValues;
  zones: Zones;
  /** How far down the weeks it opens. */
  firstOffset?: number;
  above: ReactNode;
  below?: ReactNode;
  /** The weeks' cards, then the days' rows. */
  children: ReactNode;
}

/** The scrolling page on which cards are dragged. It follows a card that comes near its upper or lower edge. */
export function DragPage({ drag, zones, firstOffset = 0, above, below, children }: DragPageProps) {
  const { bottom } = useSafeAreaInsets();
  const { draggableY, activeIdentifier, contentOffset } = drag;
  const list = useAnimatedRef<Animated.ScrollView>();
  const viewHeight = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const scrollViewPosition = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler((event) => contentOffset.set(event.contentOffset.y));

  useAnimatedReaction(
    () => draggableY.get(),
    (y, last) => {
      if (y <= 0 || y === last || !activeIdentifier.get()) return;
      const offset = contentOffset.get();
      const step = getAutoScrollStep(y + scrollViewPosition.get() - offset, viewHeight.get());
      const end = Math.max(0, contentHeight.get() - viewHeight.get());
      if (step) scrollTo(list, 0, Math.min(Math.max(0, offset + step), end), false);
    },
  );

  // Phones start near it by themselves. How much stands above the weeks is known only once it is laid out.
  const [start] = useState({ x: 0, y: firstOffset });
  const hasOpened = useRef(false);
  const onWeeksLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    const { y } = nativeEvent.layout;
    scrollViewPosition.set(y);
    if (hasOpened.current) return;
    hasOpened.current = true;
    const offset = firstOffset && y + firstOffset - CALENDAR_WEEK_VERTICAL_MARGIN;
    list.current?.scrollTo({ y: offset, animated: false });
    contentOffset.set(offset);
  };

  return (
    <Animated.ScrollView
      ref={list}
      contentOffset={start}
      onScroll={onScroll}
      scrollEventThrottle={SCROLL_EVENT_THROTTLE}
      onLayout={({ nativeEvent }) => viewHeight.set(nativeEvent.layout.height)}
      onContentSizeChange={(_, height) => contentHeight.set(height)}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      {above}
      <View collapsable={false} onLayout={onWeeksLayout} style={styles.page}>
        <DayMenu>
          <LiftedCard drag={drag}>{children}</LiftedCard>
        </DayMenu>
        <DropzoneIndicator drag={drag} zones={zones} />
      </View>
      {below}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({ page: { marginHorizontal: SPACING.s16 } });
