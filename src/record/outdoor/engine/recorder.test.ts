import { runUploadPass } from '@/activities/unsynced/uploadPass';
import { clock } from '@/platform/clock';
import { motion as accelerometer } from '@/platform/motion';
import { simulatedDevice } from '@/platform/simulator';
import { storage } from '@/platform/storage';
import { initSentry } from '@/services/crashReporting';
import { logger } from '@/services/logger';
import { isRecorderBusy } from '@/services/recordingStatus';
import {
  checkPhoneWorkoutIsBackedUp,
  deleteWorkoutFromMkkvStorage,
  getWorkoutsFromMkkvStorage,
} from '@/services/store';
import { calls, toast } from '@/testing';

import { drain, metres, openWarmUp, rest } from '../../engine/testing/workout';
import { createRig, planned, type Rig } from './testing/rig';

const { location, runStatus, motion, speech, phone } = simulatedDevice;

async function finished(rig: Rig) {
  await rig.begin([metres(400)]);
  await rig.run(30);
  return rig.finish();
}

describe('setting up', () => {
  test.each(['active', 'paused', 'finished'])('is refused while a run is %s', async (status) => {
    const rig = createRig();
    await rig.begin();
    await rig.run(10);
    if (status === 'paused') rig.do.pause(true);
    if (status === 'finished') await rig.do.stop();
    const { id } = rig.state.activity!;

    expect(await rig.do.setupWorkout({ plannedWorkoutMetadata: planned([metres(400)]) })).toBe('refused');
    await rig.do.start();
    expect(rig.state).toMatchObject({ activityStatus: status, activity: { id }, distance: expect.closeTo(36) });
  });

  test('a treadmill run is neither restored, replaced nor discarded, and keeps its location', async () => {
    const rig = createRig();
    rig.kill();
    storage.set('RECORD_ACTIVITY', JSON.stringify({ id: 'indoors', type: 'INDOOR_RUN' }));
    storage.set('RECORD_ACTIVITY_STATUS', 'paused');
    await rig.launch();
    expect(await rig.do.setupWorkout({})).toBe('refused');
    await rig.do.startGeolocationTracking('onForeground');
    await rig.do.stopGeolocationTracking('onBackground');
    await rig.do.discard('back', true);
    expect([rig.state.activity, location.isTracking()]).toEqual([null, true]);
    expect(storage.getString('RECORD_ACTIVITY')).toContain('indoors');
    expect(storage.getString('RECORD_ACTIVITY_STATUS')).toBe('paused');

    // A countdown goes on behind other apps, where Android would refuse to start the service anew.
    storage.set('RECORD_ACTIVITY_STATUS', 'waiting');
    await rig.do.stopGeolocationTracking('onBackground');
    expect(location.isTracking()).toBe(true);
  });

  test('on Android it waits for the choice of the source, unless the runner has left', async () => {
    phone.set({ platform: 'android' });
    const rig = createRig();
    const abandoned = rig.do.setupWorkout({});
    await rig.do.discard('back', true);
    expect(await abandoned).toBe('refused');

    const setup = rig.do.setupWorkout({ plannedWorkoutMetadata: planned([metres(400)]), recordUnit: 'KILOMETERS' });
    await drain();
    expect(rig.state.activity).toBeNull();
    rig.recorder().decideSource(true);
    expect(await setup).toBe('ready');
    await drain();
    expect(rig.state.activity).toMatchObject({ workoutId: 'day-1', gpsVersion: 'v2' });
    expect(location.isTracking()).toBe(true);
    expect(storage.getString('RECORD_ACTIVITY')).toBeUndefined();

    await rig.do.start();
    await rig.run(65);
    expect(runStatus.get().notification).toEqual({ title: 'Run 1:05 • 0.26 km', text: 'Current: 400m' });
  });
});

test('Finish without a run doesn’t take away the one that is set up right after it', async () => {
  const rig = createRig();
  void rig.do.stop();
  expect(await rig.do.setupWorkout({})).toBe('ready');
  await drain();
  await rig.do.start();
  expect(rig.state.activityStatus).toBe('active');
});

