import { waitFor } from '@testing-library/react';

import { location as service } from '@/platform/location';
import { simulatedDevice } from '@/platform/simulator';
import { getMetersBetweenCoordinates } from '@/running/recording/geometry';
import { type FormattedLocation, getGeolocationAccuracyStatus } from '@/running/recording/location';
import { checkGeolocationPermissions, getCurrentFix } from '@/running/recording/permissions';
import { setStringToMkkvStorage } from '@/services/store';
import { calls, pass } from '@/testing';

import { stopForegroundService } from '../liveActivity/notification';
import { keepFixesInBackground } from './backgroundFixes';
import { readJournal } from './journal';
import { createTracking, type Tracking } from './tracking';

const { clock, location } = simulatedDevice;
let tracking: Tracking;

async function setUp(usesWatch: boolean) {
  clock.stop();
  const heard = { fixes: [] as FormattedLocation[], log: [] as string[], gps: [] as boolean[] };
  tracking = createTracking({
    useGeolocationV2: () => usesWatch,
    log: (...line) => heard.log.push(line.join('')),
    onLocation: (fix) => heard.fixes.push(fix),
    onGpsEnabled: (isOn) => heard.gps.push(isOn),
  });
  await tracking.setup();
  return heard;
}

afterEach(() => tracking?.release());

const wayOf = (fixes: FormattedLocation[]) =>
  fixes.reduce((sum, fix, i) => sum + getMetersBetweenCoordinates(fixes[i - 1]?.coords, fix.coords), 0);

test.each([false, true])(
  'fixes follow the runner, but not at a stand or in a tunnel (watch: %s)',
  async (usesWatch) => {
    const { fixes } = await setUp(usesWatch);
    await tracking.start('start');
    const legs = [
      { metres: 6000, pace: 300 },
      { seconds: 60, pace: 0 },
      { seconds: 30, pace: 300, tunnel: true },
    ];
    location.play({ legs });
    clock.advance(1_800_000);
    expect(Math.abs(wayOf(fixes) - 6000)).toBeLessThan(60);
    const atArrival = fixes.length;
    clock.advance(89_000);
    // The receiver's drift may make up the last of five metres, once.
    const count = fixes.length;
    expect(count - atArrival).toBeLessThanOrEqual(1);

    await tracking.stop('stop()');
    location.play();
    clock.advance(60_000);
    expect(fixes).toHaveLength(count);
  },
);

test('a jump is dropped, unless the next fix bears it out', async () => {
  const { fixes } = await setUp(false);
  for (const [latitude, accuracy] of [[50], [50.01], [50.0001], [52, 80], [50.1], [50.1001]]) {
    clock.advance(2000);
    location.send({ latitude, longitude: 0, accuracy: accuracy ?? 5 });
  }
  expect(fixes.map(({ coords }) => coords.latitude)).toEqual([50, 50.0001, 52, 50.1001]);
});

test('the service follows the phone’s switch, and a failure to start only reaches the log', async () => {
  const { gps, log } = await setUp(false);
  location.set({ servicesOn: false });
  expect(gps).toEqual([true, false]);
  simulatedDevice.fail('location.start', 'No permission');
  await tracking.start('resume');
  expect(log).toEqual(['ROD: startBackgroundGeolocation() start failure from resumeNo permission']);
});

test.each([false, true])('a refused start is made up for when location comes on (watch: %s)', async (usesWatch) => {
  await setUp(usesWatch);
  location.set({ servicesOn: false });
  simulatedDevice.fail('location.start', 'Location is off');
  await tracking.start('restoreActivity');
  simulatedDevice.fail('location.start', null);
  location.set({ servicesOn: true });
  await waitFor(() => expect(location.isTracking()).toBe(true));
});

