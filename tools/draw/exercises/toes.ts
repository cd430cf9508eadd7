/** Toes that gather a towel, seen closely: on a whole figure they would be too small to make out. */
import { filled, type Layer, type Moving, stroked } from '../lottie.ts';
import { skins } from '../people.ts';
import { curve, type Point } from '../shapes.ts';

const SIZE = 940;
const FLOOR = 716;
const [skin, frames] = [skins[2], 168];

/** Open, gathered, and open again, with a rest at both. */
const during = <T extends number | Point>(open: T, gathered: T): Moving<T> => ({
  frames: [
    [0, gathered],
    [30, gathered],
    [84, open],
    [114, open],
    [frames, gathered],
  ],
});

function towel(gathered: number): string {
  const folds = Array.from({ length: 15 }, (_, i) => i);
  const x = (i: number) => 300 + i * (40 - 9 * gathered);
  const fold = (i: number) => (i > 7 ? (i % 2 ? 74 : 8) : 0) * gathered;
  return curve([
    ...folds.map((i): Point => [x(i), FLOOR - 22 - fold(i)]),
    ...folds.map((i): Point => [x(i), FLOOR]).reverse(),
  ]);
}

const toe = 'M-10 -40C34 -44 92 -34 116 -8C126 14 112 36 84 37L-10 36C-40 34 -40 -38 -10 -40Z';
const nail = 'M88 -26C104 -20 116 -10 117 0C106 -2 94 -8 84 -16Z';
const ball: Point = [506, 656];

const toeLayer = (name: string, at: Point, color: string, withNail: boolean): Layer => ({
  name,
  at: during<Point>(at, [at[0] - 4, at[1] - 16]),
  turn: during(-8, 24),
  shapes: [...(withNail ? [filled(nail, '#F3CDB4')] : []), filled(toe, color)],
});

export const scrunchingToes = {
  width: SIZE,
  height: SIZE,
  frames,
  layers: [
    toeLayer('big toe', ball, skin.base, true),
    {
      name: 'foot',
      at: [-120, 0],
      shapes: [
        filled(
          'M262 632C256 670 276 694 330 694L420 694C340 690 300 660 304 610C320 540 344 500 340 440C334 320 290 200 284 -10L250 -10C262 200 300 320 306 440C306 520 270 570 262 632Z',
          skin.shade,
        ),
        filled(
          'M470 -10C474 200 452 330 452 430C456 492 486 528 540 560C600 590 664 616 668 654C668 684 646 692 610 693L330 694C276 694 256 670 262 632C270 570 306 520 306 440C300 320 262 200 250 -10Z',
          skin.base,
        ),
      ],
    },
    toeLayer('other toes', [ball[0] - 18, ball[1] + 2], skin.shade, false),
    {
      name: 'towel',
      shapes: [
        filled(
          {
            frames: [
              [0, towel(1)],
              [30, towel(1)],
              [84, towel(0)],
              [114, towel(0)],
              [frames, towel(1)],
            ],
          },
          '#3D9BE9',
        ),
      ],
    },
    { name: 'floor', shapes: [stroked(`M50 ${FLOOR + 6}L${SIZE - 50} ${FLOOR + 6}`, '#8993A5', 12, { opacity: 35 })] },
  ] satisfies Layer[],
};
