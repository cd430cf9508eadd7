import { type ComponentRef, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { GestureDetector, useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import Animated, {
  LinearTransition,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ANIMATION_DELAY, SPRING_CONFIG } from '@/ui/motion';
import { Z_INDEX } from '@/ui/theme';
import { TOUCH_ACTION } from '@/ui/touchAction';

import { cardStyles, slotAt } from '../cards/CardFace';
import { OpenWorkoutFace } from '../cards/OpenWorkoutFace';
import { DropzoneStatus } from '../model/dropzoneStatus';
import type { CalendarWorkout } from '../model/workouts';
import {
  CALENDAR_CARD_HEIGHT,
  CALENDAR_CARD_WIDTH,
  DAY_HORIZONTAL_MARGIN,
  type DropzoneLayout,
  getAbsolutePosition,
} from './geometry';
import { type DragValues, endDrag } from './useDrag';
import { useKeepFinger } from './useKeepFinger';

export interface CardActions {
  presentScheduleModal: (workout: CalendarWorkout) => void;
  /** After an accepted drop on that zone. The card stays lifted until the screen ends the drag. */
  finishDragging: (workout: CalendarWorkout, identifier: string, dropzone: string) => void;
}

interface DraggableWorkoutCardProps extends CardActions {
  index: number;
  workout: CalendarWorkout;
  identifier: string;
  drag: DragValues;
  parentDropzone: DropzoneLayout;
  /** The week's zone. */
  containerDropzone: DropzoneLayout;
  /** Of the card's row. */
  scrollOffset: SharedValue<number>;
  planIconText?: string;
}

const LIFTED_SCALE = 1.1;
/** A finger that goes farther is scrolling. */
const TAP_SLOP = 10;
const ACTIVATE = [{ name: 'activate' }];

/** An open workout: a tap opens its schedule, and after a short hold it follows the finger to another day. */
export function DraggableWorkoutCard({
  index,
  workout,
  identifier,
  drag,
  parentDropzone,
  containerDropzone,
  scrollOffset,
  planIconText,
  presentScheduleModal,
  finishDragging,
}: DraggableWorkoutCardProps) {
  const { draggableX, draggableY, activeIdentifier, activeDropzone, dropzoneStatus, contentOffset } = drag;
  const view = useRef<ComponentRef<typeof View>>(null);
  const isHeld = useSharedValue(false);
  useKeepFinger(view, isHeld);

  // Its own values, so that the cards at rest have nothing to work out at each frame of a drag.
  const translateX = useSharedValue(0);
  const translateY = useSharedValue(0);
  const scale = useSharedValue(1);
  /** Where the display's corner lies on the page, while that isn't scrolled. */
  const corner = useSharedValue({ x: 0, y: 0 });

  const slotX = containerDropzone.x + parentDropzone.x + CALENDAR_CARD_WIDTH * index;
  const slotY = containerDropzone.y + parentDropzone.y;
  const ownZone = parentDropzone.id;

  // Functions of the app's thread: the workout itself never crosses over.
  const present = () => presentScheduleModal(workout);
  const drop = (dropzone: string) => finishDragging(workout, identifier, dropzone);

  const tap = useTapGesture({
    [TOUCH_ACTION]: 'pan-y',
    maxDistance: TAP_SLOP,
    onActivate: () => {
      if (!activeIdentifier.get()) scheduleOnRN(present);
    },
  });

  const pan = usePanGesture({
    [TOUCH_ACTION]: 'pan-y',
    activateAfterLongPress: ANIMATION_DELAY.dly200,
    onActivate: ({ x, y, absoluteX, absoluteY }) => {
      isHeld.set(true);
      corner.set({
        x: DAY_HORIZONTAL_MARGIN + slotX + scrollOffset.get() + translateX.get() + x - absoluteX,
        y: CALENDAR_CARD_HEIGHT / 2 + slotY + translateY.get() + y - absoluteY - contentOffset.get(),
      });
    },
    onUpdate: ({ absoluteX, absoluteY }) => {
      const finger = { x: corner.get().x + absoluteX, y: corner.get().y + absoluteY + contentOffset.get() };
      const place = getAbsolutePosition({ coords: finger });
      const shift = { x: place.x - slotX - scrollOffset.get(), y: place.y - slotY };
      if (!activeIdentifier.get()) {
        activeIdentifier.set(identifier);
        draggableX.set(finger.x);
        draggableY.set(finger.y);
        translateX.set(shift.x);
        translateY.set(shift.y);
        scale.set(withSpring(LIFTED_SCALE, SPRING_CONFIG));
      } else if (activeIdentifier.get() === identifier) {
        draggableX.set(withSpring(finger.x, SPRING_CONFIG));
        draggableY.set(withSpring(finger.y, SPRING_CONFIG));
        translateX.set(withSpring(shift.x, SPRING_CONFIG));
        translateY.set(withSpring(shift.y, SPRING_CONFIG));
      }
    },
    onDeactivate: ({ canceled }) => {
      isHeld.set(false);
      if (activeIdentifier.get() !== identifier) return;
      const zone = activeDropzone.get();
      const isAccepted = !canceled && zone !== ownZone && dropzoneStatus.get() !== DropzoneStatus.NOT_ALLOWED;
      if (zone && isAccepted) scheduleOnRN(drop, zone);
      else endDrag(drag);
    },
  });

  useAnimatedReaction(
    () => activeIdentifier.get() === identifier,
    (isLifted, wasLifted) => {
      if (isLifted || !wasLifted) return;
      translateX.set(withSpring(0, SPRING_CONFIG));
      translateY.set(withSpring(0, SPRING_CONFIG));
      scale.set(withSpring(1, SPRING_CONFIG));
    },
  );

  // A reload may take the card away from under the finger, whose release then nobody would hear of.
  useEffect(
    () => () => {
      if (activeIdentifier.get() === identifier) endDrag(drag);
    },
    [activeIdentifier, identifier, drag],
  );

  const { front, back } = Z_INDEX;
  const stacking = useAnimatedStyle(() => ({ zIndex: activeIdentifier.get() === identifier ? front : back }));
  const movement = useAnimatedStyle(() => ({
    transform: [{ translateX: translateX.get() }, { translateY: translateY.get() }, { scale: scale.get() }],
  }));

  return (
    <Animated.View layout={LinearTransition} style={[cardStyles.container, slotAt(index), stacking]}>
      <GestureDetector gesture={useCompetingGestures(pan, tap)}>
        <Animated.View
          ref={view}
          accessible
          role="button"
          tabIndex={0}
          accessibilityActions={ACTIVATE}
          onAccessibilityAction={present}
          style={[cardStyles.fill, movement]}
        >
          <OpenWorkoutFace workout={workout} planIconText={planIconText} />
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  );
}
