import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { calendar } from './screens/calendar.ts';
import { instant, tourSeen } from './screens/instant.ts';
import { buttonInFront as button, shown } from './support/find.ts';
import { ask, createWorld, drag, goOffline, hold, relaunch, tell, useBrowser, type World } from './support/page.ts';
import { live, run } from './support/run.ts';

const openApp = useBrowser();

const WEDNESDAY = '2026-06-10T10:00:00Z';
const config = { tokenSeconds: 86_400, uploadSeconds: 0, planSeconds: 0 };

interface OneOff {
  id: string;
  runType: string;
  runTitle: string;
  date: string;
  completed: boolean;
  linkedActivitiesV2: { type: string }[];
}

async function oneOff(world: World, runType: string) {
  const query =
    '{ all: getInstantWorkouts(input: {}) { id runType runTitle date completed linkedActivitiesV2 { type } } }';
  const found = (await ask<{ all: OneOff[] }>(world, 'ana', query)).all.filter((each) => each.runType === runType);
  assert.ok(found.length <= 1, `${found.length} workouts of ${runType}`);
  return found[0];
}

/** From the goal screen to the press that schedules the workout. */
async function selectBest(page: Page, preset: string) {
  await button(page, 'Preset Distance').tap();
  await page.getByRole('radio', { name: preset, exact: true }).tap();
  await button(page, 'Select').tap();
  await page.getByText(/^current estimated$/i).waitFor();
  await button(page, 'Continue').tap();
  await page.getByTestId('recommendation-card').first().tap();
  await button(page, 'Select').tap();
}

const flowEnd = (page: Page) => page.getByTestId('recommendation-detail-screen').waitFor({ state: 'detached' });
const takeBest = (page: Page, preset: string) => selectBest(page, preset).then(() => flowEnd(page));

async function finish(page: Page) {
  await button(page, 'Pause').tap();
  await hold(page.getByTestId('finish-button'), 1300);
}

/** Ends on the workout's own screen, once that lists the run. */
async function save(page: Page) {
  await page.getByTestId('save-button').tap();
  await shown(page, 'linked-activity-cards').waitFor();
  await button(page, /^remove/i).waitFor();
}

async function openRecorder(path: 'RecordActivityHome' | 'RecordTreadmillHome') {
  const { page, world } = await openApp.at({
    route: path,
    stacks: ['RecordActivityStack'],
    as: 'ana',
    stored: tourSeen,
    world: {
      now: '2026-06-11T10:00:00Z',
      config,
      accounts: { ana: { profile: { autoPause: false, countdownTime: 0 } } },
    },
    shows: { button: 'Add Target / Workout' },
  });
  await button(page, 'Add Target / Workout').tap();
  return { page, world };
}

test('from Today: the tour once, then a workout that is scheduled, ticked, linked and deleted', async () => {
  const world = await createWorld({
    now: WEDNESDAY,
    config,
    accounts: { ana: { activities: [{ km: 5, minutes: 27, week: 3 }] } },
  });
  const page = await openApp(world, { as: 'ana' });
  await button(page, 'Hills').tap();
  for (const heading of ['Welcome to Instant Workouts!', 'Customize your pace and distance', 'Recommended workouts']) {
    await page.getByRole('heading', { name: heading }).waitFor();
    await button(page, 'Next').tap();
  }
  await drag(page.getByTestId('iw-feature-tour-screen'), { x: -220 });
  await button(page, 'Done').tap();
  await page.getByTestId('iw-feature-tour-screen').waitFor({ state: 'detached' });
  await button(page, 'Close').tap();
  await button(page, 'Hills').tap();
  await takeBest(page, '5k');

  const { runTitle } = (await oneOff(world, 'HILLS'))!;
  await shown(page, 'today-home-screen').getByText(runTitle).tap();
  await page.getByRole('checkbox', { name: runTitle, exact: true }).filter({ visible: true }).tap();
  await button(page, /complete/i).waitFor();
  await button(page, /^link/i).tap();
  await page.getByRole('dialog').getByRole('button', { name: /km/i }).first().tap();
  await shown(page, 'linked-activity-cards').waitFor();
  const linked = (await oneOff(world, 'HILLS'))!;
  assert.deepEqual([linked.date, linked.completed, linked.linkedActivitiesV2.length], ['2026-06-10', true, 1]);

  await button(page, /^remove/i).tap();
  await button(page, 'Delete').tap();
  await shown(page, 'today-home-screen').waitFor();
  await page.getByText(runTitle).waitFor({ state: 'detached' });
  assert.equal(await oneOff(world, 'HILLS'), undefined);
});

