/*
 * Drives a test server through its API as a runner would and checks which pace and race time
 * offers an order makes, and when it keeps silent. Tests take a new world for each scenario, so no
 * runs or declined offers leak from one into another. Time is the server's own clock, set or
 * advanced by request, and what counts as recent depends on it. Runs are uploaded with laps worked
 * out from the planned 5 km time, and the order is read anew after each step, because status and
 * offers depend on runs, declines and paces taken so far.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { clockText } from '../plan/index.ts';
import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();
const now = '2027-03-10T09:00:00Z';

const orderOf = async (world: TestWorld) => (await ask(world, 'ana', 'GetPlanOverview')).getActiveOrderV2;
/**
 * Works with and without hours: "24:30" gives 24 * 60 + 30 = 1470, and "1:02:03" gives (1 * 60 +
 * 2) * 60 + 3 = 3723.
 */
const secondsOf = (clock: string) => clock.split(':').reduce((total, part) => total * 60 + Number(part), 0);

test('faster paces promise a faster race, and the rebuilt plan shows what was promised', async () => {
  const world = await newWorld({ now });
  const { id, plan, adaptabilityUpdateOffer } = await orderOf(world);
  // The shift is negative for a runner who beats the targets, so adding it makes the 5 km time
  // shorter.
  const fiveK = plan.weeks[plan.activeWeekIndex].estCurrentRaceTimesV2[1].secs + adaptabilityUpdateOffer.paceShift;
  const input = { orderId: id, benchmarkRaceTime: String(fiveK), benchmarkRaceDistance: 'FIVE_K' };
  const promised = (await ask(world, 'ana', 'GetEstimatedRaceTime', { input })).getEstimatedRaceTime.estimatedRaceTime;
  // The two lists run in opposite order, as the reversal at the end of this test shows, so the
  // first promised time is held against index 1. It must be more than a minute faster.
  assert.ok(promised[0] < secondsOf(plan.estimatedRaceTimes[1]) - 60);

  const taken = { estimatedRaceTime: clockText(fiveK), estimatedRaceTimeType: 'FIVE_K', updateType: 'AUTO' };
  await ask(world, 'ana', 'UpdateParameters', { input: taken });
  // New weeks are built after the request has returned, so the clock has to move before the plan
  // can show them.
  await post(`${world.address}/dev/clock`, { advance: 10_000 });
  assert.deepEqual((await orderOf(world)).plan.estimatedRaceTimes.map(secondsOf).toReversed(), promised);
});

interface Day {
  id: string;
  date: string;
  runType?: string;
  currentEst5kTimeInSecs: number;
}

const runsOf = async (world: TestWorld): Promise<Day[]> =>
  (await orderOf(world)).plan.weeks.flatMap(({ days }: { days: Day[] }) => days).filter(({ runType }: Day) => runType);
const intervalsOf = async (world: TestWorld) => (await runsOf(world)).filter(({ runType }) => runType === 'INTERVALS');

/** Repeats that took this share of the planned time. */
async function recordRepeats(world: TestWorld, day: Day, startTimestamp: number, share = 0.95) {
  // Times are in milliseconds. 2500 m is half of 5 km, hence 500 per second of the 5 km time: at
  // 1500 seconds the lap takes 750,000 on target, and 712,500 with a share of 0.95.
  const laps = [
    { lapIntensity: 'WARMUP', distance: 3000, movingTime: 1_800_000 },
    { lapIntensity: 'ACTIVE', distance: 2500, movingTime: share * 500 * day.currentEst5kTimeInSecs },
  ];
  // Over the whole run this is about 545 seconds per km whatever the share is, so only the active
  // lap can tell how the repeats went.
  const summary = { startTimestamp, totalTime: 3_000_000, distance: 5500 };
  const workout = { id: `run-${day.id}`, type: 'RUN', recordType: 'PHONE', summary, laps };
  const headers = { authorization: `Bearer ${world.accounts.ana!.idToken}` };
  await post(`${world.address}/rodWorkoutUpload`, { workoutId: day.id, workout }, headers);
}

test('recorded repeats count by their own laps, and nobody is praised who missed each target another way', async () => {
  // As misses, the first row averages -5%, beyond the 4% that counts as sure. The second averages
  // about -0.3% with no run off by more than 2%. The third averages about +0.3%, but two of its
  // runs are 8% off, so the even mean must not pass for a steady pace.
  for (const [shares, status] of [
    [[0.95, 0.95, 0.95], 'CONFIDENT_BEATING_TARGETS'],
    [[1.01, 0.98, 1], 'ON_PACE'],
    [[1.08, 0.92, 1.01], 'DETERMINING'],
  ] as const) {
    const world = await newWorld({ now, config: { uploadSeconds: 0 }, accounts: { ana: { plan: { weeksAgo: 4 } } } });
    for (const [i, day] of (await intervalsOf(world)).slice(0, 3).entries()) {
      // The runs start one, two and three hours before now, whatever dates their workouts have, so
      // all are recent enough to be compared.
      await recordRepeats(world, day, world.now - (i + 1) * 3_600_000, shares[i]);
    }
    assert.equal((await orderOf(world)).adaptabilityStatus, status);
  }
});

/**
 * The clock is turned on by whole weeks after the accounts were made, so their tokens have to
 * outlast the plan.
 */
const LONG_TOKENS = { uploadSeconds: 0, planSeconds: 0, tokenSeconds: 400 * 86_400 };
const turnTo = (world: TestWorld, time: string) => post(`${world.address}/dev/clock`, { set: time });

