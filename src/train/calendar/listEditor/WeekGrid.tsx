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
import { findOccupant, findRowAt, type Frame, type Row, rowIdOf, rowKey, type WeekEditWorkout } from './weekEdit';
import { WorkoutPillCard } from './WorkoutPillCard';

interface WeekGridProps {
  /** Give the grid a new key with them: browsers don't tell of a row that has only moved. */
  rows: Row[];
  placed: WeekEditWorkout[];
  drag: ListDrag;
  /** The occupant gives way. */
  onDrop: (workout: WeekEditWorkout, day: DaysOfWeek, occupant: WeekEditWorkout | undefined) => void;
  handleAddTime: (workout: { id: string }) => void;
}

const OPACITY = { arriving: 0.8, leaving: 0.4 };

/** The week's rows, and over them the workouts' pills, once every row has been measured. */
export function WeekGrid({ rows, placed, drag, onDrop, handleAddTime }: WeekGridProps) {
  const { shuttleGrey, newGrey } = useThemeColors();
  const [frames, setFrames] = useState<Partial<Record<string, Frame>>>({});
  const [offSets, setOffSets] = useState<Frame>();
  const [liftedId, setLiftedId] = useState<string>();
  const [hoverRow, hoverOver] = useHoverRow();

  const additionalWorkouts = rows.some(({ kind }) => kind !== WorkoutType.Run);
  const isMeasured = rows.every(({ id }) => frames[id]?.width);
  const slot = isMeasured && offSets?.width ? offSets : undefined;
  const rowAt = ({ type }: WeekEditWorkout, y: number | null) =>
    slot && y !== null ? findRowAt(rows, frames, slot, type, y) : undefined;

  const rowsOfDay = (day: DaysOfWeek) => rows.filter((row) => row.day === day);

  // A screen beneath another may be laid out at no size at all.
  const measureRow = (id: string, frame: Frame) => frame.width > 0 && setFrames((last) => ({ ...last, [id]: frame }));
  const measureSlot = (frame: Frame) => frame.width > 0 && setOffSets(frame);

  function onDragging(dragged: WeekEditWorkout, y: number) {
    setLiftedId(dragged.workoutId);
    hoverOver(rowAt(dragged, y));
  }

  function onDragComplete(dragged: WeekEditWorkout, y: number | null) {
    const row = rowAt(dragged, y);
    hoverOver(undefined);
    setLiftedId(undefined);
    if (row) onDrop(dragged, row.day, findOccupant(placed, dragged, row.day, row.place));
  }

  const choicesFor = (workout: WeekEditWorkout) =>
    WEEKDAYS.filter((day) => day !== workout.dayOfWeek).map((day) => {
      const occupant = findOccupant(placed, workout, day);
      return { name: DAYS_OF_WEEK_MAP[day], swaps: !!occupant, move: () => onDrop(workout, day, occupant) };
    });

  const lifted = placed.find(({ workoutId }) => workoutId === liftedId);
  const occupant = lifted && hoverRow && findOccupant(placed, lifted, hoverRow.day, hoverRow.place);
  const frameOf = (workout: WeekEditWorkout) => frames[rowIdOf(placed, workout)]!;

  return (
    <View style={styles.grid}>
      <View aria-hidden style={styles.days}>
        {slot &&
          WEEKDAYS.map((day) => (
            <View
              key={day}
              style={[styles.day, { top: frames[rowKey(day, WorkoutType.Run)]!.y + slot.y, height: slot.height }]}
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
            {rowsOfDay(day).map(({ id, kind }, index, { length }) => (
              <DropZone
                key={id}
                id={id}
                workoutType={kind}
                activeDay={lifted && hoverRow?.id}
                additionalWorkouts={additionalWorkouts}
                additionalTopPadding={!additionalWorkouts && index === 0}
                additionalBottomPadding={index === length - 1}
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
              layout={frameOf(workout)}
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
          <LiftedPill layout={frameOf(lifted)} offSets={slot} drag={drag}>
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

/** The row under the lifted workout. The phone taps at each new one. */
function useHoverRow() {
  const [hoverRow, setHoverRow] = useState<Row>();
  // Several reports may come before the next draw.
  const latest = useRef<string>(undefined);
  const hoverOver = (row: Row | undefined) => {
    if (row && row.id !== latest.current) void triggerFeedback({ haptic: 'impactLight' });
    latest.current = row?.id;
    setHoverRow(row);
  };
  return [hoverRow, hoverOver] as const;
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', marginVertical: SPACING.s16 },
  days: { width: SPACING.s44 },
  day: { position: 'absolute', justifyContent: 'center' },
  rows: { flex: 1 },
  divider: { marginBottom: SPACING.s8 },
});
