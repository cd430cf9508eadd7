import { ONE_SEC_MS } from '@/text/time';

import { calculateOutlierBounds } from '../charts/yRange';

type Maybe<T> = T | null | undefined;

type Lap = Partial<Record<'averageSpeed' | 'distance' | 'movingTime', Maybe<number>>>;

const SHORT_LAP_METERS = 50;
const BRIEF_LAP_MS = 10 * ONE_SEC_MS;

/** Leaves out a last lap that is only the moment between the workout's end and the press on "finish". */
export function getLapsToDisplay<L extends Lap>({
  laps,
  rangeSensitivity = 0,
}: {
  laps: Maybe<readonly L[]>;
  rangeSensitivity?: number;
}): readonly L[] | undefined {
  if (!laps) return undefined;
  const yVals = laps.map((lap) => lap.averageSpeed).filter((speed) => typeof speed === 'number');
  const [lower, upper] = calculateOutlierBounds({ yVals, rangeSensitivity });

  const { distance, averageSpeed, movingTime }: Lap = laps.at(-1) ?? {};
  const isShort = !!distance && distance < SHORT_LAP_METERS;
  const isOutOfLine = !!averageSpeed && (averageSpeed > upper || averageSpeed < lower);
  const isBrief = !!movingTime && movingTime < BRIEF_LAP_MS;
  return (isShort && isOutOfLine) || isBrief ? laps.slice(0, -1) : laps;
}

/** A bar's length, 1 at the maximum. The scale is exponential, so that small differences of speed show. */
export function calcTargetPosition(value: number, maximum: number, asPercentage: true): `${number}%`;
export function calcTargetPosition(value: number, maximum: number, asPercentage?: false): number;
export function calcTargetPosition(value: number, maximum: number, asPercentage = false) {
  const share = Math.exp((value - maximum) / 2);
  return asPercentage ? `${share * 100}%` : share;
}

/** 0.5 for the fastest bar, rising towards 0.9 for slower ones. The minimum cancels out. */
export const calculateChartOpacity = (value: number, _minimum: number, maximum: number): number =>
  0.9 - 0.4 * calcTargetPosition(value, maximum);
