import { barbell, box, dumbbells, kettlebells, loop } from './equipment.ts';
import { between, bothWays, flat, hanging, onHips, onToes, racked, standing, swapped } from './postures.ts';
import { ahead, type Exercise, startingAt, type Step } from './rig.ts';
import type { Hand, Pose } from './skeleton.ts';
import { onBack, pressed } from './squats.ts';

/** From the front foot to the back one. */
const STRIDE = 450;
const split = [flat(190), onToes(190 - STRIDE, 62)] as const;

const lunged = (hands: Pose['hands'] = onHips): Pose => ({ hips: [10, 252], lean: 4, feet: split, hands });
const splitUp = (hands: Pose['hands'] = onHips): Pose => ({ hips: [-14, 388], lean: 3, feet: split, hands });
const together = (x: number, hands: Pose['hands'] = onHips): Pose => ahead({ ...standing, hands }, x);

/** The front foot stays, and the other steps back and returns. */
const stepBack = (hands?: Hand): Step[] => [
  [lunged(hands), 0.3],
  [lunged(hands), 0.8],
  [{ hips: [150, 446], feet: [flat(190), { at: [90, 110], toes: 30 }], hands: hands ?? onHips }, 0.3, 'rise'],
  [together(190, hands), 0.5],
  [{ hips: [130, 440], feet: [flat(190), { at: [40, 100], toes: 35 }], hands: hands ?? onHips }, 0.6],
];
/** The back foot stays, and the other steps forward and returns. */
const stepForward = (hands?: Hand): Step[] => {
  const back = 190 - STRIDE;
  const onTheWay: Pose = {
    hips: [back + 90, 440],
    feet: [{ at: [back + 190, 130], toes: 5 }, flat(back)],
    hands: hands ?? onHips,
  };
  return [
    [lunged(hands), 0.3],
    [lunged(hands), 0.6],
    [onTheWay, 0.3, 'rise'],
    [together(back, hands), 0.4],
    [onTheWay, 0.6],
  ];
};

const walking = (hands?: Hand): Exercise => {
  const low = lunged(hands);
  const passing: Pose = { hips: [190, 446], feet: [flat(190), { at: [200, 150], toes: 24 }], hands: hands ?? onHips };
  const half: Step[] = [
    [low, 0.25],
    [low, 0.65],
    [passing, 0.65],
  ];
  return {
    travel: 2 * STRIDE,
    steps: [...half, ...half.map(([pose, ...rest]): Step => [ahead(swapped(pose), STRIDE), ...rest])],
  };
};

const press: Exercise['steps'] = [
  [lunged(racked), 0.2],
  [lunged(racked), 0.6],
  [lunged(pressed), 0.4],
  [lunged(pressed), 0.6],
  [lunged(racked), 0.7],
  [splitUp(racked), 0.7],
];

const heelUp = (pose: Pose, by = 0): Pose => {
  const front = onToes(190, 32);
  return { ...pose, hips: [pose.hips[0] + 14, pose.hips[1] + by], feet: [front, split[1]] };
};

const clasped: Hand = { body: [172, 12, 90], elbow: [1, -0.6] };
const aside: Pose = {
  hips: [104, 270],
  bow: 22,
  lean: 4,
  feet: [{ at: [200, 44], knee: [0.7, 0, 1] }, { at: [-205, 44] }],
  hands: clasped,
};
const apart: Pose = { hips: [0, 450], feet: flat(40), hands: clasped };
const sideways: Step[] = bothWays([
  [aside, 0.3],
  [aside, 0.7],
  [apart, 0.2],
  [apart, 0.7],
]).map(([pose, ...rest], i): Step => (i < 4 ? [pose, ...rest] : [mirrored(pose), ...rest]));

function mirrored(pose: Pose): Pose {
  if (pose === apart || pose.hips[0] === 0) return apart;
  return {
    ...pose,
    hips: [-pose.hips[0], pose.hips[1]],
    lean: -4,
    feet: [{ at: [205, 44] }, { at: [-200, 44], knee: [-0.7, 0, 1] }],
  };
}

const STEP = 150;
const stepFoot = flat(110, STEP);
const below = (hands: Pose['hands']): Pose => ({ hips: [-40, 440], lean: 10, feet: [stepFoot, flat(-70)], hands });
const pushing = (hands: Pose['hands']): Pose => ({
  hips: [50, 500],
  lean: 14,
  feet: [stepFoot, onToes(-70, 50)],
  hands,
});
const onStep = (hands: Pose['hands']): Pose => ({ hips: [110, 454 + STEP], feet: [stepFoot, flat(100, STEP)], hands });
const steps = [box(40, 260, STEP)];
const arms: readonly [Hand, Hand] = [{ arm: [-35, 55] }, { arm: [25, 120] }];

