import { act, fireEvent, screen } from '@testing-library/react';

import {
  CommunityPostWithReactionsFragmentDoc,
  CreateCommentDocument,
  GetCommunityCommentWithReactionsAndRepliesDocument,
  type GetCommunityCommentWithReactionsAndRepliesQuery,
  GetCommunityPostWithCommentsDocument,
  type GetCommunityPostWithCommentsQuery,
} from '@/api';
import { answerTo } from '@/api/testing/answers';
import { files } from '@/platform/files';
import { photos } from '@/platform/photos';
import { FeatureFlag } from '@/services/flags';
import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_COMMUNITY_COMMENT, ROUTE_COMMUNITY_POST } from '@/services/routes';
import { openRoutes, press, renderScreen, server, settle, toast } from '@/testing';

import { ask, tell } from '../../../e2e/support/world.ts';
import { CommunityCommentsScreen } from '../comments/CommunityCommentsScreen';
import { CommunityPostScreen } from './CommunityPostScreen';

const mockIndicator = jest.fn();
jest.mock('@/ui/AppRefreshControl', () => {
  const { AppRefreshControl } = jest.requireActual('@/ui/AppRefreshControl');
  return {
    AppRefreshControl: (props: { refreshing: boolean }) => {
      mockIndicator(props.refreshing);
      return <AppRefreshControl {...props} />;
    },
  };
});

const open = (postId = 'gone') =>
  renderScreen(ROUTE_COMMUNITY_POST, CommunityPostScreen, { as: 'ana', params: { postId } });

test('a post that is gone leads back to the feed', async () => {
  await open();
  screen.getByText('Post not found');
  screen.getByText(/does not exist or has been removed/);
  await press('Go to feed');
  expect(openRoutes().at(-1)?.name).toBe('CommunityFeed');
});

test('a comment that is gone leads back to the feed too, and offers no refresh', async () => {
  server.on('GetCommunityCommentWithReactionsAndReplies', { data: { getCommunityCommentById: null } });
  await renderScreen(ROUTE_COMMUNITY_COMMENT, CommunityCommentsScreen, { params: { commentId: 'gone' } });
  screen.getByText('Comment not found');
  expect(screen.queryByRole('button', { name: 'Refresh' })).toBeNull();
  await press('Go to feed');
  expect(openRoutes().at(-1)?.name).toBe('CommunityFeed');
});

test('a post whose writer has deleted their account can be read and answered', async () => {
  const answer = answerTo(GetCommunityPostWithCommentsDocument) as GetCommunityPostWithCommentsQuery;
  const post = { ...answer.getCommunityPostById!, title: 'Hills', author: null };
  server.on('GetCommunityPostWithComments', { data: { getCommunityPostById: post } });
  await open(post.id!);
  screen.getByText('Hills');
  screen.getByPlaceholderText('Post your comment');
});

test('without the network it says that it needs one', async () => {
  server.on('GetCommunityPostWithComments', () => Promise.reject(new TypeError('Failed to fetch')));
  await open();
  screen.getByText('You must connect to the internet to access this post');
  expect(toast()).toBe('Failed to load post');
});

test('a link to another post takes nothing along that was written for the first', async () => {
  const answer = answerTo(GetCommunityPostWithCommentsDocument) as GetCommunityPostWithCommentsQuery;
  server.on('GetCommunityPostWithComments', ({ variables }) => ({
    data: { getCommunityPostById: { ...answer.getCommunityPostById!, id: String(variables.postId) } },
  }));
  await open('first');
  const field = () => screen.getByPlaceholderText<HTMLTextAreaElement>('Post your comment');
  fireEvent.change(field(), { target: { value: 'Only for the first' } });
  act(() => navigateTo(navigationRef, ROUTE_COMMUNITY_POST, { postId: 'second' }));
  await settle();
  expect(openRoutes()).toEqual([expect.objectContaining({ params: { postId: 'second' } })]);
  expect(field().value).toBe('');
});

