import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { ask, createWorld, relaunch, tell, useBrowser, type World } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';
import { until } from './support/until.ts';
import { clearFaults } from './support/world.ts';

const openApp = useBrowser();

async function writePost(world: World, as: string, title: string): Promise<string> {
  const { all } = await ask<{ all: { spaces: { id: string }[] } }>(
    world,
    as,
    '{ all: getSubscribedSpaces(pagination: { limit: 1, offset: 0 }) { spaces { id } } }',
  );
  const { post } = await ask<{ post: { id: string } }>(
    world,
    as,
    'mutation ($input: CreateCommunityPostInput!) { post: createCommunityPost(input: $input) { id } }',
    { input: { spaceId: all.spaces[0]!.id, title, content: '' } },
  );
  return post.id;
}

const setAppState = (page: Page, appState: 'active' | 'background') =>
  page.evaluate((state) => window.device.system.set({ appState: state }), appState);

test('another runner’s comment arrives as a push message and in the bell, and opens the post', async () => {
  const world = await createWorld();
  const id = await writePost(world, 'ana', 'My first hill');
  const page = await openApp(world, { as: 'ana' });
  await until(async () => {
    const { profile } = await ask<{ profile: { devicePushTokens: { iosToken: string | null } } }>(
      world,
      'ana',
      '{ profile: userProfile { devicePushTokens { iosToken } } }',
    );
    return !!profile.devicePushTokens.iosToken;
  });

  await setAppState(page, 'background');
  await tell(world, 'act', { account: 'coach', reply: { to: id, content: 'Well climbed' } });
  await until(() => page.evaluate(() => window.device.notifications.get().shown.length > 0));
  await setAppState(page, 'active');
  await page.evaluate(() => {
    const [message] = window.device.notifications.get().shown;
    window.device.notifications.press({ link: message!.link });
  });
  await page.getByText('Well climbed').visible().first().waitFor();

  await page.getByTestId('appTabBarSupportTab').tap();
  await page
    .getByRole('button', { name: /^Notifications, \d+ new/ })
    .visible()
    .first()
    .tap();
  await page.getByRole('button', { name: /Coach commented on your post.*My first hill/ }).tap();
  await page.getByText('Well climbed').visible().first().waitFor();
  await page.getByRole('button', { name: 'Back' }).visible().first().tap();
  await page.getByTestId('notification-feed-screen').waitFor();
  await page.getByRole('button', { name: 'Back' }).visible().first().tap();
  await page.getByRole('button', { name: 'Notifications', exact: true }).visible().first().waitFor();
});

test('the bell and the picture lead on from every tab that has them', async () => {
  const page = await openApp(await createWorld(), { as: 'ana' });
  const press = (name: string | RegExp) => page.getByRole('button', { name }).visible().first().tap();
  for (const tab of ['Train', 'Activities', 'Community', 'Support']) {
    await page.getByRole('tab', { name: tab }).tap();
    await press(/^Notifications/);
    await page.getByTestId('notification-feed-screen').waitFor();
    await press('Go back');
    await press(/^Account/);
    await page.getByRole('button', { name: 'Edit profile' }).visible().waitFor();
    await press('Go back');
  }
});

test('a list that failed to load is there after a refresh', async () => {
  const world = await createWorld();
  await tell(world, 'faults', { operation: 'GetNotifications', times: 99, status: 500 });
  const page = await openApp(world, { as: 'ana' });
  await page.getByTestId('appTabBarSupportTab').tap();
  const refusal = page.waitForResponse((answer) => !!answer.request().postData()?.includes('GetNotifications('));
  await page.getByRole('button', { name: 'Notifications' }).visible().first().tap();
  await refusal;
  const refresh = page.getByRole('button', { name: 'Refresh' });
  await refresh.tap({ trial: true });
  await clearFaults(world);
  await refresh.tap();
  await page
    .getByRole('button', { name: /liked your post/ })
    .first()
    .waitFor();
});

test('a switch stays as it was set, and waits for the system’s leave', async () => {
  const world = await createWorld();
  const page = await openApp(world, { as: 'ana', path: '/notifications' });
  const community = page.getByRole('switch', { name: 'Community' });
  await community.tap();
  const stored = async () => {
    const { profile } = await ask<{ profile: { notificationSettings: { community: boolean } } }>(
      world,
      'ana',
      '{ profile: userProfile { notificationSettings { community } } }',
    );
    return profile.notificationSettings.community;
  };
  await until(async () => !(await stored()));

  await page.evaluate(() => {
    window.device.permissions.set({ notifications: 'granted' });
    window.device.asked.set({ notifications: false });
  });
  await community.tap();
  await page.getByRole('button', { name: 'Enable' }).tap();
  await until(stored);
  assert.equal(await community.getAttribute('aria-checked'), 'true');
});

test('cards wait on the account page, are answered, and stay away', async () => {
  const world = await createWorld();
  const page = await openApp(world, { as: 'social', path: '/profile' });
  await page.getByRole('button', { name: 'Dismiss' }).visible().first().tap();
  await page.getByText('Connect your Apps & Watches').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Not now' }).visible().first().tap();
  await page.getByText('Set Up Strength').waitFor({ state: 'detached' });
  await relaunch(page);
  await page.getByTestId('profile-icon').visible().first().tap();
  await scrollTo(page.getByTestId('sign-out-button'));
  assert.equal(await page.getByText(/Connect your Apps & Watches|Set Up Strength/).count(), 0);
});
