import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { RunnerWishes } from '../dev/newWorld.ts';
import { startTestServer } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();

test('a race that was moved by a day is counted down to on its new day', async () => {
  const zoe: RunnerWishes = {
    like: 'new',
    plan: { weeks: 4, km: 10, raceName: 'Harbour Run', days: ['TUESDAY', 'THURSDAY', 'SUNDAY'] },
  };
  const world = await newWorld({ now: '2027-03-01T07:00:00Z', config: { planSeconds: 0 }, accounts: { zoe } });
  const order = async () => (await ask(world, 'zoe', 'GetTodayHomeData')).getActiveOrderV2;
  const before = await order();
  const race = before.plan.weeks.at(-1).days.find(({ runType }: { runType?: string }) => runType === 'RACE');
  assert.deepEqual([before.raceDate, race.date], ['2027-03-28', '2027-03-28']);

  const input = { plannedWorkouts: [{ workoutId: race.id, dayOverride: 'SATURDAY' }] };
  await ask(world, 'zoe', 'UpdateTrainingCalendar', { input });
  assert.equal((await order()).raceDate, '2027-03-27');
  await ask(world, 'zoe', 'UpdateParameters', { input: { terrain: 'Hilly' } });
  const { raceDate, plan: rebuilt } = await order();
  assert.equal(
    raceDate,
    rebuilt.weeks.at(-1).days.find(({ runType }: { runType?: string }) => runType === 'RACE').date,
  );
});
