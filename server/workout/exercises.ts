import type { EquipmentType } from '../../src/api/enums.ts';
import { EQUIPMENT_NAMES } from '../../src/text/constants/equipment.ts';

/**
 * The movement that an exercise trains. The first three warm up. JUMP and POWER go wrong when tired, so they are done
 * first, and few times.
 */
export type Pattern =
  | 'PULSE'
  | 'LOOSEN'
  | 'FEET'
  | 'JUMP'
  | 'POWER'
  | 'SQUAT'
  | 'HINGE'
  | 'BRIDGE'
  | 'LUNGE'
  | 'CALF'
  | 'HIP'
  | 'ROW'
  | 'PRESS'
  | 'OVERHEAD'
  | 'ARMS'
  | 'PLANK'
  | 'SIDE'
  | 'BELLY';

/** What gets tired: two movements that share nothing go well together. */
export const WORKS: Record<Pattern, readonly ('legs' | 'hips' | 'calves' | 'back' | 'arms' | 'belly')[]> = {
  PULSE: ['legs'],
  LOOSEN: [],
  FEET: ['calves'],
  JUMP: ['legs', 'calves'],
  POWER: ['legs', 'arms', 'back'],
  SQUAT: ['legs'],
  HINGE: ['legs', 'back'],
  BRIDGE: ['legs', 'hips'],
  LUNGE: ['legs', 'hips'],
  CALF: ['calves'],
  HIP: ['hips'],
  ROW: ['back'],
  PRESS: ['arms', 'belly'],
  OVERHEAD: ['arms'],
  ARMS: ['arms'],
  PLANK: ['arms', 'belly'],
  SIDE: ['belly'],
  BELLY: ['belly', 'back'],
};

type Kit = EquipmentType | `${EquipmentType}+${EquipmentType}`;

/**
 * - side: one side after the other
 * - time: counted in seconds
 * - jump: both feet leave the floor, or one lands hard
 * - belly: presses on the belly and the pelvic floor. So do all of POWER and of the trunk, and whatever takes a barbell.
 * - gentle: for the trunk, and right after a birth all the same
 * - heavy: safe with a weight that makes the last repetitions hard, so no bench press with a bar
 */
type Mark = 'side' | 'time' | 'jump' | 'belly' | 'gentle' | 'heavy';

export interface Exercise {
  /** Also the key of its animation. */
  id: string;
  title: string;
  pattern: Pattern;
  rung: number;
  /** 1: anybody learns it in a minute. 2: for whoever has trained before. 3: hard, or hard to do well. */
  level: 1 | 2 | 3;
  /** All that it takes, the main thing first. */
  needs: EquipmentType[];
  seconds: boolean;
  perSide: boolean;
  jumps: boolean;
  pressesOnBelly: boolean;
  mayBeHeavy: boolean;
  description: string;
}

/** A rung for each way to do it. The first way has the id itself, the others "…_1" and "…_2". */
type Entry = [id: string, rungs: Partial<Record<Kit, number>>, description: string, ...marks: Mark[]];

/**
 * Each movement is a ladder. Rungs 1 to 3 are for everybody, up to 6 for whoever has trained before, the others for the
 * advanced. On each rung a runner does the first exercise that they have the things for. Left out is what a runner risks
 * more with than they gain: snatches, drop jumps, a press from behind the head.
 */
