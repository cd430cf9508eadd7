import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';
import { rows } from './activities.ts';
import { analyse } from './analyse.ts';

const { worlds, newWorld, ask, post } = await startTestServer();
const now = '2027-03-10T09:00:00Z';
const today = Date.parse(now);
const everything = { startDate: 0, endDate: 9e12 };

const listOf = async (world: TestWorld, name = 'new', variables: object = {}) =>
  (await ask(world, name, 'GetAllActivitiesByDate', { ...everything, ...variables })).getAllActivitiesByDate;

const addRun = async (world: TestWorld, km: number, minutes: number, daysAgo: number, more: object = {}) => {
  const input = {
    type: 'RUN',
    name: 'Run',
    startTime: today - daysAgo * 86_400_000,
    duration: minutes * 60_000,
    additionalRunInfo: {
      runType: 'EASY_RUN',
      distance: km * 1000,
      speed: (km * 1000) / (minutes * 60),
      shoeId: (more as { shoeId?: string }).shoeId,
    },
    workoutId: (more as { workoutId?: string }).workoutId,
  };
  return (await ask(world, 'new', 'createManualActivity', { input })).createManualActivity.id as string;
};

test('a run shows in every list and total, and is gone from all of them after its deletion', async () => {
  const world = await newWorld({ now });
  const totals = async () => {
    const summaries = await ask(world, 'new', 'GetPerformanceSummaries', {
      numWeeks: 2,
      numMonths: 2,
      startDate: new Date(today).toString(),
    });
    const { getUserMetrics, getUserTrophies } = await ask(world, 'new', 'GetAchievementsAndMetrics');
    return {
      list: (await listOf(world)).activities.length,
      week: summaries.getPreviousWeeklySummaries.map(({ distance }: { distance: number }) => distance),
      month: summaries.getPreviousMonthlySummaries.map(({ key }: { key: string }) => key),
      total: getUserMetrics.totalDistance,
      trophies: getUserTrophies.filter(({ completed }: { completed: boolean }) => completed).length,
    };
  };
  const id = await addRun(world, 10, 50, 8);
  assert.deepEqual(await totals(), {
    list: 1,
    week: [10_000, 0],
    month: ['1_2027', '2_2027'],
    total: 10_000,
    trophies: 2,
  });
  await ask(world, 'new', 'DeleteActivity', { input: { id } });
  assert.deepEqual(await totals(), { list: 0, week: [0, 0], month: ['1_2027', '2_2027'], total: 0, trophies: 0 });
});

test('an entry can be deleted without the recording of the same run that stands for it', async () => {
  const world = await newWorld({ now });
  const entry = await addRun(world, 5.4, 30, 1);
  const startTimestamp = today - 86_400_000;
  const summary = { startTimestamp, totalTime: 1_800_000, movingTime: 1_800_000, distance: 5400, averageSpeed: 3 };
  const workout = { id: 'recorded', type: 'RUN', recordType: 'PHONE', laps: [], waypoints: [], tzOffset: 0, summary };
  await post(
    `${world.address}/rodWorkoutUpload`,
    { workoutId: '', workout, syncStrava: false },
    { Authorization: `Bearer ${world.accounts.new!.idToken}` },
  );
  await post(`${world.address}/dev/clock`, { advance: 3000 });
  const ids = async () =>
    (await listOf(world, 'new', { filterDuplicates: false })).activities.map(({ id }: { id: string }) => id);
  assert.deepEqual((await ids()).sort(), [entry, 'recorded'].sort());
  await ask(world, 'new', 'DeleteActivity', { input: { id: entry, deleteAllDuplicates: false } });
  assert.deepEqual(await ids(), ['recorded']);
});

