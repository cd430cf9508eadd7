import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { button } from './support/find.ts';
import { ask, createWorld, tell, useBrowser } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';

const openApp = useBrowser();

const row = (page: Page, name: string) => page.getByTestId('activity-summary-card').filter({ hasText: name });

async function openActivity(page: Page, name: string) {
  await page.getByTestId('activities-tab').tap();
  await page.getByTestId('activity-summary-card').first().waitFor();
  await (await scrollTo(row(page, name))).tap();
  await page.getByTestId('menu-button').waitFor();
}

async function choose(page: Page, action: string) {
  await page.getByTestId('menu-button').tap();
  await button(page, action).tap();
}

test('four hours open with their analysis, each asked for once and drawn with few points', async () => {
  const world = await createWorld({ accounts: { zoe: { activityKinds: ['fourHours'] } } });
  const page = await openApp(world, { as: 'zoe' });
  const asked: string[] = [];
  page.on('request', (request) => asked.push(/"operationName":"(\w+)"/.exec(request.postData() ?? '')?.[1] ?? ''));

  await openActivity(page, 'Four hours');
  await button(page, 'More Analysis').tap();
  const line = page.getByRole('img', { name: 'Vertical Oscillation chart' }).locator('path[fill="none"]');
  const points = (await line.getAttribute('d'))!.split('L').length;
  assert.ok(points > 200 && points <= 2 * page.viewportSize()!.width, `${points} points`);
  await button(page, 'Go back').tap();
  await button(page, 'Open the map').evaluate((area) => area.scrollIntoView({ block: 'end' }));
  await button(page, 'Open the map').tap();
  await button(page, 'Zoom in').waitFor();

  assert.deepEqual(asked.filter((name) => /^Get(Full|Extra)Activity|Classification/.test(name)).sort(), [
    'GetActivityRunTypeClassification',
    'GetExtraActivityData',
    'GetFullActivity',
  ]);
});

test('a note, a new name and a run type show at once, in the list too', async () => {
  const world = await createWorld();
  const page = await openApp(world, { as: 'varied' });
  await openActivity(page, 'Run by the river');

  await page.getByTestId('add-notes-button').tap();
  await page.getByTestId('activity-note-input').fill('new socks');
  await button(page, 'Save').tap();
  await page.getByTestId('activity-notes').getByText('New socks').waitFor();

  await choose(page, 'Edit');
  assert.doesNotMatch(page.url(), /socks/);
  await page.getByTestId('activity-name-input').fill('Towpath');
  await button(page, 'Update').tap();
  await page.getByRole('heading', { name: 'Towpath' }).waitFor();

  await button(page, /Suggested/).tap();
  await button(page, 'Change Run Type').tap();
  await page.getByRole('radio', { name: 'Tempo' }).tap();
  await button(page, 'Save').tap();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await button(page, 'Tempo').waitFor();

  await page.getByTestId('back-button').tap();
  await row(page, 'Towpath').waitFor();
});

test("a run that is open when its watch's copy arrives shows what the runner then changes", async () => {
  const accounts = { zoe: { connections: { appleFitness: true } } };
  const world = await createWorld({ accounts, config: { uploadSeconds: 0 } });
  const span = { startTimestamp: world.now - 3_600_000, endTimestamp: world.now - 1_800_000 };
  const send = async (path: string, body: object) => {
    const headers = { authorization: `Bearer ${world.accounts.zoe!.idToken}` };
    assert.ok((await fetch(`${world.address}/${path}`, { method: 'POST', headers, body: JSON.stringify(body) })).ok);
  };
  const summary = { ...span, totalTime: 1_800_000, distance: 6000 };
  await send('rodWorkoutUpload', {
    workout: { id: 'phone', type: 'RUN', recordType: 'PHONE', name: 'River', summary },
  });
  const page = await openApp(world, { as: 'zoe' });
  await openActivity(page, 'River');
  await choose(page, 'Edit');
  const distance = [{ ...span, distance: 6010 }];
  const kind = { activityType: 'RUN', recordType: 'APPLE_FITNESS' };
  await send('appleHealthWorkoutUpload', { ...span, ...kind, id: 'watch', name: 'Evening Run', distance });

  await page.getByTestId('activity-name-input').fill('Towpath');
  await page.getByTestId('activity-notes-input').fill('New socks');
  await button(page, 'Update').tap();
  await page.getByRole('heading', { name: 'Towpath' }).waitFor();
  await page.getByTestId('activity-notes').getByText('New socks').waitFor();
  await choose(page, 'Edit');
  assert.equal(await page.getByTestId('activity-notes-input').inputValue(), 'New socks');
  await button(page, 'Go back').tap();
  await page.getByTestId('back-button').tap();
  await row(page, 'Towpath').waitFor();
  assert.equal(await row(page, 'River').count(), 0);
});

