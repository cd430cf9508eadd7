import type { UnitOfMeasurementV2 } from '@/api';
import { roundToDecimalPlace } from '@/text/numbers';
import { convertMetersRounded, formatPace, METERS_PER_KM, metersPerUnit, RECORD_UNIT_MAP_SHORT } from '@/text/units';

import type { ChartPoint } from './chartSeries';
import { extremesPerColumn } from './thinning';
import { determineYRange, type Range } from './yRange';

type Sides = Record<'top' | 'right' | 'bottom' | 'left', number>;

export interface PlotOptions {
  xAxisFormat?: 'raw' | 'distance';
  yAxisFormat?: 'raw' | 'pace' | 'elevation';
  uom?: UnitOfMeasurementV2;
  /** Smaller values are drawn higher. */
  invertY?: boolean;
  /** Outliers on that side stay in range. */
  showHighValues?: boolean;
  showLowValues?: boolean;
  /** All values stay in range. */
  ignoreBounds?: boolean;
  minYRange?: number;
  allowNegativeY?: boolean;
  showX?: boolean;
  showY?: boolean;
  maxYTickCount?: number;
  padding?: Partial<Sides>;
}

export interface Tick {
  at: number;
  label: string;
}

/** Everything in points from the drawing's top left corner. */
export interface Plot {
  bounds: Sides;
  points: ChartPoint[];
  xTicks: Tick[];
  yTicks: Tick[];
  /** Ends the row of x labels. */
  unitLabel?: string;
}

export const LABEL_OFFSET = { x: 2, y: 8 };
const LABEL_HEIGHT = 16;
const CHARACTER_WIDTH = 6.5;
const ROOM_FOR_UNIT = 32;
const LONG_LABEL = { characters: 4, padding: 8 };
const X_TICK_COUNT = 6;

export const Y_LABELS = {
  raw: String,
  pace: (seconds: number) => formatPace(seconds),
  elevation: (height: number) => String(Math.round(height)),
};

/** Works out where a series and its labels go in a drawing of the given size. */
export function plot(series: readonly ChartPoint[], width: number, height: number, options: PlotOptions): Plot {
  const { yAxisFormat = 'raw', invertY, showX = true, showY = true, maxYTickCount = 6, padding = {} } = options;
  const [lower, upper] = yRangeOf(series, options);
  const format = Y_LABELS[yAxisFormat];
  const isLowHill = yAxisFormat === 'elevation' && upper - lower < maxYTickCount - 1;
  const yCount = showY ? (isLowHill ? Math.round(upper - lower) : maxYTickCount) : 0;
  const yValues = tickValues([lower, upper], yCount, STEPS[yAxisFormat]);

  const hasLongLabels =
    yAxisFormat !== 'raw' && [lower, upper].some((end) => format(end).length > LONG_LABEL.characters);
  const longestLabel = Math.max(0, ...yValues.map((value) => format(value).length));
  const labelsWidth = longestLabel && longestLabel * CHARACTER_WIDTH + LABEL_OFFSET.y;
  const bounds = {
    top: padding.top ?? 0,
    right: width - (padding.right ?? 0),
    bottom: height - (padding.bottom ?? 0) - (showX ? LABEL_HEIGHT + LABEL_OFFSET.x : 0),
    left: (padding.left ?? 0) + (hasLongLabels ? LONG_LABEL.padding : 0) + labelsWidth,
  };

  const [first, last] = [series[0]?.x ?? 0, series.at(-1)?.x ?? 0];
  const toX = scale([first, last], [bounds.left, bounds.right]);
  const toY = scale(invertY ? [upper, lower] : [lower, upper], [bounds.bottom, bounds.top]);
  // What lies at the very bottom would be drawn as a line along the axis.
  const shown = (value: number) => (!invertY && value <= lower ? lower - 1 : value);
  const xAxis = xAxisOf(last, options);

  return {
    bounds,
    unitLabel: xAxis.unitLabel,
    points: extremesPerColumn(series, (x) => Math.floor(toX(x))).map(({ x, y }) => ({ x: toX(x), y: toY(shown(y)) })),
    yTicks: yValues.map((value) => ({ at: toY(value), label: format(value) })),
    xTicks: tickValues([first / xAxis.unit, last / xAxis.unit], showX ? X_TICK_COUNT : 0, STEPS.raw)
      .map((value) => ({ at: toX(value * xAxis.unit), label: xAxis.format(value * xAxis.unit) }))
      .filter(({ at }) => !xAxis.unitLabel || at < bounds.right - ROOM_FOR_UNIT),
  };
}

