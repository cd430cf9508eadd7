import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { strengthPlan } from './screens/strengthPlan.ts';
import { shown } from './support/find.ts';
import { ask, createWorld, useBrowser, type World } from './support/page.ts';

const openApp = useBrowser();

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

async function tap(page: Page, ...testIDs: string[]) {
  for (const testID of testIDs) await shown(page, testID).tap();
}

async function waitForPlan(page: Page) {
  await page.getByTestId('order-loading-screen').waitFor();
  await page.getByTestId('order-loading-screen').waitFor({ state: 'detached', timeout: 20_000 });
}

/** The weekdays of each week's strength sessions, from this week on. */
async function strengthDays(world: World, as: string): Promise<string[][]> {
  const query = `{ order: getActiveOrderV2 { plan { activeWeekIndex weeks { days {
    ... on DayStrength { day strengthTitle } } } } } }`;
  interface Answer {
    order: { plan: { activeWeekIndex: number; weeks: { days: { day?: string }[] }[] } };
  }
  const { plan } = (await ask<Answer>(world, as, query)).order;
  return plan.weeks.slice(plan.activeWeekIndex).map(({ days }) => days.flatMap(({ day }) => day ?? []));
}

test(
  'a runner adds strength to the plan, finds it there, and then wants a third session',
  { timeout: 90_000 },
  async () => {
    const world = await createWorld({ config: { planSeconds: 0 } });
    const page = await openApp(world, { as: 'friend', path: '/managePlan' });
    await tap(page, 'additional-workout-strength');
    await button(page, 'Get started').tap();

    await tap(page, 'strength-ability-abilities-intermediate', 'strength-ability-continue', 'strength-goals-continue');
    await tap(page, 'how-long-strength-sessions-continue');
    await tap(page, 'how-many-strength-days-2', 'how-many-strength-days-continue');
    await tap(page, 'strength-day-friday');
    assert.equal(await shown(page, 'what-strength-days-continue').getAttribute('aria-disabled'), 'true');
    await tap(page, 'strength-day-tuesday', 'what-strength-days-continue');
    await tap(page, 'equipment-db', 'what-equipment-continue');
    await waitForPlan(page);

    // Back on the settings, which now have a row for each answer.
    await shown(page, 'strength-plan-management-table-header').waitFor();
    await shown(page, 'strength-plan-rows-sessions-per-week').filter({ hasText: '2' }).waitFor();
    assert.equal(await page.getByTestId('what-equipment-continue').count(), 0);
    assert.deepEqual((await strengthDays(world, 'friend'))[1], ['TUESDAY', 'FRIDAY']);

    await tap(
      page,
      'strength-plan-rows-sessions-per-week',
      'how-many-strength-days-3',
      'how-many-strength-days-continue',
    );
    await tap(page, 'strength-day-sunday', 'what-strength-days-continue');
    await waitForPlan(page);
    await shown(page, 'strength-plan-rows-sessions-per-week').filter({ hasText: '3' }).waitFor();
    assert.equal(await page.getByTestId('how-many-strength-days-continue').count(), 0);
    assert.deepEqual((await strengthDays(world, 'friend'))[1], ['TUESDAY', 'FRIDAY', 'SUNDAY']);

    await button(page, 'Go back').tap();
    await page.getByTestId('train-tab').tap();
    const sessions = page.getByTestId('train-plan-overview-screen').getByText(/Legs and Core|Full Body/);
    await sessions.filter({ visible: true }).first().waitFor();
  },
);

test('the questionnaire closes to the settings and changes nothing', async () => {
  const page = await openApp(await createWorld(), { as: 'friend', path: '/managePlan' });
  await tap(page, 'additional-workout-strength');
  await button(page, 'Get started').tap();
  await tap(page, 'strength-ability-abilities-beginner', 'strength-ability-continue');
  await shown(page, 'strength-goals-continue').waitFor();
  await button(page, 'Close').tap();
  await shown(page, 'additional-workout-strength').waitFor();
  assert.equal(await page.getByTestId('strength-goals-continue').count(), 0);
});

test('opened from elsewhere, it closes to the settings too, and can’t be gone back to', async () => {
  const { page } = await openApp.at(strengthPlan.ability);
  await button(page, 'Close').tap();
  await shown(page, 'plan-edit-overview-screen').waitFor();
  await button(page, 'Go back').tap();
  await page.getByTestId('train-tab').tap();
  assert.equal(await page.getByTestId('strength-ability-continue').count(), 0);
});
