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
import { kit, skins } from './people.ts';
import { limb, type Profile, type Tone } from './shapes.ts';

/** A limb with the shade along its back, as in the pictures. */
const shaded = (length: number, shape: Profile, { base, shade }: Tone, depth = 7) => [
  filled(
    limb(
      [0, 0],
      [0, length],
      shape.map(([at, front, back]) => [at, front, Math.max(back - depth, -front + 2)] as const),
    ),
    base,
  ),
  filled(limb([0, 0], [0, length], shape), shade),
];

const STRIDE = 44;
/** Angles of one leg through a stride, from the moment its foot lands. */
const gait = {
  thigh: [
    [0, 30],
    [0.12, 16],
    [0.25, -8],
    [0.36, -27],
    [0.5, -12],
    [0.65, 32],
    [0.8, 60],
    [0.92, 44],
    [1, 30],
  ],
  knee: [
    [0, 18],
    [0.12, 34],
    [0.25, 24],
    [0.36, 14],
    [0.5, 82],
    [0.65, 110],
    [0.8, 84],
    [0.92, 36],
    [1, 18],
  ],
  foot: [
    [0, -8],
    [0.12, -10],
    [0.25, 2],
    [0.36, 36],
    [0.5, 30],
    [0.65, 8],
    [0.8, -4],
    [0.92, -10],
    [1, -8],
  ],
} as const;

function during(track: (typeof gait)[keyof typeof gait], phase: number): number {
  const p = ((phase % 1) + 1) % 1;
  const next = track.findIndex(([at]) => at > p);
  const [[from, a], [to, b]] = [track[next - 1]!, track[next]!];
  const t = (p - from) / (to - from);
  return a + (b - a) * t * t * (3 - 2 * t);
}
const cycle = <T extends number | readonly [number, number]>(value: (phase: number) => T): Moving<T> => ({
  even: true,
  frames: Array.from({ length: STRIDE / 2 + 1 }, (_, i) => [i * 2, value((i * 2) / STRIDE)] as const),
});

/** A runner at full stride, who never arrives. */
export function running(theme: 'light' | 'dark') {
  const skin = skins[0];
  const hair: Tone = { base: '#2B1F24', shade: '#191217' };
  const [top, shorts, dust] =
    theme === 'light'
      ? [kit.sienna, kit.navy, '#C9D1DA']
      : [kit.sienna, { base: '#4F6080', shade: '#3A4963' }, '#405269'];
  const dim = (tone: Tone, far: boolean): Tone => (far ? { base: tone.shade, shade: tone.shade } : tone);
  const lean = trunkAt(9);
  const shoulder = lean(204, -2);

  const leg = (side: string, far: boolean, offset: number): Layer[] => [
    {
      name: `${side} shorts`,
      parent: `${side} thigh`,
      shapes: shaded(build.thigh, cloth(thighShape, 0.5, 4, 5), dim(shorts!, far)),
    },
    {
      name: `${side} shoe`,
      parent: `${side} shin`,
      at: [0, build.shin],
      turn: cycle((p) => during(gait.foot, p + offset)),
      shapes: [
        filled(shoePaths.tread, '#FFBF44'),
        filled(shoePaths.foam, '#FFFFFF'),
        filled(shoePaths.stripe, '#FFBF44'),
        filled(shoePaths.upper, dim(kit.teal, far).base),
      ],
    },
    {
      name: `${side} shin`,
      parent: `${side} thigh`,
      at: [0, build.thigh],
      turn: cycle((p) => during(gait.knee, p + offset)),
      shapes: [
        filled(
          limb(
            [0, 164],
            [0, 204],
            [
              [0, 14, 17],
              [0.5, 13, 14],
              [1, 14, 15],
            ],
          ),
          '#FFFFFF',
        ),
        ...shaded(build.shin, shinShape, dim(skin, far)),
      ],
    },
    {
      name: `${side} thigh`,
      parent: 'body',
      at: [far ? 6 : -2, 0],
      turn: cycle((p) => -during(gait.thigh, p + offset)),
      shapes: shaded(build.thigh, thighShape, dim(skin, far)),
    },
  ];
  const swing = (p: number) => Math.cos(2 * Math.PI * (p - 0.36));
  const arm = (side: string, far: boolean, offset: number): Layer[] => [
    {
      name: `${side} arm`,
      parent: 'body',
      at: [shoulder[0] + (far ? 8 : -2), shoulder[1]],
      turn: cycle((p) => 12 - 46 * swing(p + offset)),
      shapes: shaded(build.arm, armShape, dim(skin, far), 5),
    },
    {
      name: `${side} forearm`,
      parent: `${side} arm`,
      at: [0, build.arm],
      turn: cycle((p) => -94 - 10 * swing(p + offset)),
      shapes: [
        filled('M-9 114C-13 126 -15 136 -12 146C-8 156 7 159 14 151C20 144 18 132 13 124L9 114Z', dim(skin, far).base),
        ...shaded(build.forearm, forearmShape, dim(skin, far), 4),
      ],
    },
  ];
  const skull = lean(272, 20);
  const headAt: Pick<Layer, 'parent' | 'at' | 'pivot' | 'turn'> = {
    parent: 'body',
    at: skull,
    pivot: [42, 80],
    turn: 3,
  };
  const speed = [0, 1, 2].map((i): Layer => ({
    name: `dust ${i + 1}`,
    shapes: [stroked(`M0 0L${70 - i * 14} 0`, dust, 9)],
    at: {
      even: true,
      frames: [
        [0, [370 - i * 150, 916 - i * 15]],
        [STRIDE, [70 - i * 150, 916 - i * 15]],
      ],
    },
    opacity: {
      frames: [
        [0, 0],
        [STRIDE / 2, 100],
        [STRIDE, 0],
      ],
    },
  }));
  const [nearArm, nearForearm] = arm('near', false, 0);
  const layers: Layer[] = [
    nearForearm!,
    nearArm!,
    ...leg('near', false, 0),
    {
      name: 'hair',
      ...headAt,
      shapes: [
        stroked('M68 36C72 33 77 33 80 35', hair.shade, 3.4),
        stroked('M73 44C75 46 79 46 81 44', hair.shade, 2.8),
        filled(hairShapes.ponytail.front, hair.base),
      ],
    },
    { name: 'face', ...headAt, shapes: [filled(ear, skin.shade), filled(face, skin.base)] },
    {
      name: 'tail',
      parent: 'hair',
      at: [6, 32],
      pivot: [6, 32],
      turn: cycle((p) => 9 * Math.sin(4 * Math.PI * (p - 0.3))),
      shapes: [filled(hairShapes.ponytail.behind, hair.base)],
    },
    {
      name: 'trunk',
      parent: 'body',
      shapes: [
        filled(pelvis(lean), shorts!.base),
        filled(torso(lean), top!.base),
        filled(limb(lean(214, -4), skull, neckShape), skin.base),
      ],
    },
    ...leg('far', true, 0.5),
    ...arm('far', true, 0.5).reverse(),
    { name: 'body', at: cycle((p) => [470, 448 + 13 * Math.cos(4 * Math.PI * (p - 0.16))] as const), shapes: [] },
    ...speed,
  ];
  return { width: 940, height: 940, frames: STRIDE, layers };
}
