import { band, barbell, bench, dumbbells, highBar, inclineBench, kettlebells, mat, post } from './equipment.ts';
import { between, flat, onHips, racked, standing } from './postures.ts';
import type { Exercise, Step } from './rig.ts';
import type { Hand, Pose } from './skeleton.ts';
import { frontRack, pressed } from './squats.ts';

const one = (hand: Hand): Pose['hands'] => [hand, onHips];
const stood = (hands: Pose['hands']): Pose => ({ ...standing, hands });
const press = (posture: (hands: Pose['hands']) => Pose, single = false): Step[] => {
  const hands = (hand: Hand) => (single ? one(hand) : hand);
  return between(posture(hands(pressed)), posture(hands(racked)), 0.9);
};

const onFloor = (hands: Pose['hands']): Pose => ({
  hips: [-60, 56],
  lean: -2,
  feet: [{ leg: [88, 87] }, { leg: [88, 87] }],
  hands,
});

const barFromFront = (height: number): Pose => ({
  hips: [0, 452],
  feet: flat(52),
  hands: { at: [130, height], elbow: [1, -1, 0] },
});

const SEAT = 190;
const sitting = (hands: Pose['hands']): Pose => ({ hips: [-190, SEAT + 48], lean: 0, feet: flat(0), hands });

/** On the back, with the hips at a height, the head to the left, and the feet on the floor. */
const onBench = (hands: Pose['hands']): Pose => ({ hips: [0, SEAT + 50], lean: -90, head: 4, feet: flat(190), hands });
const low: Hand = { body: [112, 78], elbow: [0.6, -0.7] };
const high: Hand = { body: [196, 268], elbow: [0.6, -0.7] };
const benchPress = (posture: (hands: Pose['hands']) => Pose, low_: Hand = low, single = false) =>
  between(posture(single ? [high, low_] : high), posture(low_), 0.9);
const flatBench = bench(-390, 470);

const INCLINE = 38;
const inclined = (hands: Pose['hands']): Pose => ({
  hips: [-20, SEAT + 62],
  lean: INCLINE - 90,
  head: 2,
  feet: flat(170),
  hands,
});
const upwards: Hand = { at: [-20 - 204 * 0.79, SEAT + 62 + 126 + 272], elbow: [0.6, -0.7] };
const inclinedLow: Hand = { body: [150, 84], elbow: [0.2, -1] };
const incline = inclineBench(-30, SEAT, INCLINE);

const lyingBent = (hands: Pose['hands']): Pose => ({
  hips: [0, 54],
  lean: -90,
  head: 6,
  feet: flat(215),
  hands,
});
const floorLow: Hand = { body: [110, 112], elbow: [0.6, -0.7] };

const raise = (low_: Pose['hands'], high_: Pose['hands'], pose: Partial<Pose> = {}) =>
  between({ ...stood(high_), ...pose }, { ...stood(low_), ...pose }, 0.9);

const bending = (lean: number): Pose => ({
  hips: [-lean * 0.5, 446],
  lean,
  head: lean * 0.3,
  feet: flat(50),
  hands: [{ arm: [2, 2] }, { body: [34, -62], elbow: [-1, 0.2, 0] }],
});

const hung: Pose = { hips: [0, 480], feet: { leg: [2, -18] }, hands: { at: [150, 950], elbow: [1, -0.6, 0] } };
const pulled: Pose = { ...hung, hips: [0, 672], feet: { leg: [6, -30] } };

const dip = (height: number): Pose => ({
  hips: [6, height],
  lean: 4,
  feet: { at: [330, 52], toes: -50 },
  hands: { at: [-72, SEAT + 10], palm: 60, elbow: [-1, 0.1] },
});

const proneFromAbove = (hands: Pose['hands']): Pose => ({
  hips: [0, 0],
  feet: { leg: [4, 2] },
  hands,
});

