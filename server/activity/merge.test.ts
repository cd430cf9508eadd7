import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();
const START = Date.parse('2027-03-10T07:00:00Z');
const MINUTE = 60_000;
const connections = { appleFitness: true };
const options = { now: '2027-03-10T12:00:00Z', config: { uploadSeconds: 0 }, accounts: { new: { connections } } };

type Part = [minutes: number, km: number];
const leg = (minutes: number, km: number): Part => [minutes, km];

interface Recording {
  id?: string;
  /** Minutes after seven. */
  at?: number;
  minutes?: number;
  km?: number;
  /** Of a run that wasn't steady. */
  parts?: Part[];
  [field: string]: unknown;
}

const send = (world: TestWorld, path: string, body: object) =>
  post(`${world.address}/${path}`, body, { Authorization: `Bearer ${world.accounts.new!.idToken}` });

/** Where its runner was every ten seconds. */
function waypointsOf(at: number, parts: Part[]) {
  const waypoints = [{ timestamp: START + at * MINUTE, distance: 0 }];
  for (const [time, way] of parts) {
    const { timestamp, distance } = waypoints.at(-1)!;
    for (let i = 1; i <= time * 6; i++)
      waypoints.push({ timestamp: timestamp + i * 10_000, distance: distance + (way * 1000 * i) / (time * 6) });
  }
  return waypoints;
}

async function phone(
  world: TestWorld,
  { id = 'phone', at = 0, minutes = 30, km = 6, parts = [[minutes, km]], movingTime, ...more }: Recording = {},
) {
  const waypoints = waypointsOf(at, parts);
  const { timestamp, distance } = waypoints.at(-1)!;
  const [startTimestamp, totalTime] = [START + at * MINUTE, timestamp - START - at * MINUTE];
  const summary = { startTimestamp, totalTime, movingTime: movingTime ?? totalTime, distance };
  const workout = { id, type: 'RUN', recordType: 'PHONE', name: 'Wednesday Morning Run', summary, waypoints, ...more };
  await send(world, 'rodWorkoutUpload', { workout });
}

async function watch(
  world: TestWorld,
  { id = 'watch', at = 0, minutes = 30, km = 6, parts = [[minutes, km]], ...more }: Recording = {},
) {
  const waypoints = waypointsOf(at, parts);
  const distance = waypoints.slice(1).map((waypoint, i) => ({
    startTimestamp: waypoints[i]!.timestamp,
    endTimestamp: waypoint.timestamp,
    distance: waypoint.distance - waypoints[i]!.distance,
  }));
  await send(world, 'appleHealthWorkoutUpload', {
    id,
    name: 'Wednesday Morning Run',
    activityType: 'RUN',
    recordType: 'APPLE_FITNESS',
    startTimestamp: START + at * MINUTE,
    endTimestamp: waypoints.at(-1)!.timestamp,
    distance,
    ...more,
  });
}

async function entry(world: TestWorld, { at = 0, minutes = 30, km = 6, ...more }: Recording = {}) {
  const additionalRunInfo = { distance: km * 1000 };
  const span = { startTime: START + at * MINUTE, duration: minutes * MINUTE };
  const input = { type: 'RUN', name: 'Wednesday Morning Run', ...span, additionalRunInfo, ...more };
  return (await ask(world, 'new', 'createManualActivity', { input })).createManualActivity.id as string;
}

async function runsOf(world: TestWorld, isMerged = true) {
  const variables = { startDate: 0, endDate: 9e12, filterDuplicates: isMerged };
  const { activities } = (await ask(world, 'new', 'GetAllActivitiesByDate', variables)).getAllActivitiesByDate;
  return activities as { id: string; summary: { distance: number } }[];
}

const factsOf = async (world: TestWorld) => {
  const [run, ...others] = await runsOf(world);
  assert.equal(others.length, 0);
  return (await ask(world, 'new', 'GetFullActivity', { id: run!.id })).getActivity;
};

const lap = { distance: 3000, totalTime: 900_000, movingTime: 900_000 };

