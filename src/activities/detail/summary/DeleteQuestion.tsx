import { type RefetchList, useAppClient, useDeleteActivityMutation } from '@/api';
import { RecordType } from '@/api/enums';
import { isActivityGone } from '@/running/activity/explainFailure';
import { deleteOnce } from '@/running/saving/deleteOnce';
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
  /** True from the request on, and false again when it has failed. */
  onDeleting: (isDeleting: boolean) => void;
  onDeleted: () => void;
  /** The recording is still there. */
  onEntryDeleted: () => void;
}

export function DeleteQuestion(props: DeleteQuestionProps) {
  const { activity, isOpen, onClose, onDeleting, onDeleted, onEntryDeleted } = props;
  const { id, workoutId } = activity;
  const isRecorded = activity.recordType !== RecordType.Manual;
  const others = (isRecorded && activity.duplicateActivitiesInfo) || [];
  const entryId = others.find((other) => other?.recordType === RecordType.Manual)?.id;
  const client = useAppClient();
  const deleteAllDuplicates = useFeatureFlags().evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES });
  const closeFor = useCloseFor(onClose);
  const texts = strings.activitySummary;

  const [send, { loading }] = useDeleteActivityMutation({
    variables: { input: { id, deleteAllDuplicates } },
    refetchQueries,
  });
  const [sendEntry, { loading: isEntryGoing }] = useDeleteActivityMutation({ refetchQueries });

  async function remove() {
    await deleteOnce(client, { send, isGone: () => isActivityGone(client, id), refetchQueries });
    // A list refetches its first page only, and would keep an older row.
    client.cache.evict({ id: client.cache.identify({ __typename: 'Activity', id }) });
  }

  function fail(error: unknown) {
    logger.info('Failed to delete activity', error);
    notify(texts.deleteErrorMsg);
    onClose();
  }

  const confirm = async () => {
    onDeleting(true);
    try {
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
        loading,
        disabled: isEntryGoing,
        onPress: confirm,
        next: onDeleted,
        trackingEvent: { name: 'Delete Activity Confirm Pressed' },
      }}
      secondaryBtn={{
        text: texts.deleteCancelBtn,
        disabled: loading || isEntryGoing,
        onPress: onClose,
        trackingEvent: { name: 'Delete Activity Cancel Pressed' },
      }}
      testID={testIDs.deleteModal}
    >
      {entryId && (
        <AppButton
          type="errorOutline"
          loading={isEntryGoing}
          disabled={loading}
          onPress={() => removeEntry(entryId)}
          trackingEvent={{ name: 'Delete Entry Confirm Pressed' }}
        >
          {texts.deleteEntryBtn}
        </AppButton>
      )}
    </AppAlertModalV2>
  );
}
