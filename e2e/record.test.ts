import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import type { RunnerWishes } from '../server/sample/wishes/index.ts';
import { nextRunOf, record } from './screens/record.ts';
import { button, shown } from './support/find.ts';
import { ask, createWorld, goOffline, goOnline, hold, relaunch, useBrowser, type World } from './support/page.ts';
import { run } from './support/run.ts';
import { until } from './support/until.ts';

const openApp = useBrowser();

const FINISH_MS = 1300;

/** Ana on the screen of her next run: 600 m, twice 400 m with 90 s of rest, 600 m. */
async function openDay(profile: RunnerWishes['profile'], motion = false) {
  const world = await createWorld({
    config: { tokenSeconds: 86_400, uploadSeconds: 0 },
    accounts: { ana: { nextRuns: ['shortIntervals'], profile: { autoPause: false, ...profile } } },
  });
  const params = await nextRunOf({ ask: (query) => ask(world, 'ana', query), now: world.now });
  const page = await openApp(world, { as: 'ana', motion });
  await page.getByTestId('today-home-screen').waitFor();
  await page.evaluate((to) => window.device.openScreen!(to), { path: ['WorkoutStack', 'TrainDayDetail'], params });
  await page.getByTestId('start-workout-button').waitFor();
  return { world, page, ...params };
}

async function openRecorder(page: Page) {
  await page.getByTestId('start-workout-button').tap();
  await page.getByTestId('outdoor-run-button').tap();
  await page.getByRole('heading', { name: '0.6km warm up' }).waitFor();
}

async function savedRun(world: World, dayId: string) {
  type Saved = { name: string; workoutId: string; laps: unknown[]; summary: { distance: number; movingTime: number } };
  const { day, all } = await ask<{ day: { completed: boolean }; all: { activities: Saved[] } }>(
    world,
    'ana',
    `query ($dayId: String) {
      day: getWorkout(input: { workoutId: $dayId }) { ... on Day { completed } }
      all: getAllActivitiesByDate { activities { name workoutId laps { distance } summary { distance movingTime } } }
    }`,
    { dayId },
  );
  return { isComplete: day.completed, runs: all.activities.filter(({ workoutId }) => workoutId === dayId) };
}

test('a planned run is recorded through a pause and two relaunches, saved, and completes its day', async () => {
  const { world, page, dayId } = await openDay({ countdownTime: 5 });
  await openRecorder(page);
  await button(page, 'Start').tap();
  await page.getByTestId('countdown-modal').waitFor();
  await page.evaluate(() => window.device.clock.advance(5000));
  await button(page, 'Pause').waitFor();

  await run(page, 620);
  await page.getByTestId('completed-step-container').getByText('0.60').waitFor();
  await page.getByTestId('current-step-label').getByText('REP 1/2').waitFor();

  // The way to the water fountain and the minute there don't count.
  await button(page, 'Pause').tap();
  await page.getByTestId('pause-banner').waitFor();
  await run(page, 200);
  await button(page, 'Resume').tap();
  await run(page, 200);
  await page.getByTestId('lap-button').tap();
  assert.match(await page.getByRole('heading').last().innerText(), /^400m/, 'a tap ends no lap');
  await hold(page.getByTestId('lap-button'), 800);
  await page.getByRole('heading', { name: '90s rest' }).waitFor();

  await relaunch(page);
  await page.getByRole('heading', { name: '90s rest' }).waitFor();
  assert.equal(await page.getByTestId('completed-step-container').count(), 0, 'an old lap is no news');
  await run(page, 1700);
  await page.getByRole('heading', { name: 'All steps complete' }).waitFor();
  await page.getByTestId('laps-button').tap();
  await page.getByTestId('swipe-up-label').waitFor();

  await button(page, 'Pause').tap();
  await hold(page.getByTestId('finish-button'), FINISH_MS);
  await page.getByTestId('workout-name-input').fill('Two by the canal');
  await relaunch(page);
  await page.getByTestId('save-button').waitFor();
  assert.equal(await page.getByTestId('workout-name-input').inputValue(), 'Two by the canal');
  await page.getByTestId('save-button').tap();

  // The result is what the runner sees once the page has come to rest.
  const result = shown(page, 'linked-activity-cards');
  await result.getByText('Two by the canal').waitFor();
  await until(async () => {
    const y = (await result.boundingBox())?.y ?? 0;
    return y > 80 && y < 160;
  });
  const { isComplete, runs } = await savedRun(world, dayId);
  assert.deepEqual([isComplete, runs.length, runs[0]!.laps.length], [true, 1, 7]);
  assert.ok(Math.abs(runs[0]!.summary.distance - 2520) < 50, `${runs[0]!.summary.distance} m`);
});

test('without a network a planned run starts, and is kept until it can be sent', async () => {
  const { world, page, dayId } = await openDay({ countdownTime: 0 }, true);
  await goOffline(page);
  await openRecorder(page);
  await button(page, 'Start').tap();
  await button(page, 'Pause').waitFor();
  await run(page, 500);
  await button(page, 'Pause').tap();
  await hold(page.getByTestId('finish-button'), FINISH_MS);
  const toast = page.getByText('Upload failed', { exact: true });
  // It may be gone again before a slow machine reports the tap.
  await Promise.all([toast.waitFor(), page.getByTestId('save-button').tap()]);
  await shown(page, 'train-day-detail-screen').waitFor();
  await toast.waitFor({ state: 'hidden' });
  const { y } = (await shown(page, 'pending-activity-card').boundingBox())!;
  assert.ok(y > 100 && y < 115, `the news stands at ${y}, not a little below the header`);
  assert.equal((await savedRun(world, dayId)).runs.length, 0);

  await relaunch(page);
  await page.getByTestId('activities-tab').tap();
  await page.getByText(/^Activity sync failed/).waitFor();
  const ticked = page.waitForResponse((answer) => /UpdateWorkout/.test(answer.request().postData() ?? ''));
  await goOnline(page);
  await ticked;
  const { isComplete, runs } = await savedRun(world, dayId);
  assert.deepEqual([isComplete, runs.length], [true, 1]);
});

test('the large figures fit between steps and buttons in large text too, and the laps open at the live one', async () => {
  const { page } = await openApp.at(record.secondRepeat);
  await page.evaluate(() => window.device.textSize.set({ scale: 2 }));
  const liesBetween = (testIDs: string[]) =>
    page.waitForFunction((ids) => {
      const boxes = ids.map((id) => document.querySelector(`[data-testid="${id}"]`)?.getBoundingClientRect());
      return boxes.every((box, index) => box && box.top >= (boxes[index - 1]?.bottom ?? 0) - 1);
    }, testIDs);
  await liesBetween(['next-step-value', 'distance-metric', 'lap-time-metric', 'lap-button']);

  await page.getByTestId('laps-button').tap();
  await liesBetween(['time-metric', 'swipe-up-label', 'lap-button']);
});