const LIST: Record<Pattern, Entry[]> = {
  PULSE: [
    ['STANDING_MARCH', { BW: 1 }, 'March on the spot, knees to hip height, arms swinging.', 'time'],
    ['HIGH_KNEE_HUGS', { BW: 1 }, 'Pull one knee to your chest, stand tall, then switch legs.'],
    ['KNEE_DRIVE', { BW: 1 }, 'From a long step back, drive the knee up and stand tall on the other leg.', 'side'],
    ['BW_SQUATS_CALF_RAISE', { BW: 1 }, 'Squat, stand up, and rise onto your toes.'],
    ['HEEL_KICK_DRILL', { BW: 4 }, 'Jog on the spot and kick your heels up.', 'time', 'jump'],
    ['HIGH_KNEE_DRILL', { BW: 4 }, 'Run on the spot with your knees up to hip height.', 'time', 'jump'],
    ['A_SKIP', { BW: 4 }, 'Skip forwards and drive each knee up to hip height.', 'jump'],
    ['STANDING_MARCH_1', { DB: 4 }, 'With a dumbbell in each hand, march on the spot, knees to hip height.', 'time'],
    ['FIGURE_OF_8S', { KB: 4 }, 'Sit into a half squat and pass the kettlebell around and between your legs.', 'time'],
    ['B_SKIP', { BW: 7 }, 'Skip as high as you can, and stretch the leg out before it comes down.', 'jump'],
    [
      'BEAR_CRAWL',
      { BW: 7 },
      'On hands and feet, knees just above the floor, crawl a few steps forwards and back.',
      'time',
      'belly',
    ],
  ],
  LOOSEN: [
    ['SIDE_LEG_SWINGS', { BW: 1 }, 'Hold on to something and swing one leg across your body.', 'side'],
    [
      'THROACIC_ROTATION',
      { BW: 1 },
      'On hands and knees, turn one elbow up to the ceiling and follow it with your eyes.',
      'side',
    ],
    ['HAMSTRING_SWEEPS', { BW: 1 }, 'Set one heel forward and sweep your hands past your toes.', 'side'],
    ['ROLL_DOWN', { BW: 1 }, 'Roll down one vertebra at a time, and come up the same way.'],
    ['KNEELING_HIP_FLEXOR', { BW: 1 }, 'Kneel on one knee and push your hips gently forward.', 'time', 'side'],
    [
      'LYING_GLUTE_STRETCH',
      { BW: 1 },
      'On your back, rest one ankle on the other knee and pull it closer.',
      'time',
      'side',
    ],
    ['BUTTERFLY_STRETCH', { BW: 1 }, 'Sit with the soles of your feet together and let your knees sink.', 'time'],
    ['CHILDS_POSE_TO_COBRA', { BW: 1 }, 'Sink back onto your heels, then glide forwards and lift your chest.', 'belly'],
    ['DOWNWARD_DOG', { BW: 1 }, 'Push your hips up and let your heels sink, one after the other.', 'time', 'belly'],
    ['DOWNWARD_DOG_TOE_TAPS', { BW: 1 }, 'Hips high, reach back with one hand to the opposite foot.', 'side', 'belly'],
    [
      'ROLL_DOWN_1',
      { BW: 1 },
      'Sit with straight legs, roll back one vertebra at a time, and come up the same way.',
      'belly',
    ],
  ],
  FEET: [
    ['TOE_WALKS', { BW: 1 }, 'Walk on your toes, as tall as you can.', 'time'],
    ['HEEL_WALKS', { BW: 1 }, 'Walk on your heels with your toes pulled up.', 'time'],
    ['DIAGONAL_TOE_TAP', { BW: 1 }, 'Stand on one leg and tap the floor in front, beside and behind you.', 'side'],
    ['TOE_SCRUNCHES', { BW: 1 }, 'Pull a towel towards you with your toes.', 'side'],
    ['WALKING_CALF_RAISES', { BW: 1 }, 'With every step, rise onto your toes and pause.'],
    [
      'WALKING_CALF_RAISES_1',
      { DB: 4 },
      'With a dumbbell in each hand, rise onto your toes with every step and pause.',
    ],
    ['FLOATING_HEEL_DROP', { STEP: 4 }, 'Stand on a step with your forefeet and lower your heels slowly.'],
    ['ANKLING', { BW: 4 }, 'Take small, quick steps and roll from the toes to the heel.', 'jump'],
    ['DL_SKIPPING', { BW: 4 }, 'Skip with a rope, or without one, on the balls of your feet.', 'time', 'jump'],
    ['FAST_FEET', { BW: 4 }, 'Run on the spot with the smallest and quickest steps you can.', 'time', 'jump'],
    [
      'BANDED_TOE_RAISE',
      { BAND: 4 },
      'Sit with the band around your toes, fixed ahead of you, and pull them towards you.',
      'side',
    ],
  ],
  JUMP: [
    ['POGO_JUMPS', { BW: 4 }, 'Bounce on the spot with stiff ankles and nearly straight knees.', 'time'],
    ['BOX_JUMP', { BOX: 5 }, 'Jump softly onto the box, stand up, and step down.'],
    ['FULL_STAR_JUMPS', { BW: 5 }, 'Jump with arms and legs spread, land softly and close them again.', 'time'],
    ['SEATED_START_BOX_JUMP', { BOX: 7 }, 'From sitting, jump onto the box without a swing.'],
    ['HURDLE_HOPS', { BW: 7 }, 'Hop over a row of low things with both feet, as quickly as you can.'],
    ['SQUAT_THRUSTS', { BW: 8 }, 'From a press-up position, jump your feet to your hands and back.', 'time', 'belly'],
    ['BURPEE', { BW: 9 }, 'From standing, drop into a press-up, jump your feet in, and jump up.', 'belly'],
  ],
  POWER: [
    ['KB_SWINGS', { KB: 4 }, 'Drive the hips forward and let the kettlebell float to chest height.'],
    ['THRUSTER', { DB: 5, KB: 5, BARBELL: 8 }, 'Squat, and press the weight overhead as you stand up.'],
    ['LUNGE_AND_PRESS', { DB: 6, KB: 6 }, 'Lunge, and press the weights overhead as you come up.', 'side'],
    ['PUSH_PRESS', { BARBELL: 7 }, 'Dip your knees a little and drive the bar overhead.'],
    [
      'SINGLE_ARM_CLEAN',
      { DB: 7, KB: 7 },
      'Pull one weight up close to your body and catch it at your shoulder.',
      'side',
    ],
    [
      'DOUBLE_ARM_CLEAN',
      { DB: 8, KB: 8, BARBELL: 9 },
      'Pull the weight up close to your body and catch it at your shoulders.',
    ],
    [
      'SINGLE_ARM_CLEAN_AND_PRESS',
      { DB: 9, KB: 9 },
      'Bring one weight to your shoulder, then press it overhead.',
      'side',
    ],
    [
      'DOUBLE_ARM_CLEAN_AND_PRESS',
      { DB: 10, KB: 10, BARBELL: 10 },
      'Bring the weight to your shoulders, then press it overhead.',
    ],
    ['OVERHEAD_SQUAT', { BARBELL: 11 }, 'Hold the bar over your head with wide hands and squat.'],
    ['BARBELL_OVERHEAD_LUNGE', { BARBELL: 12 }, 'Hold the bar over your head and lunge with your ribs down.', 'side'],
  ],
  SQUAT: [
    ['BODYWEIGHT_SQUAT', { BW: 1 }, 'Sit back as if onto a chair, heels on the floor, chest up.'],
    ['GOBLET_SQUAT', { DB: 2, KB: 2 }, 'Hold the weight at your chest and squat between your knees.', 'belly', 'heavy'],
    ['FRONT_SQUAT', { BARBELL: 4 }, 'Rest the bar on your shoulders, elbows high, and squat.', 'heavy'],
    ['KB_FRONT_RACKED_SQUAT', { KB: 4 }, 'Hold both kettlebells at your shoulders and squat.', 'heavy'],
    [
      'BARBELL_SQUAT',
      { BARBELL: 7 },
      'With the bar on your upper back, squat as deep as you can with a long spine.',
      'heavy',
    ],
    ['SINGLE_LEG_SQUAT', { BW: 6 }, 'Sit back on one leg, as low as you can keep the knee steady.', 'side'],
    [
      'KB_LOPSIDED_SQUAT',
      { KB: 7 },
      'Hold one kettlebell at your shoulder and squat without leaning to its side.',
      'side',
    ],
  ],
  HINGE: [
    [
      'GLUTE_BRIDGE',
      { BW: 1 },
      'Lie on your back with bent knees. Breathe out, draw up your pelvic floor, and lift your hips until your body is straight.',
    ],
    [
      'DEADLIFT',
      { DB: 2, KB: 2, BAND: 2 },
      'Hinge at the hips, keep your back long, and stand up tall.',
      'belly',
      'heavy',
    ],
    ['SINGLE_LEG_GLUTE_BRIDGE', { BW: 3 }, 'Lift your hips with one foot on the floor and keep them level.', 'side'],
    [
      'STRAIGHT_LEG_DEADLIFT',
      { DB: 4 },
      'Hinge at the hips with a long back until you feel the back of your legs.',
      'heavy',
    ],
    ['KB_DEADLIFT', { KB: 4 }, 'Push the floor away and stand tall with the kettlebell between your feet.', 'heavy'],
    [
      'BARBELL_DEADLIFT',
      { BARBELL: 5 },
      'Keep the bar close to your legs and stand up with the hips and knees together.',
      'heavy',
    ],
    ['KB_STRAIGHT_LEG_DEADLIFT', { KB: 5 }, 'Hinge at the hips and let the kettlebells glide down your legs.', 'heavy'],
    [
      'STAGGERED_RDLS',
      { DB: 6, KB: 6 },
      'One foot half a step behind the other, hinge forward over the front leg.',
      'side',
      'heavy',
    ],
    [
      'SINGLE_LEG_STRAIGHT_LEG_DEADLIFT',
      { DB: 7, KB: 7 },
      'Hinge forward on one leg while the other reaches back.',
      'side',
    ],
    ['SUMO_DEADLIFT', { BARBELL: 7 }, 'Feet wide, toes out, lift the bar between your knees.', 'heavy'],
    [
      'SL_DB_RDL_KNEE_DRIVE',
      { DB: 8, KB: 8 },
      'Hinge forward on one leg, come up, and drive the other knee high.',
      'side',
    ],
    ['GOOD_MORNINGS', { BARBELL: 8 }, 'With the bar on your back, hinge forward at the hips.'],
  ],
  BRIDGE: [
    [
      'HIP_THRUST',
      { BENCH: 4, 'BARBELL+BENCH': 5 },
      'With your shoulders on the bench, lift your hips until your body is level.',
      'heavy',
    ],
    ['GLUTE_BRIDGE_1', { DB: 4 }, 'With a dumbbell on your hips, lift them until your body is straight.'],
    [
      'BANDED_HAMSTRING_CURL',
      { BAND: 4 },
      'Lie on your front and pull your heel towards you against the band.',
      'side',
      'belly',
    ],
    ['SINGLE_LEG_HAMSTRING_BRIDGE', { BOX: 4 }, 'With one heel on a box, lift your hips.', 'side'],
    ['GLUTE_BRIDGE_WITH_WALK_OUT', { BW: 4 }, 'Hold the bridge and walk your feet away in small steps, and back.'],
    [
      'STAGGERED_HIP_THURSTS',
      { BENCH: 5, 'DB+BENCH': 6 },
      'With your shoulders on the bench and one foot ahead, lift your hips.',
      'side',
    ],
    ['HAMSTRING_WALKOUT', { BW: 5 }, 'From a bridge, walk your heels away until your legs are nearly straight.'],
    [
      'SL_ISO_HAMSTRING_HOLD',
      { BOX: 7, 'DB+BOX': 8 },
      'With one heel on a box, lift your hips and hold them.',
      'time',
      'side',
    ],
    [
      'SINGLE_LEG_RAISED_HIP_THRUST',
      { BENCH: 7 },
      'With your shoulders on the bench and one foot in the air, lift your hips.',
      'side',
    ],
    ['NORDIC_CURL', { BW: 8 }, 'Kneel with your heels under something heavy, and lean forwards as slowly as you can.'],
  ],
  LUNGE: [
    ['STATIC_LUNGE', { BW: 1, DB: 4 }, 'Feet apart in a long step, sink straight down and up.', 'side'],
    ['STEP_UP', { STEP: 2 }, 'Step up with the whole foot on the step and come down under control.', 'side'],
    [
      'REVERSE_LUNGE',
      { BW: 3, DB: 5 },
      'Step back, lower the knee to just above the floor and push up through the front heel.',
      'side',
      'heavy',
    ],
    ['BANDED_SIDE_LUNGE', { BAND: 4 }, 'With the band above your knees, step far to the side and sit into it.', 'side'],
    ['STEP_UP_AND_KNEE_DRIVE', { STEP: 4 }, 'Step up and lift the other knee to hip height.', 'side'],
    ['BODYWEIGHT_LUNGE', { BW: 4 }, 'Step forward, lower the back knee and push back up.', 'side'],
    [
      'BANDED_KNEE_EXTENSTION_1',
      { BAND: 5 },
      'With the band behind your knee and fixed in front of you, straighten the knee against it.',
      'side',
    ],
    ['STEP_DOWN', { BOX: 5 }, 'Stand on a low box and touch the floor with the other heel, slowly.', 'side'],
    ['SIDE_LUNGE', { BW: 5 }, 'Step far to the side, sit back, and keep the other leg straight.', 'side'],
    [
      'BANDED_KNEE_EXTENSTION',
      { 'BAND+BENCH': 6 },
      'Sit on the bench and straighten your knee against the band, then let it bend slowly.',
      'side',
    ],
    ['FRONT_LEG_RAISED_LUNGE', { BOX: 6 }, 'Set the front foot on a low box and lower the back knee.', 'side'],
    ['WALKING_LUNGE', { BW: 6, DB: 6, BARBELL: 7 }, 'Lunge forward step by step, with your chest up.', 'side'],
    ['LUNGE_CALF_RAISE', { BW: 7 }, 'From the lunge, come up and rise onto the front toes.', 'side'],
    ['REAR_LEG_RAISED_LUNGE', { 'DB+BOX': 8 }, 'Rest the back foot on the box and lower the knee.', 'side'],
    ['BARBELL_REVERSE_LUNGE', { BARBELL: 8 }, 'With the bar on your back, step back and lower the knee.', 'side'],
    ['LUNGE_HOLD_CALF_RAISE', { BW: 8 }, 'Stay low in the lunge and lift the front heel.', 'side'],
  ],
  CALF: [
    [
      'DOUBLE_LEG_CALF_RAISE_ON_STEP',
      { STEP: 1, 'DB+STEP': 6, 'BARBELL+STEP': 8 },
      'Let your heels sink below the step, then rise as high as you can.',
    ],
    ['BENT_KNEE_CALF_RAISE', { BW: 1 }, 'Hold on to a wall, keep your knees a little bent and rise onto your toes.'],
    ['SINGLE_LEG_CALF_RAISE', { BW: 3, DB: 5 }, 'Rise onto your toes on one leg, pause, and lower slowly.', 'side'],
    [
      'BENT_KNEE_CALF_RAISE_1',
      { BW: 4 },
      'Hold on to a wall and rise onto the toes of one leg, its knee a little bent.',
      'side',
    ],
    ['FLOATING_HEEL_DROP_1', { STEP: 5 }, 'Stand on a step with one forefoot and lower the heel slowly.', 'side'],
    [
      'SEATED_CALF_RAISE',
      { 'DB+BENCH': 6, 'BARBELL+BENCH': 6 },
      'Sit on the bench with the weight on your knees and lift your heels.',
    ],
    [
      'BENT_KNEE_CALF_RAISE_2',
      { DB: 6 },
      'With a dumbbell in each hand and your knees a little bent, rise onto your toes.',
    ],
    [
      'FLOATING_HEEL_DROP_2',
      { 'DB+STEP': 7 },
      'With a dumbbell in each hand, stand on a step with one forefoot and lower the heel slowly.',
      'side',
    ],
    ['SQUAT_TO_CALF_RAISE', { DB: 7 }, 'Squat with the dumbbells, stand up and rise onto your toes.'],
    [
      'SINGLE_LEG_BARBELL_CALF_RAISE',
      { BARBELL: 9 },
      'With the bar on your back, rise onto the toes of one leg.',
      'side',
    ],
  ],
  HIP: [
    ['CLAM_SHELLS', { BW: 1, BAND: 2 }, 'Lie on your side with bent knees and open the upper knee.', 'side'],
    ['ABDUCTOR_SIDE_LEG_RAISE', { BW: 2 }, 'Lie on your side and lift the straight upper leg.', 'side'],
    ['FIRE_HYDRANTS', { BW: 3 }, 'On hands and knees, lift one bent knee out to the side.', 'side'],
    [
      'LATERAL_WALK',
      { BAND: 4 },
      'With the band above your knees, take small steps sideways without letting it pull you.',
      'side',
    ],
    ['LATERAL_LEG_RAISE', { BW: 4 }, 'Stand tall and lift one straight leg to the side.', 'side'],
    [
      'LATERAL_WALK_1',
      { BAND: 5 },
      'With the band around your shins, take small steps sideways without letting it pull you.',
      'side',
    ],
    ['HIP_DROP', { BOX: 5 }, 'Stand on a low box with one leg, let the other hip sink, and lift it again.', 'side'],
    ['HIP_HITCHES', { BW: 5 }, 'Stand on one leg and lift the other hip without bending your knees.', 'side'],
    [
      'SL_COPENHAGEN_PLANK',
      { BENCH: 6 },
      'Side plank with the knee of the upper leg on the bench.',
      'time',
      'side',
      'belly',
    ],
    [
      'LL_COPENHAGEN_PLANK',
      { BENCH: 7 },
      'Side plank with the ankle of the upper leg on the bench.',
      'time',
      'side',
      'belly',
    ],
  ],
  ROW: [
    [
      'SINGLE_ARM_ROW',
      { 'DB+BENCH': 1, 'KB+BENCH': 1 },
      'Lean on the bench with one hand and pull the weight to your hip.',
      'side',
      'heavy',
    ],
    ['BENT_OVER_ROW', { DB: 1, KB: 1 }, 'Hinge forward and pull both weights to your ribs.', 'heavy'],
    [
      'BANDED_FACE_PULLS',
      { BAND: 1 },
      'With the band fixed at head height, pull it towards your eyes with high elbows.',
    ],
    ['YWT_RAISE', { BW: 1 }, 'Lie on your front and lift your arms as a Y, a W and a T.', 'belly'],
    ['PULL_UP', { PUB: 7 }, 'Pull your chest to the bar and lower all the way.'],
  ],
  PRESS: [
    [
      'PRESS_UP',
      { BW: 1 },
      'Lower your chest between your hands with a straight body. On your knees is fine.',
      'belly',
    ],
    ['FLOOR_BENCH_PRESS', { DB: 2, KB: 2 }, 'On the floor, press the weights up over your chest.'],
    ['DUMBBELL_BENCH_PRESS', { 'DB+BENCH': 4 }, 'On the bench, press the dumbbells up over your chest.', 'heavy'],
    ['PRESS_UP_POSITION_WALK_OUT', { BW: 4 }, 'From standing, walk your hands out to a press-up position and back.'],
    ['BARBELL_BENCH_PRESS', { 'BARBELL+BENCH': 5 }, 'Lower the bar to your chest and press it up.'],
    ['INCLINE_DUMBBELL_BENCH_PRESS', { 'DB+BENCH': 5 }, 'On the raised bench, press the dumbbells up.'],
    ['TRICEP_DIP', { BENCH: 5 }, 'Hands on the bench behind you, bend your elbows and push back up.'],
    ['SINGLE_ARM_BENCH_PRESS', { 'DB+BENCH': 6 }, 'On the bench, press one dumbbell at a time.', 'side'],
    [
      'INCLINE_BARBELL_BENCH_PRESS',
      { 'BARBELL+BENCH': 7 },
      'On the raised bench, press the bar up from your collarbones.',
    ],
    ['TRAVELLING_PRESS_UP_WALK_OUT', { BW: 7 }, 'Do a press-up, bring your feet to your hands, and walk out again.'],
  ],
  OVERHEAD: [
    [
      'STANDING_SINGLE_ARM_SHOULDER_PRESS',
      { DB: 2, KB: 2 },
      'Press one weight overhead and keep your body still.',
      'side',
      'belly',
    ],
    ['STANDING_DOUBLE_ARM_SHOULDER_PRESS', { DB: 4, KB: 4 }, 'Press both weights overhead with your ribs down.'],
    ['STANDING_BARBELL_PRESS', { BARBELL: 5 }, 'Press the bar from your shoulders to over your head.'],
    [
      'FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS',
      { DB: 5, KB: 5 },
      'Sit with straight legs and press one weight overhead.',
      'side',
    ],
    ['SEATED_BARBELL_PRESS', { 'BARBELL+BENCH': 6 }, 'Sit tall and press the bar overhead.'],
    [
      'FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS',
      { DB: 6, KB: 6 },
      'Sit with straight legs and press both weights overhead.',
    ],
    ['SHOULDER-FOCUSED_PRESS_UPS', { BW: 7 }, 'With your hips high, lower your head towards the floor.'],
  ],
  ARMS: [
    ['REVERSE_FLY', { DB: 4 }, 'Hinge forward and open your arms like wings.'],
    ['STANDING_SIDE_RAISE', { DB: 5, KB: 5 }, 'Lift straight arms to the sides, to shoulder height.'],
    ['STANDING_FRONT_RAISE', { DB: 6, KB: 6 }, 'Lift straight arms forward to shoulder height.'],
    ['DUMBBELL_CHEST_FLY', { DB: 7 }, 'On your back, open your arms wide and close them over your chest.'],
  ],
  PLANK: [
    ['PLANK', { BW: 1 }, 'Elbows under your shoulders, body in one line, breathe.', 'time'],
    ['PRESS_UP_POSITION_SHOULDER_TAP', { BW: 3 }, 'Tap each shoulder in turn without letting your hips sway.'],
    ['PLANK_ON_SWISSBALL', { SWISSBALL: 4 }, 'Elbows on the ball, body in one line.', 'time'],
    ['PLANK_TWIST', { BW: 5 }, 'From a press-up position, turn one arm up to the ceiling.'],
    ['MOUNTAIN_CLIMBER', { BW: 6 }, 'From a press-up position, run your knees towards your chest.', 'time'],
    ['SWISSBALL_HIGH_PLANK', { SWISSBALL: 7 }, 'Hands on the floor, shins on the ball, body in one line.', 'time'],
    ['PRESS_UP_POSITION_DIAGONAL_TOE_TAP', { BW: 7 }, 'From a press-up position, touch the opposite foot.'],
    ['SWISSBALL_STIR_POT', { SWISSBALL: 8 }, 'Elbows on the ball, draw small circles with them.', 'time'],
    [
      'PRESS-UP_POSITION_WITH_SINGLE_ARM_EXTENSIONS',
      { BW: 8 },
      'In a press-up position, stretch one arm forward at a time.',
    ],
    ['PLANK_PULL_THROUGH', { KB: 9, DB: 9 }, 'In a press-up position, pull the weight from one side to the other.'],
  ],
  SIDE: [
    ['SIDE_PLANK', { BW: 1 }, 'On one elbow, lift your hips and keep them high. Bent knees are fine.', 'time', 'side'],
    ['SIDE_PLANK_LEG_RAISE', { BW: 4, BAND: 5 }, 'In a side plank, lift the upper leg.', 'side'],
    ['STANDING_SIDE_BEND', { DB: 5, KB: 5 }, 'Let the weight pull you to the side, and come up again.', 'side'],
    ["FARMER'S_CARRY", { DB: 6, KB: 6 }, 'Walk tall with a heavy weight in each hand.', 'time', 'belly'],
    ['SIDEPLANK_HIP_FLEXORS', { BW: 7, BAND: 8 }, 'In a side plank, pull the upper knee forward.', 'side'],
  ],
  BELLY: [
    ['SUPERMAN', { BW: 1 }, 'Lie on your front and lift arms and legs a little off the floor.'],
    ['BACK_EXTENSION', { BW: 2 }, 'Lie on your front, hands at your temples, and lift your chest.'],
    [
      'DEADBUG',
      { BW: 3 },
      'On your back, breathe out and lower the opposite arm and leg, as far as your back stays on the floor and your belly flat.',
      'gentle',
    ],
    ['BANDED_DEADBUG', { BAND: 4 }, 'Hold the band over your chest while you lower one leg after the other.'],
    ['SWISSBALL_BACK_EXTENSION', { SWISSBALL: 4 }, 'With your belly on the ball, lift your chest.'],
    ['STRAIGHT_LEG_RAISE', { BW: 4 }, 'On your back, lift one straight leg as high as it goes.', 'side'],
    ['HANGING_KNEE_RAISE', { PUB: 5 }, 'Hang from the bar and lift your knees to your chest without swinging.'],
    ['CRUNCH_AND_PRESS', { DB: 5, KB: 5 }, 'Curl up from the floor and press the weight to the ceiling.'],
    ['RUSSIAN_TWIST', { BW: 5, DB: 6, KB: 6 }, 'Lean back and turn from side to side.'],
    ['HANGING_LEG_RAISE', { PUB: 7 }, 'Hang from the bar and lift your straight legs.'],
  ],
};

