/** What exercises are done with, and where it is while the figure moves. */
import type { Side, View } from '../figure.ts';
import { filled, type Shape, stroked } from '../lottie.ts';
import { kit } from '../people.ts';
import { curve, type Point, polygon } from '../shapes.ts';
import type { Joints, Place } from './skeleton.ts';

/** Where a piece is drawn, from front to back: before all, in a hand, between the arm and the body, or behind. */
export type Depth = 'front' | 'near hand' | 'body' | 'far hand' | 'back';

export interface Placement {
  at: Place;
  /** Degrees clockwise. */
  turn?: number;
  /** Of its height. */
  stretch?: number;
  hidden?: boolean;
}

export interface Piece {
  depth: Depth;
  /** Drawn with y downwards. */
  shapes: readonly Shape[];
  /** Comes into the picture and leaves it. */
  passes?: boolean;
  /** `share` is how much of the loop has passed. */
  place(joints: Joints, share: number): Placement;
}
/** May be drawn otherwise from the front. */
export type Equipment = (view: View) => readonly Piece[];

const iron = kit.purple;
const steel = { base: '#A3ACBC', shade: '#7C8698' };
const wood = { base: '#C3A27C', shade: '#9C7D5B' };
const rubber = '#F2A71B';

export const disc = (x: number, y: number, rx: number, ry = rx): string => {
  const [a, b] = [rx * 0.5523, ry * 0.5523];
  return (
    `M${x - rx} ${y}C${x - rx} ${y - b} ${x - a} ${y - ry} ${x} ${y - ry}C${x + a} ${y - ry} ${x + rx} ${y - b} ${x + rx} ${y}` +
    `C${x + rx} ${y + b} ${x + a} ${y + ry} ${x} ${y + ry}C${x - a} ${y + ry} ${x - rx} ${y + b} ${x - rx} ${y}Z`
  );
};
export const slab = (x: number, y: number, width: number, height: number, r = 8): string => {
  const [right, bottom, k] = [x + width, y + height, r * 0.45];
  return (
    `M${x + r} ${y}L${right - r} ${y}C${right - k} ${y} ${right} ${y + k} ${right} ${y + r}L${right} ${bottom - r}` +
    `C${right} ${bottom - k} ${right - k} ${bottom} ${right - r} ${bottom}L${x + r} ${bottom}` +
    `C${x + k} ${bottom} ${x} ${bottom - k} ${x} ${bottom - r}L${x} ${y + r}C${x} ${y + k} ${x + k} ${y} ${x + r} ${y}Z`
  );
};

const still =
  (x: number, height = 0): Piece['place'] =>
  () => ({ at: [x, height] });
const middle = (a: Place, b: Place): Place => [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2];
const turnFrom = (a: Place, b: Place) => (Math.atan2(a[0] - b[0], a[1] - b[1]) * 180) / Math.PI;

const handDepth = (side: Side): Depth => (side === 'near' ? 'near hand' : 'far hand');

export const dumbbellShapes = [
  filled(slab(-66, -24, 14, 48), iron.shade),
  filled(slab(52, -24, 14, 48), iron.shade),
  filled(slab(-54, -32, 24, 64), iron.base),
  filled(slab(30, -32, 24, 64), iron.base),
  filled(slab(-34, -7, 68, 14, 4), steel.base),
];

type Sides = 'both' | Side;
const inHands = (sides: Sides, piece: (side: Side) => Omit<Piece, 'depth'>): readonly Piece[] =>
  (['near', 'far'] as const)
    .filter((side) => sides === 'both' || sides === side)
    .map((side) => ({ depth: handDepth(side), ...piece(side) }));

/** `turn` is 0 for a level handle, or follows the forearm with a right angle to it. */
export const dumbbells =
  (sides: Sides = 'both', turn: number | 'forearm' = 0): Equipment =>
  () =>
    inHands(sides, (side) => ({
      shapes: dumbbellShapes,
      place: (joints) => {
        const { wrist, palm } = joints[side];
        return { at: palm, turn: turn === 'forearm' ? turnFrom(wrist, palm) : turn };
      },
    }));

