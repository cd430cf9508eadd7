/** Where the joints are in a pose. A pose says where hips, hands and feet are; knees and elbows follow. */
import { build } from '../body.ts';
import { type Side, SIDES, SKULL, type View } from '../figure.ts';

/** Forward of the picture's middle, above the floor, and toward the viewer. */
export type Place = readonly [x: number, height: number, depth?: number];
/** Degrees from hanging down: 90 is forward, 180 up, -90 back. */
type Direction = number;

export interface Hand {
  /** The middle of the palm. */
  at?: Place;
  /** Or so far up the spine from the hips, forward of it, and toward the viewer. */
  body?: Place;
  /** Or the directions of upper arm and forearm. */
  arm?: readonly [Direction, Direction];
  /** Where the fingers point, if not on along the forearm. */
  palm?: Direction;
  /** The way that the elbow points, if not backwards. */
  elbow?: Place;
}

export interface Foot {
  /** The ankle, which is 44 above the floor when the foot stands. */
  at?: Place;
  /** Or the directions of thigh and shin. */
  leg?: readonly [Direction, Direction];
  /** Degrees that the toes point down: from level, or with `leg` from a right angle to the shin. */
  toes?: number;
  /** The way that the knee points, if not forwards. */
  knee?: Place;
}

export interface Pose {
  /** Standing straight, they are 454 high. */
  hips: Place;
  /** Degrees forward: 90 is face down, -90 on the back. */
  lean?: number;
  /** Degrees that the spine is bent forward between hips and shoulders. */
  curl?: number;
  /** Degrees that the head nods. */
  head?: number;
  /** Degrees that the trunk bows toward the viewer, from the front. */
  bow?: number;
  /** Degrees that the pelvis drops on the far side, from the front. */
  drop?: number;
  /** One for both, or near and far. From the front, one is mirrored for the other. */
  feet: Foot | readonly [near: Foot, far: Foot];
  hands: Hand | readonly [near: Hand, far: Hand];
}

type Vector = readonly [x: number, y: number, z: number];
const vector = ([x, y, z = 0]: Place): Vector => [x, y, z];
const sum = (a: Vector, b: Vector, k = 1): Vector => [a[0] + b[0] * k, a[1] + b[1] * k, a[2] + b[2] * k];
const dot = (a: Vector, b: Vector) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2];
const size = (a: Vector) => Math.hypot(...a);
const unit = (a: Vector): Vector => sum([0, 0, 0], a, 1 / (size(a) || 1));
const blend = (a: Vector, b: Vector, t: number) => sum(sum([0, 0, 0], a, 1 - t), b, t);
const radians = (degrees: number) => (degrees * Math.PI) / 180;
const toward = (direction: Direction): Vector => [Math.sin(radians(direction)), -Math.cos(radians(direction)), 0];
const mixed = (a: number, b: number, t: number) => a + (b - a) * t;

/** Turned clockwise, with heights upwards. */
export function turned(x: number, height: number, degrees: number): readonly [x: number, height: number] {
  const [sin, cos] = [Math.sin(radians(degrees)), Math.cos(radians(degrees))];
  return [x * cos + height * sin, height * cos - x * sin];
}

const SHOULDERS = 204;
const PALM = 20;

/** Joints, and the far ends of the bones. */
export interface Limb {
  shoulder: Vector;
  elbow: Vector;
  wrist: Vector;
  palm: Vector;
  hip: Vector;
  knee: Vector;
  ankle: Vector;
  /** Degrees that the toes point down. */
  toes: number;
}

export interface Joints extends Record<Side, Limb> {
  hips: Vector;
  lean: number;
  curl: number;
  bow: number;
  /** Degrees that the head is turned clockwise. */
  head: number;
  /** The point so far up the spine from the hips, forward of it, and toward the viewer. */
  body(place: Place): Vector;
  /** How far hands and feet are from where they should be. */
  missing: number;
}

