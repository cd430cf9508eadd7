import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();
/** A Wednesday. */
const wishes = { now: '2027-03-10T09:00:00Z', config: { planSeconds: 0, tokenSeconds: 200 * 86_400 } };

interface Day {
  id: string;
  runType?: string;
  date: string;
  distance: number;
  note?: string;
}
interface Week {
  totalDistance: number;
  weeklyComment: string;
  allowedUpdates: Record<'currentWeeklyMileage' | 'currentLongestRun', { default: number }>;
  days: Day[];
}

const orderOf = async (world: TestWorld) => (await ask(world, 'zoe', 'GetPlanOverview')).getActiveOrderV2;
const weeksOf = async (world: TestWorld): Promise<Week[]> => (await orderOf(world)).plan.weeks;
const wait = (world: TestWorld, days: number) => post(`${world.address}/dev/clock`, { advance: days * 86_400_000 });
const runsIn = ({ days }: Week) => days.filter(({ runType }) => runType);
const isFast = ({ runType }: Day) => !['EASY_RUN', 'LONG_RUN'].includes(runType!);
const addRun = (world: TestWorld, km: number, daysAgo: number) => {
  const startTime = Date.parse(wishes.now) - daysAgo * 86_400_000;
  const additionalRunInfo = { distance: km * 1000 };
  const input = { type: 'RUN', name: 'Run', startTime, duration: km * 360_000, tzOffset: 0, additionalRunInfo };
  return ask(world, 'zoe', 'createManualActivity', { input });
};

/** In the ninth of sixteen weeks. All before the active one are done, and nothing since. */
const away = (activeWeek: number) =>
  newWorld({
    ...wishes,
    accounts: { zoe: { plan: { km: 21.1, weeks: 16, weeksAgo: 8, raceName: 'Harbour Half' }, activeWeek } },
  });

test('the longer a runner was away, the gentler the plan goes on, and it grows back towards the same race', async () => {
  const usual = await weeksOf(await away(9));
  let former = usual[8]!.totalDistance;
  for (const [activeWeek, most] of [
    [8, 0.95],
    [7, 0.85],
    [4, 0.6],
  ] as const) {
    const world = await away(activeWeek);
    const { raceDate, raceName, plan } = await orderOf(world);
    const left: Week[] = plan.weeks.slice(8);
    const story = `${activeWeek}: ${left.map(({ totalDistance }) => totalDistance).join(' ')}`;
    assert.ok(left[0]!.totalDistance <= most * usual[8]!.totalDistance && left[0]!.totalDistance < former, story);
    former = left[0]!.totalDistance;
    assert.match(left[0]!.weeklyComment, /We have seen few runs/);
    assert.ok(!runsIn(left[0]!).some(isFast), story);
    assert.ok(left[4]!.totalDistance > left[0]!.totalDistance, story);
    assert.ok(left[6]!.totalDistance < left[5]!.totalDistance, story);
    assert.deepEqual([raceDate, raceName, plan.weeks.length], ['2027-05-02', 'Harbour Half', 16]);
  }
});

test('the workouts stay the same ones, where and as the runner put them, and the plan changes once for a break', async () => {
  const world = await away(9);
  const next = runsIn((await weeksOf(world))[10]!);
  const moved = { workoutId: next[1]!.id, dayOverride: 'FRIDAY', weekIndexOverride: 11 };
  await ask(world, 'zoe', 'UpdateTrainingCalendar', { input: { plannedWorkouts: [moved] } });
  await ask(world, 'zoe', 'UpdateWorkoutNotes', { input: { id: next[2]!.id, note: 'With Ana' } });
  const placesOf = (weeks: Week[]) =>
    weeks.slice(10).map((week) => runsIn(week).map(({ id, date, note }) => ({ id, date, note })));
  const before = await weeksOf(world);

  // The last run was on Sunday, three days ago.
  await wait(world, 12);
  const eased = await weeksOf(world);
  assert.deepEqual(placesOf(eased), placesOf(before));
  assert.ok(eased[10]!.totalDistance < 0.9 * before[10]!.totalDistance);

  for (const { id } of runsIn(eased[10]!)) {
    await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
  }
  await ask(world, 'zoe', 'UpdateParameters', { input: { terrain: 'Hilly' } });
  const distances = (weeks: Week[]) => weeks.slice(10).map(({ totalDistance }) => totalDistance);
  for (let day = 0; day < 9; day++) {
    assert.deepEqual(distances(await weeksOf(world)), distances(eased), `${day} days later`);
    await wait(world, 1);
  }
});

test('whoever ran without the plan was not away, even if the runs arrive late', async () => {
  const world = await away(7);
  const usual = await weeksOf(await away(9));
  assert.ok((await weeksOf(world))[8]!.totalDistance < 0.9 * usual[8]!.totalDistance);
  for (const [i, km] of [13, 13, 17, 13, 13, 17].entries()) await addRun(world, km, 14 - 2 * i);
  const distances = (weeks: Week[]) => weeks.slice(8).map(({ totalDistance }) => totalDistance);
  assert.deepEqual(distances(await weeksOf(world)), distances(usual));
});

