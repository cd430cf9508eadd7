/** The words in which exercises are described. */
import type { Step } from './rig.ts';
import { type Foot, type Hand, type Place, type Pose, spine, turned } from './skeleton.ts';

/** A foot that stands flat with its ankle at `x`. */
export const flat = (x: number, floor = 0): Foot => ({ at: [x, 44 + floor] });

/** A foot tipped over one end of its sole, which lies `end` forward of the ankle and stays where it was. */
function tipped(x: number, end: number, toes: number, floor: number): Foot & { at: Place } {
  const [forward, height] = turned(end, -41, toes);
  return { at: [x + end - forward, floor + 3 - height], toes };
}
/** A foot on its toes, with its sole so many degrees steep, that had stood flat with its ankle at `x`. */
export const onToes = (x: number, steep: number, floor = 0) => tipped(x, 84, steep, floor);
/** A foot on its heel, with its toes lifted. */
export const onHeel = (x: number, lifted: number, floor = 0) => tipped(x, -26, -lifted, floor);

/** A palm on the floor. */
export const planted = (x: number, floor = 0): Hand => ({ at: [x, floor + 13], palm: 90 });

export const hanging: Hand = { arm: [-4, 10] };
export const onHips: Hand = { body: [34, 26], elbow: [-1, 0] };
/** Weights at the shoulders. */
export const racked: Hand = { body: [216, 62], elbow: [0.4, -1] };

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
  const [forward, up] = turned(...spine(204, 0, curl), lean);
  return [x - forward, height - up];
}
