export type BluetoothState = 'poweredOn' | 'poweredOff' | 'unsupported' | 'unauthorized' | 'resetting' | 'unknown';

export interface Peripheral {
  id: string;
  name: string | null;
  /** The name in its advertisement. */
  localName: string | null;
  /** Signal strength in dBm. */
  rssi: number | null;
}

/** UUIDs are in their lower-case 128-bit form, in both directions. */
export interface Characteristic {
  service: string;
  characteristic: string;
}

export type Bytes = readonly number[];

/** A Bluetooth Low Energy central. Whatever can't be done rejects with an `Error`. */
export interface Bluetooth {
  /** On iOS the first call shows the system's permission prompt. */
  state(): Promise<BluetoothState>;
  onState(listener: (state: BluetoothState) => void): () => void;

  /** Looks for peripherals that advertise this service, until it is stopped. */
  scan(service: string): Promise<void>;
  stopScan(): Promise<void>;
  onFound(listener: (peripheral: Peripheral) => void): () => void;
  /** A scan that had started has failed. */
  onScanError(listener: (error: Error) => void): () => void;

  /** Connects, asks for packets as large as they can be, and lists what the peripheral offers. */
  connect(id: string): Promise<Characteristic[]>;
  disconnect(id: string): Promise<void>;
  /** The error is null when the link was closed on purpose. */
  onDisconnect(listener: (id: string, error: Error | null) => void): () => void;

  read(id: string, from: Characteristic): Promise<Bytes>;
  /** Resolves once the peripheral has confirmed the write. */
  write(id: string, to: Characteristic, value: Bytes): Promise<void>;
  /** Hears notifications or indications until the link ends. Resolves once the peripheral has agreed to send them. */
  monitor(id: string, from: Characteristic, listener: (value: Bytes) => void): Promise<void>;
  /** Of a connected peripheral, in dBm. */
  signal(id: string): Promise<number>;
}