test('whatever comes first, the best recording leads, and what the runner wrote and chose stays', async () => {
  const steps = {
    phone: (world: TestWorld) => phone(world, { laps: [lap, lap], description: 'Strong on the hill' }),
    watch: (world: TestWorld) => watch(world, { at: 1 }),
    entry: (world: TestWorld) => entry(world, { at: 2, km: 6.2, name: 'Park with Tom', privateNote: 'Left knee' }),
  };
  type Step = keyof typeof steps;
  const orders: Step[][] = [
    ['phone', 'watch', 'entry'],
    ['phone', 'entry', 'watch'],
    ['watch', 'phone', 'entry'],
    ['watch', 'entry', 'phone'],
    ['entry', 'phone', 'watch'],
    ['entry', 'watch', 'phone'],
  ];
  for (const order of orders) {
    const world = await newWorld(options);
    for (const step of order) await steps[step](world);
    const run = await factsOf(world);
    assert.deepEqual(
      [run.id, run.name, run.description, run.privateNote, run.laps.length],
      ['watch', 'Park with Tom', 'Strong on the hill', 'Left knee', 2],
      order.join(),
    );

    // A change leaves the rest alone, on each of the recordings.
    await ask(world, 'new', 'UpdateActivity', { input: { id: 'phone', name: 'Park', privateNote: 'Right knee' } });
    await ask(world, 'new', 'DeleteActivity', { input: { id: 'watch', deleteAllDuplicates: false } });
    const left = await factsOf(world);
    assert.deepEqual(
      [left.id, left.name, left.description, left.privateNote],
      ['phone', 'Park', 'Strong on the hill', 'Right knee'],
      order.join(),
    );
  }
});

test('a run that was renamed, and given other shoes, keeps both when another recording of it arrives', async () => {
  const world = await newWorld(options);
  const shoe = async (model: string, isActive: boolean) =>
    (await ask(world, 'new', 'CreateShoe', { input: { brand: 'Any', model, isActive } })).createShoe.id as string;
  const [worn] = [await shoe('Trail', false), await shoe('Road', true)];
  await watch(world);
  await ask(world, 'new', 'UpdateActivity', { input: { id: 'watch', name: 'Round the lake', shoe: worn } });
  await phone(world, { name: 'Easy Run' });
  await watch(world, { id: 'second watch' });
  const run = await factsOf(world);
  assert.deepEqual([run.name, run.shoe.id], ['Round the lake', worn]);
});

test('a run that is entered after a small change of its recording is what the entry says', async () => {
  const changes: [string, object][] = [
    ['UpdateActivity', { id: 'watch', privateNote: 'Left knee' }],
    ['UpdateActivity', { id: 'watch', name: 'Canal' }],
    ['UpdateActivityRunType', { activityId: 'watch', runType: 'TEMPO' }],
  ];
  for (const [operation, input] of changes) {
    const world = await newWorld(options);
    const shoe = async (model: string, isActive: boolean) =>
      (await ask(world, 'new', 'CreateShoe', { input: { brand: 'Any', model, isActive } })).createShoe.id as string;
    const [racer] = [await shoe('Racer', false), await shoe('Road', true)];
    await watch(world, { minutes: 25, km: 4.95 });
    await ask(world, 'new', operation, { input });
    const additionalRunInfo = { distance: 5000, runType: 'RACE', shoeId: racer };
    await entry(world, { minutes: 25, name: 'City Run', additionalRunInfo });
    const run = await factsOf(world);
    const official = run.fastestTimes.find(({ type }: { type: string }) => type === 'FIVEKM')?.time;
    assert.deepEqual([run.name, run.runType, run.shoe.id, official], ['City Run', 'RACE', racer, 25 * MINUTE]);

    // The entry's form proposes a free run, which says nothing.
    await ask(world, 'new', 'UpdateActivityRunType', { input: { activityId: 'watch', runType: 'TEMPO' } });
    await entry(world, { minutes: 25, additionalRunInfo: { distance: 5000, runType: 'FREE_RUN' } });
    assert.deepEqual([(await factsOf(world)).runType, (await factsOf(world)).name], ['TEMPO', 'City Run']);
  }
});

test('a personal best that was deleted does not come back with the next recording of its run', async () => {
  const world = await newWorld(options);
  await entry(world, { km: 5 });
  const bests = async () => (await ask(world, 'new', 'GetAllPbs')).getPbs as { id: string; type: string }[];
  const [best, ...others] = await bests();
  assert.equal(others.length, 0);
  await ask(world, 'new', 'DeletePb', { input: { id: best!.id, type: 'FIVEKM' } });
  await phone(world, { km: 5 });
  assert.equal((await factsOf(world)).id, 'phone');
  assert.deepEqual(
    (await bests()).filter(({ id }) => id.startsWith('FIVEKM')),
    [],
  );
});

