import { act } from '@testing-library/react';

import { useAppleWatchSelector } from '@/connections/AppleWatchProvider';
import { clock } from '@/platform/clock';
import { healthStore as platform, type ListedHealthWorkout } from '@/platform/healthStore';
import { simulatedDevice } from '@/platform/simulator';
import { AuthRef } from '@/services/authRef';
import {
  APPLE_HEALTH_ANCHOR,
  APPLE_HEALTH_FOUND,
  getStringFromMkkvStorage,
  getWorkoutIdsFromMmkvStorage,
  setObjectToMkkvStorage,
  setStringToMkkvStorage,
} from '@/services/store';
import { pass, renderHookInApp, settle } from '@/testing';

import { ask } from '../../../e2e/support/world.ts';
import { COMMON_PASSWORD } from '../../../server/sample/people.ts';
import { processSamples } from './importRuns';

const HOUR = 3_600_000;
const { healthStore } = simulatedDevice;
const uploads: { id: string; activityType: string; distance: unknown[]; route: unknown[] }[] = [];
let uploadStatus = 200;

beforeEach(() => {
  uploads.length = 0;
  uploadStatus = 200;
  const send = globalThis.fetch;
  globalThis.fetch = async (address, options) => {
    if (!String(address).endsWith('/appleHealthWorkoutUpload')) return send(address, options);
    uploads.push(JSON.parse(String(options!.body)));
    return new Response('{}', { status: uploadStatus });
  };
});

async function start({ isOn = true } = {}) {
  const connections = { appleFitness: isOn };
  const { result, world } = await renderHookInApp(() => useAppleWatchSelector((value) => value.syncFromAppleFitness), {
    as: 'ana',
    world: { accounts: { ana: { connections } } },
  });
  const sync = async () => {
    const answer = await act(() => result.current());
    await settle();
    return answer;
  };
  const switchOffElsewhere = () =>
    ask(world!, 'ana', 'mutation { toggleWatch(input: { watch: AppleFitness, enable: false }) { id } }');
  return Object.assign(sync, { switchOffElsewhere });
}

const ids = () => uploads.map(({ id }) => id);

test('the first import takes yesterday’s runs, later ones all that is new, in however many batches', async () => {
  // Nor can the app's start have searched it before.
  healthStore.set({ batch: 2, isLocked: true });
  const sync = await start();
  const now = clock.now();
  healthStore.addRun({ id: 'old', end: now - 30 * HOUR });
  healthStore.addRun({ id: 'new', end: now - HOUR, isIndoor: true });
  healthStore.set({ isLocked: false });
  expect(await sync()).toBe(true);
  expect(uploads).toMatchObject([{ id: 'new', activityType: 'INDOOR_RUN', route: [] }]);

  setStringToMkkvStorage(APPLE_HEALTH_ANCHOR, '2');
  healthStore.set({ isLocked: true });
  ['a', 'b', 'c', 'd', 'e'].forEach((id, i) => healthStore.addRun({ id, end: now - (10 - i) * HOUR }));
  healthStore.set({ isLocked: false });
  await sync();
  expect(ids()).toEqual(['new', 'a', 'b', 'c', 'd', 'e']);
  // Half an hour in half minutes, without the phone's own count.
  expect(uploads.at(-1)!.distance).toHaveLength(60);
});

test('a run outlives a locked phone and a refused upload, and is sent once', async () => {
  const sync = await start();
  await sync();
  healthStore.addRun({ id: 'locked' });
  await settle();
  uploads.length = 0;

  // The list could be read in time, and the run itself no longer.
  setStringToMkkvStorage(APPLE_HEALTH_ANCHOR, '0');
  jest.spyOn(platform, 'readWorkout').mockRejectedValueOnce(new Error('Protected health data is inaccessible'));
  await sync();
  expect([ids(), getStringFromMkkvStorage(APPLE_HEALTH_ANCHOR)]).toEqual([[], '1']);

  act(() => simulatedDevice.system.set({ appState: 'background' }));
  act(() => simulatedDevice.system.set({ appState: 'active' }));
  await settle();
  expect(ids()).toEqual(['locked']);
  await sync();
  expect(ids()).toEqual(['locked']);
});

test('a route that comes into the store after its run is sent along', async () => {
  const sync = await start();
  await sync();
  let hasRoute = false;
  const { readWorkout } = platform;
  jest.spyOn(platform, 'readWorkout').mockImplementationOnce(async (id) => {
    const workout = await readWorkout(id);
    return workout && { ...workout, routes: async () => (hasRoute ? workout.routes() : []) };
  });
  healthStore.addRun({ id: 'late' });
  await settle();
  expect(ids()).toEqual([]);
  hasRoute = true;
  await pass(10_000);
  await settle();
  expect(uploads).toMatchObject([{ id: 'late', route: { length: 60 } }]);
});

