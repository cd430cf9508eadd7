import assert from 'node:assert/strict';
import { test } from 'node:test';

import { connections } from './screens/connections.ts';
import { ask, relaunch, useBrowser, type World } from './support/page.ts';
import { until } from './support/until.ts';

const openApp = useBrowser();

const LIST = `{ getAllActivitiesByDate { activities { id recordType summary { distance } } } }`;

async function importedRuns(world: World) {
  const { getAllActivitiesByDate } = await ask<{
    getAllActivitiesByDate: { activities: { id: string; recordType: string; summary: { distance: number } }[] };
  }>(world, 'new', LIST);
  return getAllActivitiesByDate.activities.filter(({ recordType }) => recordType === 'APPLE_FITNESS');
}

test('runs from the watch arrive once, whatever the locked phone and a kill have interrupted', async () => {
  const { page, world } = await openApp.at({
    ...connections.none,
    as: 'new',
    world: { config: { uploadSeconds: 0 } },
    flags: { apple_health_permissions: true },
  });
  const addRun = (id: string, daysAgo = 0) =>
    page.evaluate((run) => window.device.healthStore.addRun(run), { id, daysAgo });
  const setLocked = (isLocked: boolean) =>
    page.evaluate((locked) => window.device.healthStore.set({ isLocked: locked }), isLocked);

  await addRun('before');
  await page.getByRole('switch', { name: 'Apple Health', exact: true }).tap();
  const uploaded = page.waitForResponse(/appleHealthWorkoutUpload/);
  await page.getByRole('switch', { name: 'Import Completed Workouts' }).tap();
  await uploaded;

  // The watch hands its runs over while the phone lies locked, and the system ends the app.
  await page.evaluate(() => window.device.healthStore.set({ batch: 2 }));
  await setLocked(true);
  for (const [i, id] of ['one', 'two', 'three', 'four', 'five'].entries()) await addRun(id, i + 1);
  await relaunch(page);
  await page.waitForTimeout(1500);
  assert.deepEqual((await importedRuns(world)).length, 1);

  await setLocked(false);
  // The next is killed in the middle of sending them.
  const first = page.waitForRequest(/appleHealthWorkoutUpload/);
  await page.evaluate(() => {
    window.device.system.set({ appState: 'background' });
    window.device.system.set({ appState: 'active' });
  });
  await first;
  await page.reload();
  await until(async () => (await importedRuns(world)).length >= 6);
  await page.waitForTimeout(500);
  const runs = await importedRuns(world);
  assert.deepEqual(runs.map(({ id }) => id).sort(), ['before', 'five', 'four', 'one', 'three', 'two']);
  assert.deepEqual([...new Set(runs.map(({ summary }) => Math.round(summary.distance)))], [5000]);
});
