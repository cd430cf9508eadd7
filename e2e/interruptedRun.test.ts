/*
 * Checks that a recorded run outlives the death of the app: while it is under way, during its
 * upload, and while it is paused and left for another screen. The tests open the app in a prepared
 * state, end and reopen it through killAndOpen, and compare what the page then shows with the
 * simulated device, the figures from before the kill, or the server's list.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import type { RouteName } from '../src/services/routes/index.ts';
import * as route from '../src/services/routes/names.ts';
import { record } from './screens/record.ts';
import { button } from './support/find.ts';
import { ask, hold, relaunch, tell, useBrowser, type World } from './support/page.ts';
import { until } from './support/until.ts';

const PLAN: RouteName[] = [route.ROUTE_SECURE_ROOT, route.ROUTE_TRAIN_TAB, route.ROUTE_TRAIN_PLAN_OVERVIEW];

const openApp = useBrowser();

type Run = { name: string; privateNote: string; address: string; summary: { distance: number } };

async function kilometresShown(page: Page) {
  return parseFloat(await page.getByTestId('distance-metric-text').filter({ visible: true }).first().innerText());
}

/**
 * The simulated device may not be in place right after the relaunch, and setting appState too
 * early would fail, hence the wait.
 */
async function killAndOpen(page: Page) {
  await relaunch(page);
  await page.waitForFunction(() => window.device.system);
  await page.evaluate(() => window.device.system.set({ appState: 'active' }));
}

async function recordedRuns(world: World) {
  const { list } = await ask<{ list: { activities: Run[] } }>(
    world,
    'ana',
    `{ list: getAllActivitiesByDate(startDate: ${world.now - 1000}, endDate: 9e12) {
      activities { name privateNote address summary { distance } }
    } }`,
  );
  return list.activities;
}

test('a run goes on along its bends while the app is dead', async () => {
  const { page } = await openApp.at(record.firstStep);
  await page.evaluate(() => {
    window.device.location.set({ pace: 300 });
    // Ten minutes pass between the app's end and its next launch.
    addEventListener('pagehide', () => window.device.clock.set(window.device.clock.state().simulated + 600_000));
    window.device.clock.stop();
  });
  await killAndOpen(page);
  await button(page, 'Pause').waitFor();

  const trueKilometres = (await page.evaluate(() => window.device.location.metres())) / 1000;
  // The lower bound rules out two figures that agree because neither grew during the ten minutes.
  // The next check allows 0.04 km, which is 40 metres.
  assert.ok(trueKilometres > 2.2);
  assert.ok(Math.abs((await kilometresShown(page)) - trueKilometres) < 0.04);
});

test('a run whose app is killed during the upload comes back as it was typed, and arrives once, as it was corrected', async () => {
  const { page, world } = await openApp.at(record.paused, { rests: true });
  await hold(page.getByTestId('finish-button'), 1300);
  // A locator is looked up anew at each use, so this one also finds the name field after the
  // relaunch.
  const name = page.getByRole('textbox').first();
  await name.fill('Through the park');

  // The server takes the run, but the app never hears of it.
  await page.evaluate(() => {
    // The replaced fetch still sends the upload but swaps its answer for a promise that never
    // settles. It lives in this page's window and is gone after the relaunch, so the second save
    // gets its answer.
    const { fetch } = window;
    window.fetch = (address, options) =>
      fetch(address, options).then((answer) => (/rodWorkoutUpload/.test(answer.url) ? new Promise(() => {}) : answer));
  });
  // Playwright sees the response on the network, whatever the page's fetch makes of it. Waiting
  // starts before the tap so that a quick answer is not missed.
  const upload = page.waitForResponse(/rodWorkoutUpload/);
  await page.getByTestId('save-button').tap();
  await upload;
  await killAndOpen(page);

  assert.equal(await name.inputValue(), 'Through the park');
  assert.equal(await page.evaluate(() => window.device.location.isTracking()), false);
  await name.fill('Round the lake');
  await page.getByTestId('private-notes-input').fill('Knee hurts');
  const answer = page.waitForResponse(/rodWorkoutUpload/);
  await page.getByTestId('save-button').tap();
  assert.equal((await answer).status(), 200);

  // The runner looks at something else meanwhile, and only then has the server worked on what it took first.
  for (const appState of ['background', 'active'] as const)
    await page.evaluate((state) => window.device.system.set({ appState: state }), appState);
  await tell(world, 'clock', { advance: 5000 });
  await until(async () => (await recordedRuns(world))[0]?.privateNote !== '');
  // Two uploads reached the server, under different names. An empty others shows that they became
  // a single run, which carries the later name and note.
  const [run, ...others] = await recordedRuns(world);
  const { name: savedName, privateNote, address } = run!;
  assert.deepEqual(
    [savedName, privateNote, address, others],
    ['Round the lake', 'Knee hurts', 'London, United Kingdom', []],
  );
  assert.ok(Math.abs(run!.summary.distance - 1500) < 30);
});

test('the header leads back to a run that was left, also after a kill', async () => {
  const { page } = await openApp.at(record.paused);
  const before = await kilometresShown(page);
  await page.evaluate((path) => window.device.openScreen!({ path }), PLAN);
  await killAndOpen(page);
  await button(page, 'In Progress').filter({ visible: true }).first().tap();
  await page.getByTestId('pause-banner').waitFor();
  // A paused run must not grow while the app is dead, so no tolerance is given here.
  assert.equal(await kilometresShown(page), before);
});
