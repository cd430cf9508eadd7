import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { mobility } from './screens/mobility.ts';
import { ask, createWorld, drag, goOffline, goOnline, hold, relaunch, useBrowser } from './support/page.ts';

const openApp = useBrowser();

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

test('a runner adds a weekly mobility class, and moves it to another day', { timeout: 90_000 }, async () => {
  const world = await createWorld({ config: { planSeconds: 0 } });
  const page = await openApp(world, { as: 'friend', path: '/managePlan' });
  const settings = page.getByTestId('plan-edit-overview-screen');
  const choose = async (day: string, text: string) => {
    await page.getByRole('radio', { name: day }).tap();
    await button(page, text).tap();
    await page.getByTestId('order-loading-screen').waitFor();
    await page.getByTestId('order-loading-screen').waitFor({ state: 'detached', timeout: 20_000 });
  };

  await settings.getByTestId('additional-workout-mobility').tap();
  await button(page, 'Get started').tap();
  await choose('Thursdays', 'Continue');
  await settings.getByText('Thu', { exact: true }).tap();
  await choose('Saturdays', 'Update');
  await settings.getByText('Sat', { exact: true }).waitFor();

  const query = '{ order: getActiveOrderV2 { mobilityDay } }';
  assert.deepEqual(await ask(world, 'friend', query), { order: { mobilityDay: 'SATURDAY' } });
});

const video = (page: Page) =>
  page.locator('video').evaluate(({ muted, paused }: HTMLVideoElement) => ({ muted, paused }));

const onKitchen = (page: Page) =>
  page.evaluate(() => {
    const { contentId, isPlaying } = window.device.cast.get().showing.kitchen!;
    return { contentId, isPlaying, seconds: window.device.cast.secondsOf('kitchen') };
  });

test('a class is played, cast to a busy television, finished and saved', { timeout: 90_000 }, async () => {
  const { page } = await openApp.at(mobility.class);
  await button(page, 'Start').tap();
  await page.getByText('0:01', { exact: true }).waitFor();
  assert.deepEqual(await video(page), { muted: false, paused: false });

  const bar = page.getByRole('slider', { name: 'Position in the video' });
  await drag(bar, { x: 60 });
  const position = Number(await bar.getAttribute('aria-valuenow'));
  assert.ok(position >= 1140 && position <= 1440, `${position}`);

  await button(page, 'Cast to a television').tap();
  await button(page, 'Connect: Kitchen display').tap();
  await button(page, 'Unmute').waitFor();
  const shown = await onKitchen(page);
  assert.deepEqual([shown.contentId, shown.isPlaying], ['kv-mobility-1', true]);
  assert.ok(shown.seconds >= position && shown.seconds < position + 20, `${shown.seconds}`);

  await page.evaluate(() => window.device.cast.press('kitchen', 'pause'));
  await button(page, 'Resume').waitFor();
  assert.deepEqual(await video(page), { muted: true, paused: true });
  await button(page, 'Resume').tap();
  assert.equal((await onKitchen(page)).isPlaying, true);

  await hold(button(page, 'Hold to Finish'), 100);
  assert.equal(await page.getByTestId('workout-name-input').count(), 0);
  await hold(button(page, 'Hold to Finish'), 1300);
  await page.getByTestId('workout-name-input').waitFor();
  assert.equal((await onKitchen(page)).isPlaying, false);

  await button(page, 'Save').tap();
  await page.getByTestId('linked-activity-cards').waitFor();
  assert.equal(await page.locator('video').count(), 0);
});

test('a class that runs to its end is done, even on the full screen', { timeout: 60_000 }, async () => {
  const { page } = await openApp.at(mobility.class);
  await button(page, 'Start').tap();
  await page.getByText('0:01', { exact: true }).waitFor();
  await button(page, 'Full screen').tap();
  await page.waitForFunction(() => document.fullscreenElement?.tagName === 'VIDEO');
  await page.locator('video').evaluate((player: HTMLVideoElement) => void (player.currentTime = 1799));
  await page.getByTestId('workout-name-input').waitFor();
  assert.equal(await page.evaluate(() => document.fullscreenElement), null);
});

test('a class goes on at the same place after a kill, as soon as there is a signal', { timeout: 60_000 }, async () => {
  const { page } = await openApp.at(mobility.class);
  await button(page, 'Start').tap();
  await page.getByText('0:01', { exact: true }).waitFor();
  await drag(page.getByRole('slider', { name: 'Position in the video' }), { x: 60 });
  await button(page, 'Pause / Stop').tap();
  const position = () => page.locator('video').evaluate((player: HTMLVideoElement) => Math.round(player.currentTime));
  const before = await position();
  assert.ok(before > 1050);
  await goOffline(page);
  await relaunch(page);
  await goOnline(page);
  await button(page, 'Resume').waitFor();
  await page.getByText('/30:00').waitFor();
  assert.equal(await position(), before);
});

test('a class without its stream leads back to its day', async () => {
  const { page } = await openApp.at(mobility.classFailed);
  await button(page, 'Go back').tap();
  await button(page, 'Play video').waitFor();
});
