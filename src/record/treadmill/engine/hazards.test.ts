/** What inspectors of treadmills have found, one by one. */
import { bluetooth } from '@/platform/bluetooth';
import { MODELS, STATUS } from '@/platform/bluetooth/simulated/models';
import { clock } from '@/platform/clock';
import { simulatedDevice } from '@/platform/simulator';

import { OpCode } from '../../ble/protocol';
import { metres } from '../../engine/testing/workout';
import { createRig, plannedWith, restAt, type Rig, runAt } from './testing/rig';

/** Km/h at each half second. */
async function watch(rig: Rig, seconds: number) {
  const speeds: number[] = [];
  for (let left = seconds; left > 0; left -= 0.5) {
    await rig.pass(0.5);
    speeds.push(rig.machine.belt().speed);
  }
  return speeds;
}

/** The machine does nothing of the next speeds that it is told. */
function ignoreSpeeds(count = Infinity) {
  const { write } = bluetooth;
  jest.spyOn(bluetooth, 'write').mockImplementation(async (id, to, bytes) => {
    if (bytes[0] !== OpCode.SPEED || count-- <= 0) await write(id, to, bytes);
  });
}

async function running(steps = [runAt(12, 2000)], seconds = 30) {
  const rig = createRig();
  await rig.begin(steps, 'full');
  await rig.pass(seconds);
  await rig.told();
  return rig;
}

/** Paused at its console. */
async function atRest() {
  const rig = await running();
  rig.machine.press('pause');
  await rig.pass(20);
  return rig;
}

test('a finger that rests on “−” as a faster step begins keeps slowing the belt', async () => {
  const rig = await running([restAt(5, 30), runAt(12, 2000)], 28);
  const before = rig.machine.belt().speed;
  for (let second = 0; second < 6; second++) {
    void rig.do.adjustDeviceSetting('SPEED', false, 3);
    expect(Math.max(...(await watch(rig, 1)))).toBeLessThanOrEqual(before);
  }
  expect([rig.state.currentStepIndex, rig.machine.belt().speed]).toEqual([1, 0.8]);
});

test('no step gets a belt going that somebody has all but stopped, but a press does', async () => {
  const rig = await running([restAt(8, 40), runAt(12, 2000), runAt(12, 2000)], 28);
  for (let presses = 0; presses < 3; presses++) await rig.do.adjustDeviceSetting('SPEED', false, 3);
  expect(Math.max(...(await watch(rig, 60)).slice(10))).toBe(0.8);
  expect(rig.state.currentStepIndex).toBe(1);
  rig.do.lap();
  await rig.pass(25);
  expect(rig.machine.belt().speed).toBe(12);
});

test.each([0.1609344, 0.2, 0.5, 1])('“−” works on a machine that counts in steps of %s km/h', async (step) => {
  simulatedDevice.bluetooth.set({ speedStep: step });
  const rig = await running();
  const before = rig.machine.belt().speed;
  for (let presses = 0; presses < 12; presses++) {
    await rig.do.adjustDeviceSetting('SPEED', false);
    await rig.pass(4);
  }
  expect(rig.machine.belt().speed).toBeLessThan(before - 0.9);
});

test.each([
  ['does nothing', () => ignoreSpeeds()],
  ['refuses', (rig: Rig) => void rig.machine.set({ commands: 'refuse' })],
])('under “Paused” a belt that %s when told a speed is stopped, and Resume starts it', async (_, resist) => {
  const rig = await running();
  resist(rig);
  void rig.do.pause();
  await rig.pass(6);
  rig.machine.set({ commands: 'obey' });
  await rig.pass(14);
  expect([rig.state.activityStatus, rig.machine.belt().phase, rig.machine.belt().speed]).toEqual([
    'paused',
    'stopped',
    0,
  ]);
  jest.restoreAllMocks();
  await rig.do.resume();
  await rig.pass(25);
  expect([rig.state.activityStatus, rig.machine.belt().speed]).toEqual(['active', 12]);
});

test.each([
  ['Pause', 1, (rig: Rig) => rig.do.pause()],
  ['“−”', 4, (rig: Rig) => rig.do.adjustDeviceSetting('SPEED', false, 3)],
])('%s gets lost while a slow belt still speeds up: it is told again', async (_, most, slow) => {
  simulatedDevice.bluetooth.set({ acceleration: 0.5, reportPeriodMs: 1000 });
  const rig = await running([restAt(5, 40), runAt(13, 2000)], 42);
  expect(rig.machine.belt().target).toBe(13);
  ignoreSpeeds(1);
  void slow(rig);
  await rig.pass(20);
  expect(rig.machine.belt().target).toBeLessThanOrEqual(most);
});

