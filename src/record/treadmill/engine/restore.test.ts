import { storage } from '@/platform/storage';
import {
  getBooleanFromMkkvStorage,
  getObjectFromMkkvStorage,
  getWorkoutIdsFromMmkvStorage,
  MkkvStorage,
  RECORD_ACTIVITY,
  RECORD_SMART_TREADMILL_WORKOUT,
} from '@/services/store';

import { createRig, dayWith, expectToMatch, plannedWith, restAt, runAt, watchCounters } from './testing/rig';

const STEPS = [runAt(12, 200), restAt(6, 30), runAt(14.4, 2000)];

test('a measured run goes on through a kill, and with the machine again once it is connected', async () => {
  const rig = createRig();
  await rig.begin(STEPS, 'used');
  const counted = watchCounters(rig);
  await rig.pass(120);
  rig.machine.setSpeed(10);
  await rig.pass(10);
  await rig.told();

  await rig.relaunch(90);
  await rig.pass(10);
  expect(rig.state).toMatchObject({ activityStatus: 'active', currentStepIndex: 2, device: null });
  expect(getBooleanFromMkkvStorage(RECORD_SMART_TREADMILL_WORKOUT)).toBe(true);
  await rig.connect('used');
  await rig.do.resumeWithDevice();
  await rig.pass(60);
  expect(await rig.told()).toEqual([]);

  const { summary, laps, waypoints } = await rig.finish();
  expectToMatch(summary, counted());
  expect(laps).toHaveLength(3);
  expect(waypoints[0]!.distance).toBeLessThan(5);
});

test.each([
  ['by time', [restAt(5, 1000), restAt(15, 1000)]],
  ['by distance', [runAt(5, 5000), runAt(15, 5000)]],
])('the samples agree with the run when the belt got faster while the app was away, %s', async (_, steps) => {
  const rig = createRig();
  await rig.begin(steps, 'full');
  await rig.pass(20);
  await rig.relaunch(60);
  rig.machine.setSpeed(15);
  await rig.connect();
  await rig.do.resumeWithDevice();
  await rig.pass(60);
  const { summary, waypoints } = await rig.finish();
  expectToMatch(waypoints.at(-1)!, { metres: summary.distance, seconds: summary.movingTime / 1000 });
});

test.each([
  ['faster', 10, 13],
  ['slower', 13, 10],
])('a kill while the belt gets %s counts the time away at the speed that it was getting to', async (_, from, to) => {
  const rig = createRig();
  await rig.begin([restAt(from, 1000), runAt(to, 5000)], 'full');
  const counted = watchCounters(rig);
  await rig.pass(30);
  rig.do.lap();
  await rig.pass(1);
  await rig.relaunch(120);
  await rig.pass(1);
  expectToMatch((await rig.finish()).summary, counted());
});

test('a step that began while the machine was away is sent only when the runner resumes', async () => {
  const rig = createRig();
  await rig.begin(STEPS, 'full');
  await rig.pass(50);
  await rig.told();
  await rig.relaunch(20);
  await rig.pass(1);
  await rig.connect();
  await rig.pass(2);
  expect([rig.state.currentStepIndex, await rig.told()]).toEqual([1, []]);
  await rig.do.resumeWithDevice();
  expect(await rig.told()).toEqual(['6 km/h', '0 %']);
});

test('a rest that begins after the machine is back slows the belt at once', async () => {
  const rig = createRig();
  await rig.begin(STEPS, 'full');
  await rig.pass(55);
  await rig.told();
  await rig.relaunch();
  await rig.connect();
  await rig.pass(15);
  expect([rig.state.currentStepIndex, await rig.told()]).toEqual([1, ['6 km/h']]);
  await rig.do.resumeWithDevice();
  expect(await rig.told()).toEqual(['0 %']);
});

test.each([
  ['active', 70_000, 280],
  ['paused', 10_000, 40],
])('a one-off workout that is %s comes back with its steps', async (status, elapsedMovingTime, metres) => {
  const rig = createRig();
  const day = { ...dayWith([runAt(14.4, 2000)]), isInstant: true };
  await rig.do.initialiseWorkout({ plannedWorkoutMetadata: null, instantWorkoutMetadata: { day } });
  await rig.startUp();
  await rig.pass(10);
  if (status === 'paused') await rig.do.pause();
  await rig.relaunch(59.5);
  await rig.pass(0.5);
  expect(rig.state).toMatchObject({ activityStatus: status, elapsedMovingTime, lapDurationType: 'DISTANCE' });
  expect(rig.state.totalDistance).toBeCloseTo(metres);
});

