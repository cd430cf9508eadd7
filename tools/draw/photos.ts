import { palettes } from './palettes.ts';
import { runners } from './people.ts';
import type { Picture } from './picture.ts';
import { poses } from './runner.ts';
import { bathe, finish } from './scenery.ts';
import { place } from './shapes.ts';
import { stand, tall } from './welcome.ts';

interface Photo {
  name: string;
  height: number;
  where: Parameters<typeof tall>[2];
  light: keyof typeof palettes;
  seed: number;
  cast?: readonly [pose: keyof typeof poses, who: keyof typeof runners, x: number, size: number][];
}

/** As people take them: upright, square and wide. */
const photos: readonly Photo[] = [
  { name: 'first-light', height: 1350, where: 'valley', light: 'dawn', seed: 31 },
  {
    name: 'over-the-bridge',
    height: 720,
    where: 'bridge',
    light: 'sienna',
    seed: 8,
    cast: [['stride', 'rosa', 560, 0.5]],
  },
  { name: 'snow-day', height: 1080, where: 'snow', light: 'frost', seed: 5, cast: [['stance', 'jonas', 420, 0.9]] },
  { name: 'down-by-the-sea', height: 720, where: 'coast', light: 'ocean', seed: 14 },
  {
    name: 'track-night',
    height: 810,
    where: 'stadium',
    light: 'night',
    seed: 3,
    cast: [['sprint', 'kofi', 600, 0.62]],
  },
  { name: 'woods', height: 1350, where: 'forest', light: 'teal', seed: 22, cast: [['climb', 'mei', 540, 1.05]] },
  {
    name: 'the-whole-gang',
    height: 810,
    where: 'park',
    light: 'meadow',
    seed: 9,
    cast: [
      ['stand', 'samuel', 250, 0.62],
      ['finish', 'amara', 530, 0.66],
      ['stand', 'ines', 800, 0.62],
    ],
  },
  { name: 'city-lights', height: 1080, where: 'city', light: 'berry', seed: 17 },
  { name: 'harvest', height: 720, where: 'fields', light: 'gold', seed: 12, cast: [['flight', 'tariq', 640, 0.5]] },
  { name: 'summit', height: 1350, where: 'mountains', light: 'ocean', seed: 27, cast: [['finish', 'rosa', 520, 0.95]] },
];

const WIDTH = 1080;
/** In full, for twice the points of a phone's screen, and as a thumbnail. */
const WIDTHS = [WIDTH, 720, 160];

/** What runners of the local community have photographed. */
export const communityPhotos: readonly Picture[] = photos.flatMap(({ name, height, where, light, seed, cast = [] }) =>
  WIDTHS.map((width): Picture => {
    const scale = width / WIDTH;
    const ground = Math.max(0.88 * height, 640);
    return {
      file: `../../server/sample/photos/${name}-${height}-${width}.webp`,
      width,
      height: Math.round(height * scale),
      quality: 68,
      draw: () =>
        place(
          tall(WIDTH, height, where, light, seed, ground) +
            bathe(
              cast.map(([pose, who, x, size]) => stand(poses[pose], runners[who], x, ground - 20, size)).join(''),
              palettes[light].tint,
            ) +
            finish(WIDTH, height),
          0,
          0,
          scale,
        ),
    };
  }),
);
