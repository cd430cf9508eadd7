/** A jointed runner for animations: give it the turns of its joints, and it gives the layers. */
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
  trunkAt,
} from './body.ts';
import { ear, face, hairShapes } from './head.ts';
import { filled, type Layer, type Moving, stroked } from './lottie.ts';
import { hairs, kit } from './people.ts';
import { curve, limb, type Point, type Profile, type Tone } from './shapes.ts';

export type Side = 'near' | 'far';
/** From the side the figure looks to the right. From the front its near side is on the right. */
export type View = 'side' | 'front';

/** Degrees clockwise, each against the bone before it. With all at 0 the figure stands straight. */
export interface Turns extends Record<Side, Record<'thigh' | 'knee' | 'foot' | 'arm' | 'elbow', number>> {
  hips: Point;
  lean: number;
  head: number;
  ponytail: number;
}

export interface Outfit {
  skin: Tone;
  top: Tone;
  shorts: Tone;
}

const upright = trunkAt(0);
const SKULL = upright(272, 20);

/** Where the limbs hang: legs from the hips, arms from the upright trunk. */
export const SOCKETS: Record<View, Record<Side, { leg: Point; arm: Point }>> = {
  side: { near: { leg: [-2, 0], arm: [-4, -204] }, far: { leg: [6, 0], arm: [6, -204] } },
  front: { near: { leg: [32, 0], arm: [74, -200] }, far: { leg: [-32, 0], arm: [-74, -200] } },
};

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
const HAND = 'M-9 114C-13 126 -15 136 -12 146C-8 156 7 159 14 151C20 144 18 132 13 124L9 114Z';

/** A closed outline from its right half, given as pairs of x and y from the top down. */
function mirrored(...half: number[]): string {
  const right = Array.from({ length: half.length / 2 }, (_, i): Point => [half[2 * i]!, half[2 * i + 1]!]);
  return curve([...right, ...right.map(([x, y]): Point => [-x, y]).reverse()]);
}

const hair = hairs.black;

function drawings(view: View, { skin, top, shorts }: Outfit) {
  if (view === 'front') {
    return {
      shoe: (upper: Tone) => [
        filled(mirrored(30, 30, 34, 38, 24, 44), '#FFFFFF'),
        filled(mirrored(16, -14, 24, 12, 31, 36), upper.base),
      ],
      trunk: [
        filled(mirrored(54, -32, 66, -6, 74, 36), shorts.base),
        filled(mirrored(26, -236, 70, -222, 66, -160, 52, -74, 62, -6), top.base),
        filled(mirrored(20, -290, 22, -250, 34, -224), skin.shade),
      ],
      headAt: { at: [0, -268] as Point },
      head: [
        stroked('M-20 -40L-12 -40M12 -40L20 -40M-9 -13C-4 -9 4 -9 9 -13', hair.shade, 3.4),
        filled(mirrored(14, -88, 38, -72, 42, -42, 30, -60, 8, -68), hair.base),
        filled(mirrored(18, -80, 37, -54, 34, -18, 14, 6), skin.base),
      ],
    };
  }
  return {
    shoe: (upper: Tone) => [
      filled(shoePaths.tread, kit.gold.base),
      filled(shoePaths.foam, '#FFFFFF'),
      filled(shoePaths.stripe, kit.gold.base),
      filled(shoePaths.upper, upper.base),
    ],
    trunk: [
      filled(pelvis(upright), shorts.base),
      filled(torso(upright), top.base),
      filled(limb(upright(214, -4), SKULL, neckShape), skin.base),
    ],
    headAt: { at: SKULL, pivot: [42, 80] as Point },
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

/** From front to back. `motion` holds the turns at frames that lie close enough to be joined by straight lines. */
export function figure(
  motion: readonly (readonly [frame: number, turns: Turns])[],
  outfit: Outfit,
  view: View = 'side',
): Layer[] {
  const drawn = drawings(view, outfit);
  const track = <T extends number | Point>(pick: (turns: Turns) => T): Moving<T> => ({
    even: true,
    frames: motion.map(([frame, turns]) => [frame, pick(turns)] as const),
  });
  const tone = (side: Side, { base, shade }: Tone): Tone => ({
    base: side === 'far' && view === 'side' ? shade : base,
    shade,
  });

  const leg = (side: Side): Layer[] => [
    {
      name: `${side} shorts`,
      parent: `${side} thigh`,
      shapes: shaded(build.thigh, cloth(thighShape, 0.5, 4, 5), tone(side, outfit.shorts)),
    },
    {
      name: `${side} shoe`,
      parent: `${side} shin`,
      at: [0, build.shin],
      turn: track((turns) => turns[side].foot),
      shapes: drawn.shoe(tone(side, kit.teal)),
    },
    {
      name: `${side} shin`,
      parent: `${side} thigh`,
      at: [0, build.thigh],
      turn: track((turns) => turns[side].knee),
      shapes: [filled(SOCK, kit.white.shade), ...shaded(build.shin, shinShape, tone(side, outfit.skin))],
    },
    {
      name: `${side} thigh`,
      parent: 'hips',
      at: SOCKETS[view][side].leg,
      turn: track((turns) => turns[side].thigh),
      shapes: shaded(build.thigh, thighShape, tone(side, outfit.skin)),
    },
  ];
  const arm = (side: Side): Layer[] => [
    {
      name: `${side} forearm`,
      parent: `${side} arm`,
      at: [0, build.arm],
      turn: track((turns) => turns[side].elbow),
      shapes: [
        filled(HAND, tone(side, outfit.skin).base),
        ...shaded(build.forearm, forearmShape, tone(side, outfit.skin), 4),
      ],
    },
    {
      name: `${side} arm`,
      parent: 'trunk',
      at: SOCKETS[view][side].arm,
      turn: track((turns) => turns[side].arm),
      shapes: shaded(build.arm, armShape, tone(side, outfit.skin), 5),
    },
  ];
  const body: Layer[] = [
    { name: 'head', parent: 'trunk', ...drawn.headAt, turn: track(({ head }) => head), shapes: drawn.head },
    {
      name: 'ponytail',
      parent: 'head',
      at: [6, 32],
      pivot: [6, 32],
      turn: track(({ ponytail }) => ponytail),
      shapes: drawn.ponytail ?? [],
    },
    { name: 'trunk', parent: 'hips', turn: track(({ lean }) => lean), shapes: drawn.trunk },
  ];
  const hips: Layer = { name: 'hips', at: track((turns) => turns.hips), shapes: [] };

  return view === 'side'
    ? [...arm('near'), ...leg('near'), ...body, ...leg('far'), ...arm('far'), hips]
    : [...arm('near'), ...arm('far'), ...leg('near'), ...leg('far'), ...body, hips];
}