export const equipmentNames = (needs: readonly EquipmentType[]) =>
  needs.map((type) => EQUIPMENT_NAMES[type]).join(', ');

/** How an id's word is written where that isn't the word itself in small letters. */
const WORDS: Record<string, string> = {
  KB: 'kettlebell',
  BW: 'bodyweight',
  SL: 'single leg',
  LL: 'long lever',
  DL: 'double leg',
  DB: '',
  RDL: 'Romanian deadlift',
  RDLS: 'Romanian deadlifts',
  YWT: 'YWT',
  COPENHAGEN: 'Copenhagen',
  SWISSBALL: 'Swiss ball',
  SIDEPLANK: 'side plank',
  CHILDS: "child's",
  THROACIC: 'thoracic',
  EXTENSTION: 'extension',
  THURSTS: 'thrusts',
};

/** Where the id says too little. */
const TITLES: Record<string, string> = {
  SL_COPENHAGEN_PLANK: 'Short lever Copenhagen plank',
  FLOOR_BENCH_PRESS: 'Floor press',
  BW_SQUATS_CALF_RAISE: 'Squat and calf raise',
  ROLL_DOWN_1: 'Seated roll down',
  LATERAL_WALK_1: 'Low band lateral walk',
  STANDING_MARCH_1: 'Loaded standing march',
  WALKING_CALF_RAISES_1: 'Loaded walking calf raises',
  GLUTE_BRIDGE_1: 'Loaded glute bridge',
  BENT_KNEE_CALF_RAISE_1: 'Single leg bent knee calf raise',
  BANDED_KNEE_EXTENSTION_1: 'Standing banded knee extension',
  FLOATING_HEEL_DROP_1: 'Single leg floating heel drop',
  FLOATING_HEEL_DROP_2: 'Single leg floating heel drop',
};

