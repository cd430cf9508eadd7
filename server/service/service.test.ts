import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';
import { test } from 'node:test';

import { startTestServer, type TestWorld } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();

const VERIFIER = 'a proof that only the app knows';
const toggle = (world: TestWorld, input: object) => ask(world, 'soon', 'UpdateToggleWatch', { input });

/** Goes through a service's consent page like a browser, and answers what the app would be told. */
async function consent(world: TestWorld, path: string, choice: 'allow' | 'allow-part' | 'refuse') {
  const query = new URLSearchParams({
    response_type: 'code',
    client_id: 'local',
    redirect_uri: 'app://oauth',
    state: 'state',
    scope: 'read write',
    code_challenge: createHash('sha256').update(VERIFIER).digest('base64url'),
  });
  const text = await (await fetch(`${world.address}/consent/${path}?${query}`)).text();
  const [, link = ''] = new RegExp(`id="${choice}" href="([^"]+)"`).exec(text)!;
  const { headers } = await fetch(link.replaceAll('&amp;', '&'), { redirect: 'manual' });
  return Object.fromEntries(new URL(headers.get('location')!).searchParams);
}

test('a service is connected by a code from its consent page, once, and with the proof behind it', async () => {
  const world = await newWorld();
  const { code, scope } = await consent(world, 'coros/oauth2/authorize', 'allow-part');
  assert.equal(scope, 'read');
  const input = { watch: 'Coros', enable: true, authorizationCode: code };
  await assert.rejects(toggle(world, { ...input, codeVerifier: 'guess' }), /another authorisation/);
  await assert.rejects(toggle(world, { ...input, authorizationCode: 'guess' }), /unknown or too old/);
  await assert.rejects(toggle(world, { watch: 'Coros', enable: true }), /unknown or too old/);
  assert.ok((await toggle(world, { ...input, codeVerifier: VERIFIER })).toggleWatch.corosToken);
  await assert.rejects(toggle(world, { ...input, codeVerifier: VERIFIER }), /unknown or too old/);
  assert.deepEqual(await consent(world, 'coros/oauth2/authorize', 'refuse'), {
    state: 'state',
    error: 'access_denied',
  });
});

test('a calendar account is connected by a token that its endpoint gave for the code', async () => {
  const world = await newWorld();
  const exchange = async (code: string, redirect: string) => {
    const form = { grant_type: 'authorization_code', code, redirect_uri: redirect, code_verifier: VERIFIER };
    const body = new URLSearchParams(form);
    return fetch(`${world.address}/consent/google/token`, { method: 'POST', body });
  };
  const first = await consent(world, 'google/authorize', 'allow');
  assert.equal((await exchange(first.code!, 'other://oauth')).status, 400);
  const { code } = await consent(world, 'google/authorize', 'allow');
  const { access_token, scope } = (await (await exchange(code!, 'app://oauth')).json()) as Record<string, string>;
  assert.equal(scope, 'read write');
  const input = { watch: 'GoogleCalendar', enable: true, accessToken: access_token };
  await assert.rejects(toggle(world, { ...input, watch: 'OutlookCalendar' }), /unknown or too old/);
  assert.ok((await toggle(world, input)).toggleWatch.googleCalendarToken);
});

test('a connected watch holds the runs of the next two weeks until it is disconnected', async () => {
  const world = await newWorld({ accounts: { soon: { connections: { coros: true } } } });
  const stamped = async () => {
    const { getActiveOrderV2 } = await ask(world, 'soon', 'GetConnecetdAppsInfo');
    const days = getActiveOrderV2.plan.weeks.flatMap(({ days }: { days: { corosUpdatedAt?: string }[] }) => days);
    return days.filter(({ corosUpdatedAt }: { corosUpdatedAt?: string }) => corosUpdatedAt).length;
  };
  const held = await stamped();
  assert.ok(held > 0 && held <= 10);
  assert.equal((await toggle(world, { watch: 'Coros', enable: false })).toggleWatch.corosToken, null);
  assert.equal(await stamped(), 0);
});

