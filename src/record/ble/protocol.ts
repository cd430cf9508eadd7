import type { Bytes, Characteristic } from '@/platform/bluetooth';
import { FASTEST_BELT } from '@/running/recording/constants';

/** The Bluetooth Fitness Machine Service, as far as the app speaks it. Treadmill Data has a file of its own. */

const uuid = (assigned: string) => `0000${assigned}-0000-1000-8000-00805f9b34fb`;

export const services = { FITNESS_DEVICE_SERVICE_UUID: uuid('1826') };

export const characteristics = {
  FITNESS_MACHINE_CONTROL_POINT: uuid('2ad9'),
  FITNESS_MACHINE_STATUS: uuid('2ada'),
  FITNESS_MACHINE_FEATURE: uuid('2acc'),
  TREADMILL_DATA: uuid('2acd'),
  TRAINING_STATUS: uuid('2ad3'),
  SPEED_RANGE: uuid('2ad4'),
};

const readCharacteristics = [
  characteristics.FITNESS_MACHINE_STATUS,
  characteristics.FITNESS_MACHINE_FEATURE,
  characteristics.TREADMILL_DATA,
];
const writeCharacteristics = [characteristics.FITNESS_MACHINE_CONTROL_POINT];

export const ofMachine = (name: keyof typeof characteristics): Characteristic => ({
  service: services.FITNESS_DEVICE_SERVICE_UUID,
  characteristic: characteristics[name],
});

export const DeviceCapabilities = { NONE: 'NONE', READ: 'READ', ALL: 'ALL' } as const;
export type DeviceCapabilities = keyof typeof DeviceCapabilities;

export const BLECommandType = { START: 'START', STOP: 'STOP', SPEED: 'SPEED', INCLINE: 'INCLINE' } as const;
export type BLECommandType = keyof typeof BLECommandType;

export const DeviceListenerEventType = {
  SafetyKeyPulled: 'SafetyKeyPulled',
  DeviceStopped: 'DeviceStopped',
  DevicePaused: 'DevicePaused',
  DeviceStarted: 'DeviceStarted',
  Other: 'Other',
} as const;
export type DeviceListenerEventType = keyof typeof DeviceListenerEventType;

export const TrainingStatusType = {
  Idle: 'Idle',
  Running: 'Running',
  PreWorkout: 'PreWorkout',
  PostWorkout: 'PostWorkout',
  Other: 'Other',
} as const;
export type TrainingStatusType = keyof typeof TrainingStatusType;

/** In km/h. */
export interface SpeedRange {
  min: number;
  max: number;
}

/** In km/h: every treadmill can be walked on. */
export const FASTEST_WALK = 6;

export const DEFAULT_SPEED_RANGE: SpeedRange = { min: 0, max: 20 };

export function determineDeviceCapabilities(offered: readonly Characteristic[]): DeviceCapabilities {
  const isOffered = (wanted: string) =>
    offered.some(
      ({ service, characteristic }) => service === services.FITNESS_DEVICE_SERVICE_UUID && characteristic === wanted,
    );
  if (!readCharacteristics.every(isOffered)) return DeviceCapabilities.NONE;
  return writeCharacteristics.every(isOffered) ? DeviceCapabilities.ALL : DeviceCapabilities.READ;
}

export function getEventTypeFromFitnessMachineStatus([opCode, parameter]: Bytes): DeviceListenerEventType {
  switch (opCode) {
    case 0x02:
      return parameter === 0x02 ? DeviceListenerEventType.DevicePaused : DeviceListenerEventType.DeviceStopped;
    case 0x03:
      return DeviceListenerEventType.SafetyKeyPulled;
    case 0x04:
      return DeviceListenerEventType.DeviceStarted;
    default:
      return DeviceListenerEventType.Other;
  }
}

const TARGET_SPEED_CHANGED = 0x05;

/** In km/h: the speed that the machine was given, at its console or by a command. */
export const getTargetSpeedFromStatus = ([opCode, low, high]: Bytes): number | undefined =>
  opCode === TARGET_SPEED_CHANGED && low !== undefined && high !== undefined ? (low + high * 256) / 100 : undefined;

const TRAINING_STATUSES: Record<number, TrainingStatusType> = {
  0x01: TrainingStatusType.Idle,
  0x0d: TrainingStatusType.Running,
  0x0e: TrainingStatusType.PreWorkout,
  0x0f: TrainingStatusType.PostWorkout,
};

/** The status comes after a byte of flags, and a text may follow it. A lone byte can only be the status. */
export const getTrainingStatusTypeFromData = (value: Bytes): TrainingStatusType =>
  TRAINING_STATUSES[value[1] ?? value[0] ?? 0] ?? TrainingStatusType.Other;

export function getSpeedRangeFromData(value: Bytes): SpeedRange {
  if (value.length !== 6) return DEFAULT_SPEED_RANGE;
  const speedAt = (offset: number) => (value[offset]! + value[offset + 1]! * 256) / 100;
  const [min, max] = [speedAt(0), speedAt(2)];
  // Every command is held within the range. One that begins at a run, or ends beyond any belt, was left empty or damaged.
  return min < max && min <= FASTEST_WALK && max <= FASTEST_BELT ? { min, max } : DEFAULT_SPEED_RANGE;
}

export const OpCode = { REQUEST_CONTROL: 0x00, SPEED: 0x02, INCLINE: 0x03, START: 0x07, STOP: 0x08 } as const;

export const REQUEST_CONTROL_COMMAND: Bytes = [OpCode.REQUEST_CONTROL];
export const START_COMMAND: Bytes = [OpCode.START];
export const STOP_COMMAND: Bytes = [OpCode.STOP, 0x01];

const MAX_INCLINE = 100;

const twoBytes = (value: number): Bytes => [value % 256, Math.floor(value / 256)];

/** Rounds up: 1.1 km/h, which is a shade over 110 hundredths, goes out as 111. */
export const convertSpeedToFTMSFormat = (kmh: number): Bytes => twoBytes(Math.ceil(kmh * 100));

/** Null for a speed that is no number. */
export function speedCommand(kmh: number, { min, max }: SpeedRange): { speed: number; bytes: Bytes } | null {
  if (Number.isNaN(kmh)) return null;
  const speed = Math.min(max, Math.max(min, Math.round(kmh * 10) / 10));
  // Rounded up, the top speed could lie outside the range, and be refused.
  const parameter = speed === max ? twoBytes(Math.round(max * 100)) : convertSpeedToFTMSFormat(speed);
  return { speed, bytes: [OpCode.SPEED, ...parameter] };
}

/** Null for an incline outside 0 to 10 %. */
export function inclineCommand(tenths: number): { incline: number; bytes: Bytes } | null {
  // Adding 0 turns a -0 into 0.
  const incline = Math.round(tenths) + 0;
  return incline >= 0 && incline <= MAX_INCLINE ? { incline, bytes: [OpCode.INCLINE, ...twoBytes(incline)] } : null;
}

export const ResultCode = { SUCCESS: 0x01, NOT_SUPPORTED: 0x02, FAILED: 0x04, CONTROL_NOT_PERMITTED: 0x05 } as const;

/** The Control Point's answer to a command; null for anything else that it sends. */
export const getResponseFromData = ([kind, opCode, result]: Bytes) =>
  kind === 0x80 && opCode !== undefined && result !== undefined ? { opCode, result } : null;
