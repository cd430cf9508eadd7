import type { Palette } from './palettes.ts';
import {
  between,
  birds,
  city,
  cloud,
  dice,
  glow,
  land,
  peaks,
  pine,
  road,
  stars,
  sun,
  tree,
  wash,
  wood,
} from './scenery.ts';
import { box, circle, clip, fill, line, type Point } from './shapes.ts';

export const WIDTH = 1200;
export const HEIGHT = 800;
/** Where feet touch the ground. */
export const GROUND = 704;

const W = WIDTH;
const H = HEIGHT;
const shade = ({ far, near }: Palette, t: number) => between(far, near, t);
const sky = (p: Palette) => wash(box(0, 0, W, H), p.sky);
const slope = (p: Palette, level: number, rise: number, seed: number, t: number) => {
  const ground = land(W, H, level, rise, seed);
  return { ground, art: wash(ground.path, [shade(p, t), shade(p, Math.min(1, t + 0.18))]) };
};
/** The strip of path that side-on runners use. */
const track = (p: Palette, t = 0.72) =>
  wash(`M-10 672Q600 650 1210 668V746Q600 728 -10 752Z`, [
    between(shade(p, t), p.light, 0.34),
    between(shade(p, t), p.light, 0.16),
  ]) + wash(`M-10 750Q600 726 1210 744V800H-10Z`, [shade(p, 0.86), p.near]);
const tufts = (p: Palette, seed: number) => {
  const random = dice(seed);
  let blades = '';
  for (let i = 0; i < 16; i++) {
    const x = random() * W;
    const y = 764 + random() * 26;
    blades += `M${x} ${y}q-6 -16 -14 -22M${x} ${y}q0 -18 2 -28M${x} ${y}q6 -14 14 -20`;
  }
  return line(blades, shade(p, 0.7), 3.4);
};

export type Backdrop = (p: Palette, seed: number) => string;

