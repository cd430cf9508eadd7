/** Turns a few poses into an animation, always as large as its picture allows. */
import { build } from '../body.ts';
import {
  headParts,
  limbParts,
  NECK_IN_HEAD,
  type Outfit,
  PONYTAIL_IN_HEAD,
  type Side,
  SIDES,
  trunkParts,
  type View,
} from '../figure.ts';
import { filled, type Layer, type Moving, RATE, type Shape, stroked, svgOf } from '../lottie.ts';
import { hairs, kit, skins } from '../people.ts';
import type { Point, Tone } from '../shapes.ts';
import type { Depth, Equipment, Piece, Placement } from './equipment.ts';
import {
  type Foot,
  type Hand,
  type Joints,
  jointsBetween,
  type Limb,
  neckOf,
  type Place,
  type Pose,
  spine,
  turned,
} from './skeleton.ts';

/** How a movement goes from one pose to the next. 'rise' slows down like a jump, 'fall' gathers speed. */
type Pace = 'smooth' | 'even' | 'rise' | 'fall';
/** Of a movement that starts and ends gently, the share that is done at a share of its time. */
export const smooth = (t: number) => (1 - Math.cos(Math.PI * Math.min(1, Math.max(0, t)))) / 2;
const PACES: Record<Pace, (t: number) => number> = {
  smooth,
  even: (t) => t,
  rise: (t) => Math.sin((Math.PI * t) / 2),
  fall: (t) => 1 - Math.cos((Math.PI * t) / 2),
};

export type Step = readonly [pose: Pose, seconds: number, pace?: Pace];

export interface Exercise {
  view?: View;
  /** Each with the seconds that it takes to the next; the last leads back. The first is also the still drawing. */
  steps: readonly Step[];
  with?: readonly Equipment[];
  /** How far forward a loop leads. The picture goes along, and the ground passes by. */
  travel?: number;
  /** Lying, seen from above, the figure has a mat below it instead of the floor. */
  above?: boolean;
  /** Draws the legs in front of the arms. */
  legsFirst?: boolean;
  /** From the front, draws the far leg before the near one. */
  farFirst?: boolean;
}

const moved = (place: Place, by: number): Place => [place[0] + by, place[1], place[2] ?? 0];
const shifted = <T extends Hand | Foot>(limb: T, by: number): T =>
  limb.at ? { ...limb, at: moved(limb.at, by) } : limb;
const inPair = <T extends Hand | Foot>(limbs: T | readonly [T, T], change: (limb: T) => T) =>
  Array.isArray(limbs) ? ([change(limbs[0]), change(limbs[1])] as const) : change(limbs as T);

/** The same pose further on. */
export const ahead = (pose: Pose, by: number): Pose => ({
  ...pose,
  hips: moved(pose.hips, by),
  feet: inPair(pose.feet, (foot: Foot) => shifted(foot, by)),
  hands: inPair(pose.hands, (hand: Hand) => shifted(hand, by)),
});

/** The same loop from another step on. The first pose is also the drawing, so it should tell the exercise. */
export const startingAt = (index: number, steps: readonly Step[], travel = 0): readonly Step[] => [
  ...steps.slice(index),
  ...steps.slice(0, index).map(([pose, ...rest]): Step => [ahead(pose, travel), ...rest]),
];

const SIZE = 940;
const MARGIN = 34;
const FRAMES_APART = 3;
type Part = keyof ReturnType<typeof limbParts>;

/** Colours that stand out on the cards of both themes. Far limbs are paler, so that the near ones read first. */
const near: Outfit = { skin: skins[2], hair: hairs.brown, top: kit.sienna, shorts: kit.slate, shoes: kit.teal };
const HAZE = '#98A0AE';
const channels = (hex: string) => [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16));
const hazy = (hex: string) => {
  const haze = channels(HAZE);
  const mixed = channels(hex).map((value, i) => Math.round(value * 0.58 + haze[i]! * 0.42));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
};
const paler = ({ base, shade }: Tone): Tone => ({ base: hazy(base), shade: hazy(shade) });
const far: Outfit = { ...near, skin: paler(near.skin), shorts: paler(near.shorts), shoes: paler(near.shoes) };

interface Sample {
  frame: number;
  share: number;
  joints: Joints;
}

/** Where a drawing lies at a frame, and in percent whether it shows. */
type Track = readonly (readonly [
  frame: number,
  x: number,
  y: number,
  turn: number,
  stretch: number,
  opacity: number,
])[];

const TOLERANCE = [1, 1, 0.6] as const;

