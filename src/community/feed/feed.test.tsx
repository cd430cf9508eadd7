import { act, screen } from '@testing-library/react';
import { useState } from 'react';

import { useAppClient } from '@/api/client/useAppClient';
import type { CommunityFeedSorting } from '@/api/enums';
import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';
import { navigationRef } from '@/services/navigation';
import { ROUTE_COMMUNITY_EXPLORE_SPACES, ROUTE_COMMUNITY_FEATURE_TOUR, ROUTE_COMMUNITY_FEED } from '@/services/routes';
import {
  openRouteNames,
  openRoutes,
  pass,
  press,
  renderHookInApp,
  renderScreen,
  server,
  settle,
  toast,
} from '@/testing';
import { ONE_MIN_MS } from '@/text/time';

import { CommunityFeedScreen } from './CommunityFeedScreen';
import { editPostLists, refetchFeeds } from './feedCache';
import { PostFeed } from './PostFeed';
import { useCommunityFeedViewedPosts } from './useCommunityFeedViewedPosts';
import { usePostFeed } from './usePostFeed';

const useFeed = () => ({ feed: usePostFeed({ sorting: 'RECENT', skip: false }), client: useAppClient() });

function useSortedFeed() {
  const [sorting, sort] = useState<CommunityFeedSorting>('RECENT');
  return { feed: usePostFeed({ sorting, skip: false }), sort };
}

async function openFeed() {
  const { result } = await renderHookInApp(useFeed, { as: 'ana' });
  const ids = () => result.current.feed.posts?.map(({ id }) => id) ?? [];
  const offsets = () =>
    server.sent('GetCommunityFeed').map(({ pagination }) => (pagination as { offset: number }).offset);
  return {
    result,
    ids,
    offsets,
    loadMore: async () => {
      act(() => result.current.feed.loadMore());
      await settle();
    },
  };
}

test('pages follow each other without gaps or repeats, also when a post has gone meanwhile', async () => {
  const { result, ids, offsets, loadMore } = await openFeed();
  expect(ids()).toHaveLength(20);
  await loadMore();
  expect(ids()).toHaveLength(40);
  expect(new Set(ids()).size).toBe(40);

  let release = () => {};
  server.on('GetCommunityFeed', async () => {
    await new Promise<void>((resolve) => (release = resolve));
    return undefined;
  });
  act(() => result.current.feed.loadMore());
  await settle();
  server.on('GetCommunityFeed', undefined);
  const gone = `CommunityPostWithReactions:${ids()[3]}`;
  act(() =>
    editPostLists(result.current.client.cache, { feed: (posts) => posts.filter(({ __ref }) => __ref !== gone) }),
  );
  release();
  await settle();
  await settle();
  expect(offsets()).toEqual([0, 20, 40, 39]);
  expect(new Set(ids()).size).toBe(ids().length);
});

test.each(['sorted anew', 'refreshed'])('a page that comes after the feed was %s is dropped', async (change) => {
  const { result } = await renderHookInApp(useSortedFeed, { as: 'ana' });
  let release = () => {};
  server.on('GetCommunityFeed', async () => {
    await new Promise<void>((resolve) => (release = resolve));
    return undefined;
  });
  act(() => result.current.feed.loadMore());
  await settle();
  server.on('GetCommunityFeed', undefined);
  if (change === 'refreshed') await act(() => result.current.feed.refresh());
  else act(() => result.current.sort('TOP'));
  await settle();
  release();
  await settle();
  act(() => result.current.sort('RECENT'));
  expect(result.current.feed.posts).toHaveLength(20);
  act(() => result.current.feed.loadMore());
  await settle();
  await settle();
  expect(result.current.feed.posts).toHaveLength(40);
});

test('a page that is asked for while the feed begins anew stays', async () => {
  const { result } = await renderHookInApp(useSortedFeed, { as: 'ana' });
  act(() => result.current.sort('TOP'));
  await settle();
  let release = () => {};
  server.on('GetCommunityFeed', async () => {
    server.on('GetCommunityFeed', undefined);
    await new Promise<void>((resolve) => (release = resolve));
    return undefined;
  });
  act(() => result.current.sort('RECENT'));
  act(() => result.current.feed.loadMore());
  await settle();
  release();
  await settle();
  await settle();
  expect(result.current.feed.posts).toHaveLength(40);
});

test('a page without posts ends the feed until it is refreshed', async () => {
  const { result, ids, offsets, loadMore } = await openFeed();
  server.on('GetCommunityFeed', { data: { getCommunityFeed: { posts: [], errors: [], hasMore: true } } });
  await loadMore();
  expect(result.current.feed.hasMore).toBe(false);
  await loadMore();
  expect(ids()).toHaveLength(20);
  expect(offsets()).toEqual([0, 20]);
  server.on('GetCommunityFeed', undefined);
  await act(() => result.current.feed.refresh());
  await settle();
  expect(server.sent('GetCommunityFeed').at(-1)).toMatchObject({ refreshFeed: true });
  expect(result.current.feed.hasMore).toBe(true);
});

test('a page that got lost with the signal comes with it', async () => {
  const { ids, loadMore } = await openFeed();
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  await loadMore();
  expect(ids()).toHaveLength(20);
  act(() => simulatedDevice.network.set({ state: 'online' }));
  await settle();
  await settle();
  expect(ids()).toHaveLength(40);
});