/** A point of a bent spine, against hips that stand straight. */
export function spine(up: number, forward: number, curl: number): readonly [x: number, height: number] {
  const bend = radians(curl);
  const bent = Math.min(Math.max(up, 0), SHOULDERS) / SHOULDERS;
  const angle = bend * bent;
  const radius = Math.abs(bend) > 0.001 ? SHOULDERS / bend : 0;
  const [x, height] = radius ? [radius * (1 - Math.cos(angle)), radius * Math.sin(angle)] : [0, bent * SHOULDERS];
  const beyond = up - bent * SHOULDERS;
  return [
    x + Math.sin(angle) * beyond + Math.cos(angle) * forward,
    height + Math.cos(angle) * beyond - Math.sin(angle) * forward,
  ];
}

const sockets: Record<'side' | 'front', Record<Side, { leg: Place; arm: Place }>> = {
  side: { near: { leg: [-2, 0], arm: [SHOULDERS, -4] }, far: { leg: [6, 0], arm: [SHOULDERS, 6] } },
  front: { near: { leg: [32, 0], arm: [200, 74] }, far: { leg: [-32, 0], arm: [200, -74] } },
};

const flip = (place?: Place): Place | undefined => place && [-place[0], place[1], place[2] ?? 0];
const turnedAway = (pair?: readonly [number, number]) => pair && ([-pair[0], -pair[1]] as const);

const mirroredHand = ({ at, body, arm, palm, elbow }: Hand): Hand => ({
  at: flip(at),
  body: body && [body[0], -body[1], body[2] ?? 0],
  arm: turnedAway(arm),
  palm: palm === undefined ? undefined : -palm,
  elbow: flip(elbow),
});
const mirroredFoot = ({ at, leg, toes, knee }: Foot): Foot => ({
  at: flip(at),
  leg: turnedAway(leg),
  toes: toes && -toes,
  knee: flip(knee),
});

const isPair = <T>(value: T | readonly [T, T]): value is readonly [T, T] => Array.isArray(value);
const handsOf = ({ hands }: Pose, view: View): Record<Side, Hand> => {
  if (isPair(hands)) return { near: hands[0], far: hands[1] };
  return { near: hands, far: view === 'side' ? hands : mirroredHand(hands) };
};
const feetOf = ({ feet }: Pose, view: View): Record<Side, Foot> => {
  if (isPair(feet)) return { near: feet[0], far: feet[1] };
  return { near: feet, far: view === 'side' ? feet : mirroredFoot(feet) };
};

/** The joint between two bones that reach from one point to another, bent the given way. */
function bent(from: Vector, to: Vector, upper: number, lower: number, way: Vector) {
  const wanted = sum(to, from, -1);
  const span = Math.min(upper + lower - 0.01, Math.max(Math.abs(upper - lower) + 0.01, size(wanted)));
  const aim = unit(wanted);
  const along = (upper ** 2 + span ** 2 - lower ** 2) / (2 * span);
  const out = Math.sqrt(Math.max(0, upper ** 2 - along ** 2));
  const middle = sum(sum(from, aim, along), unit(sum(way, aim, -dot(way, aim))), out);
  return { middle, end: sum(from, aim, span), missing: Math.abs(size(wanted) - span) };
}

/** From the side, knees bend forwards (1) and elbows backwards (-1). */
const inPlane = (from: Vector, to: Vector, way: number): Vector => [
  (from[1] - to[1]) * way,
  (to[0] - from[0]) * way,
  0,
];

