/** Running drills, jumps, carries and what is done standing on one leg. */
import { filled, stroked } from '../lottie.ts';
import { bellShapes, box, dumbbells, type Equipment, kettlebells, loop, lying, slab, wall } from './equipment.ts';
import { between, bothWays, flat, hanging, onHeel, onToes, standing, swapped } from './postures.ts';
import { ahead, type Exercise, startingAt, type Step } from './rig.ts';
import type { Foot, Hand, Place, Pose } from './skeleton.ts';

/** Arms swing against the legs: the far one forward with the near leg. */
const swing = (by: number): readonly [Hand, Hand] => [{ arm: [-by, 90 - by] }, { arm: [by, 90 + by] }];

const kneeUp = (thigh: number, hips: number, steep: number, by = 40): Pose => ({
  hips: [0, hips],
  lean: 3,
  feet: [{ leg: [thigh, thigh - 92], toes: -6 }, onToes(-4, steep)],
  hands: swing(by),
});
const crossing = (hips: number, shin = -40): Pose => ({
  hips: [0, hips],
  lean: 3,
  feet: [{ leg: [30, shin] }, { leg: [24, shin] }],
  hands: swing(0),
});
const alternating = (pose: Pose, middle: Pose, seconds: number, hold = 0): Step[] =>
  bothWays([
    [pose, hold],
    [pose, seconds, 'fall'],
    [middle, seconds, 'rise'],
  ]);

const marching: Pose = { ...kneeUp(88, 454, 0), lean: 0, feet: [{ leg: [88, 2] }, flat(0)] };

/** Off the ground on one leg, with the other knee high. */
const hop = (knee: Foot, height: number): Pose => ({
  hips: [0, height],
  lean: 2,
  feet: [knee, { leg: [2, -4], toes: 34 }],
  hands: swing(44),
});
const skip = (paw: boolean): Step[] => {
  const landed = (thigh: number): Pose => ({ ...kneeUp(thigh, 452, 8, 20) });
  const up = hop({ leg: [96, 6], toes: -6 }, 510);
  const out = hop({ leg: [82, 66] }, 500);
  return bothWays([
    [up, 0.16],
    ...(paw ? ([[out, 0.2, 'fall']] as const) : []),
    [landed(paw ? 46 : 70), 0.16, 'fall'],
    [{ ...crossing(444, -16), feet: [flat(10), onToes(-20, 18)] }, 0.2],
  ]);
};

const ankling = (near: Foot, far: Foot, hips: number): Pose => ({
  hips: [0, hips],
  lean: 3,
  feet: [near, far],
  hands: swing(16),
});

/** Jumps: sink, fly, land. */
const sunk = (x: number, floor = 0, hands: Pose['hands'] = { arm: [-46, -30] }): Pose => ({
  hips: [x - 90, 330 + floor],
  lean: 38,
  head: -22,
  feet: flat(x, floor),
  hands,
});
const stood = (x: number, floor = 0): Pose => ahead({ ...standing, hips: [0, 454 + floor], feet: flat(0, floor) }, x);
const soft = (x: number, floor = 0): Pose => sunk(x, floor, { arm: [50, 80] });
const inAir = (x: number, height: number, knees = 60): Pose => ({
  hips: [x, height],
  lean: 16,
  feet: { leg: [knees, knees - 84], toes: 6 },
  hands: { arm: [110, 130] },
});
const tucked: Pose = { hips: [0, 640], lean: 14, feet: { leg: [112, 6] }, hands: { arm: [50, 70] } };

const HIGH = 210;
const [FROM, ON] = [-210, 130];
const onto = [box(60, 240, HIGH)];
/** One foot after the other. */
const backDown: Step = [
  {
    hips: [ON - 90, 470],
    lean: 14,
    feet: [flat(ON, HIGH), { at: [FROM + 100, 90], toes: 24 }],
    hands: { arm: [16, 50] },
  },
  0.5,
];
const jumpUp = (start: Step[]): Step[] => [
  [soft(ON, HIGH), 0.25],
  [soft(ON, HIGH), 0.5],
  [stood(ON, HIGH), 0.4],
  backDown,
  ...start,
  [inAir((FROM + ON) / 2 - 30, 690), 0.22, 'fall'],
];

