import assert from 'node:assert/strict';
import { test } from 'node:test';

import { shoes } from './screens/shoes.ts';
import { buttonInFront } from './support/find.ts';
import { ask, tell, useBrowser } from './support/page.ts';
import { until } from './support/until.ts';
import type { World } from './support/world.ts';

const openApp = useBrowser();

interface Shoe {
  name: string;
  distance: number;
  targetDistance: number;
  active: boolean;
  retired: boolean;
}

const shoesOf = async (world: World, as: string) =>
  (await ask<{ getUserShoes: Shoe[] }>(world, as, '{ getUserShoes { name distance targetDistance active retired } }'))
    .getUserShoes;

test('a shoe that is edited ten times keeps its distance and its goal', async () => {
  const { page, world } = await openApp.at({
    ...shoes.list,
    world: { accounts: { social: { profile: { unitOfMeasurementV2: 'MILES' } } } },
  });
  const everyday = async () => (await shoesOf(world, 'social')).find(({ name }) => name.startsWith('Everyday'))!;
  const before = await everyday();
  for (let time = 1; time <= 10; time++) {
    await page.getByText(/^Everyday/).tap();
    await page.getByTestId('shoe-action-menu-btn').tap();
    await page.getByTestId('shoe-action-menu-edit').tap();
    await page.getByTestId('nickname-input').fill(`Everyday ${time}`);
    await page.getByTestId('save-btn').tap();
    await page.getByText(`Everyday ${time}`, { exact: true }).waitFor();
  }
  const { distance, targetDistance } = await everyday();
  assert.deepEqual([distance, targetDistance], [before.distance, before.targetDistance]);
});

test('the first shoe is added, becomes the active one, retires, comes back and is deleted', async () => {
  const { page, world } = await openApp.at(shoes.none);
  // The shoe's own page, which says the same, may still be on its way out.
  const shoe = page.getByTestId('shoe-card').getByText('76/434 mi');
  await page.getByTestId('no-shoes-add-shoe-btn').tap();
  await page.getByTestId('brand-input').fill('Swift');
  await page.getByTestId('current-distance-input').fill('76');
  await page.getByTestId('save-btn').tap();
  await shoe.tap();
  assert.deepEqual(await shoesOf(world, 'miles'), [
    { name: 'Swift', distance: 122_310, targetDistance: 698_455, active: true, retired: false },
  ]);

  const choose = async (action: 'retire' | 'delete', answer: string) => {
    await page.getByTestId('shoe-action-menu-btn').tap();
    await page.getByTestId(`shoe-action-menu-${action}`).tap();
    await page.getByRole('button', { name: answer, exact: true }).tap();
  };
  await choose('retire', 'Retire');
  await page.getByText('Retired', { exact: true }).waitFor();
  await shoe.tap();
  await page.getByRole('button', { name: 'Un-Retire' }).tap();
  await page.getByText('Retired', { exact: true }).waitFor({ state: 'detached' });
  await shoe.tap();
  await page.getByRole('button', { name: 'Set Active' }).tap();
  await page.getByText('Active', { exact: true }).waitFor();

  await shoe.tap();
  await choose('delete', 'Delete');
  await page.getByTestId('no-shoes-screen').waitFor();
  assert.deepEqual(await shoesOf(world, 'miles'), []);
});

test('a form that is saved while a message’s screen is in front has closed when the runner returns', async () => {
  const { page, world } = await openApp.at(shoes.none);
  await page.getByTestId('no-shoes-add-shoe-btn').tap();
  await page.getByTestId('brand-input').fill('Swift');
  await tell(world, 'faults', { operation: 'CreateShoe', delay: 1500 });
  await page.getByTestId('save-btn').tap();
  await page.evaluate(() => window.device.notifications.press({ link: 'com.mosswing.dev://connectedapps' }));
  await page.getByText('Calendar Sync').waitFor();
  await until(async () => (await shoesOf(world, 'miles')).length === 1);
  await page.waitForTimeout(500);

  await buttonInFront(page, 'Go back').tap();
  await page.getByTestId('shoe-card').waitFor();
});

test('a shoe stands as it was last named, however many answers were lost, and in the list after a step back', async () => {
  const { page, world } = await openApp.at(shoes.list);
  const namesOf = async () => (await shoesOf(world, 'social')).map(({ name }) => name);
  const before = await namesOf();
  const saveUnanswered = async (operation: string, name: string) => {
    await page.getByTestId('nickname-input').fill(name);
    await tell(world, 'faults', { operation, after: true, status: 504 });
    const answer = page.waitForResponse((response) => response.status() === 504);
    await page.getByTestId('save-btn').tap();
    await answer;
    await page.locator('[data-testid=save-btn]:not([aria-busy=true])').waitFor();
  };
  await page.getByTestId('add-shoe-btn').tap();
  await page.getByTestId('brand-input').fill('Swift');
  await saveUnanswered('CreateShoe', 'Race day');
  await saveUnanswered('UpdateShoe', 'Rainy day');
  await page.getByTestId('nickname-input').fill('Race day');
  await page.getByTestId('save-btn').tap();
  await page.getByText('Race day', { exact: true }).waitFor();
  assert.deepEqual(await namesOf(), [...before, 'Race day']);

  await page.getByTestId('add-shoe-btn').tap();
  await page.getByTestId('brand-input').fill('Swift');
  await saveUnanswered('CreateShoe', 'Trail');
  await page.getByRole('button', { name: 'Go back' }).filter({ visible: true }).tap();
  await page.getByRole('button', { name: 'Yes', exact: true }).tap();
  await page.getByText('Trail', { exact: true }).waitFor();
});
