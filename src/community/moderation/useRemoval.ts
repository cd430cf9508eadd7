import { useNavigation } from '@react-navigation/native';

import { useRemoveContentMutation } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import type { CommunityContentType } from '@/api/enums';
import { logger } from '@/services/logger';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import { isGone } from '../content/gone';
import type { CommunityContent } from '../content/types';
import { editPostLists } from '../feed/feedCache';
import { removeCommentFromCache } from '../reactions/cache';
import { expectDone } from './expectDone';
import { useIsOwnScreen } from './useRejection';

/** Deletes the runner's own post or comment: it leaves every list, and the screen that is about it closes. */
export function useRemoval(content: CommunityContent, contentType: CommunityContentType) {
  const client = useAppClient();
  const navigation = useNavigation();
  const isOwnScreen = useIsOwnScreen(content);
  const [removeContent, { loading: isLoading }] = useRemoveContentMutation();

  const removeFromCache = () => {
    if ('parentId' in content) return removeCommentFromCache(client.cache, content);
    const without = <T extends { __ref: string }>(posts: readonly T[]) =>
      posts.filter(({ __ref }) => __ref !== `CommunityPostWithReactions:${content.id}`);
    editPostLists(client.cache, { feed: without, pinned: without });
  };

  const remove = (): Promise<void> =>
    removeContent({ variables: { contentId: content.id } })
      .then(({ data }) => expectDone(data?.removeContent))
      .catch(async (error: unknown) => {
        // Only the answer was lost, or the runner has deleted it elsewhere.
        if (!(await isGone(client, { contentId: content.id, contentType }))) throw error;
      })
      .then(() => {
        // The runner may have gone back already.
        if (isOwnScreen && navigation.isFocused()) navigation.goBack();
        removeFromCache();
      })
      .catch((error: unknown) => {
        logger.error('Error removing content', error);
        Toast.show({ type: 'error', text1: community.content.menu.deleteContent.error(contentType) });
      });
  return { remove, isLoading };
}
