import type { Bytes } from '@/platform/bluetooth';

interface Parameter {
  name: string;
  flag: number;
  numBytes: number;
  /** Of one raw step. */
  unit: string;
  signed?: boolean;
  /** What machines send for a figure that they don't have. */
  notAvailable?: readonly number[];
}

const NO_SINT16 = [0x7fff];
const NO_UINT16 = [0xffff];
const NO_UINT8 = [0xff];
const NO_ELEVATION = [0xffff, 0x7fff];

/** The fields of Treadmill Data in wire order, each with the bit of the flags that announces it. */
export const PARAMETERS = [
  { name: 'speed', flag: 0, numBytes: 2, unit: '0.01 km/h', notAvailable: NO_UINT16 },
  { name: 'averageSpeed', flag: 1, numBytes: 2, unit: '0.01 km/h', notAvailable: NO_UINT16 },
  { name: 'totalDistance', flag: 2, numBytes: 3, unit: 'm', notAvailable: [0xffffff] },
  { name: 'inclination', flag: 3, numBytes: 2, unit: '0.1 %', signed: true, notAvailable: NO_SINT16 },
  { name: 'rampAngleSetting', flag: 3, numBytes: 2, unit: '0.1 degree', signed: true, notAvailable: NO_SINT16 },
  { name: 'positiveElevationGain', flag: 4, numBytes: 2, unit: '0.1 m', notAvailable: NO_ELEVATION },
  { name: 'negativeElevationGain', flag: 4, numBytes: 2, unit: '0.1 m', notAvailable: NO_ELEVATION },
  { name: 'pace', flag: 5, numBytes: 1, unit: '0.1 km/min' },
  { name: 'averagePace', flag: 6, numBytes: 1, unit: '0.1 km/min' },
  { name: 'totalEnergy', flag: 7, numBytes: 2, unit: 'kcal', notAvailable: NO_UINT16 },
  { name: 'energyPerHour', flag: 7, numBytes: 2, unit: 'kcal', notAvailable: NO_UINT16 },
  { name: 'energyPerMinute', flag: 7, numBytes: 1, unit: 'kcal', notAvailable: NO_UINT8 },
  { name: 'heartRate', flag: 8, numBytes: 1, unit: 'bpm', notAvailable: NO_UINT8 },
  { name: 'metabolicEquivalent', flag: 9, numBytes: 1, unit: '0.1 MET', notAvailable: NO_UINT8 },
  { name: 'elapsedTime', flag: 10, numBytes: 2, unit: 's', notAvailable: NO_UINT16 },
  { name: 'remainingTime', flag: 11, numBytes: 2, unit: 's', notAvailable: NO_UINT16 },
  { name: 'forceOnBelt', flag: 12, numBytes: 2, unit: 'N', signed: true, notAvailable: NO_SINT16 },
  { name: 'powerOutput', flag: 12, numBytes: 2, unit: 'W', signed: true, notAvailable: NO_SINT16 },
] as const satisfies readonly Parameter[];

type FieldName = (typeof PARAMETERS)[number]['name'];
type Field = Parameter & { name: FieldName };

/** What a machine said, in raw steps. A figure that it left out, cut off or doesn't have is absent. */
export type TreadmillReport = Partial<Record<FieldName, number>>;

export type TreadmillData = TreadmillReport & Record<'speed' | 'totalDistance' | 'totalEnergy' | 'elapsedTime', number>;

export const emptyTreadmillData: TreadmillData = { speed: 0, totalDistance: 0, totalEnergy: 0, elapsedTime: 0 };

const FLAG_BYTES = 2;
const MORE_DATA = 0x0001;
const MAKERS_OWN = 0xe000;

const flagsOf = ([low = 0, high = 0]: Bytes) => high * 256 + low;

/** Bit 0 works the other way round: set, it says that more is to come, and the speed comes with the last part. */
export function decodeFlags(high: number, low: number): Field[] {
  const present = flagsOf([low, high]) ^ MORE_DATA;
  return PARAMETERS.filter(({ flag }) => present & (1 << flag));
}

const isPace = ({ name }: Field) => name === 'pace' || name === 'averagePace';

/** A later edition of the protocol gives each pace two bytes. Only the value's length tells which one a machine follows. */
function hasWidePaces(value: Bytes, fields: Field[]) {
  const wideLength = fields.reduce((sum, field) => sum + (isPace(field) ? 2 : field.numBytes), FLAG_BYTES);
  return value.length === wideLength && !(flagsOf(value) & MAKERS_OWN);
}

/** One notification, which may be only a part of a record. */
export function decodeTreadmillData(value: Bytes): TreadmillReport {
  const fields = decodeFlags(value[1] ?? 0, value[0] ?? 0);
  const widePaces = hasWidePaces(value, fields);
  const report: TreadmillReport = {};
  let offset = FLAG_BYTES;
  for (const field of fields) {
    // A wide pace has another unit as well, so it is passed over.
    if (widePaces && isPace(field)) {
      offset += 2;
      continue;
    }
    const { name, numBytes, signed, notAvailable } = field;
    if (offset + numBytes > value.length) break;
    const raw = value.slice(offset, offset + numBytes).reduceRight((sum, byte) => sum * 256 + byte, 0);
    offset += numBytes;
    if (!notAvailable?.includes(raw)) report[name] = signed && raw >= 0x8000 ? raw - 0x10000 : raw;
  }
  return report;
}

export const joinParts = (parts: readonly Bytes[]): TreadmillReport =>
  Object.assign({}, ...parts.map(decodeTreadmillData));

/** The report as it is shown: a speed or counter that it leaves out hasn't gone back to 0. */
export function carryOver(report: TreadmillReport, before = emptyTreadmillData): TreadmillData {
  const { speed, totalDistance, totalEnergy, elapsedTime } = before;
  return { speed, totalDistance, totalEnergy, elapsedTime, ...report };
}

/**
 * Gathers notifications into records and lets one through per window. Of each kind of packet the newest is kept until
 * then, so a machine that spreads its figures over several loses none of them to the window.
 */
export function createRecordGatherer(windowMs: number) {
  const waiting = new Map<number, Bytes>();
  let accepted: Bytes[] = [];
  let acceptedAt = -Infinity;
  let wasMoving = false;

  return {
    /** Gives the parts of a record once it is whole and its time has come. */
    take(value: Bytes, now: number): Bytes[] | null {
      if (value.length <= FLAG_BYTES) return null;
      const flags = flagsOf(value);
      waiting.delete(flags);
      waiting.set(flags, value);
      if (flags & MORE_DATA) return null;
      const isMoving = value[FLAG_BYTES] !== 0 || value[FLAG_BYTES + 1] !== 0;
      // A clock that was set back mustn't hold reports up.
      const isEarly = now >= acceptedAt && now - acceptedAt < windowMs;
      // That the belt has come to rest may be the machine's last word.
      if (isEarly && (isMoving || !wasMoving)) return null;
      wasMoving = isMoving;
      acceptedAt = now;
      accepted = [...waiting.values()];
      waiting.clear();
      return accepted;
    },

    latest: (): TreadmillReport | null => (accepted.length > 0 ? joinParts([...accepted, ...waiting.values()]) : null),
  };
}
