/** Draws the packaged animations again: `npx node tools/draw/animations.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { filled, type Layer, pack, stroked } from './lottie.ts';
import { running } from './runningAnimation.ts';
import { curve, type Point, reach } from './shapes.ts';

const ring = ([x, y]: Point, r: number, from = 0, to = 360) => {
  const steps = Math.ceil(Math.abs(to - from) / 30);
  const points = Array.from({ length: steps + (to - from === 360 ? 0 : 1) }, (_, i) =>
    reach([x, y], 180 - from - ((to - from) * i) / steps, r),
  );
  return curve(points, { closed: to - from === 360 });
};
const block = (x: number, y: number, width: number, height: number, r: number) => {
  const k = r * 0.45;
  const [right, bottom] = [x + width, y + height];
  return (
    `M${x + r} ${y}L${right - r} ${y}C${right - k} ${y} ${right} ${y + k} ${right} ${y + r}L${right} ${bottom - r}C${right} ${bottom - k} ${right - k} ${bottom} ${right - r} ${bottom}` +
    `L${x + r} ${bottom}C${x + k} ${bottom} ${x} ${bottom - k} ${x} ${bottom - r}L${x} ${y + r}C${x} ${y + k} ${x + k} ${y} ${x + r} ${y}Z`
  );
};

function loadingDots(hex: string) {
  const layers = Array.from({ length: 6 }, (_, i): Layer => {
    const start = i * 5;
    const x = 5.5 + i * 9;
    return {
      name: `Circle ${i + 1}`,
      shapes: [filled(ring([0, 0], 3), hex)],
      at: {
        frames: [
          [start, [x, 18]],
          [start + 12, [x, 11]],
          [start + 26, [x, 18]],
          [60, [x, 18]],
        ],
      },
      opacity: {
        frames: [
          [start, 45],
          [start + 12, 100],
          [start + 28, 45],
          [60, 45],
        ],
      },
    };
  });
  return { width: 56, height: 32, frames: 60, layers };
}

const holdConfirm = {
  width: 22,
  height: 22,
  frames: 60,
  layers: [
    {
      name: 'Shape Layer 2',
      shapes: [
        stroked(ring([11, 11], 9, 0, 359.9), '#FFFFFF', 2.6, {
          drawn: {
            even: true,
            frames: [
              [0, 0],
              [60, 100],
            ],
          },
        }),
        stroked(ring([11, 11], 9), '#FFFFFF', 2.6, { opacity: 28 }),
        filled(block(7.5, 7.5, 7, 7, 1.5), '#FFFFFF'),
      ],
    },
  ],
};

const cloud =
  'M10 25.5C5.8 25.5 2.8 22.6 2.8 18.9C2.8 15.4 5.3 12.8 8.6 12.3C9.8 8.4 13 5.8 16.8 5.8C21.4 5.8 25 9.2 25.5 13.6C28 14.3 29.4 16.6 29.4 19.2C29.4 22.7 27 25.5 23.6 25.5Z';
/** A turning arrow: an arc with its head at the clockwise end, both counted from the top. */
function turningArrow(r: number, from: number, to: number): string {
  const tip = reach([0, 0], 180 - to, r);
  const back = (spread: number) => reach(tip, -90 - to + spread, 3).join(' ');
  return `${ring([0, 0], r, from, to)}M${back(40)}L${tip.join(' ')}L${back(-40)}`;
}

const cloudSync = {
  width: 32,
  height: 32,
  frames: 96,
  layers: [
    {
      name: 'arrows',
      at: [16.2, 17.2] as const,
      turn: {
        frames: [
          [0, 0],
          [48, 180],
          [96, 360],
        ] as const,
      },
      shapes: [stroked(turningArrow(4.6, 20, 300), '#F07561', 2)],
    },
    { name: 'cloud', shapes: [stroked(cloud, '#F07561', 2.4)] },
  ],
};

const forceUpdate = {
  width: 100,
  height: 100,
  frames: 90,
  layers: [
    {
      name: 'arrow',
      at: {
        frames: [
          [0, [50, 26]],
          [40, [50, 46]],
          [56, [50, 46]],
          [90, [50, 66]],
        ] as const,
      },
      opacity: {
        frames: [
          [0, 0],
          [18, 100],
          [70, 100],
          [90, 0],
        ] as const,
      },
      shapes: [stroked('M0 -12L0 11M-9 2L0 11L9 2', '#FFFFFF', 5)],
    },
    { name: 'tray', shapes: [stroked('M38 70L62 70', '#FFFFFF', 5)] },
    {
      name: 'phone',
      shapes: [
        filled(block(27, 12, 46, 76, 10), '#F07561'),
        filled(block(23.5, 8.5, 53, 83, 13), '#21272C'),
        stroked(block(23.5, 8.5, 53, 83, 13), '#8993A5', 1.5),
      ],
    },
    {
      name: 'halo',
      at: [50, 50] as const,
      scale: {
        frames: [
          [0, [84, 84]],
          [45, [100, 100]],
          [90, [84, 84]],
        ] as const,
      },
      shapes: [filled(ring([0, 0], 48), '#F07561', 18)],
    },
  ],
};