test('a feed that is asked for again keeps all that was read', async () => {
  const { result, ids, loadMore } = await openFeed();
  await loadMore();
  await act(() => refetchFeeds(result.current.client));
  expect(ids()).toHaveLength(40);
});

test('a feed that was left open asks again once its runner is back after days, as far as it was read', async () => {
  await renderScreen(ROUTE_COMMUNITY_FEED, () => <PostFeed />, { as: 'ana' });
  const asked = () => server.sent('GetCommunityFeed').length;
  const returnAfter = async (minutes: number) => {
    act(() => simulatedDevice.system.set({ appState: 'background' }));
    act(() => simulatedDevice.clock.set(clock.now() + minutes * ONE_MIN_MS));
    act(() => simulatedDevice.system.set({ appState: 'active' }));
    await settle();
  };
  await returnAfter(10);
  expect(asked()).toBe(1);

  server.on('GetCommunityFeed', { status: 500 });
  await returnAfter(3 * 24 * 60);
  expect(asked()).toBe(2);
  server.on('GetCommunityFeed', undefined);
  await returnAfter(1);
  await returnAfter(1);
  expect(asked()).toBe(3);
});

test('a failed refresh says so and keeps the posts', async () => {
  const { result, ids } = await openFeed();
  server.on('GetCommunityFeed', { status: 500 });
  await act(() => result.current.feed.refresh());
  expect(toast()).toBe('Failed to load posts');
  expect(ids()).toHaveLength(20);
});

test('a space whose answer names no pinned posts shows the others', async () => {
  server.on('GetPinnedPosts', { data: { getCommunityPinnedPosts: null } });
  const { result } = await openFeed();
  const spaceId = result.current.feed.posts![0]!.space!.id;
  await renderScreen(ROUTE_COMMUNITY_FEED, () => <PostFeed spaceId={spaceId} />, { as: 'ana' });
  await screen.findAllByRole('button', { name: /like/i });
});

test.each([{ status: 500 }, { data: { getCommunityFeed: null } }])(
  'a feed that came as %j loads by a press',
  async (answer) => {
    server.on('GetCommunityFeed', answer);
    await renderScreen(ROUTE_COMMUNITY_FEED, CommunityFeedScreen, { as: 'ana' });
    await press('Refresh');
    expect([screen.getAllByText('Failed to load posts').length, toast()]).toEqual([1, undefined]);
    server.on('GetCommunityFeed', undefined);
    await press('Refresh');
    await screen.findByText('Back after a stress fracture');
  },
);

test('what was looked at is reported when the app leaves, once', async () => {
  const { result } = await renderHookInApp(useCommunityFeedViewedPosts);
  ['a', 'b', 'a'].forEach((id) => result.current(id));
  const to = async (appState: 'background' | 'active') => {
    act(() => simulatedDevice.system.set({ appState }));
    await settle();
  };
  await to('background');
  await to('active');
  expect(server.sent('ProcessCommunityFeedViewedPosts')).toEqual([{ viewedPosts: ['a', 'b'] }]);
});

test.each([
  ['who joined before the cut-off sees the tour', 'classic', true],
  ['who has seen it doesn’t', 'ana', false],
])('%s', async (_, as, hasTour) => {
  simulatedDevice.clock.stop();
  await renderScreen(ROUTE_COMMUNITY_FEED, CommunityFeedScreen, { as });
  await pass(799);
  expect(openRouteNames()).toEqual([ROUTE_COMMUNITY_FEED]);
  await pass(1);
  expect(openRouteNames().includes(ROUTE_COMMUNITY_FEATURE_TOUR)).toBe(hasTour);
});

test('whoever closes the tour gets to the feed, also when the server hasn’t heard of it', async () => {
  simulatedDevice.clock.stop();
  await renderScreen(ROUTE_COMMUNITY_FEED, CommunityFeedScreen, { as: 'classic' });
  await pass(800);
  act(() => navigationRef.goBack());
  await pass(2000);
  expect(openRouteNames()).toEqual([ROUTE_COMMUNITY_FEED]);
});

test('the tour doesn’t pull back who has gone on meanwhile', async () => {
  simulatedDevice.clock.stop();
  await renderScreen(ROUTE_COMMUNITY_FEED, CommunityFeedScreen, { as: 'classic' });
  await press('Explore All');
  await pass(2000);
  expect(openRouteNames()).toEqual([ROUTE_COMMUNITY_FEED, ROUTE_COMMUNITY_EXPLORE_SPACES]);
});

test('who follows no space is led to them, also when the server names no list', async () => {
  server.on('GetSubscribedSpaces', { data: { getSubscribedSpaces: null } });
  await renderScreen(ROUTE_COMMUNITY_FEED, CommunityFeedScreen, { as: 'ana' });
  await press('Explore Spaces');
  expect(openRoutes()).toHaveLength(2);
});

test('a new runner is enrolled once, and after a failure by a press', async () => {
  server.on('OnboardUserToCommunity', { status: 500 });
  await renderScreen(ROUTE_COMMUNITY_FEED, CommunityFeedScreen, { as: 'tenk' });
  expect(server.sent('OnboardUserToCommunity')).toHaveLength(1);
  server.on('OnboardUserToCommunity', undefined);
  await press('Refresh');
  await screen.findByText('Join spaces and follow');
  expect(server.sent('OnboardUserToCommunity')).toHaveLength(2);
  await press('Explore Spaces');
  expect(openRoutes()).toHaveLength(2);
});
