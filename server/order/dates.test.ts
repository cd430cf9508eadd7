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

/** A runner who has recorded the first run of the plan. */
const afterFirstRun = (plan: object) =>
  newWorld({
    ...wishes,
    accounts: { zoe: { plan: { weeks: 16, ...plan }, activities: [{ km: 6, minutes: 35, week: 1 }] } },
  });
const isLinked = async (world: TestWorld) =>
  (await ask(world, 'zoe', 'GetAllActivitiesByDate', {})).getAllActivitiesByDate.activities[0].linkedToWorkout;

test('a plan that is put off begins afresh, and what was run stays on its day', async () => {
  const world = await afterFirstRun({});
  const done = (await firstRuns(world)).find(({ completed }) => completed)!;
  await update(world, { startDate: '2027-03-10' });
  assert.ok((await firstRuns(world)).find(({ id }) => id === done.id)?.completed);

  await update(world, { startDate: '2027-03-22' });
  const moved = await firstRuns(world);
  assert.equal(moved.length, 5);
  assert.ok(moved.every(({ date, completed }) => date >= '2027-03-22' && !completed));
  assert.equal((await orderOf(world)).plan.weeks.length, 14);

  const { getInstantWorkouts: oneOffs } = await ask(world, 'zoe', 'GetTrainingCalendar', {});
  assert.deepEqual(
    oneOffs.map(({ runType, date, completed }: Day) => [runType, date, completed]),
    [[done.runType, done.date, true]],
  );
  assert.ok(await isLinked(world));
});

test('a plan that is brought forward takes along what was run ahead of it', async () => {
  const world = await afterFirstRun({ weeksAgo: -1 });
  const done = (await firstRuns(world)).find(({ completed }) => completed)!;
  await update(world, { startDate: '2027-03-08' });

  const moved = await firstRuns(world);
  // Ordered on a Tuesday, the plan holds nothing else on Monday.
  assert.equal(moved.length, 4);
  assert.ok(moved.every(({ date }) => date >= '2027-03-08' && date <= '2027-03-14'));
  assert.ok(moved.find(({ id }) => id === done.id)?.completed);
  assert.ok(await isLinked(world));
});

test('ten weeks that are ordered after the last run day of a week are the next ten', async () => {
  const world = await newWorld({ ...wishes, now: '2027-03-14T09:00:00Z', accounts: { zoe: {} } });
  const input = {
    runningModelVersion: 'V2',
    planId: 'V2_10_10',
    planDistance: '10.00',
    planStartDate: '2027-03-14',
    raceDate: '2027-05-22',
    days: '["TUESDAY","THURSDAY","SATURDAY"]',
    numberOfDays: '3',
    longRun: 'SATURDAY',
  };
  for (const [overrideStartDay, startDate, length] of [
    [false, '2027-03-15', 10],
    [true, '2027-03-14', 11],
  ] as const) {
    await ask(world, 'zoe', 'CreateSubOrder', { input: { ...input, overrideStartDay } });
    const order = await orderOf(world);
    assert.deepEqual(
      [order.startDate, order.plan.weeks.length, order.plan.activeWeekIndex, order.plan.weeks[0].completed],
      [startDate, length, 0, false],
    );
  }
});

test('couch to 5K begins with the next run day, also for a friend who joins in', async () => {
  const plan = { planId: 'NEW_TO_RUNNING', ability: 'NEW_TO_RUNNING', raceDay: 'SATURDAY', longRun: 'SATURDAY' };
  const input = { ...plan, runningModelVersion: 'V1', days: '["TUESDAY","THURSDAY","SATURDAY"]', numberOfDays: '3' };
  for (const [today, startDate, runs] of [
    ['2027-03-10', '2027-03-10', ['2027-03-11', '2027-03-13']],
    ['2027-03-13', '2027-03-13', ['2027-03-13']],
    ['2027-03-14', '2027-03-15', ['2027-03-16', '2027-03-18', '2027-03-20']],
  ] as const) {
    const now = `${today}T09:00:00Z`;
    const world = await newWorld({ ...wishes, now, accounts: { zoe: {}, ana: {} } });
    await ask(world, 'zoe', 'CreateSubOrder', { input });
    await ask(world, 'ana', 'CreateSubOrder', { input: { ...input, orderSeed: (await orderOf(world)).id } });
    for (const account of ['zoe', 'ana']) {
      const order = (await ask(world, account, 'GetPlanOverview')).getActiveOrderV2;
      const dates = order.plan.weeks[0].days.flatMap(({ runType, date }: Day) => (runType ? [date] : []));
      const { activeWeekIndex, weeks } = order.plan;
      assert.deepEqual([order.startDate, dates, activeWeekIndex, weeks.length], [startDate, runs, 0, 9], account);
    }
  }
});

test('a plan that is counted back from a near race holds nothing before it was ordered', async () => {
  const world = await newWorld({ ...wishes, accounts: { zoe: {} } });
  const days = JSON.stringify(['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY']);
  const generated = { runningModelVersion: 'V2', planId: 'V2_10_8', planDistance: '10.00' };
  const catalogued = { runningModelVersion: 'V1', planId: 'TEN_WEEK_10K_IMPROVEMENT', raceDay: 'SUNDAY' };
  for (const [plan, activeWeek] of [
    [{ ...generated, planStartDate: '2027-03-08', raceDate: '2027-05-02' }, 0],
    [{ ...generated, planStartDate: '2027-02-22', raceDate: '2027-04-18' }, 2],
    [{ ...catalogued, raceDate: '2027-05-16' }, 0],
    [{ ...catalogued, raceDate: '2027-05-02' }, 2],
  ] as const) {
    await ask(world, 'zoe', 'CreateSubOrder', { input: { ...plan, days, numberOfDays: '6', longRun: 'SATURDAY' } });
    const { activeWeekIndex, weeks } = (await orderOf(world)).plan;
    const runs: Day[] = weeks.flatMap((week: { days: Day[] }) => week.days.filter(({ runType }) => runType));
    assert.deepEqual([activeWeekIndex, runs[0]!.date], [activeWeek, '2027-03-10'], JSON.stringify(plan));
  }
});

test('a start in the past is joined in the present week, at the pace that the runner told', async () => {
  const world = await newWorld({ ...wishes, accounts: { zoe: { plan: { raceTime: '25:00' } } } });
  await update(world, { startDate: '2027-02-22' });
  const { activeWeekIndex, weeks } = (await orderOf(world)).plan;
  assert.equal(activeWeekIndex, 2);
  assert.equal(weeks[2].estCurrentRaceTimesV2.find(({ key }: { key: string }) => key === 'FIVE_K').secs, 25 * 60);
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