test('a deletion takes what one sees: an entry goes alone, and its workout stays done by the recording', async () => {
  const world = await newWorld({ ...options, accounts: { new: { connections, plan: {} } } });
  const { plan } = (await ask(world, 'new', 'GetWeekDetail')).getActiveOrderV2;
  const workoutId = plan.weeks[0].days.find((day: { runType?: string }) => day.runType).id;
  const id = await entry(world, { workoutId });
  await phone(world);
  const remove = (each: string) =>
    ask(world, 'new', 'DeleteActivity', { input: { id: each, deleteAllDuplicates: true } });
  await remove(id);
  const run = await factsOf(world);
  assert.deepEqual([run.id, run.workoutId], ['phone', workoutId]);

  await watch(world);
  await remove('watch');
  assert.deepEqual(await runsOf(world, false), []);
});

test('a treadmill tells the way, and the watch the pulse', async () => {
  const world = await newWorld(options);
  await phone(world, { type: 'INDOOR_RUN' });
  // Put on after five minutes.
  const spanOf = (i: number) => ({ startTimestamp: START + i * MINUTE, endTimestamp: START + (i + 1) * MINUTE });
  const minutes = Array.from({ length: 25 }, (_, i) => i + 5);
  const distance = minutes.map((i) => ({ ...spanOf(i), distance: 170 }));
  const hr = minutes.map((i) => ({ ...spanOf(i), value: 130 + i }));
  await watch(world, { activityType: 'INDOOR_RUN', at: 5, minutes: 25, distance, hr });
  const { summary, streams } = await factsOf(world);
  assert.deepEqual([summary.distance, summary.maxHeartRate], [6000, 159]);
  assert.deepEqual(
    [0, 60, 180].map((i) => streams.heartRate[i]),
    [null, 139, 159],
  );
});

test('an entry puts a broken recording right, which keeps its splits', async () => {
  const world = await newWorld(options);
  await phone(world, { minutes: 184, km: 35 });
  const id = await entry(world, { minutes: 225, km: 42.2 });
  const run = await factsOf(world);
  assert.deepEqual([run.id, run.summary.distance, run.kmSplits.length], ['phone', 42_200, 35]);
  const bests = async () => (await ask(world, 'new', 'GetAllPbs')).getPbs as { id: string; time: number }[];
  assert.equal((await bests()).find((best) => best.id === 'MARATHON_phone')?.time, 225 * MINUTE);
  await ask(world, 'new', 'DeleteActivity', { input: { id, deleteAllDuplicates: true } });
  assert.equal((await factsOf(world)).summary.distance, 35_000);
});

test('a forgotten stop is put right by an entry, and the recording keeps its map, samples, notes and laps', async () => {
  const world = await newWorld(options);
  const parts: Part[] = [leg(32.5, 5), leg(45, 0.04)];
  const waypoints = waypointsOf(0, parts).map((each) => {
    return { ...each, latitude: 51.5 + each.distance / 111_195, longitude: -0.1 };
  });
  await phone(world, { parts, waypoints, laps: [lap, lap], description: 'Strong on the hill' });
  const recorded = await factsOf(world);
  const figuresOf = ({ summary: { distance, totalTime, movingTime, averageSpeed } }: typeof recorded) =>
    [distance, totalTime / MINUTE, movingTime / MINUTE, averageSpeed && 1000 / averageSpeed].map(Math.round);
  const keptOf = ({ id, mapPolyline, kmSplits, laps, description, streams }: typeof recorded) =>
    JSON.stringify([id, mapPolyline, kmSplits, laps, description, streams]);

  // The first try is mistyped, and the last one counts.
  await entry(world, { minutes: 23.5, km: 5 });
  const last = await entry(world, { minutes: 32.5, km: 5 });
  const run = await factsOf(world);
  assert.deepEqual(figuresOf(run), [5000, 33, 33, 390]);
  assert.equal(keptOf(run), keptOf(recorded));
  const { getPbs } = await ask(world, 'new', 'GetAllPbs');
  assert.equal(getPbs.find(({ id }: { id: string }) => id === 'FIVEKM_phone')?.time, 32.5 * MINUTE);

  await ask(world, 'new', 'DeleteActivity', { input: { id: last, deleteAllDuplicates: true } });
  assert.deepEqual((await factsOf(world)).summary, recorded.summary);
});

