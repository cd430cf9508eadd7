import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createWorld, useBrowser } from './support/page.ts';
import { compressedKilobytes, firstScripts, scriptsOfPart } from './support/start.ts';

const openApp = useBrowser();

/** Before raising one, see what has come in: mostly an import that belongs behind `onDemand` or `lazyScreen`. */
const MOST_KB = { welcome: 400, signedInFrame: 360 };

/** A text out of each of what the welcome screen does without. */
const LATER = {
  'the animation library': '[Reanimated]',
  'the whole text table': 'Plan Introduction',
  'the requests for workouts': 'query GetWeekDetail',
  'the requests of the account screens': 'query GetAccountOverview',
  'the Bluetooth link': 'Starting device scan',
  'the treadmill recorder': 'Safety key pulled',
  'all requests of the API': 'query GetCommunityFeed',
  'all enumerations of the API': 'RpeKilometers',
  'the names of all screens': 'WhatUltraGoal',
  'the addresses of all pictures': 'KELVO_PODCAST',
};

test('the welcome screen waits for little code', async () => {
  const page = await openApp(await createWorld());
  await page.getByTestId('welcome-screen').waitFor();
  const scripts = await firstScripts(page);
  const early = Object.entries(LATER).filter(([, text]) => scripts.some((script) => script.includes(text)));
  assert.deepEqual(early, []);
  const size = compressedKilobytes(scripts);
  assert.ok(size > 0 && size < MOST_KB.welcome, `${size.toFixed()} KB`);
});

test('the frame of the signed-in app adds its libraries and route tables, but no screens', async () => {
  const page = await openApp(await createWorld());
  await page.getByTestId('welcome-screen').waitFor();
  const first = await firstScripts(page);
  const frame = await scriptsOfPart(page, first, 'SecureNavigator');
  const size = compressedKilobytes(frame.filter((script) => !first.includes(script)));
  assert.ok(size > 0 && size < MOST_KB.signedInFrame, `${size.toFixed()} KB`);
  assert.ok(!frame.some((script) => script.includes('week-overview-card')));
});

test('letters beyond the common ones are fetched only for a text that has them', async () => {
  const page = await openApp(await createWorld());
  const filesFor = (text: string) =>
    page.evaluate(async (letters) => (await document.fonts.load('16px Inter-Regular', letters)).length, text);
  await page.getByTestId('welcome-screen').waitFor();
  assert.equal(await filesFor('Zoë Łukasz Ștefan Gülşen Søren – 5 × 400 m • “4:30…”'), 1);
  assert.equal(await filesFor('Nguyễn Ольга Νίκος'), 2);
});
