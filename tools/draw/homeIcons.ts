import { stem, strides } from '../../src/ui/Logo/paths.ts';
import { box, circle, clip, fill, line, place } from './shapes.ts';

export const letter = (a: string, b: string) => line(stem, a, 15) + line(strides, b, 15);

interface HomeIcon {
  /** Reaches past the square of 100 on all sides: Android shows more of it while icons move. */
  ground: string;
  sign: string;
}

const EDGE = 30;
const band = (y: number, height: number, color: string) => fill(box(-EDGE, y, 100 + 2 * EDGE, height), color);
const plain = (color: string) => band(-EDGE, 100 + 2 * EDGE, color);

const rainbow = ['#E4434A', '#F5873C', '#FFCF45', '#3DB56C', '#3F7DE0', '#8A4FC9'];
const snow = [
  [12, 16],
  [14, 88],
  [88, 78],
  [10, 54],
  [92, 50],
] as const;

const [SKY, WHEAT] = ['#1E63C4', '#FFD23C'];

/** The icons that a runner can choose for the home screen, the default one first. */
export const homeIcons = {
  premiumlighticon: { ground: plain('#F4F6F9'), sign: letter('#1FBFA8', '#F07561') },
  premiumdarkicon: { ground: plain('#161616'), sign: letter('#30D1B9', '#F07561') },
  whiteicon: { ground: plain('#FFFFFF'), sign: letter('#161616', '#161616') },
  lighticon: { ground: plain('#CFF5EE'), sign: letter('#0E8F7F', '#0E8F7F') },
  stealthicon: { ground: plain('#0E0F11'), sign: letter('#363A42', '#434852') },
  prideicon: {
    ground: plain(rainbow[5]!) + rainbow.map((color, i) => band(i ? (i * 100) / 6 : -EDGE, 47, color)).join(''),
    sign: letter('#FFFFFF', '#FFFFFF'),
  },
  ukraineicon: {
    ground: plain(WHEAT) + band(-EDGE, 50 + EDGE, SKY),
    sign: clip(box(0, 0, 100, 50), letter(WHEAT, WHEAT)) + clip(box(0, 50, 100, 50), letter(SKY, SKY)),
  },
  santaicon23: {
    ground: plain('#C42A37') + fill(snow.map((at) => circle(at, 2.6)).join(''), '#FFFFFF', 'opacity=".8"'),
    sign:
      place(letter('#FFFFFF', '#FFFFFF'), 3, 13.5, 0.865) +
      place(
        fill('M-46 6C-40 -34 -4 -58 46 -44C62 -38 66 -22 62 -8C50 -22 40 -20 38 6Z', '#F2606A') +
          fill(box(-54, 2, 100, 22, 11) + circle([63, -4], 13), '#FFFFFF'),
        36.5,
        22,
        0.32,
        -10,
      ),
  },
} satisfies Record<string, HomeIcon>;
