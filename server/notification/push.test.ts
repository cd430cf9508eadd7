import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { ask, newWorld, post } = await startTestServer();

async function messages(world: TestWorld, token: string, after = '') {
  const stream = await (await fetch(`${world.address}/push/${token}?after=${after}`)).text();
  return [...stream.matchAll(/^id: (\d+)\ndata: (.*)$/gm)].map(([, id, data]) => ({ id: id!, ...JSON.parse(data!) }));
}

test('a phone is told what others do with its runner’s posts, each deed once', async () => {
  const world = await newWorld();
  await ask(world, 'miles', 'SaveDevicePushToken', { input: { iosToken: 'phone' } });
  const { spaces } = (await ask(world, 'miles', 'GetSubscribedSpaces', { pagination: { limit: 1, offset: 0 } }))
    .getSubscribedSpaces;
  const input = { spaceId: spaces[0].id, title: 'Fresh', content: '' };
  const { id } = (await ask(world, 'miles', 'CreatePost', { input })).createCommunityPost;

  const waiting = messages(world, 'phone');
  await ask(world, 'miles', 'CreateComment', { input: { parentId: id, content: 'My own' } });
  await post(`${world.address}/dev/act`, { account: 'coach', like: id });
  const [liked] = await waiting;
  assert.equal(liked.body, 'Coach liked your post');
  assert.ok(liked.link.endsWith(`community?post=${id}`));

  await post(`${world.address}/dev/act`, { account: 'coach', like: id, reply: { to: id, content: 'Well done' } });
  const later = await messages(world, 'phone', liked.id);
  assert.deepEqual(
    later.map(({ body }) => body),
    ['Coach commented on your post'],
  );

  const source = 'Preference Centre';
  await ask(world, 'miles', 'UpdateNotificationSettings', { input: { community: false, source } });
  await post(`${world.address}/dev/act`, { account: 'ana', like: id });
  assert.equal((await messages(world, 'phone')).length, 2);
});
