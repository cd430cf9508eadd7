/** The link to a treadmill, against the JavaScript of its library. */
import { Platform } from 'react-native';

import type { BLE } from '@/record/ble/types';

import { bleManager, setBluetoothState, treadmill } from './native/bleManager';
import { location } from './native/expoLocation';
import { androidPermissions } from './native/reactNative';
import { eraseHalves } from './support/nativeHalf';

const isIOS = Platform.OS === 'ios';
const onAndroid = isIOS ? test.skip : test;
const turn = () => outside.wait(5);
const written = () => bleManager.calls('write').map(([, , , bytes]) => bytes);

let ble: BLE;

beforeEach(() => {
  eraseHalves();
  ble = require('@/record/ble/ble').createBLE();
});
afterEach(async () => {
  ble.release();
  await outside.wait(30);
});

async function connect() {
  await ble.configure();
  await ble.startScan();
  const device = ble.read().connectableDevices.get(treadmill.id)!;
  expect(await ble.connect(device)).toBe(true);
  return device;
}

test('a machine is found, read and driven, and heard again after a lost link', async () => {
  const events: string[] = [];
  ble.registerDeviceStatusListener((event) => events.push(event));
  const device = await connect();
  expect(bleManager.calls('scan')).toMatchObject([[{ serviceUUIDs: ['1826'], seconds: 0 }, expect.anything()]]);
  expect(bleManager.calls('requestMTU')).toHaveLength(isIOS ? 0 : 1);

  treadmill.notify('2acd', [0x04, 0x04, 0x1a, 0x04, 0xd2, 0x04, 0x00, 0x58, 0x02]);
  expect(ble.read().deviceData).toMatchObject({ capabilities: 'ALL', data: { speed: 1050, totalDistance: 1234 } });
  expect(ble.rawLogs()).toEqual(['BAQaBNIEAFgC']);
  expect([await ble.send(device, 'START'), await ble.send(device, 'SPEED', 25)]).toEqual([true, true]);
  expect(written()).toEqual([[0x07], [0x02, 0x40, 0x06]]);
  expect(await ble.readSignal(device)).toBe(-61);

  treadmill.loseLink();
  const message = isIOS ? 'The link timed out.' : `Device ${device.id} was disconnected`;
  expect(ble.read()).toMatchObject({ isConnected: false, error: { name: 'BLELostConnectionError', message } });
  await ble.connect(device);
  treadmill.notify('2ada', [0x03]);
  expect(events).toEqual(['SafetyKeyPulled']);
});

test('the end of a closed link is not taken for the end of the next', async () => {
  const device = await connect();
  await ble.disconnect(device);
  expect(ble.read()).toMatchObject({ lastConnectedDevice: null, error: null });
  await ble.connect(device);
  await outside.wait(40);
  expect(ble.read().isConnected).toBe(true);
});

test('a link that could not be closed is still heard', async () => {
  const heard = jest.fn();
  ble.registerDeviceStatusListener(heard);
  const device = await connect();
  bleManager.answer('disconnect', (_id, _force, done) => done('Busy'));
  expect([await ble.disconnect(device), ble.read().isConnected]).toEqual([false, true]);
  treadmill.notify('2ada', [0x03]);
  expect(heard).toHaveBeenCalledWith('SafetyKeyPulled');
});

test('repeated advertisements redraw nothing, and a scan that fails later says so', async () => {
  await ble.configure();
  await ble.startScan();
  const before = ble.read();
  treadmill.advertise();
  expect(ble.read()).toBe(before);
  bleManager.emit('onStopScan', { status: 2 });
  expect(ble.read().error?.name).toBe('BLEScanError');
});

test('switching Bluetooth off ends the link, though the phone tells of no disconnection', async () => {
  await connect();
  setBluetoothState(isIOS ? 'off' : 'turning_off');
  expect(ble.read()).toMatchObject({ isConnected: false, error: { name: 'BluetoothPoweredOff' } });
  setBluetoothState('on');
  await turn();
  expect(ble.read().error).toBeNull();
});

test("the library's texts and records are reported as errors, and a failed attempt is called off", async () => {
  const failure = isIOS ? { code: 10, message: 'Out of reach' } : 'Out of reach';
  bleManager.answer('connect', (_id, _options, done) => done(failure));
  expect(await ble.connect({ id: treadmill.id, name: 'Belt One', localName: null, rssi: null })).toBe(false);
  expect(ble.logs().join()).toContain('"originalError":{"message":"Out of reach"}');
  expect(bleManager.calls('disconnect')).not.toHaveLength(0);
});

onAndroid('without the permissions the library is left alone', async () => {
  androidPermissions.answer('checkPermission', async (name) => !name.endsWith('BLUETOOTH_SCAN'));
  await ble.configure();
  await turn();
  expect(androidPermissions.calls('requestMultiplePermissions')).toEqual([[expect.objectContaining({ length: 4 })]]);
  expect(ble.read().error?.name).toBe('IncorrectPermissions');
  expect([...bleManager.calls('checkState'), ...bleManager.calls('stopScan')]).toEqual([]);
});

onAndroid.each([
  [26, 'FINE_LOCATION COARSE_LOCATION'],
  [30, 'FINE_LOCATION COARSE_LOCATION'],
  [31, 'BLUETOOTH_SCAN BLUETOOTH_CONNECT FINE_LOCATION COARSE_LOCATION'],
])('at API level %d Bluetooth takes %s', async (apiLevel, names) => {
  jest.replaceProperty(require('@/platform/device').device, 'apiLevel', apiLevel);
  await ble.configure();
  jest.restoreAllMocks();
  const [[asked]] = androidPermissions.calls('requestMultiplePermissions') as [[string[]]];
  expect(asked.join(' ').replace(/android\.permission\.(ACCESS_)?/g, '')).toBe(names);
});

onAndroid('up to Android 11 a search asks for the phone’s location to be on, and says when it stays off', async () => {
  jest.replaceProperty(require('@/platform/device').device, 'apiLevel', 30);
  location.answer('enableLocationServices', async () => false);
  await ble.configure();
  await ble.startScan();
  expect(ble.read().error?.name).toBe('BLEScanError');
  expect(bleManager.calls('scan')).toEqual([]);
  location.answer('enableLocationServices', async () => true);
  await ble.startScan();
  jest.restoreAllMocks();
  expect(bleManager.calls('scan')).toHaveLength(1);
});
