import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { button, shown } from './support/find.ts';
import { ask, createWorld, tell, useBrowser, type World } from './support/page.ts';
import {
  allowNotifications,
  answer,
  chooseDays,
  chooseUnits,
  goThroughIntroduction,
  orderPlan,
  question,
  signUp,
  tellTime,
  text,
} from './support/questionnaire.ts';

const openApp = useBrowser();

/** A Wednesday. */
const wishes = { now: '2027-03-10T12:00:00Z', config: { planSeconds: 0 } };

async function signUpIn(world: World) {
  const page = await openApp(world);
  await signUp(page);
  return page;
}

async function signUpByLinkOf(friend: string, world: World) {
  const theirs = await ask<{ getActiveOrderV2: { id: string } }>(world, friend, '{ getActiveOrderV2 { id } }');
  const page = await signUpIn(world);
  await page.evaluate(
    (id) => window.device.attribution.deliver({ deep_link_value: 'shareplan', deep_link_sub1: id }),
    theirs.getActiveOrderV2.id,
  );
  await button(page, 'Get started').tap();
  return page;
}

interface Order {
  plan: { weeks: { days: { runType?: string; day: string; date: string }[] }[] };
}

/** The answers as the server has them, and the runs that it has made of them. */
async function planOf(page: Page, world: World) {
  const idToken = await page.evaluate(
    () => localStorage[Object.keys(localStorage).find((key) => key.endsWith('.idToken'))!],
  );
  const signedIn = { ...world, accounts: { runner: { ...world.accounts.new!, idToken } } };
  const query = `{ getActiveOrderV2 {
    runningModelVersion runningAbility runsPerWeek daysOfWeekRun longRun terrain baseUOM startDate raceDate raceName
    plan { weeks { days { ... on Day { runType day date } } } }
  } }`;
  const { plan, ...answers } = (await ask<{ getActiveOrderV2: Order }>(signedIn, 'runner', query)).getActiveOrderV2;
  const runs = plan.weeks.flatMap(({ days }) => days).filter(({ runType }) => runType);
  const daysOf = (some: typeof runs) => [...new Set(some.map(({ day }) => day))].sort();
  return {
    answers,
    runDays: daysOf(runs.slice(0, -1)),
    longRunDays: daysOf(runs.filter(({ runType }) => runType === 'LONG_RUN')),
    lastRun: runs.at(-1)!.date,
  };
}

test('a new runner signs up, searches a race and is welcomed to a plan that ends on its day', async () => {
  const world = await createWorld(wishes);
  const page = await signUpIn(world);
  await button(page, 'Get started').tap();
  await shown(page, 'race').tap();
  await shown(page, 'search-input').pressSequentially('harbour bristol');
  await shown(page, 'race-card-0').getByText('Harbour Run').tap();
  await page.getByRole('radio', { name: '10km' }).tap();
  await button(page, 'Select Race').tap();
  await answer(page, /running ability/, 'intermediate');
  await tellTime(page);
  await answer(page, /How many days/, '3');
  await chooseDays(page, 'tuesday', 'thursday', 'saturday');
  await answer(page, /long runs/, 'thursday');
  await allowNotifications(page);
  await answer(page, /start/);
  await chooseUnits(page, /miles/i);
  await text(page, /weeks • 6.21mi/);
  assert.doesNotMatch(page.url(), /THURSDAY|Harbour/);
  await orderPlan(page);
  await goThroughIntroduction(page, /Hi Zoe, welcome to your Harbour Run 10km Plan/);

  const days = ['TUESDAY', 'THURSDAY', 'SATURDAY'];
  assert.deepEqual(await planOf(page, world), {
    answers: {
      runningModelVersion: 'V2',
      runningAbility: 'INTERMEDIATE',
      runsPerWeek: '3',
      daysOfWeekRun: days,
      longRun: 'THURSDAY',
      terrain: 'Rolling',
      baseUOM: 'MILES',
      startDate: '2027-07-12',
      raceDate: '2027-09-19',
      raceName: 'Harbour Run 10km',
    },
    runDays: days.toSorted(),
    longRunDays: ['THURSDAY'],
    lastRun: '2027-09-19',
  });
});

/** Presses "back" until this question is in front. */
async function backTo(page: Page, title: RegExp) {
  while (!(await page.getByRole('heading', { name: title }).isVisible())) {
    const last = await page.getByRole('heading').filter({ visible: true }).last().innerText();
    await button(page, 'Go back').last().tap();
    await page.getByRole('heading', { name: last, exact: true }).filter({ visible: true }).waitFor({ state: 'hidden' });
  }
}

