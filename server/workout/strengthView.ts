import type { Coach } from '../../src/api/enums.ts';
import type { StrengthAnswers, StrengthRecipe } from '../plan/index.ts';
import { equipmentNames, type Exercise } from './exercises.ts';
import { hasWeight, isQuick, type Part, secondsOf, strengthSession } from './strengthSession.ts';
import type { Workout } from './workouts.ts';

const FOCUS_NAMES: Record<StrengthRecipe['focus'], string> = {
  FULL_BODY: 'Full Body',
  LEGS_AND_CORE: 'Legs and Core',
  UPPER_AND_CORE: 'Upper and Core',
};

interface Look {
  /** The focus stands beside it, so it doesn't say it again. */
  title: string;
  description: string;
  weight: string;
  tip: string;
}

const USUAL_TIP = 'End each set knowing that you could do two more.';
const LOOKS: Record<StrengthRecipe['phase'] | 'EASY' | 'CAREFUL', Look> = {
  ENDURANCE: {
    title: 'Lasting Strength',
    description: 'Plenty of calm reps that never get too hard, to build strength that lasts.',
    weight: 'A weight that you could lift a few times more',
    tip: USUAL_TIP,
  },
  STRENGTH: {
    title: 'Strength and Power',
    description: 'Fewer reps with heavier weights, to build strength and power.',
    weight: 'A weight that makes the last two reps hard',
    tip: USUAL_TIP,
  },
  TAPER: {
    title: 'Light Strength',
    description: 'A short session that keeps you fresh for your goal.',
    weight: 'A light weight',
    tip: 'Stop each set long before it gets hard.',
  },
  EASY: {
    title: 'Light Strength',
    description: 'A short session for an easier week: you get stronger while you rest.',
    weight: 'A light weight',
    tip: 'Stop each set long before it gets hard.',
  },
  CAREFUL: {
    title: 'Gentle Strength',
    description: 'Calm movements that build you up again, without jumps or pressure on your belly.',
    weight: 'A weight so light that you never hold your breath',
    tip: 'Breathe out as you lift, and stop if anything hurts, pulls or presses down.',
  },
};
const PART_COMMENTS = [
  'Move gently and get warm before you lift anything.',
  'Take your time: every rep should look the same.',
  'Keep breathing, and rest when your form slips.',
  'One exercise after the other without a pause, then rest.',
];
const LAST_COMMENT = 'Last part. Leave a little in the tank.';
const QUICK_COMMENT = 'Quick and clean, then rest until you feel fresh again.';
const COACH: Coach = 'PARDEN';

/** Without answers it is a session for anybody. */
const UNKNOWN = {
  ability: 'BEGINNER',
  goal: 'RUNNING_FOCUS',
  equipment: [],
} as const satisfies Partial<StrengthAnswers>;

/** What a session depends on besides its own row. */
export interface StrengthSurroundings {
  strength?: StrengthAnswers | null;
  /** The week in which strength came into the plan. */
  strengthSince?: number;
  /** After a birth or an injury. */
  isReturning?: boolean;
  /** What the runner has written down for an exercise. */
  noteOf(exercise: string): string | null;
}

export function strengthFields(workout: Workout, around: StrengthSurroundings) {
  const recipe = workout.recipe as StrengthRecipe;
  const { phase, turn } = recipe;
  // Older recipes don't tell.
  const careful = recipe.careful ?? (around.isReturning || undefined);
  const focus = careful ? 'FULL_BODY' : recipe.focus;
  const week = Math.max(1, workout.firstWeek - (around.strengthSince ?? 1) + 1);
  const session = strengthSession({ ...recipe, careful, week }, around.strength ?? UNKNOWN);
  const look = lookOf(careful ? { ...recipe, careful } : recipe, session);
  const minutes = Math.min(recipe.minutes, 5 * Math.ceil(secondsOf(session) / 300));
  return {
    __typename: 'DayStrength' as const,
    strengthType: focus,
    strengthTypeV2: focus,
    strengthTypeDisplay: FOCUS_NAMES[focus],
    strengthTypeIndex: turn % 3,
    strengthTitle: look.title,
    strengthDescription: look.description,
    strengthPhase: phase,
    duration: [minutes * 60],
    durationFormatted: `${minutes}m`,
    parts: () => session.map((part, i) => partView(`${workout.id}_PART_${i}`, part, i, session.length, look, around)),
  };
}

function lookOf({ phase, easy, careful }: StrengthRecipe, [, ...work]: Part[]): Look {
  if (careful) return LOOKS.CAREFUL;
  if (phase === 'TAPER') return LOOKS.TAPER;
  if (easy) return LOOKS.EASY;
  // Nobody lifts more of their own weight.
  return LOOKS[work.some(({ exercises }) => exercises.some((each) => hasWeight(each.exercise))) ? phase : 'ENDURANCE'];
}

/** The app knows the warm-up by the ending "PART_0". */
function partView(
  id: string,
  { sets, exercises, rest }: Part,
  index: number,
  count: number,
  look: Look,
  { noteOf }: StrengthSurroundings,
) {
  const usual = PART_COMMENTS[index] ?? PART_COMMENTS[2 + (index % 2)];
  const entries = exercises.map(({ exercise, amount }, i) =>
    exerciseView(
      `${id}_EXERCISE_${i}`,
      exercise,
      Array.from({ length: sets }, () => amount),
      look,
      noteOf(exercise.id),
    ),
  );
  return {
    id,
    partSets: sets,
    partCoach: COACH,
    partComment:
      index === count - 1 ? LAST_COMMENT : index > 0 && isQuick(exercises[0]!.exercise) ? QUICK_COMMENT : usual,
    exercises: rest
      ? [...entries, { id: `${id}_REST`, exerciseId: 'TIMED_REST', exerciseTitle: 'Rest', timer: rest }]
      : entries,
  };
}

function exerciseView(id: string, exercise: Exercise, amounts: number[], look: Look, note: string | null) {
  const isLoaded = hasWeight(exercise);
  return {
    id,
    exerciseId: exercise.id,
    exerciseTitle: exercise.title,
    exerciseRequires: exercise.needs[0]!,
    exerciseRequiresDisplay: equipmentNames(exercise.needs),
    exerciseIsUnilateral: exercise.perSide,
    exerciseDescription: exercise.description,
    exerciseTip: look.tip,
    exerciseWeight: isLoaded ? look.weight : '',
    // Weights are best seen lifted once.
    exerciseVideo: isLoaded ? 'kv-strength-301' : null,
    exerciseLottie: exercise.id,
    exerciseGrades: {
      gradeType: exercise.seconds ? ('SECONDS' as const) : ('REPS' as const),
      grades: amounts.map(String),
      gradesV2: amounts,
    },
    timer: null,
    note,
  };
}
