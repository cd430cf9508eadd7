import { type ComponentRef, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { GestureDetector, useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import Animated, {
  LinearTransition,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { shouldDisplayWeekOverrideBadge } from '@/running/workout/day';
import { getWorkoutTitle } from '@/running/workout/display';
import { strings } from '@/text';
import { ANIMATION_DELAY, SPRING_CONFIG } from '@/ui/motion';
import { TOUCH_ACTION } from '@/ui/touchAction';

import { cardStyles, extentOf, nameOfCard, slotAt, timeOf } from '../cards/CardFace';
import { OpenWorkoutFace } from '../cards/OpenWorkoutFace';
import { OfferDays } from '../DayMenu';
import { DropzoneStatus } from '../model/dropzoneStatus';
import type { CalendarWorkout } from '../model/workouts';
import { moveActions } from '../moveActions';
import { nameOfDay } from '../nameOfDay';
import { CALENDAR_CARD_HEIGHT, CALENDAR_CARD_WIDTH, type DropzoneLayout, ROW_OFFSET } from './geometry';
import { PrepareLift } from './LiftedCard';
import { type DragValues, endDrag } from './useDrag';
import { useFocusAfterMove } from './useFocusAfterMove';
import { useKeepFinger } from './useKeepFinger';

export interface CardActions {
  presentScheduleModal: (workout: CalendarWorkout) => void;
  /** After an accepted drop on that zone. A card that the screen then leaves in its row springs back. */
  finishDragging: (workout: CalendarWorkout, identifier: string, dropzone: string) => void;
}

interface DraggableWorkoutCardProps extends CardActions {
  index: number;
  workout: CalendarWorkout;
  identifier: string;
  drag: DragValues;
  parentDropzone: DropzoneLayout;
  /** Of all days, in order. */
  dropzones: readonly string[];
  /** The week's zone. */
  containerDropzone: DropzoneLayout;
  /** Of the card's row. */
  scrollOffset: SharedValue<number>;
  planIconText?: string;
}

/** A finger that goes farther is scrolling. */
const TAP_SLOP = 10;

/** An open workout: a tap opens its schedule, and after a short hold it follows the finger to another day. */
export function DraggableWorkoutCard({
  index,
  workout,
  identifier,
  drag,
  parentDropzone,
  dropzones,
  containerDropzone,
  scrollOffset,
  planIconText,
  presentScheduleModal,
  finishDragging,
}: DraggableWorkoutCardProps) {
  const { draggableX, draggableY, activeIdentifier, carried, activeDropzone, dropzoneStatus, contentOffset } = drag;
  const prepareLift = useContext(PrepareLift);
  const offerDays = useContext(OfferDays);
  const view = useRef<ComponentRef<typeof View>>(null);
  const isHeld = useSharedValue(false);
  useKeepFinger(view, isHeld);
  const takeFocusAlong = useFocusAfterMove(workout.id, view);
  /** Where the display's corner lies on the page, while that isn't scrolled. */
  const corner = useSharedValue({ x: 0, y: 0 });
  const [drops, setDrops] = useState(0);

  const slotX = containerDropzone.x + parentDropzone.x + CALENDAR_CARD_WIDTH * index;
  const slotY = containerDropzone.y + parentDropzone.y;
  const ownZone = parentDropzone.id;
  const face = <OpenWorkoutFace workout={workout} planIconText={planIconText} />;

  // Functions of the app's thread: the workout itself never crosses over.
  const present = () => presentScheduleModal(workout);
  const prepare = () => prepareLift({ identifier, face });
  const drop = (dropzone: string) => {
    finishDragging(workout, identifier, dropzone);
    setDrops((count) => count + 1);
  };

  const title = getWorkoutTitle(workout, true);
  const movedFrom =
    shouldDisplayWeekOverrideBadge(workout) &&
    strings.trainDayDetailScreen.prefixWeekOverride(workout.originalWeekIndex!);
  const name = nameOfCard(nameOfDay(ownZone), title, movedFrom, extentOf(workout), timeOf(workout));
  const askForDay = () => {
    const days = dropzones.flatMap((zone) => {
      const status = drag.getStatus({ activeIdentifier: identifier, activeDropzone: zone });
      if (zone === ownZone || status === DropzoneStatus.NOT_ALLOWED) return [];
      const move = () => {
        takeFocusAlong();
        drop(zone);
      };
      return { name: nameOfDay(zone), swaps: status === DropzoneStatus.REPLACE, move };
    });
    offerDays({ title, days });
  };

  const putBack = () => {
    'worklet';
    if (activeIdentifier.get() !== identifier) return;
    activeIdentifier.set('');
    draggableX.set(withSpring(slotX + scrollOffset.get() + CALENDAR_CARD_WIDTH, SPRING_CONFIG));
    draggableY.set(
      withSpring(slotY + CALENDAR_CARD_HEIGHT, SPRING_CONFIG, (hasArrived) => {
        if (hasArrived) carried.set('');
      }),
    );
  };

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
    onBegin: () => {
      if (!activeIdentifier.get()) scheduleOnRN(prepare);
    },
    onActivate: ({ x, y, absoluteX, absoluteY }) => {
      isHeld.set(true);
      corner.set({
        x: ROW_OFFSET.x + slotX + scrollOffset.get() + x - absoluteX,
        y: ROW_OFFSET.y + slotY + y - absoluteY - contentOffset.get(),
      });
    },
    onUpdate: ({ absoluteX, absoluteY }) => {
      const x = corner.get().x + absoluteX;
      const y = corner.get().y + absoluteY + contentOffset.get();
      if (!activeIdentifier.get()) {
        draggableX.set(x);
        draggableY.set(y);
        activeIdentifier.set(identifier);
        carried.set(identifier);
        // Another finger may have touched a card since.
        scheduleOnRN(prepare);
      } else if (activeIdentifier.get() === identifier) {
        draggableX.set(withSpring(x, SPRING_CONFIG));
        draggableY.set(withSpring(y, SPRING_CONFIG));
      }
    },
    onDeactivate: ({ canceled }) => {
      isHeld.set(false);
      const zone = activeIdentifier.get() === identifier && !canceled ? activeDropzone.get() : null;
      if (zone && zone !== ownZone && dropzoneStatus.get() !== DropzoneStatus.NOT_ALLOWED) scheduleOnRN(drop, zone);
      else putBack();
    },
  });

  // Still here after a drop: the screen has refused it.
  const onRefused = useEffectEvent(putBack);
  useEffect(() => {
    if (drops > 0) onRefused();
  }, [drops]);

  // Gone: dropped on another day, or taken from under the finger by a reload.
  const onGone = useEffectEvent(() => carried.get() === identifier && endDrag(drag));
  useEffect(() => () => void onGone(), []);

  const visibility = useAnimatedStyle(() => ({ opacity: carried.get() === identifier ? 0 : 1 }));

  return (
    <Animated.View layout={LinearTransition} style={[cardStyles.container, slotAt(index)]}>
      <GestureDetector gesture={useCompetingGestures(pan, tap)}>
        <View
          ref={view}
          collapsable={false}
          accessible
          role="button"
          tabIndex={0}
          {...moveActions(askForDay, { press: present, name })}
          style={cardStyles.fill}
        >
          <Animated.View style={[cardStyles.fill, visibility]}>{face}</Animated.View>
        </View>
      </GestureDetector>
    </Animated.View>
  );
}
