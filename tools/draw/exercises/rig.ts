/** Turns a few poses into an animation. A pose says where hips, hands and feet are; knees and elbows follow. */
import { build } from '../body.ts';
import { figure, type Side, SOCKETS, type Turns, type View } from '../figure.ts';
import { RATE, stroked } from '../lottie.ts';
import { kit, skins } from '../people.ts';
import { add, mix, type Point } from '../shapes.ts';

/** Forward of the picture's middle, and above the floor. Standing, the hips are 454 high and the ankles 44. */
type Place = Point;

/** A place out of reach gives a straight limb that points at it. */
export interface Limbs {
  ankle: Place;
  /** Degrees that the toes point down; 0 is flat on the floor. */
  toes?: number;
  wrist: Place;
}

export interface Pose extends Record<Side, Limbs> {
  hips: Place;
  /** Degrees forward: 90 is face down, -90 on the back. */
  lean?: number;
  /** Degrees that the head nods. */
  head?: number;
}

export interface Exercise {
  view?: View;
  /** Each with the seconds that it takes to the next; the last leads back. The first is also the still drawing. */
  poses: readonly (readonly [pose: Pose, seconds: number])[];
}

/** The same on the other leg. */
export const swapped = (pose: Pose): Pose => ({ ...pose, near: pose.far, far: pose.near });

const SIZE = 940;
const FRAMES_APART = 3;
const TO_CROWN = 360;

const degrees = (radians: number) => (radians * 180) / Math.PI;
const round = (value: number) => Math.round(value * 10) / 10;
const onScreen = ([x, height]: Place): Point => [x, -height];

function turned([x, y]: Point, clockwise: number): Point {
  const [sin, cos] = [Math.sin((clockwise * Math.PI) / 180), Math.cos((clockwise * Math.PI) / 180)];
  return [x * cos - y * sin, x * sin + y * cos];
}

/** The turns of two bones that reach from one point to another. Knees bend one way (1), elbows the other (-1). */
function solve(from: Point, to: Point, upper: number, lower: number, bend: number) {
  const [dx, dy] = add(to, from, -1);
  const span = Math.hypot(dx, dy) || 1;
  const corner = (own: number, other: number) =>
    degrees(Math.acos(Math.min(1, Math.max(-1, (own ** 2 + span ** 2 - other ** 2) / (2 * own * span)))));
  const aim = -degrees(Math.atan2(dx, dy));
  return [aim - bend * corner(upper, lower), aim + bend * corner(lower, upper)] as const;
}

function between(a: Pose, b: Pose, t: number): Pose {
  const number = (from = 0, to = 0) => from + (to - from) * t;
  const limbs = (side: Side): Limbs => ({
    ankle: mix(a[side].ankle, b[side].ankle, t),
    toes: number(a[side].toes, b[side].toes),
    wrist: mix(a[side].wrist, b[side].wrist, t),
  });
  return {
    hips: mix(a.hips, b.hips, t),
    lean: number(a.lean, b.lean),
    head: number(a.head, b.head),
    near: limbs('near'),
    far: limbs('far'),
  };
}

/** It lies along the floor, hangs down the back, and falls over a head that points down. */
const ponytailAt = (lean: number) => (lean < -45 ? 80 : lean > 120 ? 125 : -45 - Math.min(35, Math.max(0, lean) / 3));

/** `last` keeps a joint from spinning the long way round to the same place. */
function turnsOf(pose: Pose, view: View, origin: Point, last?: Turns): Turns {
  const { lean = 0, head = 0 } = pose;
  const hips = onScreen(pose.hips);
  const limbs = (side: Side) => {
    const { ankle, toes = 0, wrist } = pose[side];
    const sockets = SOCKETS[view][side];
    // From the front, knees and elbows point outwards.
    const outwards = side === 'near' ? 1 : -1;
    const [kneeBend, elbowBend] = view === 'side' ? [1, -1] : [outwards, outwards];
    const [thigh, shin] = solve(add(hips, sockets.leg), onScreen(ankle), build.thigh, build.shin, kneeBend);
    const [arm, forearm] = solve(
      add(hips, turned(sockets.arm, lean)),
      onScreen(wrist),
      build.arm,
      build.forearm,
      elbowBend,
    );
    const near = (joint: keyof Turns[Side], turn: number) =>
      round(turn - 360 * Math.round((turn - (last?.[side][joint] ?? turn)) / 360));
    return {
      thigh: near('thigh', thigh),
      knee: near('knee', shin - thigh),
      foot: near('foot', toes - shin),
      arm: near('arm', arm - lean),
      elbow: near('elbow', forearm - arm),
    };
  };
  const [x, y] = add(origin, hips);
  return {
    hips: [round(x), round(y)],
    lean: round(lean),
    head: round(head),
    ponytail: round(ponytailAt(lean)),
    near: limbs('near'),
    far: limbs('far'),
  };
}

const heightOf = ({ hips, lean = 0 }: Pose) => hips[1] + Math.max(60, TO_CROWN * Math.cos((lean * Math.PI) / 180));

export function animate({ poses, view = 'side' }: Exercise) {
  const floor = Math.min(SIZE - 30, (SIZE + Math.max(...poses.map(([pose]) => heightOf(pose)))) / 2);
  const origin: Point = [SIZE / 2, floor];
  const motion: [number, Turns][] = [];
  const show = (pose: Pose) =>
    motion.push([motion.length * FRAMES_APART, turnsOf(pose, view, origin, motion.at(-1)?.[1])]);

  poses.forEach(([pose, seconds], index) => {
    const [next] = poses[(index + 1) % poses.length]!;
    const steps = Math.round((seconds * RATE) / FRAMES_APART);
    for (let step = 0; step < steps; step++) show(between(pose, next, (1 - Math.cos((Math.PI * step) / steps)) / 2));
  });
  show(poses[0]![0]);

  // Colours that stand out on the cards of both themes.
  const outfit = { skin: skins[2], top: kit.sienna, shorts: kit.slate };
  const ground = {
    name: 'floor',
    shapes: [stroked(`M50 ${floor + 6}L${SIZE - 50} ${floor + 6}`, '#8993A5', 12, { opacity: 35 })],
  };
  return { width: SIZE, height: SIZE, frames: motion.at(-1)![0], layers: [...figure(motion, outfit, view), ground] };
}
