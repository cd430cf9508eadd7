import type { Coach, EquipmentType } from '../../src/api/enums.ts';
import type { StrengthAnswers, StrengthRecipe } from '../plan/index.ts';
import { type Area, equipmentName, type Exercise, EXERCISES } from './exercises.ts';
import type { Workout } from './workouts.ts';

const AREAS: Record<StrengthRecipe['focus'], Area[]> = {
  FULL_BODY: ['LEGS', 'UPPER', 'CORE'],
  LEGS_AND_CORE: ['LEGS', 'LEGS', 'CORE'],
  UPPER_AND_CORE: ['UPPER', 'CORE', 'UPPER'],
};
const TITLES: Record<StrengthRecipe['focus'], string> = {
  FULL_BODY: 'Full Body',
  LEGS_AND_CORE: 'Legs and Core',
  UPPER_AND_CORE: 'Upper and Core',
};
const PHASE_TEXTS: Record<StrengthRecipe['phase'], string> = {
  ENDURANCE: 'Many repetitions with light weights, to make you hard to tire.',
  STRENGTH: 'Fewer repetitions with heavier weights, to make you strong.',
  TAPER: 'A short session that keeps you fresh for your goal.',
};
const REPETITIONS: Record<StrengthRecipe['phase'], number> = { ENDURANCE: 14, STRENGTH: 8, TAPER: 10 };
const PART_COMMENTS = [
  'Move gently and get warm before you lift anything.',
  'Take your time: every repetition should look the same.',
  'Keep breathing, and rest when your form slips.',
  'Last part. Leave a little in the tank.',
];
const COACH: Coach = 'PARDEN';
const REST_SECONDS = 60;

/** What the runner has written down for an exercise. */
type NoteOf = (exercise: string) => string | null;

export function strengthFields({ id, recipe }: Workout, answers: StrengthAnswers | null | undefined, noteOf: NoteOf) {
  const { focus, phase, minutes, turn } = recipe as StrengthRecipe;
  return {
    __typename: 'DayStrength' as const,
    strengthType: focus,
    strengthTypeV2: focus,
    strengthTypeDisplay: TITLES[focus],
    strengthTypeIndex: turn % 3,
    strengthTitle: `${TITLES[focus]} Strength`,
    strengthDescription: PHASE_TEXTS[phase],
    strengthPhase: phase,
    duration: [minutes * 60],
    durationFormatted: `${minutes}m`,
    parts: () => parts(id, recipe as StrengthRecipe, answers, noteOf),
  };
}

function parts(day: string, recipe: StrengthRecipe, answers: StrengthAnswers | null | undefined, noteOf: NoteOf) {
  const isShort = recipe.minutes <= 30 || recipe.phase === 'TAPER';
  const chosen = chooseExercises(recipe, answers?.equipment as EquipmentType[] | undefined, isShort ? 2 : 3);
  return chosen.map((exercises, part) => {
    // The app knows the warm-up by the ending "PART_0".
    const id = `${day}_PART_${part}`;
    const sets = part === 0 ? 1 : recipe.minutes >= 60 ? 4 : isShort ? 2 : 3;
    const entries = exercises.map((exercise, i) => exerciseView(`${id}_EXERCISE_${i}`, exercise, recipe, sets, noteOf));
    return {
      id,
      partSets: sets,
      partCoach: COACH,
      partComment: PART_COMMENTS[part],
      exercises: part === 0 ? entries : [...entries, timedRest(`${id}_REST`)],
    };
  });
}

/** Neighbouring sessions differ: each starts further on in the list of what the runner has the equipment for. */
function chooseExercises(
  { focus, turn }: StrengthRecipe,
  equipment: EquipmentType[] = [],
  perPart: number,
): Exercise[][] {
  const used = new Set<string>();
  return (['WARM_UP', ...AREAS[focus]] as Area[]).map((area) => {
    const usable = EXERCISES.filter(
      (exercise) => exercise.area === area && (exercise.equipment === 'BW' || equipment.includes(exercise.equipment)),
    );
    const count = area === 'WARM_UP' ? 4 : perPart;
    const chosen: Exercise[] = [];
    for (let i = 0; i < usable.length && chosen.length < count; i++) {
      const exercise = usable[(turn * perPart + i) % usable.length]!;
      if (!used.has(exercise.id)) chosen.push(exercise);
      used.add(exercise.id);
    }
    return chosen;
  });
}

function exerciseView(id: string, exercise: Exercise, recipe: StrengthRecipe, sets: number, noteOf: NoteOf) {
  const amount = exercise.seconds ? 40 : exercise.area === 'WARM_UP' ? 10 : REPETITIONS[recipe.phase];
  const amounts = Array.from({ length: sets }, () => amount);
  return {
    id,
    exerciseId: exercise.id,
    exerciseTitle: exercise.title,
    exerciseRequires: exercise.equipment,
    exerciseRequiresDisplay: equipmentName(exercise.equipment),
    exerciseIsUnilateral: exercise.perSide,
    exerciseDescription: exercise.description,
    exerciseTip: 'Stop two repetitions before you would have to.',
    exerciseWeight: exercise.equipment === 'BW' ? '' : 'A weight that feels hard for the last two repetitions',
    exerciseVideo: null,
    exerciseLottie: exercise.id,
    exerciseGrades: {
      gradeType: exercise.seconds ? ('SECONDS' as const) : ('REPS' as const),
      grades: amounts.map(String),
      gradesV2: amounts,
    },
    timer: exercise.seconds ? amount : null,
    note: noteOf(exercise.id),
  };
}

const timedRest = (id: string) => ({ id, exerciseId: 'TIMED_REST', exerciseTitle: 'Rest', timer: REST_SECONDS });