test('a plan that is started again after a break begins at what is safe too, and stays so when it is changed', async () => {
  const plan = { km: 21.1, weeks: 20, weeksAgo: 8, weeklyKm: 40, longestKm: 14 };
  const first = async (activeWeek: number) => {
    const world = await newWorld({ ...wishes, accounts: { zoe: { plan, activeWeek } } });
    await ask(world, 'zoe', 'RestartCurrentPlan');
    const before = (await weeksOf(world))[1]!;
    await ask(world, 'zoe', 'UpdateParameters', { input: { terrain: 'Hilly' } });
    assert.equal((await weeksOf(world))[1]!.totalDistance, before.totalDistance);
    return before.totalDistance;
  };
  assert.ok((await first(3)) < 0.7 * (await first(9)));
});

const days = ['TUESDAY' as const, 'THURSDAY' as const, 'SATURDAY' as const, 'SUNDAY' as const];
const newPlan = (km: number, more = {}) => ({
  ...{ ability: 'INTERMEDIATE', days: JSON.stringify(days), numberOfDays: '4', longRun: 'SUNDAY', raceTime: '25:00' },
  ...{ raceTimeType: '5km', planId: 'V2_10_12', runningModelVersion: 'V2', planDistance: km.toFixed(2) },
  ...{ planStartDate: '2027-03-15', raceDate: '2027-06-20', currentWeeklyMileage: '', currentLongestRun: '' },
  ...more,
});
const ownPlan = { days, km: 42.2, weeks: 18, weeksAgo: 10, raceName: 'Harbour Run' };
const isEasy = (week: Week) => !runsIn(week).some(isFast);

test('whichever way a runner goes on after a break, the first week is the same safe one, also with a jog now and then', async () => {
  const accounts = {
    zoe: { plan: ownPlan, activeWeek: 5 },
    friend: { plan: { ...ownPlan, weeklyKm: 60, longestKm: 20 } },
  };
  const firstWeekOf = async (
    operation?: string,
    variables?: (world: TestWorld) => Promise<object>,
    jogs = [25, 17, 9, 2],
  ) => {
    const world = await newWorld({ ...wishes, now: '2027-03-15T09:00:00Z', accounts });
    for (const daysAgo of jogs) await addRun(world, 2, daysAgo);
    if (operation) await ask(world, 'zoe', operation, await variables?.(world));
    const { activeWeekIndex, weeks } = (await orderOf(world)).plan;
    assert.ok(isEasy(weeks[activeWeekIndex]));
    return Math.round(weeks[activeWeekIndex].totalDistance);
  };
  const gentle = await firstWeekOf(undefined, undefined, []);
  assert.ok(gentle < 20, `${gentle} km`);
  assert.equal(await firstWeekOf(), gentle);
  assert.equal(await firstWeekOf('RestartCurrentPlan'), gentle);
  assert.equal(await firstWeekOf('CreateSubOrder', async () => ({ input: newPlan(10) })), gentle);
  const copy = async (world: TestWorld) => {
    const { id, startDate, raceDate } = (await ask(world, 'friend', 'GetPlanOverview')).getActiveOrderV2;
    return { input: newPlan(42.2, { planStartDate: startDate, raceDate, orderSeed: id }) };
  };
  assert.equal(await firstWeekOf('CreateSubOrder', copy), gentle);
});

test('a new plan begins with what was run before it, after a race with easy weeks, and with what is told in any case', async () => {
  const level = async (plan: object, activeWeek: number | 'finished', more = {}) => {
    const now = '2027-03-15T09:00:00Z';
    const world = await newWorld({ ...wishes, now, accounts: { zoe: { plan: { ...ownPlan, ...plan }, activeWeek } } });
    const former = Math.max(
      ...(await weeksOf(world))
        .slice(0, 10)
        .flatMap(runsIn)
        .map(({ distance }) => distance),
    );
    await ask(world, 'zoe', 'CreateSubOrder', { input: newPlan(21.1, more) });
    const weeks = await weeksOf(world);
    const longest = Math.max(...runsIn(weeks[0]!).map(({ distance }) => distance));
    return { former, longest, easyWeeks: weeks.findIndex((week) => !isEasy(week)) };
  };
  const inTraining = await level({}, 11);
  assert.ok(inTraining.longest > 0.8 * inTraining.former && inTraining.easyWeeks === 0, JSON.stringify(inTraining));
  const raced = await level({ weeksAgo: 18 }, 'finished');
  assert.ok(raced.longest < 0.5 * inTraining.former && raced.easyWeeks === 4, JSON.stringify(raced));
  const told = await level({}, 5, { currentWeeklyMileage: '40.00', currentLongestRun: '14.00' });
  assert.deepEqual([told.longest, told.easyWeeks], [14, 0]);
});