test('a free run that was set up the day before is named after its start', async () => {
  const rig = createRig();
  await rig.do.setupWorkout({});
  simulatedDevice.clock.advance(86_400_000);
  await rig.do.start();
  expect(rig.state.activity!.name).toBe('Tuesday Morning Run');
});

test('a cancelled start and a discard leave nothing in the store or on the lock screen', async () => {
  const rig = createRig();
  const left = () => [storage.getString('RECORD_ACTIVITY_STATUS'), runStatus.get().liveActivities.length];
  await rig.do.setupWorkout({});
  await rig.do.configureLiveActivity();
  await rig.do.startOnMotion();
  expect(left()).toEqual(['waiting', 1]);
  rig.do.cancelStartOnMotion();
  await drain();
  expect(left()).toEqual(['inactive', 0]);
  expect([location.isTracking(), motion.isWatched()]).toEqual([true, false]);

  const keys = new Set<string>();
  const stopListening = storage.onChange((key) => keys.add(key));
  await rig.do.configureLiveActivity();
  await rig.do.start();
  await rig.run(100);
  rig.do.pause(true);
  await rig.do.discard('test', true);
  await drain();
  stopListening();
  expect(left()).toEqual(['inactive', 0]);
  expect([...keys].filter((key) => storage.getString(key) ?? storage.getNumber(key))).toEqual([
    'RECORD_ACTIVITY_STATUS',
  ]);
  expect(location.isTracking()).toBe(false);
});

test('a resume that a stop overtakes leaves the run finished', async () => {
  const rig = createRig();
  await rig.begin();
  await rig.run(10);
  rig.do.pause(true);
  await Promise.all([rig.do.resume(true), rig.do.stop(), rig.do.resume(true)]);
  await drain();
  expect([rig.state.activityStatus, location.isTracking()]).toEqual(['finished', false]);
});

test('a run that never had a good fix keeps its time', async () => {
  const rig = createRig();
  await rig.begin();
  await rig.pass(600);
  rig.fixAt(2000, { accuracy: 3000 });
  expect((await rig.finish()).summary).toMatchObject({ movingTime: 600_000, totalTime: 600_000, distance: 0 });
});

const HAD_A_SIGNAL = { tunnel: false, pace: 300 };
const WEAK = 'Warning: GPS signal weak, so your distance stands still.';
const BACK = 'Your location is back.';

test.each<[string, heard: string[], live: (rig: Rig) => Promise<void>]>([
  [
    'fixes that are 45 m off, also when one ends a lap',
    [WEAK, BACK],
    async (rig) => {
      location.set({ accuracy: 45 });
      await rig.pass(200);
      rig.do.lap();
      await rig.pass(200);
      location.set({ accuracy: 5 });
    },
  ],
  [
    'a good signal that ends as the run begins',
    [WEAK, BACK],
    async (rig) => {
      await rig.do.discard('test');
      await rig.do.setupWorkout({ plannedWorkoutMetadata: null, recordUnit: 'KILOMETERS' });
      await rig.pass(5);
      location.set({ tunnel: true });
      await rig.do.start();
      await rig.pass(120);
      location.set({ tunnel: false });
    },
  ],
  [
    'a short tunnel',
    [],
    async (rig) => {
      location.set({ tunnel: true });
      await rig.pass(50);
      location.set({ tunnel: false });
    },
  ],
  [
    'a long talk at the kerb, where the phone once has no answer',
    [],
    async (rig) => {
      location.set({ pace: 0, oneShot: 'missing' });
      await rig.pass(25);
      location.set({ oneShot: 'prompt' });
      await rig.pass(300);
    },
  ],
  [
    'a pause indoors',
    [],
    async (rig) => {
      rig.do.pause(true);
      location.set({ tunnel: true });
      await rig.pass(300);
      await rig.do.resume(true);
      await rig.pass(20);
      location.set({ tunnel: false });
    },
  ],
  [
    'a launch after a while without the app',
    [],
    async (rig) => {
      rig.kill();
      location.set({ tunnel: true });
      await rig.pass(300);
      await rig.launch();
      await rig.pass(20);
      location.set({ tunnel: false });
    },
  ],
])('a minute of running without a usable fix is told once, and its end: %s', async (_, heard, live) => {
  const rig = createRig();
  rig.recorder().decideSource(false);
  location.set(HAD_A_SIGNAL);
  await rig.begin();
  await rig.pass(100);
  await live(rig);
  await rig.pass(20);
  expect(speech.spoken().filter((text) => text === WEAK || text === BACK)).toEqual(heard);
  expect(rig.state.locationLoss).toBeNull();
});