/** Leaves out the frames that straight lines between the others give as well. */
function thinned<T extends readonly number[]>(track: readonly T[], tolerance: readonly number[]): readonly T[] {
  const [first, last] = [track[0]!, track.at(-1)!];
  let [worst, split] = [1, 0];
  track.forEach((key, i) => {
    const t = (key[0]! - first[0]!) / (last[0]! - first[0]! || 1);
    key.slice(1).forEach((value, k) => {
      const off = Math.abs(first[k + 1]! + (last[k + 1]! - first[k + 1]!) * t - value) / tolerance[k]!;
      if (off > worst) [worst, split] = [off, i];
    });
  });
  if (!split) return [first, last];
  return [...thinned(track.slice(0, split + 1), tolerance), ...thinned(track.slice(split), tolerance).slice(1)];
}

const round = (value: number) => Math.round(value * 10) / 10;

function moving<T extends number | Point>(
  track: Track,
  pick: (key: Track[number]) => T,
  tolerance: readonly number[],
): Moving<T> {
  const flat = track.map((key) => [key[0], ...[pick(key)].flat()] as number[]);
  const kept = thinned(flat, tolerance);
  const value = (numbers: readonly number[]) =>
    (numbers.length > 2 ? [round(numbers[1]!), round(numbers[2]!)] : round(numbers[1]!)) as T;
  if (kept.length === 2 && kept[0]!.slice(1).every((x, i) => Math.abs(x - kept[1]![i + 1]!) < 0.05))
    return value(kept[0]!);
  return { even: true, frames: kept.map((numbers) => [numbers[0]!, value(numbers)] as const) };
}

interface Drawn {
  name: string;
  passes?: boolean;
  shapes: readonly Shape[];
  pivot?: Point;
  track: Track;
}

const toLayer = ({ name, shapes, pivot, track }: Drawn): Layer => ({
  name,
  shapes,
  pivot,
  parent: 'stage',
  at: moving(track, ([, x, y]): Point => [x, y], TOLERANCE),
  turn: moving(track, ([, , , turn]) => turn, TOLERANCE.slice(2)),
  scale: moving(track, ([, , , , stretch]): Point => [100, stretch * 100], [1, 0.6]),
  opacity: moving(track, ([, , , , , opacity]) => opacity, [1]),
});

/** `place` gives height upwards; drawings have it downwards. */
function trackOf(samples: readonly Sample[], place: (sample: Sample) => Placement): Track {
  let last: number | undefined;
  return samples.map((sample) => {
    const { at, turn = 0, stretch = 1, hidden = false } = place(sample);
    // Never the long way round to the same place.
    last = turn - 360 * Math.round((turn - (last ?? turn)) / 360);
    return [sample.frame, at[0], -at[1], last, stretch, hidden ? 0 : 100];
  });
}

/** From one joint to the next. A bone that points at the viewer is drawn shorter. */
function along(a: Place, b: Place, length: number): Placement {
  const [dx, dy] = [b[0] - a[0], b[1] - a[1]];
  return { at: a, turn: (Math.atan2(-dx, -dy) * 180) / Math.PI, stretch: Math.max(0.12, Math.hypot(dx, dy) / length) };
}

function boneAt(part: Part, { shoulder, elbow, wrist, palm, hip, knee, ankle, toes }: Limb): Placement {
  if (part === 'hand') return { ...along(wrist, palm, 1), stretch: 1 };
  if (part === 'forearm') return along(elbow, wrist, build.forearm);
  if (part === 'arm') return along(shoulder, elbow, build.arm);
  if (part === 'shin') return along(knee, ankle, build.shin);
  if (part === 'shoe') return { at: ankle, turn: toes };
  return along(hip, knee, build.thigh);
}

/** The ponytail lies along the floor, hangs down the back, and falls over a head that points down. */
const TAIL = [
  [-180, 8],
  [-90, 8],
  [0, -45],
  [90, 15],
  [105, 15],
  [137, -98],
  [180, -60],
] as const;
function ponytailAt(head: number): number {
  const next = Math.max(
    1,
    TAIL.findIndex(([at]) => at >= head),
  );
  const [[from, a], [to, b]] = [TAIL[next - 1]!, TAIL[next]!];
  return a + ((b - a) * (head - from)) / (to - from);
}

