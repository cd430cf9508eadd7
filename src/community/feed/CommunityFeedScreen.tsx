import { useEffect } from 'react';

import {
  useGetCommunityOnboardingStatusQuery,
  useGetSubscribedSpacesQuery,
  useOnboardUserToCommunityMutation,
} from '@/api';
import { logger } from '@/services/logger';
import { AppScreen } from '@/ui/AppScreen';
import { Center } from '@/ui/Center';
import { LoadFailed } from '@/ui/LoadedContent';
import { LoadingDots } from '@/ui/LoadingDots';

import { useCommunityFeedSorting } from '../CommunityFeedSortingProvider';
import { EmptyCommunityFeedScreen } from './EmptyCommunityFeedScreen';
import { FeedSpaceIcons } from './FeedSpaceIcons';
import { PostFeed } from './PostFeed';
import { useFeatureTour } from './useFeatureTour';

/** The Community tab: what is new in the runner's spaces. */
export function CommunityFeedScreen() {
  const sortingMethod = useCommunityFeedSorting(({ feedSortingMethod }) => feedSortingMethod);
  const tour = useFeatureTour();
  const status = useGetCommunityOnboardingStatusQuery();
  const subscribed = useGetSubscribedSpacesQuery({
    variables: { pagination: { limit: 1, offset: 0 } },
    // One space would stand in the cache for all that the runner follows.
    fetchPolicy: 'no-cache',
  });
  const [onboard, onboarding] = useOnboardUserToCommunityMutation({
    refetchQueries: ['GetCommunityOnboardingStatus', 'GetCommunityFeed', 'GetSubscribedSpaces'],
    awaitRefetchQueries: true,
  });

  // What was known stays when it can't be asked for again.
  const known = subscribed.data ?? subscribed.previousData;

  const isMissing = !!status.data && !status.error && !status.data.getCommunityOnboardingFlags?.onboarded;
  const shouldOnboard = isMissing && !onboarding.called;
  useEffect(() => {
    if (shouldOnboard) onboard().catch((error: unknown) => logger.error('Could not enter the community', error));
  }, [shouldOnboard, onboard]);

  const refresh = async () => {
    await status.refetch().catch(() => {});
    await tour.refetch().catch(() => {});
    await subscribed.refetch().catch(() => {});
    // Lets the runner be enrolled anew, if that is still to be done.
    onboarding.reset();
  };

  const content = () => {
    if (status.loading || (subscribed.loading && !known) || onboarding.loading || shouldOnboard) {
      return (
        <Center>
          <LoadingDots />
        </Center>
      );
    }
    if (status.error || !known || onboarding.error) return <LoadFailed onPressRefresh={refresh} />;
    if (!known.getSubscribedSpaces?.spaces?.length) return <EmptyCommunityFeedScreen />;
    return (
      <PostFeed
        sortingMethod={sortingMethod}
        shouldNavigateToPost
        shouldShowCreatePostButton
        shouldShowSpaceDetails
        shouldFetchOnFocus
        feedHasMultipleSpaces
        headerComponent={<FeedSpaceIcons />}
      />
    );
  };
  return (
    <AppScreen testID="community-feed-screen" isFocusAware>
      {content()}
    </AppScreen>
  );
}