test('a workout that was entered before its watch had synced is one run, also without its plan', async () => {
  const world = await newWorld(options);
  const id = await entry(world, { at: 12, workoutId: 'planned' });
  // Another run that ended shortly before the entry was made.
  await watch(world, { id: 'home', at: 20, km: 8 });
  assert.equal((await runsOf(world)).length, 2);
  await ask(world, 'new', 'DeleteActivity', { input: { id: 'home', deleteAllDuplicates: true } });

  await watch(world, { km: 6.1 });
  await ask(world, 'new', 'UnlinkActivity', { input: { id, workoutId: 'planned' } });
  assert.equal((await factsOf(world)).summary.distance, 6000);
});

/** What a phone, a watch or a hand tells of a run. */
const by =
  (record: (world: TestWorld, recording: Recording) => Promise<unknown>, recording: Recording) => (world: TestWorld) =>
    record(world, recording);
const DAY = 24 * 60;
const RELAY: Part[] = [leg(40, 8), leg(10, 0), leg(60, 60), leg(70, 0), leg(40, 8)];

test('what somebody ran stays as they ran it, and is one with what covers the same time', async () => {
  const cases: [name: string, km: number[], ...ReturnType<typeof by>[]][] = [
    // However fast its end is.
    ['a warm-up and a race', [9.6], by(phone, { parts: [leg(28, 4.6), leg(4, 0), leg(17.5, 5)] })],
    ['up a mountain, and down it', [10.8], by(phone, { parts: [leg(66, 5.5), leg(20, 5.3)] })],
    ['the same on a watch', [10.8], by(watch, { parts: [leg(66, 5.5), leg(20, 5.3)] })],
    ['a walk and a run on a treadmill', [8], by(phone, { type: 'INDOOR_RUN', parts: [leg(50, 5), leg(10.5, 3)] })],
    ['a wheelchair, with a hill at the end', [13], by(phone, { parts: [leg(28, 10), leg(6, 3)] })],

    // Several a day.
    ['one after the other', [6, 6], by(phone, {}), by(watch, { at: 30 })],
    [
      'to work recorded, and home entered',
      [16, 17],
      by(phone, { at: -DAY, minutes: 88, km: 16 }),
      by(entry, { at: 600 - DAY, minutes: 95, km: 17 }),
    ],
    ['heat and final', [1.5, 1.5], by(entry, { minutes: 4, km: 1.5 }), by(entry, { at: 200, minutes: 4, km: 1.5 })],
    [
      'two entered in a row, at the time which the form proposes',
      [5, 8],
      by(entry, { at: 238, km: 5 }),
      by(entry, { at: 239, km: 8 }),
    ],
    [
      'a warm-up that was ended only at the start of the race',
      [3, 10],
      by(phone, { minutes: 22, km: 3 }),
      by(watch, { at: 20, minutes: 40, km: 10 }),
    ],
    [
      'a phone left paused, and the next run',
      [6, 5],
      by(phone, { parts: [leg(30, 6), leg(260, 0)] }),
      by(watch, { at: 120, km: 5 }),
    ],
    [
      'a phone forgotten on the table, and the next run',
      [10.5, 2],
      by(phone, { parts: [leg(50, 10), leg(250, 0.5)] }),
      by(watch, { at: 180, minutes: 13, km: 2 }),
    ],
    [
      'two of a phone whose clock was put back between them',
      [6, 5.9],
      by(phone, {}),
      by(phone, { id: 'b', at: 1, km: 5.9 }),
    ],
    ['strength in the same hour', [6, 0], by(phone, {}), by(entry, { type: 'STRENGTH', km: 0 })],

    // A phone and a watch.
    [
      'a phone in the queue, and a watch at the line',
      [21.15],
      by(phone, { minutes: 118, km: 21.4 }),
      by(watch, { at: 9, minutes: 109, km: 21.15 }),
    ],
    [
      'a phone that died at the summit',
      [18],
      by(phone, { minutes: 63, km: 9 }),
      by(watch, { parts: [leg(63, 9), leg(34, 9)] }),
    ],
    ['a watch that died', [12], by(phone, { minutes: 60, km: 12 }), by(watch, { minutes: 20, km: 4 })],
    ['the same in a fast wheelchair', [42.2], by(phone, { minutes: 81, km: 42.2 }), by(watch, { minutes: 40, km: 21 })],
    [
      'a watch that was started late',
      [42.3],
      by(watch, { at: 16, minutes: 209, km: 39 }),
      by(phone, { minutes: 225, km: 42.3 }),
    ],
    [
      'a watch that was left paused for a while',
      [21.2],
      by(phone, { minutes: 106, km: 21.2 }),
      by(watch, { parts: [leg(80, 17), leg(26, 0)] }),
    ],
    [
      'a watch that was forgotten in a café',
      [8],
      by(phone, { minutes: 39, km: 8 }),
      by(watch, { parts: [leg(39, 8.1), leg(25, 0.1)] }),
    ],
    [
      'a phone that died on the last slow kilometres of a marathon',
      [42.2],
      by(phone, { minutes: 230, km: 40.5 }),
      by(watch, { parts: [leg(230, 40.5), leg(15, 1.7)] }),
    ],
    ['a watch that may not tell the way', [6], by(phone, {}), by(watch, { distance: [] })],
    [
      'a phone that was started again',
      [6],
      by(phone, { minutes: 20, km: 4 }),
      by(phone, { id: 'b', at: 21, minutes: 9, km: 1.8 }),
      by(watch, {}),
    ],
    [
      'a watch that was started again after a rest, in which the phone was paused',
      [8],
      by(phone, { parts: [leg(24, 4), leg(40, 0), leg(24, 4)] }),
      by(watch, { minutes: 24, km: 4 }),
      by(watch, { id: 'b', at: 64, minutes: 24, km: 4 }),
    ],
    [
      'a watch that has only the way back after such a rest',
      [6],
      by(phone, { parts: [leg(18, 3), leg(60, 0), leg(18, 3)] }),
      by(watch, { at: 78, minutes: 18, km: 3 }),
    ],
    [
      'a phone that went home by car',
      [21.15],
      by(phone, { parts: [leg(106, 21.2), leg(25, 19)] }),
      by(watch, { minutes: 106, km: 21.15 }),
    ],
    [
      'two legs of a relay, and a watch left on in the van',
      [8, 8],
      by(phone, { minutes: 40, km: 8 }),
      by(phone, { id: 'b', at: 180, minutes: 40, km: 8 }),
      by(watch, { parts: RELAY }),
    ],
    [
      'a belt, and a wrist that guesses',
      [7],
      by(phone, { type: 'INDOOR_RUN', km: 7 }),
      by(watch, { activityType: 'INDOOR_RUN', km: 5.8 }),
    ],
    [
      'a belt, and a wrist that goes on to the changing room',
      [8],
      by(phone, { type: 'INDOOR_RUN', minutes: 45, km: 8 }),
      by(watch, { activityType: 'INDOOR_RUN', minutes: 53, km: 9.3 }),
    ],
    [
      'a phone that left the treadmill halfway',
      [6.9],
      by(phone, { type: 'INDOOR_RUN', minutes: 22, km: 4 }),
      by(watch, { activityType: 'INDOOR_RUN', minutes: 45, km: 6.9 }),
    ],

    // An entry is the runner's word.
    ['a marathon whose watch died', [42.2], by(watch, { minutes: 184, km: 35 }), by(entry, { minutes: 225, km: 42.2 })],
    [
      'a wrist that guessed too much on a treadmill',
      [5],
      by(watch, { activityType: 'INDOOR_RUN', km: 6 }),
      by(entry, { type: 'INDOOR_RUN', km: 5 }),
    ],
    [
      'a half marathon in two recordings',
      [21.1],
      by(phone, { minutes: 64, km: 12.1 }),
      by(watch, { at: 65, minutes: 47, km: 8.9 }),
      by(entry, { minutes: 112, km: 21.1 }),
    ],
    [
      'two runs that a phone recorded as one',
      [5, 4],
      by(phone, { parts: [leg(30, 5), leg(60, 0.1), leg(25, 4)] }),
      by(entry, { km: 5 }),
      by(entry, { at: 90, minutes: 25, km: 4 }),
    ],
    [
      'a phone that was forgotten after a run, and the next run entered',
      [10.3, 5],
      by(phone, { parts: [leg(50, 10), leg(400, 0.3)] }),
      by(entry, { at: 200, km: 5 }),
    ],
    [
      'a race whose clock started after the phone',
      [10],
      by(phone, { minutes: 60, km: 10.3 }),
      by(entry, { at: 2, minutes: 49.5, km: 10 }),
    ],
    // The form proposes a start an hour ago.
    [
      'home recorded, and to work entered then',
      [8, 8],
      by(phone, { at: 194, minutes: 44, km: 8 }),
      by(entry, { at: 180, minutes: 44, km: 8 }),
    ],
    [
      'a long run, and a short one entered soon after it',
      [10, 2],
      by(phone, { at: 160, minutes: 60, km: 10 }),
      by(entry, { at: 180, minutes: 15, km: 2 }),
    ],
    [
      'a run in two entries, the last of which counts, and another one',
      [5, 3],
      by(phone, { minutes: 77, km: 5.04 }),
      by(entry, { minutes: 23.5, km: 5 }),
      by(entry, { minutes: 32.5, km: 5 }),
      by(entry, { at: 15, minutes: 15, km: 3 }),
    ],
    [
      'a race without the phone, and the recorded jog home',
      [10, 2],
      by(entry, { minutes: 50, km: 10 }),
      by(phone, { at: 45, minutes: 12, km: 2 }),
    ],
  ];
  for (const [name, km, ...recordings] of cases) {
    for (const inTurn of [recordings, recordings.toReversed()]) {
      const world = await newWorld(options);
      for (const record of inTurn) await record(world);
      const found = (await runsOf(world)).map(({ summary }) => Math.round(summary.distance) / 1000);
      assert.deepEqual(found.toSorted(), km.toSorted(), name);
    }
  }
});

