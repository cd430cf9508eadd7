import { backdrops, GROUND, HEIGHT, WIDTH } from './backdrops.ts';
import { palettes } from './palettes.ts';
import { runners } from './people.ts';
import type { Picture } from './picture.ts';
import { footing, poses, runner, runnerFromBehind } from './runner.ts';
import { bathe, between, dice, finish, glow } from './scenery.ts';
import { box, circle, fill, line, lit, place } from './shapes.ts';

type Who = keyof typeof runners;
interface Cast {
  who: Who;
  pose: keyof typeof poses | 'behind';
  x?: number;
  size?: number;
  flip?: boolean;
  /** Height above the ground, for the flying part of a stride. */
  hop?: number;
  held?: string;
}

interface Scene {
  place: keyof typeof backdrops;
  light: keyof typeof palettes;
  seed: number;
  cast: readonly Cast[];
  behind?: string;
  front?: string;
}

function figure({ who, pose, x = 600, size = 0.74, flip = false, hop = 0, held }: Cast): string {
  const shadow = (half: number) =>
    `<ellipse cx="${x}" cy="${GROUND + 6}" rx="${half}" ry="11" fill="#120A14" opacity=".34"/>`;
  if (pose === 'behind')
    return shadow(62) + place(runnerFromBehind(runners[who]), x, GROUND - 448 * size, size, 0, flip);
  const art = runner(poses[pose], runners[who], held);
  return shadow(150 * size) + place(art, x, GROUND - hop - footing(poses[pose]) * size, size, 0, flip);
}

export function paint({ place: where, light, seed, cast, behind = '', front = '' }: Scene): string {
  const palette = palettes[light];
  return (
    backdrops[where](palette, seed) +
    behind +
    bathe(cast.map(figure).join(''), palette.tint) +
    front +
    finish(WIDTH, HEIGHT)
  );
}

const dumbbell =
  line('M-34 8H34', '#C7CEDA', 9) +
  fill(
    box(-58, -18, 18, 52, 6) + box(-40, -10, 9, 36, 4) + box(40, -18, 18, 52, 6) + box(31, -10, 9, 36, 4),
    '#2B313D',
  );

const buggy = place(
  line('M-150 -190L-60 -70L84 -24M-60 -70L-40 10', '#20242E', 11) +
    lit(
      'M-78 -96C-60 -150 0 -176 50 -150C84 -132 96 -96 92 -60L-52 -34C-74 -50 -84 -70 -78 -96Z',
      { base: '#30D1B9', shade: '#1A9F8D' },
      12,
    ) +
    fill('M-6 -164C30 -172 84 -146 92 -62L28 -84Z', '#FFBF44') +
    [
      [-44, 4, 48],
      [104, 16, 36],
    ]
      .map(
        ([x, y, r]) =>
          fill(circle([x!, y!], r!), '#20242E') +
          fill(circle([x!, y!], r! * 0.74), '#E9EDF3') +
          fill(circle([x!, y!], r! * 0.2), '#20242E'),
      )
      .join(''),
  972,
  628,
  1.5,
);

export function confetti(width: number, height: number, seed: number, count = 130): string {
  const random = dice(seed);
  const colors = ['#F07561', '#30D1B9', '#FFBF44', '#FFFFFF', '#D251FF'];
  return Array.from({ length: count }, (_, i) =>
    place(
      fill(i % 4 ? 'M-5 -9H5V9H-5Z' : circle([0, 0], 6), colors[i % 5]!),
      random() * width,
      random() ** 1.4 * height,
      0.7 + random() * 0.7,
      Math.round(random() * 180),
    ),
  ).join('');
}

const arch =
  fill('M150 704V170H1050V704H990V286H210V704Z', '#1B1F2A') +
  fill(box(210, 190, 780, 78), '#F07561') +
  fill(Array.from({ length: 26 }, (_, i) => box(210 + i * 30, i % 2 ? 268 : 283, 30, 15)).join(''), '#FFFFFF') +
  `<text x="440" y="249" text-anchor="middle" font-family="Manrope" font-weight="800" font-size="56" letter-spacing="14" fill="#FFFFFF">FINISH</text>`;