test('a run that the store told nothing of is found when the runner comes back', async () => {
  await start();
  const end = clock.now();
  healthStore.set({
    runs: [{ id: 'untold', start: end - HOUR, end, km: 8, isIndoor: false, source: 'com.apple.health.WATCH' }],
  });
  await settle();
  expect(ids()).toEqual([]);
  act(() => simulatedDevice.system.set({ appState: 'background' }));
  act(() => simulatedDevice.system.set({ appState: 'active' }));
  await settle();
  expect(ids()).toEqual(['untold']);
});

test.each([403, 413, 500])('a run that the server refuses with %i is backed up', async (status) => {
  const sync = await start();
  await sync();
  uploadStatus = status;
  healthStore.addRun({ id: 'refused' });
  await settle();
  expect([ids(), getWorkoutIdsFromMmkvStorage()]).toEqual([['refused'], ['refused']]);
  await sync();
  expect(ids()).toEqual(['refused']);
});

test('switched off, nothing is looked at', async () => {
  const sync = await start({ isOn: false });
  healthStore.addRun();
  expect(await sync()).toBe(true);
  expect([ids(), getStringFromMkkvStorage(APPLE_HEALTH_ANCHOR)]).toEqual([[], undefined]);
});

test('switched off on another phone, nothing is sent', async () => {
  const sync = await start();
  await sync();
  await sync.switchOffElsewhere();
  healthStore.addRun({ id: 'after' });
  await settle();
  expect(ids()).toEqual([]);
});

test('without a signal, a run is kept on the phone by the runner’s last known choice', async () => {
  const sync = await start();
  await sync();
  act(() => simulatedDevice.network.set({ state: 'offline' }));
  healthStore.addRun({ id: 'far out' });
  await settle();
  expect(getWorkoutIdsFromMmkvStorage()).toEqual(['far out']);
});

test('a guest on the phone gets the runs that begin while they are signed in, and its owner the others', async () => {
  const connections = { appleFitness: true };
  const accounts = { ana: { connections }, miles: { connections } };
  const { world } = await renderHookInApp(() => {}, { as: 'ana', world: { accounts } });
  const sent = async () => {
    await settle();
    return ids().toSorted();
  };
  const takeOver = async (name: string) => {
    await act(() => AuthRef.current!.signOut());
    healthStore.addRun({ id: `before ${name}`, start: clock.now(), end: clock.now() + HOUR });
    await pass(1000);
    const username = world!.accounts[name]!.email;
    await act(() => AuthRef.current!.signIn({ username, password: COMMON_PASSWORD }));
    // A watch may take a while to hand its runs over.
    healthStore.addRun({ id: `late for ${name}`, daysAgo: 2 });
    healthStore.addRun({ id: `with ${name}`, start: clock.now(), end: clock.now() + HOUR });
    const runs = await sent();
    uploads.length = 0;
    return runs;
  };
  healthStore.addRun({ id: 'first' });
  expect(await sent()).toEqual(['first']);
  uploads.length = 0;

  expect(await takeOver('miles')).toEqual(['with miles']);
  const missed = ['before miles', 'late for miles'];
  expect(await takeOver('ana')).toEqual(['before ana', ...missed, 'late for ana', 'with ana'].toSorted());
  expect(await takeOver('miles')).toEqual(['with miles']);
  // Nobody else was there meanwhile.
  expect(await takeOver('miles')).toEqual(['before miles', 'with miles']);
});

test('another runner’s runs wait for them', async () => {
  const sync = await start();
  setObjectToMkkvStorage(APPLE_HEALTH_FOUND, [{ id: 'theirs', start: clock.now(), end: clock.now(), owner: 'other' }]);
  healthStore.addRun({ id: 'theirs' });
  setStringToMkkvStorage(APPLE_HEALTH_ANCHOR, '1');
  await settle();
  uploads.length = 0;
  await sync();
  expect(ids()).toEqual([]);
});

test('only recent runs of Apple’s own apps are taken', () => {
  const now = clock.now();
  const run = (id: string, fields: Partial<ListedHealthWorkout> = {}): ListedHealthWorkout => ({
    id,
    start: now - HOUR,
    end: now,
    isRun: true,
    source: 'com.apple.health.ABC',
    ...fields,
  });
  const list = [
    run('kept'),
    run('kept'),
    run('ride', { isRun: false }),
    run('other app', { source: 'com.example.runs' }),
    run('old', { start: now - 7 * 24 * HOUR }),
  ];
  expect(processSamples(list).map(({ id }) => id)).toEqual(['kept']);
});