test('a long log keeps its beginning and its end', async () => {
  const rig = createRig();
  await rig.begin();
  rig.fixAt(0);
  for (let line = 0; line < 5000; line++) rig.do.rodLog('Line', { line });
  const { logs } = await rig.finish();
  expect(logs).toHaveLength(2200);
  expect(logs[0]).toBe('2026-03-02T12:30:00.000Z - ROD: discard() end');
  expect(logs.at(-3)).toContain('Line - {"line":4999}');
});

describe('by motion', () => {
  async function onTheTrack(profile: Parameters<typeof createRig>[0], steps?: Parameters<Rig['begin']>[0]) {
    const rig = createRig(profile);
    rig.recorder().decideSource(false);
    location.set({ tunnel: false, pace: 300 });
    await rig.begin(steps);
    await rig.pass(20);
    return rig;
  }

  test.each(['ios', 'android'] as const)(
    'a run pauses at a red light and goes on after it, on %s',
    async (platform) => {
      phone.set({ platform });
      const rig = await onTheTrack({ autoPause: true });
      location.stand();
      await rig.pass(8);
      expect(rig.state).toMatchObject({ activityStatus: 'paused', isAutoPaused: true });
      await rig.pass(30);
      location.set({ pace: 300 });
      await rig.pass(3);
      expect(rig.state).toMatchObject({ activityStatus: 'active', isAutoPaused: false });
      expect(speech.spoken().slice(-2)).toEqual(['Pausing', 'Resuming']);
    },
  );

  test('a steep climb with a phone that lies still is no pause, and a rest on it is', async () => {
    const rig = createRig({ autoPause: true });
    location.set({ pace: 0 });
    await rig.begin();
    for (let metres = 0; metres < 200; metres += 5) {
      rig.fixAt(metres, { speed: metres % 2 ? 0.4 : 0.7 });
      await rig.pass(9);
    }
    expect(speech.spoken()).not.toContain('Pausing');
    await rig.pass(7);
    expect(rig.state).toMatchObject({ activityStatus: 'paused', isAutoPaused: true });
  });

  test('a pause by hand lasts through the drive home, and through a kill', async () => {
    const rig = await onTheTrack({ autoPause: true });
    rig.do.pause(true);
    await rig.pass(20);
    await rig.relaunch();
    await rig.pass(20);
    expect(rig.state.activityStatus).toBe('paused');
  });

  test('standing in a rest pauses nothing', async () => {
    const rig = await onTheTrack({ autoPause: true }, [rest(120)]);
    location.stand();
    await rig.pass(30);
    expect(rig.state.activityStatus).toBe('active');
  });

  test('standing at the foot of a hill doesn’t stop the countdown', async () => {
    const jogDown = { ...openWarmUp(), intensity: 'RECOVERY' as const };
    const rig = await onTheTrack({ autoPause: true }, [jogDown, metres(200)]);
    rig.do.lap();
    await rig.pass(1);
    location.stand();
    await rig.pass(11);
    expect(rig.state).toMatchObject({ activityStatus: 'active', currentStepIndex: 2 });
  });

  test.each([1, 4])('whoever stood in the rest runs the whole next repeat, also %d s late', async (late) => {
    const rig = await onTheTrack({ autoPause: true }, [rest(60), metres(400), rest(60)]);
    location.stand();
    await rig.pass(40 + late);
    location.set({ pace: 300 });
    await rig.pass(125);
    expect(speech.spoken().filter((text) => /Pausing|Start running!/.test(text))).toEqual([
      'Rest complete. Start running!',
    ]);
    expect(Math.abs(rig.state.laps[1]!.movingTime / 1000 - 120 - late)).toBeLessThan(2);
  });

  test('stopping as a repeat ends leaves the run to go on into its rest', async () => {
    const rig = await onTheTrack({ autoPause: true }, [{ ...rest(30), intensity: 'ACTIVE' }, rest(60)]);
    await rig.pass(7);
    location.set({ pace: 0, oneShot: 'late' });
    await rig.pass(20);
    expect(rig.state).toMatchObject({ activityStatus: 'active', currentStepIndex: 1 });
  });

  test('a run that paused itself resumes itself after a launch that finds no settings', async () => {
    const rig = await onTheTrack({ autoPause: true });
    location.stand();
    await rig.pass(10);
    await rig.relaunch();
    rig.recorder().setProfile(undefined);
    location.set({ pace: 300 });
    await rig.pass(6);
    expect(rig.state.activityStatus).toBe('active');
  });

  test('a run is stored before its sensor is switched on, which may fail', async () => {
    jest.spyOn(accelerometer, 'watch').mockImplementation(() => {
      throw new Error('Broken');
    });
    await expect(createRig({ autoPause: true }).begin()).rejects.toThrow('Broken');
    expect(storage.getString('RECORD_ACTIVITY_STATUS')).toBe('active');
  });

  test('the sensor runs only while the setting asks for it', async () => {
    const rig = await onTheTrack({ autoPause: false });
    expect(motion.isWatched()).toBe(false);
    rig.recorder().setProfile({ autoPause: true });
    expect(motion.isWatched()).toBe(true);
  });

  test('a run starts when the phone is shaken and moves, not when it is only shaken', async () => {
    const rig = createRig({ startOnMotion: true });
    await rig.do.setupWorkout({});
    await rig.do.startOnMotion();
    location.set({ pace: 300 });
    await rig.pass(20);
    expect(rig.state.activityStatus).toBe('waiting');
    location.set({ tunnel: false });
    await rig.pass(2);
    expect(rig.state.activityStatus).toBe('active');
  });

  test.each([
    ['fast', -300_000],
    ['slow', 300_000],
  ])('a run starts and pauses by itself with a phone clock that is five minutes %s', async (_name, ahead) => {
    const rig = createRig({ startOnMotion: true, autoPause: true });
    await rig.do.setupWorkout({});
    await rig.do.startOnMotion();
    location.set({ pace: 300 });
    for (let second = 0; second < 20; second++) {
      await rig.pass(1);
      rig.fixAt(rig.way + 3, { speed: 3, time: clock.now() + ahead });
    }
    expect(rig.state.activityStatus).toBe('active');
    location.stand();
    await rig.pass(12);
    expect(rig.state.activityStatus).toBe('paused');
  });
});

