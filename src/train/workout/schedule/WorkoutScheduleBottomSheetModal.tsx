import { type BottomSheetModal, BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { type ComponentRef, type RefObject, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { currentWorkoutsOf, useAppClient } from '@/api';
import { getWorkoutDayType, WorkoutType } from '@/running/workout/day';
import { getWorkoutColor, getWorkoutTitle } from '@/running/workout/display';
import { getWorkoutIcon } from '@/running/workout/workoutIcon';
import { useIsConnected } from '@/services/useIsConnected';
import { strings } from '@/text';
import { AlertText } from '@/ui/AlertText';
import { AppAlertModalV2, AppAlertType } from '@/ui/AppAlertModalV2';
import { AppBottomSheetModal } from '@/ui/AppBottomSheetModal';
import { AppButton } from '@/ui/AppButton';
import { CheckedCheckbox, UncheckedCheckbox } from '@/ui/AppCheckbox';
import { AppText } from '@/ui/AppText';
import { AppTouchable } from '@/ui/AppTouchable';
import { BottomSheetPickerHeader } from '@/ui/BottomSheetPickerHeader';
import { Cell } from '@/ui/Cell';
import { Icon } from '@/ui/Icon';
import { COLORS_V2, hexWithOpacity, SPACING, useThemeColors } from '@/ui/theme';

import { type ScheduledWorkout, workoutScheduleTestIDs } from './scheduledWorkout';
import { TimeCell } from './TimeCell';
import { useWorkoutSchedule, type WorkoutSchedule } from './useWorkoutSchedule';

interface WorkoutScheduleBottomSheetModalProps {
  timeScheduleRef: RefObject<BottomSheetModal | null>;
  /** Look it up by its id at every draw, so that the sheet shows what has been saved. */
  workout: ScheduledWorkout | null | undefined;
  /** Waited for after a one-off workout has been deleted. */
  getInstantWorkoutData?: () => Promise<unknown>;
}

const texts = strings.workoutSchedule;

/** Gives a workout a time of day, skips it, or deletes a one-off workout. */
export function WorkoutScheduleBottomSheetModal({
  timeScheduleRef,
  workout: given,
  getInstantWorkoutData,
}: WorkoutScheduleBottomSheetModalProps) {
  const { background } = useThemeColors();
  const insets = useSafeAreaInsets();
  // A deleted workout is gone before the sheet is.
  const [last, setLast] = useState(given ?? undefined);
  if (given && given !== last) setLast(given);
  const workout = given ?? last;
  // It stays the same sheet when the plan is rebuilt under it, and closes once the time is saved.
  const { find } = currentWorkoutsOf(useAppClient());
  const [openedFor, setOpenedFor] = useState(workout?.id);
  const isSame = !!openedFor && (openedFor === workout?.id || find(openedFor) === workout?.id);
  if (workout && !isSame) setOpenedFor(workout.id);
  const content = useRef<ComponentRef<typeof View>>(null);
  const closeSheet = () => timeScheduleRef.current?.close();
  const schedule = useWorkoutSchedule(workout, content, closeSheet, getInstantWorkoutData);

  return (
    <>
      <AppBottomSheetModal
        ref={timeScheduleRef}
        aria-label={texts.editTime}
        topInset={insets.top}
        backgroundStyle={[styles.background, { backgroundColor: background }]}
        // The picker's wheels take the finger.
        enableContentPanningGesture={false}
        onDismiss={schedule?.onPickerHidden}
      >
        <BottomSheetScrollView bounces={false}>
          <View
            key={openedFor}
            ref={content}
            testID={workoutScheduleTestIDs.sheet}
            style={[styles.sheet, { paddingBottom: insets.bottom + SPACING.s8 }]}
          >
            <BottomSheetPickerHeader
              bottomSheetRef={timeScheduleRef}
              title={texts.editTime}
              doneButtonText={texts.save}
              onDone={schedule?.onPressSave}
              isLoading={schedule?.sending === 'time'}
              style={styles.header}
            />
            {schedule && <Content schedule={schedule} />}
          </View>
        </BottomSheetScrollView>
      </AppBottomSheetModal>
      {schedule && (
        <AppAlertModalV2
          isOpen={schedule.isAlertOpen}
          onClose={schedule.closeAlert}
          type={AppAlertType.INFO}
          title={texts.removeDefaultTimeTitle}
          message={texts.removeDefaultTimeInfo(getWorkoutTitle(schedule.workout))}
          confirmBtn={{ text: texts.removeTime, onPress: () => schedule.deleteHandler(false) }}
          secondaryBtn={{
            text: texts.removeDefaultTime,
            type: 'errorOutline',
            onPress: () => schedule.deleteHandler(true),
          }}
        />
      )}
    </>
  );
}

function Content({ schedule }: { schedule: WorkoutSchedule }) {
  const { burntSienna } = useThemeColors();
  const isConnected = useIsConnected();
  const { workout, applyAsDefault } = schedule;
  return (
    <View style={styles.content}>
      <Heading workout={workout} />
      <TimeCell schedule={schedule} />
      {!workout.isInstant && (
        <Cell>
          <AppTouchable
            role="checkbox"
            aria-checked={applyAsDefault}
            haptic="selection"
            onPress={schedule.toggleDefault}
            style={styles.defaultRow}
          >
            <AppText type="bodyMd" style={styles.defaultLabel}>
              {texts.defaultTime}
            </AppText>
            {applyAsDefault ? <CheckedCheckbox boxColor={burntSienna} /> : <UncheckedCheckbox />}
          </AppTouchable>
        </Cell>
      )}
      {schedule.hasFailed && (
        <AlertText color={COLORS_V2.secondary.red} textAlign="center">
          {isConnected ? strings.common.error : strings.common.networkError}
        </AlertText>
      )}
      <AppButton
        type="text"
        loading={schedule.sending === 'skip' || schedule.sending === 'deletion'}
        onPress={workout.isInstant ? schedule.onDeleteWorkout : schedule.onSkipWorkoutPress}
      >
        {workout.isInstant ? strings.trainingCalendar.delete : texts.skipWorkout}
      </AppButton>
    </View>
  );
}

function Heading({ workout }: { workout: ScheduledWorkout }) {
  const { codBlack } = useThemeColors();
  const title = getWorkoutTitle(workout);
  const isRun = getWorkoutDayType(workout) === WorkoutType.Run;
  return (
    <View style={styles.heading}>
      <AppText type="titleLg" textAlign="center">
        {title}
      </AppText>
      <View style={styles.facts}>
        <View aria-hidden style={[styles.pill, { backgroundColor: hexWithOpacity(getWorkoutColor(workout), 0.3) }]}>
          <Icon name={getWorkoutIcon(workout)} size={14} color={codBlack} />
          <AppText type="bodyXsBold">{title}</AppText>
        </View>
        <AppText>{texts.subtitle(isRun, workout.distanceFormatted ?? '', workout.durationFormatted ?? '')}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { borderRadius: 15, pointerEvents: 'none' },
  sheet: { minHeight: 300 },
  header: { marginVertical: SPACING.s4 },
  content: { gap: SPACING.s16, paddingHorizontal: SPACING.s16 },
  heading: { gap: SPACING.s8 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING.s4,
    paddingHorizontal: SPACING.s8,
    paddingVertical: SPACING.s4,
    borderRadius: SPACING.s12,
  },
  defaultRow: { flexDirection: 'row', alignItems: 'center', padding: SPACING.s16 },
  defaultLabel: { flex: 1 },
});
