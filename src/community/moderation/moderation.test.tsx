import { act, fireEvent, screen } from '@testing-library/react';

import {
  type CommunityPostWithReactionsFragment,
  GetCommunityFeedDocument,
  GetPinnedPostsDocument,
  useGetCommunityFeedQuery,
  useGetPinnedPostsQuery,
} from '@/api';
import { navigateTo, navigationRef } from '@/services/navigation';
import { ROUTE_COMMUNITY_FEED, ROUTE_COMMUNITY_POST, ROUTE_COMMUNITY_SPACE } from '@/services/routes';
import { openRouteNames, press, renderScreen, server, settle, toast } from '@/testing';

import { ContentHeader } from '../content/ContentHeader';

const pagination = { limit: 100, offset: 0 };

/** The feed's newest post by this person, with its menu open. */
async function openMenu(
  author: string,
  { as = 'ana', isPinned = false, hasLeft = false, route = ROUTE_COMMUNITY_FEED as string } = {},
) {
  let post: CommunityPostWithReactionsFragment | undefined;
  function Header() {
    const main = useGetCommunityFeedQuery({ variables: { pagination, sorting: 'RECENT' } });
    post ??= main.data?.getCommunityFeed?.posts?.find((each) => each.author?.name === author);
    const spaceId = post?.space?.id ?? '';
    useGetCommunityFeedQuery({ variables: { pagination, spaceId, sorting: 'RECENT' }, skip: !post });
    useGetPinnedPostsQuery({ variables: { spaceId }, skip: !post });
    const content = post && { ...post, author: hasLeft ? null : post.author };
    return content && <ContentHeader content={content} contentType="POST" isPinned={isPinned} />;
  }
  const { client } = await renderScreen(route as typeof ROUTE_COMMUNITY_SPACE, Header, {
    as,
    params: { spaceId: 'any' },
  });
  await settle();
  await press('More actions');
  const spaceId = post!.space!.id;
  const ids = (posts: readonly { id: string }[] | null | undefined) => posts?.map(({ id }) => id) ?? [];
  const feedOf = (variables: object) =>
    ids(
      client.readQuery({
        query: GetCommunityFeedDocument,
        variables: { pagination, sorting: 'RECENT', ...variables },
      })?.getCommunityFeed?.posts,
    );
  return {
    id: post!.id,
    main: () => feedOf({}),
    own: () => feedOf({ spaceId }),
    pinned: () =>
      ids(client.readQuery({ query: GetPinnedPostsDocument, variables: { spaceId } })?.getCommunityPinnedPosts?.posts),
  };
}

const entries = () => screen.getAllByRole('button').map(({ textContent }) => textContent);

test.each([
  ['Grace', 'ana', ROUTE_COMMUNITY_SPACE, ['Share via', 'Report Grace', 'Report Post', 'Block User', 'Cancel']],
  ['Ana', 'ana', ROUTE_COMMUNITY_FEED, ['Share via', 'Delete Post', 'Cancel']],
  ['Coach', 'coach', ROUTE_COMMUNITY_SPACE, ['Share via', 'Pin Post', 'Delete Post', 'Cancel']],
])('the menu of a post by %s for %s on %s', async (author, as, route, expected) => {
  await openMenu(author, { as, route });
  expect(entries().slice(-expected.length)).toEqual(expected);
});

test('a menu that was opened again stays when what was pressed before is done', async () => {
  await openMenu('Grace', { as: 'coach', route: ROUTE_COMMUNITY_SPACE });
  let answer = (_: object) => {};
  server.on('PinPost', () => new Promise((resolve) => (answer = resolve)));
  await press('Pin Post');
  await press('Cancel');
  await press('More actions');
  await act(async () =>
    answer({ data: { pinCommunityPost: { __typename: 'PinCommunityPostSuccess', success: true } } }),
  );
  await settle();
  expect(entries()).toContain('Share via');
});

test('a pinned post leaves its own space’s feed for the top, and stays in the main feed', async () => {
  const { id, main, own, pinned } = await openMenu('Grace', { as: 'coach', route: ROUTE_COMMUNITY_SPACE });
  expect(own()).toContain(id);
  await press('Pin Post');
  expect(pinned()[0]).toBe(id);
  expect(own()).not.toContain(id);
  expect(main()).toContain(id);
});

test.each([
  [{ __typename: 'TooManyPinnedPostsError', message: '' }, 'You can only pin a maximum of 3 posts'],
  [{ __typename: 'PinCommunityPostSuccess', success: false }, 'Failed to pin post'],
])('%j pins nothing', async (pinCommunityPost, message) => {
  const { id, pinned } = await openMenu('Grace', { as: 'coach', route: ROUTE_COMMUNITY_SPACE });
  server.on('PinPost', { data: { pinCommunityPost } });
  await press('Pin Post');
  expect(toast()).toBe(message);
  expect(pinned()).not.toContain(id);
});

