import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { train } from './screens/train.ts';
import { createWorld, relaunch, takePageErrors, tell, useBrowser } from './support/page.ts';

const openApp = useBrowser();

/** Changes the stored cache behind the app's back, as another version of the app would have left it. */
const spoilDays = (page: Page) =>
  page.evaluate(async () => {
    const settled = <T>(request: IDBRequest<T>) =>
      new Promise<T>((resolve) => (request.onsuccess = () => resolve(request.result)));
    const database = await settled(indexedDB.open('device-store'));
    const table = database.transaction('values', 'readwrite').objectStore('values');
    const text: string = await settled(table.get('API_CACHE'));
    const spoilt = JSON.stringify(JSON.parse(text), (key, value) => (key === 'days' ? value[0] : value));
    if (spoilt === text) throw new Error('The stored cache holds no days');
    await settled(table.put(spoilt, 'API_CACHE'));
  });

const reports = (page: Page) =>
  page.evaluate(() =>
    window.device.calls
      .filter(({ facility, call }) => facility === 'crashReports' && call === 'error')
      .map(({ args }) => (args[0] as Error).message),
  );

/** The backend answers nothing until the returned function is called. */
async function hang(page: Page) {
  let answer = () => {};
  const isAnswering = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/graphql', (route) => isAnswering.then(() => route.continue()).catch(() => {}));
  return answer;
}

const firstWeek = (page: Page) => page.getByTestId('week-overview-card').first();

test('a stored plan of another shape fails its screen only, and is gone after a refresh', async () => {
  const { page } = await openApp.at(train.overview);
  await relaunch(page);
  await page.getByTestId('train-tab').tap();
  await firstWeek(page).waitFor();
  await page.goto(new URL('/return.html', page.url()).href);
  await spoilDays(page);
  // A quick answer would replace the stored plan before it is drawn.
  const answer = await hang(page);
  await page.goBack();

  await page.getByTestId('train-tab').tap();
  // Today reads the same plan, and has failed first.
  await page.getByTestId('failed-screen').nth(1).waitFor({ state: 'attached' });
  assert.match((await reports(page)).join('\n'), /The screen TrainPlanOverview failed/);
  assert.ok(takePageErrors(page).length > 0);

  await page.getByRole('button', { name: 'Refresh' }).tap();
  answer();
  await firstWeek(page).waitFor();
  await relaunch(page);
  await page.getByTestId('train-tab').tap();
  await firstWeek(page).waitFor();
});

test('the overview shows that it is loading while the server hangs', async () => {
  const world = await createWorld();
  await tell(world, 'faults', { operation: 'GetWeekDetail', times: 9, delay: 8000 });
  const page = await openApp(world, { as: 'ana' });
  await page.getByTestId('train-tab').tap();
  const loading = page.getByTestId('train-plan-overview-screen').getByRole('progressbar', { name: 'Loading' });
  await loading.waitFor();
  await firstWeek(page).waitFor();
  assert.equal(await loading.count(), 0);
});
