import type { ApolloCache } from '@apollo/client';

import {
  editUnlinkedActivities,
  UpdateActiveOrderDocument,
  useAppClient,
  useUnlinkActivityMutation,
  useUnlinkInstantWorkoutMutation,
} from '@/api';
import { explainFailure } from '@/running/activity/explainFailure';
import { logger } from '@/services/logger';
import { strings } from '@/text';

import { notify } from '../notify';
import type { FullActivity } from './activityFacts';
import { reopenWorkout } from './reopenWorkout';

/** Parts the activity from its workout, planned or one-off, and says how that went. */
export function useUnlink(activity: FullActivity): () => Promise<void> {
  const client = useAppClient();
  const variables = { input: { id: activity.id, workoutId: activity.workoutId ?? '' } };
  const [unlinkPlanned] = useUnlinkActivityMutation({
    variables,
    update: (cache, { data }) => data?.unlinkActivity && offerForLinking(cache, activity),
    refetchQueries: ['GetWeekDetail', 'GetFullActivity'],
  });
  const [unlinkInstant] = useUnlinkInstantWorkoutMutation({
    variables,
    refetchQueries: ['GetWeekDetail', 'GetFullInstantWorkout', 'GetFullActivity', 'GetAllUnlinkedActivities'],
  });
  const unlink: () => Promise<unknown> = activity.instantWorkoutMetadata ? unlinkInstant : unlinkPlanned;

  return async () => {
    try {
      await unlink();
    } catch (error) {
      logger.info('Failed to unlink activity ', error);
      return notify(await explainFailure(client, activity.id, error, strings.activitySummary.unlinkErrorMsg));
    }
    // The link is gone whatever becomes of this.
    client
      .query({ query: UpdateActiveOrderDocument, fetchPolicy: 'network-only' })
      .catch((error: unknown) => logger.info('Could not refresh', error));
    notify(strings.activitySummary.unlinkSuccessMsg);
    await reopenWorkout(client, activity.workoutId);
  };
}

function offerForLinking(cache: ApolloCache, { id, type }: FullActivity) {
  const __ref = cache.identify({ __typename: 'Activity', id })!;
  editUnlinkedActivities(cache, (listed, holds) => {
    const isMissing = (!type || holds(type)) && !listed.some((entry) => entry.__ref === __ref);
    return isMissing ? [...listed, { __ref }] : listed;
  });
}
