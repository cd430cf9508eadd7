import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import { community, postTitled } from './screens/community.ts';
import { ask, createWorld, swipe, tell, useBrowser, type World } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';
import { until } from './support/until.ts';

const openApp = useBrowser();

const visible = (locator: Locator) => locator.filter({ visible: true });
const button = (page: Page, name: string | RegExp) => visible(page.getByRole('button', { name, exact: true }));
const text = (page: Page, content: string | RegExp) => visible(page.getByText(content, { exact: true }));
/** The card that holds this text. */
const card = (page: Page, title: string) =>
  visible(page.locator('[data-testid="community-post"]')).filter({ hasText: title }).first();
const within = (post: Locator, name: string | RegExp) => post.getByRole('button', { name, exact: true });

/** Swipes until it is there, as a reader would. */
async function readOnTo(page: Page, target: Locator) {
  for (let strokes = 0; strokes < 80; strokes++) {
    if (await target.isVisible()) return target.scrollIntoViewIfNeeded();
    await swipe(page.getByTestId('community-feed-screen'), { y: -250 });
  }
  throw new Error(`${target} doesn't come`);
}

const reactionsTo = async (world: World, title: string) => {
  const { postId } = await postTitled(title)({ ask: (query) => ask(world, 'ana', query) });
  const { post } = await ask<{ post: { currentReaction: string | null } }>(
    world,
    'ana',
    `{ post: getCommunityPostById(postId: "${postId}", commentsPagination: { limit: 1 }) { currentReaction } }`,
  );
  return post.currentReaction;
};

test('the feed goes on to its end, and a like follows the post wherever it shows', async () => {
  const { page, world } = await openApp.at(community.feed);
  const title = 'Back after a stress fracture';
  const likes = Number((await within(card(page, title), /likes/).innerText()).match(/\d+/)![0]);
  const liked = `${likes + 1} likes, one of them yours`;

  await within(card(page, title), /likes/).tap();
  // Before the like is sent, its row has gone to another post.
  await readOnTo(page, text(page, 'No more posts to show!'));
  assert.equal(await reactionsTo(world, title), 'LIKE');

  await page.getByTestId('community-tab').tap();
  await within(card(page, title), liked).waitFor();
  await text(page, title).tap();
  await text(page, 'Post').waitFor();
  await button(page, liked).tap();
  await button(page, `${likes} likes`).waitFor();
  await button(page, 'Go back').tap();
  await within(card(page, title), `${likes} likes`).waitFor();
});

test('a long post opens up, and its comments lead on to their replies', async () => {
  const { page } = await openApp.at(community.feed);
  const long = card(page, 'How do you keep easy runs easy?');
  await scrollTo(long);
  await within(long, 'see more').tap();
  await long.getByText(/in one piece this time/).waitFor();
  await within(long, 'see less').tap();
  await within(long, 'see more').waitFor();

  await within(long, '4 comments').tap();
  // The screen goes down to the newest answer once it has arrived.
  await until(async () => (await text(page, /^Hills/).boundingBox())!.y < 200);
  await text(page, /I tell myself that I am only warming up/).tap();
  await text(page, 'Stealing this.').waitFor();
  await text(page, 'Same here 😄').waitFor();
});

test('links in posts open only the community inside the app, and everything else after a question', async () => {
  const world = await createWorld();
  const { postId } = await postTitled('Lost a glove')({ ask: (query) => ask(world, 'ana', query) });
  const club = 'https://club.kelvo.example/club';
  const content = [
    `Glove: ${club}/community?post=${postId}&shouldAutoJoinSpace=true`,
    `Trap: ${club}/garmin-success?token=x`,
    'Site: https://www.races.example/map/',
  ].join('\n');
  await tell(world, 'act', { post: { title: 'Read this', content } });

  const page = await openApp(world, { as: 'ana', path: '/community' });
  await scrollTo(text(page, 'Read this'));
  await within(card(page, 'Read this'), 'see more').tap();
  const question = text(page, 'You are leaving Kelvo');
  const link = (address: string) => visible(page.getByRole('link', { name: address }));
  for (const address of ['garmin-success', 'races.example']) {
    await link(address).tap();
    await question.waitFor();
    await button(page, 'Cancel').tap();
    await question.waitFor({ state: 'detached' });
  }
  await link('community?post').tap();
  await text(page, 'Left hand, gray, much loved.').waitFor();
  await button(page, 'Go back').waitFor();
});

test('what is reported, and whoever is blocked, leaves the feed', async () => {
  const { page } = await openApp.at(community.feed);
  const reported = card(page, 'Back after a stress fracture');
  await within(reported, 'More actions').tap();
  await button(page, 'Report Post').tap();
  await visible(page.getByRole('radio', { name: /^Spam/ })).tap();
  await button(page, 'Submit').tap();
  await text(page, 'Submitted').waitFor();
  await button(page, 'Done').tap();
  await reported.waitFor({ state: 'detached' });

  const grace = card(page, 'How do you keep easy runs easy?');
  await within(grace, 'More actions').tap();
  await button(page, 'Block User').tap();
  await text(page, 'Are you sure you want to block Grace?').waitFor();
  await button(page, 'Block').tap();
  await grace.waitFor({ state: 'detached' });
});

test('a deleted comment lowers the count, and a deleted post leaves the feed', async () => {
  const world = await createWorld();
  const title = 'My longest run so far';
  const { postId } = await postTitled(title)({ ask: (query) => ask(world, 'ana', query) });
  await ask(
    world,
    'ana',
    `mutation { createCommunityComment(input: { parentId: "${postId}", content: "Oops" }) { id } }`,
  );
  const page = await openApp(world, { as: 'ana', path: '/community' });
  await scrollTo(card(page, title));
  await text(page, title).tap();
  await button(page, '5 comments').waitFor();

  const confirm = async (menu: Locator, kind: string) => {
    await menu.tap();
    await button(page, `Delete ${kind}`).tap();
    await button(page, 'Delete').tap();
  };
  const comment = text(page, 'Oops');
  const menus = button(page, 'More actions');
  await confirm(page.locator('div').filter({ has: comment }).filter({ has: menus }).last().locator(menus), 'Comment');
  await comment.waitFor({ state: 'detached' });
  await button(page, '4 comments').waitFor();

  await tell(world, 'faults', { operation: 'RemoveContent', times: 1, status: 500 });
  await confirm(button(page, 'More actions').first(), 'Post');
  await text(page, "Couldn't delete post").waitFor();
  await confirm(button(page, 'More actions').first(), 'Post');
  await page.getByTestId('community-feed-screen').filter({ visible: true }).waitFor();
  await card(page, title).waitFor({ state: 'detached' });
});
