/*
 * Builds one workout with a pause by hand and a pause by the watch, posts it to a test server
 * twice, with and without measured distances, and reads it back as an activity. Both uploads must
 * give the same totals and splits, since the server falls back on the route when no distance came.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();
const START = Date.parse('2027-03-10T07:00:00Z');

/** Minutes; what the watch does in them, at ten kilometres an hour while it runs. */
const PARTS = [
  [15, 'run'],
  [8, 'pause'],
  [2, 'walk to a tap'],
  [5, 'run'],
  [3, 'wait at a light'],
  [10, 'run'],
] as const;

/** Such a run in the form in which the phone reads it, with a sample every half minute. */
function pausedRun(id: string) {
  const run = { distance: [] as object[], route: [] as object[], events: [] as object[], power: [] as object[] };
  const note = (type: number, time: number) => run.events.push({ type, startTimestamp: time, endTimestamp: time });
  let time = START;
  let metres = 0;
  for (const [minutes, what] of PARTS) {
    if (what === 'pause') note(1, time);
    if (what === 'wait at a light') note(5, time);
    for (let i = 0; i < minutes * 2; i++) {
      const span = { startTimestamp: time, endTimestamp: time + 30_000 };
      // Standing still finds no entry and counts as 0, so it adds a route point but no distance
      // sample.
      const distance = { run: 1000 / 12, 'walk to a tap': 30 }[what as string] ?? 0;
      run.route.push({ timestamp: time, latitude: 51.5 + metres / 111_195, longitude: -0.1, altitude: 20 });
      if (distance) run.distance.push({ ...span, distance });
      run.power.push({ ...span, value: 240 });
      metres += distance;
      time += 30_000;
    }
    // Resuming only after the walk makes the first pause 8 + 2 = 10 minutes, so the 120 metres
    // walked must not count.
    if (what === 'walk to a tap') note(2, time);
    if (what === 'wait at a light') note(6, time);
  }
  // Each point above marks the start of its half minute; without this last one the route would
  // lack the final 83 metres.
  run.route.push({ timestamp: time, latitude: 51.5 + metres / 111_195, longitude: -0.1, altitude: 20 });
  const kind = { activityType: 'RUN', recordType: 'APPLE_FITNESS', calories: 420 };
  return { ...run, ...kind, id, name: 'Run', startTimestamp: START, endTimestamp: time };
}

test('a run from Apple Health leaves its pauses out, and its route tells a distance that the phone may not read', async () => {
  const world = await newWorld({
    now: '2027-03-10T12:00:00Z',
    config: { uploadSeconds: 0 },
    accounts: { new: { connections: { appleFitness: true } } },
  });
  for (const [id, hidden] of [
    ['whole', {}],
    ['no distance', { distance: [] }],
  ] as const) {
    // An id may hold no space, and a second id keeps the server from taking this for the same run.
    const body = { ...pausedRun(id.replace(' ', '-')), ...hidden };
    const token = { Authorization: `Bearer ${world.accounts.new!.idToken}` };
    await post(`${world.address}/appleHealthWorkoutUpload`, body, token);
    const { getActivity: run } = await ask(world, 'new', 'GetFullActivity', { id: body.id, mergeDuplicates: false });
    const { distance, movingTime, totalTime, averageSpeed, calories, averagePower } = run.summary;
    // 43 minutes less pauses of 10 and 3 leave 30, in which 60 half minutes of 83.3 metres make
    // 5000, or 360 seconds a kilometre.
    assert.deepEqual(
      [distance, movingTime / 60_000, totalTime / 60_000, 1000 / averageSpeed, calories, averagePower].map(Math.round),
      [5000, 30, 43, 360, 420, 240],
      id,
    );
    assert.deepEqual(
      run.kmSplits.map(([, seconds]: number[]) => Math.round(seconds! / 10)),
      [36, 36, 36, 36, 36],
      id,
    );
  }
});
