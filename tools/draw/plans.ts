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

/** Beside the middle, which a plan's badge covers, and on the way towards it. */
const besideBadge = (flip: boolean) => (flip ? 930 : 270);

function figure({ who, pose, flip = false, x = besideBadge(flip), size = 0.64, hop = 0, held }: Cast): string {
  const shadow = (half: number) =>
    `<ellipse cx="${x}" cy="${GROUND + 6}" rx="${half}" ry="11" fill="#120A14" opacity=".34"/>`;
  if (pose === 'behind')
    return shadow(62) + place(runnerFromBehind(runners[who]), x, GROUND - 448 * size, size, 0, flip);
  const art = runner(poses[pose], runners[who], held);
  return shadow(150 * size) + place(art, x, GROUND - hop - footing(poses[pose]) * size, size, 0, flip);
}

export function paint({ place: where, light, seed, cast, behind = '', front = '' }: Scene): string {
  const palette = palettes[light];
  // Who is seen from behind follows the road to the horizon: it is drawn nearer, and so off the middle.
  const isRoad = cast.some(({ pose }) => pose === 'behind');
  const backdrop = backdrops[where](palette, seed);
  return (
    (isRoad ? place(backdrop, 0, -250, 1.5) : backdrop) +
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
  408,
  653,
  1.01,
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
const tape = fill('M210 510Q480 450 832 460L830 482Q480 472 212 532Z', '#FFFFFF');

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
      930,
      672,
      0.8,
    )
  );
};

