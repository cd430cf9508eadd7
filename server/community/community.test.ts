import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();

interface Post {
  id: string;
  title: string;
  author: { id: string };
  space: { id: string };
}

const feed = async (world: TestWorld, name: string, variables: object = {}) =>
  (await ask(world, name, 'GetCommunityFeed', { pagination: { limit: 500 }, ...variables })).getCommunityFeed
    .posts as Post[];
const spacesOf = async (world: TestWorld, name: string) =>
  (await ask(world, name, 'GetSubscribedSpaces', { pagination: { limit: 100 } })).getSubscribedSpaces.spaces as {
    id: string;
  }[];

test('a post, its answers and reactions reach the feed, its page and its author', async () => {
  const world = await newWorld();
  const [space] = await spacesOf(world, 'miles');
  const input = { spaceId: space!.id, title: 'Fresh', content: 'Just now' };
  const { id } = (await ask(world, 'miles', 'CreatePost', { input })).createCommunityPost;
  assert.equal((await feed(world, 'ana', { sorting: 'RECENT' }))[0]!.id, id);

  await ask(world, 'ana', 'ReactToContent', { contentId: id, contentType: 'POST', reaction: 'WOW' });
  await ask(world, 'ana', 'CreateComment', { input: { parentId: id, content: 'Great' } });
  await post(`${world.address}/dev/act`, { account: 'coach', like: id });
  const page = (
    await ask(world, 'ana', 'GetCommunityPostWithComments', { postId: id, commentsPagination: { limit: 5 } })
  ).getCommunityPostById;
  assert.deepEqual(
    [page.reactions.wow, page.reactions.like, page.reactions.comments, page.currentReaction],
    [1, 1, 1, 'WOW'],
  );

  const notifications = async () =>
    (await ask(world, 'miles', 'GetNotifications', { input: { pagination: { limit: 20 } } })).getNotifications;
  const before = await notifications();
  assert.deepEqual(
    before.notifications.slice(0, 3).map(({ parentContent }: { parentContent: Post }) => parentContent.id),
    [id, id, id],
  );
  await ask(world, 'miles', 'MarkAllNotificationsAsSeenAndRead');
  const after = await notifications();
  assert.equal(after.unseenCount, 0);
  assert.ok(after.notifications.every(({ read }: { read: boolean }) => read));

  await ask(world, 'ana', 'ReactToContent', { contentId: id, contentType: 'POST' });
  await assert.rejects(ask(world, 'ana', 'RemoveContent', { contentId: id }), /Not Authorized/);
  await ask(world, 'miles', 'RemoveContent', { contentId: id });
  assert.ok((await feed(world, 'ana')).every((each) => each.id !== id));
});

test('a feed keeps its order from page to page', async () => {
  const world = await newWorld();
  const pages = async (offset: number) => feed(world, 'ana', { sorting: 'TOP', pagination: { limit: 10, offset } });
  const first = await pages(0);
  const last = (await feed(world, 'coach')).at(-1)!;
  for (const name of ['coach', 'miles', 'done'])
    await ask(world, name, 'CreateComment', { input: { parentId: last.id, content: 'Up' } });
  const second = await pages(10);
  assert.equal(new Set([...first, ...second].map(({ id }) => id)).size, 20);

  // The app puts the runner's own new post on top, and counts it.
  const spaceId = first[0]!.space.id;
  await ask(world, 'ana', 'CreatePost', { input: { spaceId, title: 'Mine' } });
  const ids = (posts: Post[]) => posts.map(({ id }) => id);
  assert.deepEqual(ids(await pages(11)), ids(second));
});

