import { backdrops, HEIGHT, WIDTH } from './backdrops.ts';
import { palettes } from './palettes.ts';
import { runners } from './people.ts';
import type { Picture } from './picture.ts';
import { footing, type Look, type Pose, poses, runner } from './runner.ts';
import { bathe, finish, glow, wash } from './scenery.ts';
import { dark, phone, run, trainScreen, workoutCard } from './screens.ts';
import { box, circle, fill, line, place } from './shapes.ts';
import { pacing, planOnWrist, tile, watch, watches } from './things.ts';

type Light = keyof typeof palettes;

/** A landscape scaled to cover a tall picture; below its ground the colour runs on. */
export function tall(
  width: number,
  height: number,
  where: keyof typeof backdrops,
  light: Light,
  seed: number,
  ground: number,
): string {
  const scale = ground / 704;
  const palette = palettes[light];
  return (
    wash(box(0, 0, width, height), [palette.sky[0]!, palette.near]) +
    fill(box(0, ground, width, height - ground), palette.near) +
    place(backdrops[where](palette, seed), (width - WIDTH * scale) / 2, 0, scale) +
    fill(box(0, HEIGHT * scale - 2, width, height), palette.near)
  );
}

export const stand = (pose: Pose, look: Look, x: number, ground: number, size: number, flip = false, held = '') =>
  `<ellipse cx="${x}" cy="${ground + 8}" rx="${170 * size}" ry="${15 * size}" fill="#120A14" opacity=".34"/>` +
  place(runner(pose, look, held), x, ground - footing(pose) * size, size, 0, flip);

const W = 1125;
const H = 1281;

const nextLevel = () =>
  tall(W, H, 'mountains', 'dawn', 12, 884) +
  glow([560, 400], 620, '#FFB070', 0.5) +
  bathe(
    stand(poses.stride, runners.ines, 240, 850, 0.62) +
      stand(poses.flight, runners.kofi, 905, 862, 0.7) +
      stand(poses.stride, runners.amara, 560, 900, 0.98),
    palettes.dawn.tint,
  ) +
  finish(W, H);

const yourPlan = () =>
  tall(W, H, 'rolling', 'teal', 9, 900) +
  glow([560, 420], 700, '#BDEFD3', 0.45) +
  place(phone(trainScreen(dark), dark), 320, 190, 1.24) +
  place(
    workoutCard({ day: 'Sunday', title: 'Long Run', detail: '16 km', color: run.long }, 0, 0, 300, {
      ...dark,
      card: '#FFFFFF',
      text: '#161616',
      muted: '#586169',
    }),
    58,
    640,
    1.22,
    -5,
  ) +
  place(
    workoutCard({ day: 'Wednesday', title: 'Intervals', detail: '7.5 km', color: run.intervals }, 0, 0, 300, {
      ...dark,
      card: '#FFFFFF',
      text: '#161616',
      muted: '#586169',
    }),
    706,
    270,
    1.22,
    5,
  ) +
  bathe(stand(poses.stride, runners.amara, 968, 930, 0.56), palettes.teal.tint) +
  finish(W, H);

const yourDevices = () =>
  tall(W, H, 'coast', 'berry', 7, 930) +
  glow([562, 440], 700, '#FF9F8A', 0.5) +
  [250, 350, 450]
    .map((r) => line(circle([562, 430], r), '#FFFFFF', 3, `opacity="${0.5 - r / 1100}" stroke-dasharray="4 16"`))
    .join('') +
  place(watch(watches.suunto, planOnWrist), 190, 500, 1.12, -14) +
  place(watch(watches.ultra, pacing('#FFBF44')), 938, 500, 1.12, 14) +
  place(watch(watches.garmin, pacing()), 562, 440, 1.8) +
  tile('heart', 300, 150, 110, ['#FF8FA0', '#CF2C6A']) +
  tile('headphones', 730, 140, 110, ['#6DCFF6', '#2F63C9']) +
  finish(W, H);

const wholeBody = () =>
  tall(W, H, 'park', 'sienna', 5, 880) +
  glow([562, 380], 640, '#FFE9C4', 0.5) +
  bathe(
    stand(poses.finish, runners.rosa, 545, 770, 0.72) +
      stand(poses.squat, runners.jonas, 225, 880, 0.88, false, dumbbell()) +
      stand(poses.lunge, runners.mei, 800, 890, 0.8, true),
    palettes.sienna.tint,
  ) +
  finish(W, H);

export const dumbbell = () =>
  line('M-34 8H34', '#C7CEDA', 9) +
  fill(
    box(-58, -18, 18, 52, 6) + box(-40, -10, 9, 36, 4) + box(40, -18, 18, 52, 6) + box(31, -10, 9, 36, 4),
    '#2B313D',
  );

export const welcomePictures: readonly Picture[] = [
  { file: 'welcome_2.webp', width: W, height: H, draw: nextLevel },
  { file: 'welcome_3.webp', width: W, height: H, draw: wholeBody },
  { file: 'welcome_4.webp', width: W, height: H, draw: yourPlan },
  { file: 'welcome_5.webp', width: W, height: H, draw: yourDevices },
];