/** "KB_SWINGS" reads "Kettlebell swings". */
function titleOf(id: string): string {
  const words = id.split(/_\d$|_/).map((word) => WORDS[word] ?? word.toLowerCase());
  const text = words.filter(Boolean).join(' ');
  return text[0]!.toUpperCase() + text.slice(1);
}

const PRESSING: readonly Pattern[] = ['POWER', 'PLANK', 'SIDE', 'BELLY'];
const WEIGHTS: readonly EquipmentType[] = ['DB', 'KB', 'BARBELL'];

export const EXERCISES: Exercise[] = Object.entries(LIST).flatMap(([key, entries]) =>
  entries.flatMap(([id, rungs, description, ...marks]) =>
    Object.entries(rungs).map(([kit, rung], way): Exercise => {
      const pattern = key as Pattern;
      const needs = kit.split('+') as EquipmentType[];
      return {
        id: way > 0 ? `${id}_${way}` : id,
        title: TITLES[id] ?? titleOf(id),
        pattern,
        rung,
        level: rung <= 3 ? 1 : rung <= 6 ? 2 : 3,
        needs,
        seconds: marks.includes('time'),
        perSide: marks.includes('side'),
        jumps: pattern === 'JUMP' || marks.includes('jump'),
        pressesOnBelly:
          (PRESSING.includes(pattern) && !marks.includes('gentle')) ||
          needs.includes('BARBELL') ||
          marks.includes('belly'),
        mayBeHeavy: marks.includes('heavy') && needs.some((type) => WEIGHTS.includes(type)),
        description,
      };
    }),
  ),
);

/** Right after a birth or an injury. */
export const isGentle = ({ level, jumps, pressesOnBelly }: Exercise) => level === 1 && !jumps && !pressesOnBelly;

export const exerciseById = (id: string) => EXERCISES.find((exercise) => exercise.id === id)!;

/** Some lifts are shown on film, too. */
export const EXERCISE_VIDEOS: Record<string, string> = {
  GOBLET_SQUAT: 'kv-lift-301',
  DEADLIFT: 'kv-lift-302',
  BENT_OVER_ROW: 'kv-lift-303',
  FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS: 'kv-lift-304',
};