test('a run from Apple Health arrives with its figures, once however often it is sent, and only by consent', async () => {
  const world = await newWorld({ now: '2027-03-10T09:00:00Z', config: { uploadSeconds: 0 } });
  const start = Date.parse('2027-03-10T07:00:00Z');
  const minutes = Array.from({ length: 30 }, (_, i) => ({
    startTimestamp: start + i * 60_000,
    endTimestamp: start + (i + 1) * 60_000,
  }));
  const run = {
    id: 'F00D-1',
    name: 'Morning run',
    startTimestamp: start,
    endTimestamp: start + 1_800_000,
    activityType: 'RUN',
    recordType: 'APPLE_FITNESS',
    timeZone: 'Europe/Berlin',
    distance: minutes.map((minute) => ({ ...minute, distance: 200 })),
    hr: minutes.map((minute) => ({ ...minute, value: 150 })),
    cadence: minutes.map((minute) => ({ ...minute, value: 170 })),
  };
  const send = (body: object, token = world.accounts.new!.idToken) =>
    post(`${world.address}/appleHealthWorkoutUpload`, body, { authorization: `Bearer ${token}` });
  assert.equal((await send(run, 'guess')).status, 401);
  assert.equal((await send({ ...run, distance: 'far' })).status, 400);
  const allow = (enable: boolean) =>
    ask(world, 'new', 'UpdateToggleWatch', { input: { watch: 'AppleFitness', enable } });
  assert.equal((await send(run)).status, 403);
  await allow(true);
  assert.deepEqual([(await send(run)).status, (await send(run)).status], [200, 200]);
  await allow(false);
  assert.equal((await send({ ...run, id: 'F00D-2' })).status, 403);
  const { getAllActivitiesByDate } = await ask(world, 'new', 'GetAllActivitiesByDate', { startDate: 0, endDate: 4e12 });
  const [activity, ...others] = getAllActivitiesByDate.activities;
  assert.equal(others.length, 0);
  assert.deepEqual([activity.recordType, activity.summary.distance], ['APPLE_FITNESS', 6000]);
});

test('the calendar is ready a moment after it was switched on, follows its mode, and ends when switched off', async () => {
  const world = await newWorld();
  const info = async () => (await ask(world, 'ana', 'GetConnecetdAppsInfo')).userProfile;
  await ask(world, 'ana', 'UpdateToggleWatch', { input: { watch: 'Calendar', enable: true } });
  assert.equal((await info()).calendarSyncing, null);
  await post(`${world.address}/dev/clock`, { advance: 4000 });
  const { calendarSyncing, iCalendarUrl } = await info();
  assert.equal(calendarSyncing.completedActivitySyncMode, 'ALL');

  const countDone = async () => {
    const text = await (await fetch(iCalendarUrl)).text();
    assert.ok(text.startsWith('BEGIN:VCALENDAR\r\n') && text.endsWith('END:VCALENDAR\r\n'));
    return text.match(/SUMMARY:✓/g)?.length ?? 0;
  };
  assert.ok((await countDone()) > 0);
  await ask(world, 'ana', 'UpdateCalendarSyncingSettings', { input: { completedActivitySyncMode: 'NONE' } });
  assert.equal(await countDone(), 0);
  assert.equal((await fetch(iCalendarUrl.replace(/[^/]+\.ics/, 'guess.ics'))).status, 404);

  await ask(world, 'ana', 'UpdateToggleWatch', { input: { watch: 'Calendar', enable: false } });
  assert.equal((await fetch(iCalendarUrl)).status, 404);
  // It may have leaked.
  await ask(world, 'ana', 'UpdateToggleWatch', { input: { watch: 'Calendar', enable: true } });
  assert.equal((await fetch(iCalendarUrl)).status, 404);
  assert.equal((await fetch((await info()).iCalendarUrl)).status, 200);
});

test('events say when and what, one-off workouts too, in lines that every calendar reads', async () => {
  const world = await newWorld({ now: '2027-03-10T09:00:00Z', accounts: { ana: { connections: { calendar: true } } } });
  const as = (operation: string, variables: object = {}) => ask(world, 'ana', operation, variables);
  await as('UpdateTimeZone', { input: { timeZone: 'America/New_York' } });
  const suggestion = {
    runType: 'INTERVALS',
    goalType: 'DURATION',
    goalValue: 2400,
    benchmarkDistance: 5,
    benchmarkTime: 1500,
    recommendations: 1,
    uom: 'KILOMETERS',
    locale: 'en-GB',
  };
  const { getRunWorkoutRecommendations } = await as('GetRunWorkoutRecommendations', { input: suggestion });
  const { selectWorkoutRecommendation: oneOff } = await as('SelectWorkoutRecommendation', {
    // The clocks there change in the night before.
    input: { workoutId: getRunWorkoutRecommendations[0].id, scheduleDate: Date.parse('2027-03-14T12:00:00Z') },
  });
  await as('UpdateWorkoutScheduledTime', { input: { id: oneOff.id, action: 'ADD', scheduledTime: '07:30' } });

  const { userProfile } = await as('GetConnecetdAppsInfo');
  const text = await (await fetch(userProfile.iCalendarUrl)).text();
  for (const line of text.split('\r\n')) assert.ok(Buffer.byteLength(line) <= 75, line);
  const unfolded = text.replaceAll('\r\n ', '');
  const event = unfolded.split('BEGIN:VEVENT').find((each) => each.includes(`UID:${oneOff.id}@`))!;
  assert.match(event, /DTSTART:20270314T113000Z\r\nDTEND:20270314T1[12]\d{4}Z/);
  assert.match(event, /DESCRIPTION:.{20}/);
  assert.match(unfolded, /DTSTART;VALUE=DATE:2027\d{4}\r\nDTEND;VALUE=DATE:2027\d{4}/);
});
