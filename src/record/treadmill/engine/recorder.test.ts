import { bluetooth, type Bytes } from '@/platform/bluetooth';
import { simulatedDevice } from '@/platform/simulator';
import { storage } from '@/platform/storage';
import { getObjectFromMkkvStorage, RECORD_ACTIVITY } from '@/services/store';

import { characteristics } from '../../ble/protocol';
import { START, sum } from '../../engine/testing/workout';
import { CUSTOMER_WORKOUT } from '../testWorkout';
import { getTreadmillIncline } from './inclines';
import { createRig, expectToMatch, plannedWith, restAt, type Rig, runAt, settle, watchCounters } from './testing/rig';

const rounded = (values: number[], to = 1) => values.map((value) => Math.round(value / to) * to);
const lapDistances = (rig: Rig) => rig.state.laps.map(({ distance }) => distance);

describe('the saved run matches the machine’s counters', () => {
  test.each([
    ['full', 'whole'],
    ['full', 'split'],
    ['full', 'cut'],
    ['used', 'whole'],
    ['guarded', 'whole'],
  ] as const)('the test workout on the %s machine with %s records', async (name, records) => {
    const rig = createRig();
    rig.machine.set({ records });
    simulatedDevice.location.set({ pace: 300 });
    await rig.do.initialiseWorkout({ plannedWorkoutMetadata: CUSTOMER_WORKOUT, instantWorkoutMetadata: null });
    await rig.connect(name);
    await rig.startUp();
    const counted = watchCounters(rig);
    await rig.pass(720);

    const truth = counted();
    const { summary, laps, waypoints, workoutId } = await rig.finish();
    expectToMatch(summary, truth);
    expect([workoutId, laps.length]).toEqual(['', 13]);
    // To about a kilometre: a treadmill may stand at home.
    expect(summary.startCoordinate).toEqual({ latitude: 51.51, longitude: -0.14 });
    expect(sum(laps, (lap) => lap.distance)).toBeCloseTo(summary.distance);
    expect(
      rounded(
        [0, 1, 3, 4, 11].map((index) => laps[index]!.distance),
        10,
      ),
    ).toEqual([200, 200, 100, 100, 200]);
    expect(Math.abs(waypoints.at(-1)!.distance - truth.metres)).toBeLessThan(5);
    expect(waypoints.every((point, index) => point.distance >= (waypoints[index - 1]?.distance ?? 0))).toBe(true);
    expect(waypoints.some((point) => 'heartRate' in point && point.heartRate)).toBe(false);
    expect([rig.machine.belt().phase, rig.state.usesEstimates]).toEqual(['stopped', false]);
  });

  test('a machine that is only read ends the steps at the runner’s own speed, and is told nothing', async () => {
    const rig = createRig();
    await rig.do.initialiseWorkout(plannedWith([runAt(10, 200), restAt(5, 30)]));
    await rig.connect('readOnly');
    rig.machine.press('start');
    rig.machine.setSpeed(14);
    await rig.startUp();
    const counted = watchCounters(rig);
    await rig.pass(100);
    expectToMatch((await rig.finish()).summary, counted());
    expect(rounded(lapDistances(rig), 20)).toEqual([200, 120]);
    expect(await rig.told()).toEqual([]);
  });

  test('what the belt does in pauses is left out, however many there are', async () => {
    const rig = createRig();
    await rig.begin([runAt(12, 5000)], 'used');
    const truth = { metres: 0, seconds: 0 };
    for (let stretch = 0; stretch < 6; stretch++) {
      const counted = watchCounters(rig);
      await rig.pass(60.3);
      truth.metres += counted().metres;
      truth.seconds += counted().seconds;
      await rig.do.pause();
      await rig.pass(40);
      if (stretch < 5) await rig.do.resume();
    }
    expectToMatch((await rig.finish()).summary, truth);
  });

  test('counters that restart take nothing away', async () => {
    const rig = createRig();
    await rig.begin([runAt(12, 5000)], 'full');
    const counted = watchCounters(rig);
    await rig.pass(120);
    const first = counted();
    rig.machine.restartCounters();
    await rig.pass(60);
    const { metres, seconds } = rig.machine.belt();
    expectToMatch((await rig.finish()).summary, { metres: first.metres + metres, seconds: first.seconds + seconds });
  });

  test('the phone’s clock set back leaves the samples in order', async () => {
    const rig = createRig();
    await rig.begin([runAt(12, 5000)], 'full');
    await rig.pass(30);
    simulatedDevice.clock.set(START);
    await rig.pass(60);
    const { waypoints } = await rig.finish();
    const times = waypoints.map(({ timestamp }) => timestamp);
    expect(times).toEqual([...times].sort((a, b) => a - b));
  });

  test.each([false, true])(
    'a lost link (closed cleanly: %s) pauses, and the run goes on with the machine',
    async (cleanly) => {
      const rig = createRig();
      await rig.begin([runAt(12, 5000)], 'full');
      const before = watchCounters(rig);
      await rig.pass(60);
      const first = before();
      rig.machine.loseLink({ cleanly });
      expect(rig.state).toMatchObject({ activityStatus: 'paused', isDeviceLost: true, device: null });

      await rig.pass(30);
      await rig.connect();
      await rig.do.resumeWithDevice();
      expect(rig.state).toMatchObject({ activityStatus: 'active', isDeviceLost: false });
      expect(rig.ble.read().error).toBeNull();
      const after = watchCounters(rig);
      await rig.pass(60);
      const { metres, seconds } = after();
      expectToMatch((await rig.finish()).summary, { metres: first.metres + metres, seconds: first.seconds + seconds });
    },
  );

  test('going on without the machine counts the lap once, at the speed that the belt had', async () => {
    const rig = createRig();
    await rig.begin([runAt(10, 5000)], 'full');
    const counted = watchCounters(rig);
    await rig.pass(10);
    rig.machine.setSpeed(14);
    await rig.pass(110);
    rig.machine.loseLink();
    rig.do.acknowledgeLoss();
    await rig.do.resume();
    await rig.pass(60);
    expectToMatch((await rig.finish()).summary, counted());
    expect(rig.state.usesEstimates).toBe(true);
  });

  test('a machine that counts no distance is given up after 30 s, and its lap is estimated whole', async () => {
    const rig = createRig();
    rig.machine.set({ countsDistance: false });
    await rig.begin([runAt(12, 5000)], 'full');
    await rig.pass(30);
    expect(rig.state.treadmillNotCompatible).toBe(false);
    await rig.pass(30);
    expect(rig.state).toMatchObject({ treadmillNotCompatible: true, usesEstimates: true });
    const { summary, waypoints } = await rig.finish();
    expect([Math.round(summary.distance), waypoints]).toEqual([200, []]);
  });
});

