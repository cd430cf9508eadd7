import assert from 'node:assert/strict';
import { test } from 'node:test';

import { canForetell } from '../plan/index.ts';
import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();
/** A Monday. */
const wishes = { now: '2027-03-15T09:00:00Z', config: { planSeconds: 0 } };
const marathon = { km: 42.2, weeks: 18, raceName: 'City Marathon' };
const half = { km: 21.1, weeks: 16, raceName: 'City Half' };

interface Day {
  id: string;
  completed: boolean;
  runType?: string;
  description: string;
  comment: string;
  durationFormatted: string | null;
  outdoor: { stepsV2: { paces: object | null }[] };
}

/** Every place that may tell how long the plan's race will take. */
async function timesOf(world: TestWorld, km: number) {
  const order = (await ask(world, 'zoe', 'GetWeekDetail')).getActiveOrderV2;
  const { plan } = (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2;
  const input = { orderId: order.id, benchmarkRaceTime: '1500', benchmarkRaceDistance: 'FIVE_K' };
  const offered = (await ask(world, 'zoe', 'GetEstimatedRaceTime', { input })).getEstimatedRaceTime;
  const race: Day = order.plan.weeks.at(-1).days.find(({ runType }: Day) => runType === 'RACE');
  const keys = plan.weeks.at(-1).estCurrentRaceTimesV2.map(({ key }: { key: string }) => key);
  const times = {
    overview: plan.estimatedRaceTimes.length > 0,
    offer: Boolean(offered.estimatedRaceTime),
    duration: Boolean(race.durationFormatted),
    // It has no ultras.
    ...(km < 50 && { table: keys.includes(km > 40 ? 'MARATHON' : 'HALF') }),
  };
  return { order, race, keys, times };
}

/** Of runners whose last finished week lies some weeks back, or who have done nothing of the plan yet. */
for (const [who, plan, activeWeek, isPromised] of [
  ['trains as planned', { ...marathon, weeksAgo: 14 }, 15, true],
  ['joins a friend’s plan five weeks before a marathon', { ...marathon, weeksAgo: 13 }, 1, false],
  ['was ill for two weeks, two months before', { ...half, weeksAgo: 7 }, 6, true],
  ['was ill for two weeks, a month before a marathon', { ...marathon, weeksAgo: 13 }, 12, true],
  ['was ill for five weeks, right before the race', { ...half, weeksAgo: 15 }, 11, false],
] as const) {
  test(`whoever ${who} is ${isPromised ? 'told a time' : 'told no time anywhere, but how to get through'}`, async () => {
    const world = await newWorld({ ...wishes, accounts: { zoe: { plan, activeWeek } } });
    const { order, race, keys, times } = await timesOf(world, plan.km);
    const pace = race.outdoor.stepsV2.some(({ paces }) => paces);
    for (const [where, isShown] of Object.entries({ ...times, pace })) assert.equal(isShown, isPromised, where);
    const days: Day[] = order.plan.weeks.flatMap((week: { days: Day[] }) => week.days);
    const isPractised = days.some(({ description }) => /marathon pace/.test(description));
    assert.equal(isPractised, isPromised && plan.km > 40);
    assert.ok(keys.includes('FIVE_K'));
    assert.match(race.comment, isPromised ? /You have done the work/ : /walk/);
  });
}

const sevenHills = 'race_seven-hills-run-sheffield_half-marathon_2027';
const ultra = { km: 50, weeks: 20, weeklyKm: 55, longestKm: 24 };

for (const [course, plan, isPromised] of [
  ['moderate hills', { ...half, terrain: 'Moderate' }, true],
  ['steep hills whose climb is known', { ...half, terrain: 'Hilly', raceId: sevenHills }, true],
  ['hills that may be mountains', { ...half, terrain: 'Hilly' }, false],
  ['30 metres of climb in a km', { ...ultra, raceId: 'race_moorland-ultra-leeds_50km_2027' }, true],
  ['39 metres of climb in a km', { ...ultra, raceId: 'race_bath-skyline-ultra_50km_2027' }, false],
] as const) {
  test(`a race with ${course} is ${isPromised ? 'given a time' : 'given no time anywhere'}`, async () => {
    const world = await newWorld({ ...wishes, accounts: { zoe: { plan } } });
    const { times, keys } = await timesOf(world, plan.km);
    for (const [where, isShown] of Object.entries(times)) assert.equal(isShown, isPromised, where);
    assert.ok(keys.includes('TEN_K'));
  });
}

test('beyond 50 km nobody is promised a time who has no day for a second long run', async () => {
  const estimates = [];
  for (const days of [['WEDNESDAY', 'SUNDAY'] as const, ['WEDNESDAY', 'SATURDAY', 'SUNDAY'] as const]) {
    const plan = { km: 100, weeks: 20, days: [...days], weeklyKm: 40, longestKm: 20 };
    const world = await newWorld({ ...wishes, accounts: { zoe: { plan } } });
    estimates.push((await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2.plan.estimatedRaceTimes.length);
  }
  assert.deepEqual(estimates, [0, 2]);
});

test('one missed long run costs nobody the forecast, and no race asks for a larger part of it than another', async () => {
  const days = ['TUESDAY' as const, 'THURSDAY' as const, 'SUNDAY' as const];
  const beginner = { days, ability: 'BEGINNER' as const, raceTime: '33:00' };
  for (const [km, weeks] of [
    [21.1, 12],
    [42.2, 18],
  ] as const) {
    const plan = { ...beginner, km, weeks, weeksAgo: 6 };
    const world = await newWorld({ ...wishes, accounts: { zoe: { plan, activeWeek: 7 } } });
    const planSeen = async () => (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2.plan;
    const missed = (await planSeen()).weeks[5].days.find(({ runType }: Day) => runType === 'LONG_RUN');
    await ask(world, 'zoe', 'UpdateWorkout', { input: { id: missed.id, completed: false } });
    assert.equal((await planSeen()).estimatedRaceTimes.length, 2, `${km} km`);
  }
  for (const raceKm of [5, 10, 21.1, 30, 42.2]) {
    assert.deepEqual([canForetell(0.5 * raceKm, raceKm), canForetell(0.6 * raceKm, raceKm)], [false, true]);
  }
});

test('whoever has run all but the long runs is promised no time', async () => {
  const world = await newWorld({
    ...wishes,
    accounts: { zoe: { plan: { ...marathon, weeksAgo: 16 }, activeWeek: 17 } },
  });
  const planSeen = async () => (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2.plan;
  const { estimatedRaceTimes, weeks } = await planSeen();
  assert.equal(estimatedRaceTimes.length, 2);
  const days: Day[] = weeks.flatMap((week: { days: Day[] }) => week.days);
  for (const { id, runType, completed } of days) {
    if (completed && runType === 'LONG_RUN')
      await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: false } });
  }
  assert.deepEqual((await planSeen()).estimatedRaceTimes, []);
});

test('who was away for long isn’t ready for a marathon because a week off follows', async () => {
  const world = await newWorld({
    ...wishes,
    config: { ...wishes.config, tokenSeconds: 30 * 86_400 },
    accounts: { zoe: { plan: { ...marathon, weeksAgo: 15 }, activeWeek: 12 } },
  });
  const times = async () => (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2.plan.estimatedRaceTimes;
  assert.deepEqual(await times(), []);
  const additionalRunInfo = { distance: 8000 };
  const run = { type: 'RUN', name: 'Run', startTime: Date.parse(wishes.now), duration: 2_900_000, tzOffset: 0 };
  await ask(world, 'zoe', 'createManualActivity', { input: { ...run, additionalRunInfo } });
  await post(`${world.address}/dev/clock`, { advance: 11 * 86_400_000 });
  assert.deepEqual(await times(), []);
});

test('whoever tells that they no longer run as far is promised no time for what they ran before', async () => {
  const world = await newWorld({ ...wishes, accounts: { zoe: { plan: { ...half, weeksAgo: 8 }, activeWeek: 9 } } });
  const expected = async () => (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2.plan.estimatedRaceTimes;
  assert.equal((await expected()).length, 2);
  const input = { currentWeeklyMileage: '15.00', currentLongestRun: '6.00' };
  await ask(world, 'zoe', 'UpdateParameters', { input });
  assert.deepEqual(await expected(), []);
});

test('a race over hills or with walks has no pace to hold, and the coach says how to run it', async () => {
  const plan = { ...half, weeksAgo: 2 };
  const world = await newWorld({
    ...wishes,
    accounts: {
      flat: { plan },
      hilly: { plan: { ...plan, terrain: 'Hilly', raceId: sevenHills } },
      slow: { plan: { ...plan, raceTime: '44:00', ability: 'BEGINNER' } },
    },
  });
  const raceOf = async (account: string) => {
    const { plan: seen } = (await ask(world, account, 'GetWeekDetail')).getActiveOrderV2;
    const race: Day = seen.weeks.at(-1).days.find(({ runType }: Day) => runType === 'RACE');
    const isPaced = race.outdoor.stepsV2.some(({ paces }) => paces);
    const { estimatedRaceTimes } = (await ask(world, account, 'GetPlanOverview')).getActiveOrderV2.plan;
    return { isPaced, comment: race.comment, slowest: estimatedRaceTimes[0] };
  };
  const [flat, hilly, slow] = [await raceOf('flat'), await raceOf('hilly'), await raceOf('slow')];
  assert.deepEqual([flat.isPaced, hilly.isPaced, slow.isPaced], [true, false, false]);
  assert.ok(hilly.slowest > flat.slowest, `${hilly.slowest} after ${flat.slowest}`);
  assert.match(hilly.comment, /forget your pace/);
  assert.match(slow.comment, /walk as you have practised/);
});
