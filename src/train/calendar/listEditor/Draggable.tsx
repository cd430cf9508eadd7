import { type ComponentRef, type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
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
import { OUT_OF_REACH } from '@/ui/outOfReach';
import { TOUCH_ACTION } from '@/ui/touchAction';

import { OWN_LAYER } from '../drag/ownLayer';
import { useKeepFinger } from '../drag/useKeepFinger';
import type { ListDrag } from './useEdgeScroll';
import type { Frame } from './weekEdit';

interface Placement {
  /** Of its row. */
  layout: Frame;
  /** Of the slot within a row. */
  offSets: Frame;
  drag: ListDrag;
  children: ReactNode;
}

interface DraggableProps extends Placement {
  /** A `LiftedPill` is drawn in its place. */
  isLifted: boolean;
  /** Told how far down the rows the card is. */
  onDragging: (y: number) => void;
  /** The same on release; null when the system has taken the finger away. */
  onDragComplete: (y: number | null) => void;
}

const LIFTED_SCALE = 1.05;

const slotOf = (row: Frame, { x, y, width, height }: Frame) => ({ left: row.x + x, top: row.y + y, width, height });

/** Lays a pill over its row's slot, and lets a finger that has held it carry it. The screen decides on the drop. */
export function Draggable({ layout, offSets, isLifted, drag, onDragging, onDragComplete, children }: DraggableProps) {
  const { scrollOffset, activeCellOffset, translationX, translationY } = drag;
  const view = useRef<ComponentRef<typeof View>>(null);
  const isHeld = useSharedValue(false);
  useKeepFinger(view, isHeld);

  const scale = useSharedValue(1);
  const startOffset = useSharedValue(0);
  /** How far the finger has gone down the display; null until it moves. */
  const fingerY = useSharedValue<number | null>(null);
  const restY = layout.y;
  const growsOnTouch = isAndroid();

  // What the list has scrolled meanwhile counts too, so that the card stays under the finger.
  useAnimatedReaction(
    () => (fingerY.get() === null ? null : fingerY.get()! + scrollOffset.get() - startOffset.get()),
    (travel, last) => {
      if (travel === null || travel === last) return;
      translationY.set(withSpring(travel, SPRING_CONFIG));
      scheduleOnRN(onDragging, restY + travel);
    },
  );

  const release = (y: number | null) => {
    void triggerFeedback({ haptic: 'impactLight' });
    onDragComplete(y);
  };

  const pan = usePanGesture({
    [TOUCH_ACTION]: 'pan-y',
    activateAfterLongPress: ANIMATION_DELAY.dly200,
    onBegin: () => {
      if (growsOnTouch) scale.set(withDelay(ANIMATION_DELAY.dly300, withSpring(LIFTED_SCALE)));
    },
    onActivate: () => {
      // One drag at a time.
      if (activeCellOffset.get() !== null) return;
      isHeld.set(true);
      startOffset.set(scrollOffset.get());
      translationX.set(0);
      translationY.set(0);
    },
    onUpdate: (event) => {
      if (!isHeld.get()) return;
      translationX.set(withSpring(event.translationX, SPRING_CONFIG));
      fingerY.set(event.translationY);
      activeCellOffset.set(event.absoluteY);
    },
    onDeactivate: ({ canceled }) => {
      if (!isHeld.get()) return;
      const y = restY + (fingerY.get() ?? 0) + scrollOffset.get() - startOffset.get();
      isHeld.set(false);
      fingerY.set(null);
      activeCellOffset.set(null);
      scheduleOnRN(release, canceled ? null : y);
    },
    onFinalize: () => scale.set(withSpring(1)),
  });

  const cue = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <View style={[styles.slot, slotOf(layout, offSets)]}>
      <GestureDetector gesture={pan}>
        <View ref={view} collapsable={false} style={styles.fill}>
          <Animated.View style={[styles.fill, isLifted && styles.hidden, cue]}>{children}</Animated.View>
        </View>
      </GestureDetector>
    </View>
  );
}

/** The copy that follows the finger, above all pills: on phones, raising the pill itself would end its gesture. */
export function LiftedPill({ layout, offSets, drag: { translationX, translationY }, children }: Placement) {
  const scale = useSharedValue(1);
  useEffect(() => scale.set(withSpring(LIFTED_SCALE)), [scale]);
  const movement = useAnimatedStyle(() => ({
    transform: [{ translateX: translationX.get() }, { translateY: translationY.get() }, { scale: scale.get() }],
  }));
  return (
    <Animated.View {...OUT_OF_REACH} style={[styles.slot, styles.copy, OWN_LAYER, slotOf(layout, offSets), movement]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  slot: { position: 'absolute' },
  fill: { flex: 1 },
  hidden: { opacity: 0 },
  copy: { pointerEvents: 'none' },
});