test('whoever declines new paces is left alone for four weeks, and in the week of the race', async () => {
  const plan = { weeksAgo: 0, weeks: 12 };
  const world = await newWorld({ now: '2027-03-01T07:00:00Z', config: LONG_TOKENS, accounts: { ana: { plan } } });
  const asked: number[] = [];
  for (const day of await runsOf(world)) {
    await turnTo(world, `${day.date}T18:00:00Z`);
    // Whoever ran nothing else would be away.
    if (day.runType !== 'INTERVALS') {
      await ask(world, 'ana', 'UpdateWorkout', { input: { id: day.id, completed: true } });
      continue;
    }
    // Each repeat session takes the default share of 0.95, so the runner beats the targets
    // throughout and only the rules on timing can hold an offer back.
    await recordRepeats(world, day, Date.parse(`${day.date}T17:00:00Z`));
    if (!(await orderOf(world)).adaptabilityUpdateOffer) continue;
    asked.push(Date.parse(day.date));
    await ask(world, 'ana', 'RemovePaceAdaptabilityOffer');
    // No run is newer than the refusal, so the same runs still give a status but no shift.
    assert.equal((await orderOf(world)).adaptabilityStatus, 'DETERMINING');
  }
  // With fewer than two offers the check of the gaps would pass without comparing anything.
  assert.ok(asked.length > 1, String(asked.length));
  assert.ok(asked.every((time, i) => i === 0 || time - asked[i - 1]! >= 28 * 86_400_000));
  const { raceDate } = await orderOf(world);
  // Once no speed workout is left to run, a pace off target brings no offer, which keeps the last
  // days before the race quiet.
  assert.ok(asked.at(-1)! < Date.parse(raceDate) - 7 * 86_400_000);
});

test('paces that were taken are watched anew, and so is whoever comes back from a break', async () => {
  const world = await newWorld({ now, config: LONG_TOKENS });
  const said = async () => (await orderOf(world)).adaptabilityStatus;
  assert.match(await said(), /BEATING/);
  await turnTo(world, '2027-03-23T07:00:00Z');
  const { adaptabilityStatus, raceTimeUpdateOffer } = await orderOf(world);
  // Runs and personal bests from before a break no longer count, so both kinds of offer go.
  assert.deepEqual([adaptabilityStatus, raceTimeUpdateOffer], [null, null]);
  const next = (await intervalsOf(world)).find(({ date }) => date > '2027-03-23')!;
  await turnTo(world, `${next.date}T18:00:00Z`);
  await recordRepeats(world, next, Date.parse(`${next.date}T17:00:00Z`));
  // One run after the break is too few, as three are compared.
  assert.equal(await said(), null);

  const other = await newWorld({ now, config: LONG_TOKENS });
  const taken = { estimatedRaceTime: '24:30', estimatedRaceTimeType: 'FIVE_K', updateType: 'AUTO' };
  await ask(other, 'ana', 'UpdateParameters', { input: taken });
  // Taking new paces sets a new starting point: the runs that led to the offer were measured
  // against the old ones.
  assert.equal((await orderOf(other)).adaptabilityStatus, null);
});

test('a finished plan has no paces left to change', async () => {
  const world = await newWorld({ now });
  const { plan } = await orderOf(world);
  // Completing the active week and all later ones is enough to finish this plan.
  for (const { id } of plan.weeks.slice(plan.activeWeekIndex)) {
    await ask(world, 'ana', 'UpdateWeekWorkouts', { input: { weekId: id, completed: true } });
  }
  const finished = await orderOf(world);
  assert.deepEqual(
    [finished.plan.completed, finished.adaptabilityStatus, finished.adaptabilityUpdateOffer],
    [true, null, null],
  );
});

test('the questionnaire gives a beginner more weeks for a marathon, and keeps out starts that are too low', async () => {
  const world = await newWorld({ now });
  const input = { ability: 'BEGINNER', raceDistance: 42.195 };
  assert.deepEqual((await ask(world, 'new', 'GetAllowedNumberOfWeeks', { input })).getAllowedNumberOfWeeks.min, 18);
  const starts = await ask(world, 'new', 'GetAllowedStartDates', { input: { ...input, raceDate: '2027-09-26' } });
  // Eighteen weeks, counted with the race week: that week begins on Monday 2027-09-20, and 17
  // weeks earlier is 2027-05-24.
  assert.equal(starts.getAllowedStartDates.max, '2027-05-24');

  const leastLongRun = async (planStartDate: string) => {
    const defaultMileagesInput = { ...input, runsPerWeek: 3, planStartDate, goalRaceDate: '2027-09-26' };
    const answer = await ask(world, 'new', 'GetAdvancedSettingsDefaults', { defaultMileagesInput });
    return answer.getUserDefaultMileages.longRun.min;
  };
  // The first start leaves the least 18 weeks and asks for a long run of at least 6; the second,
  // eight weeks earlier, leaves time to begin from 0.
  assert.deepEqual([await leastLongRun('2027-05-24'), await leastLongRun('2027-03-29')], [6, 0]);

  // Monday 2027-07-05 to Sunday 2027-09-26 is twelve weeks, too short for the two lower levels.
  const twelveWeeks = { raceDistance: 42.2, runsPerWeek: 3, planStartDate: '2027-07-05', raceDate: '2027-09-26' };
  const { getAllowedAbilities } = await ask(world, 'new', 'GetAllowedAbilities', { input: twelveWeeks });
  assert.deepEqual(getAllowedAbilities, ['ADVANCED', 'ELITE', 'ELITE_PLUS']);
});