test('an activity beyond the first page is deleted, and the list keeps the rest', async () => {
  const activities = Array.from({ length: 45 }, (_, index) => ({
    type: 'STRENGTH' as const,
    daysAgo: index + 1,
    name: `Session ${index + 1}.`,
  }));
  const world = await createWorld({ accounts: { zoe: { activities } } });
  const page = await openApp(world, { as: 'zoe', motion: true });
  // The last one: with it the whole list has come.
  await openActivity(page, 'Session 45.');

  let furtherPages = 0;
  page.on('request', (request) => (furtherPages += Number(/"nextToken":"/.test(request.postData() ?? ''))));
  await choose(page, 'Delete');
  await button(page, 'Delete activity').waitFor();
  assert.equal(await page.getByTestId('edit-button').count(), 0);
  await tell(world, 'faults', { operation: 'DeleteActivity', delay: 500 });
  // The row goes with its activity, and not only once the list has come anew.
  await tell(world, 'faults', { operation: 'GetAllActivitiesByDate', delay: 5000 });
  await button(page, 'Delete activity').tap();

  await page.getByTestId('menu-button').waitFor({ state: 'detached' });
  await scrollTo(row(page, 'Session 44.'));
  assert.equal(furtherPages, 0);
  assert.equal(await row(page, 'Session 45.').count(), 0);
});

test('totals and bests follow a deletion', async () => {
  const activities = [
    { km: 6, minutes: 24, daysAgo: 1, name: 'By bike' },
    { km: 6, minutes: 36, daysAgo: 2, name: 'On foot' },
  ];
  const world = await createWorld({
    accounts: { zoe: { activities, profile: { unitOfMeasurementV2: 'KILOMETERS' } } },
  });
  const page = await openApp(world, { as: 'zoe' });
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  const total = page.getByTestId('total-distance');
  const bestFive = page.getByTestId('pb-touchable-5km');
  await page.getByTestId('activities-tab').tap();
  await tab('Performance').tap();
  await total.getByText(/^12/).waitFor();
  await bestFive.getByText(/^(00:)?(19|20)\D/).waitFor();

  await tab('Workouts').tap();
  await openActivity(page, 'By bike');
  await choose(page, 'Delete');
  await button(page, 'Delete activity').tap();
  await tab('Performance').tap();
  await total.getByText(/^6/).waitFor();
  await bestFive.getByText(/^(00:)?(29|30)\D/).waitFor();
});

test('each lap of a very long run shows in the chart', async () => {
  const world = await createWorld();
  const laps = Array.from({ length: 160 }, (_, index) => ({
    distance: index % 2 ? 900 : 1100,
    totalTime: 400,
    averageSpeed: 2.5,
  }));
  const input = {
    type: 'RUN',
    name: 'All day',
    startTime: world.now,
    duration: 64_000_000,
    additionalRunInfo: { distance: 160_000, laps },
  };
  await ask(
    world,
    'new',
    'mutation ($input: CreateManualActivityInput!) { createManualActivity(input: $input) { id } }',
    { input },
  );
  const page = await openApp(world, { as: 'new' });
  await openActivity(page, 'All day');
  await button(page, 'VIEW DETAILS').tap();
  const bars = page.getByRole('button', { name: /^Lap \d+,/ });
  await bars.first().waitFor();
  const widths = await bars.evaluateAll((all) =>
    all.map((bar) => bar.firstElementChild!.getBoundingClientRect().width),
  );
  assert.ok(widths.length >= laps.length && Math.min(...widths) > 1, String(widths));
});
