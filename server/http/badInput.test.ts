import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { origin, newWorld, ask, post, rowsOf } = await startTestServer();
const world = await newWorld({ now: '2027-03-10T09:00:00Z', config: { planSeconds: 0, uploadSeconds: 0 } });
const token = world.accounts.ana!.idToken;

test('a change that makes no sense is refused with its reason and leaves nothing behind', async () => {
  const order = {
    runningModelVersion: 'V2',
    planDistance: '10.00',
    planStartDate: '2027-03-15',
    raceDate: '2027-06-06',
  };
  const run = { type: 'RUN', startTime: world.now, duration: 1_800_000 };
  const refused: [operation: string, input: object, reason: RegExp][] = [
    ['CreateSubOrder', { ...order, days: 'MONDAY,FRIDAY' }, /input\.days: Expected a JSON list/],
    ['CreateSubOrder', { ...order, numberOfDays: '1e9' }, /numberOfDays/],
    ['CreateSubOrder', { ...order, planDistance: 'far' }, /planDistance/],
    ['CreateSubOrder', { ...order, raceDate: '2027-02-31' }, /raceDate/],
    ['CreateSubOrder', { ...order, raceDate: '2037-06-06' }, /within five years/],
    ['CreateSubOrder', { ...order, raceDate: '2029-06-06' }, /longer than a year/],
    ['CreateSubOrder', { planId: 'V2_10_99999999' }, /No plan/],
    ['UpdateParameters', { raceDate: '2027-01-03', updateType: 'AUTO' }, /end before it starts/],
    ['UpdateParameters', { estimatedRaceTime: '-5:00' }, /estimatedRaceTime/],
    ['UpdateParameters', { estimatedRaceTime: '0:51', estimatedRaceTimeType: 'TEN_K' }, /not possible/],
    ['UpdateParameters', { estimatedRaceTimeType: 'MARATHON' }, /not possible/],
    ['CreateSubOrder', { ...order, raceTime: '2:05', raceTimeType: 'Marathon' }, /not possible/],
    ['UpdatePb', { pbKey: 'TENKM', time: 0 }, /time/],
    ['UpdateStrengthV2', { sessionsPerWeek: 1_000_000 }, /sessionsPerWeek/],
    ['UpdateTimeZone', { timeZone: 'Mars/Olympus' }, /Unknown time zone/],
    ['UpdateProfilePicture', { image: 'aGVsbG8=', mime: 'image/png\r\nX: y' }, /photograph/],
    ['UpdateProfilePicture', { image: 'aGVsbG8=', mime: 'text/html' }, /photograph/],
    ['UpdateProfilePicture', { image: 'aGVsbG8=', mime: 'image/svg+xml' }, /photograph/],
    ['createManualActivity', { ...run, startTime: 1e17 }, /startTime/],
    ['createManualActivity', { ...run, additionalRunInfo: { laps: [{ distance: -1 }] } }, /laps\.0\.distance/],
    ['SelectWorkoutRecommendation', { workoutId: 'suggested-instant_TEMPO_1e12_0_1500' }, /No recommendation/],
    ['SelectWorkoutRecommendation', { workoutId: 'suggested-instant_RACE_5_0_25' }, /No recommendation/],
    ['UpdateToggleWatch', { watch: 'Garmin', enable: true }, /The secret/],
    ['CreatePost', { spaceId: '-', title: 'x'.repeat(126) }, /title/],
    ['CreatePost', { spaceId: '-', imageKeys: Array(6).fill('key') }, /5 pictures/],
    ['CreateComment', { parentId: '-', content: 'a.'.repeat(5000) }, /content/],
    ['UpdateCustomPlanName', { orderId: '-', customPlanName: 'x'.repeat(31) }, /customPlanName/],
    ['UpdateUserTrophy', { id: `${world.accounts.miles!.id}_PLAN_RUNS_1` }, /No trophy/],
  ];
  const before = rowsOf(world);
  for (const [operation, input, reason] of refused)
    await assert.rejects(ask(world, 'ana', operation, { input }), reason);
  assert.equal(rowsOf(world), before);
});