test('what was meant for Strava goes there only as long as the runner is connected with it', async () => {
  const world = await newWorld({ now, config: { uploadSeconds: 0 } });
  const times = { totalTime: 1_800_000, movingTime: 1_800_000, distance: 5000 };
  /** Whether each of three activities that were sent with this wish has a copy there. */
  async function sendAll(startTime: number, wish = true) {
    const workout = { id: `run-${startTime}`, name: 'Recorded', type: 'RUN', recordType: 'PHONE' };
    await post(
      `${world.address}/rodWorkoutUpload`,
      { workout: { ...workout, summary: { ...times, startTimestamp: startTime } }, syncStrava: wish },
      { Authorization: `Bearer ${world.accounts.ana!.idToken}` },
    );
    const entry = {
      type: 'MOBILITY',
      name: 'Entered',
      startTime: startTime + 7_200_000,
      duration: 60_000,
      strava: wish,
    };
    await ask(world, 'ana', 'createManualActivity', { input: entry });
    const session = { type: 'PILATES', name: 'Class', createdOn: startTime + 9_000_000, duration: 60 };
    await ask(world, 'ana', 'saveBasicActivity', { input: { ...session, syncToStrava: wish } });
    const { activities } = await listOf(world, 'ana', { startDate: startTime, endDate: startTime + 9_000_000 });
    assert.equal(activities.length, 3);
    const isThere = async ({ id }: { id: string }) =>
      (await ask(world, 'ana', 'GetFullActivity', { id })).getActivity.stravaActivities.length > 0;
    return Promise.all(activities.map(isThere));
  }
  assert.deepEqual(await sendAll(today - 41 * 86_400_000, false), [false, false, false]);
  assert.deepEqual(await sendAll(today - 40 * 86_400_000), [true, true, true]);
  await ask(world, 'ana', 'UpdateToggleWatch', { input: { watch: 'Strava', enable: false } });
  assert.deepEqual(await sendAll(today - 39 * 86_400_000), [false, false, false]);
  const input = { activityId: `run-${today - 39 * 86_400_000}` };
  await assert.rejects(ask(world, 'ana', 'SyncActivityToStrava', { input }), /not connected/);
});

test('a run counts in the week and month of its own clock, and today is the day of the phone', async () => {
  // Half past seven on Monday, 1 March, in Sydney.
  const world = await newWorld({ now: '2027-02-28T20:30:00Z' });
  const startTime = Date.parse('2027-02-28T19:00:00Z');
  const input = { type: 'PILATES', name: 'Early', startTime, duration: 600_000, tzOffset: 11 * 3_600_000 };
  await ask(world, 'new', 'createManualActivity', { input });
  const startDate = 'Sun Feb 28 2027 11:00:00 GMT+1100';
  const summaries = await ask(world, 'new', 'GetPerformanceSummaries', { numWeeks: 2, numMonths: 2, startDate });
  const counts = (periods: { key: string; activityCount: number }[]) =>
    periods.map(({ key, activityCount }) => `${key}: ${activityCount}`);
  assert.deepEqual(counts(summaries.getPreviousWeeklySummaries), ['2027-02-22: 0', '2027-03-01: 1']);
  assert.deepEqual(counts(summaries.getPreviousMonthlySummaries), ['1_2027: 0', '2_2027: 1']);
});

test('a trophy carries the day of its workout, on both sides of a clock change, and that of a run far away', async () => {
  const world = await newWorld({
    now: '2027-03-16T12:00:00Z',
    accounts: { zoe: { profile: { timeZone: 'America/New_York' }, plan: { weeksAgo: 1 } } },
  });
  const { plan } = (await ask(world, 'zoe', 'GetWeekDetail')).getActiveOrderV2;
  const days = plan.weeks[0].days.filter(({ completed }: { completed?: boolean }) => completed);
  // In Kiritimati it is the 11th already.
  const when = { startTime: Date.parse('2027-03-10T12:00:00Z'), duration: 15_000_000, tzOffset: 14 * 3_600_000 };
  const input = { type: 'RUN', name: 'Beach', ...when, additionalRunInfo: { runType: 'RACE', distance: 42_200 } };
  await ask(world, 'zoe', 'createManualActivity', { input });
  const { getUserTrophies } = await ask(world, 'zoe', 'GetAchievementsAndMetrics');
  const shown = (name: string) => {
    const { createdOn } = getUserTrophies.find(({ id }: { id: string }) => id.endsWith(name));
    return new Date(createdOn).toLocaleDateString('sv-SE', { timeZone: 'America/New_York' });
  };
  assert.deepEqual([shown('_PLAN_RUNS_1'), shown('_MAX_DISTANCE_42')], [days[0].date, '2027-03-11']);
});

