import { band, barbell, bench, box, dumbbells, post, wall } from './equipment.ts';
import { between, hanging, onHeel, onHips, onToes, risen, swapped } from './postures.ts';
import { ahead, type Exercise, type Step } from './rig.ts';
import { type Foot, type Hand, type Pose, turned } from './skeleton.ts';
import { onBack } from './squats.ts';

const raisedLeg: Foot = { leg: [12, -62] };
/** Heels at an angle, knees straight. */
const stand = (steep: number, hands: Pose['hands'], { floor = 0, single = false } = {}): Pose => {
  const pose = risen(steep, undefined, floor);
  return { ...pose, hands, feet: single ? [pose.feet as Foot, raisedLeg] : pose.feet };
};
const raise = (hands: Pose['hands'], options?: Parameters<typeof stand>[2]) =>
  between(stand(40, hands, options), stand(0, hands, options), 0.8);

const onWall: Hand = { at: [205, 640], palm: 150 };
const support = [wall(214)];

const STEP = 90;
const onStep = (hands: Pose['hands'], single = false) =>
  between(stand(32, hands, { floor: STEP, single }), stand(-22, hands, { floor: STEP, single }), 1);
const heelDrop = (hands: Pose['hands'], single = false): Step[] =>
  between(stand(-26, hands, { floor: STEP, single }), stand(2, hands, { floor: STEP, single }), 1.6, 0.6, 0.8);
const step = box(44, 240, STEP);

/** Knees stay bent: the weight comes down on the lower calf. */
const bentKnee = (hands: Pose['hands'], single = false): Step[] => {
  const at = (steep: number): Pose => {
    const foot = onToes(0, steep);
    const [x, height] = foot.at;
    return {
      hips: [x - 70, height + 336],
      lean: 12,
      head: -6,
      feet: single ? [foot, { leg: [18, -70] }] : foot,
      hands,
    };
  };
  return between(at(34), at(0), 0.8);
};

const seated = (steep: number): Pose => ({
  hips: [-190, 236],
  feet: onToes(0, steep),
  hands: { at: [steep / 4 - 14, 286 + steep * 1.15] },
});

const longSit = (flex: number): Pose => ({
  hips: [-200, 56],
  lean: -12,
  head: 8,
  feet: [{ leg: [88, 87], toes: flex }, { leg: [88, 87] }],
  hands: { at: [-300, 14], palm: -60, elbow: [-1, 0.2] },
});

/** Short steps on the spot that the ground passes below. */
function walk(
  stride: number,
  seconds: number,
  feet: { front: Foot; back: Foot; under: Foot; lifted: Foot },
  hips: number,
  hands: Pose['hands'],
): Exercise {
  const apart: Pose = { hips: [0, hips - 8], feet: [feet.front, feet.back], hands };
  const passing: Pose = { hips: [stride / 2, hips], feet: [feet.under, feet.lifted], hands };
  const half: Step[] = [
    [apart, seconds, 'even'],
    [passing, seconds, 'even'],
  ];
  return {
    travel: 2 * stride,
    steps: [...half, ...half.map(([pose, ...rest]): Step => [ahead(swapped(pose), stride), ...rest])],
  };
}

const toeWalk = (hands: Pose['hands']) =>
  walk(
    170,
    0.32,
    { front: onToes(85, 38), back: onToes(-85, 52), under: onToes(85, 38), lifted: { at: [70, 150], toes: 46 } },
    486,
    hands,
  );

/** Up on the toes with every step. */
const risingWalk = (hands: Pose['hands']): Exercise => {
  const landed: Pose = { hips: [0, 446], feet: [onHeel(95, 14), onToes(-95, 34)], hands };
  const high: Pose = { hips: [110, 500], feet: [onToes(95, 42), { at: [110, 190], toes: 20 }], hands };
  const half: Step[] = [
    [high, 0.25],
    [high, 0.45],
    [ahead(swapped(landed), 190), 0.5],
  ];
  return {
    travel: 380,
    steps: [...half, ...half.map(([pose, ...rest]): Step => [ahead(swapped(pose), 190), ...rest])],
  };
};

export const calves: Record<string, Exercise> = {
  SINGLE_LEG_CALF_RAISE: { steps: raise(onWall, { single: true }), with: support },
  SINGLE_LEG_CALF_RAISE_1: { steps: raise(hanging, { single: true }), with: [dumbbells()] },
  SINGLE_LEG_BARBELL_CALF_RAISE: { steps: raise(onBack, { single: true }), with: [barbell()] },
  DOUBLE_LEG_CALF_RAISE_ON_STEP: { steps: onStep(onHips), with: [step] },
  DOUBLE_LEG_CALF_RAISE_ON_STEP_1: { steps: onStep(hanging), with: [step, dumbbells()] },
  DOUBLE_LEG_CALF_RAISE_ON_STEP_2: { steps: onStep(onBack), with: [step, barbell()] },
  FLOATING_HEEL_DROP: { steps: heelDrop(onHips), with: [step] },
  FLOATING_HEEL_DROP_1: { steps: heelDrop(onHips, true), with: [step] },
  FLOATING_HEEL_DROP_2: { steps: heelDrop(hanging, true), with: [step, dumbbells()] },
  BENT_KNEE_CALF_RAISE: { steps: bentKnee(onWall), with: support },
  BENT_KNEE_CALF_RAISE_1: { steps: bentKnee(onWall, true), with: support },
  BENT_KNEE_CALF_RAISE_2: { steps: bentKnee({ arm: [0, 4] }), with: [dumbbells()] },
  SEATED_CALF_RAISE: { steps: between(seated(36), seated(0), 0.8), with: [bench(-420, 330), dumbbells()] },
  SEATED_CALF_RAISE_1: {
    steps: between(seated(36), seated(0), 0.8),
    with: [bench(-420, 330), barbell({ depth: 'body' })],
  },
  BANDED_TOE_RAISE: {
    steps: between(longSit(-16), longSit(42), 0.8),
    with: [
      band(
        ({ near: { ankle, toes } }) => {
          const [forward, height] = turned(70, -20, toes);
          return [ankle[0] + forward, ankle[1] + height];
        },
        () => [430, 110],
      ),
      post(430, 200, 110),
    ],
  },
  TOE_WALKS: toeWalk(onHips),
  HEEL_WALKS: walk(
    150,
    0.3,
    { front: onHeel(75, 26), back: onHeel(-75, 20), under: onHeel(75, 24), lifted: { at: [40, 92], toes: -20 } },
    452,
    { arm: [-8, 30] },
  ),
  WALKING_CALF_RAISES: risingWalk(onHips),
  WALKING_CALF_RAISES_1: { ...risingWalk(hanging), with: [dumbbells()] },
};
