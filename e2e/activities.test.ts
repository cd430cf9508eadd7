import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { activities, keptRun, veteran } from './screens/activities.ts';
import { today } from './screens/today.ts';
import { ask, createWorld, drag, goOffline, goOnline, hold, relaunch, tell, useBrowser } from './support/page.ts';
import { run } from './support/run.ts';
import { scrollTo } from './support/scroll.ts';
import { clearFaults } from './support/world.ts';

const openApp = useBrowser();

const cards = (page: Page) => page.getByTestId('activity-summary-card');

async function filter(page: Page, chip: RegExp, value: string | number) {
  await page.getByRole('button', { name: chip }).tap();
  await page.getByTestId(`filter-option-${value}`).tap();
  await page.getByTestId('close-button').tap();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

test('the first run shows as pending, then in its month, the chart and the totals', async () => {
  const profile = { countdownTime: 0, autoPause: false, unitOfMeasurementV2: 'KILOMETERS' } as const;
  const { page, world } = await openApp.at({
    ...activities.none,
    world: { config: { uploadSeconds: 600 }, accounts: { new: { profile } } },
  });
  await page.getByRole('button', { name: 'Record Run' }).tap();
  await page.getByRole('button', { name: 'Add Target / Workout' }).waitFor();
  await page.getByTestId('start-button').tap();
  await page.getByRole('button', { name: 'Pause' }).waitFor();
  await run(page, 1200);
  await page.getByRole('button', { name: 'Pause' }).tap();
  await hold(page.getByTestId('finish-button'), 1300);
  await page.getByTestId('save-button').tap();

  await page.getByText('Activity syncing...').waitFor();
  await tell(world, 'clock', { advance: 600_000 });
  await cards(page)
    .getByText(/^1\.\d\d km$/)
    .waitFor();
  await page.getByText('1 activity', { exact: true }).waitFor();
  await page.getByText('Activity syncing...').waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: 'Performance' }).tap();
  await page
    .getByTestId('chart-view')
    .getByText(/^1\.\d\d$/)
    .waitFor();
  await page
    .getByTestId('pb-touchable-1km')
    .getByText(/^\dm \d+s$/)
    .waitFor();
  await page.getByTestId('total-distance').getByText('1 km').waitFor();
});

test("a run that couldn't be sent waits on the phone, then arrives once, first in its month", async () => {
  const start = Date.now() - 60_000;
  const entry = {
    ...activities.list,
    faults: [{ path: 'rodWorkoutUpload', times: 99, status: 504 }],
    stored: { RECORD_WORKOUTS: [keptRun('kept', 'Kept Run', start)] },
    shows: { text: 'Activity sync failed. Please try again later.' },
  };
  const { page, world } = await openApp.at(entry, { rests: true });
  const count = async () =>
    (await ask<{ all: { totalActivities: number } }>(world, 'ana', '{ all: getUserMetrics { totalActivities } }')).all
      .totalActivities;
  const before = await count();

  await relaunch(page);
  await page.getByRole('button', { name: 'Workouts waiting for upload' }).filter({ visible: true }).last().tap();
  await page.getByText('Kept Run').waitFor();
  await page.getByRole('button', { name: 'Sync activities' }).tap();
  await page.getByText(/^Failed to sync activities/).waitFor();

  await goOffline(page);
  await clearFaults(world);
  // The server keeps the run, but its answer is lost.
  await tell(world, 'faults', { path: 'rodWorkoutUpload', after: true, status: 504 });
  const lost = page.waitForResponse(/rodWorkoutUpload/);
  await goOnline(page);
  await lost;
  await page.getByRole('button', { name: 'Go back' }).tap();
  await page.getByTestId('activities-tab').tap();

  const kept = cards(page).filter({ hasText: 'Kept Run' });
  await kept.waitFor();
  await page.getByText(/syncing|sync failed/).waitFor({ state: 'detached' });
  await page.waitForTimeout(700);
  const tops = await cards(page).evaluateAll((all) => all.map((card) => card.getBoundingClientRect().top));
  assert.equal((await kept.boundingBox())?.y, Math.min(...tops));
  assert.equal(await count(), before + 1);
  await page
    .getByTestId('total-activities')
    .getByText(String(before + 1))
    .waitFor();
});

