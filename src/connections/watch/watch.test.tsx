import '@/platform/watch';

import { act } from '@testing-library/react';

import { useAppClient } from '@/api';
import { useAppleWatchSelector } from '@/connections/AppleWatchProvider';
import { simulatedDevice } from '@/platform/simulator';
import type { WatchMessage } from '@/platform/watch';
import { AuthRef } from '@/services/authRef';
import { addLogSink } from '@/services/logger';
import { calls, renderHookInApp, settle } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import type { WorldWishes } from '../../../server/dev/newWorld.ts';
import { recursiveMapLoopStepsV2, watchWorkouts } from './watchWorkouts';

const { watch } = simulatedDevice;
const held = () => watch.get().context;
const contents = () => JSON.parse(held()!.key!);

async function start(world: WorldWishes = { accounts: { ana: { connections: { appleWatch: true } } } }) {
  const useBoth = () => ({ client: useAppClient(), sync: useAppleWatchSelector((value) => value.syncWorkoutsToWatch) });
  const app = await renderHookInApp(useBoth, { as: 'ana', world });
  await act(async () => watch.set({ isPaired: true, isAppInstalled: true }));
  await settle();
  return app;
}

test('the watch holds the open runs of the week, without paces for a belt, and lets go of them at the sign-out', async () => {
  await start();
  const { token, uom, workouts, phrases } = contents();
  expect([typeof token, uom, phrases.length]).toEqual(['string', 'KILOMETERS', 9]);
  expect(workouts.length).toBeGreaterThan(0);
  const { id, weekTitle, subtitle, metadata } = workouts[0];
  expect([weekTitle, subtitle]).toEqual([
    expect.stringMatching(/^W\d+ - \w+day$/),
    expect.stringMatching(/^[\w ]+ • [\d.]+km$/),
  ]);
  expect(metadata.day).toMatchObject({ id, __typename: 'Day', outdoor: { stepsV2: expect.any(Array) } });
  expect(JSON.stringify(metadata.day.treadmill)).not.toContain('mwPace');

  await act(() => AuthRef.current!.signOut());
  await settle();
  expect(held()).toEqual({});
});

test('runs that were missed in earlier weeks don’t stand before the next ones', async () => {
  const zoe = { plan: { weeksAgo: 2 }, activeWeek: 1, connections: { appleWatch: true } } as const;
  await start({ accounts: { ana: zoe } });
  expect(contents().workouts[0].weekTitle).toMatch(/^W3 /);
});

test('a watch that is switched off is emptied', async () => {
  await start({});
  expect(held()).toEqual({});
});

test('switched off on another phone, the watch is emptied when the runner returns', async () => {
  const { result, world } = await start();
  expect(held()).toHaveProperty('key');
  await ask(world!, 'ana', 'mutation { toggleWatch(input: { watch: Apple, enable: false }) { id } }');
  await act(() => result.current.sync());
  await settle();
  expect(held()).toEqual({});
});

test('a plan too long for the link sends its nearest runs', async () => {
  const locks = Object.fromEntries(Array.from({ length: 25 }, (_, i) => [i + 2, 'NOT_ACTIVE_WEEK' as const]));
  const plan = { weeks: 26, km: 42 };
  await start({ accounts: { ana: { plan, locks, connections: { appleWatch: true } } } });
  const { workouts } = contents();
  expect(workouts.length).toBeGreaterThan(20);
  expect(workouts[0].weekTitle).toMatch(/^W1 /);
  expect(calls('crashReports', 'error')).toEqual([]);
});

test.each([
  [{ action: 'checkHeadsetIsConnected' }, true, { success: true }],
  [{ action: 'checkHeadsetIsConnected' }, false, { success: false }],
  [{ action: 'playAudioCue', message: 'Halfway' }, true, { success: true, hasHeadphone: true }],
  [{ action: 'playAudioCue', message: 'Halfway' }, false, { success: false, hasHeadphone: false }],
  [{ action: 'playAudioCue' }, true, { success: false, hasHeadphone: true }],
  [{ action: 'dance' }, true, { success: false, hasHeadphone: true }],
])('%j with headphones %s is answered', async (message: WatchMessage, hasHeadphones, answer) => {
  await start({});
  watch.set({ hasHeadphones });
  expect(await watch.say(message)).toEqual(answer);
  await settle();
  expect(simulatedDevice.speech.spoken()).toEqual(message.message && hasHeadphones ? ['Halfway'] : []);
});

test('trouble is reported without the context', async () => {
  const lines: string[] = [];
  const stop = addLogSink(({ text }) => lines.push(text));
  await start({});
  act(() => watch.fail('context'));
  await settle();
  stop();
  expect(calls('analytics', 'track').map(([name]) => name)).toContain('Error updating application context');
  expect(lines).toContain('Error updating application context');
});

test.each([
  ['no watch', { isPaired: false, isAppInstalled: false }],
  ['a watch without our app', { isPaired: true, isAppInstalled: false }],
])('a sign-out beside %s is no trouble', async (_, link) => {
  await start({});
  await act(async () => watch.set(link));
  await act(() => AuthRef.current!.signOut());
  await settle();
  expect(calls('analytics', 'track').map(([name]) => name)).not.toContain('Error updating application context');
});

test('a repeat keeps its paces, and its steps lose theirs', () => {
  const step = { paces: { mwPace: 300 }, targetType: 'PACE' };
  const bare = { paces: null, targetType: null };
  expect(
    recursiveMapLoopStepsV2([
      { ...step, steps: null },
      { ...step, steps: [step] },
    ] as never),
  ).toEqual([
    { ...bare, steps: null },
    { ...step, steps: [bare] },
  ]);
});

test('a run without a distance and a description has no gaps on the watch', () => {
  const day = { id: 'day', runTitle: 'Run', runType: 'WALK_RUN', day: 'MONDAY', outdoor: { stepsV2: [{}] } };
  const week = { weekIndex: 3, lockedV3: { lockedType: 'NOT_LOCKED' }, days: [day] };
  const [workout] = watchWorkouts(
    { plan: { weeks: [week] } } as never,
    { shortPlanName: 'Couch to 5K', planLength: 8 } as never,
  );
  expect([workout!.subtitle, workout!.metaDescription]).toEqual(['Walk-Run', 'Couch to 5K (Week 3/8)']);
});
