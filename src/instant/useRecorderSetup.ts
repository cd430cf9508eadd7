import type { UnitOfMeasurementV2 } from '@/api/enums';
import { useRecordActivitySelector } from '@/record/RecordActivityProvider';
import { useRecordTreadmillActivity } from '@/record/RecordTreadmillActivityProvider';
import type { PlannedWorkoutMetadata, RecordedDay } from '@/running/recording/metadata';
import { RecordOption } from '@/running/recording/model';
import type { InstantWorkoutMetadata } from '@/running/workout/instant';
import { type InstantWorkoutParams, ROUTE_RECORD_HOME, ROUTE_RECORD_TREADMILL_HOME } from '@/services/routes';

import { tellOfFailure } from './flow';

interface WorkoutMetadata {
  plannedWorkoutMetadata: PlannedWorkoutMetadata | null;
  instantWorkoutMetadata: InstantWorkoutMetadata | null;
}

/** Without the mark a recorder would take it for a free run. */
export const asInstant = (day: RecordedDay): WorkoutMetadata => ({
  plannedWorkoutMetadata: null,
  instantWorkoutMetadata: { day: { ...day, isInstant: true } },
});

/** The recorder that waits beneath the flow, for the launchers that have one. */
export const RECORDER_OF_LAUNCHER: Partial<Record<InstantWorkoutParams['launchScreen'], RecordOption>> = {
  [ROUTE_RECORD_HOME]: RecordOption.OUTDOOR,
  [ROUTE_RECORD_TREADMILL_HOME]: RecordOption.INDOOR,
};

/** Hands a workout to a recorder, and answers whether that is ready to start it. If not, the runner has been told. */
export function useRecorderSetup() {
  const setupWorkout = useRecordActivitySelector((recorder) => recorder.setupWorkout);
  const initialiseWorkout = useRecordTreadmillActivity((recorder) => recorder.initialiseWorkout);

  return async (option: RecordOption, metadata: WorkoutMetadata, recordUnit: UnitOfMeasurementV2) => {
    const setup =
      option === RecordOption.INDOOR ? initialiseWorkout(metadata) : setupWorkout({ ...metadata, recordUnit });
    const answer = await setup.catch((error: unknown) => error);
    if (answer !== 'ready') tellOfFailure('The recorder did not take the workout', answer);
    return answer === 'ready';
  };
}
