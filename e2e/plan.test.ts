import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { today } from './screens/today.ts';
import { createWorld, relaunch, tell, useBrowser } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';

const openApp = useBrowser();

const weekCard = (page: Page, number: number) =>
  page
    .getByTestId('week-overview-card')
    .filter({ has: page.getByRole('heading', { name: `Week ${number}`, exact: true }) });

async function tick(page: Page, week: number, way?: 'up') {
  const card = await scrollTo(weekCard(page, week), way);
  await card.getByRole('checkbox').tap();
}

async function openPlan(page: Page) {
  await page.getByTestId('train-tab').tap();
  await page.getByTestId('train-plan-overview-screen').waitFor();
}

test('a week is ticked off, and the next one becomes the current', async () => {
  const world = await createWorld();
  const page = await openApp(world, { as: 'ana' });
  await openPlan(page);
  await page.getByText('2/12', { exact: true }).waitFor();

  await tick(page, 3);
  await page.getByText('Week 3 complete!').waitFor();
  await page.getByText('3/12', { exact: true }).waitFor();

  // Weeks that have begun stay open, and change nothing of the present one.
  await tick(page, 1, 'up');
  await weekCard(page, 1).getByRole('checkbox', { checked: false }).waitFor();
  await page.getByText('3/12', { exact: true }).waitFor();

  await tell(world, 'faults', { operation: 'UpdateWeekWorkouts', times: 9, status: 500 });
  await tick(page, 4);
  await page.getByText('Something went wrong, please try again').waitFor();
  await weekCard(page, 4).getByRole('checkbox', { checked: false }).waitFor();
});

test('a runner who is weeks ahead is told why the weeks between are locked', async () => {
  const page = await openApp(await createWorld({ accounts: { ana: { activeWeek: 7 } } }), { as: 'ana' });
  await openPlan(page);
  await tick(page, 4);
  await page.getByText('Please uncomplete Week 6 first before going back to this week').waitFor();
});

/** Runs in the page: how often anything in it changes within half a second. */
async function countChanges(): Promise<number> {
  let changes = 0;
  const observer = new MutationObserver((found) => (changes += found.length));
  observer.observe(document.body, { subtree: true, attributes: true, childList: true });
  await new Promise((resolve) => setTimeout(resolve, 500));
  observer.disconnect();
  return changes;
}

/** Waits until the page moves, or until it stands still. */
async function until(page: Page, state: 'moving' | 'still') {
  for (let tries = 0; tries < 30; tries++) if ((await page.evaluate(countChanges)) > 0 === (state === 'moving')) return;
  assert.fail(`The page is not ${state}`);
}

test('a long plan draws the weeks near the window, and animates those that are seen', async () => {
  const world = await createWorld({ accounts: { ana: { plan: { weeks: 26, km: 42.2 } } } });
  const page = await openApp(world, { as: 'ana', motion: true });
  await openPlan(page);
  await weekCard(page, 1).waitFor();
  await until(page, 'still');

  await scrollTo(weekCard(page, 12));
  assert.ok((await page.getByTestId('week-overview-card').count()) < 8);
  await until(page, 'still');
  const passMinute = () => page.evaluate(() => window.device.clock.advance(60_000));
  await passMinute();
  await until(page, 'moving');

  await page.getByTestId('activities-tab').tap();
  await until(page, 'still');
  await openPlan(page);
  await until(page, 'still');
  await passMinute();
  await until(page, 'moving');

  await page.evaluate(() => window.device.system.set({ appState: 'background' }));
  await until(page, 'still');
});

test('a runner takes the offered paces, and the plan is rebuilt on them', async () => {
  const world = await createWorld({ config: { planSeconds: 0 } });
  const page = await openApp(world, { as: 'ana' });
  await openPlan(page);
  await page.getByRole('button', { name: 'View Update' }).tap();
  await page.getByRole('button', { name: 'Update pace' }).tap();
  await page.getByTestId('order-loading-screen').waitFor();
  await page.getByText('Monitoring your pace data').waitFor();
});

test('a runner who starts the app again while a new plan is being built is told so until it is there', async () => {
  const { page, world } = await openApp.at(today.planBeingBuilt);
  await openPlan(page);
  await page.getByTestId('order-loading-screen').waitFor();
  await tell(world, 'clock', { advance: 600_000 });
  await weekCard(page, 1).waitFor();
});

test('a finished plan watches no paces', async () => {
  const page = await openApp(await createWorld(), { as: 'done' });
  await openPlan(page);
  await weekCard(page, 1).waitFor();
  assert.equal(await page.getByText('Monitoring your pace data').count(), 0);
});

test('after a month away the runner goes on with the plan, or starts it again', async () => {
  const page = await openApp(await createWorld(), { as: 'away' });
  await openPlan(page);
  await page.getByRole('button', { name: 'Continue plan' }).tap();
  await weekCard(page, 1).waitFor();

  const other = await openApp(await createWorld(), { as: 'away' });
  await openPlan(other);
  await other.getByRole('button', { name: 'Restart current plan' }).tap();
  await other.getByRole('button', { name: 'OK' }).tap();
  await other.getByTestId('train-tab').waitFor({ state: 'detached' });
});

test('without a plan there is a way to one', async () => {
  const page = await openApp(await createWorld(), { as: 'new' });
  await openPlan(page);
  await page.getByRole('button', { name: 'Get started' }).tap();
  await page.getByTestId('train-plan-overview-screen').waitFor({ state: 'hidden' });
});

test('the plan is there without a connection once it has been seen', async () => {
  const world = await createWorld();
  const page = await openApp(world, { as: 'ana' });
  await openPlan(page);
  await weekCard(page, 1).waitFor();
  await tell(world, 'faults', { operation: 'GetWeekDetail', times: 99, status: 503 });
  await relaunch(page);
  await openPlan(page);
  await weekCard(page, 1).waitFor();
});
