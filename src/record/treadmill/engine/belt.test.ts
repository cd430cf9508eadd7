/** Somebody stands on the belt: it does only what they mean. */
import { Intensity } from '@/api/enums';
import { bluetooth } from '@/platform/bluetooth';
import { clock } from '@/platform/clock';
import { storage } from '@/platform/storage';

import { characteristics } from '../../ble/protocol';
import { createRig, plannedWith, restAt, type Rig, runAt } from './testing/rig';

const INTERVALS = [
  runAt(16, 2000, { description: '2 km' }),
  restAt(5, 60),
  runAt(16, 2000, { description: '2 km' }),
  restAt(5, 60),
  runAt(12, 1000, { description: '1 km' }),
  runAt(20, 400, { description: '400 m' }),
];

async function running(steps = INTERVALS) {
  const rig = createRig();
  await rig.begin(steps, 'full');
  await rig.pass(30);
  await rig.told();
  return rig;
}

async function lap(rig: Rig, seconds = 25) {
  rig.do.lap();
  await rig.pass(seconds);
}

test.each([
  ['its console', (rig: Rig) => rig.machine.setSpeed(8)],
  ['the app', (rig: Rig) => rig.do.adjustDeviceSetting('SPEED', false, 8)],
])('what the runner lowers by %s stays lowered, also after a kill', async (_, lower) => {
  const rig = await running();
  await lower(rig);
  await rig.pass(10);
  await lap(rig);
  await rig.told();
  await rig.relaunch();
  await rig.connect();
  await rig.do.resumeWithDevice();
  await rig.pass(1);
  await lap(rig);
  await lap(rig);
  // Steps of another kind are run as planned.
  await lap(rig);
  await lap(rig);
  const speeds = (await rig.told()).filter((command) => command?.endsWith('km/h'));
  expect(speeds).toEqual(['8 km/h', '5 km/h', '12 km/h', '20 km/h']);
});

test.each([
  ['Pause', (rig: Rig) => void rig.do.pause(), 1],
  ['a rest', (rig: Rig) => rig.do.lap(), 5],
  ['“slower”', (rig: Rig) => void rig.do.adjustDeviceSetting('SPEED', false, 3), 13],
])('%s is told until the belt slows down', async (_, slow, speed) => {
  const rig = await running();
  rig.machine.refuse();
  slow(rig);
  await rig.pass(20);
  expect(rig.machine.belt().speed).toBeCloseTo(speed);
  await rig.told();
  rig.machine.setSpeed(speed + 2);
  await rig.pass(20);
  expect(await rig.told()).toEqual([]);
});

test.each(['the link was lost', 'the app was killed'])('a pause slows a belt that ran on while %s', async (what) => {
  const rig = await running();
  if (what === 'the link was lost') rig.machine.loseLink();
  else {
    rig.machine.set({ commands: 'refuse' });
    void rig.do.pause();
    await rig.relaunch();
    rig.machine.set({ commands: 'obey' });
  }
  await rig.pass(5);
  await rig.connect();
  rig.do.acknowledgeLoss();
  await rig.pass(12);
  expect([rig.state.activityStatus, rig.machine.belt().speed]).toEqual(['paused', 1]);
});

test.each([
  [
    'has walked since a pause',
    async (rig: Rig) => {
      await lap(rig);
      await lap(rig);
      await rig.do.pause();
      await rig.pass(15);
      rig.machine.setSpeed(2);
      await rig.pass(5);
      await rig.do.resume();
    },
    2,
  ],
  [
    'walks again what was chosen for such a step',
    async (rig: Rig) => {
      await rig.do.adjustDeviceSetting('SPEED', false, 13);
      await lap(rig);
      await rig.do.adjustDeviceSetting('SPEED', true, 3);
      await rig.pass(5);
      await lap(rig);
    },
    3,
  ],
])('a rest makes the belt no faster for somebody who %s', async (_, walk, speed) => {
  const steps = ['1 km', '2 km', '1 km'].map((description) => runAt(16, 2000, { description }));
  const rig = await running([...steps, restAt(5, 60), runAt(16, 400)]);
  await walk(rig);
  await rig.pass(15);
  expect(rig.machine.belt().speed).toBeCloseTo(speed);
  await lap(rig);
  expect(rig.machine.belt().speed).toBeCloseTo(speed);
});

test('a machine’s silence doesn’t make a rest resume at the speed of the sprint', async () => {
  const { monitor } = bluetooth;
  let isSilent = false;
  jest.spyOn(bluetooth, 'monitor').mockImplementation((id, from, listener) =>
    monitor(id, from, (value) => {
      if (!isSilent || from.characteristic !== characteristics.TREADMILL_DATA) listener(value);
    }),
  );
  const rig = await running();
  rig.do.lap();
  await rig.pass(1);
  isSilent = true;
  await rig.pass(4.5);
  await rig.told();
  await rig.do.pause();
  await rig.do.resume();
  isSilent = false;
  await rig.pass(10);
  expect(await rig.told()).toEqual(['1 km/h', '5 km/h']);
});