test('after a race and a rest, a jog or two hides nothing: the next plan begins short and easy, however few its runs', async () => {
  const firstWeek = async (weeksAgo: number, runsPerWeek: number, jogs: number[]) => {
    const plan = { ...ownPlan, km: 21.1, weeks: 16, weeksAgo };
    const accounts = { zoe: { plan, activeWeek: 'finished' as const } };
    const world = await newWorld({ ...wishes, now: '2027-03-15T09:00:00Z', accounts });
    const before = Math.max(
      ...(await weeksOf(world))
        .flatMap(runsIn)
        .flatMap(({ runType, distance }) => (runType === 'EASY_RUN' ? distance : [])),
    );
    for (const daysAgo of jogs) await addRun(world, 3, daysAgo);
    const chosen = { days: JSON.stringify(days.slice(-runsPerWeek)), numberOfDays: `${runsPerWeek}` };
    await ask(world, 'zoe', 'CreateSubOrder', { input: newPlan(10, chosen) });
    const [week] = await weeksOf(world);
    const kms = runsIn(week!).map(({ distance }) => distance);
    assert.ok(isEasy(week!) && /seen few runs/.test(week!.weeklyComment), `${weeksAgo} weeks ago: ${kms.join()}`);
    const longestOther = kms.toSorted((a, b) => a - b).at(-2)!;
    assert.ok(longestOther <= before && Math.max(...kms) <= 12, `${kms.join()} km after easy runs of ${before} km`);
    return week!.totalDistance;
  };
  // The race was on a Sunday, two weeks before this Monday, and eight.
  for (const [weeksAgo, runsPerWeek, most] of [
    [18, 2, 15],
    [18, 3, 22],
    [24, 4, 15],
  ] as const) {
    const rested = await firstWeek(weeksAgo, runsPerWeek, []);
    assert.ok(rested <= most, `${rested} km`);
    assert.equal(await firstWeek(weeksAgo, runsPerWeek, [2]), rested);
    assert.equal(await firstWeek(weeksAgo, runsPerWeek, [5, 2]), rested);
  }
});

test('a plan that is started again stays gentle when it is started once more, or on a later day', async () => {
  const plan = { km: 21.1, weeks: 24, weeksAgo: 9, weeklyKm: 40, longestKm: 14 };
  const world = await newWorld({ ...wishes, accounts: { zoe: { plan, activeWeek: 5 } } });
  await ask(world, 'zoe', 'RestartCurrentPlan');
  const gentle = (await weeksOf(world))[1]!.totalDistance;
  assert.ok(gentle < 30);
  await ask(world, 'zoe', 'RestartCurrentPlan');
  assert.equal((await weeksOf(world))[1]!.totalDistance, gentle);
  await ask(world, 'zoe', 'UpdateParameters', { input: { startDate: '2027-03-15' } });
  assert.ok((await weeksOf(world))[0]!.totalDistance <= gentle);
});

const longRunsOf = (weeks: Week[]) => weeks.map((week) => Math.max(...runsIn(week).map(({ distance }) => distance)));

test('the long run grows from what was run, and whoever only ticks their runs has run them', async () => {
  const plan = { ...ownPlan, weeksAgo: 3 };
  const sixWeeksOn = async (isDone: (run: Day) => boolean) => {
    const now = '2027-03-15T09:00:00Z';
    const world = await newWorld({ ...wishes, now, accounts: { zoe: { plan, activeWeek: 4 } } });
    const before = longRunsOf(await weeksOf(world));
    const ids = new Map(
      (await weeksOf(world))
        .slice(3, 9)
        .flatMap(runsIn)
        .map((run) => [run.id, run]),
    );
    for (const { id, date } of [...ids.values()].filter(isDone)) {
      await post(`${world.address}/dev/clock`, { set: `${date}T12:00:00Z` });
      await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
    }
    await post(`${world.address}/dev/clock`, { set: '2027-04-26T09:00:00Z' });
    return { before, after: longRunsOf(await weeksOf(world)), weeks: await weeksOf(world) };
  };
  const diligent = await sixWeeksOn(() => true);
  assert.deepEqual(diligent.after, diligent.before);

  const { weeks, after } = await sixWeeksOn(({ runType }) => runType !== 'LONG_RUN');
  const done = weeks
    .slice(3, 9)
    .flatMap(runsIn)
    .filter(({ runType }) => runType !== 'LONG_RUN');
  const longest = Math.max(...done.map(({ distance }) => distance));
  assert.ok(after[9]! <= 1.2 * longest, `${after[9]} km after at most ${longest} km`);
  assert.ok(Math.max(...after.slice(10)) > after[9]!);
});

