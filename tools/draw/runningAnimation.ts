import { figure, type Turns } from './figure.ts';
import { type Layer, stroked } from './lottie.ts';
import { hairs, kit, skins } from './people.ts';

const STRIDE = 44;
/** Angles of one leg through a stride, from the moment its foot lands. */
const gait = {
  thigh: [
    [0, 30],
    [0.12, 16],
    [0.25, -8],
    [0.36, -27],
    [0.5, -12],
    [0.65, 32],
    [0.8, 60],
    [0.92, 44],
    [1, 30],
  ],
  knee: [
    [0, 18],
    [0.12, 34],
    [0.25, 24],
    [0.36, 14],
    [0.5, 82],
    [0.65, 110],
    [0.8, 84],
    [0.92, 36],
    [1, 18],
  ],
  foot: [
    [0, -8],
    [0.12, -10],
    [0.25, 2],
    [0.36, 36],
    [0.5, 30],
    [0.65, 8],
    [0.8, -4],
    [0.92, -10],
    [1, -8],
  ],
} as const;

function during(track: (typeof gait)[keyof typeof gait], phase: number): number {
  const p = ((phase % 1) + 1) % 1;
  const next = track.findIndex(([at]) => at > p);
  const [[from, a], [to, b]] = [track[next - 1]!, track[next]!];
  const t = (p - from) / (to - from);
  return a + (b - a) * t * t * (3 - 2 * t);
}

const LEAN = 9;

function limbsAt(phase: number): Turns['near'] {
  const swing = Math.cos(2 * Math.PI * (phase - 0.36));
  return {
    thigh: -during(gait.thigh, phase),
    knee: during(gait.knee, phase),
    foot: during(gait.foot, phase),
    arm: 12 - LEAN - 46 * swing,
    elbow: -94 - 10 * swing,
  };
}

const turnsAt = (phase: number): Turns => ({
  hips: [470, 448 + 13 * Math.cos(4 * Math.PI * (phase - 0.16))],
  lean: LEAN,
  head: 3 - LEAN,
  ponytail: 9 * Math.sin(4 * Math.PI * (phase - 0.3)),
  near: limbsAt(phase),
  far: limbsAt(phase + 0.5),
});

/** A runner at full stride, who never arrives. */
export function running(theme: 'light' | 'dark') {
  const [shorts, dust] = theme === 'light' ? [kit.navy, '#C9D1DA'] : [kit.slate, '#405269'];
  const stride = Array.from({ length: STRIDE / 2 + 1 }, (_, i) => [i * 2, turnsAt((i * 2) / STRIDE)] as const);
  const speed = [0, 1, 2].map((i): Layer => ({
    name: `dust ${i + 1}`,
    shapes: [stroked(`M0 0L${70 - i * 14} 0`, dust, 9)],
    at: {
      even: true,
      frames: [
        [0, [370 - i * 150, 916 - i * 15]],
        [STRIDE, [70 - i * 150, 916 - i * 15]],
      ],
    },
    opacity: {
      frames: [
        [0, 0],
        [STRIDE / 2, 100],
        [STRIDE, 0],
      ],
    },
  }));
  const outfit = { skin: skins[0], hair: hairs.black, top: kit.sienna, shorts, shoes: kit.teal };
  const layers = [...figure(stride, outfit), ...speed];
  return { width: 940, height: 940, frames: STRIDE, layers };
}