test('somebody else’s belt is told nothing, and the runner chooses again', async () => {
  const rig = await running();
  rig.machine.loseLink();
  await rig.connect('used');
  rig.machine.press('start');
  rig.machine.setSpeed(4);
  await rig.pass(5);
  await rig.do.resumeWithDevice();
  await rig.pass(20);
  expect([rig.machine.belt().speed, rig.machine.connected()]).toEqual([4, []]);
  expect(rig.state).toMatchObject({ activityStatus: 'paused', isDeviceLost: true, device: null });
  expect(rig.ble.read().error?.message).toMatch(/already running/);

  await rig.connect('full');
  await rig.do.resumeWithDevice();
  expect(rig.state).toMatchObject({ activityStatus: 'active', isDeviceLost: false });
});

test('whoever starts the belt at its console after a long pause sets its speed, until the app is used', async () => {
  const rig = await running([runAt(16, 2000), restAt(5, 30), runAt(16, 2000), runAt(14, 2000)]);
  rig.machine.press('pause');
  await rig.pass(120);
  rig.machine.press('start');
  await rig.pass(10);
  expect([rig.state.activityStatus, await rig.told()]).toEqual(['active', []]);
  rig.machine.setSpeed(6);
  await rig.pass(10);
  await rig.do.adjustDeviceSetting('SPEED', true);
  expect(await rig.told()).toEqual(['6.1 km/h']);
  await lap(rig);
  expect(await rig.told()).toEqual(['5 km/h', '0 %']);
  await lap(rig);
  expect(await rig.told()).toEqual(['0 %', '6.1 km/h']);
});

test.each([
  ['while the link is away', async (rig: Rig) => (rig.machine.setSpeed(6), await rig.pass(10), await rig.connect())],
  ['just before it is back', async (rig: Rig) => (rig.machine.setSpeed(6), await rig.connect(), await rig.pass(1))],
  ['while the runner is asked', async (rig: Rig) => (await rig.connect(), await rig.pass(1), rig.machine.setSpeed(6))],
  [
    'long before the answer',
    async (rig: Rig) => (rig.machine.setSpeed(6), await rig.pass(5), await rig.connect(), await rig.pass(20)),
  ],
])('a belt slowed at its console %s stays slow after Resume', async (_, slow) => {
  const rig = await running();
  rig.machine.loseLink();
  await slow(rig);
  await rig.do.resumeWithDevice();
  await rig.pass(15);
  expect(rig.machine.belt().speed).toBeCloseTo(6);
  await lap(rig);
  await lap(rig);
  expect(rig.machine.belt().speed).toBeCloseTo(6);
});

describe('after the runner has let the machine go', () => {
  const END = { Pause: (rig: Rig) => void rig.do.pause(), Finish: (rig: Rig) => void rig.do.stop() };
  const LET_GO = {
    'which counts no distance': (rig: Rig) => rig.do.setDevice(null),
    'whose link is gone'(rig: Rig) {
      rig.machine.loseLink();
      rig.do.setDevice(null);
      rig.do.acknowledgeLoss();
      void rig.do.resume();
    },
  };

  test.each([
    ['Pause', 'which counts no distance', 'stopped', false],
    ['Finish', 'which counts no distance', 'stopped', false],
    ['Pause', 'whose link is gone', 'running', true],
    ['Finish', 'whose link is gone', 'running', true],
  ] as const)('%s with one %s: the belt is %s, with a warning: %s', async (end, how, phase, isWarned) => {
    const rig = await running();
    LET_GO[how](rig);
    await rig.pass(5);
    expect([rig.state.activityStatus, rig.state.device]).toEqual(['active', null]);
    END[end](rig);
    await rig.pass(5);
    expect([rig.machine.belt().phase, !!rig.ble.read().stopError]).toEqual([phase, isWarned]);
  });
});

test.each([
  ['speed', false, ['13 km/h']],
  ['incline', true, ['6 %', '6 %']],
])('a tap on the %s resets that alone, and never makes the belt faster', async (_, ofIncline, told) => {
  const rig = await running([runAt(13, 2000, { treadIncline: true })]);
  await rig.do.adjustDeviceSetting('SPEED', false, 3);
  await rig.do.adjustDeviceSetting('INCLINE', false);
  await rig.pass(10);
  await rig.told();
  await rig.do.reconfigureStep(ofIncline);
  await rig.pass(2);
  expect(await rig.told()).toEqual(ofIncline ? told : []);
  await rig.do.adjustDeviceSetting('SPEED', true, 3.5);
  await rig.pass(10);
  await rig.told();
  await rig.do.reconfigureStep(ofIncline);
  await rig.pass(2);
  expect(await rig.told()).toEqual(told);
});