/** The joints on the way from one pose to the next. */
export function jointsBetween(a: Pose, b: Pose, t: number, view: View): Joints {
  const number = (key: 'lean' | 'curl' | 'head' | 'bow' | 'drop') => mixed(a[key] ?? 0, b[key] ?? 0, t);
  const hips = blend(vector(a.hips), vector(b.hips), t);
  const [lean, curl, bow, drop] = [number('lean'), number('curl'), number('bow'), number('drop')];
  const body = ([up, forward, depth = 0]: Place): Vector => {
    const [x, height] = spine(up, forward, curl);
    const [sin, cos] = [Math.sin(radians(bow)), Math.cos(radians(bow))];
    return sum(hips, [...turned(x, height * cos - depth * sin, lean), depth * cos + height * sin]);
  };
  const places = sockets[view === 'side' ? 'side' : 'front'];
  const hands = { from: handsOf(a, view), to: handsOf(b, view) };
  const feet = { from: feetOf(a, view), to: feetOf(b, view) };
  let missing = 0;

  const armOf = (side: Side) => {
    const [from, to] = [hands.from[side], hands.to[side]];
    const shoulder = body(places[side].arm);
    if (from.arm && to.arm) {
      const [upper, fore] = [mixed(from.arm[0], to.arm[0], t), mixed(from.arm[1], to.arm[1], t)];
      const elbow = sum(shoulder, toward(upper), build.arm);
      const wrist = sum(elbow, toward(fore), build.forearm);
      const palm = mixed(from.palm ?? fore, to.palm ?? fore, t);
      return { shoulder, elbow, wrist, palm: sum(wrist, toward(palm), PALM) };
    }
    const reach = ({ at, body: on, arm }: Hand) => {
      if (at) return vector(at);
      if (on) return body(on);
      if (!arm) throw new Error('A hand is nowhere');
      return sum(sum(shoulder, toward(arm[0]), build.arm), toward(arm[1]), build.forearm + PALM);
    };
    const target = blend(reach(from), reach(to), t);
    // The hand follows the forearm, or has a direction of its own, or is on the way between the two.
    const own = [from.palm, to.palm].map((palm) => (palm === undefined ? 0 : 1));
    const share = mixed(own[0]!, own[1]!, t);
    const direction = toward(mixed(from.palm ?? to.palm ?? 0, to.palm ?? from.palm ?? 0, t));
    const goal = sum(target, direction, -PALM * share);
    const outwards = side === 'near' ? 1 : -1;
    const usual: Vector = view === 'side' ? inPlane(shoulder, goal, -1) : [outwards, -1, 0];
    const way = ({ elbow }: Hand) => (elbow ? unit(vector(elbow)) : unit(usual));
    const forearm = build.forearm + PALM * (1 - share);
    const { middle, end, missing: gap } = bent(shoulder, goal, build.arm, forearm, blend(way(from), way(to), t));
    missing = Math.max(missing, gap);
    const along = unit(sum(end, middle, -1));
    const wrist = sum(end, along, -PALM * (1 - share));
    return { shoulder, elbow: middle, wrist, palm: sum(wrist, unit(blend(along, direction, share)), PALM) };
  };

  const legOf = (side: Side) => {
    const [from, to] = [feet.from[side], feet.to[side]];
    const [across, up] = places[side].leg;
    const hip = sum(hips, [...turned(across, up, drop + (view === 'side' ? 0 : lean)), 0]);
    const angle = ({ leg, toes = 0 }: Foot) => toes - (leg?.[1] ?? 0);
    const toes = mixed(angle(from), angle(to), t);
    if (from.leg && to.leg) {
      const knee = sum(hip, toward(mixed(from.leg[0], to.leg[0], t)), build.thigh);
      return { hip, knee, ankle: sum(knee, toward(mixed(from.leg[1], to.leg[1], t)), build.shin), toes };
    }
    const reach = ({ at, leg }: Foot) => {
      if (at) return vector(at);
      if (!leg) throw new Error('A foot is nowhere');
      return sum(sum(hip, toward(leg[0]), build.thigh), toward(leg[1]), build.shin);
    };
    const goal = blend(reach(from), reach(to), t);
    const outwards = side === 'near' ? 1 : -1;
    const usual: Vector = view === 'side' ? inPlane(hip, goal, 1) : [0.4 * outwards, 0, 1];
    const way = ({ knee }: Foot) => (knee ? unit(vector(knee)) : unit(usual));
    const { middle, end, missing: gap } = bent(hip, goal, build.thigh, build.shin, blend(way(from), way(to), t));
    missing = Math.max(missing, gap);
    return { hip, knee: middle, ankle: end, toes };
  };

  const limb = (side: Side): Limb => ({ ...armOf(side), ...legOf(side) });
  const [near, far] = SIDES.map(limb) as [Limb, Limb];
  return { hips, lean, curl, bow, head: lean + curl + number('head'), body, near, far, missing };
}

export const neckOf = (joints: Joints, view: View): Vector => joints.body([...SKULL[view]]);
