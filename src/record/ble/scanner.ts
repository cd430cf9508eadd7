import { bluetooth, type BluetoothState } from '@/platform/bluetooth';
import { clock } from '@/platform/clock';
import { isAndroid } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { IS_STAGING } from '@/services/environment';
import { logger } from '@/services/logger';

import {
  BLEScanError,
  BLESetupError,
  BluetoothPoweredOff,
  errorMessages,
  IncorrectPermissions,
  NotSupported,
} from './errors';
import type { Hub } from './hub';
import { services } from './protocol';
import { type BLEDevice, BLEState } from './types';

const POLL_PERIOD_MS = 500;
const POLL_LIMIT_MS = 30_000;

/** Publishes a failure, given with the system's own where there is one. */
export type HandleError = (error: Error, cause?: unknown) => void;

/** The phone's side of Bluetooth: permissions, the adapter's state and the search for machines. */
export function createScanner(hub: Hub, handleError: HandleError) {
  const { log } = hub;
  /** A list is open. A failure ends its scan; Bluetooth becoming ready starts it again. */
  let isWanted = false;
  let isScanning = false;
  let isPermitted = true;
  let stopFollowing: (() => void) | undefined;

  const isSettingUp = () => hub.fields().state === BLEState.SETUP;

  function handleBLEStateChange(state: BluetoothState) {
    if (state === 'poweredOn') {
      log('Entered powered on, ready, state state.');
      hub.set({ state: BLEState.READY, error: null });
      if (isWanted) void scan();
    } else if (state === 'poweredOff') {
      log('Entered powered off state.');
      handleError(new BluetoothPoweredOff(errorMessages.poweredOff));
    } else if (state === 'unsupported') {
      log('Entered device unsupported state.');
      // Emulators have no Bluetooth, and an error without a message opens no alert.
      handleError(IS_STAGING ? new Error('') : new NotSupported(errorMessages.notSupported));
    } else if (state === 'unauthorized') {
      log('Entered into unauthorized state.');
      handleError(new IncorrectPermissions(errorMessages.unauthorized));
    } else if (state !== 'unknown' || !isSettingUp()) {
      log(state === 'unknown' ? 'Entered device unknown state.' : `Entered unhandled BLE device state: ${state}.`);
      handleError(new Error(errorMessages.unknown));
    }
  }

  async function obtainAndroidPermissions() {
    try {
      log('Requesting Android permissions.');
      await permissions.ask('bluetooth');
      log('Checking Android permissions.');
      log('Checking Android required BLE permissions.');
      const outcome = await permissions.check('bluetooth');
      const isGranted = outcome === 'granted' || outcome === 'unavailable';
      if (isGranted) hub.set({ state: BLEState.READY });
      else handleError(new IncorrectPermissions(errorMessages.unauthorized));
      return isGranted;
    } catch (cause) {
      log('Android permissions request failed. Device not supported.');
      handleError(new NotSupported(errorMessages.notSupported), cause);
      return false;
    }
  }

  async function readState() {
    try {
      return await bluetooth.state();
    } catch (cause) {
      handleError(new BLESetupError(errorMessages.setupError), cause);
      return null;
    }
  }

  async function pollBluetoothState() {
    let state = await readState();
    for (let waited = 0; state === 'unknown' && isWanted && waited < POLL_LIMIT_MS; waited += POLL_PERIOD_MS) {
      await new Promise<void>((resolve) => clock.setTimeout(resolve, POLL_PERIOD_MS));
      state = await readState();
    }
    log('Polling for bluetooth state ended.');
    return state;
  }

  const failScan = (cause: unknown) => handleError(new BLEScanError(errorMessages.scanError), cause);

  async function scan() {
    hub.set({ state: BLEState.SCANNING });
    // Android bars an app that starts more than five scans in half a minute.
    if (isScanning) return;
    isScanning = true;
    log('Starting device scan.');
    await bluetooth.scan(services.FITNESS_DEVICE_SERVICE_UUID).catch(failScan);
  }

  function endScan() {
    log('Stopping device scan.');
    isScanning = false;
    if (!isSettingUp()) hub.set({ state: BLEState.READY });
    bluetooth.stopScan().catch(() => {});
  }

  function list(devices: BLEDevice[]) {
    const added = devices.map((device) => [device.id, device] as const);
    hub.set({ connectableDevices: new Map([...hub.fields().connectableDevices, ...added]) });
  }

  async function configure() {
    log('Configuring BLE.');
    isPermitted = !isAndroid() || (await obtainAndroidPermissions());
    if (!isPermitted) return;
    stopFollowing ??= bluetooth.onState(handleBLEStateChange);
    const state = await readState();
    if (state) handleBLEStateChange(state);
  }

  const subscriptions = [
    bluetooth.onScanError(failScan),
    bluetooth.onFound((device) => {
      if (!device.name || !isScanning) return;
      logger.info(`ROT: Found fitness device in scan: '${device.name}' / '${device.localName}', ${device.id}`);
      const { isConnected, lastConnectedDevice } = hub.fields();
      if (!isConnected || device.id !== lastConnectedDevice?.id) list([device]);
    }),
  ];

  return {
    endScan,
    configure,

    async startScan() {
      isWanted = true;
      // Without them, older Androids would search for ever and find nothing.
      if (!isPermitted) return configure();
      const state = await pollBluetoothState();
      if (!state || !isWanted || isSettingUp()) return;
      // iOS would scan in silence with Bluetooth off.
      if (state === 'poweredOn') await scan();
      else handleBLEStateChange(state);
    },

    stopScan() {
      isWanted = false;
      endScan();
    },

    addConnectableDevices(devices: BLEDevice[]) {
      if (hub.fields().state === BLEState.READY) list(devices);
    },

    release() {
      isWanted = false;
      endScan();
      stopFollowing?.();
      subscriptions.forEach((stop) => stop());
    },
  };
}
