import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createWorld, useBrowser } from './support/page.ts';

const openApp = useBrowser();

test('the Support tab finds an article, and opens the chat', async () => {
  const page = await openApp(await createWorld(), { as: 'ana' });
  const help = page.getByRole('dialog', { name: 'Support' });
  await page.getByTestId('appTabBarSupportTab').tap();
  await page.getByRole('button', { name: 'Search' }).tap();
  await help.getByLabel('Search articles').fill('treadmill');
  await help.getByRole('button', { name: 'Recording a treadmill run' }).tap();
  await help.getByText(/safety key/).waitFor();
  await help.getByRole('button', { name: 'Close' }).tap();

  await page.getByRole('button', { name: /^Customer support/ }).tap();
  await help.getByLabel('Message').fill('My plan is gone');
  await help.getByRole('button', { name: 'Send' }).tap();
  await help.getByRole('button', { name: 'Close' }).tap();
  // The answer comes two seconds later.
  await page.getByRole('button', { name: /^Customer support.*1$/ }).waitFor();
});

test('the same link opens its article each time', async () => {
  const page = await openApp(await createWorld(), { as: 'ana', path: '/article?id=0000429' });
  const article = page.getByRole('heading', { name: 'Kilometers or miles?' });
  for (let time = 0; time < 2; time++) {
    await article.waitFor();
    await page.getByRole('button', { name: 'Close' }).tap();
    assert.equal(await article.count(), 0);
    if (time === 0) await page.evaluate(() => window.device.system.openLink('com.mosswing.dev://article?id=0000429'));
  }
});
