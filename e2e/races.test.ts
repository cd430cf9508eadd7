import assert from 'node:assert/strict';
import { test } from 'node:test';

import { createWorld, swipe, useBrowser } from './support/page.ts';
import { scrollTo } from './support/scroll.ts';

const openApp = useBrowser();

test('typing draws only the races in sight; a swipe brings the rest, and the next letter the top again', async () => {
  const page = await openApp(await createWorld({ now: '2027-03-10T12:00:00Z' }), { as: 'ana', path: '/createPlan' });
  const field = page.getByTestId('search-input');
  const card = (index: number) => page.getByTestId(`race-card-${index}`);
  await page.getByTestId('race').tap();
  await card(9).waitFor();

  await field.tap();
  await page.keyboard.type('lanter');
  await card(6).waitFor({ state: 'detached' });
  // A wheel leaves the cursor in the field.
  await card(1).hover();
  await page.mouse.wheel(0, 1000);
  await card(12).waitFor();

  await page.keyboard.type('n');
  await card(3)
    .getByText(/Lantern Run/)
    .waitFor();
  await card(6).waitFor({ state: 'detached' });

  await swipe(card(2), { y: -300 });
  await card(12).waitFor();
  // More than are found at first.
  await scrollTo(card(44));

  // While the list still glides, the first tap only stops it.
  await field.tap();
  await field.tap();
  await page.keyboard.press('End');
  await page.keyboard.type(' boise');
  await card(0).getByText('Boise Lantern Run').waitFor();
  await card(6).waitFor({ state: 'detached' });
  assert.ok((await card(0).boundingBox())!.y > (await field.boundingBox())!.y);
  await card(0)
    .locator('img')
    .evaluate((picture: HTMLImageElement) => picture.decode());
});
