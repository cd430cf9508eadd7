import { curve, type Point, type Profile } from './shapes.ts';

/** Lengths of the bones; a whole runner is about 780 units tall. */
export const build = { thigh: 208, shin: 204, arm: 138, forearm: 118 };

export const thighShape: Profile = [
  [-0.16, 8, 10],
  [-0.1, 30, 34],
  [0, 42, 47],
  [0.2, 48, 47],
  [0.5, 42, 38],
  [0.8, 29, 27],
  [1, 25, 24],
  [1.06, 21, 21],
  [1.1, 13, 13],
  [1.12, 4, 4],
];
export const shinShape: Profile = [
  [-0.115, 4, 4],
  [-0.09, 15, 14],
  [-0.05, 21, 20],
  [0, 25, 23],
  [0.14, 23, 29],
  [0.32, 20, 35],
  [0.55, 15, 27],
  [0.8, 11, 13],
  [1, 12, 13],
];
export const armShape: Profile = [
  [-0.2, 8, 8],
  [-0.12, 20, 20],
  [0, 27, 27],
  [0.2, 27, 26],
  [0.55, 20, 20],
  [0.85, 15, 16],
  [1, 15, 15],
  [1.06, 12.5, 12.5],
  [1.1, 5, 5],
];
export const forearmShape: Profile = [
  [-0.12, 4, 4],
  [-0.08, 10.5, 10.5],
  [0, 15, 15],
  [0.22, 17, 18],
  [0.6, 12, 13],
  [1, 9, 9],
  [1.04, 8, 8],
];

/** Cloth around a limb as far as `end`, `ease` wider than it and flaring at the hem. */
export function cloth(shape: Profile, end: number, ease: number, flare = 0): Profile {
  const next = shape.findIndex(([at]) => at >= end);
  const [[at0, front0, back0], [at1, front1, back1]] = [shape[next - 1]!, shape[next]!];
  const t = (end - at0) / (at1 - at0);
  return [
    ...shape.slice(0, next).map(([at, front, back]) => [at, front + ease, back + ease] as const),
    [end, front0 + (front1 - front0) * t + ease + flare, back0 + (back1 - back0) * t + ease + flare],
  ];
}

/** A running shoe with the ankle at the origin and the toes to the right. */
export const shoePaths = {
  upper:
    'M-19 -14C-24 -2 -27 8 -27 22L-24 33H90C99 33 101 22 92 16C78 9 62 4 44 -6C36 -11 30 -19 20 -20C16 -14 -8 -10 -19 -14Z',
  foam: 'M-33 23C-24 27 -8 22 12 25C40 29 72 22 100 20C104 28 98 36 86 39C60 45 -4 45 -24 42C-34 40 -37 30 -33 23Z',
  stripe: 'M-10 22C6 18 22 8 30 -2L44 5C34 15 22 22 8 25Z',
  tread: 'M-24 42C-4 45 60 45 86 39C94 37 98 32 100 28C80 36 0 38 -35 33C-33 38 -30 41 -24 42Z',
};

export type Trunk = (up: number, forward: number) => Point;

/** Finds points of a leaning trunk: so far up the spine from the hips and so far forward of it. */
export function trunkAt(leanDegrees: number): Trunk {
  const lean = (leanDegrees * Math.PI) / 180;
  return (up, forward) => [
    Math.sin(lean) * up + Math.cos(lean) * forward,
    -Math.cos(lean) * up + Math.sin(lean) * forward,
  ];
}

const torsoPoints = [
  [-34, 34],
  [10, 46],
  [60, 43],
  [120, 49],
  [170, 53],
  [208, 42],
  [232, 22],
  [240, 0],
  [240, -24],
  [222, -46],
  [170, -56],
  [110, -47],
  [60, -39],
  [10, -50],
  [-34, -46],
] as const;
const pelvisPoints = [
  [-40, 30],
  [12, 47],
  [30, 42],
  [30, -38],
  [8, -52],
  [-40, -48],
] as const;

export const torso = (trunk: Trunk) => curve(torsoPoints.map(([up, forward]) => trunk(up, forward)));
export const pelvis = (trunk: Trunk) => curve(pelvisPoints.map(([up, forward]) => trunk(up, forward)));
export const neckShape: Profile = [
  [-0.1, 34, 34],
  [0.2, 28, 34],
  [0.55, 22, 27],
  [1, 22, 26],
  [1.3, 14, 18],
];
