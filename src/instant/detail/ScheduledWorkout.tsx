import type { BottomSheetModal } from '@gorhom/bottom-sheet';
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LockedTypeV3, type UnitOfMeasurementV2, useUpdateInstantWorkoutMutation } from '@/api';
import { ActivitySummaryCardSkeleton } from '@/running/activity/ActivitySummaryCard';
import { PendingActivityCard } from '@/running/activity/PendingActivityCard';
import { PendingActivityStatus } from '@/running/recording/model';
import { determineActiveWarmCoolRoutineType, isWarmCoolRoutinesCompleted } from '@/running/workout/day';
import { getWorkoutColor } from '@/running/workout/display';
import { WorkoutDurationAndWatchSync } from '@/running/workout/header/WorkoutDurationAndWatchSync';
import { ActivityOptionsCard } from '@/running/workout/options/ActivityOptionsCard';
import { LinkActivityBottomSheet } from '@/running/workout/options/LinkActivityBottomSheet';
import { WorkoutLinkedActivities } from '@/running/workout/options/WorkoutLinkedActivities';
import { navigateTo } from '@/services/navigation';
import { ROUTE_ACTIVITY_STACK, ROUTE_ACTIVITY_SUMMARY, ROUTE_WORKOUT_WARM_COOL } from '@/services/routes';
import { InSight } from '@/ui/DynamicHeaderScreen';
import { NOTIFICATION_SOUND, triggerFeedback } from '@/ui/feedback';
import { useFooterButtonsHeight } from '@/ui/FooterButtons';
import { ScrollSeparator } from '@/ui/ScrollSeparator';
import { SPACING, useThemeColors } from '@/ui/theme';
import { Toast } from '@/ui/Toast';

import { tellOfFailure } from '../flow';
import { WorkoutPage } from '../WorkoutPage';
import { Description } from './Description';
import { StartFooter } from './StartFooter';
import type { InstantWorkout } from './useInstantWorkout';
import { useLinking } from './useLinking';

interface ScheduledWorkoutProps {
  workout: InstantWorkout;
  uom: UnitOfMeasurementV2;
  uploadStatus?: PendingActivityStatus;
  /** Its run has just been saved, and may be listed before the page is drawn. */
  isRunNew: boolean;
  onPressDelete: () => void;
}

export function ScheduledWorkout({ workout, uom, uploadStatus, isRunNew, onPressDelete }: ScheduledWorkoutProps) {
  const navigation = useNavigation();
  const { codBlack } = useThemeColors();
  const { footerButtonsHeight, onLayoutFooterButtons } = useFooterButtonsHeight();
  const linkSheet = useRef<BottomSheetModal>(null);
  const { isLinking, sheetProps } = useLinking(workout, uom, linkSheet);
  const [update] = useUpdateInstantWorkoutMutation({
    refetchQueries: ['GetFullInstantWorkout', 'GetInstantWorkoutSummaries'],
  });

  const { id: dayId, lockedV3: lock } = workout;
  const activities = workout.linkedActivitiesV2 ?? [];
  // With the one that is being sent.
  const runs = activities.length + (uploadStatus ? 1 : 0);
  const [runsAtFirst] = useState(isRunNew ? 0 : runs);
  const routineType = determineActiveWarmCoolRoutineType(workout);
  const color = getWorkoutColor(workout);

  function toggleCompleted() {
    const completed = !workout.completed;
    if (completed) {
      void triggerFeedback({ sound: NOTIFICATION_SOUND });
      Toast.hide();
    }
    update({
      variables: { input: { id: dayId, completed } },
      optimisticResponse: { updateInstantWorkout: { ...workout, completed } },
    }).catch((error: unknown) => tellOfFailure('Error updating workout', error));
  }

  const openActivity = (activityId: string) =>
    navigateTo(navigation, ROUTE_ACTIVITY_STACK, { screen: ROUTE_ACTIVITY_SUMMARY, params: { activityId } });

  return (
    <>
      <WorkoutPage
        workout={workout}
        topMargin={SPACING.s8}
        footerHeight={footerButtonsHeight}
        checkBoxProps={{
          isChecked: !!workout.completed,
          disabled: (lock?.lockedType ?? LockedTypeV3.NotLocked) !== LockedTypeV3.NotLocked,
          outlineColor: codBlack,
          onPress: toggleCompleted,
        }}
      >
        <WorkoutDurationAndWatchSync workout={workout} />
        <ScrollSeparator />
        <ActivityOptionsCard
          onPressDeleteWorkout={onPressDelete}
          onPressStartWarmCool={
            routineType && (() => navigateTo(navigation, ROUTE_WORKOUT_WARM_COOL, { dayId, routineType }))
          }
          onPressLinkActivity={() => linkSheet.current?.present()}
          activityLinked={activities.length > 0}
          workoutComplete={!!workout.completed}
          activeWarmCool={routineType}
          warmCoolComplete={isWarmCoolRoutinesCompleted(workout)}
          isDisabled={!!lock?.isLocked}
        />
        <ScrollSeparator style={styles.lastLine} />
        {/* A run that has just been saved is seen on its way here, and its result takes the same place. */}
        <InSight cue={runs > runsAtFirst ? `${runs} runs` : undefined}>
          <WorkoutLinkedActivities
            linkedActivities={activities}
            uom={uom}
            workoutColor={color}
            onPressActivity={openActivity}
          />
          {uploadStatus && (
            <View style={styles.inset}>
              <PendingActivityCard failed={uploadStatus === PendingActivityStatus.FAILURE} />
            </View>
          )}
        </InSight>
        {isLinking && <ActivitySummaryCardSkeleton flex={0} style={styles.inset} />}
        <Description workout={workout} />
      </WorkoutPage>
      <StartFooter workout={workout} height={footerButtonsHeight} onLayout={onLayoutFooterButtons} />
      <LinkActivityBottomSheet bottomSheetModalRef={linkSheet} {...sheetProps} />
    </>
  );
}

const styles = StyleSheet.create({ lastLine: { marginBottom: SPACING.s16 }, inset: { marginHorizontal: SPACING.s16 } });