const pause = (rig: Rig) => rig.do.pause();
const minus = (rig: Rig) => rig.do.adjustDeviceSetting('SPEED', false);

test.each([
  ['Pause at once', 0, 0.8, pause],
  ['Pause a second later', 1, 0.8, pause],
  ['Pause while it counts down', 3, 1e-9, pause],
  ['Pause at once, where no belt is slower than 3 km/h,', 0, 0.8, pause, 3],
  ['Pause on such a belt while it still gets there', 3.5, 0.8, pause, 3],
  ['“−”', 1, 0.8, minus],
])('%s slows a belt that goes back to its former speed by itself', async (_, after, acceleration, slow, min = 0.8) => {
  jest.replaceProperty(MODELS, 'full', { ...MODELS.full, range: [min, 20] });
  simulatedDevice.bluetooth.set({ reportPeriodMs: 1000, tellsTarget: false });
  const rig = await atRest();
  rig.machine.set({ acceleration });
  void rig.do.resume();
  await rig.pass(0.5);
  rig.machine.setSpeed(12);
  await rig.pass(after);
  void slow(rig);
  await rig.pass(0.5);
  rig.machine.set({ acceleration: 0.8 });
  await rig.pass(20);
  expect(rig.machine.belt().speed).toBeLessThan(4);
});

test.each([
  ['Pause', pause, 0.5, {}],
  ['Pause', pause, 2.5, { reportPeriodMs: 1000, tellsTarget: false }],
  ['“−”', minus, 0.5, { reportPeriodMs: 1000, tellsTarget: false }],
  ['“−”', minus, 2.5, {}],
])('%s slows a belt that takes no speed in its countdown, until somebody sets one', async (_, slow, after, habits) => {
  simulatedDevice.bluetooth.set(habits);
  const rig = await atRest();
  rig.machine.set({ acceleration: 1e-9 });
  void rig.do.resume();
  await rig.pass(after);
  void slow(rig);
  await rig.pass(3 - after);
  rig.machine.set({ acceleration: 0.8 });
  rig.machine.setSpeed(12);
  const speeds = await watch(rig, 20);
  expect(Math.max(...speeds)).toBeLessThan(3);
  expect(speeds.at(-1)).toBeLessThanOrEqual(1);
  rig.machine.setSpeed(6);
  await rig.pass(10);
  expect(rig.machine.belt().speed).toBe(6);
});

test.each([
  ['Pause, Resume, Pause', pause, (rig: Rig) => rig.do.resume(), pause],
  ['Pause, Resume, “−”', pause, (rig: Rig) => rig.do.resume(), minus],
  ['“−”, “+”, “−”', minus, (rig: Rig) => rig.do.adjustDeviceSetting('SPEED', true), minus],
  ['“−”, “+”, Pause', minus, (rig: Rig) => rig.do.adjustDeviceSetting('SPEED', true), pause],
])('%s within a countdown that takes no speed: the last press counts', async (_, ...presses) => {
  const rig = await atRest();
  rig.machine.set({ acceleration: 1e-9 });
  void rig.do.resume();
  for (const press of presses) {
    await rig.pass(0.7);
    void press(rig);
  }
  await rig.pass(0.9);
  rig.machine.set({ acceleration: 0.8 });
  rig.machine.setSpeed(12);
  await rig.pass(20);
  expect(rig.machine.belt().speed).toBeLessThanOrEqual(1);
});

test('a second “−” counts also while the belt still sets off', async () => {
  const rig = await atRest();
  void rig.do.resume();
  await rig.pass(0.5);
  rig.machine.setSpeed(12);
  await rig.pass(4);
  const before = rig.machine.belt().speed;
  for (const amount of [0.1, 1]) void rig.do.adjustDeviceSetting('SPEED', false, amount);
  await rig.pass(10);
  expect(rig.machine.belt().speed).toBeLessThan(before - 1);
});

test('Pause and Resume while the belt sets off leave whoever stands on it their five seconds', async () => {
  const rig = await atRest();
  void rig.do.resume();
  await rig.pass(0.5);
  void rig.do.pause();
  await rig.pass(3);
  void rig.do.resume();
  expect(Math.max(...(await watch(rig, 1)))).toBeLessThanOrEqual(1);
});