const driven: Pose = {
  hips: [0, 456],
  lean: 2,
  feet: [{ leg: [92, 8], toes: -6 }, onToes(0, 14)],
  hands: [{ arm: [-45, 45] }, { arm: [35, 130] }],
};
const wound: Pose = {
  hips: [-70, 395],
  lean: 20,
  head: -10,
  feet: [onToes(-330, 50), flat(0)],
  hands: [{ arm: [40, 125] }, { arm: [-50, 40] }],
};

export const lunges: Record<string, Exercise> = {
  BODYWEIGHT_LUNGE: { steps: stepForward() },
  REVERSE_LUNGE: { steps: stepBack() },
  REVERSE_LUNGE_1: { steps: stepBack(hanging), with: [dumbbells()] },
  BARBELL_REVERSE_LUNGE: { steps: stepBack(onBack), with: [barbell()] },
  BARBELL_OVERHEAD_LUNGE: { steps: stepForward(pressed), with: [barbell()] },
  STATIC_LUNGE: { steps: between(lunged(), splitUp(), 0.9) },
  STATIC_LUNGE_1: { steps: between(lunged(hanging), splitUp(hanging), 0.9), with: [dumbbells()] },
  FRONT_LEG_RAISED_LUNGE: {
    steps: between(
      { ...lunged(), hips: [20, 290], feet: [flat(190, 90), split[1]] },
      { ...splitUp(), hips: [-40, 404], feet: [flat(190, 90), split[1]] },
    ),
    with: [box(120, 250, 90)],
  },
  REAR_LEG_RAISED_LUNGE: {
    steps: between(
      { hips: [-10, 272], lean: 14, feet: [flat(90), { at: [-290, 230], toes: 165 }], hands: hanging },
      { hips: [10, 420], lean: 6, feet: [flat(90), { at: [-290, 230], toes: 150 }], hands: hanging },
    ),
    with: [dumbbells(), box(-420, 200, 185)],
  },
  LUNGE_AND_PRESS: { steps: press, with: [dumbbells()] },
  LUNGE_AND_PRESS_1: { steps: press, with: [kettlebells()] },
  LUNGE_CALF_RAISE: {
    steps: startingAt(3, [
      [lunged(), 0.2],
      [lunged(), 0.7],
      [splitUp(), 0.4],
      [heelUp(splitUp(), 24), 0.4],
      [heelUp(splitUp(), 24), 0.4],
      [splitUp(), 0.7],
    ]),
  },
  LUNGE_HOLD_CALF_RAISE: { steps: between(heelUp(lunged(), 10), lunged(), 0.7) },
  WALKING_LUNGE: walking(),
  WALKING_LUNGE_1: { ...walking(hanging), with: [dumbbells()] },
  WALKING_LUNGE_2: { ...walking(onBack), with: [barbell()] },
  SIDE_LUNGE: { view: 'front', steps: sideways },
  BANDED_SIDE_LUNGE: { view: 'front', steps: sideways, with: [loop('thigh', 0.72)] },
  STEP_UP: {
    steps: [
      [below(onHips), 0.3],
      [pushing(onHips), 0.5, 'fall'],
      [onStep(onHips), 0.5],
      [pushing(onHips), 0.6, 'fall'],
      [below(onHips), 0.2],
    ],
    with: steps,
  },
  STEP_UP_AND_KNEE_DRIVE: {
    steps: [
      [{ ...onStep(arms), feet: [stepFoot, { leg: [94, 8], toes: -4 }] }, 0.4],
      [{ ...onStep(arms), feet: [stepFoot, { leg: [94, 8], toes: -4 }] }, 0.7],
      [pushing(hanging), 0.4, 'fall'],
      [below([{ arm: [20, 60] }, { arm: [-30, 10] }]), 0.3],
      [pushing(hanging), 0.6],
    ],
    with: steps,
  },
  STEP_DOWN: {
    steps: between(
      {
        hips: [52, 404],
        lean: 18,
        head: -8,
        feet: [flat(110, 100), { at: [225, 56], toes: -12 }],
        hands: { arm: [50, 70] },
      },
      { hips: [110, 554], feet: [flat(110, 100), { at: [180, 164], toes: -4 }], hands: onHips },
      1.2,
    ),
    with: [box(0, 210, 100)],
  },
  KNEE_DRIVE: {
    steps: [
      [driven, 0.3],
      [driven, 0.7],
      [wound, 0.15],
      [wound, 0.45],
    ],
  },
};
