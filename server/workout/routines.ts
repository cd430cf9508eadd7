import type { Workout } from './workouts.ts';

type Entry = [lottie: string, name: string, seconds: number, description: string, perSide?: boolean];

type RoutineType = 'WARM_UP' | 'COOL_DOWN';

/** The gentle ones are for runners who come back after a birth or an injury. */
export const ROUTINES: Record<RoutineType | `GENTLE_${RoutineType}`, Entry[]> = {
  WARM_UP: [
    ['STANDING_MARCH', 'March on the spot', 30, 'Knees to hip height, arms swinging.'],
    ['SIDE_LEG_SWINGS', 'Side leg swings', 30, 'Hold on to something and swing one leg across your body.', true],
    ['HIGH_KNEE_HUGS', 'High knee hugs', 30, 'Pull one knee to your chest with every step.'],
    ['BODYWEIGHT_LUNGE', 'Lunges', 40, 'Step forward, lower the back knee and push back up.'],
    ['HEEL_KICK_DRILL', 'Heel kicks', 30, 'Jog on the spot and kick your heels up.'],
  ],
  COOL_DOWN: [
    ['KNEELING_HIP_FLEXOR', 'Hip flexor stretch', 40, 'Kneel on one knee and push your hips gently forward.', true],
    ['HAMSTRING_SWEEPS', 'Hamstring sweeps', 40, 'Set one heel forward and sweep your hands past your toes.', true],
    [
      'LYING_GLUTE_STRETCH',
      'Glute stretch',
      40,
      'On your back, rest one ankle on the other knee and pull it closer.',
      true,
    ],
    ['DOWNWARD_DOG', 'Downward dog', 40, 'Hips up, heels towards the floor, one after the other.'],
    ['CHILDS_POSE_TO_COBRA', "Child's pose to cobra", 40, 'Sink back onto your heels, then lift your chest.'],
  ],
  GENTLE_WARM_UP: [
    ['STANDING_MARCH', 'March on the spot', 60, 'Start with low knees, and breathe calmly.'],
    ['SIDE_LEG_SWINGS', 'Side leg swings', 30, 'Hold on to something and swing one leg across your body.', true],
    ['HIGH_KNEE_HUGS', 'High knee hugs', 30, 'Pull one knee towards your chest, as far as is comfortable.'],
    ['HAMSTRING_SWEEPS', 'Hamstring sweeps', 30, 'Set one heel forward and sweep your hands past your toes.', true],
  ],
  GENTLE_COOL_DOWN: [
    ['KNEELING_HIP_FLEXOR', 'Hip flexor stretch', 40, 'Kneel on one knee and push your hips gently forward.', true],
    ['THROACIC_ROTATION', 'Upper back turns', 30, 'On hands and knees, turn one elbow up to the ceiling.', true],
    ['BUTTERFLY_STRETCH', 'Butterfly stretch', 40, 'Sit with the soles of your feet together and let your knees sink.'],
    [
      'LYING_GLUTE_STRETCH',
      'Glute stretch',
      40,
      'On your back, rest one ankle on the other knee and pull it closer.',
      true,
    ],
  ],
};

export const ROUTINE_VIDEOS: Record<keyof typeof ROUTINES, string> = {
  WARM_UP: 'kv-warm-201',
  COOL_DOWN: 'kv-cool-202',
  GENTLE_WARM_UP: 'kv-warm-203',
  GENTLE_COOL_DOWN: 'kv-cool-204',
};

export function routineOf({ id, warmedUp, cooledDown }: Workout, type: RoutineType, careful?: boolean) {
  const routine = `${id}_${type}`;
  const name = careful ? (`GENTLE_${type}` as const) : type;
  return {
    id: routine,
    type,
    coach: 'TORVA' as const,
    completed: Boolean(type === 'WARM_UP' ? warmedUp : cooledDown),
    videoId: ROUTINE_VIDEOS[name],
    exercises: ROUTINES[name].map(([lottieCode, title, duration, description, unilateral = false], order) => ({
      id: `${routine}_${order}`,
      order,
      duration,
      exerciseDetails: {
        name: title,
        description,
        tip: 'Easy does it: nothing should hurt.',
        videoId: null,
        lottieCode,
        unilateral,
      },
    })),
  };
}
