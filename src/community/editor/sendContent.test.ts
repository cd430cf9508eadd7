import { GetCommunityFeedDocument } from '@/api';
import { useAppClient } from '@/api/client/useAppClient';
import { renderHookInApp } from '@/testing';

import { ask, tell } from '../../../e2e/support/world.ts';
import { createPost, shareRun } from './sendContent';

interface Found {
  id: string;
  title: string;
  content: string;
}

/** Ana's client, and what the server holds of her. */
async function start() {
  const { result, ...app } = await renderHookInApp(useAppClient, { as: 'ana' });
  const world = app.world!;
  const posts = async () => {
    const { feed } = await ask<{ feed: { posts: Found[] } }>(
      world,
      'ana',
      '{ feed: getCommunityFeed(pagination: { limit: 9 }, sorting: RECENT) { posts { id title content } } }',
    );
    return feed.posts.filter(({ title }) => title.startsWith('Hills'));
  };
  const { spaces } = await ask<{ spaces: { spaces: { id: string }[] } }>(
    world,
    'ana',
    '{ spaces: getSubscribedSpaces(pagination: { limit: 1 }) { spaces { id } } }',
  );
  const loseAnswer = (operation: string) => tell(world, 'faults', { operation, after: true, status: 504 });
  return { client: result.current, posts, loseAnswer, spaceId: spaces.spaces[0]!.id };
}

test('a post whose answer was lost is found and leads its writer’s feed, or makes way for its mended words', async () => {
  const { client, posts, loseAnswer, spaceId } = await start();
  const popular = {
    query: GetCommunityFeedDocument,
    variables: { pagination: { limit: 20, offset: 0 }, sorting: 'POPULAR' as const },
  };
  await client.query(popular);
  const input = { spaceId, title: 'Hills', content: 'Four of them', imageKeys: [] };
  // One from last week, in the same words.
  await createPost(client, {}, input);
  const attempt = {};
  for (const title of ['Hills', 'Hills!']) {
    await loseAnswer('CreatePost');
    await expect(createPost(client, attempt, input)).rejects.toThrow();
    await createPost(client, attempt, { ...input, title });
  }
  const expected = ['Hills!', 'Hills', 'Hills'];
  expect((await posts()).map(({ title }) => title)).toEqual(expected);
  const shown = client.readQuery(popular)?.getCommunityFeed?.posts;
  expect(shown?.slice(0, 3).map(({ title }) => title)).toEqual(expected);
});

test('a shared run whose answer was lost is found, though its picture was sent anew', async () => {
  const { client, posts, loseAnswer } = await start();
  const input = { title: 'Hills', content: 'Four of them' };
  const attempt = {};
  await loseAnswer('ShareRunCommunityV3');
  await expect(shareRun(client, attempt, { ...input, imageKey: 'one' })).rejects.toThrow();
  await shareRun(client, attempt, { ...input, imageKey: 'two' });
  expect(await posts()).toHaveLength(1);
});