const tape = fill('M210 490Q420 430 742 440L740 462Q420 452 212 512Z', '#FFFFFF');

const headlamp = (x: number, y: number) =>
  `<linearGradient id="lamp"><stop stop-color="#FFF6C8" stop-opacity=".85"/><stop offset="1" stop-color="#FFF6C8" stop-opacity="0"/></linearGradient>` +
  fill(`M${x} ${y}L${x + 560} ${y + 30}V${y + 420}Z`, 'url(#lamp)') +
  glow([x, y], 60, '#FFFFFF') +
  fill(circle([x, y], 8), '#FFFFFF');

const gym = () => {
  const { light, near } = palettes.dawn;
  const wall = between(near, '#8A3A56', 0.5);
  return (
    fill(box(0, 0, 1200, 800), wall) +
    [70, 440, 810]
      .map(
        (x) =>
          fill(box(x, 70, 320, 420, 8), light, 'opacity=".85"') +
          glow([x + 170, 330], 260, '#FFF0CF', 0.8) +
          line(`M${x + 160} 70V490M${x} 280H${x + 320}`, wall, 10),
      )
      .join('') +
    fill(box(0, 560, 1200, 240), between(near, '#5A2747', 0.4)) +
    fill(box(0, 548, 1200, 14), between(near, '#FFB070', 0.3)) +
    line('M60 560V420H330V560M60 480H330', '#1B1020', 14) +
    [90, 150, 210, 270].map((x) => fill(box(x, 444, 34, 34, 8) + box(x, 506, 34, 34, 8), '#30D1B9')).join('') +
    place(
      fill('M-300 0H300L360 60H-360Z', '#1B1020') + fill('M-290 6H290L330 46H-330Z', '#F07561', 'opacity=".75"'),
      640,
      672,
    )
  );
};

