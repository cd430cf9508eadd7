import type { ApolloClient } from '@apollo/client';

import { GetCommunityCommentWithReactionsAndRepliesDocument, GetCommunityPostWithCommentsDocument } from '@/api';
import type { AppClient } from '@/api/client/AppClient';
import type { CommunityContentType } from '@/api/enums';
import { community } from '@/text/table/community';
import { Toast } from '@/ui/Toast';

import { updateCard } from '../reactions/cache';

interface Content {
  contentId: string;
  contentType: CommunityContentType;
}

/** Whether the server says that there is no such post or comment for this runner: then trying again can't help. */
export async function isGone(client: ApolloClient, { contentId, contentType }: Content): Promise<boolean> {
  const page = { limit: 1 };
  const options = { fetchPolicy: 'no-cache' } as const;
  try {
    if (contentType === 'POST') {
      const variables = { postId: contentId, commentsPagination: page };
      const { data } = await client.query({ query: GetCommunityPostWithCommentsDocument, variables, ...options });
      return data?.getCommunityPostById === null;
    }
    const query = GetCommunityCommentWithReactionsAndRepliesDocument;
    const variables = { commentId: contentId, repliesPagination: page };
    return (await client.query({ query, variables, ...options })).data?.getCommunityCommentById === null;
  } catch {
    return false;
  }
}

/** Says that something couldn't be done with a post or comment. One that is gone leaves the lists, and its screen tells. */
export async function tellOfFailure(client: AppClient, content: Content, text1: string): Promise<void> {
  if (!(await isGone(client, content))) return Toast.show({ type: 'error', text1 });
  Toast.show({ type: 'error', text1: community.errors.gone(content.contentType) });
  updateCard(client.cache, content.contentType, content.contentId, null);
  await client.refetch(['GetCommunityPostWithComments', 'GetCommunityCommentWithReactionsAndReplies']);
}
