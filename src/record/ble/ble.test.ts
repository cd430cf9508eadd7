import { bluetooth } from '@/platform/bluetooth';
import { clock } from '@/platform/clock';
import { simulatedDevice as phone } from '@/platform/simulator';
import { Toast } from '@/ui/Toast';

import { createBLE } from './ble';
import type { BLE } from './types';

const machines = phone.bluetooth;
type MachineName = Parameters<typeof machines.peripheral>[0];

let ble: BLE;

const turn = () => new Promise((resolve) => setTimeout(resolve));

async function pass(ms: number) {
  await turn();
  phone.clock.advance(ms);
  await turn();
}

async function connect(name: MachineName = 'full') {
  const device = machines.peripheral(name);
  await ble.configure();
  await ble.connect(device);
  return device;
}

/** A belt at 10 km/h, and no command noted yet. */
async function runOn(name?: MachineName) {
  const device = await connect(name);
  await ble.send(device, 'START');
  await ble.send(device, 'SPEED', 10);
  await pass(10_000);
  phone.calls.length = 0;
  return device;
}

const failure = () => ble.read().error && [ble.read().error!.name, ble.read().error!.message];
const found = () => [...ble.read().connectableDevices.values()].map(({ name }) => name);
const SEND_FAILED = ['BLESendCommandError', 'Failed to send device instruction.'];

beforeEach(() => {
  phone.reset();
  phone.clock.stop();
  ble = createBLE();
});
afterEach(async () => {
  ble.release();
  jest.restoreAllMocks();
  await turn();
});

describe('the phone', () => {
  test.each([
    ['poweredOff', 'BluetoothPoweredOff', /powered off/],
    ['unauthorized', 'IncorrectPermissions', /permissions/],
    ['unsupported', 'Error', /^$/],
    ['resetting', 'Error', /unknown Bluetooth error/],
  ] as const)('%s is an error until Bluetooth is on, and then an open list fills', async (state, name, message) => {
    machines.set({ state });
    await ble.configure();
    await ble.startScan();
    expect([ble.read().state, failure()]).toEqual(['READY', [name, expect.stringMatching(message)]]);
    machines.set({ state: 'poweredOn' });
    await turn();
    expect([ble.read().state, failure(), found().length]).toEqual(['SCANNING', null, 6]);
  });

  test.each([true, false])('a scan asked for during the set-up starts once ready, if still wanted: %s', async (is) => {
    machines.set({ state: 'unknown' });
    await ble.configure();
    void ble.startScan();
    await pass(500);
    expect([ble.read().state, failure()]).toEqual(['SETUP', null]);
    if (!is) ble.stopScan();
    machines.set({ state: 'poweredOn' });
    await pass(500);
    expect(machines.isScanning()).toBe(is);
    expect(phone.calls.filter(({ call }) => call === 'scan')).toHaveLength(is ? 1 : 0);
  });

  test.each([
    ['denied', 'IncorrectPermissions'],
    ['unavailable', undefined],
  ] as const)('on Android a permission that is %s gives %s', async (bluetooth, name) => {
    phone.phone.set({ platform: 'android' });
    phone.permissions.set({ bluetooth });
    await ble.configure();
    expect(ble.read().error?.name).toBe(name);
  });

  test('on Android a list searches only once a refused permission is granted', async () => {
    phone.phone.set({ platform: 'android' });
    phone.permissions.set({ bluetooth: 'denied' });
    await ble.configure();
    ble.clearError();
    await ble.startScan();
    expect([failure()?.[0], machines.isScanning()]).toEqual(['IncorrectPermissions', false]);
    phone.permissions.set({ bluetooth: 'granted' });
    await ble.startScan();
    await turn();
    expect([failure(), machines.isScanning()]).toEqual([null, true]);
  });

  test('a scan lists named machines but the connected one, and ends with a failure', async () => {
    await connect('slow');
    await ble.startScan();
    expect(found()).toEqual(['Full Control', 'Read Only', 'Just Used', 'Ask First', 'Rowing Machine']);
    await ble.connect(machines.peripheral('incompatible'));
    await turn();
    expect([failure()?.[1], machines.isScanning()]).toEqual(['The selected device is not compatible.', false]);
    expect(machines.connected()).toEqual([]);
  });
});

