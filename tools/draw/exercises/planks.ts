import { type Shape } from '../lottie.ts';
import { mix } from '../shapes.ts';
import { BALL, ball, band, bellShapes, bench, dumbbellShapes, type Equipment, loop, lying } from './equipment.ts';
import { between, bothWays, flat, onToes, planted, standing, straight, swapped } from './postures.ts';
import { ahead, type Exercise, smooth, startingAt, type Step } from './rig.ts';
import type { Foot, Hand, Place, Pose } from './skeleton.ts';

const tiptoe = onToes(-480, 76);
const REACH = 269;

/** On the toes, with the shoulders so high. */
const prone = (shoulders: number, hands: Pose['hands'], feet: Pose['feet'] = tiptoe): Pose => ({
  ...straight(tiptoe.at, shoulders),
  head: -10,
  feet,
  hands,
});
const shouldersX = (height: number) => {
  const { hips, lean } = straight(tiptoe.at, height);
  return hips[0] + 204 * Math.sin((lean! * Math.PI) / 180);
};
const ground = planted(shouldersX(REACH) + 20);
const [handX] = ground.at as Place;

const high = prone(REACH, ground);
const low = prone(118, { ...ground, elbow: [-1, 0.4] });

const forearms: Hand = { at: [shouldersX(156) + 136, 15], palm: 90 };
const onForearms = prone(156, forearms);
const sunk: Pose = { ...onForearms, hips: [onForearms.hips[0], onForearms.hips[1] - 14] };

const onEither = (hand: Hand): Step[] => {
  const lifted: Pose = { ...high, hands: [hand, ground] };
  return bothWays([
    [lifted, 0.4],
    [lifted, 0.5],
    [high, 0.15],
    [high, 0.5],
  ]);
};
/** One arm goes around the side to the sky. */
const twisted: Pose = { ...high, hands: [{ arm: [178, 178], elbow: [0, 0.4, 1] }, ground] };
const untwisted: Pose = { ...high, hands: [{ ...ground, elbow: [0, -0.4, 1] }, ground] };
const halfway: Pose = { ...high, hands: [{ at: [handX - 30, 290, 274], elbow: [0, 0, 1] }, ground] };
const armToSky = bothWays([
  [twisted, 0.5],
  [twisted, 0.35, 'fall'],
  [halfway, 0.35, 'rise'],
  [untwisted, 0.15],
  [swapped(untwisted), 0.35, 'fall'],
  [swapped(halfway), 0.35, 'rise'],
]);

/** Hips high, with straight legs and arms from a foot to the hands. */
const pike = (foot: number, hand: number, hands: Pose['hands'] = planted(hand + 20)): Pose => {
  const [legs, body, apart] = [408, 440, hand - foot];
  const back = (apart ** 2 + legs ** 2 - body ** 2) / (2 * apart);
  const height = Math.sqrt(legs ** 2 - back ** 2);
  return {
    hips: [foot + back, 36 + height],
    lean: 180 - (Math.atan2(apart - back, height + 14) * 180) / Math.PI,
    head: -6,
    feet: flat(foot),
    hands,
  };
};

const [dogFoot, dogHand] = [handX - 540, handX - 20];
const dog = pike(dogFoot, dogHand);
const toeTap = (from: Pose): Step[] => {
  const tapped: Pose = { ...dog, hips: [dogFoot + 230, 364], lean: 146, hands: [{ at: [dogFoot + 88, 110] }, ground] };
  return bothWays([
    [tapped, 0.35],
    [tapped, 0.55],
    [from, 0.15],
    [from, 0.55],
  ]);
};

const under = (foot: Foot): Pose => ({ ...high, feet: [foot, tiptoe], hips: [high.hips[0], high.hips[1] + 2] });
const kneeIn: Foot = { at: [handX - 235, 104], toes: 50 };

