import {
  type CommunityCommentFragment,
  type CommunityPostFragment,
  CreateCommentDocument,
  CreatePostDocument,
  GetCommunityCommentWithReactionsAndRepliesDocument,
  GetCommunityFeedDocument,
  type GetCommunityFeedQueryVariables,
  GetCommunityPostWithCommentsDocument,
} from '@/api';
import { AppCache } from '@/api/cache';
import { answerTo } from '@/api/testing/answers';

import { updateCommentsCache } from './updateCommentsCache';
import { updatePostsCache } from './updatePostsCache';

const newPost = answerTo(CreatePostDocument).createCommunityPost as CommunityPostFragment;
const newComment = {
  ...(answerTo(CreateCommentDocument).createCommunityComment as CommunityCommentFragment),
  id: 'new',
};

test('a new post stands on top of the main feed and of its own space, once, and of no other', () => {
  const cache = new AppCache();
  const feeds: [spaceId: string | undefined, sorting: GetCommunityFeedQueryVariables['sorting'], posts: number][] = [
    [undefined, 'POPULAR', 1],
    [undefined, 'RECENT', 1],
    [newPost.space!.id, 'TOP', 1],
    ['another space', 'TOP', 0],
  ];
  const query = (spaceId: string | undefined, sorting: GetCommunityFeedQueryVariables['sorting']) => ({
    query: GetCommunityFeedDocument,
    variables: { pagination: { limit: 20, offset: 0 }, spaceId, sorting },
  });
  for (const [spaceId, sorting] of feeds) {
    const getCommunityFeed = { __typename: 'CommunityFeed' as const, posts: [], errors: [], hasMore: false };
    cache.writeQuery({ ...query(spaceId, sorting), data: { getCommunityFeed } });
  }
  updatePostsCache({ cache, newPost });
  updatePostsCache({ cache, newPost });
  const counts = feeds.map(([spaceId, sorting]) => cache.readQuery(query(spaceId, sorting))!.getCommunityFeed!.posts);
  expect(counts.map((posts) => posts!.length)).toEqual(feeds.map(([, , posts]) => posts));
  expect(counts[0]![0]!.reactions).toMatchObject({ like: 0, comments: 0 });
});

test.each([
  [
    'POST',
    { query: GetCommunityPostWithCommentsDocument, variables: { postId: '1', commentsPagination: { limit: 20 } } },
  ],
  [
    'COMMENT',
    {
      query: GetCommunityCommentWithReactionsAndRepliesDocument,
      variables: { commentId: '1', repliesPagination: { limit: 20 } },
    },
  ],
] as const)(
  'an answer to a %s leads its answers and is counted; the next page stays the next',
  (contentType, parent) => {
    const cache = new AppCache();
    cache.writeQuery({ ...parent, data: answerTo(parent.query) } as never);
    const read = () => {
      const [content] = Object.values(cache.readQuery(parent as never) as object);
      const { comments, nextCursor } = content.comments ?? content.replies;
      return {
        id: content.id,
        ids: comments.map(({ id }: { id: string }) => id),
        nextCursor,
        count: content.reactions.comments,
      };
    };
    const before = read();
    updateCommentsCache({ cache, contentType, contentId: before.id, newComment });
    expect(read()).toEqual({ ...before, ids: ['new', ...before.ids], count: before.count + 1 });
  },
);