/** Held upright by its upper end, in both hands. */
export const gobletDumbbell: Equipment = () => [
  {
    depth: 'near hand',
    shapes: dumbbellShapes,
    place: ({ near, far }) => {
      const [x, height] = middle(near.palm, far.palm);
      return { at: [x, height - 22], turn: 90 };
    },
  },
];

export const bellShapes = [
  filled(disc(0, 66, 44), iron.base),
  filled(disc(4, 72, 46, 44), iron.shade),
  stroked('M-24 40C-36 6 -28 -4 0 -4C28 -4 36 6 24 40', steel.base, 13),
];

/** Hangs down from the hand, or swings on along the arms. */
export const kettlebells =
  (sides: Sides = 'both', follows = false): Equipment =>
  () =>
    inHands(sides, (side) => ({
      shapes: bellShapes,
      place: (joints) => {
        const { wrist, palm } = joints[side];
        return { at: palm, turn: follows ? turnFrom(wrist, palm) : 0 };
      },
    }));

/** One in both hands. */
export const kettlebell =
  ({ follows = false } = {}): Equipment =>
  () => [
    {
      depth: 'near hand',
      shapes: bellShapes,
      place: ({ near, far }) => ({
        at: middle(near.palm, far.palm),
        turn: follows ? turnFrom(near.shoulder, near.palm) : 0,
      }),
    },
  ];

/** Smaller than a real one, so that it hides neither face nor chest. */
const PLATE = 66;
const plateFromSide = (radius: number) => [
  filled(disc(0, 0, 13), steel.base),
  filled(disc(0, 0, 30), iron.shade),
  filled(disc(0, 0, radius - 12), iron.base),
  filled(disc(0, 0, radius), iron.shade),
];
const barFromFront = [
  ...[-1, 1].flatMap((side) => [
    filled(slab(side * 268 - 11, -PLATE, 22, 2 * PLATE), iron.base),
    filled(slab(side * 292 - 9, -PLATE * 0.75, 18, PLATE * 1.5), iron.shade),
  ]),
  filled(slab(-325, -6, 650, 12, 5), steel.base),
];

/** In both hands, or where `on` says. */
export const barbell =
  ({ on, depth = 'body', plate = PLATE }: { on?: Place; depth?: Depth; plate?: number } = {}): Equipment =>
  (view) => [
    {
      depth,
      shapes: view === 'side' ? plateFromSide(plate) : barFromFront,
      place: (joints) => ({
        at: on ? joints.body(on) : middle(joints.near.palm, joints.far.palm),
        turn: view === 'side' ? 0 : turnFrom(joints.near.palm, joints.far.palm) - 90,
      }),
    },
  ];

/** On the ground or on a body: a weight plate, a rolled towel … */
export const lying =
  (shapes: readonly Shape[], on: (joints: Joints, share: number) => Placement, depth: Depth = 'body'): Equipment =>
  () => [{ depth, shapes, place: on }];

type End = (joints: Joints) => Place;

const LENGTH = 100;
/** Stretched from one place to another. */
export const band =
  (from: End, to: End, { depth = 'near hand', width = 13 }: { depth?: Depth; width?: number } = {}): Equipment =>
  () => [
    {
      depth,
      shapes: [filled(slab(-width / 2, -width / 2, width, LENGTH + width, width / 2 - 0.1), rubber)],
      place: (joints) => {
        const [a, b] = [from(joints), to(joints)];
        return { at: a, turn: turnFrom(a, b), stretch: Math.hypot(a[0] - b[0], a[1] - b[1]) / LENGTH };
      },
    },
  ];

/** Around both legs, seen from the front: `share` is how far down thigh or shin. */
export const loop = (bone: 'thigh' | 'shin', share: number, half = bone === 'thigh' ? 38 : 22): Equipment => {
  const [upper, lower] = bone === 'thigh' ? (['hip', 'knee'] as const) : (['knee', 'ankle'] as const);
  const on = (side: Side, outwards: number): End => {
    return (joints) => {
      const [a, b, other] = [joints[side][upper], joints[side][lower], joints[side === 'near' ? 'far' : 'near']];
      const [x, height] = [a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share];
      const [ox, oy] = [other[upper], other[lower]].reduce(
        ([sx, sy], joint, i) => [sx + joint[0] * (i ? share : 1 - share), sy + joint[1] * (i ? share : 1 - share)],
        [0, 0] as [number, number],
      );
      const apart = Math.hypot(x - ox, height - oy) || 1;
      return [x + ((x - ox) / apart) * outwards, height + ((height - oy) / apart) * outwards];
    };
  };
  return band(on('near', half), on('far', half), { depth: 'body', width: 22 });
};