test('what a runner reports or blocks is gone for them, and a second report is refused', async () => {
  const world = await newWorld();
  const [reported, other] = (await feed(world, 'ana')).filter(({ author }) => author.id !== world.accounts.ana!.id);
  const report = async () =>
    (await ask(world, 'ana', 'ReportContent', { input: { contentId: reported!.id, type: 'SPAM' } })).reportContent
      .__typename;
  assert.equal(await report(), 'ReportContentSuccess');
  assert.equal(await report(), 'UserHasAlreadyReportedContentError');
  await ask(world, 'ana', 'BlockUser', { userId: other!.author.id });
  const left = await feed(world, 'ana');
  assert.ok(left.every(({ id, author }) => id !== reported!.id && author.id !== other!.author.id));
  assert.ok((await feed(world, 'miles')).some(({ id }) => id === reported!.id));
});

test('a block hides each from the other, with all that stands below; staff still see to their spaces', async () => {
  const world = await newWorld();
  const [space] = await spacesOf(world, 'miles');
  const write = async (name: string, parentId: string) =>
    (await ask(world, name, 'CreateComment', { input: { parentId, content: 'Hello' } })).createCommunityComment
      .id as string;
  const input = { spaceId: space!.id, title: 'Before the block' };
  const postId = (await ask(world, 'ana', 'CreatePost', { input })).createCommunityPost.id as string;
  const comment = await write('miles', postId);
  await ask(world, 'ana', 'ReactToContent', { contentId: comment, contentType: 'COMMENT', reaction: 'LIKE' });
  const below = await write('done', postId);
  await write('done', comment);
  const own = (await ask(world, 'miles', 'CreatePost', { input })).createCommunityPost.id as string;
  const answer = await write('ana', own);
  await ask(world, 'ana', 'BlockUser', { userId: world.accounts.miles!.id });
  await ask(world, 'ana', 'BlockUser', { userId: world.accounts.coach!.id });

  const pageOf = async (name: string, id: string) =>
    (await ask(world, name, 'GetCommunityPostWithComments', { postId: id, commentsPagination: { limit: 9 } }))
      .getCommunityPostById;
  const commentOf = async (name: string, id: string) =>
    (
      await ask(world, name, 'GetCommunityCommentWithReactionsAndReplies', {
        commentId: id,
        repliesPagination: { limit: 9 },
      })
    ).getCommunityCommentById;
  const notified = async (name: string) =>
    JSON.stringify(await ask(world, name, 'GetNotifications', { input: { pagination: { limit: 99 } } }));

  assert.equal(await pageOf('miles', postId), null);
  assert.equal(await pageOf('ana', own), null);
  assert.ok((await feed(world, 'miles')).every(({ author }) => author.id !== world.accounts.ana!.id));
  for (const id of [comment, below, answer]) assert.equal(await commentOf('miles', id), null);
  assert.equal((await pageOf('miles', own)).reactions.comments, 0);
  assert.equal((await pageOf('ana', postId)).reactions.comments, 1);
  for (const id of [postId, below, answer]) {
    await assert.rejects(write('miles', id));
    await assert.rejects(
      ask(world, 'miles', 'ReactToContent', { contentId: id, contentType: 'POST', reaction: 'SAD' }),
    );
  }
  for (const id of [postId, comment, answer]) assert.ok(!(await notified('miles')).includes(id));
  assert.ok(await pageOf('done', postId));
  assert.equal((await pageOf('coach', postId)).id, postId);
});

test('badge holders pin up to three posts, nobody else any', async () => {
  const world = await newWorld();
  const all = await feed(world, 'coach');
  const sizeOf = ({ space: { id } }: Post) => all.filter((post) => post.space.id === id).length;
  const { space } = all.find((post) => sizeOf(post) > 3)!;
  const inSpace = await feed(world, 'coach', { spaceId: space.id });
  const pin = async (name: string, { id }: Post) =>
    (await ask(world, name, 'PinPost', { postId: id })).pinCommunityPost.__typename;
  const pinned = async () =>
    (await ask(world, 'ana', 'GetPinnedPosts', { spaceId: space.id })).getCommunityPinnedPosts.posts.length;
  const free = 3 - (await pinned());
  for (const each of inSpace.slice(-free)) assert.equal(await pin('coach', each), 'PinCommunityPostSuccess');
  assert.equal(await pin('coach', inSpace[0]!), 'TooManyPinnedPostsError');
  await assert.rejects(pin('ana', inSpace[0]!), /Not Authorized/);
  assert.equal(await pinned(), 3);
  // They stand above the space's feed, not in it once more.
  assert.equal((await feed(world, 'ana', { spaceId: space.id })).length, sizeOf({ space } as Post) - 3);
});