function trunkOf(samples: readonly Sample[], view: View): Drawn {
  const pathsAt = (curl: number) =>
    trunkParts(view, near, (up, forward) => {
      const [x, height] = spine(up, forward, curl);
      return [x, -height];
    });
  const curls = samples.map(({ frame, joints }) => [frame, joints.curl] as const);
  const kept = thinned(curls, [1.5]);
  const isStiff = kept.every(([, curl]) => curl === kept[0]![1]);
  return {
    name: 'trunk',
    shapes: pathsAt(curls[0]![1]).map(({ path, color }, i) =>
      filled(isStiff ? path : { frames: kept.map(([frame, curl]) => [frame, pathsAt(curl)[i]!.path]) }, color),
    ),
    track: trackOf(samples, ({ joints }) => ({
      at: joints.hips,
      turn: joints.lean,
      stretch: Math.cos((joints.bow * Math.PI) / 180),
    })),
  };
}

function headOf(samples: readonly Sample[], view: View): Drawn[] {
  const { head, ponytail } = headParts(view, near);
  const pivot = NECK_IN_HEAD[view];
  const onHead = ({ joints }: Sample): Placement => ({ at: neckOf(joints, view), turn: joints.head });
  const drawn: Drawn[] = [{ name: 'head', shapes: head, pivot, track: trackOf(samples, onHead) }];
  if (ponytail.length > 0) {
    const [x, y] = [PONYTAIL_IN_HEAD[0] - pivot[0], PONYTAIL_IN_HEAD[1] - pivot[1]];
    const track = trackOf(samples, (sample) => {
      const { at, turn = 0 } = onHead(sample);
      const [dx, dy] = turned(x, -y, turn);
      return { at: [at[0] + dx, at[1] + dy], turn: ponytailAt(turn) };
    });
    drawn.push({ name: 'ponytail', shapes: ponytail, pivot: PONYTAIL_IN_HEAD, track });
  }
  return drawn;
}

/** All drawings from front to back. */
function drawingsOf(samples: readonly Sample[], exercise: Exercise): Drawn[] {
  const { view = 'side', with: equipment = [], legsFirst = false, farFirst = false } = exercise;
  const fromSide = view === 'side';
  const limbs = { near: limbParts(view, near), far: limbParts(view, fromSide ? far : near) };
  const limb = (side: Side, parts: readonly Part[]): Drawn[] =>
    parts.map((part) => ({
      name: `${side} ${part}`,
      shapes: limbs[side][part],
      track: trackOf(samples, ({ joints }) => boneAt(part, joints[side])),
    }));

  const pieces = equipment.flatMap((make) => make(view));
  const piecesAt = (depth: Depth): Drawn[] =>
    pieces
      .filter((piece: Piece) => piece.depth === depth)
      .map((piece, i) => ({
        name: `${depth} piece ${i + 1}`,
        shapes: piece.shapes,
        passes: piece.passes,
        track: trackOf(samples, ({ joints, share }) => piece.place(joints, share)),
      }));
  const arm = (side: Side): Drawn[] => [
    ...limb(side, ['hand']),
    ...piecesAt(`${side} hand`),
    ...limb(side, ['forearm', 'arm']),
  ];
  const leg = (side: Side) => limb(side, ['shorts', 'shoe', 'shin', 'thigh']);
  const body = [...headOf(samples, view), trunkOf(samples, view)];

  const arms = fromSide ? arm('near') : SIDES.flatMap(arm);
  const legs = fromSide ? leg('near') : (farFirst ? [...SIDES].reverse() : SIDES).flatMap(leg);
  return [
    ...piecesAt('front'),
    ...(legsFirst ? [...legs, ...arms, ...piecesAt('body')] : [...arms, ...piecesAt('body'), ...legs]),
    ...body,
    ...(fromSide ? [...leg('far'), ...arm('far')] : []),
    ...piecesAt('back'),
  ];
}

/** The corners of a box around the drawings' own points. */
function cornersOf(shapes: readonly Shape[]): Point[] {
  const numbers = shapes.flatMap(({ svg }) =>
    [...svg.matchAll(/ d="([^"]*)"/g)].flatMap(([, path]) => (path!.match(/-?\d*\.?\d+/g) ?? []).map(Number)),
  );
  const [xs, ys] = [numbers.filter((_, i) => i % 2 === 0), numbers.filter((_, i) => i % 2 === 1)];
  const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  return [
    [left, top],
    [right, top],
    [right, bottom],
    [left, bottom],
  ];
}

