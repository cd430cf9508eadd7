import type { EquipmentType } from '../../src/api/enums.ts';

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

type Entry = [id: string, equipment: EquipmentType, description: string, options?: 'side' | 'time' | 'time side'];

const LIST: Record<Area, Entry[]> = {
  WARM_UP: [
    ['HIGH_KNEE_HUGS', 'BW', 'Pull one knee to your chest, stand tall, then change legs.'],
    ['GLUTE_BRIDGE', 'BW', 'Lie on your back with bent knees and lift your hips until your body is straight.'],
    [
      'THROACIC_ROTATION',
      'BW',
      'On hands and knees, turn one elbow up to the ceiling and follow it with your eyes.',
      'side',
    ],
    ['HAMSTRING_SWEEPS', 'BW', 'Set one heel forward and sweep your hands past your toes.', 'side'],
    ['STANDING_MARCH', 'BW', 'March on the spot, knees to hip height, arms swinging.', 'time'],
  ],
  LEGS: [
    ['BODYWEIGHT_SQUAT', 'BW', 'Sit back as if onto a chair, heels on the floor, chest up.'],
    [
      'REVERSE_LUNGE',
      'BW',
      'Step back, lower the knee to just above the floor and push up through the front heel.',
      'side',
    ],
    ['SINGLE_LEG_GLUTE_BRIDGE', 'BW', 'Lift your hips with one foot on the floor and keep them level.', 'side'],
    ['SINGLE_LEG_CALF_RAISE', 'BW', 'Rise onto your toes on one leg, pause, and lower slowly.', 'side'],
    [
      'LATERAL_WALK',
      'BAND',
      'With the band above your knees, take small steps sideways without letting it pull you.',
      'side',
    ],
    ['CLAM_SHELLS_1', 'BAND', 'Lie on your side with bent knees and open the upper knee against the band.', 'side'],
    ['GOBLET_SQUAT', 'DB', 'Hold the dumbbell at your chest and squat between your knees.'],
    ['WALKING_LUNGE_1', 'DB', 'Lunge forward step by step with a dumbbell in each hand.', 'side'],
    ['STRAIGHT_LEG_DEADLIFT', 'DB', 'Hinge at the hips with a long back until you feel the back of your legs.'],
    ['KB_SWINGS', 'KB', 'Drive the hips forward and let the kettlebell float to chest height.'],
    ['KB_DEADLIFT', 'KB', 'Push the floor away and stand tall with the kettlebell between your feet.'],
    ['STEP_UP', 'STEP', 'Step up with the whole foot on the step and come down under control.', 'side'],
    ['BOX_JUMP', 'BOX', 'Jump softly onto the box, stand up, and step down.'],
    ['BARBELL_SQUAT', 'BARBELL', 'With the bar on your upper back, squat as deep as you can with a long spine.'],
    ['BARBELL_DEADLIFT', 'BARBELL', 'Keep the bar close to your legs and stand up with the hips and knees together.'],
  ],
  UPPER: [
    ['PRESS_UP', 'BW', 'Lower your chest between your hands with a straight body. On your knees is fine.'],
    ['TRICEP_DIP', 'BW', 'Hands on a step behind you, bend and stretch your elbows.'],
    ['PRESS_UP_POSITION_SHOULDER_TAP', 'BW', 'Tap each shoulder in turn without letting your hips sway.'],
    ['BANDED_FACE_PULLS', 'BAND', 'Pull the band towards your eyes with high elbows.'],
    ['SINGLE_ARM_ROW', 'DB', 'Lean on a bench and pull the dumbbell to your hip.', 'side'],
    ['STANDING_DOUBLE_ARM_SHOULDER_PRESS', 'DB', 'Press both dumbbells overhead with your ribs down.'],
    ['BENT_OVER_ROW', 'DB', 'Hinge forward and pull both dumbbells to your ribs.'],
    ['STANDING_SINGLE_ARM_SHOULDER_PRESS_1', 'KB', 'Press the kettlebell overhead and keep your body still.', 'side'],
    ['PULL_UP', 'PUB', 'Pull your chest to the bar and lower all the way.'],
    ['DUMBBELL_BENCH_PRESS', 'BENCH', 'On the bench, press the dumbbells up over your chest.'],
    ['STANDING_BARBELL_PRESS', 'BARBELL', 'Press the bar from your shoulders to over your head.'],
  ],
  CORE: [
    ['PLANK', 'BW', 'Elbows under your shoulders, body in one line, breathe.', 'time'],
    ['SIDE_PLANK', 'BW', 'On one elbow, lift your hips and keep them high.', 'time side'],
    ['DEADBUG', 'BW', 'On your back, lower the opposite arm and leg while your back stays on the floor.', 'side'],
    ['MOUNTAIN_CLIMBER', 'BW', 'From a press-up position, run your knees towards your chest.', 'time'],
    ['SUPERMAN', 'BW', 'Lie on your front and lift arms and legs a little off the floor.'],
    ['RUSSIAN_TWIST_1', 'DB', 'Lean back and turn the weight from side to side.', 'side'],
    ['PLANK_PULL_THROUGH_1', 'DB', 'In a press-up position, pull the dumbbell from one side to the other.', 'side'],
    ['SWISSBALL_STIR_POT', 'SWISSBALL', 'Elbows on the ball, draw small circles with them.', 'time'],
    ['HANGING_KNEE_RAISE', 'PUB', 'Hang from the bar and lift your knees to your chest without swinging.'],
  ],
};

const EQUIPMENT_NAMES: Partial<Record<EquipmentType, string>> = {
  BW: 'Bodyweight',
  BAND: 'Stretch Band',
  BARBELL: 'Barbell',
  BENCH: 'Bench',
  BOX: 'Box',
  DB: 'Dumbbell',
  KB: 'Kettlebell',
  PUB: 'Pull-Up Bar',
  STEP: 'Step',
  SWISSBALL: 'Swiss Ball',
};

export const equipmentName = (type: EquipmentType) => EQUIPMENT_NAMES[type] ?? 'Machine';

/** "KB_SWINGS_1" reads "Kettlebell swings". */
function titleOf(id: string): string {
  const words = id.replace(/_\d$/, '').replace('THROACIC', 'THORACIC').replace(/^KB_/, 'KETTLEBELL_').toLowerCase();
  const text = words.replaceAll('_', ' ');
  return text[0]!.toUpperCase() + text.slice(1);
}

export const EXERCISES: Exercise[] = Object.entries(LIST).flatMap(([area, entries]) =>
  entries.map(([id, equipment, description, options = '']) => ({
    id,
    title: titleOf(id),
    area: area as Area,
    equipment,
    seconds: options.startsWith('time'),
    perSide: options.endsWith('side'),
    description,
  })),
);