test('a long run that is ticked late brings the plan back, and one that was missed is not asked for twice over', async () => {
  const now = '2027-03-15T09:00:00Z';
  const world = await newWorld({ ...wishes, now, accounts: { zoe: { plan: ownPlan, activeWeek: 11 } } });
  const before = longRunsOf(await weeksOf(world));
  const missed = (await weeksOf(world))
    .slice(8, 10)
    .flatMap(runsIn)
    .filter(({ runType }) => runType === 'LONG_RUN');
  const tick = async (completed: boolean) => {
    for (const { id } of missed) await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed } });
    return longRunsOf(await weeksOf(world));
  };
  assert.ok((await tick(false))[10]! < before[10]!);
  assert.deepEqual(await tick(true), before);
});

test('a long run that is put off over the week’s end isn’t missed, and whoever undoes a change undoes its effect', async () => {
  /** A Friday. */
  const now = '2027-03-12T09:00:00Z';
  const plan = { km: 21.1, weeks: 12, weeksAgo: 2, days: ['TUESDAY' as const, 'SATURDAY' as const] };
  const world = await newWorld({ ...wishes, now, accounts: { zoe: { plan: { ...plan, ability: 'BEGINNER' } } } });
  const [short, long] = runsIn((await weeksOf(world))[2]!);
  const tick = (id: string, change: object) => ask(world, 'zoe', 'UpdateWorkout', { input: { id, ...change } });
  const move = (dayOverride: string, weekIndexOverride: number) => {
    const plannedWorkouts = [{ workoutId: long!.id, dayOverride, weekIndexOverride }];
    return ask(world, 'zoe', 'UpdateTrainingCalendar', { input: { plannedWorkouts } });
  };
  const ahead = async () =>
    (await weeksOf(world))
      .slice(3)
      .flatMap(runsIn)
      .flatMap(({ id, distance }) => (id === long!.id ? [] : distance));
  await tick(short!.id, { completed: true });
  const usual = await ahead();

  await tick(long!.id, { skipped: true });
  assert.notDeepEqual(await ahead(), usual);
  await tick(long!.id, { skipped: false });
  assert.deepEqual(await ahead(), usual, 'after all, it is not skipped');
  await move('MONDAY', 4);
  assert.deepEqual(await ahead(), usual, 'put off to Monday');
  await wait(world, 4);
  assert.notDeepEqual(await ahead(), usual, 'Monday is over');
  await move('THURSDAY', 4);
  assert.deepEqual(await ahead(), usual, 'put off once more');
  await wait(world, 2);
  await tick(long!.id, { completed: true });
  assert.deepEqual(await ahead(), usual, 'run on Thursday');
  await wait(world, 4);
  assert.deepEqual((await ahead()).slice(2), usual.slice(2), 'in the week after');
});

test('a week with half of the runs costs no more than its own step, but after two the next asks for less than before them', async () => {
  const after = async (weeksOfHalf: number) => {
    const now = '2027-03-15T09:00:00Z';
    const world = await newWorld({
      ...wishes,
      now,
      accounts: { zoe: { plan: ownPlan, activeWeek: 11 - weeksOfHalf } },
    });
    for (const week of (await weeksOf(world)).slice(10 - weeksOfHalf, 10)) {
      for (const { id } of runsIn(week).slice(0, 2)) {
        await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
      }
    }
    const distances = (await weeksOf(world)).map(({ totalDistance }) => totalDistance);
    return { before: Math.max(...distances.slice(0, 8)), next: distances[10]! };
  };
  const [none, one, two] = [await after(0), await after(1), await after(2)];
  const story = JSON.stringify([none, one, two]);
  assert.ok(one.next > 0.9 * none.next && two.next < two.before, story);
});

test('whoever makes up for a missed long run is back in the plan, even a week later or without the plan', async () => {
  const plan = { km: 21.1, weeks: 12, weeksAgo: 3, days: ['TUESDAY' as const, 'SATURDAY' as const] };
  /** The long runs from the fifth week on, on its Monday. */
  const later = async (makeUp?: (world: TestWorld, missed: Day) => Promise<unknown>, activeWeek = 3) => {
    const world = await newWorld({ ...wishes, now: '2027-03-15T09:00:00Z', accounts: { zoe: { plan, activeWeek } } });
    const [short, long] = runsIn((await weeksOf(world))[2]!);
    for (const { id, date } of [short!, ...runsIn((await weeksOf(world))[3]!)]) {
      if (date > '2027-03-15') await post(`${world.address}/dev/clock`, { set: `${date}T12:00:00Z` });
      await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
      await weeksOf(world);
    }
    await post(`${world.address}/dev/clock`, { set: '2027-03-22T09:00:00Z' });
    const missed = longRunsOf((await weeksOf(world)).slice(4));
    await makeUp?.(world, long!);
    return { missed, madeUp: longRunsOf((await weeksOf(world)).slice(4)) };
  };
  const usual = (await later(undefined, 4)).missed;
  const ticked = await later((world, { id }) => ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } }));
  const ranOnMonday = await later((world, { distance }) => addRun(world, distance, -5));
  for (const { missed, madeUp } of [ticked, ranOnMonday]) {
    assert.ok(missed[0]! < usual[0]!);
    assert.deepEqual(madeUp, usual);
  }
});