/** The feet fly forwards or backwards under the hips. */
const inFlight: Pose = {
  hips: [handX - 236, 258],
  lean: 88,
  head: -24,
  feet: { at: [handX - 372, 142], toes: 62, knee: [1, -0.5] },
  hands: ground,
};
const change: Pose = {
  ...high,
  feet: [
    { at: [handX - 420, 150], toes: 66, knee: [1, 0.2] },
    { at: [handX - 420, 128], toes: 66, knee: [1, 0.2] },
  ],
};

const crouched: Pose = {
  hips: [handX - 190, 200],
  lean: 72,
  head: -30,
  feet: onToes(handX - 190, 34),
  hands: ground,
};
const jumped: Pose = {
  hips: [handX - 150, 560],
  feet: { leg: [2, -4], toes: 40 },
  hands: { arm: [172, 176] },
};
const launch: Pose = { hips: [handX - 190, 340], lean: 30, feet: flat(handX - 150), hands: { arm: [-50, -30] } };

/** The toes of the press-up position, on flat feet. */
const FEET = -452;
/** How far the feet come when they walk up to the hands. */
const WALKED = ground.at![0] - FEET - 130;
const upright = ahead(standing, FEET);
const folded: Pose = { hips: [FEET + 14, 446], lean: 160, head: 8, feet: flat(FEET), hands: planted(FEET + 130) };
/** Hands walk out one after the other. */
const walkOut: Step[] = [
  [folded, 0.3],
  [pike(FEET, FEET + 290, [planted(FEET + 270), planted(FEET + 314)]), 0.3],
  [pike(FEET, FEET + 460, [planted(FEET + 482), planted(FEET + 440)]), 0.35],
];

const crawl: Exercise = (() => {
  const stride = 130;
  const pose = (near: number, far: number): Pose => ({
    hips: [0, 252],
    lean: 86,
    head: -24,
    feet: [onToes(-215 + near, 70), onToes(-215 + far, 70)],
    hands: [planted(225 + far), planted(225 + near)],
  });
  const start = pose(65, -65);
  const lifted = (by: Pose): Pose => {
    const [near, far] = by.feet as readonly [Foot, Foot];
    const [left, right] = by.hands as readonly [Hand, Hand];
    return {
      ...by,
      feet: [near, { ...far, at: [far.at![0], far.at![1] + 46] }],
      hands: [{ ...left, at: [left.at![0], 62] }, right],
    };
  };
  const half: Step[] = [
    [start, 0.35, 'fall'],
    [lifted(ahead(pose(0, 0), 65)), 0.35, 'rise'],
  ];
  return {
    travel: 2 * stride,
    steps: [...half, ...half.map(([by, ...rest]): Step => [ahead(swapped(by), stride), ...rest])],
  };
})();

/** On the side, seen from the front: the near elbow below, the head to the right, and the hips at a height. */
const side = (hips: number, top: Hand, feet: Pose['feet']): Pose => {
  const [shoulder, toShoulder, upright] = [[212, 150], 213, 69.7] as const;
  const slope = Math.asin((shoulder[1] - hips) / toShoulder);
  return {
    hips: [shoulder[0] - Math.cos(slope) * toShoulder, hips],
    lean: upright - (slope * 180) / Math.PI,
    head: -6,
    feet,
    hands: [{ at: [shoulder[0] + 128, 15], palm: 90, elbow: [-0.4, -1, 0] }, top],
  };
};
const below: Foot = { at: [-386, 31], toes: 75, knee: [0, 0, 1] };
const above: Foot = { at: [-392, 92], toes: 75, knee: [0, 0, 1] };
const toSky: Hand = { arm: [180, 180] };
const onWaist: Hand = { body: [40, -50], elbow: [-0.2, 1, 0] };
const legUp = side(166, onWaist, [below, { leg: [-110, -110] }]);
const legDown = side(166, onWaist, [below, above]);
const kneeForward = side(166, onWaist, [below, { at: [-40, 40], toes: 80, knee: [1, 0.5, 0] }]);

