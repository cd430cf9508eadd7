/** The exercises of warm-ups and cool-downs, by the ids that the server sends. */
import type { Point } from '../shapes.ts';
import { type Exercise, type Limbs, type Pose, swapped } from './rig.ts';

const both = (limbs: Limbs) => ({ near: limbs, far: limbs });

const atEase: Limbs = { ankle: [0, 44], wrist: [25, 408] };
const standing: Pose = { hips: [0, 454], ...both(atEase) };

/** One leg, back to the middle, the other leg. */
const alternating = (pose: Pose, middle: Pose, seconds: number, hold = 0): Exercise => ({
  poses: [pose, swapped(pose)].flatMap((side) => [
    [side, hold] as const,
    [side, seconds] as const,
    [middle, seconds] as const,
  ]),
});

const kneeUp: Pose = {
  hips: [0, 454],
  near: { ankle: [175, 255], toes: 15, wrist: [-70, 460] },
  far: { ankle: [0, 44], wrist: [170, 610] },
};

const kneeHug: Pose = {
  hips: [0, 454],
  lean: -3,
  near: { ankle: [140, 370], toes: 40, wrist: [185, 535] },
  far: { ankle: [0, 44], wrist: [190, 550] },
};

const heelKick: Pose = {
  hips: [10, 470],
  lean: 6,
  near: { ankle: [-135, 410], toes: 150, wrist: [185, 610] },
  far: { ankle: [0, 64], toes: 15, wrist: [-20, 480] },
};

const legSwing = (toward: Point, lean: number): Pose => ({
  hips: [-40, 454],
  lean,
  near: { ankle: toward, toes: -toward[0] / 12, wrist: [45, 490] },
  far: { ankle: [-72, 44], wrist: [-520, 660] },
});

const lunge = (hips: Point, front: Point, heel: number): Pose => {
  const wrist: Point = [hips[0] + 20, hips[1] + 45];
  return {
    hips,
    lean: 3,
    near: { ankle: front, wrist },
    far: { ankle: [-220 + heel * 0.4, 44 + heel * 0.95], toes: heel, wrist },
  };
};
const lungeDown = lunge([20, 255], [235, 44], 62);
const lungeLanded = lunge([-5, 385], [235, 44], 40);
const lungeStep = lunge([-90, 432], [60, 120], 12);

const kneeling = (hips: Point, lean: number, farWrist: Point): Pose => ({
  hips,
  lean,
  near: { ankle: [230, 44], wrist: [hips[0] + 120, hips[1] + 75] },
  far: { ankle: [-262, 50], toes: 168, wrist: farWrist },
});
const hipsForward = kneeling([55, 200], -8, [0, 760]);

const sweep = (hips: Point, lean: number, wrist: Point): Pose => ({
  hips,
  lean,
  head: -lean / 5,
  near: { ankle: [150, 52], toes: -35, wrist },
  far: { ankle: [-110, 44], wrist },
});

const onTheBack = (pull: number): Pose => ({
  hips: [40, 56],
  lean: -90,
  head: 8,
  near: { ankle: [70 - pull, 290], toes: -70, wrist: [75 - pull / 2, 150] },
  far: { ankle: [250 - pull, 290], toes: -50, wrist: [70 - pull / 2, 165] },
});

const dog: Pose = {
  hips: [-30, 378],
  lean: 137,
  head: -8,
  near: { ankle: [-280, 50], toes: 6, wrist: [284, 36] },
  far: { ankle: [-250, 100], toes: 58, wrist: [284, 36] },
};

const onTheKnees = (hips: Point, lean: number, head: number): Pose => ({
  hips,
  lean,
  head,
  ...both({ ankle: [-272, 48], toes: 168, wrist: [225, 38] }),
});
const cobra = onTheKnees([132, 66], 24, -22);
const allFours = onTheKnees([-40, 232], 80, -20);
const child = onTheKnees([-232, 155], 103, -8);

export const stretches: Record<string, Exercise> = {
  STANDING_MARCH: alternating(kneeUp, standing, 0.4),
  HIGH_KNEE_HUGS: alternating(kneeHug, standing, 0.6, 0.5),
  HEEL_KICK_DRILL: alternating(
    heelKick,
    { hips: [10, 446], lean: 6, ...both({ ankle: [0, 50], wrist: [110, 510] }) },
    0.25,
  ),
  SIDE_LEG_SWINGS: {
    view: 'front',
    poses: [
      [legSwing([520, -20], -6), 0.7],
      [legSwing([-250, -20], 3), 0.7],
    ],
  },
  BODYWEIGHT_LUNGE: {
    poses: [
      [lungeDown, 0.3],
      [lungeDown, 0.5],
      [lungeLanded, 0.3],
      [lungeStep, 0.3],
      [lunge([-220, 454], [-215, 44], 0), 0.4],
      [lungeStep, 0.3],
      [lungeLanded, 0.5],
    ],
  },
  KNEELING_HIP_FLEXOR: {
    poses: [
      [hipsForward, 1.2],
      [hipsForward, 1.2],
      [kneeling([-30, 232], 2, [190, 420]), 1.2],
    ],
  },
  HAMSTRING_SWEEPS: {
    poses: [
      [sweep([-140, 345], 92, [230, 70]), 0.9],
      [sweep([-60, 408], 8, [620, 760]), 0.7],
      [sweep([-80, 395], 25, [-110, 150]), 0.6],
      [sweep([-140, 345], 88, [-40, 70]), 0.5],
    ],
  },
  LYING_GLUTE_STRETCH: {
    poses: [
      [onTheBack(70), 1.2],
      [onTheBack(70), 1.2],
      [onTheBack(0), 1.2],
    ],
  },
  DOWNWARD_DOG: {
    poses: [
      [dog, 0.5],
      [dog, 0.8],
      [swapped(dog), 0.5],
      [swapped(dog), 0.8],
    ],
  },
  CHILDS_POSE_TO_COBRA: {
    poses: [
      [cobra, 0.9],
      [cobra, 0.9],
      [allFours, 0.9],
      [child, 0.9],
      [child, 0.9],
      [allFours, 0.9],
    ],
  },
};