describe('one damaged report', () => {
  /** Where a figure lies in the simulated machine's records. */
  const AT = { speed: 2, distance: 6, incline: 9, climb: 13, time: 23 };
  const STEPS = [runAt(8, 400), runAt(12.1, 400), restAt(5, 60)];

  async function begin() {
    const { monitor } = bluetooth;
    let damage: [offset: number, bytes: Bytes] | undefined;
    const listening = jest.spyOn(bluetooth, 'monitor').mockImplementation((id, from, listener) =>
      monitor(id, from, (value) => {
        const [offset, bytes] = (from.characteristic === characteristics.TREADMILL_DATA && damage) || [0, []];
        if (bytes.length) damage = undefined;
        listener([...value.slice(0, offset), ...bytes, ...value.slice(offset + bytes.length)]);
      }),
    );
    const rig = createRig();
    await rig.begin(STEPS, 'used');
    listening.mockRestore();
    return {
      rig,
      async hear(figure: keyof typeof AT, bytes: Bytes) {
        damage = [AT[figure], bytes];
        await rig.pass(0.5);
        expect(damage).toBeUndefined();
      },
    };
  }

  test.each([
    ['a distance of 16,000 km', 'distance', [0x00, 0x24, 0xf4]],
    ['a distance of 0', 'distance', [0, 0, 0]],
    ['18 hours', 'time', [0x00, 0xfe]],
    ['no time', 'time', [1, 0]],
    ['19 km/h', 'speed', [0x6c, 0x07]],
    ['600 km/h', 'speed', [0x60, 0xea]],
    ['a belt that all but stands', 'speed', [1, 0]],
    ['2.5 km/h', 'speed', [0xfa, 0]],
    ['a deck at 9 %', 'incline', [90, 0]],
    ['a climb of 6000 m', 'climb', [0x60, 0xea]],
  ] as const)('%s: the step, the belt and the run stay as they are', async (_, figure, bytes) => {
    const { rig, hear } = await begin();
    const counted = watchCounters(rig);
    await rig.pass(60);
    await rig.told();
    await hear(figure, [...bytes]);
    const faster = rig.do.adjustDeviceSetting('SPEED', true);
    await rig.do.adjustDeviceSetting('INCLINE', true);
    await faster;
    const told = await rig.told();
    expect([told[0], told.at(-1)]).toEqual(['8.1 km/h', '0.5 %']);
    await rig.pass(10);
    await hear(figure, [...bytes]);
    await rig.pass(10);
    expect([rig.state.currentStepIndex, await rig.told()]).toEqual([0, []]);

    const { summary, waypoints } = await rig.finish();
    expectToMatch(summary, counted());
    expectToMatch(waypoints.at(-1)!, { metres: summary.distance, seconds: summary.movingTime / 1000 });
    expect(waypoints.every(({ elevation }) => elevation === 0)).toBe(true);
  });

  test.each([
    ['19 km/h', [0x6c, 0x07]],
    ['2.5 km/h', [0xfa, 0]],
    ['a belt that stands', [0, 0]],
  ])('a pause right after %s resumes at the belt’s own speed', async (_, bytes) => {
    const { rig, hear } = await begin();
    await rig.pass(60);
    await rig.told();
    await hear('speed', bytes);
    await rig.do.pause();
    await rig.do.resume();
    expect(await rig.told()).toEqual(['1 km/h', '8 km/h']);
  });
});

