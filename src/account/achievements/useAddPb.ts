import { useState } from 'react';

import {
  GetAllPbsDocument,
  type RefetchList,
  type UpdatePbInput,
  useAppClient,
  useDeletePbMutation,
  useUpdatePbMutation,
} from '@/api';
import { type Attempt, createOnce } from '@/running/saving/createOnce';

import { filterAndSortPbs } from './personalBests';

const refetchQueries: RefetchList = ['GetAllPbs', 'GetAchievementsAndMetrics'];

/** Adds an entered best, once, however often its answer is lost. */
export function useAddPb() {
  const client = useAppClient();
  const [attempt] = useState<Attempt<UpdatePbInput>>({});
  const [updatePb] = useUpdatePbMutation({ refetchQueries });
  const [deletePb] = useDeletePbMutation({ refetchQueries });

  async function list({ pbKey, time }: UpdatePbInput) {
    const { data } = await client.query({ query: GetAllPbsDocument, fetchPolicy: 'no-cache' });
    return filterAndSortPbs(data?.getPbs, pbKey).filter((pb) => !pb.activityId && pb.time === time);
  }

  async function create(input: UpdatePbInput) {
    const { data } = await updatePb({ variables: { input } });
    if (!data?.updatePb) throw new Error('The server refused');
    return data.updatePb;
  }

  async function change(created: { id: string }, input: UpdatePbInput, sent: UpdatePbInput) {
    if (input.time === sent.time && input.createdOn === sent.createdOn) {
      void client.refetch(refetchQueries);
      return created;
    }
    await deletePb({ variables: { input: { id: created.id, type: sent.pbKey } } });
    return undefined;
  }

  return (input: UpdatePbInput) =>
    createOnce(attempt, input, { list, create, change }).catch((error: unknown) => {
      // If only the answer was lost, the list shows it: nobody enters it again after a step back.
      void client.refetch(refetchQueries);
      throw error;
    });
}
