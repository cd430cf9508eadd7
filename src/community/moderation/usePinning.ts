import { usePinPostMutation, useUnpinPostMutation } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { logger } from '@/services/logger';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import { tellOfFailure } from '../content/gone';
import type { CommunityContent } from '../content/types';
import { editPostLists, refetchFeeds } from '../feed/feedCache';
import { expectDone } from './expectDone';

const { pinError, unpinError, tooManyPinnedPostsError } = community.content.menu.pinPost;

/** Puts a post above its space's feed, or back into it. Other feeds show it where they did. */
export function usePinning({ id, space }: CommunityContent, isPinned: boolean) {
  const client = useAppClient();
  const [pinPost, { loading: isBeingPinned }] = usePinPostMutation();
  const [unpinPost, { loading: isBeingUnpinned }] = useUnpinPostMutation();
  const variables = { postId: id };
  const __ref = `CommunityPostWithReactions:${id}`;
  const without = <T extends { __ref: string }>(posts: readonly T[]) => posts.filter((post) => post.__ref !== __ref);
  const isItsSpace = (spaceId: string | undefined) => spaceId === space?.id;

  const pin = async (): Promise<void> => {
    const answer = (await pinPost({ variables })).data?.pinCommunityPost;
    if (answer?.__typename === 'TooManyPinnedPostsError') {
      return Toast.show({ type: 'error', text1: tooManyPinnedPostsError });
    }
    expectDone(answer?.success);
    editPostLists(client.cache, {
      feed: (posts, spaceId) => (isItsSpace(spaceId) ? without(posts) : posts),
      pinned: (posts, spaceId) => (isItsSpace(spaceId) ? [{ __ref }, ...without(posts)] : posts),
    });
  };

  const unpin = async () => {
    expectDone((await unpinPost({ variables })).data?.unpinCommunityPost);
    editPostLists(client.cache, { pinned: without });
    await refetchFeeds(client);
  };

  const toggle = () =>
    (isPinned ? unpin() : pin()).catch((error: unknown) => {
      logger.error('Error pinning or unpinning a post', error);
      return tellOfFailure(client, { contentId: id, contentType: 'POST' }, isPinned ? unpinError : pinError);
    });
  return { toggle, isLoading: isBeingPinned || isBeingUnpinned };
}
