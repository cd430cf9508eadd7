import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { community, postTitled } from './screens/community.ts';
import { posting } from './screens/posting.ts';
import { ask, tell, useBrowser, type World } from './support/page.ts';

const openApp = useBrowser();

interface Post {
  id: string;
  title: string;
  content: string;
  space: { name: string };
  images: { s3Key: string; variants: { ORIGINAL: string } }[];
}

async function newestPost(world: World): Promise<Post> {
  const { getCommunityFeed } = await ask<{ getCommunityFeed: { posts: Post[] } }>(
    world,
    'miles',
    `{ getCommunityFeed(pagination: { limit: 1 }, sorting: RECENT) {
      posts { id title content space { name } images { s3Key variants { ORIGINAL } } } } }`,
  );
  return getCommunityFeed.posts[0]!;
}

/** Picks pictures of the page itself, as many as there are names. */
async function pick(page: Page, ...names: string[]) {
  const buffer = await page.screenshot();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Add pictures' }).last().tap();
  await (await chooser).setFiles(names.map((name) => ({ name, mimeType: 'image/png', buffer })));
}

const SHEET_TOP = 64;
const pictures = (page: Page) => page.getByRole('button', { name: 'Remove picture' });

test('a post goes out with its uploaded pictures; one that storage refused is told and can be picked again', async () => {
  const { page, world } = await openApp.at({ ...posting.newPost, flags: { allow_multiple_photos: true } });
  await page.getByTestId('title-input').fill('  Two views  ');
  await page.getByPlaceholder('What are your thoughts?').fill('From the hill');

  await tell(world, 'faults', { path: 'pictures', status: 403, times: 1 });
  await pick(page, 'hill.png', 'valley.png');
  await page.getByText('Failed to upload provided image').waitFor();
  await pictures(page).waitFor();
  assert.equal(await pictures(page).count(), 1);
  await pick(page, 'again.png');
  await pictures(page).nth(1).waitFor();

  await page.getByTestId('submit-post-button').tap();
  await page.getByTestId('title-input').waitFor({ state: 'detached' });
  await page.getByText('Two views', { exact: true }).first().waitFor();
  const { title, content, space, images } = await newestPost(world);
  assert.deepEqual([title, content, space.name, images.length], ['Two views', 'From the hill', 'General', 2]);
  for (const { variants } of images) {
    const answer = await fetch(variants.ORIGINAL);
    assert.equal(answer.headers.get('content-type'), 'image/jpeg');
    assert.ok((await answer.arrayBuffer()).byteLength > 1000);
  }
});

test('what is written outlives a refusal, a swipe and a touch beside it', async () => {
  const { page, world } = await openApp.at(posting.newPost);
  const title = page.getByTestId('title-input');
  await title.fill('Not lost');
  await page.touchscreen.tap(180, 20);
  await page.keyboard.press('Escape');
  await tell(world, 'faults', { operation: 'CreatePost', error: 'No', times: 1 });
  await page.getByTestId('submit-post-button').tap();
  await page.getByText('Failed to create post').waitFor();
  assert.equal(await title.inputValue(), 'Not lost');
  await page.getByTestId('submit-post-button').tap();
  await title.waitFor({ state: 'detached' });
  assert.equal((await newestPost(world)).title, 'Not lost');
});

test('a comment shows at once and is counted; a lost one comes back into the field; a reply goes below its comment', async () => {
  const { page, world } = await openApp.at(posting.comment);
  const field = page.getByTestId('comment-field').filter({ visible: true });
  const send = page.getByTestId('submit-comment-button').filter({ visible: true });
  const text = await field.inputValue();

  await tell(world, 'faults', { operation: 'CreateComment', error: 'No', times: 1 });
  await send.tap();
  await page.getByText('Failed to create comment').waitFor();
  assert.equal(await field.inputValue(), text);

  await send.tap();
  const comment = page.getByText(text, { exact: true }).filter({ visible: true }).first();
  await comment.waitFor();
  await page.locator('[aria-live]', { hasText: 'Comment sent' }).waitFor({ state: 'attached' });
  assert.equal(await field.inputValue(), '');

  await comment.tap();
  await field.and(page.getByPlaceholder('Post your reply')).fill('Me too');
  await page.getByText('Replying to Ana').waitFor();
  await page.getByRole('button', { name: 'Write in the large editor' }).filter({ visible: true }).tap();
  await page.getByTestId('content-input').fill('Me too!');
  await page.getByTestId('submit-comment-button').last().tap();
  await page.getByText('Me too!', { exact: true }).filter({ visible: true }).first().waitFor();
});

