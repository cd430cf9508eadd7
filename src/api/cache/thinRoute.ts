/** Of the 500 units of a drawing: less than a pixel on the tile that shows a run in the plan. */
const TOLERANCE = 4;
/** Laps of a track hide each other's corners, so they may be drawn more coarsely. */
const MOST_POINTS = 1000;

/**
 * A route drawing ("x,y x,y") with only the points that a small picture needs, or one so many times larger. Any other text
 * stays as it is. A phone does this for all runs of a season at once, so it works on plain numbers.
 */
export function thinRoute(drawing: string, detail = 1): string {
  // Rounded first, so that a drawing which is thin already comes out the same.
  const numbers = drawing
    .trim()
    .split(/[\s,]+/)
    .map((value) => Math.round(Number(value) * detail));
  if (numbers.length % 2 === 1 || !numbers.every(Number.isFinite)) return drawing;

  // Between two kept points, the one that lies furthest off their line is kept as well.
  const end = numbers.length - 2;
  const kept = new Set([0, end]);
  const stretches = [{ from: 0, to: end }];
  for (let stretch = stretches.pop(); stretch; stretch = stretches.pop()) {
    const { from, to } = stretch;
    const furthest = findFurthest(numbers, from, to);
    if (furthest === from) continue;
    kept.add(furthest);
    stretches.push({ from, to: furthest }, { from: furthest, to });
  }
  if (kept.size > MOST_POINTS) return thinRoute(drawing, detail / 2);
  return [...kept]
    .sort((a, b) => a - b)
    .map((i) => `${numbers[i]! / detail},${numbers[i + 1]! / detail}`)
    .join(' ');
}

/** The point between two others that lies furthest off the line between them; the first one when all are near it. */
function findFurthest(numbers: number[], from: number, to: number): number {
  const [x, y] = [numbers[from]!, numbers[from + 1]!];
  const [dx, dy] = [numbers[to]! - x, numbers[to + 1]! - y];
  const squaredLength = dx * dx + dy * dy || 1;
  let furthest = from;
  let most = TOLERANCE * TOLERANCE;
  for (let i = from + 2; i < to; i += 2) {
    const px = numbers[i]! - x;
    const py = numbers[i + 1]! - y;
    const along = Math.min(1, Math.max(0, (px * dx + py * dy) / squaredLength));
    const off = (px - along * dx) ** 2 + (py - along * dy) ** 2;
    if (off > most) {
      furthest = i;
      most = off;
    }
  }
  return furthest;
}