test('a question opens with the answer from before a step back or the end of the app, if it still fits', async () => {
  const world = await createWorld(wishes);
  const page = await signUpIn(world);
  await button(page, 'Get started').tap();
  await shown(page, 'distance').tap();
  await answer(page, /distance goal/, 'tenK');
  await answer(page, /how hilly/, 'Hilly');
  await answer(page, /running ability/, 'intermediate');
  await tellTime(page);
  await answer(page, /How many days/, '4');
  await chooseDays(page, 'monday', 'wednesday', 'friday', 'saturday');
  await answer(page, /long runs/, 'saturday');
  await allowNotifications(page);
  await answer(page, /start/, 'MONDAY');
  await question(page, /How long/);

  await backTo(page, /distance goal/);
  await answer(page, /distance goal/, 'halfMarathon');
  for (const title of [/how hilly/, /running ability/, /race time/, /How many days/]) await answer(page, title);
  await chooseDays(page, 'monday', 'wednesday', 'friday', 'sunday');
  await question(page, /long runs/);
  assert.ok(await button(page, 'Continue').isDisabled());

  await page.reload();
  await page.getByTestId('today-tab').waitFor();
  await page.evaluate(() => window.device.system.openLink('com.mosswing.dev://createPlan'));
  await shown(page, 'distance').tap();
  for (const title of [/distance goal/, /how hilly/, /running ability/, /race time/, /How many days/, /Which days/])
    await answer(page, title);
  await answer(page, /long runs/, 'sunday');
  for (const title of [/start/, /How long/, /half marathon race on/, /Which units/]) await answer(page, title);
  await orderPlan(page);
  await question(page, /welcome to your Half Marathon/);
  const days = ['MONDAY', 'WEDNESDAY', 'FRIDAY', 'SUNDAY'];
  assert.partialDeepStrictEqual(await planOf(page, world), {
    answers: {
      runningAbility: 'INTERMEDIATE',
      runsPerWeek: '4',
      daysOfWeekRun: days,
      longRun: 'SUNDAY',
      terrain: 'Hilly',
    },
    runDays: days.toSorted(),
  });
});