test('“faster” while the belt speeds up goes on from where it is going, “slower” from where it is', async () => {
  const rig = await running([restAt(5, 60), runAt(15, 2000), runAt(15, 2000)]);
  rig.do.lap();
  await rig.pass(1);
  await rig.told();
  await rig.do.adjustDeviceSetting('SPEED', true);
  await rig.do.adjustDeviceSetting('SPEED', false);
  expect(await rig.told()).toEqual(['4.9 km/h']);
});

test('“faster” after late reports goes on from where the belt is going', async () => {
  const { monitor } = bluetooth;
  let late: (() => void)[] | undefined;
  jest
    .spyOn(bluetooth, 'monitor')
    .mockImplementation((id, from, listener) =>
      monitor(id, from, (value) => void (late ? late.push(() => listener(value)) : listener(value))),
    );
  const rig = await running();
  late = [];
  await rig.pass(1);
  void rig.do.pause();
  await rig.pass(15);
  void rig.do.resume();
  await rig.pass(1);
  const held = late;
  late = undefined;
  held.forEach((tell) => tell());
  await rig.pass(1);
  await rig.told();
  await rig.do.adjustDeviceSetting('SPEED', true);
  await rig.pass(25);
  expect(rig.machine.belt().speed).toBeCloseTo(16.1, 1);
});

test('a held button waits for a slow machine, so that letting go ends it', async () => {
  const rig = await running();
  const { write } = bluetooth;
  jest.spyOn(bluetooth, 'write').mockImplementation(async (...command) => {
    await new Promise<void>((resolve) => clock.setTimeout(resolve, 1000));
    await write(...command);
  });
  let isAnswered = false;
  void rig.do.adjustDeviceSetting('SPEED', true).then(() => (isAnswered = true));
  await rig.pass(0.5);
  expect(isAnswered).toBe(false);
  await rig.pass(1);
  expect(isAnswered).toBe(true);
});

test('a pause doesn’t speed a slow belt up', async () => {
  const rig = await running([restAt(0.8, 60)]);
  await rig.do.pause();
  await rig.pass(3);
  expect([await rig.told(), rig.machine.belt().speed]).toEqual([['0.8 km/h'], 0.8]);
  expect(storage.getString('RECORD_ACTIVITY_STATUS')).toBe('paused');
});

describe('what is chosen while the belt starts', () => {
  async function restarted() {
    const rig = await running();
    rig.machine.press('pause');
    await rig.pass(10);
    await rig.do.resume();
    await rig.pass(2);
    return rig;
  }
  const speeds = async (rig: Rig) => (await rig.told()).filter((command) => command?.endsWith('km/h'));

  test.each([
    [
      '“slower” three times',
      (rig: Rig) => [1, 2, 3].forEach(() => void rig.do.adjustDeviceSetting('SPEED', false)),
      0.8,
    ],
    ['“faster” once', (rig: Rig) => void rig.do.adjustDeviceSetting('SPEED', true), 16.1],
    ['4 km/h at the console', (rig: Rig) => rig.machine.setSpeed(4), 4],
  ])('%s: it goes to no more than that', async (_, choose, speed) => {
    const rig = await restarted();
    choose(rig);
    await rig.pass(30);
    expect(rig.machine.belt().speed).toBeCloseTo(speed, 1);
  });

  test('a machine that tells of its first speed still gets the run’s', async () => {
    const rig = await restarted();
    rig.machine.notify('2ada', [0x05, 0x64, 0]);
    await rig.pass(30);
    expect(await speeds(rig)).toEqual(['16 km/h']);
  });

  test('a neighbour’s belt that stood is only started', async () => {
    const rig = await running();
    rig.machine.loseLink();
    await rig.connect('used');
    await rig.told();
    await rig.do.resumeWithDevice();
    await rig.pass(20);
    expect(await rig.told()).toEqual(['start']);
  });
});

test.each([
  ['“slower” in the app', (rig: Rig) => void rig.do.adjustDeviceSetting('SPEED', false), 5.9],
  ['a pause at the console', (rig: Rig) => (rig.machine.press('pause'), rig.machine.press('start')), 6],
  [
    'a lost link',
    async (rig: Rig) => {
      rig.machine.loseLink();
      await rig.connect();
      await rig.pass(3);
      await rig.do.resumeWithDevice();
    },
    6,
  ],
])('%s, while the console still slows the belt, doesn’t undo that', async (_, happen, speed) => {
  const rig = await running();
  rig.machine.setSpeed(6);
  await rig.pass(1);
  await happen(rig);
  await rig.pass(20);
  expect(rig.machine.belt().speed).toBeCloseTo(speed);
  await lap(rig);
  await lap(rig);
  expect(rig.machine.belt().speed).toBeCloseTo(speed);
});

