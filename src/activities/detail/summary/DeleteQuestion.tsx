import { type RefetchList, useAppClient, useDeleteActivityMutation } from '@/api';
import { isActivityGone } from '@/running/activity/explainFailure';
import { deleteOnce } from '@/running/saving/deleteOnce';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { logger } from '@/services/logger';
import { strings } from '@/text';
import { AppAlertModalV2 } from '@/ui/AppAlertModalV2';

import { notify } from '../notify';
import { activitySummaryScreenTestIDs as testIDs } from '../testIDs';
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
  activityId: string;
  /** That it is linked to. */
  workoutId: string | null | undefined;
  /** Recordings of the same run that the activity stands for, and that go with it. */
  others: number;
  isOpen: boolean;
  onClose: () => void;
  /** True from the request on, and false again when it has failed. */
  onDeleting: (isDeleting: boolean) => void;
  onDeleted: () => void;
}

export function DeleteQuestion(props: DeleteQuestionProps) {
  const { activityId: id, workoutId, others, isOpen, onClose, onDeleting, onDeleted } = props;
  const client = useAppClient();
  const deleteAllDuplicates = useFeatureFlags().evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES });
  const texts = strings.activitySummary;

  const [send, { loading }] = useDeleteActivityMutation({
    variables: { input: { id, deleteAllDuplicates } },
    refetchQueries,
  });

  async function remove() {
    await deleteOnce(client, { send, isGone: () => isActivityGone(client, id), refetchQueries });
    // A list refetches its first page only, and would keep an older row.
    client.cache.evict({ id: client.cache.identify({ __typename: 'Activity', id }) });
  }

  const confirm = async () => {
    onDeleting(true);
    try {
      await remove();
      void reopenWorkout(client, workoutId);
      return true;
    } catch (error) {
      logger.info('Failed to delete activity', error);
      onDeleting(false);
      notify(texts.deleteErrorMsg);
      onClose();
      return false;
    }
  };

  return (
    <AppAlertModalV2
      isOpen={isOpen}
      onClose={onClose}
      title={texts.deleteTitle}
      message={others > 0 ? texts.deleteAllMessage(others + 1) : texts.deleteMessage}
      confirmBtn={{
        text: texts.deleteBtn,
        type: 'errorOutline',
        loading,
        onPress: confirm,
        next: onDeleted,
        trackingEvent: { name: 'Delete Activity Confirm Pressed' },
      }}
      secondaryBtn={{
        text: texts.deleteCancelBtn,
        disabled: loading,
        onPress: onClose,
        trackingEvent: { name: 'Delete Activity Cancel Pressed' },
      }}
      testID={testIDs.deleteModal}
    />
  );
}
