import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import * as route from '../src/services/routes/names.ts';
import { screen } from './screens/entry.ts';
import { shown } from './support/find.ts';
import { useBrowser } from './support/page.ts';
import { ask, type World } from './support/world.ts';

const openApp = useBrowser();

async function tap(page: Page, ...testIDs: string[]) {
  for (const testID of testIDs) await shown(page, testID).tap();
}

const planSettings = screen(route.ROUTE_PLAN_EDIT_OVERVIEW, {
  as: 'zoe',
  stacks: [route.ROUTE_PLAN_EDIT_STACK],
  world: {
    config: { planSeconds: 0 },
    accounts: {
      zoe: { plan: { km: 10, weeks: 16, weeksAgo: 2, ability: 'ADVANCED', raceTime: '55:00' }, activeWeek: 3 },
    },
  },
  shows: { testID: 'running-ability' },
});

/** Sends the edit, and waits through the rebuild until the row that it returns to has these words. */
async function update(page: Page, row: string, words: string) {
  await tap(page, 'continue-button');
  await page.getByTestId('order-loading-screen').waitFor();
  await page.getByTestId('order-loading-screen').waitFor({ state: 'detached', timeout: 20_000 });
  await shown(page, row).filter({ hasText: words }).waitFor();
}

interface Week {
  completed: boolean;
  days: { day: string; runType: string | null }[];
}

async function weeksOf(world: World): Promise<Week[]> {
  const query = '{ getActiveOrderV2 { plan { weeks { completed days { ... on Day { day runType } } } } } }';
  return (await ask<{ getActiveOrderV2: { plan: { weeks: Week[] } } }>(world, 'zoe', query)).getActiveOrderV2.plan
    .weeks;
}

const runsOf = (week: Week) => week.days.filter(({ runType }) => runType);

test('a lower ability goes through together with fewer runs, and completed weeks stay', async () => {
  const { page, world } = await openApp.at(planSettings);
  const before = await weeksOf(world);
  await tap(page, 'running-ability', 'beginner', 'continue-button', 'confirm-button', '3');
  await update(page, 'running-ability', 'Beginner');
  await shown(page, 'runs-per-week').filter({ hasText: '3' }).waitFor();

  const after = await weeksOf(world);
  assert.deepEqual(after.slice(0, 2), before.slice(0, 2));
  assert.deepEqual([runsOf(before[4]!).length, runsOf(after[4]!).length], [5, 3]);
});

test('a sixth run asks for its day, and then for the long run that has lost its own', async () => {
  const { page, world } = await openApp.at(planSettings);
  await tap(page, 'runs-per-week', '6', 'continue-button', 'sunday', 'wednesday', 'friday', 'continue-button');
  await shown(page, 'when-long-run-screen').getByTestId('saturday').tap();
  await update(page, 'long-run', 'Sat');

  const runs = runsOf((await weeksOf(world))[4]!);
  assert.equal(runs.length, 6);
  assert.equal(runs.find(({ runType }) => runType === 'LONG_RUN')?.day, 'SATURDAY');
});

test('a time that was given for the wrong distance is put right', async () => {
  const { page } = await openApp.at(planSettings);
  await tap(page, 'estimated-time', 'TEN_K');
  await update(page, 'estimated-time', '10km');
});