test('a break begins after the last run of training, and a jog in the middle of it doesn’t end it', async () => {
  /** Ten days after a Sunday with a long run, and one short run since. */
  const afterRunOn = async (daysAfter: number) => {
    const now = '2027-03-17T09:00:00Z';
    const world = await newWorld({ ...wishes, now, accounts: { zoe: { plan: ownPlan, activeWeek: 10 } } });
    await addRun(world, 4, 3 - daysAfter);
    return isEasy((await weeksOf(world))[10]!);
  };
  assert.deepEqual([await afterRunOn(2), await afterRunOn(5)], [false, true]);
});

test('a long race on the way brings easy weeks, whoever planned it and whatever it is called, and a long run doesn’t', async () => {
  const after = async (km: number, runType?: string, plan: object = ownPlan) => {
    const now = '2027-03-15T09:00:00Z';
    const world = await newWorld({ ...wishes, now, accounts: { zoe: { plan, activeWeek: 11 } } });
    const input = { type: 'RUN', name: 'Run', startTime: Date.parse('2027-03-14T09:00Z'), duration: km * 300_000 };
    const additionalRunInfo = { distance: km * 1000, runType };
    await ask(world, 'zoe', 'createManualActivity', { input: { ...input, tzOffset: 0, additionalRunInfo } });
    return (await weeksOf(world)).slice(10, 14).filter(isEasy).length;
  };
  assert.deepEqual([await after(21.1, 'RACE'), await after(10, 'RACE')], [1, 0]);
  assert.deepEqual([await after(42.3), await after(36)], [3, 0]);
  assert.equal(await after(42.3, undefined, { ...ownPlan, km: 100, weeks: 24 }), 0);
});

test('after a marathon the next plan begins easily, also where it was recorded like any other run', async () => {
  const easyWeeksAfter = async (km: number, former?: object) => {
    // On the evening of the race it is the next day in London.
    const profile = { timeZone: 'America/Los_Angeles' };
    const accounts = { zoe: { ...former, profile } };
    const world = await newWorld({ ...wishes, now: '2027-03-16T18:00:00Z', accounts });
    const startTime = Date.parse('2027-03-15T01:00Z');
    const input = { type: 'RUN', name: 'Run', startTime, duration: km * 360_000, tzOffset: -7 * 3_600_000 };
    await ask(world, 'zoe', 'createManualActivity', {
      input: { ...input, additionalRunInfo: { distance: km * 1000 } },
    });
    await ask(world, 'zoe', 'CreateSubOrder', { input: newPlan(21.1, { planStartDate: '2027-03-22' }) });
    return (await weeksOf(world)).findIndex((week) => !isEasy(week));
  };
  const former = { plan: { ...ownPlan, weeksAgo: 18 }, activeWeek: 18 };
  assert.deepEqual([await easyWeeksAfter(41, former), await easyWeeksAfter(20, former)], [3, 0]);
  assert.equal(await easyWeeksAfter(41), 3);
});

test('a watch that measures a tenth short holds nobody back, and one run a week leaves runs that are worth the way', async () => {
  const tenWeeksOn = async (isDone: (i: number) => boolean) => {
    const plan = { ...ownPlan, weeksAgo: 0 };
    const world = await newWorld({ ...wishes, now: '2027-03-15T06:00:00Z', accounts: { zoe: { plan } } });
    const planned = longRunsOf(await weeksOf(world));
    for (let week = 0; week < 10; week++) {
      for (const { date, distance } of runsIn((await weeksOf(world))[week]!).filter((_, i) => isDone(i))) {
        const startTime = Date.parse(`${date}T07:00:00Z`);
        await post(`${world.address}/dev/clock`, { set: startTime + 6 * 3_600_000 });
        const input = { type: 'RUN', name: 'Run', startTime, duration: distance * 360_000, tzOffset: 0 };
        const additionalRunInfo = { distance: 900 * distance };
        await ask(world, 'zoe', 'createManualActivity', { input: { ...input, additionalRunInfo } });
      }
      await post(`${world.address}/dev/clock`, { set: Date.parse('2027-03-22T06:00:00Z') + week * 7 * 86_400_000 });
    }
    const weeks = await weeksOf(world);
    return { planned, longRuns: longRunsOf(weeks), next: runsIn(weeks[10]!).map(({ distance }) => distance) };
  };
  const { planned, longRuns } = await tenWeeksOn(() => true);
  assert.deepEqual(longRuns.slice(10), planned.slice(10));
  const { next } = await tenWeeksOn((i) => i === 0);
  assert.ok(Math.min(...next) >= 3, next.join());
});