const furniture = (shapes: readonly Shape[], x: number): Equipment => lying(shapes, still(x), 'back');

/** A padded bench from `x`, with its top at `height`. */
export const bench = (x: number, length: number, height = 190): Equipment =>
  furniture(
    [
      filled(slab(0, -height, length, 34, 12), iron.shade),
      filled(
        slab(30, 36 - height, 20, height - 42, 4) + slab(length - 50, 36 - height, 20, height - 42, 4),
        steel.shade,
      ),
      filled(slab(12, -12, 56, 12, 5) + slab(length - 68, -12, 56, 12, 5), steel.shade),
    ],
    x,
  );

/** A bench whose back leans by `degrees` from level, with its seat from `x` to the right. */
export const inclineBench = (x: number, height: number, degrees: number, back = 330): Equipment => {
  const [cos, sin] = [Math.cos((degrees * Math.PI) / 180), Math.sin((degrees * Math.PI) / 180)];
  const along = (length: number, out: number): Point => [-cos * length - sin * out, -height - sin * length + cos * out];
  return furniture(
    [
      filled(slab(-10, -height, 150, 34, 12), iron.shade),
      filled(polygon([along(0, 0), along(back, 0), along(back, 34), along(0, 34)]), iron.shade),
      filled(slab(60, 34 - height, 20, height - 40, 4), steel.shade),
      filled(slab(along(back * 0.6, 34)[0], along(back * 0.6, 34)[1], 20, -along(back * 0.6, 34)[1], 4), steel.shade),
      filled(slab(-190, -12, 300, 12, 5), steel.shade),
    ],
    x,
  );
};

/** Below a figure that is seen from above: its middle is so far up from the hips. */
export const mat = (width: number, length: number, up: number): Equipment =>
  furniture([filled(slab(-width / 2, -up - length / 2, width, length, 26), iron.shade, 85)], 0);

export const box = (x: number, width: number, height: number): Equipment =>
  furniture(
    [
      filled(slab(10, 12 - height, width - 20, 8, 3), wood.shade, 60),
      filled(slab(0, -height, width, height, 8), wood.base),
    ],
    x,
  );

export const wall = (x: number, height = 880): Equipment =>
  furniture([filled(slab(0, -height, 26, height, 6), steel.base)], x);

/** Where a band is fixed. */
export const post = (x: number, height: number, knob = height - 40): Equipment =>
  furniture(
    [
      filled(disc(0, -knob, 15), steel.shade),
      filled(slab(-9, -height, 18, height, 6), steel.base),
      filled(slab(-44, -12, 88, 12, 5), steel.shade),
    ],
    x,
  );

/** A pull-up bar over the whole width from the front, or seen along the bar from the side. */
export const highBar =
  (height: number): Equipment =>
  (view) => [
    {
      depth: 'back',
      shapes:
        view === 'side'
          ? [
              filled(disc(0, 0, 12), steel.shade),
              filled(slab(-200, -8, 200, 16, 6) + slab(-208, -8, 18, height, 6), steel.base),
            ]
          : [
              filled(slab(-300, -8, 600, 16, 7), steel.shade),
              filled(slab(-300, -8, 18, height, 6) + slab(282, -8, 18, height, 6), steel.base),
            ],
      place: still(0, height),
    },
  ];

export const BALL = 140;
/** A gym ball, whose middle moves with the body. */
export const ball = (at: (joints: Joints, share: number) => Place, depth: Depth = 'back'): Equipment => {
  const shine = curve(
    [
      [-80, -60],
      [-50, -95],
      [-10, -108],
    ],
    { closed: false },
  );
  return lying(
    [stroked(shine, '#FFFFFF', 12, { opacity: 60 }), filled(disc(0, 0, BALL), '#3D9BE9')],
    (joints, share) => ({ at: at(joints, share) }),
    depth,
  );
};
