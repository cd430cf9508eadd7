import assert from 'node:assert/strict';
import { test } from 'node:test';

import { spaces } from './screens/spaces.ts';
import { ask, useBrowser, type World } from './support/page.ts';

const openApp = useBrowser();

interface Followed {
  name: string;
  followingStatus: { isPinned: boolean };
}

async function followed(world: World, name: string): Promise<Followed | undefined> {
  const { getSubscribedSpaces } = await ask<{ getSubscribedSpaces: { spaces: Followed[] } }>(
    world,
    'ana',
    '{ getSubscribedSpaces(pagination: { limit: 200 }) { spaces { name followingStatus { isPinned } } } }',
  );
  return getSubscribedSpaces.spaces.find((space) => space.name === name);
}

test('a space is found by its city, joined, pinned to the feed and left', async () => {
  const { page, world } = await openApp.at(spaces.explore);
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
  const name = 'Boulevard Marathon';
  assert.equal(await followed(world, name), undefined);

  await button('SEE MORE').tap();
  await page.getByTestId('space-search').fill('pári');
  await page.getByText(name, { exact: true }).filter({ visible: true }).first().tap();
  await button('Join').tap();
  await button('Post').waitFor();
  await button('Join').waitFor({ state: 'detached' });
  await button('Pin to Home').tap();
  await button('Unpin from Home').waitFor();
  assert.equal((await followed(world, name))?.followingStatus.isPinned, true);

  await button('Space actions').tap();
  await button('Leave Space').tap();
  await button('Leave').tap();
  await button('Join').waitFor();
  assert.equal(await followed(world, name), undefined);
});

test('after a look at a found space, the results stand where they stood', async () => {
  const { page } = await openApp.at(spaces.found);
  const last = 'Canal Ring Run Marathon';
  const field = page.getByTestId('space-search');
  const result = (name: string) => page.getByText(name, { exact: true }).filter({ visible: true });
  await field.tap();
  await result('Lakeshore Marathon').hover();
  await page.mouse.wheel(0, 2000);
  await result(last).waitFor();
  await page.mouse.wheel(0, 2000);
  await result(last).tap();
  await page.getByRole('button', { name: 'Join', exact: true }).waitFor();

  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).tap();
  await field.tap();
  // The list lets go of what it takes for out of sight a little later.
  await page.waitForTimeout(300);
  assert.ok(await result(last).isVisible());
});

test('a code leads into a private space, which the runner joins at once', async () => {
  const { page, world } = await openApp.at(spaces.explore);
  await page.getByText('Join Private Space').tap();
  const code = page.getByLabel('Code', { exact: true });
  await code.fill('NOBODY');
  await page.getByRole('button', { name: 'Find' }).tap();
  await page.getByText("We couldn't find a space with this code").waitFor();
  await code.fill('SUNRISE');
  await page.getByRole('button', { name: 'Find' }).tap();
  await page.getByRole('heading', { name: 'Early Birds' }).waitFor();
  await page.getByRole('button', { name: 'Post', exact: true }).waitFor();
  assert.ok(await followed(world, 'Early Birds'));

  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).tap();
  await page.getByText('Join Private Space').waitFor();
});