test('a plan asks for runs like those that were done, however many are missed, and says nothing else', async () => {
  /** The first ten weeks as they are on their Mondays for somebody who runs so far where the plan asks for some km. */
  const tenWeeksOf = async (kmOf: (km: number, i: number) => number, more = {}) => {
    const plan = { ...ownPlan, ...more, weeksAgo: 0 };
    const world = await newWorld({ ...wishes, now: '2027-03-15T06:00:00Z', accounts: { zoe: { plan } } });
    const planned = (await weeksOf(world)).slice(0, 10);
    const asked: Week[] = [];
    for (let week = 0; week < planned.length; week++) {
      asked.push((await weeksOf(world))[week]!);
      for (const [i, { id, date, distance }] of runsIn(asked[week]!).entries()) {
        const km = kmOf(distance, i);
        if (km === 0) continue;
        const startTime = Date.parse(`${date}T07:00:00Z`);
        await post(`${world.address}/dev/clock`, { set: startTime + 6 * 3_600_000 });
        const input = { type: 'RUN', name: 'Run', startTime, duration: km * 275_000, tzOffset: 0 };
        const additionalRunInfo = { distance: 1000 * km };
        const run = await ask(world, 'zoe', 'createManualActivity', { input: { ...input, additionalRunInfo } });
        await ask(world, 'zoe', 'LinkActivity', { input: { id: run.createManualActivity.id, workoutId: id } });
      }
      await post(`${world.address}/dev/clock`, { set: Date.parse('2027-03-22T06:00:00Z') + week * 7 * 86_400_000 });
    }
    const isTold = asked.some(({ weeklyComment }) => /shorter than planned/.test(weeklyComment));
    const kmOfAll = (weeks: Week[]) => weeks.reduce((km, { totalDistance }) => km + totalDistance, 0);
    return {
      plannedLong: longRunsOf(planned),
      long: longRunsOf(asked),
      shortest: Math.min(...asked.flatMap(runsIn).map(({ distance }) => distance)),
      share: kmOfAll(asked) / kmOfAll(planned),
      isTold,
    };
  };
  const measuredShort = await tenWeeksOf((km) => 0.9 * km);
  const onWeekends = await tenWeeksOf((km, i) => (i > 1 ? km : 0));
  const neverOnSaturday = await tenWeeksOf((km, i) => (i !== 2 ? km : 0));
  for (const { long, plannedLong, isTold } of [measuredShort, onWeekends, neverOnSaturday]) {
    assert.deepEqual([long, isTold], [plannedLong, false]);
  }
  assert.ok(neverOnSaturday.share > 0.95, `${neverOnSaturday.share} of what was planned`);
  const onceAWeek = await tenWeeksOf((km, i) => (i === 0 ? km : 0), { km: 21.1, weeks: 14, days: days.slice(1) });
  assert.ok(onceAWeek.shortest >= 4, `${onceAWeek.shortest} km`);
  const fast = { km: 5, weeks: 12, ability: 'ADVANCED', raceTime: '17:40' };
  const { long } = await tenWeeksOf((km) => Math.min(8, km), fast);
  assert.ok(Math.max(...long.slice(1)) < 11, `${long.join()} km for somebody who runs 8`);
});

test('after missed long runs the long one steps back, and the others stay as they were run', async () => {
  const after = async (isDone: (run: Day) => boolean) => {
    const now = '2027-03-15T09:00:00Z';
    const world = await newWorld({ ...wishes, now, accounts: { zoe: { plan: ownPlan, activeWeek: 8 } } });
    for (const { id } of (await weeksOf(world)).slice(7, 10).flatMap(runsIn).filter(isDone)) {
      await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
    }
    const weeks = await weeksOf(world);
    const [longKm] = longRunsOf([weeks[10]!]);
    return { longKm: longKm!, otherKm: weeks[10]!.totalDistance - longKm! };
  };
  const [all, short] = [await after(() => true), await after(({ runType }) => runType !== 'LONG_RUN')];
  const story = JSON.stringify([all, short]);
  assert.ok(short.longKm < 0.8 * all.longKm && short.otherKm > 0.85 * all.otherKm, story);
});

