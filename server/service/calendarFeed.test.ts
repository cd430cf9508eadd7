import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();

/** One line for each event, as another app reads it: when, what, and the words below. */
async function readCalendar(address: string): Promise<string[]> {
  const text = await (await fetch(address)).text();
  const events = text.replaceAll('\r\n ', '').split('BEGIN:VEVENT\r\n').slice(1);
  const shown = events.map((event) => {
    const valueOf = (name: string) => new RegExp(`^${name}[^:]*:(.*)\r$`, 'm').exec(event)?.[1] ?? '';
    const plain = (words: string) => words.replace(/\\([\\;,n])/g, (_, sign) => (sign === 'n' ? ' / ' : sign));
    return { id: valueOf('UID'), line: ['DTSTART', 'SUMMARY', 'DESCRIPTION'].map(valueOf).map(plain).join(' | ') };
  });
  assert.equal(new Set(shown.map(({ id }) => id)).size, shown.length);
  return shown.map(({ line }) => line).toSorted();
}

const NAME = 'Rain, wind; C:\\ 👩‍👩‍👧‍👦🏃‍♀️ and no end of it, as far as the old bridge';

test('the calendar has each workout once, as much of the past as the runner wants, and their own unit', async () => {
  const loose = { km: 8.04672, minutes: 50, name: NAME, description: 'Wet\u0007\r\nbut fun' };
  const world = await newWorld({
    now: '2027-03-10T09:00:00Z',
    accounts: { miles: { connections: { calendar: true }, activities: [loose, { week: 2, daysAgo: 0, hour: 7 }] } },
  });
  const as = (operation: string, variables: object = {}) => ask(world, 'miles', operation, variables);
  const { getActiveOrderV2, userProfile } = await as('GetConnecetdAppsInfo');
  const days: { id: string }[] = getActiveOrderV2.plan.weeks[1].days;
  const change = (kind: string, fields: object) =>
    as('UpdateWorkout', { input: { id: days.find(({ id }) => id.includes(kind))!.id, ...fields } });
  const thisWeek = async () =>
    (await readCalendar(userProfile.iCalendarUrl)).filter((line) => line > '20270308' && line < '20270312');

  const strength = 'Lasting Strength | Plenty of calm reps that never get too hard, to build strength that lasts.';
  const steps = '2.3mi warm up / 5 × (800m at a hard effort (RPE 8), 90s rest) / 2.2mi cool down';
  const missed = `20270309 | 7mi Intervals | ${steps}`;
  const unplanned = `20270309T080000Z | ✓ ${NAME} | 5.00 mi, 50 min /  / Wet / but fun`;
  const today = [`20270310 | 6mi Easy Run | 6mi at a conversational pace (RPE 4)`, `20270310 | ${strength}`];
  const done = '20270310T070000Z | ✓ 6mi Easy Run | 3.11 mi, 30 min';
  const tempo = '20270311 | 7mi Tempo | 1.8mi warm up / 3.5mi at a strong, steady effort (RPE 7) / 1.7mi cool down';
  assert.deepEqual(await thisWeek(), [`20270308 | ${strength}`, missed, unplanned, ...today, done, tempo]);

  await change('STRENGTH', { completed: true });
  const ticked = `20270308 | ✓ ${strength}`;
  const show = (completedActivitySyncMode: string) =>
    as('UpdateCalendarSyncingSettings', { input: { completedActivitySyncMode } });
  await show('PLAN_ONLY');
  assert.deepEqual(await thisWeek(), [ticked, missed, ...today, done, tempo]);
  await show('NONE');
  assert.deepEqual(await thisWeek(), [...today, tempo]);

  await change('TEMPO', { skipped: true });
  assert.deepEqual(await thisWeek(), today);
  // Other apps keep asking at the address that they were given.
  await as('UpdateToggleWatch', { input: { watch: 'Calendar', enable: true } });
  assert.deepEqual(await thisWeek(), today);

  await show('ALL');
  const startTime = Date.parse('2027-03-10T08:00:00Z');
  await as('createManualActivity', { input: { type: 'PILATES', startTime, duration: 1_800_000 } });
  assert.ok((await thisWeek()).includes('20270310T080000Z | ✓ Pilates | 30 min'));
});

test('the calendar follows a changed plan while the app is closed', async () => {
  const world = await newWorld({
    now: '2027-03-10T09:00:00Z',
    accounts: { zoe: { plan: { weeksAgo: 2 }, connections: { calendar: true } } },
  });
  const address = (await ask(world, 'zoe', 'GetConnecetdAppsInfo')).userProfile.iCalendarUrl;
  const nextLongRun = async () =>
    (await readCalendar(address)).find((line) => line > '20270315' && line.includes('Long Run'))!.slice(0, 8);
  assert.equal(await nextLongRun(), '20270321');
  await ask(world, 'zoe', 'UpdateParameters', { input: { longRun: 'SATURDAY' } });
  await post(`${world.address}/dev/clock`, { advance: 60_000 });
  assert.equal(await nextLongRun(), '20270320');
});

test('what was done stays in the calendar when its plan is started again or ended, and none of it twice', async () => {
  const world = await newWorld({
    now: '2027-03-10T09:00:00Z',
    config: { planSeconds: 0 },
    accounts: { zoe: { plan: { weeksAgo: 1 }, connections: { calendar: true } } },
  });
  const as = (operation: string, variables: object = {}) => ask(world, 'zoe', operation, variables);
  const { getActiveOrderV2, userProfile } = await as('GetConnecetdAppsInfo');
  const past = async () => (await readCalendar(userProfile.iCalendarUrl)).filter((line) => line < '20270308');
  const [recorded] = getActiveOrderV2.plan.weeks[0].days;
  const input = {
    name: 'Untimed',
    type: 'RUN',
    startTime: Date.parse('2027-03-01T07:00:00Z'),
    duration: 0,
    tzOffset: 0,
  };
  await as('createManualActivity', { input: { ...input, workoutId: recorded.id } });
  const ticked = (lines: string[]) => lines.map((line) => line.split(' | ').slice(0, 2).join(' | '));
  const before = await past();
  assert.equal(before.length, 5);

  await as('RestartCurrentPlan');
  await post(`${world.address}/dev/clock`, { advance: 60_000 });
  assert.deepEqual(ticked(await past()).slice(1), ticked(before).slice(1));
  assert.equal((await past())[0], '20270301 | ✓ Untimed | ');
  await as('UpdateCalendarSyncingSettings', { input: { completedActivitySyncMode: 'PLAN_ONLY' } });
  assert.deepEqual(ticked(await past()), ticked(before));

  await as('disableOrder', { input: { orderId: getActiveOrderV2.id, disable: true } });
  assert.deepEqual(ticked(await past()), ticked(before));
});
