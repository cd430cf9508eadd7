/** The vertical range of a chart, chosen so that a few wild samples don't flatten the rest. */
export type Range = [lower: number, upper: number];

export interface BoundsOptions {
  /** Widen the lower or the upper fence. */
  showLowValues?: boolean;
  showHighValues?: boolean;
  /** The whole extent of the values. */
  ignoreBounds?: boolean;
  /** The smallest span of the result. */
  minYRange?: number;
}

interface QuartileOptions extends BoundsOptions {
  /** Added to the fences' distance from the quartiles, counted in interquartile ranges. */
  rangeSensitivity?: number;
}

export interface DistributionOptions extends BoundsOptions {
  allowNegative?: boolean;
}

const FENCE = 1.5;
const WIDE_FENCE = 5;
/** Keeps the lowest sample off the chart's edge. */
const CLEARANCE = 0.01;

export const calculateMean = (values: readonly number[]): number =>
  values.length ? values.reduce((total, value) => total + value, 0) / values.length : 0;

/** Of the whole population. A mean of 0 counts as none. */
export const calculateStandardDeviation = (values: readonly number[], mean: number): number =>
  mean ? Math.sqrt(calculateMean(values.map((value) => (value - mean) ** 2))) : 0;

export function calculateBoundsIQR({
  yMin,
  yMax,
  q1,
  q3,
  rangeSensitivity = 0,
  ignoreBounds,
  showLowValues,
  showHighValues,
  minYRange,
}: QuartileOptions & Record<'yMin' | 'yMax' | 'q1' | 'q3', number>): Range {
  const floor = Math.max(yMin - CLEARANCE, 0);
  if (ignoreBounds) return drawable(floor, yMax, minYRange);

  const iqr = q3 - q1;
  const fence = FENCE + rangeSensitivity;
  const low = showLowValues ? Math.max(q1 - WIDE_FENCE * iqr, floor) : Math.max(q1 - fence * iqr, yMin);
  const high = Math.min(q3 + (showHighValues ? WIDE_FENCE : fence) * iqr, yMax);
  return drawable(low, high, minYRange);
}

export function calculateOutlierBounds({ yVals, ...options }: QuartileOptions & { yVals: readonly number[] }): Range {
  const sorted = [...yVals].sort((a, b) => a - b);
  const at = (share: number) => sorted[Math.floor(sorted.length * share)] ?? NaN;
  return calculateBoundsIQR({ ...options, yMin: at(0), q1: at(0.25), q3: at(0.75), yMax: sorted.at(-1) ?? NaN });
}

export function calculateDistributionBounds({
  data,
  showLowValues,
  showHighValues,
  minYRange,
  ignoreBounds,
  allowNegative,
}: DistributionOptions & { data: readonly number[] }): Range {
  if (!data.length) return [0, 1];
  // Spreading a long run's samples into arguments would overflow the stack.
  const min = data.reduce((a, b) => Math.min(a, b));
  const max = data.reduce((a, b) => Math.max(a, b));
  const floor = allowNegative ? min - CLEARANCE : Math.max(min - CLEARANCE, 0);
  if (ignoreBounds) return [floor, max];

  const mean = calculateMean(data);
  const deviation = calculateStandardDeviation(data, mean);
  const low = Math.max(mean - deviation * (showLowValues ? WIDE_FENCE : FENCE), floor);
  const high = Math.min(mean + deviation * (showHighValues ? WIDE_FENCE : FENCE), max);
  return drawable(low, high, minYRange);
}

export const determineYRange = ({ yValues, ...options }: DistributionOptions & { yValues: readonly number[] }): Range =>
  calculateDistributionBounds({ ...options, data: yValues });

function drawable(low: number, high: number, minYRange = 0): Range {
  if (Number.isNaN(low) || Number.isNaN(high) || (low === 0 && high === 0)) return [0, 1];
  const margin = minYRange ? Math.max(0, minYRange - (high - low)) / 2 : 0;
  return [low - margin, high + margin];
}
