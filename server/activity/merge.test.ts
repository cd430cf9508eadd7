import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();
const START = Date.parse('2027-03-10T07:00:00Z');
const MINUTE = 60_000;
const connections = { appleFitness: true };
const options = { now: '2027-03-10T12:00:00Z', config: { uploadSeconds: 0 }, accounts: { new: { connections } } };

interface Recording {
  id?: string;
  /** Minutes after seven. */
  at?: number;
  minutes?: number;
  km?: number;
  /** Minutes. */
  paused?: number;
  /** Minutes and kilometres of a run that wasn't steady. */
  parts?: [number, number][];
  [field: string]: unknown;
}

const send = (world: TestWorld, path: string, body: object) =>
  post(`${world.address}/${path}`, body, { Authorization: `Bearer ${world.accounts.new!.idToken}` });

async function phone(
  world: TestWorld,
  { id = 'phone', at = 0, minutes = 30, km = 6, paused = 0, parts = [[minutes, km]], ...more }: Recording = {},
) {
  const waypoints = [{ timestamp: START + at * MINUTE, distance: 0 }];
  for (const [time, way] of parts) {
    const { timestamp, distance } = waypoints.at(-1)!;
    for (let i = 1; i <= time * 6; i++)
      waypoints.push({ timestamp: timestamp + i * 10_000, distance: distance + (way * 1000 * i) / (time * 6) });
  }
  const times = { totalTime: minutes * MINUTE, movingTime: (minutes - paused) * MINUTE };
  const summary = { startTimestamp: START + at * MINUTE, ...times, distance: km * 1000 };
  const workout = { id, type: 'RUN', recordType: 'PHONE', name: 'Wednesday Morning Run', summary, waypoints, ...more };
  await send(world, 'rodWorkoutUpload', { workout });
}