/** Metres. A stop is shorter than that, and a slow last kilometre is longer. */
const SHORTEST_STRETCH = 200;
/** Metres. A figure that wavers comes back into the range for so long. */
const LONGEST_GAP = 50;

/** Where the runner was much slower or faster for a while, which is no outlier. */
function stretchesOutside(series: readonly ChartPoint[], [lower, upper]: Range): ChartPoint[][] {
  const stretches: ChartPoint[][] = [];
  let current: ChartPoint[] | undefined;
  for (const point of series) {
    if (point.y < lower || point.y > upper) {
      if (!current) stretches.push((current = []));
      current.push(point);
    } else if (current && point.x - current.at(-1)!.x > LONGEST_GAP) current = undefined;
  }
  return stretches.filter((stretch) => stretch.at(-1)!.x - stretch[0]!.x >= SHORTEST_STRETCH);
}

function yRangeOf(series: readonly ChartPoint[], { allowNegativeY, ...options }: PlotOptions): Range {
  const rangeOf = (points: readonly ChartPoint[]) =>
    determineYRange({ ...options, yValues: points.map(({ y }) => y), allowNegative: allowNegativeY });
  const usual = rangeOf(series);
  const held = options.xAxisFormat === 'distance' ? stretchesOutside(series, usual).map(rangeOf) : [];
  const lower = Math.min(usual[0], ...held.map(([low]) => low));
  const upper = Math.max(usual[1], ...held.map(([, high]) => high));
  // A range of all values comes without its least span, and a constant series without any.
  const least = options.minYRange ?? (lower === upper ? 2 : 0);
  const margin = Math.max(0, least - (upper - lower)) / 2;
  return [lower - margin, upper + margin];
}

/** `unit` is what its ticks count in, so that they fall on round kilometres or miles. */
function xAxisOf(last: number, { xAxisFormat, uom = 'KILOMETERS' }: PlotOptions) {
  if (xAxisFormat !== 'distance') return { unit: 1, format: String };
  if (last > 0 && last < METERS_PER_KM) return { unit: 1, format: String, unitLabel: 'm' };
  return {
    unit: metersPerUnit(uom),
    format: (meters: number) => String(convertMetersRounded(meters, uom, 1)),
    unitLabel: RECORD_UNIT_MAP_SHORT[uom],
  };
}

const scale =
  ([from, to]: Range, [start, end]: Range) =>
  (value: number) =>
    start + ((value - from) / (to - from || 1)) * (end - start);

const decimalSteps = (smallestPower: number) =>
  Array.from({ length: 10 }, (_, index) => [1, 2, 5].map((digit) => digit * 10 ** (smallestPower + index))).flat();

const STEPS = {
  raw: decimalSteps(-3),
  elevation: decimalSteps(0),
  pace: [1, 2, 5, 10, 15, 20, 30, 60, 120, 300, 600, 1200, 1800, 3600],
};

/** The multiples within the range of the finest step that gives no more than `most`. */
function tickValues([lower, upper]: Range, most: number, steps: readonly number[]): number[] {
  const countOf = (step: number) => Math.floor(upper / step) - Math.ceil(lower / step) + 1;
  const step = most > 0 && steps.find((each) => countOf(each) <= most);
  if (!step) return [];
  const first = Math.ceil(lower / step);
  return Array.from({ length: countOf(step) }, (_, index) => roundToDecimalPlace((first + index) * step, 3));
}

export const linePath = (points: readonly ChartPoint[]): string =>
  points.map(({ x, y }, index) => `${index ? 'L' : 'M'}${Math.round(x * 10) / 10} ${Math.round(y * 10) / 10}`).join('');
