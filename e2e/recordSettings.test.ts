import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { record } from './screens/record.ts';
import { recordSettings } from './screens/recordSettings.ts';
import { button } from './support/find.ts';
import { ask, useBrowser } from './support/page.ts';
import { run } from './support/run.ts';

const openApp = useBrowser();

const toggle = (page: Page, name: string) => page.getByRole('switch', { name }).tap();
const spoken = (page: Page) => page.evaluate(() => window.device.speech.spoken());

async function changeSettings(page: Page, change: () => Promise<unknown>) {
  await button(page, /settings/i).tap();
  await change();
  await button(page, 'Go back').last().tap();
}

test('settings that are changed during a run change what it does', async () => {
  const { page } = await openApp.at(record.freeRun);
  await button(page, 'Start').tap();
  await button(page, 'Pause').waitFor();

  await changeSettings(page, async () => {
    await page.getByRole('radio', { name: 'Half Kilometer' }).tap();
    await button(page, /^Volume/).tap();
    await page.getByRole('radio', { name: 'Quiet' }).tap();
    await button(page, 'Go back').last().tap();
    await toggle(page, 'Start, Stop');
    await toggle(page, 'Auto Pause');
  });
  await run(page, 550);
  const lastCue = await page.evaluate(() => window.device.calls.findLast(({ call }) => call === 'speak')!.args);
  assert.match(JSON.stringify(lastCue), /^\["0\.5 kilometers in\..*"volume":0\.3/);

  await page.evaluate(() => window.device.clock.advance(15_000));
  await page.getByText('Auto-Paused').first().waitFor();
  await button(page, /settings/i).tap();
  await toggle(page, 'Auto Pause');
  await button(page, 'Pause').waitFor();
  assert.equal((await spoken(page)).at(-1), lastCue[0], 'the pause and its end were not spoken');
});

test('a run that waits for motion offers Start again when that is switched off', async () => {
  const { page } = await openApp.at(record.waitingForMotion);
  await changeSettings(page, () => toggle(page, 'Start on Motion'));
  await button(page, 'Start').tap();
  await button(page, 'Pause').waitFor();
});

test('Strava is connected on its own page, and Continue opens the recorder', async () => {
  const { page, world } = await openApp.at({ ...recordSettings.permissions, as: 'miles' });
  const opened = page.waitForEvent('popup');
  await page.getByTestId('strava-toggle').tap();
  const saved = page.waitForResponse((answer) => !!answer.request().postData()?.includes('UpdateToggleWatch'));
  await (await opened).getByRole('link', { name: 'Allow', exact: true }).click({ noWaitAfter: true });
  await saved;
  assert.match(
    JSON.stringify(await ask(world, 'miles', '{ userProfile { stravaToken { accessToken } } }')),
    /connected/,
  );

  await button(page, 'Continue').tap();
  await button(page, 'Start').waitFor();
  assert.equal(await page.getByTestId('record-activity-permission-screen').count(), 0);
});
