import { act } from '@testing-library/react';

import { CommunityPostWithReactionsAndCommentsFragmentDoc, CommunityPostWithReactionsFragmentDoc } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { pass, renderHookInApp, server, settle, toast } from '@/testing';

import { removeCommentFromCache, updateReactionsCache } from './cache';
import { useOptimisticReactions } from './useOptimisticReactions';

const reactions = { like: 3, love: 0, laugh: 0, wow: 0, sad: 0, angry: 0, comments: 2 };
const given = {
  contentId: 'post',
  contentType: 'POST',
  currentReaction: null,
  reactions: { __typename: 'CommunityReactionsSummary', ...reactions },
} as const;

async function renderLike() {
  const { result } = await renderHookInApp(() => useOptimisticReactions(given));
  return {
    press: () => act(async () => result.current.reactToContent()),
    shown: () => [result.current.optimisticCurrentReaction, result.current.optimisticReactions.like],
  };
}

const sent = () => server.sent('ReactToContent').map(({ reaction }) => reaction);

test('a like shows at once, and a burst of taps is one request, or none if it changes nothing', async () => {
  const like = await renderLike();
  await like.press();
  expect(like.shown()).toEqual(['LIKE', 4]);
  await like.press();
  await like.press();
  await pass(250);
  expect(sent()).toEqual(['LIKE']);

  await like.press();
  await like.press();
  await pass(250);
  expect(sent()).toEqual(['LIKE']);
});

test('a tap while a like is on its way waits for the answer', async () => {
  const answers: (() => void)[] = [];
  server.on('ReactToContent', () => new Promise((resolve) => answers.push(() => resolve(undefined))));
  const like = await renderLike();
  await like.press();
  await pass(250);
  await like.press();
  await pass(1000);
  expect(like.shown()).toEqual([null, 3]);
  expect(sent()).toEqual(['LIKE']);
  answers[0]!();
  await settle();
  expect(sent()).toEqual(['LIKE', null]);
  answers[1]!();
  await pass(10);
});

test.each([
  ['a failed request', { status: 500 }],
  ['a refusal', { data: { reactToCommunityContent: false } }],
])('%s takes the like back and says so', async (_, answer) => {
  server.on('ReactToContent', answer);
  const like = await renderLike();
  await like.press();
  await pass(250);
  await pass(10);
  expect(toast()).toBe('Failed to react to post');
  expect(like.shown()).toEqual([null, 3]);
});

test('of a post that is gone it says that, since no further press can help', async () => {
  server.on('ReactToContent', { data: { reactToCommunityContent: null }, errors: [{ message: 'No post "post"' }] });
  server.on('GetCommunityPostWithComments', { data: { getCommunityPostById: null } });
  const like = await renderLike();
  await like.press();
  await pass(250);
  await pass(10);
  expect(toast()).toBe('This post is no longer available');
});

test('a change reaches each form in which the cache holds the post, once, and no other', async () => {
  const { result } = await renderHookInApp(useAppClient);
  const { cache } = result.current;
  const forms = [
    ['CommunityPostWithReactions', CommunityPostWithReactionsFragmentDoc],
    ['CommunityPostWithReactionsAndComments', CommunityPostWithReactionsAndCommentsFragmentDoc],
  ] as const;
  const comment = { __typename: 'CommunityCommentWithReactions', id: 'comment' };
  const comments = { __typename: 'CommunityCommentPage', comments: [comment], errors: null, nextCursor: null };
  for (const [__typename] of forms) {
    cache.restore({
      ...(cache.extract() as object),
      [`${__typename}:post`]: {
        ...{ __typename, id: 'post', currentReaction: null, reactions },
        comments: { ...comments, comments: [{ __ref: 'CommunityCommentWithReactions:comment' }] },
      },
    } as never);
  }
  const stored = () =>
    forms.map(([name]) => (cache.extract() as Record<string, Record<string, never>>)[`${name}:post`]!);

  const update = { cache, contentType: 'POST', contentId: 'post' } as const;
  updateReactionsCache({ ...update, reaction: 'LIKE' });
  // As after a refetch that had brought the like already.
  updateReactionsCache({ ...update, reaction: 'LIKE' });
  updateReactionsCache({ ...update, reactionsKey: 'comments' });
  expect(stored().map((post) => [post.currentReaction, post.reactions])).toEqual(
    forms.map(() => ['LIKE', { ...reactions, like: 4, comments: 3 }]),
  );
  removeCommentFromCache(cache, { id: 'comment', parentId: 'post', parentType: 'POST' });
  expect(stored().map((post) => post.reactions)).toEqual(forms.map(() => ({ ...reactions, like: 4 })));
  expect(stored()[1]!.comments).toMatchObject({ comments: [] });
  updateReactionsCache({ ...update, contentId: 'another', reaction: 'LIKE' });
  expect(Object.keys(cache.extract() as object).join()).not.toMatch('another');
});