test('deleting a personal best promotes the next', async () => {
  const world = await newWorld({ now });
  for (const [minutes, daysAgo] of [
    [26, 40],
    [24, 30],
    [25, 20],
  ] as const)
    await addRun(world, 5, minutes, daysAgo);
  const bests = async () =>
    (await ask(world, 'new', 'GetAllPbs')).getPbs as { id: string; time: number; active: boolean }[];
  const standing = async () => (await bests()).filter(({ active }) => active).map(({ time }) => time / 60_000);
  assert.equal((await bests()).length, 2);
  assert.deepEqual(await standing(), [24]);
  const { id } = (await bests()).find(({ active }) => active)!;
  assert.match(id, /^FIVEKM_/);
  await ask(world, 'new', 'DeletePb', { input: { id, type: 'FIVEKM' } });
  assert.deepEqual(await standing(), [25]);
});

test('an entered best that is slower than the current one stands in the list as inactive, and can be deleted', async () => {
  const world = await newWorld({ now });
  await addRun(world, 5, 24, 30);
  const bests = async () =>
    ((await ask(world, 'new', 'GetAllPbs')).getPbs as { time: number; active: boolean }[]).map(({ time, active }) => [
      time / 60_000,
      active,
    ]);
  const input = { pbKey: 'FIVEKM', time: 25 * 60_000, createdOn: today };
  const { id } = (await ask(world, 'new', 'UpdatePb', { input })).updatePb;
  assert.deepEqual(await bests(), [
    [24, true],
    [25, false],
  ]);
  await ask(world, 'new', 'DeletePb', { input: { id, type: 'FIVEKM' } });
  assert.deepEqual(await bests(), [[24, true]]);
});

test('a best that was entered is the runner’s word, however fast', async () => {
  const world = await newWorld({ now, config: { uploadSeconds: 0 } });
  await ask(world, 'new', 'UpdatePb', { input: { pbKey: 'FIVEKM', time: 700_000, createdOn: today } });
  await addRun(world, 10, 25, 8);
  // Beside its recording, which alone would be taken for a ride.
  const startTimestamp = today - 864_000_000;
  const summary = { startTimestamp, totalTime: 5_100_000, distance: 42_500 };
  const workout = { id: 'wheels', type: 'RUN', recordType: 'PHONE', laps: [], waypoints: [], tzOffset: 0, summary };
  await post(
    `${world.address}/rodWorkoutUpload`,
    { workout },
    { Authorization: `Bearer ${world.accounts.new!.idToken}` },
  );
  await addRun(world, 42.2, 85, 10);
  const { getPbs } = await ask(world, 'new', 'GetAllPbs');
  const timeOf = (metres: number) => getPbs.find(({ distance }: { distance: number }) => distance === metres)?.time;
  assert.deepEqual([5000, 10_000, 42_195].map(timeOf), [700_000, 1_500_000, 5_100_000]);
});

test('a marathon entered as 26.2 miles or as 42.2 km is a best over the marathon, to the second', async () => {
  const world = await newWorld({ now });
  await addRun(world, 26.2 * 1.609344, 240, 8);
  await addRun(world, 42.2, 225, 1);
  const { getPbs } = await ask(world, 'new', 'GetAllPbs');
  assert.deepEqual(
    getPbs.map(({ distance, time }: { distance: number; time: number }) => [distance, time / 60_000]),
    [
      [42_195, 240],
      [42_195, 225],
    ],
  );
});

