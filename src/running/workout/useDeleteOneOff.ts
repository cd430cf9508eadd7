import { useState } from 'react';

import { GetFullInstantWorkoutDocument, type RefetchList, useAppClient, useDeleteInstantWorkoutMutation } from '@/api';

import { deleteOnce } from '../saving/deleteOnce';

/** Deletes one-off workouts, and refreshes what shows them. */
export function useDeleteOneOff(refetchQueries: RefetchList) {
  const client = useAppClient();
  const [send] = useDeleteInstantWorkoutMutation({ refetchQueries });
  const [isDeleting, setIsDeleting] = useState(false);

  async function isGone(id: string) {
    const { data } = await client.query({
      query: GetFullInstantWorkoutDocument,
      variables: { input: { workoutId: id } },
      fetchPolicy: 'no-cache',
    });
    if (!data?.getInstantWorkouts) throw new Error('The workout is unknown');
    return !data.getInstantWorkouts.some((workout) => workout.id === id);
  }

  /** False when the server has kept it. */
  async function deleteOneOff(id: string): Promise<boolean> {
    const request = () => send({ variables: { input: { id } } });
    setIsDeleting(true);
    const answer = await deleteOnce(client, { send: request, isGone: () => isGone(id), refetchQueries }).finally(() =>
      setIsDeleting(false),
    );
    return !answer || !!answer.data?.deleteInstantWorkout;
  }

  return { deleteOneOff, isDeleting };
}
