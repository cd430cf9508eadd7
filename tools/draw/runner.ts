import {
  armShape,
  build,
  cloth,
  forearmShape,
  neckShape,
  pelvis,
  shinShape,
  shoePaths,
  thighShape,
  torso,
  trunkAt,
} from './body.ts';
import { type HairStyle, head } from './head.ts';
import { curve, fill, limb, line, lit, place, type Point, reach, type Tone } from './shapes.ts';

/** Angles in degrees, forward of hanging straight down; a bent knee or elbow is given by its flexion. */
interface LimbAngles {
  thigh: number;
  knee: number;
  /** Turn of the foot from a right angle to the shin; positive points the toes down. */
  foot: number;
  arm: number;
  elbow: number;
}

export interface Pose {
  lean: number;
  head?: number;
  near: LimbAngles;
  far: LimbAngles;
}

export const poses = {
  stride: {
    lean: 9,
    near: { thigh: 58, knee: 88, foot: -4, arm: -58, elbow: 88 },
    far: { thigh: -28, knee: 16, foot: 38, arm: 34, elbow: 104 },
  },
  flight: {
    lean: 10,
    near: { thigh: -22, knee: 62, foot: 34, arm: 36, elbow: 96 },
    far: { thigh: 52, knee: 62, foot: -10, arm: -52, elbow: 84 },
  },
  stance: {
    lean: 6,
    near: { thigh: 14, knee: 24, foot: -10, arm: -30, elbow: 92 },
    far: { thigh: 2, knee: 108, foot: 24, arm: 18, elbow: 100 },
  },
  sprint: {
    lean: 16,
    near: { thigh: 78, knee: 104, foot: -6, arm: -72, elbow: 86 },
    far: { thigh: -34, knee: 10, foot: 44, arm: 52, elbow: 100 },
  },
  climb: {
    lean: 22,
    head: 8,
    near: { thigh: 78, knee: 82, foot: -14, arm: -44, elbow: 94 },
    far: { thigh: -16, knee: 10, foot: 26, arm: 44, elbow: 100 },
  },
  finish: {
    lean: -3,
    head: -10,
    near: { thigh: 36, knee: 62, foot: 0, arm: 196, elbow: 14 },
    far: { thigh: -20, knee: 20, foot: 34, arm: 142, elbow: 18 },
  },
  walk: {
    lean: 2,
    near: { thigh: 22, knee: 8, foot: -18, arm: -24, elbow: 22 },
    far: { thigh: -18, knee: 16, foot: 22, arm: 22, elbow: 34 },
  },
  stand: {
    lean: 0,
    near: { thigh: 3, knee: 3, foot: 0, arm: 6, elbow: 14 },
    far: { thigh: -6, knee: 2, foot: 0, arm: -8, elbow: 12 },
  },
  squat: {
    lean: 34,
    head: -22,
    near: { thigh: 84, knee: 106, foot: -22, arm: 8, elbow: 118 },
    far: { thigh: 78, knee: 100, foot: -22, arm: 10, elbow: 114 },
  },
  push: {
    lean: 11,
    near: { thigh: 40, knee: 66, foot: -6, arm: 22, elbow: 58 },
    far: { thigh: -26, knee: 18, foot: 36, arm: 26, elbow: 54 },
  },
  lunge: {
    lean: 4,
    near: { thigh: 84, knee: 86, foot: 0, arm: 22, elbow: 66 },
    far: { thigh: -22, knee: 74, foot: 60, arm: -6, elbow: 60 },
  },
} satisfies Record<string, Pose>;

export interface Look {
  skin: Tone;
  hair: Tone;
  top: Tone;
  shorts: Tone;
  shoe: Tone;
  sole: string;
  accent: string;
  hairStyle: HairStyle;
  beard?: boolean;
  /** How much of the arm and the leg the kit covers, from 0 to 1. */
  sleeves?: number;
  legs?: number;
}

/** A running shoe with the ankle at the origin and the toes to the right. */
export function shoe({ shoe: tone, sole, accent }: Pick<Look, 'shoe' | 'sole' | 'accent'>): string {
  return (
    lit(shoePaths.upper, tone, 7) +
    line('M20 -8L34 -14M28 -2L42 -8M36 4L51 -2', sole, 3.4) +
    fill(shoePaths.stripe, accent) +
    fill(shoePaths.foam, sole) +
    fill(shoePaths.tread, accent)
  );
}