export const presses: Record<string, Exercise> = {
  STANDING_DOUBLE_ARM_SHOULDER_PRESS: { steps: press(stood), with: [dumbbells()] },
  STANDING_DOUBLE_ARM_SHOULDER_PRESS_1: { steps: press(stood), with: [kettlebells()] },
  STANDING_SINGLE_ARM_SHOULDER_PRESS: { steps: press(stood, true), with: [dumbbells('near')] },
  STANDING_SINGLE_ARM_SHOULDER_PRESS_1: { steps: press(stood, true), with: [kettlebells('near')] },
  FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS: { steps: press(onFloor), with: [dumbbells()] },
  FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS_1: { steps: press(onFloor), with: [kettlebells()] },
  FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS: { steps: press(onFloor, true), with: [dumbbells('near')] },
  FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS_1: { steps: press(onFloor, true), with: [kettlebells('near')] },
  STANDING_BARBELL_PRESS: {
    view: 'front',
    steps: between(barFromFront(890), barFromFront(676), 0.9),
    with: [barbell({ depth: 'near hand' })],
  },
  BARBELL_BEHIND_THE_HEAD_SHOULDER_PRESS: {
    steps: between(stood({ body: [236, -44], elbow: [0.2, -1] }), stood(pressed), 0.9),
    with: [barbell()],
  },
  SEATED_BARBELL_PRESS: {
    steps: between(sitting(pressed), sitting(frontRack), 0.9),
    with: [barbell(), bench(-330, 230, SEAT)],
  },
  PUSH_PRESS: {
    steps: [
      [{ hips: [-56, 366], lean: 6, feet: flat(0), hands: frontRack }, 0.22, 'fall'],
      [stood({ body: [330, 40], elbow: [1, -0.6] }), 0.25, 'rise'],
      [stood(pressed), 0.4],
      [stood(pressed), 0.8],
      [stood(frontRack), 0.25],
      [stood(frontRack), 0.35],
    ],
    with: [barbell()],
  },
  BARBELL_BENCH_PRESS: { steps: benchPress(onBench), with: [barbell(), flatBench] },
  DUMBBELL_BENCH_PRESS: { steps: benchPress(onBench), with: [dumbbells(), flatBench] },
  SINGLE_ARM_BENCH_PRESS: { steps: benchPress(onBench, low, true), with: [dumbbells(), flatBench] },
  INCLINE_BARBELL_BENCH_PRESS: { steps: between(inclined(upwards), inclined(inclinedLow)), with: [barbell(), incline] },
  INCLINE_DUMBBELL_BENCH_PRESS: {
    steps: between(inclined(upwards), inclined(inclinedLow)),
    with: [dumbbells(), incline],
  },
  FLOOR_BENCH_PRESS: { steps: benchPress(lyingBent, floorLow), with: [dumbbells()] },
  FLOOR_BENCH_PRESS_1: { steps: benchPress(lyingBent, floorLow), with: [kettlebells()] },
  DUMBBELL_CHEST_FLY: {
    view: 'front',
    above: true,
    steps: [
      [{ hips: [0, 0], feet: { at: [70, -250, -120] }, hands: { arm: [86, 84] } }, 0.3],
      [{ hips: [0, 0], feet: { at: [70, -250, -120] }, hands: { arm: [86, 84] } }, 0.9, 'fall'],
      [
        { hips: [0, 0], feet: { at: [70, -250, -120] }, hands: { at: [200, 205, 190], elbow: [1, 0, 0.2] } },
        0.5,
        'rise',
      ],
      [{ hips: [0, 0], feet: { at: [70, -250, -120] }, hands: { at: [30, 205, 250], elbow: [1, 0, 0.2] } }, 0.3],
      [
        { hips: [0, 0], feet: { at: [70, -250, -120] }, hands: { at: [30, 205, 250], elbow: [1, 0, 0.2] } },
        0.5,
        'fall',
      ],
      [
        { hips: [0, 0], feet: { at: [70, -250, -120] }, hands: { at: [200, 205, 190], elbow: [1, 0, 0.2] } },
        0.9,
        'rise',
      ],
    ],
    with: [dumbbells('both', 90), mat(150, 470, 120)],
  },
  STANDING_FRONT_RAISE: { steps: raise({ arm: [6, 10] }, { arm: [92, 92] }), with: [dumbbells()] },
  STANDING_FRONT_RAISE_1: { steps: raise({ arm: [6, 10] }, { arm: [92, 92] }), with: [kettlebells()] },
  STANDING_SIDE_RAISE: {
    view: 'front',
    steps: raise({ arm: [8, 6] }, { arm: [88, 86] }, { feet: flat(45) }),
    with: [dumbbells()],
  },
  STANDING_SIDE_RAISE_1: {
    view: 'front',
    steps: raise({ arm: [8, 6] }, { arm: [88, 86] }, { feet: flat(45) }),
    with: [kettlebells()],
  },
  STANDING_SIDE_BEND: { view: 'front', steps: between(bending(24), bending(-10), 1), with: [dumbbells('near')] },
  STANDING_SIDE_BEND_1: { view: 'front', steps: between(bending(24), bending(-10), 1), with: [kettlebells('near')] },
  BANDED_FACE_PULLS: {
    steps: between(
      { hips: [-30, 448], lean: -4, feet: [flat(40), flat(-60)], hands: { body: [262, 110], elbow: [-1, 0.5] } },
      { hips: [-30, 448], lean: 0, feet: [flat(40), flat(-60)], hands: { at: [228, 690] } },
      0.8,
    ),
    with: [
      band(
        ({ near }) => near.palm,
        () => [470, 720],
        { depth: 'body' },
      ),
      post(470, 800, 720),
    ],
  },
  PULL_UP: { view: 'back', steps: between(pulled, hung, 1), with: [highBar(950)] },
  TRICEP_DIP: {
    steps: between(dip(120), dip(238), 0.9),
    with: [bench(-420, 360, SEAT)],
  },
  YWT_RAISE: {
    view: 'back',
    above: true,
    steps: [
      [proneFromAbove({ arm: [146, 146] }), 0.7],
      [proneFromAbove({ arm: [146, 146] }), 0.6],
      [proneFromAbove({ arm: [56, 160] }), 0.7],
      [proneFromAbove({ arm: [56, 160] }), 0.6],
      [proneFromAbove({ arm: [90, 90] }), 0.7],
      [proneFromAbove({ arm: [90, 90] }), 0.7],
    ],
    with: [mat(300, 900, 0)],
  },
};
