import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { createWorld, useBrowser } from './support/page.ts';

const openApp = useBrowser();

/** Of the screens that lie on each other, the lowest first. */
const waitForVideos = (page: Page, ...expected: ('plays' | 'rests')[]) =>
  page.waitForFunction((states) => {
    const videos = [...document.querySelectorAll('video')].filter(({ ended }) => !ended);
    return videos.map(({ paused }) => (paused ? 'rests' : 'plays')).join() === states;
  }, expected.join());

test('the plan introduction leads to the coaches and the types of run, and back', async () => {
  const page = await openApp(await createWorld(), { as: 'ana', path: '/planOverview', motion: true });
  await page.getByRole('button', { name: 'Plan Introduction' }).tap();
  const introduction = page.getByTestId('train-intro-coach-screen');
  await introduction.getByRole('heading', { name: 'Hi Ana, welcome to your Half Marathon' }).waitFor();
  await waitForVideos(page, 'plays');
  const close = page.getByRole('button', { name: 'Close' });

  await introduction.getByRole('button', { name: 'Zuvo Marlow Head Coach' }).tap();
  await page.getByRole('heading', { name: 'Meet Your Coach' }).waitFor();
  await page.getByText(/^I have coached runners/).waitFor();
  await waitForVideos(page, 'rests', 'plays');
  await close.tap();

  await introduction.getByRole('button', { name: 'Intervals' }).tap();
  await page.getByText(/^Intervals are fast repeats/).waitFor();
  await page.getByRole('button', { name: 'Listen now' }).waitFor();
  await close.tap();

  await introduction.getByRole('button', { name: 'Go back' }).tap();
  await introduction.waitFor({ state: 'detached' });
  await page.getByTestId('train-plan-overview-screen').waitFor();
});

test('a coach speaks in a browser that knows no streams, too', async () => {
  const page = await openApp(await createWorld(), { as: 'ana', path: '/planOverview', motion: true });
  await page.getByRole('button', { name: 'Plan Introduction' }).waitFor();
  await page.evaluate(() => void (HTMLMediaElement.prototype.canPlayType = () => ''));
  await page.getByRole('button', { name: 'Plan Introduction' }).tap();
  await waitForVideos(page, 'plays');
  // In another of the films that the stream is made of.
  await page.locator('video').evaluate((player: HTMLVideoElement) => void (player.currentTime = 12));
  await page.waitForFunction(() => {
    const { currentTime, duration } = document.querySelector('video')!;
    return currentTime > 12.2 && Math.round(duration) === 30;
  });
});
