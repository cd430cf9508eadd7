import {
  type CreateManualActivityInput,
  GetAllActivitiesByDateDocument,
  RecordType,
  type RefetchList,
  useAppClient,
  useCreateManualActivityMutation,
  useDeleteActivityMutation,
  useUpdateActivityMutation,
} from '@/api';
import { type Attempt, createOnce } from '@/running/saving/createOnce';
import { attempt as tryTo } from '@/services/guarded';
import { deleteFromMkkvStorage, getObjectFromMkkvStorage, setObjectToMkkvStorage } from '@/services/store';

type Input = CreateManualActivityInput;

const LAST_TRY = 'MANUAL_ACTIVITY_TRY';

const refetchQueries: RefetchList = [
  'GetWorkoutsSummaries',
  'GetPerformanceSummaries',
  'GetAllActivitiesByDate',
  'GetAllActivities',
  'GetAchievementsAndMetrics',
  'GetShoes',
  'GetFullInstantWorkout',
];

/** What can still be changed once the activity is there. */
const wordsOf = ({ name, description, privateNote, additionalRunInfo }: Input) => ({
  name,
  description,
  privateNote,
  shoe: additionalRunInfo?.shoeId ?? null,
});

const figuresOf = ({ type, startTime, duration, workoutId, strava, additionalRunInfo }: Input) =>
  JSON.stringify([type, startTime, duration, workoutId, strava, { ...additionalRunInfo, shoeId: undefined }]);

/**
 * Whether a form that was filled in anew tells of the run that an earlier one couldn't save. A planned one starts by
 * itself a little later then; but nobody runs the next while the first is still going on.
 */
const isSameActivity = (a: Input, b: Input) =>
  a.type === b.type &&
  a.duration === b.duration &&
  a.additionalRunInfo?.distance === b.additionalRunInfo?.distance &&
  Math.abs(a.startTime - b.startTime) < (a.duration ?? 0);

/**
 * Creates an entered activity and answers its id. The form's attempt knows of its earlier tries; after leaving the flow or
 * a restart of the app, the store does.
 */
export function useCreateEntry() {
  const client = useAppClient();
  const [createActivity] = useCreateManualActivityMutation({ refetchQueries });
  const [updateActivity] = useUpdateActivityMutation({ refetchQueries });
  const [deleteActivity] = useDeleteActivityMutation();

  async function list({ startTime, type }: Input) {
    const { data } = await client.query({
      query: GetAllActivitiesByDateDocument,
      variables: { startDate: startTime, endDate: startTime, filterDuplicates: false },
      fetchPolicy: 'no-cache',
    });
    const activities = data?.getAllActivitiesByDate?.activities ?? [];
    return activities.flatMap((each) => (each?.type === type && each.recordType === RecordType.Manual ? [each] : []));
  }

  async function change({ id }: { id: string }, input: Input, sent: Input) {
    if (figuresOf(sent) !== figuresOf(input)) {
      await deleteActivity({
        variables: { input: { id, deleteAllDuplicates: false } },
        update: (cache) => cache.evict({ id: cache.identify({ __typename: 'Activity', id }) }),
      });
      return undefined;
    }
    // All of them: an earlier change may have lost its answer too.
    await updateActivity({ variables: { input: { id, ...wordsOf(input) } } });
    return { id };
  }

  return async function createEntry(attempt: Attempt<Input>, input: Input): Promise<string> {
    const last = getObjectFromMkkvStorage(LAST_TRY);
    if (!attempt.open && last && isSameActivity(last.input, input)) attempt.open = last;

    async function create() {
      tryTo('Storing the try', () => attempt.open && setObjectToMkkvStorage(LAST_TRY, attempt.open));
      const { data } = await createActivity({ variables: { input } });
      if (!data?.createManualActivity) throw new Error('The server refused');
      return data.createManualActivity;
    }

    const { id } = await createOnce(attempt, input, { list, create, change });
    deleteFromMkkvStorage(LAST_TRY);
    return id;
  };
}