const scenes: readonly Scene[] = [
  { place: 'rolling', light: 'dawn', seed: 5, cast: [{ who: 'amara', pose: 'stride' }] },
  { place: 'city', light: 'berry', seed: 9, cast: [{ who: 'kofi', pose: 'flight', hop: 22, flip: true }] },
  // Training without a race: two friends in the park.
  {
    place: 'park',
    light: 'meadow',
    seed: 4,
    cast: [
      { who: 'mei', pose: 'stance', size: 0.6 },
      { who: 'jonas', pose: 'stride', x: 930 },
    ],
  },
  { place: 'mountains', light: 'teal', seed: 12, cast: [{ who: 'tariq', pose: 'climb' }] },
  { place: 'coast', light: 'sienna', seed: 3, cast: [{ who: 'samuel', pose: 'flight', hop: 20, flip: true }] },
  { place: 'forest', light: 'meadow', seed: 6, cast: [{ who: 'ines', pose: 'stride' }] },
  { place: 'stadium', light: 'night', seed: 2, cast: [{ who: 'kofi', pose: 'sprint', hop: 16 }] },
  { place: 'bridge', light: 'dawn', seed: 8, cast: [{ who: 'mei', pose: 'stride', flip: true }] },
  { place: 'desert', light: 'sienna', seed: 7, cast: [{ who: 'tariq', pose: 'stance' }] },
  { place: 'snow', light: 'frost', seed: 10, cast: [{ who: 'ines', pose: 'flight', hop: 20, flip: true }] },
  { place: 'valley', light: 'dawn', seed: 11, cast: [{ who: 'rosa', pose: 'behind', x: 900, size: 0.7 }] },
  { place: 'fields', light: 'gold', seed: 5, cast: [{ who: 'jonas', pose: 'behind', x: 900, size: 0.7 }] },
  { place: 'city', light: 'night', seed: 15, cast: [{ who: 'amara', pose: 'sprint', hop: 14, flip: true }] },
  {
    place: 'rolling',
    light: 'berry',
    seed: 21,
    cast: [
      { who: 'rosa', pose: 'stride', x: 930, size: 0.62 },
      { who: 'samuel', pose: 'stride' },
    ],
  },
  { place: 'mountains', light: 'berry', seed: 31, cast: [{ who: 'ines', pose: 'climb', flip: true }] },
  // First steps: walking comes before running.
  { place: 'park', light: 'gold', seed: 17, cast: [{ who: 'samuel', pose: 'walk', flip: true }] },
  { place: 'coast', light: 'ocean', seed: 23, cast: [{ who: 'amara', pose: 'stride', flip: true }] },
  { place: 'forest', light: 'teal', seed: 26, cast: [{ who: 'kofi', pose: 'climb' }] },
  {
    place: 'stadium',
    light: 'ocean',
    seed: 13,
    cast: [
      { who: 'jonas', pose: 'sprint', x: 250, size: 0.6 },
      { who: 'kofi', pose: 'sprint', x: 1030, size: 0.56 },
      { who: 'amara', pose: 'sprint', x: 880, size: 0.62 },
    ],
  },
  {
    place: 'city',
    light: 'dawn',
    seed: 1,
    behind: gym(),
    cast: [{ who: 'rosa', pose: 'squat', held: dumbbell, flip: true }],
  },
  // Coming back from an injury.
  { place: 'rolling', light: 'sienna', seed: 37, cast: [{ who: 'mei', pose: 'lunge', flip: true }] },
  { place: 'park', light: 'dawn', seed: 29, cast: [{ who: 'amara', pose: 'push', x: 130, size: 0.5 }], front: buggy },
  {
    place: 'mountains',
    light: 'night',
    seed: 41,
    cast: [{ who: 'tariq', pose: 'stride' }],
    front: headlamp(354, 275),
  },
  { place: 'desert', light: 'night', seed: 18, cast: [{ who: 'samuel', pose: 'stride', flip: true }] },
  {
    place: 'bridge',
    light: 'teal',
    seed: 14,
    cast: [
      { who: 'kofi', pose: 'flight', size: 0.62, hop: 18 },
      { who: 'ines', pose: 'flight', x: 930, hop: 18 },
    ],
  },
  {
    place: 'valley',
    light: 'gold',
    seed: 24,
    cast: [
      { who: 'amara', pose: 'behind', x: 980, size: 0.7 },
      { who: 'tariq', pose: 'behind', x: 830, size: 0.62, flip: true },
    ],
  },
  // A race: the last step.
  {
    place: 'stadium',
    light: 'dawn',
    seed: 6,
    behind: arch,
    cast: [{ who: 'amara', pose: 'finish', x: 860, size: 0.6 }],
    front: tape + confetti(WIDTH, HEIGHT, 5),
  },
  {
    place: 'city',
    light: 'gold',
    seed: 33,
    cast: [
      { who: 'mei', pose: 'stance', x: 160, size: 0.54 },
      { who: 'tariq', pose: 'stride', x: 1030, size: 0.56 },
      { who: 'rosa', pose: 'flight', x: 320, size: 0.58, hop: 14 },
      { who: 'jonas', pose: 'stride', x: 870, size: 0.62 },
    ],
  },
  { place: 'valley', light: 'teal', seed: 42, cast: [{ who: 'kofi', pose: 'behind', x: 900, size: 0.7 }] },
  { place: 'snow', light: 'dawn', seed: 19, cast: [{ who: 'jonas', pose: 'stride' }] },
  { place: 'fields', light: 'meadow', seed: 28, cast: [{ who: 'ines', pose: 'behind', x: 900, size: 0.7 }] },
  { place: 'mountains', light: 'gold', seed: 52, cast: [{ who: 'samuel', pose: 'stance' }] },
  { place: 'coast', light: 'berry', seed: 44, cast: [{ who: 'kofi', pose: 'sprint', hop: 14, flip: true }] },
  { place: 'mountains', light: 'sienna', seed: 61, cast: [{ who: 'rosa', pose: 'finish' }] },
];

export const planPictures: readonly Picture[] = scenes.map((scene, i) => ({
  file: `plan_images/PLAN_IMAGE_${i + 1}.webp`,
  width: WIDTH,
  height: HEIGHT,
  draw: () => paint(scene),
}));
