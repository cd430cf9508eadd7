import type { ApolloCache } from '@apollo/client';

import { type CommunityCommentFragment, CommunityCommentWithReactionsFragmentDoc } from '@/api';
import { CommunityContentType } from '@/api/enums';

import { updateReactionsCache } from '../reactions/cache';
import { UNSEEN } from './newContent';

interface NewComment {
  cache: ApolloCache;
  /** What it answers. */
  contentType: CommunityContentType;
  contentId: string;
  newComment: CommunityCommentFragment;
}

/** Puts a new comment on top of those under its post, or a reply of those under its comment, and counts it there. */
export function updateCommentsCache({ cache, contentType, contentId, newComment }: NewComment): void {
  const comment: { __ref?: string } | undefined = cache.writeFragment({
    fragment: CommunityCommentWithReactionsFragmentDoc,
    fragmentName: 'CommunityCommentWithReactions',
    data: { ...newComment, ...UNSEEN, __typename: 'CommunityCommentWithReactions' },
  });
  if (!comment) return;
  const withComment = (page: { comments?: readonly { __ref?: string }[] } | null) =>
    page?.comments
      ? { ...page, comments: [comment, ...page.comments.filter(({ __ref }) => __ref !== comment.__ref)] }
      : page;
  const isPost = contentType === CommunityContentType.Post;
  const __typename = isPost ? 'CommunityPostWithReactionsAndComments' : 'CommunityCommentWithReactionsAndReplies';
  // Each of the two has only one of these fields.
  cache.modify({
    id: cache.identify({ __typename, id: contentId }),
    fields: { comments: (page) => withComment(page), replies: (page) => withComment(page) },
  });
  updateReactionsCache({ cache, contentType, contentId, reactionsKey: 'comments' });
}
