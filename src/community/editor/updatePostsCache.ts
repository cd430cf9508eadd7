import type { ApolloCache } from '@apollo/client';

import { type CommunityPostFragment, CommunityPostWithReactionsFragmentDoc } from '@/api';

import { editPostLists } from '../feed/feedCache';
import { UNSEEN } from './newContent';

/** Puts a new post on top of the main feed and of its own space's, however they are sorted. */
export function updatePostsCache({ cache, newPost }: { cache: ApolloCache; newPost: CommunityPostFragment }): void {
  const post = cache.writeFragment({
    fragment: CommunityPostWithReactionsFragmentDoc,
    fragmentName: 'CommunityPostWithReactions',
    data: { ...newPost, ...UNSEEN, __typename: 'CommunityPostWithReactions' },
  });
  if (!post) return;
  editPostLists(cache, {
    feed: (posts, spaceId) =>
      // A refetch may have been faster than the answer.
      spaceId && spaceId !== newPost.space?.id ? posts : [post, ...posts.filter(({ __ref }) => __ref !== post.__ref)],
  });
}
