import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { account } from './screens/account.ts';
import { keptRun } from './screens/activities.ts';
import { activityDetail } from './screens/activityDetail.ts';
import { manual } from './screens/manual.ts';
import { posting } from './screens/posting.ts';
import { buttonInFront as button, shown } from './support/find.ts';
import { keptOnPhone } from './support/keptOnPhone.ts';
import { tell, useBrowser, type World } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';

const openApp = useBrowser();

/** The service refuses the phone's tokens from now on, and the app hears of it: its runner is at work and stays. */
async function endSession(page: Page, world: World) {
  await tell(world, 'clock', { advance: 31 * 86_400_000 });
  const refused = page.waitForResponse((answer) => answer.url().endsWith('/identity') && answer.status() === 400);
  await page.evaluate(() => window.device.system.set({ appState: 'background' }));
  await page.evaluate(() => window.device.clock.advance(6 * 60_000));
  await page.evaluate(() => window.device.system.set({ appState: 'active' }));
  await refused;
}

const signIn = async (page: Page, name: string) => {
  await page.evaluate((email) => window.device.signIn!(email, 'Running1'), `${name}@example.com`);
  await page.getByTestId('today-tab').waitFor();
};

async function openNewPost(page: Page) {
  await page.getByTestId('community-tab').tap();
  await button(page, 'Post').tap();
  return shown(page, 'title-input').inputValue();
}

const askToSignIn = (page: Page) => page.getByText(/^You have been signed out/).waitFor();

test('a post outlives the session in which it was written, for its writer alone', async () => {
  const { page, world } = await openApp.at(posting.writtenPost, { rests: true });
  await endSession(page, world);
  await page.getByPlaceholder('What are your thoughts?').fill('Worth every step');
  await page.getByTestId('submit-post-button').tap();
  await askToSignIn(page);

  await signIn(page, 'miles');
  assert.equal(await openNewPost(page), '');
  await signIn(page, 'ana');
  assert.equal(await openNewPost(page), 'Hill repeats in the rain');
  assert.equal(await page.getByPlaceholder('What are your thoughts?').inputValue(), 'Worth every step');
});

for (const [what, entry, field, save] of [
  ['an entered activity', manual.summary, 'manual-activity-summary-screen-name', 'manual-activity-summary-screen-save'],
  ['an edited activity', activityDetail.edit, 'activity-name-input', 'update-button'],
] as const) {
  test(`${what} that is saved after the session has ended is sent once its runner is back`, async () => {
    const { page, world } = await openApp.at(entry, { rests: true });
    await shown(page, field).fill('Kept for later');
    await endSession(page, world);
    await shown(page, save).tap();
    await askToSignIn(page);
    await signIn(page, 'miles');
    await signIn(page, entry.as!);
    await page.getByTestId('activities-tab').tap();
    await page.getByText('Kept for later').filter({ visible: true }).first().waitFor();
  });
}

test('a comment that was begun and left keeps nobody in an app without answers', async () => {
  const { page, world } = await openApp.at(posting.comment, { rests: true });
  await page.getByTestId('today-tab').tap();
  await endSession(page, world);
  await askToSignIn(page);
  assert.match(await keptOnPhone(page), /see you on Sunday/);
});

test('"Delete account" after the session has ended asks to sign in again, and keeps the unsent run', async () => {
  const entry = {
    ...account.overview,
    faults: [{ path: 'rodWorkoutUpload', times: 99, status: 500 }],
    stored: { RECORD_WORKOUTS: [keptRun('kept', 'Tuesday Morning Run', Date.UTC(2026, 2, 3, 8))] },
  };
  const { page, world } = await openApp.at(entry, { rests: true });
  await scrollTo(button(page, 'Delete Account'));
  await button(page, 'Delete Account').tap();
  // Not before, or the waiting run hears of the session's end first.
  await page.route('**/graphql', async (route) => {
    const deletes = route.request().postData()?.includes('DeleteUserAccount');
    if (deletes) await tell(world, 'clock', { advance: 31 * 86_400_000 });
    await route.continue();
  });
  await button(page, 'Delete account').tap();
  await askToSignIn(page);
  assert.match(await keptOnPhone(page), /Tuesday Morning Run/);
});