describe('the link', () => {
  test('a machine that the runner lets go can be chosen again, also when no scan runs', async () => {
    await connect('slow');
    await ble.disconnect(machines.peripheral('slow'));
    expect([ble.read().lastConnectedDevice, found()]).toEqual([null, [machines.peripheral('slow').name]]);
  });

  test('another machine takes the place of the first, with none of its figures', async () => {
    const first = await runOn('slow');
    const ended = jest.fn();
    ble.onDisconnected(ended);
    await ble.connect(machines.peripheral('readOnly'));
    expect([machines.connected(), ended.mock.calls]).toEqual([['readOnly'], [[first]]]);
    expect([ble.read().deviceData, ble.latestReport()]).toEqual([{ capabilities: 'READ' }, null]);
    expect(await ble.send(first, 'SPEED', 12)).toBe(false);
    expect(failure()?.[1]).toBe('Device is not connected.');
  });

  test.each([
    [['full', 'slow'], [false, true], 'slow'],
    [['full', 'full'], [true, true], 'full'],
    [['full', 'slow', 'full'], [false, false, true], 'full'],
  ] as const)('of quick taps on %j the last one counts', async (names, outcomes, winner) => {
    await ble.configure();
    expect(await Promise.all(names.map((name) => ble.connect(machines.peripheral(name))))).toEqual(outcomes);
    await pass(500);
    expect([machines.connected(), failure(), ble.read().deviceData?.data?.speed]).toEqual([[winner], null, 0]);
  });

  test.each([
    ['is lost', () => machines.loseLink(), 'BLELostConnectionError', true],
    ['is closed by the machine', () => machines.loseLink({ cleanly: true }), undefined, false],
    ['goes down with Bluetooth', () => machines.set({ state: 'poweredOff' }), 'BluetoothPoweredOff', true],
  ])('a link that %s is told once, and the key is heard on the next', async (_, end, error, isKept) => {
    const events: string[] = [];
    const device = await runOn();
    ble.onDisconnected(() => events.push('ended'));
    ble.registerDeviceStatusListener((event) => events.push(event));
    end();
    const { isConnected, lastConnectedDevice } = ble.read();
    expect([isConnected, failure()?.[0], !!lastConnectedDevice]).toEqual([false, error, isKept]);

    machines.set({ state: 'poweredOn' });
    await ble.connect(device);
    await ble.connect(device);
    machines.press('safetyKey');
    expect([events, failure()]).toEqual([['ended', 'SafetyKeyPulled'], null]);
  });

  test('a key that is pulled while the link is set up is heard', async () => {
    const heard = jest.fn();
    ble.registerDeviceStatusListener(heard);
    const { monitor } = bluetooth;
    jest.spyOn(bluetooth, 'monitor').mockImplementationOnce(async (...status) => {
      await monitor(...status);
      machines.press('safetyKey');
    });
    await connect();
    expect(heard.mock.calls).toEqual([['SafetyKeyPulled']]);
  });

  test('a link that ends while it is set up is no connection', async () => {
    jest.spyOn(bluetooth, 'monitor').mockImplementationOnce(async () => machines.loseLink());
    await connect();
    expect([ble.read().isConnected, failure()?.[0]]).toEqual([false, 'BLEConnectError']);
  });
});

describe('reports', () => {
  test.each([
    ['ios', 'whole', 20],
    ['android', 'whole', 10],
    ['android', 'split', 10],
    ['ios', 'cut', 20],
  ] as const)('on %s, %s records come %d times in ten seconds', async (platform, records, count) => {
    phone.phone.set({ platform });
    machines.set({ records });
    await runOn();
    const heard = jest.fn();
    ble.onReport(heard);
    ble.clearLogs();
    await pass(10_000);

    expect(heard).toHaveBeenCalledTimes(count);
    expect(ble.rawLogs()).toHaveLength(records === 'split' ? count * 3 : count);
    for (const [report] of heard.mock.calls) expect(report).toMatchObject({ speed: 1000, inclination: 0 });
    const { totalDistance, elapsedTime } = ble.latestReport()!;
    expect([totalDistance, elapsedTime]).toEqual([
      Math.floor(machines.belt().metres),
      records === 'cut' ? undefined : 20,
    ]);
  });

  test('no halt, stop or key is lost to the window', async () => {
    await runOn();
    const heard: unknown[] = [];
    ble.onReport(({ speed }) => heard.push(speed));
    ble.registerDeviceStatusListener((event) => heard.push(event));
    for (const speed of [200, 0, 0]) machines.notify('2acd', [0, 0, speed, 0]);
    machines.press('stop');
    machines.press('safetyKey');
    expect(heard).toEqual([0, 'DeviceStopped', 'SafetyKeyPulled']);
  });
});