describe('the machine follows the steps', () => {
  test('speed and incline of each step, the hill prepared in the rest, and the end once', async () => {
    const rig = createRig();
    await rig.begin([runAt(12, 100), restAt(5, 60), runAt(11, 100, { treadIncline: true })], 'full');
    await rig.pass(30);
    expect(await rig.told()).toEqual(['start', '3.8 km/h', '0 %', '12 km/h']);
    await rig.pass(45);
    expect(await rig.told()).toEqual(['5 km/h', '0 %']);
    await rig.pass(10);
    expect(await rig.told()).toEqual(['6 %']);
    await rig.pass(30);
    expect(await rig.told()).toEqual(['11 km/h', '6 %', '6 %']);
    await rig.pass(40);
    rig.do.lap();
    expect(await rig.told()).toEqual(['5.4 km/h', '0 %']);
    expect((await rig.finish()).logs.filter((line) => line.includes('Preparing incline'))).toHaveLength(1);
  });

  test('a chosen speed holds for the same step later on, but not for the next run', async () => {
    const rig = createRig();
    const steps = [runAt(12, 400), restAt(5, 60), runAt(12, 400)];
    await rig.begin(steps, 'slow');
    await rig.pass(20);
    await rig.told();
    await rig.do.adjustDeviceSetting('SPEED', true, 3);
    await rig.do.adjustDeviceSetting('SPEED', true, 3);
    await rig.do.adjustDeviceSetting('INCLINE', false);
    expect(await rig.told()).toEqual(['15 km/h']);
    rig.do.lap();
    await rig.pass(1);
    // Held for the step that has just ended.
    rig.do.lap();
    await rig.pass(1);
    expect(await rig.told()).toEqual(['5 km/h', '0 %']);
    rig.do.lap();
    await rig.pass(20);
    expect(await rig.told()).toEqual(['0 %', '15 km/h']);
    await rig.do.reconfigureStep(false);
    expect(await rig.told()).toEqual(['12 km/h']);

    await rig.finish();
    await rig.do.discardActivity();
    await rig.begin(steps);
    expect(await rig.told()).toEqual(['stop', 'start', '8 km/h', '0 %']);
    // The first run's lines stay out of the second one's log.
    expect((await rig.finish()).logs.filter((line) => line.includes('Sending START'))).toHaveLength(1);
  });

  test('on the flat after a hill, “steeper” starts from the flat', async () => {
    const rig = createRig();
    await rig.begin([runAt(9, 1000, { treadIncline: true }), runAt(9, 1000)], 'full');
    await rig.pass(60);
    rig.do.lap();
    await rig.pass(60);
    await rig.told();
    await rig.do.adjustDeviceSetting('INCLINE', true);
    expect(await rig.told()).toEqual(['0.5 %']);
  });

  test.each([
    ['Full Control', 60],
    ['NT Commerical X22i', 18],
    ['Peloton Tread', 57.6],
    ['TR150', 144],
    [null, 60],
  ])('the incline of a hill on %s is %s', (name, incline) => expect(getTreadmillIncline(name)).toBe(incline));
});

