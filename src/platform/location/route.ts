import { METRES_PER_DEGREE } from './delivery';

const START = { latitude: 51.5262, longitude: -0.1552 };
const ROUND_METRES = 5000;
const STEP_METRES = 2;

/** How often a round swings aside, how far (in radians), and where. Even counts make it end where it began. */
const BENDS = [
  [2, 0.45, 0.3],
  [4, 0.3, 2.1],
  [10, 0.4, 4],
  [22, 0.28, 1.2],
  [58, 0.12, 5.1],
] as const;

const angleAt = (metres: number) => (2 * Math.PI * metres) / ROUND_METRES;

/** Radians from north. */
function headingAt(metres: number): number {
  const angle = angleAt(metres);
  return BENDS.reduce((sum, [count, swing, shift]) => sum + swing * Math.sin(count * angle + shift), angle - 1.8);
}

let marks: { east: number; north: number }[] | undefined;

function walkRound() {
  const walked = [{ east: 0, north: 0 }];
  for (let metres = 0; metres < ROUND_METRES; metres += STEP_METRES) {
    const heading = headingAt(metres + STEP_METRES / 2);
    const { east, north } = walked.at(-1)!;
    walked.push({ east: east + STEP_METRES * Math.sin(heading), north: north + STEP_METRES * Math.cos(heading) });
  }
  return walked;
}

/** Where one is after this way along a winding round through a park, moved `aside` by some metres. */
export function placeOnRoute(metres: number, aside = { east: 0, north: 0 }) {
  marks ??= walkRound();
  const steps = (metres % ROUND_METRES) / STEP_METRES;
  const [from, to] = [marks[Math.floor(steps)]!, marks[Math.floor(steps) + 1]!];
  const east = from.east + (to.east - from.east) * (steps % 1) + aside.east;
  const north = from.north + (to.north - from.north) * (steps % 1) + aside.north;
  return {
    latitude: START.latitude + north / METRES_PER_DEGREE,
    longitude: START.longitude + east / METRES_PER_DEGREE / Math.cos((START.latitude * Math.PI) / 180),
    altitude: 42 + 14 * Math.sin(angleAt(metres) - 1) + 4 * Math.sin(5 * angleAt(metres)),
    heading: ((((headingAt(metres) * 180) / Math.PI) % 360) + 360) % 360,
  };
}
