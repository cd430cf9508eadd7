import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { createWorld, tell, useBrowser } from './support/page.ts';

const openApp = useBrowser();

const weekCard = (page: Page, number: number) =>
  page
    .getByTestId('week-overview-card')
    .filter({ has: page.getByRole('heading', { name: `Week ${number}`, exact: true }) });

async function openPlan(page: Page) {
  await page.getByTestId('train-tab').tap();
  await page.getByTestId('train-plan-overview-screen').waitFor();
}

test('a week is ticked off, and the next one becomes the current', async () => {
  const world = await createWorld();
  const page = await openApp(world, { as: 'ana' });
  await openPlan(page);
  await page.getByText('2/12').waitFor();

  await weekCard(page, 3).getByRole('checkbox').tap();
  await page.getByText('Week 3 complete!').waitFor();
  await page.getByText('3/12').waitFor();

  await tell(world, 'faults', { operation: 'UpdateWeekWorkouts', times: 9, status: 500 });
  await weekCard(page, 4).getByRole('checkbox').tap();
  await page.getByText('Something went wrong, please try again').waitFor();
  assert.equal(await weekCard(page, 4).getByRole('checkbox').getAttribute('aria-checked'), 'false');

  await weekCard(page, 1).getByRole('checkbox').tap();
  await page.getByText('Please uncomplete Week 3 first before going back to this week').waitFor();
});

test('a runner takes the offered paces, and the plan is rebuilt on them', async () => {
  const world = await createWorld({ config: { planSeconds: 0 } });
  const page = await openApp(world, { as: 'ana' });
  await openPlan(page);
  await page.getByRole('button', { name: 'View Update' }).tap();
  await page.getByRole('button', { name: 'Update pace' }).tap();
  await page.getByTestId('order-loading-screen').waitFor();
  await page.getByText('Variable pace detected').waitFor();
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
  await page.getByText('Continue plan').tap();
  await weekCard(page, 1).waitFor();

  const other = await openApp(await createWorld(), { as: 'away' });
  await openPlan(other);
  await other.getByText('Restart current plan').tap();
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
  await page.waitForTimeout(1500);
  await tell(world, 'faults', { operation: 'GetWeekDetail', times: 99, status: 503 });
  await page.reload();
  await openPlan(page);
  await weekCard(page, 1).waitFor();
});