const hand = (skin: Tone) =>
  lit('M-9 -4C-13 8 -15 18 -12 28C-8 38 7 41 14 33C20 26 18 14 13 6L9 -4Z', skin, 5) +
  line('M8 9C15 12 18 18 15 24', skin.shade, 3);

/** The side turned away from us. */
const dim = (tone: Tone): Tone => ({ base: tone.shade, shade: tone.shade });

function leg(angles: LimbAngles, hip: Point, look: Look): string {
  const covered = look.legs ?? 0.26;
  const knee = reach(hip, angles.thigh, build.thigh);
  const shin = angles.thigh - angles.knee;
  const ankle = reach(knee, shin, build.shin);
  const tights = covered > 0.5;
  const sock = limb(reach(ankle, shin + 180, 40), ankle, [
    [0, 14, 17],
    [0.5, 13, 14],
    [1, 14, 15],
  ]);
  return (
    lit([limb(hip, knee, thighShape), limb(knee, ankle, shinShape)], look.skin, 9) +
    fill(sock, look.sole) +
    (tights
      ? lit(
          [limb(hip, knee, cloth(thighShape, 1.04, 2)), limb(knee, ankle, cloth(shinShape, covered, 2))],
          look.shorts,
          9,
        )
      : '') +
    place(shoe(look), ankle[0], ankle[1], 1, -shin + angles.foot) +
    (tights ? '' : lit(limb(hip, knee, cloth(thighShape, covered * 2, 4, 5)), look.shorts, 10))
  );
}

function arm(angles: LimbAngles, shoulder: Point, look: Look, watch: boolean, held = ''): string {
  const covered = look.sleeves ?? 0;
  const elbow = reach(shoulder, angles.arm, build.arm);
  const forearm = angles.arm + angles.elbow;
  const wrist = reach(elbow, forearm, build.forearm);
  const long = covered > 0.5;
  const sleeve = long
    ? [limb(shoulder, elbow, cloth(armShape, 1.04, 3)), limb(elbow, wrist, cloth(forearmShape, covered, 3))]
    : [limb(shoulder, elbow, cloth(armShape, covered * 2, 5, 3))];
  return (
    (held && place(held, ...reach(wrist, forearm, 16), 1, -forearm)) +
    place(hand(look.skin), wrist[0], wrist[1], 1, -forearm) +
    lit([limb(shoulder, elbow, armShape), limb(elbow, wrist, forearmShape)], look.skin, 7) +
    (watch ? place(line('M-9 -8H9', look.accent, 9), ...wrist, 1, -forearm) : '') +
    (covered ? lit(sleeve, look.top, 7) : '')
  );
}

/** A runner seen from the side, facing right, with the hips at the origin and about 780 units tall. */
export function runner(pose: Pose, look: Look, held = ''): string {
  const trunk = trunkAt(pose.lean);
  const twist = Math.max(-16, Math.min(16, (pose.near.arm - pose.far.arm) / 7));
  const farLook = { ...look, skin: dim(look.skin), top: dim(look.top), shorts: dim(look.shorts), shoe: dim(look.shoe) };

  const skull = trunk(272, 20);
  const neck = limb(trunk(214, -4), skull, neckShape);
  return (
    arm(pose.far, trunk(204, 6 - twist), farLook, false) +
    leg(pose.far, [6, 0], farLook) +
    lit(neck, look.skin, 9) +
    lit(torso(trunk), look.top, 14) +
    lit(pelvis(trunk), look.shorts, 10) +
    place(head(look), skull[0], skull[1], 1, (pose.head ?? 0) + pose.lean / 3) +
    leg(pose.near, [-2, 0], look) +
    arm(pose.near, trunk(204, -4 + twist / 2), look, true, held)
  );
}

/** How far below the hips the lower foot stands, so that a scene can set it on the ground. */
export function footing(pose: Pose): number {
  return Math.max(
    ...[pose.near, pose.far].map(({ thigh, knee, foot }) => {
      const ankle = reach(reach([0, 0], thigh, build.thigh), thigh - knee, build.shin);
      const tilt = ((foot - thigh + knee) * Math.PI) / 180;
      return ankle[1] + 40 * Math.cos(tilt) + Math.max(0, Math.sin(tilt) * 95, -Math.sin(tilt) * 30);
    }),
  );
}

