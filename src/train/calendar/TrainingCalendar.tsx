import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type ComponentProps, memo } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { useUpdateTrainingCalendarMutation } from '@/api';
import { isInstantWorkoutId } from '@/running/workout/instant';
import type { ROUTE_TRAINING_CALENDAR, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { WEEKDAYS } from '@/text/constants/days';
import { AppButton } from '@/ui/AppButton';
import { AppScreen } from '@/ui/AppScreen';
import { LoadFailed } from '@/ui/LoadedContent';
import { LoadingOverlayScreen } from '@/ui/LoadingOverlayScreen';
import { SPACING } from '@/ui/theme';
import { UnsavedChangesAlert, useLeaveQuestion } from '@/ui/UnsavedChanges';

import { WorkoutScheduleBottomSheetModal } from '../workout/schedule/WorkoutScheduleBottomSheetModal';
import { RescheduleWeekCard } from './cards/RescheduleWeekCard';
import { DraggableRow } from './drag/DraggableRow';
import { DragPage } from './drag/DragPage';
import { CALENDAR_WEEK_HEIGHT, createZones, DAY_VERTICAL_MARGIN } from './drag/geometry';
import { useDrag } from './drag/useDrag';
import { leaveOnceChanged, openInstantWorkouts, useScheduleSheet, useSending } from './editorActions';
import { EditorHeader } from './EditorHeader';
import { getDropzoneStatus } from './model/dropzoneStatus';
import { encodeDropzoneIdentifier } from './model/identifiers';
import type { Rearrangement } from './model/rearrangements';
import { type CalendarCell, outlineOfCalendar, WEEK_LOADING_WINDOW } from './model/trainingCalendar';
import { useTrainingCalendar } from './useTrainingCalendar';

const texts = strings.trainingCalendar;

/** A one-off workout goes to a date, a planned one to a week of its plan. */
const toInput = (rearrangements: Rearrangement[]) => ({
  instantWorkouts: rearrangements
    .filter(({ id }) => isInstantWorkoutId(id))
    .map(({ id, dayOverride, scheduleOverride }) => ({ workoutId: id, dayOverride, scheduleOverride })),
  plannedWorkouts: rearrangements
    .filter(({ id }) => !isInstantWorkoutId(id))
    .map(({ id, dayOverride, weekIndexOverride }) => ({ workoutId: id, dayOverride, weekIndexOverride })),
});

/** Five weeks of workouts and activities. Workouts are dragged across days and weeks, and all moves saved at once. */
export function TrainingCalendar({ navigation }: NativeStackScreenProps<RouteParams, typeof ROUTE_TRAINING_CALENDAR>) {
  const state = useTrainingCalendar();
  const { data, calendar, workouts, weekIndexMap, weekTitles, rearrangements } = state;
  const { weekStarts, move, loadMore, isLoadingMore, hasFailed, retry } = state;
  const hasMoves = rearrangements.length > 0;
  const { question, ask, leave } = useLeaveQuestion(hasMoves);
  const [sheet, presentScheduleModal] = useScheduleSheet(workouts);
  const [update] = useUpdateTrainingCalendarMutation({ refetchQueries: ['GetTrainingCalendar'] });
  const [isSaving, send] = useSending();

  const zones = createZones(weekStarts, useWindowDimensions().width);
  const trainingCalendar = outlineOfCalendar(calendar);
  const drag = useDrag(zones, 2 * DAY_VERTICAL_MARGIN, (target) => {
    'worklet';
    return getDropzoneStatus({ ...target, trainingCalendar, weekIndexMap });
  });

  const save = () => {
    if (isSaving) return;
    const answer = update({ variables: { input: toInput(rearrangements) } });
    leaveOnceChanged(
      navigation,
      leave,
      'updateTrainingCalendar',
      send(answer.then((result) => result.data?.updateTrainingCalendar)),
    );
  };

  const createWorkout = (date: number) => openInstantWorkouts(navigation, date);

  const loadMoreButton = (direction: -1 | 1) => (
    <AppButton type="text" loading={isLoadingMore} onPress={() => loadMore(direction)} containerStyle={styles.loadMore}>
      {texts.loadMore}
    </AppButton>
  );

  return (
    <AppScreen>
      <EditorHeader
        navigation={navigation}
        ask={hasMoves ? ask : undefined}
        title={texts.title}
        save={{ text: texts.save, onPress: save }}
      />
      {hasFailed ? (
        <LoadFailed onPressRefresh={retry} />
      ) : (
        <DragPage
          drag={drag}
          zones={zones}
          firstOffset={WEEK_LOADING_WINDOW * CALENDAR_WEEK_HEIGHT}
          above={loadMoreButton(-1)}
          below={loadMoreButton(1)}
        >
          {weekStarts.map((weekStart) => (
            <RescheduleWeekCard
              key={weekStart}
              weekStartDate={weekStart}
              weekTitle={weekTitles[weekStart]}
              last={weekStart === weekStarts.at(-1)}
            />
          ))}
          {Object.entries(calendar).flatMap(([weekStart, week]) =>
            WEEKDAYS.map((day) => (
              <DayRow
                key={encodeDropzoneIdentifier(weekStart, day)}
                weekStart={weekStart}
                dayOfWeek={day}
                cell={week[day]}
                zones={zones}
                drag={drag}
                unit={data?.userProfile?.unitOfMeasurementV2 ?? undefined}
                planIconText={data?.getActiveOrderV2?.planV2?.iconText ?? undefined}
                finishDragging={move}
                presentScheduleModal={presentScheduleModal}
                createWorkout={createWorkout}
              />
            )),
          )}
        </DragPage>
      )}
      <LoadingOverlayScreen isOpen={isSaving} />
      <WorkoutScheduleBottomSheetModal {...sheet} />
      <UnsavedChangesAlert {...question} />
    </AppScreen>
  );
}

const DayRow = memo(function DayRow({
  cell,
  ...row
}: { cell: CalendarCell } & Omit<ComponentProps<typeof DraggableRow>, 'workouts'>) {
  return (
    <DraggableRow {...row} workouts={[...cell.plannedWorkouts, ...cell.instantWorkouts]} activities={cell.activities} />
  );
});

const styles = StyleSheet.create({ loadMore: { width: '50%', alignSelf: 'center', marginVertical: SPACING.s4 } });
