import type { ChartPoint } from '@/running/activity/chartSeries';

const SIMPLIFICATION = { THRESHOLD: 900, TOLERANCE: 1.4, SIMPLIFIED_THRESHOLD: 300 };

/** A long series without the points that lie on its line anyway, unless that leaves too few to show its shape. */
export function thinned(series: readonly ChartPoint[]): readonly ChartPoint[] {
  if (series.length <= SIMPLIFICATION.THRESHOLD) return series;
  const simplified = simplify(series, SIMPLIFICATION.TOLERANCE);
  return simplified.length > SIMPLIFICATION.SIMPLIFIED_THRESHOLD ? simplified : series;
}

/** Ramer–Douglas–Peucker, with a list in place of recursion, which a long run would take too deep. */
function simplify(series: readonly ChartPoint[], tolerance: number): ChartPoint[] {
  const kept = new Uint8Array(series.length);
  kept[0] = kept[series.length - 1] = 1;
  const stretches: [number, number][] = [[0, series.length - 1]];

  for (let stretch = stretches.pop(); stretch; stretch = stretches.pop()) {
    const [first, last] = stretch;
    const { x, y } = series[first]!;
    const [dx, dy] = [series[last]!.x - x, series[last]!.y - y];
    const length = dx * dx + dy * dy || 1;
    let farthest = 0;
    let most = tolerance * tolerance;
    for (let i = first + 1; i < last; i++) {
      const px = series[i]!.x - x;
      const py = series[i]!.y - y;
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
    if (farthest) {
      kept[farthest] = 1;
      stretches.push([first, farthest], [farthest, last]);
    }
  }
  return series.filter((_, index) => kept[index]);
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
