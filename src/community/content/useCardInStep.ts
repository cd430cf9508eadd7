import type { ErrorLike } from '@apollo/client';
import { useEffect } from 'react';

import type { CommunityPostWithReactionsFragment } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { CommunityContentType } from '@/api/enums';

import { updateCard } from '../reactions/cache';

interface Result {
  loading: boolean;
  error?: ErrorLike;
}

/** On the screen of a post or comment: the lists that the runner goes back to show what the server says of it here. */
export function useCardInStep(
  contentType: CommunityContentType,
  contentId: string,
  answer: Pick<CommunityPostWithReactionsFragment, 'reactions' | 'currentReaction'> | null | undefined,
  { loading, error }: Result,
): void {
  const client = useAppClient();
  // Until then it is what the cache knew, which may be older than the lists.
  const isFresh = !loading && !error;
  useEffect(() => {
    if (!isFresh || answer === undefined) return;
    updateCard(client.cache, contentType, contentId, answer);
    // The post still counts it.
    if (!answer && contentType === CommunityContentType.Comment) {
      void client.refetch(['GetCommunityPostWithComments']).catch(() => {});
    }
  }, [client, contentType, contentId, answer, isFresh]);
}
