import assert from 'node:assert/strict';
import { test } from 'node:test';

import { startTestServer } from '../testing/index.ts';

const { newWorld, ask, post } = await startTestServer();

test('a connected watch holds the runs of the next two weeks until it is disconnected', async () => {
  const world = await newWorld();
  const toggle = (watch: string, enable: boolean) =>
    ask(world, 'soon', 'UpdateToggleWatch', { input: { watch, enable } });
  const stamped = async () => {
    const { getActiveOrderV2 } = await ask(world, 'soon', 'GetConnecetdAppsInfo');
    const days = getActiveOrderV2.plan.weeks.flatMap(({ days }: { days: { corosUpdatedAt?: string }[] }) => days);
    return days.filter(({ corosUpdatedAt }: { corosUpdatedAt?: string }) => corosUpdatedAt).length;
  };
  assert.equal(await stamped(), 0);
  assert.ok((await toggle('Coros', true)).toggleWatch.corosToken.accessToken);
  const held = await stamped();
  assert.ok(held > 0 && held <= 10);
  assert.equal((await toggle('Coros', false)).toggleWatch.corosToken, null);
  assert.equal(await stamped(), 0);
});

test('the calendar is ready a moment after it was switched on, follows its mode, and ends when switched off', async () => {
  const world = await newWorld();
  const info = async () => (await ask(world, 'ana', 'GetConnecetdAppsInfo')).userProfile;
  await ask(world, 'ana', 'UpdateToggleWatch', { input: { watch: 'Calendar', enable: true } });
  assert.equal((await info()).calendarSyncing, null);
  await post(`${world.address}/dev/clock`, { advance: 4000 });
  const { calendarSyncing, iCalendarUrl } = await info();
  assert.equal(calendarSyncing.completedActivitySyncMode, 'ALL');

  const events = async () => {
    const text = await (await fetch(iCalendarUrl)).text();
    assert.ok(text.startsWith('BEGIN:VCALENDAR\r\n') && text.endsWith('END:VCALENDAR\r\n'));
    return { all: text.match(/BEGIN:VEVENT/g)!.length, done: text.match(/SUMMARY:✓/g)?.length ?? 0 };
  };
  const before = await events();
  assert.ok(before.done > 0);
  await ask(world, 'ana', 'UpdateCalendarSyncingSettings', { input: { completedActivitySyncMode: 'NONE' } });
  assert.deepEqual(await events(), { all: before.all - before.done, done: 0 });
  assert.equal((await fetch(iCalendarUrl.replace(/[^/]+\.ics/, 'guess.ics'))).status, 404);

  await ask(world, 'ana', 'UpdateToggleWatch', { input: { watch: 'Calendar', enable: false } });
  assert.equal((await fetch(iCalendarUrl)).status, 404);
});
