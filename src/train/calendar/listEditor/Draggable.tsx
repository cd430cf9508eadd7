import { type ComponentRef, type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, type View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { isAndroid } from '@/platform/device';
import { triggerFeedback } from '@/ui/feedback';
import { ANIMATION_DELAY, SPRING_CONFIG } from '@/ui/motion';
import { TOUCH_ACTION } from '@/ui/touchAction';

import { useKeepFinger } from '../drag/useKeepFinger';
import type { ListDrag } from './useEdgeScroll';
import type { Frame } from './weekEdit';

interface DraggableProps {
  /** Of its row. */
  layout: Frame;
  /** Of the slot within a row. */
  offSets: Frame;
  /** Every change sends the card to its row. */
  reset: number;
  drag: ListDrag;
  /** Told how far down the rows the card is. */
  onDragging: (y: number) => void;
  /** The same on release; null when the system has taken the finger away. */
  onDragComplete: (y: number | null) => void;
  children: ReactNode;
}

const LIFTED_SCALE = 1.05;

/** Lays a pill over its row's slot, and lets a finger that has held it carry it. The screen decides on the drop. */
export function Draggable({ layout, offSets, reset, drag, onDragging, onDragComplete, children }: DraggableProps) {
  const { scrollOffset, activeCellOffset } = drag;
  const view = useRef<ComponentRef<typeof View>>(null);
  const isHeld = useSharedValue(false);
  useKeepFinger(view, isHeld);

  const translationX = useSharedValue(0);
  const translationY = useSharedValue(0);
  const scale = useSharedValue(1);
  const zIndex = useSharedValue(0);
  const startOffset = useSharedValue(0);
  /** How far the finger has gone down the display; null until it moves. */
  const fingerY = useSharedValue<number | null>(null);
  const restY = layout.y;
  const growsOnTouch = isAndroid();

  // What the list has scrolled meanwhile counts too, so that the card stays under the finger.
  const travelOf = (finger: number | null) => {
    'worklet';
    return finger === null ? null : finger + scrollOffset.get() - startOffset.get();
  };

  useAnimatedReaction(
    () => travelOf(fingerY.get()),
    (travel, last) => {
      if (travel === null || travel === last) return;
      translationY.set(withSpring(travel, SPRING_CONFIG));
      scheduleOnRN(onDragging, restY + travel);
    },
  );

  const release = (y: number | null) => {
    triggerFeedback({ haptic: 'impactLight' });
    onDragComplete(y);
  };

  const pan = usePanGesture({
    [TOUCH_ACTION]: 'pan-y',
    activateAfterLongPress: ANIMATION_DELAY.dly200,
    onBegin: () => {
      if (growsOnTouch) scale.set(withDelay(ANIMATION_DELAY.dly300, withSpring(LIFTED_SCALE)));
    },
    onActivate: () => {
      isHeld.set(true);
      startOffset.set(scrollOffset.get());
    },
    onUpdate: (event) => {
      if (fingerY.get() === null) {
        scale.set(withSpring(LIFTED_SCALE));
        zIndex.set(1);
      }
      translationX.set(withSpring(event.translationX, SPRING_CONFIG));
      fingerY.set(event.translationY);
      activeCellOffset.set(event.absoluteY);
    },
    onDeactivate: ({ canceled }) => {
      const travel = travelOf(fingerY.get()) ?? 0;
      isHeld.set(false);
      fingerY.set(null);
      activeCellOffset.set(null);
      scheduleOnRN(release, canceled ? null : restY + travel);
    },
    onFinalize: () => {
      scale.set(withSpring(1));
      zIndex.set(0);
    },
  });

  // It rests where it was let go until the screen has answered.
  useLayoutEffect(() => {
    translationX.set(0);
    translationY.set(0);
  }, [reset, translationX, translationY]);

  const stacking = useAnimatedStyle(() => ({ zIndex: zIndex.get() }));
  const movement = useAnimatedStyle(() => ({
    transform: [{ translateX: translationX.get() }, { translateY: translationY.get() }, { scale: scale.get() }],
  }));
  const { x, y, width, height } = offSets;

  return (
    <Animated.View style={[styles.slot, { left: layout.x + x, top: restY + y, width, height }, stacking]}>
      <GestureDetector gesture={pan}>
        <Animated.View ref={view} style={[styles.fill, movement]}>
          {children}
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ slot: { position: 'absolute' }, fill: { flex: 1 } });
