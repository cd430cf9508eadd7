import BleManager, { type BleDisconnectPeripheralEvent, BleScanMode, type BleState } from 'react-native-ble-manager';

import { device, isAndroid } from '../device';
import { createListeners } from '../listeners';
import { location } from '../location';
import { withinTime } from '../patience';
import { fullUuid, shortUuid } from './common';
import type { Bluetooth, BluetoothState, Bytes, Characteristic, Peripheral } from './types';

export type { Bluetooth, BluetoothState, Bytes, Characteristic, Peripheral } from './types';

/** iOS would go on trying for ever. */
const CONNECT_LIMIT_MS = 20_000;
const DISCONNECT_LIMIT_MS = 2000;
/** Android starts with packets of 20 bytes. This size fills one radio packet; iOS asks for more by itself. */
const MTU = 247;
/** What iOS gives for a signal that it couldn't measure. */
const NO_SIGNAL = 127;
const ANDROID_12 = 31;

const STATES: Record<`${BleState}`, BluetoothState> = {
  on: 'poweredOn',
  off: 'poweredOff',
  turning_on: 'poweredOff',
  turning_off: 'poweredOff',
  resetting: 'resetting',
  unauthorized: 'unauthorized',
  unsupported: 'unsupported',
  unknown: 'unknown',
};

const states = createListeners<[BluetoothState]>();
const finds = createListeners<[Peripheral]>();
const scanErrors = createListeners<[Error]>();
const disconnections = createListeners<[string, Error | null]>();
/** By peripheral, then by characteristic. */
const monitors = new Map<string, Map<string, (value: Bytes) => void>>();
/** The names that this scan has told, by id; null while none runs. */
let found: Map<string, string | null> | null = null;
let lastState: BluetoothState | undefined;
let started: Promise<void> | undefined;

/** The library rejects with texts, and on iOS also with plain records. */
function asError(failure: unknown): never {
  const message = typeof failure === 'string' ? failure : (failure as { message?: string } | null)?.message;
  throw failure instanceof Error ? failure : new Error(message ?? 'Bluetooth failed');
}

const unanswered = () => new Error('The device did not answer in time');

const keyOf = ({ service, characteristic }: Characteristic) => `${fullUuid(service)} ${fullUuid(characteristic)}`;

/** iOS looks a characteristic up by the form in which the peripheral named it; Android takes either. */
const addressOf = (of: Characteristic) => [shortUuid(of.service), shortUuid(of.characteristic)] as const;

function causeOf({ peripheral, status, code, description }: BleDisconnectPeripheralEvent & { description?: string }) {
  if (!status && code == null) return null;
  return new Error(description ?? `Device ${peripheral} was disconnected`);
}

function listen() {
  // The library also sends this whenever the state is read.
  BleManager.onDidUpdateState(({ state }) => {
    if (STATES[state] === lastState) return;
    lastState = STATES[state];
    if (lastState !== 'poweredOn') found = null;
    states.tell(lastState);
  });
  // Android reports every advertisement, several a second. A name may come with a later one only.
  BleManager.onDiscoverPeripheral(({ id, name = null, rssi, advertising }) => {
    const localName = advertising?.localName || null;
    const shownName = name || localName;
    if (!found || found.get(id) === shownName) return;
    found.set(id, shownName);
    finds.tell({ id, name: shownName, localName, rssi: rssi === NO_SIGNAL ? null : rssi });
  });
  BleManager.onStopScan(({ status }) => {
    if (!status || !found) return;
    found = null;
    scanErrors.tell(new Error(`The scan failed with status ${status}`));
  });
  BleManager.onDisconnectPeripheral((event) => {
    monitors.delete(event.peripheral);
    disconnections.tell(event.peripheral, causeOf(event));
  });
  BleManager.onDidUpdateValueForCharacteristic((event) =>
    monitors.get(event.peripheral)?.get(keyOf(event))?.(event.value),
  );
}

/** Not before it is needed, since iOS asks for the permission then; and once, since iOS would drop its links. */
function start() {
  if (!started) listen();
  return (started ??= BleManager.start({ showAlert: false }).catch(asError));
}

async function open(id: string): Promise<Characteristic[]> {
  await BleManager.connect(id);
  // A peripheral that declines still works, with small packets.
  if (isAndroid()) await BleManager.requestMTU(id, MTU).catch(() => {});
  const { characteristics = [] } = await BleManager.retrieveServices(id);
  return characteristics.map((one) => ({
    service: fullUuid(one.service),
    characteristic: fullUuid(one.characteristic),
  }));
}

/** iOS answers before the link has ended. Its late word of that would end a new link to the same peripheral. */
async function disconnect(id: string) {
  const wasLinked = monitors.has(id);
  let stopListening = () => {};
  const ended = new Promise<void>((resolve) => {
    stopListening = disconnections.add((other) => other === id && resolve());
  });
  try {
    await BleManager.disconnect(id).catch(asError);
    // Not before: a link that couldn't be closed must still be heard.
    monitors.delete(id);
    if (wasLinked) await withinTime(DISCONNECT_LIMIT_MS, ended).catch(() => {});
  } finally {
    stopListening();
  }
}

export const bluetooth: Bluetooth = {
  async state() {
    // A phone without Bluetooth can't start, and says so when asked for its state.
    await start().catch((error: unknown) => isAndroid() || asError(error));
    return STATES[await BleManager.checkState()];
  },
  onState: states.add,

  async scan(service) {
    await start();
    const mine = (found = new Map());
    try {
      // Older Androids find nothing while the phone's location is off, and don't say so.
      if (isAndroid() && device.apiLevel < ANDROID_12) await location.switchOn();
      if (found !== mine) return;
      await BleManager.scan({ serviceUUIDs: [shortUuid(service)], scanMode: BleScanMode.LowLatency });
    } catch (failure) {
      found = null;
      asError(failure);
    }
  },
  async stopScan() {
    await started;
    // Without the permission, Android throws even at being told to stop.
    if (!found) return;
    found = null;
    await BleManager.stopScan().catch(asError);
  },
  onFound: finds.add,
  onScanError: scanErrors.add,

  async connect(id) {
    await start();
    try {
      const offered = await withinTime(CONNECT_LIMIT_MS, open(id), unanswered);
      if (!monitors.has(id)) monitors.set(id, new Map());
      return offered;
    } catch (failure) {
      await disconnect(id).catch(() => {});
      return asError(failure);
    }
  },
  disconnect,
  onDisconnect: disconnections.add,

  read: (id, from) => BleManager.read(id, ...addressOf(from)).catch(asError),
  write: (id, to, value) => BleManager.write(id, ...addressOf(to), [...value]).catch(asError),
  async monitor(id, from, listener) {
    monitors.get(id)?.set(keyOf(from), listener);
    await BleManager.startNotification(id, ...addressOf(from)).catch(asError);
  },
  signal: (id) => BleManager.readRSSI(id).catch(asError),
};