test('from the calendar: the workout stands on its day as the flow closes, and moves to another', async () => {
  const { page, world } = await openApp.at({ ...calendar.week, stored: tourSeen, world: { now: WEDNESDAY } });
  const thursday = page.getByRole('group', { name: 'Thursday', exact: true });
  await thursday.getByRole('button', { name: 'Add' }).tap();
  await page.getByTestId('iw-types-hills').tap();
  await takeBest(page, '10k');
  const { runTitle, date } = (await oneOff(world, 'HILLS'))!;
  const card = thursday.getByRole('button', { name: runTitle });
  assert.deepEqual([date, await card.count()], ['2026-06-11', 1]);

  await thursday.evaluate((row) => row.scrollIntoView({ block: 'center' }));
  await drag(card, { y: 66 }, { holdMs: 500 });
  await button(page, 'Save').tap();
  await button(page, 'Save').waitFor({ state: 'hidden' });
  assert.equal((await oneOff(world, 'HILLS'))!.date, '2026-06-12');
});

test('from the recorder: a new workout is run and saved, and ends on its own screen with the run', async () => {
  const { page, world } = await openRecorder('RecordActivityHome');
  await page.getByTestId('iw-types-tempo').tap();
  await takeBest(page, '5k');
  await page.getByRole('heading', { name: 'warm up' }).waitFor();
  await button(page, 'Start').tap();
  await button(page, 'Pause').waitFor();
  await button(page, 'Next Lap').waitFor();
  await run(page, 400);
  await finish(page);
  await save(page);
  const { completed, linkedActivitiesV2 } = (await oneOff(world, 'TEMPO'))!;
  assert.deepEqual([completed, linkedActivitiesV2], [true, [{ type: 'RUN' }]]);
});

test('the treadmill takes today’s planned run, or a new workout that is run until the safety key is pulled, and saved', async () => {
  const { page, world } = await openRecorder('RecordTreadmillHome');
  await page
    .getByTestId('type-selection-screen')
    .getByText(/^Tempo •/)
    .tap();
  await page.getByTestId('type-selection-screen').waitFor({ state: 'detached' });
  await button(page, /Strong/).tap();
  await button(page, /^Clear/).tap();

  await button(page, 'Add Target / Workout').tap();
  await page.getByTestId('iw-types-hills').tap();
  await takeBest(page, '5k');
  await button(page, new RegExp((await oneOff(world, 'HILLS'))!.runTitle)).waitFor();
  await page.getByTestId('connect-button').tap();
  await button(page, 'I acknowledge').tap();
  await page.getByTestId('connect-button').tap();
  await page.getByText(/^FullControl/).tap();
  await page.getByText('Speed Control').waitFor();
  await button(page, 'Done').tap();
  await page.getByTestId('start-button').tap();
  await button(page, 'I acknowledge').tap();
  await button(page, 'Pause').waitFor();
  await live(page, 200_000);
  await page.evaluate(() => window.device.bluetooth.press('safetyKey'));
  await button(page, 'End Workout').tap();
  await save(page);
  const { completed, linkedActivitiesV2 } = (await oneOff(world, 'HILLS'))!;
  assert.deepEqual([completed, linkedActivitiesV2], [true, [{ type: 'INDOOR_RUN' }]]);
});

test('a lost answer doesn’t double the workout, even if the runner goes back and chooses it again', async () => {
  const { page, world } = await openRecorder('RecordActivityHome');
  await tell(world, 'faults', { operation: 'SelectWorkoutRecommendation', after: true, status: 504 });
  await page.getByTestId('iw-types-hills').tap();
  await selectBest(page, '5k');
  await page.getByText('Something went wrong, please try again').waitFor();
  await button(page, 'Go back').last().tap();
  await page.getByTestId('recommendation-card').first().tap();
  await button(page, 'Select').tap();
  await flowEnd(page);
  await button(page, new RegExp((await oneOff(world, 'HILLS'))!.runTitle)).waitFor();
});