describe('saving', () => {
  beforeAll(initSentry);
  const attachments = () => calls('crashReports', 'error').flatMap(([, attachment]) => attachment ?? []);

  test('uploads the run once, under its default name when it has none, and keeps nothing', async () => {
    const rig = createRig();
    const { id } = await finished(rig);
    rig.do.updateActivity({ name: '', privateNote: 'Windy' });
    await Promise.all([rig.do.save(true, 'ana'), rig.do.save(true, 'ana')]);

    expect(rig.sent).toMatchObject([
      { workoutId: 'day-1', syncStrava: true, workout: { id, name: 'Monday Morning Run', privateNote: 'Windy' } },
    ]);
    expect(rig.sent[0]!.workout.waypoints).toHaveLength(30);
    expect(rig.pending).toEqual([null, 'started', 'success']);
    expect([rig.state.activity, getWorkoutsFromMkkvStorage()]).toEqual([null, []]);
  });

  test.each([
    [500, 1, 0],
    [504, 1, 1],
    [413, 2, 1],
  ])('after status %i the run stays backed up', async (status, requests, reports) => {
    const rig = createRig();
    const { id } = await finished(rig);
    rig.answer = () => status;
    await rig.do.save(false, 'ana');
    logger.error('Something else');

    expect([rig.pending.at(-1), toast(), rig.state.activityStatus]).toEqual(['failure', 'Upload failed', 'inactive']);
    expect(checkPhoneWorkoutIsBackedUp(id)).toBe(true);
    expect(rig.sent).toHaveLength(requests);
    expect(attachments()).toMatchObject(Array(reports).fill({ filename: `ana_${id}.json` }));
  });

  test('a run that is too large goes through without its log', async () => {
    const rig = createRig();
    await finished(rig);
    rig.answer = ({ workout }) => (workout.logs.length ? 413 : 200);
    await rig.do.save(false, 'ana');
    expect([rig.pending.at(-1), getWorkoutsFromMkkvStorage()]).toEqual(['success', []]);
  });

  test('a sign-out during the upload keeps the choice of Strava with the run', async () => {
    const rig = createRig();
    await finished(rig);
    rig.answer = () => (storage.delete('USER_ID'), 500);
    await rig.do.save(true, 'ana');
    storage.set('USER_ID', 'ana');
    expect(getWorkoutsFromMkkvStorage()).toMatchObject([{ syncStrava: true, summary: { movingTime: 30_000 } }]);
  });

  test('without a user id nothing is sent', async () => {
    const rig = createRig();
    const { id } = await finished(rig);
    await rig.do.save(false, undefined);
    expect([rig.pending, rig.sent, checkPhoneWorkoutIsBackedUp(id)]).toEqual([[null, 'failure'], [], true]);
  });

  test('an upload without an answer is given up, and doesn’t end the run that was begun meanwhile', async () => {
    const rig = createRig();
    const { id } = await finished(rig);
    rig.answer = () => new Promise(() => {});
    const saved = rig.do.save(false, 'ana');
    await rig.do.discard('test');
    await rig.begin();
    await rig.run(59);
    expect(rig.pending).not.toContain('failure');
    await rig.run(3);
    await saved;
    expect([rig.pending.at(-1), checkPhoneWorkoutIsBackedUp(id)]).toEqual(['failure', true]);
    expect(rig.state.activityStatus).toBe('active');
  });

  /** Saves a run on a weak signal, and gives the answer to its upload into the test's hands. */
  async function saveSlowly(rig: Rig) {
    const { id } = await finished(rig);
    let answer = (_status: number) => {};
    rig.answer = () => new Promise((resolve) => (answer = resolve));
    const saved = rig.do.save(false, 'ana');
    await rig.pass(9);
    expect(rig.state.activityStatus).toBe('finished');
    await rig.pass(1);
    await saved;
    expect([isRecorderBusy(), rig.pending.at(-1), checkPhoneWorkoutIsBackedUp(id)]).toEqual([false, 'started', true]);
    return { id, answer };
  }

  test.each([
    [200, 'success', false],
    [500, 'failure', true],
  ])('a slow upload goes on without the recorder, and a pass joins it: %i', async (status, pending, isKept) => {
    const rig = createRig();
    const { id, answer } = await saveSlowly(rig);
    const pass = runUploadPass({
      track() {},
      getAuthToken: async () => 'token',
      getUserId: async () => 'ana',
      completeWorkout: async () => {},
    });
    await rig.pass(1);
    answer(status);
    await pass.catch(() => {});
    expect(rig.sent).toHaveLength(1);
    expect([rig.pending.at(-1), checkPhoneWorkoutIsBackedUp(id)]).toEqual([pending, isKept]);
  });

  test.each([
    ['deleted the run', deleteWorkoutFromMkkvStorage, 500, null],
    ['signed out', () => storage.set('USER_ID', 'eve'), 200, 'started'],
  ])('a slow upload whose runner has %s leaves nothing behind', async (_, leave, status, pending) => {
    const rig = createRig();
    const { id, answer } = await saveSlowly(rig);
    leave(id);
    answer(status);
    await rig.pass(1);
    expect([rig.pending.at(-1), checkPhoneWorkoutIsBackedUp(id)]).toEqual([pending, false]);
  });

  test('a run that can be neither backed up nor uploaded stays, to be saved again', async () => {
    const rig = createRig();
    await finished(rig);
    const { set } = storage;
    jest.spyOn(storage, 'set').mockImplementation((key, value) => {
      if (key === 'RECORD_WORKOUTS') throw new Error('No space left');
      set(key, value);
    });
    rig.answer = () => 500;
    await rig.do.save(false, 'ana');
    expect([rig.state.activityStatus, attachments().length]).toEqual(['finished', 1]);

    rig.answer = () => 200;
    await rig.do.save(false, 'ana');
    expect([rig.state.activityStatus, rig.pending.at(-1)]).toEqual(['inactive', 'success']);
  });
});
