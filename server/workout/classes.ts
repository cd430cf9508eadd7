import { exerciseById, isGentle } from './exercises.ts';

/** Sample content: a minute of each exercise, round after round. */
export const CLASSES = {
  MOBILITY: [
    {
      title: 'Hips and Ankles',
      exercises: [
        'SIDE_LEG_SWINGS',
        'HAMSTRING_SWEEPS',
        'KNEELING_HIP_FLEXOR',
        'BUTTERFLY_STRETCH',
        'LYING_GLUTE_STRETCH',
      ],
    },
    {
      title: 'Head to Toe',
      exercises: ['ROLL_DOWN', 'HAMSTRING_SWEEPS', 'THROACIC_ROTATION', 'DOWNWARD_DOG', 'CHILDS_POSE_TO_COBRA'],
    },
    {
      title: 'Back and Shoulders',
      exercises: ['ROLL_DOWN', 'DOWNWARD_DOG', 'THROACIC_ROTATION', 'CHILDS_POSE_TO_COBRA', 'SUPERMAN'],
    },
    {
      title: 'Slow and Easy',
      exercises: ['ROLL_DOWN', 'THROACIC_ROTATION', 'KNEELING_HIP_FLEXOR', 'BUTTERFLY_STRETCH', 'LYING_GLUTE_STRETCH'],
    },
  ],
  PILATES: [
    { title: 'Strong Core', exercises: ['ROLL_DOWN', 'PLANK', 'SUPERMAN', 'DEADBUG', 'GLUTE_BRIDGE'] },
    {
      title: 'Made for Runners',
      exercises: ['ROLL_DOWN', 'GLUTE_BRIDGE', 'CLAM_SHELLS', 'DEADBUG', 'SUPERMAN'],
    },
    {
      title: 'Strong Hips',
      exercises: ['GLUTE_BRIDGE', 'CLAM_SHELLS', 'KNEELING_HIP_FLEXOR', 'LYING_GLUTE_STRETCH', 'DOWNWARD_DOG'],
    },
    {
      title: 'Gentle Flow',
      exercises: ['ROLL_DOWN', 'GLUTE_BRIDGE', 'CLAM_SHELLS', 'THROACIC_ROTATION', 'LYING_GLUTE_STRETCH'],
    },
  ],
} as const;

/** The number of the class whose turn it is, among those that are right for the runner. */
export function classOfTurn(type: keyof typeof CLASSES, turn: number, careful?: boolean): number {
  const right = [...CLASSES[type].keys()].filter(
    (index) => !careful || CLASSES[type][index]!.exercises.every((id) => isGentle(exerciseById(id))),
  );
  return right[turn % right.length]!;
}

export const CLASS_SECONDS = 1800;