test('a finished run comes back as it was left, however late', async () => {
  const rig = createRig();
  await rig.begin(STEPS, 'full');
  await rig.pass(100);
  const { laps } = await rig.finish();
  rig.do.updateActivity({ name: 'In the cellar', newLaps: laps.slice(1) });
  const left = JSON.parse(JSON.stringify(rig.state.activity));
  await rig.relaunch(86_400);
  await rig.pass(2);
  expect(rig.state).toMatchObject({ activityStatus: 'finished', usesEstimates: false, elapsedMovingTime: 100_000 });
  expect(rig.state.activity).toEqual(left);
});

test('a run that was forgotten overnight waits as it was when the app died', async () => {
  const rig = createRig();
  await rig.begin([runAt(14.4, 2000)]);
  await rig.pass(10);
  await rig.relaunch(8 * 3600);
  await rig.pass(5);
  expect(rig.state).toMatchObject({ activityStatus: 'paused', elapsedMovingTime: 10_000 });
  expect(rig.state.totalDistance).toBeCloseTo(40);
  await rig.do.resume();
  await rig.pass(10);
  expect((await rig.finish()).summary).toMatchObject({ distance: expect.closeTo(80), movingTime: 20_000 });
});

test('a pulled key is still pulled after a kill', async () => {
  const rig = createRig();
  await rig.begin(STEPS, 'full');
  await rig.pass(10);
  rig.machine.press('safetyKey');
  await rig.relaunch(5);
  await rig.do.resume();
  expect(rig.state).toMatchObject({ activityStatus: 'paused', isSafetyKeyPulled: true });
});

test('a run that is killed in its countdown is dropped', async () => {
  const rig = createRig();
  await rig.do.initialiseWorkout(plannedWith(STEPS));
  await rig.do.prepStart();
  await rig.relaunch();
  expect([rig.state.activity, getObjectFromMkkvStorage(RECORD_ACTIVITY) ?? null]).toEqual([null, null]);
});

test.each([0, 1, 2, 3])('a kill after %s of a lap’s writes neither loses nor doubles it', async (allowed) => {
  const rig = createRig();
  await rig.begin([runAt(14.4, 2000), runAt(14.4, 2000)]);
  await rig.pass(25);
  const write = MkkvStorage.set.bind(MkkvStorage);
  let writes = 0;
  const dying = jest
    .spyOn(MkkvStorage, 'set')
    .mockImplementation((...entry) => void (writes++ < allowed && write(...entry)));
  rig.do.lap();
  dying.mockRestore();
  await rig.relaunch();
  await rig.pass(25);
  expect((await rig.finish()).summary).toMatchObject({ distance: expect.closeTo(200), movingTime: 50_000 });
});

test('another runner never sees the run: it waits among its owner’s backups', async () => {
  const rig = createRig();
  await rig.begin(STEPS, 'full');
  await rig.pass(20);
  const { id } = rig.state.activity!;
  storage.set('USER_ID', 'zoe');
  await rig.pass(1);
  expect([rig.state.activity, rig.machine.belt().phase]).toEqual([null, 'stopped']);
  expect(getWorkoutIdsFromMmkvStorage()).toEqual([]);
  storage.set('USER_ID', 'ana');
  expect(getWorkoutIdsFromMmkvStorage()).toEqual([id]);
});

test('a report writes as much in the third hour as in the first minutes', async () => {
  const rig = createRig();
  await rig.begin(undefined, 'full');
  async function bytesPerMinute() {
    const writes = jest.spyOn(MkkvStorage, 'set');
    await rig.pass(60);
    const bytes = writes.mock.calls.reduce((total, [, value]) => total + String(value).length, 0);
    writes.mockRestore();
    return bytes;
  }
  await rig.pass(60);
  const early = await bytesPerMinute();
  await rig.pass(2 * 3600);
  expect(await bytesPerMinute()).toBeLessThan(early * 1.2);
}, 60_000);
