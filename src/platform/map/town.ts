/**
 * The made-up town that the local backend's map shows, the same everywhere on earth. The simulated phone and the sample
 * runners keep to its streets.
 */

/** A tile of this level holds the town once. */
export const TOWN_ZOOM = 12;
/** Along a tile's side, which is about 6 km long in Europe. */
export const STREETS = 32;

type Corner = readonly [column: number, row: number];
type Point = [x: number, y: number];

/** Where two streets meet, in streets from the tile's corner. Waves that repeat with each tile bend the grid. */
export function placeOf([column, row]: Corner): Point {
  const wave = (at: number, times: number) => Math.sin((2 * Math.PI * times * at) / STREETS);
  return [
    column + 0.9 * wave(row, 2) + 0.25 * wave(column + row, 5),
    row + 0.7 * wave(column, 3) + 0.2 * wave(row - column, 7),
  ];
}

/** Bounded by the streets around it. */
export interface Area {
  column: number;
  row: number;
  wide: number;
  high: number;
}

const FOUR = [0, 1, 2, 3];
export const PARKS: readonly Area[] = FOUR.flatMap((a) =>
  FOUR.map((b) => ({ column: 1 + 8 * a + b, row: 1 + 8 * b + a, wide: 2 + (b % 2), high: 2 })),
);
export const LAKES: readonly Area[] = [
  { column: 5, row: 20, wide: 2, high: 4 },
  { column: 21, row: 5, wide: 3, high: 2 },
];
/** From one end of the tile to the other. */
export const RIVER: Area = { column: 10, row: 0, wide: 1, high: STREETS };

const holds = ({ column, row, wide, high }: Area, [x, y]: Point) =>
  x > column && x < column + wide && y >= row && y < row + high;

const repeated = (at: number) => ((at % STREETS) + STREETS) % STREETS;
/** Between 0 and 1 without a pattern, and the same each time. */
const chance = ([x, y]: Point) => Math.abs((Math.sin(12.9898 * x + 78.233 * y) * 43_758.5453) % 1);

/** Without them all blocks would be alike. */
const MISSING = 0.22;

/** What leads from one corner to the next, if anything does. Large streets cross water on a bridge, the others end there. */
export function streetBetween(from: Corner, to: Corner): 'trunk' | 'secondary' | 'minor' | 'path' | undefined {
  const street = repeated(from[0] === to[0] ? from[0] : from[1]);
  const middle: Point = [repeated((from[0] + to[0]) / 2), repeated((from[1] + to[1]) / 2)];
  if (street % 4 === 0) return street === 12 ? 'trunk' : 'secondary';
  if ([...LAKES, RIVER].some((area) => holds(area, middle))) return undefined;
  if (PARKS.some((area) => holds(area, middle))) return 'path';
  return chance(middle) < MISSING ? undefined : 'minor';
}

/** The world's width in streets. */
const ROUND_THE_WORLD = STREETS * 2 ** TOWN_ZOOM;
const EARTH_METRES = 2 * Math.PI * 6_371_000;

/** In London, on the lake's eastern bank. Columns and rows count from the tile's corner. */
const HOME: Corner = [7, 22];
const HOME_TILE: Point = [2046 * STREETS, 1361 * STREETS];

function toEarth([x, y]: Point) {
  const fromEquator = Math.PI * (1 - (2 * (y + HOME_TILE[1])) / ROUND_THE_WORLD);
  return {
    latitude: (Math.atan(Math.sinh(fromEquator)) * 180) / Math.PI,
    longitude: (360 * (x + HOME_TILE[0])) / ROUND_THE_WORLD - 180,
  };
}

/** Near home. */
const METRES_PER_STREET =
  (EARTH_METRES / ROUND_THE_WORLD) * Math.cos((toEarth(placeOf(HOME)).latitude * Math.PI) / 180);

/** Rolling land, in metres above the sea. */
const heightAt = ([x, y]: Point) =>
  34 + 9 * Math.sin(x / 2.1) + 7 * Math.sin(y / 2.9 + 1) + 3 * Math.sin((x + y) / 1.3);

/** The marks of a way lie this far apart, in metres, and runners cut corners by a few of them. */
const STEP = 2;
const CORNER_STEPS = 9;

const mix = (from: Point, to: Point, share: number): Point => [
  from[0] + (to[0] - from[0]) * share,
  from[1] + (to[1] - from[1]) * share,
];

interface Round {
  metres: number;
  /** Evenly spaced; the last is the first again. */
  marks: Point[];
}

