/** Lying, sitting and kneeling. */
import { filled, type Shape } from '../lottie.ts';
import {
  band,
  barbell,
  bellShapes,
  bench,
  box,
  disc,
  dumbbells,
  dumbbellShapes,
  type Equipment,
  highBar,
  kettlebell,
  loop,
  lying,
  post,
  slab,
} from './equipment.ts';
import { between, bothWays, flat, hungFrom, onHeel, onHips, onToes, planted, standing } from './postures.ts';
import { type Exercise, startingAt, type Step } from './rig.ts';
import type { Foot, Hand, Pose } from './skeleton.ts';

// On the back, with the head to the left.
const besideHips: Hand = { at: [62, 16], palm: 90, elbow: [0, 0, 1] };
const FOOT = 205;
const backDown = (feet: Pose['feet'] = flat(FOOT), hands: Pose['hands'] = besideHips): Pose => ({
  hips: [0, 54],
  lean: -90,
  head: 4,
  feet,
  hands,
});
/** Hips up, on shoulders and feet. */
const bridge = (feet: Pose['feet'] = flat(FOOT), hands: Pose['hands'] = besideHips, steep = 46): Pose => ({
  hips: hungFrom([-200, 58], -90 - steep, steep * 0.62),
  lean: -90 - steep,
  curl: steep * 0.62,
  head: 10,
  feet,
  hands,
});
const legStraightUp: Foot = { leg: [128, 126] };

const walkOut = (last: Pose): Step[] => [
  [bridge(flat(FOOT)), 0.3],
  [bridge([onHeel(280, 24), flat(FOOT)], besideHips, 42), 0.3],
  [bridge([onHeel(280, 24), onHeel(320, 24)], besideHips, 36), 0.3],
  [bridge([onHeel(365, 26), onHeel(320, 24)], besideHips, 28), 0.35],
  [last, 0.3],
];
const farOut = bridge([onHeel(365, 26), onHeel(365, 26)], besideHips, 24);
const walkedBack = (steps: Step[]): Step[] => [...steps, ...steps.slice(1, -1).reverse()];

/** A leg's heel on a box, and the other in the air. */
const BOX = 150;
const heelOnBox: Foot = { at: [330, BOX + 40], toes: -62 };
const overBox = (steep: number, free: Foot = legStraightUp, hands?: Pose['hands']): Pose =>
  bridge([heelOnBox, free], hands, steep);
const boxUnderHeel = box(270, 200, BOX);

/** The shoulders on a bench. */
const BENCH = 190;
const thrust = (up: boolean, feet: Pose['feet'], hands: Pose['hands']): Pose => {
  const [lean, curl] = up ? [-94, 8] : [-52, 12];
  return { hips: hungFrom([-190, BENCH + 44], lean, curl), lean, curl, head: up ? 22 : 10, feet, hands };
};
const onLap: Hand = { body: [36, 78], elbow: [-0.2, -0.3, 1] };
const onBelly: Hand = { body: [44, 50], elbow: [-0.2, -0.3, 1] };
const thrusts = (feet: Pose['feet'], hands: Pose['hands'] = onBelly) =>
  between(thrust(true, feet, hands), thrust(false, feet, hands), 0.8);
const thrustBench = bench(-420, 250, BENCH);
const lapWeight = lying(dumbbellShapes, ({ body }) => ({ at: body([24, 84]), turn: 0 }));
const staggeredFeet: readonly [Foot, Foot] = [flat(212), onHeel(300, 18)];

const tabletop: Foot = { leg: [178, 88] };
const skywards: Hand = { arm: [180, 180] };
const deadbug = (near: Hand, far: Hand, feet: readonly [Foot, Foot]): Pose => backDown(feet, [near, far]);
const lowLeg: Foot = { leg: [97, 95] };
const opposite = deadbug({ arm: [262, 264] }, skywards, [tabletop, lowLeg]);
const banded = deadbug(skywards, skywards, [tabletop, lowLeg]);

const crunch = (pressing: Hand): Pose => ({
  hips: [0, 54],
  lean: -84,
  curl: 44,
  head: 6,
  feet: flat(FOOT),
  hands: pressing,
});
const onChest: Hand = { body: [170, 84], elbow: [0, -1] };
const crunches = between(crunch({ body: [236, 262], elbow: [0, -1] }), backDown(flat(FOOT), onChest), 0.9);

