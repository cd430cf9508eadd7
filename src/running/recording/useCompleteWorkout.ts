import { useApolloClient } from '@apollo/client/react';

import {
  InstantWorkoutSummaryFragmentDoc,
  NamedOperations,
  useUpdateInstantWorkoutMutation,
  useUpdateWorkoutMutation,
} from '@/api';
import { knownRoutines } from '@/running/workout/knownRoutines';
import { guarded } from '@/services/guarded';
import { logger } from '@/services/logger';

import { isRunInstantMetadata } from './metadata';
import type { RecordedActivity } from './model';

/** A weak signal must not hold up the save. The request goes on, and still counts if it gets through. */
const LIMIT_MS = 10_000;

/** Ticks off the planned or one-off workout that a run was recorded for. It never fails, and says whether it got through. */
export function useCompleteWorkout(): (activity: RecordedActivity) => Promise<boolean | undefined> {
  const client = useApolloClient();
  const [updateWorkout] = useUpdateWorkoutMutation();
  const [updateInstantWorkout] = useUpdateInstantWorkoutMutation();

  async function complete({ workoutId: id, instantWorkoutMetadata }: RecordedActivity) {
    if (!id) return;
    const variables = { input: { id, completed: true } };
    if (isRunInstantMetadata(instantWorkoutMetadata)) {
      const day = client.readFragment({
        fragment: InstantWorkoutSummaryFragmentDoc,
        fragmentName: NamedOperations.Fragment.InstantWorkoutSummary,
        id: client.cache.identify({ __typename: 'Day', id }),
      });
      const optimisticResponse = day ? { updateInstantWorkout: { ...day, completed: true } } : undefined;
      await updateInstantWorkout({ variables, optimisticResponse });
    } else {
      const routines = { warmUpRoutine: null, coolDownRoutine: null, ...knownRoutines(client, id) };
      const ticked = { id, completed: true, skipped: false, ...routines };
      await updateWorkout({ variables, optimisticResponse: { updateWorkoutV2: { __typename: 'Day', ...ticked } } });
    }
  }

  return (activity) =>
    guarded('Completing the workout', LIMIT_MS, () =>
      complete(activity).then(
        () => true,
        (error: unknown) => {
          logger.info('Error updating workout: ', error);
          return false;
        },
      ),
    );
}