test('the shorter runs get shorter for whoever cuts all of them short, and for nobody else', async () => {
  const [MONDAY, SATURDAY] = ['2027-03-15', '2027-03-20'];
  for (const [who, planStartDate, ran, [least, most]] of [
    ['runs 60 % of everything', MONDAY, (kms: number[]) => kms.map((km) => 0.6 * km), [0.5, 0.7]],
    ['only jogs instead of the long run', MONDAY, (kms: number[]) => [...kms.slice(0, -1), 2], [0.9, 1]],
    ['begins on a weekend, with the long run', SATURDAY, (kms: number[]) => kms, [0.9, 1]],
  ] as const) {
    const world = await newWorld({ ...wishes, now: `${planStartDate}T06:00:00Z`, accounts: { zoe: {} } });
    const chosen = { days: JSON.stringify(['TUESDAY', 'THURSDAY', 'SUNDAY']), numberOfDays: '3', planStartDate };
    await ask(world, 'zoe', 'CreateSubOrder', { input: newPlan(21.1, chosen) });
    const othersIn = (week: Week) => week.totalDistance - longRunsOf([week])[0]!;
    const [first, next] = await weeksOf(world);
    await post(`${world.address}/dev/clock`, { set: '2027-03-22T06:00:00Z' });
    const runs = runsIn(first!).toSorted((a, b) => a.date.localeCompare(b.date));
    for (const [i, km] of ran(runs.map(({ distance }) => distance)).entries()) {
      await addRun(world, km, (Date.parse(wishes.now) - Date.parse(runs[i]!.date)) / 86_400_000);
    }
    const share = othersIn((await weeksOf(world))[1]!) / othersIn(next!);
    assert.ok(share >= least && share <= most, `Whoever ${who} is asked for ${share} of the usual`);
  }
});

test('a first plan counts on the runs that the runner brings along, from Apple Health or by hand', async () => {
  const firstWeek = async (lastRun?: number, jogs: { daysAgo: number; km: number }[] = []) => {
    const usual = lastRun ? [0, 2, 5, 7, 9, 12, 14, 16].map((days) => ({ daysAgo: lastRun + days, km: 5 })) : [];
    const activities = [...usual, ...jogs];
    const world = await newWorld({ ...wishes, now: '2027-03-15T09:00:00Z', accounts: { zoe: { activities } } });
    await ask(world, 'zoe', 'CreateSubOrder', { input: newPlan(10) });
    const [week] = await weeksOf(world);
    return { longest: longRunsOf([week!])[0]!, km: week!.totalDistance, isEasy: isEasy(week!) };
  };
  const usual = await firstWeek();
  assert.deepEqual([usual.longest, usual.km, usual.isEasy], [7, 23, true]);
  const short = await firstWeek(2);
  assert.ok(short.longest <= 6 && short.km <= 15 && !short.isEasy, JSON.stringify(short));
  const away = await firstWeek(50);
  assert.ok(away.longest <= 3 && away.km <= 10 && away.isEasy, JSON.stringify(away));
  assert.deepEqual(await firstWeek(50, [{ daysAgo: 2, km: 2 }]), away);
});

test('whoever has run without us only has to say so', async () => {
  for (const activeWeek of [6, 9]) {
    const world = await newWorld({ ...wishes, accounts: { zoe: { plan: ownPlan, activeWeek } } });
    const gentle = longRunsOf((await weeksOf(world)).slice(10));
    const input = { currentWeeklyMileage: '55.00', currentLongestRun: '25.00' };
    await ask(world, 'zoe', 'UpdateParameters', { input });
    const told = await weeksOf(world);
    assert.ok(longRunsOf(told.slice(10))[0]! > 1.2 * gentle[0]! && !/seen few runs/.test(told[10]!.weeklyComment));
    await wait(world, 7);
    assert.deepEqual(longRunsOf((await weeksOf(world)).slice(11, 12)), longRunsOf(told.slice(11, 12)));
  }
});

test('what a runner tells on the way that they run is this week’s, and grows from there by safe steps', async () => {
  for (const [input, km, longKm] of [
    [{ currentWeeklyMileage: '15.00', currentLongestRun: '6.00' }, 15, 6],
    [{ currentLongestRun: '9.00' }, 30, 9],
  ] as const) {
    const world = await newWorld({ ...wishes, accounts: { zoe: { plan: ownPlan, activeWeek: 11 } } });
    await ask(world, 'zoe', 'UpdateParameters', { input });
    const told = (await weeksOf(world)).slice(10);
    const { currentWeeklyMileage, currentLongestRun } = told[0]!.allowedUpdates;
    assert.deepEqual([currentWeeklyMileage.default, currentLongestRun.default], [told[0]!.totalDistance, longKm]);
    assert.ok(told[0]!.totalDistance <= km && longRunsOf(told)[0]! <= longKm, JSON.stringify(told[0]));
    // The next week is a lighter one.
    assert.ok(told[2]!.totalDistance <= 1.2 * km && longRunsOf(told)[2]! > longKm, JSON.stringify(longRunsOf(told)));
    await ask(world, 'zoe', 'UpdateParameters', { input: { terrain: 'Hilly' } });
    assert.deepEqual(longRunsOf((await weeksOf(world)).slice(10)), longRunsOf(told));
  }
});

/** Couch to 5K, in its seventh week. */
const couch = (activeWeek: number) => {
  const plan = { planId: 'NEW_TO_RUNNING', ability: 'NEW_TO_RUNNING' as const, weeksAgo: 6 };
  return newWorld({ ...wishes, accounts: { zoe: { plan, activeWeek } } });
};

