import type { Coach, EquipmentType } from '../../src/api/enums.ts';
import type { StrengthAnswers, StrengthRecipe } from '../plan/index.ts';
import { type Area, equipmentName, type Exercise, EXERCISES } from './exercises.ts';
import type { Workout } from './workouts.ts';

const AREAS: Record<StrengthRecipe['focus'], Area[]> = {
  FULL_BODY: ['LEGS', 'UPPER', 'CORE'],
  LEGS_AND_CORE: ['LEGS', 'LEGS', 'CORE'],
  UPPER_AND_CORE: ['UPPER', 'CORE', 'UPPER'],
};
const FOCUS_NAMES: Record<StrengthRecipe['focus'], string> = {
  FULL_BODY: 'Full Body',
  LEGS_AND_CORE: 'Legs and Core',
  UPPER_AND_CORE: 'Upper and Core',
};
/** The focus stands beside the title, which doesn't say it again. */
const TITLES: Record<StrengthRecipe['phase'], string> = {
  ENDURANCE: 'Lasting Strength',
  STRENGTH: 'Strength and Power',
  TAPER: 'Light Strength',
};
const PHASE_TEXTS: Record<StrengthRecipe['phase'], string> = {
  ENDURANCE: 'Plenty of reps with light weights, to build strength that lasts.',
  STRENGTH: 'Fewer reps with heavier weights, to build strength and power.',
  TAPER: 'A short session that keeps you fresh for your goal.',
};
const REPETITIONS: Record<StrengthRecipe['phase'], number> = { ENDURANCE: 14, STRENGTH: 8, TAPER: 10 };
const PART_COMMENTS = [
  'Move gently and get warm before you lift anything.',
  'Take your time: every rep should look the same.',
  'Keep breathing, and rest when your form slips.',
  'One exercise after the other without a pause, then rest.',
  'Last part. Leave a little in the tank.',
];
const COACH: Coach = 'PARDEN';

/** From the warm-up on: a heavy lift stands alone, and the shorter the rest, the more exercises follow each other. */
const PARTS = [
  { exercises: 4, rest: 0 },
  { exercises: 1, rest: 90 },
  { exercises: 2, rest: 60 },
  { exercises: 3, rest: 45 },
  { exercises: 3, rest: 30 },
];

/** What the runner has written down for an exercise. */
type NoteOf = (exercise: string) => string | null;

export function strengthFields({ id, recipe }: Workout, answers: StrengthAnswers | null | undefined, noteOf: NoteOf) {
  const { focus, phase, minutes, turn } = recipe as StrengthRecipe;
  return {
    __typename: 'DayStrength' as const,
    strengthType: focus,
    strengthTypeV2: focus,
    strengthTypeDisplay: FOCUS_NAMES[focus],
    strengthTypeIndex: turn % 3,
    strengthTitle: TITLES[phase],
    strengthDescription: PHASE_TEXTS[phase],
    strengthPhase: phase,
    duration: [minutes * 60],
    durationFormatted: `${minutes}m`,
    parts: () => parts(id, recipe as StrengthRecipe, answers, noteOf),
  };
}

function parts(day: string, recipe: StrengthRecipe, answers: StrengthAnswers | null | undefined, noteOf: NoteOf) {
  const isShort = recipe.minutes <= 30 || recipe.phase === 'TAPER';
  return chooseExercises(recipe, answers?.equipment as EquipmentType[] | undefined).map((exercises, part) => {
    // The app knows the warm-up by the ending "PART_0".
    const id = `${day}_PART_${part}`;
    const { rest } = PARTS[part]!;
    const sets = part === 0 ? 1 : recipe.minutes >= 60 ? 4 : isShort ? 2 : 3;
    const entries = exercises.map((exercise, i) => exerciseView(`${id}_EXERCISE_${i}`, exercise, recipe, sets, noteOf));
    return {
      id,
      partSets: sets,
      partCoach: COACH,
      partComment: PART_COMMENTS[part],
      exercises: rest ? [...entries, timedRest(`${id}_REST`, rest)] : entries,
    };
  });
}

const FOCUSES = Object.keys(AREAS) as StrengthRecipe['focus'][];

/** A long session ends with another round for what it began with. */
function areasOf(focus: StrengthRecipe['focus'], minutes: number): Area[] {
  const areas = AREAS[focus];
  return ['WARM_UP', ...areas, ...(minutes >= 60 ? [areas[0]!] : [])];
}

/** Goes through all that the runner has the equipment for, from session to session, before anything comes again. */
function chooseExercises({ focus, minutes, turn }: StrengthRecipe, equipment: EquipmentType[] = []): Exercise[][] {
  const used: Record<Area, number> = { WARM_UP: 0, LEGS: 0, UPPER: 0, CORE: 0 };
  const usable = EXERCISES.filter(({ equipment: needed }) => needed === 'BW' || equipment.includes(needed));
  const take = (area: Area, part: number) => {
    const ofArea = usable.filter((exercise) => exercise.area === area);
    return Array.from({ length: PARTS[part]!.exercises }, () => ofArea[used[area]++ % ofArea.length]!);
  };
  for (let earlier = 0; earlier < turn; earlier++) {
    areasOf(FOCUSES[earlier % FOCUSES.length]!, minutes).forEach(
      (area, part) => (used[area] += PARTS[part]!.exercises),
    );
  }
  return areasOf(focus, minutes).map(take);
}

function exerciseView(id: string, exercise: Exercise, recipe: StrengthRecipe, sets: number, noteOf: NoteOf) {
  const amount = exercise.seconds ? 40 : exercise.area === 'WARM_UP' ? 10 : REPETITIONS[recipe.phase];
  // Counted sets get shorter, since the weight stays the same.
  const amounts = Array.from({ length: sets }, (_, set) => (exercise.seconds ? amount : amount - set));
  return {
    id,
    exerciseId: exercise.id,
    exerciseTitle: exercise.title,
    exerciseRequires: exercise.equipment,
    exerciseRequiresDisplay: equipmentName(exercise.equipment),
    exerciseIsUnilateral: exercise.perSide,
    exerciseDescription: exercise.description,
    exerciseTip: 'End each set knowing that you could do two more.',
    exerciseWeight: exercise.equipment === 'BW' ? '' : 'A weight that makes the last two reps hard',
    // Weights are best seen lifted once.
    exerciseVideo: exercise.equipment === 'BW' ? null : 'kv-strength-301',
    exerciseLottie: exercise.id,
    exerciseGrades: {
      gradeType: exercise.seconds ? ('SECONDS' as const) : ('REPS' as const),
      grades: amounts.map(String),
      gradesV2: amounts,
    },
    timer: null,
    note: noteOf(exercise.id),
  };
}

const timedRest = (id: string, timer: number) => ({ id, exerciseId: 'TIMED_REST', exerciseTitle: 'Rest', timer });
