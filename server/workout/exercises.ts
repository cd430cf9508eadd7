import type { EquipmentType } from '../../src/api/enums.ts';
import { EQUIPMENT_NAMES } from '../../src/text/constants/equipment.ts';

/** Part of the body that an exercise trains. */
export type Area = 'LEGS' | 'UPPER' | 'CORE' | 'WARM_UP';

export interface Exercise {
  /** Also the key of its animation. */
  id: string;
  title: string;
  area: Area;
  equipment: EquipmentType;
  seconds: boolean;
  perSide: boolean;
  description: string;
}

/** "DB KB": the exercise itself takes dumbbells, and its variant "…_1" kettlebells. */
type Entry = [id: string, equipment: string, description: string, options?: 'side' | 'time' | 'time side'];

const LIST: Record<Area, Entry[]> = {
  WARM_UP: [
    ['HIGH_KNEE_HUGS', 'BW', 'Pull one knee to your chest, stand tall, then switch legs.'],
    ['GLUTE_BRIDGE', 'BW DB', 'Lie on your back with bent knees and lift your hips until your body is straight.'],
    [
      'THROACIC_ROTATION',
      'BW',
      'On hands and knees, turn one elbow up to the ceiling and follow it with your eyes.',
      'side',
    ],
    ['HAMSTRING_SWEEPS', 'BW', 'Set one heel forward and sweep your hands past your toes.', 'side'],
    ['STANDING_MARCH', 'BW DB', 'March on the spot, knees to hip height, arms swinging.', 'time'],
    ['SIDE_LEG_SWINGS', 'BW', 'Hold on to something and swing one leg across your body.', 'side'],
    ['CHILDS_POSE_TO_COBRA', 'BW', 'Sink back onto your heels, then glide forwards and lift your chest.'],
    ['HEEL_KICK_DRILL', 'BW', 'Jog on the spot and kick your heels up.', 'time'],
    ['A_SKIP', 'BW', 'Skip forwards and drive each knee up to hip height.'],
    ['ANKLING', 'BW', 'Take small, quick steps and roll from the toes to the heel.'],
    ['B_SKIP', 'BW', 'Skip as high as you can, and stretch the leg out before it comes down.'],
    ['BEAR_CRAWL', 'BW', 'On hands and feet, knees just above the floor, crawl a few steps forwards and back.', 'time'],
    ['BUTTERFLY_STRETCH', 'BW', 'Sit with the soles of your feet together and let your knees sink.', 'time'],
    ['DIAGONAL_TOE_TAP', 'BW', 'Stand on one leg and tap the floor in front, beside and behind you.', 'side'],
    ['DL_SKIPPING', 'BW', 'Skip with a rope, or without one, on the balls of your feet.', 'time'],
    ['DOWNWARD_DOG', 'BW', 'Push your hips up and let your heels sink, one after the other.', 'time'],
    ['DOWNWARD_DOG_TOE_TAPS', 'BW', 'Hips high, reach back with one hand to the opposite foot.', 'side'],
    ['FAST_FEET', 'BW', 'Run on the spot with the smallest and quickest steps you can.', 'time'],
    ['FULL_STAR_JUMPS', 'BW', 'Jump with arms and legs spread, land softly and close them again.', 'time'],
    ['HEEL_WALKS', 'BW', 'Walk on your heels with your toes pulled up.', 'time'],
    ['HIGH_KNEE_DRILL', 'BW', 'Run on the spot with your knees up to hip height.', 'time'],
    ['HURDLE_HOPS', 'BW', 'Hop over a row of low things with both feet, as quickly as you can.'],
    ['KNEE_DRIVE', 'BW', 'From a long step back, drive the knee up and stand tall on the other leg.', 'side'],
    ['KNEELING_HIP_FLEXOR', 'BW', 'Kneel on one knee and push your hips gently forward.', 'time side'],
    ['LYING_GLUTE_STRETCH', 'BW', 'On your back, rest one ankle on the other knee and pull it closer.', 'time side'],
    ['POGO_JUMPS', 'BW', 'Bounce on the spot with stiff ankles and nearly straight knees.', 'time'],
    ['ROLL_DOWN', 'BW BW', 'Roll down one vertebra at a time, and come up the same way.'],
    ['TOE_SCRUNCHES', 'BW', 'Pull a towel towards you with your toes.', 'side'],
    ['TOE_WALKS', 'BW', 'Walk on your toes, as tall as you can.', 'time'],
    ['WALKING_CALF_RAISES', 'BW DB', 'With every step, rise onto your toes and pause.'],
  ],
  LEGS: [
    ['BODYWEIGHT_SQUAT', 'BW', 'Sit back as if onto a chair, heels on the floor, chest up.'],
    ['BARBELL_SQUAT', 'BARBELL', 'With the bar on your upper back, squat as deep as you can with a long spine.'],
    ['LATERAL_WALK', 'BAND BAND', 'Take small steps sideways without letting the band pull you.', 'side'],
    ['BARBELL_DEADLIFT', 'BARBELL', 'Keep the bar close to your legs and stand up with the hips and knees together.'],
    [
      'REVERSE_LUNGE',
      'BW DB',
      'Step back, lower the knee to just above the floor and push up through the front heel.',
      'side',
    ],
    ['GOBLET_SQUAT', 'DB KB', 'Hold the weight at your chest and squat between your knees.'],
    ['SINGLE_LEG_GLUTE_BRIDGE', 'BW', 'Lift your hips with one foot on the floor and keep them level.', 'side'],
    ['KB_SWINGS', 'KB', 'Drive the hips forward and let the kettlebell float to chest height.'],
    ['SINGLE_LEG_CALF_RAISE', 'BW DB', 'Rise onto your toes on one leg, pause, and lower slowly.', 'side'],
    ['DEADLIFT', 'DB KB BAND', 'Hinge at the hips, keep your back long, and stand up tall.'],
    ['CLAM_SHELLS', 'BW BAND', 'Lie on your side with bent knees and open the upper knee.', 'side'],
    ['BOX_JUMP', 'BOX', 'Jump softly onto the box, stand up, and step down.'],
    ['STEP_UP', 'STEP', 'Step up with the whole foot on the step and come down under control.', 'side'],
    ['STRAIGHT_LEG_DEADLIFT', 'DB', 'Hinge at the hips with a long back until you feel the back of your legs.'],
    ['WALKING_LUNGE', 'BW DB BARBELL', 'Lunge forward step by step, with your chest up.', 'side'],
    ['ABDUCTOR_SIDE_LEG_RAISE', 'BW', 'Lie on your side and lift the straight upper leg.', 'side'],
    ['BANDED_HAMSTRING_CURL', 'BAND', 'Lie on your front and pull your heels towards you against the band.', 'side'],
    ['BANDED_KNEE_EXTENSTION', 'BAND BAND', 'Straighten your knee against the band, then let it bend slowly.', 'side'],
    ['BANDED_SIDE_LUNGE', 'BAND', 'With the band above your knees, step far to the side and sit into it.', 'side'],
    ['BANDED_TOE_RAISE', 'BAND', 'Sit with the band around your toes and pull them towards you.', 'side'],
    ['BARBELL_OVERHEAD_LUNGE', 'BARBELL', 'Hold the bar over your head and lunge with your ribs down.', 'side'],
    ['BARBELL_REVERSE_LUNGE', 'BARBELL', 'With the bar on your back, step back and lower the knee.', 'side'],
    ['BENT_KNEE_CALF_RAISE', 'BW BW DB', 'Keep your knees a little bent and rise onto your toes.'],
    ['BODYWEIGHT_LUNGE', 'BW', 'Step forward, lower the back knee and push back up.', 'side'],
    [
      'BOX_JUMP_DOWN_TUCK_JUMP',
      'BOX',
      'Drop from the box, land softly, and jump at once with your knees to your chest.',
    ],
    ['BURPEE', 'BW', 'From standing, drop into a press-up, jump your feet in, and jump up.'],
    ['BW_SQUATS_CALF_RAISE', 'BW', 'Squat, stand up, and rise onto your toes.'],
    [
      'DOUBLE_LEG_CALF_RAISE_ON_STEP',
      'STEP DB BARBELL',
      'Let your heels sink below the step, then rise as high as you can.',
    ],
    ['FIGURE_OF_8S', 'KB', 'Sit into a half squat and pass the kettlebell around and between your legs.', 'time'],
    ['FIRE_HYDRANTS', 'BW', 'On hands and knees, lift one bent knee out to the side.', 'side'],
    ['FLOATING_HEEL_DROP', 'STEP STEP DB', 'Stand on a step with your forefoot and lower the heel slowly.', 'side'],
    ['FRONT_LEG_RAISED_LUNGE', 'BOX', 'Set the front foot on a low box and lower the back knee.', 'side'],
    ['FRONT_SQUAT', 'BARBELL', 'Rest the bar on your shoulders, elbows high, and squat.'],
    ['GLUTE_BRIDGE_WITH_WALK_OUT', 'BW', 'Hold the bridge and walk your feet away in small steps, and back.'],
    ['GOOD_MORNINGS', 'BARBELL', 'With the bar on your back, hinge forward at the hips.'],
    ['HAMSTRING_WALKOUT', 'BW', 'From a bridge, walk your heels away until your legs are nearly straight.'],
    ['HIP_DROP', 'BOX', 'Stand on a box with one leg, let the other hip sink, and lift it again.', 'side'],
    ['HIP_HITCHES', 'BW', 'Stand on one leg and lift the other hip without bending your knees.', 'side'],
    ['HIP_THRUST', 'BENCH BARBELL', 'With your shoulders on the bench, lift your hips until your body is level.'],
    ['KB_DEADLIFT', 'KB', 'Push the floor away and stand tall with the kettlebell between your feet.'],
    ['KB_FRONT_RACKED_SQUAT', 'KB', 'Hold both kettlebells at your shoulders and squat.'],
    ['KB_LOPSIDED_SQUAT', 'KB', 'Hold one kettlebell at your shoulder and squat without leaning to its side.', 'side'],
    ['KB_STRAIGHT_LEG_DEADLIFT', 'KB', 'Hinge at the hips and let the kettlebells glide down your legs.'],
    ['LATERAL_LEG_RAISE', 'BW', 'Stand tall and lift one straight leg to the side.', 'side'],
    ['LUNGE_CALF_RAISE', 'BW', 'From the lunge, come up and rise onto the front toes.', 'side'],
    ['LUNGE_HOLD_CALF_RAISE', 'BW', 'Stay low in the lunge and lift the front heel.', 'side'],
    ['NORDIC_CURL', 'BW', 'Kneel with your feet held, and lean forwards as slowly as you can.'],
    ['OVERHEAD_SQUAT', 'BARBELL', 'Hold the bar over your head with wide hands and squat.'],
    ['REAR_LEG_RAISED_LUNGE', 'DB', 'Rest the back foot on something knee-high and lower the knee.', 'side'],
    ['SEATED_CALF_RAISE', 'DB BARBELL', 'Sit with the weight on your knees and lift your heels.'],
    ['SEATED_START_BOX_JUMP', 'BOX', 'From sitting, jump onto the box without a swing.'],
    ['SIDE_LUNGE', 'BW', 'Step far to the side, sit back, and keep the other leg straight.', 'side'],
    ['SINGLE_LEG_BARBELL_CALF_RAISE', 'BARBELL', 'With the bar on your back, rise onto the toes of one leg.', 'side'],
    ['SINGLE_LEG_HAMSTRING_BRIDGE', 'BOX', 'With one heel on a box, lift your hips.', 'side'],
    [
      'SINGLE_LEG_RAISED_HIP_THRUST',
      'BENCH',
      'With your shoulders on the bench and one foot in the air, lift your hips.',
      'side',
    ],
    ['SINGLE_LEG_SQUAT', 'BW', 'Sit back on one leg, as low as you can keep the knee steady.', 'side'],
    ['SINGLE_LEG_STRAIGHT_LEG_DEADLIFT', 'DB KB', 'Hinge forward on one leg while the other reaches back.', 'side'],
    ['SL_BOX_JUMP', 'BOX', 'Jump onto the box from one leg and land softly.', 'side'],
    ['SL_DB_RDL_KNEE_DRIVE', 'DB KB', 'Hinge forward on one leg, come up, and drive the other knee high.', 'side'],
    ['SL_ISO_HAMSTRING_HOLD', 'BOX DB', 'With one heel on a box, lift your hips and hold them.', 'time side'],
    ['SQUAT_THRUSTS', 'BW', 'From a press-up position, jump your feet to your hands and back.', 'time'],
    ['SQUAT_TO_CALF_RAISE', 'DB', 'Squat with the dumbbells, stand up and rise onto your toes.'],
    [
      'STAGGERED_HIP_THURSTS',
      'BENCH DB',
      'With your shoulders on the bench and one foot ahead, lift your hips.',
      'side',
    ],
    ['STAGGERED_RDLS', 'DB KB', 'One foot half a step behind the other, hinge forward over the front leg.', 'side'],
    ['STATIC_LUNGE', 'BW DB', 'Feet apart in a long step, sink straight down and up.', 'side'],
    ['STEP_DOWN', 'BOX', 'Stand on the box and touch the floor with the other heel, slowly.', 'side'],
    ['STEP_UP_AND_KNEE_DRIVE', 'STEP', 'Step up and lift the other knee to hip height.', 'side'],
    ['SUMO_DEADLIFT', 'BARBELL', 'Feet wide, toes out, lift the bar between your knees.'],
  ],
  UPPER: [
    ['PRESS_UP', 'BW', 'Lower your chest between your hands with a straight body. On your knees is fine.'],
    ['SINGLE_ARM_ROW', 'DB KB', 'Lean on a bench or a chair and pull the weight to your hip.', 'side'],
    ['TRICEP_DIP', 'BW', 'Hands on a bench or a chair behind you, bend your elbows and push back up.'],
    ['BANDED_FACE_PULLS', 'BAND', 'Pull the band towards your eyes with high elbows.'],
    ['STANDING_DOUBLE_ARM_SHOULDER_PRESS', 'DB KB', 'Press both weights overhead with your ribs down.'],
    ['PRESS_UP_POSITION_SHOULDER_TAP', 'BW', 'Tap each shoulder in turn without letting your hips sway.'],
    ['BENT_OVER_ROW', 'DB KB', 'Hinge forward and pull both weights to your ribs.'],
    ['PULL_UP', 'PUB', 'Pull your chest to the bar and lower all the way.'],
    ['YWT_RAISE', 'BW', 'Lie on your front and lift your arms as a Y, a W and a T.'],
    ['STANDING_BARBELL_PRESS', 'BARBELL', 'Press the bar from your shoulders to over your head.'],
    ['DUMBBELL_BENCH_PRESS', 'BENCH', 'On the bench, press the dumbbells up over your chest.'],
    [
      'BARBELL_BEHIND_THE_HEAD_SHOULDER_PRESS',
      'BARBELL',
      'Press the bar up from behind your head, with a light weight.',
    ],
    ['BARBELL_BENCH_PRESS', 'BENCH', 'Lower the bar to your chest and press it up.'],
    ['DOUBLE_ARM_CLEAN', 'DB KB BARBELL', 'Pull the weight up close to your body and catch it at your shoulders.'],
    ['DOUBLE_ARM_CLEAN_AND_PRESS', 'DB KB BARBELL', 'Bring the weight to your shoulders, then press it overhead.'],
    ['DOUBLE_ARM_SNATCH', 'DB KB BARBELL', 'In one go, bring the weight from the floor to over your head.'],
    ['DUMBBELL_CHEST_FLY', 'DB', 'On your back, open your arms wide and close them over your chest.'],
    ["FARMER'S_CARRY", 'DB KB', 'Walk tall with a heavy weight in each hand.', 'time'],
    ['FLOOR_BENCH_PRESS', 'DB KB', 'On the floor, press the weights up over your chest.'],
    ['FLOOR_SEATED_DOUBLE_ARM_SHOULDER_PRESS', 'DB KB', 'Sit with straight legs and press both weights overhead.'],
    [
      'FLOOR_SEATED_SINGLE_ARM_SHOULDER_PRESS',
      'DB KB',
      'Sit with straight legs and press one weight overhead.',
      'side',
    ],
    ['INCLINE_BARBELL_BENCH_PRESS', 'BENCH', 'On the raised bench, press the bar up from your collarbones.'],
    ['INCLINE_DUMBBELL_BENCH_PRESS', 'BENCH', 'On the raised bench, press the dumbbells up.'],
    ['LUNGE_AND_PRESS', 'DB KB', 'Lunge, and press the weights overhead as you come up.', 'side'],
    [
      'PRESS-UP_POSITION_WITH_SINGLE_ARM_EXTENSIONS',
      'BW',
      'In a press-up position, stretch one arm forward at a time.',
    ],
    ['PRESS_UP_POSITION_WALK_OUT', 'BW', 'From standing, walk your hands out to a press-up position and back.'],
    ['PUSH_PRESS', 'BARBELL', 'Dip your knees a little and drive the bar overhead.'],
    ['REVERSE_FLY', 'DB', 'Hinge forward and open your arms like wings.'],
    ['SEATED_BARBELL_PRESS', 'BARBELL', 'Sit tall and press the bar overhead.'],
    ['SHOULDER-FOCUSED_PRESS_UPS', 'BW', 'With your hips high, lower your head towards the floor.'],
    ['SINGLE_ARM_BENCH_PRESS', 'BENCH', 'On the bench, press one dumbbell at a time.', 'side'],
    ['SINGLE_ARM_CLEAN', 'DB KB', 'Pull one weight up close to your body and catch it at your shoulder.', 'side'],
    ['SINGLE_ARM_CLEAN_AND_PRESS', 'DB KB', 'Bring one weight to your shoulder, then press it overhead.', 'side'],
    ['SINGLE_ARM_SNATCH', 'DB KB', 'In one go, bring one weight from the floor to over your head.', 'side'],
    ['STANDING_FRONT_RAISE', 'DB KB', 'Lift straight arms forward to shoulder height.'],
    ['STANDING_SIDE_RAISE', 'DB KB', 'Lift straight arms to the sides, to shoulder height.'],
    ['STANDING_SINGLE_ARM_SHOULDER_PRESS', 'DB KB', 'Press one weight overhead and keep your body still.', 'side'],
    ['THRUSTER', 'DB KB BARBELL', 'Squat, and press the weight overhead as you stand up.'],
    ['TRAVELLING_PRESS_UP_WALK_OUT', 'BW', 'Do a press-up, bring your feet to your hands, and walk out again.'],
  ],
  CORE: [
    ['PLANK', 'BW', 'Elbows under your shoulders, body in one line, breathe.', 'time'],
    ['DEADBUG', 'BW', 'On your back, lower the opposite arm and leg while your back stays on the floor.'],
    ['SIDE_PLANK', 'BW', 'On one elbow, lift your hips and keep them high.', 'time side'],
    ['RUSSIAN_TWIST', 'BW DB KB', 'Lean back and turn from side to side.'],
    ['MOUNTAIN_CLIMBER', 'BW', 'From a press-up position, run your knees towards your chest.', 'time'],
    ['SUPERMAN', 'BW', 'Lie on your front and lift arms and legs a little off the floor.'],
    ['SWISSBALL_STIR_POT', 'SWISSBALL', 'Elbows on the ball, draw small circles with them.', 'time'],
    ['HANGING_KNEE_RAISE', 'PUB', 'Hang from the bar and lift your knees to your chest without swinging.'],
    ['PLANK_PULL_THROUGH', 'KB DB', 'In a press-up position, pull the weight from one side to the other.'],
    ['BACK_EXTENSION', 'BW', 'Lie on your front, hands at your temples, and lift your chest.'],
    ['BANDED_DEADBUG', 'BAND', 'Hold the band over your chest while you lower one leg after the other.'],
    ['CRUNCH_AND_PRESS', 'DB KB', 'Curl up from the floor and press the weight to the ceiling.'],
    ['HANGING_LEG_RAISE', 'PUB', 'Hang from the bar and lift your straight legs.'],
    ['LL_COPENHAGEN_PLANK', 'BENCH', 'Side plank with the ankle of the upper leg on the bench.', 'time side'],
    ['PLANK_ON_SWISSBALL', 'SWISSBALL', 'Elbows on the ball, body in one line.', 'time'],
    ['PLANK_TWIST', 'BW', 'From a press-up position, turn one arm up to the ceiling.'],
    ['PRESS_UP_POSITION_DIAGONAL_TOE_TAP', 'BW', 'From a press-up position, touch the opposite foot.'],
    ['SIDEPLANK_HIP_FLEXORS', 'BW BAND', 'In a side plank, pull the upper knee forward.', 'side'],
    ['SIDE_PLANK_LEG_RAISE', 'BW BAND', 'In a side plank, lift the upper leg.', 'side'],
    ['SL_COPENHAGEN_PLANK', 'BENCH', 'Side plank with the knee of the upper leg on the bench.', 'time side'],
    ['STANDING_SIDE_BEND', 'DB KB', 'Let the weight pull you to the side, and come up again.', 'side'],
    ['STRAIGHT_LEG_RAISE', 'BW', 'On your back, lift one straight leg as high as it goes.', 'side'],
    ['SWISSBALL_BACK_EXTENSION', 'SWISSBALL', 'With your belly on the ball, lift your chest.'],
    ['SWISSBALL_HIGH_PLANK', 'SWISSBALL', 'Hands on the floor, shins on the ball, body in one line.', 'time'],
  ],
};

export const equipmentName = (type: EquipmentType) => EQUIPMENT_NAMES[type];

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

/** "KB_SWINGS" reads "Kettlebell swings". */
function titleOf(id: string): string {
  const words = id.split('_').map((word) => WORDS[word] ?? word.toLowerCase());
  const text = words.filter(Boolean).join(' ');
  return text[0]!.toUpperCase() + text.slice(1);
}

const variantOf = (variant: number) =>
  Object.entries(LIST).flatMap(([area, entries]) =>
    entries.flatMap(([id, equipment, description, options = '']): Exercise[] => {
      const type = equipment.split(' ')[variant] as EquipmentType | undefined;
      if (!type) return [];
      return [
        {
          id: variant ? `${id}_${variant}` : id,
          title: titleOf(id),
          area: area as Area,
          equipment: type,
          seconds: options.startsWith('time'),
          perSide: options.endsWith('side'),
          description,
        },
      ];
    }),
  );

/** Variants carry the same title, so they stand far apart. */
export const EXERCISES: Exercise[] = [0, 1, 2].flatMap(variantOf);