async function sessionsOf(world: TestWorld): Promise<string[]> {
  const { plan, planV2 } = (await ask(world, 'zoe', 'GetWeekDetail')).getActiveOrderV2;
  assert.equal(planV2.planLength, plan.weeks.length);
  return plan.weeks.map((week: Week) => (runsIn(week)[0] as unknown as { description: string }).description);
}

test('walk-runs go back by some weeks after a break, and the plan takes as much longer to lead to 30 minutes', async () => {
  const [usual, later] = [await sessionsOf(await couch(7)), await sessionsOf(await couch(4))];
  assert.equal(usual.length, 9);
  assert.deepEqual(later.slice(6), usual);
  // After a single week off, the last session comes again.
  assert.deepEqual((await sessionsOf(await couch(6))).slice(6), usual.slice(4));

  // Also for those whose last weeks all passed while they were ill.
  const world = await couch(7);
  await wait(world, 30);
  const last = await sessionsOf(world);
  assert.deepEqual(last.slice(10), usual.slice(2));
  await wait(world, 7);
  assert.equal((await sessionsOf(world)).at(-1), usual.at(-1));
  // But not for those who have given up.
  for (let week = 0; week < 10; week++) {
    await wait(world, 7);
    await sessionsOf(world);
  }
  assert.equal((await sessionsOf(world)).length, 9);
});

test('after a birth or an injury, the longer somebody was away, the less they run at first, and from there the plan goes as before', async () => {
  const plan = { planId: 'POST_INJURY_PLAN', ability: 'INTERMEDIATE' as const, days, weeksAgo: 8 };
  const world = await newWorld({ ...wishes, now: '2027-03-08T06:00:00Z', accounts: { zoe: { plan, activeWeek: 9 } } });
  const runs = async () =>
    (await weeksOf(world)).map((week) =>
      runsIn(week).map((run) => (run as unknown as { description: string }).description),
    );
  const usual = await runs();
  for (const [weeksOff, goesOnIn] of [
    [3, 6],
    [4, 5],
    [5, 4],
    [8, 1],
  ] as const) {
    await post(`${world.address}/dev/clock`, { set: Date.parse('2027-03-08T06:00:00Z') + weeksOff * 7 * 86_400_000 });
    const ahead = (await runs()).slice(8 + weeksOff);
    assert.deepEqual(ahead.slice(0, 8 - goesOnIn), usual.slice(goesOnIn - 1, 7), `${weeksOff} weeks off`);
  }
});

test('walk-runs wait for whoever does one of three a week: each week comes twice, and the last one is still reached', async () => {
  const usual = await sessionsOf(await couch(7));
  const plan = { planId: 'NEW_TO_RUNNING', ability: 'NEW_TO_RUNNING' as const };
  const world = await newWorld({ ...wishes, now: '2027-03-08T06:00:00Z', accounts: { zoe: { plan } } });
  const seen: string[] = [];
  for (let week = 0; week < 17; week++) {
    seen.push((await sessionsOf(world))[week]!);
    const { weeklyComment } = (await weeksOf(world))[week]!;
    assert.equal(/comes again/.test(weeklyComment), week % 2 === 1, `week ${week + 1}: ${weeklyComment}`);
    const { id } = runsIn((await weeksOf(world))[week]!)[0]!;
    await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
    await wait(world, 7);
  }
  assert.deepEqual(seen, usual.flatMap((session) => [session, session]).slice(0, 17));
});

test('walk-runs that lead to a fixed day end there, and nobody is said to have done what they haven’t', async () => {
  const world = await couch(4);
  await ask(world, 'zoe', 'UpdateParameters', { input: { raceDate: '2027-03-28', raceDay: 'SUNDAY' } });
  const sessions = await sessionsOf(world);
  assert.deepEqual([sessions.length, sessions.at(-1)], [9, '7 × 2min of running with walks between.']);
  assert.match((await weeksOf(world)).at(-1)!.weeklyComment, /run and walk in turn/);
  const finish = async () => {
    await wait(world, 18);
    for (const { id } of runsIn((await weeksOf(world)).at(-1)!)) {
      await ask(world, 'zoe', 'UpdateWorkout', { input: { id, completed: true } });
    }
    const { plan } = (await ask(world, 'zoe', 'GetPlanCongratulations')).getActiveOrderV2;
    const { getUserTrophies } = await ask(world, 'zoe', 'GetAchievementsAndMetrics');
    const trophies = getUserTrophies.filter((each: { type: string; completed: boolean }) => each.completed);
    return [plan.finishingAbilityV2, trophies.some(({ type }: { type: string }) => type === 'COMPLETED_PLANS')];
  };
  assert.deepEqual(await finish(), ['NEW_TO_RUNNING', false]);
});
