import type { ApolloCache } from '@apollo/client';

import { type ActivityType, editUnlinkedActivities, useGetAllUnlinkedActivitiesQuery } from '@/api';
import { FeatureFlag, useFeatureFlags } from '@/services/flags';
import { useOnForeground } from '@/services/hooks/useOnForeground';
import { logger } from '@/services/logger';

export const PAGE_SIZE = 8;

const logFailure = (error: unknown) => logger.info('Could not load the unlinked activities', error);

/** The activities of these types that belong to no workout, newest first and page by page. */
export function useUnlinkedActivities(activityTypes: ActivityType[]) {
  const filterDuplicates = useFeatureFlags().evaluate({ flag: FeatureFlag.MERGE_DUPLICATE_ACTIVITIES });
  const { data, loading, refetch, fetchMore } = useGetAllUnlinkedActivitiesQuery({
    variables: { limit: PAGE_SIZE, unlinked: true, activityType: activityTypes, includeAllPbs: true, filterDuplicates },
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    notifyOnNetworkStatusChange: true,
    // Or a refetch would drop the pages that the runner has scrolled to.
    refetchWritePolicy: 'merge',
  });
  const refresh = () => void refetch().catch(logFailure);
  // The runner may have been away to sync a watch.
  useOnForeground({ onForeground: refresh, waitTime: 0 });

  const nextToken = data?.getAllActivities?.nextToken;
  return {
    activities: data?.getAllActivities?.activities,
    loading,
    refresh,
    loadMore: () => {
      if (nextToken) fetchMore({ variables: { nextToken } }).catch(logFailure);
    },
  };
}

/** For a link's `update`: the activity leaves the list without a request. */
export function dropFromUnlinked(cache: ApolloCache, activityId: string): void {
  const linked = cache.identify({ __typename: 'Activity', id: activityId });
  editUnlinkedActivities(cache, (activities) => activities.filter(({ __ref }) => __ref !== linked));
}