const SEAT = 190;
const hurdles = (apart: number, x: number): Equipment[] =>
  [-1, 0, 1, 2].map((k) => () => [
    {
      depth: 'back',
      passes: true,
      shapes: [
        filled(slab(-10, -150, 20, 20, 7), '#F2A71B'),
        filled(slab(-6, -140, 12, 140, 4) + slab(-40, -11, 80, 11, 5), '#7C8698'),
      ],
      place: (_, share) => ({ at: [x + (k - share) * apart, 0] }),
    },
  ]);

const carry = (hands: Pose['hands']): Exercise => {
  const stride = 210;
  const apart: Pose = { hips: [0, 444], feet: [onHeel(105, 16), onToes(-105, 34)], hands };
  const passing: Pose = { hips: [105, 454], feet: [flat(105), { at: [86, 100], toes: 26 }], hands };
  const half: Step[] = [
    [apart, 0.32, 'even'],
    [passing, 0.32, 'even'],
  ];
  return {
    travel: 2 * stride,
    steps: [...half, ...half.map(([pose, ...rest]): Step => [ahead(swapped(pose), stride), ...rest])],
  };
};

// From the front.
const clasped: Hand = { body: [172, 12, 90], elbow: [1, -0.6] };
const quarter = (x: number, near: Foot, far: Foot): Pose => ({
  hips: [x, 396],
  bow: 16,
  feet: [near, far],
  hands: clasped,
});
const STEP = 130;
const sidestep: Exercise = {
  view: 'front',
  travel: STEP,
  steps: [
    [quarter(75, flat(140), flat(-60)), 0.15],
    [quarter(75, flat(140), flat(-60)), 0.2, 'fall'],
    [quarter(110, flat(140), { at: [5, 80] }), 0.2, 'rise'],
    [quarter(105, flat(140), flat(70)), 0.1],
    [quarter(105, flat(140), flat(70)), 0.2, 'fall'],
    [quarter(135, { at: [205, 80] }, flat(70)), 0.2, 'rise'],
  ],
};

const rope: Equipment = lying(
  [stroked('M-165 0C-200 640 200 640 165 0', '#F2A71B', 9)],
  ({ near, far }, share) => ({
    at: [(near.palm[0] + far.palm[0]) / 2, near.palm[1]],
    stretch: Math.cos(2 * Math.PI * share),
  }),
  'front',
);
const turning: Hand = { at: [165, 480], elbow: [0.2, -1, 0] };

const star: Pose = { hips: [0, 560], feet: { leg: [30, 30] }, hands: { arm: [140, 140] } };
const gathered: Pose = { hips: [0, 340], bow: 24, feet: flat(50), hands: { at: [60, 400, 120], elbow: [1, -0.4] } };

const onWaist: Hand = { body: [40, 70], elbow: [1, 0.1, 0] };
const legSwing = (to: number): Pose => ({
  hips: [0, 454],
  lean: -to / 14,
  feet: [{ leg: [to, to] }, { at: [-30, 44] }],
  hands: [onWaist, { at: [-262, 640], elbow: [0, -1, 0] }],
});

const quick = (near: number): Pose => ({
  hips: [0, 392],
  bow: 22,
  feet: [{ at: [74, 44 + near] }, { at: [-74, 44 + 60 - near] }],
  hands: [
    { body: [near ? 150 : 90, 70, 110], elbow: [1, -0.4] },
    { body: [near ? 90 : 150, -70, 110], elbow: [-1, -0.4] },
  ],
});

/** On one leg, the other reaches out over the floor. */
const reaching = (to: Place): Pose => ({
  hips: [4, 390],
  bow: 16,
  feet: [flat(40), { at: to }],
  hands: onWaist,
});

const HITCH = 90;
const onEdge = (drop: number): Pose => ({
  hips: [6 - drop * 0.5, 450 + HITCH - Math.abs(drop) / 2],
  lean: drop * 0.28,
  drop: -drop,
  feet: [flat(36, HITCH), { leg: [-3, -2] }],
  hands: onWaist,
});
const hitched = (hitch: number): Pose => ({
  hips: [6, 450 - hitch / 2],
  lean: -hitch * 0.2,
  drop: hitch,
  feet: [flat(36), { at: [-42, 46 + hitch * 1.5] }],
  hands: onWaist,
});