test('a comment that fails once its writer has left waits for them under the post', async () => {
  const answer = answerTo(GetCommunityPostWithCommentsDocument) as GetCommunityPostWithCommentsQuery;
  server.on('GetCommunityPostWithComments', ({ variables }) => ({
    data: { getCommunityPostById: { ...answer.getCommunityPostById!, id: String(variables.postId) } },
  }));
  let fail = () => {};
  server.on('CreateComment', () => new Promise((_, reject) => (fail = () => reject(new TypeError('Failed to fetch')))));
  await open('first');
  const go = async (postId: string) => {
    act(() => navigateTo(navigationRef, ROUTE_COMMUNITY_POST, { postId }));
    await settle();
  };
  const field = () => screen.getByPlaceholderText<HTMLTextAreaElement>('Post your comment');
  fireEvent.change(field(), { target: { value: 'Well run' } });
  await press('Comment');
  expect(field().value).toBe('');
  await go('second');
  fail();
  await settle();
  expect([toast(), field().value]).toEqual(['Failed to create comment', '']);
  for (const value of ['Well run', 'Well run, Ana']) {
    await go('first');
    expect(field().value).toBe(value);
    // What is half typed waits there too.
    fireEvent.change(field(), { target: { value: 'Well run, Ana' } });
    await go('second');
    expect(field().value).toBe('');
  }

  await go('first');
  await press('Comment');
  await go('second');
  await go('first');
  fail();
  await settle();
  expect(field().value).toBe('Well run, Ana');
});

test('a comment that waits for its picture while its writer is away isn’t left in the field as well', async () => {
  const answer = answerTo(GetCommunityPostWithCommentsDocument) as GetCommunityPostWithCommentsQuery;
  server.on('GetCommunityPostWithComments', ({ variables }) => ({
    data: { getCommunityPostById: { ...answer.getCommunityPostById!, id: String(variables.postId) } },
  }));
  server.on('CreateComment', { data: answerTo(CreateCommentDocument) });
  let upload = (_: number) => {};
  jest.spyOn(files, 'upload').mockReturnValue(new Promise((resolve) => (upload = resolve)));
  jest.spyOn(photos, 'pick').mockResolvedValue([{ path: 'blob:hill', width: 300, height: 200, mime: 'image/jpeg' }]);
  await open('first');
  const field = () => screen.getByPlaceholderText<HTMLTextAreaElement>('Post your comment');
  fireEvent.change(field(), { target: { value: 'What a view' } });
  await press('Add pictures');
  await press(screen.getAllByRole('button', { name: 'Comment' })[0]!);
  for (const postId of ['second', 'first']) {
    act(() => navigateTo(navigationRef, ROUTE_COMMUNITY_POST, { postId }));
    await settle();
    upload(204);
    await settle();
  }
  expect(server.sent('CreateComment')).toMatchObject([{ input: { parentId: 'first', content: 'What a view' } }]);
  expect(field().value).toBe('');
});

test.each([
  ['Well run', ['Well run']],
  ['See you there', ['See you there', 'Well run']],
])('under a comment whose answer was lost, a runner who has come back to see it sends “%s”', async (next, expected) => {
  const app = await open();
  const world = app.world!;
  const { feed } = await ask<{ feed: { posts: { id: string }[] } }>(
    world,
    'ana',
    '{ feed: getCommunityFeed(pagination: { limit: 1 }, sorting: RECENT) { posts { id } } }',
  );
  const postId = feed.posts[0]!.id;
  const go = async (to: string) => {
    act(() => navigateTo(navigationRef, ROUTE_COMMUNITY_POST, { postId: to }));
    await settle();
  };
  await go(postId);
  await tell(world, 'faults', { operation: 'CreateComment', after: true, status: 504 });
  fireEvent.change(screen.getByPlaceholderText('Post your comment'), { target: { value: 'Well run' } });
  await press('Comment');
  await settle();
  expect(toast()).toBe('Failed to create comment');
  await go('gone');
  await go(postId);
  fireEvent.change(screen.getByPlaceholderText('Post your comment'), { target: { value: next } });
  await press('Comment');
  await settle();
  expect(toast()).toBeUndefined();
  const { post } = await ask<{ post: { comments: { comments: { content: string }[] } } }>(
    world,
    'ana',
    `{ post: getCommunityPostById(postId: "${postId}", commentsPagination: { limit: 50 }) {
      comments { comments { content } } } }`,
  );
  const own = post.comments.comments.filter(({ content }) => /^(Well run|See you there)$/.test(content));
  expect(own.map(({ content }) => content)).toEqual(expected);
  for (const words of expected) expect(screen.getAllByText(words)).toHaveLength(1);
});