async function watch(world: TestWorld, { id = 'watch', at = 0, minutes = 30, km = 6, ...more }: Recording = {}) {
  const span = { startTimestamp: START + at * MINUTE, endTimestamp: START + (at + minutes) * MINUTE };
  await send(world, 'appleHealthWorkoutUpload', {
    ...span,
    id,
    name: 'Wednesday Morning Run',
    activityType: 'RUN',
    recordType: 'APPLE_FITNESS',
    distance: [{ ...span, distance: km * 1000 }],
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

test('the way home by car of a phone that was forgotten is no part of the run', async () => {
  const world = await newWorld(options);
  // A half marathon, a talk at the finish, 19 km of road with a jam, and an hour on the table.
  const parts: [number, number][] = [
    [106, 21.2],
    [10, 0.1],
    [8, 7],
    [4, 0.8],
    [12, 11.2],
    [60, 0],
  ];
  const lapOf = (at: number, minutes: number, km: number) => {
    const time = minutes * MINUTE;
    return { startTimestamp: START + at * MINUTE, totalTime: time, movingTime: time, distance: km * 1000 };
  };
  await phone(world, { minutes: 200, km: 40.3, parts, laps: [lapOf(0, 50, 10), lapOf(50, 150, 30.3)] });
  const run = await factsOf(world);
  const near = (value: number, expected: number) => assert.ok(Math.abs(value / expected - 1) < 0.02, String(value));
  near(run.summary.distance, 21_300);
  near(run.laps[1].distance, 11_300);
  assert.ok(run.summary.totalTime <= 117 * MINUTE && run.kmSplits.length === 22, JSON.stringify(run.summary));

  await watch(world, { minutes: 106, km: 21.15 });
  assert.deepEqual((await factsOf(world)).summary.distance, 21_150);
});

test('a fast end is a ride home only where it is beyond what its runner can run', async () => {
  type Part = [number, number];
  const run: Part = [60, 12];
  const race: Part[] = [
    [22, 5],
    [5, 0.05],
  ];
  const runs: [name: string, parts: Part[], knownKm: number | undefined, km: number][] = [
    ['a bike', [run, [9.9, 3]], undefined, 12],
    ['a bike, after runs at 4:10', [run, [9.9, 3]], 4.17, 12],
    ['a bike at 18 km/h, after a race at 4:24', [...race, [16.7, 5]], undefined, 5],
    ['the same of somebody who is known to run no faster', [...race, [16.7, 5]], 4.4, 5],
    [
      'a warm-up and a race, after runs at 4:24',
      [
        [30, 5],
        [5, 0.05],
        [20, 5],
      ],
      4.4,
      10,
    ],
    ['a last effort, after runs at 3:30', [run, [11.25, 3]], 3.5, 15],
    ['a last effort', [run, [11.25, 3]], undefined, 15],
    ['a last kilometre', [run, [3.3, 1]], undefined, 13],
    ['a bike, and some more running', [run, [9.9, 3], [20, 4]], undefined, 19],
  ];
  for (const [name, parts, knownKm, expected] of runs) {
    const world = await newWorld(options);
    for (const day of knownKm ? [1, 2, 3] : [])
      await phone(world, { id: `known${day}`, at: -day * 24 * 60, minutes: 5 * knownKm!, km: 5 });
    await runsOf(world);
    const [minutes, km] = [0, 1].map((i) => parts.reduce((sum, part) => sum + part[i]!, 0));
    await phone(world, { minutes, km, parts });
    const { distance } = (await runsOf(world))[0]!.summary;
    assert.ok(Math.abs(distance / 1000 - expected) < 0.5, `${name}: ${distance} m`);
  }
});

const JOGS_AND_RACE: [number, number][] = [
  [14, 2],
  [24, 5.03],
  [14, 1.47],
];

const SHORT_RACE: [number, number][] = [
  [14, 2],
  [6, 0.05],
  [24, 4.95],
  [10, 0.03],
  [14, 1.47],
];
const RACE_AND_WAITS: [number, number][] = [
  [10, 0.03],
  [50, 10.04],
  [20, 0.1],
];
const FORGOTTEN: [number, number][] = [
  [50, 10],
  [250, 0.5],
];
const WALKED_HOME: [number, number][] = [
  [106, 21.2],
  [19, 1.4],
];
const SLOW_BIKE: [number, number][] = [
  [55, 10.05],
  [6, 0.15],
  [15, 4],
];

test('recordings that overlap are one run, and separate runs stay apart', async () => {
  type Kind = [(world: TestWorld, recording: Recording) => Promise<unknown>, Recording];
  const strength = (world: TestWorld) => entry(world, { type: 'STRENGTH', km: 0 });
  const cases: [string, Kind[], number[]][] = [
    [
      'phone in the queue, watch at the line',
      [
        [phone, { minutes: 118, km: 21.4 }],
        [watch, { at: 9, minutes: 109, km: 21.15 }],
      ],
      [21.15],
    ],
    [
      'a belt, and a wrist that guesses',
      [
        [phone, { type: 'INDOOR_RUN', km: 7 }],
        [watch, { activityType: 'INDOOR_RUN', km: 5.8 }],
      ],
      [7],
    ],
    [
      'a belt, and a wrist that guesses too much and goes on to the changing room',
      [
        [phone, { type: 'INDOOR_RUN', km: 8, minutes: 45 }],
        [watch, { activityType: 'INDOOR_RUN', km: 9.3, minutes: 53 }],
      ],
      [8],
    ],
    [
      'a phone that left the treadmill halfway',
      [
        [phone, { type: 'INDOOR_RUN', km: 4, minutes: 22 }],
        [watch, { activityType: 'INDOOR_RUN', km: 6.9, minutes: 45 }],
      ],
      [6.9],
    ],
    [
      'a phone whose clock was put back between two runs, the second one also on a watch',
      [
        [phone, {}],
        [phone, { id: 'b', at: 1, km: 5.9 }],
        [watch, { at: 1, km: 5.8 }],
      ],
      [6, 5.8],
    ],
    [
      'a watch whose battery died',
      [
        [phone, { minutes: 60, km: 12 }],
        [watch, { minutes: 20, km: 4 }],
      ],
      [12],
    ],
    [
      'a watch that died in a half marathon',
      [
        [phone, { minutes: 106, km: 21.2 }],
        [watch, { minutes: 85, km: 17 }],
      ],
      [21.2],
    ],
    [
      'a watch that died, and a phone that waited before the start and after the finish',
      [
        [phone, { minutes: 80, km: 10.17, parts: RACE_AND_WAITS }],
        [watch, { at: 10, minutes: 42, km: 8.45 }],
      ],
      [10.17],
    ],
    [
      'a phone that was forgotten after a race, and a jog with the watch meanwhile',
      [
        [phone, { at: -60, minutes: 300, km: 10.5, parts: FORGOTTEN }],
        [watch, { at: 120, minutes: 13, km: 2 }],
      ],
      [10.5, 2],
    ],
    [
      'a watch that was started late in a marathon',
      [
        [watch, { at: 16, minutes: 209, km: 39 }],
        [phone, { minutes: 225, km: 42.3 }],
      ],
      [42.3],
    ],
    [
      'a watch that was left paused for a while',
      [
        [phone, { minutes: 106, km: 21.2 }],
        [watch, { minutes: 106, km: 17 }],
      ],
      [21.2],
    ],
    [
      'a phone that went home by car',
      [
        [phone, { minutes: 131, km: 40.35 }],
        [watch, { minutes: 106, km: 21.15 }],
      ],
      [21.15],
    ],
    [
      'a phone that went home on a slow bike',
      [
        [phone, { minutes: 76, km: 14.2, parts: SLOW_BIKE }],
        [watch, { minutes: 55, km: 10.02 }],
      ],
      [10.02],
    ],
    [
      'a phone that went home on foot',
      [
        [phone, { minutes: 125, km: 22.6, parts: WALKED_HOME }],
        [watch, { minutes: 106, km: 21.15 }],
      ],
      [21.15],
    ],
    [
      'a marathon entered after its watch died',
      [
        [watch, { minutes: 184, km: 35 }],
        [entry, { minutes: 225, km: 42.2 }],
      ],
      [42.2],
    ],
    [
      'a half marathon entered, of which the phone has the smaller part',
      [
        [entry, { minutes: 106, km: 21.1 }],
        [phone, { at: 2, minutes: 50, km: 10.2 }],
      ],
      [21.1],
    ],
    [
      'a half marathon in two recordings, and its official time',
      [
        [phone, { minutes: 64, km: 12.1 }],
        [watch, { at: 65, minutes: 47, km: 8.9 }],
        [entry, { minutes: 112, km: 21.1 }],
      ],
      [21.1],
    ],
    [
      'the same, entered hours later at the proposed time',
      [
        [entry, { at: 239, minutes: 112, km: 21.1 }],
        [phone, { minutes: 42, km: 8 }],
        [phone, { id: 'b', at: 43, minutes: 69, km: 13.1 }],
      ],
      [21.1],
    ],
    [
      'an official time, and a recording that has the jogs to and from the race as well',
      [
        [phone, { minutes: 52, km: 8.5, parts: JOGS_AND_RACE }],
        [entry, { at: 10, minutes: 24, km: 5 }],
      ],
      [8.5],
    ],
    [
      'the same, entered hours later at the proposed time',
      [
        [phone, { minutes: 52, km: 8.5, parts: JOGS_AND_RACE }],
        [entry, { at: 238, minutes: 24, km: 5 }],
      ],
      [8.5],
    ],
    [
      'the same of a race that was measured short, with waits around it',
      [
        [phone, { minutes: 68, km: 8.5, parts: SHORT_RACE }],
        [entry, { at: 238, minutes: 24, km: 5 }],
      ],
      [8.5],
    ],
    [
      'ten steady kilometres in the morning, and five later on',
      [
        [phone, { minutes: 50, km: 10 }],
        [entry, { at: 238, minutes: 25, km: 5 }],
      ],
      [10, 5],
    ],
    [
      'an entry of the run that has just ended, at the proposed time',
      [
        [phone, { at: 270, minutes: 26, km: 5 }],
        [entry, { at: 239, minutes: 26, km: 5 }],
      ],
      [5],
    ],
    [
      'the same for a run that was longer than the proposal thinks',
      [
        [watch, { at: 165, minutes: 106, km: 21.1 }],
        [entry, { at: 238, minutes: 106, km: 21.1 }],
      ],
      [21.1],
    ],
    [
      'a half marathon in the morning, entered at noon at the proposed time',
      [
        [watch, { minutes: 85, km: 17 }],
        [entry, { at: 238, minutes: 106, km: 21.1 }],
      ],
      [21.1],
    ],
    [
      "yesterday's half marathon, and today's run at that time of day",
      [
        [watch, { at: -24 * 60, minutes: 106, km: 21.15 }],
        [entry, { at: 238 - 24 * 60, minutes: 106, km: 21.1 }],
        [phone, { at: 200, minutes: 100, km: 18 }],
      ],
      [18, 21.15],
    ],
    [
      'a jog in the morning, and a half marathon that only its entry tells of',
      [
        [phone, { minutes: 26, km: 5 }],
        [entry, { at: 238, minutes: 106, km: 21.1 }],
      ],
      [21.1, 5],
    ],
    [
      'a double day, the second run entered at the proposed time',
      [
        [phone, { at: 190, minutes: 26, km: 5 }],
        [entry, { at: 239, minutes: 26, km: 5 }],
      ],
      [5, 5],
    ],
    [
      'a double day, both recorded',
      [
        [phone, { minutes: 26, km: 5 }],
        [watch, { at: 60, minutes: 26, km: 5 }],
      ],
      [5, 5],
    ],
    [
      'a double day, one of them entered',
      [
        [phone, { minutes: 26, km: 5 }],
        [entry, { at: 60, minutes: 26, km: 5 }],
      ],
      [5, 5],
    ],
    [
      'a watch that may not tell the way',
      [
        [phone, {}],
        [watch, { distance: [] }],
      ],
      [6],
    ],
    [
      'a phone that was started again',
      [
        [phone, { minutes: 20, km: 4 }],
        [phone, { id: 'b', at: 21, minutes: 9, km: 1.8 }],
        [watch, {}],
      ],
      [6],
    ],
    [
      'one after the other',
      [
        [phone, {}],
        [watch, { at: 30 }],
      ],
      [6, 6],
    ],
    [
      'a warm-up that was ended only at the start of the race',
      [
        [phone, { minutes: 22, km: 3 }],
        [watch, { at: 20, minutes: 40, km: 10 }],
      ],
      [10, 3],
    ],
    [
      'a phone left paused for hours',
      [
        [phone, { minutes: 290, km: 6, paused: 260 }],
        [watch, { at: 120 }],
      ],
      [6, 6],
    ],
    [
      'an entry whose time is only a guess',
      [
        [phone, {}],
        [entry, { at: 5, km: 12 }],
      ],
      [12, 6],
    ],
    [
      'a race without the phone, its cool-down recorded, entered right after at the proposed time',
      [
        [phone, { at: 275, minutes: 12, km: 2 }],
        [entry, { at: 239, minutes: 50, km: 10 }],
      ],
      [10, 2],
    ],
    [
      'the same with a long jog home',
      [
        [phone, { at: 270, minutes: 18, km: 3 }],
        [entry, { at: 239, minutes: 26, km: 5 }],
      ],
      [3, 5],
    ],
    [
      'a race whose recording broke off, entered right after at the proposed time',
      [
        [phone, { at: 240, minutes: 31, km: 6 }],
        [entry, { at: 239, minutes: 52, km: 10 }],
      ],
      [10],
    ],
    [
      'ten kilometres in the morning, and sixteen entered later on',
      [
        [phone, { minutes: 60, km: 10 }],
        [entry, { at: 238, minutes: 96, km: 16 }],
      ],
      [10, 16],
    ],
    [
      'a race entered again, since its time was mistyped',
      [
        [phone, { minutes: 31, km: 6 }],
        [entry, { minutes: 25, km: 10 }],
        [entry, { minutes: 42, km: 10 }],
        [entry, { minutes: 52, km: 10 }],
      ],
      [10],
    ],
    [
      'two runs of a length, both entered at the proposed time',
      [
        [entry, { at: 238, minutes: 26, km: 5 }],
        [entry, { at: 239, minutes: 28, km: 5 }],
      ],
      [5, 5],
    ],
    [
      'two entries',
      [
        [entry, {}],
        [entry, { km: 6.1 }],
      ],
      [6, 6.1],
    ],
    [
      'two entries, and a recording that would fit both',
      [
        [entry, {}],
        [entry, { at: 5, km: 5.4 }],
        [phone, { at: 2 }],
      ],
      [6, 5.4],
    ],
    [
      'strength in the same hour',
      [
        [phone, {}],
        [strength, {}],
      ],
      [6, 0],
    ],
  ];
  for (const [name, recordings, expected] of cases) {
    const world = await newWorld(options);
    for (const [record, recording] of recordings) await record(world, recording);
    const found = (await runsOf(world)).map(({ summary }) => summary.distance / 1000);
    assert.deepEqual(found.toSorted(), expected.toSorted(), name);
  }
});
