import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import * as route from '../src/services/routes/names.ts';
import { screen } from './screens/entry.ts';
import { goal } from './screens/goal.ts';
import { button } from './support/find.ts';
import { ask, createWorld, useBrowser, type World } from './support/page.ts';

const openApp = useBrowser();

const world = { config: { planSeconds: 0 } };

const question = (page: Page, name: RegExp) => page.getByRole('heading', { name }).waitFor();

/** Waits for a question, picks these of its options, and goes on. */
async function answer(page: Page, title: RegExp, ...options: string[]) {
  await question(page, title);
  for (const option of options) await page.getByTestId(option).filter({ visible: true }).tap();
  await button(page, 'Continue').tap();
}

async function orderPlan(page: Page, welcome: RegExp) {
  await button(page, 'Get started').tap();
  await page.getByTestId('order-loading-screen').waitFor();
  await page.evaluate(() => window.device.clock.advance(25_000));
  await page.getByText(welcome).waitFor();
}

async function activeOrder(at: World, as: string) {
  const query = `{ getActiveOrderV2 {
    planId runningModelVersion runningAbility estimatedRaceTime runsPerWeek daysOfWeekRun longRun race { id }
  } }`;
  return (await ask<{ getActiveOrderV2: object }>(at, as, query)).getActiveOrderV2;
}

test('somebody who doesn’t run yet is led from the goal to couch to 5K', async () => {
  const { page, world: at } = await openApp.at({ ...goal.question, world });
  assert.equal(await button(page, 'Go back').count(), 0);
  await button(page, 'Run a first 5k').tap();
  await page.getByText('From the sofa to 30 minutes without a break').waitFor();
  await button(page, 'Select plan').tap();
  await answer(page, /How active/, 'low');
  await answer(page, /How many days/, '2');
  await answer(page, /Which days/, 'monday', 'wednesday', 'friday', 'saturday');
  await answer(page, /long runs/, 'sunday');
  await answer(page, /Which units/, 'miles');
  await page.getByText('2x more likely').waitFor();
  await page.evaluate(() => window.device.permissions.set({ notifications: 'granted' }));
  await button(page, 'Continue').tap();
  await question(page, /plan is ready/);
  assert.doesNotMatch(page.url(), /SUNDAY/);
  await orderPlan(page, /welcome to your New to Running/);

  assert.deepEqual(await activeOrder(at, 'new'), {
    planId: 'NEW_TO_RUNNING',
    runningModelVersion: 'V1',
    runningAbility: 'NEW_TO_RUNNING',
    estimatedRaceTime: '45:00',
    runsPerWeek: '2',
    daysOfWeekRun: ['TUESDAY', 'THURSDAY', 'SUNDAY'],
    longRun: 'SUNDAY',
    race: null,
  });
});

test('a runner with a plan changes to one out of the whole catalogue, on the earlier answers', async () => {
  const at = await createWorld(world);
  const before = await activeOrder(at, 'ana');
  const page = await openApp(at, { as: 'ana', path: '/createPlan' });
  await button(page, /^General training/).tap();
  await answer(page, /running ability/);
  await button(page, 'View all plans').tap();
  await page.getByRole('radio', { name: 'Other' }).tap();
  await button(page, /Get Fit/).tap();
  await button(page, 'Learn more').tap();
  await page.getByTestId('plan-learn-more-modal-screen').waitFor();
  await button(page, 'Close').tap();
  await button(page, 'Create this plan').tap();
  await answer(page, /race time/);
  await answer(page, /How many days/, '1');
  await answer(page, /Which days/);
  await answer(page, /long runs/);
  await orderPlan(page, /welcome to your Get Fit/);

  assert.deepEqual(await activeOrder(at, 'ana'), {
    ...before,
    planId: 'NEW_YEAR_FIT_PLAN',
    runningModelVersion: 'V1',
    runsPerWeek: '1',
    race: null,
  });
});

test('a race of 100 km gets a plan for 100 km, and the summary names no other distance', async () => {
  const at = await createWorld({ ...world, now: '2027-03-10T12:00:00Z' });
  const page = await openApp(at, { as: 'ana', path: '/createPlan' });
  await page.getByTestId('race').tap();
  await page.getByTestId('search-input').fill('bath skyline 100');
  await page
    .getByTestId('race-card-0')
    .getByText(/Skyline Ultra/)
    .tap();
  await page.getByRole('radio', { name: '100km' }).tap();
  await button(page, 'Select Race').tap();
  await answer(page, /running ability/, 'advanced');
  await page.getByText('100K Ultra').waitFor();
  await button(page, 'Select plan').tap();
  await answer(page, /race time/);
  await answer(page, /How many days/);
  await answer(page, /Which days/);
  await answer(page, /long runs/);
  await answer(page, /training for a race/i);
  await question(page, /plan is ready/);
  await page.getByText('Skyline Ultra 100km Plan').waitFor();
  const summary = page.getByTestId('your-plan-is-ready-screen-v2');
  await summary.getByText('16 weeks • 100km').waitFor();
  assert.doesNotMatch(await summary.innerText(), /50 ?k/i);
});

const fromTheApp = screen(route.ROUTE_WHATS_YOUR_GOAL, {
  as: 'ana',
  stacks: [route.ROUTE_SECURE_ONBOARDING_STACK_ROOT],
  shows: { button: 'Go back' },
});

const openings: Record<string, () => Promise<Page>> = {
  'for a first plan': async () => (await openApp.at(goal.question)).page,
  'from the app': async () => (await openApp.at(fromTheApp)).page,
  'by a link at the start': async () => openApp(await createWorld(), { as: 'ana', path: '/createPlan' }),
};

for (const [how, open] of Object.entries(openings)) {
  test(`the close button leaves a questionnaire that was opened ${how}`, async () => {
    const page = await open();
    await button(page, 'Run a distance goal').tap();
    await question(page, /distance goal/);
    await button(page, 'Close').tap();
    await page.getByTestId('train-tab').tap();
  });
}

test('two taps on the close button close the questionnaire alone', async () => {
  const page = await openApp(await createWorld(), { as: 'ana', path: '/managePlan' });
  await button(page, /new plan/i).tap();
  await question(page, /your goal/);
  await button(page, 'Close').evaluate((close: HTMLElement) => [close.click(), close.click()]);
  await button(page, /new plan/i).waitFor();
});
