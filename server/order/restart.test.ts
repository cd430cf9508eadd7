import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();
/** A Wednesday. */
const wishes = { now: '2027-03-10T09:00:00Z', config: { planSeconds: 0 } };

interface Day {
  runType?: string;
  date: string;
  distance: number;
}

const race = { km: 21.1, weeks: 16, raceName: 'Harbour Half' };

/** What is left of the plan in the weeks to come, and where it leads. */
for (const [name, plan, expected] of [
  ['a race that leaves room for a whole plan', { ...race, weeksAgo: 3 }, { date: '2027-06-06', weeks: 13, active: 0 }],
  ['a race that is too near for one', { ...race, weeksAgo: 12 }, { date: '2027-04-04', weeks: 10, active: 6 }],
  ['a race in this very week', { ...race, weeksAgo: 15 }, { date: '2027-03-14', weeks: 10, active: 9 }],
  [
    'the race of a catalogue plan',
    { planId: 'TWELVE_WEEK_HALF', raceName: 'Harbour Half', weeksAgo: 8 },
    { date: '2027-04-04', weeks: 12, active: 8 },
  ],
] as const) {
  test(`a plan that is started again still leads to ${name}`, async () => {
    const world = await newWorld({ ...wishes, accounts: { zoe: { plan } } });
    await ask(world, 'zoe', 'RestartCurrentPlan');
    const { raceName, raceDate, plan: built } = (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2;
    assert.deepEqual([raceName, raceDate], ['Harbour Half', expected.date]);
    assert.deepEqual([built.weeks.length, built.activeWeekIndex], [expected.weeks, expected.active]);
    const runs: Day[] = built.weeks.flatMap(({ days }: { days: Day[] }) => days.filter(({ runType }) => runType));
    assert.deepEqual(
      runs.filter(({ date }) => date >= expected.date).map(({ runType, date }) => [runType, date]),
      [['RACE', expected.date]],
    );
  });
}

test('a race that has been run is not run again by starting the plan again', async () => {
  const accounts = { zoe: { plan: { ...race, weeksAgo: 16 } } };
  const world = await newWorld({ ...wishes, accounts });
  await ask(world, 'zoe', 'RestartCurrentPlan');
  const { raceName, raceDate, plan } = (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2;
  assert.deepEqual([raceName, raceDate, plan.weeks.length], [null, '2027-06-27', 16]);
});

test('what was earned and counted stays when its plan is started again, replaced or left', async () => {
  const strength = { days: ['WEDNESDAY' as const] };
  const accounts = { zoe: { plan: { ...race, weeksAgo: 16, strength, mobilityDay: 'FRIDAY' as const } } };
  const world = await newWorld({ ...wishes, accounts });
  const earned = async () => {
    const { getUserTrophies, getUserMetrics } = await ask(world, 'zoe', 'GetAchievementsAndMetrics');
    const trophies = getUserTrophies.filter(({ completed }: { completed: boolean }) => completed);
    return { trophies: trophies.map(({ id, createdOn }: Record<string, unknown>) => [id, createdOn]), getUserMetrics };
  };
  const before = await earned();
  assert.ok(before.trophies.length > 8 && before.getUserMetrics.completedPlans === 1);
  await ask(world, 'zoe', 'RestartCurrentPlan');
  assert.deepEqual(await earned(), before);
  const { id } = (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2;
  await ask(world, 'zoe', 'disableOrder', { input: { orderId: id, disable: true } });
  assert.deepEqual(await earned(), before);
});