test('Pause and Resume in a countdown that refuses speeds leave them that time, too', async () => {
  simulatedDevice.bluetooth.set({ reportPeriodMs: 1000 });
  const rig = await atRest();
  rig.machine.set({ acceleration: 1e-9 });
  void rig.do.resume();
  await rig.pass(0.5);
  rig.machine.set({ commands: 'refuse' });
  void rig.do.pause();
  await rig.pass(1.2);
  void rig.do.resume();
  await rig.pass(0.5);
  rig.machine.set({ commands: 'obey', acceleration: 0.8 });
  expect(Math.max(...(await watch(rig, 3)))).toBeLessThanOrEqual(1);
});

test('Pause in a countdown that began while the belt still turned holds', async () => {
  simulatedDevice.bluetooth.set({ tellsTarget: false, reportPeriodMs: 1000, acceleration: 1 });
  const { monitor } = bluetooth;
  // It never says that it starts, and takes no speed in its countdown.
  const isStart = (from: { characteristic: string }, [code]: readonly number[]) =>
    from.characteristic.includes(STATUS) && code === 4;
  jest
    .spyOn(bluetooth, 'monitor')
    .mockImplementation((id, from, hear) => monitor(id, from, (value) => isStart(from, value) || hear(value)));
  const rig = await running();
  rig.machine.press('pause');
  await rig.pass(8);
  const { write } = bluetooth;
  let countsDown = true;
  jest.spyOn(bluetooth, 'write').mockImplementation(async (id, to, bytes) => {
    if (!countsDown || bytes[0] !== OpCode.SPEED) return write(id, to, bytes);
    rig.machine.notify('2ad9', [0x80, OpCode.SPEED, 1]);
  });
  void rig.do.resume();
  await rig.pass(1.5);
  void rig.do.pause();
  await rig.pass(3);
  countsDown = false;
  rig.machine.setSpeed(12);
  await rig.pass(30);
  expect([rig.state.activityStatus, rig.machine.belt().speed]).toEqual(['paused', 1]);
});

test.each([
  ['a rest', 5, [restAt(5, 60), runAt(12, 2000)]],
  ['a slower run', 8, [runAt(8, 2000)]],
  ['the end of the workout', 5.4, []],
])('%s soon after Resume slows a belt that goes back to its former speed by itself', async (_, speed, next) => {
  simulatedDevice.bluetooth.set({ tellsTarget: false, reportPeriodMs: 1000 });
  const rig = await running([restAt(12, 43), ...next], 40);
  rig.machine.press('pause');
  await rig.pass(20);
  void rig.do.resume();
  await rig.pass(0.5);
  rig.machine.setSpeed(12);
  await rig.pass(28);
  expect([rig.state.currentStepIndex, rig.machine.belt().speed]).toEqual([1, speed]);
});

test('Pause holds, though the machine answers Resume after it', async () => {
  const rig = await atRest();
  const { write } = bluetooth;
  jest.spyOn(bluetooth, 'write').mockImplementation(async (id, to, bytes) => {
    await write(id, to, bytes);
    if (bytes[0] === OpCode.START) await new Promise<void>((resolve) => clock.setTimeout(resolve, 3000));
  });
  void rig.do.resume();
  await rig.pass(1);
  void rig.do.pause();
  await rig.pass(20);
  expect(rig.state.activityStatus).toBe('paused');
  expect(rig.machine.belt().speed).toBeLessThanOrEqual(1);
});

test('after the last step the belt is no faster than its runner has made it', async () => {
  const rig = await running([runAt(8, 100)]);
  await rig.do.adjustDeviceSetting('SPEED', false, 3);
  await rig.do.adjustDeviceSetting('SPEED', false, 2);
  await rig.pass(90);
  expect([rig.state.currentStepIndex, rig.machine.belt().speed]).toEqual([1, 3]);
});

test('what is said of a faster step names the speed that the belt takes', async () => {
  const fast = runAt(12, 100, { description: '100m @ 7.5mph' });
  const coolDown = runAt(9, 100, { description: '0.1km cool down' });
  const beyondAnyBelt = runAt(25, 100, { description: '100m @ 15.5mph' });
  const rig = await running([fast, restAt(5, 30), fast, restAt(5, 30), coolDown, beyondAnyBelt], 20);
  await rig.do.adjustDeviceSetting('SPEED', false, 3);
  await rig.pass(200);
  const said = simulatedDevice.speech.spoken().flatMap((text) => /Next lap is (.*)/.exec(text)?.[1] ?? []);
  expect(said).toEqual(['100m @ 5.6mph', '0.1km cool down @ 5.6mph', '100m @ 13.7mph']);
});

