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
  | 'HAMSTRING'
  | 'LUNGE'
  | 'STEP'
  | 'CALF'
  | 'SOLEUS'
  | 'HIP'
  | 'STANCE'
  | 'PRESS'
  | 'OVERHEAD'
  | 'ROW'
  | 'RAISE'
  | 'ARMS'
  | 'PLANK'
  | 'SIDE'
  | 'BELLY'
  | 'BACK';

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
  HAMSTRING: ['legs'],
  LUNGE: ['legs', 'hips'],
  STEP: ['legs', 'hips'],
  CALF: ['calves'],
  SOLEUS: ['calves'],
  HIP: ['hips'],
  STANCE: ['hips'],
  PRESS: ['arms', 'belly'],
  OVERHEAD: ['arms'],
  ROW: ['back'],
  RAISE: ['arms'],
  ARMS: ['arms'],
  PLANK: ['belly', 'arms'],
  SIDE: ['belly'],
  BELLY: ['belly'],
  BACK: ['back'],
};

/** 1: anybody learns it in a minute. 2: for whoever has trained before. 3: hard, or hard to do well. */
type Level = 1 | 2 | 3;

type Kit = EquipmentType | `${EquipmentType}+${EquipmentType}`;

/**
 * - side: one side after the other
 * - time: counted in seconds
 * - jump: both feet leave the floor, or one lands hard
 * - belly: presses on the belly and the pelvic floor. So do all of POWER and of the trunk, and whatever takes a barbell.
 */
type Mark = 'side' | 'time' | 'jump' | 'belly';

export interface Exercise {
  /** Also the key of its animation. */
  id: string;
  title: string;
  pattern: Pattern;
  level: Level;
  /** All that it takes, the main thing first. */
  needs: EquipmentType[];
  seconds: boolean;
  perSide: boolean;
  jumps: boolean;
  pressesOnBelly: boolean;
  description: string;
}

/** One for each way to do it: the first has the id itself, the others "…_1" and "…_2". */
type Entry = [id: string, levels: Partial<Record<Kit, Level>>, description: string, ...marks: Mark[]];

