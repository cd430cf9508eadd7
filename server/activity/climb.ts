import type { Sample } from './analyse.ts';

/** Metres. A receiver's height wavers by as much: added up, an hour on the flat would climb a mountain. */
const LOWEST_HILL = 3;

/** Every hill from its foot to its top. */
function climbOver(elevations: number[]): number {
  let climb = 0;
  let foot = Infinity;
  let top = -Infinity;
  // The end is as good as a valley.
  for (const height of [...elevations, -Infinity]) {
    top = Math.max(top, height);
    const isHill = top - foot >= LOWEST_HILL;
    if (isHill ? top - height < LOWEST_HILL : height >= foot) continue;
    if (isHill) climb += top - foot;
    foot = top = height;
  }
  return climb;
}

type Height = Pick<Sample, 'distance' | 'latitude' | 'longitude'> & { elevation: number };

/** Metres. A hill keeps its grade for longer than this. */
const SAME_GRADE = 10;
/** The change of grade at a place. No way bends up or down by more at half of its places, but errors do. */
const BENT = 0.04;

const gradeBetween = (a: Height, b: Height) => (b.elevation - a.elevation) / (b.distance - a.distance);

function isSteady(heights: Height[]): boolean {
  const bends: number[] = [];
  let [near, behind] = [0, 0];
  for (const here of heights) {
    while (heights[near]!.distance <= here.distance - SAME_GRADE) near++;
    while (behind < heights.length && heights[behind]!.distance < here.distance + SAME_GRADE) behind++;
    if (behind === heights.length) break;
    const before = heights[near - 1];
    if (before) bends.push(Math.abs(gradeBetween(before, here) - gradeBetween(here, heights[behind]!)));
  }
  return !(bends.sort((a, b) => a - b)[bends.length >> 1]! > BENT);
}

/** Each height as the mean of those around it, over so many metres of way. */
function meansAlong(heights: Height[], wayAt: (index: number) => number): number[] {
  const sums = [0];
  for (const { elevation } of heights) sums.push(sums.at(-1)! + elevation);
  let [from, to] = [0, 0];
  return heights.map(({ distance }, i) => {
    const [start, end] = [distance - wayAt(i) / 2, distance + wayAt(i) / 2];
    while (from > 0 && heights[from - 1]!.distance >= start) from--;
    while (heights[from]!.distance < start) from++;
    while (to < heights.length && heights[to]!.distance <= end) to++;
    while (heights[to - 1]!.distance > end) to--;
    return (sums[to]! - sums[from]!) / (to - from);
  });
}

/** Metres. Two visits to the same place are no farther apart. */
const PLACE = 15;
const METRES_PER_DEGREE = 111_195;
const roundToPlace = (degrees: number) => Math.round((degrees * METRES_PER_DEGREE) / PLACE);

/** Around each height: the mean of all that were heard there, however long after each other, and the visits. */
function heightsByPlace(heights: Height[]): { elevation: number; visits: number }[] {
  const narrow = Math.cos(((heights[0]?.latitude ?? 0) * Math.PI) / 180);
  const places = new Map<string, { x: number; y: number; way: number; sum: number }>();
  const visited = heights.map(({ distance, elevation, latitude, longitude }, i) => {
    const [east, north] = latitude && longitude ? [longitude * narrow, latitude] : [distance / METRES_PER_DEGREE, 0];
    const [x, y] = [roundToPlace(east), roundToPlace(north)];
    const place = places.get(`${x} ${y}`) ?? { x, y, way: 0, sum: 0 };
    places.set(`${x} ${y}`, place);
    // Whoever stands there hears the same error again and again.
    const way = Math.max(0.01, distance - (heights[i - 1]?.distance ?? 0));
    place.way += way;
    place.sum += way * elevation;
    return place;
  });
  const means = new Map(
    [...places.values()].map((place) => {
      const around = [-1, 0, 1].flatMap((x) => [-1, 0, 1].map((y) => places.get(`${place.x + x} ${place.y + y}`)));
      const way = around.reduce((sum, each) => sum + (each?.way ?? 0), 0);
      const elevation = around.reduce((sum, each) => sum + (each?.sum ?? 0), 0) / way;
      return [place, { elevation, visits: Math.max(1, way / (3 * PLACE)) }];
    }),
  );
  return visited.map((place) => means.get(place)!);
}

/** Metres of way over which a height from satellites has to be heard, at once or in several visits. */
const ENOUGH = 300;
/** The same with a barometer. */
const ENOUGH_WITH_BAROMETER = 20;

/**
 * A barometer hears every step of a hill. What a phone without one hears from satellites is metres off and drifts, but
 * a hill is as high at each visit.
 */
function steadied(heights: Height[]): number[] {
  if (isSteady(heights)) return meansAlong(heights, () => ENOUGH_WITH_BAROMETER);
  const places = heightsByPlace(heights);
  const known = heights.map((height, i) => ({ ...height, elevation: places[i]!.elevation }));
  return meansAlong(known, (i) => ENOUGH / places[i]!.visits);
}

/** Metres of climb in a run, measured by a phone or by a watch, which all have a barometer. */
export function climbOf(samples: Sample[], isPhone: boolean): number {
  let way = 0;
  const heights = samples.flatMap(({ elevation, ...sample }) => {
    way = Math.max(way, sample.distance);
    // A phone writes 0 for a height that it doesn't know.
    return elevation ? [{ ...sample, distance: way, elevation }] : [];
  });
  return Math.round(climbOver(isPhone ? steadied(heights) : heights.map(({ elevation }) => elevation)));
}