test('a private space opens with its code only', async () => {
  const world = await newWorld();
  const { id } = (await ask(world, 'coach', 'GetSpaceByCode', { code: 'sunrise' })).getSpaceByCode;
  assert.equal((await ask(world, 'ana', 'GetCommunitySpace', { spaceId: id })).getSpaceById, null);
  await assert.rejects(ask(world, 'ana', 'FollowSpace', { spaceId: id }));
  const { createCommunityPost } = await ask(world, 'coach', 'CreatePost', { input: { spaceId: id, title: 'At six' } });
  const parentId = createCommunityPost.id;
  const { createCommunityComment } = await ask(world, 'coach', 'CreateComment', {
    input: { parentId, content: 'Or 7' },
  });
  const commentId = createCommunityComment.id;
  const page = { commentId, repliesPagination: { limit: 5 } };
  const { getCommunityCommentById } = await ask(world, 'ana', 'GetCommunityCommentWithReactionsAndReplies', page);
  assert.equal(getCommunityCommentById, null);
  for (const content of [parentId, commentId])
    await assert.rejects(ask(world, 'ana', 'CreateComment', { input: { parentId: content, content: 'Me too' } }));
  assert.equal((await ask(world, 'ana', 'GetSpaceByCode', { code: 'wrong' })).getSpaceByCode, null);
  await ask(world, 'ana', 'GetSpaceByCode', { code: 'SUNRISE' });
  assert.equal((await ask(world, 'ana', 'FollowSpace', { spaceId: id })).followSpace.isFollowing, true);
  assert.ok((await spacesOf(world, 'ana')).some((space) => space.id === id));
});

test('the code of a private space can’t be guessed, not even with many tries in one request', async () => {
  const world = await newWorld();
  const tries = Array.from(
    { length: 50 },
    (_, i) => `try${i}: getSpaceByCode(code: "${i < 49 ? i : 'sunrise'}") { id }`,
  );
  const headers = { authorization: world.accounts.ana!.idToken };
  const { body } = await post(`${world.address}/graphql`, { query: `{ ${tries.join(' ')} }` }, headers);
  assert.equal(body.data.try49, null);
  await assert.rejects(ask(world, 'ana', 'GetSpaceByCode', { code: 'sunrise' }), /Too many wrong codes/);
  assert.ok((await ask(world, 'miles', 'GetSpaceByCode', { code: 'sunrise' })).getSpaceByCode);
});

test('a picture is taken with its signature and served under its key', async () => {
  const world = await newWorld();
  const [target] = (await ask(world, 'ana', 'GenerateCommunitySignedUploadUrl', { count: 1 }))
    .generateCommunitySignedUploadUrl;
  const send = async (change: Record<string, string> = {}, type = 'image/png') => {
    const form = new FormData();
    for (const { key, value } of target.fields as { key: string; value: string }[])
      form.append(key, change[key] ?? value);
    form.append('file', new Blob(['picture'], { type }) as never);
    return (await fetch(target.url, { method: 'POST', body: form })).status;
  };
  assert.equal(await send({ key: 'another' }), 403);
  assert.equal(await send({}, 'text/html'), 400);
  assert.equal(await send(), 204);
  const picture = await fetch(`${world.address}/pictures/${target.key}`);
  assert.deepEqual([picture.headers.get('content-type'), await picture.text()], ['image/png', 'picture']);
});
