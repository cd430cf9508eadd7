import type { Coordinate } from '@/platform/map';

const METERS_PER_DEGREE = 111_320;
/** Less than the width of the drawn line at the closest zoom that follows a runner. */
const FINEST_METERS = 1.5;
const MOST_POINTS = 2000;

/** The route with as few points as keep its shape: hours of fixes are too many to hand to a map. */
export function thinRoute(route: readonly Coordinate[]): Coordinate[] {
  let points = route;
  let tolerance = FINEST_METERS;
  do {
    points = simplify(points, tolerance / METERS_PER_DEGREE);
    tolerance *= 2;
  } while (points.length > MOST_POINTS);
  return points.map(({ latitude, longitude }) => ({ latitude, longitude }));
}

/** Douglas and Peucker's way: of each stretch, keep the point farthest from its chord, until none is far. */
function simplify(points: readonly Coordinate[], tolerance: number): readonly Coordinate[] {
  if (points.length < 3) return points;
  const squeeze = Math.cos((points[0]!.latitude * Math.PI) / 180);
  const isKept = new Uint8Array(points.length);
  isKept[0] = isKept[points.length - 1] = 1;
  const stretches: [first: number, last: number][] = [[0, points.length - 1]];

  for (let stretch = stretches.pop(); stretch; stretch = stretches.pop()) {
    const [first, last] = stretch;
    const from = points[first]!;
    const chordX = (points[last]!.longitude - from.longitude) * squeeze;
    const chordY = points[last]!.latitude - from.latitude;
    const chordSquared = chordX ** 2 + chordY ** 2 || 1;
    let farthest = 0;
    let largest = tolerance ** 2;
    for (let index = first + 1; index < last; index++) {
      const x = (points[index]!.longitude - from.longitude) * squeeze;
      const y = points[index]!.latitude - from.latitude;
      // Measured to the chord's ends too, or the turn of an out-and-back run would vanish.
      const along = Math.min(1, Math.max(0, (x * chordX + y * chordY) / chordSquared));
      const squared = (x - along * chordX) ** 2 + (y - along * chordY) ** 2;
      if (squared <= largest) continue;
      largest = squared;
      farthest = index;
    }
    if (!farthest) continue;
    isKept[farthest] = 1;
    stretches.push([first, farthest], [farthest, last]);
  }
  return points.filter((_, index) => isKept[index]);
}
