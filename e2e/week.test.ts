/*
 * Pages through the weeks of a plan on the home screen that appears with the today screen switched
 * off. Whether a week has arrived is judged by where its title stands in the window, since
 * neighbouring weeks can be in the document at the same time. The tests cover moving about,
 * completing the last week and entering through a link.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { button } from './support/find.ts';
import { createWorld, swipe, useBrowser } from './support/page.ts';

const openApp = useBrowser();

const asHome = { as: 'ana', flags: { today_screen: false } };

/** Waits until that page's title stands in the middle of the window. */
async function onPage(page: Page, title: string) {
  const element = await button(page, title).elementHandle();
  await page.waitForFunction((shown) => {
    const { left, right } = shown!.getBoundingClientRect();
    // Compares the title's middle with the window's: from 100 to 300 in a window 400 wide the
    // difference is 0. The 2 pixels allow for rounding.
    return Math.abs((left + right - innerWidth) / 2) < 2;
  }, element);
}

test('a runner pages through the weeks, and comes back to the one that was left', async () => {
  const page = await openApp(await createWorld(), asHome);
  await onPage(page, 'Week 3');
  await swipe(button(page, 'Record Run'), { x: -150 });
  await onPage(page, 'Week 4');
  await button(page, 'Week 3').waitFor({ state: 'detached' });
  await button(page, 'Next').tap();
  await onPage(page, 'Week 5');
  // However far one has paged, at most three of these buttons may be in the document, so weeks
  // left behind must not pile up.
  assert.ok((await page.getByTestId('go-to-current-week-button').count()) <= 3);

  await page.getByRole('button', { name: /^Plan\s*Overview/ }).tap();
  await button(page, 'Go back').tap();
  // Week 5 and not the current week 3: a visit to another screen keeps the place.
  await onPage(page, 'Week 5');

  await button(page, 'Week 5').tap();
  await page.getByRole('menuitem', { name: 'Week 11' }).tap();
  await onPage(page, 'Week 11');
  await button(page, 'Go to current week').tap();
  await onPage(page, 'Week 3');
});

test('completing the last week leads to the closing page', async () => {
  const page = await openApp(await createWorld({ accounts: { ana: { activeWeek: 12 } } }), asHome);
  await button(page, 'Complete week').tap();
  await page.getByText('Week 12 complete!').waitFor();
  await onPage(page, 'Plan Completed');
});

test('a link opens the current week’s editor, over that week', async () => {
  const page = await openApp(await createWorld(), { as: 'ana', path: '/rearrangeWeek' });
  await button(page, 'Save').waitFor();
  await button(page, 'Go back').last().tap();
  await onPage(page, 'Week 3');
});
