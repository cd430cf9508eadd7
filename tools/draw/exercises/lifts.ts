import { barbell, dumbbells, kettlebells } from './equipment.ts';
import { liftOff } from './hinges.ts';
import { flat, onToes, racked, standing } from './postures.ts';
import { type Exercise, startingAt, type Step } from './rig.ts';
import type { Hand, Pose } from './skeleton.ts';
import { frontRack, pressed } from './squats.ts';

interface Lift {
  /** How high the weight's handle is when the lift begins. */
  from: number;
  rack: Hand;
  single?: boolean;
}

const bar: Lift = { from: 70, rack: frontRack };
const bells: Lift = { from: 112, rack: racked };
const weights: Lift = { from: 130, rack: racked };

function lift({ from, rack, single = false }: Lift, kind: 'clean' | 'clean and press' | 'snatch'): readonly Step[] {
  const hands = (hand: Hand): Pose['hands'] => (single ? [hand, { body: [40, 40], elbow: [-1, 0] }] : hand);
  const floor = liftOff(50, from, single ? { body: [40, 40], elbow: [-1, 0] } : undefined);
  // The hips stretch, and the weight flies up close to the body.
  const pull: Pose = {
    hips: [14, 486],
    lean: -4,
    feet: onToes(0, 26),
    hands: hands({ body: [130, 62], elbow: [-0.3, 0.7, 0.7] }),
  };
  const up: Pose = { ...standing, hands: hands(pressed) };
  const stood: Pose = { ...standing, hands: hands(rack) };
  const caught: Pose = {
    hips: [-80, 350],
    lean: 16,
    feet: flat(0),
    hands: hands(kind === 'snatch' ? { body: [470, -60] } : rack),
  };
  const held: Pose = { ...standing, hands: hands({ at: [46, 392] }) };
  const start: Step[] = [
    [floor, 0.3],
    [floor, 0.5, 'fall'],
    [pull, 0.3, 'rise'],
    [caught, 0.15],
    [caught, 0.45],
  ];
  const down: Step[] = [[held, 0.6]];
  if (kind === 'snatch') return startingAt(3, [...start, [up, 0.5], [up, 0.8], ...down]);
  if (kind === 'clean') return startingAt(3, [...start, [stood, 0.5], [stood, 0.6], ...down]);
  return startingAt(7, [...start, [stood, 0.15], [stood, 0.5], [up, 0.4], [up, 0.6], [stood, 0.6], ...down]);
}

const single = (way: Lift): Lift => ({ ...way, single: true });

export const lifts: Record<string, Exercise> = {
  DOUBLE_ARM_CLEAN: { steps: lift(weights, 'clean'), with: [dumbbells()] },
  DOUBLE_ARM_CLEAN_1: { steps: lift(bells, 'clean'), with: [kettlebells()] },
  DOUBLE_ARM_CLEAN_2: { steps: lift(bar, 'clean'), with: [barbell()] },
  DOUBLE_ARM_CLEAN_AND_PRESS: { steps: lift(weights, 'clean and press'), with: [dumbbells()] },
  DOUBLE_ARM_CLEAN_AND_PRESS_1: { steps: lift(bells, 'clean and press'), with: [kettlebells()] },
  DOUBLE_ARM_CLEAN_AND_PRESS_2: { steps: lift(bar, 'clean and press'), with: [barbell()] },
  DOUBLE_ARM_SNATCH: { steps: lift(weights, 'snatch'), with: [dumbbells()] },
  DOUBLE_ARM_SNATCH_1: { steps: lift(bells, 'snatch'), with: [kettlebells()] },
  DOUBLE_ARM_SNATCH_2: { steps: lift(bar, 'snatch'), with: [barbell()] },
  SINGLE_ARM_CLEAN: { steps: lift(single(weights), 'clean'), with: [dumbbells('near')] },
  SINGLE_ARM_CLEAN_1: { steps: lift(single(bells), 'clean'), with: [kettlebells('near')] },
  SINGLE_ARM_CLEAN_AND_PRESS: { steps: lift(single(weights), 'clean and press'), with: [dumbbells('near')] },
  SINGLE_ARM_CLEAN_AND_PRESS_1: { steps: lift(single(bells), 'clean and press'), with: [kettlebells('near')] },
  SINGLE_ARM_SNATCH: { steps: lift(single(weights), 'snatch'), with: [dumbbells('near')] },
  SINGLE_ARM_SNATCH_1: { steps: lift(single(bells), 'snatch'), with: [kettlebells('near')] },
};
