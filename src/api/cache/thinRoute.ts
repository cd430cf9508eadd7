type Point = readonly [x: number, y: number];

/** Of the 500 units of a drawing: less than a pixel on the tile that shows a run in the plan. */
const TOLERANCE = 4;

/** How far a point lies from the line between two others. */
function distance([x, y]: Point, [fromX, fromY]: Point, [toX, toY]: Point): number {
  const [dx, dy] = [toX - fromX, toY - fromY];
  const length = dx * dx + dy * dy;
  const along = length && Math.min(1, Math.max(0, ((x - fromX) * dx + (y - fromY) * dy) / length));
  return Math.hypot(x - fromX - along * dx, y - fromY - along * dy);
}

/** A route drawing ("x,y x,y") with only the points that a small picture needs. Any other text stays as it is. */
export function thinRoute(drawing: string): string {
  // Rounded first, so that a drawing which is thin already comes out the same.
  const points = drawing
    .trim()
    .split(/\s+/)
    .map((pair) => pair.split(',').map((value) => Math.round(parseFloat(value))) as unknown as Point);
  if (!points.every((point) => point.length === 2 && point.every(Number.isFinite))) return drawing;

  // Between two kept points, the one that lies furthest off their line is kept as well.
  const kept = new Set([0, points.length - 1]);
  const stretches: (readonly [from: number, to: number])[] = [[0, points.length - 1]];
  for (let stretch = stretches.pop(); stretch; stretch = stretches.pop()) {
    const [from, to] = stretch;
    let furthest = from;
    let most = TOLERANCE;
    for (let i = from + 1; i < to; i++) {
      const off = distance(points[i]!, points[from]!, points[to]!);
      if (off > most) [furthest, most] = [i, off];
    }
    if (furthest === from) continue;
    kept.add(furthest);
    stretches.push([from, furthest], [furthest, to]);
  }
  return points
    .filter((_, i) => kept.has(i))
    .map((point) => point.join())
    .join(' ');
}
