import {
  type AppClient,
  CreateManualActivityDocument,
  type CreateManualActivityInput,
  DeleteActivityDocument,
  RecordType,
  type RefetchList,
  UpdateActivityDocument,
} from '@/api';
import { attempt as tryTo } from '@/services/guarded';
import { deleteFromMkkvStorage, getObjectFromMkkvStorage, setObjectToMkkvStorage } from '@/services/store';

import { activitiesAt } from './activitiesAt';
import { type Attempt, createOnce } from './createOnce';

type Input = CreateManualActivityInput;

const LAST_TRY = 'MANUAL_ACTIVITY_TRY';

const SHOWN_ON: RefetchList = [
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

const isAbout = (a?: number | null, b?: number | null) => Math.abs((a ?? 0) - (b ?? 0)) < 1;

/**
 * Creates an entered activity and answers its id. The form's attempt knows of its earlier tries; after leaving the flow or
 * a restart of the app, the store does.
 */
export async function createEntry(client: AppClient, attempt: Attempt<Input>, input: Input): Promise<string> {
  const last = getObjectFromMkkvStorage(LAST_TRY);
  if (!attempt.open && last && isSameActivity(last.input, input)) attempt.open = last;

  const { id } = await createOnce(attempt, input, {
    async list({ startTime, type, duration, additionalRunInfo }) {
      const activities = await activitiesAt(client, startTime, type);
      return activities.filter(
        ({ recordType, summary }) =>
          recordType === RecordType.Manual &&
          isAbout(summary?.totalTime, duration) &&
          isAbout(summary?.distance, additionalRunInfo?.distance),
      );
    },
    isUnique: true,
    async create() {
      tryTo('Storing the try', () => attempt.open && setObjectToMkkvStorage(LAST_TRY, attempt.open));
      const mutation = CreateManualActivityDocument;
      const { data } = await client.mutate({ mutation, variables: { input } });
      if (!data?.createManualActivity) throw new Error('The server refused');
      return data.createManualActivity;
    },
    async change({ id }, _, sent) {
      if (figuresOf(sent) !== figuresOf(input)) {
        await client.mutate({
          mutation: DeleteActivityDocument,
          variables: { input: { id, deleteAllDuplicates: false } },
          update: (cache) => cache.evict({ id: cache.identify({ __typename: 'Activity', id }) }),
        });
        return undefined;
      }
      // All of them: an earlier change may have lost its answer too.
      const variables = { input: { id, ...wordsOf(input) } };
      await client.mutate({ mutation: UpdateActivityDocument, variables });
      return { id };
    },
    // Of a failure, only the answer may have been lost.
  }).finally(() => void client.refetch(SHOWN_ON));
  deleteFromMkkvStorage(LAST_TRY);
  return id;
}