describe('safety', () => {
  const HILL = [runAt(12, 1000, { treadIncline: true }), runAt(15, 1000)];

  async function running() {
    const rig = createRig();
    await rig.begin(HILL, 'full');
    await rig.pass(20);
    await rig.told();
    return rig;
  }

  async function tryEverything(rig: Rig) {
    rig.do.lap();
    await rig.do.reconfigureStep(true);
    await rig.do.adjustDeviceSetting('SPEED', true);
    await rig.do.adjustDeviceSetting('INCLINE', true);
    await rig.pass(6);
  }

  test('nothing moves before the start', async () => {
    const rig = createRig();
    await rig.connect();
    await rig.do.initialiseWorkout(plannedWith(HILL));
    await tryEverything(rig);
    await rig.do.prepStart();
    await rig.do.pause();
    await rig.do.resume();
    await tryEverything(rig);
    expect([await rig.told(), rig.state.activityStatus]).toEqual([[], 'waiting']);
  });

  test('the outdoor setting to start on motion asks nobody to set off on a belt that starts by itself', async () => {
    const rig = createRig({ startOnMotion: true });
    await rig.connect();
    await rig.do.initialiseWorkout(plannedWith(undefined));
    await rig.startUp();
    expect(simulatedDevice.speech.spoken()).toEqual(['Get ready to start.', 'Start running. ']);
  });

  test('a pause slows the belt and holds it there; it resumes at the speed that it had', async () => {
    const rig = await running();
    rig.machine.setSpeed(9);
    await rig.pass(5);
    await rig.do.pause();
    await tryEverything(rig);
    expect(await rig.told()).toEqual(['1 km/h']);
    await rig.do.resume();
    await rig.do.resume();
    await rig.pass(10);
    expect(await rig.told()).toEqual(['9 km/h']);
    expect(rig.state.activityEvents).toHaveLength(2);
  });

  async function slowingDown() {
    const rig = createRig();
    await rig.begin([runAt(16, 1000), restAt(5, 60)], 'full');
    await rig.pass(20);
    rig.do.lap();
    await rig.pass(1);
    await rig.told();
    return rig;
  }

  test('a pause while the belt slows down for a rest resumes at the rest’s speed', async () => {
    const rig = await slowingDown();
    await rig.do.pause();
    await rig.pass(20);
    await rig.do.resume();
    await rig.pass(5);
    expect(await rig.told()).toEqual(['1 km/h', '5 km/h']);
  });

  test('a pause while the belt gets faster resumes at the speed that it was getting to, each time', async () => {
    const rig = await running();
    for (let pauses = 0; pauses < 2; pauses++) {
      await rig.do.pause();
      await rig.pass(20);
      await rig.do.resume();
      await rig.pass(2);
    }
    await rig.pass(10);
    expect(await rig.told()).toEqual(['1 km/h', '4 km/h', '1 km/h', '12 km/h']);
  });

  test('“slower” while the belt slows down never speeds it up, and the console counts again afterwards', async () => {
    const rig = await slowingDown();
    await rig.do.adjustDeviceSetting('SPEED', false);
    await rig.pass(8);
    rig.machine.setSpeed(9);
    await rig.pass(8);
    await rig.do.adjustDeviceSetting('SPEED', false);
    expect(await rig.told()).toEqual(['4.9 km/h', '8.9 km/h']);
  });

  test.each([
    ['in the countdown', 0],
    ['just after the start', 4],
  ])('a belt that was stopped at its console %s is told nothing until it is started again', async (_, seconds) => {
    const rig = createRig();
    await rig.do.initialiseWorkout(plannedWith(HILL));
    await rig.connect();
    await rig.do.startDevice();
    await rig.do.prepStart();
    if (seconds) await rig.do.start();
    await rig.pass(seconds);
    await rig.told();
    rig.machine.press('stop');
    await rig.do.start();
    await tryEverything(rig);
    const speeds = async () => (await rig.told()).filter((command) => command?.endsWith('km/h'));
    expect([await speeds(), rig.state.activityStatus]).toEqual([[], 'active']);
    rig.machine.press('start');
    await rig.pass(4.5);
    expect(await speeds()).toEqual([]);
    await rig.pass(20);
    expect((await speeds()).at(-1)).toBe('15.1 km/h');
  });

  test('a machine that only says that it has stopped as it starts gets its targets', async () => {
    const rig = createRig();
    await rig.do.initialiseWorkout(plannedWith([runAt(12, 1000)]));
    await rig.connect();
    await rig.do.startDevice();
    await rig.do.prepStart();
    rig.machine.notify('2ada', [2, 1]);
    await rig.do.start();
    await rig.pass(4.8);
    expect(await rig.told()).toEqual(['start']);
    await rig.pass(0.2);
    expect(await rig.told()).toEqual(['3.8 km/h', '0 %']);
    rig.machine.notify('2ada', [2, 1]);
    await rig.pass(1);
    await rig.do.pause();
    await rig.pass(3);
    expect(await rig.told()).toEqual(['1 km/h']);
  });

  test.each([
    ['Resume', (rig: Rig) => Promise.all([rig.do.resume(), rig.do.resume()]), ['start']],
    ['its console', (rig: Rig) => rig.machine.press('start'), []],
  ])('a belt that was stopped while the link was lost is started by %s before it gets a speed', async (_, go, told) => {
    const rig = await running();
    rig.machine.loseLink();
    rig.machine.press('stop');
    await rig.connect();
    await go(rig);
    await rig.pass(4.5);
    expect(await rig.told()).toEqual(told);
    expect(rig.state).toMatchObject({ activityStatus: 'active', isDeviceLost: false });
    await rig.pass(10);
    expect(await rig.told()).toEqual(['12 km/h']);
    expect(rig.ble.logs().filter((line) => line.includes('already running'))).toEqual([]);
  });

  test('no belt is started under an outdoor run', async () => {
    const rig = createRig();
    await rig.do.initialiseWorkout(plannedWith(HILL));
    await rig.connect();
    storage.set('RECORD_ACTIVITY', JSON.stringify({ ...rig.state.activity, type: 'RUN' }));
    storage.set('RECORD_ACTIVITY_STATUS', 'active');
    await rig.startUp();
    expect([await rig.told(), rig.state.activityStatus]).toEqual([[], 'inactive']);
  });

  test('after the safety key only STOP is sent, also with a new link and a repeat that was due', async () => {
    const rig = await running();
    rig.machine.loseLink();
    await rig.connect();
    await rig.do.resumeWithDevice();
    await rig.do.reconfigureStep(true);
    await rig.told();

    rig.machine.press('safetyKey');
    expect(rig.state).toMatchObject({ activityStatus: 'paused', isSafetyKeyPulled: true });
    await rig.do.resume();
    await rig.do.resumeWithDevice();
    await rig.do.startDevice();
    rig.machine.press('start');
    await tryEverything(rig);
    expect(rig.state.activityStatus).toBe('paused');
    await rig.finish();
    expect(await rig.told()).toEqual(['stop']);
  });

  test('a key that is told just after its stop still raises the alarm', async () => {
    const rig = await running();
    rig.machine.press('stop');
    rig.machine.press('safetyKey');
    await settle();
    expect(rig.state).toMatchObject({ activityStatus: 'finished', isSafetyKeyPulled: true });
    await rig.finish();
    expect(rig.state.isSafetyKeyPulled).toBe(false);
  });

  test('a link that comes about too late drives nothing', async () => {
    const rig = createRig();
    await rig.begin(HILL);
    await rig.connect();
    await tryEverything(rig);
    expect(await rig.told()).toEqual([]);
  });

  test('the speed of an earlier free run is never sent', async () => {
    const rig = createRig();
    await rig.begin();
    await rig.do.adjustDeviceSetting('SPEED', true, 15);
    await rig.do.discardActivity();
    await rig.begin(undefined, 'full');
    // The belt stands, so there is no speed to go back to.
    rig.machine.notify('2acd', [0, 0, 0, 0]);
    await rig.do.pause();
    await rig.told();
    await rig.do.resume();
    await rig.pass(5);
    expect(await rig.told()).toEqual(['4 km/h']);
  });

  test('the key ends a countdown', async () => {
    const rig = createRig();
    await rig.do.initialiseWorkout(plannedWith(HILL));
    await rig.connect();
    await rig.do.startDevice();
    await rig.do.prepStart();
    rig.machine.press('safetyKey');
    await rig.do.start();
    expect(rig.state).toMatchObject({ activityStatus: 'inactive', isSafetyKeyPulled: true });
    expect(await rig.do.stop()).toBeNull();
    expect([await rig.told(), rig.state.isSafetyKeyPulled]).toEqual([['start', 'stop'], false]);
  });

  test('a link lost in the countdown leaves a paused run, which gets its first targets as it resumes', async () => {
    const rig = createRig();
    await rig.do.initialiseWorkout(plannedWith(HILL));
    await rig.connect();
    await rig.do.prepStart();
    rig.machine.loseLink();
    expect(rig.state).toMatchObject({ activityStatus: 'paused', isDeviceLost: true });
    await rig.connect();
    await rig.do.resumeWithDevice();
    await rig.pass(5);
    expect(await rig.told()).toEqual(['start', '3.8 km/h', '6 %']);
  });

  test('the console pauses without a command, and Resume starts the belt again', async () => {
    const rig = await running();
    rig.machine.press('pause');
    await rig.pass(10);
    expect([await rig.told(), rig.state.activityStatus]).toEqual([[], 'paused']);

    rig.machine.refuse();
    await rig.do.resume();
    await rig.pass(6);
    expect([await rig.told(), rig.state.activityStatus]).toEqual([['start'], 'paused']);
    await rig.do.resume();
    expect([await rig.told(), rig.state.activityStatus]).toEqual([['start'], 'active']);
    await rig.pass(15);
    expect(await rig.told()).toEqual(['12 km/h']);
    await rig.do.pause();
    await rig.pass(6);
    expect(rig.state.activityStatus).toBe('paused');
  });

  test('a machine that doesn’t say that it has started gets five seconds', async () => {
    const rig = createRig();
    await rig.begin(HILL, 'readOnly');
    rig.machine.notify('2ada', [2, 2]);
    await rig.do.resume();
    await rig.pass(4.5);
    expect(rig.state.activityStatus).toBe('paused');
    await rig.pass(0.5);
    expect(rig.state.activityStatus).toBe('active');
  });

  test.each([
    [4, 'active'],
    [6, 'finished'],
  ])('a stop at the console after %s s leaves the run %s', async (seconds, status) => {
    const rig = createRig();
    await rig.begin(HILL, 'full');
    await rig.pass(seconds);
    rig.machine.press('stop');
    await rig.pass(3);
    expect(rig.state.activityStatus).toBe(status);
  });

  test.each([
    [true, 'waiting'],
    [false, 'inactive'],
  ])('a start at the console with the screen open: %s', async (isAttended, status) => {
    const rig = createRig();
    await rig.do.initialiseWorkout(plannedWith(HILL));
    await rig.connect();
    rig.do.setAttended(isAttended);
    rig.machine.press('start');
    expect([await rig.told(), rig.state.activityStatus]).toEqual([[], status]);
  });

  test('a STOP that fails twice loses no run, and is told', async () => {
    const rig = await running();
    rig.machine.refuse(2);
    const stopped = rig.finish();
    expect(rig.state).toMatchObject({ activityStatus: 'finished', isStopping: true });
    expect((await stopped).summary.distance).toBeGreaterThan(40);
    expect([await rig.told(), rig.state.isStopping]).toEqual([['stop', 'stop'], false]);
    expect(rig.ble.read().stopError).not.toBeNull();
  });
});

