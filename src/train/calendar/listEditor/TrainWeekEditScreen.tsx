import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { currentWorkoutsOf, useAppClient } from '@/api';
import { usePlan } from '@/running/plan/data/usePlan';
import type { ROUTE_TRAIN_WEEK_EDIT, RouteParams } from '@/services/routes';
import { strings } from '@/text';
import { AppButton } from '@/ui/AppButton';
import { AppHeaderInfoButton } from '@/ui/AppHeaderInfoButton';
import { AppScreen } from '@/ui/AppScreen';
import { AppText } from '@/ui/AppText';
import { SCROLL_EVENT_THROTTLE } from '@/ui/motion/scroll';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING } from '@/ui/theme';
import { UnsavedChangesAlert } from '@/ui/UnsavedChanges';

import { WorkoutScheduleBottomSheetModal } from '../../workout/schedule/WorkoutScheduleBottomSheetModal';
import { DayMenu } from '../DayMenu';
import { useScheduleSheet } from '../editorActions';
import { workoutsToReset } from '../model/workouts';
import { useEdgeScroll } from './useEdgeScroll';
import { useSaveWeekEdits } from './useSaveWeekEdits';
import { carriedOver, type EditedWorkout, NO_EDITS, placeWorkouts, rowsOf, withDrop, withReset } from './weekEdit';
import { WeekGrid } from './WeekGrid';

const texts = strings.trainWeekEditScreen;

/** The week as a list, with a row for each day and kind of workout. Nothing is sent before Save. */
export function TrainWeekEditScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_TRAIN_WEEK_EDIT>) {
  const weeks = usePlan({ fetchPolicy: 'cache-first' }).data?.getActiveOrderV2?.plan?.weeks;
  const weekIndex = params?.weekIndex;
  const workouts: EditedWorkout[] = weeks && weekIndex ? workoutsToReset(weeks, weekIndex) : [];

  const [stored, setEdits] = useState(NO_EDITS);
  const edits = carriedOver(stored, currentWorkoutsOf(useAppClient()).find);
  const { hasEdits, save, isSaving, question } = useSaveWeekEdits(edits, workouts);
  const [sheet, handleAddTime] = useScheduleSheet(workouts);
  const { list, drag, onScroll, onContainerLayout, onContentSizeChange } = useEdgeScroll();
  const placed = placeWorkouts(workouts, edits, weekIndex);
  const rows = rowsOf(placed, placeWorkouts(workouts, { ...edits, moves: {} }, weekIndex));

  return (
    <AppScreen>
      <ScrollSeparator />
      <View style={styles.fill} onLayout={onContainerLayout}>
        <Animated.ScrollView
          ref={list}
          onScroll={onScroll}
          scrollEventThrottle={SCROLL_EVENT_THROTTLE}
          onContentSizeChange={onContentSizeChange}
          contentContainerStyle={styles.content}
        >
          <View style={styles.title}>
            <AppText type="titleLg" role="heading" style={styles.fill}>
              {texts.title}
            </AppText>
            <AppHeaderInfoButton intercomArticleId={texts.intercomArticle} infoText={texts.infoText} />
          </View>
          <AppText type="bodySm">{texts.subtitle}</AppText>
          <DayMenu>
            <WeekGrid
              key={rows.map(({ id }) => id).join()}
              rows={rows}
              placed={placed}
              drag={drag}
              onDrop={(...drop) => setEdits(withDrop(edits, ...drop))}
              handleAddTime={handleAddTime}
            />
          </DayMenu>
          <AppButton type="text" onPress={() => setEdits(withReset(edits, workouts, weekIndex))}>
            {texts.resetBtn}
          </AppButton>
        </Animated.ScrollView>
        {hasEdits && (
          <AppButton loading={isSaving} onPress={() => void save()} containerStyle={styles.save}>
            {texts.saveBtn}
          </AppButton>
        )}
      </View>
      <WorkoutScheduleBottomSheetModal {...sheet} />
      <UnsavedChangesAlert {...question} />
    </AppScreen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: SPACING.s16 },
  title: { flexDirection: 'row', alignItems: 'center', marginBottom: SPACING.s8 },
  save: { marginHorizontal: SPACING.s16, marginVertical: SPACING.s12 },
});
