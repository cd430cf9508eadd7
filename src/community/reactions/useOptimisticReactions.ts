import { useSyncExternalStore } from 'react';

import type { CommunityPostWithReactionsFragment } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { CommunityReaction } from '@/api/enums';

import { isSendingLike, type LikedContent, onLikesChange, setLiked, wantedLike } from './likes';

export type Reactions = Pick<CommunityPostWithReactionsFragment, 'reactions' | 'currentReaction'>;

/** The reactions as the cache has them, and over them what the runner has just changed. */
export function useOptimisticReactions({
  currentReaction,
  reactions,
  contentId,
  contentType,
}: Reactions & LikedContent) {
  const client = useAppClient();
  const content = { contentId, contentType };
  const wanted = useSyncExternalStore(onLikesChange, () => wantedLike(content));
  const isLoading = useSyncExternalStore(onLikesChange, () => isSendingLike(content));

  const wasLiked = currentReaction === CommunityReaction.Like;
  const isLiked = wanted ?? wasLiked;
  const change = Number(isLiked) - Number(wasLiked);
  return {
    optimisticCurrentReaction: isLiked ? CommunityReaction.Like : wasLiked ? null : currentReaction,
    optimisticReactions: {
      like: Math.max(0, (reactions?.like ?? 0) + change),
      comments: reactions?.comments ?? 0,
    },
    reactToContent: () => setLiked(client, content, !isLiked),
    isLoading,
  };
}