const BENCH = 190;
const topLeg: Foot = { leg: [-91, -91] };
const copenhagen = (lower: number): Pose => side(186, onWaist, [{ leg: [lower, lower] }, topLeg]);
const onBall = (x = 0, y = 0): Pose => {
  const at = 2 * BALL + 12;
  const pose = straight(tiptoe.at, at + 138);
  const shoulder = pose.hips[0] + 204 * Math.sin((pose.lean! * Math.PI) / 180);
  return { ...pose, head: -14, feet: tiptoe, hands: { at: [shoulder + 118 + x, at + 8 + y], palm: 90 } };
};
const underForearms = ball(({ near }) => [(near.elbow[0] + near.wrist[0]) / 2, BALL]);
const still = onBall();
const breathing: Pose = { ...still, hips: [still.hips[0], still.hips[1] - 12] };

const feetOnBall = (dip = 0): Pose => {
  const ankle: Place = [-470, 2 * BALL + 18];
  return {
    ...straight(ankle, REACH),
    hips: [-470 + 411, (2 * BALL + 18) * 0.34 + REACH * 0.66 - dip],
    head: -8,
    feet: { at: ankle, toes: 150 },
    hands: planted(-470 + 615 + 20),
  };
};

const overBall = (curl: number, lean: number): Pose => ({
  hips: [0, 2 * BALL + 30],
  lean,
  curl,
  head: -14,
  feet: onToes(-390, 62),
  hands: { body: [262, 20], elbow: [0, -1, 0.6] },
});

/** The weight is drawn from one side of the body to the other, and back with the other hand. */
const [beneath, beside] = [
  [handX - 96, 34],
  [handX - 184, 4],
] as const;
const reaching = ([x, height]: Place, handle: number): Pose => ({
  ...high,
  hands: [{ at: [x, height + handle] }, ground],
});
const pullThrough = (handle: number): Step[] => [
  [reaching(beneath, handle), 0.2],
  [reaching(beneath, handle), 0.6],
  [reaching(beside, handle), 0.2],
  [reaching(beside, handle), 0.3],
  [high, 0.1],
  [high, 0.3],
  [swapped(reaching(beside, handle)), 0.2],
  [swapped(reaching(beside, handle)), 0.6],
  [swapped(reaching(beneath, handle)), 0.2],
  [swapped(reaching(beneath, handle)), 0.3],
  [high, 0.1],
  [high, 0.3],
];
const pulled = (weight: readonly Shape[], handle: number, turn = 0): Equipment =>
  lying(weight, (_, share) => {
    const seconds = share * 3.4;
    const gone = seconds < 1.7 ? smooth((seconds - 0.2) / 0.6) : 1 - smooth((seconds - 1.9) / 0.6);
    const [x, height] = mix(beneath, beside, gone);
    return { at: [x, height + handle], turn };
  });

