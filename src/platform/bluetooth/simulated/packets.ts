/*
 * Encodes the state of a belt as the bytes a treadmill sends. The fields must follow the order of
 * the flags at the front, since nothing else marks them.
 */
import type { Bytes } from '../types';
import type { Belt } from './belt';

/** "split": in two parts, with a packet of the maker's own between them. "cut": at 20 bytes, which loses the time. */
export type RecordForm = 'whole' | 'split' | 'cut';

const SMALL_PACKET = 20;
const NOT_AVAILABLE = [0xff, 0x7f];

/**
 * Fractions are dropped and bytes beyond the length are lost: 1007 gives ef 03, and 65536 gives 00
 * 00.
 */
export const littleEndian = (value: number, length = 2): number[] =>
  Array.from({ length }, (_, index) => (Math.floor(value) >> (8 * index)) & 0xff);

/** The notifications of one Treadmill Data record. */
export function packetsOf(belt: Belt, form: RecordForm): Bytes[] {
  const speed = littleEndian(Math.round(belt.speed * 100));
  // Metres per second times 3.6 and then 100: 100 m in 36 s give 1000, which is 10 km/h.
  const averageSpeed = littleEndian(belt.seconds > 0 ? (belt.metres / belt.seconds) * 360 : 0);
  const distance = littleEndian(belt.metres, 3);
  const incline = [...littleEndian(belt.incline), ...NOT_AVAILABLE];
  const elevation = [0, 0, 0, 0];
  const energy = [...littleEndian(belt.metres * 0.07), 0xff, 0xff, 0xff];
  const heartRate = belt.phase === 'running' ? Math.round(90 + belt.speed * 5) : 0;
  const time = littleEndian(belt.seconds);

  const way = [...averageSpeed, ...distance, ...incline, ...elevation];
  const effort = [...energy, heartRate, ...time];
  if (form === 'split') {
    const steps = littleEndian(belt.metres * 0.9, 3);
    // The lowest flag bit is set in the parts without speed and clear in the last.
    return [
      [...littleEndian(0x001f), ...way],
      [...littleEndian(0x2001), ...steps],
      [...littleEndian(0x0580), ...speed, ...effort],
    ];
  }
  const whole = [...littleEndian(0x059e), ...speed, ...way, ...effort];
  return [form === 'cut' ? whole.slice(0, SMALL_PACKET) : whole];
}