function notification(hex: string) {
  const swing = {
    frames: [
      [0, 0],
      [8, 16],
      [18, -14],
      [28, 11],
      [38, -7],
      [48, 3],
      [56, 0],
      [110, 0],
    ],
  } as const;
  const wave = (name: string, side: 1 | -1): Layer => ({
    name,
    opacity: {
      frames: [
        [0, 0],
        [10, 100],
        [40, 0],
        [110, 0],
      ],
    },
    shapes: [stroked(side > 0 ? 'M45 14C48 18 49 22 48.5 27' : 'M11 14C8 18 7 22 7.5 27', '#F07561', 2.6)],
  });
  return {
    width: 56,
    height: 56,
    frames: 110,
    layers: [
      {
        name: 'dot',
        at: [39, 15] as const,
        scale: {
          frames: [
            [0, [0, 0]],
            [14, [120, 120]],
            [22, [100, 100]],
            [96, [100, 100]],
            [110, [0, 0]],
          ] as const,
        },
        shapes: [filled(ring([0, 0], 6), '#F07561')],
      },
      {
        name: 'bell',
        at: [28, 10] as const,
        pivot: [28, 10] as const,
        turn: swing,
        shapes: [
          filled(
            'M28 10C36 10 41 16 41 24L41 34L45 40C45.5 41 45 42 44 42L12 42C11 42 10.5 41 11 40L15 34L15 24C15 16 20 10 28 10Z',
            hex,
          ),
          stroked('M28 10L28 7', hex, 4),
        ],
      },
      {
        name: 'clapper',
        at: [28, 10] as const,
        pivot: [28, 10] as const,
        turn: {
          frames: [
            [0, 0],
            [10, 20],
            [20, -18],
            [30, 14],
            [40, -9],
            [50, 4],
            [58, 0],
            [110, 0],
          ] as const,
        },
        shapes: [filled(ring([28, 45], 5), hex)],
      },
      wave('right wave', 1),
      wave('left wave', -1),
    ],
  };
}

/** A week whose days leave and come in again one by one. It rests whole, as it does where nothing may move. */
const weekSync = {
  width: 56,
  height: 56,
  frames: 100,
  layers: [
    ...Array.from({ length: 6 }, (_, i): Layer => {
      const start = 22 + i * 10;
      return {
        name: `day ${i + 1}`,
        at: [17.5 + (i % 3) * 10.5, 29 + Math.floor(i / 3) * 10.5],
        scale: {
          frames: [
            [0, [100, 100]],
            [14, [0, 0]],
            [start, [0, 0]],
            [start + 10, [125, 125]],
            [start + 16, [100, 100]],
          ],
        },
        shapes: [filled(block(-3.6, -3.6, 7.2, 7.2, 2.2), i === 5 ? '#F07561' : '#30D1B9')],
      };
    }),
    {
      name: 'head',
      shapes: [
        stroked('M18.5 6L18.5 13M37.5 6L37.5 13', '#8993A5', 3.6),
        filled('M8 21L8 16C8 12.5 10.5 10 14 10L42 10C45.5 10 48 12.5 48 16L48 21Z', '#F07561'),
      ],
    },
    { name: 'page', shapes: [stroked(block(8, 10, 40, 39, 7), '#8993A5', 2.6)] },
  ],
};

const animations = {
  loading_dots_light: loadingDots('#8993A5'),
  loading_dots_dark: loadingDots('#C4C9D2'),
  loading_running_leg_light: running('light'),
  loading_running_leg_dark: running('dark'),
  hold_confirm: holdConfirm,
  cloud_sync: cloudSync,
  force_update: forceUpdate,
  notification_light: notification('#161616'),
  notification_dark: notification('#EDEEEF'),
  week_sync: weekSync,
};

const folder = join(import.meta.dirname, '../../assets/lottie');
mkdirSync(folder, { recursive: true });
for (const [id, animation] of Object.entries(animations))
  writeFileSync(join(folder, `${id}.lottie`), pack(id, animation));
console.log(`${Object.keys(animations).length} animations drawn`);
