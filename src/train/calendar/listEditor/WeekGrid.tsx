import { Fragment, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { DaysOfWeek } from '@/api/enums';
import { WorkoutType } from '@/running/workout/day';
import { DAYS_OF_WEEK_MAP, DAYS_OF_WEEK_SHORT_MAP, WEEKDAYS } from '@/text/constants/days';
import { AppText } from '@/ui/AppText';
import { triggerFeedback } from '@/ui/feedback';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';

import { Draggable, LiftedPill } from './Draggable';
import { DropZone } from './DropZone';
import type { ListDrag } from './useEdgeScroll';
import { findOccupant, type Frame, isInsideDropZone, rowKey, type WeekEditWorkout } from './weekEdit';
import { WorkoutPillCard } from './WorkoutPillCard';

interface WeekGridProps {
  /** Of each day's rows. Give the grid a new key with them: browsers don't tell of a row that has only moved. */
  kinds: WorkoutType[];
  placed: WeekEditWorkout[];
  drag: ListDrag;
  onDrop: (workout: WeekEditWorkout, day: DaysOfWeek) => void;
  handleAddTime: (workout: { id: string }) => void;
}

const OPACITY = { arriving: 0.8, leaving: 0.4 };

/** The week's rows, and over them the workouts' pills, once every row has been measured. */
export function WeekGrid({ kinds, placed, drag, onDrop, handleAddTime }: WeekGridProps) {
  const { shuttleGrey, newGrey } = useThemeColors();
  const [rows, setRows] = useState<Partial<Record<string, Frame>>>({});
  const [offSets, setOffSets] = useState<Frame>();
  const [liftedId, setLiftedId] = useState<string>();
  const [hoverDay, hoverOver] = useHoverDay();

  const additionalWorkouts = kinds.length > 1;
  const isMeasured = WEEKDAYS.every((day) => kinds.every((kind) => rows[rowKey(day, kind)]?.width));
  const slot = isMeasured && offSets?.width ? offSets : undefined;
  const dayAt = ({ type }: WeekEditWorkout, y: number | null) =>
    slot && y !== null ? isInsideDropZone(rows, slot, type, y) : undefined;

  // A screen beneath another may be laid out at no size at all.
  const measureRow = (id: string, frame: Frame) => frame.width > 0 && setRows((last) => ({ ...last, [id]: frame }));
  const measureSlot = (frame: Frame) => frame.width > 0 && setOffSets(frame);

  function onDragging(dragged: WeekEditWorkout, y: number) {
    setLiftedId(dragged.workoutId);
    hoverOver(dayAt(dragged, y));
  }

  function onDragComplete(dragged: WeekEditWorkout, y: number | null) {
    const day = dayAt(dragged, y);
    hoverOver(undefined);
    setLiftedId(undefined);
    if (day) onDrop(dragged, day);
  }

  const choicesFor = (workout: WeekEditWorkout) =>
    WEEKDAYS.filter((day) => day !== workout.dayOfWeek).map((day) => ({
      name: DAYS_OF_WEEK_MAP[day],
      swaps: !!findOccupant(placed, workout, day),
      move: () => onDrop(workout, day),
    }));

  const lifted = placed.find(({ workoutId }) => workoutId === liftedId);
  const occupant = lifted && hoverDay && findOccupant(placed, lifted, hoverDay);
  const rowOf = ({ dayOfWeek, type }: WeekEditWorkout) => rows[rowKey(dayOfWeek, type)]!;

  return (
    <View style={styles.grid}>
      <View aria-hidden style={styles.days}>
        {slot &&
          WEEKDAYS.map((day) => (
            <View
              key={day}
              style={[styles.day, { top: rows[rowKey(day, WorkoutType.Run)]!.y + slot.y, height: slot.height }]}
            >
              <AppText type="bodySm" color={shuttleGrey.text} maxFontSizeMultiplier={1.3}>
                {DAYS_OF_WEEK_SHORT_MAP[day]}
              </AppText>
            </View>
          ))}
      </View>
      <View collapsable={false} style={styles.rows}>
        {WEEKDAYS.map((day) => (
          <Fragment key={day}>
            {kinds.map((kind) => (
              <DropZone
                key={kind}
                id={rowKey(day, kind)}
                workoutType={kind}
                activeDay={lifted && hoverDay && rowKey(hoverDay, lifted.type)}
                additionalWorkouts={additionalWorkouts}
                additionalTopPadding={!additionalWorkouts}
                additionalBottomPadding={kind === kinds.at(-1)}
                handleDropZoneLayout={measureRow}
                onRestBubbleLayout={measureSlot}
              />
            ))}
            {additionalWorkouts && day !== 'SUNDAY' && <ScrollSeparator lineColor={newGrey} style={styles.divider} />}
          </Fragment>
        ))}
        {slot &&
          placed.map((workout) => (
            <Draggable
              key={workout.workoutId}
              layout={rowOf(workout)}
              offSets={slot}
              isLifted={workout === lifted}
              drag={drag}
              onDragging={(y) => onDragging(workout, y)}
              onDragComplete={(y) => onDragComplete(workout, y)}
            >
              <WorkoutPillCard
                day={workout.dayObj}
                dayOfWeek={workout.dayOfWeek}
                choices={choicesFor(workout)}
                opacity={workout === occupant ? OPACITY.leaving : 1}
                handleAddTime={handleAddTime}
              />
            </Draggable>
          ))}
        {slot && lifted && (
          <LiftedPill layout={rowOf(lifted)} offSets={slot} drag={drag}>
            <WorkoutPillCard
              day={lifted.dayObj}
              dayOfWeek={lifted.dayOfWeek}
              opacity={occupant ? OPACITY.arriving : 1}
              handleAddTime={handleAddTime}
            />
          </LiftedPill>
        )}
      </View>
    </View>
  );
}

/** The day under the lifted workout. The phone taps at each new one. */
function useHoverDay() {
  const [hoverDay, setHoverDay] = useState<DaysOfWeek>();
  // Several reports may come before the next draw.
  const latest = useRef<DaysOfWeek>(undefined);
  const hoverOver = (day: DaysOfWeek | undefined) => {
    if (day && day !== latest.current) triggerFeedback({ haptic: 'impactLight' });
    latest.current = day;
    setHoverDay(day);
  };
  return [hoverDay, hoverOver] as const;
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', marginVertical: SPACING.s16 },
  days: { width: SPACING.s44 },
  day: { position: 'absolute', justifyContent: 'center' },
  rows: { flex: 1 },
  divider: { marginBottom: SPACING.s8 },
});