export const backdrops = {
  mountains: (p, seed) => {
    const mid = slope(p, 520, 46, seed + 1, 0.5);
    const near = slope(p, 640, 26, seed + 2, 0.68);
    return (
      sky(p) +
      sun([330, 250], 56, p.sun, p.light) +
      cloud([70, 130], 220, p.sun, 0.3) +
      cloud([860, 96], 190, p.sun, 0.25) +
      peaks(W, 560, 330, [shade(p, 0), shade(p, 0.32)], seed, p.sun) +
      mid.art +
      wood(mid.ground, -20, W, 62, shade(p, 0.62), seed, 0.4) +
      near.art +
      wood(near.ground, -30, 330, 150, shade(p, 0.86), seed + 4, 0.32) +
      wood(near.ground, 960, W, 130, shade(p, 0.86), seed + 5, 0.36) +
      track(p) +
      tufts(p, seed)
    );
  },
  rolling: (p, seed) => {
    const layers = [0, 0.2, 0.42, 0.62].map((t, i) => slope(p, 420 + i * 72, 58 - i * 9, seed + i, t));
    return (
      sky(p) +
      sun([820, 270], 74, p.sun, p.light) +
      cloud([120, 150], 240, p.sun, 0.35) +
      birds([520, 190], 1.2, shade(p, 0.7)) +
      layers
        .map(({ art, ground }, i) => art + (i === 1 ? wood(ground, 100, 620, 46, shade(p, 0.42), seed + 7, 0.3) : ''))
        .join('') +
      tree([150, layers[3]!.ground.height(150) + 6], 190, shade(p, 0.5), shade(p, 0.8)) +
      track(p) +
      tufts(p, seed)
    );
  },
  city: (p, seed) => {
    const far = city(W, 610, 360, shade(p, 0.12), p.sun, seed);
    const near = city(W, 650, 230, shade(p, 0.5), p.sun, seed + 3);
    return (
      sky(p) +
      sun([420, 300], 90, p.sun, p.light) +
      cloud([760, 140], 240, p.sun, 0.25) +
      far +
      glow([600, 620], 620, p.light, 0.4) +
      near +
      fill(box(0, 640, W, 30), shade(p, 0.78)) +
      line(`M0 626H1200${Array.from({ length: 25 }, (_, i) => `M${i * 50} 626V660`).join('')}`, shade(p, 0.86), 7) +
      track(p, 0.6)
    );
  },
  bridge: (p, seed) => {
    const cables = (x: number, dir: number) =>
      Array.from({ length: 9 }, (_, i) => `M${x} ${190 + i * 14}L${x + dir * (90 + i * 62)} 640`).join('');
    const tower = (x: number) =>
      fill(`M${x - 26} 800L${x - 13} 160H${x + 13}L${x + 26} 800ZM${x - 40} 640h80v18h-80Z`, shade(p, 0.66));
    return (
      sky(p) +
      sun([600, 360], 84, p.sun, p.light) +
      birds([250, 170], 1.3, shade(p, 0.6)) +
      city(W, 560, 170, shade(p, 0.16), p.sun, seed) +
      wash(box(0, 556, W, 250), [between(shade(p, 0.2), p.light, 0.4), shade(p, 0.7)]) +
      fill(`M520 572h160v5h-160ZM470 592h250v5h-250ZM540 612h130v5h-130Z`, p.sun, 'opacity=".7"') +
      line(cables(300, 1) + cables(300, -1) + cables(1010, 1) + cables(1010, -1), shade(p, 0.6), 3) +
      tower(300) +
      tower(1010) +
      fill(box(0, 640, W, 36), shade(p, 0.78)) +
      track(p, 0.62)
    );
  },
  coast: (p, seed) => {
    const random = dice(seed);
    const glints = Array.from({ length: 26 }, () => {
      const y = random() ** 1.3;
      const half = 30 + y * 130 * random();
      return `M${800 - half + (random() - 0.5) * 90} ${498 + y * 150}h${half * 2}`;
    }).join('');
    const cliff =
      'M-10 380C60 372 110 392 150 388C170 420 210 430 226 470C262 490 280 540 330 560C350 590 420 600 440 650H-10Z';
    return (
      sky(p) +
      sun([800, 400], 92, p.sun, p.light) +
      cloud([300, 150], 280, p.sun, 0.32) +
      birds([480, 250], 1.2, shade(p, 0.7)) +
      wash(box(0, 490, W, 310), [between(shade(p, 0), p.light, 0.35), shade(p, 0.6)]) +
      line(glints, p.sun, 5, 'opacity=".6"') +
      wash(cliff, [shade(p, 0.3), shade(p, 0.7)]) +
      fill('M-10 380C60 372 110 392 150 388C160 410 100 414 70 440C40 430 20 440 -10 440Z', p.light, 'opacity=".3"') +
      track(p, 0.66) +
      tufts(p, seed)
    );
  },
  forest: (p, seed) => {
    const random = dice(seed);
    const trunks = (count: number, w: number, t: number) =>
      fill(
        Array.from({ length: count }, (_, i) => {
          const x = (i + 0.2 + random() * 0.6) * (W / count);
          return `M${x} -10h${w}l${w * 0.18} 700h${-w * 1.36}Z`;
        }).join(''),
        shade(p, t),
      );
    const shafts = [180, 430, 640, 900]
      .map((x) => fill(`M${x} -10h70L${x - 120} 700h-170Z`, p.light, 'opacity=".16"'))
      .join('');
    const crown = (y: number, r: number, t: number, s: number) => {
      const d = dice(s);
      return fill(
        Array.from({ length: 22 }, (_, i) => circle([i * 58, y - d() * 46], r * (0.7 + d() * 0.6))).join(''),
        shade(p, t),
      );
    };
    return (
      sky(p) +
      glow([700, 300], 640, p.sun, 0.85) +
      trunks(15, 16, 0.08) +
      crown(40, 74, 0.16, seed) +
      trunks(9, 28, 0.34) +
      shafts +
      crown(4, 84, 0.42, seed + 1) +
      slope(p, 630, 16, seed, 0.55).art +
      trunks(4, 56, 0.74) +
      crown(-34, 92, 0.72, seed + 2) +
      track(p, 0.6) +
      tufts(p, seed)
    );
  },
  desert: (p, seed) => {
    // Reaches below the dunes, whose tops roll.
    const mesa = (x: number, y: number, w: number, h: number, t: number) =>
      wash(
        `M${x} ${y + 60}V${y}L${x + 18} ${y - h * 0.55}L${x + 34} ${y - h * 0.6}L${x + 44} ${y - h}H${x + w - 50}L${x + w - 34} ${y - h * 0.62}L${x + w - 12} ${y - h * 0.52}L${x + w + 16} ${y}V${y + 60}Z`,
        [shade(p, t), shade(p, t + 0.25)],
      ) +
      line(
        `M${x + 52} ${y - h * 0.72}H${x + w - 54}M${x + 44} ${y - h * 0.42}H${x + w - 40}`,
        p.light,
        5,
        'opacity=".3"',
      );
    const cactus = (x: number, y: number, k: number) =>
      line(
        `M${x} ${y}v${-120 * k}M${x} ${y - 40 * k}h${-30 * k}v${-38 * k}M${x} ${y - 56 * k}h${30 * k}v${-34 * k}`,
        shade(p, 0.84),
        20 * k,
      );
    const dunes = [0.26, 0.46, 0.62].map((t, i) => slope(p, 540 + i * 50, 30, seed + i, t).art).join('');
    return (
      sky(p) +
      sun([600, 260], 110, p.sun, p.light) +
      mesa(60, 540, 250, 190, 0.06) +
      mesa(820, 545, 330, 250, 0.12) +
      mesa(390, 545, 150, 110, 0.02) +
      dunes +
      cactus(140, 690, 1.3) +
      cactus(1070, 668, 0.9) +
      track(p, 0.6)
    );
  },
  stadium: (p, seed) => {
    const random = dice(seed);
    const crowd = Array.from({ length: 560 }, () => circle([random() * W, 330 + random() * 190], 5 + random() * 3));
    const lamp = (x: number) =>
      line(`M${x} 470V150`, shade(p, 0.6), 9) +
      fill(box(x - 52, 96, 104, 62, 6), shade(p, 0.7)) +
      [-34, -11, 12, 35].flatMap((dx) => [112, 140].map((y) => fill(circle([x + dx, y], 8), p.sun))).join('') +
      glow([x, 126], 240, p.light, 0.6);
    const lanes = Array.from({ length: 8 }, (_, i) => `M-10 ${590 + i * i * 3.4 + i * 6}H1210`).join('');
    return (
      sky(p) +
      stars(W, 300, seed, 40) +
      wash('M-10 320Q600 250 1210 320V560H-10Z', [shade(p, 0.3), shade(p, 0.66)]) +
      clip(
        'M-10 320Q600 250 1210 320V530H-10Z',
        [p.sun, p.light, shade(p, 0)]
          .map((c, i) => fill(crowd.filter((_, j) => j % 3 === i).join(''), c, 'opacity=".5"'))
          .join(''),
      ) +
      lamp(170) +
      lamp(1030) +
      fill(box(0, 520, W, 66), shade(p, 0.8)) +
      wash(box(0, 580, W, 230), ['#D9614E', '#7C2B2C']) +
      line(lanes, '#FFFFFF', 4, 'opacity=".65"')
    );
  },
  snow: (p, seed) => {
    const random = dice(seed);
    const white = (t: number) => between('#F6FAFF', p.far, t);
    const hill = (level: number, t: number, s: number) => {
      const ground = land(W, H, level, 34, s);
      return { ground, art: wash(ground.path, [white(t), white(t + 0.35)]) };
    };
    const [a, b] = [hill(520, 0.55, seed), hill(600, 0.2, seed + 1)];
    const flakes = fill(
      Array.from({ length: 120 }, () => circle([random() * W, random() * H], 2 + random() * 5)).join(''),
      '#FFFFFF',
      'opacity=".8"',
    );
    return (
      sky(p) +
      glow([760, 260], 420, p.sun, 0.8) +
      peaks(W, 560, 300, [shade(p, 0.12), shade(p, 0.5)], seed, '#FFFFFF') +
      a.art +
      wood(a.ground, 0, W, 70, shade(p, 0.6), seed, 0.4) +
      b.art +
      wood(b.ground, -20, 360, 170, shade(p, 0.85), seed + 2, 0.35) +
      wash('M-10 664Q600 640 1210 660V810H-10Z', [white(0.1), white(0.8)]) +
      flakes
    );
  },
  park: (p, seed) => {
    const lawn = [0.12, 0.34, 0.5].map((t, i) => slope(p, 500 + i * 62, 22, seed + i, t));
    const bushes = [0, 1].map((row) => {
      const d = dice(seed + row);
      return Array.from({ length: 7 }, (_, i) =>
        tree(
          [i * 190 + d() * 80 - 20, 590 + row * 66],
          (210 + d() * 70) * (row ? 1.15 : 0.8),
          shade(p, row ? 0.5 : 0.22),
          shade(p, row ? 0.74 : 0.42),
        ),
      );
    });
    return (
      sky(p) +
      sun([880, 210], 60, p.sun, p.light) +
      cloud([180, 120], 260, '#FFFFFF', 0.45) +
      cloud([660, 90], 180, '#FFFFFF', 0.35) +
      city(W, 560, 190, shade(p, 0.04), p.sun, seed) +
      lawn[0]!.art +
      bushes[0]!.join('') +
      lawn[1]!.art +
      bushes[1]!.filter((_, i) => i !== 3 && i !== 4).join('') +
      track(p, 0.55) +
      tufts(p, seed)
    );
  },
  fields: (p, seed) => {
    const vanish: Point = [600, 430];
    const rows = Array.from({ length: 15 }, (_, i) => {
      const x = -1500 + i * 300;
      return `M${vanish[0] + (i - 7) * 9} ${vanish[1]}L${x} 810h150L${vanish[0] + (i - 7) * 9 + 5} ${vanish[1]}Z`;
    }).join('');
    return (
      sky(p) +
      sun([600, 350], 88, p.sun, p.light) +
      cloud([140, 140], 220, p.sun, 0.35) +
      cloud([850, 180], 200, p.sun, 0.3) +
      slope(p, 430, 26, seed, 0.14).art +
      wash(box(0, 428, W, 380), [shade(p, 0.2), shade(p, 0.62)]) +
      fill(rows, shade(p, 0.72), 'opacity=".55"') +
      [90, 250, 960, 1120].map((x, i) => tree([x, 452], 84 + i * 8, shade(p, 0.4), shade(p, 0.62))).join('') +
      road(
        [
          [360, 810],
          [840, 810],
        ],
        [600, 620],
        vanish,
        between(shade(p, 0.4), p.light, 0.5),
        p.sun,
      )
    );
  },
  valley: (p, seed) => {
    const [back, mid, near] = [0.22, 0.44, 0.6].map((t, i) => slope(p, 470 + i * 60, 40, seed + i * 2, t));
    return (
      sky(p) +
      sun([600, 270], 96, p.sun, p.light) +
      peaks(W, 520, 280, [shade(p, 0), shade(p, 0.3)], seed, p.sun) +
      back!.art +
      wood(back!.ground, 0, W, 54, shade(p, 0.4), seed, 0.5) +
      mid!.art +
      near!.art +
      road(
        [
          [300, 810],
          [900, 810],
        ],
        [690, 640],
        [600, 520],
        between(shade(p, 0.5), p.light, 0.36),
        p.sun,
      ) +
      pine([130, 770], 330, shade(p, 0.88)) +
      pine([30, 790], 250, shade(p, 0.94)) +
      pine([1090, 780], 350, shade(p, 0.88)) +
      pine([1180, 800], 260, shade(p, 0.94))
    );
  },
} satisfies Record<string, Backdrop>;
