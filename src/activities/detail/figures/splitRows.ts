import type { Maybe, UnitOfMeasurementV2 } from '@/api';
import { calculateTimeDifference, convertSpeedToPace, metersPerUnit } from '@/text/units';

import { calcTargetPosition, calculateChartOpacity } from '../laps/lapBars';

/** Metres, seconds, and metres per second. */
export type Split = readonly Maybe<number>[];

interface SplitRow {
  label: string;
  pace: string;
  bar?: { width: `${number}%`; opacity: number };
  change?: { kind: 'faster' | 'slower' | 'even'; text: string };
}

export function splitRows(splits: readonly Split[], unit: UnitOfMeasurementV2): SplitRow[] {
  const speeds = splits.map(([, , speed]) => speed);
  const known = speeds.filter((speed) => typeof speed === 'number');
  const [min, max] = [Math.min(...known), Math.max(0, ...known)];
  const paceOf = (speed?: Maybe<number>) => convertSpeedToPace({ speed: speed ?? 0, toUnit: unit });

  return splits.map(([meters, , speed], index) => {
    const length = Math.round(((meters ?? 0) / metersPerUnit(unit) + Number.EPSILON) * 100) / 100;
    const before = speeds[index - 1];
    return {
      label: String(length < 1 ? length : index + 1),
      pace: paceOf(speed),
      bar:
        typeof speed === 'number'
          ? { width: calcTargetPosition(speed, max, true), opacity: calculateChartOpacity(speed, min, max) }
          : undefined,
      change:
        speed && before ? changeOf(calculateTimeDifference(paceOf(speed), paceOf(before)), speed > before) : undefined,
    };
  });
}

function changeOf(difference: string, isFaster: boolean): SplitRow['change'] {
  if (difference === '0:00') return { kind: 'even', text: difference };
  return isFaster ? { kind: 'faster', text: `+${difference}` } : { kind: 'slower', text: `-${difference}` };
}
