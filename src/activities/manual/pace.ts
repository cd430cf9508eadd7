import type { UnitOfMeasurementV2 } from '@/api/enums';
import type { ManualActivityLap } from '@/running/activity/manualLaps';
import { convertSpeedToPace, metersPerUnit, RECORD_UNIT_MAP_SHORT, ROUNDING_SLACK_SECONDS } from '@/text/units';

/** Seconds per kilometre or mile; 0 without a speed. */
export const paceOf = (speed: number, uom: UnitOfMeasurementV2): number => (speed > 0 ? metersPerUnit(uom) / speed : 0);

/** A pace keeps the distance and sets the time: in whole seconds, rounded up, or it would read a second faster. */
export function atPace(distance: number, pace: number, uom: UnitOfMeasurementV2): ManualActivityLap {
  const averageSpeed = pace > 0 ? metersPerUnit(uom) / pace : 0;
  const totalTime = distance > 0 && averageSpeed > 0 ? Math.ceil(distance / averageSpeed - ROUNDING_SLACK_SECONDS) : 0;
  return { distance, averageSpeed, totalTime };
}

/** "5:00 /km" */
export const paceText = (speed: number, uom: UnitOfMeasurementV2, gap = ' '): string =>
  `${convertSpeedToPace({ speed, toUnit: uom, truncate: true })}${gap}/${RECORD_UNIT_MAP_SHORT[uom]}`;