function measure(line: readonly Point[]): Round {
  const legs = line.slice(1).map(([x, y], i) => Math.hypot(x - line[i]![0], y - line[i]![1]) * METRES_PER_STREET);
  const metres = legs.reduce((sum, length) => sum + length, 0);
  const count = Math.round(metres / STEP);
  let leg = 0;
  let before = 0;
  const marks = Array.from({ length: count + 1 }, (_, i) => {
    const way = (metres * i) / count;
    while (leg < legs.length - 1 && before + legs[leg]! < way) before += legs[leg++]!;
    return mix(line[leg]!, line[leg + 1]!, (way - before) / legs[leg]!);
  });
  return { metres, marks };
}

const SIDES = [
  [0, 1],
  [1, 0],
  [0, -1],
  [-1, 0],
] as const;

/** The corners of the shortest way along streets, without the first. */
function wayTo(from: Corner, goal: Corner): Corner[] {
  const ways = new Map<string, Corner[]>([[String(from), []]]);
  // A map goes on to what is added meanwhile.
  for (const [key, way] of ways) {
    if (key === String(goal)) return way;
    const here = way.at(-1) ?? from;
    for (const [east, south] of SIDES) {
      const next: Corner = [here[0] + east, here[1] + south];
      if (!ways.has(String(next)) && streetBetween(here, next)) ways.set(String(next), [...way, next]);
    }
  }
  return [];
}

/** From home and back past these corners, which count from there. */
function walk(corners: readonly Corner[]): Round {
  const stops = [...corners, [0, 0]].map(([east, south]): Corner => [HOME[0] + east!, HOME[1] + south!]);
  const way: Corner[] = [HOME];
  for (const corner of stops.flatMap((stop, i) => wayTo(stops[i - 1] ?? HOME, stop))) {
    // Nobody runs into a street only to turn round in it.
    if (String(way.at(-2)) === String(corner)) way.pop();
    else way.push(corner);
  }
  const line = way.map(placeOf);
  const marks = measure(line).marks.slice(1);
  const rounded = marks.map((_, i): Point => {
    const near = Array.from({ length: 2 * CORNER_STEPS + 1 }, (__, at) =>
      marks.at((i + at - CORNER_STEPS) % marks.length)!,
    );
    const mean = (axis: 0 | 1) => near.reduce((sum, point) => sum + point[axis], 0) / near.length;
    return [mean(0), mean(1)];
  });
  return measure([rounded.at(-1)!, ...rounded]);
}

/** The runners' ways, by their corners in a round of size 1. */
const WAYS = {
  lake: [
    [0, 2],
    [-2, 2],
    [-2, -2],
    [0, -2],
  ],
  south: [
    [0, 0.5],
    [0.4, 0.5],
    [0.4, 1],
    [1, 1],
    [1, 0.3],
    [0.6, 0.3],
    [0.6, 0],
  ],
  north: [
    [0.5, 0],
    [0.5, -0.4],
    [1, -0.4],
    [1, -1],
    [0.3, -1],
    [0.3, -0.6],
    [0, -0.6],
  ],
  west: [
    [0, -1],
    [-0.5, -1],
    [-0.5, -0.7],
    [-1.1, -0.7],
    [-1.1, 0.5],
    [-0.6, 0.5],
    [-0.6, 0.8],
    [0, 0.8],
  ],
} satisfies Record<string, Corner[]>;

export type Way = keyof typeof WAYS;

const SIZES: Record<Way, [least: number, most: number]> = { lake: [1, 1], south: [2, 9], north: [2, 9], west: [4, 9] };

const rounds = new Map<string, Round>();

function roundOf(way: Way, size: number): Round {
  const key = `${way} ${size}`;
  const round =
    rounds.get(key) ?? walk(WAYS[way].map(([east, south]) => [Math.round(east * size), Math.round(south * size)]));
  rounds.set(key, round);
  return round;
}

/** After so many metres of a round, which is run again and again. */
function placeOn({ marks, metres }: Round, distance: number) {
  const steps = ((distance / metres) % 1) * (marks.length - 1);
  const [from, to] = [marks[Math.floor(steps)]!, marks[Math.floor(steps) + 1]!];
  const point = mix(from, to, steps % 1);
  const heading = (Math.atan2(to[0] - from[0], from[1] - to[1]) * 180) / Math.PI;
  return { ...toEarth(point), elevation: heightAt(point), heading: (heading + 360) % 360 };
}

/** A round of about five kilometres that never ends. */
export const placeOnRound = (distance: number) => placeOn(roundOf('south', 7), distance);

/** Where a runner is on a run of so many metres: on rounds as large as it has room for, and at last a little out and back. */
export const runAlong = (way: Way) => (metres: number) => {
  const [least, most] = SIZES[way];
  const times = Math.ceil(metres / roundOf(way, most).metres);
  let size = most;
  while (size > least && times * roundOf(way, size).metres > metres) size--;
  const round = roundOf(way, size);
  const wholeRounds = metres - (metres % round.metres);
  return (distance: number) =>
    placeOn(
      round,
      distance < wholeRounds ? distance : Math.max(0, Math.min(distance - wholeRounds, metres - distance)),
    );
};