test.each([
  ['Ana', 'Delete Post', 'Delete', 'RemoveContent', { removeContent: false }, "Couldn't delete post"],
  ['Grace', 'Block User', 'Block', 'BlockUser', { blockUser: false }, "Couldn't block user"],
])('a refusal is a failure: %s, %s', async (author, entry, confirm, operation, data, message) => {
  const { id, main } = await openMenu(author);
  server.on(operation, { data });
  await press(entry);
  await press(confirm);
  expect(toast()).toBe(message);
  expect(main()).toContain(id);
});

test.each([
  ['Ana', ['Delete Post', 'Delete'], 'RemoveContent', undefined],
  ['Grace', ['Report Post', /^Spam/, 'Submit'], 'ReportContent', 'This post is no longer available'],
])('a post of %s that is gone leaves the feed: %j', async (author, presses, operation, message) => {
  const { id, main } = await openMenu(author);
  server.on(operation, { data: null, errors: [{ message: 'No such post' }] });
  server.on('GetCommunityPostWithComments', { data: { getCommunityPostById: null } });
  server.on('GetCommunityFeed', { data: { getCommunityFeed: { posts: [], errors: [], hasMore: false } } });
  for (const name of presses) {
    if (typeof name === 'string') await press(name);
    else fireEvent.click(screen.getByRole('radio', { name }));
  }
  await settle();
  expect(toast()).toBe(message);
  expect(main()).not.toContain(id);
  expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
});

test('whoever has gone on from a post while its writer is blocked stays there', async () => {
  const { id } = await openMenu('Grace', { route: ROUTE_COMMUNITY_POST });
  act(() => navigationRef.setParams({ postId: id }));
  let answer = (_: object) => {};
  server.on('BlockUser', () => new Promise((resolve) => (answer = resolve)));
  await press('Block User');
  await press('Block');
  act(() => navigateTo(navigationRef, ROUTE_COMMUNITY_SPACE, { spaceId: 'any' }));
  await act(async () => answer({ data: { blockUser: true } }));
  await settle();
  expect(openRouteNames()).toEqual([ROUTE_COMMUNITY_POST, ROUTE_COMMUNITY_SPACE]);
});

test('a post of a deleted account can be reported, and nobody is there to block', async () => {
  await openMenu('Grace', { hasLeft: true });
  expect(entries().slice(-3)).toEqual(['Share via', 'Report Post', 'Cancel']);
  await press('Report Post');
  fireEvent.click(screen.getByRole('radio', { name: /^Spam/ }));
  await press('Submit');
  await settle();
  expect(screen.getByText('Thanks for helping make Kelvo better for everyone')).toBeTruthy();
  expect(screen.queryByRole('button', { name: /^Block/ })).toBeNull();
});

test('a report needs a reason and takes 500 characters; a second one is refused', async () => {
  await openMenu('Grace');
  await press('Report Post');
  const submit = () => screen.getByRole('button', { name: 'Submit' });
  const isOff = () => submit().getAttribute('aria-disabled') === 'true';
  expect(isOff()).toBe(true);
  fireEvent.click(screen.getByRole('radio', { name: /^Spam/ }));
  fireEvent.change(screen.getByPlaceholderText('Tell us a bit about the report'), {
    target: { value: 'x'.repeat(501) },
  });
  screen.getByText('501 / 500');
  screen.getByText('Additional reasons has a max length of 500 characters');
  expect(isOff()).toBe(true);
  fireEvent.change(screen.getByPlaceholderText('Tell us a bit about the report'), { target: { value: '' } });

  server.on('ReportContent', {
    data: { reportContent: { __typename: 'UserHasAlreadyReportedContentError', message: '' } },
  });
  await press(submit());
  expect(toast()).toBe('You have already reported this content');
  server.on('ReportContent', undefined);
  await press(submit());
  expect(server.sent('ReportContent').at(-1)).toMatchObject({ input: { type: 'SPAM', additionalReason: '' } });
  screen.getByText('Thanks for helping make Kelvo better for everyone');
  await press('Block Grace');
  expect(screen.getByRole('button', { name: 'Blocked Grace' }).getAttribute('aria-disabled')).toBe('true');
});

test.each([
  ['Report Post', 'ReportContent', { reportContent: { __typename: 'ReportContentSuccess', success: true } }],
  ['Report Grace', 'BlockUser', { blockUser: true }],
])('%s: what the server does once the sheet is closed shows in the feed too', async (entry, operation, data) => {
  await openMenu('Grace');
  await press(entry);
  fireEvent.click(screen.getByRole('radio', { name: /^Spam/ }));
  let answer = (_: object) => {};
  server.on(operation, () => new Promise((resolve) => (answer = resolve)));
  await press('Submit');
  if (operation === 'BlockUser') await press('Block Grace');
  await press('Close');
  await settle();
  const lists = ['GetCommunityFeed', 'GetNotifications'];
  const asked = lists.map((list) => server.sent(list).length);
  await act(async () => answer({ data }));
  await settle();
  lists.forEach((list, i) => expect(server.sent(list).length).toBeGreaterThan(asked[i]!));
  await press('More actions');
  await press(entry);
  screen.getByRole('button', { name: 'Submit' });
});
