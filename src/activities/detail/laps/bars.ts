import type { UnitOfMeasurementV2 } from '@/api';
import { cumulativeAverageLapsSpeed, cumulativeLapsDistance } from '@/running/activity/manualLaps';
import { ELEVATION_GAIN_THRESHOLD } from '@/text/constants/activities';
import { convertSpeedToPace, isSlowLap } from '@/text/units';

import { calcTargetPosition } from './lapBars';
import type { Lap, LapTarget } from './types';

/** Positions and sizes are percent of the chart. */
export interface LapBar {
  start: number;
  width: number;
  height: number;
  isSlow: boolean;
  isHilly: boolean;
  pace: string;
  /** The planned range of paces, from its slow end up. */
  band?: { bottom: number; height: number };
}

/** A narrower range couldn't be seen. */
export const THINNEST_TARGET = 2;

export const isHillyLap = ({ elevationGain }: Lap): boolean => (elevationGain ?? 0) > ELEVATION_GAIN_THRESHOLD;

/** Where a speed stands, in percent, on the scale that ends at the fastest one. */
export const percentOf = (speed: number, fastest: number): number => calcTargetPosition(speed, fastest) * 100;

/** One bar per lap: as wide as its share of the distance, and the higher the faster. */
export function lapBars(
  laps: readonly Lap[],
  targets: readonly LapTarget[] | undefined,
  unit: UnitOfMeasurementV2,
): LapBar[] {
  const ranges = laps.map((_, index) => {
    const { slow, fast } = targets?.[index]?.paces ?? {};
    return slow?.mps && fast?.mps ? { slow: slow.mps, fast: fast.mps } : undefined;
  });
  const fastest = laps.reduce(
    (most, { averageSpeed }, index) => (averageSpeed ? Math.max(most, averageSpeed, ranges[index]?.fast ?? 0) : most),
    0,
  );
  const meanSpeed = cumulativeAverageLapsSpeed(laps);
  const total = cumulativeLapsDistance(laps);
  const shareOf = (meters: number) => meters && (meters * 100) / total;

  let covered = 0;
  return laps.map((lap, index) => {
    const speed = lap.averageSpeed ?? 0;
    const start = shareOf(covered);
    covered += lap.distance ?? 0;
    const range = ranges[index];
    const bottom = range ? percentOf(range.slow, fastest) : 0;
    return {
      start,
      width: shareOf(lap.distance ?? 0),
      height: speed && percentOf(speed, fastest),
      isSlow: isSlowLap(speed, meanSpeed),
      isHilly: isHillyLap(lap),
      pace: convertSpeedToPace({ speed, toUnit: unit }),
      band: range && { bottom, height: Math.max(percentOf(range.fast, fastest) - bottom, THINNEST_TARGET) },
    };
  });
}
