import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';

import { CommunitySpaceFragmentDoc, useGetCommunitySpaceQuery } from '@/api';
import { logger } from '@/services/logger';
import type { ROUTE_COMMUNITY_SPACE, RouteParams } from '@/services/routes';
import { CommunityErrorType } from '@/text/constants/community';
import { community } from '@/text/table/community';
import { AppHeader } from '@/ui/AppHeader';
import { AppScreen } from '@/ui/AppScreen';
import { Toast } from '@/ui/Toast';

import { CommunityErrorScreenContent } from '../content/CommunityErrorScreenContent';
import { useFragmentFallback } from '../content/useFragmentFallback';
import { CommunitySpaceScreenContent } from './CommunitySpaceScreenContent';
import type { DisplayedSpace } from './DisplayedSpace';

const NO_ANSWER = 'Network request failed';

function tellOfFailure(error: { message: string }) {
  logger.error('Error fetching space', error.message);
  if (error.message === NO_ANSWER) Toast.show({ type: 'error', text1: community.errors.space });
}

/** One space: its posts, what it is about, and the way in. */
export function CommunitySpaceScreen({
  route: { params },
}: NativeStackScreenProps<RouteParams, typeof ROUTE_COMMUNITY_SPACE>) {
  const { spaceId } = params;
  const { data, loading, error } = useGetCommunitySpaceQuery({
    variables: { spaceId },
    fetchPolicy: 'cache-and-network',
    onError: tellOfFailure,
  });
  const answer = data?.getSpaceById;
  const known = useFragmentFallback({
    fragment: CommunitySpaceFragmentDoc,
    fragmentName: 'CommunitySpace',
    id: spaceId,
    data: answer,
  });
  // The cache doesn't know of every space whether the runner is in it: until the server has told, there is no button.
  const space = answer || (!loading && answer !== null) ? known : undefined;

  // A link may lead the open screen to another space, which begins anew.
  if (space) return <Space key={space.id} space={space} />;
  const isOffline = error?.message === NO_ANSWER;
  return (
    <AppScreen>
      <AppHeader headerLeft="back" />
      {!loading && (
        <CommunityErrorScreenContent
          type={isOffline ? CommunityErrorType.SpaceNetworkError : CommunityErrorType.SpaceNotFound}
        />
      )}
    </AppScreen>
  );
}

function Space({ space }: { space: DisplayedSpace }) {
  const [isPastHeader, setIsPastHeader] = useState(false);
  return (
    <AppScreen statusBarOverride={isPastHeader ? undefined : 'light-content'}>
      <CommunitySpaceScreenContent space={space} onScrollPastHeader={setIsPastHeader} />
    </AppScreen>
  );
}
