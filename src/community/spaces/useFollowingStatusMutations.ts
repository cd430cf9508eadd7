import type { ApolloCache } from '@apollo/client';
import { useState } from 'react';

import {
  type CommunitySpaceFollowingStatusFragment,
  type HydratedCommunitySpaceFragment,
  type RefetchList,
  useFollowSpaceMutation,
  usePinSpaceMutation,
  useUnfollowSpaceMutation,
  useUnpinSpaceMutation,
} from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { logger } from '@/services/logger';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import { refetchFeeds } from '../feed/feedCache';

type Status = CommunitySpaceFollowingStatusFragment | null | undefined;

const LISTS = ['GetSubscribedSpaces', 'GetPinnedSpaces'] satisfies RefetchList;
const PINNED_LIST = ['GetPinnedSpaces'] satisfies RefetchList;

function useOpenState() {
  const [isOpen, setIsOpen] = useState(false);
  return { isOpen, onOpen: () => setIsOpen(true), onClose: () => setIsOpen(false) };
}

/** Shows the runner's new relation to a space wherever the space is shown, and counts them among its members. */
function storeStatus(cache: ApolloCache, id: string, status: Status) {
  if (!status) return;
  const isMember = ({ isFollowing }: NonNullable<Status>) => Number(isFollowing ?? false);
  cache.modify({
    id: cache.identify({ __typename: 'CommunitySpace', id }),
    fields: {
      followingStatus: () => status,
      membersCount(count: number | null, { readField }) {
        const before = readField<Status>('followingStatus');
        const joined = isMember(status) - (before ? isMember(before) : 0);
        return joined ? Math.max(0, (count ?? 0) + joined) : count;
      },
    },
  });
}

/** Joins, leaves, pins and unpins one space. Failures are reported here: no call rejects. */
export function useFollowingStatusMutations({ id }: Pick<HydratedCommunitySpaceFragment, 'id'>) {
  const menu = useOpenState();
  const confirmation = useOpenState();
  const [follow, following] = useFollowSpaceMutation();
  const [unfollow, unfollowing] = useUnfollowSpaceMutation();
  const [pin, pinning] = usePinSpaceMutation();
  const [unpin, unpinning] = useUnpinSpaceMutation();
  const variables = { spaceId: id };
  const client = useAppClient();
  /** The main feed has the posts of the runner's spaces. */
  const showInFeed = () => void refetchFeeds(client);

  const report = (action: string) => (error: unknown) => {
    logger.error(`useFollowingStatusMutations: Error ${action}`, error);
    Toast.show({ type: 'error', text1: community.errors.generic });
  };
  const reportPin = (action: string) => (error: unknown) => {
    menu.onClose();
    report(action)(error);
  };

  return {
    menu,
    followSpace: {
      ...stateOf(following),
      mutate: () =>
        follow({
          variables,
          refetchQueries: LISTS,
          update: (cache, { data }) => storeStatus(cache, id, data?.followSpace),
        })
          .then(showInFeed)
          .catch(report('following space')),
    },
    unfollowSpace: {
      ...confirmation,
      ...stateOf(unfollowing),
      mutate: () =>
        unfollow({
          variables,
          refetchQueries: LISTS,
          update: (cache, { data }) => storeStatus(cache, id, data?.unfollowSpace),
        })
          .then(showInFeed)
          .catch(report('unfollowing space'))
          .finally(confirmation.onClose),
    },
    pinSpace: {
      ...stateOf(pinning),
      mutate: () =>
        pin({
          variables,
          refetchQueries: PINNED_LIST,
          update: (cache, { data }) => storeStatus(cache, id, data?.pinSpace),
        }).catch(reportPin('pinning space')),
    },
    unpinSpace: {
      ...stateOf(unpinning),
      mutate: () =>
        unpin({
          variables,
          refetchQueries: PINNED_LIST,
          update: (cache, { data }) => storeStatus(cache, id, data?.unpinSpace),
        }).catch(reportPin('unpinning space')),
    },
  };
}

export type FollowingStatusMutations = ReturnType<typeof useFollowingStatusMutations>;

const stateOf = <State extends { loading: boolean; error?: unknown }>({ loading, error }: State) => ({
  loading,
  error,
});