describe('on a plain treadmill', () => {
  test('steps end by their own unit and time, and speed changes count from their moment', async () => {
    const rig = createRig({ unitOfMeasurementV2: 'MILES' } as never);
    await rig.begin([runAt(14.4, 200), restAt(3.6, 60)]);
    await rig.pass(109.5);
    expect(rig.state).toMatchObject({ currentStepIndex: 1, lapRemainingTime: 500 });
    await rig.pass(10.5);
    await rig.do.adjustDeviceSetting('SPEED', false, 4);
    await rig.do.adjustDeviceSetting('SPEED', true, 3);
    await rig.pass(10);
    await rig.do.pause();
    await rig.pass(30);

    const { laps, summary } = await rig.finish();
    expect(rounded(laps.map((lap) => lap.distance))).toEqual([200, 60, 43]);
    expect(summary).toMatchObject({ movingTime: 130_000, totalTime: 160_000 });
  });

  test('a free run begins at the speed of the last, but not at that of another runner', async () => {
    const rig = createRig({ unitOfMeasurementV2: 'KILOMETERS' });
    await rig.begin();
    await rig.do.adjustDeviceSetting('SPEED', true, 9);
    await rig.do.discardActivity();
    await rig.begin();
    expect(rig.state.currentPace).toBeCloseTo(10 / 3.6);
    storage.delete('USER_ID');
    storage.set('USER_ID', 'zoe');
    await rig.begin();
    expect(rig.state.currentPace).toBeCloseTo(1 / 3.6);
  });

  test('set-up never erases a run, of either kind', async () => {
    const rig = createRig();
    await rig.begin([runAt(12, 1000)]);
    await rig.pass(5);
    expect(await rig.do.initialiseWorkout(plannedWith(undefined))).toBe('refused');
    await rig.finish();
    expect(await rig.do.initialiseWorkout(plannedWith(undefined))).toBe('refused');

    const outdoor = { ...rig.state.activity, type: 'RUN' };
    await rig.do.discardActivity();
    storage.set('RECORD_ACTIVITY', JSON.stringify(outdoor));
    storage.set('RECORD_ACTIVITY_STATUS', 'active');
    await rig.relaunch();
    expect(await rig.do.initialiseWorkout(plannedWith(undefined))).toBe('refused');
    await rig.do.discardActivity();
    expect(getObjectFromMkkvStorage(RECORD_ACTIVITY)?.type).toBe('RUN');
  });

  test('behind other apps on Android, the background’s tick alone moves the run on', async () => {
    const rig = createRig();
    await rig.begin([restAt(3.6, 10), runAt(12, 1000)]);
    rig.do.setTimerInterval(0);
    simulatedDevice.clock.advance(10_000);
    await settle();
    expect(rig.state.currentStepIndex).toBe(0);
    rig.do.updateTimerInBackground();
    expect(rounded(lapDistances(rig))).toEqual([10]);
  });

  test('there a timed step lasts no longer either, though the tick comes every other second', async () => {
    const rig = createRig();
    await rig.begin([restAt(7.2, 15), restAt(3.6, 15), restAt(7.2, 15), restAt(3.6, 15), restAt(3.6, 60)]);
    rig.do.setTimerInterval(0);
    for (let second = 0; second < 62; second += 2) {
      simulatedDevice.clock.advance(2000);
      await settle();
      rig.do.updateTimerInBackground();
    }
    expect(rig.state.laps.map(({ movingTime }) => movingTime)).toEqual([15_000, 15_000, 15_000, 15_000]);
    expect(rounded(lapDistances(rig))).toEqual([30, 16, 30, 16]);
  });
});
