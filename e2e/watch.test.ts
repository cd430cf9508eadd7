/*
 * Follows the data that the app hands to a paired watch, read from the simulated device inside the
 * page. The first test goes through one life of that data: pairing fills it, a skipped workout
 * leaves it, and signing out empties it. The second looks at which picture of the watch is drawn.
 * As the data arrives some time after the action, it is read repeatedly until it fits.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { ROUTE_ACCOUNT_OVERVIEW, ROUTE_ACCOUNT_STACK } from '../src/services/routes/names.ts';
import { connections } from './screens/connections.ts';
import { ask, useBrowser } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';

const openApp = useBrowser();

interface WatchWorkout {
  id: string;
  weekTitle: string;
}

/** What the watch holds; null while it was never sent anything. */
const heldBy = (page: Page) =>
  page.evaluate(() => {
    // A null context is passed on as it is, while one without a key reads as an empty object, so
    // never filled and emptied stay apart.
    const { context } = window.device.watch.get();
    return context && (JSON.parse(context.key ?? '{}') as { refreshToken?: string; workouts?: WatchWorkout[] });
  });

async function until<T>(read: () => Promise<T>, isDone: (value: T) => boolean): Promise<T> {
  // Waits at least ten seconds in all, 100 ms between two reads. If the value never fits, it is
  // read once more and shortened for the message.
  for (let tries = 0; tries < 100; tries++) {
    const value = await read();
    if (isDone(value)) return value;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  throw new Error(`Still ${JSON.stringify(await read()).slice(0, 500)}`);
}

test('a paired watch gets the plan, follows its changes, and is emptied at the sign-out', async () => {
  const { page, world } = await openApp.at(connections.none);
  await page.evaluate(() => window.device.watch.set({ isPaired: true, isAppInstalled: true }));
  await (await scrollTo(page.getByRole('switch', { name: 'Apple Watch' }))).tap();
  await page.getByRole('button', { name: 'Sync to Apple Watch' }).tap();
  await page.getByRole('switch', { name: 'Apple Health' }).last().tap();
  // Matches the button once it is enabled, so the tap waits for that.
  await page.getByRole('button', { name: 'Pair watch', disabled: false }).tap();
  await page.getByText('Apple Watch Synced').waitFor();
  const { workouts, refreshToken } = (await until(
    () => heldBy(page),
    (held) => !!held?.workouts?.length,
  ))!;
  assert.ok(refreshToken);
  await page.getByRole('button', { name: 'Lets Go!' }).tap();
  await page.getByRole('switch', { name: 'Apple Watch', checked: true }).waitFor();

  const [first] = workouts!;
  const skip = 'mutation ($input: UpdateWorkoutInput!) { updateWorkoutV2(input: $input) { __typename } }';
  await ask(world, 'ana', skip, { input: { id: first!.id, skipped: true } });
  // The skip was made on the server alone. Leaving the app and coming back gives it the occasion
  // to fetch the plan and send the watch a new list.
  await page.evaluate(() => {
    window.device.system.set({ appState: 'background' });
    window.device.system.set({ appState: 'active' });
  });
  await until(
    () => heldBy(page),
    (held) => !held?.workouts?.some(({ id }) => id === first!.id),
  );

  await page.evaluate((path) => window.device.openScreen!({ path }), [ROUTE_ACCOUNT_STACK, ROUTE_ACCOUNT_OVERVIEW]);
  await page.getByTestId('sign-out-button').tap();
  await page.getByTestId('sign-out-button').waitFor({ state: 'detached' });
  // An empty object and not null: the watch was sent something that replaced the plan and the
  // token.
  assert.deepEqual(await page.evaluate(() => window.device.watch.get().context), {});
});

test('only a watch that answers is drawn with a tick', async () => {
  const { page } = await openApp.at(connections.watchStatus);
  // The dot after the name matters, as without it the pattern would also match the picture with
  // the tick.
  await page.locator('img[src*="watchUltra."]').waitFor();
  await page.evaluate(() => window.device.watch.set({ isPaired: true, isAppInstalled: true, isReachable: true }));
  await page.locator('img[src*="watchUltraSynced."]').waitFor();
});
