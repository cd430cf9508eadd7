import {
  CommunityCommentWithReactionsFragmentDoc,
  CreateCommentDocument,
  type CreateCommunityCommentInput,
  type CreateCommunityPostInput,
  CreatePostDocument,
  GetCommunityCommentWithReactionsAndRepliesDocument,
  GetCommunityFeedDocument,
  GetCommunityPostWithCommentsDocument,
  GetCommunitySettingsDocument,
  RemoveContentDocument,
  type ShareRunCommunityInputV3,
  ShareRunCommunityV3Document,
} from '@/api';
import type { AppClient } from '@/api/client/AppClient';
import { CommunityContentType, CommunityFeedSorting } from '@/api/enums';
import { type Attempt, createOnce } from '@/running/saving/createOnce';

import { expectDone } from '../moderation/expectDone';
import { updateCard } from '../reactions/cache';
import { updateCommentsCache } from './updateCommentsCache';
import { updatePostsCache } from './updatePostsCache';

interface Content {
  id: string;
  author: { id: string } | null;
  content: string | null;
}

const isSameText = (one?: string | null, other?: string | null) => (one ?? '').trim() === (other ?? '').trim();

/** Those that the runner has written in these words. */
async function ownOf<T extends Content>(
  client: AppClient,
  all: readonly T[] | null | undefined,
  content?: string | null,
) {
  const runner = (await client.query({ query: GetCommunitySettingsDocument })).data?.userProfile?.id;
  return (all ?? []).filter((each) => each.author?.id === runner && isSameText(each.content, content));
}

/** Other words need a new post or comment: nobody can change one. */
async function remove(client: AppClient, contentType: CommunityContentType, contentId: string) {
  const { data } = await client.mutate({ mutation: RemoveContentDocument, variables: { contentId } });
  expectDone(data?.removeContent);
  updateCard(client.cache, contentType, contentId, null);
}

/** Whether the list under its post or comment has brought it. */
const isOnList = ({ cache }: AppClient, commentId: string) =>
  cache.readFragment({
    id: `CommunityCommentWithReactions:${commentId}`,
    fragment: CommunityCommentWithReactionsFragmentDoc,
    fragmentName: 'CommunityCommentWithReactions',
  }) !== null;

const isSame = (one: object, other: object) => JSON.stringify(one) === JSON.stringify(other);

/** The posts on top of a feed that the runner has written in these words; without a space, of all that they follow. */
async function listOwnPosts(
  client: AppClient,
  { spaceId, title, content }: Pick<CreateCommunityPostInput, 'title' | 'content'> & { spaceId?: string },
) {
  const { data } = await client.query({
    query: GetCommunityFeedDocument,
    variables: { pagination: { limit: 20, offset: 0 }, spaceId, sorting: CommunityFeedSorting.Recent },
    fetchPolicy: 'no-cache',
  });
  const own = await ownOf(client, data?.getCommunityFeed?.posts, content);
  return own.filter((post) => isSameText(post.title, title));
}

export function createPost(
  client: AppClient,
  attempt: Attempt<CreateCommunityPostInput>,
  input: CreateCommunityPostInput,
): Promise<{ id: string }> {
  let listed: Awaited<ReturnType<typeof listOwnPosts>> = [];
  return createOnce(attempt, input, {
    list: async (sent) => (listed = await listOwnPosts(client, sent)),
    async create() {
      const { data } = await client.mutate({ mutation: CreatePostDocument, variables: { input } });
      const newPost = data?.createCommunityPost;
      if (!newPost) throw new Error('The server has not taken the post');
      updatePostsCache({ cache: client.cache, newPost });
      return newPost;
    },
    async change(created, _, sent) {
      if (!isSame(sent, input)) return void (await remove(client, CommunityContentType.Post, created.id));
      // Its writer looks for it on top, also where the most popular posts stand there.
      const newPost = listed.find(({ id }) => id === created.id);
      if (newPost) updatePostsCache({ cache: client.cache, newPost });
      return created;
    },
  });
}

/** Posts a picture to the space for shared runs, which the runner follows from then on. */
export const shareRun = (
  client: AppClient,
  attempt: Attempt<ShareRunCommunityInputV3>,
  input: ShareRunCommunityInputV3,
): Promise<{ id: string }> =>
  createOnce(attempt, input, {
    list: ({ title, content }) => listOwnPosts(client, { title, content }),
    async create() {
      const { data } = await client.mutate({ mutation: ShareRunCommunityV3Document, variables: { input } });
      if (!data?.shareRunCommunityV3) throw new Error('No post url returned');
      return { id: data.shareRunCommunityV3 };
    },
    async change(created, { title, content }, sent) {
      // Each try uploads the same picture anew.
      if (sent.title === title && sent.content === content) return created;
      return void (await remove(client, CommunityContentType.Post, created.id));
    },
  });

/** Answers a post or comment. */
export const createComment = (
  client: AppClient,
  attempt: Attempt<CreateCommunityCommentInput>,
  contentType: CommunityContentType,
  input: CreateCommunityCommentInput,
): Promise<{ id: string }> =>
  createOnce(attempt, input, {
    async list({ parentId, content }) {
      // The first try needn't wait: the screen has just loaded them.
      const fetchPolicy = attempt.open ? 'no-cache' : 'cache-first';
      const page = { limit: 20 };
      if (contentType === CommunityContentType.Post) {
        const variables = { postId: parentId, commentsPagination: page };
        const { data } = await client.query({ query: GetCommunityPostWithCommentsDocument, variables, fetchPolicy });
        return ownOf(client, data?.getCommunityPostById?.comments?.comments, content);
      }
      const query = GetCommunityCommentWithReactionsAndRepliesDocument;
      const variables = { commentId: parentId, repliesPagination: page };
      const { data } = await client.query({ query, variables, fetchPolicy });
      return ownOf(client, data?.getCommunityCommentById?.replies?.comments, content);
    },
    async create() {
      const { data } = await client.mutate({ mutation: CreateCommentDocument, variables: { input } });
      const newComment = data?.createCommunityComment;
      if (!newComment) throw new Error('The server has not taken the comment');
      updateCommentsCache({ cache: client.cache, contentType, contentId: input.parentId, newComment });
      return newComment;
    },
    async change(created, _, sent) {
      if (!isSame(sent, input)) {
        // Whoever has seen it there knows that it got through, and has now written another.
        if (!isOnList(client, created.id)) await remove(client, CommunityContentType.Comment, created.id);
        return undefined;
      }
      void client.refetch(['GetCommunityPostWithComments', 'GetCommunityCommentWithReactionsAndReplies']);
      return created;
    },
  });
