import { band, barbell, bench, dumbbells, kettlebell, kettlebells } from './equipment.ts';
import { between, flat, onHips, onToes, standing } from './postures.ts';
import type { Exercise } from './rig.ts';
import type { Foot, Hand, Pose } from './skeleton.ts';
import { onBack } from './squats.ts';

/** Weights before the thighs. */
const held: Hand = { at: [44, 390] };
const top: Pose = { ...standing, hands: held };

/** Bent down to a weight that is held `grip` high: the arms hang straight, so the hips stay above the knees. */
export const liftOff = (x: number, grip: number, free?: Hand): Pose => {
  const hand: Hand = { at: [x, grip] };
  return {
    hips: [x - 196, grip + 200],
    lean: 70,
    head: -40,
    feet: flat(0),
    hands: free ? [hand, free] : hand,
  };
};
/** Only the hips bend. */
const hinged = (hands: Pose['hands'] = { at: [70, 168] }, feet: Pose['feet'] = flat(0)): Pose => ({
  hips: [-112, 420],
  lean: 84,
  head: -30,
  feet,
  hands,
});

const staggered: readonly [Foot, Foot] = [flat(20), onToes(-150, 42)];
const staggeredTop: Pose = { hips: [-10, 446], feet: staggered, hands: held };

const onOneLeg = (hands: Pose['hands']): Pose => ({
  hips: [-40, 436],
  lean: 84,
  head: -28,
  feet: [flat(0), { leg: [-88, -86], toes: 16 }],
  hands,
});
const tapping: Pose = { hips: [0, 452], feet: [flat(0), onToes(-60, 30)], hands: held };
const kneeUp: Pose = { hips: [0, 454], feet: [flat(0), { leg: [86, 4] }], hands: held };

const bentOver = (hands: Pose['hands']): Pose => ({ hips: [-110, 402], lean: 64, head: -34, feet: flat(0), hands });
const toRibs: Hand = { body: [92, 44], elbow: [-1, 0.8] };
const row = between(bentOver(toRibs), bentOver({ at: [72, 236] }), 0.8, 0.2);

const overBench = (hand: Hand): Pose => ({
  hips: [-70, 412],
  lean: 76,
  head: -20,
  feet: [flat(-110), { at: [-250, 232], toes: 168 }],
  hands: [hand, { at: [150, 206], palm: 90 }],
});
const rowOnBench = between(overBench({ body: [70, 40], elbow: [-1, 0.8] }), overBench({ at: [118, 196] }), 0.8, 0.2);

const swingBack: Pose = { hips: [-130, 390], lean: 66, head: -30, feet: flat(0), hands: { at: [-70, 250] } };
const swingUp: Pose = { hips: [12, 454], lean: -3, feet: flat(0), hands: { at: [272, 640] } };
const swinging: Pose = { hips: [-36, 444], lean: 24, head: -10, feet: flat(0), hands: { at: [122, 392] } };

const kneeDrive: Exercise['steps'] = [
  [onOneLeg({ at: [152, 192] }), 0.3],
  [onOneLeg({ at: [152, 192] }), 0.9],
  [kneeUp, 0.4],
  [kneeUp, 1],
];

/** From the front. */
const bentForward = { hips: [0, 412], bow: 66, feet: flat(66) } satisfies Partial<Pose>;

export const hinges: Record<string, Exercise> = {
  DEADLIFT: { steps: between(liftOff(58, 130), top), with: [dumbbells()] },
  DEADLIFT_1: { steps: between(liftOff(48, 112), top), with: [kettlebells()] },
  DEADLIFT_2: {
    steps: between(liftOff(60, 160), top),
    with: [
      band(
        ({ near }) => [near.ankle[0] + 46, 16],
        ({ near }) => near.palm,
      ),
    ],
  },
  BARBELL_DEADLIFT: { steps: between(liftOff(56, 98), top), with: [barbell({ plate: 94 })] },
  KB_DEADLIFT: {
    steps: between(liftOff(46, 112), { ...standing, hands: { at: [50, 392] } }),
    with: [kettlebell()],
  },
  SUMO_DEADLIFT: {
    view: 'front',
    steps: between(
      { hips: [0, 232], bow: 58, feet: flat(170), hands: { at: [52, 70, 120] } },
      { hips: [0, 420], feet: flat(170), hands: { at: [52, 350, 30] } },
    ),
    with: [barbell({ depth: 'near hand' })],
  },
  STRAIGHT_LEG_DEADLIFT: { steps: between(hinged(), top, 1.1), with: [dumbbells()] },
  KB_STRAIGHT_LEG_DEADLIFT: { steps: between(hinged({ at: [72, 196] }), top, 1.1), with: [kettlebells()] },
  GOOD_MORNINGS: {
    steps: between({ ...hinged({ ...onBack, elbow: [-1, -0.3] }), lean: 78 }, { ...standing, hands: onBack }, 1.1),
    with: [barbell()],
  },
  STAGGERED_RDLS: { steps: between(hinged({ at: [84, 176] }, staggered), staggeredTop, 1.1), with: [dumbbells()] },
  STAGGERED_RDLS_1: { steps: between(hinged({ at: [84, 200] }, staggered), staggeredTop, 1.1), with: [kettlebells()] },
  SINGLE_LEG_STRAIGHT_LEG_DEADLIFT: { steps: between(onOneLeg({ at: [152, 192] }), tapping, 1.1), with: [dumbbells()] },
  SINGLE_LEG_STRAIGHT_LEG_DEADLIFT_1: {
    steps: between(onOneLeg([onHips, { at: [150, 190] }]), { ...tapping, hands: [onHips, { at: [84, 396] }] }, 1.1),
    with: [kettlebells('far')],
  },
  SL_DB_RDL_KNEE_DRIVE: { steps: kneeDrive, with: [dumbbells()] },
  SL_DB_RDL_KNEE_DRIVE_1: { steps: kneeDrive, with: [kettlebells()] },
  KB_SWINGS: {
    steps: [
      [swingUp, 0.25, 'fall'],
      [swinging, 0.35],
      [swingBack, 0.3, 'fall'],
      [swinging, 0.35, 'rise'],
    ],
    with: [kettlebell({ follows: true })],
  },
  BENT_OVER_ROW: { steps: row, with: [dumbbells()] },
  BENT_OVER_ROW_1: { steps: row, with: [kettlebells()] },
  SINGLE_ARM_ROW: { steps: rowOnBench, with: [dumbbells('near'), bench(-330, 560)] },
  SINGLE_ARM_ROW_1: { steps: rowOnBench, with: [kettlebells('near'), bench(-330, 560)] },
  REVERSE_FLY: {
    view: 'front',
    steps: between(
      { ...bentForward, hands: { arm: [84, 88] } },
      { ...bentForward, hands: { at: [72, 236, 170], elbow: [1, -0.3, 0] } },
    ),
    with: [dumbbells()],
  },
};
