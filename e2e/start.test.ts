import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createWorld, useBrowser } from './support/page.ts';
import { compressedKilobytes, firstScripts } from './support/start.ts';

const openApp = useBrowser();
const MOST_KB = 600;

test('the welcome screen waits for little code, and not for the animation library', async () => {
  const page = await openApp(await createWorld());
  await page.getByTestId('welcome-screen').waitFor();
  const scripts = await firstScripts(page);
  const size = compressedKilobytes(scripts);
  assert.ok(size > 0 && size < MOST_KB, `${size.toFixed()} KB`);
  assert.ok(!scripts.some((script) => script.includes('[Reanimated]')));
});
