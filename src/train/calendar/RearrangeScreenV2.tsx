import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import {
  currentWorkoutsOf,
  useAppClient,
  useGetInstantWorkoutSummariesQuery,
  useResetWorkoutDaysMutation,
  useUpdateWorkoutDaysMutation,
} from '@/api';
import { usePlan } from '@/running/plan/data/usePlan';
import { useWorkoutsDoneHere, withDoneHere } from '@/running/saving/unsyncedWorkouts';
import { isActiveDay } from '@/running/workout/day';
import { withoutOtherDays } from '@/running/workout/instant';
import { addDays } from '@/services/calendarDay';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import type { ROUTE_TRAIN_WEEK_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { WEEKDAYS } from '@/text/constants/days';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { LoadingOverlayScreen } from '@/ui/LoadingOverlayScreen';
import { SPACING } from '@/ui/theme';
import { UnsavedChangesAlert, useLeaveQuestion } from '@/ui/UnsavedChanges';

import { findPlanWeekMonday } from '../week/weekDates';
import { WorkoutScheduleBottomSheetModal } from '../workout/schedule/WorkoutScheduleBottomSheetModal';
import { RescheduleWeekCard } from './cards/RescheduleWeekCard';
import { DraggableRow } from './drag/DraggableRow';
import { DragPage } from './drag/DragPage';
import { createZones, DAY_VERTICAL_MARGIN } from './drag/geometry';
import { useDrag } from './drag/useDrag';
import { leaveOnceChanged, openInstantWorkouts, useScheduleSheet, useSending } from './editorActions';
import { EditorHeader } from './EditorHeader';
import { byWeekday, createDaysMap, updateDaysMap } from './model/daysMap';
import { dropzoneHasWorkoutType, DropzoneStatus } from './model/dropzoneStatus';
import { decodeDropzoneIdentifier, decodeWorkoutIdentifier, rangeOfDays, weekStartOf } from './model/identifiers';
import { carriedOver, type Rearrangement, type SetRearrangements, withoutDeleted } from './model/rearrangements';
import { type CalendarWorkout, outlineOf, workoutsToReset } from './model/workouts';

const texts = strings.trainWeekEditScreen;

function useWeekWorkouts(weekIndex: number | undefined) {
  const hasInstant = useFeatureFlags().evaluate({ flag: FeatureFlag.INSTANT_WORKOUTS });
  const weeks = usePlan({ fetchPolicy: 'cache-first' }).data?.getActiveOrderV2?.plan?.weeks ?? [];
  const week = weeks.find((each) => each.weekIndex === weekIndex);
  const monday = week && findPlanWeekMonday(weeks, week);
  const sunday = monday && addDays(monday, 6);
  const { data } = useGetInstantWorkoutSummariesQuery({
    variables: sunday && { input: rangeOfDays(monday, sunday) },
    skip: !hasInstant || !monday,
  });
  const planned: CalendarWorkout[] = week?.days?.filter(isActiveDay) ?? [];
  const doneHere = useWorkoutsDoneHere();
  const oneOffs = sunday ? withDoneHere(withoutOtherDays(data?.getInstantWorkouts, monday, sunday), doneHere) : [];
  return {
    weekStart: monday && weekStartOf(monday),
    isCompleted: week?.completed,
    toReset: weekIndex ? workoutsToReset(weeks, weekIndex) : [],
    workouts: [...planned, ...oneOffs],
  };
}

/** One week of the plan, whose workouts are dragged between its days. Nothing is sent before Save or Reset. */
export function RearrangeScreenV2({
  navigation,
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_TRAIN_WEEK_EDIT>) {
  const { weekStart, isCompleted, toReset, workouts } = useWeekWorkouts(params?.weekIndex);
  const { find } = currentWorkoutsOf(useAppClient());
  const [stored, setStored] = useState<Rearrangement[]>([]);
  const records = carriedOver(stored, find);
  const [sheet, presentScheduleModal] = useScheduleSheet(workouts);
  const [updateDays] = useUpdateWorkoutDaysMutation({ refetchQueries: ['GetWeekDetail'] });
  const [resetDays] = useResetWorkoutDaysMutation({ refetchQueries: ['GetWeekDetail'] });
  const [isSending, send] = useSending();

  const rearrangements = withoutDeleted(records, workouts);
  const hasMoves = rearrangements.length > 0;
  const { question, ask, leave } = useLeaveQuestion(hasMoves);
  const daysMap = createDaysMap(workouts, rearrangements);
  const outline = byWeekday((day) => daysMap[day].map(outlineOf));
  const zones = createZones(weekStart ? [weekStart] : [], useWindowDimensions().width);
  const drag = useDrag(zones, DAY_VERTICAL_MARGIN, (target) => {
    'worklet';
    return dropzoneHasWorkoutType({ ...target, daysMap: outline }) ? DropzoneStatus.REPLACE : DropzoneStatus.ALLOWED;
  });

  const finishDragging = (workout: CalendarWorkout, identifier: string, dropzone: string) => {
    const oldDay = decodeWorkoutIdentifier(identifier).dayOfWeek;
    const newDay = decodeDropzoneIdentifier(dropzone).dayOfWeek;
    if (!oldDay || !newDay) return;
    const setRearrangements: SetRearrangements = (update) => setStored((last) => update(carriedOver(last, find)));
    updateDaysMap({ currentMap: daysMap, workout, oldDay, newDay, setRearrangements });
  };

  const save = () => {
    if (isSending) return;
    const answer = updateDays({ variables: { input: { workouts: rearrangements } } });
    leaveOnceChanged(navigation, leave, 'updateWorkoutDays', send(answer.then(({ data }) => data?.updateWorkoutDays)));
  };

  const reset = () => {
    if (isSending) return;
    const answer = resetDays({ variables: { input: { workouts: toReset.map(({ id }) => ({ id })) } } });
    leaveOnceChanged(navigation, leave, 'resetWorkoutDays', send(answer.then(({ data }) => data?.resetWorkoutDays)));
  };

  return (
    <AppScreen>
      <EditorHeader
        navigation={navigation}
        title={texts.title}
        ask={hasMoves ? ask : undefined}
        save={{ text: texts.saveBtn, onPress: save, disabled: !hasMoves }}
      />
      <DragPage
        drag={drag}
        zones={zones}
        above={
          <View style={styles.subtitle}>
            <AppText type="bodySm" style={styles.hint}>
              {texts.subtitle}
            </AppText>
            <AppHeaderInfoButton intercomArticleId={texts.intercomArticle} infoText={texts.infoText} />
          </View>
        }
      >
        {weekStart && <RescheduleWeekCard weekStartDate={weekStart} markCompleted={isCompleted} />}
        <AppButton type="text" onPress={reset}>
          {texts.resetBtn}
        </AppButton>
        {weekStart &&
          WEEKDAYS.map((day) => (
            <DraggableRow
              key={day}
              weekStart={weekStart}
              dayOfWeek={day}
              workouts={daysMap[day]}
              zones={zones}
              drag={drag}
              finishDragging={finishDragging}
              presentScheduleModal={presentScheduleModal}
              createWorkout={(date) => openInstantWorkouts(navigation, date)}
            />
          ))}
      </DragPage>
      <LoadingOverlayScreen isOpen={isSending} />
      <WorkoutScheduleBottomSheetModal {...sheet} />
      <UnsavedChangesAlert {...question} />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  subtitle: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s8, padding: SPACING.s16, paddingTop: 0 },
  hint: { flex: 1 },
});
