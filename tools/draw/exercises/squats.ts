import { barbell, dumbbells, gobletDumbbell, kettlebell, kettlebells } from './equipment.ts';
import { between, flat, hanging, racked, risen, standing } from './postures.ts';
import type { Exercise } from './rig.ts';
import type { Hand, Pose } from './skeleton.ts';

const lowered = (hands: Pose['hands'], lean = 38): Pose => ({
  hips: [-150, 235],
  lean,
  head: -lean * 0.7,
  feet: flat(0),
  hands,
});
const stood = (hands: Hand): Pose => ({ ...standing, hands });

const squat = (low: Hand, high: Hand = low, lean?: number) => between(lowered(low, lean), stood(high), 1);
const forwards: Hand = { arm: [88, 92] };
const atChest: Hand = { body: [172, 84], elbow: [0, -1] };
export const onBack: Hand = { body: [214, -50], elbow: [0, -1] };
export const frontRack: Hand = { body: [226, 48], elbow: [1, -0.6] };
export const pressed: Hand = { body: [474, 4] };

const thruster = (rack: Hand): Exercise['steps'] => [
  [lowered(rack, 26), 0.2],
  [lowered(rack, 26), 0.7],
  [{ ...standing, hips: [0, 452], hands: rack }, 0.4, 'rise'],
  [stood(pressed), 0.4],
  [stood(pressed), 0.6],
  [stood(rack), 0.8],
];

const withCalfRaise = (low: Hand, high: Hand): Exercise['steps'] => [
  [lowered(low), 0.2],
  [lowered(low), 0.9],
  [stood(high), 0.5],
  [risen(38, high), 0.4],
  [risen(38, high), 0.5],
  [stood(high), 0.9],
];

const fromFront = (height: number, hands: Pose['hands'], bow: number): Pose => ({
  hips: [0, height],
  bow,
  feet: flat(height < 300 ? 92 : 92),
  hands,
});

const oneLegDown: Pose = {
  hips: [-135, 262],
  lean: 38,
  head: -24,
  feet: [flat(0), { leg: [76, 72], toes: -8 }],
  hands: forwards,
};
const oneLegUp: Pose = { hips: [0, 454], feet: [flat(0), { leg: [24, 20], toes: 4 }], hands: { arm: [40, 60] } };

export const squats: Record<string, Exercise> = {
  BODYWEIGHT_SQUAT: { steps: squat(forwards, hanging) },
  BARBELL_SQUAT: { steps: squat(onBack), with: [barbell()] },
  FRONT_SQUAT: { steps: squat(frontRack, undefined, 26), with: [barbell()] },
  OVERHEAD_SQUAT: {
    view: 'front',
    steps: between(fromFront(250, { body: [425, 190, -70] }, 24), fromFront(448, { body: [425, 190] }, 0), 1.1),
    with: [barbell({ depth: 'back' })],
  },
  GOBLET_SQUAT: { steps: squat(atChest, undefined, 28), with: [gobletDumbbell] },
  GOBLET_SQUAT_1: { steps: squat(atChest, undefined, 28), with: [kettlebell()] },
  KB_FRONT_RACKED_SQUAT: {
    view: 'front',
    steps: between(
      fromFront(250, { body: [196, 84, 60], elbow: [0.5, -1, 0.4] }, 24),
      fromFront(448, { body: [196, 84, 60], elbow: [0.5, -1, 0.4] }, 0),
      1.1,
    ),
    with: [kettlebells()],
  },
  KB_LOPSIDED_SQUAT: {
    view: 'front',
    steps: between(
      fromFront(250, [{ body: [196, 84, 60], elbow: [0.5, -1, 0.4] }, { arm: [-92, -92] }], 24),
      fromFront(448, [{ body: [196, 84, 60], elbow: [0.5, -1, 0.4] }, { arm: [-60, -75] }], 0),
      1.1,
    ),
    with: [kettlebells('near')],
  },
  SINGLE_LEG_SQUAT: { steps: between(oneLegDown, oneLegUp, 1.2) },
  BW_SQUATS_CALF_RAISE: { steps: withCalfRaise(forwards, hanging) },
  SQUAT_TO_CALF_RAISE: { steps: withCalfRaise({ arm: [0, 4] }, hanging), with: [dumbbells()] },
  THRUSTER: { steps: thruster(racked), with: [dumbbells()] },
  THRUSTER_1: { steps: thruster(racked), with: [kettlebells()] },
  THRUSTER_2: { steps: thruster(frontRack), with: [barbell()] },
};