test('a device that was forgotten gives the run neither its time nor the way to the desk', async () => {
  const cafe = [leg(20, 3), leg(25, 0), leg(20, 3)];
  const paused = by(phone, { parts: cafe, movingTime: 40 * MINUTE });
  const toDesk = [leg(44, 8), leg(7, 0.6), leg(112, 0)];
  const toWorkAndHome = [leg(44, 8), leg(500, 0), leg(44, 8)];
  const cases: [name: string, km: number, minutes: number, ...ReturnType<typeof by>[]][] = [
    ['a café in mid-run, and only the phone paused', 6, 40, paused, by(watch, { parts: cafe })],
    ['the same with an app that tells the whole way at once', 6, 40, paused, by(watch, { minutes: 65, km: 6.03 })],
    ['a phone that was carried to the desk', 8, 44, by(phone, { parts: toDesk }), by(watch, { minutes: 44, km: 8 })],
    ['a watch that was', 8, 44, by(watch, { parts: toDesk }), by(phone, { minutes: 44, km: 8 })],
    [
      'a phone that had measured too much',
      10,
      50,
      by(phone, { parts: [leg(50, 10.8), leg(15, 0)] }),
      by(watch, { minutes: 50, km: 10 }),
    ],

    // Their runner went on.
    [
      'a longer walk home',
      10.5,
      74,
      by(phone, { parts: [leg(44, 8), leg(30, 2.5)] }),
      by(watch, { minutes: 44, km: 8 }),
    ],
    ['to work and home', 16, 588, by(phone, { parts: toWorkAndHome }), by(watch, { minutes: 44, km: 8 })],
    [
      'a race after a warm-up and a wait, which only the phone has recorded',
      12,
      72,
      by(phone, { parts: [leg(12, 2), leg(10, 0), leg(50, 10)] }),
      by(watch, { at: 22, minutes: 50, km: 10 }),
    ],
    [
      'a watch that died before the last climb',
      24,
      210,
      by(phone, { parts: [leg(140, 20), leg(70, 4)] }),
      by(watch, { minutes: 140, km: 20 }),
    ],
    [
      'a phone that measured too much, and died before the finish',
      10,
      60,
      by(phone, { minutes: 56, km: 9.98 }),
      by(watch, { parts: [leg(30, 5.1), leg(30, 4.9)] }),
    ],
    [
      'a long stop of an ultra, which both have counted',
      40.4,
      400,
      by(phone, { parts: [leg(180, 20), leg(40, 0), leg(180, 20)] }),
      by(watch, { parts: [leg(180, 20.2), leg(40, 0), leg(180, 20.2)] }),
    ],
  ];
  for (const [name, km, minutes, ...recordings] of cases) {
    for (const inTurn of [recordings, recordings.toReversed()]) {
      const world = await newWorld(options);
      for (const record of inTurn) await record(world);
      const { distance, movingTime } = (await factsOf(world)).summary;
      assert.deepEqual([Math.round(distance) / 1000, movingTime / MINUTE], [km, minutes], name);
    }
  }
});
