/** The words in which exercises are described. */
import type { Step } from './rig.ts';
import { type Foot, type Hand, type Place, type Pose, spine } from './skeleton.ts';

/** A foot that stands flat with its ankle at `x`. */
export const flat = (x: number, floor = 0): Foot => ({ at: [x, 44 + floor] });

const TOES = [84, -41] as const;
/** A foot that stands on its toes as if its ankle had been at `x`, with its sole so many degrees steep. */
export function onToes(x: number, steep: number, floor = 0): Foot & { at: Place } {
  const [sin, cos] = [Math.sin((steep * Math.PI) / 180), Math.cos((steep * Math.PI) / 180)];
  const [dx, dy] = [TOES[0] * cos + TOES[1] * sin, TOES[1] * cos - TOES[0] * sin];
  return { at: [x + TOES[0] - dx, floor + 3 - dy], toes: steep };
}
/** A foot whose heel stands, with its toes lifted. */
export function onHeel(x: number, lifted: number, floor = 0): Foot {
  const [sin, cos] = [Math.sin((lifted * Math.PI) / 180), Math.cos((lifted * Math.PI) / 180)];
  const [dx, dy] = [-26 * cos + 41 * sin, -41 * cos - 26 * sin];
  return { at: [x - 26 - dx, floor + 3 - dy], toes: -lifted };
}

/** A palm on the floor. */
export const planted = (x: number, floor = 0): Hand => ({ at: [x, floor + 13], palm: 90 });

export const hanging: Hand = { arm: [-4, 10] };
export const onHips: Hand = { body: [34, 26], elbow: [-1, 0] };
/** Weights at the shoulders. */
export const racked: Hand = { body: [216, 62], elbow: [0.4, -1] };
export const overhead = (x = 0): Hand => ({ arm: [176 + x, 178 + x] });

export const standing: Pose = { hips: [0, 454], feet: flat(0), hands: hanging };

/** Hips and lean of a straight body from the ankles to shoulders at a height above the floor. */
export function straight(ankle: Place, shoulders: number): Pick<Pose, 'hips' | 'lean'> {
  const [legs, body] = [411, 615];
  const rise = (shoulders - ankle[1]) / body;
  const run = Math.sqrt(1 - rise ** 2);
  return {
    hips: [ankle[0] + legs * run, ankle[1] + legs * rise],
    lean: 90 - (Math.asin(rise) * 180) / Math.PI,
  };
}

/** There, a short stay, and back. */
export const between = (a: Pose, b: Pose, there = 0.9, stay = 0.3, back = there, rest = stay): Step[] => [
  [a, rest],
  [a, there],
  [b, stay],
  [b, back],
];

/** The same on the other leg and arm. */
export const swapped = (pose: Pose): Pose => ({
  ...pose,
  feet: reversed(pose.feet),
  hands: reversed(pose.hands),
});
const reversed = <T>(limbs: T | readonly [T, T]): T | readonly [T, T] =>
  Array.isArray(limbs) ? [limbs[1], limbs[0]] : limbs;

/** All steps on one leg, then on the other. */
export const bothWays = (steps: readonly Step[]): Step[] => [
  ...steps,
  ...steps.map(([pose, ...rest]): Step => [swapped(pose), ...rest]),
];

/** Standing on the toes, straight up. */
export function risen(steep: number, hands: Hand = hanging, floor = 0): Pose {
  const foot = onToes(0, steep, floor);
  return { hips: [foot.at[0], foot.at[1] + 410], feet: foot, hands };
}

/** Where the hips are when the shoulders are at a place. */
export function hungFrom([x, height]: Place, lean: number, curl = 0): Place {
  const [forward, up] = spine(204, 0, curl);
  const [sin, cos] = [Math.sin((lean * Math.PI) / 180), Math.cos((lean * Math.PI) / 180)];
  return [x - forward * cos - up * sin, height - up * cos + forward * sin];
}
