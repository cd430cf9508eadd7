import { between, bothWays, flat, onHeel, onToes, planted, standing } from './postures.ts';
import type { Exercise } from './rig.ts';
import type { Hand, Place, Pose } from './skeleton.ts';

const hugged: Pose = {
  hips: [0, 454],
  lean: -3,
  feet: [{ leg: [132, -8], toes: 12 }, flat(0)],
  hands: [{ at: [170, 560] }, { at: [176, 572] }],
};

const kneeling = (hips: Place, lean: number, far: Hand): Pose => ({
  hips,
  lean,
  feet: [flat(230), { at: [-262, 50], toes: 168 }],
  hands: [{ at: [hips[0] + 140, hips[1] + 68] }, far],
});
const hipsForward = kneeling([55, 200], -8, { arm: [176, 178] });

const sweep = (hips: Place, lean: number, arm: number): Pose => ({
  hips,
  lean,
  head: -lean / 5,
  feet: [onHeel(150, 32), flat(-110)],
  hands: { arm: [arm, arm + 4] },
});

/** One ankle on the other knee, and that leg pulled close. */
const onTheBack = (pull: number): Pose => ({
  hips: [40, 56],
  lean: -90,
  head: 8,
  feet: [
    { at: [76 - pull, 292], toes: -70 },
    { at: [250 - pull, 290], toes: -50 },
  ],
  hands: { at: [92 - pull / 2, 176] },
});

const dog = (steep: number): Pose => ({
  hips: [-30, 378],
  lean: 137,
  head: -8,
  feet: [flat(-280), onToes(-280, steep)],
  hands: planted(278),
});

const onTheKnees = (hips: Place, lean: number, curl: number, head: number): Pose => ({
  hips,
  lean,
  curl,
  head,
  feet: { at: [-272, 48], toes: 168 },
  hands: planted(236),
});
const cobra = onTheKnees([136, 62], 62, -50, -12);
/** The hips go around the knees. */
const [forwards, backwards] = [onTheKnees([84, 176], 74, -20, -18), onTheKnees([-160, 214], 88, 14, -10)];
const allFours = onTheKnees([-40, 232], 80, 4, -20);
const child = onTheKnees([-220, 148], 92, 22, 0);

/** Soles together, knees out to the sides. */
const butterfly = (press: number): Pose => ({
  hips: [0, 84],
  bow: press,
  feet: { at: [22, 40, 150], knee: [1, press ? -0.05 : 0.5, 0.3], toes: 0 },
  hands: { at: [30, 60, 150], elbow: [1, -0.2, 0] },
});

export const stretches: Record<string, Exercise> = {
  HIGH_KNEE_HUGS: {
    steps: bothWays([
      [hugged, 0.5],
      [hugged, 0.6],
      [standing, 0.6],
    ]),
  },
  KNEELING_HIP_FLEXOR: { steps: between(hipsForward, kneeling([-30, 232], 2, { arm: [60, 80] }), 1.2, 0.3, 1.2, 1.2) },
  HAMSTRING_SWEEPS: {
    steps: [
      [sweep([-140, 345], 92, 22), 0.9],
      [sweep([-60, 408], 8, 152), 0.7],
      [sweep([-80, 395], 25, -26), 0.6],
      [sweep([-140, 345], 88, -22), 0.5],
    ],
  },
  LYING_GLUTE_STRETCH: { steps: between(onTheBack(70), onTheBack(0), 1.2, 0.3, 1.2, 1.2) },
  DOWNWARD_DOG: {
    steps: bothWays([
      [dog(44), 0.5],
      [dog(44), 0.8],
    ]),
  },
  CHILDS_POSE_TO_COBRA: {
    steps: [
      [cobra, 0.9],
      [cobra, 0.5, 'fall'],
      [forwards, 0.4, 'even'],
      [allFours, 0.4, 'even'],
      [backwards, 0.5, 'rise'],
      [child, 0.9],
      [child, 0.5, 'fall'],
      [backwards, 0.4, 'even'],
      [allFours, 0.4, 'even'],
      [forwards, 0.5, 'rise'],
    ],
  },
  BUTTERFLY_STRETCH: { view: 'front', steps: between(butterfly(14), butterfly(0), 1.1, 0.5) },
};
