import { badge } from './badge.ts';
import { palettes } from './palettes.ts';
import { hairs, kit, runners, skins } from './people.ts';
import type { Picture } from './picture.ts';
import { portrait } from './portrait.ts';
import { poses } from './runner.ts';
import { bathe, finish, glow, wash } from './scenery.ts';
import { dark, icon, light, phone, shadow, text, trainScreen } from './screens.ts';
import { box, circle, fill, line, place } from './shapes.ts';
import { pacing, tile, watch, watches } from './things.ts';
import { dumbbell, stand, tall } from './welcome.ts';

const W = 1080;
const H = 2340;
/** The stories are cut at the foot and, on short phones, a little at the head: what matters stands between. */
const HEADLINE = 440;

type Light = keyof typeof palettes;

function story(
  where: Parameters<typeof tall>[2],
  light: Light,
  seed: number,
  headline: readonly string[],
  art: string,
): string {
  return (
    tall(W, H, where, light, seed, 1640) +
    wash(box(0, 0, W, 900), [`${palettes[light].sky[0]}`, `${palettes[light].sky[0]}00`]) +
    art +
    headline
      .map((words, i) =>
        text(words, W / 2, HEADLINE + i * 104, { size: 92, color: '#FFFFFF', weight: 800, at: 'middle' }),
      )
      .join('') +
    finish(W, H)
  );
}

const distances = () =>
  badge('5K', 270, 830, 270, '#5C92FF') +
  badge('10K', 560, 730, 290, '#F4D35E') +
  badge('HM', 840, 850, 270, '#52B788') +
  badge('M', 400, 1080, 270, '#EE2E31') +
  badge('50K', 712, 1090, 280, '#8FE388') +
  bathe(stand(poses.stride, runners.amara, 540, 1680, 0.6), palettes.dawn.tint);

const plan = () =>
  place(phone(trainScreen(light), light), 262, 660, 1.42) +
  tile('calendarCheck', 830, 610, 170, ['#F07561', '#CF2C6A']);

const devices = () =>
  [330, 440, 550]
    .map((r) => line(circle([540, 1180], r), '#FFFFFF', 4, `opacity="${0.55 - r / 1400}" stroke-dasharray="4 20"`))
    .join('') +
  place(watch(watches.garmin, pacing()), 540, 1180, 2.2) +
  tile('phone', 110, 760, 150, ['#30D1B9', '#1A9F8D']) +
  tile('heart', 830, 800, 150, ['#FF8FA0', '#CF2C6A']) +
  tile('headphones', 100, 1330, 150, ['#FFBF44', '#F17641']) +
  tile('map', 840, 1340, 150, ['#6DCFF6', '#2F63C9']);

const strong = () =>
  bathe(
    stand(poses.finish, runners.rosa, 800, 1480, 0.92) +
      stand(poses.squat, runners.jonas, 330, 1670, 1.2, false, dumbbell()),
    palettes.berry.tint,
  );

const bubble = (words: readonly string[], x: number, y: number, width: number, tail: number) =>
  place(
    shadow(
      fill(
        `${box(0, 0, width, 54 + words.length * 52, 40)}M${tail} ${52 + words.length * 52}l-20 46l74 -46Z`,
        '#FFFFFF',
      ),
    ) + words.map((row, i) => text(row, 40, 72 + i * 52, { size: 38, color: '#161616', weight: 600 })).join(''),
    x,
    y,
  );

const coach = () =>
  glow([540, 1180], 560, '#FFF0CF', 0.7) +
  place(
    portrait({
      skin: skins[0],
      hair: hairs.black,
      hairStyle: 'braids',
      top: kit.teal,
      collar: 'zip',
      accent: '#FFBF44',
      earrings: true,
    }),
    540,
    1240,
    4.5,
  ) +
  bubble(['Easy today.', 'Save your legs for Sunday.'], 170, 680, 640, 420);

const personal = () =>
  place(phone(trainScreen(dark), dark), 262, 660, 1.42) +
  tile('target', 70, 800, 170, ['#FFBF44', '#F17641']) +
  tile('clock', 850, 1010, 170, ['#30D1B9', '#0C66E4']) +
  tile('hills', 84, 1220, 170, ['#9050E9', '#5243AA']);

const live = () =>
  bathe(stand(poses.stride, runners.kofi, 500, 1690, 1.28), palettes.night.tint) +
  place(
    shadow(fill(box(0, 0, 420, 168, 40), '#161616')) +
      icon('headphones', 34, 50, 66, '#30D1B9') +
      text('Pick it up: 4:50 /km', 122, 78, { size: 27, color: '#FFFFFF' }) +
      text('400 m to go', 122, 116, { size: 25, color: '#8993A5', weight: 600 }),
    44,
    720,
  );

const healthy = () =>
  bathe(stand(poses.lunge, runners.mei, 560, 1690, 1.34), palettes.teal.tint) +
  tile('heart', 130, 800, 160, ['#FF8FA0', '#CF2C6A']) +
  tile('strength', 800, 760, 160, ['#FFBF44', '#F17641']);

const at = (variant: string, name: string, draw: () => string): Picture => ({
  file: `splash_screens/var_${variant}/${name}.webp`,
  width: W,
  height: H,
  draw,
});

export const storyPictures: readonly Picture[] = [
  at('b', 'distance_badges', () =>
    story('mountains', 'dawn', 12, ['From your first 5K', 'to your first 50K'], distances()),
  ),
  at('b', 'training_plan', () => story('rolling', 'teal', 9, ['A plan that fits', 'your week'], plan())),
  at('b', 'connect_device', () => story('coast', 'berry', 7, ['Every workout,', 'on your wrist'], devices())),
  at('b', 'strength', () => story('park', 'berry', 5, ['Stronger runners', 'run further'], strong())),
  at('c', 'running_coach', () => story('rolling', 'sienna', 15, ['Coaches who know', 'the road'], coach())),
  at('c', 'personalised_plan', () =>
    story('mountains', 'ocean', 24, ['Built around you,', 'week by week'], personal()),
  ),
  at('c', 'live_coaching', () => story('city', 'night', 15, ['A coach in your ear,', 'every kilometer'], live())),
  at('c', 'strength_injury', () => story('forest', 'teal', 26, ['Strong, supple', 'and ready to run'], healthy())),
];
