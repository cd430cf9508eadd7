import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import * as route from '../src/services/routes/names.ts';
import { screen } from './screens/entry.ts';
import { planDates } from './screens/planDates.ts';
import { shown } from './support/find.ts';
import { useBrowser } from './support/page.ts';
import { drag } from './support/touch.ts';
import { ask, tell, type World } from './support/world.ts';

const openApp = useBrowser();

const tap = (page: Page, testID: string) => shown(page, testID).tap();
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true }).first().waitFor();

const planSettings = (now: string) =>
  screen(route.ROUTE_PLAN_EDIT_OVERVIEW, {
    as: 'zoe',
    stacks: [route.ROUTE_PLAN_EDIT_STACK],
    world: { now, config: { planSeconds: 0 }, accounts: { zoe: { plan: { km: 10, weeks: 14 } } } },
    shows: { testID: 'start-date' },
  });

/** Sends the edit, and waits through the rebuild for the row that it returns to. */
async function update(page: Page, row: string) {
  await tap(page, 'continue-button');
  await page.getByTestId('order-loading-screen').waitFor();
  await page.getByTestId('order-loading-screen').waitFor({ state: 'detached', timeout: 20_000 });
  await shown(page, row).waitFor();
}

const untilInView = (target: Locator) =>
  target.evaluate(
    (element) =>
      new Promise<void>((resolve) =>
        new IntersectionObserver((seen) => seen.some(({ isIntersecting }) => isIntersecting) && resolve()).observe(
          element,
        ),
      ),
  );

async function daysOf(world: World) {
  const query = '{ getActiveOrderV2 { startDate raceDate } }';
  return Object.values((await ask<{ getActiveOrderV2: object }>(world, 'zoe', query)).getActiveOrderV2);
}

// On Wednesday 10 March in each place, while in London it is another day. The clocks change before the plan ends.
for (const [timeZone, now] of [
  ['America/New_York', '2027-03-11T03:30:00Z'],
  ['Europe/Berlin', '2027-03-09T23:30:00Z'],
  ['Australia/Sydney', '2027-03-09T20:00:00Z'],
] as const) {
  test(`in ${timeZone} a plan starts and ends on the days that are shown`, async () => {
    const { page, world } = await openApp.at(planSettings(now), { timeZone });
    await tap(page, 'start-date');
    await tap(page, 'TOMORROW');
    await shown(page, 'Now')
      .getByText(/11 Mar|Mar 11/)
      .waitFor();
    await shown(page, '10 Week Plan')
      .getByText(/5 Apr|Apr 5/)
      .waitFor();
    await update(page, 'start-date');

    await tap(page, 'race-date');
    await page.locator('input[type=date]').fill('2027-06-05');
    await tell(world, 'faults', { operation: 'UpdateParameters', times: 1, error: 'Out of order' });
    await tap(page, 'continue-button');
    await untilInView(page.getByText('Something went wrong, please try again'));
    await update(page, 'race-date');
    await shown(page, 'race-date').getByText('06/05/2027').waitFor();
    assert.deepEqual(await daysOf(world), ['2027-03-11', '2027-06-05']);
  });
}

test('the date field that the last option opens comes into view, clear of the button', async () => {
  const { page } = await openApp.at(planDates.length);
  await tap(page, 'Custom End Date');
  await page.waitForFunction(() => {
    const field = document.querySelector('input[type=date]')!;
    const { x, y, width, height } = field.getBoundingClientRect();
    return document.elementFromPoint(x + width / 2, y + height / 2) === field;
  });
});

test('a finger drags the slider and taps its track, and the plan is rebuilt on the new distance', async () => {
  const { page } = await openApp.at(planSettings('2027-03-10T11:00:00Z'));
  await tap(page, 'advanced-settings');
  await tap(page, 'longest-run');
  const slider = page.getByRole('slider');
  await drag(slider, { x: 150 });
  await text(page, '30km');
  await text(page, /higher ability level/);
  await slider.tap();
  await text(page, '15km');

  await update(page, 'current-weekly-mileage');
  await shown(page, 'longest-run').getByText('15km').waitFor();
});
