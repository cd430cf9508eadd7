import { useState } from 'react';

import { type RefetchList, useAppClient, useDeleteActivityMutation } from '@/api';
import { RecordType } from '@/api/enums';
import { isActivityGone } from '@/running/activity/explainFailure';
import { deleteOnce } from '@/running/saving/deleteOnce';
import { deleteUnsyncedWorkout } from '@/running/saving/unsyncedWorkouts';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';
import { AppButton } from '@/ui/AppButton';
import { useCloseFor } from '@/ui/AppModal/useCloseFor';

import { notify } from '../notify';
import { activitySummaryScreenTestIDs as testIDs } from '../testIDs';
import type { FullActivity } from './activityFacts';
import { reopenWorkout } from './reopenWorkout';

const refetchQueries: RefetchList = [
  'GetAllActivitiesByDate',
  'GetAllActivities',
  'GetWeekDetail',
  'GetDayDetail',
  'GetFullInstantWorkout',
  'GetWorkoutsSummaries',
  'GetPerformanceSummaries',
  'GetAchievementsAndMetrics',
  'GetAllPbs',
  'GetUserTrophies',
  'GetShoes',
];

interface DeleteQuestionProps {
  activity: FullActivity;
  isOpen: boolean;
  onClose: () => void;
  /** Reads the activity anew. */
  refresh: () => Promise<FullActivity | null | undefined>;
  /** True from the request on, and false again when it has failed. */
  onDeleting: (isDeleting: boolean) => void;
  onDeleted: () => void;
  /** The recording is still there. */
  onEntryDeleted: () => void;
}

const recordingsOf = ({ id, duplicateActivitiesInfo }: FullActivity) => [
  id,
  ...(duplicateActivitiesInfo ?? []).map((other) => other?.id),
];

export function DeleteQuestion(props: DeleteQuestionProps) {
  const { activity, isOpen, onClose, refresh, onDeleting, onDeleted, onEntryDeleted } = props;
  const { id, workoutId } = activity;
  const isRecorded = activity.recordType !== RecordType.Manual;
  const others = (isRecorded && activity.duplicateActivitiesInfo) || [];
  const entryId = others.find((other) => other?.recordType === RecordType.Manual)?.id;
  const client = useAppClient();
  const deleteAllDuplicates = useFeatureFlags().evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES });
  const closeFor = useCloseFor(onClose);
  const [isChecking, setIsChecking] = useState(false);
  const texts = strings.activitySummary;

  /** A list refetches its first page only, and would keep an older row. Until that has come, it changes nothing. */
  const forget = () => client.cache.evict({ id: client.cache.identify({ __typename: 'Activity', id }) });
  const [send, { loading }] = useDeleteActivityMutation({
    variables: { input: { id, deleteAllDuplicates } },
    refetchQueries,
    update: forget,
  });
  const [sendEntry, { loading: isEntryGoing }] = useDeleteActivityMutation({ refetchQueries });

  async function remove() {
    await deleteOnce(client, { send, isGone: () => isActivityGone(client, id), refetchQueries });
    // Its answer may have been lost.
    forget();
    // Kept because the answer to its upload was lost, it would be sent again.
    (deleteAllDuplicates ? recordingsOf(activity) : [id]).forEach((each) => each && deleteUnsyncedWorkout(each));
  }

  function fail(error: unknown) {
    logger.info('Failed to delete activity', error);
    notify(texts.deleteErrorMsg);
    onClose();
  }

  /** Another recording of the run may have arrived since, and would go unasked: the question then counts it too. */
  async function isAsAsked() {
    if (!deleteAllDuplicates) return true;
    setIsChecking(true);
    const found = await refresh().finally(() => setIsChecking(false));
    return !!found && recordingsOf(found).every((each) => recordingsOf(activity).includes(each));
  }

  const confirm = async () => {
    try {
      if (!(await isAsAsked())) return false;
      onDeleting(true);
      await remove();
      void reopenWorkout(client, workoutId);
      return true;
    } catch (error) {
      onDeleting(false);
      fail(error);
      return false;
    }
  };

  async function removeEntry(entry: string) {
    const send = () => sendEntry({ variables: { input: { id: entry, deleteAllDuplicates: false } } });
    try {
      await deleteOnce(client, { send, isGone: () => isActivityGone(client, entry), refetchQueries });
      closeFor(onEntryDeleted);
    } catch (error) {
      fail(error);
    }
  }

  const messageForAll = others.length > 0 ? texts.deleteAllMessage(others.length + 1) : texts.deleteMessage;

  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      title={texts.deleteTitle}
      message={entryId ? texts.deleteEntryMessage : messageForAll}
      confirmBtn={{
        text: entryId ? texts.deleteEverythingBtn : texts.deleteBtn,
        type: 'errorOutline',
        loading: loading || isChecking,
        disabled: isEntryGoing,
        onPress: confirm,
        next: onDeleted,
        trackingEvent: { name: 'Delete Activity Confirm Pressed' },
      }}
      secondaryBtn={{
        text: texts.deleteCancelBtn,
        disabled: loading || isChecking || isEntryGoing,
        trackingEvent: { name: 'Delete Activity Cancel Pressed' },
      }}
      testID={testIDs.deleteModal}
    >
      {entryId && (
        <AppButton
          type="errorOutline"
          loading={isEntryGoing}
          disabled={loading || isChecking}
          onPress={() => removeEntry(entryId)}
          trackingEvent={{ name: 'Delete Entry Confirm Pressed' }}
        >
          {texts.deleteEntryBtn}
        </AppButton>
      )}
    </AppAlertModalV2>
  );
}