test('one shoe is active, and its distance follows its runs', async () => {
  const world = await newWorld({ now });
  const create = async (name: string) =>
    (await ask(world, 'new', 'CreateShoe', { input: { name, brand: 'Swift', isActive: true, distance: 100_000 } }))
      .createShoe.id;
  const old = await create('Old');
  const fresh = await create('New');
  const shoes = async () =>
    (await ask(world, 'new', 'GetShoes')).getUserShoes as { id: string; active: boolean; distance: number }[];
  assert.deepEqual(
    (await shoes()).map(({ active }) => active),
    [false, true],
  );

  const run = await addRun(world, 10, 50, 1, { shoeId: old });
  const distanceOfOld = async () => (await shoes()).find(({ id }) => id === old)!.distance;
  assert.equal(await distanceOfOld(), 110_000);
  await ask(world, 'new', 'UpdateShoe', { input: { id: old, distance: 200_000 } });
  assert.equal(await distanceOfOld(), 200_000);
  await ask(world, 'new', 'UpdateActivity', { input: { id: run, shoe: null } });
  assert.equal(await distanceOfOld(), 190_000);
  await ask(world, 'new', 'UpdateShoe', { input: { id: fresh, visible: false, active: false } });
  assert.equal((await shoes()).length, 1);
});

test('links belong to the activity: the workout shows them until they are taken back', async () => {
  const world = await newWorld({ now });
  const { activities } = await listOf(world, 'ana');
  const run = activities.find(
    ({ type, workoutId }: { type: string; workoutId: string | null }) => type === 'RUN' && !workoutId,
  );
  const { plan } = (await ask(world, 'ana', 'GetWeekDetail')).getActiveOrderV2;
  const workoutId = plan.weeks[2].days.find((day: { runType?: string }) => day.runType).id;
  const day = async () => {
    const { weeks } = (await ask(world, 'ana', 'GetDayDetail')).getActiveOrderV2.plan;
    return weeks[2].days.find(({ id }: { id: string }) => id === workoutId);
  };

  await ask(world, 'ana', 'LinkActivity', { input: { id: run.id, workoutId } });
  assert.deepEqual([(await day()).linkedActivities, (await day()).completed], [[run.id], true]);
  const { getActivity } = await ask(world, 'ana', 'GetFullActivity', { id: run.id });
  const planned = getActivity.plannedWorkoutMetadataV2.day;
  assert.deepEqual([planned.id, planned.stepsV2[0].intensity], [workoutId, 'WARMUP']);
  await ask(world, 'ana', 'UnlinkActivity', { input: { id: run.id, workoutId } });
  assert.deepEqual((await day()).linkedActivities, []);
});

test('long histories come in pages that never repeat or lose an activity, whatever is deleted meanwhile', async () => {
  const world = await newWorld({ now });
  const seen: string[] = [];
  let nextToken: string | null = null;
  do {
    const page = await listOf(world, 'history', { limit: 300, nextToken });
    seen.push(...page.activities.map(({ id }: { id: string }) => id));
    ({ nextToken } = page);
    await ask(world, 'history', 'DeleteActivity', { input: { id: seen.at(-1) } });
  } while (nextToken);
  assert.equal(new Set(seen).size, 2000);
  assert.equal(seen.length, 2000);
});

test('a session that is saved again after a lost answer stays one', async () => {
  const world = await newWorld({ now });
  const input = { type: 'PILATES', name: 'Pilates', createdOn: today, duration: 1200 };
  const save = async () => (await ask(world, 'new', 'saveBasicActivity', { input })).saveBasicActivity;
  const first = await save();
  assert.equal((await save()).id, first.id);
  assert.equal(first.summary.totalTime, 1_200_000);
  assert.equal((await listOf(world)).activities.length, 1);
});

test('an entry that arrives twice is one, with what was changed in between; one for another workout is its own', async () => {
  const world = await newWorld({ now });
  const enter = async (workoutId?: string) => {
    const input = {
      type: 'RUN',
      startTime: today,
      duration: 1_800_000,
      additionalRunInfo: { distance: 5000 },
      workoutId,
    };
    return (await ask(world, 'new', 'createManualActivity', { input })).createManualActivity.id;
  };
  const id = await enter();
  await ask(world, 'new', 'UpdateActivity', { input: { id, name: 'Canal' } });
  await enter();
  await enter('planned');
  const names = (await listOf(world)).activities.map(({ name }: { name: string }) => name);
  assert.deepEqual(names.toSorted(), ['', 'Canal']);

  // Deleted and entered again, it is new.
  await ask(world, 'new', 'DeleteActivity', { input: { id } });
  await enter();
  assert.equal((await listOf(world)).activities.length, 2);
});

