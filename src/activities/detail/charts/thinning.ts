import type { ChartPoint } from './chartSeries';

const SIMPLIFICATION = { THRESHOLD: 900, TOLERANCE: 1.4, SIMPLIFIED_THRESHOLD: 300 };

/** A long series without the points that lie on its line anyway, unless that leaves too few to show its shape. */
export function thinned(series: readonly ChartPoint[]): readonly ChartPoint[] {
  if (series.length <= SIMPLIFICATION.THRESHOLD) return series;
  const simplified = simplify(series, SIMPLIFICATION.TOLERANCE);
  return simplified.length > SIMPLIFICATION.SIMPLIFIED_THRESHOLD ? simplified : series;
}

const LONG_STRETCH = 64;

/**
 * Ramer–Douglas–Peucker, with a list in place of recursion. A long stretch is split in its middle part where it can be:
 * a steady, jittering figure such as cadence would be worn down from one end, in millions of steps.
 */
function simplify(series: readonly ChartPoint[], tolerance: number): ChartPoint[] {
  const kept = [series[0]!];
  const ends = [series.length - 1];
  let first = 0;
  while (ends.length > 0) {
    const last = ends[ends.length - 1]!;
    const margin = last - first > LONG_STRETCH ? Math.floor((last - first) * 0.4) : 0;
    const split =
      (margin && farthestBetween(series, first, last, tolerance, margin)) ||
      (last - first > 1 && farthestBetween(series, first, last, tolerance, 1));
    if (split) {
      ends.push(split);
    } else {
      kept.push(series[last]!);
      first = ends.pop()!;
    }
  }
  return kept;
}

/** The index of the point farthest from the segment, at least `margin` from its ends; 0 if none is beyond tolerance. */
function farthestBetween(
  series: readonly ChartPoint[],
  first: number,
  last: number,
  tolerance: number,
  margin: number,
) {
  const { x, y } = series[first]!;
  const dx = series[last]!.x - x;
  const dy = series[last]!.y - y;
  const length = dx * dx + dy * dy || 1;
  let farthest = 0;
  let most = tolerance * tolerance;
  for (let i = first + margin; i <= last - margin; i++) {
    const point = series[i]!;
    const px = point.x - x;
    const py = point.y - y;
    const along = (px * dx + py * dy) / length;
    const share = along < 0 ? 0 : along > 1 ? 1 : along;
    const offX = px - share * dx;
    const offY = py - share * dy;
    const squared = offX * offX + offY * offY;
    if (squared > most) {
      most = squared;
      farthest = i;
    }
  }
  return farthest;
}

/** The lowest and the highest point of each column of pixels, in their order: all that a screen can show of a line. */
export function extremesPerColumn(series: readonly ChartPoint[], columnOf: (x: number) => number): ChartPoint[] {
  const extremes: ChartPoint[] = [];
  for (let next = 0; next < series.length;) {
    const column = columnOf(series[next]!.x);
    let low = next;
    let high = next;
    for (; next < series.length && columnOf(series[next]!.x) === column; next++) {
      if (series[next]!.y < series[low]!.y) low = next;
      if (series[next]!.y > series[high]!.y) high = next;
    }
    extremes.push(series[Math.min(low, high)]!);
    if (low !== high) extremes.push(series[Math.max(low, high)]!);
  }
  return extremes;
}