// On the front, with the head to the right.
const toesBack: Foot = { leg: [-90, -90], toes: 74 };
const faceDown = (curl: number, feet: Pose['feet'], hands: Pose['hands']): Pose => ({
  hips: [0, 50],
  lean: 90,
  curl,
  head: -6,
  feet,
  hands,
});
const atTemples: Hand = { body: [262, 34], elbow: [0.2, -0.4, 1] };

const curled = (shin: number): Pose =>
  faceDown(-8, [{ leg: [-90, shin], toes: 46 }, toesBack], { body: [292, 60], elbow: [0, -1, 0.5] });

// On hands and knees.
const kneeling = (hands: Pose['hands'], feet: Pose['feet'] = { at: [-232, 48], toes: 166 }): Pose => ({
  hips: [-30, 236],
  lean: 84,
  head: -8,
  feet,
  hands,
});
const palms = planted(190);

// On the side, seen from the front, with the head to the right.
const underHead: Hand = { arm: [92, 92] };
const sideways = (top: Foot, bottom: Foot = { leg: [-91, -91] }): Pose => ({
  hips: [0, 96],
  lean: 84,
  head: -2,
  feet: [bottom, top],
  hands: [underHead, { at: [120, 20], palm: 60, elbow: [0, 1, 0.3] }],
});
const clam = (open: boolean): Pose =>
  sideways({ at: [-250, 92], knee: open ? [0, 1, 0.25] : [0, -0.25, 1] }, { at: [-250, 40], knee: [0, -0.1, 1] });

// Sitting.
const twist = (hands: Hand): Pose => ({
  hips: [0, 58],
  lean: -36,
  curl: 16,
  head: 8,
  feet: { leg: [128, 66] },
  hands,
});
/** Beside the near hip, over the thighs, and beside the far one, behind the body. */
const [thisSide, over, thatSide] = [
  twist({ at: [10, 104, 110], elbow: [-1, 0.2, 0.4] }),
  twist({ at: [96, 262], elbow: [0, -1] }),
  twist({ at: [112, 150, -130], elbow: [-0.4, -1] }),
];
const twists: Step[] = [
  [thisSide, 0.2],
  [thisSide, 0.35, 'fall'],
  [over, 0.35, 'rise'],
  [thatSide, 0.2],
  [thatSide, 0.35, 'fall'],
  [over, 0.35, 'rise'],
];
/** The weight goes behind the legs on the far side. */
const turned = (weight: readonly Shape[], below = 0): Equipment[] =>
  ([true, false] as const).map((isNear) =>
    lying(
      weight,
      ({ near }, share) => ({
        at: [near.palm[0], near.palm[1] - below],
        hidden: isNear !== (share < 0.42 || share > 0.9),
      }),
      isNear ? 'near hand' : 'far hand',
    ),
  );

const sitTall: Pose = {
  hips: [0, 56],
  lean: 2,
  feet: { leg: [88, 87] },
  hands: { arm: [88, 90] },
};

const SEAT = 200;
const onSeat = (shin: number): Pose => ({
  hips: [0, SEAT + 48],
  lean: -4,
  feet: [{ leg: [90, shin], toes: -4 }, { leg: [90, 2] }],
  hands: { at: [-46, SEAT + 12], palm: -40, elbow: [-1, 0] },
});
const kneeBent = (bent: boolean): Pose => ({
  hips: bent ? [-24, 436] : [-8, 450],
  lean: 4,
  feet: [bent ? onToes(0, 22) : flat(0), flat(-110)],
  hands: onHips,
});

const tall: Pose = {
  hips: [0, 238],
  feet: { at: [-205, 46], toes: 166 },
  hands: { body: [176, 92], elbow: [0, -1] },
};
const tilted = (degrees: number): Pose => {
  const [sin, cos] = [Math.sin((degrees * Math.PI) / 180), Math.cos((degrees * Math.PI) / 180)];
  return { ...tall, hips: [sin * 208, 30 + cos * 208], lean: degrees, head: -degrees / 4 };
};