test("another runner's activities stay closed", async () => {
  const world = await newWorld({ now });
  const id = await addRun(world, 5, 25, 1);
  assert.equal((await ask(world, 'ana', 'GetFullActivity', { id })).getActivity, null);
  await assert.rejects(ask(world, 'ana', 'UpdateActivity', { input: { id, name: 'Mine' } }));
  await ask(world, 'ana', 'DeleteActivity', { input: { id } });
  assert.equal((await listOf(world)).activities.length, 1);

  const best = { input: { id: `FIVEKM_${id}`, type: 'FIVEKM' } };
  await assert.rejects(ask(world, 'ana', 'DeletePb', best));
  await ask(world, 'new', 'DeletePb', best);
  const { plan } = (await ask(world, 'ana', 'GetPlanOverview')).getActiveOrderV2;
  const workoutId = plan.weeks[2].days.find((day: { runType?: string }) => day.runType).id;
  await assert.rejects(ask(world, 'new', 'LinkActivity', { input: { id, workoutId } }));
});

test('an uploaded run arrives a moment later, once, with splits, route and shoe', async () => {
  const world = await newWorld({ now });
  const shoe = (await ask(world, 'ana', 'GetShoes')).userProfile.shoe.id;
  const start = today - 3_600_000;
  const waypoints = Array.from({ length: 361 }, (_, i) => ({
    timestamp: start + i * 5000,
    distance: i * 15,
    latitude: 51.5 + Math.sin(i / 60) / 100,
    longitude: -0.1 + Math.cos(i / 60) / 60,
    elevation: 20,
  }));
  const summary = {
    startTimestamp: start,
    totalTime: 1_800_000,
    movingTime: 1_800_000,
    distance: 5400,
    averageSpeed: 3,
  };
  const workout = {
    id: 'run-1',
    type: 'RUN',
    recordType: 'PHONE',
    name: 'Morning Run',
    workoutId: '',
    tzOffset: 0,
    laps: [],
    summary,
    waypoints,
  };
  const upload = (token: string) =>
    post(
      `${world.address}/rodWorkoutUpload`,
      { workoutId: '', workout, syncStrava: false },
      { Authorization: `Bearer ${token}` },
    );
  const arrived = async () =>
    (await listOf(world, 'ana')).activities.filter(({ id }: { id: string }) => id === 'run-1').length;

  assert.equal((await upload('nonsense')).status, 401);
  assert.equal((await upload(world.accounts.ana!.idToken)).status, 200);
  assert.equal(await arrived(), 0);
  await post(`${world.address}/dev/clock`, { advance: 3000 });
  assert.equal((await upload(world.accounts.ana!.idToken)).status, 200);
  assert.equal(await arrived(), 1);

  const type = async () =>
    (await ask(world, 'ana', 'GetActivityRunTypeClassification', { id: 'run-1' })).getRunTypeClassification;
  assert.equal(await type(), 'PENDING');
  await post(`${world.address}/dev/clock`, { advance: 3000 });
  assert.equal(await type(), 'EASY_RUN');
  const { getActivity: run } = await ask(world, 'ana', 'GetFullActivity', { id: 'run-1' });
  assert.deepEqual(
    run.kmSplits.map(([metres]: number[]) => metres),
    [1000, 1000, 1000, 1000, 1000, 400],
  );
  assert.equal(run.fastestTimes.find(({ type }: { type: string }) => type === 'FIVEKM').time, 1_666_667);
  assert.equal(run.shoe.id, shoe);
  assert.ok(run.mapPolyline.length > 100 && run.routeSVG.split(' ').length > 20);
});

