import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();

for (const [friend, own] of [
  ['classic', { runningModelVersion: 'V1', planId: 'TEN_WEEK_10K_IMPROVEMENT', raceDay: 'SUNDAY' }],
  ['ana', { runningModelVersion: 'V2', planId: 'V2_21.1_12', planDistance: '21.10' }],
] as const) {
  test(`who copies the running plan of ${friend} joins it in this week`, async () => {
    const world = await newWorld({ now: '2027-03-10T09:00:00Z', config: { planSeconds: 0 } });
    const orderOf = async (name: string) => (await ask(world, name, 'GetPlanOverview')).getActiveOrderV2;
    const theirs = await orderOf(friend);
    const dates = own.runningModelVersion === 'V2' && { planStartDate: theirs.startDate, raceDate: theirs.raceDate };
    const input = { ...own, ...dates, orderSeed: theirs.id, days: '["TUESDAY","SUNDAY"]', numberOfDays: '2' };
    await ask(world, 'new', 'CreateSubOrder', { input });

    const { startDate, plan } = await orderOf('new');
    assert.equal(startDate, theirs.startDate);
    assert.equal(plan.activeWeekIndex, theirs.plan.activeWeekIndex);
    assert.ok(plan.activeWeekIndex > 0);
  });
}

test('a newcomer who copies a friend’s plan has the friend’s days and dates, and a load of their own', async () => {
  const days = ['MONDAY', 'TUESDAY', 'THURSDAY', 'SATURDAY', 'SUNDAY'] as const;
  const world = await newWorld({
    now: '2027-03-10T09:00:00Z',
    config: { planSeconds: 0 },
    accounts: {
      zoe: {
        plan: { ability: 'ADVANCED', days: [...days], km: 42.2, weeks: 18, weeksAgo: 9, weeklyKm: 55, longestKm: 20 },
      },
    },
  });
  const orderOf = async (name: string) => (await ask(world, name, 'GetPlanOverview')).getActiveOrderV2;
  const theirs = await orderOf('zoe');
  const input = {
    orderSeed: theirs.id,
    runningModelVersion: 'V2',
    planId: 'V2_42.2_18',
    planDistance: '42.20',
    planStartDate: theirs.startDate,
    raceDate: theirs.raceDate,
    ability: theirs.runningAbility,
    days: JSON.stringify(days),
    numberOfDays: '5',
    longRun: 'SUNDAY',
    raceTime: '40:00',
    raceTimeType: '5km',
  };
  await ask(world, 'new', 'CreateSubOrder', { input });

  const own = await orderOf('new');
  assert.deepEqual([own.startDate, own.raceDate, own.daysOfWeekRun], [theirs.startDate, theirs.raceDate, [...days]]);
  const ahead = own.plan.weeks.slice(own.plan.activeWeekIndex);
  assert.equal(ahead.length, theirs.plan.weeks.length - theirs.plan.activeWeekIndex);
  const runsOf = (week: { days: { runType?: string; distance: number }[] }) =>
    week.days.filter(({ runType }) => runType);
  const longest = ahead
    .slice(0, -1)
    .map((week: Parameters<typeof runsOf>[0]) => Math.max(...runsOf(week).map(({ distance }) => distance)));
  assert.ok(longest[0] <= 6 && longest[1] <= 7 && Math.max(...longest) > 9, `long runs of ${longest.join(', ')} km`);
  assert.ok(runsOf(ahead[0]).every(({ runType }) => runType === 'EASY_RUN' || runType === 'LONG_RUN'));

  // Whoever tells that they run as far as the friend does so.
  const { currentWeeklyMileage, currentLongestRun } = theirs;
  await ask(world, 'new', 'CreateSubOrder', { input: { ...input, currentWeeklyMileage, currentLongestRun } });
  const told = await orderOf('new');
  assert.deepEqual([told.currentWeeklyMileage, told.currentLongestRun], [currentWeeklyMileage, currentLongestRun]);
  assert.ok(Math.max(...runsOf(told.plan.weeks[told.plan.activeWeekIndex]).map(({ distance }) => distance)) > 15);
});
