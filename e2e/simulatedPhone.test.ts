import assert from 'node:assert/strict';
import { test } from 'node:test';

import { record } from './screens/record.ts';
import { signedOut } from './screens/signedOut.ts';
import { train } from './screens/train.ts';
import { accessibilityFindings, insetFindings } from './support/findings.ts';
import {
  drag,
  goOffline,
  goOnline,
  relaunch,
  setFlags,
  swipe,
  takePageErrors,
  tell,
  useBrowser,
} from './support/page.ts';
import { SMALL_PHONE } from './support/phone.ts';
import { until } from './support/until.ts';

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

test('time is fast only while a run is watched, and the panel moves phone and backend together', async () => {
  const { page, world } = await openApp.at(record.firstStep);
  await page.setViewportSize({ width: 1300, height: 900 });
  await page.reload();
  const phone = page.frameLocator('iframe');
  const panel = (name: string) => page.getByRole('complementary').getByRole('button', { name, exact: true });
  const frame = () => page.frames()[1]!;
  const rate = () => frame().evaluate(() => window.device.clock.state().rate);
  const isFast = () => until(async () => (await rate()) === 40);
  const isOrdinary = () => until(async () => (await rate()) === 1);
  const setHidden = (isHidden: boolean) =>
    frame().evaluate((value) => {
      Object.defineProperty(document, 'hidden', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    }, isHidden);
  /** How far each is ahead of the real time, in seconds. */
  const areAhead = async (seconds: number) => {
    const { now } = (await (await tell(world, 'clock', {})).json()) as { now: number };
    const clocks = [now, await frame().evaluate(() => window.device.clock.now())];
    return clocks.every((time) => Math.abs((time - Date.now()) / 1000 - seconds) < 5);
  };

  await phone.getByRole('button', { name: 'Pause', exact: true }).waitFor();
  assert.equal(await rate(), 1);
  await panel('run').click();
  await isFast();
  await setHidden(true);
  await isOrdinary();
  await setHidden(false);
  await isFast();
  await phone.getByRole('button', { name: 'Pause', exact: true }).click();
  await isOrdinary();
  // A second press so soon would count as a slip.
  await frame().evaluate(() => window.device.clock.advance(2000));
  await phone.getByRole('button', { name: 'Resume', exact: true }).click();
  await isFast();
  await page.reload();
  await phone.getByRole('button', { name: 'Pause', exact: true }).waitFor();
  assert.equal(await rate(), 1);

  await panel('+ 1 day').click();
  await panel('Set everything back').click();
  await until(() => areAhead(0));
  await panel('+ 1 day').click();
  await until(() => areAhead(86_400));
  await page.setViewportSize(SMALL_PHONE);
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
