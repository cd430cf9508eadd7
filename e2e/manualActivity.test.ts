/*
 * Enters runs by hand and checks where they end up: in the list, on the server, and on the planned
 * day they belong to. The forms are filled through pick, which works the wheels of an open sheet.
 * Where the server's state matters, the tests ask it directly, after waiting for a sign that the
 * app has finished sending.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import * as route from '../src/services/routes/names.ts';
import { screen } from './screens/entry.ts';
import { manual } from './screens/manual.ts';
import { buttonInFront as button } from './support/find.ts';
import { keptOnPhone } from './support/keptOnPhone.ts';
import { ask, createWorld, tell, useBrowser } from './support/page.ts';
import { until } from './support/until.ts';

const openApp = useBrowser();

/**
 * Expects a sheet with these wheels to be open. Wheels that are not named keep their value, which
 * the lap figures below rely on. The sheet must be gone before returning, or the next tap could
 * land on it.
 */
async function pick(page: Page, wheels: Record<string, string>) {
  for (const [name, value] of Object.entries(wheels)) await page.getByRole('combobox', { name }).selectOption(value);
  await button(page, 'Done').tap();
  await button(page, 'Done').waitFor({ state: 'hidden' });
}

test('a run is entered with laps, and is first in the list', async () => {
  const page = await openApp(await createWorld(), { as: 'couch' });
  await page.getByTestId('activities-tab').tap();
  await page.getByTestId('add-manual-activity-button').tap();
  await button(page, 'Tempo').tap();
  await page.getByTestId('manual-activity-details-screen-distance-selector').tap();
  await pick(page, { Distance: '16', Tenths: '1' });
  await page.getByTestId('manual-activity-details-screen-pace-selector').tap();
  // 16.1 km at 5:00 per kilometre take 80.5 minutes, which is the 1:20:30 expected next.
  await pick(page, { Minutes: '5' });
  await page.getByText('1:20:30').waitFor();

  await button(page, 'Configure Laps').tap();
  await button(page, 'Add New Lap').tap();
  const first = page.getByRole('group', { name: 'LAP 1' });
  await first.getByText('16.10km').tap();
  // The first lap starts out with the whole run. Tenths stays at 1, so the lap becomes 8.1 km, and
  // the second is offered the remaining 16.1 − 8.1 = 8.00 km.
  await pick(page, { Distance: '8' });
  await first.getByText('1:20:30').tap();
  // Hours has to be turned back to 0 explicitly, since the wheel still stands at 1 from 1:20:30.
  await pick(page, { Hours: '0', Minutes: '40' });
  await button(page, 'Add New Lap').tap();
  await page.getByRole('group', { name: 'LAP 2' }).getByText('8.00km').waitFor();
  await button(page, 'Save').tap();

  await button(page, 'Continue').tap();
  await page.getByTestId('manual-activity-summary-screen-name').fill('two halves');
  await button(page, 'Save').tap();
  await button(page, 'Save').waitFor({ state: 'hidden' });
  await page.getByText('Two halves').filter({ visible: true }).waitFor();
});

test('a list that was first drawn under the form pins no month over its filters', async () => {
  const { page } = await openApp.at(manual.run, { rests: true });
  await page.getByTestId('manual-activity-details-screen-distance-selector').tap();
  await pick(page, { Distance: '5' });
  await page.getByTestId('manual-activity-details-screen-duration-selector').tap();
  await pick(page, { Minutes: '30' });
  await button(page, 'Continue').tap();
  // The tabs are drawn ahead, once the app is at rest.
  await page.getByTestId('activity-summary-card').first().waitFor({ state: 'attached' });
  await button(page, 'Save').tap();
  // The text and the card are joined with and, so the 30:00 must stand inside a card of the list.
  // Its arrival shows that the list has taken in the new run before the months are read.
  await page.getByText('30:00').and(page.getByTestId('activity-summary-card').locator('*')).waitFor();
  const months = await page.getByTestId('activities-workouts-tab').getByRole('heading').allTextContents();
  // A Set drops repeats and keeps the order, so a month that is drawn a second time makes the two
  // lists differ.
  assert.deepEqual(months, [...new Set(months)]);
});

test('a run whose answer was lost leaves its form, and stands once', async () => {
  const { page, world } = await openApp.at(manual.run);
  // The limit has to stay above the number of runs in the account, or the new run would push the
  // oldest out of the comparison.
  const query = '{ all: getAllActivities(limit: 99) { activities { summary { distance } } } }';
  const distances = async () =>
    (await ask<{ all: { activities: { summary: { distance: number } }[] } }>(world, 'ana', query)).all.activities.map(
      ({ summary }) => summary.distance,
    );
  const before = await distances();
  await page.getByTestId('manual-activity-details-screen-distance-selector').tap();
  await pick(page, { Distance: '5' });
  await page.getByTestId('manual-activity-details-screen-duration-selector').tap();
  await pick(page, { Minutes: '30' });
  await button(page, 'Continue').tap();
  // The fault strikes after the server has done its work: the run is stored, but the app receives
  // a 504 and has to send it again.
  await tell(world, 'faults', { operation: 'createManualActivity', after: true, status: 504 });
  await button(page, 'Save').tap();
  await page.getByText('Kept on this phone and sent later').waitFor();
  // Comparing is worthwhile once no entry is left on the phone. Before that, a repeated sending
  // could still add a second run.
  await until(async () => !/entry-\d/.test(await keptOnPhone(page)));
  // The 5 km are listed as 5000. A run stored twice would put 5000 at the front twice.
  assert.deepEqual(await distances(), [5000, ...before]);
});

test('a planned day is entered as it was planned, and is then complete', async () => {
  type Plan = { order: { plan: { weeks: { days: { id?: string; runType?: string; completed?: boolean }[] }[] } } };
  // The fragment fills in fields for a Day alone. Other kinds of day come back without them, which
  // is why they are optional in the type and why find passes over them.
  const query = '{ order: getActiveOrderV2 { plan { weeks { days { ... on Day { id runType completed } } } } } }';
  const intervalsOf = ({ order }: Plan) => order.plan.weeks[2]!.days.find(({ runType }) => runType === 'INTERVALS')!;
  const { page, world } = await openApp.at(
    screen(route.ROUTE_TRAIN_DAY_DETAIL, {
      as: 'ana',
      stacks: [route.ROUTE_WORKOUT_STACK],
      // The id is known only once the world exists, so it is asked for while the screen is being
      // prepared.
      params: async (help) => ({ dayId: intervalsOf(await help.ask<Plan>(query)).id! }),
      steps: [{ press: { button: 'Link Activity' } }, { press: { button: 'Add Manual Activity' } }],
      shows: { text: 'Configure Laps' },
    }),
  );
  // Nothing is picked first, so Continue depends on the form having been filled from the plan.
  await button(page, 'Continue').tap();
  const save = page.getByTestId('manual-activity-summary-screen-save');
  await save.tap();
  // The server is asked after the button has gone, because the day may not be marked complete
  // before.
  await save.waitFor({ state: 'detached' });
  assert.equal(intervalsOf(await ask<Plan>(world, 'ana', query)).completed, true);
});