/** A runner seen from behind, on the way to the horizon; same size and origin as the side view. */
export function runnerFromBehind(look: Look): string {
  const { skin, hair, top, shorts, accent, sole } = look;
  const far = dim(skin);
  const slim = thighShape.map(([at, front, back]) => [at, front * 0.84, back * 0.84] as const);
  const torso = curve([
    [-34, -232],
    [-62, -214],
    [-70, -190],
    [-56, -130],
    [-44, -70],
    [-48, 6],
    [48, 6],
    [46, -70],
    [58, -130],
    [72, -190],
    [62, -214],
    [34, -232],
  ]);
  const arms = (side: 1 | -1, elbow: Point, fist: Point) =>
    lit([limb([side * 62, -200], elbow, armShape), limb(elbow, fist, forearmShape)], skin, 6, [side * 0.8, -0.4]) +
    fill(curve([add2(fist, -13, -10), add2(fist, 12, -12), add2(fist, 15, 10), add2(fist, -10, 14)]), skin.base);
  const heel = (x: number, y: number) =>
    lit(
      `M${x - 20} ${y - 40}C${x - 26} ${y - 14} ${x - 25} ${y} ${x - 24} ${y + 10}H${x + 24}C${x + 26} ${y} ${x + 25} ${y - 14} ${x + 18} ${y - 40}Z`,
      look.shoe,
      7,
    ) +
    fill(
      `M${x - 28} ${y + 4}C${x - 30} ${y + 26} ${x - 22} ${y + 30} ${x} ${y + 30}S${x + 30} ${y + 26} ${x + 28} ${y + 4}Z`,
      sole,
    ) +
    line(`M${x} ${y - 34}V${y - 4}`, accent, 7);
  const swingSole =
    fill(
      'M38 168C60 168 68 196 64 224C62 244 68 262 62 284C56 302 26 302 20 284C14 262 22 244 18 224C12 194 18 168 38 168Z',
      sole,
    ) +
    fill(
      'M40 180C54 180 58 200 55 222C50 230 32 230 27 222C24 200 26 180 40 180ZM24 244C34 250 48 250 57 244C59 262 58 276 54 284C46 292 34 292 28 284C23 274 22 262 24 244Z',
      accent,
    );
  const tail = hair;
  return (
    arms(1, [108, -112], [74, -58]) +
    lit([limb([26, 0], [36, 196], slim)], far, 8) +
    lit(
      curve([
        [14, 176],
        [38, 160],
        [62, 176],
        [60, 226],
        [40, 244],
        [18, 226],
      ]),
      far,
      6,
    ) +
    swingSole +
    lit([limb([-25, 0], [-23, 206], slim), limb([-23, 206], [-16, 402], shinShape)], skin, 9) +
    fill('M-32 366H-2L-1 404H-33Z', sole) +
    heel(-16, 420) +
    lit(
      curve(
        [
          [-50, -22],
          [50, -22],
          [68, 40],
          [76, 104],
          [14, 108],
          [2, 52],
          [-14, 110],
          [-76, 106],
          [-68, 40],
        ],
        { tension: 0.5 },
      ),
      shorts,
      12,
    ) +
    lit(
      limb(
        [0, -214],
        [2, -262],
        [
          [-0.3, 40, 40],
          [0.1, 26, 26],
          [0.6, 21, 21],
          [1, 21, 21],
        ],
      ),
      skin,
      8,
    ) +
    lit(torso, top, 16) +
    arms(-1, [-112, -126], [-92, -40]) +
    lit(
      'M2 -362C34 -362 44 -338 42 -308C40 -276 22 -256 2 -256C-18 -256 -36 -276 -38 -308C-40 -338 -30 -362 2 -362Z',
      hair,
      8,
    ) +
    (look.hairStyle === 'ponytail'
      ? line('M-9 -318H13', accent, 8) + lit('M-6 -316C-24 -296 -36 -262 -18 -214C-8 -232 18 -262 12 -316Z', tail, 7)
      : '')
  );
}
const add2 = ([x, y]: Point, dx: number, dy: number): Point => [x + dx, y + dy];