test('without the network, a workout that Today listed opens and starts, by way of the permissions', async () => {
  const world = await createWorld({ now: WEDNESDAY, config, accounts: { ana: { profile: { countdownTime: 0 } } } });
  const page = await openApp(world, { as: 'ana' });
  const { runTitle } = (await oneOff(world, 'EASY_RUN'))!;
  const card = page.getByTestId(/^workout-overview-card/).getByText(runTitle, { exact: true });
  await card.first().waitFor();
  // The plan, without which Today has nothing to show.
  await page.getByTestId('workout-overview-card-strength').waitFor();
  await goOffline(page);
  await page.evaluate(() => window.device.permissions.set({ motion: 'denied' }));
  await relaunch(page);

  await card.first().tap();
  await page.getByTestId('start-workout-button').tap();
  await page.getByTestId('outdoor-run-button').tap();
  await page.getByTestId('record-activity-permission-screen').waitFor();
  await page.evaluate(() => window.device.permissions.set({ motion: 'granted' }));
  await page.getByRole('switch', { name: /Motion/ }).tap();
  await button(page, 'Continue').tap();
  await button(page, 'Start').tap();
  await button(page, 'Next Lap').waitFor();

  // What became of the run is seen first after it. Later the workout opens at its top again.
  await run(page, 400);
  await finish(page);
  const toast = page.getByText('Upload failed', { exact: true });
  // It may be gone again before a slow machine reports the tap.
  await Promise.all([toast.waitFor(), page.getByTestId('save-button').tap()]);
  await toast.waitFor({ state: 'hidden' });
  const news = page.getByText(/^Oops, activity upload failed/).filter({ visible: true });
  assert.ok((await news.boundingBox())!.y < 200);
  await button(page, 'Go back').tap();
  await card.first().tap();
  assert.ok((await news.boundingBox())!.y > 300);
});

test('a scheduled workout opens in either recorder', async () => {
  const { page, world } = await openApp.at(instant.detail);
  const title = new RegExp((await oneOff(world, 'EASY_RUN'))!.runTitle);
  for (const recorder of ['outdoor', 'treadmill']) {
    await page.getByTestId('start-workout-button').tap();
    await page.getByTestId(`${recorder}-run-button`).tap();
    await button(page, title).waitFor();
    await button(page, /^(Go back|Close)$/)
      .first()
      .tap();
  }
});

test('a scheduled workout has its stretches, and can be entered by hand', async () => {
  const { page } = await openApp.at({ ...instant.detail, world: { config } });
  await button(page, /^warm-up/i).tap();
  await button(page, /secs/).first().waitFor();
  await hold(button(page, 'Hold to Finish'), 1500);
  await button(page, /^warmup\s*complete/i).waitFor();

  await button(page, /^link/i).tap();
  await button(page, 'Add Manual Activity').tap();
  await page.getByTestId('manual-activity-details-screen-duration-selector').tap();
  await page.getByTestId('minute-picker').selectOption('35');
  await button(page, 'Done').tap();
  await button(page, 'Continue').tap();
  await button(page, 'Save').tap();
  await shown(page, 'linked-activity-cards').waitFor();
  await button(page, /^remove/i).waitFor();
});

test('a benchmark rebuilds the plan, and comes back to the goal', async () => {
  const { page, world } = await openApp.at({ ...instant.benchmark, world: { config } });
  await page.getByRole('radio', { name: '5km' }).tap();
  await button(page, /^\d+:\d\d/).tap();
  for (const [part, value] of Object.entries({ hour: '0', minute: '22', second: '30' })) {
    await page.getByTestId(`${part}-picker`).selectOption(value);
  }
  await button(page, 'Done').tap();
  await page.getByRole('switch').tap();
  await button(page, 'Save').tap();
  await button(page, 'Update pace').tap();

  await shown(page, 'configure-goal-screen').getByText('22:30').waitFor({ timeout: 30_000 });
  assert.match(await page.getByTestId('distance-picker').innerText(), /^10\.00/);
  const query = '{ order: getActiveOrderV2 { estimatedRaceTime estimatedRaceTimeType } }';
  assert.deepEqual(await ask(world, 'ana', query), {
    order: { estimatedRaceTime: '22:30', estimatedRaceTimeType: 'FIVE_K' },
  });
});

test('large words leave the coaches’ faces free', async () => {
  const { page } = await openApp.at(instant.tourEnd);
  const clip = { x: 0, y: 50, width: 360, height: 150 };
  const faces = await page.screenshot({ clip });
  await page.evaluate(() => window.device.textSize.set({ scale: 2 }));
  await page.getByText('A word from the coaches').scrollIntoViewIfNeeded();
  assert.ok(faces.equals(await page.screenshot({ clip })));
});
