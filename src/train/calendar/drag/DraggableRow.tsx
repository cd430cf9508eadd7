import { type ComponentRef, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { clamp, useAnimatedStyle, useSharedValue, withDecay, withSpring } from 'react-native-reanimated';

import { type DaysOfWeek, UnitOfMeasurementV2 } from '@/api/enums';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { DAYS_OF_WEEK_MAP } from '@/text/constants/days';
import { SPRING_CONFIG } from '@/ui/motion';
import { Z_INDEX } from '@/ui/theme';
import { TOUCH_ACTION } from '@/ui/touchAction';

import { AddWorkoutButton } from '../cards/AddWorkoutButton';
import { StaticWorkoutCard } from '../cards/StaticWorkoutCard';
import { dateInWeek, encodeDropzoneIdentifier, encodeWorkoutIdentifier } from '../model/identifiers';
import { type CalendarActivity, type CalendarWorkout, isOpenWorkout } from '../model/workouts';
import { nameOfDay } from '../nameOfDay';
import { type CardActions, DraggableWorkoutCard } from './DraggableWorkoutCard';
import { CALENDAR_CARD_WIDTH, DAY_HORIZONTAL_MARGIN, ROW_OFFSET, type Zones } from './geometry';
import type { DragValues } from './useDrag';
import { useOwnScroll } from './useOwnScroll';

interface DraggableRowProps extends CardActions {
  weekStart: string;
  dayOfWeek: DaysOfWeek;
  workouts: readonly CalendarWorkout[];
  activities?: readonly CalendarActivity[];
  zones: Zones;
  drag: DragValues;
  /** Told the day's first moment. */
  createWorkout: (date: number) => void;
  unit?: UnitOfMeasurementV2;
  planIconText?: string;
}

/** Points a second, for each workout of the row. */
const MAX_DRAG_VELOCITY = 300;
const RUBBER_BAND_FACTOR = 0.8;
/** Less than this sideways is a finger that scrolls the page, or holds a card. */
const SWIPE_START = 12;

/** A day's cards side by side, laid over its line of the week's card. */
export function DraggableRow({
  weekStart,
  dayOfWeek,
  workouts,
  activities = [],
  zones,
  drag,
  createWorkout,
  unit = UnitOfMeasurementV2.Kilometers,
  planIconText,
  presentScheduleModal,
  finishDragging,
}: DraggableRowProps) {
  const canAdd = useFeatureFlags().evaluate({ flag: FeatureFlag.INSTANT_WORKOUTS });
  const { activeIdentifier } = drag;
  const id = encodeDropzoneIdentifier(weekStart, dayOfWeek);
  const dropzone = zones.dropzones[id]!;
  const weekDropzone = zones.weekDropzones[weekStart]!;
  const dayName = nameOfDay(id);

  const view = useRef<ComponentRef<typeof View>>(null);
  const scrollOffset = useSharedValue(0);
  useOwnScroll(view, scrollOffset);
  const numOfDraggables = workouts.length + activities.length;
  const end = -Math.max(0, numOfDraggables - 1) * CALENDAR_CARD_WIDTH;
  const topSpeed = MAX_DRAG_VELOCITY * workouts.length;

  // A row whose last card has left would show nothing.
  useEffect(() => {
    if (scrollOffset.get() < end) scrollOffset.set(withSpring(end, SPRING_CONFIG));
  }, [scrollOffset, end]);

  const swipe = usePanGesture({
    [TOUCH_ACTION]: 'pan-y',
    activeOffsetX: [-SWIPE_START, SWIPE_START],
    onUpdate: ({ changeX }) => {
      if (!activeIdentifier.get()) scrollOffset.set(scrollOffset.get() + changeX / 2);
    },
    onDeactivate: ({ velocityX }) => {
      const velocity = activeIdentifier.get() ? 0 : clamp(velocityX, -topSpeed, topSpeed);
      scrollOffset.set(
        withDecay({ velocity, clamp: [end, 0], rubberBandEffect: true, rubberBandFactor: RUBBER_BAND_FACTOR }),
      );
    },
  });

  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: scrollOffset.get() }] }));

  const frame = {
    top: weekDropzone.y + dropzone.y + ROW_OFFSET.y,
    width: dropzone.width - DAY_HORIZONTAL_MARGIN / 2,
    height: dropzone.height,
  };
  // Android hands a touch only to children within their parent's frame.
  const reach = { width: (numOfDraggables + 1) * CALENDAR_CARD_WIDTH };

  return (
    <View ref={view} role="group" aria-label={DAYS_OF_WEEK_MAP[dayOfWeek]} style={[styles.row, frame]}>
      <GestureDetector gesture={swipe}>
        <View collapsable={false} style={styles.fill}>
          <Animated.View style={[styles.fill, reach, shift]}>
            {workouts.map((workout, index) =>
              isOpenWorkout(workout) ? (
                <DraggableWorkoutCard
                  key={workout.id}
                  index={index}
                  workout={workout}
                  identifier={encodeWorkoutIdentifier(workout.id, dayOfWeek, weekStart)}
                  drag={drag}
                  parentDropzone={dropzone}
                  dropzones={Object.keys(zones.dropzones)}
                  containerDropzone={weekDropzone}
                  scrollOffset={scrollOffset}
                  planIconText={planIconText}
                  presentScheduleModal={presentScheduleModal}
                  finishDragging={finishDragging}
                />
              ) : (
                <StaticWorkoutCard
                  key={workout.id}
                  index={index}
                  dayName={dayName}
                  workout={workout}
                  planIconText={planIconText}
                />
              ),
            )}
            {activities.map((activity, index) => (
              <StaticWorkoutCard
                key={activity.id}
                index={workouts.length + index}
                dayName={dayName}
                activity={activity}
                unit={unit}
              />
            ))}
            {canAdd && (
              <AddWorkoutButton
                index={numOfDraggables}
                dayName={dayName}
                onPress={() => createWorkout(dateInWeek(weekStart, dayOfWeek).getTime())}
              />
            )}
          </Animated.View>
        </View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', left: ROW_OFFSET.x, zIndex: Z_INDEX.middle, overflow: 'hidden' },
  fill: { flex: 1 },
});
