import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { account } from './screens/account.ts';
import { keptRun } from './screens/activities.ts';
import { buttonInFront as button } from './support/find.ts';
import { keptOnPhone, waitUntilGone } from './support/keptOnPhone.ts';
import { ask, createWorld, relaunch, tell, useBrowser } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';

const openApp = useBrowser();

const openAccount = (page: Page) => page.getByTestId('profile-icon').filter({ visible: true }).tap();
const goBack = (page: Page) => button(page, 'Go back').tap();

async function openSetting(page: Page, name: string) {
  await scrollTo(button(page, name));
  await button(page, name).tap();
}

/** The colour of the screen in front. */
const background = (page: Page) =>
  page.getByTestId('account-overview-screen').evaluate((screen) => getComputedStyle(screen).backgroundColor);

test('miles, effort and a plan in whole miles show at once, and after a restart', async () => {
  const world = await createWorld({ config: { planSeconds: 0 } });
  const page = await openApp(world, { as: 'ana' });
  await openAccount(page);
  await openSetting(page, 'Units of Measure');
  await page.getByRole('checkbox').tap();
  await page.getByRole('radio', { name: 'Miles', exact: true }).tap();
  await page.getByRole('radio', { name: 'RPE' }).tap();
  await page.getByRole('radio', { name: 'Optimized for Miles' }).tap();
  await button(page, 'Update').tap();
  await page.getByTestId('order-loading-screen').waitFor();
  await page.evaluate(() => window.device.clock.advance(25_000));
  await page.getByTestId('account-overview-screen').waitFor();

  await openSetting(page, 'My Shoes');
  await page.getByText(/^\d+\/497 mi$/).waitFor();
  await goBack(page);
  await relaunch(page);
  await openAccount(page);
  await openSetting(page, 'Units of Measure');
  for (const name of ['Optimized for Miles', 'RPE']) {
    assert.equal(await page.getByRole('radio', { name }).getAttribute('aria-checked'), 'true', name);
  }
});

test('a theme is tried on its own page, then applied to the whole app for good', async () => {
  const { page } = await openApp.at(account.overview);
  const light = await background(page);
  await openSetting(page, 'Theme');
  await page.getByRole('radio', { name: 'Dark', exact: true }).tap();
  await goBack(page);
  assert.equal(await background(page), light);

  await openSetting(page, 'Theme');
  await page.getByRole('radio', { name: 'Dark', exact: true }).tap();
  await button(page, 'Apply').tap();
  await page.getByText('Applying theme').waitFor({ state: 'detached' });
  await goBack(page);
  const dark = await background(page);
  assert.notEqual(dark, light);
  await relaunch(page);
  await openAccount(page);
  assert.equal(await background(page), dark);
});

test('the new look is shown and tried, and the way back is in reach', async () => {
  const { page } = await openApp.at(account.newLook);
  await button(page, 'Continue').tap();
  await page.getByRole('switch', { name: 'Try it out!' }).tap();
  await page.getByRole('switch', { name: 'Try it out!', checked: true }).waitFor();
  await goBack(page);
  await button(page, 'Continue').waitFor();
});

test('the home screen takes the chosen icon, and a refusal leaves the old one', async () => {
  const { page } = await openApp.at({ ...account.icon, platform: 'android' });
  const isChosen = (name: string) => page.getByRole('radio', { name }).getAttribute('aria-checked');
  await page.getByRole('radio', { name: 'Pride' }).tap();
  await page.getByText('App Icon Updated').waitFor();
  assert.equal(await page.evaluate(() => window.device.appIcon.get().name), 'prideicon');

  await page.evaluate(() => window.device.fail('appIcon.changeIcon', 'Refused'));
  await page.getByRole('radio', { name: 'Santa' }).tap();
  await page.getByText('Something went wrong, please try again').waitFor();
  assert.deepEqual([await isChosen('Pride'), await isChosen('Santa')], ['true', 'false']);
});

