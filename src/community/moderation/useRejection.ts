import { useNavigation, useRoute } from '@react-navigation/native';

import { useAppClient } from '@/api/client/useAppClient';
import { ROUTE_COMMUNITY_COMMENT, ROUTE_COMMUNITY_POST } from '@/services/routes';

import type { CommunityContent } from '../content/types';
import { refetchFeeds } from '../feed/feedCache';

/** Whether this post or comment is what its screen is about. */
export function useIsOwnScreen({ id }: CommunityContent): boolean {
  const { name, params } = useRoute();
  const { postId, commentId } = (params ?? {}) as { postId?: string; commentId?: string };
  return (name === ROUTE_COMMUNITY_POST && postId === id) || (name === ROUTE_COMMUNITY_COMMENT && commentId === id);
}

/** What follows a report or a block: the server now hides things, so a screen about one closes and lists load again. */
export function useRejection(content: CommunityContent) {
  const client = useAppClient();
  const navigation = useNavigation();
  const isOwnScreen = useIsOwnScreen(content);
  return () => {
    // It would close whatever the runner has opened since.
    if (isOwnScreen && navigation.isFocused()) navigation.goBack();
    void refetchFeeds(client);
    void client
      .refetch([
        'GetPinnedPosts',
        'GetCommunityPostWithComments',
        'GetCommunityCommentWithReactionsAndReplies',
        'GetNotifications',
      ])
      .catch(() => {});
  };
}
