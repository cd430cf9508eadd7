import type { Peripheral } from '@/platform/bluetooth';

import type { BLECommandType, DeviceCapabilities, DeviceListenerEventType, SpeedRange } from './protocol';
import type { TreadmillData, TreadmillReport } from './treadmillData';

export type BLEDevice = Peripheral;

export const BLEState = {
  SETUP: 'SETUP',
  READY: 'READY',
  SCANNING: 'SCANNING',
  CONNECTED: 'CONNECTED',
  ERROR: 'ERROR',
} as const;
export type BLEState = (typeof BLEState)[keyof typeof BLEState];

/** What is known of the machine connected last. It starts afresh with another machine. */
export interface DeviceData {
  capabilities?: DeviceCapabilities;
  speedRange?: SpeedRange;
  /** For showing: a speed or counter that a report leaves out keeps its last value. */
  data?: TreadmillData;
  /** The machine was started for a run. */
  isListening?: boolean;
}

export interface BLEFields {
  /** Doesn't tell whether a machine is connected: `isConnected` does. */
  state: BLEState;
  error: Error | null;
  /** Stays after a link that was lost, so that it can be offered again. */
  lastConnectedDevice: BLEDevice | null;
  isConnected: boolean;
  connectableDevices: ReadonlyMap<string, BLEDevice>;
  deviceData: DeviceData | null;
  /** The last STOP failed or had no effect, so the belt may still be moving. Outlasts `clearError`. */
  stopError: Error | null;
}

/** None of them throws or rejects: a failure is published as `error`. */
export interface BLEOperations {
  /** Asks for the permissions and follows the phone's Bluetooth from then on. */
  configure(): Promise<void>;
  /** One asked for before the set-up has ended starts once Bluetooth is ready. */
  startScan(): Promise<void>;
  stopScan(): void;
  reset(): void;
  clearError(): void;
  clearStopError(): void;
  /** Closes the link to any other machine first. */
  connect(device: BLEDevice): Promise<boolean>;
  disconnect(device: BLEDevice): Promise<boolean>;
  /**
   * `value` is km/h for SPEED and tenths of a percent for INCLINE. Commands are written one at a time, in order, and
   * resolve once the machine has answered. STOP goes first, drops those that wait, and is repeated once if it fails.
   * A stop, pause or safety key at the console drops them too. Dropped ones resolve false without an error. A STOP is
   * repeated until the belt is seen to obey. A failure of what `isRepeat` has been told already.
   */
  send(device: BLEDevice, command: BLECommandType, value?: number, isRepeat?: boolean): Promise<boolean>;
  addConnectableDevices(devices: BLEDevice[]): void;
  addListeningDevice(device: BLEDevice): void;
  /** In dBm; null when it can't be read. */
  readSignal(device: BLEDevice): Promise<number | null>;
}

export type BLEValue = BLEFields & BLEOperations;

/** Each listener is added once and hears whichever machine is connected, over any number of connections. */
export interface BLEEvents {
  /** Whole records: two a second on iOS and one on Android, and at once that of a belt that has come to rest. */
  onReport(listener: (report: TreadmillReport) => void): () => void;
  /** In km/h: what the machine says that it was given, at its console or by a command. Not every machine does. */
  onTargetSpeed(listener: (kmh: number) => void): () => void;
  registerDeviceStatusListener(listener: (event: DeviceListenerEventType) => void): () => void;
  /** The link has ended, for whatever cause. Comes before the error of a lost link is published. */
  onDisconnected(listener: (device: BLEDevice) => void): () => void;
}

/** Bluetooth as a plain module, for the recorder. Screens select from `useBLE`. */
export interface BLE extends BLEOperations, BLEEvents {
  read(): BLEValue;
  subscribe(listener: () => void): () => void;
  /** The connected machine's newest record, even one too soon for `onReport`: for the moment of a pause, lap or stop. */
  latestReport(): TreadmillReport | null;
  /** The "BLE: " lines since `clearLogs`. */
  logs(): readonly string[];
  /** The Treadmill Data values taken in since `clearLogs`, as Base64. */
  rawLogs(): readonly string[];
  /** At a run's set-up, so that it is saved with no other run's lines. */
  clearLogs(): void;
  /** Closes the link and ends the scan. */
  release(): void;
}