/** Basic ones first. Left out is what a runner risks more with than they gain: snatches, drop jumps, a press from behind the head. */
const LIST: Record<Pattern, Entry[]> = {
  PULSE: [
    ['STANDING_MARCH', { BW: 1 }, 'March on the spot, knees to hip height, arms swinging.', 'time'],
    ['HIGH_KNEE_HUGS', { BW: 1 }, 'Pull one knee to your chest, stand tall, then switch legs.'],
    ['KNEE_DRIVE', { BW: 1 }, 'From a long step back, drive the knee up and stand tall on the other leg.', 'side'],
    ['HEEL_KICK_DRILL', { BW: 2 }, 'Jog on the spot and kick your heels up.', 'time', 'jump'],
    ['HIGH_KNEE_DRILL', { BW: 2 }, 'Run on the spot with your knees up to hip height.', 'time', 'jump'],
    ['A_SKIP', { BW: 2 }, 'Skip forwards and drive each knee up to hip height.', 'jump'],
    ['STANDING_MARCH_1', { DB: 2 }, 'With a dumbbell in each hand, march on the spot, knees to hip height.', 'time'],
    ['B_SKIP', { BW: 3 }, 'Skip as high as you can, and stretch the leg out before it comes down.', 'jump'],
    [
      'BEAR_CRAWL',
      { BW: 3 },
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
      { DB: 2 },
      'With a dumbbell in each hand, rise onto your toes with every step and pause.',
    ],
    ['ANKLING', { BW: 2 }, 'Take small, quick steps and roll from the toes to the heel.', 'jump'],
    ['DL_SKIPPING', { BW: 2 }, 'Skip with a rope, or without one, on the balls of your feet.', 'time', 'jump'],
    ['FAST_FEET', { BW: 2 }, 'Run on the spot with the smallest and quickest steps you can.', 'time', 'jump'],
    [
      'BANDED_TOE_RAISE',
      { BAND: 2 },
      'Sit with the band around your toes, fixed ahead of you, and pull them towards you.',
      'side',
    ],
  ],
  JUMP: [
    ['POGO_JUMPS', { BW: 2 }, 'Bounce on the spot with stiff ankles and nearly straight knees.', 'time'],
    ['FULL_STAR_JUMPS', { BW: 2 }, 'Jump with arms and legs spread, land softly and close them again.', 'time'],
    ['BOX_JUMP', { BOX: 2 }, 'Jump softly onto the box, stand up, and step down.'],
    ['HURDLE_HOPS', { BW: 3 }, 'Hop over a row of low things with both feet, as quickly as you can.'],
    ['SEATED_START_BOX_JUMP', { BOX: 3 }, 'From sitting, jump onto the box without a swing.'],
    ['SQUAT_THRUSTS', { BW: 3 }, 'From a press-up position, jump your feet to your hands and back.', 'time', 'belly'],
    ['BURPEE', { BW: 3 }, 'From standing, drop into a press-up, jump your feet in, and jump up.', 'belly'],
  ],
  POWER: [
    ['KB_SWINGS', { KB: 2 }, 'Drive the hips forward and let the kettlebell float to chest height.'],
    ['THRUSTER', { DB: 2, KB: 2, BARBELL: 3 }, 'Squat, and press the weight overhead as you stand up.'],
    ['LUNGE_AND_PRESS', { DB: 2, KB: 2 }, 'Lunge, and press the weights overhead as you come up.', 'side'],
    ['PUSH_PRESS', { BARBELL: 3 }, 'Dip your knees a little and drive the bar overhead.'],
    [
      'SINGLE_ARM_CLEAN',
      { DB: 3, KB: 3 },
      'Pull one weight up close to your body and catch it at your shoulder.',
      'side',
    ],
    [
      'DOUBLE_ARM_CLEAN',
      { DB: 3, KB: 3, BARBELL: 3 },
      'Pull the weight up close to your body and catch it at your shoulders.',
    ],
    [
      'SINGLE_ARM_CLEAN_AND_PRESS',
      { DB: 3, KB: 3 },
      'Bring one weight to your shoulder, then press it overhead.',
      'side',
    ],
    [
      'DOUBLE_ARM_CLEAN_AND_PRESS',
      { DB: 3, KB: 3, BARBELL: 3 },
      'Bring the weight to your shoulders, then press it overhead.',
    ],
    ['OVERHEAD_SQUAT', { BARBELL: 3 }, 'Hold the bar over your head with wide hands and squat.'],
    ['BARBELL_OVERHEAD_LUNGE', { BARBELL: 3 }, 'Hold the bar over your head and lunge with your ribs down.', 'side'],
  ],
  SQUAT: [
    ['BODYWEIGHT_SQUAT', { BW: 1 }, 'Sit back as if onto a chair, heels on the floor, chest up.'],
    ['GOBLET_SQUAT', { DB: 1, KB: 1 }, 'Hold the weight at your chest and squat between your knees.', 'belly'],
    ['BW_SQUATS_CALF_RAISE', { BW: 1 }, 'Squat, stand up, and rise onto your toes.'],
    ['FRONT_SQUAT', { BARBELL: 2 }, 'Rest the bar on your shoulders, elbows high, and squat.'],
    ['BARBELL_SQUAT', { BARBELL: 2 }, 'With the bar on your upper back, squat as deep as you can with a long spine.'],
    ['KB_FRONT_RACKED_SQUAT', { KB: 2 }, 'Hold both kettlebells at your shoulders and squat.'],
    ['SQUAT_TO_CALF_RAISE', { DB: 2 }, 'Squat with the dumbbells, stand up and rise onto your toes.'],
    [
      'KB_LOPSIDED_SQUAT',
      { KB: 2 },
      'Hold one kettlebell at your shoulder and squat without leaning to its side.',
      'side',
    ],
    ['FIGURE_OF_8S', { KB: 2 }, 'Sit into a half squat and pass the kettlebell around and between your legs.', 'time'],
    ['SINGLE_LEG_SQUAT', { BW: 3 }, 'Sit back on one leg, as low as you can keep the knee steady.', 'side'],
  ],
  HINGE: [
    ['DEADLIFT', { DB: 1, KB: 1, BAND: 1 }, 'Hinge at the hips, keep your back long, and stand up tall.', 'belly'],
    ['KB_DEADLIFT', { KB: 2 }, 'Push the floor away and stand tall with the kettlebell between your feet.'],
    ['STRAIGHT_LEG_DEADLIFT', { DB: 2 }, 'Hinge at the hips with a long back until you feel the back of your legs.'],
    ['KB_STRAIGHT_LEG_DEADLIFT', { KB: 2 }, 'Hinge at the hips and let the kettlebells glide down your legs.'],
    [
      'STAGGERED_RDLS',
      { DB: 2, KB: 2 },
      'One foot half a step behind the other, hinge forward over the front leg.',
      'side',
    ],
    [
      'SINGLE_LEG_STRAIGHT_LEG_DEADLIFT',
      { DB: 3, KB: 3 },
      'Hinge forward on one leg while the other reaches back.',
      'side',
    ],
    [
      'SL_DB_RDL_KNEE_DRIVE',
      { DB: 3, KB: 3 },
      'Hinge forward on one leg, come up, and drive the other knee high.',
      'side',
    ],
    [
      'BARBELL_DEADLIFT',
      { BARBELL: 2 },
      'Keep the bar close to your legs and stand up with the hips and knees together.',
    ],
    ['GOOD_MORNINGS', { BARBELL: 3 }, 'With the bar on your back, hinge forward at the hips.'],
    ['SUMO_DEADLIFT', { BARBELL: 3 }, 'Feet wide, toes out, lift the bar between your knees.'],
  ],
  BRIDGE: [
    ['GLUTE_BRIDGE', { BW: 1 }, 'Lie on your back with bent knees and lift your hips until your body is straight.'],
    ['SINGLE_LEG_GLUTE_BRIDGE', { BW: 2 }, 'Lift your hips with one foot on the floor and keep them level.', 'side'],
    ['GLUTE_BRIDGE_1', { DB: 2 }, 'With a dumbbell on your hips, lift them until your body is straight.'],
    [
      'HIP_THRUST',
      { BENCH: 2, 'BARBELL+BENCH': 2 },
      'With your shoulders on the bench, lift your hips until your body is level.',
    ],
    [
      'STAGGERED_HIP_THURSTS',
      { BENCH: 2, 'DB+BENCH': 2 },
      'With your shoulders on the bench and one foot ahead, lift your hips.',
      'side',
    ],
    [
      'SINGLE_LEG_RAISED_HIP_THRUST',
      { BENCH: 3 },
      'With your shoulders on the bench and one foot in the air, lift your hips.',
      'side',
    ],
  ],
  HAMSTRING: [
    ['GLUTE_BRIDGE_WITH_WALK_OUT', { BW: 2 }, 'Hold the bridge and walk your feet away in small steps, and back.'],
    [
      'BANDED_HAMSTRING_CURL',
      { BAND: 2 },
      'Lie on your front and pull your heel towards you against the band.',
      'side',
      'belly',
    ],
    ['HAMSTRING_WALKOUT', { BW: 2 }, 'From a bridge, walk your heels away until your legs are nearly straight.'],
    ['SINGLE_LEG_HAMSTRING_BRIDGE', { BOX: 2 }, 'With one heel on a box, lift your hips.', 'side'],
    [
      'SL_ISO_HAMSTRING_HOLD',
      { BOX: 3, 'DB+BOX': 3 },
      'With one heel on a box, lift your hips and hold them.',
      'time',
      'side',
    ],
    ['NORDIC_CURL', { BW: 3 }, 'Kneel with your heels under something heavy, and lean forwards as slowly as you can.'],
  ],
  LUNGE: [
    ['STATIC_LUNGE', { BW: 1, DB: 2 }, 'Feet apart in a long step, sink straight down and up.', 'side'],
    [
      'REVERSE_LUNGE',
      { BW: 1, DB: 2 },
      'Step back, lower the knee to just above the floor and push up through the front heel.',
      'side',
    ],
    ['BODYWEIGHT_LUNGE', { BW: 2 }, 'Step forward, lower the back knee and push back up.', 'side'],
    ['LUNGE_CALF_RAISE', { BW: 2 }, 'From the lunge, come up and rise onto the front toes.', 'side'],
    ['WALKING_LUNGE', { BW: 2, DB: 2, BARBELL: 3 }, 'Lunge forward step by step, with your chest up.', 'side'],
    ['FRONT_LEG_RAISED_LUNGE', { BOX: 2 }, 'Set the front foot on a low box and lower the back knee.', 'side'],
    ['LUNGE_HOLD_CALF_RAISE', { BW: 3 }, 'Stay low in the lunge and lift the front heel.', 'side'],
    ['REAR_LEG_RAISED_LUNGE', { 'DB+BOX': 3 }, 'Rest the back foot on the box and lower the knee.', 'side'],
    ['BARBELL_REVERSE_LUNGE', { BARBELL: 3 }, 'With the bar on your back, step back and lower the knee.', 'side'],
  ],
  STEP: [
    ['STEP_UP', { STEP: 1 }, 'Step up with the whole foot on the step and come down under control.', 'side'],
    ['SIDE_LUNGE', { BW: 2 }, 'Step far to the side, sit back, and keep the other leg straight.', 'side'],
    ["FARMER'S_CARRY", { DB: 2, KB: 2 }, 'Walk tall with a heavy weight in each hand.', 'time', 'belly'],
    ['BANDED_SIDE_LUNGE', { BAND: 2 }, 'With the band above your knees, step far to the side and sit into it.', 'side'],
    ['STEP_UP_AND_KNEE_DRIVE', { STEP: 2 }, 'Step up and lift the other knee to hip height.', 'side'],
    ['STEP_DOWN', { BOX: 2 }, 'Stand on a low box and touch the floor with the other heel, slowly.', 'side'],
    [
      'BANDED_KNEE_EXTENSTION_1',
      { BAND: 2 },
      'With the band behind your knee and fixed in front of you, straighten the knee against it.',
      'side',
    ],
    [
      'BANDED_KNEE_EXTENSTION',
      { 'BAND+BENCH': 2 },
      'Sit on the bench and straighten your knee against the band, then let it bend slowly.',
      'side',
    ],
  ],
  CALF: [
    ['BENT_KNEE_CALF_RAISE', { BW: 1 }, 'Hold on to a wall, keep your knees a little bent and rise onto your toes.'],
    [
      'DOUBLE_LEG_CALF_RAISE_ON_STEP',
      { STEP: 1, 'DB+STEP': 2, 'BARBELL+STEP': 3 },
      'Let your heels sink below the step, then rise as high as you can.',
    ],
    ['SINGLE_LEG_CALF_RAISE', { BW: 1, DB: 2 }, 'Rise onto your toes on one leg, pause, and lower slowly.', 'side'],
    ['FLOATING_HEEL_DROP', { STEP: 2 }, 'Stand on a step with your forefeet and lower your heels slowly.'],
    ['FLOATING_HEEL_DROP_1', { STEP: 2 }, 'Stand on a step with one forefoot and lower the heel slowly.', 'side'],
    [
      'FLOATING_HEEL_DROP_2',
      { 'DB+STEP': 3 },
      'With a dumbbell in each hand, stand on a step with one forefoot and lower the heel slowly.',
      'side',
    ],
    [
      'SINGLE_LEG_BARBELL_CALF_RAISE',
      { BARBELL: 3 },
      'With the bar on your back, rise onto the toes of one leg.',
      'side',
    ],
  ],
  SOLEUS: [
    [
      'BENT_KNEE_CALF_RAISE_1',
      { BW: 2 },
      'Hold on to a wall and rise onto the toes of one leg, its knee a little bent.',
      'side',
    ],
    [
      'BENT_KNEE_CALF_RAISE_2',
      { DB: 2 },
      'With a dumbbell in each hand and your knees a little bent, rise onto your toes.',
    ],
    [
      'SEATED_CALF_RAISE',
      { 'DB+BENCH': 2, 'BARBELL+BENCH': 2 },
      'Sit on the bench with the weight on your knees and lift your heels.',
    ],
  ],
  HIP: [
    ['CLAM_SHELLS', { BW: 1, BAND: 1 }, 'Lie on your side with bent knees and open the upper knee.', 'side'],
    ['ABDUCTOR_SIDE_LEG_RAISE', { BW: 1 }, 'Lie on your side and lift the straight upper leg.', 'side'],
    ['FIRE_HYDRANTS', { BW: 1 }, 'On hands and knees, lift one bent knee out to the side.', 'side'],
  ],
  STANCE: [
    ['LATERAL_LEG_RAISE', { BW: 1 }, 'Stand tall and lift one straight leg to the side.', 'side'],
    ['HIP_HITCHES', { BW: 2 }, 'Stand on one leg and lift the other hip without bending your knees.', 'side'],
    [
      'LATERAL_WALK',
      { BAND: 2 },
      'With the band above your knees, take small steps sideways without letting it pull you.',
      'side',
    ],
    [
      'LATERAL_WALK_1',
      { BAND: 2 },
      'With the band around your shins, take small steps sideways without letting it pull you.',
      'side',
    ],
    ['HIP_DROP', { BOX: 2 }, 'Stand on a low box with one leg, let the other hip sink, and lift it again.', 'side'],
    [
      'SL_COPENHAGEN_PLANK',
      { BENCH: 2 },
      'Side plank with the knee of the upper leg on the bench.',
      'time',
      'side',
      'belly',
    ],
    [
      'LL_COPENHAGEN_PLANK',
      { BENCH: 3 },
      'Side plank with the ankle of the upper leg on the bench.',
      'time',
      'side',
      'belly',
    ],
  ],
  PRESS: [
    [
      'PRESS_UP',
      { BW: 1 },
      'Lower your chest between your hands with a straight body. On your knees is fine.',
      'belly',
    ],
    ['FLOOR_BENCH_PRESS', { DB: 1, KB: 1 }, 'On the floor, press the weights up over your chest.'],
    ['PRESS_UP_POSITION_WALK_OUT', { BW: 2 }, 'From standing, walk your hands out to a press-up position and back.'],
    ['TRICEP_DIP', { BENCH: 2 }, 'Hands on the bench behind you, bend your elbows and push back up.'],
    ['DUMBBELL_BENCH_PRESS', { 'DB+BENCH': 2 }, 'On the bench, press the dumbbells up over your chest.'],
    ['INCLINE_DUMBBELL_BENCH_PRESS', { 'DB+BENCH': 2 }, 'On the raised bench, press the dumbbells up.'],
    ['SINGLE_ARM_BENCH_PRESS', { 'DB+BENCH': 2 }, 'On the bench, press one dumbbell at a time.', 'side'],
    ['TRAVELLING_PRESS_UP_WALK_OUT', { BW: 3 }, 'Do a press-up, bring your feet to your hands, and walk out again.'],
    ['BARBELL_BENCH_PRESS', { 'BARBELL+BENCH': 2 }, 'Lower the bar to your chest and press it up.'],
    [
      'INCLINE_BARBELL_BENCH_PRESS',
      { 'BARBELL+BENCH': 3 },
      'On the raised bench, press the bar up from your collarbones.',
    ],
  ],
  OVERHEAD: [
    [
      'STANDING_SINGLE_ARM_SHOULDER_PRESS',
      { DB: 1, KB: 1 },
      'Press one weight overhead and keep your body still.',
      'side',
      'belly',
    ],
    ['STANDING_DOUBLE_ARM_SHOULDER_PRESS', { DB: 2, KB: 2 }, 'Press both weights overhead with your ribs down.'],
    [
      'FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS',
      { DB: 2, KB: 2 },
      'Sit with straight legs and press one weight overhead.',
      'side',
    ],
    [
      'FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS',
      { DB: 2, KB: 2 },
      'Sit with straight legs and press both weights overhead.',
    ],
    ['SHOULDER-FOCUSED_PRESS_UPS', { BW: 3 }, 'With your hips high, lower your head towards the floor.'],
    ['STANDING_BARBELL_PRESS', { BARBELL: 2 }, 'Press the bar from your shoulders to over your head.'],
    ['SEATED_BARBELL_PRESS', { 'BARBELL+BENCH': 2 }, 'Sit tall and press the bar overhead.'],
  ],
  ROW: [
    [
      'SINGLE_ARM_ROW',
      { 'DB+BENCH': 1, 'KB+BENCH': 1 },
      'Lean on the bench with one hand and pull the weight to your hip.',
      'side',
    ],
    ['BENT_OVER_ROW', { DB: 1, KB: 1 }, 'Hinge forward and pull both weights to your ribs.'],
    ['PULL_UP', { PUB: 3 }, 'Pull your chest to the bar and lower all the way.'],
  ],
  RAISE: [
    ['YWT_RAISE', { BW: 1 }, 'Lie on your front and lift your arms as a Y, a W and a T.', 'belly'],
    [
      'BANDED_FACE_PULLS',
      { BAND: 1 },
      'With the band fixed at head height, pull it towards your eyes with high elbows.',
    ],
    ['REVERSE_FLY', { DB: 2 }, 'Hinge forward and open your arms like wings.'],
  ],
  ARMS: [
    ['STANDING_SIDE_RAISE', { DB: 2, KB: 2 }, 'Lift straight arms to the sides, to shoulder height.'],
    ['STANDING_FRONT_RAISE', { DB: 2, KB: 2 }, 'Lift straight arms forward to shoulder height.'],
    ['DUMBBELL_CHEST_FLY', { DB: 2 }, 'On your back, open your arms wide and close them over your chest.'],
  ],
  PLANK: [
    ['PLANK', { BW: 1 }, 'Elbows under your shoulders, body in one line, breathe.', 'time'],
    ['PLANK_ON_SWISSBALL', { SWISSBALL: 2 }, 'Elbows on the ball, body in one line.', 'time'],
    ['PRESS_UP_POSITION_SHOULDER_TAP', { BW: 2 }, 'Tap each shoulder in turn without letting your hips sway.'],
    ['MOUNTAIN_CLIMBER', { BW: 2 }, 'From a press-up position, run your knees towards your chest.', 'time'],
    ['PLANK_TWIST', { BW: 2 }, 'From a press-up position, turn one arm up to the ceiling.'],
    ['SWISSBALL_HIGH_PLANK', { SWISSBALL: 3 }, 'Hands on the floor, shins on the ball, body in one line.', 'time'],
    ['PRESS_UP_POSITION_DIAGONAL_TOE_TAP', { BW: 3 }, 'From a press-up position, touch the opposite foot.'],
    [
      'PRESS-UP_POSITION_WITH_SINGLE_ARM_EXTENSIONS',
      { BW: 3 },
      'In a press-up position, stretch one arm forward at a time.',
    ],
    ['SWISSBALL_STIR_POT', { SWISSBALL: 3 }, 'Elbows on the ball, draw small circles with them.', 'time'],
    ['PLANK_PULL_THROUGH', { KB: 3, DB: 3 }, 'In a press-up position, pull the weight from one side to the other.'],
  ],
  SIDE: [
    ['SIDE_PLANK', { BW: 1 }, 'On one elbow, lift your hips and keep them high.', 'time', 'side'],
    ['SIDE_PLANK_LEG_RAISE', { BW: 2, BAND: 2 }, 'In a side plank, lift the upper leg.', 'side'],
    ['STANDING_SIDE_BEND', { DB: 2, KB: 2 }, 'Let the weight pull you to the side, and come up again.', 'side'],
    ['SIDEPLANK_HIP_FLEXORS', { BW: 3, BAND: 3 }, 'In a side plank, pull the upper knee forward.', 'side'],
  ],
  BELLY: [
    ['DEADBUG', { BW: 1 }, 'On your back, lower the opposite arm and leg while your back stays on the floor.'],
    ['STRAIGHT_LEG_RAISE', { BW: 1 }, 'On your back, lift one straight leg as high as it goes.', 'side'],
    ['BANDED_DEADBUG', { BAND: 2 }, 'Hold the band over your chest while you lower one leg after the other.'],
    ['RUSSIAN_TWIST', { BW: 2, DB: 2, KB: 2 }, 'Lean back and turn from side to side.'],
    ['CRUNCH_AND_PRESS', { DB: 2, KB: 2 }, 'Curl up from the floor and press the weight to the ceiling.'],
    ['HANGING_KNEE_RAISE', { PUB: 2 }, 'Hang from the bar and lift your knees to your chest without swinging.'],
    ['HANGING_LEG_RAISE', { PUB: 3 }, 'Hang from the bar and lift your straight legs.'],
  ],
  BACK: [
    ['SUPERMAN', { BW: 1 }, 'Lie on your front and lift arms and legs a little off the floor.'],
    ['BACK_EXTENSION', { BW: 1 }, 'Lie on your front, hands at your temples, and lift your chest.'],
    ['SWISSBALL_BACK_EXTENSION', { SWISSBALL: 2 }, 'With your belly on the ball, lift your chest.'],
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

const PRESSING: readonly Pattern[] = ['POWER', 'PLANK', 'SIDE', 'BELLY', 'BACK'];

export const EXERCISES: Exercise[] = Object.entries(LIST).flatMap(([key, entries]) =>
  entries.flatMap(([id, levels, description, ...marks]) =>
    Object.entries(levels).map(([kit, level], way): Exercise => {
      const pattern = key as Pattern;
      const needs = kit.split('+') as EquipmentType[];
      return {
        id: way > 0 ? `${id}_${way}` : id,
        title: TITLES[id] ?? titleOf(id),
        pattern,
        level,
        needs,
        seconds: marks.includes('time'),
        perSide: marks.includes('side'),
        jumps: pattern === 'JUMP' || marks.includes('jump'),
        pressesOnBelly: PRESSING.includes(pattern) || needs.includes('BARBELL') || marks.includes('belly'),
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
