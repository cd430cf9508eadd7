/** Sample content: a minute of each exercise, round after round. */
export const CLASSES = {
  MOBILITY: [
    {
      title: 'Hips and Ankles',
      exercises: ['SIDE_LEG_SWINGS', 'DOWNWARD_DOG', 'KNEELING_HIP_FLEXOR', 'BUTTERFLY_STRETCH', 'LYING_GLUTE_STRETCH'],
    },
    {
      title: 'Head to Toe',
      exercises: ['ROLL_DOWN', 'HAMSTRING_SWEEPS', 'THROACIC_ROTATION', 'DOWNWARD_DOG', 'CHILDS_POSE_TO_COBRA'],
    },
    {
      title: 'Back and Shoulders',
      exercises: ['ROLL_DOWN', 'DOWNWARD_DOG', 'THROACIC_ROTATION', 'CHILDS_POSE_TO_COBRA', 'SUPERMAN'],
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
  ],
} as const;

export const CLASS_SECONDS = 1200;
