import { BottomSheetScrollView, type BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppClient } from '@/api';
import { isIOS } from '@/platform/device';
import { ExerciseLottie } from '@/running/exercises/ExerciseLottie';
import { useScrollToFocusedField } from '@/running/saving/useScrollToFocusedField';
import { getEquipementAvailableForExercise } from '@/running/workout/equipment';
import { mergeNotes } from '@/running/workout/mergeNotes';
import { NoteField } from '@/running/workout/NoteField';
import { saveExerciseNote } from '@/running/workout/notes';
import { strings } from '@/text';
import { AppText } from '@/ui/AppText';
import { AppYoutubePlayer } from '@/ui/AppYoutubePlayer';
import { Icon } from '@/ui/Icon';
import { type SheetRef, TallSheet } from '@/ui/TallSheet';
import { SPACING, useThemeColors } from '@/ui/theme';

import { amountText } from '../amounts';
import { EquipmentIcon } from '../EquipmentIcon';
import type { StrengthExercise } from '../parts';

interface StrengthExerciseDetailModalProps {
  bottomSheetModalRef: SheetRef;
  exercise?: StrengthExercise;
  /** Whose amount is shown; counts from 1. */
  set?: number;
}

/** How an exercise is done, and the runner's own note on it. */
export const StrengthExerciseDetailModal = ({
  bottomSheetModalRef,
  exercise,
  set = 1,
}: StrengthExerciseDetailModalProps) => (
  <TallSheet
    sheet={bottomSheetModalRef}
    name={exercise?.exerciseTitle ?? ''}
    snapPoints={isIOS() ? ['70%', '90%'] : undefined}
    keyboardBehavior={isIOS() ? 'extend' : 'interactive'}
    keyboardBlurBehavior="restore"
  >
    {exercise && <ExerciseDetail key={exercise.id} exercise={exercise} set={set} />}
  </TallSheet>
);

function ExerciseDetail({ exercise, set }: { exercise: StrengthExercise; set: number }) {
  const { shuttleGrey } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  const scroller = useRef<ScrollViewInstance & BottomSheetScrollViewMethods>(null);
  const { exerciseTitle, exerciseLottie, exerciseTip, exerciseVideo, exerciseDescription } = exercise;
  const scrollToField = useScrollToFocusedField(scroller, exerciseTip ? 180 : 150);

  return (
    <BottomSheetScrollView
      ref={scroller}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.column, { paddingBottom: SPACING.s56 + bottom }]}
    >
      <View style={styles.centre}>
        <ExerciseLottie lottieId={exerciseLottie} size="large" active />
      </View>
      <AppText type="titleXl" role="heading" textAlign="center">
        {exerciseTitle}
      </AppText>
      <Needs exercise={exercise} set={set} />
      {!!exerciseTip && (
        <AppText type="bodyMd" color={shuttleGrey.text} textAlign="center">
          {strings.strengthExerciseDetailModal.tip(exerciseTip)}
        </AppText>
      )}
      <ExerciseNote exercise={exercise} onFocus={scrollToField} />
      <AppYoutubePlayer videoId={exerciseVideo} />
      {!!exerciseDescription && <AppText type="bodyLg">{exerciseDescription}</AppText>}
    </BottomSheetScrollView>
  );
}

function Needs({ exercise, set }: { exercise: StrengthExercise; set: number }) {
  const { codBlack } = useThemeColors();
  const amount = amountText(exercise, set);
  const equipment = getEquipementAvailableForExercise(exercise);
  return (
    <View style={styles.needs}>
      {amount && <AppText type="bodyMdBold">{amount}</AppText>}
      {equipment && (
        <View style={styles.need}>
          <EquipmentIcon type={exercise.exerciseRequires} size={SPACING.s20} fill={codBlack} />
          <AppText type="bodyMd">{equipment}</AppText>
        </View>
      )}
      {!!exercise.exerciseWeight && (
        <View style={styles.need}>
          <Icon name="kettlebell" size={SPACING.s20} color={codBlack} />
          <AppText type="bodyMd" style={styles.shrinks}>
            {exercise.exerciseWeight}
          </AppText>
        </View>
      )}
    </View>
  );
}

interface ExerciseNoteProps {
  exercise: StrengthExercise;
  onFocus: ReturnType<typeof useScrollToFocusedField>;
}

function ExerciseNote({ exercise: { id, exerciseId, note }, onFocus }: ExerciseNoteProps) {
  const client = useAppClient();
  return (
    <NoteField
      about={exerciseId ?? id}
      isBottomSheet
      stored={note}
      onSave={async (text, before) =>
        // Half written before the app's end, it may be older than what another device has saved.
        !!exerciseId && saveExerciseNote(client, id, exerciseId, mergeNotes(text, before, note ?? ''))
      }
      handleFocus={onFocus}
      inlineBtnTracking="Strength Exercise Save Note Pressed"
      style={styles.note}
    />
  );
}

const styles = StyleSheet.create({
  column: { gap: SPACING.s16, paddingHorizontal: SPACING.s16 },
  centre: { alignItems: 'center' },
  needs: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: SPACING.s16 },
  need: { flexDirection: 'row', alignItems: 'center', gap: SPACING.s4, flexShrink: 1 },
  shrinks: { flexShrink: 1 },
  note: { minHeight: SPACING.s40, textAlignVertical: 'top' },
});