test.each([
  ['just before a pause', async (rig: Rig) => (rig.machine.setSpeed(8), await rig.do.pause())],
  ['in a pause', async (rig: Rig) => (await rig.do.pause(), await rig.pass(20), rig.machine.setSpeed(8))],
  [
    'while the app is dead in one',
    async (rig: Rig) => {
      await rig.do.pause();
      await rig.pass(10);
      rig.kill();
      rig.machine.setSpeed(8);
      await rig.relaunch(10);
      await rig.connect();
    },
  ],
])('a speed set at the console %s is the one that the run goes on at', async (_, set) => {
  const rig = await running();
  await set(rig);
  await rig.pass(10);
  await rig.do.resume();
  await rig.pass(15);
  expect(rig.machine.belt().speed).toBeCloseTo(8);
  await lap(rig);
  await lap(rig);
  expect(rig.machine.belt().speed).toBeCloseTo(8);
});

describe('who has raised a belt at its console and slowed it again has raised nothing', () => {
  const raiseAndSlow = async (rig: Rig, meanwhile?: () => Promise<void>) => {
    rig.machine.setSpeed(12);
    await rig.pass(1);
    await meanwhile?.();
    rig.machine.setSpeed(1);
    await rig.pass(0.5);
  };

  test.each([
    ['in a pause', (rig: Rig) => raiseAndSlow(rig)],
    [
      'in one with a kill',
      (rig: Rig) => raiseAndSlow(rig, async () => (await rig.relaunch(), await rig.connect(), await rig.pass(5))),
    ],
  ])('%s: Resume is no faster than what was lowered before', async (_, work) => {
    const rig = await running();
    await rig.do.adjustDeviceSetting('SPEED', false, 6);
    await rig.pass(10);
    await rig.do.pause();
    await rig.pass(15);
    await work(rig);
    await rig.do.resume();
    await rig.pass(25);
    expect(rig.machine.belt().speed).toBeLessThanOrEqual(10);
    await lap(rig);
    await lap(rig);
    expect(rig.machine.belt().speed).toBeLessThanOrEqual(10);
  });

  test('as a free run starts: it stays as slow', async () => {
    const rig = createRig();
    await rig.do.initialiseWorkout(plannedWith(undefined));
    await rig.connect();
    await rig.do.startDevice();
    await rig.do.start();
    await rig.pass(2);
    await raiseAndSlow(rig);
    await rig.pass(15);
    expect(rig.machine.belt().speed).toBe(1);
  });
});

test('“slower” on a belt that the console has all but slowed down goes on from there', async () => {
  const rig = await running();
  rig.machine.setSpeed(14.8);
  await rig.pass(0.9);
  await rig.do.adjustDeviceSetting('SPEED', false);
  expect(await rig.told()).toEqual(['14.7 km/h']);
});

test.each([
  [4, 0, 4],
  [4, 11, 4],
  [undefined, 0, 16],
  [undefined, 11, 16],
])(
  'a link lost as the belt starts again, its console set to %s, asked for %s s: it runs at %s',
  async (set, asked, speed) => {
    const rig = await running();
    rig.machine.press('pause');
    await rig.pass(12);
    await rig.do.resume();
    await rig.pass(1);
    rig.machine.loseLink();
    if (set) rig.machine.setSpeed(set);
    await rig.pass(6);
    await rig.connect();
    await rig.pass(asked);
    await rig.do.resumeWithDevice();
    await rig.pass(30);
    expect(rig.machine.belt().speed).toBeCloseTo(speed);
  },
);

test('a belt halted and started at its console, the app dead, gets faster by and by', async () => {
  const rig = await running([{ ...restAt(16, 40), intensity: Intensity.Active }, runAt(12, 2000)]);
  rig.kill();
  rig.machine.press('pause');
  await rig.relaunch(60);
  await rig.pass(5);
  rig.machine.press('start');
  await rig.connect();
  await rig.pass(0.5);
  await rig.do.resumeWithDevice();
  await rig.pass(3);
  expect(rig.machine.belt().speed).toBeLessThan(4);
  await rig.pass(12);
  expect(rig.machine.belt().speed).toBe(12);
});

test('a belt whose link is back isn’t left running under an unanswered question', async () => {
  const rig = await running();
  rig.machine.loseLink();
  await rig.connect();
  await rig.pass(9);
  expect(rig.machine.belt().speed).toBe(16);
  await rig.pass(12);
  expect(rig.machine.belt().speed).toBe(1);
  await rig.do.resumeWithDevice();
  await rig.pass(25);
  expect(rig.machine.belt().speed).toBe(16);
});