test('a post goes to the space that its writer has chosen', async () => {
  const { page, world } = await openApp.at(posting.writtenPost, { motion: true });
  // The title took the focus while the sheet was rising, which makes browsers scroll.
  const { y } = (await page.getByRole('button', { name: 'Cancel' }).boundingBox())!;
  assert.ok(y > SHEET_TOP);
  await page.getByTestId('space-selector').tap();
  await page.getByTestId('space-option-item').filter({ hasText: 'Nutrition' }).tap();
  await page.getByTestId('space-selector').getByText('Nutrition').waitFor();
  await page.getByTestId('submit-post-button').tap();
  await page.getByTestId('title-input').waitFor({ state: 'detached' });
  assert.equal((await newestPost(world)).space.name, 'Nutrition');
});

test('a runner without spaces joins one from the editor, and comes back to what they wrote', async () => {
  const { page } = await openApp.at(posting.sharedWithoutSpaces);
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  await page.keyboard.press('Escape');
  await page.getByTestId('title-input').fill('My first ten');
  await page.getByTestId('space-selector').tap();
  await button('Explore Spaces').tap();
  await page.getByText('Nutrition', { exact: true }).filter({ visible: true }).first().tap();
  await button('Join').tap();
  await button('Join').waitFor({ state: 'detached' });
  await button('Go back').tap();
  await button('Go back').tap();
  await page.getByTestId('space-selector').tap();
  await page.getByTestId('space-option-item').filter({ hasText: 'Nutrition' }).tap();
  await page.getByTestId('space-selector').getByText('Nutrition').waitFor();
  assert.equal(await page.getByTestId('title-input').inputValue(), 'My first ten');
});

test('a slow answer to a post whose editor was closed leaves the next one open', async () => {
  const { page, world } = await openApp.at(posting.writtenPost);
  const title = page.getByTestId('title-input');
  const place = await title.boundingBox();
  await tell(world, 'faults', { operation: 'CreatePost', delay: 3000, times: 1 });
  const answer = page.waitForResponse((response) => !!response.request().postData()?.includes('CreatePost'));
  await page.getByTestId('submit-post-button').tap();
  await page.getByRole('button', { name: 'Cancel' }).tap();
  await title.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Post', exact: true }).tap();
  await title.fill('The next');
  assert.deepEqual(await title.boundingBox(), place);
  await answer;
  await page.getByText('Hill repeats in the rain').first().waitFor({ state: 'attached' });
  assert.equal(await title.inputValue(), 'The next');
});

test('a message about the post beneath throws nothing away that is being written, and opens it afterwards', async () => {
  const { page, world } = await openApp.at(community.post);
  const { postId } = await postTitled('How do you keep easy runs easy?')({ ask: (query) => ask(world, 'ana', query) });
  await page.getByRole('link').filter({ visible: true }).first().tap();
  await page.getByRole('button', { name: 'Post', exact: true }).filter({ visible: true }).tap();
  await page.getByTestId('title-input').fill('Not lost');
  const link = `https://club.kelvo.example/club/community?post=${postId}`;
  await page.evaluate((pressed) => window.device.notifications.press({ link: pressed }), link);
  await page.getByTestId('submit-post-button').tap();
  await page.getByTestId('comment-field').filter({ visible: true }).waitFor();
  assert.equal((await newestPost(world)).title, 'Not lost');
});