/** Around one leg and then the other, in front of them and behind. */
const passed = (x: number, height: number): Pose => ({
  hips: [0, 296],
  bow: 56,
  feet: flat(170),
  hands: [
    { at: [Math.max(x, -30) + 8, x < -60 ? 250 : height, 60], elbow: [1, 0, 0.4] },
    { at: [Math.min(x, 30) - 8, x > 60 ? 250 : height, 60], elbow: [-1, 0, 0.4] },
  ],
});
const eight: Equipment[] = (['front', 'back'] as const).map((depth) =>
  lying(
    bellShapes,
    (_, share) => {
      const angle = 2 * Math.PI * share;
      const isFront = Math.cos(angle * 2) * Math.sign(Math.sin(angle) || 1) >= 0;
      return { at: [Math.sin(angle) * 215, 205 + Math.sin(2 * angle) * 24], hidden: isFront !== (depth === 'front') };
    },
    depth,
  ),
);
const eightAt = (share: number): Pose => {
  const angle = 2 * Math.PI * share;
  return passed(Math.sin(angle) * 215, 205 + Math.sin(2 * angle) * 24);
};

export const drills: Record<string, Exercise> = {
  STANDING_MARCH: { steps: alternating(marching, { ...standing, hands: swing(0) }, 0.38, 0.1) },
  STANDING_MARCH_1: {
    steps: alternating({ ...marching, hands: hanging }, standing, 0.42, 0.2),
    with: [dumbbells()],
  },
  HIGH_KNEE_DRILL: { steps: alternating(kneeUp(92, 476, 18, 48), crossing(486), 0.12) },
  HEEL_KICK_DRILL: {
    steps: alternating(
      { hips: [10, 474], lean: 6, feet: [{ leg: [-6, -150] }, onToes(0, 18)], hands: swing(44) },
      { hips: [10, 482], lean: 6, feet: [{ leg: [4, -62] }, { leg: [6, -56] }], hands: swing(0) },
      0.13,
    ),
  },
  ANKLING: {
    steps: bothWays([
      [ankling({ at: [60, 92], toes: -12 }, onToes(-22, 24), 462), 0.2],
      [ankling(flat(34), onToes(-30, 40), 456), 0.2],
    ]),
  },
  A_SKIP: { steps: skip(false) },
  B_SKIP: { steps: startingAt(1, skip(true)) },
  FAST_FEET: {
    view: 'front',
    steps: [
      [quick(60), 0.13],
      [quick(0), 0.13],
    ],
  },
  POGO_JUMPS: {
    steps: [
      [{ hips: [0, 540], feet: { leg: [1, -2], toes: 30 }, hands: { arm: [10, 70] } }, 0.2, 'fall'],
      [{ hips: [-6, 446], feet: onToes(0, 10), hands: { arm: [-10, 50] } }, 0.2, 'rise'],
    ],
  },
  HURDLE_HOPS: {
    travel: 420,
    steps: [
      [inAir(0, 640, 84), 0.26, 'fall'],
      [soft(170), 0.12],
      [sunk(170), 0.22, 'fall'],
      [{ hips: [200, 500], lean: 12, feet: onToes(170, 40), hands: { arm: [60, 90] } }, 0.2, 'rise'],
    ],
    with: hurdles(420, 20),
  },
  BOX_JUMP: {
    steps: jumpUp([
      [stood(FROM), 0.3],
      [sunk(FROM), 0.1],
      [sunk(FROM), 0.22, 'rise'],
    ]),
    with: onto,
  },
  SEATED_START_BOX_JUMP: {
    steps: jumpUp([
      [{ hips: [FROM - 210, SEAT + 48], lean: 18, feet: flat(FROM), hands: { arm: [-20, 20] } }, 0.4],
      [
        { hips: [FROM - 205, SEAT + 50], lean: 40, head: -20, feet: flat(FROM), hands: { arm: [-50, -40] } },
        0.3,
        'rise',
      ],
    ]),
    with: [...onto, box(FROM - 330, 190, SEAT)],
  },
  SL_BOX_JUMP: {
    steps: [
      [{ ...soft(ON, HIGH), feet: [flat(ON, HIGH), { leg: [30, -60] }] }, 0.25],
      [{ ...soft(ON, HIGH), feet: [flat(ON, HIGH), { leg: [30, -60] }] }, 0.5],
      [stood(ON, HIGH), 0.4],
      backDown,
      [{ ...stood(FROM), feet: [flat(FROM), { leg: [24, -50] }] }, 0.35],
      [{ ...sunk(FROM), feet: [flat(FROM), { leg: [20, -66] }] }, 0.1],
      [{ ...sunk(FROM), feet: [flat(FROM), { leg: [20, -66] }] }, 0.22, 'rise'],
      [{ ...inAir((FROM + ON) / 2 - 30, 690), feet: [{ leg: [64, -20] }, { leg: [30, -60] }] }, 0.22, 'fall'],
    ],
    with: onto,
  },
  BOX_JUMP_DOWN_TUCK_JUMP: {
    steps: [
      [tucked, 0.05],
      [tucked, 0.28, 'fall'],
      [soft(0), 0.2],
      [soft(0), 0.4],
      // Back up onto the box behind.
      [
        {
          hips: [-190, 486],
          lean: 10,
          feet: [flat(-300, HIGH), { at: [-80, 100], toes: 30 }],
          hands: { arm: [10, 40] },
        },
        0.5,
      ],
      [stood(-300, HIGH), 0.5],
      [{ ...stood(-300, HIGH), hips: [-220, 640], feet: [{ at: [-170, 230] }, flat(-300, HIGH)] }, 0.25, 'fall'],
      [soft(0), 0.1],
      [sunk(0), 0.24, 'rise'],
    ],
    with: [box(-420, 230, HIGH)],
  },
  DL_SKIPPING: {
    view: 'front',
    steps: [
      [{ hips: [0, 506], feet: { leg: [3, 2] }, hands: turning }, 0.14, 'fall'],
      [{ hips: [0, 446], feet: flat(34), hands: { ...turning, at: [165, 470] } }, 0.26],
      [{ hips: [0, 446], feet: flat(34), hands: { ...turning, at: [165, 470] } }, 0.14, 'rise'],
    ],
    with: [rope],
  },
  FULL_STAR_JUMPS: {
    view: 'front',
    steps: [
      [star, 0.06],
      [star, 0.28, 'fall'],
      [gathered, 0.2],
      [gathered, 0.28, 'rise'],
    ],
  },
  "FARMER'S_CARRY": { ...carry({ arm: [-2, 4] }), with: [dumbbells()] },
  "FARMER'S_CARRY_1": { ...carry({ arm: [-2, 4] }), with: [kettlebells()] },
  LATERAL_WALK: { ...sidestep, with: [loop('thigh', 0.72)] },
  LATERAL_WALK_1: { ...sidestep, with: [loop('shin', 0.8)] },
  LATERAL_LEG_RAISE: {
    view: 'front',
    steps: between(
      { hips: [-8, 454], lean: -3, feet: [{ leg: [42, 42] }, flat(-40)], hands: onWaist },
      { hips: [-8, 454], feet: [{ leg: [5, 4] }, { at: [-40, 44] }], hands: onWaist },
      0.9,
    ),
  },
  SIDE_LEG_SWINGS: {
    view: 'front',
    steps: [
      [legSwing(52), 0.65],
      [legSwing(-26), 0.65],
    ],
    with: [wall(-300)],
  },
  DIAGONAL_TOE_TAP: {
    view: 'front',
    steps: [
      [reaching([-226, 44]), 0.25],
      [reaching([-226, 44]), 0.5],
      [reaching([-50, 60]), 0.1],
      [reaching([-50, 60]), 0.5],
      [reaching([200, 60, -110]), 0.25],
      [reaching([200, 60, -110]), 0.5],
      [reaching([-50, 60]), 0.1],
      [reaching([-50, 60]), 0.5],
    ],
  },
  HIP_DROP: { view: 'front', steps: between(onEdge(34), onEdge(-6), 1), with: [box(-30, 190, HITCH)] },
  HIP_HITCHES: { view: 'front', steps: between(hitched(40), hitched(0), 0.8) },
  FIGURE_OF_8S: {
    view: 'front',
    steps: Array.from({ length: 8 }, (_, i): Step => [eightAt(i / 8), 0.28, 'even']),
    with: eight,
  },
};