const BAR = 980;
const hung = (feet: Pose['feet'], curl = 0): Pose => ({
  hips: [curl / 3, BAR - 474 + curl / 4],
  lean: -curl / 2,
  curl,
  feet,
  hands: { at: [4, BAR] },
});

export const floor: Record<string, Exercise> = {
  GLUTE_BRIDGE: { steps: between(bridge(), backDown(), 0.8) },
  GLUTE_BRIDGE_1: {
    steps: between(bridge(flat(FOOT), onLap), backDown(flat(FOOT), onLap), 0.8),
    with: [lapWeight],
  },
  SINGLE_LEG_GLUTE_BRIDGE: {
    steps: between(bridge([flat(FOOT), legStraightUp]), backDown([flat(FOOT), { leg: [140, 132] }]), 0.8),
  },
  GLUTE_BRIDGE_WITH_WALK_OUT: {
    steps: startingAt(4, [[backDown(), 0.2], [backDown(), 0.6], ...walkedBack(walkOut(farOut)), [bridge(), 0.6]]),
  },
  HAMSTRING_WALKOUT: { steps: startingAt(4, walkedBack(walkOut(farOut))) },
  SINGLE_LEG_HAMSTRING_BRIDGE: { steps: between(overBox(4), overBox(48), 0.9), with: [boxUnderHeel] },
  SL_ISO_HAMSTRING_HOLD: {
    steps: between(overBox(46), overBox(46, { leg: [150, 60] }), 1.2, 0.6),
    with: [boxUnderHeel],
  },
  SL_ISO_HAMSTRING_HOLD_1: {
    steps: between(overBox(46, legStraightUp, onLap), overBox(46, { leg: [150, 60] }, onLap), 1.2, 0.6),
    with: [boxUnderHeel, lapWeight],
  },
  HIP_THRUST: { steps: thrusts(flat(212)), with: [thrustBench] },
  HIP_THRUST_1: { steps: thrusts(flat(212), onLap), with: [thrustBench, barbell()] },
  STAGGERED_HIP_THURSTS: { steps: thrusts(staggeredFeet), with: [thrustBench] },
  STAGGERED_HIP_THURSTS_1: { steps: thrusts(staggeredFeet, onLap), with: [thrustBench, lapWeight] },
  SINGLE_LEG_RAISED_HIP_THRUST: { steps: thrusts([flat(212), { leg: [104, 100] }]), with: [thrustBench] },
  DEADBUG: {
    steps: bothWays([
      [opposite, 0.25],
      [opposite, 0.8],
      [deadbug(skywards, skywards, [tabletop, tabletop]), 0.1],
      [deadbug(skywards, skywards, [tabletop, tabletop]), 0.8],
    ]),
  },
  BANDED_DEADBUG: {
    steps: bothWays([
      [banded, 0.25],
      [banded, 0.8],
      [deadbug(skywards, skywards, [tabletop, tabletop]), 0.1],
      [deadbug(skywards, skywards, [tabletop, tabletop]), 0.8],
    ]),
    with: [
      band(
        ({ near }) => near.palm,
        () => [-560, 190],
        { depth: 'body' },
      ),
      post(-560, 260, 190),
    ],
  },
  CRUNCH_AND_PRESS: { steps: crunches, with: [dumbbells()] },
  CRUNCH_AND_PRESS_1: { steps: crunches, with: [kettlebell()] },
  STRAIGHT_LEG_RAISE: {
    steps: between(backDown([{ leg: [158, 156] }, flat(FOOT)]), backDown([{ leg: [93, 92] }, flat(FOOT)]), 1),
  },
  SUPERMAN: {
    steps: between(
      faceDown(-34, { leg: [-104, -106], toes: 66 }, { arm: [128, 126] }),
      faceDown(-2, toesBack, { arm: [95, 92] }),
      0.8,
      0.6,
    ),
  },
  BACK_EXTENSION: {
    steps: between(faceDown(-44, toesBack, atTemples), faceDown(-4, toesBack, atTemples), 0.9, 0.4),
  },
  BANDED_HAMSTRING_CURL: {
    steps: between(curled(-194), curled(-92), 0.9),
    with: [
      band(
        ({ near }) => near.ankle,
        () => [-600, 60],
        { depth: 'body' },
      ),
      post(-600, 170, 60),
    ],
  },
  THROACIC_ROTATION: {
    steps: between(
      kneeling([{ body: [268, -10], elbow: [0.1, 1] }, palms]),
      kneeling([{ body: [262, 10], elbow: [-0.2, -1] }, palms]),
      1,
      0.4,
    ),
  },
  FIRE_HYDRANTS: {
    steps: between(
      kneeling(palms, [
        { at: [-196, 236, 120], toes: 140, knee: [0.5, 0.35, 1] },
        { at: [-232, 48], toes: 166 },
      ]),
      kneeling(palms),
      0.8,
    ),
  },
  CLAM_SHELLS: { view: 'front', steps: between(clam(true), clam(false), 0.8) },
  CLAM_SHELLS_1: { view: 'front', steps: between(clam(true), clam(false), 0.8), with: [loop('thigh', 0.7, 18)] },
  ABDUCTOR_SIDE_LEG_RAISE: {
    view: 'front',
    steps: between(sideways({ leg: [-126, -126] }), sideways({ leg: [-91, -91] }), 0.9),
  },
  RUSSIAN_TWIST: { steps: twists },
  RUSSIAN_TWIST_1: { steps: twists, with: turned(dumbbellShapes) },
  RUSSIAN_TWIST_2: { steps: twists, with: turned(bellShapes) },
  ROLL_DOWN: {
    steps: [
      [{ hips: [-30, 450], lean: 40, curl: 96, head: 20, feet: flat(0), hands: { arm: [4, 2] } }, 0.4],
      [{ hips: [-30, 450], lean: 40, curl: 96, head: 20, feet: flat(0), hands: { arm: [4, 2] } }, 1.4],
      [standing, 0.4],
      [standing, 0.5],
      [{ hips: [-6, 454], lean: 4, curl: 46, head: 34, feet: flat(0), hands: { arm: [4, 6] } }, 0.9],
    ],
  },
  ROLL_DOWN_1: {
    steps: [
      [{ ...sitTall, lean: -44, curl: 52, head: 6, hands: { arm: [84, 86] } }, 0.9],
      [{ hips: [0, 56], lean: -90, head: 4, feet: { leg: [88, 87] }, hands: { arm: [92, 92] } }, 0.3],
      [{ hips: [0, 56], lean: -90, head: 4, feet: { leg: [88, 87] }, hands: { arm: [92, 92] } }, 0.9],
      [{ ...sitTall, lean: -44, curl: 52, head: 6, hands: { arm: [84, 86] } }, 0.7],
      [sitTall, 0.4],
      [sitTall, 0.8],
    ],
  },
  NORDIC_CURL: {
    steps: between(tilted(52), tilted(0), 1.5, 0.2, 1),
    with: [
      lying([filled(disc(0, -92, 24), '#6A57C9'), filled(slab(-8, -92, 16, 92, 5), '#7C8698')], () => ({
        at: [-196, 0],
      })),
    ],
  },
  BANDED_KNEE_EXTENSTION: {
    steps: between(onSeat(78), onSeat(-14), 0.8),
    with: [
      bench(-250, 330, SEAT),
      band(
        ({ near }) => near.ankle,
        () => [-190, 50],
        { depth: 'body' },
      ),
    ],
  },
  BANDED_KNEE_EXTENSTION_1: {
    steps: between(kneeBent(false), kneeBent(true), 0.7),
    with: [
      band(
        ({ near }) => [near.knee[0] - 22, near.knee[1]],
        () => [380, 250],
        { depth: 'body' },
      ),
      post(380, 360, 250),
    ],
  },
  HANGING_KNEE_RAISE: {
    steps: between(hung({ leg: [112, 14] }, 26), hung({ leg: [4, -4], toes: 26 }), 0.8),
    with: [highBar(BAR)],
  },
  HANGING_LEG_RAISE: {
    steps: between(hung({ leg: [92, 92], toes: 20 }, 16), hung({ leg: [4, -4], toes: 26 }), 0.9),
    with: [highBar(BAR)],
  },
};
