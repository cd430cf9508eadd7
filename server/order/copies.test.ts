import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { DaysOfWeek as Weekday } from '../../src/api/enums.ts';
import { startTestServer } from '../testing/index.ts';

const { newWorld, ask } = await startTestServer();

interface Day {
  runType?: string;
  distance: number;
}

const runsIn = ({ days }: { days: Day[] }) => days.filter(({ runType }) => runType);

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

test('a newcomer who copies a friend’s plan has the friend’s days, dates and level, but not the friend’s distances', async () => {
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
  const shared = (order: Record<string, unknown>) =>
    ['startDate', 'raceDate', 'daysOfWeekRun', 'runningAbility'].map((key) => order[key]);
  assert.deepEqual(shared(own), shared(theirs));
  const longestOf = ({ plan }: { plan: { weeks: { days: Day[] }[]; activeWeekIndex: number } }) =>
    Math.max(...runsIn(plan.weeks[plan.activeWeekIndex]!).map(({ distance }) => distance));
  assert.ok(longestOf(own) <= 14, `${longestOf(own)} km`);

  // Whoever tells that they run as far as the friend does so.
  const { currentWeeklyMileage, currentLongestRun } = theirs;
  await ask(world, 'new', 'CreateSubOrder', { input: { ...input, currentWeeklyMileage, currentLongestRun } });
  const told = await orderOf('new');
  assert.deepEqual([told.currentWeeklyMileage, told.currentLongestRun], [currentWeeklyMileage, currentLongestRun]);
  assert.ok(longestOf(told) > 15, `${longestOf(told)} km`);
});

const ON_THE_WAY = {
  'a marathon in six weeks': {
    today: '2027-03-08',
    friend: { km: 42.2, weeks: 12, weeksAgo: 6, days: ['SATURDAY', 'SUNDAY'] as Weekday[] },
    own: { ability: 'INTERMEDIATE', raceTime: '26:00' },
    kinds: ['EASY_RUN', 'LONG_RUN'],
  },
  'a half marathon, after the last run of the week': {
    today: '2027-03-14',
    friend: { km: 21.1, weeks: 14, weeksAgo: 3, days: ['TUESDAY', 'THURSDAY', 'SATURDAY'] as Weekday[] },
    own: { ability: 'BEGINNER', raceTime: '32:00' },
    kinds: ['EASY_RUN', 'EASY_RUN', 'LONG_RUN'],
  },
};

for (const [goal, { today, friend, own, kinds }] of Object.entries(ON_THE_WAY)) {
  test(`whoever joins a friend on the way to ${goal} begins gently, with the distances that were suggested`, async () => {
    const accounts = { zoe: { plan: friend } };
    const world = await newWorld({ now: `${today}T09:00:00Z`, config: { planSeconds: 0 }, accounts });
    const { id, startDate, raceDate } = (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2;
    const { days, km } = friend;
    const known = { ability: own.ability, trainingMode: 'OPTIMAL', planStartDate: startDate };
    const { getUserDefaultMileages: suggested } = await ask(world, 'new', 'GetAdvancedSettingsDefaults', {
      defaultMileagesInput: { ...known, goalRaceDate: raceDate, raceDistance: km, runsPerWeek: days.length },
    });
    const plan = { orderSeed: id, runningModelVersion: 'V2', planId: 'V2_10_12', planDistance: String(km), raceDate };
    const week = { days: JSON.stringify(days), numberOfDays: String(days.length), longRun: days.at(-1) };
    const input = { ...plan, ...known, ...own, ...week, raceTimeType: '5km' };
    await ask(world, 'new', 'CreateSubOrder', { input });

    const built = (await ask(world, 'new', 'GetPlanOverview')).getActiveOrderV2.plan;
    const runs = runsIn(built.weeks[built.activeWeekIndex]);
    assert.deepEqual(
      runs.map(({ runType }) => runType),
      kinds,
    );
    const kms = runs.map(({ distance }) => distance);
    assert.deepEqual(
      [kms.reduce((total, each) => total + each, 0), Math.max(...kms)],
      [suggested.totalWeekly.default, suggested.longRun.default],
    );
  });
}