describe('commands', () => {
  test('a machine that is only read is written nothing', async () => {
    const device = await connect('readOnly');
    expect([await ble.send(device, 'START'), await ble.send(device, 'SPEED', 9)]).toEqual([true, true]);
    expect([machines.written(), ble.read().deviceData?.isListening]).toEqual([[], true]);
  });

  test('a running machine is not started', async () => {
    const device = await connect();
    machines.press('start');
    expect([await ble.send(device, 'START'), failure()?.[0], machines.written()]).toEqual([
      false,
      'BLERunningError',
      [],
    ]);
  });

  test('control is asked for when the machine demands it, on each link', async () => {
    const device = await connect('guarded');
    expect([await ble.send(device, 'START'), await ble.send(device, 'INCLINE', 20)]).toEqual([true, true]);
    machines.loseLink();
    await ble.connect(device);
    expect(await ble.send(device, 'STOP')).toBe(true);
    expect(machines.written()).toEqual(['07', '00', '07', '03 14 00', '08 01', '00', '08 01']);
    expect(failure()).toBeNull();
  });

  test.each(['refuse', 'fail'] as const)(
    'a command that machines %s is not done, and not repeated',
    async (commands) => {
      const device = await runOn();
      machines.set({ commands });
      expect([await ble.send(device, 'SPEED', 12), failure()]).toEqual([false, SEND_FAILED]);
      expect(machines.written()).toHaveLength(1);
    },
  );

  test.each([
    [1, true],
    [2, false],
  ])('a STOP that is refused %d times is done: %s', async (refusals, isDone) => {
    const device = await runOn();
    machines.refuse(refusals);
    expect(await ble.send(device, 'STOP')).toBe(isDone);
    expect([machines.written(), !failure()]).toEqual([['08 01', '08 01'], isDone]);
    ble.clearError();
    expect(!ble.read().stopError).toBe(isDone);
  });

  test.each(['stop', 'safetyKey'] as const)('STOP after %s at the console has not failed', async (button) => {
    const device = await runOn();
    machines.press(button);
    expect([await ble.send(device, 'STOP'), failure(), ble.read().stopError]).toEqual([true, null, null]);
  });

  test.each([
    ['has only just been started', 0, () => {}],
    ['said that it stopped as it started', 2000, () => machines.notify('2ada', [0x02, 0x01])],
  ])('a STOP that is refused by a machine that %s has failed', async (_, ms, atTheStart) => {
    const device = await connect();
    await pass(500);
    await ble.send(device, 'START');
    atTheStart();
    await pass(ms);
    machines.refuse(2);
    const toast = jest.spyOn(Toast, 'show');
    expect([await ble.send(device, 'STOP'), !!ble.read().stopError]).toEqual([false, true]);
    expect(toast.mock.calls).toMatchObject([[{ text1: expect.stringMatching(/belt may still be moving/) }]]);
    await ble.configure();
    expect(ble.read().stopError).toBeNull();
  });

  test('a STOP that a machine leaves unanswered, unlike its other commands, is repeated', async () => {
    const device = await runOn();
    jest.spyOn(bluetooth, 'write').mockResolvedValueOnce();
    const stopped = ble.send(device, 'STOP');
    await pass(2000);
    expect([await stopped, machines.belt().phase]).toEqual([true, 'stopped']);
  });

  test.each([
    [0, 'stopped', false],
    [1, 'stopped', false],
    [99, 'running', true],
  ])(
    'of STOPs the machine accepts and ignores %s: the belt is %s, and warned of: %s',
    async (ignored, phase, isTold) => {
      const device = await runOn();
      const { write } = bluetooth;
      let left = ignored;
      jest.spyOn(bluetooth, 'write').mockImplementation(async (...command) => {
        if (left-- > 0) machines.notify('2ad9', [0x80, 0x08, 0x01]);
        else await write(...command);
      });
      expect(await ble.send(device, 'STOP')).toBe(true);
      const passSlowly = async (seconds: number) => {
        for (let second = 0; second < seconds; second++) await pass(1000);
      };
      await passSlowly(2);
      // A damaged report of 0 km/h.
      machines.notify('2acd', [0, 0, 0, 0]);
      await passSlowly(10);
      expect([machines.belt().phase, !!ble.read().stopError]).toEqual([phase, isTold]);
      left = 0;
      await passSlowly(12);
      expect([machines.belt().phase, ble.read().stopError]).toEqual(['stopped', null]);
    },
  );

  test('a belt that is started again at its console is not stopped by an earlier STOP', async () => {
    const device = await runOn();
    machines.refuse(2);
    await ble.send(device, 'STOP');
    machines.press('stop');
    await pass(10_000);
    machines.press('start');
    machines.setSpeed(8);
    await pass(20_000);
    expect([machines.belt().phase, machines.written()]).toEqual(['running', ['08 01', '08 01']]);
  });

  test('a pause does not queue behind older speeds, nor is one written whose range was still being read', async () => {
    const device = await connect();
    const outcomes = [12, 13, 14, 1].map((speed) => ble.send(device, 'SPEED', speed));
    expect(await Promise.all(outcomes)).toEqual([false, true, true, true]);
    expect(machines.written()).toEqual(['02 64 00']);
  });

  test.each(['safetyKey', 'stop', 'pause'] as const)('after %s nothing that waited is written', async (button) => {
    const device = await connect('guarded');
    machines.press('start');
    const { write } = bluetooth;
    jest.spyOn(bluetooth, 'write').mockImplementationOnce(async (...command) => {
      await write(...command);
      machines.press(button);
    });
    const outcomes = [ble.send(device, 'SPEED', 12), ble.send(device, 'INCLINE', 60), ble.send(device, 'START')];
    expect(await Promise.all(outcomes)).toEqual([false, false, false]);
    expect([machines.written(), failure()]).toEqual([['02 b0 04'], null]);
  });

  test('STOP drops what waits', async () => {
    const device = await runOn();
    await Promise.all([ble.send(device, 'SPEED', 12), ble.send(device, 'INCLINE', 60), ble.send(device, 'STOP')]);
    expect(machines.written()).toEqual(['08 01']);
  });

  test('a machine that never answers is waited for once, also while timers rest', async () => {
    machines.set({ commands: 'silent' });
    const device = await connect();
    jest.spyOn(clock, 'setTimeout').mockReturnValue(0);
    const started = ble.send(device, 'START');
    await pass(2000);
    expect([await started, await ble.send(device, 'SPEED', 9), machines.belt().target]).toEqual([true, true, 9]);
  });

  test('a write that is never confirmed does not hold STOP up for ever', async () => {
    const device = await runOn();
    jest.spyOn(bluetooth, 'write').mockReturnValueOnce(new Promise(() => {}));
    const faster = ble.send(device, 'SPEED', 12);
    await turn();
    const stopped = ble.send(device, 'STOP');
    await pass(5000);
    expect([await faster, await stopped, machines.belt().phase]).toEqual([false, true, 'stopped']);
  });

  test('a link that is lost under STOP leaves the belt in doubt', async () => {
    const device = await runOn();
    machines.set({ commands: 'silent' });
    const stopped = ble.send(device, 'STOP');
    await turn();
    machines.loseLink();
    expect([await stopped, failure()?.[0], !!ble.read().stopError]).toEqual([false, 'BLELostConnectionError', true]);
  });

  test('a machine without incline says so once', async () => {
    const device = await runOn();
    jest.spyOn(bluetooth, 'write').mockImplementationOnce(async () => machines.notify('2ad9', [0x80, 0x03, 0x02]));
    expect([await ble.send(device, 'INCLINE', 0), failure()]).toEqual([false, SEND_FAILED]);
    ble.clearError();
    expect([await ble.send(device, 'INCLINE', 60), failure(), machines.written()]).toEqual([false, null, []]);
  });
});