test('a run kept on the phone is sent at the next start, under whatever tab opens', async () => {
  const entry = {
    ...today.month,
    faults: [{ path: 'rodWorkoutUpload', times: 99, status: 504 }],
    stored: { RECORD_WORKOUTS: [keptRun('kept', 'Kept Run', Date.now() - 60_000)] },
  };
  const { page, world } = await openApp.at(entry, { rests: true });
  await clearFaults(world);
  const upload = page.waitForResponse(/rodWorkoutUpload/);
  await relaunch(page);
  assert.ok((await upload).ok());
  await page.getByRole('button', { name: 'Show the month' }).waitFor();
});

test('years of activities scroll in a few recycled rows, and the dates narrow them', async () => {
  const page = await openApp(await createWorld({ ...veteran.world, now: '2026-06-15T12:00:00Z' }), { as: veteran.as });
  await page.getByTestId('activities-tab').tap();
  await cards(page).first().waitFor();
  await scrollTo(page.getByRole('heading', { name: 'March 2026' }).first());
  assert.ok((await cards(page).count()) < 20);

  const underFinger = () => page.evaluate(() => document.elementFromPoint(180, 320)?.closest('button')?.textContent);
  await page.waitForTimeout(300);
  const card = await underFinger();
  await page.getByRole('button', { name: 'Add an activity' }).tap();
  await page.getByRole('button', { name: /^(Close|Go back)$/ }).tap();
  await cards(page).first().waitFor();
  assert.equal(await underFinger(), card, 'it keeps its place under another screen');

  await page.getByRole('tab', { name: 'Workouts' }).tap();
  await filter(page, /^Year/, 2021);
  await page.getByRole('heading', { name: 'December 2021' }).first().waitFor();
  await filter(page, /^Month/, 2);
  await page.getByRole('heading', { name: 'February 2021' }).first().waitFor();
  await scrollTo(page.getByText('No more activities to show!'));
});

test('the chart draws what is in view, follows a finger, and opens by its link', async () => {
  const page = await openApp(await createWorld({ ...veteran.world, now: '2026-06-17T12:00:00Z' }), {
    as: veteran.as,
    path: '/performance',
    rests: true,
  });
  const header = page.getByTestId('chart-date-header');
  const plot = page.getByTestId('chart-plot');
  await header.getByText('Jun 15 - Jun 22').waitFor();
  await page.getByRole('tab', { name: 'Performance', selected: true }).waitFor();
  await page.getByRole('button', { name: 'Scroll to see previous weeks' }).tap();
  assert.ok((await page.getByTestId('chart-bar').count()) < 25);

  const offset = () => plot.evaluate(({ scrollLeft }) => scrollLeft);
  const atEnd = await offset();
  await drag(plot, { x: 120 });
  assert.ok((await offset()) < atEnd - 50, 'a finger scrolls it');

  await plot.evaluate((element) => (element.scrollLeft = 0));
  await plot.getByText('Jan 4', { exact: true }).waitFor();
  assert.ok((await page.getByTestId('chart-bar').count()) < 25);
  await plot.tap({ position: { x: 10, y: 80 } });
  await header.getByText('Dec 28 - Jan 4').waitFor();
  await hold(plot, 300);
  await header.getByText(/^Jan [12]\d - Jan \d+$/).waitFor();

  await page.getByTestId('timewindow-dropdown-button').tap();
  await page.getByTestId('dropdown-option-month').tap();
  await header.getByText('June 2026').waitFor();
  const [distance] = /\d+\.\d\d/.exec(await page.getByTestId('chart-view').innerText())!;
  await page.getByRole('tab', { name: 'Workouts' }).tap();
  await page
    .getByText(`${Number(distance).toFixed(1)} km`)
    .first()
    .waitFor();

  await relaunch(page);
  await header.waitFor({ state: 'attached' });
  assert.equal(await page.getByText('Scroll to see previous weeks').count(), 0);
});
