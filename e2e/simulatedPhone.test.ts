import assert from 'node:assert/strict';
import { test } from 'node:test';

import { signedOut } from './screens/signedOut.ts';
import { train } from './screens/train.ts';
import { accessibilityFindings, insetFindings } from './support/findings.ts';
import { drag, goOffline, goOnline, relaunch, setFlags, swipe, takePageErrors, useBrowser } from './support/page.ts';

const openApp = useBrowser();

test('a finger swipes through the welcome pages and drags a sheet away', async () => {
  const { page: welcome } = await openApp.at(signedOut.welcome);
  const title = welcome.getByText(/^Take your running/);
  await swipe(title, { x: -160 });
  await welcome.waitForFunction((first) => first!.getBoundingClientRect().right <= 0, await title.elementHandle());

  const { page } = await openApp.at(signedOut.resetMailSent);
  const sheet = page.getByText('Reset email has been sent');
  await drag(sheet, { y: 250 });
  await sheet.waitFor({ state: 'detached' });
});

test('gates and a lost connection outlive a relaunch', async () => {
  const { page } = await openApp.at(train.overview);
  await setFlags(page, { today_screen: false });
  await page.getByTestId('today-tab').waitFor({ state: 'detached' });
  await goOffline(page);
  await relaunch(page);
  await page.getByTestId('train-tab').waitFor();
  assert.equal(await page.getByTestId('today-tab').count(), 0);

  const isReached = () => page.evaluate(() => fetch('/').then(Boolean, () => false));
  assert.equal(await isReached(), false);
  await goOnline(page);
  assert.equal(await isReached(), true);
});

test('what a screen gets wrong is noticed', async () => {
  const { page } = await openApp.at(signedOut.password);
  const thrown = page.waitForEvent('pageerror');
  await page.evaluate(() => {
    document.body.insertAdjacentHTML(
      'beforeend',
      `<div style="position: fixed; top: 8px">Title</div>
       <div style="position: fixed; bottom: 0">Small print</div>
       <button style="position: fixed; top: 400px"></button>`,
    );
    void Promise.reject(new Error('Nobody waits for this'));
  });
  await thrown;
  assert.match(takePageErrors(page).join(), /Nobody waits for this/);
  assert.deepEqual(await insetFindings(page), ['beside the notch: Title', 'under the home bar: Small print']);
  assert.match((await accessibilityFindings(page)).join(), /^button-name/);
});
