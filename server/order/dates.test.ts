import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();
/** A Wednesday. */
const wishes = { now: '2027-03-10T09:00:00Z', config: { planSeconds: 0 } };

interface Day {
  id: string;
  runType?: string;
  completed?: boolean;
  date: string;
}

const orderOf = async (world: TestWorld) => (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2;
const firstRuns = async (world: TestWorld): Promise<Day[]> =>
  (await orderOf(world)).plan.weeks[0].days.filter(({ runType }: Day) => runType);
const update = (world: TestWorld, input: object) => ask(world, 'zoe', 'UpdateParameters', { input });

test('a first week keeps what was run while it stays, and begins afresh when it moves', async () => {
  const world = await newWorld({ ...wishes, accounts: { zoe: { plan: { weeks: 16 } } } });
  const [first] = await firstRuns(world);
  await ask(world, 'zoe', 'UpdateWorkout', { input: { id: first!.id, completed: true } });

  await update(world, { startDate: '2027-03-10' });
  assert.ok((await firstRuns(world)).find(({ id }) => id === first!.id)?.completed);

  await update(world, { startDate: '2027-03-22' });
  const moved = await firstRuns(world);
  assert.equal(moved.length, 5);
  assert.ok(moved.every(({ date, completed }) => date >= '2027-03-22' && !completed));
  assert.equal((await orderOf(world)).plan.weeks.length, 14);
});

test('the name of an older plan’s race can be cleared while its date stays', async () => {
  const plan = { planId: 'TWELVE_WEEK_HALF', raceName: 'Harbour Half' };
  const world = await newWorld({ ...wishes, accounts: { zoe: { plan } } });
  await update(world, { runsPerWeek: 4 });
  assert.equal((await orderOf(world)).raceName, 'Harbour Half');

  await update(world, { raceDay: 'SUNDAY', raceDate: '2027-05-30' });
  const { raceName, raceDate } = await orderOf(world);
  assert.deepEqual([raceName, raceDate], [null, '2027-05-30']);
});