interface Bounds {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

function boundsOf(drawings: readonly Drawn[]): Bounds {
  const bounds: Bounds = { left: Infinity, right: -Infinity, top: Infinity, bottom: -Infinity };
  for (const { shapes, pivot = [0, 0], track, passes } of drawings) {
    if (passes) continue;
    const corners = cornersOf(shapes);
    for (const [, x, y, turn, stretch] of track) {
      for (const corner of corners) {
        const [dx, height] = turned(corner[0] - pivot[0], (pivot[1] - corner[1]) * stretch, turn);
        const [px, py] = [x + dx, y - height];
        bounds.left = Math.min(bounds.left, px);
        bounds.right = Math.max(bounds.right, px);
        bounds.top = Math.min(bounds.top, py);
        bounds.bottom = Math.max(bounds.bottom, py);
      }
    }
  }
  return bounds;
}

const GROUND = '#8993A5';

/** Signs on the ground that pass by, and are where others were when the loop closes. */
function passing(distance: number, frames: number, height: number): Layer[] {
  const apart = distance / Math.max(1, Math.round(distance / 190));
  const [start, end] = [50, SIZE - 50];
  const opacity = (x: number) => Math.max(0, Math.min(35, (x - start) / 3, (end - 40 - x) / 3));
  return Array.from({ length: Math.ceil((end - start + distance) / apart) }, (_, i): Layer => {
    const from = start + i * apart;
    const track = Array.from(
      { length: 25 },
      (__, k) => [(frames * k) / 24, opacity(from - (distance * k) / 24)] as const,
    );
    return {
      name: `sign ${i + 1}`,
      shapes: [stroked('M0 0L40 0', GROUND, 10)],
      at: {
        even: true,
        frames: [
          [0, [round(from), height]],
          [frames, [round(from - distance), height]],
        ],
      },
      opacity: { even: true, frames: thinned(track, [2]).map(([frame, value]) => [Math.round(frame), round(value)]) },
    };
  });
}

/** From the first pose to its return, `apart` frames between one look and the next. */
function samplesOf({ steps, view = 'side', travel = 0 }: Exercise, apart: number): Sample[] {
  const lengths = steps.map(([, seconds]) => Math.round((seconds * RATE) / apart));
  const total = lengths.reduce((sum, length) => sum + length, 0);
  const samples: Sample[] = [];
  const first = steps[0]![0];
  const show = (a: Pose, b: Pose, t: number) => {
    const share = samples.length / total;
    // The picture goes along.
    const [from, to] = [ahead(a, -travel * share), ahead(b, -travel * share)];
    samples.push({ frame: samples.length * apart, share, joints: jointsBetween(from, to, t, view) });
  };
  steps.forEach(([pose, , pace = 'smooth'], index) => {
    const next = steps[index + 1]?.[0] ?? ahead(first, travel);
    for (let step = 0; step < lengths[index]!; step++) show(pose, next, PACES[pace](step / lengths[index]!));
  });
  show(ahead(first, travel), ahead(first, travel), 0);
  return samples;
}

/** The exercise once through, about `rate` drawings a second. Its middle is above the origin, the floor at its height. */
export function drawnOut(exercise: Exercise, rate: number): string[] {
  const samples = samplesOf(exercise, RATE / rate);
  const { left, right } = boundsOf(drawingsOf(samples, exercise));
  const stage: Layer = { name: 'stage', at: [round(-(left + right) / 2), 0], shapes: [] };
  return samples.slice(0, -1).map((sample) => svgOf([...drawingsOf([sample], exercise).map(toLayer), stage]));
}

export function animate(exercise: Exercise) {
  const { travel = 0, above = false } = exercise;
  const samples = samplesOf(exercise, FRAMES_APART);
  const drawings = drawingsOf(samples, exercise);
  const { left, right, top, bottom } = boundsOf(drawings);
  const under = above ? bottom : Math.max(12, bottom);
  const room = SIZE - 2 * MARGIN;
  const scale = Math.min(1.05, room / (right - left), room / (under - top));
  const stage: Layer = {
    name: 'stage',
    at: [round(SIZE / 2 - ((left + right) / 2) * scale), round(SIZE / 2 - ((top + under) / 2) * scale)],
    scale: [round(scale * 100), round(scale * 100)],
    shapes: [],
  };
  const [, floor] = stage.at as Point;
  const frames = samples.at(-1)!.frame;
  const ground: Layer = {
    name: 'floor',
    shapes: [stroked(`M50 ${round(floor + 6)}L${SIZE - 50} ${round(floor + 6)}`, GROUND, 12, { opacity: 35 })],
  };
  return {
    width: SIZE,
    height: SIZE,
    frames,
    layers: [
      ...drawings.map(toLayer),
      ...(above ? [] : [ground]),
      ...(travel ? passing(travel * scale, frames, round(floor + 32)) : []),
      stage,
    ],
  };
}

/** How far hands or feet stay from where a pose wants them. */
export const missed = ({ steps, view = 'side' }: Exercise) =>
  Math.max(...steps.map(([pose]) => jointsBetween(pose, pose, 0, view).missing));
