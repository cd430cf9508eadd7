import type { UnitOfMeasurementV2 } from '@/api/enums';
import { today } from '@/services/today';
import { ONE_DAY_MS } from '@/text/time';
import { convertMetersRounded } from '@/text/units';

type Maybe<T> = T | null | undefined;

export const ActivitiesTimeWindows = { WEEK: 'Week', MONTH: 'Month' } as const;
export type ActivitiesTimeWindows = (typeof ActivitiesTimeWindows)[keyof typeof ActivitiesTimeWindows];

export interface Period {
  tsRange?: Maybe<readonly number[]>;
  distance?: Maybe<number>;
  time?: Maybe<number>;
  activityCount?: Maybe<number>;
}

/** `x` is the period's start, `y` its distance in whole kilometres or miles. */
export interface SummaryChartPoint {
  x: number;
  y: number;
}

export const BAR_WIDTH = 8;
export const INNER_PADDING = 36;
export const PERIOD_WIDTH = BAR_WIDTH + INNER_PADDING;
/** Before the first point and after the last. */
const INSET = 36;

/** The history begins with the first period in which the runner ran. */
export function trimPeriods<P extends Period>(periods: Maybe<readonly P[]>): P[] {
  const first = periods?.findIndex(({ distance }) => (distance ?? 0) > 0) ?? -1;
  return first < 0 ? [] : periods!.slice(first);
}

/** The server's periods begin at midnight UTC, and are named by that calendar: local steps would slip by a day. */
export function addPeriods(start: number, count: number, timeWindow: ActivitiesTimeWindows): number {
  if (timeWindow === ActivitiesTimeWindows.WEEK) return start + count * 7 * ONE_DAY_MS;
  const date = new Date(start);
  return date.setUTCMonth(date.getUTCMonth() + count);
}

function currentPeriod(timeWindow: ActivitiesTimeWindows): number {
  const date = new Date(today());
  return date.setUTCDate(timeWindow === ActivitiesTimeWindows.WEEK ? date.getUTCDate() - date.getUTCDay() : 1);
}

interface ChartInput {
  data: readonly Maybe<Period>[];
  timeWindow: ActivitiesTimeWindows;
  unit: UnitOfMeasurementV2;
  viewWidth: number;
}

/** Oldest first. A short history gets empty periods before it, until the view is filled. */
export function getActivitySummaryChartData({ data, timeWindow, unit, viewWidth }: ChartInput): SummaryChartPoint[] {
  const points = data.flatMap((period) => {
    const x = period?.tsRange?.[0];
    return x ? [{ x, y: convertMetersRounded(period.distance, unit, 0) }] : [];
  });
  const missing = Math.max(0, Math.ceil(viewWidth / PERIOD_WIDTH) - points.length);
  const next = points[0]?.x ?? addPeriods(currentPeriod(timeWindow), 1, timeWindow);
  const empty = Array.from({ length: missing }, (_, i) => ({ x: addPeriods(next, i - missing, timeWindow), y: 0 }));
  return [...empty, ...points];
}

/** A point with its distance from the plot's left edge. */
export interface PlacedPoint extends SummaryChartPoint {
  left: number;
}

/** Linear in time, so that months stand a little unevenly. */
export function placePoints(points: readonly SummaryChartPoint[]): PlacedPoint[] {
  const first = points[0]?.x ?? 0;
  const span = (points.at(-1)?.x ?? 0) - first;
  const room = points.length * PERIOD_WIDTH - 2 * INSET;
  return points.map((point) => ({ ...point, left: INSET + (span ? (room * (point.x - first)) / span : 0) }));
}

/** Those whose bar shows between these two places of the plot. */
export const pointsBetween = (points: readonly PlacedPoint[], from: number, to: number): PlacedPoint[] =>
  points.filter(({ left }) => left + 1.5 * BAR_WIDTH >= from && left + 0.5 * BAR_WIDTH <= to);

/**
 * So many points around this place of the plot. Each keeps its position in the result from one call to the next, and one
 * that drops out leaves it to the one that comes in.
 */
export function pointsAround(points: readonly PlacedPoint[], place: number, count: number): PlacedPoint[] {
  const first = Math.max(0, Math.min(points.length - count, Math.round(place / PERIOD_WIDTH - count / 2)));
  const near = points.slice(first, first + count);
  const turn = (count - (first % count)) % count;
  return [...near.slice(turn), ...near.slice(0, turn)];
}

export function nearestPoint(points: readonly PlacedPoint[], place: number): PlacedPoint | undefined {
  const gap = ({ left }: PlacedPoint) => Math.abs(left + BAR_WIDTH - place);
  return points.reduce((best, point) => (best && gap(best) <= gap(point) ? best : point), points[0]);
}

/** The top of the scale: the next whole unit above the longest week, the next ten above the longest month. */
export function getScaleTop(points: readonly SummaryChartPoint[], timeWindow: ActivitiesTimeWindows): number {
  const longest = Math.max(0, ...points.map(({ y }) => y));
  return timeWindow === ActivitiesTimeWindows.WEEK ? longest + 1 : 10 * (Math.floor(longest / 10) + 1);
}
