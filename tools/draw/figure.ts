/** The parts of a jointed runner for animations. Each hangs straight down from its joint at the origin. */
import {
  armShape,
  build,
  cloth,
  forearmShape,
  neckShape,
  pelvis,
  shinShape,
  shoePaths,
  thighShape,
  torso,
  type Trunk,
  trunkAt,
} from './body.ts';
import { ear, face, hairShapes } from './head.ts';
import { filled, type Layer, type Moving, type Shape, stroked } from './lottie.ts';
import { kit } from './people.ts';
import { curve, limb, type Point, type Profile, type Tone } from './shapes.ts';

export type Side = 'near' | 'far';
export const SIDES: readonly Side[] = ['near', 'far'];
/** From the side the figure looks to the right. */
export type View = 'side' | 'front' | 'back';

export interface Outfit {
  skin: Tone;
  hair: Tone;
  top: Tone;
  shorts: Tone;
  shoes: Tone;
}

/** A limb with the shade along its back, as in the pictures. */
function shaded(length: number, shape: Profile, { base, shade }: Tone, depth = 7) {
  const lit = shape.map(([at, front, back]) => [at, front, Math.max(back - depth, -front + 2)] as const);
  return [filled(limb([0, 0], [0, length], lit), base), filled(limb([0, 0], [0, length], shape), shade)];
}

const SOCK = limb(
  [0, 164],
  [0, 204],
  [
    [0, 14, 17],
    [0.5, 13, 14],
    [1, 14, 15],
  ],
);
const HAND = 'M-9 -4C-13 8 -15 18 -12 28C-8 38 7 41 14 33C20 26 18 14 13 6L9 -4Z';

/** A closed outline from its right half, given as pairs of x and y from the top down. */
function mirrored(...half: number[]): string {
  const right = Array.from({ length: half.length / 2 }, (_, i): Point => [half[2 * i]!, half[2 * i + 1]!]);
  return curve([...right, ...right.map(([x, y]): Point => [-x, y]).reverse()]);
}

export const limbParts = (view: View, { skin, shorts, shoes }: Outfit) => ({
  hand: [filled(HAND, skin.base)],
  forearm: shaded(build.forearm, forearmShape, skin, 4),
  arm: shaded(build.arm, armShape, skin, 5),
  shorts: shaded(build.thigh, cloth(thighShape, 0.5, 4, 5), shorts),
  thigh: shaded(build.thigh, thighShape, skin),
  shin: [filled(SOCK, kit.white.shade), ...shaded(build.shin, shinShape, skin)],
  shoe:
    view === 'side'
      ? [
          filled(shoePaths.tread, kit.gold.base),
          filled(shoePaths.foam, '#FFFFFF'),
          filled(shoePaths.stripe, kit.gold.base),
          filled(shoePaths.upper, shoes.base),
        ]
      : [filled(mirrored(30, 30, 34, 38, 24, 44), '#FFFFFF'), filled(mirrored(16, -14, 24, 12, 31, 36), shoes.base)],
});

const upright = trunkAt(0);

/** The top of the neck: so far up the spine and forward of it. */
export const SKULL = { side: [272, 20], front: [268, 0], back: [268, 0] } as const;
/** Where the neck meets the drawing of the head, and where the ponytail does. */
export const NECK_IN_HEAD: Record<View, Point> = { side: [42, 80], front: [0, 0], back: [0, 0] };
export const PONYTAIL_IN_HEAD: Point = [6, 32];

export function headParts(view: View, { skin, hair }: Outfit): Record<'head' | 'ponytail', Shape[]> {
  if (view === 'side') {
    return {
      head: [
        stroked('M68 36C72 33 77 33 80 35', hair.shade, 3.4),
        stroked('M73 44C75 46 79 46 81 44', hair.shade, 2.8),
        filled(hairShapes.ponytail.front, hair.base),
        filled(ear, skin.shade),
        filled(face, skin.base),
      ],
      ponytail: [filled(hairShapes.ponytail.behind, hair.base)],
    };
  }
  const skull = filled(mirrored(18, -80, 37, -54, 34, -18, 14, 6), skin.base);
  if (view === 'back') {
    return {
      head: [
        filled(mirrored(5, -52, 15, -30, 13, 2, 3, 22), hair.shade),
        filled(mirrored(14, -88, 39, -70, 42, -38, 28, -10), hair.base),
        skull,
      ],
      ponytail: [],
    };
  }
  return {
    head: [
      stroked('M-20 -40L-12 -40M12 -40L20 -40M-9 -13C-4 -9 4 -9 9 -13', hair.shade, 3.4),
      filled(mirrored(14, -88, 38, -72, 42, -42, 30, -60, 8, -68), hair.base),
      skull,
      filled('M4 -84C46 -92 62 -56 58 -22C56 4 62 16 54 34C46 28 36 18 36 -6C36 -34 30 -52 4 -62Z', hair.shade),
    ],
    ponytail: [],
  };
}