test('a route with a fix a second is drawn light and round, also that of a run which was stored with them all', async () => {
  const world = await newWorld({ now });
  const lap = Array.from({ length: 2701 }, (_, second) => (2 * Math.PI * second) / 2700);
  const samples = lap.map((angle, time) => ({
    time,
    distance: time * 3,
    latitude: 51.5 + Math.sin(angle) / 100,
    longitude: -0.1 + Math.cos(angle) / 100 / Math.cos((51.5 * Math.PI) / 180),
  }));
  const stored = await addRun(world, 8, 45, 1);
  const everyFix = lap.map((angle) => `${(250 + 250 * Math.sin(angle)).toFixed(1)},${250 + 250 * Math.cos(angle)}`);
  rows(worlds.get(world.world)!).change(stored, { routeSVG: everyFix.join(' ') });

  for (const drawing of [analyse(samples).activity.routeSVG, (await listOf(world)).activities[0].routeSVG]) {
    const points: number[][] = drawing.split(' ').map((point: string) => point.split(',').map(Number));
    assert.ok(points.length < 100 && drawing.length < 1000, `${points.length} points, ${drawing.length} letters`);
    // Halfway between two points a drawing is furthest from its circle: by about a phone's pixel, or corners show.
    const radii = points
      .slice(1)
      .map(([x, y], i) => Math.hypot(x! + points[i]![0]! - 500, y! + points[i]![1]! - 500) / 2);
    assert.ok(Math.min(...radii) > 249.4, `${Math.min(...radii)}`);
  }
});

test('the splits of an uploaded run leave its pauses out, its best times don’t, and it gets an address', async () => {
  const world = await newWorld({ now, config: { uploadSeconds: 0 } });
  const start = Date.parse('2026-03-01T08:00:00Z');
  const waypoints = Array.from({ length: 51 }, (_, index) => ({
    timestamp: start + index * 30_000 + (index > 15 ? 600_000 : 0),
    movingTime: index * 30_000,
    distance: index * 100,
    latitude: 51.5 + index / 1000,
    longitude: -0.16,
  }));
  // A few steps until the press on Pause, which are no split.
  waypoints.push({ ...waypoints.at(-1)!, timestamp: start + 2_110_000, movingTime: 1_510_000, distance: 5012 });
  const summary = { startTimestamp: start, totalTime: 2_110_000, movingTime: 1_510_000, distance: 5012 };
  await post(
    `${world.address}/rodWorkoutUpload`,
    { workout: { id: 'paused', type: 'RUN', recordType: 'PHONE', summary, waypoints } },
    { Authorization: `Bearer ${world.accounts.ana!.idToken}` },
  );

  const { getActivity: run } = await ask(world, 'ana', 'GetFullActivity', { id: 'paused' });
  assert.deepEqual(
    run.kmSplits.map(([, seconds]: number[]) => seconds),
    [300, 300, 300, 300, 300],
  );
  assert.equal(run.fastestTimes.find(({ type }: { type: string }) => type === 'FIVEKM').time, 2_100_000);
  assert.equal(run.address, 'London, United Kingdom');
});

test('neither a lap that ends right after a fix nor the end of a pause draws a peak into the pace', () => {
  const run = [0, 2, 4, 4.001, 6, 8].map((time) => ({ time, distance: Math.round(time * 3.3 * 100) / 100 }));
  const goesOn = [9, 11].map((movingTime) => ({ movingTime, time: movingTime + 60, distance: (movingTime + 2) * 3.3 }));
  const samples = [...run, ...goesOn];
  const { streams, summary } = analyse(samples);
  assert.ok(
    streams.speed.every((speed) => Math.abs(speed - 3.3) < 0.01),
    streams.speed.join(),
  );
  assert.ok(summary.maxSpeed! < 3.4);
});

test('a run that ended as soon as the phone showed 5.00 km counts as 5 km, and one of 1.00 mi as a mile', () => {
  const longestOf = (metres: number) =>
    analyse(
      [0.001, 0.5, 1].map((share) => ({ time: 1500 * share, distance: metres * share })),
    ).activity.fastestTimes.at(-1);
  assert.deepEqual(longestOf(4995.1), { type: 'FIVEKM', distance: 5000, time: 1_500_000 });
  assert.equal(longestOf(4990)?.type, 'TWOMI');
  assert.equal(longestOf(1601.4)?.type, 'MILE');
});