test('a second picture in a comment keeps it from being sent, and says so', async () => {
  const answer = answerTo(GetCommunityPostWithCommentsDocument) as GetCommunityPostWithCommentsQuery;
  server.on('GetCommunityPostWithComments', { data: answer });
  jest.spyOn(files, 'upload').mockResolvedValue(204);
  const pick = jest.spyOn(photos, 'pick');
  await renderScreen(ROUTE_COMMUNITY_POST, CommunityPostScreen, {
    params: { postId: answer.getCommunityPostById!.id! },
    flags: { [FeatureFlag.COMMUNITY_ALLOW_MULTIPLE_PHOTOS]: true },
  });
  fireEvent.focus(screen.getByPlaceholderText('Post your comment'));
  for (const [name, told] of [
    ['hill', undefined],
    ['valley', 'Only one image can be added to a comment'],
  ]) {
    pick.mockResolvedValueOnce([{ path: `blob:${name}`, width: 300, height: 200, mime: 'image/jpeg' }]);
    await press(screen.getAllByRole('button', { name: 'Add pictures' }).at(-1)!);
    expect(toast()).toBe(told);
  }
});

test('comments further down come back after a refresh', async () => {
  const query = 'GetCommunityPostWithComments';
  const answer = answerTo(GetCommunityPostWithCommentsDocument) as GetCommunityPostWithCommentsQuery;
  const post = answer.getCommunityPostById!;
  const cursorIn = ({ commentsPagination }: Record<string, unknown>) =>
    (commentsPagination as { cursor?: string }).cursor;
  server.on(query, ({ variables }) => {
    const isFirst = !cursorIn(variables);
    const comments = post.comments!.comments!.map((comment) => ({ ...comment, id: isFirst ? 'new' : 'old' }));
    const page = { ...post.comments, comments, nextCursor: isFirst ? 'older' : null };
    return { data: { getCommunityPostById: { ...post, comments: page } } };
  });
  const { client } = await open(post.id!);
  await act(() => client.refetch([query]));
  await settle();
  expect(server.sent(query).map(cursorIn)).toEqual([undefined, 'older', undefined, 'older']);
});

test('a card in a list follows what its screen has heard, until the post is gone', async () => {
  const query = 'GetCommunityPostWithComments';
  const answer = answerTo(GetCommunityPostWithCommentsDocument) as GetCommunityPostWithCommentsQuery;
  const { comments: _, ...post } = answer.getCommunityPostById!;
  const reactions = (like: number) => ({ ...post.reactions!, like });
  server.on(query, { data: { getCommunityPostById: { ...answer.getCommunityPostById, reactions: reactions(2) } } });
  const { client } = await open(post.id!);
  const card = {
    fragment: CommunityPostWithReactionsFragmentDoc,
    fragmentName: 'CommunityPostWithReactions',
    id: `CommunityPostWithReactions:${post.id}`,
  };
  const likes = () => client.cache.readFragment(card)?.reactions?.like;
  const data = { ...post, __typename: 'CommunityPostWithReactions', reactions: reactions(1) } as const;
  act(() => void client.cache.writeFragment({ ...card, data }));
  expect(likes()).toBe(1);

  server.on(query, { data: { getCommunityPostById: { ...answer.getCommunityPostById, reactions: reactions(3) } } });
  await act(() => client.refetch([query]));
  expect(likes()).toBe(3);
  server.on(query, { data: { getCommunityPostById: null } });
  await act(() => client.refetch([query]));
  expect(likes()).toBeUndefined();
});

test('a comment that could not be loaded loads by a press', async () => {
  server.on('GetCommunityCommentWithReactionsAndReplies', { status: 500 });
  await renderScreen(ROUTE_COMMUNITY_COMMENT, CommunityCommentsScreen, { params: { commentId: 'comment' } });
  expect(toast()).toBe('Failed to load comment');
  server.on('GetCommunityCommentWithReactionsAndReplies', undefined);
  await press('Refresh');
  expect(screen.queryByRole('button', { name: 'Refresh' })).toBeNull();
  screen.getByPlaceholderText('Post your reply');
});

test('further replies come without the indicator of a refresh, which would move the list', async () => {
  const query = 'GetCommunityCommentWithReactionsAndReplies';
  const answer = answerTo(
    GetCommunityCommentWithReactionsAndRepliesDocument,
  ) as GetCommunityCommentWithReactionsAndRepliesQuery;
  const comment = answer.getCommunityCommentById!;
  const isFirst = ({ repliesPagination }: Record<string, unknown>) =>
    !(repliesPagination as { cursor?: string }).cursor;
  server.on(query, ({ variables }) => {
    const replies = { ...comment.replies, nextCursor: isFirst(variables) ? 'older' : null };
    return { data: { getCommunityCommentById: { ...comment, replies } } };
  });
  mockIndicator.mockClear();
  await renderScreen(ROUTE_COMMUNITY_COMMENT, CommunityCommentsScreen, { params: { commentId: comment.id! } });
  expect(server.sent(query).map(isFirst)).toEqual([true, false]);
  expect(mockIndicator).not.toHaveBeenCalledWith(true);
});
