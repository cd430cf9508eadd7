import { type NativeHalf, turboModule, whenErased, whenKilled } from '../support/nativeHalf';

type Callback = (error?: unknown, value?: unknown) => void;

const isIOS = process.env.EXPO_OS === 'ios';
const id = isIOS ? '7f3c2a10-55d1-4e0b-9a44-0c1d2e3f00a1' : 'D2:4A:7C:19:00:A1';
const OFFERED = ['2acc', '2acd', '2ad3', '2ad4', '2ad9', '2ada'];
const VALUES: Record<string, number[]> = { '2ad3': [0x00, 0x01], '2ad4': [0x64, 0x00, 0x40, 0x06, 0x0a, 0x00] };

/** iOS lists short UUIDs in capitals; Android lists them short too, but spells them out in its notifications. */
const listed = (uuid: string) => (isIOS ? uuid.toUpperCase() : uuid);
const notified = (uuid: string) => (isIOS ? uuid : `0000${uuid}-0000-1000-8000-00805f9b34fb`);

const subscribed = new Set<string>();
let state = 'on';
whenErased(() => (state = 'on'));
/** As the machine was told it last: hundredths of km/h in two bytes. It starts at a crawl. */
let speed = [0x64, 0x00];
let kills = 0;
whenKilled(() => {
  subscribed.clear();
  kills++;
});

/** The one machine within reach. It takes every command. */
export const treadmill = {
  id,
  advertise: () =>
    bleManager.emit('onDiscoverPeripheral', {
      id,
      name: 'Belt One',
      rssi: -61,
      advertising: { localName: 'Belt One' },
    }),

  notify(characteristic: string, value: number[]) {
    if (!subscribed.has(characteristic)) return;
    const from = { peripheral: id, service: notified('1826'), characteristic: notified(characteristic) };
    bleManager.emit('onDidUpdateValueForCharacteristic', { ...from, value });
  },

  /** Its speed, and this many metres on the counter. */
  report: (metres: number) => treadmill.notify('2acd', [0x04, 0x00, ...speed, metres % 256, metres >> 8, 0]),

  loseLink() {
    subscribed.clear();
    const cause = isIOS ? { domain: 'CBErrorDomain', code: 6, description: 'The link timed out.' } : { status: 8 };
    bleManager.emit('onDisconnectPeripheral', { peripheral: id, ...cause });
  },
};

/** By the library's names: "on", "off", "unauthorized". */
export function setBluetoothState(next: string): void {
  state = next;
  bleManager.emit('onDidUpdateState', { state });
}

export const bleManager: NativeHalf = turboModule('BleManager', {
  start: (_: object, done: Callback) => done(),
  checkState(done: (state: string) => void) {
    setBluetoothState(state);
    done(state);
  },
  scan(_: object, done: Callback) {
    done();
    treadmill.advertise();
  },
  stopScan: (done: Callback) => done(),
  connect: (_id: string, _: object, done: Callback) => done(),
  requestMTU: (_id: string, mtu: number, done: Callback) => done(null, mtu),
  retrieveServices: (_id: string, _: string[], done: Callback) =>
    done(null, { id, characteristics: OFFERED.map((uuid) => ({ service: '1826', characteristic: listed(uuid) })) }),
  startNotification(_id: string, _service: string, characteristic: string, done: Callback) {
    subscribed.add(characteristic);
    done();
  },
  read: (_id: string, _service: string, characteristic: string, done: Callback) => done(null, VALUES[characteristic]),
  write(
    _id: string,
    _service: string,
    characteristic: string,
    [opCode, ...value]: number[],
    _: number,
    done: Callback,
  ) {
    if (opCode === 0x02) speed = value;
    if (opCode === 0x07) speed = [0x64, 0x00];
    done();
    treadmill.notify(characteristic, [0x80, opCode!, 0x01]);
  },
  readRSSI: (_id: string, done: Callback) => done(null, -61),
  disconnect(_id: string, _force: boolean, done: Callback) {
    subscribed.clear();
    const tell = () => bleManager.emit('onDisconnectPeripheral', { peripheral: id, ...(!isIOS && { status: 0 }) });
    // Android closes the link before it answers, iOS some time after.
    const killsSoFar = kills;
    if (isIOS) void outside.wait(20).then(() => kills === killsSoFar && tell());
    else tell();
    done();
  },
});