const scenes: readonly Scene[] = [
  { place: 'rolling', light: 'dawn', seed: 5, cast: [{ who: 'amara', pose: 'stride', x: 560 }] },
  { place: 'city', light: 'berry', seed: 9, cast: [{ who: 'kofi', pose: 'flight', x: 600, hop: 22 }] },
  // Training without a race: two friends in the park.
  {
    place: 'park',
    light: 'meadow',
    seed: 4,
    cast: [
      { who: 'mei', pose: 'stance', x: 480, size: 0.68 },
      { who: 'jonas', pose: 'stride', x: 690 },
    ],
  },
  { place: 'mountains', light: 'teal', seed: 12, cast: [{ who: 'tariq', pose: 'climb', x: 620 }] },
  { place: 'coast', light: 'sienna', seed: 3, cast: [{ who: 'samuel', pose: 'flight', x: 560, hop: 20 }] },
  { place: 'forest', light: 'meadow', seed: 6, cast: [{ who: 'ines', pose: 'stride', x: 600 }] },
  { place: 'stadium', light: 'night', seed: 2, cast: [{ who: 'kofi', pose: 'sprint', x: 580, size: 0.78, hop: 16 }] },
  { place: 'bridge', light: 'dawn', seed: 8, cast: [{ who: 'mei', pose: 'stride', x: 640 }] },
  { place: 'desert', light: 'sienna', seed: 7, cast: [{ who: 'tariq', pose: 'stance', x: 600 }] },
  { place: 'snow', light: 'frost', seed: 10, cast: [{ who: 'ines', pose: 'flight', x: 620, hop: 20 }] },
  { place: 'valley', light: 'dawn', seed: 11, cast: [{ who: 'rosa', pose: 'behind', size: 0.66 }] },
  { place: 'fields', light: 'gold', seed: 5, cast: [{ who: 'jonas', pose: 'behind', size: 0.66 }] },
  { place: 'city', light: 'night', seed: 15, cast: [{ who: 'amara', pose: 'sprint', x: 620, hop: 14 }] },
  {
    place: 'rolling',
    light: 'berry',
    seed: 21,
    cast: [
      { who: 'rosa', pose: 'stride', x: 720, size: 0.7 },
      { who: 'samuel', pose: 'stride', x: 500 },
    ],
  },
  { place: 'mountains', light: 'berry', seed: 31, cast: [{ who: 'ines', pose: 'climb', x: 600, flip: true }] },
  // First steps: walking comes before running.
  { place: 'park', light: 'gold', seed: 17, cast: [{ who: 'samuel', pose: 'walk', x: 600 }] },
  { place: 'coast', light: 'ocean', seed: 23, cast: [{ who: 'amara', pose: 'stride', x: 600, flip: true }] },
  { place: 'forest', light: 'teal', seed: 26, cast: [{ who: 'kofi', pose: 'climb', x: 600 }] },
  {
    place: 'stadium',
    light: 'ocean',
    seed: 13,
    cast: [
      { who: 'jonas', pose: 'sprint', x: 440, size: 0.62 },
      { who: 'kofi', pose: 'sprint', x: 800, size: 0.68 },
      { who: 'amara', pose: 'sprint', x: 600, size: 0.76 },
    ],
  },
  {
    place: 'city',
    light: 'dawn',
    seed: 1,
    behind: gym(),
    cast: [{ who: 'rosa', pose: 'squat', x: 600, size: 0.86, held: dumbbell }],
  },
  // Coming back from an injury.
  { place: 'rolling', light: 'sienna', seed: 37, cast: [{ who: 'mei', pose: 'lunge', x: 610, size: 0.8 }] },
  { place: 'park', light: 'dawn', seed: 29, cast: [{ who: 'amara', pose: 'push', x: 560 }], front: buggy },
  {
    place: 'mountains',
    light: 'night',
    seed: 41,
    cast: [{ who: 'tariq', pose: 'stride', x: 520 }],
    front: headlamp(640, 208),
  },
  { place: 'desert', light: 'night', seed: 18, cast: [{ who: 'samuel', pose: 'stride', x: 600 }] },
  {
    place: 'bridge',
    light: 'teal',
    seed: 14,
    cast: [
      { who: 'kofi', pose: 'flight', x: 480, size: 0.68, hop: 18 },
      { who: 'ines', pose: 'flight', x: 720, hop: 18 },
    ],
  },
  {
    place: 'valley',
    light: 'gold',
    seed: 24,
    cast: [
      { who: 'amara', pose: 'behind', x: 680, size: 0.68 },
      { who: 'tariq', pose: 'behind', x: 520, size: 0.6, flip: true },
    ],
  },
  // A race: the last step.
  {
    place: 'stadium',
    light: 'dawn',
    seed: 6,
    behind: arch,
    cast: [{ who: 'amara', pose: 'finish', x: 770, size: 0.63 }],
    front: tape + confetti(WIDTH, HEIGHT, 5),
  },
  {
    place: 'city',
    light: 'gold',
    seed: 33,
    cast: [
      { who: 'mei', pose: 'stance', x: 380, size: 0.6 },
      { who: 'tariq', pose: 'stride', x: 820, size: 0.64 },
      { who: 'rosa', pose: 'flight', x: 530, size: 0.7, hop: 14 },
      { who: 'jonas', pose: 'stride', x: 690, size: 0.76 },
    ],
  },
  { place: 'valley', light: 'teal', seed: 42, cast: [{ who: 'kofi', pose: 'behind', size: 0.66 }] },
  { place: 'snow', light: 'dawn', seed: 19, cast: [{ who: 'jonas', pose: 'stride', x: 600 }] },
  { place: 'fields', light: 'meadow', seed: 28, cast: [{ who: 'ines', pose: 'behind', size: 0.66 }] },
  { place: 'mountains', light: 'gold', seed: 52, cast: [{ who: 'samuel', pose: 'stance', x: 600 }] },
  { place: 'coast', light: 'berry', seed: 44, cast: [{ who: 'kofi', pose: 'sprint', x: 600, hop: 14 }] },
  { place: 'mountains', light: 'sienna', seed: 61, cast: [{ who: 'rosa', pose: 'finish', x: 600, size: 0.63 }] },
];

export const planPictures: readonly Picture[] = scenes.map((scene, i) => ({
  file: `plan_images/PLAN_IMAGE_${i + 1}.webp`,
  width: WIDTH,
  height: HEIGHT,
  draw: () => paint(scene),
}));