test('a treadmill that counts whole metres and seconds, and reports them late, draws a steady pace', () => {
  const { speed } = analyse(
    Array.from({ length: 600 }, (_, second) => ({
      time: second + (second % 3) / 2,
      movingTime: second,
      distance: Math.floor(second * 3.61),
    })),
  ).streams;
  assert.ok(
    speed.every((each) => Math.abs(each - 3.61) < 0.08),
    speed.join(),
  );
});

test('a pulse that a watch finds only after the start is drawn where it was measured', () => {
  const pulse = [undefined, undefined, 120, 124];
  const { streams } = analyse(pulse.map((heartRate, time) => ({ time, distance: 3 * time, heartRate })));
  assert.deepEqual([streams.heartRate, streams.cadence], [[null, null, 120, 124], []]);
});

test('hills count from foot to top, and a height that wavers on the flat is none', () => {
  const climbOf = (heights: number[]) =>
    analyse(heights.map((elevation, time) => ({ time, distance: 3 * time, elevation }))).summary.elevationGain;
  assert.equal(climbOf(Array.from({ length: 3600 }, (_, second) => 40 + 1.4 * Math.sin(second))), 0);
  assert.equal(climbOf([10, 12, 11, 15, 20, 18, 13, 14, 12, 22]), 20);
  assert.equal(climbOf([-5, -20, -12]), 8);
  assert.equal(climbOf([0, 520, 521, 0, 519]), 0);
});

test('a phone’s heights make no hills of a flat coast, and leave short ones and mountains their height', () => {
  const drift = (metres: number) => 5 * Math.sin(metres / 19) + 4 * Math.sin(metres / 43) + 3 * Math.sin(metres / 170);
  const exact = () => 0;
  /** Metres from the foot of a slope that is run up and down again and again. */
  const upAndDown = (metres: number, slope: number) => slope - Math.abs(slope - (metres % (2 * slope)));
  const oneWay = (metres: number) => metres;
  const repeats = (metres: number) => (metres < 3000 ? metres : 3000 + upAndDown(metres - 3000, 150));
  const hills = (slope: number, grade: number) => (place: number) => grade * upAndDown(place, slope);
  const steep = (place: number) => 0.1 * Math.max(0, place - 3000);
  const runs: [
    name: string,
    placeAt: (metres: number) => number,
    heightAt: (place: number) => number,
    errorAt: (metres: number) => number,
    least: number,
    most: number,
  ][] = [
    ['a coast', oneWay, () => 0, drift, 0, 100],
    ['a mountain', oneWay, hills(5000, 0.08), drift, 370, 430],
    ['a mountain, with a barometer', oneWay, hills(5000, 0.08), exact, 395, 400],
    ['hills of 125 m, with a barometer', oneWay, hills(125, 0.08), exact, 350, 400],
    ['repeats on a hill of 150 m, with a barometer', repeats, steep, exact, 320, 350],
    ['repeats on a hill of 150 m', repeats, steep, drift, 280, 400],
  ];
  for (const [name, placeAt, heightAt, errorAt, least, most] of runs) {
    const samples = Array.from({ length: 3333 }, (_, time) => {
      const place = placeAt(3 * time);
      const elevation = 100 + heightAt(place) + errorAt(3 * time);
      return { time, distance: 3 * time, latitude: 50 + place / 111_195, longitude: 8, elevation };
    });
    const climb = analyse(samples, true).summary.elevationGain!;
    assert.ok(climb >= least && climb <= most, `${name}: ${climb} m`);
    if (errorAt === drift) assert.ok(analyse(samples).summary.elevationGain! > 500, `${name}, by a watch`);
  }
  const torn = [10, 500, 0, 20].map((distance, time) => ({ time, distance, elevation: 10 }));
  for (const samples of [torn, torn.slice(0, 1)]) assert.equal(analyse(samples, true).summary.elevationGain, 0);
});