test('screens that go while the run waits for its start take the service with them', async () => {
  simulatedDevice.phone.set({ platform: 'android', apiLevel: 35 });
  await setUp(false);
  await tracking.start('startOnMotion');
  setStringToMkkvStorage('RECORD_ACTIVITY_STATUS', 'waiting');
  tracking.release();
  await pass(0);
  expect([location.isTracking(), simulatedDevice.runStatus.get().notification]).toEqual([false, null]);
});

describe('the watch', () => {
  beforeEach(() => simulatedDevice.phone.set({ platform: 'android', apiLevel: 35 }));

  test('starts with its service, also after something else has ended them, and both end together', async () => {
    await setUp(true);
    await tracking.start('setupWorkout');
    await Promise.all([service.stop(), stopForegroundService()]);
    await tracking.start('start');
    const { notification } = simulatedDevice.runStatus.get();
    expect([location.isTracking(), notification]).toEqual([true, { title: 'Run 0:00 : 0 ', text: '' }]);
    await tracking.stop('stop()');
    expect([location.isTracking(), simulatedDevice.runStatus.get().notification]).toEqual([false, null]);
  });

  test('a service that never answers holds up no finish', async () => {
    await setUp(true);
    await tracking.start('start');
    jest.spyOn(service, 'stop').mockReturnValueOnce(new Promise(() => {}));
    const stopped = tracking.stop('stop()');
    await pass(3000);
    await stopped;
  });

  test('stays off when it is stopped while starting', async () => {
    await setUp(true);
    await Promise.all([tracking.start('start'), tracking.stop('discard()')]);
    expect([location.isTracking(), simulatedDevice.runStatus.get().notification]).toEqual([false, null]);
  });

  test('never asks for the permission, since Android’s answer would start it again and again', async () => {
    simulatedDevice.permissions.set({ locationInUse: 'blocked' });
    await setUp(true);
    await tracking.start('onForeground');
    expect(calls('permissions', 'ask')).toEqual([]);
  });

  test('asks twice for a single fix', async () => {
    const { fixes, log } = await setUp(true);
    location.set({ oneShot: 'missing' });
    void tracking.addNewLocation();
    await pass(20_000, 10_000);
    expect(log).toEqual(['ROD: addNewLocation() errorNo location found']);

    void tracking.addNewLocation();
    location.set({ oneShot: 'prompt' });
    await pass(10_000);
    expect([fixes.length, log.length]).toEqual([1, 1]);
  });

  test.each([
    ['active', true],
    ['inactive', false],
  ] as const)('without screens, with the recorder %s, goes on into the journal: %s', async (status, goesOn) => {
    keepFixesInBackground();
    await setUp(true);
    await tracking.start('start');
    setStringToMkkvStorage('RECORD_ACTIVITY_STATUS', status);
    tracking.release();
    location.play();
    await pass(0);
    await pass(40_000, 20_000);
    expect([location.isTracking(), readJournal().length]).toEqual([goesOn, goesOn ? 10 : 0]);
  });
});

test('one fix is null, and no failure, while location is switched off', async () => {
  expect((await getCurrentFix('background'))?.accuracy).toBe(5);
  location.set({ servicesOn: false });
  expect(await getCurrentFix('background')).toBeNull();
});

test.each([
  [{}, true],
  [{ motion: 'denied' }, false],
  [{ motion: 'unavailable' }, true],
  [{ locationInUse: 'limited' }, false],
  [{ locationInUse: 'denied', locationAlways: 'granted' }, true],
] as const)('with %j a recorder may open: %s', async (answers, mayOpen) => {
  simulatedDevice.permissions.set(answers);
  expect(await checkGeolocationPermissions()).toBe(mayOpen);
  expect(calls('permissions', 'ask')).toEqual([]);
});

test('accuracies fall into three classes', () => {
  const classes = [-1, 0, 10, 10.5, 29.9, 30].map(getGeolocationAccuracyStatus);
  expect(classes).toEqual(['LOW', 'HIGH', 'HIGH', 'MEDIUM', 'MEDIUM', 'LOW']);
});