test.each([9, 14])('%s km/h at a console that tells nobody is where the belt stays, and starts from', async (speed) => {
  simulatedDevice.bluetooth.set({ tellsTarget: false });
  const rig = await running();
  rig.machine.setSpeed(speed);
  await rig.pass(10);
  expect([await rig.told(), rig.machine.belt().speed]).toEqual([[], speed]);
  await rig.do.adjustDeviceSetting('SPEED', true);
  expect(rig.machine.belt().target).toBeCloseTo(speed + 0.1);
});

test.each([
  ['a long pause', 30, 'pause'],
  ['a long standstill under an active run', 3, 'stop'],
] as const)('after %s whoever starts the belt at its console sets its speed', async (_, seconds, button) => {
  simulatedDevice.bluetooth.set({ tellsTarget: false });
  const rig = await running(undefined, seconds);
  rig.machine.press(button);
  await rig.pass(120);
  await rig.told();
  rig.machine.press('start');
  expect(Math.max(...(await watch(rig, 10)))).toBe(0.8);
  rig.machine.setSpeed(6);
  await rig.pass(10);
  expect([await rig.told(), rig.machine.belt().speed]).toEqual([[], 6]);
});

test('a machine that says late that it has started doesn’t end the next pause', async () => {
  const rig = await running();
  rig.machine.press('pause');
  await rig.pass(10);
  await rig.do.resume();
  await rig.pass(6);
  await rig.do.pause();
  rig.machine.notify('2ada', [4]);
  await rig.pass(10);
  expect([rig.state.activityStatus, rig.machine.belt().speed]).toEqual(['paused', 1]);
});

test('a first step without a speed leaves the belt as it is', async () => {
  const rig = createRig();
  await rig.do.initialiseWorkout(plannedWith([metres(1000)]));
  await rig.connect();
  rig.machine.press('start');
  rig.machine.setSpeed(6);
  await rig.pass(5);
  await rig.do.start();
  await rig.pass(10);
  expect([await rig.told(), rig.machine.belt().speed]).toEqual([['0 %'], 6]);
});

test('what the console takes back again leaves such steps as planned', async () => {
  const rig = await running([runAt(12, 2000), restAt(5, 60), runAt(12, 2000)]);
  for (const speed of [4, 13]) {
    rig.machine.setSpeed(speed);
    await rig.pass(10);
  }
  for (const speed of [5, 12]) {
    rig.do.lap();
    await rig.pass(15);
    expect(rig.machine.belt().speed).toBe(speed);
  }
});

test('a hill that was eased leaves the other steps as planned', async () => {
  const rig = await running([runAt(11, 2000, { description: 'Hill' }), runAt(12, 2000, { description: 'Fast' })]);
  await rig.do.adjustDeviceSetting('SPEED', false, 3);
  rig.do.lap();
  await rig.pass(15);
  expect(rig.machine.belt().speed).toBe(12);
});

test('with all cues off a faster step is announced before the belt gets faster', async () => {
  const rig = await running([restAt(5, 60), runAt(12, 2000), restAt(5, 60), runAt(12, 2000)], 20);
  rig.do.setAudioCuesEnabled(false);
  const spoken = () => rig.finish().then(({ logs }) => logs.filter((line) => line.includes('TTS:')));
  rig.do.lap();
  expect(await watch(rig, 2.5)).toEqual([5, 5, 5, 5, 5]);
  await rig.pass(20);
  rig.do.lap();
  await rig.pass(70);
  expect(rig.machine.belt().speed).toBeGreaterThan(5);
  expect((await spoken()).slice(-2).join()).toMatch(/TTS: .*TTS: /s);
});

test('after half an hour Resume gives whoever stands there time to get off', async () => {
  const rig = await running();
  await rig.do.pause();
  await rig.pass(1800);
  await rig.do.resume();
  const speeds = await watch(rig, 20);
  expect([speeds[9], speeds.at(-1)]).toEqual([1, 12]);
  expect(speeds[15]).toBeLessThan(7.1);
});