/** From the side the spine can be bent. */
export const trunkParts = (view: View, { skin, top, shorts }: Outfit, trunk: Trunk = upright) =>
  view === 'side'
    ? [
        { path: pelvis(trunk), color: shorts.base },
        { path: torso(trunk), color: top.base },
        { path: limb(trunk(214, -4), trunk(...SKULL.side), neckShape), color: skin.base },
      ]
    : [
        { path: mirrored(54, -32, 66, -6, 74, 36), color: shorts.base },
        { path: mirrored(26, -236, 70, -222, 66, -160, 52, -74, 62, -6), color: top.base },
        { path: mirrored(20, -290, 22, -250, 34, -224), color: skin.shade },
      ];

/** Degrees clockwise, each against the bone before it. With all at 0 the figure stands straight. */
export interface Turns extends Record<Side, Record<'thigh' | 'knee' | 'foot' | 'arm' | 'elbow', number>> {
  hips: Point;
  lean: number;
  head: number;
  ponytail: number;
}

const SOCKETS: Record<Side, { leg: Point; arm: Point }> = {
  near: { leg: [-2, 0], arm: [-4, -204] },
  far: { leg: [6, 0], arm: [6, -204] },
};

/** From front to back. `motion` holds the turns at frames that lie close enough to be joined by straight lines. */
export function figure(motion: readonly (readonly [frame: number, turns: Turns])[], outfit: Outfit): Layer[] {
  const track = <T extends number | Point>(pick: (turns: Turns) => T): Moving<T> => ({
    even: true,
    frames: motion.map(([frame, turns]) => [frame, pick(turns)] as const),
  });
  const inShade = ({ shade }: Tone): Tone => ({ base: shade, shade });
  const { skin, shorts, shoes } = outfit;
  const drawn = {
    near: limbParts('side', outfit),
    far: limbParts('side', { ...outfit, skin: inShade(skin), shorts: inShade(shorts), shoes: inShade(shoes) }),
  };
  const joint = (side: Side, part: keyof typeof drawn.near, parent: string, at: Point, turn?: keyof Turns[Side]) => ({
    name: `${side} ${part}`,
    parent,
    at,
    ...(turn && { turn: track((turns) => turns[side][turn]) }),
    shapes: drawn[side][part],
  });
  const leg = (side: Side): Layer[] => [
    joint(side, 'shorts', `${side} thigh`, [0, 0]),
    joint(side, 'shoe', `${side} shin`, [0, build.shin], 'foot'),
    joint(side, 'shin', `${side} thigh`, [0, build.thigh], 'knee'),
    joint(side, 'thigh', 'hips', SOCKETS[side].leg, 'thigh'),
  ];
  const arm = (side: Side): Layer[] => [
    joint(side, 'hand', `${side} forearm`, [0, build.forearm]),
    joint(side, 'forearm', `${side} arm`, [0, build.arm], 'elbow'),
    joint(side, 'arm', 'trunk', SOCKETS[side].arm, 'arm'),
  ];
  const { head, ponytail } = headParts('side', outfit);

  return [
    ...arm('near'),
    ...leg('near'),
    {
      name: 'head',
      parent: 'trunk',
      at: upright(...SKULL.side),
      pivot: NECK_IN_HEAD.side,
      turn: track((turns) => turns.head),
      shapes: head,
    },
    {
      name: 'ponytail',
      parent: 'head',
      at: PONYTAIL_IN_HEAD,
      pivot: PONYTAIL_IN_HEAD,
      turn: track((turns) => turns.ponytail),
      shapes: ponytail,
    },
    {
      name: 'trunk',
      parent: 'hips',
      turn: track(({ lean }) => lean),
      shapes: trunkParts('side', outfit).map(({ path, color }) => filled(path, color)),
    },
    ...leg('far'),
    ...arm('far'),
    { name: 'hips', at: track(({ hips }) => hips), shapes: [] },
  ];
}
