import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { hillyWorld } from './screens/workout.ts';
import { button } from './support/find.ts';
import { createWorld, goOffline, goOnline, relaunch, swipe, useBrowser } from './support/page.ts';
import { setFlags } from './support/phone.ts';
import { live } from './support/run.ts';
import { scrollTo } from './support/scroll.ts';
import { ask } from './support/world.ts';

const openApp = useBrowser();

const next = (page: Page) => button(page, 'NEXT EXERCISE').tap();

test('a strength day of the plan is guided through, saved, and found with its activity', async () => {
  const page = await openApp(await createWorld(hillyWorld), { as: 'zoe', flags: { today_screen: false } });
  await (await scrollTo(page.getByTestId('workout-overview-card-strength').first())).tap();
  await button(page, 'Start Workout').tap();

  // Two rounds of four.
  for (let exercise = 1; exercise <= 8; exercise++) await next(page);
  assert.equal(await button(page, 'NEXT EXERCISE').count(), 0);
  await button(page, 'Continue to Part 1').tap();
  await page.getByText('Set 1', { exact: true }).waitFor();
  await next(page);
  await button(page, 'Rest 90s').first().tap();
  await live(page, 30_000);
  // The phone's clock goes on while a busy machine looks.
  await button(page, /^Rest (60|[1-5]\d)s$/).waitFor();
  // Newer flags come with each return to the app, also those for the next generation of sessions.
  await setFlags(page, { strength_v2: true });

  await swipe(page.getByText('Part 1', { exact: true }), { x: -170 });
  for (const part of [3, 4, 5]) await button(page, `Continue to Part ${part}`).tap();
  await button(page, 'Complete workout').tap();

  await page.getByLabel('Workout Name').fill('Leg day');
  await button(page, 'Save').tap();
  await page.getByTestId('linked-activity-cards').getByText('Leg day').waitFor();
  assert.equal(await page.getByRole('checkbox').getAttribute('aria-checked'), 'true');

  await button(page, 'Go back').tap();
  await page.getByTestId('activities-tab').tap();
  await page.getByTestId('activity-summary-card').filter({ hasText: 'Leg day' }).waitFor();
});

test('a session that ends after a tablet has rebuilt the plan is saved at once, on the day as it is now', async () => {
  const world = await createWorld({ ...hillyWorld, config: { planSeconds: 0 } });
  const page = await openApp(world, { as: 'zoe', flags: { today_screen: false } });
  await (await scrollTo(page.getByTestId('workout-overview-card-strength').first())).tap();
  await button(page, 'Start Workout').tap();
  for (const part of [1, 2, 3, 4, 5]) await button(page, `Continue to Part ${part}`).tap();

  await ask(world, 'zoe', 'mutation { updateParameters(input: { terrain: Flat }) { __typename } }');
  await button(page, 'Complete workout').tap();
  await page.getByLabel('Workout Name').fill('Leg day');
  await button(page, 'Save').tap();
  await page.getByTestId('linked-activity-cards').getByText('Leg day').waitFor();
  assert.equal(await page.getByRole('checkbox').getAttribute('aria-checked'), 'true');
});

async function startSession() {
  const world = await createWorld(hillyWorld);
  const page = await openApp(world, { as: 'zoe', flags: { today_screen: false } });
  await (await scrollTo(page.getByTestId('workout-overview-card-strength').first())).tap();
  await button(page, 'Start Workout').tap();
  await next(page);
  return { world, page };
}

test('a session that ends without a signal outlives the app, and arrives once with its name, time and day', async () => {
  const { world, page } = await startSession();
  await live(page, 600_000);
  await goOffline(page);
  for (const part of [1, 2, 3, 4, 5]) await button(page, `Continue to Part ${part}`).tap();
  await button(page, 'Complete workout').tap();
  await page.getByLabel('Workout Name').fill('Basement');
  await relaunch(page);
  assert.equal(await page.getByLabel('Workout Name').inputValue(), 'Basement');
  await button(page, 'Save').tap();
  await page.getByTestId('pending-activity-card').waitFor();

  await relaunch(page);
  await page.getByTestId('activities-tab').tap();
  await page.getByText(/sync failed/).tap();
  await page.getByText('Basement').waitFor();
  await goOnline(page);
  await page.getByText('No unsynced activities').waitFor();
  const { all } = await ask<{ all: { activities: { summary: { totalTime: number } }[] } }>(
    world,
    'zoe',
    '{ all: getAllActivities(activityType: [STRENGTH]) { activities { name linkedToWorkout summary { totalTime } } } }',
  );
  const [session, ...others] = all.activities.filter((each) => 'name' in each && each.name === 'Basement');
  assert.deepEqual(
    [{ ...session, summary: {} }, others],
    [{ name: 'Basement', linkedToWorkout: true, summary: {} }, []],
  );
  assert.equal(Math.round(session!.summary.totalTime / 60_000), 10);
});

/** The text of its card. */
const currentExercise = (page: Page) =>
  page.evaluate(() => {
    const buttons = [...document.querySelectorAll<HTMLElement>('[role=button], button')];
    let card = buttons.find((each) => each.innerText === 'NEXT EXERCISE')?.parentElement;
    while (card && !/reps|secs/.test(card.innerText)) card = card.parentElement;
    return card?.innerText;
  });

test('a session goes on where it was after a kill, and is only left when its runner agrees', async () => {
  const { page } = await startSession();
  const exercise = await currentExercise(page);
  assert.ok(exercise);
  await button(page, 'Continue to Part 1').tap();
  await next(page);
  await goOffline(page);
  await relaunch(page);
  await page.getByText('Part 1', { exact: true }).waitFor();
  await button(page, 'Previous').tap();
  await page.getByText(exercise.split('\n')[0]!).first().waitFor();
  assert.equal(await currentExercise(page), exercise);

  await page.getByTestId('app-back-button').tap();
  await button(page, 'Cancel').tap();
  await page.getByTestId('app-back-button').tap();
  await button(page, 'Discard workout').tap();
  await button(page, 'Start Workout').waitFor();
  await relaunch(page);
  await page.getByTestId('workout-overview-card-strength').first().waitFor();
});
