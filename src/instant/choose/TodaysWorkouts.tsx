import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isInstant } from '@/running/workout/overviewCard/describeWorkout';
import { WorkoutOverviewCard } from '@/running/workout/overviewCard/WorkoutOverviewCard';
import { useDeleteOneOff } from '@/running/workout/useDeleteOneOff';
import type { InstantWorkoutParams } from '@/services/routes';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppText } from '@/ui/AppText';
import { SPACING } from '@/ui/theme';

import { tellOfFailure, useFlow } from '../flow';
import { RECORDER_OF_LAUNCHER, useRecorderSetup } from '../useRecorderSetup';
import { useTodaysWorkouts } from './useTodaysWorkouts';

/** What is there to run already. A press hands it to the recorder that opened the flow. */
export function TodaysWorkouts({ launchScreen }: Pick<InstantWorkoutParams, 'launchScreen'>) {
  const flow = useFlow();
  const setUpRecorder = useRecorderSetup();
  const { workouts, unit, metadataOf } = useTodaysWorkouts();
  const [pendingDelete, setPendingDelete] = useState<string>();
  const { deleteOneOff, isDeleting } = useDeleteOneOff(['GetInstantWorkoutSummaries', 'GetFullInstantWorkout']);
  const { common, instantWorkouts } = strings;
  const texts = instantWorkouts.typeSelectionScreen;

  async function pick(workoutId: string) {
    const metadata = metadataOf(workoutId);
    if (!metadata) return tellOfFailure('Today has no such workout');
    const recorder = RECORDER_OF_LAUNCHER[launchScreen];
    if (!recorder || (await setUpRecorder(recorder, metadata, unit))) flow.close();
  }

  const confirmDelete = (id: string) =>
    deleteOneOff(id).then(
      (isDeleted) => {
        // The runner may have gone on to the question about another workout.
        setPendingDelete((open) => (open === id ? undefined : open));
        if (!isDeleted) tellOfFailure('The server kept the workout');
      },
      (error: unknown) => tellOfFailure('Error deleting instant workout', error, common.apiError),
    );

  return (
    <>
      {workouts.length > 0 && (
        <View style={styles.list}>
          <AppText type="titleSm" role="heading" style={styles.heading}>
            {texts.today}
          </AppText>
          {workouts.map((day) => (
            <WorkoutOverviewCard
              key={day.id}
              day={day}
              disableCompletion
              unitOfMeasurement={unit}
              onPressViewRun={pick}
              deleteWorkout={isInstant(day) ? setPendingDelete : undefined}
            />
          ))}
        </View>
      )}
      <AppAlertModalV2
        isOpen={!!pendingDelete}
        onClose={() => setPendingDelete(undefined)}
        title={texts.delete}
        message={texts.deleteConfirm}
        confirmBtn={{
          text: common.delete,
          type: 'errorOutline',
          loading: isDeleting,
          onPress: () => pendingDelete && confirmDelete(pendingDelete),
        }}
        secondaryBtn={{ text: common.cancel }}
      />
    </>
  );
}

// The cards bring eight more points for their shadows.
const styles = StyleSheet.create({
  list: { marginHorizontal: SPACING.s8, marginTop: SPACING.s16 },
  heading: { marginHorizontal: SPACING.s8, marginBottom: SPACING.s4 },
});
