import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { connections } from './screens/connections.ts';
import { consent } from './support/account.ts';
import { button } from './support/find.ts';
import { ask, useBrowser, type World } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';

const openApp = useBrowser();

const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });

async function isConnected(world: World, token: string) {
  const answer = await ask<{ userProfile: object }>(world, 'ana', `{ userProfile { ${token} { accessToken } } }`);
  return JSON.stringify(answer).includes('connected');
}

const open = { ...connections.none, world: { accounts: { ana: { connections: { strava: false, garmin: false } } } } };

test('a watch is connected on its maker’s page, and disconnected again', async () => {
  const { page, world } = await openApp.at(open);
  await (await scrollTo(toggle(page, 'Coros'))).tap();
  await consent(page, 'Sync to COROS', 'Allow');
  await page.getByText('COROS Pairing Successful').waitFor();
  await button(page, 'Lets Go!').tap();
  await page.getByText('COROS Pairing Successful').waitFor({ state: 'detached' });
  await page.getByRole('switch', { name: 'Coros', checked: true }).waitFor();
  assert.ok(await isConnected(world, 'corosToken'));

  await toggle(page, 'Coros').tap();
  await button(page, 'Not now').tap();
  await toggle(page, 'Coros').tap();
  const saved = page.waitForResponse((answer) => !!answer.request().postData()?.includes('UpdateToggleWatch'));
  await button(page, 'Switch off').tap();
  await page.getByRole('switch', { name: 'Coros', checked: false }).waitFor();
  await saved;
  assert.ok(!(await isConnected(world, 'corosToken')));
});

test('a refusal can be tried again, a closed page says nothing, and a connected watch is connected anew', async () => {
  const { page, world } = await openApp.at(connections.coros);
  await consent(page, 'Sync to COROS', 'Refuse');
  await page.getByText('Something went wrong, please try again').waitFor();
  await consent(page, 'Sync to COROS', 'Allow');
  await page.getByText('COROS Pairing Successful').waitFor();
  assert.ok(await isConnected(world, 'corosToken'));

  const again = await openApp.at({
    ...connections.coros,
    world: { accounts: { ana: { connections: { coros: true } } } },
    shows: { button: 'Resync to COROS' },
  });
  await consent(again.page, 'Resync to COROS', 'Allow');
  await again.page.getByText('COROS Pairing Successful').waitFor();
  assert.ok(await isConnected(again.world, 'corosToken'));
});

test('closing Fitbit’s page closes the setup without a word', async () => {
  const { page, world } = await openApp.at(open);
  await (await scrollTo(toggle(page, 'Fitbit'))).tap();
  await consent(page, 'Connect to Fitbit', 'Close');
  await button(page, 'Connect to Fitbit').waitFor({ state: 'detached' });
  assert.equal(await page.getByText('Something went wrong').count(), 0);
  assert.ok(!(await isConnected(world, 'fitbitToken')));
});

test('Strava needs all that it asks for, and then shows whose account it is', async () => {
  const { page } = await openApp.at(open);
  await toggle(page, 'Strava').tap();
  await consent(page, 'Connect to Strava', /^Allow only/);
  await page.getByText('Please select all permissions when authorizing Strava').waitFor();
  await button(page, 'Go back').last().tap();
  await consent(page, 'Connect to Strava', 'Allow');
  await page.getByText('Strava Pairing Successful').waitFor();
  await page.getByText(/^Strava account created on/).waitFor();
  await button(page, 'Lets Go!').tap();
  await page.getByRole('switch', { name: 'Strava', checked: true }).waitFor();
});

test('Garmin’s answer opens its own screen, and the setup is gone from beneath it', async () => {
  const { page, world } = await openApp.at(open);
  await (await scrollTo(toggle(page, 'Garmin'))).tap();
  await consent(page, 'Sync to Garmin', 'Allow');
  await page.getByText('Garmin Connect™ pairing successful').waitFor();
  await button(page, "Let's Go!").tap();
  await page.getByRole('switch', { name: 'Garmin', checked: true }).waitFor();
  assert.equal(await button(page, 'Sync to Garmin').count(), 0);
  assert.ok(await isConnected(world, 'garminToken'));
  const opened = await page.evaluate(() => JSON.stringify(window.device.calls.filter(({ call }) => call === 'open')));
  assert.ok(!opened.includes('access_token'), opened);
});