test('a query without end is cut short', async () => {
  const summaries = { numWeeks: 1e9, numMonths: 1, startDate: '' };
  await assert.rejects(ask(world, 'ana', 'GetPerformanceSummaries', summaries), /numWeeks/);

  const aliases = Array.from({ length: 600 }, (_, i) => `a${i}: id`).join(' ');
  const query = `{ getAllActivitiesByDate { activities { ${aliases} } } }`;
  const { body } = await post(
    `${world.address}/graphql`,
    { query },
    { authorization: world.accounts.history!.idToken },
  );
  assert.match(body.errors[0].message, /too large/);
});

test('a malformed request is a 400, and the server lives on', async () => {
  const headers = { authorization: token };
  const addresses = ['graphql', 'identity', 'rodWorkoutUpload', 'pictures', 'dev/clock', 'dev/faults', 'dev/settings'];
  for (const address of [...addresses.map((path) => `${world.address}/${path}`), `${origin}/dev/worlds`]) {
    for (const body of ['{"a":', 'null', '[]', '{"query":1,"Username":1}']) {
      assert.equal((await fetch(address, { method: 'POST', headers, body })).status, 400, `${address} ${body}`);
    }
  }
  const before = rowsOf(world);
  const back = 'app.kelvo://a%0Ab';
  for (const path of [
    'logout?logout_uri=a%0Ab',
    `logout?logout_uri=${back}`,
    `oauth2/choose?identity_provider=Google&person=new&redirect_uri=${back}`,
  ]) {
    assert.equal((await fetch(`${world.address}/${path}`, { redirect: 'manual' })).status, 400, path);
  }
  assert.equal(rowsOf(world), before);
});

const start = world.now - 25 * 3_600_000;
const upload = (workout: object) =>
  post(
    `${world.address}/rodWorkoutUpload`,
    { workoutId: '', syncStrava: false, workout: { id: 'run', type: 'RUN', recordType: 'PHONE', ...workout } },
    { authorization: `Bearer ${token}` },
  );

test('an impossible run is refused', async () => {
  const summary = { startTimestamp: start, totalTime: 1_800_000, distance: 5000 };
  const refused: [workout: object, reason: RegExp][] = [
    [{ summary: {} }, /summary\.startTimestamp/],
    [{ summary, waypoints: [{ timestamp: start, distance: 1e12 }] }, /waypoints\.0\.distance/],
    [{ summary, type: 'FLIGHT' }, /type/],
    [{ summary, laps: 'many' }, /laps/],
  ];
  const before = rowsOf(world);
  for (const [workout, reason] of refused) {
    const { status, body } = await upload(workout);
    assert.equal(status, 400);
    assert.match(body.error, reason);
  }
  assert.equal(rowsOf(world), before);
});

test('a run of 24 hours and 150 km is taken, with the gaps and slips of real sensors', async () => {
  const seconds = 86_400;
  const waypoints = Array.from({ length: seconds + 1 }, (_, i) => ({
    timestamp: start + 1000 * (i === 1 ? -2 : i),
    movingTime: 1000 * i,
    latitude: 51.5 + Math.sin(i / 900) / 70,
    longitude: -0.1 + Math.cos(i / 900) / 70,
    distance: (150_000 * i) / seconds,
    speed: 1.7 + Math.sin(i) / 7,
    elevation: i % 1000 === 0 ? null : -3 + Math.sin(i / 50),
    stepIndex: 0,
    lapIndex: Math.floor(i / 576),
    rawSpeed: 1.7 + Math.cos(i) / 7,
    accuracy: 5 + Math.sin(i),
    elevationAccuracy: 9 + Math.cos(i),
  }));
  const summary = { startTimestamp: start, totalTime: seconds * 1000, distance: 150_000, maxSpeed: null };
  const logs = waypoints.map(
    ({ timestamp }) => `${new Date(timestamp).toISOString()} - Location received and accepted`,
  );
  assert.equal((await upload({ summary, waypoints, logs, plannedWorkoutMetadata: null })).status, 200);
  const { getActivity } = await ask(world, 'ana', 'GetFullActivity', { id: 'run' });
  assert.deepEqual([getActivity.summary.distance, getActivity.kmSplits.length], [150_000, 150]);
});

test('a race whose ground is not known yet gives a plan that can be read', async () => {
  await ask(world, 'soon', 'UpdateParameters', { input: { terrain: 'TBD' } });
  assert.equal((await ask(world, 'soon', 'GetPlanOverview')).getActiveOrderV2.status, 'COMPLETE');
});