export const planks: Record<string, Exercise> = {
  PLANK: { steps: between(onForearms, sunk, 1.4, 0.1) },
  PRESS_UP: { steps: between(low, high, 0.8, 0.2) },
  PRESS_UP_POSITION_SHOULDER_TAP: { steps: onEither({ body: [196, 58], elbow: [-0.4, -1] }) },
  'PRESS-UP_POSITION_WITH_SINGLE_ARM_EXTENSIONS': { steps: onEither({ arm: [98, 98] }) },
  PLANK_TWIST: { steps: armToSky },
  PRESS_UP_POSITION_DIAGONAL_TOE_TAP: { steps: toeTap(high) },
  DOWNWARD_DOG_TOE_TAPS: { steps: toeTap(dog) },
  PRESS_UP_POSITION_WALK_OUT: {
    steps: startingAt(3, [
      [high, 0.3],
      [high, 0.4],
      ...[...walkOut].reverse(),
      [upright, 0.3],
      [upright, 0.6],
      ...walkOut,
    ]),
  },
  TRAVELLING_PRESS_UP_WALK_OUT: {
    travel: WALKED,
    steps: startingAt(
      3,
      [
        [low, 0.15],
        [low, 0.6],
        [high, 0.4],
        // The feet follow the hands.
        [pike(FEET + 200, dogHand), 0.35],
        [pike(FEET + 360, dogHand), 0.35],
        ...walkOut.map(([pose]): Step => [ahead(pose, WALKED), 0.35]),
        [ahead(high, WALKED), 0.6],
      ],
      WALKED,
    ),
  },
  'SHOULDER-FOCUSED_PRESS_UPS': {
    steps: between(
      { ...dog, hips: [dogFoot + 312, 280], lean: 135, head: -34, hands: { ...ground, elbow: [-1, 0.2] } },
      dog,
      0.9,
    ),
  },
  MOUNTAIN_CLIMBER: {
    steps: bothWays([
      [under(kneeIn), 0.1],
      [under(kneeIn), 0.14, 'fall'],
      [change, 0.14, 'rise'],
    ]),
  },
  SQUAT_THRUSTS: {
    steps: [
      [crouched, 0.2],
      [crouched, 0.18, 'fall'],
      [inFlight, 0.18, 'rise'],
      [high, 0.2],
      [high, 0.18, 'fall'],
      [inFlight, 0.18, 'rise'],
    ],
  },
  BURPEE: {
    steps: [
      [jumped, 0.05],
      [jumped, 0.25, 'fall'],
      [launch, 0.35],
      [crouched, 0.1],
      [crouched, 0.18, 'fall'],
      [inFlight, 0.18, 'rise'],
      [high, 0.15],
      [high, 0.18, 'fall'],
      [inFlight, 0.18, 'rise'],
      [crouched, 0.1],
      [crouched, 0.3],
      [launch, 0.25, 'rise'],
    ],
  },
  BEAR_CRAWL: crawl,
  PLANK_PULL_THROUGH: { steps: pullThrough(108), with: [pulled(bellShapes, 108)] },
  PLANK_PULL_THROUGH_1: { steps: pullThrough(34), with: [pulled(dumbbellShapes, 34)] },
  SIDE_PLANK: {
    view: 'front',
    steps: between(side(166, toSky, [below, above]), side(104, toSky, [below, above]), 1, 0.2, 1, 0.9),
  },
  SIDE_PLANK_LEG_RAISE: { view: 'front', steps: between(legUp, legDown, 0.8) },
  SIDE_PLANK_LEG_RAISE_1: { view: 'front', steps: between(legUp, legDown, 0.8), with: [loop('shin', 0.75)] },
  SIDEPLANK_HIP_FLEXORS: { view: 'front', farFirst: true, steps: between(kneeForward, legDown, 0.7) },
  SIDEPLANK_HIP_FLEXORS_1: {
    view: 'front',
    farFirst: true,
    steps: between(kneeForward, legDown, 0.7),
    with: [
      band(
        ({ near }) => near.ankle,
        ({ far }) => far.ankle,
        { depth: 'body' },
      ),
    ],
  },
  LL_COPENHAGEN_PLANK: {
    view: 'front',
    steps: between(copenhagen(-84), copenhagen(-70), 0.9),
    with: [bench(-640, 300, BENCH)],
  },
  SL_COPENHAGEN_PLANK: {
    view: 'front',
    steps: between(copenhagen(-84), copenhagen(-70), 0.9),
    with: [bench(-640, 470, BENCH)],
  },
  PLANK_ON_SWISSBALL: { steps: between(still, breathing, 1.4, 0.1), with: [underForearms] },
  SWISSBALL_STIR_POT: {
    steps: [
      [onBall(46, 0), 0.3, 'even'],
      [onBall(0, 12), 0.3, 'even'],
      [onBall(-46, 0), 0.3, 'even'],
      [onBall(0, -10), 0.3, 'even'],
    ],
    with: [underForearms],
  },
  SWISSBALL_HIGH_PLANK: {
    steps: between(feetOnBall(), feetOnBall(14), 1.4, 0.1),
    with: [ball(() => [-440, BALL])],
  },
  SWISSBALL_BACK_EXTENSION: {
    steps: between(overBall(-18, 64), overBall(46, 84), 1),
    with: [ball(() => [10, BALL])],
  },
};