test('a new runner joins a friend’s plan, on days of their own, though the app ends on the way', async () => {
  const world = await createWorld(wishes);
  const page = await signUpByLinkOf('friend', world);
  await answer(page, /Ready to join Friend's Harbour Run/);
  await question(page, /race time/);
  // The app ends. Next time it brings the invitation back.
  await page.reload();
  await answer(page, /Ready to join Friend's Harbour Run/);
  await tellTime(page);
  await answer(page, /Which days/, 'sunday', 'saturday');
  await answer(page, /long runs/, 'saturday');
  await allowNotifications(page);
  await chooseUnits(page, /kilomet/i);
  await text(page, 'Your current weekly mileage is 26km');
  await orderPlan(page);
  await question(page, /welcome to your Harbour Run Half Marathon Plan/);

  const days = ['MONDAY', 'WEDNESDAY', 'FRIDAY', 'SATURDAY'];
  assert.deepEqual(await planOf(page, world), {
    answers: {
      runningModelVersion: 'V2',
      runningAbility: 'INTERMEDIATE',
      runsPerWeek: '4',
      daysOfWeekRun: days,
      longRun: 'SATURDAY',
      terrain: 'Rolling',
      baseUOM: 'KILOMETERS',
      startDate: '2027-03-15',
      raceDate: '2027-06-06',
      raceName: 'Harbour Run Half Marathon',
    },
    runDays: days.toSorted(),
    longRunDays: ['SATURDAY'],
    lastRun: '2027-06-06',
  });
});

test('who copies a plan that is over chooses dates of their own', async () => {
  const world = await createWorld(wishes);
  const page = await signUpByLinkOf('done', world);
  await answer(page, /Ready to join Done's Half Marathon/);
  await tellTime(page);
  await answer(page, /Which days/);
  await answer(page, /long runs/, 'sunday');
  await allowNotifications(page);
  await answer(page, /start/, 'MONDAY');
  await answer(page, /How long/, 'medium');
  await answer(page, /half marathon race on/);
  await chooseUnits(page, /kilomet/i);
  await text(page, /Your plan starts on/);
  assert.doesNotMatch(await shown(page, 'copied-plan').innerText(), /starts on/);
  await orderPlan(page);
  await question(page, /welcome to your Half Marathon/);
  assert.partialDeepStrictEqual(await planOf(page, world), {
    answers: { startDate: '2027-03-15' },
    lastRun: '2027-06-06',
  });
});

test('a new runner passes every optional page on the way to a plan of the catalogue, in miles', async () => {
  const world = await createWorld(wishes);
  const page = await signUpIn(world);
  const layers = {
    onboarding: { showCoachIntroduction: true, showTestimonial: true, showSocialProof: true },
    age_and_gender: { showDateOfBirthScreen: true, showGenderScreen: true },
  };
  await page.evaluate((on) => window.device.flags.set({ layers: on }), layers);
  await button(page, 'Get started').tap();
  await answer(page, /Coach Zuvo/);
  await shown(page, 'maintenance').tap();
  await answer(page, /running ability/, 'intermediate');
  await answer(page, /great company/);
  await page.locator('input[type=date]').fill('1990-12-17');
  await answer(page, /date of birth/);
  await question(page, /gender/);
  await page.getByRole('radio').first().tap();
  await answer(page, /gender/);
  await text(page, 'Winter Maintenance');
  await shown(page, 'create-plan-button').tap();
  await button(page, 'Continue').tap();
  await tellTime(page);
  await answer(page, /How many days/, '3');
  await chooseDays(page, 'monday', 'wednesday', 'friday');
  await answer(page, /long runs/, 'friday');
  await chooseUnits(page, /miles/i);
  await allowNotifications(page);
  await orderPlan(page);
  await question(page, /welcome to your Winter Maintenance/);
  assert.partialDeepStrictEqual(await planOf(page, world), {
    answers: { runningModelVersion: 'V1', baseUOM: 'MILES' },
    runDays: ['FRIDAY', 'MONDAY', 'WEDNESDAY'],
    longRunDays: ['FRIDAY'],
  });
});

test('a runner with a plan orders one for a distance, and is welcomed to the new one only', async () => {
  const world = await createWorld({ ...wishes, config: { planSeconds: 600 } });
  const page = await openApp(world, { as: 'ana', path: '/managePlan' });
  await button(page, 'Start new plan').tap();
  await shown(page, 'distance').tap();
  await answer(page, /distance goal/, 'tenK');
  await answer(page, /how hilly/, 'Hilly');
  await answer(page, /running ability/);
  await answer(page, /race time/);
  await answer(page, /How many days/);
  await answer(page, /Which days/);
  await answer(page, /long runs/);
  await answer(page, /start/, 'MONDAY');
  await answer(page, /How long/, 'medium');
  await answer(page, /10.* race on/);
  const asked = page.waitForResponse((response) => !!response.request().postData()?.includes('PollOrderStatus'));
  await orderPlan(page);
  await asked;
  assert.ok(await page.getByTestId('order-loading-screen').isVisible());

  await tell(world, 'clock', { advance: 600_000 });
  await goThroughIntroduction(page, /Hi Ana, welcome to your 10/);
  const { answers, lastRun } = await planOf(page, world);
  assert.partialDeepStrictEqual(answers, {
    terrain: 'Hilly',
    startDate: '2027-03-15',
    raceDate: lastRun,
    raceName: null,
  });
});

test('a runner’s own ultra keeps its Sunday on the way through the catalogue', async () => {
  const world = await createWorld(wishes);
  const page = await openApp(world, { as: 'ana', path: '/createPlan' });
  await shown(page, 'race').tap();
  await shown(page, 'search-input').fill('zzz');
  await button(page, /Don't see your race/).tap();
  await page.getByPlaceholder("What's the name of your race?").fill('Round the Lake');
  await page.getByPlaceholder('What city is the race in?').fill('Annecy');
  await button(page, /^Country/).tap();
  await page.getByPlaceholder('Search country').fill('fran');
  await page.getByText('France', { exact: true }).tap();
  await page.locator('input[type=date]').fill('2027-08-01');
  await page.getByRole('radio', { name: 'Custom' }).tap();
  await page.getByPlaceholder('10', { exact: true }).fill('99,5');
  await button(page, 'Add').tap();
  await answer(page, /running ability/, 'advanced');
  await button(page, 'View all plans').tap();
  await page.getByRole('radio', { name: 'Ultra' }).tap();
  await button(page, /100K Ultra/).tap();
  await button(page, 'Create this plan').tap();
  await answer(page, /race time/);
  await answer(page, /How many days/);
  await answer(page, /Which days/);
  await answer(page, /long runs/);
  await answer(page, /training for a Race/);
  await text(page, /Annecy, France/);
  await orderPlan(page);
  await question(page, /welcome to your Round the Lake Plan/);
  assert.equal((await planOf(page, world)).lastRun, '2027-08-01');
});

test('a partner’s race opens once', async () => {
  const page = await openApp(await createWorld(wishes), { as: 'partner' });
  await question(page, /Harbour Run Half Marathon/);
  const cleared = page.waitForResponse((response) => !!response.request().postData()?.includes('ClearPartnerRace'));
  await button(page, 'Go back').tap();
  await cleared;
  await page.getByTestId('train-tab').tap();
  await page.getByTestId('today-tab').tap();
  assert.equal(await page.getByTestId('race-overview-screen').count(), 0);
});