test('a switch that the server refuses jumps back and says so; one that it takes changes the workouts', async () => {
  const { page, world } = await openApp.at(account.workouts);
  const warmUp = page.getByTestId('open-warmup-toggle').getByRole('switch');
  await tell(world, 'faults', { operation: 'UpdateWorkoutSettings', times: 1, status: 500 });
  await warmUp.tap();
  await page.getByText('Something went wrong, please try again').waitFor();
  assert.equal(await warmUp.getAttribute('aria-checked'), 'false');

  // One that was asked for before may still be on its way.
  let isSent = false;
  const newPlan = page.waitForRequest((request) => {
    isSent ||= !!request.postData()?.includes('UpdateWorkoutSettings');
    return isSent && !!request.postData()?.includes('GetWeekDetail');
  });
  await warmUp.tap();
  await newPlan;
  const steps = 'weeks { days { ... on Day { outdoor { stepsV2 { description } } } } }';
  const plan = await ask(world, 'ana', `{ getActiveOrderV2 { plan { ${steps} } } }`);
  assert.match(JSON.stringify(plan), /OWU /);

  await page.getByTestId('pace-targets-toggle').getByRole('switch').tap();
  const easy = page.getByTestId('pace-targets-easy-run-toggle').getByRole('switch');
  assert.equal(await easy.getAttribute('aria-disabled'), 'true');
});

test('runs that others share can be kept out of the community', async () => {
  const { page } = await openApp.at(account.community);
  await page.getByRole('switch').tap();
  await goBack(page);
  const asked = page.waitForRequest((request) => !!request.postData()?.includes('"hideShareYourRunPosts":true'));
  await page.getByTestId('community-tab').tap();
  await asked;
});

test('name, address and picture change wherever the runner is shown', async () => {
  const { page, world } = await openApp.at({ ...account.profile, as: 'new', shows: { text: 'new@example.com' } });
  await button(page, 'New').tap();
  await page.getByTestId('name-input').fill('mary-Ann ');
  await button(page, 'Done').tap();
  await button(page, 'Go back').waitFor();
  await goBack(page);
  await button(page, 'Mary-Ann').waitFor();

  await button(page, 'new@example.com').tap();
  await page.getByTestId('email-input').fill('Mary@example.com');
  await button(page, 'Done').tap();
  await button(page, 'Confirm').tap();
  await page.getByText('Update your email?').waitFor({ state: 'detached' });
  await goBack(page);
  await button(page, 'mary@example.com').waitFor();

  await button(page, 'Profile picture').tap();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Choose from gallery').tap();
  await (await chooser).setFiles('assets/app/icon.png');
  await page.locator('img[src*="/pictures/"]').filter({ visible: true }).waitFor();
  const { userProfile } = await ask<{ userProfile: object }>(world, 'new', '{ userProfile { name email picture } }');
  assert.match(JSON.stringify(userProfile), /"Mary-Ann","email":"mary@example.com","picture":"http/);
  assert.deepEqual(await page.evaluate(() => window.device.files()), []);
});

test('signing out takes everything of the runner off the phone, even if the page closes first', async () => {
  const { page, world } = await openApp.at(account.overview, { rests: true });
  const { id } = world.accounts.ana!;
  await openSetting(page, 'My Shoes');
  await page.getByText('Daily shoe').tap();
  await page.waitForTimeout(1200);
  assert.match(await keptOnPhone(page), /Daily shoe/);
  await button(page, 'Go back').tap();
  await goBack(page);

  await scrollTo(page.getByTestId('sign-out-button'));
  await page.evaluate(() => window.device.clock.stop());
  await page.getByTestId('sign-out-button').tap();
  await goBack(page);
  await page.getByTestId('sign-out-button').waitFor({ state: 'detached' });
  await page.evaluate(() => window.device.clock.run(1));
  await page.getByTestId('existing-user-button').waitFor();
  await waitUntilGone(page, new RegExp(`${id}|ana@example|Daily shoe|eyJ`));
});

test('a deleted account leaves no run, no token and no name behind', async () => {
  const entry = {
    ...account.overview,
    faults: [{ path: 'rodWorkoutUpload', times: 99, status: 500 }],
    stored: { RECORD_WORKOUTS: [keptRun('kept', 'Tuesday Morning Run', Date.UTC(2026, 2, 3, 8))] },
  };
  const { page, world } = await openApp.at(entry, { rests: true });
  await tell(world, 'faults', { operation: 'DeleteUserAccount', times: 1, status: 500 });
  const remove = async () => {
    await openSetting(page, 'Delete Account');
    await button(page, 'Delete account').tap();
  };
  await remove();
  await page.getByText('Something went wrong, please try again').waitFor();
  assert.match(await keptOnPhone(page), /Tuesday Morning Run/);

  await remove();
  await page.getByTestId('existing-user-button').waitFor();
  await waitUntilGone(page, new RegExp(`${world.accounts.ana!.id}|ana@example|Tuesday Morning Run|eyJ`));
});
