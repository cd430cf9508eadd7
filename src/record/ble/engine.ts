import { bluetooth } from '@/platform/bluetooth';
import { logger } from '@/services/logger';
import { Toast } from '@/ui/Toast';

import {
  BLEConnectError,
  BLEDisconnectError,
  BLELostConnectionError,
  BLESendCommandError,
  errorMessages,
} from './errors';
import { FIRST_FIELDS, type Hub } from './hub';
import { createMachine, type Machine, setListening } from './machine';
import { BLECommandType, determineDeviceCapabilities, DeviceCapabilities } from './protocol';
import { createScanner } from './scanner';
import { type BLEDevice, type BLEOperations, BLEState } from './types';

interface Attempt {
  device: BLEDevice;
  outcome?: Promise<boolean>;
  /** The link ended before it was set up. */
  hasDropped?: boolean;
}

export type Engine = ReturnType<typeof createEngine>;

const WARNING_TOAST_MS = 10_000;

const fieldsOf = (cause: unknown) => (cause instanceof Error ? { ...cause, message: cause.message } : cause);

/** Holds the link to one machine at a time, and turns every failure into a published error. */
export function createEngine(hub: Hub) {
  const { log } = hub;
  const scanner = createScanner(hub, handleError);
  let machine: Machine | undefined;
  let attempt: Attempt | undefined;
  /** Whose figures `deviceData` holds. */
  let dataId: string | undefined;

  function handleError(error: Error, cause?: unknown) {
    const newError = error.name === 'Error' ? {} : { name: error.name };
    log(`Handling error: ${JSON.stringify({ newError, originalError: fieldsOf(cause) })}.`);
    hub.set({ state: BLEState.ERROR, error });
    logger.info('ROT: Handling error.');
    scanner.endScan();
  }

  function clearError() {
    log('Clearing state error.');
    hub.set({ state: BLEState.READY, error: null });
  }

  /** The runner may be on any screen by now. The treadmill's screens put an alert in the toast's place. */
  function warnOfMovingBelt() {
    log('The belt may still be moving.');
    Toast.show({ type: 'error', text1: errorMessages.beltMayBeMoving, visibilityTime: WARNING_TOAST_MS });
    hub.set({ stopError: new BLESendCommandError(errorMessages.sendCommand) });
  }

  const clearStopError = () => hub.set({ stopError: null });

  function endLink(change: Parameters<Hub['set']>[0] = {}) {
    if (!machine) return;
    const ended = machine;
    machine = undefined;
    ended.close();
    hub.set({ isConnected: false, ...change });
    hub.disconnections.tell(ended.device);
  }

  function handleDeviceDisconnected(id: string, error: Error | null) {
    if (id === attempt?.device.id) attempt.hasDropped = true;
    if (id !== machine?.device.id) return;
    if (error) {
      log(`Device disconnected with error. Device: ${id}.`);
      log(`Device disconnected with error: ${error.message}. Device: ${id}`);
      endLink();
      handleError(new BLELostConnectionError(error.message), error);
    } else {
      log(`Device disconnected with no errors: ${id}`);
      // A scan tells of each machine once, so it would be missing from the list when the runner wants it back.
      const connectableDevices = new Map([...hub.fields().connectableDevices, [id, machine.device] as const]);
      endLink({ state: BLEState.READY, lastConnectedDevice: null, connectableDevices });
    }
  }

  async function disconnect({ id, name }: BLEDevice) {
    try {
      await bluetooth.disconnect(id);
    } catch (cause) {
      handleError(new BLEDisconnectError(errorMessages.disconnectError), cause);
      return false;
    }
    handleDeviceDisconnected(id, null);
    log(`Device disconnected: ${name}`);
    return true;
  }

  const letGo = ({ id }: BLEDevice) => bluetooth.disconnect(id).catch(() => {});

  function configureDeviceConnection(connected: Machine, capabilities: DeviceCapabilities) {
    const { device } = connected;
    const { deviceData, connectableDevices } = hub.fields();
    log(`Device connected: ${device.name}`);
    log(`Adding capabilities to device data: ${device.name}, ${device.id}. Capabilities: "${capabilities}"`);
    machine = connected;
    const kept = device.id === dataId ? deviceData : null;
    dataId = device.id;
    hub.set({
      state: BLEState.CONNECTED,
      error: null,
      lastConnectedDevice: device,
      isConnected: true,
      deviceData: { ...kept, capabilities },
      connectableDevices: new Map([...connectableDevices].filter(([id]) => id !== device.id)),
    });
    connected.open();
  }

  /** Resolves false without an error when the runner has chosen another machine meanwhile. */
  async function open(own: Attempt): Promise<boolean> {
    const { device } = own;
    try {
      if (machine && !(await disconnect(machine.device))) return false;
      if (attempt !== own) return false;
      const capabilities = determineDeviceCapabilities(await bluetooth.connect(device.id));
      own.hasDropped = false;
      log(`Device capabilities: ${capabilities}.`);
      if (capabilities === DeviceCapabilities.NONE) {
        if (attempt === own) handleError(new BLEConnectError(errorMessages.notCompatible));
      } else {
        const made = createMachine({
          device,
          capabilities,
          hub,
          handleError,
          clearError,
          onStopIgnored: warnOfMovingBelt,
          onStopObeyed: clearStopError,
        });
        if (attempt === own) await made.subscribe();
        if (own.hasDropped) throw new Error('The link ended while it was set up');
        if (attempt === own) {
          configureDeviceConnection(made, capabilities);
          return true;
        }
      }
    } catch (cause) {
      if (attempt === own) handleError(new BLEConnectError(errorMessages.connectError), cause);
    }
    const isChosenAgain = attempt !== own && (attempt ?? machine)?.device.id === device.id;
    if (!isChosenAgain) await letGo(device);
    return false;
  }

  async function connect(device: BLEDevice) {
    if (attempt?.outcome && attempt.device.id === device.id) return attempt.outcome;
    if (attempt) void letGo(attempt.device);
    else if (device.id === machine?.device.id) return true;
    const own: Attempt = (attempt = { device });
    own.outcome = open(own).finally(() => {
      if (attempt === own) attempt = undefined;
    });
    return own.outcome;
  }

  async function send(device: BLEDevice, type: BLECommandType, value = 0, isRepeat = false) {
    log(`Sending ${type} to device: ${device.name}. Value: ${value}`);
    const target = device.id === machine?.device.id ? machine : undefined;
    if (!target) {
      log('Error sending command to device: device not connected.');
      // The warning below says more.
      if (type !== BLECommandType.STOP) handleError(new BLESendCommandError(errorMessages.notConnected));
    }
    const isDone = (await target?.send(type, value, isRepeat)) ?? false;
    if (type === BLECommandType.STOP) (isDone ? clearStopError : warnOfMovingBelt)();
    return isDone;
  }

  const subscriptions = [
    bluetooth.onDisconnect(handleDeviceDisconnected),
    // Not every phone tells of the links that go down with its Bluetooth.
    bluetooth.onState((state) => state === 'poweredOn' || endLink()),
  ];

  const operations: BLEOperations = {
    configure() {
      // It was about an earlier run.
      clearStopError();
      return scanner.configure();
    },
    startScan: scanner.startScan,
    stopScan: scanner.stopScan,
    addConnectableDevices: scanner.addConnectableDevices,
    clearError,
    connect,
    disconnect,
    send,
    reset() {
      log('Resetting hook state.');
      clearError();
      hub.set({ connectableDevices: new Map() });
    },
    clearStopError,
    addListeningDevice: (device) => setListening(hub, device, true),
    readSignal: async ({ id }) => (id === machine?.device.id ? bluetooth.signal(id).catch(() => null) : null),
  };

  return {
    operations,
    latestReport: () => machine?.latestReport() ?? null,

    release() {
      log('Cleaning up BLE scan.');
      const linked = attempt ?? machine;
      attempt = undefined;
      endLink();
      if (linked) void letGo(linked.device);
      scanner.release();
      subscriptions.forEach((stop) => stop());
      hub.set(FIRST_FIELDS);
    },
  };
}