describe('after a new link', () => {
  async function reconnect(rig: Rig, secondsLater = 2) {
    await rig.connect();
    await rig.pass(secondsLater);
  }

  test.each([0, 2])('a rest that began while the app was dead slows the belt without Resume (%d s)', async (after) => {
    const rig = await running([runAt(12, 300), restAt(5, 300), runAt(12, 2000)]);
    await rig.relaunch();
    await rig.pass(70);
    expect([rig.state.currentStepIndex, rig.machine.belt().speed]).toEqual([1, 12]);
    await reconnect(rig, after);
    rig.do.acknowledgeLoss();
    await rig.pass(10);
    expect(rig.machine.belt().speed).toBe(5);
  });

  test('a belt that had to be stopped for a pause, and wasn’t, slows down under “Paused”', async () => {
    const rig = await running();
    ignoreSpeeds();
    void rig.do.pause();
    await rig.pass(3);
    rig.machine.set({ commands: 'refuse' });
    await rig.pass(5);
    rig.machine.loseLink();
    jest.restoreAllMocks();
    rig.machine.set({ commands: 'obey' });
    await reconnect(rig);
    rig.do.acknowledgeLoss();
    await rig.pass(12);
    expect([rig.state.activityStatus, rig.machine.belt().speed]).toEqual(['paused', 1]);
  });

  test('Resume after half an hour’s pause and a kill gives time to get off', async () => {
    const rig = await running();
    await rig.do.pause();
    await rig.pass(1800);
    await rig.relaunch();
    await reconnect(rig, 6);
    await rig.do.resumeWithDevice();
    expect((await watch(rig, 5)).at(-2)).toBe(1);
  });
});

test('after a pause in the last seconds of a rest the faster step is said again, and comes in stages', async () => {
  const rig = await running([restAt(5, 60), runAt(12, 2000)], 52);
  rig.do.setAudioCuesEnabled(false);
  await rig.do.pause();
  await rig.pass(1800);
  await rig.do.resume();
  while (!rig.state.currentStepIndex) await rig.pass(0.5);
  expect(Math.max(...(await watch(rig, 2)))).toBeLessThanOrEqual(8);
  await rig.pass(20);
  expect(rig.machine.belt().speed).toBe(12);
  expect((await rig.finish()).logs.filter((line) => line.includes('TTS:')).at(-1)).toMatch(/Start running!.*2000m/);
});

test('Resume on a belt that runs on after its link is back needs no wait', async () => {
  const rig = await running();
  rig.machine.loseLink();
  await rig.connect();
  await rig.pass(1);
  rig.do.acknowledgeLoss();
  await rig.do.resume();
  expect(rig.state.activityStatus).toBe('active');
});

test('a Resume that is refused while the belt still slows down makes no passing speed the run’s', async () => {
  simulatedDevice.bluetooth.set({ acceleration: 0.5 });
  const rig = await running([runAt(12, 2000), restAt(5, 300)], 60);
  rig.do.lap();
  await rig.pass(1);
  void rig.do.pause();
  await rig.pass(3);
  rig.machine.refuse(1);
  void rig.do.resume();
  await rig.pass(3);
  void rig.do.pause();
  await rig.pass(25);
  void rig.do.resume();
  await rig.pass(35);
  expect(rig.machine.belt().speed).toBe(5);
});

test('an announcement that is long over brings no leap once the machine is heard again', async () => {
  const rig = await running([restAt(5, 60), runAt(12, 2000)], 45);
  rig.machine.set({ reportPeriodMs: 1e9 });
  await rig.pass(45);
  rig.machine.set({ reportPeriodMs: 500 });
  await rig.pass(1);
  expect([rig.state.currentStepIndex, rig.machine.belt().target]).toEqual([1, 8]);
});

test('a machine that can’t go as slow as a pause is paused and resumed like others', async () => {
  jest.replaceProperty(MODELS, 'full', { ...MODELS.full, range: [3, 20] });
  const rig = await running();
  await rig.do.pause();
  await rig.pass(20);
  expect([await rig.told(), rig.machine.belt().speed]).toEqual([['3 km/h'], 3]);
  await rig.do.resume();
  await rig.pass(20);
  expect(rig.machine.belt().speed).toBe(12);
});

test('a machine that is only read isn’t stopped for a pause', async () => {
  const rig = createRig();
  await rig.begin([runAt(12, 2000)], 'readOnly');
  rig.machine.press('start');
  rig.machine.setSpeed(10);
  await rig.pass(20);
  await rig.do.pause();
  await rig.pass(20);
  await rig.do.resume();
  await rig.pass(1);
  expect([rig.state.activityStatus, await rig.told(), rig.machine.belt().speed]).toEqual(['active', [], 10]);
});
